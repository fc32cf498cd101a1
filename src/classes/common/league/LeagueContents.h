// The board's fixtures: the matches of one section. A score stays hidden until the user asks for it.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/league/LeaguePage.h"

class LeagueContents : public LeaguePage {
private:
    struct Fixture {
        Value match;
        bool revealed = false;
    };

    void start() override;
    void readSection(int section);
    void onSuccessRead(int section, const Value& reply);

    void fillRow(int i, Clip& row);
    void loadEmblems(int i, Clip& row, const Handler<>& next);

    void revealScore(int i);
    void onTapResultListBtn();
    void onTapResultBtn(int i);
    void onTapDataBtn(int i);
    void onTapMovieBtn(int i);

    const Value& match(int i) const { return _fixtures[size_t(i)].match; }

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<ButtonMotion> _preResultBtn{this, "preResultBtn"};
    Part<ButtonMotion> _nextResultBtn{this, "nextResultBtn"};
    Part<ButtonMotion> _resultListBtn{this, "resultListBtn"};

    SubScreen _matchView{this};
    int _section = 1; // on show
    std::vector<Fixture> _fixtures;
};
