#include "classes/cup/champ/CupChampLeague.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/OwnMark.h"
#include "classes/cup/champ/CupChampLeagueDetail.h"
#include "classes/cup/champ/CupChampLeagueRankTable.h"
#include "social/LeagueName.h"

static const SymbolClass<CupChampLeague> symbol("CupChampLeague");

namespace {

constexpr QSizeF emblemSize(56, 56);

qint64 tidOf(const Value& side)
{
    return side["team"]["tid"].integer();
}

// The score, with the goals of this club first.
QString scoreOf(const Value& meeting, qint64 tid)
{
    if (!isFinished(meeting))
        return "?-?";
    const QString home = meeting["team1"]["goal"].text();
    const QString away = meeting["team2"]["goal"].text();
    return tidOf(meeting["team1"]) == tid ? home + '-' + away : away + '-' + home;
}

void showLines(const Clip& cell, bool visible)
{
    cell.part<TextField>("detailBtn.reg1Txt").setVisible(visible);
    cell.part<TextField>("detailBtn.reg2Txt").setVisible(visible);
    cell.part("detailBtn.cover").setVisible(!visible);
}

} // namespace

void CupChampLeague::init(const Host& host, const Value& section)
{
    _section = section;
    _rankTableBtn->onExecute({this, &CupChampLeague::onTapRankTableBtn});
    read(host, "readChampionsCupLeague", {{"section", section}});
}

void CupChampLeague::build(const Value& reply)
{
    const bool hasScore = std::ranges::any_of(reply["schedule"], isFinished);
    showEnabled(*_resultListBtn, hasScore);
    if (hasScore)
        _resultListBtn->onExecute({this, &CupChampLeague::onTapResultListBtn});
    const Value teams = reply["teams"].packed();
    for (int row = 0; row < _rows.size(); ++row) {
        showTeam(row, teams[row]);
        for (int column = 0; column < _columns.size(); ++column) {
            if (Clip* const cell = find(QString("result%1%2").arg(row).arg(column)))
                fillCell(*cell, reply["schedule"], tidOf(teams[row]), tidOf(teams[column]));
        }
    }
}

void CupChampLeague::showTeam(int row, const Value& side)
{
    ButtonMotion& list = *_rows[row];
    list.setVisible(side.isRecord());
    showSide(list, "", side, emblemSize);
    const bool isOwn = isOwnClub(tidOf(side));
    markOwn(list, isOwn);
    if (isOwn)
        _ownClub = side["team"]["name"].text();
    list.part<TextField>("leagueTxt").setText(onConvertLeagueName(side["team"]["galaxy_id"].integer()));
    list.onExecute({this, [=] { visitClub(tidOf(side)); }});
    _columns[row]->setText(side["team"]["name"]);
}

void CupChampLeague::fillCell(Clip& cell, const Value& schedule, qint64 tid, qint64 opponent)
{
    Value meetings = Value::list();
    for (const Value& meeting : schedule) {
        const std::pair sides(tidOf(meeting["team1"]), tidOf(meeting["team2"]));
        if (sides == std::pair(tid, opponent) || sides == std::pair(opponent, tid))
            meetings.append(meeting);
    }
    cell.setVisible(meetings.size() > 0);
    cell.part<TextField>("detailBtn.reg1Txt").setText("1st " + scoreOf(meetings[0], tid));
    cell.part<TextField>("detailBtn.reg2Txt").setText("2nd " + scoreOf(meetings[1], tid));
    showLines(cell, false);
    cell.part<ButtonMotion>("detailBtn").onExecute({this, [=, this, &cell] { openDetail(cell, meetings); }});
    _cells.emplace_back(&cell);
}

void CupChampLeague::openDetail(const Clip& cell, const Value& meetings)
{
    showLines(cell, true);
    _overlay.show<CupChampLeagueDetail>({.place = SubScreen::Dimmed}).init(meetings[0], meetings[1], _overlay.back());
}

void CupChampLeague::onTapResultListBtn()
{
    for (const Ref<Clip>& cell : _cells)
        showLines(*cell, true);
}

void CupChampLeague::onTapRankTableBtn()
{
    _overlay.open<CupChampLeagueRankTable>({.place = SubScreen::Dimmed})
        .init(_section, _ownClub, _overlay.ready(), _overlay.back());
}
