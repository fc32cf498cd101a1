#include "classes/common/league/LeagueBoard.h"

#include "classes/common/league/LeagueContents.h"
#include "classes/common/league/LeagueRank.h"
#include "classes/common/league/LeagueRecord.h"
#include "classes/common/library/ChosenMark.h"

static const SymbolClass<LeagueBoard> symbol("LeagueBoard");

void LeagueBoard::init(const LeagueMode& mode, Handler<> onReady, Handler<> onReturn, qint64 galaxy)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(onReturn);
    _preLeagueBtn->setVisible(false);
    _thisLeagueBtn->setVisible(false);
    armTab<LeagueRank>(_rankBtn);
    armTab<LeagueContents>(_contentsBtn);
    armTab<LeagueRecord>(_recordBtn);
    openPage<LeagueRank>(_rankBtn, {.mode = mode, .galaxy = galaxy}, std::move(onReturn));
}

void LeagueBoard::init(const LeagueMode& mode, Handler<> onReady, Handler<> onReturn, OwnLeague own)
{
    init(mode, std::move(onReady), std::move(onReturn), 0);
    _preid = own.preid;
    _preLeagueBtn->setVisible(_preid > 0);
    _thisLeagueBtn->setVisible(true);
    _preLeagueBtn->onExecute({this, [this] { switchWeek(true); }});
    _thisLeagueBtn->onExecute({this, [this] { switchWeek(false); }});
}

template <class Page>
void LeagueBoard::openPage(ButtonMotion* tab, const LeagueView& view, Handler<> onFault)
{
    const Ref<Page> page = create<Page>();
    const Handler<> onShow(this, [=, this, page = page.get()] { onShowPage(tab, page); });
    _coming->open<Page>({.onShow = onShow}, page).init(view, _coming->ready(), std::move(onFault));
}

void LeagueBoard::onShowPage(ButtonMotion* tab, const LeaguePage* page)
{
    _shown->close();
    std::swap(_shown, _coming);
    _tab = tab;
    _view = page->view();

    _titleTxt->setText(_view.mode.title(_view.galaxy));
    for (ButtonMotion* const button : std::initializer_list<ButtonMotion*>{_rankBtn, _contentsBtn, _recordBtn})
        markChosen(*button, button == tab);
    markChosen(*_preLeagueBtn, _view.lastweek);
    markChosen(*_thisLeagueBtn, !_view.lastweek);
    std::exchange(_onReady, {})();
}

template <class Page>
void LeagueBoard::armTab(ButtonMotion* tab)
{
    tab->onExecute({this, [=, this] { onTapTab<Page>(tab); }});
}

template <class Page>
void LeagueBoard::onTapTab(ButtonMotion* tab)
{
    if (tab != _tab)
        openPage<Page>(tab, _view);
}

void LeagueBoard::switchWeek(bool lastweek)
{
    if (lastweek != _view.lastweek)
        openPage<LeagueRank>(_rankBtn, {.mode = _view.mode, .galaxy = lastweek ? _preid : 0, .lastweek = lastweek});
}
