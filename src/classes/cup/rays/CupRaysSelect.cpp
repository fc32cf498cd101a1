#include "classes/cup/rays/CupRaysSelect.h"

#include "classes/cup/rays/CupRays.h"

namespace {

const SymbolClass<CupRaysSelect> symbol("CupRaysSelect");

} // namespace

void CupRaysSelect::init()
{
    _aBtn->onExecute({this, [this] { openCup(RaysCup::A); }});
    _bBtn->onExecute({this, [this] { openCup(RaysCup::B); }});
    addRaysAdBanner();
}

void CupRaysSelect::openCup(RaysCup::Type type)
{
    _cup.open<CupRays>({.replaces = {_top}, .menu = raysMenu}).init({type}, _cup.ready());
}
