#include "classes/subPlayer/SubPlayerTop.h"

#include "classes/common/player/PlayerChoice.h"
#include "classes/subPlayer/SubPlayerCreate.h"
#include "info/OwnPlayer.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"

static const SymbolClass<SubPlayerTop> symbol("SubPlayerTop");

void SubPlayerTop::init(const Value& result, Handler<> onReturn)
{
    _tickets = result["ticket_count"].integer();
    _players = result["player_count"].integer();
    showCounts();
    _secretary->onSpeak("新しく育成したい選手を決めてね。");
    _createBtn->onExecute({this, &SubPlayerTop::onTapCreateBtn});
    _changeBtn->onExecute({this, &SubPlayerTop::onTapChangeBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

void SubPlayerTop::showCounts()
{
    _ticketTxt->setText(QString("%1枚").arg(_tickets));
    _playerTxt->setText(QString("%1人").arg(_players));
}

void SubPlayerTop::onTapCreateBtn()
{
    if (_tickets <= 0)
        return tell("チケットが足りません。");
    SubPlayerCreate& create = _page.open<SubPlayerCreate>({.replaces = {_main}});
    create.init(_page.ready(), _page.back(), {this, &SubPlayerTop::onCreate}, {this, &SubPlayerTop::onFailCreate});
}

void SubPlayerTop::onCreate()
{
    _page.close();
    --_tickets;
    ++_players;
    showCounts();
    tell("新規選手を作成しました。");
}

// It is unclear whether the server has created the player, so the number of players is read again.
void SubPlayerTop::onFailCreate()
{
    callLoading("readSubPlayerInfo", {}, {this, &SubPlayerTop::onReadAgain});
}

void SubPlayerTop::onReadAgain(const Value& result)
{
    if (result["player_count"].integer() > _players)
        onCreate();
    else if (!SocialInfo::instance().screen().tells())
        tell("新規選手を作成できませんでした。");
}

void SubPlayerTop::onTapChangeBtn()
{
    _page.open<PlayerChoice>({.replaces = {_main}})
        .init({.title = "選手変更",
                  .readCommand = "readMySubPlayers",
                  .tab = _position,
                  .selectedTab = TabRow::SelectedTab::Rests,
                  .onTab = {this, [this](int position) { _position = position; }},
                  .onDecide = {this, [this](const Value& player, int) { change(player); }}},
            _page.ready(), _page.back());
}

void SubPlayerTop::change(const Value& player)
{
    callLoading("writeChangeMainPlayer", {{"iid", player["iid"]}}, {this, [=, this] { onSuccessChange(player); }});
}

void SubPlayerTop::onSuccessChange(const Value& player)
{
    OwnPlayer::instance().iid = player["iid"].integer(); // the home reads the rest
    _page.close();
    tell("選手を変更しました。");
}
