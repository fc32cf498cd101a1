// The choice of the club's battle pattern. Further buttons lead to each pattern's players and to their places. It fills
// the stage behind the menu bar, whose return button leaves it.
#pragma once

#include "classes/common/host/SubScreen.h"

struct BattlePatterns {
    bool isAuto = false;
    qint64 fid = 0; // of the formation in force
    Value formation1;
    Value formation2;
};

class GroundChangePattern : public Screen {
public:
    static constexpr MenuLayout menuLayout{.returnX = 119};

    // `changePattern` runs with each choice that has been saved.
    void init(const BattlePatterns& patterns, Handler<const BattlePatterns&> changePattern);

private:
    const Value& formationOf(int type) const { return type == 1 ? _patterns.formation1 : _patterns.formation2; }
    void showPattern(int type);
    void choose(int type);
    void openSelectedPlayer(int type);
    void selectPlayer(int type, const Value& player, int slot);
    void openPosition(int type);
    void onTapDecideBtn();
    void onSuccessWrite(int type);

    // Indexed by type: AUTO, then the patterns 1 and 2.
    const Part<ButtonMotion> _choices[3]{{this, "autoBtn"}, {this, "formation1Btn"}, {this, "formation2Btn"}};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    SubScreen _opened{this};

    BattlePatterns _patterns;
    Handler<const BattlePatterns&> _changePattern;
    int _type = 0; // the choice shown
};
