// The flow that raises an element of an ability (the base). Other abilities raise its value, a rainbow item raises its
// maximum.
#pragma once

#include "classes/city/factory/FactoryFlow.h"

class CityFactoryAvilityPowerUp : public FactoryFlow {
public:
    CityFactoryAvilityPowerUp() : FactoryFlow("どのアビリティを強化する？", SwipePager::tapLimit) {}

private:
    void onPick(const Value& ability) override;

    void moveStatusSelect(const std::vector<Value>& materials);
    void showStatusSelect();
    QString rarityWarning() const; // empty unless a material is precious
    void executePowerUp(qint64 num);
    void writePowerUp(qint64 num);

    void moveRainbowStrength();
    void executeRainbowStrength(qint64 num);

    SubScreen _subSelect{this}; // keeps its marks while a choice replaces it
    SubScreen _choice{this};
    Value _base;
    std::vector<Value> _materials;
};
