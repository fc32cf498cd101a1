// An inbox of the notice board: its items, the unread ones marked. A tap opens one.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/ground/notice/GroundInformationRow.h"
#include "info/GroundInformation.h"
#include "qn/ui/RowList.h"

// What differs between the inboxes.
struct InboxKind {
    const char* title;
    const char* command;
    const char* listKey; // in the reply
    Notice (*noticeOf)(const Value& record);
    const char* button;               // on the board
    const char* countTxt;             // in the button
    qint64 GroundInformation::*count; // of unread items

    static const InboxKind all[3];
};

class GroundInformationInbox : public Screen {
public:
    // `onRead` runs after every read, which also marks the items as read on the server.
    void init(const InboxKind& kind, Handler<> onReady, Handler<> onReturn, Handler<> onRead);

private:
    void read();
    void onSuccessRead(const Value& reply);
    void showRows();
    void fillRow(int i, Clip& row);
    void loadBust(int i, Clip& row, const Handler<>& next);
    void addContent(int i);
    void onReturnFromContentAndRead(int answered);

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<> _list{this, "list"};
    Part<RowList> _box{this, "list.box"};
    Part<ButtonMotion> _returnBtn{this, "list.returnBtn"};
    SubScreen _content{this};

    const InboxKind* _kind = nullptr;
    Handler<> _onReady;
    Handler<> _onRead;
    std::vector<Notice> _notices;
    QDateTime _readDate;
};
