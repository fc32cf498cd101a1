#include "base/Lot.h"

#include <QRandomGenerator>

namespace {

std::optional<int> fixedLot;

} // namespace

int drawLot(int count)
{
    return fixedLot ? *fixedLot % count : QRandomGenerator::global()->bounded(count);
}

void fixLots(std::optional<int> lot)
{
    fixedLot = lot;
}
