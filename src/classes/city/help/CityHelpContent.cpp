#include "classes/city/help/CityHelpContent.h"

#include "runtime/Library.h"

namespace {

const SymbolClass<CityHelpContent> symbol("CityHelpContent");

constexpr double roomBelow = 50;

} // namespace

void CityHelpContent::init(const Value& topic)
{
    _titleTxt->setText(topic["title"]);
    _contentTxt->setText(topic["content"]);
    _box->scroll(roomBelow);
}
