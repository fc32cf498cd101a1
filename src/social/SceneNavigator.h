// Switches between the scenes, visits another club's ground and returns, and shows the two overlay scenes above
// everything.
#pragma once

#include "runtime/Library.h"
#include "social/SceneModule.h"
#include "social/ScreenServices.h"

class SceneNavigator : public Object {
public:
    enum ReturnFlag {
        Plain = 0,  // removes the current scene
        Park = 1,   // hides it and keeps it as it is
        Return = 2, // shows the parked scene again
    };

    explicit SceneNavigator(const Ref<ScreenServices>& screen) : _screen(screen) {}

    // Every loaded scene by its key. SceneLoading fills it.
    QHash<QString, Ref<SceneModule>> sceneAry;
    Ref<Container> sceneBox; // holds the current scene
    Ref<Container> root;     // stays visible while a scene is parked

    QString preScene;          // the key of the parked scene, set by the screen that parks it
    Handler<> returnSceneInit; // restores the parked screen on return; runs once

    const QString& currentScene() const { return _currentScene; }
    const QString& currentStageScene() const { return _currentStageScene; }

    // The club whose ground the scene "ground" shows; 0 for the user's own. It holds for the next move only: set it
    // right before moveScene, which otherwise leads to the user's own ground. The parked scene stays parked when the
    // user goes on from one visited club to the next.
    qint64 ctid() const { return _ctid; }
    void setCtid(qint64 club);

    // Ignores an unknown scene. A move requested during `init` waits until the scene has been entered. Moves requested
    // by a scene that is being left are ignored.
    void moveScene(QString scene, int returnFlag = Plain);
    void endVisit(); // returns to the parked scene, or home if there is none
    void leave();    // removes the current scene, the parked one and an overlay

    // There is one overlay at a time. Its remove() ends with SocialInfo::removeMovieEvent, a callback that may show the
    // overlay again at once.
    void addSceneOnStage(const QString& scene);
    void removeSceneOnStage(const QString& scene);

private:
    void leaveScenes(bool park, bool keepParked);
    void removeScene(bool park);
    void addScene(const QString& scene, bool back);
    void dropParked();

    const Ref<ScreenServices> _screen;
    QString _currentScene;
    QString _currentStageScene;
    Ref<SceneModule> _parked;
    qint64 _ctid = 0;
    bool _clubChosen = false;
    bool _leaving = false;
    bool _entering = false;
    Handler<> _nextMove; // requested by the scene that is being entered
};
