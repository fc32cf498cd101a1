// The starting eleven on a pitch, over the whole stage. The user drags their own players, each within a square around
// its slot's point, and sends the positions.
//
//     _opened.open<Positioning>({.place = SubScreen::Stage})
//         .init(groundClubHousePosition(), _opened.ready(), _opened.back());
#pragma once

#include "social/Screen.h"

struct PositioningMode {
    enum Owner { Account, Player };  // own entries are those of `my_uid`, or the one of `my_iid`
    enum Form { Stamems, OnePoint }; // the write carries `stamems`, or `posx` and `posy` of the last own entry

    QString readCommand;
    Value readArgs = Value::record(); // besides `session_id`
    QString writeCommand;
    Value writeArgs = Value::record();
    Owner owner = Account;
    bool ownsDefaultPlayers = true;
    Form form = Stamems;
    bool movable = true;
    bool decidable = true; // otherwise the button and the hint are hidden
};

class Positioning : public Screen {
public:
    void init(const PositioningMode& mode, Handler<> onReady, Handler<> onClose);

private:
    struct Member {
        Value entry;
        Ref<Clip> box;
        bool own;
    };

    void onSuccessRead(const Value& reply);
    void addMember(const Value& entry, const Value& reply);
    void letMove(const Member& member, const QRectF& square);
    void loadAvatar(int i, const Handler<>& next);
    void onTapDecideBtn();

    Part<> _box{this, "box"};
    Part<> _rangeBox{this, "rangeBox"};
    Part<> _msg{this, "msg"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    PositioningMode _mode;
    Handler<> _onReady;
    std::vector<Member> _members;
};
