"""Instruments, room and levels for the game's sounds.

An instrument is a function of a pitch (a MIDI number) and a length in seconds that returns samples; a drum takes no
arguments. All waves are sums of partials below the highest pitch that an MP3 of this size keeps, so nothing aliases.
"""
from functools import lru_cache

import numpy as np

RATE = 44100
TOP = 12000  # Hz
FRAME = 1152  # samples of an MP3 frame
DELAY = 1102  # samples of a tune's file (25 ms) that the game leaves out


def samples(seconds):
    return int(round(seconds * RATE))


def whole_frames(seconds):
    """The nearest length with which a sound fills the frames of its file."""
    return round((seconds * RATE + DELAY) / FRAME) * FRAME - DELAY


def hertz(pitch):
    return 440 * 2 ** ((pitch - 69) / 12)


def clock(seconds):
    return np.arange(samples(seconds)) / RATE


def noise(seconds, low, high, seed=1):
    """Noise between two frequencies, with soft edges."""
    white = np.random.default_rng(seed).standard_normal(samples(seconds))
    out = filtered(white, lambda f: 1 / (1 + (low / (f + 1)) ** 4) / (1 + (f / high) ** 4))
    return out / np.abs(out).max()


def ramp(wave, attack=0.002, release=0.01):
    """Takes the clicks off both ends."""
    wave = wave.copy()
    a, r = min(samples(attack), len(wave)), min(samples(release), len(wave))
    wave[:a] *= np.linspace(0, 1, a)
    wave[len(wave) - r:] *= np.linspace(1, 0, r)
    return wave


def harmonics(phase, frequency, level, most=32):
    """The sum of level(n) * sin(n * phase); a level may be a number or a curve."""
    double = 2 * np.cos(phase)
    before, now = np.zeros_like(phase), np.sin(phase)
    out = np.zeros_like(phase)
    for n in range(1, min(most, int(TOP / frequency)) + 1):
        out += level(n) * now
        before, now = now, double * now - before
    return out


def vibrato(frequency, t, depth=0.004, rate=5.3):
    """The phase of a tone that begins straight and then swings."""
    swing = depth * np.clip((t - 0.18) / 0.25, 0, 1) * np.sin(2 * np.pi * rate * t)
    return 2 * np.pi * np.cumsum(frequency * (1 + swing)) / RATE


def bars_of_metal(pitch, seconds, partials):
    """Struck bars: partials as (ratio, level, time to fade)."""
    t, f = clock(seconds), hertz(pitch)
    out = sum(level * np.exp(-t / fade) * np.sin(2 * np.pi * f * ratio * t)
              for ratio, level, fade in partials if f * ratio < TOP)
    return ramp(out, 0.001, 0.03)


def marimba(pitch, seconds):
    return bars_of_metal(pitch, max(seconds, 0.5), [(1, 1, 0.22), (3.93, 0.28, 0.06), (9.2, 0.08, 0.02)])


def glockenspiel(pitch, seconds):
    return bars_of_metal(pitch, max(seconds, 0.9), [(1, 1, 0.4), (2.76, 0.25, 0.16), (5.4, 0.1, 0.06)])


def vibraphone(pitch, seconds):
    t = clock(seconds + 0.5)
    tone = bars_of_metal(pitch, seconds + 0.5, [(1, 1, 0.9), (4, 0.16, 0.25), (10, 0.05, 0.04)])
    return ramp(tone * (1 - 0.16 * np.sin(2 * np.pi * 4.6 * t)), 0.002, 0.35)


def electric_piano(pitch, seconds):
    t, f = clock(seconds + 0.15), hertz(pitch)
    w = 2 * np.pi * f * t
    body = np.sin(w + (1.2 * np.exp(-t / 0.3) + 0.25) * np.sin(w))
    tine = 0.14 * np.exp(-t / 0.07) * np.sin(7 * w) if 7 * f < TOP else 0
    return ramp((body + tine) * np.exp(-t / 1.1), 0.003, 0.14)


def guitar(pitch, seconds):
    """A plucked string."""
    t, f = clock(seconds + 0.1), hertz(pitch)
    fade = 0.9 * (220 / f) ** 0.4

    def level(n):
        return np.sin(np.pi * n * 0.21) / n ** 0.9 * np.exp(-t * (1 + 0.3 * n) / fade)
    return ramp(harmonics(2 * np.pi * f * t, f, level, 24), 0.001, 0.08)


