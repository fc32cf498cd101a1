// The pitch layer: the ground with the 22 players and the ball, in the units of the match files. The camera moves it.
#pragma once

#include "classes/movie/view/FieldGround.h"
#include "classes/movie/view/Player.h"

class Pitch : public Clip {
public:
    void init(double scale, Picture* ground); // `scale`: the size of one of its units on the stage, without zoom
    void addTeam(int team, const SharedKit& players, const SharedKit& keeper);
    void kickOff() { _ground->finish(); }
    void updatePlay(const PlayInfo& play);
    void markHolder(qint64 iid); // of the ball
    void pause();
    void bulgeNet();           // behind the ball
    void setZoom(double zoom); // applied by the parent: the camera keeps its centre, and stays on the ground
    bool fixMode();            // toggles the view of the whole field; true if it is on

    bool isBallAtRightEnd() const;
    Player& player(int team, int slot) const { return *_players[size_t(team * Config::PLAYER_NUM + slot)]; }
    Player* find(qint64 iid) const; // null if not on the pitch

private:
    void addObject(Clip* object);
    void scaleObjects();
    void scaleNames();
    void placeCamera();
    void placeBall(const PlayInfo& play);
    const Player* usersPlayer() const; // null if not on the pitch
    void sortFieldObject(const Player* users);

    Part<FieldGround> _ground{this, "ground"};

    std::vector<Ref<Player>> _players; // the left side's, then the right side's
    Ref<Clip> _ball;
    Ref<Clip> _ballShadow;
    Clip* _ballPattern = nullptr;
    std::vector<Clip*> _objects; // everything on the ground, the farthest first
    double _scale = 1;
    double _zoom = 1;
    QPointF _camera;
    bool _wholeField = false;
};
