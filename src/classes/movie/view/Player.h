// One of the 22 players on the pitch: the current animation, the name, and the marks that pop up above.
#pragma once

#include "classes/movie/model/MovieRecords.h"
#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/view/Kit.h"
#include "classes/movie/view/PlayerAnimation.h"
#include "runtime/TextField.h"

class Player : public Clip {
public:
    void init(int team, int slot, const SharedKit& kit);
    void setPlayer(qint64 iid, const MovieTeamPlayerAvatarInfo::Colors& colors, bool isUsers);
    void setName(const QString& name) { _nameTxt->setText(name); } // as the file shortens it
    qint64 iid() const { return _iid; }
    bool isUsers() const { return _usersMark->visible(); }

    // Names keep their size when figures get small. The smallest figures have none, except the user's player and the
    // one on the ball.
    void setSize(double size);
    void setOnBall(bool onBall);
    // Hides the name where it would cover the name of the user's player. `users` is null if they are not on the pitch.
    void makeWayFor(const Player* users);

    void updatePosition(const PlayInfo& play);
    void popUp(const QString& symbol);

    Clip* shownClip() const { return _shown; } // null before the first frame of play

private:
    int number() const { return _team * Config::PLAYER_NUM + _slot; } // among the 22
    void show(const AnimationChoice& choice);
    Clip* clipOf(GameAnimation animation);
    void showName();

    Part<> _figure{this, "player"};
    Part<> _tag{this, "tag"};
    Part<TextField> _nameTxt{this, "tag.name_mc"};
    Part<DisplayObject> _usersMark{this, "usersMark"};
    Part<> _popUpBase{this, "popUpBase"};

    int _team = 0;
    int _slot = 0;
    qint64 _iid = 0;
    SharedKit _kit;
    FigureLook _look;
    bool _isOnBall = false;
    bool _isTiny = false;
    bool _isInTheWay = false;
    std::map<GameAnimation, Ref<Clip>> _clips; // those made so far; one is on the display
    Clip* _shown = nullptr;
};
