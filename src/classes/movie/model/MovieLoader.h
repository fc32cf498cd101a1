// Finds and fetches the file of one half. Dropping the loader ends the fetch without a word.
//
//     _loader = make<MovieLoader>();
//     _loader->load(matchFileAddress(reply["movie_info"], match, 1), {this, &MovieMain::onFirstHalf});
#pragma once

#include "classes/common/match/MatchViewer.h"
#include "classes/movie/model/MovieInfo.h"
#include "platform/Http.h"
#include "runtime/Clock.h"

// Of half 1 or 2, on the first of the file servers that serves the match's league. Empty when there is none.
QUrl matchFileAddress(const Value& servers, const Match& match, int half);

class MovieLoader : public Object {
public:
    using Done = Handler<const std::optional<MovieInfo>&>; // none: the file can't be had

    static constexpr Seconds patience = 60s;

    void load(const QUrl& address, const Done& onDone);

private:
    void onAnswer(const HttpAnswer& answer);
    void onTimeout();

    Done _onDone;
    Ref<HttpRequest> _request;
};
