#include "classes/common/register/RegisterSelectDefaultPlayer.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<RegisterSelectDefaultPlayer> symbol("RegisterSelectDefaultPlayer");

void RegisterSelectDefaultPlayer::start()
{
    SocialInfo& info = SocialInfo::instance();
    info.amfService({this, &RegisterSelectDefaultPlayer::onSuccessRead}, {}, "DOZID.readTeamDefaultPlayer",
        {{"session_id", info.seid}});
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