def bass(pitch, seconds):
    """A picked electric bass: round, with a short bite that small speakers can show."""
    t, f = clock(seconds + 0.04), hertz(pitch)

    def level(n):
        return n ** -1.1 * np.exp(-t * (0.8 + 1.1 * n))
    return ramp(np.tanh(1.3 * harmonics(2 * np.pi * f * t, f, level, 16)), 0.004, 0.035)


def strings(pitch, seconds, attack=0.12):
    """Three players, slightly apart."""
    t, f = clock(seconds + 0.25), hertz(pitch)
    out = 0
    for player, detune in enumerate((0.9975, 1, 1.0028)):
        phase = vibrato(f * detune, t, 0.003, 4.7 + 0.5 * player) + 2.1 * player
        out = out + harmonics(phase, f, lambda n: np.exp(-n * f / 4500) / n, 20)
    return ramp(out, attack, 0.24)


def staccato(pitch, seconds):
    t = clock(min(seconds, 0.16) + 0.25)
    return strings(pitch, min(seconds, 0.16), 0.008) * np.exp(-t / 0.12)


def brass(pitch, seconds):
    """Opens while it swells, as lips do."""
    t, f = clock(seconds + 0.08), hertz(pitch)
    opening = 1000 + 3800 * (1 - np.exp(-t / 0.04)) * (0.6 + 0.4 * np.exp(-t / 0.25))

    def level(n):
        return n ** -0.6 * np.exp(-n * f / opening)
    tone = harmonics(vibrato(f, t, 0.003), f, level, 24)
    return ramp(tone * (0.75 + 0.25 * np.exp(-t / 0.15)), 0.018, 0.07)


def lead(pitch, seconds):
    """A soft synthesizer: two voices, rounded off."""
    t, f = clock(seconds + 0.1), hertz(pitch)
    out = 0
    for detune in (0.9985, 1.0015):
        out = out + harmonics(vibrato(f * detune, t), f, lambda n: np.exp(-n * f / 4500) / n, 20)
    return ramp(out * (0.7 + 0.3 * np.exp(-t / 0.2)), 0.008, 0.09)


def flute(pitch, seconds):
    t, f = clock(seconds + 0.08), hertz(pitch)
    phase = vibrato(f, t, 0.005)
    breath = 0.05 * noise(seconds + 0.08, 0.8 * f, 3 * f, pitch)
    return ramp(np.sin(phase) + 0.18 * np.sin(2 * phase) + 0.06 * np.sin(3 * phase) + breath, 0.03, 0.07)


def organ(pitch, seconds):
    t, f = clock(seconds + 0.03), hertz(pitch)
    w = 2 * np.pi * f * t
    return ramp(np.sin(w) + 0.6 * np.sin(2 * w) + 0.25 * np.sin(3 * w) + 0.12 * np.sin(4 * w), 0.004, 0.025)


def thump(high, low, drop, fade):
    """A skin: a tone that falls from one pitch to another."""
    t = clock(6 * fade)
    phase = 2 * np.pi * np.cumsum(low + (high - low) * np.exp(-t / drop)) / RATE
    return ramp(np.sin(phase) * np.exp(-t / fade), 0.001, 0.02)


def puff(seconds, low, high, fade, seed):
    return ramp(noise(seconds, low, high, seed) * np.exp(-clock(seconds) / fade), 0.0008)


def layers(*waves):
    out = np.zeros(max(map(len, waves)))
    for wave in waves:
        out[:len(wave)] += wave
    return out


