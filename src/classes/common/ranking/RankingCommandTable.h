// Every ranking list of the game: which command it sends, and how it shows the reply.
#pragma once

#include <span>

// The paths to name, club and emblem in a row's record: keys, joined by dots.
struct RankingRowRecord {
    const char* name;
    const char* tid;
    const char* emblem;
    bool isClub = false; // false: a player
};

struct RankingKind {
    const char* command;         // null where the host passes the rows
    const char* row;             // symbol
    const char* board = nullptr; // symbol of the column headings, where they differ between the kinds of a list
};

struct RankingList {
    const char* symbol;
    RankingRowRecord record;
    RankingKind kind = {};
    std::span<const RankingKind> kinds = {}; // instead of `kind`: one for each of the drawing's `kindTabs`
    const char* speech = nullptr;            // what the drawing's `secretary` says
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
