#include "classes/ground/trophy/GroundCharacterTrophy.h"

static const SymbolClass<GroundCharacterTrophy> symbol("GroundCharacterTrophy");

void GroundCharacterTrophy::init(qint64 iid, Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    call("readUserTrophy", {{"iid", iid}}, {this, &GroundCharacterTrophy::onSuccessRead});
}

void GroundCharacterTrophy::onSuccessRead(const Value& reply)
{
    std::vector<TrophyCase> cases = leagueCases(reply["galaxy_class_count"].integer());
    cases.insert(cases.begin(), {rankingCase(), championsCase(), raysCase()});
    showPages({}, std::move(cases), reply["trophy"]);
    _onReady();
}
