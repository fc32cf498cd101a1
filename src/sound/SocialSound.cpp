#include "sound/SocialSound.h"

#include "platform/Platform.h"

using namespace std::chrono_literals;

constexpr auto tuneStart = 25ms; // the silence that MP3 puts before the first sample
constexpr double volume = 0.5;

void SocialSound::onPlaySound(const QString& key)
{
    if (_tune && key == _soundNum)
        return;
    _tune = nullptr;
    const Ref<SoundLoaderUtil> tune = sound.value(key);
    if (!tune || !soundOn)
        return;
    _soundNum = key;
    _tune = Platform::instance().audio->loop(tune->mp3(), tuneStart, volume);
}

void SocialSound::onStopSound()
{
    _soundNum.clear();
    _tune = nullptr;
}

void SocialSound::onPlaySe(const QString& key)
{
    const Ref<SoundLoaderUtil> effect = se.value(key);
    if (effect && soundOn)
        Platform::instance().audio->play(effect->mp3(), volume);
}
