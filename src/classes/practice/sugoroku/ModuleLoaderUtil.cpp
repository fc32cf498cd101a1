#include "classes/practice/sugoroku/ModuleLoaderUtil.h"

#include "base/Trace.h"
#include "config/SocialConfig.h"
#include "platform/Platform.h"
#include "qn/util/KeyValueStore.h"
#include "runtime/ForeignModule.h"
#include "runtime/Library.h"

void ModuleLoaderUtil::loadurl(const QString& baseUrl, const QString& path, Handler<> onComplete)
{
    _onComplete = std::move(onComplete);
    _cacheName = QString(path).replace('/', '%');
    const QByteArray stored = KeyValueStore::open(_cacheName)->data["bytes"].bytes();
    if (!stored.isEmpty() && build(stored))
        return complete();
    const Seconds patience(double(SocialConfig::instance().timeout) / framesPerSecond);
    _timeout = after(patience, {this, &ModuleLoaderUtil::complete});
    _request = Platform::instance().http->get(QUrl(baseUrl + path), {this, &ModuleLoaderUtil::onAnswer});
}

void ModuleLoaderUtil::setPaused(bool paused)
{
    for (int i = 0; _module && i < _module->childCount(); ++i) {
        Clip* const clip = dynamic_cast<Clip*>(_module->childAt(i));
        if (!clip || clip->frameCount() == 1)
            continue;
        paused ? clip->stop() : clip->play();
        clip->setVisible(!paused);
    }
}

void ModuleLoaderUtil::onAnswer(const HttpAnswer& answer)
{
    if (!answer.ok()) {
        trace("MODULE : " + _cacheName + ' ' + answer.error);
    } else if (build(answer.body)) {
        const Ref<KeyValueStore> store = KeyValueStore::open(_cacheName);
        store->data.set("bytes", answer.body);
        store->flush();
    }
    complete();
}

bool ModuleLoaderUtil::build(const QByteArray& bytes)
{
    try {
        _module = buildForeignModule(bytes);
    } catch (const ModuleError& error) {
        trace("MODULE : " + _cacheName + ' ' + error.what());
        return false;
    }
    addChild(_module);
    return true;
}

void ModuleLoaderUtil::complete()
{
    _request = nullptr;
    if (_timeout)
        _timeout->stop();
    std::exchange(_onComplete, {})();
}
