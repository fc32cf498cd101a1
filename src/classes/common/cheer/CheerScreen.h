// A cheer for the user's side at half time: sent as soon as the screen is opened, which then shows who has cheered and
// how much stamina the side has.
//
//     _cheer.open<CheerScreen>({.place = SubScreen::Dialog}).init(gameAid, _cheer.ready(), _cheer.back());
#pragma once

#include "button/ButtonMotion.h"
#include "chara/AvatarMini.h"
#include "social/Screen.h"
#include "touch/DragScroll.h"

#include <optional>

struct CheerMode {
    const char* command;
    std::optional<QPointF> banner = {}; // where the ad banner comes back when the screen closes
};

class CheerScreen : public Screen {
public:
    void init(const CheerMode& mode, Handler<> onReady, Handler<> onReturn);
    void remove() override;

private:
    void onSuccessCheer(const Value& reply);
    void addCell(const Value& player);
    void scrollCells();
    void showStamina(const Value& stamems);
    void loadAvatar(int i, const Handler<>& next);
    void onTapCloseBtn();

    Part<TextField> _perTxt{this, "perTxt"};
    Part<> _bar{this, "meter.main"};
    Part<> _box{this, "box"};
    Part<> _cells{this, "box.cells"};
    Part<> _leftBtn{this, "leftBtn"};
    Part<> _rightBtn{this, "rightBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    CheerMode _mode{};
    Handler<> _onReady;
    Handler<> _onReturn;
    Value _players;
    std::vector<Ref<AvatarMini>> _avatars;
    Ref<DragScroll> _scroll;
};
