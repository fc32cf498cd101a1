#include "classes/city/help/CityHelp.h"

#include "classes/city/help/CityHelpContent.h"

static const SymbolClass<CityHelp> symbol("CityHelp");

void CityHelp::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    _returnBtn->onExecute({this, &CityHelp::onTapReturnBtn});
    call("readHelpList", {}, {this, &CityHelp::config});
}

void CityHelp::config(const Value& reply)
{
    _top->init(reply["list"], {this, &CityHelp::showTopic});
    _onReady();
}

void CityHelp::showTopic(const Value& topic)
{
    _topic.show<CityHelpContent>({.replaces = {_top}}).init(topic);
}

void CityHelp::onTapReturnBtn()
{
    if (_topic.shown())
        _topic.close();
    else
        _onReturn();
}
