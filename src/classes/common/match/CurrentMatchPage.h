// Base of the pages that show the current match of the user's club, in any competition: the scoreboard with its
// buttons, and the `secretary`, who reports the progress. The score stays hidden until the user has watched the match.
//
//     setMatch(reply);
//     onReady();
//     showMatch(*this, progressOf(reply));
#pragma once

#include "base/MatchProgress.h"
#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/match/MatchViewer.h"

struct CurrentMatchMode {
    const char* cheerCommand;
    const char* announcement; // what the secretary says first about the starting members
    const char* resultsPage;  // where the result is found later
};

class CurrentMatchPage : public Screen {
protected:
    explicit CurrentMatchPage(const CurrentMatchMode& mode);

    // `board` holds the scoreboard's parts. The page must be on the display already, or the secretary does not speak.
    void showMatch(const Clip& board, MatchProgress progress);
    virtual Match movie() const = 0;
    virtual void returnFromMovie();

    void setMatch(const Value& reply) { _match = reply; }
    const Value& match() const { return _match; }
    const Value& home() const { return _match["teams"][0]; }
    const Value& away() const { return _match["teams"][1]; }
    bool isAtHome() const { return home()["tid"].integer() == _match["my_tid"].integer(); }

    Part<ChatterCharacter> _secretary{this, "secretary"};

private:
    const Value& opponent() const { return isAtHome() ? away() : home(); }
    void showPhase(MatchProgress progress);
    void showScore(const QString& home, const QString& away);
    void onTapMovieBtn(MatchProgress progress);
    void onTapAidBtn();

    const CurrentMatchMode _mode;
    const Clip* _board = nullptr; // the page itself, or a part of it
    SubScreen _cheer{this};
    Value _match;
};
