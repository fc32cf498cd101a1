#include "classes/common/host/ReadingPage.h"

void ReadingPage::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    call(_command, {}, {this, &ReadingPage::onSuccessRead});
}

void ReadingPage::readAgain()
{
    callLoading(_command, {}, {this, &ReadingPage::build});
}

void ReadingPage::onSuccessRead(const Value& reply)
{
    _onReady();
    build(reply);
}
