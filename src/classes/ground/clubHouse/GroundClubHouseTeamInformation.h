// A club's information in pages: skill bonuses, coach and formations, stadium and kits. It covers the whole stage and
// has its own way back.
//
//     _page.open<GroundClubHouseTeamInformation>({.place = SubScreen::Stage}).init(_page.ready(), _page.back(), otid);
//
// GroundInformation says whether it is the user's club (`myteam`), and for which competition (`is_league`).
#pragma once

#include "classes/common/team/TeamPager.h"
#include "classes/ground/pattern/GroundChangePattern.h"

#include <optional>

class GroundClubHouseTeamInformation : public TeamPager {
public:
    // Shows `opponent` and its starting eleven. Without one: the club whose house is open, and its battle patterns.
    void init(Handler<> onReady, Handler<> onReturn, std::optional<qint64> opponent = {});

private:
    Pages makePages(const Value& reply) override;
    Ref<Clip> makePatternPage(const Value& reply);
    void onTapPatternBtn();
    void takePattern(const BattlePatterns& saved);
    void readAgain();

    SubScreen _pattern{this};
    BattlePatterns _patterns;
    bool _isOpponent = false;
    bool _matchUnderWay = false;
};
