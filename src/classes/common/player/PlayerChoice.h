// Lets the user choose a player: one to a page with figure, indices and record, under tabs for the positions. It fills
// the stage.
//
//     _page.open<PlayerChoice>({.place = SubScreen::Stage})
//         .init({.title = "選手変更", .readCommand = "readMySubPlayers", .onDecide = {this, &SubPlayerTop::change}},
//             _page.ready(), _page.back());
//
// It stays open until its host closes it, even after the user's choice.
#pragma once

#include "classes/common/player/PlayerPager.h"
#include "classes/common/tabs/PositionTabs.h"
#include "social/Screen.h"

struct PlayerChoiceMode {
    QString title;
    QString readCommand;              // replies with `players` and, if the tabs are a formation's slots, `positions`
    Value readArgs = Value::record(); // besides `session_id`
    bool countsEquipment = false;     // in the indices
    int tab = 0;                      // shown first
    TabRow::SelectedTab selectedTab = TabRow::SelectedTab::TellsAgain;
    Handler<int> onTab = {};
    Handler<const Value&, int> onDecide; // takes the player shown, and the slot of the current tab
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
