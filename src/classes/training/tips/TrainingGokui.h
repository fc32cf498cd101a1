// The operators' tips: the list of their titles.
#pragma once

#include "classes/common/host/ReadingPage.h"
#include "classes/common/host/SubScreen.h"
#include "qn/ui/RowList.h"

class TrainingGokui : public ReadingPage {
public:
    TrainingGokui() : ReadingPage("readAdminSupportMsg", "main.returnBtn") {}

private:
    void build(const Value& reply) override;
    void fillRow(int i, Clip& row);
    void onTapRow(int i);

    Part<> _main{this, "main"};
    Part<RowList> _box{this, "main.box"};
    SubScreen _page{this};

    Value _tips;
};
