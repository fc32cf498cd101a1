#include "classes/common/abroad/AbroadCard.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "runtime/Library.h"

static const SymbolClass<AbroadCard> symbol("AbroadCard");

constexpr QSizeF pictureSize(240, 240);

void AbroadFields::showCard(const Value& goods) const
{
    show(goods, "Abroad_", "");
}

void AbroadFields::showWide(const Value& goods) const
{
    show(goods, "Abroad_wide_", "枚");
}

void AbroadFields::show(const Value& goods, const QString& landscape, const QString& unit) const
{
    showLibraryPicture(_abox, landscape + goods["country"].text());
    showDataPicture(_ebox, goods["filename"].text(), pictureSize);
    _nameTxt->setText(goods["name"]);
    _priceTxt->setText(goods["price"].text() + unit);
    for (size_t i = 0; i < abroadAreas.size(); ++i)
        _figures[i]->setText(goods["status"][abroadAreas[i]]);
}
