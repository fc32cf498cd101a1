#include "classes/cup/champ/CupChamp.h"

#include "classes/cup/CupFrame.h"
#include "classes/cup/champ/CupChampLeague.h"
#include "classes/cup/champ/CupChampMyPage.h"
#include "classes/cup/champ/CupChampPart.h"
#include "classes/cup/champ/CupChampRecord.h"
#include "classes/cup/champ/CupChampTop.h"
#include "social/MatchPhase.h"
#include "social/SocialInfo.h"

static const SymbolClass<CupChamp> symbol("CupChamp");

constexpr double besideSecretaryX = 260;

void CupChamp::init(Handler<> onReady)
{
    _onReady = std::move(onReady);
    updateChampionsCupTime({{"progress", qint64(MatchProgress::NoMatch)}});
    moveMyPage();
}

template <class Page>
Page& CupChamp::open(std::optional<Handler<>> onReturn, std::optional<double> returnX)
{
    return _page.open<Page>({.onShow = {this, [=, this] { onShowPage(onReturn, returnX); }}});
}

CupChampPage::Host CupChamp::host()
{
    return {_page.ready(), {this, &CupChamp::updateChampionsCupTime}};
}

void CupChamp::onShowPage(const std::optional<Handler<>>& onReturn, std::optional<double> returnX)
{
    SocialInfo& info = SocialInfo::instance();
    if (!_wayOut) {
        _onReady();
        _wayOut = info.onReturn;
    }
    info.onReturn = onReturn.value_or(*_wayOut);
    info.menu->layOut({.returnX = returnX});
}

void CupChamp::updateChampionsCupTime(const Value& schedule)
{
    showTimeSigns(*this, progressOf(schedule), schedule);
}

void CupChamp::moveMyPage()
{
    open<CupChampMyPage>(std::nullopt, besideSecretaryX).init(host(), {this, &CupChamp::moveTopScene});
}

void CupChamp::moveTopScene()
{
    open<CupChampTop>(Handler<>{this, &CupChamp::moveMyPage}, cupMenuX)
        .init(host(), {this, &CupChamp::movePartScene}, {this, &CupChamp::moveRecordScene});
}

// Leaves the menu bar without a return button, as the record has its own.
void CupChamp::moveRecordScene()
{
    const Handler<> onReturn(this, &CupChamp::moveTopScene);
    open<CupChampRecord>(onReturn, std::nullopt).init(_page.ready(), onReturn);
}

void CupChamp::movePartScene(int part)
{
    _part = part;
    open<CupChampPart>(Handler<>{this, &CupChamp::moveTopScene}, cupMenuX)
        .init(host(), part, {this, &CupChamp::moveLeagueScene});
}

void CupChamp::moveLeagueScene(const Value& section)
{
    open<CupChampLeague>(Handler<>{this, &CupChamp::onReturnFromLeague}, cupMenuX).init(host(), section);
}
