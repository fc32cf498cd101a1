#include "classes/ground/pattern/GroundSelectedPlayerSelect.h"

#include "info/GroundInformation.h"

#include <numeric>

static const SymbolClass<GroundSelectedPlayerSelect> symbol("GroundSelectedPlayerSelect");

namespace {

// The match preparation may be opened before the home is read again.
void keepSelected(const Value& player)
{
    GroundInformation::instance().selectedIid = player["iid"].integer();
    tell(QString("選抜キャラクターを%1に設定しました。").arg(player["name"].text()));
}

} // namespace

void GroundSelectedPlayerSelect::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    returnBtn->onExecute(std::move(onReturn));
    call("readMyPlayers", {}, {this, &GroundSelectedPlayerSelect::onSuccessRead});
}

void GroundSelectedPlayerSelect::onSuccessRead(const Value& reply)
{
    std::vector<int> positions(positionCount);
    std::iota(positions.rbegin(), positions.rend(), 0);
    showPlayers(std::move(positions), reply["players"]);
    _onReady();
}

void GroundSelectedPlayerSelect::decide(const Value& player, int)
{
    callLoading("writeSelectedPlayer", {{"iid", player["iid"]}}, {this, [player] { keepSelected(player); }});
}
