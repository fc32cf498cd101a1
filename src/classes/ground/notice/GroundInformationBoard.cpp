#include "classes/ground/notice/GroundInformationBoard.h"

static const SymbolClass<GroundInformationBoard> symbol("GroundInformationBoard");

void GroundInformationBoard::init(Handler<> onReturn, Handler<> checkNewInformation)
{
    _checkNewInformation = std::move(checkNewInformation);
    _closeBtn->onExecute(std::move(onReturn));
    for (const InboxKind& inbox : InboxKind::all) {
        showCount(inbox);
        _top->part<ButtonMotion>(inbox.button).onExecute({this, [this, &inbox] { open(inbox); }});
    }
}

void GroundInformationBoard::showCount(const InboxKind& inbox)
{
    const qint64 count = GroundInformation::instance().*inbox.count;
    Clip& button = _top->part(inbox.button);
    button.gotoAndStop(count > 0 ? 2 : 1);
    button.part<TextField>(inbox.countTxt).setText(QString("%1件").arg(count));
}

void GroundInformationBoard::open(const InboxKind& inbox)
{
    GroundInformationInbox& page = _page.open<GroundInformationInbox>({.replaces = {_top}});
    page.init(inbox, _page.ready(), _page.back(), {this, [this, &inbox] { onRead(inbox); }});
}

void GroundInformationBoard::onRead(const InboxKind& inbox)
{
    GroundInformation::instance().*inbox.count = 0;
    showCount(inbox);
    _checkNewInformation();
}
