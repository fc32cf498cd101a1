#include "classes/auto/AutoPracticeResultItems.h"

#include "classes/common/library/QueuedPicture.h"
#include "runtime/Library.h"
#include "runtime/Tween.h"

static const SymbolClass<AutoPracticeResultItems> symbol("AutoPracticeResultItems");

namespace {

constexpr int mostItems = 25;
constexpr int mostRows = 3;
constexpr QSizeF room(736, 320);
constexpr QSizeF cellPitch(212, 224);
constexpr QSizeF pictureSize(160, 124);
constexpr Seconds popTime = 0.3s;
constexpr Seconds popPause = 0.04s;

struct Grid {
    int rows = 1;
    int columns = 1;
    double scale = 0;
};

Grid largestGridFor(int count)
{
    Grid best;
    for (int rows = 1; rows <= mostRows; ++rows) {
        const int columns = std::max(1, (count + rows - 1) / rows);
        const double scale = std::min(
            {1.0, room.width() / (columns * cellPitch.width()), room.height() / (rows * cellPitch.height())});
        if (scale > best.scale)
            best = {rows, columns, scale};
    }
    return best;
}

} // namespace

void AutoPracticeResultItems::init(const Value& items)
{
    const int count = std::min(items.size(), mostItems);
    const Grid grid = largestGridFor(count);
    _box->setScale(grid.scale);
    _message->gotoAndStop(count > 0 ? 1 : 2);

    std::vector<PictureToLoad> pictures;
    for (int i = 0; i < count; ++i) {
        const Ref<Clip> cell = create("AutoPracticeResultItem");
        cell->part<TextField>("countText").setText("×" + items[i]["count"].text());
        cell->setPosition(cellPitch.width() * (i % grid.columns - (grid.columns - 1) / 2.0),
            cellPitch.height() * (i / grid.columns - (grid.rows - 1) / 2.0));
        cell->setScale(0);
        tween(cell, popTime, {.scale = 1, .ease = Ease::BackOut, .delay = popPause * (i % grid.columns)});
        _box->addChild(cell);
        pictures.push_back(queueDataPicture(&cell->part("box"), items[i]["filename"].text(), pictureSize));
    }
    loadInTurn(this, std::move(pictures));
}
