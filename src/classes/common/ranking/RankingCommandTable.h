// Every ranking list of the game: what it asks the server, and how it shows the answer.
#pragma once

#include <span>

// Where a row's record has the name, the club and the emblem: keys, joined by dots.
struct RankingRowRecord {
    const char* name;
    const char* tid;
    const char* emblem;
};

struct RankingKind {
    const char* command;         // none where the host has the rows
    const char* row;             // symbol
    const char* board = nullptr; // the headings of its columns, where the kinds of a list differ in them
};

struct RankingList {
    const char* symbol;
    RankingRowRecord record;
    RankingKind kind = {};
    std::span<const RankingKind> kinds = {}; // in place of the one: a kind for each of the drawing's `kindTabs`
    const char* speech = nullptr;            // of the drawing's `secretary`
};

namespace RankingCommandTable {

inline constexpr RankingRowRecord ofPlayer{"user.name", "team.tid", "emblem.filename"};
inline constexpr RankingRowRecord ofClub{"team.name", "team.tid", "emblem.filename"};
inline constexpr RankingRowRecord ofWorld{"name", "tid", "emblem_filename"};
inline constexpr RankingRowRecord ofCup{"name", "tid", "emblem.filename"};

inline constexpr RankingKind worldRecords[] = {
    {"readTeamPlayerRankingScore", "CityRankingPlayerGoalList", "CityRankBoardGoalBmd"},
    {"readTeamPlayerRankingAssist", "CityRankingPlayerAssistList", "CityRankBoardAssistBmd"},
    {"readTeamPlayerRankingBestDMF", "CityRankingPlayerDmfList", "CityRankBoardDmfBmd"},
    {"readTeamPlayerRankingBestDF", "CityRankingPlayerDfList", "CityRankBoardDfBmd"},
    {"readTeamPlayerRankingBestGK", "CityRankingPlayerGkList", "CityRankBoardGkBmd"},
};

// clang-format off
inline constexpr RankingList
    worldTeam{"CityRankingWorldTeam", ofWorld, {"readTeamRanking", "CityRankingTeamList"}},
    worldPlayer{.symbol = "CityRankingWorldPlayer", .record = ofWorld, .kinds = worldRecords},
    legend{"CityRankingLegend", ofPlayer, {"readLegendRanking", "CityRankingPracticeList"}},
    practice{"CityRankingPractice", ofPlayer, {"readDailyPracticeRanking", "CityRankingPracticeList"}},
    janken{"CityRankingJanken", ofPlayer, {"readPracticeContinuousWinRanking", "CityRankingPracticeList"}, {},
        "じゃんけんは、７連勝以上で豪華賞品がもらえます。最大70000QN$！！！超高級アビリティ素材！などなど。連勝を目指しましょう。"},
    victory{"CityRankingVictory", ofClub, {"readGalaxyAChampionRanking", "CityRankingPracticeList"}},
    champion{"CityRankingChampion", ofClub, {"readGalaxyAContinuousChampionRanking", "CityRankingPracticeList"}},
    win{"CityRankingWin", ofClub, {"readGalaxyAContinuousWinRanking", "CityRankingPracticeList"}},
    bestPlayer{"CityRankingBestPlayer", ofPlayer, {"readGalaxyAMOMRanking", "CityRankingPlayerList"}},
    goal{"CityRankingGoal", ofPlayer, {"readGalaxyAGoalRanking", "CityRankingGoalList"}},
    assist{"CityRankingAssist", ofPlayer, {"readGalaxyAAssistRanking", "CityRankingGoalList"}},
    player{"CityRankingPlayer", ofPlayer, {"readGalaxyAPositionRanking", "CityRankingGoalList"}};

inline constexpr RankingList
    cupGoal{"CupChampRankingGoal", ofCup, {"readChampionsCupRankingGoal", "CupChampRankingGoalList"}},
    cupAssist{"CupChampRankingAssist", ofCup, {"readChampionsCupRankingAssist", "CupChampRankingGoalList"}},
    cupBestDf{"CupChampRankingBestDf", ofCup, {"readChampionsCupRankingBestDF", "CupChampRankingGoalList"}},
    cupBestGk{"CupChampRankingBestGk", ofCup, {"readChampionsCupRankingBestGK", "CupChampRankingGoalList"}},
    cupPosition{"CupChampRankingPosition", ofCup, {"readChampionsCupRankingPosition", "CupChampRankingGoalList"}},
    cupChamp{"CupChampRankingChamp", ofCup, {nullptr, "CupChampRankingList"}};
// clang-format on

} // namespace RankingCommandTable