@lru_cache(None)
def drum(name):
    return {
        "kick": lambda: layers(thump(190, 52, 0.028, 0.11), 0.12 * puff(0.03, 900, 5000, 0.006, 2)),
        "snare": lambda: layers(0.55 * thump(260, 185, 0.02, 0.05), 0.6 * puff(0.3, 1400, 9000, 0.065, 3)),
        "brush": lambda: 0.5 * ramp(puff(0.22, 2000, 8000, 0.06, 4), 0.012),
        "rim": lambda: layers(thump(1700, 1650, 0.01, 0.012), 0.3 * puff(0.03, 2000, 8000, 0.006, 5)),
        "clap": lambda: layers(*(np.pad(0.6 * puff(0.25, 900, 6500, fade, seed), (samples(at), 0))
                                 for at, fade, seed in ((0, 0.008, 6), (0.011, 0.008, 7), (0.022, 0.06, 8)))),
        "hat": lambda: puff(0.08, 7000, 13000, 0.02, 9),
        "open": lambda: 0.8 * puff(0.4, 6500, 13000, 0.11, 10),
        "shaker": lambda: ramp(puff(0.09, 5000, 11000, 0.03, 11), 0.015),
        "tom": lambda: thump(190, 105, 0.04, 0.14),
        "conga": lambda: thump(330, 250, 0.015, 0.08),
        "low conga": lambda: thump(240, 180, 0.015, 0.1),
        "bell": lambda: layers(0.4 * thump(815, 810, 0.01, 0.05), 0.4 * thump(1215, 1210, 0.01, 0.04)),
        "crash": lambda: 0.7 * puff(1.8, 3500, 12000, 0.5, 12),
        "stomp": lambda: layers(thump(120, 62, 0.04, 0.13), 0.25 * puff(0.2, 200, 1800, 0.05, 13)),
    }[name]()


def filtered(wave, response):
    """The wave through a filter, given as a function of frequency; what rings on at the end is cut."""
    size = 1 << (len(wave) + samples(0.1)).bit_length()  # far quicker than the wave's own length
    return np.fft.irfft(np.fft.rfft(wave, size) * response(np.fft.rfftfreq(size, 1 / RATE)), size)[:len(wave)]


def room(wave, seconds, brightness=4500):
    """Reverberation for a loop: the echo that is left at the end continues at the beginning."""
    t = clock(min(2.5 * seconds, len(wave) / RATE))
    echo = noise(len(t) / RATE, 250, brightness, 20) * np.exp(-t / (seconds / 3)) * np.clip(t / 0.012, 0, 1)
    echo /= np.sqrt(np.sum(echo ** 2))
    size = 1 << (len(wave) + len(echo)).bit_length()
    out = np.fft.irfft(np.fft.rfft(wave, size) * np.fft.rfft(echo, size), size)
    out[:len(echo)] += out[len(wave):len(wave) + len(echo)]
    return out[:len(wave)]


def as_heard(f):
    """How the ear weighs frequencies (ITU-R BS.1770)."""
    s = 2j * np.pi * f
    w, q, high = 2 * np.pi * 1681.97, 0.7072, 10 ** (4 / 20)
    shelf = (high * s * s + np.sqrt(high) * w / q * s + w * w) / (s * s + w / q * s + w * w)
    w, q = 2 * np.pi * 38.135, 0.5003
    return shelf * s * s / (s * s + w / q * s + w * w)


def bright(f):
    """Raises the high frequencies by up to 7 dB, for small speakers and small files."""
    return 1 + 1.24 * f ** 2 / (f ** 2 + 3000 ** 2)


def loudness(wave, window=0.4):
    """In LUFS, over the parts that sound."""
    n = samples(window)
    power = np.pad(filtered(wave, as_heard) ** 2, (0, -len(wave) % n)).reshape(-1, n).mean(axis=1)
    power = power[power > 0.1 * power.max()]
    return -0.691 + 10 * np.log10(power.mean() + 1e-12)


def at_loudness(wave, lufs, window=0.4):
    return wave * 10 ** ((lufs - loudness(wave, window)) / 20)


def limited(wave, ceiling):
    """Lowers the peaks smoothly, from a little before each. The end of the wave leads into its beginning."""
    step = 64
    peaks = np.abs(np.pad(wave, (0, -len(wave) % step))).reshape(-1, step).max(axis=1)
    reach = 4
    near = np.max([np.roll(peaks, k) for k in range(-reach, reach + 1)], axis=0)
    gain = np.minimum(1, ceiling / np.maximum(near, 1e-9))
    gain = np.mean([np.roll(gain, k) for k in range(-reach + 1, reach)], axis=0)
    return wave * np.interp(np.arange(len(wave)), (np.arange(len(gain)) + 0.5) * step, gain, period=len(gain) * step)
