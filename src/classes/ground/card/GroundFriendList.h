// The user's friends, and what they add to a practice. Up to three are marked as priority friends; a friend can be
// visited or removed.
#pragma once

#include "qn/ui/RowList.h"
#include "social/Screen.h"

class GroundFriendList : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    struct Friend {
        Value record;
        bool marked;
    };

    void read();
    void onSuccessRead(const Value& reply);
    void showFriends();
    void fillRow(int index, Clip& row);
    void showMark(int index, const Clip& row) const;
    void showDecision(); // enables the button while a friend is marked

    void onTapCheckBtn(int index);
    void onTapDecideBtn();
    void onTapDeleteBtn(const Value& player);
    void deleteFriend(const Value& player);
    void onSuccessDelete(const Value& player);
    void onTapTeamBtn(const Value& player);

    Part<TextField> _numTxt{this, "numTxt"};
    Part<TextField> _perTxt{this, "perTxt"};
    Part<TextField> _countTxt{this, "countTxt"};
    Part<TextField> _perTxt2{this, "perTxt2"};
    Part<TextField> _perTxt3{this, "perTxt3"};
    Part<RowList> _box{this, "box"};
    Part<> _headings{this, "headings"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Handler<> _onReady; // until the first reply has arrived
    std::vector<Friend> _friends;
};
