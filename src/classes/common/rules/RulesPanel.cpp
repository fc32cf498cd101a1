#include "classes/common/rules/RulesPanel.h"

#include "social/SocialInfo.h"

static const SymbolClass<RulesPanel> symbol("Rule1");

namespace {

constexpr double roomBelow = 50;

} // namespace

void RulesPanel::init(Handler<> onReady, Handler<> onReturn)
{
    read({"DOZID.readHelpAgreement", {}, "content"}, std::move(onReady), std::move(onReturn));
}

void RulesPanel::init(Handler<> onReturn)
{
    _returnBtn->onExecute(std::move(onReturn));
    _box->scroll(roomBelow);
}

void RulesPanel::read(const Query& query, Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    const auto onSuccess = [=, this](const Value& reply) { show(reply[query.textKey]); };
    SocialInfo::instance().amfService({this, onSuccess}, {}, query.command, query.args);
}

void RulesPanel::show(const Value& text)
{
    _contentTxt->setText(text);
    _box->scroll(roomBelow);
    _onReady();
}
