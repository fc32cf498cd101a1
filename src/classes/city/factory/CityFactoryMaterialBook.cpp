#include "classes/city/factory/CityFactoryMaterialBook.h"

#include "classes/common/library/DataPicture.h"

static const SymbolClass<CityFactoryMaterialBook> symbol("CityFactoryMaterialBook");

constexpr int columns = 5;
constexpr int perPage = 10;
constexpr QSizeF cellStep(150, 240);
constexpr QSizeF pictureBox(120, 110);

void CityFactoryMaterialBook::build(const Value& reply)
{
    _materials = reply["materials"].packed();
    _pager->init({.count = _materials.size(),
        .perPage = perPage,
        .onMake = {this, &CityFactoryMaterialBook::makeCell},
        .loads = {.onLoad = {this, &CityFactoryMaterialBook::loadPicture}, .pages = 0}});
}

void CityFactoryMaterialBook::makeCell(int i, Container* page)
{
    const Ref<Clip> cell = create("CityFactoryMaterialBookList");
    const int row = i % perPage / columns;
    cell->setPosition(i % columns * cellStep.width(), row * cellStep.height());
    cell->part<TextField>("nameTxt").setText(_materials[i]["name"]);
    cell->part<TextField>("noTxt").setText(_materials[i]["num"]);
    cell->part<TextField>("countTxt").setText(_materials[i]["count"]);
    page->addChild(cell);
}

void CityFactoryMaterialBook::loadPicture(int i, const Handler<>& next)
{
    showDataPicture(_pager->entry(i)->find("box"), _materials[i]["filename"].text(), pictureBox, next);
}
