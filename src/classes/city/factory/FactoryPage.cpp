#include "classes/city/factory/FactoryPage.h"

void FactoryPage::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    call(_command, {}, {this, &FactoryPage::onSuccessRead});
}

void FactoryPage::onSuccessRead(const Value& reply)
{
    _onReady();
    build(reply);
}
