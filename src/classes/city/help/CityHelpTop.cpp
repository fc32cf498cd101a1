#include "classes/city/help/CityHelpTop.h"

static const SymbolClass<CityHelpTop> symbol("CityHelpTop");

namespace {

constexpr double rowPitch = 70;
constexpr double tapLimit = 30;
constexpr int inheritRows = 2; // a word about it, and its button

} // namespace

void CityHelpTop::init(const Value& topics, Handler<const Value&> onTopic)
{
    _topics = topics.packed();
    _onTopic = std::move(onTopic);
    _box->init({.count = topicCount() + inheritRows,
        .pitch = rowPitch,
        .onFill = {this, &CityHelpTop::fillRow},
        .onTap = {this, &CityHelpTop::onTapRow},
        .tapLimit = tapLimit});
}

void CityHelpTop::fillRow(int i, Clip& row)
{
    if (i < topicCount()) {
        const Ref<Clip> title = create("CityHelpTopList");
        title->part<TextField>("txt").setText(_topics[i]["title"]);
        row.addChild(title);
    } else if (i == topicCount()) {
        row.addChild(create("CityHelpInheritNote"));
    } else {
        const Ref<Clip> place = create("CityHelpInheritRow");
        place->part("inheritBtn").on(Event::Tap, {this, &CityHelpTop::onTapInheritBtn});
        row.addChild(place);
    }
}

void CityHelpTop::onTapRow(int i)
{
    if (i < topicCount())
        _onTopic(_topics[i]);
}

void CityHelpTop::onTapInheritBtn()
{
    _inherit.open({.place = SubScreen::Stage}, _inheritPanel).init(_inherit.ready());
}
