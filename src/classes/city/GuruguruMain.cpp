#include "classes/city/GuruguruMain.h"

#include "runtime/Library.h"

static const SymbolClass<GuruguruMain> symbol("GuruguruMain");

constexpr int framesApart = 5;

GuruguruMain::GuruguruMain()
{
    for (int i = 0; i < _rays.size(); ++i)
        _rays[i]->gotoAndPlay(framesApart * i + 1);
}
