#include "classes/common/comparison/TeamComparison.h"

#include "classes/common/team/Strategy.h"
#include "classes/common/team/TeamSheet.h"

static const SymbolClass<TeamComparison> symbol("TeamComparison");

static int strategyOf(const Value& side)
{
    return strategyId(side["strategy"]["name"].text());
}

void TeamComparison::init(
    const ComparisonMode& mode, Handler<> onReady, Handler<> onReturn, const Value& ltid, const Value& rtid)
{
    _mode = mode;
    read(mode.command, {{"tid1", ltid}, {"tid2", rtid}}, std::move(onReady), std::move(onReturn));
}

TeamPager::Pages TeamComparison::makePages(const Value& reply)
{
    return {makePage(reply["team1"], reply["team2"], true), makePage(reply["team2"], reply["team1"], false)};
}

Ref<Clip> TeamComparison::makePage(const Value& side, const Value& opponent, bool isHome) const
{
    TeamProfile team = TeamProfile::ofComparison(side);
    if (!_mode.showsPlace)
        team.rank.clear();
    if (!_mode.countsHomePower)
        team.homePower = 0;
    const Fit fit = getStrategyFit(strategyOf(side), strategyOf(opponent));

    const Ref<Clip> page = create("TeamComparisonList");
    page->part<TeamSheet>("sheet").show(team);
    page->part("fitLow").setVisible(fit == Fit::Low);
    page->part("fitMiddle").setVisible(fit == Fit::Middle);
    page->part("fitHigh").setVisible(fit == Fit::High);
    page->part("home").setVisible(_mode.marksHomeAndAway && isHome);
    page->part("away").setVisible(_mode.marksHomeAndAway && !isHome);
    return page;
}
