"""Written music: a song is a row of bars of sixteen steps, each with its chords, and parts that play over them.

    song = Song(120, "C | Am7 | F G | C")
    song.melody(flute, "e5:4 g5:8 -:4 | ...", 0)    # pitch:steps, "-" rests
    song.chords(guitar, "x--x--x-x--x--x-", -8)     # "x" strikes, "-" holds, "." rests; patterns repeat
    song.line(bass, "1.....5.1...8...", -3)         # degrees of the chord, "<" leads into the next one
    song.arpeggio(marimba, "0.1.2.3.2.1.0.1.", -10) # notes of the chord, counted upwards
    song.drums(-4, kick="X...x...", hat="x.o.")     # "X" loud, "x" normal, "o" soft
    song.drums(-4, tom=filled("x" + "." * 15, "x...x.x.x.xxxxXX"))

Levels are in decibels of heard loudness, so that parts balance whatever they are played on.
"""
import re
from functools import lru_cache

import numpy as np

import synth
from synth import RATE

STEPS = 16
NAMES = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}
CHORDS = {
    "": (0, 4, 7), "m": (0, 3, 7), "sus4": (0, 5, 7), "add9": (0, 4, 7, 2), "madd9": (0, 3, 7, 2),
    "6": (0, 4, 7, 9), "m6": (0, 3, 7, 9), "7": (0, 4, 7, 10), "m7": (0, 3, 7, 10), "maj7": (0, 4, 7, 11),
    "7sus4": (0, 5, 7, 10), "m7b5": (0, 3, 6, 10), "dim7": (0, 3, 6, 9),
}


def pitch_class(name):
    return (NAMES[name[0].lower()] + name.count("#") - name[1:].count("b")) % 12


def filled(bar, fill):
    """A rhythm of four bars whose last one leads on."""
    return 3 * bar + fill


def above(low, tone):
    """The pitch of a tone in the octave that begins at `low`."""
    return low + (tone - low) % 12


@lru_cache(None)
def note(instrument, pitch, seconds):
    return instrument(pitch, seconds)


class Chord:
    def __init__(self, text):
        root, kind, under = re.fullmatch(r"([A-G][#b]?)([^/]*)/?(.*)", text).groups()
        self.root = pitch_class(root)
        self.tones = [(self.root + step) % 12 for step in CHORDS[kind]]
        self.under = pitch_class(under) if under else self.root

    def voicing(self, low):
        """The tones close together. Chords of four leave out the root: the bass has it."""
        return sorted(above(low, tone) for tone in (self.tones[1:] if len(self.tones) > 3 else self.tones))

    def degree(self, low, digit):
        if digit == "1":
            return above(low, self.under)
        if digit == "8":
            return above(low, self.under) + 12
        return above(above(low, self.under), self.tones[{"3": 1, "5": 2, "7": -1}[digit]])


