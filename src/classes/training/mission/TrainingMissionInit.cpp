#include "classes/training/mission/TrainingMissionInit.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<TrainingMissionInit> symbol("TrainingMissionInit");

void TrainingMissionInit::init(Handler<> onReturn)
{
    _executeInitBtn->onExecute({this, &TrainingMissionInit::onTapExecuteInitBtn});
    _cancelBtn->onExecute(std::move(onReturn));
}

void TrainingMissionInit::onTapExecuteInitBtn()
{
    SocialInfo::instance().alert(
        {}, "本当に成長最大値を初期化しますか？", "はい", {this, &TrainingMissionInit::reset}, "いいえ");
}

void TrainingMissionInit::reset()
{
    callLoading("writeResetUserMaxStatus", {}, {this, &TrainingMissionInit::onSuccessReset});
}

void TrainingMissionInit::onSuccessReset()
{
    SocialInfo& info = SocialInfo::instance();
    info.alert({}, "成長最大値を初期化しました。", "OK", {this, [] { SocialInfo::instance().moveScene("training"); }});
}
