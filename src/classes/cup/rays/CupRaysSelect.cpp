#include "classes/cup/rays/CupRaysSelect.h"

#include "classes/cup/CupFrame.h"
#include "classes/cup/rays/CupRays.h"

static const SymbolClass<CupRaysSelect> symbol("CupRaysSelect");

void CupRaysSelect::init()
{
    _aBtn->onExecute({this, [this] { openCup(RaysCup::A); }});
    _bBtn->onExecute({this, [this] { openCup(RaysCup::B); }});
}

void CupRaysSelect::openCup(RaysCup::Type type)
{
    _cup.open<CupRays>({.replaces = {_top}, .menu = cupMenu}).init({type}, _cup.ready());
}
