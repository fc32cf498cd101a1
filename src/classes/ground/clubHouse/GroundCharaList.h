// A club's members in rows of five to swipe through. Only the figures of the row on show are built.
#pragma once

#include "chara/Avatar.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

#include <map>

class GroundCharaList : public Screen {
public:
    void init(const Value& club, Handler<qint64> onTapMember); // which gets the member's id

    void loadCurrentImage(); // shows the row that was shown last
    void unloadPreImage();   // shows none

    void changeAvatar(const Value& player); // the user's own, from the next loadCurrentImage() on

private:
    void makeMember(int i, Container* row);
    void loadAvatar(int i, const Handler<>& next);
    void unloadAvatar(int i) { _avatars.at(i)->remove(); }

    Part<ButtonMotion> _leftBtn{this, "leftBtn"};
    Part<ButtonMotion> _rightBtn{this, "rightBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<qint64> _onTapMember;
    Value _players;
    std::map<int, Ref<Avatar>> _avatars; // of the rows that have been made, by member
    qint64 _myIid = 0;
    qint64 _captainIid = 0;
};
