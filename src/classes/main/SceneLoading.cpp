#include "classes/main/SceneLoading.h"

#include "platform/Platform.h"
#include "runtime/Runtime.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

#include <QElapsedTimer>

// Between two frames, so that the loading indicator goes on moving.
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
        qWarning("%s", error.what()); // only who changes a module sees it
        return _onFault();
    }
    if (done())
        _onComplete();
    else
        after(0s, {this, &SceneLoading::loadSome});
}

// A scene's top object is the symbol "GroundMain" of the module "Ground". Other modules have none.
void SceneLoading::load(const QString& module)
{
    Runtime::instance().library.load(Platform::instance().package.filePath(module));
    if (const Ref<SceneModule> scene = create<SceneModule>(module + "Main"))
        SocialInfo::instance().scenes().sceneAry.insert(SocialConfig::instance().pathAry.key(module), scene);
}
