"""The twenty effects, each under the name of its file, with its loudness in LUFS (the tunes have -16)."""
import numpy as np

from synth import (bars_of_metal, brass, clock, drum, flute, glockenspiel, guitar, layers, marimba, noise, puff, ramp,
                   room, samples, strings, thump, vibraphone, RATE)


def sequence(*parts):
    """Waves at their times, with levels: (seconds, wave, level)."""
    return layers(*(np.pad(level * wave, (samples(at), 0)) for at, wave, level in parts))


def in_room(wave, seconds, amount):
    wave = np.pad(wave, (0, samples(seconds)))
    return ramp(wave + amount * room(wave, seconds), 0.001, 0.5 * seconds)


def pop(low, high, fade):
    """A drop of water: a tone that jumps up and is gone."""
    t = clock(6 * fade)
    phase = 2 * np.pi * np.cumsum(high - (high - low) * np.exp(-t / (0.8 * fade))) / RATE
    return ramp((np.sin(phase) + 0.15 * np.sin(2 * phase)) * np.exp(-t / fade), 0.003, 0.01)


def rattle(times, seed):
    """Small hard things that hit each other."""
    random = np.random.default_rng(seed)
    return sequence(*((at, bars_of_metal(random.uniform(86, 94), 0.06, [(1, 1, 0.006), (1.63, 0.6, 0.004)]),
                       random.uniform(0.6, 1)) for at in times))


def whistle(seconds):
    """A referee's whistle: two close tones, chopped by the pea."""
    t = clock(seconds)
    pea = 0.5 + 0.5 * np.sin(2 * np.pi * 38 * t)
    tone = np.sin(2 * np.pi * 2380 * t + 1.2 * pea) + 0.6 * np.sin(2 * np.pi * 2790 * t)
    return ramp((tone + 0.25 * noise(seconds, 2000, 4500, 30)) * (0.55 + 0.45 * pea), 0.012, 0.03)


def crowd(seconds):
    """Thousands of voices that rise and sink."""
    t = clock(seconds)
    voices = noise(seconds, 350, 1300, 31) + 0.5 * noise(seconds, 1300, 2800, 32)
    return voices * np.clip(t / 0.25, 0, 1) * np.clip((seconds - t) / (0.7 * seconds), 0, 1) ** 1.5


def chord(instrument, pitches, seconds):
    return layers(*(instrument(pitch, seconds) for pitch in pitches)) / len(pitches)


def whoosh(seconds, low, high, seed):
    return noise(seconds, low, high, seed) * np.sin(np.pi * clock(seconds) / seconds) ** 2


def coin():
    clink = [(1, 1, 0.09), (1.49, 0.5, 0.06), (2.32, 0.3, 0.03)]
    return sequence((0, bars_of_metal(98, 0.3, clink), 0.7), (0.07, bars_of_metal(103, 0.4, clink), 1))


def dice_roulette():
    """One soft knock, played ten times a second while a die waits for its throw."""
    return rattle([0], 33)


def dice_shake():
    return rattle([0, 0.03, 0.05, 0.12, 0.14, 0.17, 0.25, 0.27], 34)


def talk():
    """A syllable without a pitch, or it would be out of tune half the time."""
    return pop(850, 1500, 0.007)


def step():
    return sequence((0, ramp(marimba(72, 0.1)[:samples(0.16)] * np.exp(-clock(0.16) / 0.04), 0, 0.05), 1),
                    (0, drum("conga"), 0.4))


def practice_result():
    return in_room(sequence(
        (0, chord(brass, (67, 72), 0.12), 1), (0.15, chord(brass, (67, 72), 0.12), 0.8),
        (0.3, chord(brass, (69, 77), 0.25), 1), (0.6, chord(brass, (71, 79), 0.25), 1),
        (0.9, chord(brass, (67, 72, 76, 84), 1.0), 1.3), (0.9, chord(strings, (48, 60, 67), 1.1), 0.8),
        (0.9, drum("crash"), 0.2), (0.9, drum("kick"), 0.5),
        *((0.95 + 0.07 * i, glockenspiel(pitch, 0.5), 0.2) for i, pitch in enumerate((84, 88, 91, 96)))), 0.9, 0.25)


def goal():
    return in_room(sequence(
        (0, crowd(3.0), 0.55), (0, drum("crash"), 0.25), (0, drum("stomp"), 0.7),
        (0.05, chord(brass, (60, 65, 69), 0.14), 1), (0.22, chord(brass, (60, 65, 69), 0.14), 0.9),
        (0.39, chord(brass, (62, 67, 70), 0.2), 1), (0.62, chord(brass, (65, 69, 72, 77), 1.2), 1.3)), 0.7, 0.25)


