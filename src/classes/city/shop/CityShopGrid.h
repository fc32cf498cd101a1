// A shop's goods as cards on pages, of which one can be picked.
#pragma once

#include "base/Value.h"
#include "qn/ui/SwipePager.h"

class CityShopGrid : public Clip {
public:
    void init(const Value& goods, Handler<const Value&> onPick); // in place of the goods that were there

    const Value* selected() const { return _selected ? &_goods[*_selected] : nullptr; }

private:
    void makeCard(int i, Container* page);
    void loadImage(int i, const Handler<>& next);
    void pick(int i);

    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Value _goods;
    std::optional<int> _selected;
    Handler<const Value&> _onPick;
};
