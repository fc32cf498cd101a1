// The notice board of the home: three inboxes, each with the number of its unread items.
#pragma once

#include "classes/ground/notice/GroundInformationInbox.h"

class GroundInformationBoard : public Screen {
public:
    void init(Handler<> onReturn, Handler<> checkNewInformation); // the latter whenever an unread count has changed

private:
    struct Inbox;

    void showCount(const Inbox& inbox);
    void open(const Inbox& inbox);
    void onRead(const Inbox& inbox);

    static const Inbox inboxes[];

    Part<> _top{this, "top"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    SubScreen _page{this};

    Handler<> _checkNewInformation;
};
