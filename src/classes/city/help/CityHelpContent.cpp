#include "classes/city/help/CityHelpContent.h"

static const SymbolClass<CityHelpContent> symbol("CityHelpContent");

namespace {

constexpr double roomBelow = 50;

} // namespace

void CityHelpContent::init(const Value& topic)
{
    _titleTxt->setText(topic["title"]);
    _contentTxt->setText(topic["content"]);
    _box->scroll(roomBelow);
}
