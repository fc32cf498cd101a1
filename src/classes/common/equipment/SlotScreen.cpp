#include "classes/common/equipment/SlotScreen.h"

#include "social/SocialInfo.h"

void SlotScreen::init(
    const EquipmentMode& mode, Handler<> onReady, Handler<> onReturn, std::vector<DisplayObject*> hostPanels)
{
    _mode = mode;
    _onReady = std::move(onReady);
    _hostPanels.assign(hostPanels.begin(), hostPanels.end());
    _returnBtn->onExecute(std::move(onReturn));
    _top->onTapSlot({this, &SlotScreen::openList});
    read();
}

void SlotScreen::send(const char* command, const Value& args)
{
    SocialInfo::instance().amfService({this, &SlotScreen::onSuccessRead}, {}, command, args);
}

void SlotScreen::onSuccessRead(const Value& reply)
{
    std::exchange(_onReady, {this, [] { SocialInfo::instance().stopLoading(); }})();
    _top->show(reply[_replyKey]);
    onBuilt();
}

void SlotScreen::showList(const Ref<EquipmentList>& list, int no)
{
    const EquipmentList::Slot slot{.mode = _mode,
        .equipped = Value::list(_top->items()),
        .no = no,
        .onChange = {this, &SlotScreen::onChange},
        .onLevelUp = {this, [=, this](const Value& card) { _top->replace(no, card); }}};
    _list.open(inPlaceOfSlots(), list).init(slot, _list.ready(), _list.back());
}

SubScreen::Options SlotScreen::inPlaceOfSlots() const
{
    SubScreen::Options options{.place = SubScreen::Stage, .replaces = {_main}};
    for (const Weak<DisplayObject>& panel : _hostPanels)
        options.replaces.push_back(panel.get());
    return options;
}

void SlotScreen::onChange()
{
    _list.close();
    SocialInfo::instance().startLoading();
    read();
}
