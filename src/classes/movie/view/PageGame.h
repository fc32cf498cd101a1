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
    void pause(); // the pitch stands still and darkens, for what is shown over it
    void resume();
    void updatePlayer(const Sides<Eleven<QString>>& names);
    void replacePlayer(const ReplacePlayerInfo& change); // with the next resume(), which nobody sees
    void updateScore(const Sides<int>& score);
    void showGoal(const Sides<int>& score);
    void updateBallInfo(const BallInfo& holder);
    void updatePlayerAction(const ActionInfo& action); // with its sound
    void showMinute(int minute);
    void showTelop(const QString& symbol); // "text_goal", "text_corner"…
    void showCurtain();
    void holdCurtain(); // closes it, until it is shown, for what comes over it
    void initPKScore(); // the shoot-out's title, and its board empty
    void updatePKScore(const ShootOutInfo& shootOut);
    void removePKScore(); // the result tells it
    void scaleField(double difference);
    bool fixMode(); // shows the whole field, where nobody zooms, or follows the camera again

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
    std::vector<ReplacePlayerInfo> _changes; // of players, until the next break
    Ref<Clip> _heldCurtain;
    std::vector<Ref<DisplayObject>> _undrawn; // of what the kick-off will show
    int _minute = -1;                         // on the clock
};
