#include "classes/event/EventMatchRow.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/OwnMark.h"
#include "classes/common/library/QueuedPicture.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<EventMatchRow> symbol("EventMatchRow");

constexpr QSizeF emblemSize(60, 54);
constexpr double labelGap = 27;

void EventMatchRow::showSchedule(Screen* screen, const Parts<EventMatchRow>& rows, const Value& schedule)
{
    std::vector<PictureToLoad> emblems;
    for (int i = 0; i < rows.size(); ++i) {
        EventMatchRow& row = *rows[i];
        const Value& match = schedule[i];
        row.setVisible(!match.isNothing());
        if (match.isNothing())
            continue;
        const QString date = DateUtil::getDHM(match["date"].text());
        row._dateTxt->setText(date.isEmpty() ? date : "【" + date + "】");
        row.showRates(match["vote_count"]);
        markOwn(row, isOwnClub(match["team1"]["team"]["tid"]) || isOwnClub(match["team2"]["team"]["tid"]));
        for (const QString side : {"1", "2"}) {
            const Value& club = match["team" + side];
            const qint64 tid = club["team"]["tid"].integer();
            ButtonMotion& box = row.part<ButtonMotion>("box" + side);
            box.onExecute({screen, [tid] { visitClub(tid); }});
            row.showTeam(side, club["team"]);
            emblems.push_back(queueDataPicture(&box, club["emblem"]["filename"].text(), emblemSize));
        }
    }
    loadInTurn(screen, std::move(emblems));
}

void EventMatchRow::showTeam(const QString& side, const Value& team)
{
    const QString rank = team["rank"].integer() == 0 ? "圏外" : team["rank"].text() + "位";
    part<TextField>("teamNameTxt" + side).setText(team["name"]);
    part<TextField>("rankTxt" + side).setText("世界ランキング:" + rank);
}

void EventMatchRow::showRates(const Value& votes)
{
    const auto countOf = [&](const char* key) { return double(std::max<qint64>(0, votes[key].integer())); };
    const double total = countOf("team1") + countOf("even") + countOf("team2");
    double left = 0;
    const auto layOut = [&](const char* name, const char* key) {
        Clip& bar = rateMeter->part(name);
        bar.setScaleX(total > 0 ? countOf(key) / total : 1.0 / 3);
        bar.setX(left);
        left += bar.width();
        return left - bar.width() / 2;
    };
    const double home = layOut("home", "team1");
    const double draw = layOut("draw", "even");
    const double away = layOut("away", "team2");
    rateMeter->part("h").setX(home);
    rateMeter->part("d").setX(std::max(std::min(draw, away - labelGap), home + labelGap));
    rateMeter->part("a").setX(away);
}
