// The notice board of the home: three inboxes, each with the number of its unread items.
#pragma once

#include "classes/ground/notice/GroundInformationInbox.h"

class GroundInformationBoard : public Screen {
public:
    void init(Handler<> onReturn, Handler<> checkNewInformation); // `checkNewInformation` runs after each read

private:
    void showCount(const InboxKind& inbox);
    void open(const InboxKind& inbox);
    void onRead(const InboxKind& inbox);

    Part<> _top{this, "top"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    SubScreen _page{this};

    Handler<> _checkNewInformation;
};
