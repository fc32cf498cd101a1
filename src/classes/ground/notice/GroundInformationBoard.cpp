#include "classes/ground/notice/GroundInformationBoard.h"

#include "info/GroundInformation.h"

static const SymbolClass<GroundInformationBoard> symbol("GroundInformationBoard");

struct GroundInformationBoard::Inbox {
    const InboxKind& kind;
    QString button;
    QString countTxt; // in the button
    qint64 GroundInformation::*count;
};

const GroundInformationBoard::Inbox GroundInformationBoard::inboxes[] = {
    {InboxKind::admin, "adminBtn", "adminTxt", &GroundInformation::new_admin_news_count},
    {InboxKind::result, "resultBtn", "resultTxt", &GroundInformation::new_user_news_count},
    {InboxKind::offer, "offerBtn", "offerTxt", &GroundInformation::new_request_news_count},
};

void GroundInformationBoard::init(Handler<> onReturn, Handler<> checkNewInformation)
{
    _checkNewInformation = std::move(checkNewInformation);
    _closeBtn->onExecute(std::move(onReturn));
    for (const Inbox& inbox : inboxes) {
        showCount(inbox);
        _top->part<ButtonMotion>(inbox.button).onExecute({this, [this, &inbox] { open(inbox); }});
    }
}

void GroundInformationBoard::showCount(const Inbox& inbox)
{
    const qint64 count = GroundInformation::instance().*inbox.count;
    Clip& button = _top->part(inbox.button);
    button.gotoAndStop(count > 0 ? 2 : 1);
    button.part<TextField>(inbox.countTxt).setText(QString("%1件").arg(count));
}

void GroundInformationBoard::open(const Inbox& inbox)
{
    GroundInformationInbox& page = _page.open<GroundInformationInbox>({.replaces = {_top}});
    page.init(inbox.kind, _page.ready(), _page.back(), {this, [this, &inbox] { onRead(inbox); }});
}

void GroundInformationBoard::onRead(const Inbox& inbox)
{
    GroundInformation::instance().*inbox.count = 0;
    showCount(inbox);
    _checkNewInformation();
}
