// The drinks of the user and of a default player: the user moves some over by ones and tens, then gives them at once.
#pragma once

#include "chara/AvatarMini.h"
#include "qn/ui/RowList.h"
#include "social/Screen.h"
#include "social/StatusPanel.h"

class GroundGiveDrink : public Screen {
public:
    void init(const Value& playerData, Handler<> onReady, Handler<> onReturn);

private:
    // One kind of drink in both lists. The shorter list has no record for the last kinds.
    struct Kind {
        Value ofUser;
        Value ofNpc;
        qint64 pending = 0;
        Ref<Clip> userEntry = {}; // both null until their row has come into view
        Ref<Clip> npcEntry = {};

        qint64 left() const { return ofUser["count"].integer() - pending; }
    };

    void showPlayer(const Value& player);
    void read();
    void onSuccessRead(const Value& reply);
    void showKinds();
    void fillRow(int index, Clip& row);
    void armEntry(size_t kind);
    static void showMoved(const Kind& kind);
    void move(size_t kind, qint64 count);
    void onTapRetryBtn();
    void give();
    void onSuccessGive();
    void onFailGive();

    Part<TextField> _nameTxt{this, "charaBox.nameTxt"};
    Part<> _avatarBox{this, "charaBox.charaBox"};
    Part<> _posBox{this, "charaBox.posBox"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Part<RowList> _box{this, "box"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ButtonMotion> _retryBtn{this, "retryBtn"};
    Part<ButtonMotion> _giveBtn{this, "giveBtn"};
    const Ref<AvatarMini> _avatar = make<AvatarMini>();

    Value _iid;
    Handler<> _onReady; // until the first reply has arrived
    std::vector<Kind> _kinds;
};
