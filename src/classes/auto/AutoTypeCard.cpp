#include "classes/auto/AutoTypeCard.h"

#include "classes/common/library/Amount.h"
#include "classes/common/library/LibraryPicture.h"
#include "qn/util/LoaderUtil.h"
#include "runtime/Library.h"

namespace {

const SymbolClass<AutoTypeCard> symbol("AutoTypeCard");

constexpr int iconsPerRow = 4;
constexpr double iconPitch = 59;

} // namespace

void AutoTypeCard::show(const PracticeType& type, const QStringList& kinds)
{
    _face->gotoAndStop(type.number.toInt() + 1);
    _cost->setVisible(false);
    for (int i = 0; i < kinds.size(); ++i) {
        const Ref<Container> icon = make<Container>();
        showLibraryPicture(icon, 'i' + kinds[i]);
        icon->setPosition(iconPitch * (i % iconsPerRow), iconPitch * (i / iconsPerRow));
        _iconBox->addChild(icon);
    }
}

void AutoTypeCard::showRun(const Value& run)
{
    QStringList kinds;
    for (const Value& kind : run["practice_list"])
        kinds += kind.text();
    show(practiceTypeOf(run["type"].text()), kinds);
}

void AutoTypeCard::showCost(const Value& run)
{
    _cost->setVisible(true);
    showAmount(_costTxt, run["cost"].integer(), "QN$", Qt::black);
}

void showCoach(Container* holder, const PracticeType& type, QSizeF box)
{
    const Ref<LoaderUtil> coach = make<LoaderUtil>(box);
    holder->addChild(coach);
    coach->loadurl("coach", type.coachPicture());
}
