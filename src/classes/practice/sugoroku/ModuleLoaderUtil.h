// An animated drawing that loads itself: from the server the first time, and from the device afterwards.
//
//     module->loadurl(baseUrl, "/sugoroku/back_park.svg", next);
//
// A loader loads once, and ends in exactly one callback. It stays empty if the module could not be loaded.
// runtime/ForeignModule.h says what a module may hold.
#pragma once

#include "platform/Http.h"
#include "runtime/Clip.h"
#include "runtime/Clock.h"

class ModuleLoaderUtil : public Container {
public:
    void loadurl(const QString& baseUrl, const QString& path, Handler<> onComplete);

    // Stops and hides the animated clips right below the module's root, or lets them go on.
    void setPaused(bool paused);

private:
    void onAnswer(const HttpAnswer& answer);
    bool build(const QByteArray& bytes);
    void complete();

    QString _cacheName;
    Handler<> _onComplete;
    Ref<HttpRequest> _request;
    Ref<Timer> _timeout;
    Ref<Clip> _module;
};
