#include "classes/auto/AutoPracticeResultItems.h"

#include "classes/common/library/QueuedPicture.h"
#include "runtime/Library.h"

namespace {

const SymbolClass<AutoPracticeResultItems> symbol("AutoPracticeResultItems");

constexpr int mostItems = 25;
constexpr int columns = 5;
constexpr QPointF firstCell(367, 187);
constexpr QSizeF cellPitch(142, 70);
constexpr QSizeF pictureSize(50, 50);

} // namespace

void AutoPracticeResultItems::init(const Value& items)
{
    std::vector<PictureToLoad> pictures;
    for (const Value& item : items) {
        const int i = int(pictures.size());
        if (i == mostItems)
            break;
        const Ref<Clip> cell = create("AutoPracticeResultItem");
        cell->part<TextField>("countText").setText("×" + item["count"].text());
        cell->setPosition(
            firstCell.x() + cellPitch.width() * (i % columns), firstCell.y() + cellPitch.height() * (i / columns));
        addChild(cell);
        pictures.push_back(queueDataPicture(cell->find("box"), item["filename"].text(), pictureSize));
    }
    loadInTurn(this, std::move(pictures));
}
