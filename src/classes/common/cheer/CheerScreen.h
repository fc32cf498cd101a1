// Opened at half time. It sends a cheer for the user's side at once, then shows who has cheered, and how much stamina
// the side has.
//
//     _cheer.open<CheerScreen>({.place = SubScreen::Dialog})
//         .init("writeGalaxyYell", _cheer.ready(), _cheer.back());
#pragma once

#include "chara/AvatarMini.h"
#include "social/Screen.h"
#include "touch/DragScroll.h"

class CheerScreen : public Screen {
public:
    void init(const QString& command, Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessCheer(const Value& reply);
    void addCell(const Value& player);
    void scrollCells();
    void showStamina(const Value& stamems);
    void loadAvatar(int i, const Handler<>& next);

    Part<TextField> _perTxt{this, "perTxt"};
    Part<> _bar{this, "meter.main"};
    Part<> _box{this, "box"};
    Part<> _cells{this, "box.cells"};
    Part<> _leftBtn{this, "leftBtn"};
    Part<> _rightBtn{this, "rightBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Handler<> _onReady;
    Value _players;
    std::vector<Ref<AvatarMini>> _avatars;
    Ref<DragScroll> _scroll;
};
