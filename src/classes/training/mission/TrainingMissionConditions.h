// The server's text about the conditions of the quests.
#pragma once

#include "classes/common/host/ReadingPage.h"
#include "qn/ui/ScrollBox.h"

class TrainingMissionConditions : public ReadingPage {
public:
    TrainingMissionConditions() : ReadingPage("readStrongestQuestInfo", "closeBtn") {}

private:
    void build(const Value& reply) override;

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _txt{this, "box.txt"};
};
