// The strongest abilities, with their owners and elements.
#pragma once

#include "classes/common/host/ReadingPage.h"
#include "qn/ui/RowList.h"

class CityFactoryAvilityRanking : public ReadingPage {
public:
    CityFactoryAvilityRanking() : ReadingPage("readAbilityRanking") {}

private:
    void build(const Value& reply) override;
    void fillRow(int i, Clip& row);

    Part<RowList> _box{this, "box"};

    Value _abilities;
};
