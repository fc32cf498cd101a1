// Sound through SDL. It has a thread of its own, on which the device is opened, files are decoded and sounds start and
// end, in the order of the calls: none of that holds up a frame.
#pragma once

#include "platform/Audio.h"

#include <QThreadPool>

#include <functional>
#include <memory>

class SdlAudio : public Audio {
public:
    SdlAudio();
    ~SdlAudio() override;

    void play(const QByteArray& mp3, double volume) override;
    Ref<AudioLoop> loop(const QByteArray& mp3, std::chrono::milliseconds start, double volume) override;

private:
    class Mixer;
    class Loop;

    void run(std::function<void(Mixer&)> task);

    std::unique_ptr<Mixer> _mixer; // made by the first task, used by tasks only
    QThreadPool _thread;
};
