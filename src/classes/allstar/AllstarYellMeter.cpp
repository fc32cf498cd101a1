#include "classes/allstar/AllstarYellMeter.h"

#include "runtime/Library.h"

static const SymbolClass<AllstarYellMeter> symbol("AllstarYellMeter");

constexpr int cheersPerBar = 10;
constexpr int cheersPerIcon = 1000;
constexpr qint64 mostIcons = 15; // further ones would lie above the stage

constexpr QPointF firstBar(0, -2);
constexpr QPointF firstDragon(-44, -24);
constexpr QPointF firstTiger(48, -24);
constexpr double barStep = 3;
constexpr double iconStep = 30;

void AllstarYellMeter::init(qint64 count, AllstarSide::Way way)
{
    const bool isDragon = way == AllstarSide::Dragon;
    _countTxt->setText(QString("%1人").arg(count));
    _box->removeChildren();
    stack("AllstarYellCounter", (count % cheersPerIcon + cheersPerBar - 1) / cheersPerBar, firstBar, barStep);
    stack(isDragon ? "AllstarIconDragon" : "AllstarIconTiger", std::min(count / cheersPerIcon, mostIcons),
        isDragon ? firstDragon : firstTiger, iconStep);
}

void AllstarYellMeter::stack(const QString& name, qint64 count, QPointF first, double step)
{
    for (int i = 0; i < count; ++i) {
        const Ref<Clip> piece = create(name);
        piece->setPosition(first.x(), first.y() - step * i);
        _box->addChild(piece);
    }
}