def cut_in():
    return in_room(sequence((0, whoosh(0.2, 700, 5000, 35), 0.7), (0.13, drum("stomp"), 0.5),
                            (0.13, thump(700, 260, 0.03, 0.06), 0.9), (0.13, drum("clap"), 0.9)), 0.3, 0.2)


def fire():
    crackle = [(at, puff(0.03, 1500, 7000, 0.005, 40 + i), 0.5) for i, at in enumerate((0.2, 0.29, 0.33, 0.45, 0.52))]
    return sequence((0, whoosh(0.8, 120, 1400, 36), 1), *crackle)


def running():
    return sequence(*((0.085 * i, layers(drum("low conga"), 0.5 * drum("brush")), 0.8 + 0.2 * (i % 2))
                      for i in range(6)))


def crash():
    return in_room(sequence((0, drum("stomp"), 1), (0, thump(95, 45, 0.06, 0.16), 0.8),
                            (0.01, puff(0.3, 300, 3000, 0.06, 37), 0.5)), 0.4, 0.2)


def final_whistle():
    return in_room(sequence((0, whistle(0.2), 1), (0.32, whistle(0.2), 1), (0.64, whistle(0.85), 1)), 0.4, 0.15)


def short_whistle():
    return in_room(sequence((0, whistle(0.11), 1), (0.19, whistle(0.22), 1)), 0.3, 0.15)


def capsule():
    """In step with the machine's movie: the capsule drops after 0.7 s and opens after 1.83 s."""
    crank = [(0.075 * i, drum("rim"), 0.6 + 0.1 * (i % 3)) for i in range(8)]
    return in_room(sequence(*crank, (0.68, thump(420, 300, 0.02, 0.04), 0.8), (0.8, thump(480, 340, 0.02, 0.03), 0.5),
                            (0.9, ramp(whoosh(1.8, 900, 6000, 42)[:samples(0.93)], 0, 0.02), 0.35),
                            (1.83, pop(420, 1000, 0.04), 1), (1.83, drum("clap"), 0.5),
                            *((1.88 + 0.06 * i, glockenspiel(pitch, 0.4), 0.3)
                              for i, pitch in enumerate((84, 87, 91, 94, 96)))), 0.4, 0.2)


def card():
    return pop(330, 760, 0.035)


def gain():
    return sequence((0, pop(420, 950, 0.03), 0.8), (0.06, ramp(vibraphone(84, 0.05)[:samples(0.3)], 0.002, 0.2), 0.5),
                    (0.12, ramp(vibraphone(91, 0.05)[:samples(0.4)], 0.002, 0.3), 0.6))


def button():
    return layers(pop(700, 1150, 0.013), 0.35 * puff(0.02, 2000, 6000, 0.004, 38))


def confirm():
    first, second = (ramp(marimba(pitch, 0.1)[:samples(0.22)], 0.002, 0.18) for pitch in (79, 84))
    return sequence((0, first, 0.8), (0.065, second, 1))


def abroad_result():
    tune = ((0, 76, 0.15), (0.17, 78, 0.15), (0.34, 81, 0.3), (0.68, 80, 0.15), (0.85, 83, 0.15), (1.02, 81, 0.9))
    return in_room(sequence(
        *((at, flute(pitch, seconds), 0.7) for at, pitch, seconds in tune),
        *((at, chord(guitar, pitches, 0.6), 1.2) for at, pitches in (
            (0, (57, 61, 64)), (0.34, (57, 62, 66)), (0.68, (56, 62, 64)), (1.02, (57, 61, 64, 69)))),
        (1.02, chord(strings, (57, 64, 73), 0.9), 0.6), (1.02, glockenspiel(93, 0.8), 0.25)), 0.8, 0.25)


def camera():
    return sequence((0, puff(0.05, 1800, 8000, 0.006, 39), 1), (0.012, thump(500, 300, 0.01, 0.012), 0.6),
                    (0.075, puff(0.07, 1200, 6000, 0.012, 41), 0.8), (0.08, thump(400, 260, 0.01, 0.012), 0.5))


EFFECTS = {
    "se_coin": (coin, -21), "se_dice1": (dice_roulette, -31), "se_dice2": (dice_shake, -23), "se_talk": (talk, -30),
    "se_step": (step, -22), "se_practice_result": (practice_result, -15), "se_goal": (goal, -14),
    "se_goal_short": (cut_in, -18), "se_fire": (fire, -20), "se_tatata": (running, -21), "se_doka": (crash, -17),
    "se_pipipi": (final_whistle, -18), "se_pipi": (short_whistle, -19), "se_gacha": (capsule, -19),
    "se_pon1": (card, -21), "se_pon2": (gain, -20), "se_button1": (button, -22), "se_button2": (confirm, -22),
    "se_abroad_result": (abroad_result, -15), "se_camera": (camera, -20),
}
