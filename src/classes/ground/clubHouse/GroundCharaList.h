// A club's members in rows of five to swipe through. Only the figures of the current row are built.
#pragma once

#include "chara/Avatar.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

#include <map>

class GroundCharaList : public Screen {
public:
    void init(const Value& club, Handler<qint64> onTapMember); // `onTapMember` gets the member's id

    void loadCurrentImage(); // shows the row that was shown last
    void unloadPreImage();   // removes all rows with their figures

    void changeAvatar(const Value& player); // the user's player; visible after the next loadCurrentImage()

private:
    void makeMember(int i, Container* row);
    void loadAvatar(int i, const Handler<>& next);
    void unloadAvatar(int i) { _avatars.at(i)->remove(); }

    Part<ButtonMotion> _leftBtn{this, "leftBtn"};
    Part<ButtonMotion> _rightBtn{this, "rightBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<qint64> _onTapMember;
    Value _players;
    std::map<int, Ref<Avatar>> _avatars; // by member index, for the rows that have been made
    qint64 _myIid = 0;
    qint64 _captainIid = 0;
};
