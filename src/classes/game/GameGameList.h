// The club's league games of the day. A score stays hidden until the user has looked at the game's result or movie.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "qn/ui/RowList.h"

class GameGameList : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn, qint64 galaxyId);

private:
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);
    void revealScore(int i);

    void onTapDataBtn(int i);
    void onTapResultBtn(int i);
    void onTapMovieBtn(int i);

    const Value& game(int i) const { return _games[i]; }

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<RowList> _box{this, "main.box"};
    Part<ButtonMotion> _closeBtn{this, "main.closeBtn"};

    SubScreen _matchView{this};
    Handler<> _onReady;
    qint64 _galaxyId = 0;
    Value _games;
};
