// The match viewer as the other scenes know it, and the way into it.
//
//     watchMatch(Match::league(galaxy, mid), {this, &Fixtures::returnFromMovie});
#pragma once

#include "social/SceneModule.h"

struct Match {
    static constexpr qint64 noLeague = 2100001;

    static Match league(qint64 galaxyId, qint64 mid) { return {"galaxy", galaxyId, mid}; }
    static Match champions(qint64 mid) { return {"champions", noLeague, mid}; }
    static Match rays(qint64 mid, int raysType) { return {raysType == 1 ? "rays" : "rays2", noLeague, mid, raysType}; }
    static Match allstar(qint64 mid) { return {"allstar", noLeague, mid}; }

    QString movieType;
    qint64 galaxyId = noLeague;
    qint64 mid = 0;
    int raysType = 1;
    bool isOver = true; // both halves must be there
};

// The top object of the scene "movie".
class MatchViewer : public SceneModule {
public:
    enum class Outcome { Seen, NotSeen, NotToBeHad };

    void setMovieInfo(const Match& match) { _match = match; }
    Outcome outcome() const { return _outcome; } // of the last viewing

protected:
    const Match& match() const { return _match; }
    void setOutcome(Outcome outcome) { _outcome = outcome; }

private:
    Match _match;
    Outcome _outcome = Outcome::Seen;
};

enum class MovieQuestion { League, Event }; // the prediction event words it differently

// Asks whether to download the match, then lays the viewer over everything. `onSeen` runs once, when the viewer has
// closed, unless the user saw nothing of the match or could not see all of it: then its score stays hidden. If its
// screen is gone by the time of the answer, nothing opens.
void watchMatch(const Match& match, const Handler<>& onSeen, MovieQuestion question = MovieQuestion::League);
