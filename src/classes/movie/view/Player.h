// One of the 22 on the pitch: the loop that it shows, its name, and the marks that pop up over it.
#pragma once

#include "classes/movie/model/MovieRecords.h"
#include "classes/movie/view/Kit.h"
#include "classes/movie/view/PlayerAnimation.h"
#include "runtime/TextField.h"

class Player : public Clip {
public:
    void init(int team, int slot, const Kit& kit);
    void setPlayerName(const QString& name) { _nameTxt->setText(name); }
    void updatePosition(const PlayInfo& play);
    void popUp(const QString& symbol);

    Clip* shownClip() const { return _shown; } // none before the first frame of play

private:
    void show(const AnimationChoice& choice);

    Part<> _figure{this, "player"};
    Part<TextField> _nameTxt{this, "name_mc"};
    Part<> _popUpBase{this, "popUpBase"};

    int _team = 0;
    int _slot = 0;
    std::vector<Ref<Clip>> _clips; // only the one that is shown is on the display
    Clip* _shown = nullptr;
};
