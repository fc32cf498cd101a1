#include "classes/common/rules/RulesPanel.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<RulesPanel> symbol("Rule1");

constexpr double roomBelow = 50;

} // namespace

void RulesPanel::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    SocialInfo::instance().amfService({this, &RulesPanel::onSuccessRead}, {}, "DOZID.readHelpAgreement", {});
}

void RulesPanel::init(Handler<> onReturn)
{
    _returnBtn->onExecute(std::move(onReturn));
    _box->scroll(_upBtn, _downBtn, roomBelow);
}

void RulesPanel::onSuccessRead(const Value& reply)
{
    _contentTxt->setText(reply["content"].text());
    _box->scroll(_upBtn, _downBtn, roomBelow);
    _onReady();
}
