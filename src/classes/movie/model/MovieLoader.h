// Finds and fetches the file of one half. A slow download goes on as long as data arrives. Dropping the loader cancels
// it without a callback.
//
//     _loader = make<MovieLoader>();
//     _loader->load(matchFileAddress(reply["movie_info"], match, 1), {this, &MovieMain::onFirstHalf});
#pragma once

#include "classes/common/match/MatchViewer.h"
#include "classes/movie/model/MovieInfo.h"
#include "platform/Http.h"

// The address of half 1 or 2, on the first file server that serves the match's league. Empty if there is none.
QUrl matchFileAddress(const Value& servers, const Match& match, int half);

class MovieLoader : public Object {
public:
    using Done = Handler<const std::optional<MovieInfo>&>; // none: the file can't be loaded

    void load(const QUrl& address, const Done& onDone);
    bool isUnplayed() const { return _isUnplayed; } // the server has no such file yet

private:
    void onAnswer(const HttpAnswer& answer);

    Done _onDone;
    Ref<HttpRequest> _request;
    bool _isUnplayed = false;
};
