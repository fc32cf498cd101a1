// The root of everything on the display. Holds the current scene and the menu bar, and leads from the launch to the
// title, into the game and back to the title.
#pragma once

#include "classes/main/FrameClock.h"
#include "classes/main/GameStart.h"
#include "classes/main/SceneLoading.h"
#include "classes/main/SoundPreload.h"
#include "classes/main/TitleScreen.h"

class SoccerMain : public Clip {
public:
    // Reads what every screen needs and puts the root on the display. Throws ModuleError when the installation is
    // broken.
    static Ref<SoccerMain> launch();

    bool showsTitle() const { return _title; }

private:
    void start();
    void startMeasurement() const;
    void openUserTable();
    void onSuccessOpenTable(const Value& row);
    void onFaultOpenTable();
    void beginAnew();
    void showTitle();
    void onStartLoadScene(bool newAccount);
    void onFaultLoadScene();
    void onMoveFirstScene();
    void startGame();
    void returnTitle();
    void onOrientationChange();
    void pauseTune();
    void resumeTune();

    Part<> _menuBox{this, "menuBox"};
    Part<> _sceneBox{this, "sceneBox"};
    const Ref<FrameClock> _clock = make<FrameClock>();
    const Ref<SceneLoading> _scenes = make<SceneLoading>();
    Ref<GameStart> _gameStart;
    Ref<SoundPreload> _sounds;
    Ref<TitleScreen> _title;
    QString _preSound; // the tune that played when the app was left
};
