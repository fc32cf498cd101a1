// Shows any number of skill cards, abilities or drinks as tiles on pages to swipe. Only the pages near the current one
// are made, and only a block of five pages holds its pictures.
//
//     Part<TilePager> _tiles{this, "tilesMc"};
//     _tiles->init({.tile = "AbilityTile", .items = abilities, .onChoose = {this, &List::onChoose}});
//
// Its drawing has the arrows and a `box`; the tiles of a page are centred on its origin. Each tile, drawn in
// modules/Families/tiles.svg, has a `box` of its own with a SlotFace, `faceMc`. If the tile's `box` is a button, a tap
// chooses the tile, which then shows frame 2.
#pragma once

#include "classes/common/equipment/SlotFaces.h"
#include "qn/ui/SwipePager.h"

#include <set>

class TilePager : public Clip {
public:
    struct Setup {
        QString tile; // its symbol
        std::vector<Value> items;
        int perPage = 2;
        double step = 312;     // from one tile to the next
        double distance = 700; // and from one page to the next
        int page = 0;          // shown first; the last one if there are fewer
        TapLimit tapLimit = SwipePager::tapLimit;
        bool choosesSeveral = false;              // true: a second tap undoes the choice; onChoose runs for both
        Handler<const Value&, Clip&> onFill = {}; // for what a tile shows beside its face
        Handler<const Value&> onChoose = {};
        Handler<const Value&> onDelete = {}; // without it, and for an item without `nid`, `deleteBtn` is hidden
    };

    void init(Setup setup); // nothing is chosen yet

    int page() const { return _pager->page(); }
    const std::vector<Value>& items() const { return _setup.items; }
    const Value* chosen() const;          // null at first
    std::vector<Value> allChosen() const; // in the order of the items
    void update(const Value& item);       // replaces those with the same `nid`

private:
    void makeTile(int i, Container* page);
    void choose(int i);
    SlotFace& faceOf(int i) const { return _pager->entry(i)->part<SlotFace>("box.faceMc"); }

    void loadPicture(int i, const Handler<>& next);
    void loadPageOnShow();
    void unloadOtherBlocks();

    const Ref<SwipePager> _pager = make<SwipePager>(this, find<TextField>("pageMc.pageTxt"));

    Setup _setup;
    std::set<int> _pictured; // those whose picture is loaded or loading
    std::set<int> _chosen;
};
