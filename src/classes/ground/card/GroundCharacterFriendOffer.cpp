#include "classes/ground/card/GroundCharacterFriendOffer.h"

#include "classes/ground/card/LoginAge.h"

static const SymbolClass<GroundCharacterFriendOffer> symbol("GroundCharacterFriendOffer");

void GroundCharacterFriendOffer::init(qint64 iid, const Value& player, Handler<> onReturn)
{
    _prTxt->setText(player["msg"]);
    _loginTimeTxt->setText(loginAgeText(player));
    _offerBtn->onExecute({this, [=, this] { writeOffer(iid); }});
    _returnBtn->onExecute(std::move(onReturn));
}

void GroundCharacterFriendOffer::writeOffer(qint64 iid)
{
    callLoading("writeFriendRequest", {{"iid", iid}}, {this, [] { tell("友達申請しました。"); }});
}
