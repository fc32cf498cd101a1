// Finds and fetches the file of one half, however long it takes: only a line that stands still ends it. Dropping the
// loader ends the fetch without a word.
//
//     _loader = make<MovieLoader>();
//     _loader->load(matchFileAddress(reply["movie_info"], match, 1), {this, &MovieMain::onFirstHalf});
#pragma once

#include "classes/common/match/MatchViewer.h"
#include "classes/movie/model/MovieInfo.h"
#include "platform/Http.h"

// Of half 1 or 2, on the first of the file servers that serves the match's league. Empty when there is none.
QUrl matchFileAddress(const Value& servers, const Match& match, int half);

class MovieLoader : public Object {
public:
    using Done = Handler<const std::optional<MovieInfo>&>; // none: the file can't be had

    void load(const QUrl& address, const Done& onDone);
    bool isUnplayed() const { return _isUnplayed; } // the server has no such file yet

private:
    void onAnswer(const HttpAnswer& answer);

    Done _onDone;
    Ref<HttpRequest> _request;
    bool _isUnplayed = false;
};
