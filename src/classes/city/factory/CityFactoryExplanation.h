// How the factory works, in the server's words.
#pragma once

#include "classes/city/factory/FactoryPage.h"
#include "qn/ui/ScrollBox.h"

class CityFactoryExplanation : public FactoryPage {
public:
    CityFactoryExplanation() : FactoryPage("readAbilityInfo") {}

private:
    void build(const Value& reply) override;

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
};
