// Base of the three pages of the league board. A page stays as it is until a read has succeeded.
//
//     read("readGalaxyLeagueRanking", {this, &LeagueRank::onSuccessRead}, {{"galaxy_id", _view.galaxy}}); // in start
#pragma once

#include "classes/common/league/LeagueView.h"
#include "qn/ui/RowList.h"

class LeaguePage : public Screen {
public:
    // `onFault` runs if the first read fails.
    void init(const LeagueView& view, Handler<> onReady, Handler<> onFault);

    const LeagueView& view() const { return _view; }

protected:
    virtual void start() = 0; // sends the first read

    // Sends a read for the week of the view. The page is ready when the first reply has been handled.
    void read(const QString& command, const Handler<const Value&>& onSuccess, Value args);

    void showSection(int section);

    static void showEmblem(Container* holder, const Value& owner, const Handler<>& next);

    LeagueView _view;
    Part<RowList> _box{this, "box"};

private:
    Part<> _sectionBox{this, "sectionBox"};

    Handler<> _onReady;
    Handler<> _onFault;
};
