#include "classes/common/result/MatchSheet.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"

namespace {

constexpr QSizeF emblemSize(64, 64);
constexpr QSizeF fullBarSize(170, 14);
constexpr double goalPitch = 29;

// Parses a statistic. It comes as text, and the possession may end in "%".
double amountOf(QString text)
{
    const double amount = text.remove('%').toFloat();
    return std::isfinite(amount) && amount > 0 ? amount : 0;
}

void showShare(Container* holder, double own, double other, const QString& bar)
{
    if (own > 0)
        showLibraryPicture(holder, bar, {fullBarSize.width() * own / (own + other), fullBarSize.height()});
}

void showRatings(const Clip& list, const MatchSheet::Side& side)
{
    for (size_t i = 0; const Ref<Clip>& row : Parts<>(&list, "p")) {
        const MatchRating rating = i < side.ratings.size() ? side.ratings[i++] : MatchRating();
        row->setVisible(rating.played);
        markOwn(*row, side.hasOwnPlayer ? isOwnPlayer(rating.name) : isOwnPlayer(rating.name, side.emblem));
        row->part<TextField>("nameTxt").setText(rating.name.simplified()); // match files have full-width spaces
        row->part<TextField>("valTxt").setText(rating.value);
        showPosition(&row->part("positionBase"), rating.position);
    }
}

} // namespace

void MatchSheet::show(const Report& report)
{
    const auto& [left, right] = report.sides;
    showSide("l", left, right);
    showSide("r", right, left);
    _momTxt->setText(report.manOfTheMatch);
    _goals = report.goals;
    _noGoalTxt->setVisible(_goals.empty() && amountOf(left.score) == 0 && amountOf(right.score) == 0);
    _goalList->init({.count = int(_goals.size()),
        .symbol = "MatchGoal",
        .pitch = goalPitch,
        .onFill = {this, &MatchSheet::fillGoal}});
}

// The names of a side's parts begin with its letter.
void MatchSheet::showSide(const QString& letter, const Side& side, const Side& other)
{
    const QString bar = "CommonTeamColorBar" + side.color;
    part<TextField>(letter + "scoreTxt").setText(side.score);
    part<TextField>(letter + "TeamNameTxt").setText(side.name);
    showDataPicture(&part(letter + "emblemBase"), side.emblem, emblemSize);
    showLibraryPicture(&part(letter + "bar"), bar);
    showLibraryPicture(&part(letter + "square"), "CommonTeamColorSquare" + side.color);
    showRatings(part(letter + "List"), side);
    for (size_t i = 0; i < figureNames.size(); ++i) {
        const Clip& row = part(figureNames[i]);
        row.part<TextField>(letter + "Txt").setText(side.figures[i]);
        showShare(&row.part(letter + "Bar"), amountOf(side.figures[i]), amountOf(other.figures[i]), bar);
    }
}

void MatchSheet::fillGoal(int i, Clip& row)
{
    const Goal& goal = _goals[size_t(i)];
    row.part<TextField>("timeTxt").setText(QString("%1分").arg(goal.minute));
    const QString scorer = goal.scorer.simplified();
    const QString assistant = goal.assistant.simplified();
    row.part<TextField>("lshootTxt").setText(goal.isLeft ? scorer : "");
    row.part<TextField>("lassistTxt").setText(goal.isLeft ? assistant : "");
    row.part<TextField>("rshootTxt").setText(goal.isLeft ? "" : scorer);
    row.part<TextField>("rassistTxt").setText(goal.isLeft ? "" : assistant);
}
