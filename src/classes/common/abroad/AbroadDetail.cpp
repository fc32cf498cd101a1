#include "classes/common/abroad/AbroadDetail.h"

static const SymbolClass<AbroadDetail> symbol("AbroadDetail");

void AbroadDetail::init(const Value& goods, Handler<> onStart)
{
    _fields.showWide(goods);
    _abroadBtn->onExecute(std::move(onStart));
}
