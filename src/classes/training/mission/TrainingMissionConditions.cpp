#include "classes/training/mission/TrainingMissionConditions.h"

static const SymbolClass<TrainingMissionConditions> symbol("TrainingMissionConditions");

void TrainingMissionConditions::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(std::move(onReturn));
    call("readStrongestQuestInfo", {}, {this, &TrainingMissionConditions::onSuccessRead});
}

void TrainingMissionConditions::onSuccessRead(const Value& reply)
{
    _txt->setText(reply["msg"]);
    _box->scroll();
    _onReady();
}
