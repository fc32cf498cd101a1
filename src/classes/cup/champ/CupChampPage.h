// What the pages of the champions cup share: the read that brings them on show, and the buttons of their matches.
//
//     void CupChampTop::init(const Host& host) { read(host, "readChampionsCupTop"); }
//     void CupChampTop::build(const Value& reply) { offerMatch(*this, "", reply["final"][0][0], onSeen); }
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

    // Sets up `result…Btn`, `movie…Btn` and `data…Btn` of the clip, with `number` in their names, unless the match is
    // not drawn yet: its clubs are those of `draw`, of two legs the first. `onSeen` runs when the user has seen how it
    // went: only then may its score be shown.
    void offerMatch(const Clip& clip, const QString& number, const Value& match, const Value& draw,
        const Handler<>& onSeen, TapLimit limit = {});

    // A side of a match, in `name…Txt`, `rank…Txt` and `box…` of the clip. The emblems come one after another.
    void showSide(const Clip& clip, const QString& number, const Value& side, QSizeF emblemSize);

protected:
    void read(const Host& host, const QString& command, Value args = Value::record());
    virtual void build(const Value&) {} // the page is on the display by then

private:
    void onSuccessRead(const Value& reply);
    void openResult(const Value& match, const Handler<>& onSeen);
    void openComparison(const Value& match);
    void loadEmblems();

    std::vector<PictureToLoad> _emblems; // that wait for their turn
    bool _isLoading = false;
    Host _host;
    SubScreen _matchView{this};
};

QString partName(int part);
bool isDrawn(const Value& match); // both of its sides are known
