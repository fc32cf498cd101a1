// Fixture for tests of display objects: an empty stage, taps on it, and a log of the sound effects.
#pragma once

#include "base/SourcePath.h"
#include "platform/Platform.h"
#include "runtime/Picture.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"
#include "tests/harness/PendingHttp.h"
#include "tests/harness/RecordingAudio.h"

#include <QTemporaryDir>

#include <gmock/gmock.h>

class StageTest : public testing::Test {
protected:
    StageTest()
    {
        platform.storage = QDir(device.path());
        platform.package = QDir(sourcePath("modules"));
        platform.http = http;
        platform.audio = audio;
        for (const char* key : {"button", "button2", "talk"}) {
            const Ref<SoundLoaderUtil> effect = make<SoundLoaderUtil>();
            effect->loadurl("http://server/", key);
            http->answer({200, key});
            SocialSound::instance().se[key] = effect;
        }
        SocialSound::instance().soundOn = true;
    }
    ~StageTest() override
    {
        SocialSound::instance().se.clear();
        SocialSound::instance().soundOn = false;
        SocialInfo::end(); // if a test has used it
        platform = before;
    }

    void tap(QPointF position)
    {
        runtime.pointer.press(position);
        runtime.pointer.release(position);
    }

    // The keys of the effects played since the last call.
    QStringList heard()
    {
        QStringList keys;
        for (const QString& line : std::exchange(audio->log, {}))
            keys.append(line.section(' ', 1, 1));
        return keys;
    }

    void runFrames(int frames)
    {
        for (; frames > 0; --frames)
            runtime.runFrame();
    }

    static QImage image(int width, int height, QColor color = Qt::green)
    {
        QImage image(width, height, QImage::Format_ARGB32);
        image.fill(color);
        return image;
    }

    const QTemporaryDir device;
    Platform& platform = Platform::instance();
    const Platform before = platform;
    const Ref<PendingHttp> http = make<PendingHttp>();
    const Ref<RecordingAudio> audio = make<RecordingAudio>();
    Runtime runtime;

    struct Screen : Object {};
    const Ref<Object> screen = make<Screen>();
};
