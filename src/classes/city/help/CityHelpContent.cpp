#include "classes/city/help/CityHelpContent.h"

static const SymbolClass<CityHelpContent> symbol("CityHelpContent");

constexpr double roomBelow = 50;

void CityHelpContent::init(const Value& topic)
{
    _titleTxt->setText(topic["title"]);
    _contentTxt->setText(topic["content"]);
    _box->scroll(roomBelow);
}
