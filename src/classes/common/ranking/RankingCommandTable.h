// Every ranking list of the game: what it asks the server, and how it shows the answer.
#pragma once

#include <span>

// Where a row's record has the name, the club and the emblem: keys, joined by dots.
struct RankingRowRecord {
    const char* name;
    const char* tid;
    const char* emblem;
    bool isClub = false; // else a player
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
inline constexpr RankingRowRecord ofClub{"team.name", "team.tid", "emblem.filename", true};
inline constexpr RankingRowRecord ofWorldPlayer{"name", "tid", "emblem_filename"};
inline constexpr RankingRowRecord ofWorldClub{"name", "tid", "emblem_filename", true};
inline constexpr RankingRowRecord ofCupPlayer{"name", "tid", "emblem.filename"};
inline constexpr RankingRowRecord ofCupClub{"name", "tid", "emblem.filename", true};

inline constexpr RankingKind worldRecords[] = {
    {"readTeamPlayerRankingScore", "CityRankingPlayerGoalList", "CityRankBoardGoalBmd"},
    {"readTeamPlayerRankingAssist", "CityRankingPlayerAssistList", "CityRankBoardAssistBmd"},
    {"readTeamPlayerRankingBestDMF", "CityRankingPlayerDmfList", "CityRankBoardDmfBmd"},
    {"readTeamPlayerRankingBestDF", "CityRankingPlayerDfList", "CityRankBoardDfBmd"},
    {"readTeamPlayerRankingBestGK", "CityRankingPlayerGkList", "CityRankBoardGkBmd"},
};

// clang-format off
inline constexpr RankingList
    worldTeam{"CityRankingWorldTeam", ofWorldClub, {"readTeamRanking", "CityRankingTeamList"}},
    worldPlayer{.symbol = "CityRankingWorldPlayer", .record = ofWorldPlayer, .kinds = worldRecords},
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
    cupGoal{"CupChampRankingGoal", ofCupPlayer, {"readChampionsCupRankingGoal", "CupChampRankingGoalList"}},
    cupAssist{"CupChampRankingAssist", ofCupPlayer, {"readChampionsCupRankingAssist", "CupChampRankingGoalList"}},
    cupBestDf{"CupChampRankingBestDf", ofCupPlayer, {"readChampionsCupRankingBestDF", "CupChampRankingGoalList"}},
    cupBestGk{"CupChampRankingBestGk", ofCupPlayer, {"readChampionsCupRankingBestGK", "CupChampRankingGoalList"}},
    cupPosition{"CupChampRankingPosition", ofCupPlayer, {"readChampionsCupRankingPosition", "CupChampRankingGoalList"}},
    cupChamp{"CupChampRankingChamp", ofCupClub, {nullptr, "CupChampRankingList"}};
// clang-format on

} // namespace RankingCommandTable
