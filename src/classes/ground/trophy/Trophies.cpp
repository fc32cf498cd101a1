#include "classes/ground/trophy/Trophies.h"

#include "runtime/Runtime.h"

#include <QMap>
#include <QStringList>

#include <algorithm>

namespace {

constexpr int lastNamedClass = 14;
constexpr int fewestClasses = 6;
constexpr int mostClasses = 10;
constexpr int firstSharedClass = 3; // from here on two classes share a case
constexpr int firstRanking = 21;
constexpr int rankings = 5;
constexpr int raysCup = 30;
constexpr int championsCup = 31;
constexpr int bestPlayer = 11;
constexpr int byPosition = 17;
constexpr double middle = stageWidth / 2;

const std::vector<int> places{1, 2, 3, 4, 5};
const std::vector<int> podium{2, 1, 3};
const std::vector<int> leagueAwards{11, 12, 13, 14, 15, 16};
const std::vector<int> cupAwards{11, 12, 13, 14, 15, 16, 17};
const std::vector<int> wholeClass{1, 2, 3, 11, 12, 13, 14, 15, 16};

bool isRanking(int id)
{
    return id / 1000 == 2;
}

bool isCup(int id)
{
    return id / 1000 == 3;
}

QString letterOf(int leagueClass)
{
    return QChar('A' + leagueClass - 1);
}

TrophyCase caseOfItsOwn(int competition, const std::vector<int>& awards)
{
    return {2, {{competition, podium, 0, middle, 200, 1.14}, {competition, awards, 1, middle, 128}}};
}

QString figureOf(int id)
{
    static const QStringList metals{"Gold", "Silver", "Bronze"};
    static const QStringList signs{"Star", "Boot", "Ball", "Shield", "Glove", "Eleven", "Pitch"};
    const int award = id % 100;
    if (isRanking(id))
        return "Laurel" + metals.value(award - 1, "Blue");
    if (id / 100 == raysCup)
        return "Rays";
    if (award >= bestPlayer)
        return signs.value(award - bestPlayer);
    return (isCup(id) ? "Champions" : "Cup") + metals.value(award - 1);
}

} // namespace

TrophyCase rankingCase()
{
    TrophyCase all{3, {}};
    for (int i = 0; i < rankings; ++i) {
        const double x = i == rankings - 1 ? middle : middle + (i % 2 == 0 ? -228 : 228);
        all.rows.push_back({firstRanking + i, places, i / 2, x, 82, 0.72});
    }
    return all;
}

TrophyCase championsCase()
{
    return caseOfItsOwn(championsCup, cupAwards);
}

TrophyCase raysCase()
{
    return {1, {{raysCup, {1}, 0, middle, 0, 2.2}}};
}

int classesShown(qint64 classCount)
{
    return int(std::clamp<qint64>(classCount, fewestClasses, mostClasses));
}

std::vector<TrophyCase> leagueCases(qint64 classCount)
{
    std::vector<TrophyCase> cases;
    for (int leagueClass = 1; leagueClass < firstSharedClass; ++leagueClass)
        cases.push_back(caseOfItsOwn(leagueClass, leagueAwards));
    for (int leagueClass = firstSharedClass; leagueClass <= classesShown(classCount); ++leagueClass) {
        const int shelf = (leagueClass - firstSharedClass) % 2;
        if (shelf == 0)
            cases.push_back({2, {}});
        cases.back().rows.push_back({leagueClass, wholeClass, shelf, middle, 100});
    }
    return cases;
}

QString getLeagueName(int id)
{
    static const QStringList cups{"レイズカップ", "チャンピオンズカップ"};
    static const QStringList rankingNames{
        "得点ランキング", "アシストランキング", "ベストDMFランキング", "ベストDFランキング", "ベストGKランキング"};
    const int competition = id / 100;
    if (isCup(id))
        return cups.value(competition - raysCup);
    if (isRanking(id))
        return rankingNames.value(competition - firstRanking);
    return competition >= 1 && competition <= lastNamedClass ? "ギャラクシーリーグ" + letterOf(competition) : QString();
}

QString getTrophyName(int id)
{
    static const QMap<int, QString> names{{1, "優勝"}, {2, "準優勝"}, {3, "3位"}, {11, "MOM"}, {12, "得点王"},
        {13, "アシスト王"}, {14, "ベストDF賞"}, {15, "ベストGK賞"}, {16, "ベスト11"}};
    const int award = id % 100;
    if (isRanking(id))
        return award >= places.front() && award <= places.back() ? QString("%1位").arg(award) : QString();
    if (isCup(id) && award == bestPlayer)
        return "MVP";
    if (isCup(id) && award == byPosition)
        return "ポジション別";
    return names.value(award);
}

TrophyLook lookOfTrophy(int id)
{
    static const QStringList rankingKeys{"goal", "assist", "dmf", "df", "gk"};
    const int competition = id / 100;
    const QString award = QString::number(id % 100);
    const QString figure = "GroundTrophyFigure" + figureOf(id);
    if (isRanking(id)) {
        const int ranking = competition - firstRanking;
        return {rankingKeys.value(ranking) + award, figure, getTrophyName(id), ranking + 1};
    }
    if (competition == raysCup)
        return {"rays" + award, figure, "RAYS", 5};
    if (competition == championsCup)
        return {"champ" + award.rightJustified(2, '0'), figure, "CC", 6};
    return {
        letterOf(competition) + award.rightJustified(2, '0'), figure, letterOf(competition), (competition - 1) % 5 + 1};
}
