// Compares the two teams of a match: a page for each, which also shows how well its strategy fares against the other's.
//
//     inline constexpr ComparisonMode gameTeamComparison{.command = "readTeamCompareInfo"};
//
//     _view.open<TeamComparison>({.place = SubScreen::Stage})
//         .init(gameTeamComparison, _view.ready(), _view.back(), home["tid"], away["tid"]);
#pragma once

#include "classes/common/team/TeamPager.h"

// What differs between the scenes that compare teams.
struct ComparisonMode {
    const char* command;
    bool showsPlace = true; // in the team's league
    bool countsHomePower = true;
    bool marksHomeAndAway = false;
};

class TeamComparison : public TeamPager {
public:
    void init(const ComparisonMode& mode, Handler<> onReady, Handler<> onReturn, const Value& ltid, const Value& rtid);

private:
    Pages makePages(const Value& reply) override;
    Ref<Clip> makePage(const Value& side, const Value& opponent, bool isHome) const;

    ComparisonMode _mode = {};
};
