// The row of status panels along the upper edge of the practice board.
#pragma once

#include "classes/practice/sugoroku/PracticeStatus.h"

#include <QHash>
#include <QStringList>

class BoardPanels : public Clip {
public:
    void show(const QStringList& kinds); // in place of all that it has shown

    // Kinds that raise the same status share the panel of the first. One that is missing joins the row.
    PracticeStatus& panelFor(const QString& kind);

private:
    QHash<QString, Ref<PracticeStatus>> _statusMc; // by status keys
};
