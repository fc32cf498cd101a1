// "Which player?": one to a page with figure, indices and record, under the tabs of their positions. It fills the
// stage.
//
//     _page.open<PlayerChoice>({.place = SubScreen::Stage})
//         .init({.title = "選手変更", .readCommand = "readMySubPlayers", .onDecide = {this, &SubPlayerTop::change}},
//             _page.ready(), _page.back());
//
// It stays open until its host closes it, also when the user has decided.
#pragma once

#include "classes/common/player/PlayerPager.h"
#include "classes/common/tabs/PositionTabs.h"
#include "social/Screen.h"

struct PlayerChoiceMode {
    QString title;
    QString readCommand;              // for `players` and, where a tab is a slot of a formation, the slots' `positions`
    Value readArgs = Value::record(); // beside the session
    bool countsEquipment = false;     // in the indices
    int tab = 0;                      // on show at first
    TabRow::SelectedTab selectedTab = TabRow::SelectedTab::TellsAgain;
    Handler<int> onTab = {};
    Handler<const Value&, int> onDecide; // the player on show, and the slot of the tab
};

class PlayerChoice : public Screen {
public:
    void init(const PlayerChoiceMode& mode, Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);
    void onTapTab(int tab);
    void showTab(int tab);
    void fillPage(PlayerPanel* page, const Value& player);
    void onTapDecideBtn();

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<PositionTabs> _tabs{this, "tabs"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<PlayerPager> _pager = make<PlayerPager>(this);

    PlayerChoiceMode _mode;
    Handler<> _onReady;
    std::vector<int> _positions; // by tab
    Value _players;
};
