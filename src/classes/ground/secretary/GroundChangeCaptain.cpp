#include "classes/ground/secretary/GroundChangeCaptain.h"

#include "social/SocialInfo.h"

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
    SocialInfo& info = SocialInfo::instance();
    if (reply()["ticket_count"].integer() <= 0)
        return info.alert({}, "チケットがありません。");
    _chosen = player;
    info.alert({}, player["name"].text() + "さんをキャプテンにしますか？", "はい",
        {this, &GroundChangeCaptain::sendChange}, "いいえ");
}

void GroundChangeCaptain::sendChange()
{
    send("DOZID.writeChangeTeamCaptain", {{"uid", _chosen["uid"].text()}},
        {this, &GroundChangeCaptain::onSuccessChange});
}

void GroundChangeCaptain::onSuccessChange()
{
    SocialInfo::instance().alert({}, _chosen["name"].text() + "さんをキャプテンにしました。", "OK",
        {this, [] { SocialInfo::instance().moveScene("ground"); }});
}
