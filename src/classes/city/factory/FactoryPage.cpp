#include "classes/city/factory/FactoryPage.h"

#include "social/SocialInfo.h"

void FactoryPage::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    SocialInfo& info = SocialInfo::instance();
    info.amfService({this, &FactoryPage::onSuccessRead}, {}, _command, {{"session_id", info.seid}});
}

void FactoryPage::onSuccessRead(const Value& reply)
{
    _onReady();
    build(reply);
}
