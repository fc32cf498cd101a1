#include "classes/training/mission/TrainingMissionInit.h"

#include "social/AlertBox.h"
#include "social/SocialInfo.h"

static const SymbolClass<TrainingMissionInit> symbol("TrainingMissionInit");

void TrainingMissionInit::init(Handler<> onReturn)
{
    _executeInitBtn->onExecute({this, &TrainingMissionInit::onTapExecuteInitBtn});
    _cancelBtn->onExecute(std::move(onReturn));
}

void TrainingMissionInit::onTapExecuteInitBtn()
{
    askForGood("本当に成長最大値を初期化しますか？", {this, &TrainingMissionInit::reset});
}

void TrainingMissionInit::reset()
{
    callLoading("writeResetUserMaxStatus", {}, {this, &TrainingMissionInit::onSuccessReset});
}

void TrainingMissionInit::onSuccessReset()
{
    tell("成長最大値を初期化しました。", {this, [] { SocialInfo::instance().moveScene(Scene::training); }});
}
