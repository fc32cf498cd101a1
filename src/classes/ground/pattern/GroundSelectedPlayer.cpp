#include "classes/ground/pattern/GroundSelectedPlayer.h"

static const SymbolClass<GroundSelectedPlayer> symbol("GroundSelectedPlayer");

namespace {

void tellSelected(const Value& player)
{
    const QStringList labels{"CFW", "RFW", "LFW", "OMF", "DMF", "RMF", "LMF", "CDF", "RDF", "LDF", "GK"};
    tell(QString("%1を%2に選抜しました。").arg(player["name"].text(), labels.value(player["position"].integer())));
}

} // namespace

void GroundSelectedPlayer::init(Handler<> onReady, Handler<> onReturn, int type)
{
    _onReady = std::move(onReady);
    _type = type;
    returnBtn->onExecute(std::move(onReturn));
    _typeTxt->setText(QString("パターン%1").arg(type));
    call("readSelectedPlayers", {{"formation_type", type}}, {this, &GroundSelectedPlayer::onSuccessRead});
}

void GroundSelectedPlayer::onSuccessRead(const Value& reply)
{
    std::vector<int> positions;
    for (const Value& position : reply["positions"])
        positions.push_back(int(position.integer()));
    Value players = Value::list();
    for (Value player : reply["players"]) {
        player.set("status", addItemStatus(player));
        players.append(player);
    }
    showPlayers(std::move(positions), players);
    _onReady();
}

void GroundSelectedPlayer::decide(const Value& player, int slot)
{
    const Value stamem{{"num", slot}, {"iid", player["iid"]}};
    callLoading("writeSelectedStamem", {{"formation_type", _type}, {"stamems", Value::list({stamem})}},
        {this, [player] { tellSelected(player); }});
}
