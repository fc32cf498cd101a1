#include "classes/common/league/LeagueBoard.h"

#include "classes/common/library/ChosenMark.h"

static const SymbolClass<LeagueBoard> symbol("LeagueBoard");

void LeagueBoard::init(const LeagueMode& mode, Handler<> onReady, Handler<> onReturn, qint64 galaxy)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(onReturn);
    _preLeagueBtn->setVisible(false);
    _thisLeagueBtn->setVisible(false);
    for (const Tab& tab : _tabs)
        tab.button->onExecute({this, [&tab, this] { onTapTab(tab); }});
    openPage(_tabs[0], {.mode = mode, .galaxy = galaxy}, std::move(onReturn));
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

void LeagueBoard::openPage(const Tab& tab, const LeagueView& view, Handler<> onFault)
{
    const Ref<LeaguePage> page = create<LeaguePage>(tab.page);
    const Handler<> onShow(this, [&tab, page = page.get(), this] { onShowPage(tab, page); });
    _page.open({.onShow = onShow}, page).init(view, _page.ready(), std::move(onFault));
}

void LeagueBoard::onShowPage(const Tab& tab, const LeaguePage* page)
{
    _tab = &tab;
    _view = page->view();

    _titleTxt->setText(_view.mode.title(_view.galaxy));
    for (const Tab& other : _tabs)
        markChosen(*other.button, &other == &tab);
    markChosen(*_preLeagueBtn, _view.lastweek);
    markChosen(*_thisLeagueBtn, !_view.lastweek);
    std::exchange(_onReady, {})();
}

void LeagueBoard::onTapTab(const Tab& tab)
{
    if (&tab != _tab)
        openPage(tab, _view);
}

void LeagueBoard::switchWeek(bool lastweek)
{
    if (lastweek != _view.lastweek)
        openPage(_tabs[0], {.mode = _view.mode, .galaxy = lastweek ? _preid : 0, .lastweek = lastweek});
}
