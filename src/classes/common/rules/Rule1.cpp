#include "classes/common/rules/Rule1.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<RulesPanel> symbol("Rule1");

void RulesPanel::open(Container* host)
{
    SocialInfo::instance().startLoading();
    const auto onSuccess = [this, host = Weak<Container>(host)](const Value& reply) {
        SocialInfo::instance().stopLoading();
        _contentTxt->setText(reply["content"].text());
        if (host)
            init(host);
    };
    SocialInfo::instance().amfService({this, onSuccess}, {}, "DOZID.readHelpAgreement", Value::record());
}

void RulesPanel::init(Container* host)
{
    constexpr double roomBelow = 50;
    host->addChild(this);
    _box->scroll(_upBtn, _downBtn, roomBelow);
    _returnBtn->onExecute({this, &RulesPanel::remove});
}

void RulesPanel::remove()
{
    endLife();
    removeFromParent();
}
