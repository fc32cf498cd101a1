// Which scene is on show. Leads from one to the next, to another club's ground and back, and lays the two overlay
// scenes over everything.
#pragma once

#include "runtime/Library.h"
#include "social/SceneModule.h"
#include "social/ScreenServices.h"

class SceneNavigator : public Object {
public:
    enum ReturnFlag {
        Plain = 0,  // the scene on show is removed
        Park = 1,   // it is kept as it is, out of sight
        Return = 2, // back to the one that was parked
    };

    explicit SceneNavigator(const Ref<ScreenServices>& screen) : _screen(screen) {}

    // Every loaded scene by its key. Filled by the shell.
    QHash<QString, Ref<SceneModule>> sceneAry;
    Ref<Container> sceneBox; // holds the scene on show
    Ref<Container> root;     // stays visible while a scene is parked

    QString preScene;          // the parked scene, as the screen that parks it names it
    Handler<> returnSceneInit; // puts its screen back in order on return; runs once

    const QString& currentScene() const { return _currentScene; }
    const QString& currentStageScene() const { return _currentStageScene; }

    // The club whose ground the scene "ground" shows; 0: the user's own. Set it right before a move to another's: a
    // move that does not say otherwise leads home. From one visited club to the next, the parked scene waits on.
    qint64 ctid() const { return _ctid; }
    void setCtid(qint64 club);

    // To an unknown scene: nothing happens. A scene that moves on from its own init is entered to the end first; one
    // that is being left has no say any more.
    void moveScene(QString scene, int returnFlag = Plain);
    void endVisit(); // back to the parked scene; without one, home
    void leave();    // the scene on show, the parked one and an overlay, for good

    // One overlay at a time. Its remove() ends with SocialInfo::removeMovieEvent: the opener may show it again at once.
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
    Handler<> _nextMove; // asked for by the scene that is being entered
};
