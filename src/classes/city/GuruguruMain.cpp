#include "classes/city/GuruguruMain.h"

#include "runtime/Library.h"

namespace {

const SymbolClass<GuruguruMain> symbol("GuruguruMain");

constexpr int framesApart = 5;

} // namespace

GuruguruMain::GuruguruMain()
{
    for (int i = 0; i < _rays.size(); ++i)
        _rays[i]->gotoAndPlay(framesApart * i + 1);
}
