// An item of an inbox in one row: who sent it, when, and its title. The same row heads the item when it is opened.
#pragma once

#include "chara/AvatarMini.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

struct Notice {
    enum class MessageStatus { Plain, Request, UserNews };

    Value record;
    QString sender;
    MessageStatus status = MessageStatus::Plain;
    bool fromUser = false; // and not from the operators
};

class GroundInformationRow : public Clip {
public:
    void init(const Notice& notice);
    void loadBust(const Handler<>& onComplete = {}); // only a user's request has one; may call back before it returns
    void showUnread(bool unread) { gotoAndStop(unread ? 2 : 1); }
    void underlineName() { _nameTxt->setUnderline(0, int(_nameTxt->text().size())); }

private:
    bool hasBust() const { return _notice.fromUser && _notice.status == Notice::MessageStatus::Request; }

    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<TextField> _dateTxt{this, "dateTxt"};
    Part<> _officeMc{this, "officeMc"};
    Part<> _userMc{this, "userMc"};
    Part<> _charaBox{this, "charaBox"};

    Notice _notice;
};
