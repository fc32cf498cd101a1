#!/usr/bin/python3
"""Makes the game's sounds: tools/assets/sounds/make.py [name...]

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
CODEC_DELAY = 1105  # samples by which an MP3 file lags behind its sound


def encode(samples, path, *options):
    pcm = io.BytesIO()
    with wave.open(pcm, "wb") as file:
        file.setparams((1, 2, synth.RATE, 0, "NONE", None))
        file.writeframes((samples * 32767).astype("<i2").tobytes())
    subprocess.run(["lame", "--quiet", "--resample", "44.1", "-m", "m", "-q", "0", "--cbr", *options, "-", path],
                   input=pcm.getvalue(), check=True)


def frames(mp3, first, count, kilobits):
    ends = [0]
    for _ in range(first + count):
        ends.append(ends[-1] + 144000 * kilobits // synth.RATE + (mp3[ends[-1] + 2] >> 1 & 1))
    return mp3[ends[first]:ends[-1]]


def write_tune(song, path):
    """The file is cut out of a looping song, so its end leads into its beginning without a seam."""
    kilobits = 48
    song = synth.limited(synth.at_loudness(song, TUNE_LOUDNESS), CEILING)
    upbeat = song[-synth.samples(0.02):]
    song = np.roll(song, len(upbeat) - np.argmin(np.abs(upbeat)))  # otherwise the first beginning would click
    lead = 4  # frames
    before = lead * synth.FRAME + synth.DELAY - CODEC_DELAY
    encode(np.concatenate([song[-before:], song, song[:2 * synth.FRAME]]), path,
           "-t", "--nores", "-b", str(kilobits), "--lowpass", "13")  # no frame borrows bits from one that is cut off
    path.write_bytes(frames(path.read_bytes(), lead, (len(song) + synth.DELAY) // synth.FRAME, kilobits))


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
