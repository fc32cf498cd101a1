#include "classes/training/mission/TrainingMissionConditions.h"

static const SymbolClass<TrainingMissionConditions> symbol("TrainingMissionConditions");

void TrainingMissionConditions::build(const Value& reply)
{
    _txt->setText(reply["msg"]);
    _box->scroll();
}
