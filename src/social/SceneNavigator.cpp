#include "social/SceneNavigator.h"

#include "runtime/Runtime.h"

void SceneNavigator::setCtid(qint64 club)
{
    _ctid = club;
    _clubChosen = true;
}

void SceneNavigator::moveScene(const QString& scene, int returnFlag)
{
    if (!sceneAry.contains(scene))
        return;
    const Ref<Object> alive(this);
    const bool back = returnFlag == Return && _parked && _parked == sceneAry[scene];
    if (!std::exchange(_clubChosen, false))
        _ctid = 0;
    if (!_currentStageScene.isEmpty())
        removeSceneOnStage(_currentStageScene);
    if (!back)
        dropParked();
    if (returnFlag != Park && !back) {
        preScene.clear();
        returnSceneInit = {};
    }
    removeScene(returnFlag == Park);
    addScene(scene, back);
}

void SceneNavigator::leave()
{
    if (!_currentStageScene.isEmpty())
        removeSceneOnStage(_currentStageScene);
    dropParked();
    removeScene(false);
    _ctid = 0;
    _clubChosen = false;
    preScene.clear();
    returnSceneInit = {};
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
    if (!back) {
        entered->init();
        return;
    }
    _parked = nullptr;
    Runtime::instance().stage->bringBack();
    const Handler<> restore = returnSceneInit;
    restore();
    returnSceneInit = {};
}

// The visit has ended another way than back to the parked scene: that one is left now.
void SceneNavigator::dropParked()
{
    const Ref<SceneModule> scene = std::exchange(_parked, nullptr);
    if (!scene)
        return;
    scene->remove();
    Runtime::instance().stage->bringBack();
}

void SceneNavigator::addSceneOnStage(const QString& scene)
{
    const Ref<SceneModule> overlay = sceneAry.value(scene);
    if (!overlay)
        return;
    _currentStageScene = scene;
    Runtime::instance().stage->addChild(overlay);
    overlay->init();
}

void SceneNavigator::removeSceneOnStage(const QString& scene)
{
    const Ref<SceneModule> overlay = sceneAry.value(scene);
    if (!overlay)
        return;
    _currentStageScene.clear();
    overlay->remove();
    overlay->removeFromParent();
}
