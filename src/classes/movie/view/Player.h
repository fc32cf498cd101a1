// One of the 22 on the pitch: the loop that it shows, its name, and the marks that pop up over it.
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

    // Small figures have names as large as ever. The smallest have none but for the user's own and the one on the ball.
    void setSize(double size);
    void setOnBall(bool onBall);
    void makeWayFor(const Player* users); // no name lies on the user's own, if he plays

    void updatePosition(const PlayInfo& play);
    void popUp(const QString& symbol);

    Clip* shownClip() const { return _shown; } // none before the first frame of play

private:
    int number() const { return _team * Config::PLAYER_NUM + _slot; } // among all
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
