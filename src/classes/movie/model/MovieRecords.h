// Reads the records after INIT: each kind has a type with named fields.
//
//     page->updatePlay(PlayInfo(record));
//
// Team indexes are always 0 or 1. Arrays of two hold the left side, then the right.
#pragma once

#include "classes/common/result/MatchRating.h"
#include "classes/movie/model/MovieRecord.h"

#include <QPointF>

#include <array>
#include <optional>

template <class T>
using Sides = std::array<T, Config::TEAM_NUM>;
template <class T>
using Eleven = std::array<T, Config::PLAYER_NUM>;

// Reads a place from two fields. Absurdly large numbers are limited, to a place that is still out of sight.
QPointF readPlace(const MovieRecord& record, int index);

// PLAY: one game frame. Places are in the units of the pitch layer.
struct PlayInfo {
    struct Figure {
        Config::PlayerState state;
        QPointF place;
    };

    explicit PlayInfo(const MovieRecord& record);
    static int frameOf(const MovieRecord& record); // never below 0

    int frame;
    QPointF camera;
    QPointF ball;      // on the ground
    double ballHeight; // added to its y
    QPointF ballVelocity;
    Sides<Eleven<Figure>> players;
};

// INIT, GOAL and END: the goals of both sides.
Sides<int> readScore(const MovieRecord& record);
QString scoreText(const Sides<int>& score); // "2 - 1"

// PLAYER: the names under the figures.
Sides<Eleven<QString>> readPlayerNames(const MovieRecord& record);

// BALL: the player who has the ball.
struct BallInfo {
    explicit BallInfo(const MovieRecord& record);

    QString name;
    int position;
    double stamina; // 0 to 1
    qint64 iid;
};

// ACTIONS: something worth a cut-in.
struct ActionInfo {
    struct Figure {
        int team, slot;
    };

    explicit ActionInfo(const MovieRecord& record);

    QString type;                 // "shoot", "tackle"…
    std::optional<Figure> figure; // none if the record names no player on the pitch
    QString name;
    qint64 iid;
};

// STRATEGY: a team changes its strategy.
struct StrategyInfo {
    explicit StrategyInfo(const MovieRecord& record);

    int team;
    int strategyId;
};

// PKBATTLEINFO: the kicks of the shoot-out so far.
enum class Kick { Unmarked, Missed, Scored };
Sides<std::vector<Kick>> readKicks(const MovieRecord& record);

struct ShootOutInfo {
    Sides<int> score() const;
    std::optional<int> winner() const; // none while the sides are level, or without a shoot-out

    Sides<std::vector<Kick>> kicks;
};

// COMMENTATOR: what the commentator's next line is about.
struct CommentatorInfo {
    explicit CommentatorInfo(const MovieRecord& record);

    QString text; // a player's name; of the kind "general", the whole sentence
    QString kind;
    double value; // infinity, above every limit, if the field is not a number
};

// A player of a card or a substitution.
struct InterludePlayer {
    InterludePlayer(const MovieRecord& record, int firstField);

    int team;
    qint64 iid;
    QString name;
    int position;
};

// RED_CARD and YELLOW_CARD.
struct WarningPlayerInfo {
    explicit WarningPlayerInfo(const MovieRecord& record);

    bool red;
    InterludePlayer accept; // was fouled
    InterludePlayer foul;   // gets the card
};

// REPLACE: a substitution.
struct ReplacePlayerInfo {
    explicit ReplacePlayerInfo(const MovieRecord& record) : in(record, 1), out(record, 5) {}

    InterludePlayer in;
    InterludePlayer out;
};

// RESULT: the end of a half.
struct ResultInfo {
    struct Goal {
        int frame;
        int team;
        QString scorer, assistant;
    };
    struct Team {
        int total() const { return firstGoals + secondGoals; }

        int firstGoals = 0, secondGoals = 0;
        QString name;
        QString emblem;
        QString possession, shots, corners, passes, cuts;
        Eleven<MatchRating> ratings;
    };

    explicit ResultInfo(const MovieRecord& record);

    bool halfTime; // the second half is still to come
    Sides<Team> teams;
    QString manOfTheMatch;
    std::vector<Goal> goals;
    ShootOutInfo shootOut; // not in this record: PageGameController adds it from earlier ones
};
