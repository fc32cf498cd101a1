// How a match went: score, statistics, goals, the man of the match and both elevens with their ratings.
//
//     inline constexpr ResultMode gameResult{.command = "DOZID.readGalaxyLeagueResult"};
//
//     _view.open<MatchResultView>({.place = SubScreen::Dimmed, .onBack = {this, &Fixtures::addAdBanner}})
//         .init(gameResult, {{"mid", mid}}, _view.ready(), _view.back());
//
// It takes its host's ad banner away, and shows its own. A read that fails closes it.
#pragma once

#include "base/Value.h"
#include "button/ButtonMotion.h"
#include "social/Screen.h"

// What differs between the scenes that show results.
struct ResultMode {
    const char* command;
    bool showsOwnPositions = false; // of the players, in place of their slots'
};

class MatchResultView : public Screen {
public:
    void init(const ResultMode& mode, Value args, Handler<> onReady, Handler<> onClose); // `args` name the match
    void remove() override;

private:
    void onSuccessRead(const Value& result);
    void config(const Value& result);
    void showSide(const QString& side, const Value& team);
    void showEleven(const Clip& list, const Value& team) const;

    Part<TextField> _momTxt{this, "momTxt"};
    Parts<> _goals{this, "g"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    ResultMode _mode = {};
    Handler<> _onReady;
};
