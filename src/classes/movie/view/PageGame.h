// The field view of one half: the pitch in the match window, the score bar, the ball holder, telops and cut-ins.
// It draws the records that it is handed. Until init(), it gets no call but scaleField() and fixMode().
#pragma once

#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class PageGame : public Screen {
public:
    // Score, emblems, kits and the 22 figures. The pitch stays hidden until the kick-off.
    void init(const MovieTeamsInfo& info, const Ref<MovieTeamPlayerAvatarInfo>& avatars, bool isFirst);
    void kickOff(); // shows the pitch, with the kick-off's telop
    void updatePlay(const PlayInfo& play);
    void updatePlayer(const Sides<Eleven<QString>>& names);
    void updateScore(const Sides<int>& score);
    void updateBallInfo(const BallInfo& holder);
    void updatePlayerAction(const ActionInfo& action); // with its sound
    void showMinute(int minute);
    void showTelop(const QString& symbol); // "text_goal", "text_corner"…
    void showCurtain();
    void initPKScore(); // the shoot-out's title, and its board empty
    void updatePKScore(const Sides<std::vector<Kick>>& kicks);
    void scaleField(double difference);
    void fixMode();
};
