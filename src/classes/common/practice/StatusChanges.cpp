#include "classes/common/practice/StatusChanges.h"

#include "classes/common/library/CountUp.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/practice/PracticeKinds.h"
#include "runtime/Library.h"

static const SymbolClass<StatusChanges> symbol("StatusChanges");

namespace {

constexpr int cellCount = 7;
constexpr int columns = 2;
constexpr QSizeF cellPitch(368, 93);

enum CellFrame { Raised = 1, Unchanged = 2 };

Ref<Clip> makeCell(const QString& kind, qint64 before, qint64 after, bool isMax)
{
    const Ref<Clip> cell = create("StatusChange");
    cell->gotoAndStop(after > before ? Raised : Unchanged);
    showLibraryPicture(&cell->part("iconBox"), "ir" + kind);
    cell->part("max").setVisible(isMax);
    cell->part<TextField>("preStatusTxt").setText(before);
    TextField& statusTxt = cell->part<TextField>("statusTxt");
    countUp(&statusTxt, std::min(before, after), after);
    if (after <= before)
        statusTxt.setColor(Qt::black);
    return cell;
}

} // namespace

void StatusChanges::show(const QStringList& kinds, const Value& before, const Value& after, bool isMax)
{
    for (int i = 0; i < cellCount; ++i) {
        const QString key = kindName(kinds.value(i));
        const Ref<Clip> cell = i < kinds.size() ? makeCell(kinds[i], before[key].integer(), after[key].integer(), isMax)
                                                : create("StatusChangeEmpty");
        cell->setPosition(cellPitch.width() * (i % columns), cellPitch.height() * (i / columns));
        addChild(cell);
    }
}
