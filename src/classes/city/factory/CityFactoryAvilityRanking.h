// The strongest abilities, with their owners and elements.
#pragma once

#include "classes/city/factory/FactoryPage.h"
#include "qn/ui/RowList.h"

class CityFactoryAvilityRanking : public FactoryPage {
public:
    CityFactoryAvilityRanking() : FactoryPage("readAbilityRanking") {}

private:
    void build(const Value& reply) override;
    void fillRow(int i, Clip& row);

    Part<RowList> _box{this, "box"};

    Value _abilities;
};
