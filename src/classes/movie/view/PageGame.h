// The field view of one half: the pitch in the match window, the score bar, the ball holder, telops and cut-ins.
// It draws the records that it is handed.
#pragma once

#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "classes/movie/view/FieldArt.h"
#include "classes/movie/view/PKScoreBoard.h"
#include "classes/movie/view/Pitch.h"
#include "social/Screen.h"

class PageGame : public Screen {
public:
    PageGame();

    // Score, emblems, kits and the 22 figures, with a mark on the user's. The pitch stays hidden until the kick-off.
    void init(const MovieTeamsInfo& info, const Ref<MovieTeamPlayerAvatarInfo>& avatars, FieldArt& art, bool isFirst);
    void kickOff(Container* presentation); // shows the pitch; the telop goes over the presentation, which still fades
    void updatePlay(const PlayInfo& play);
    void pause(); // stops and darkens the pitch, for what is shown over it
    void resume();
    void updatePlayer(const Sides<Eleven<QString>>& names);
    void replacePlayer(const ReplacePlayerInfo& change); // takes effect at the next resume(), behind the curtain
    void updateScore(const Sides<int>& score);
    void showGoal(const Sides<int>& score);
    void updateBallInfo(const BallInfo& holder);
    void updatePlayerAction(const ActionInfo& action); // with its sound
    void showMinute(int minute);
    void showTelop(const QString& symbol); // "text_goal", "text_corner"…
    void showCurtain();
    void holdCurtain(); // closes the curtain behind an interlude, until showCurtain()
    void initPKScore(); // shows the shoot-out's title and an empty board
    void updatePKScore(const ShootOutInfo& shootOut);
    void removePKScore(); // the result board has the score
    void scaleField(double difference);
    bool fixMode(); // toggles the view of the whole field, which has no zoom; true if it is on

private:
    void setTeamAnime(int index, const MovieTeam& team, const SharedKit& kit, const SharedKit& keeperKit);
    void setPlayer(Player& player, qint64 iid);
    void drawAhead();
    void showCutIn(const QString& symbol, const ActionInfo& action);

    Part<> _window{this, "gameWindowBase"};
    Part<> _gameObjects{this, "gameWindowBase.game_objects"};
    Part<Pitch> _pitch{this, "gameWindowBase.game_objects.field_mc"};
    Part<> _curtainBase{this, "gameWindowBase.screen_mc"};
    Part<> _shade{this, "gameWindowBase.shade"};
    Part<> _fieldBase{this, "gameWindowBase.fieldBase"};

    Part<> _scoreBar{this, "scoreMC"};
    Part<TextField> _scoreTxt{this, "scoreMC.scoreTxt"};
    Part<TextField> _timeTxt{this, "scoreMC.time_txt"};
    Part<TextField> _phaseTxt{this, "scoreMC.phase_txt"};
    Part<PKScoreBoard> _pkScoreBoard{this, "pkScoreBoard"};

    Part<> _playerInfo{this, "playerInfo"};
    Part<> _holderAvatar{this, "playerInfo.avatar"};
    Part<TextField> _holderName{this, "playerInfo.nameTxt"};
    Part<> _holderPosition{this, "playerInfo.positionBase"};
    Part<> _staminaBar{this, "playerInfo.staminaBar.bar"};

    Ref<MovieTeamPlayerAvatarInfo> _avatars;
    std::vector<ReplacePlayerInfo> _changes; // substitutions, until the next break
    Ref<Clip> _heldCurtain;
    std::vector<Ref<DisplayObject>> _undrawn; // what the kick-off will show
    int _minute = -1;                         // on the clock
};
