#include "classes/ground/notice/GroundInformationContent.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/ground/card/GroundCharacterDetail.h"
#include "info/GroundInformation.h"

static const SymbolClass<GroundInformationContent> symbol("GroundInformationContent");

constexpr double roomBelowText = 20;

void GroundInformationContent::init(const Notice& notice, Handler<> onReturn, Handler<> onReturnAndRead)
{
    _record = notice.record;
    _onReturnAndRead = std::move(onReturnAndRead);
    showHeader(notice);
    _contentTxt->setText(_record["content"]);
    _textBox->scroll(roomBelowText);

    const bool isRequest = notice.status == Notice::MessageStatus::Request;
    _permitBtn->setVisible(isRequest);
    _denyBtn->setVisible(isRequest);
    _permitBtn->onExecute({this, [this] { onTapAnswerBtn(Act::Permit); }});
    _denyBtn->onExecute({this, [this] { onTapAnswerBtn(Act::Deny); }});
    _returnBtn->onExecute(std::move(onReturn));
}

void GroundInformationContent::showHeader(const Notice& notice)
{
    _header->init(notice);
    _header->loadBust();
    if (notice.fromUser)
        _header->underlineName();
    if (notice.status == Notice::MessageStatus::UserNews)
        _header->on(Event::Tap, {this, [this] { visitClub(_record["sender_tid"].integer()); }});
    else if (notice.status == Notice::MessageStatus::Request && notice.fromUser)
        _header->on(Event::Tap, {this, &GroundInformationContent::openSendersCard});
}

void GroundInformationContent::openSendersCard()
{
    _card.open<GroundCharacterDetail>({.place = SubScreen::Dialog})
        .init(_record["iid"].integer(), {}, _card.ready(), _card.back());
}

void GroundInformationContent::onTapAnswerBtn(Act act)
{
    ask(act == Act::Permit ? "本当に許可しますか？" : "本当に拒否しますか？", {this, [=, this] { answer(act); }});
}

void GroundInformationContent::answer(Act act)
{
    callLoading("writeRequestNewsGeneral",
        {{"ret_id", _record["ret_id"]}, {"act", int(act)}, {"kind", _record["kind"]}},
        {this, [=, this] { onSuccessAnswer(act); }});
}

void GroundInformationContent::onSuccessAnswer(Act act)
{
    GroundInformation::instance().hasPermitted |= act == Act::Permit;
    tell(_record[act == Act::Permit ? "yes_action" : "no_action"].text(), _onReturnAndRead);
}
