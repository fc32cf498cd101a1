// An animated drawing that loads itself: from the server the first time, from the device ever after.
//
//     layer->loadurl(info.dataUrl(), "/sugoroku/back_park.svg", {this, &BoardField::onCompleteBack});
//
// Every load ends in exactly one callback, unless the next load cancels it. A module that could not be
// loaded leaves the loader empty. runtime/ForeignModule.h tells what a module may hold.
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
    void clear();
    void onAnswer(const HttpAnswer& answer);
    bool build(const QByteArray& bytes);
    void complete();
    void stopWaiting();

    QString _cacheName;
    Handler<> _onComplete;
    Ref<HttpRequest> _request;
    Ref<Timer> _timeout;
    Ref<Clip> _module;
};
