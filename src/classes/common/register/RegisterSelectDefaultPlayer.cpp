// The wizard's first step: which of the club's default players is to leave.
#include "classes/common/player/PlayerPager.h"
#include "classes/common/register/RegisterStep.h"

namespace {

class RegisterSelectDefaultPlayer : public RegisterStep {
private:
    void start() override { call("readTeamDefaultPlayer", {}, {this, &RegisterSelectDefaultPlayer::onSuccessRead}); }

    void onSuccessRead(const Value& reply)
    {
        ready();
        _pager->init({.players = reply["players"], .onChoose = {this, &RegisterSelectDefaultPlayer::onTapPlayer}});
    }

    void onTapPlayer(const Value& player)
    {
        registration().defaultData = player;
        next();
    }

    const Ref<PlayerPager> _pager = make<PlayerPager>(this);
};

const SymbolClass<RegisterSelectDefaultPlayer> symbol("RegisterSelectDefaultPlayer");

} // namespace
