#include "classes/common/rules/Rule1.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<RulesPanel> symbol("Rule1");

void RulesPanel::open(Container* host)
{
    _host = host;
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    info.amfService({this, &RulesPanel::onSuccessRead}, {}, "DOZID.readHelpAgreement", {});
}

void RulesPanel::onSuccessRead(const Value& reply)
{
    SocialInfo::instance().stopLoading();
    _contentTxt->setText(reply["content"].text());
    if (_host)
        init(_host);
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