class Song:
    def __init__(self, tempo, chords, swing=0.0, seed=1):
        self.bars = [[Chord(text) for text in bar.split()] for bar in chords.split("|")]
        self.swing = swing
        self.random = np.random.default_rng(seed)
        self.length = synth.whole_frames(len(self.bars) * 4 * 60 / tempo)
        self.step = self.length / (len(self.bars) * STEPS)
        self.dry = np.zeros(self.length)
        self.wet = np.zeros(self.length)

    def chord(self, step):
        bar = self.bars[int(step // STEPS) % len(self.bars)]
        return bar[int(step % STEPS * len(bar) // STEPS)]

    def time(self, step):
        """In samples; every second eighth comes late when the song swings."""
        beat, rest = divmod(step, 4)
        late = self.swing * (rest / 2 if rest < 2 else (4 - rest) / 2)
        return (beat * 4 + rest + late) * self.step

    def hits(self, rhythm, bars):
        """Yields (step, steps, symbol) for a pattern that repeats over some bars."""
        rhythm = rhythm.replace(" ", "").replace("|", "")
        first, last = bars or (0, len(self.bars))
        for step in range(first * STEPS, last * STEPS):
            place = (step - first * STEPS) % len(rhythm)
            if rhythm[place] in ".-":
                continue
            held = len(rhythm[place + 1:]) - len(rhythm[place + 1:].lstrip("-"))
            yield step, held + 1, rhythm[place]

    def changes(self, step):
        return self.chord(step) is not self.chord(step - 1)

    def add(self, notes, level, room):
        """Notes are (step, samples, velocity). What rings past the end is heard at the beginning."""
        part = np.zeros(self.length)
        for step, wave, velocity in notes:
            loud = velocity * (1 + 0.06 * self.random.standard_normal()) * (1.08 if step % 4 == 0 else 1)
            at = int(self.time(step) + 0.002 * RATE * self.random.random())
            while len(wave):
                at %= self.length
                piece = wave[:self.length - at]
                part[at:at + len(piece)] += loud * piece
                wave, at = wave[len(piece):], 0
        part = synth.at_loudness(part, level)
        self.dry += part
        self.wet += room * part

    def held(self, steps):
        """How many seconds a note sounds: a little less than its steps, so that the next one stands apart."""
        seconds = steps * self.step / RATE
        return seconds - min(0.06 * seconds, 0.015)

    def melody(self, instrument, text, level, room=0.35, bars=None, shift=0):
        notes, start = [], (bars or (0,))[0] * STEPS
        for bar in text.split("|"):
            step = start
            for name, steps in re.findall(r"(\S+?):(\d+)", bar):
                if name != "-":
                    pitch = 12 * int(name[-1]) + 12 + pitch_class(name[:-1]) + shift
                    notes.append((step, note(instrument, pitch, self.held(int(steps))), 1))
                step += int(steps)
            assert step == start + STEPS, f"not a whole bar: {bar}"
            start = step
        self.add(notes, level, room)

    def chords(self, instrument, rhythm, level, low=57, room=0.3, bars=None):
        """Each chord sounds into the next, or the tune would have a hole at every bar line."""
        notes, release = [], 0.01
        for start, steps, _ in self.hits(rhythm, bars):
            strikes = [start, *filter(self.changes, range(start + 1, start + steps)), start + steps]
            for step, end in zip(strikes, strikes[1:]):
                for i, pitch in enumerate(self.chord(step).voicing(low)):
                    notes.append((step + 0.06 * i, note(instrument, pitch, (end - step) * self.step / RATE + release), 1))
        self.add(notes, level, room)

    def line(self, instrument, rhythm, level, low=31, room=0.03, bars=None):
        notes = []
        for step, steps, symbol in self.hits(rhythm, bars):
            if symbol == "<":
                pitch = above(low, self.chord((step // 4 + 1) * 4).under) - 1
            else:
                pitch = self.chord(step).degree(low, "1" if self.changes(step) else symbol)
            notes.append((step, note(instrument, pitch, self.held(steps)), 1))
        self.add(notes, level, room)

    def arpeggio(self, instrument, pattern, level, low=60, room=0.4, bars=None):
        notes = []
        for step, steps, symbol in self.hits(pattern, bars):
            octave, index = divmod(int(symbol), len(tones := self.chord(step).voicing(low)))
            notes.append((step, note(instrument, tones[index] + 12 * octave, self.held(steps)), 1))
        self.add(notes, level, room)

    def drums(self, level, room=0.12, bars=None, **rhythms):
        loud = {"X": 1.15, "x": 0.8, "o": 0.4}
        self.add([(step, synth.drum(name.replace("_", " ")), loud[symbol])
                  for name, rhythm in rhythms.items() for step, _, symbol in self.hits(rhythm, bars)], level, room)

    def mix(self, space=1.2):
        return synth.filtered(self.dry + synth.room(self.wet, space), synth.bright)
