#include "classes/training/equipment/TrainingSkillDrink.h"

static const SymbolClass<TrainingSkillDrink> symbol("TrainingSkillDrink");
