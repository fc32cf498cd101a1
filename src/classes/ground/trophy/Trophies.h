// The trophies that can be won, and where they stand in their cases.
//
//     for (const TrophyCase& trophyCase : leagueCases(reply["galaxy_class_count"].integer())) …
//     leagueTxt->setText(getLeagueName(312)); // "ギャラクシーリーグC"
//
// A trophy's id is 100 times its competition plus its award. The competitions 1 to 14 are the classes of the league, 21
// to 25 the rankings, 30 is the rays cup and 31 the champions cup.
#pragma once

#include <QString>

#include <vector>

// Trophies of one competition that stand side by side.
struct TrophyRow {
    int competition;
    std::vector<int> awards;
    int shelf;        // from the top
    double x;         // of the row's middle, on the stage
    double pitch;     // from one trophy to the next
    double scale = 1; // of the trophies
};

struct TrophyCase {
    int shelves; // 1 to 3
    std::vector<TrophyRow> rows;
};

TrophyCase rankingCase();
TrophyCase championsCase();
TrophyCase raysCase();

int classesShown(qint64 classCount); // 6 to 10
std::vector<TrophyCase> leagueCases(qint64 classCount);

// Empty for an unknown id.
QString getLeagueName(int id);
QString getTrophyName(int id);

struct TrophyLook {
    QString name;   // of its control: "A01", "goal3", "champ17"
    QString figure; // a symbol
    QString plate;  // the lettering of its base
    int baseFrame;  // the frame of its base that has the competition's colour
};
TrophyLook lookOfTrophy(int id); // only for trophies that stand in a case
