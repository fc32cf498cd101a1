// The game's one sound player: one tune at a time, in a loop, and any number of effects over it.
//
//     SocialSound::instance().onPlaySound("ground");
//     SocialSound::instance().onPlaySe("button");
#pragma once

#include "base/Single.h"
#include "platform/Audio.h"
#include "qn/util/SoundLoaderUtil.h"

#include <QHash>
#include <QStringList>

class SocialSound : public Single<SocialSound> {
public:
    // The tunes and the effects by key, then their keys and paths in the order of loading. Filled at startup.
    QHash<QString, Ref<SoundLoaderUtil>> sound;
    QHash<QString, Ref<SoundLoaderUtil>> se;
    QStringList soundName;
    QStringList soundPath;
    QStringList seName;
    QStringList sePath;

    // The user's sound switch. It affects only sounds that start from now on.
    bool soundOn = false;

    const QString& soundNum() const { return _soundNum; } // the key of the tune, "" when there is none

    void onPlaySound(const QString& key);
    void onStopSound();
    void onPlaySe(const QString& key);

private:
    QString _soundNum;
    Ref<AudioLoop> _tune;
};
