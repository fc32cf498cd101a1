#include "classes/city/factory/CityFactoryExplanation.h"

static const SymbolClass<CityFactoryExplanation> symbol("CityFactoryExplanation");

namespace {

constexpr double roomBelow = 50;

} // namespace

void CityFactoryExplanation::build(const Value& reply)
{
    _contentTxt->setText(reply["msg"]);
    _box->scroll(roomBelow);
}
