// What the records after INIT say, each kind under its own names.
//
//     page->updatePlay(PlayInfo(record));
//
// Team indexes are 0 or 1 and may be used as they are. Arrays of two hold the left side, then the right.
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

// A place from two fields. One that is absurdly far off is drawn nearer, though still out of sight.
QPointF readPlace(const MovieRecord& record, int index);

// PLAY: one game frame. Places are those of the pitch layer.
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

// BALL: who has it.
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
    std::optional<Figure> figure; // none when the record names none of the 22
    QString name;
    qint64 iid;
};

// STRATEGY: a team changes it.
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
    std::optional<int> winner() const; // none while they are level, as without a shoot-out

    Sides<std::vector<Kick>> kicks;
};

// COMMENTATOR: what to speak of.
struct CommentatorInfo {
    explicit CommentatorInfo(const MovieRecord& record);

    QString text; // a player's name; of the kind "general", the whole sentence
    QString kind;
    double value; // what is no number is above every limit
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

// REPLACE.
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
    ShootOutInfo shootOut; // not in this record: whoever has read those before it adds it
};
