#include "classes/practice/sugoroku/BoardPanels.h"

#include "classes/common/practice/PracticeKinds.h"
#include "runtime/Library.h"

static const SymbolClass<BoardPanels> symbol("BoardPanels");

constexpr double panelStep = 97;
constexpr double stageMiddle = 568;

void BoardPanels::show(const QStringList& kinds)
{
    _statusMc.clear();
    removeChildren();
    for (const QString& kind : kinds)
        panelFor(kind);
    setX(stageMiddle - panelStep * childCount() / 2);
}

PracticeStatus& BoardPanels::panelFor(const QString& kind)
{
    Ref<PracticeStatus>& panel = _statusMc[kindName(kind)];
    if (!panel) {
        panel = create<PracticeStatus>();
        panel->init(kind);
        panel->setX(panelStep * childCount());
        addChildAt(panel, 0);
    }
    return *panel;
}
