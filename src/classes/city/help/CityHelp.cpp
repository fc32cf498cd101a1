#include "classes/city/help/CityHelp.h"

#include "classes/city/help/CityHelpContent.h"

static const SymbolClass<CityHelp> symbol("CityHelp");

constexpr double rowPitch = 70;
constexpr double tapLimit = 30;
constexpr int inheritRows = 2; // a note about the data handover, and its button

void CityHelp::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    _returnBtn->onExecute({this, &CityHelp::onTapReturnBtn});
    call("readHelpList", {}, {this, &CityHelp::onSuccessRead});
}

void CityHelp::onSuccessRead(const Value& reply)
{
    _topics = reply["list"].packed();
    _box->init({.count = topicCount() + inheritRows,
        .pitch = rowPitch,
        .onFill = {this, &CityHelp::fillRow},
        .onTap = {this, &CityHelp::onTapRow},
        .tapLimit = tapLimit});
    _onReady();
}

void CityHelp::fillRow(int i, Clip& row)
{
    if (i < topicCount()) {
        const Ref<Clip> title = create("CityHelpTopList");
        title->part<TextField>("txt").setText(_topics[i]["title"]);
        row.addChild(title);
    } else if (i == topicCount()) {
        row.addChild(create("CityHelpInheritNote"));
    } else {
        const Ref<Clip> place = create("CityHelpInheritRow");
        place->part("inheritBtn").on(Event::Tap, {this, &CityHelp::onTapInheritBtn});
        row.addChild(place);
    }
}

void CityHelp::onTapRow(int i)
{
    if (i < topicCount())
        _topic.show<CityHelpContent>({.replaces = {_top}}).init(_topics[i]);
}

void CityHelp::onTapInheritBtn()
{
    _inherit.open({.place = SubScreen::Stage}, _inheritPanel).init(_inherit.ready());
}

void CityHelp::onTapReturnBtn()
{
    if (_topic.shown())
        _topic.close();
    else
        _onReturn();
}
