// The flow that adds an element to an ability.
#pragma once

#include "classes/city/factory/FactoryFlow.h"

class CityFactoryAddStatus : public FactoryFlow {
public:
    CityFactoryAddStatus() : FactoryFlow("どのアビリティに項目を追加する？", {.x = 30}) {}

private:
    void onPick(const Value& ability) override;
    void executeAddition(qint64 nid, qint64 bid);
    void rename(const Value& ability);
    void onSuccessRename(const Value& ability);

    SubScreen _addition{this};
};
