#include "qn/ui/RowList.h"

#include "runtime/Library.h"

#include <algorithm>
#include <cmath>

static const SymbolClass<RowList> symbol("RowList");

constexpr double margin = 60;     // around the window: a row's art may reach beyond its place
constexpr double leastHeight = 1; // of a row that was left empty

void RowList::init(const RowSetup& setup)
{
    endLife();
    showRows(0, 0);
    _rows.clear();
    _loading = false;
    _setup = setup;
    content->setY(0);
    setContentHeight(0);
    rest();
    if (_emptyMark)
        _emptyMark->setVisible(setup.count == 0 && setup.onFill);
    on(Event::Press, {this, &RowList::onPress});
    onScrolled();
}

void RowList::center(int index)
{
    const int rowsAbove = int(window().height() / _setup.pitch) / 2;
    content->setY(-_setup.pitch * std::max(0, index - rowsAbove));
    setContentHeight(_setup.pitch * _setup.count);
    onScrolled();
}

Clip* RowList::row(int index) const
{
    return index >= 0 && index < madeRows() ? _rows[size_t(index)].clip.get() : nullptr;
}

void RowList::meetNeighbours(const Clip& whole)
{
    ScrollBox::meetNeighbours(whole);
    _emptyMark = whole.find<DisplayObject>("emptyMark");
}

void RowList::onScrolled()
{
    makeRowsDownTo(window().bottom() + margin - content->y());
    const QRectF seen = window().translated(0, -content->y()).adjusted(0, -margin, 0, margin);
    const auto first = std::ranges::upper_bound(_rows, seen.top(), {}, &Row::bottom);
    const auto end = std::ranges::lower_bound(_rows, seen.bottom(), {}, &Row::top);
    showRows(int(first - _rows.begin()), int(end - _rows.begin()));
    loadNextRow();
}

// Also sets the height of the content: rows that are not made yet count with the average height of the others.
void RowList::makeRowsDownTo(double bottom)
{
    const int before = madeRows();
    while (madeRows() < _setup.count && madeHeight() < bottom)
        makeRow();
    if (madeRows() > before)
        setContentHeight(madeHeight() + madeHeight() / madeRows() * (_setup.count - madeRows()));
}

void RowList::makeRow()
{
    const int index = madeRows();
    const Ref<Clip> clip = _setup.symbol.isEmpty() ? make<Clip>() : create(_setup.symbol);
    if (!clip)
        throw std::runtime_error("there is no symbol " + _setup.symbol.toStdString());
    _setup.onFill(index, *clip);
    if (_setup.onTap)
        clip->on(Event::Tap, {this, [=, this](const Event& tap) { onTapRow(index, tap); }});

    const double top = madeHeight();
    const double height = _setup.pitch > 0 ? _setup.pitch : clip->bounds().bottom() + _setup.gap;
    clip->setY(top);
    _rows.push_back({clip, top, top + std::max(height, leastHeight)});
}

void RowList::showRows(int first, int end)
{
    if (first == _firstShown && end == _endShown)
        return;
    for (int i = _firstShown; i < _endShown; ++i) {
        if (i < first || i >= end)
            content->removeChild(row(i));
    }
    for (int i = first; i < end; ++i)
        content->addChild(row(i));
    _firstShown = first;
    _endShown = end;
}

void RowList::loadNextRow()
{
    if (_loading || !_setup.onLoad)
        return;
    for (int i = _firstShown; i < _endShown; ++i) {
        if (!std::exchange(_rows[size_t(i)].loadBegun, true)) {
            _loading = true;
            return _setup.onLoad(i, *row(i), {this, &RowList::onRowLoaded});
        }
    }
}

void RowList::onRowLoaded()
{
    _loading = false;
    loadNextRow();
}

void RowList::onTapRow(int index, const Event& tap)
{
    for (const DisplayObject* inner = tap.target; inner && inner != tap.current; inner = inner->parent()) {
        if (inner->listensTo(Event::Tap))
            return;
    }
    if (std::abs(tap.position.y() - _pressedAt) < _setup.tapLimit)
        _setup.onTap(index);
}
