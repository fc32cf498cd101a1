// A row of tabs, one of them selected.
//
//     <g game:part="tabs" game:class="TabRow" transform="translate(240 123)">
//       <use game:part="tab0" href="../Common/widgets.svg#TabButton" game:copies="3" game:step="206 0"/>
//     </g>
//
//     _tabs->setCaptions({"順位", "日程", "得点"});
//     _tabs->init({this, &CityShopGoods::showTab});
//
// A tab is any button with two frames, the second for the selected one. A tap selects the tab and calls `onSelect` at
// once. So quick taps arrive in order, and none arrives after the screen has shown the loading indicator.
#pragma once

#include "button/ButtonMotion.h"

class TabRow : public Clip {
public:
    enum class SelectedTab { Rests, TellsAgain }; // a tap on it does nothing, or calls `onSelect` again

    TabRow();

    // Only taps call `onSelect`: the screen itself shows the content of the first tab.
    void init(Handler<int> onSelect, int selected = 0, SelectedTab selectedTab = SelectedTab::Rests);

    int selected() const { return _selected; }
    void select(int index); // does not call `onSelect`; an index without a tab selects none

    void setCaptions(const QStringList& captions); // tabs beyond them are hidden

protected:
    void showFirst(int count);

    const Parts<ButtonMotion> _tabs{this, "tab"};

private:
    void onTapTab(int index);

    Handler<int> _onSelect;
    SelectedTab _selectedTab = SelectedTab::Rests;
    int _selected = 0;
};
