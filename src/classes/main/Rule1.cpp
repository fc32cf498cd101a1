#include "classes/main/Rule1.h"

#include "runtime/Library.h"

static const SymbolClass<RulesPanel> symbol("Rule1");

void RulesPanel::init(const QString& text)
{
    constexpr double roomBelow = 50;
    if (!text.isEmpty())
        _contentTxt->setText(text);
    _box->scroll(_upBtn, _downBtn, roomBelow);
    _returnBtn->onExecute({this, &RulesPanel::remove});
}

void RulesPanel::remove()
{
    endLife();
    removeFromParent();
}
