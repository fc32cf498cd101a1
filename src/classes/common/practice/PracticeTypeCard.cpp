#include "classes/common/practice/PracticeTypeCard.h"

#include "classes/common/library/LibraryPicture.h"
#include "qn/util/LoaderUtil.h"
#include "runtime/Library.h"

static const SymbolClass<PracticeTypeCard> symbol("PracticeTypeCard");

constexpr QSizeF coachSize(136, 153);
constexpr QSizeF roomForIcons(252, 126);
constexpr int iconsInRow = 4;
constexpr double iconSide = 56;
constexpr double iconPitch = 63;
constexpr double largestIcon = 1.35;

void PracticeTypeCard::show(const PracticeType& type, const QStringList& kinds)
{
    _face->gotoAndStop(type.number.toInt() + 1);
    showCoach(_coachBox, type, coachSize);
    showLibraryPicture(_flagBox, type.coachCountry);
    showKinds(kinds);
}

// Shows the icons in one row or two, centred in their holder and as large as they fit.
void PracticeTypeCard::showKinds(const QStringList& kinds)
{
    const int count = int(kinds.size());
    const int rows = count > iconsInRow ? 2 : 1;
    const int columns = (count + rows - 1) / rows;
    for (int i = 0; i < count; ++i) {
        const int row = i / columns;
        const int inRow = std::min(columns, count - row * columns);
        const Ref<Container> icon = make<Container>();
        showLibraryPicture(icon, 'i' + kinds[i]);
        icon->setPosition(iconPitch * (i % columns - (inRow - 1) / 2.0) - iconSide / 2,
            iconPitch * (row - (rows - 1) / 2.0) - iconSide / 2);
        _iconBox->addChild(icon);
    }
    _iconBox->setScale(std::min({largestIcon, roomForIcons.width() / (iconPitch * std::max(columns, 1)),
        roomForIcons.height() / (iconPitch * rows)}));
}

void showCoach(Container* holder, const PracticeType& type, QSizeF box)
{
    const Ref<LoaderUtil> coach = make<LoaderUtil>(box);
    holder->addChild(coach);
    coach->loadurl("coach", type.coachPicture());
}
