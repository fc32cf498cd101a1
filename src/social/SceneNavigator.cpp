#include "social/SceneNavigator.h"

#include "config/Scene.h"
#include "runtime/FreshImage.h"
#include "runtime/Runtime.h"

// The display keeps the pictures of the old scene until the next one has been drawn.
static constexpr Seconds untilPicturesAreGone = 0.5s;

void SceneNavigator::setCtid(qint64 club)
{
    _ctid = club;
    _clubChosen = true;
}

void SceneNavigator::moveScene(QString scene, int returnFlag)
{
    if (_leaving || !sceneAry.contains(scene))
        return;
    if (_entering) {
        _nextMove = {this, [=, this] { moveScene(scene, returnFlag); }};
        return;
    }
    const Ref<Object> alive(this);
    const bool back = returnFlag == Return && _parked && _parked == sceneAry[scene];
    const bool park = returnFlag == Park && scene != _currentScene;       // the same scene can't be parked and entered
    const bool onward = _parked && _clubChosen && scene == _currentScene; // from one visited club to the next
    const qint64 club = _clubChosen ? _ctid : 0;
    const Ref<Picture> still = _screen->still();
    leaveScenes(park, back || onward);
    _ctid = club;
    _clubChosen = false;
    _screen->stopLoading(); // the screen that has shown it is gone

    _entering = true;
    addScene(scene, back);
    _entering = false;
    _screen->layOver(still);
    std::exchange(_nextMove, {})();
}

void SceneNavigator::endVisit()
{
    moveScene(preScene.isEmpty() ? Scene::ground : preScene, Return);
}

void SceneNavigator::leave()
{
    leaveScenes(false, false);
    _ctid = 0;
    _clubChosen = false;
    _nextMove = {};
}

void SceneNavigator::leaveScenes(bool park, bool keepParked)
{
    _leaving = true;
    removeSceneOnStage(_currentStageScene);
    if (!keepParked)
        dropParked();
    removeScene(park);
    _leaving = false;
    after(untilPicturesAreGone, {this, [] { releaseIdlePictures(); }});
    if (!park && !keepParked) {
        preScene.clear();
        returnSceneInit = {};
    }
}

void SceneNavigator::removeScene(bool park)
{
    const Ref<SceneModule> scene = sceneAry.value(_currentScene);
    if (!scene)
        return;
    if (park) {
        _parked = scene;
        Runtime::instance().stage->putAside(root);
    } else {
        scene->remove();
    }
    scene->removeFromParent();
    _currentScene.clear();
}

void SceneNavigator::addScene(const QString& scene, bool back)
{
    const Ref<SceneModule> entered = sceneAry[scene];
    _currentScene = scene;
    sceneBox->addChild(entered);
    if (!back)
        return entered->init();
    _parked = nullptr;
    Runtime::instance().stage->bringBack();
    const Handler<> restore = returnSceneInit;
    restore();
    preScene.clear();
    returnSceneInit = {};
}

// Removes the parked scene: the visit has ended without returning to it.
void SceneNavigator::dropParked()
{
    const Ref<SceneModule> scene = std::exchange(_parked, nullptr);
    if (!scene)
        return;
    sceneBox->addChild(scene); // remove() expects its scene on the display
    scene->remove();
    scene->removeFromParent();
    Runtime::instance().stage->bringBack();
}

void SceneNavigator::addSceneOnStage(const QString& scene)
{
    const Ref<SceneModule> overlay = sceneAry.value(scene);
    if (_leaving || !overlay || !_currentStageScene.isEmpty())
        return;
    const Ref<Picture> still = _screen->still();
    _currentStageScene = scene;
    Runtime::instance().stage->addChild(overlay);
    overlay->init();
    _screen->layOver(still);
}

void SceneNavigator::removeSceneOnStage(const QString& scene)
{
    if (scene.isEmpty() || scene != _currentStageScene)
        return;
    const Ref<SceneModule> overlay = sceneAry[scene];
    _currentStageScene.clear();
    _screen->stopLoading(); // before remove(): the callback there may show the indicator again
    overlay->remove();
    if (sceneAry.value(_currentStageScene) != overlay) // otherwise the callback has shown it again
        overlay->removeFromParent();
}
