#include "classes/common/rules/RulesPanel.h"

#include "social/SocialInfo.h"

static const SymbolClass<RulesPanel> symbol("Rule1");

constexpr double roomBelow = 50;

void RulesPanel::init(Handler<> onReady, Handler<> onReturn)
{
    _returnBtn->onExecute(std::move(onReturn));
    const auto onSuccess = [=, this](const Value& reply) { show(reply["content"], onReady); };
    SocialInfo::instance().amfService(
        {this, onSuccess}, {}, "DOZID.readHelpAgreement", {}); // also works without a session
}

void RulesPanel::init(const QString& command, Handler<> onReady, Handler<> onReturn)
{
    _returnBtn->onExecute(std::move(onReturn));
    call(command, {}, {this, [=, this](const Value& reply) { show(reply["msg"], onReady); }});
}

void RulesPanel::init(Handler<> onReturn)
{
    _returnBtn->onExecute(std::move(onReturn));
    _box->scroll(roomBelow);
}

void RulesPanel::show(const Value& text, const Handler<>& onReady)
{
    _contentTxt->setText(text);
    _box->scroll(roomBelow);
    onReady();
}
