#include "classes/common/equipment/TilePager.h"

#include "classes/common/library/ChosenMark.h"
#include "runtime/Library.h"

static const SymbolClass<TilePager> symbol("TilePager");

constexpr int pagesOfBlock = 5;

void TilePager::init(Setup setup)
{
    endLife(); // a tile that was just tapped must not act any more
    _pictured.clear();
    _chosen.clear();
    _setup = std::move(setup);
    _pager->init({.count = int(_setup.items.size()),
        .perPage = _setup.perPage,
        .onMake = {this, &TilePager::makeTile},
        .page = _setup.page,
        .distance = _setup.distance,
        .pullLeft = _setup.distance,
        .pullRight = _setup.distance,
        .loads = {.onLoad = {this, &TilePager::loadPicture}, .pages = pagesOfBlock, .order = {.pause = untilNextFrame}},
        .onTurn = {this, &TilePager::loadPageOnShow},
        .onTurned = {this, &TilePager::unloadOtherBlocks}});
    loadPageOnShow();
}

const Value* TilePager::chosen() const
{
    return _chosen.empty() ? nullptr : &_setup.items[*_chosen.begin()];
}

std::vector<Value> TilePager::allChosen() const
{
    std::vector<Value> items;
    for (const int i : _chosen)
        items.push_back(_setup.items[i]);
    return items;
}

void TilePager::update(const Value& item)
{
    for (int i = 0; i < std::ssize(_setup.items); ++i) {
        if (_setup.items[i]["nid"].integer() != item["nid"].integer())
            continue;
        _setup.items[i] = item;
        if (_pager->entry(i))
            faceOf(i).show(item);
    }
}

void TilePager::makeTile(int i, Container* page)
{
    const Ref<Clip> tile = create(_setup.tile);
    tile->setX((i % _setup.perPage - (_setup.perPage - 1) / 2.0) * _setup.step);
    SlotFace& face = tile->part<SlotFace>("box.faceMc");
    face.deferPicture();
    face.show(_setup.items[i]);
    _setup.onFill(_setup.items[i], *tile);
    if (ButtonMotion* const box = tile->find<ButtonMotion>("box"))
        box->onExecute({this, [=, this] { choose(i); }}, _setup.tapLimit);
    if (ButtonMotion* const deleteBtn = tile->find<ButtonMotion>("deleteBtn")) {
        deleteBtn->setVisible(_setup.onDelete && _setup.items[i]["nid"].integer() != 0);
        deleteBtn->onExecute({this, [=, this] { _setup.onDelete(_setup.items[i]); }}, _setup.tapLimit);
    }
    page->addChild(tile);
}

void TilePager::choose(int i)
{
    if (!_setup.choosesSeveral) {
        for (const int before : std::exchange(_chosen, {}))
            markChosen(*_pager->entry(before), false);
    }
    if (!_chosen.erase(i))
        _chosen.insert(i);
    markChosen(*_pager->entry(i), _chosen.contains(i));
    _setup.onChoose(_setup.items[i]);
}

void TilePager::loadPicture(int i, const Handler<>& next)
{
    if (_pictured.insert(i).second)
        faceOf(i).loadPicture(next);
    else
        next();
}

// Loads the pictures of the current page at once, ahead of the others in its block.
void TilePager::loadPageOnShow()
{
    const int first = page() * _setup.perPage;
    for (int i = first; i < first + _setup.perPage && _pager->entry(i); ++i)
        loadPicture(i, {});
}

// Unloads the pictures of all other blocks, but not before the previous page has slid out.
void TilePager::unloadOtherBlocks()
{
    for (const int i : std::exchange(_pictured, {})) {
        if (i / _setup.perPage / pagesOfBlock == page() / pagesOfBlock)
            _pictured.insert(i);
        else
            faceOf(i).unloadPicture();
    }
}
