#include "classes/ground/secretary/GroundChangeCaptain.h"

static const SymbolClass<GroundChangeCaptain> symbol("GroundChangeCaptain");

void GroundChangeCaptain::build()
{
    _pager->init({.players = reply()["players"], .onChoose = {this, &GroundChangeCaptain::onTapPlayer}});
    showLevel(List,
        "キャプテンになると、各種手続きを行えるようになります。"
        "１週間ログインが無い場合、キャプテン降格となりますのでご注意ください。");
}

void GroundChangeCaptain::onTapPlayer(const Value& player)
{
    if (reply()["ticket_count"].integer() <= 0)
        return tell("チケットがありません。");
    _chosen = player;
    ask(player["name"].text() + "さんをキャプテンにしますか？", {this, &GroundChangeCaptain::sendChange});
}

void GroundChangeCaptain::sendChange()
{
    callLoading(
        "writeChangeTeamCaptain", {{"uid", _chosen["uid"].text()}}, {this, &GroundChangeCaptain::onSuccessChange});
}

void GroundChangeCaptain::onSuccessChange()
{
    tell(_chosen["name"].text() + "さんをキャプテンにしました。", {this, returnToGround});
}
