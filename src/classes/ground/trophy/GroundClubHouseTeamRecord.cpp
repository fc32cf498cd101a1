#include "classes/ground/trophy/GroundClubHouseTeamRecord.h"

#include "base/Trace.h"
#include "qn/util/Rates.h"

static const SymbolClass<GroundClubHouseTeamRecord> symbol("GroundClubHouseTeamRecord");

namespace {

const QString classKeys = "abcdefghij";
constexpr int classesOnFirstPage = 6;

struct Column {
    const char* field;
    const char* group;
    const char* key;
};
constexpr Column columns[] = {{"gameTxt", "result", "game_count"}, {"winTxt", "result", "win"},
    {"lostTxt", "result", "lost"}, {"drawTxt", "result", "draw"}, {"momTxt", "award", "mom"},
    {"kgoalTxt", "award", "goal"}, {"kassistTxt", "award", "assist"}, {"bdfTxt", "award", "bestdf"},
    {"bgkTxt", "award", "bestgk"}, {"b11Txt", "award", "best11"}};

Value sumOfClasses(const Value& reply)
{
    Value sum;
    for (const Column& column : columns) {
        double total = 0;
        for (const QChar key : classKeys)
            total += reply[QString(key)][column.group][column.key].number();
        sum.edit(column.group).set(column.key, shortestText(total));
    }
    return sum;
}

void fillRow(const Clip& row, const Value& record, const QString& awardUnit)
{
    for (const Column& column : columns) {
        const QString unit = QLatin1String(column.group) == "award" ? awardUnit : QString();
        row.part<TextField>(column.field).setText(record[column.group][column.key].text() + unit);
    }
    const Value& result = record["result"];
    row.part<TextField>("averageTxt").setText(percentText(result["win"].integer(), result["game_count"].integer()));
}

std::vector<Ref<Clip>> makeRecordPages(const Value& reply)
{
    const std::vector pages{create("GroundClubHouseTeamRecordMain"), create("GroundClubHouseTeamRecordMain2")};
    for (int i = 0; i < classKeys.size(); ++i) {
        const QString key = classKeys[i];
        Clip& row = pages[i < classesOnFirstPage ? 0 : 1]->part("league" + key.toUpper());
        row.part<TextField>("tagTxt").setText(key.toUpper());
        row.setVisible(i < classesShown(reply["galaxy_class_count"].integer()));
        if (reply[key].isRecord())
            fillRow(row, reply[key], "回");
    }
    const Value sum = sumOfClasses(reply);
    for (const Ref<Clip>& page : pages)
        fillRow(page->part("total"), sum, {});
    return pages;
}

} // namespace

void GroundClubHouseTeamRecord::init(qint64 tid, Handler<> onReady)
{
    _onReady = std::move(onReady);
    call("readTeamResult", {{"tid", tid}}, {this, &GroundClubHouseTeamRecord::onSuccessRead},
        {this, [] { trace("FAULT : readTeamResult"); }});
}

void GroundClubHouseTeamRecord::onSuccessRead(const Value& reply)
{
    std::vector<TrophyCase> cases = leagueCases(reply["galaxy_class_count"].integer());
    cases.insert(cases.begin(), championsCase());
    showPages(makeRecordPages(reply), std::move(cases), reply["trophy"]);
    _onReady();
    _lifted.lift(_signboard);
}
