#include "classes/cup/champ/CupChampTournament.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/OwnMark.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<CupChampTournament> symbol("CupChampTournament");

namespace {

constexpr QSizeF emblemSize(44, 44);
enum Frame { Side2Through = 2, Side1Through };

} // namespace

bool hasScore(const Value& tie)
{
    return isFinished(tie[0]);
}

void CupChampTournament::show(const Value& tie, CupChampPage& page, TapLimit limit)
{
    _tie = tie;
    _hiddenMark->setVisible(hasScore(tie));
    for (const int i : {0, 1}) {
        const QString number = QString::number(i + 1);
        const qint64 tid = tie[0]["tid" + number].integer();
        ButtonMotion& teamBtn = part<ButtonMotion>("team" + number + "Btn");
        page.showSide(teamBtn, "", tie[0]["team" + number], emblemSize);
        markOwn(teamBtn, isOwnClub(tid));
        teamBtn.onExecute({this, [=] { visitClub(tid); }}, limit);
        part<TextField>("score" + number + "Txt").setText({});
        part<TextField>("date" + number + "Txt").setText(DateUtil::getDHM(tie[i]["date"].text()));
        page.offerMatch(*this, number, tie[i], tie[0], {this, [=, this] { onSeen(i); }}, limit);
    }
}

void CupChampTournament::reveal()
{
    if (hasScore(_tie))
        showAggregate();
    if (isFinished(_tie[1]))
        gotoAndStop(_tie[0]["team1"]["win"].integer() == 1 ? Side1Through : Side2Through);
}

void CupChampTournament::onSeen(int leg)
{
    _seen[leg] = true;
    if (_seen[0] && _seen[1])
        reveal();
}

// Adds up both legs. The sides change places in the second.
void CupChampTournament::showAggregate()
{
    const auto sum = [&](const char* first, const char* second) {
        return QString::number(qint64(int(_tie[0][first]["goal"].integer())) + int(_tie[1][second]["goal"].integer()));
    };
    _hiddenMark->setVisible(false);
    _score1Txt->setText(sum("team1", "team2"));
    _score2Txt->setText(sum("team2", "team1"));
}
