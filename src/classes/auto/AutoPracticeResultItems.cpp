#include "classes/auto/AutoPracticeResultItems.h"

#include "qn/util/LoadChain.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"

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
        const Ref<LoaderUtil> picture = make<LoaderUtil>(pictureSize);
        cell->part("box").addChild(picture);
        cell->part<TextField>("countText").setText("×" + item["count"].text());
        cell->setPosition(
            firstCell.x() + cellPitch.width() * (i % columns), firstCell.y() + cellPitch.height() * (i / columns));
        addChild(cell);
        pictures.push_back({picture, SocialInfo::instance().dataUrl(), item["filename"].text()});
    }
    loadInTurn(this, std::move(pictures));
}
