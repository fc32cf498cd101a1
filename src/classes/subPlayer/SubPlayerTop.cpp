#include "classes/subPlayer/SubPlayerTop.h"

#include "classes/subPlayer/SubPlayerChange.h"
#include "classes/subPlayer/SubPlayerCreate.h"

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
    create.init(_page.ready(), _page.back(), {this, &SubPlayerTop::onCreate});
}

void SubPlayerTop::onCreate()
{
    _page.close();
    --_tickets;
    ++_players;
    showCounts();
    tell("新規選手を作成しました。");
}

void SubPlayerTop::onTapChangeBtn()
{
    SubPlayerChange& change = _page.open<SubPlayerChange>({.replaces = {_main}});
    change.init(_page.ready(), _page.back(), _position, {this, [this](int position) { _position = position; }});
}
