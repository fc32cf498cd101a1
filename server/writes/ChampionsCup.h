// The champions cup as one list of matches, from which every table, bracket and ranking is computed.
//
//     const ChampionsCup cup(request);
//     for (const ChampionsCup::Match& match : cup.matches())
//         goals[match.home] += cup.isOver(match) ? match.homeGoal : 0;
//
// A club is known by its seat: four seats make a group, 32 groups a part. The twelve clubs of the cast are seated so
// that the user's club meets another of them every day. All other clubs are guests, which borrow a rival's squad.
// `cup/stage` names the day, and `champions` of `readGroundInfo` the phase of that day's matches.
#pragma once

#include "server/Request.h"

class ChampionsCup {
public:
    static constexpr int parts = 4;
    static constexpr int groupsPerPart = 32;
    static constexpr int groupSize = 4;
    static constexpr int seats = parts * groupsPerPart * groupSize;
    static constexpr int userSeat = 0;
    static constexpr int groupDays = 6;
    enum Round { Groups, QuarterFinal = 5, SemiFinal, Final };

    struct Match {
        qint64 mid;
        int round;
        int place; // its group, or its tie among those of its round
        int day;   // from 0
        int home, away;
        int homeGoal, awayGoal; // the final score, even of a match to come
        int winner = -1;        // of its tie
    };

    struct Standing {
        int seat;
        int win = 0, draw = 0, lost = 0, goal = 0, goaled = 0;

        int points() const { return 3 * win + draw; }
    };

    template <class Reader>
    explicit ChampionsCup(Reader& reader)
    {
        begin([&](const QString& path) { return reader.read(path); });
    }

    const std::vector<Match>& matches() const { return _matches; }
    std::vector<Match> matchesOf(int round, int place) const; // in the order of their days
    const Match& current() const;                             // the user's match of the day
    const Value& schedule() const { return _schedule; }       // of the current match

    qint64 progressOf(const Match& match) const;
    bool isOver(const Match& match) const;
    bool isDrawn(const Match& match) const; // its sides are known by now
    QString dateOf(const Match& match) const;
    std::vector<Standing> table(int group) const; // of the matches that are over, the best first

    Value team(int seat) const;         // in the form of `cast/teams`; "user/league/tid=…" is its whole club
    Value lender(int seat) const;       // the team of the cast whose squad it has
    static int seatOfGuest(qint64 tid); // -1 for any other

private:
    void begin(const std::function<Value(const QString&)>& read);
    void playGroup(int group);
    int playTie(int round, int place, int first, int second);
    Match& play(int round, int place, int day, int home, int away);

    Value _teams;
    Value _guests;
    Value _schedule;
    int _today = 0;
    std::vector<Match> _matches;
};
