// Shows a player's individual tactic. The user can swipe through all tactics, and set one with its rate. Drawn around
// (0, 0).
//
//     _page.open<StrategyScreen>({.replaces = {_main}}).init(teamStrategy, _page.ready(), _page.back(), iid);
#pragma once

#include "qn/ui/SlideBar.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

struct StrategyMode {
    const char* readCommand;
    const char* writeCommand;
    bool closes = false; // the user leaves by a close button, not by a return button
};

// For the players of the user's club, in the ground and in the training alike.
inline constexpr StrategyMode teamStrategy{
    .readCommand = "readTeamPlayerTactics",
    .writeCommand = "writeTeamPlayerTactics",
};

class StrategyScreen : public Screen {
public:
    // Without `iid` it is the user's own player. `changeStrategy` takes the name of each tactic that has been set.
    void init(const StrategyMode& mode, Handler<> onReady, Handler<> onReturn, std::optional<qint64> iid = {},
        Handler<const QString&> changeStrategy = {});

private:
    Value playerArgs() const;
    void onSuccessRead(const Value& reply);
    std::optional<int> placeInForce(const Value& reply) const;
    void showInForce(const Value& tactic);
    void onLoadInForce();
    void makePage(int i, Container* page);
    void loadPicture(int i, const Handler<>& next);
    void showControls();
    bool canChange() const;
    void onTapChangeBtn();
    void onSuccessWrite(const Value& tactic);
    void changeInForce(const Value& tactic);
    void readInForce();
    void onSuccessReadInForce(const Value& reply);

    Part<> _card{this, "card"}; // of the tactic in force
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _descriptionTxt{this, "descriptionTxt"};
    Part<> _mbox{this, "mbox"};
    Part<> _mc{this, "mc"};
    Part<> _noChoice{this, "noChoice"};
    Part<> _noRate{this, "noRate"};
    Part<> _leftBtn{this, "leftBtn"};
    Part<> _rightBtn{this, "rightBtn"};
    Part<SlideBar> _slideBar{this, "slideBar"};
    Part<ButtonMotion> _changeBtn{this, "changeBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(_mc, _leftBtn, _rightBtn);

    StrategyMode _mode{};
    std::optional<qint64> _iid;
    Handler<> _onReady;
    Handler<const QString&> _changeStrategy;
    Value _tactics;
    Value _inForce;             // the `bid` of the tactic in force
    bool _loadsInForce = false; // its picture is loading
    Handler<> _loadPages;       // runs when that picture has loaded
};
