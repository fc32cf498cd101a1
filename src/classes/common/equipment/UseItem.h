// The three drinks that a player has equipped. SlotScreen.h tells how it is opened.
#pragma once

#include "classes/common/equipment/SlotScreen.h"

class UseItem : public SlotScreen {};
