// A shop's goods as cards on several pages. The user can pick one card.
#pragma once

#include "base/Value.h"
#include "qn/ui/SwipePager.h"

class CityShopGrid : public Clip {
public:
    void init(const Value& goods, Handler<const Value&> onPick); // replaces all goods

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
