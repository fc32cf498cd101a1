#include "desktop/SdlAudio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <cstring>
#include <unordered_map>

namespace {

constexpr int sampleRate = 44100;
constexpr int channels = 2;
constexpr int bufferedSamples = 512; // sounds begin and fade in steps of this
constexpr int soundsAtOnce = 32;
constexpr int fadeOutMs = 150;
constexpr Uint64 onceInMs = 10; // an effect that begins twice at one moment would only be louder

struct FreeSamples {
    void operator()(Mix_Chunk* samples) const { Mix_FreeChunk(samples); } // stops them first if they are still playing
};
using Samples = std::unique_ptr<Mix_Chunk, FreeSamples>;

Samples decode(const QByteArray& mp3)
{
    return Samples(Mix_LoadWAV_RW(SDL_RWFromConstMem(mp3.constData(), int(mp3.size())), true));
}

int start(Mix_Chunk* samples, double volume, int repeats)
{
    Mix_VolumeChunk(samples, int(volume * MIX_MAX_VOLUME));
    return Mix_PlayChannel(-1, samples, repeats);
}

} // namespace

class SdlAudio::Mixer {
public:
    struct Tune {
        Samples samples;
        int channel = -1;
    };

    Mixer()
    {
        SDL_SetMainReady();
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"); // the program ends on a signal as it would without sound
        SDL_SetHint(SDL_HINT_AUDIO_CATEGORY, "ambient");
        SDL_InitSubSystem(SDL_INIT_AUDIO);
        const bool hasDevice = SDL_GetNumAudioDevices(false) != 0; // opening a missing device fills the console
        _open = hasDevice && Mix_OpenAudioDevice(sampleRate, AUDIO_S16SYS, channels, bufferedSamples, nullptr, 0) == 0;
        if (_open)
            Mix_AllocateChannels(soundsAtOnce);
    }

    ~Mixer()
    {
        _effects.clear();
        _fading.reset();
        if (_open)
            Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        SDL_TLSCleanup();
    }

    void play(const QByteArray& mp3, double volume)
    {
        if (!_open)
            return;
        const auto [entry, isNew] = _effects.try_emplace(mp3);
        Effect& effect = entry->second;
        if (isNew)
            effect.samples = decode(mp3);
        const Uint64 now = SDL_GetTicks64();
        if (!effect.samples || now < effect.next)
            return;
        effect.next = now + onceInMs;
        start(effect.samples.get(), volume, 0);
    }

    void begin(Tune& tune, const QByteArray& mp3, std::chrono::milliseconds from, double volume)
    {
        if (!_open)
            return;
        tune.samples = decode(mp3);
        const Uint32 skipped = Uint32(from.count() * sampleRate / 1000 * channels * sizeof(Sint16));
        if (!tune.samples || tune.samples->alen <= skipped)
            return;
        tune.samples->alen -= skipped;
        std::memmove(tune.samples->abuf, tune.samples->abuf + skipped, tune.samples->alen);
        tune.channel = start(tune.samples.get(), volume, -1);
    }

    void end(Tune& tune)
    {
        if (tune.channel < 0)
            return;
        Mix_FadeOutChannel(tune.channel, fadeOutMs);
        _fading = std::move(tune.samples);
    }

private:
    struct Effect {
        Samples samples;
        Uint64 next = 0; // the earliest time at which it may start again
    };

    bool _open;
    std::unordered_map<QByteArray, Effect> _effects; // stay decoded: they are short and come often
    Samples _fading;                                 // the last tune that ended
};

class SdlAudio::Loop : public AudioLoop {
public:
    Loop(SdlAudio* audio, std::shared_ptr<Mixer::Tune> tune) : _audio(audio), _tune(std::move(tune)) {}
    ~Loop() override
    {
        _audio->run([tune = _tune](Mixer& mixer) { mixer.end(*tune); });
    }

private:
    Ref<SdlAudio> _audio;
    std::shared_ptr<Mixer::Tune> _tune;
};

SdlAudio::SdlAudio()
{
    _thread.setMaxThreadCount(1);
    _thread.setExpiryTimeout(-1);
}

SdlAudio::~SdlAudio()
{
    _thread.start([this] { _mixer = nullptr; });
    _thread.waitForDone();
}

void SdlAudio::play(const QByteArray& mp3, double volume)
{
    run([=](Mixer& mixer) { mixer.play(mp3, volume); });
}

Ref<AudioLoop> SdlAudio::loop(const QByteArray& mp3, std::chrono::milliseconds start, double volume)
{
    const auto tune = std::make_shared<Mixer::Tune>();
    run([=](Mixer& mixer) { mixer.begin(*tune, mp3, start, volume); });
    return make<Loop>(this, tune);
}

void SdlAudio::run(std::function<void(Mixer&)> task)
{
    _thread.start([this, task = std::move(task)] {
        if (!_mixer)
            _mixer = std::make_unique<Mixer>();
        task(*_mixer);
    });
}
