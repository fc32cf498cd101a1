#include "classes/common/register/RegisterSelectDefaultPlayer.h"

static const SymbolClass<RegisterSelectDefaultPlayer> symbol("RegisterSelectDefaultPlayer");

void RegisterSelectDefaultPlayer::start()
{
    call("readTeamDefaultPlayer", {}, {this, &RegisterSelectDefaultPlayer::onSuccessRead});
}

void RegisterSelectDefaultPlayer::onSuccessRead(const Value& reply)
{
    showPlayers({.players = reply["players"], .onChoose = {this, &RegisterSelectDefaultPlayer::onTapPlayer}});
}

void RegisterSelectDefaultPlayer::onTapPlayer(const Value& player)
{
    registration().defaultData = player;
    next();
}
