// The INIT record, with which each half begins: both teams and their 22 players.
//
//     const MovieTeamsInfo info(record);
//     showDataPicture(_emblemBase, info.teams[Config::TEAM_IDX_BLUE].emblem, {80, 80});
#pragma once

#include "classes/movie/model/MovieRecords.h"
#include "social/PlayerStatus.h"

struct MovieInitPlayerInfo {
    static constexpr int statusCount = 15;

    QString name;
    qint64 iid = 0;
    int position = 0;
    QPointF spot; // in its team's formation, on the pitch

    // Speed, power, stamina, judgment, mental, cooperation, strategy, pass, technique, and then shoot, dribble,
    // heading, trap, passcut and tackle, or what a goalkeeper has in their place.
    std::array<int, statusCount> statuses{};
};

struct MovieTeam {
    QString name;
    QString emblem; // like all pictures here, a path in the server's data folder
    QString color;  // of its kit; "blue" if the file names an unknown colour
    int rank = 0;   // in its league
    StatusSummary status;

    int formationId = 0;
    QString formationFileName;
    int strategyId = 0;
    QString strategy;

    QString head; // the head coach's name
    QString headFileName;
    QString headCountryFileName;

    Eleven<MovieInitPlayerInfo> players;
};

struct MovieTeamsInfo {
    explicit MovieTeamsInfo(const MovieRecord& record);

    // The league's name with a side's rank in a form such as "(%1位)". Empty for sides that play in no league.
    QString leagueAndPlace(int side, const QString& form) const;

    Sides<MovieTeam> teams;
    Sides<int> score; // at the start of the half; the final score once the match is over
    QString galaxyName;
};
