#include "classes/common/fashion/FashionPicker.h"

#include "classes/common/library/ChosenMark.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"

#include <span>

static const SymbolClass<FashionPicker> symbol("FashionPicker");

namespace {

struct Category {
    const char* key;
    const char* tab;
};

constexpr Category wear[] = {{"skin", "skinBtn"}, {"hair", "hairBtn"}, {"face", "faceBtn"}, {"shirt", "uniformBtn"},
    {"pants", "pantsBtn"}, {"socks", "socksBtn"}, {"spike", "spikeBtn"}};

constexpr Category accessories[]
    = {{"acc_head", "acceHeadBtn"}, {"acc_face", "acceFaceBtn"}, {"acc_paint", "accePaintBtn"},
        {"acc_chest", "acceBodyBtn"}, {"acc_back", "acceBackBtn"}, {"acc_ride", "acceFootBtn"}};

QStringList keysOf(std::span<const Category> categories)
{
    QStringList keys;
    for (const Category& category : categories)
        keys += category.key;
    return keys;
}

} // namespace

QStringList FashionPicker::wearKeys()
{
    return keysOf(wear);
}

QStringList FashionPicker::accessoryKeys()
{
    return keysOf(accessories);
}

FashionPicker::FashionPicker()
{
    for (const Category& category : wear)
        _tabs[category.key] = &_wear->part<ButtonMotion>(category.tab);
    if (_acce) {
        for (const Category& category : accessories)
            _tabs[category.key] = &_acce->part<ButtonMotion>(category.tab);
    }
    showAccessories(false);
}

void FashionPicker::init(Handler<const QString&> onTapTab, MakerPreview* preview)
{
    _preview = preview;
    const Handler<const Event&> keepList{this, [this] { _closeFlag = false; }};
    for (const auto& [key, tab] : _tabs) {
        tab->on(Event::Tap, keepList);
        tab->onExecute({this, [onTapTab, key = key] { onTapTab(key); }});
    }
    _frame->on(Event::Tap, keepList);
    SocialInfo::instance().stage()->on(Event::Tap, {this, &FashionPicker::onTapStage});
}

void FashionPicker::open(FashionList list)
{
    selectTab(list.key);
    _frame->open(std::move(list));
    _preview->stepBack(true);
}

void FashionPicker::close()
{
    _frame->close();
    selectTab({});
    if (_preview)
        _preview->stepBack(false);
}

void FashionPicker::showAccessories(bool shown)
{
    close();
    _wear->setVisible(!shown);
    if (_acce)
        _acce->setVisible(shown);
}

void FashionPicker::selectTab(const QString& key)
{
    for (const auto& [own, tab] : _tabs)
        markChosen(*tab, own == key);
}

void FashionPicker::onTapStage()
{
    if (std::exchange(_closeFlag, true))
        close();
}
