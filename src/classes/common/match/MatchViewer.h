// Opens the match viewer from any other scene.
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
    bool isOver = true; // if so, both halves must be available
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

enum class MovieQuestion { League, Event }; // the prediction event has its own wording

// Asks whether to download the match, then opens the viewer over everything. `onSeen` runs once, when the viewer has
// closed. It doesn't run if the match did not start or could not be shown in full: then the score stays hidden. If the
// calling screen is gone when the user answers, nothing opens.
void watchMatch(const Match& match, const Handler<>& onSeen, MovieQuestion question = MovieQuestion::League);
