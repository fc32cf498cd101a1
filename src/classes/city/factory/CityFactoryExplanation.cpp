#include "classes/city/factory/CityFactoryExplanation.h"

#include "runtime/Library.h"

namespace {

const SymbolClass<CityFactoryExplanation> symbol("CityFactoryExplanation");

constexpr double roomBelow = 50;

} // namespace

void CityFactoryExplanation::build(const Value& reply)
{
    _contentTxt->setText(reply["msg"]);
    _box->scroll(roomBelow);
}
