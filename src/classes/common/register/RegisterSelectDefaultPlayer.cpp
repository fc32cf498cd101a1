// The wizard's first step: which of the club's default players is to leave.
#include "classes/common/register/RegisterPlayerStep.h"

namespace {

class RegisterSelectDefaultPlayer : public RegisterPlayerStep {
private:
    void start() override { call("readTeamDefaultPlayer", {}, {this, &RegisterSelectDefaultPlayer::onSuccessRead}); }

    void onSuccessRead(const Value& reply)
    {
        showPlayers({.players = reply["players"], .onChoose = {this, &RegisterSelectDefaultPlayer::onTapPlayer}});
    }

    void onTapPlayer(const Value& player)
    {
        registration().defaultData = player;
        next();
    }
};

const SymbolClass<RegisterSelectDefaultPlayer> symbol("RegisterSelectDefaultPlayer");

} // namespace
