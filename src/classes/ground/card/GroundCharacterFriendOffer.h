// The page of another user's card from which the user sends them a friend request.
#pragma once

#include "social/Screen.h"

class GroundCharacterFriendOffer : public Screen {
public:
    void init(qint64 iid, const Value& player, Handler<> onReturn);

private:
    void writeOffer(qint64 iid);

    Part<TextField> _prTxt{this, "prTxt"};
    Part<TextField> _loginTimeTxt{this, "loginTimeTxt"};
    Part<ButtonMotion> _offerBtn{this, "offerBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
