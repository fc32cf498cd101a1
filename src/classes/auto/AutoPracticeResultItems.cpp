#include "classes/auto/AutoPracticeResultItems.h"

#include "classes/common/library/QueuedPicture.h"
#include "runtime/Library.h"
#include "runtime/Tween.h"

static const SymbolClass<AutoPracticeResultItems> symbol("AutoPracticeResultItems");

namespace {

constexpr int mostItems = 25;
constexpr int mostLargeItems = 10; // more items are shown small, in rows of five
constexpr int columnsOfSmall = 5;
constexpr QSizeF room(736, 320);
constexpr Seconds popTime = 0.3s;
constexpr Seconds popPause = 0.04s;

struct Cell {
    const char* symbol;
    QSizeF pitch;
    QSizeF picture;
};
constexpr Cell largeCell{"AutoPracticeResultItem", {212, 224}, {160, 124}};
constexpr Cell smallCell{"AutoPracticeResultSmallItem", {146, 64}, {48, 44}};

struct Grid {
    int rows = 1;
    int columns = 1;
    double scale = 0;
};

Grid largestGridFor(int count)
{
    Grid best;
    for (int rows = 1; rows <= 2; ++rows) {
        const int columns = std::max(1, (count + rows - 1) / rows);
        const double scale = std::min({1.0, room.width() / (columns * largeCell.pitch.width()),
            room.height() / (rows * largeCell.pitch.height())});
        if (scale > best.scale)
            best = {rows, columns, scale};
    }
    return best;
}

} // namespace

void AutoPracticeResultItems::init(const Value& items)
{
    const int count = std::min(items.size(), mostItems);
    const bool large = count <= mostLargeItems;
    const Cell& form = large ? largeCell : smallCell;
    const Grid grid = large ? largestGridFor(count) : Grid{(count - 1) / columnsOfSmall + 1, columnsOfSmall, 1};
    _box->setScale(grid.scale);
    _message->gotoAndStop(count > 0 ? 1 : 2);

    std::vector<PictureToLoad> pictures;
    for (int i = 0; i < count; ++i) {
        const Ref<Clip> cell = create(form.symbol);
        cell->part<TextField>("countText").setText("×" + items[i]["count"].text());
        cell->setPosition(form.pitch.width() * (i % grid.columns - (grid.columns - 1) / 2.0),
            form.pitch.height() * (i / grid.columns - (grid.rows - 1) / 2.0));
        cell->setScale(0);
        tween(cell, popTime, {.scale = 1, .ease = Ease::BackOut, .delay = popPause * (i % grid.columns)});
        _box->addChild(cell);
        pictures.push_back(queueDataPicture(&cell->part("box"), items[i]["filename"].text(), form.picture));
    }
    loadInTurn(this, std::move(pictures));
}
