#include "classes/main/SceneLoading.h"

#include "platform/Platform.h"
#include "runtime/Runtime.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

#include <QElapsedTimer>

// The loading time between two frames, short enough for the loading indicator to keep moving.
constexpr qint64 longestTurn = 20; // ms

void SceneLoading::start(Handler<> onComplete, Handler<> onFault)
{
    _onComplete = std::move(onComplete);
    _onFault = std::move(onFault);
    after(0s, {this, &SceneLoading::loadSome});
}

void SceneLoading::loadSome()
{
    QElapsedTimer time;
    time.start();
    try {
        while (!done() && time.elapsed() < longestTurn) {
            load(_modules.first());
            _modules.removeFirst();
        }
    } catch (const std::exception& error) {
        qWarning("%s", error.what()); // only a developer who changes a module sees this
        return _onFault();
    }
    if (done())
        _onComplete();
    else
        after(0s, {this, &SceneLoading::loadSome});
}

// The top object of a scene is named like its module: "GroundMain" in "Ground". Other modules have none.
void SceneLoading::load(const QString& module)
{
    Runtime::instance().library.load(Platform::instance().package.filePath(module));
    if (const Ref<SceneModule> scene = create<SceneModule>(module + "Main"))
        SocialInfo::instance().scenes().sceneAry.insert(SocialConfig::instance().pathAry.key(module), scene);
}
