#include "qn/ui/TabRow.h"

#include "runtime/Library.h"

static const SymbolClass<TabRow> symbol("TabRow");

constexpr int plainFrame = 1;
constexpr int selectedFrame = 2;

TabRow::TabRow()
{
    for (int i = 0; i < _tabs.size(); ++i)
        _tabs[i]->on(Event::Tap, {this, [=, this] { onTapTab(i); }});
    select(0);
}

void TabRow::init(Handler<int> onSelect, int selected, SelectedTab selectedTab)
{
    _onSelect = std::move(onSelect);
    _selectedTab = selectedTab;
    select(selected);
}

void TabRow::select(int index)
{
    _selected = index;
    for (int i = 0; i < _tabs.size(); ++i)
        _tabs[i]->gotoAndStop(i == index ? selectedFrame : plainFrame);
}

void TabRow::setCaptions(const QStringList& captions)
{
    showFirst(int(captions.size()));
    for (int i = 0; i < _tabs.size(); ++i)
        _tabs[i]->part<TextField>("txt").setText(captions.value(i));
}

void TabRow::showFirst(int count)
{
    for (int i = 0; i < _tabs.size(); ++i)
        _tabs[i]->setVisible(i < count);
}

void TabRow::onTapTab(int index)
{
    if (!_onSelect || (index == _selected && _selectedTab == SelectedTab::Rests))
        return;
    select(index);
    _onSelect(index);
}
