// One half of a match, from the presentation and the kick-off to the result board. It reads the half's records at the
// pace of the match clock, and hands each to the part that shows it.
#pragma once

#include "classes/movie/controller/CommentController.h"
#include "classes/movie/controller/GameIntroController.h"
#include "classes/movie/controller/GameResultController.h"
#include "classes/movie/controller/InterludeController.h"
#include "classes/movie/controller/PlaybackPace.h"
#include "classes/movie/model/MovieInfo.h"
#include "classes/movie/view/GameCommentSender.h"
#include "classes/movie/view/GameCommentator.h"
#include "classes/movie/view/PageGame.h"

class PageGameController : public Screen {
public:
    struct Setup {
        Match match;
        MovieInfo records;
        bool isFirst = true;
        int speed = 1; // or 2
        Ref<MovieTeamPlayerAvatarInfo> avatars;
        Ref<MovieCommentInfo> comments;
        std::shared_ptr<FieldArt> fieldArt = std::make_shared<FieldArt>();

        Handler<int> onSpeed; // the user has changed it
        Handler<const MovieTeamsInfo&, bool> onTeams;
        Handler<const ResultInfo&, const MovieTeamsInfo&> onEnd; // the result board has gone
        Handler<> onClose;
    };

    [[nodiscard]] bool init(Setup setup); // false: the records name no teams, so there is nothing to show

private:
    enum class Reading { GoesOn, Ends }; // whether more records are read in this frame of the display

    bool readTeams();
    void wireButtons();
    void onTapSpeed();
    void showSpeed();
    void onTapFix();

    void phase1Intro();
    void phase2Kickoff();
    void phase3GameEnd(const ResultInfo& result);
    void phase4GameResult();

    void startLoop();
    void stopLoop();
    void onInterludeEnd();
    void loop();
    Reading play(const MovieRecord& record);
    Reading dispatch(const MovieRecord& record);
    void replacePlayer(const ReplacePlayerInfo& change);
    Reading discontinue();
    void show(const MovieRecord& record);
    void showGoal(const Sides<int>& score);
    void setupStrategy(const StrategyInfo& change);

    Part<PageGame> _page{this, "page"};
    Part<GameCommentator> _commentator{this, "commentator"};
    Part<CommentController> _comments{this, "page.gameWindowBase.comments"};
    Part<InterludeController> _interlude{this, "window.interlude"};
    Part<GameIntroController> _intro{this, "window.intro"};
    Part<> _leftStrategyBase{this, "window.leftStrategyBase"};
    Part<> _rightStrategyBase{this, "window.rightStrategyBase"};
    Part<> _resultBase{this, "window.resultBase"};
    Part<GameCommentSender> _commentMC{this, "commentMC"};

    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    Part<ButtonMotion> _teamBtn{this, "teamBtn"};
    Part<ButtonMotion> _speedMC{this, "speedMC"};
    Part<> _speed2{this, "speedMC.speed2"}; // the button's face while it is off
    Part<ButtonMotion> _plus{this, "plus"};
    Part<ButtonMotion> _minus{this, "minus"};
    Part<ButtonMotion> _fix{this, "fix"};
    Part<> _fixOff{this, "fix.off"};

    Setup _setup;
    std::optional<MovieTeamsInfo> _teamsInfo;
    ShootOutInfo _shootOut;
    std::optional<ResultInfo> _result;
    PlaybackPace _pace;
    Seconds _kickOffTime{0};
};
