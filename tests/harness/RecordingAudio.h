// Plays nothing, but logs what it was asked to play. The bytes of a sound serve as its name:
//
//     "play whistle at 0.5", "loop hymn from 25 at 0.5", "end hymn"
#pragma once

#include "platform/Audio.h"

#include <QStringList>

class RecordingAudio : public Audio {
public:
    QStringList log;

    void play(const QByteArray& mp3, double volume) override
    {
        log.append(QString("play %1 at %2").arg(QString(mp3), QString::number(volume)));
    }

    Ref<AudioLoop> loop(const QByteArray& mp3, std::chrono::milliseconds start, double volume) override
    {
        log.append(QString("loop %1 from %2 at %3")
                       .arg(QString(mp3), QString::number(start.count()), QString::number(volume)));
        return make<Loop>(this, mp3);
    }

private:
    struct Loop : AudioLoop {
        Loop(RecordingAudio* audio, const QByteArray& mp3) : audio(audio), mp3(mp3) {}
        ~Loop() override { audio->log.append("end " + mp3); }

        Ref<RecordingAudio> audio;
        QByteArray mp3;
    };
};
