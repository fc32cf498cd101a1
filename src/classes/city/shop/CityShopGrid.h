// A shop's goods as cards on pages, of which one can be picked.
#pragma once

#include "base/Value.h"
#include "qn/ui/SwipePager.h"

class CityShopGrid : public Clip {
public:
    void init(std::vector<Value> goods, Handler<const Value&> onPick); // in place of the goods that were there
    void remove();

    const Value* selected() const { return _selected ? &_goods[*_selected] : nullptr; }

private:
    void makeCard(int i, Container* page);
    void loadImage(int i, const Handler<>& next);
    void pick(int i);

    Part<> _box{this, "box"};
    Part<> _emptyMark{this, "emptyMark"};
    Part<> _leftBtn{this, "leftBtn"};
    Part<> _rightBtn{this, "rightBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(_box, _leftBtn, _rightBtn);

    std::vector<Value> _goods;
    std::vector<Ref<ButtonMotion>> _cards; // none where the page was not needed yet
    std::optional<size_t> _selected;
    Handler<const Value&> _onPick;
};
