#include "classes/common/register/RegisterSelectSubPlayer.h"

#include "classes/common/library/EnabledLook.h"

static const SymbolClass<RegisterSelectSubPlayer> symbol("RegisterSelectSubPlayer");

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

} // namespace

void RegisterSelectSubPlayer::start()
{
    const Value& leaving = registration().defaultData;
    _defaultChara->init(leaving);
    _defaultChara->loadAvatar();
    call("readMySubPlayers", {{"position", leaving["position"]}}, {this, &RegisterSelectSubPlayer::onSuccessRead});
}

void RegisterSelectSubPlayer::onSuccessRead(const Value& reply)
{
    registration().skillData = reply["skills"];
    registration().abilityData = reply["abilities"];
    showPlayers({.players = reply["players"],
        .panel = "RegisterSubPlayerList",
        .perPage = 1,
        .distance = pageDistance,
        .onMake = {this, &RegisterSelectSubPlayer::showAverage}});
    showEnabled(*_nextBtn, !pager().isEmpty());
    _nextBtn->onExecute({this, &RegisterSelectSubPlayer::onTapNextBtn});
}

void RegisterSelectSubPlayer::showAverage(PlayerPanel* panel, const Value& player)
{
    panel->part<TextField>("averageTxt").setText(averageOf(player["status"]));
}

void RegisterSelectSubPlayer::onTapNextBtn()
{
    if (pager().isEmpty())
        return;
    registration().selectedData = pager().firstOnShow();
    next();
}
