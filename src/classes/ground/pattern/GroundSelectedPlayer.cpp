#include "classes/ground/pattern/GroundSelectedPlayer.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<GroundSelectedPlayer> symbol("GroundSelectedPlayer");

void tellSelected(const Value& player)
{
    const QStringList labels{"CFW", "RFW", "LFW", "OMF", "DMF", "RMF", "LMF", "CDF", "RDF", "LDF", "GK"};
    SocialInfo& info = SocialInfo::instance();
    info.stopLoading();
    info.alert(
        {}, QString("%1を%2に選抜しました。").arg(player["name"].text(), labels.value(player["position"].integer())));
}

} // namespace

void GroundSelectedPlayer::init(Handler<> onReady, Handler<> onReturn, int type)
{
    _onReady = std::move(onReady);
    _type = type;
    returnBtn->onExecute(std::move(onReturn));
    _typeTxt->setText(QString("パターン%1").arg(type));
    SocialInfo& info = SocialInfo::instance();
    info.amfService({this, &GroundSelectedPlayer::onSuccessRead}, {}, "DOZID.readSelectedPlayers",
        {{"session_id", info.seid}, {"formation_type", type}});
}

void GroundSelectedPlayer::onSuccessRead(const Value& reply)
{
    std::vector<int> positions;
    for (const Value& position : reply["positions"])
        positions.push_back(int(position.integer()));
    std::vector<Value> players(reply["players"].begin(), reply["players"].end());
    for (Value& player : players)
        player.set("status", addItemStatus(player));
    showPlayers(std::move(positions), std::move(players));
    _onReady();
}

void GroundSelectedPlayer::decide(const Value& player, int slot)
{
    const Value stamem{{"num", slot}, {"iid", player["iid"]}};
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    info.amfService({this, [player] { tellSelected(player); }}, {}, "DOZID.writeSelectedStamem",
        {{"session_id", info.seid}, {"formation_type", _type}, {"stamems", Value::list({stamem})}});
}
