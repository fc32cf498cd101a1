// A sound that loads itself: from the server the first time, and from the device afterwards.
//
//     sound->loadurl(baseUrl, "/sound/bgm_top.mp3", {this, [=, this] { onCompleteSound(i, next); }});
//
// Every load ends in exactly one callback, unless the next load of the same object replaces it. A sound that could not
// be loaded is silent.
#pragma once

#include "platform/Folder.h"
#include "platform/Http.h"

class SoundLoaderUtil : public Object {
public:
    // A sound that the device holds is loaded and reported before this returns.
    void loadurl(const QString& baseUrl, const QString& path, Handler<SoundLoaderUtil*> onComplete = {});

    const QByteArray& mp3() const { return _mp3; }

    static void deleteStored(FileDeletion deletion); // loaded sounds stay in memory

private:
    QByteArray _mp3;
    Ref<HttpRequest> _request;
};
