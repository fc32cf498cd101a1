// Sound, as the platform gives it: MP3 files played from memory, any number at once, beside the sounds of other apps.
//
//     audio->play(whistle, 0.5);
//     _tune = audio->loop(tune, 25ms, 0.5);
//
// No call blocks. Without a sound device everything stays silent, and so does a file that can't be decoded.
#pragma once

#include "base/Object.h"

#include <QByteArray>

#include <chrono>

// A sound that plays over and over. Dropping it ends the sound.
class AudioLoop : public Object {};

class Audio : public Object {
public:
    // Plays a sound once, to its end. Volumes run from 0 to 1.
    virtual void play(const QByteArray& mp3, double volume) = 0;

    // Plays a sound from `start` to its end and, without a gap, from `start` again.
    [[nodiscard]] virtual Ref<AudioLoop> loop(const QByteArray& mp3, std::chrono::milliseconds start, double volume)
        = 0;
};
