#!/usr/bin/python3
"""Draws the abilities as medals, whose rim shows the rarity: tools/assets/abilities/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from art import *
from catalogue import by_picture
from signs import *

WIDTH, HEIGHT = 170, 156
RIMS = {1: "#d9935a", 2: SILVER, 3: GOLD, 4: GOLD, 5: GOLD}

MEDALS = {
    "gale": (TEAL, at(8, 12, BOOT, 0.88, 12) + at(-24, -16, WING, 0.62, 10)),
    "steel": (NAVY, DUMBBELL),
    "heart": (GREEN, at(0, 3, HEART)),
    "hawk_eye": (SKY, at(0, 6, EYE)),
    "blaze": (dark(RED), at(-2, -8, FLAME, 1.15) + at(2, 22, BOOT, 0.78, -14)),
    "ice": (BLUE, SNOWFLAKE),
    "bond": (PINK, RINGS),
    "shield": (ORANGE, SHIELD),
    "golden_hand": (BLUE, at(3, 0, glove(GOLD))),
    "thunder": (PURPLE, BOLT + rope("M-30 -30L-38 -16L-28 -14L-40 2M36 2L28 16L38 18L28 32", WHITE, 3, 2.5)),
    "tactics": (dark(GREEN), BOOK),
    "crown": (RED, CROWN),
}


def setting(rare):
    """What surrounds the medal: points from rarity 3 on, and wings from 4 on."""
    points = shape(star(75, 12, 0.8), shaded(GOLD if rare == 5 else ORANGE)) if rare >= 3 else ""
    wings = both_sides(at(-48, 34, WING, 0.58, -8)) if rare >= 4 else ""
    return points + wings


def medal(rare, colour, sign):
    field = oval(0, 0, 53)
    stars = "".join(at(19 * (i - (rare - 1) / 2), 62, shape(star(11), shaded(GOLD), 3)) for i in range(rare))
    return (setting(rare) + shape(oval(0, 0, 64), shaded(RIMS[rare]), 5) + line("M-48 -33A58 58 0 0 1 -14 -56", WHITE, 3)
            + flat(field, fade(dark(colour, 0.2), colour)) + inside(field, rays(10, 0.16) + glow(0, 0, 52, 0.55))
            + line(field) + at(0, 0, sign, 0.88) + stars)


for key, ability in by_picture("abilities").items():
    publish(ability["filename"], WIDTH, HEIGHT, at(WIDTH / 2, HEIGHT / 2, medal(ability["rare"], *MEDALS[key])))
