// The sheet of a finished match, read from the server.
//
//     inline constexpr ResultMode gameResult{.command = "readGalaxyLeagueResult"};
//
//     _view.open<MatchResultView>({.place = SubScreen::Stage})
//         .init(gameResult, {{"mid", mid}}, _view.ready(), _view.back());
//
// If the read fails, the sheet closes.
#pragma once

#include "classes/common/result/MatchSheet.h"

// What differs between the scenes that show results.
struct ResultMode {
    const char* command;
    bool showsOwnPositions = false;  // the players' own instead of their slots'
    std::optional<int> ownSide = {}; // index of the user's side, if no emblem identifies it
};

class MatchResultView : public MatchSheet {
public:
    void init(const ResultMode& mode, Value args, Handler<> onReady, Handler<> onClose); // `args` identify the match

private:
    void onSuccessRead(const Value& result);
    Side sideOf(const Value& team) const;

    ResultMode _mode = {};
    Handler<> _onReady;
};
