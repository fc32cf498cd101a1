#include "classes/main/SceneLoading.h"

#include "base/Trace.h"
#include "config/SocialConfig.h"
#include "platform/Platform.h"
#include "runtime/Runtime.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

#include <QElapsedTimer>

namespace {

// Between two frames, so that the loading indicator goes on moving.
constexpr qint64 longestTurn = 20; // ms

const QString families = "Families"; // the module of what several scenes show
const QString first = Scene::allstar;
const QString last = Scene::training;

QStringList keysInOrder()
{
    QStringList keys = SocialConfig::instance().pathAry.keys();
    keys.removeAll(first);
    keys.removeAll(last);
    keys.prepend(first);
    keys.append(last);
    return keys;
}

void loadModule(const QString& module)
{
    Runtime::instance().library.load(Platform::instance().package.filePath(module));
}

} // namespace

void SceneLoading::start(Handler<> onComplete, Handler<> onFault)
{
    _onComplete = std::move(onComplete);
    _onFault = std::move(onFault);
    if (_keyAry.isEmpty())
        _keyAry = keysInOrder();
    after(0s, {this, &SceneLoading::loadSome});
}

void SceneLoading::loadSome()
{
    QElapsedTimer time;
    time.start();
    try {
        if (!_hasFamilies)
            loadModule(families);
        _hasFamilies = true;
        while (!_keyAry.isEmpty() && time.elapsed() < longestTurn) {
            load(_keyAry.first());
            _keyAry.removeFirst();
        }
    } catch (const std::exception& error) {
        trace(QString::fromUtf8(error.what()));
        _onFault();
        return;
    }
    _done = _keyAry.isEmpty();
    if (_done)
        _onComplete();
    else
        after(0s, {this, &SceneLoading::loadSome});
}

// A scene's top object is the symbol "GroundMain" of the module "Ground". Character modules have none.
void SceneLoading::load(const QString& key) const
{
    const QString module = SocialConfig::instance().pathAry[key];
    loadModule(module);
    if (const Ref<SceneModule> scene = create<SceneModule>(module + "Main"))
        SocialInfo::instance().scenes().sceneAry.insert(key, scene);
}
