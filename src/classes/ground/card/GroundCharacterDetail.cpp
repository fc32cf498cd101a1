#include "classes/ground/card/GroundCharacterDetail.h"

#include "button/ButtonMotion.h"
#include "runtime/Library.h"

static const SymbolClass<GroundCharacterDetail> symbol("GroundCharacterDetail");

void GroundCharacterDetail::init(qint64, const QString&, Handler<> onReady, Handler<> onClose)
{
    part<ButtonMotion>("closeBtn").onExecute(std::move(onClose));
    onReady();
}
