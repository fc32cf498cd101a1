// The wizard's second step: the user chooses one of their own players who have the leaving player's position.
#include "classes/common/library/EnabledLook.h"
#include "classes/common/player/PlayerPager.h"
#include "classes/common/register/RegisterStep.h"

namespace {

constexpr double pageDistance = 700;

qint64 averageOf(Value status)
{
    status.remove("iid");
    double sum = 0;
    for (const auto& [key, value] : status.entries())
        sum += double(value.integer());
    return status.entries().empty() ? 0 : Value(sum / double(status.entries().size())).integer();
}

class RegisterSelectSubPlayer : public RegisterStep {
private:
    void start() override
    {
        const Value& leaving = registration().defaultData;
        _defaultChara->init(leaving);
        _defaultChara->loadAvatar();
        call("readMySubPlayers", {{"position", leaving["position"]}}, {this, &RegisterSelectSubPlayer::onSuccessRead});
    }

    void onSuccessRead(const Value& reply)
    {
        registration().skillData = reply["skills"];
        registration().abilityData = reply["abilities"];
        ready();
        _pager->init({.players = reply["players"],
            .panel = "RegisterSubPlayerList",
            .perPage = 1,
            .distance = pageDistance,
            .onMake = {this, &RegisterSelectSubPlayer::showAverage}});
        showEnabled(*_nextBtn, !_pager->isEmpty());
        _nextBtn->onExecute({this, &RegisterSelectSubPlayer::onTapNextBtn});
    }

    void showAverage(PlayerPanel* panel, const Value& player)
    {
        panel->part<TextField>("averageTxt").setText(averageOf(player["status"]));
    }

    void onTapNextBtn()
    {
        if (_pager->isEmpty())
            return;
        registration().selectedData = _pager->firstOnShow();
        next();
    }

    Part<PlayerPanel> _defaultChara{this, "defaultChara"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};
    const Ref<PlayerPager> _pager = make<PlayerPager>(this);
};

const SymbolClass<RegisterSelectSubPlayer> symbol("RegisterSelectSubPlayer");

} // namespace
