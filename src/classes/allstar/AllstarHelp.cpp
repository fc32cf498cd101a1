#include "classes/allstar/AllstarHelp.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<AllstarHelp> symbol("AllstarHelp");

constexpr double roomBelowText = 50;

} // namespace

void AllstarHelp::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));

    SocialInfo& info = SocialInfo::instance();
    info.amfService({this, &AllstarHelp::onSuccessRead}, {}, "DOZID.readAllstarHelp", {{"session_id", info.seid}});
}

void AllstarHelp::onSuccessRead(const Value& reply)
{
    _contentTxt->setText(reply["msg"].text());
    _box->scroll(_upBtn, _downBtn, roomBelowText);
    _onReady();
}
