#include "classes/common/equipment/UseItem.h"

#include "classes/common/equipment/UseItemSelect.h"

static const SymbolClass<UseItem> symbol("UseItem");

EquipmentCall UseItem::readCall() const
{
    return {mode().commands().readDrinks, mode().drinkArgs()};
}

Ref<EquipmentList> UseItem::makeList() const
{
    return create<UseItemSelect>();
}

void UseItem::onBuilt()
{
    _secretary->setTouchable(false);
    _secretary->onSpeak("アイテムを使うと、選手の能力をアップできるわ。一度装備したアイテムは、"
                        "数量があるかぎり毎試合、自動消費してしまうので、必要ない時は、はずしてね。");
}
