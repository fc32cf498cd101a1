// The base of the champions cup's pages: reads a page's data before the page is shown, and sets up buttons of matches.
//
//     read(host, "readChampionsCupTop");             // in init(); calls build() with the reply
//     offerMatch(*this, "", _final, _final, onSeen); // in build()
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/league/FixtureRow.h"
#include "qn/util/LoadChain.h"

class CupChampPage : public Screen {
public:
    struct Host {
        Handler<> onReady;
        Handler<const Value&> updateChampionsCupTime = {};
    };

    // Sets up `result…Btn`, `movie…Btn` and `data…Btn` of the clip, with `number` in their names. `draw` is the match
    // itself, or the first of its two legs: the buttons are hidden until both of its clubs are known. `onSeen` runs
    // when the user has seen the result: only then may the score be shown.
    void offerMatch(const Clip& clip, const QString& number, const Value& match, const Value& draw,
        const Handler<>& onSeen, TapLimit limit = {});

    // Shows a side of a match in `name…Txt`, `rank…Txt` and `box…` of the clip. The emblems are loaded one after
    // another.
    void showSide(const Clip& clip, const QString& number, const Value& side, QSizeF emblemSize);

protected:
    void read(const Host& host, const QString& command, Value args = Value::record());
    virtual void build(const Value&) {} // the page is on the display by then

private:
    void onSuccessRead(const Value& reply);
    void openResult(const Value& match, const Handler<>& onSeen);
    void openComparison(const Value& match);
    void loadEmblems();

    std::vector<PictureToLoad> _emblems; // still to be loaded
    bool _isLoading = false;
    Host _host;
    SubScreen _matchView{this};
};

QString partName(int part);
bool isDrawn(const Value& match); // both of its sides are known
