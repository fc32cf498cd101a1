// The row of status panels along the upper edge of the practice board.
#pragma once

#include "classes/practice/sugoroku/PracticeStatus.h"

#include <QHash>
#include <QStringList>

class BoardPanels : public Clip {
public:
    void show(const QStringList& kinds); // replaces all panels

    // Kinds that raise the same status share a panel. A missing panel is added to the row.
    PracticeStatus& panelFor(const QString& kind);

private:
    QHash<QString, Ref<PracticeStatus>> _statusMc; // by status keys
};
