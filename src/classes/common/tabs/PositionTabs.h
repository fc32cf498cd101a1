// Eleven tabs with the badges of the positions, CFW to GK: a tab's index is its position.
//
//     <use game:part="posTabs" href="../Families/tabs.svg#PositionTabs" x="100" y="123"/>
//
//     _posTabs->init({this, &RankingListScreen::read}, 0, TabRow::SelectedTab::TellsAgain);
#pragma once

#include "qn/ui/TabRow.h"

class PositionTabs : public TabRow {
public:
    PositionTabs();

    // Shows other positions, such as those of a formation's slots, from left to right. Tabs beyond them are hidden.
    void setPositions(const std::vector<int>& positions);
};
