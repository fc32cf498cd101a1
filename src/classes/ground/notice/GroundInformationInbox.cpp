#include "classes/ground/notice/GroundInformationInbox.h"

#include "classes/ground/notice/GroundInformationContent.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<GroundInformationInbox> symbol("GroundInformationInbox");

namespace {

constexpr double rowPitch = 82;
constexpr double tapLimit = 30;

Notice adminNotice(const Value& record)
{
    return {record, "運営事務局"};
}

Notice resultNotice(const Value& record)
{
    if (!record["sender_uid"].truth())
        return adminNotice(record);
    return {record, record["sender_name"].text(), Notice::MessageStatus::UserNews, true};
}

Notice offerNotice(const Value& record)
{
    return {record, record["name"].text(), Notice::MessageStatus::Request, record["is_user"].truth()};
}

GroundInformationRow& asRow(Clip& row)
{
    return dynamic_cast<GroundInformationRow&>(row);
}

} // namespace

const InboxKind InboxKind::all[] = {
    {"運営からのお知らせ", "writeReadAdminNews", "news", adminNotice, "adminBtn", "adminTxt",
        &GroundInformation::new_admin_news_count},
    {"結果・ニュース", "writeReadUserNewsKai", "news", resultNotice, "resultBtn", "resultTxt",
        &GroundInformation::new_user_news_count},
    {"リクエスト", "writeReadRequestNewsGeneral", "list", offerNotice, "offerBtn", "offerTxt",
        &GroundInformation::new_request_news_count},
};

void GroundInformationInbox::init(const InboxKind& kind, Handler<> onReady, Handler<> onReturn, Handler<> onRead)
{
    _kind = &kind;
    _onReady = std::move(onReady);
    _onRead = std::move(onRead);
    _titleTxt->setText(kind.title);
    _returnBtn->onExecute(std::move(onReturn));
    read();
}

void GroundInformationInbox::read()
{
    callLoading(_kind->command, {}, {this, &GroundInformationInbox::onSuccessRead});
}

void GroundInformationInbox::onSuccessRead(const Value& reply)
{
    _notices.clear();
    for (const Value& record : reply[_kind->listKey])
        _notices.push_back(_kind->noticeOf(record));
    _readDate = DateUtil::getDate(reply["read_date"].text());
    showRows();
    _onRead();
    _onReady();
}

void GroundInformationInbox::showRows()
{
    _box->init({.count = int(_notices.size()),
        .symbol = "GroundInformationRow",
        .pitch = rowPitch,
        .onFill = {this, &GroundInformationInbox::fillRow},
        .onLoad = {this, &GroundInformationInbox::loadBust},
        .onTap = {this, &GroundInformationInbox::addContent},
        .tapLimit = tapLimit});
}

void GroundInformationInbox::fillRow(int i, Clip& row)
{
    const Notice& notice = _notices[size_t(i)];
    asRow(row).init(notice);
    asRow(row).showUnread(DateUtil::getDate(notice.record["date"].text()) > _readDate);
}

void GroundInformationInbox::loadBust(int, Clip& row, const Handler<>& next)
{
    asRow(row).loadBust(next);
}

void GroundInformationInbox::addContent(int i)
{
    asRow(*_box->row(i)).showUnread(false);
    GroundInformationContent& content = _content.show<GroundInformationContent>({.replaces = {_list}});
    content.init(_notices[size_t(i)], _content.back(), {this, [=, this] { onReturnFromContentAndRead(i); }});
}

// Removes the answered request at once: the user must not answer it again if the new read fails.
void GroundInformationInbox::onReturnFromContentAndRead(int answered)
{
    _content.close();
    _notices.erase(_notices.begin() + answered);
    showRows();
    read();
}
