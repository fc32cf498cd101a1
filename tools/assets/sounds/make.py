#!/usr/bin/python3
"""Makes the game's sounds anew: tools/assets/sounds/make.py [name...]

Needs Debian's python3-numpy and lame. Levels are set so that nothing clips when a tune and an effect sound together.
"""
import io
import subprocess
import sys
import wave
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import numpy as np

import synth
from effects import EFFECTS
from tunes import TUNES

FOLDER = Path(__file__).resolve().parents[3] / "server/data/sound"
TUNE_LOUDNESS = -16  # LUFS
CEILING = 0.8


def encode(samples, path, *options):
    pcm = io.BytesIO()
    with wave.open(pcm, "wb") as file:
        file.setparams((1, 2, synth.RATE, 0, "NONE", None))
        file.writeframes((samples * 32767).astype("<i2").tobytes())
    subprocess.run(["lame", "--quiet", "--resample", "44.1", "-m", "m", "-q", "0", "--cbr", *options, "-", path],
                   input=pcm.getvalue(), check=True)


def first_frames(mp3, count, kilobits):
    end = 0
    for _ in range(count):
        end += 144000 * kilobits // synth.RATE + (mp3[end + 2] >> 1 & 1)
    return mp3[:end]


def write_tune(song, path):
    """The file ends exactly where its loop closes, without the silence that fills up the last frame."""
    kilobits = 48
    song = np.roll(synth.at_loudness(song, TUNE_LOUDNESS), synth.samples(0.012))  # the cut falls before the first beat
    song = synth.ramp(synth.limited(song, CEILING), 0.003, 0.003)
    encode(np.pad(song, (0, 2 * synth.FRAME)), path, "-t", "-b", str(kilobits), "--lowpass", "13")
    path.write_bytes(first_frames(path.read_bytes(), (len(song) + synth.DELAY) // synth.FRAME, kilobits))


def write_effect(sound, lufs, path):
    """The file tells its decoder where the sound begins, so that it comes without delay."""
    sound = synth.limited(synth.at_loudness(sound, lufs, 0.05), CEILING)
    audible = np.flatnonzero(np.abs(sound) > 0.001)[-1]
    encode(synth.ramp(sound[:audible], 0, 0.005), path, "-b", "64")


def make(name):
    path = FOLDER / f"{name}.mp3"
    if name in TUNES:
        write_tune(TUNES[name](), path)
    else:
        sound, lufs = EFFECTS[name]
        write_effect(sound(), lufs, path)
    return f"{name}: {path.stat().st_size} bytes"


if __name__ == "__main__":
    FOLDER.mkdir(parents=True, exist_ok=True)
    with ProcessPoolExecutor() as workers:
        print(*workers.map(make, sys.argv[1:] or [*TUNES, *EFFECTS]), sep="\n")
