// The pitch layer: the ground with the 22 players and the ball, in the units of the match files. The camera moves it.
#pragma once

#include "classes/movie/view/FieldGround.h"
#include "classes/movie/view/Player.h"

class Pitch : public Clip {
public:
    void init(double scale, Picture* ground); // so many stage units make one of its own, while nobody zooms
    void addTeam(int team, const SharedKit& players, const SharedKit& keeper);
    void kickOff() { _ground->finish(); }
    void updatePlay(const PlayInfo& play);
    void markHolder(qint64 iid); // of the ball
    void pause();
    void bulgeNet();           // behind the ball
    void setZoom(double zoom); // that its parent adds: the camera keeps its middle, and keeps to the ground
    bool fixMode();            // shows the whole field, or follows the camera again

    bool isBallAtRightEnd() const;
    Player& player(int team, int slot) const { return *_players[size_t(team * Config::PLAYER_NUM + slot)]; }
    Player* find(qint64 iid) const; // none if he doesn't play

private:
    void addObject(Clip* object);
    void scaleObjects();
    void scaleNames();
    void placeCamera();
    void placeBall(const PlayInfo& play);
    const Player* usersPlayer() const; // none if he doesn't play
    void sortFieldObject(const Player* users);

    Part<FieldGround> _ground{this, "ground"};

    std::vector<Ref<Player>> _players; // the left side's, then the right side's
    Ref<Clip> _ball;
    Ref<Clip> _ballShadow;
    Clip* _ballPattern = nullptr;
    std::vector<Clip*> _objects; // all that stands on the ground, the farthest first
    double _scale = 1;
    double _zoom = 1;
    QPointF _camera;
    bool _wholeField = false;
};
