// The sheet of a match that is over, as the server tells it.
//
//     inline constexpr ResultMode gameResult{.command = "readGalaxyLeagueResult"};
//
//     _view.open<MatchResultView>({.place = SubScreen::Stage})
//         .init(gameResult, {{"mid", mid}}, _view.ready(), _view.back());
//
// A read that fails closes it.
#pragma once

#include "classes/common/result/MatchSheet.h"

// What differs between the scenes that show results.
struct ResultMode {
    const char* command;
    bool showsOwnPositions = false;  // of the players, in place of their slots'
    std::optional<int> ownSide = {}; // where its emblem doesn't tell
};

class MatchResultView : public MatchSheet {
public:
    void init(const ResultMode& mode, Value args, Handler<> onReady, Handler<> onClose); // `args` name the match

private:
    void onSuccessRead(const Value& result);
    Side sideOf(const Value& team) const;

    ResultMode _mode = {};
    Handler<> _onReady;
};
