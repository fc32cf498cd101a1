#!/usr/bin/python3
"""Draws the portraits of the head coaches: tools/assets/coaches/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from collections import namedtuple

from art import *
from catalogue import by_picture

WIDTH, HEIGHT = 200, 225
SCALE = 0.72  # everything is drawn around the middle of the face
EDGE = 5.5
PALE, LIGHT, TAN, BRONZE, DEEP = "#ffe6d2", "#ffd5b0", "#eeb083", "#c4865a", "#935d3c"
BLACK, GREY, SNOW, CHESTNUT, BLOND, COPPER = "#343a63", "#9aa5c0", "#edf1fa", "#7d4626", "#f2c14e", "#c8502c"

OVAL = "M-68 -22Q-68 -84 0 -84Q68 -84 68 -22V8Q64 66 0 78Q-64 66 -68 8Z"
SQUARE = "M-70 -22Q-70 -84 0 -84Q70 -84 70 -22V34Q66 62 30 78H-30Q-66 62 -70 34Z"
ROUND = "M-68 -22Q-68 -84 0 -84Q68 -84 68 -22Q92 74 0 80Q-92 74 -68 -22Z"
SLIM = "M-66 -22Q-66 -84 0 -84Q66 -84 66 -22V2Q58 54 0 78Q-58 54 -66 2Z"

# The hair behind the head, and the hair on it.
Hair = namedtuple("Hair", "back front")
PARTED = Hair("", "M-71 4Q-92 -84 -26 -98Q-2 -112 40 -98Q90 -80 71 4L60 -4Q62 -34 50 -46Q0 -38 -32 -64Q-58 -44 -60 -4Z")
SLICKED = Hair("", "M-70 2Q-86 -70 -50 -92Q0 -120 50 -92Q86 -70 70 2L60 -6Q62 -48 44 -62Q18 -64 0 -52Q-18 -64 -44 -62Q-62 -48 -60 -6Z")
BRUSH = Hair("", "M-72 2L-78 -80L-60 -84L-54 -106L-34 -96L-20 -114L-2 -100L16 -114L32 -96L54 -106L60 -84L78 -80L72 2L60 -8L54 -54H-54L-60 -8Z")
FRINGE = Hair("", "M-72 6Q-96 -96 -6 -102L10 -116L16 -101Q96 -90 72 6L60 -8L54 -40L38 -48L30 -36L10 -54L0 -38L-22 -54L-32 -38L-50 -48L-60 -8Z")
CROPPED = Hair("", "M-70 -6Q-80 -94 0 -96Q80 -94 70 -6L60 -12L54 -52Q0 -66 -54 -52L-60 -12Z")
WREATH = Hair("", "M-66 10Q-92 -6 -80 -26Q-86 -50 -58 -58Q-52 -24 -66 10ZM66 10Q92 -6 80 -26Q86 -50 58 -58Q52 -24 66 10Z")
BALD = Hair("", "")
CURLS = Hair("", "M-68 0A22 22 0 0 1 -82 -40A24 24 0 0 1 -68 -82A26 26 0 0 1 -26 -106A32 32 0 0 1 26 -106A26 26 0 0 1 68 -82"
                 "A24 24 0 0 1 82 -40A22 22 0 0 1 68 0L56 -40Q38 -34 28 -52Q14 -38 0 -54Q-14 -38 -28 -52Q-38 -34 -56 -40Z")
MANE = Hair("M-70 -50Q-104 10 -88 44Q-104 66 -74 84H74Q104 66 88 44Q104 10 70 -50Z",
            "M-72 14Q-98 -104 -10 -102L0 -94L10 -102Q98 -104 72 14Q50 -10 46 -50Q20 -72 0 -58Q-20 -72 -46 -50Q-50 -10 -72 14Z")
BOB = Hair("M-78 -40Q-102 50 -70 74H70Q102 50 78 -40Z",
           "M-70 50Q-112 -100 0 -102Q112 -100 70 50Q58 10 56 -28Q40 -40 30 -62Q0 -30 -56 -28Q-58 10 -70 50Z")
BUN = Hair(oval(0, -104, 32, 28), "M-69 6Q-92 -98 0 -98Q92 -98 69 6Q52 -40 -6 -62Q-30 -30 -56 -26Z")
WAVES = Hair("".join(oval(side * x, y, 28) for side in (-1, 1) for x, y in [(66, -50), (82, -12), (86, 28), (80, 66)]),
             "M-70 10Q-96 -100 0 -102Q96 -100 70 10Q50 -6 52 -34Q20 -34 -14 -64Q-30 -36 -54 -32Q-50 -6 -70 10Z")

MOUSTACHE = "M0 30Q-20 22 -38 46Q-16 52 0 41Q16 52 38 46Q20 22 0 30Z"
BEARD = "M-68 6Q-72 84 0 98Q72 84 68 6Q56 38 32 34Q16 26 0 31Q-16 26 -32 34Q-56 38 -68 6Z"
GOATEE = "M-16 68Q0 74 16 68Q16 92 0 96Q-16 92 -16 68Z"

OPEN_EYES = both_sides(shape(oval(29, 4, 12, 13), WHITE, 3) + flat(oval(27, 5, 8, 10), INK)
                       + line("M16 -3Q28 -14 42 -3", INK, 5)) + flat(
    oval(-30, 1, 3) + oval(24, 1, 3), WHITE)
LASHES = OPEN_EYES + both_sides(line("M40 -4L49 -10M42 2L50 0", INK, 3.5) + flat(oval(44, 28, 11, 7), PINK, 0.45))
SHARP_EYES = both_sides(shape("M15 4L44 -4Q44 14 28 14Q18 14 15 4Z", WHITE, 3) + flat(oval(28, 6, 6.5), INK)
                        + line("M14 4L46 -5", INK, 5.5))
KIND_EYES = both_sides(line("M16 8Q29 -6 42 8", INK, 5.5) + flat(oval(46, 26, 11, 7), RED, 0.22))

CALM, STERN, THIN = ("M15 -20Q30 -28 45 -19", 7), ("M13 -13L47 -27", 11), ("M17 -21Q30 -28 43 -21", 3.5)

SMILE = line("M-17 51Q0 63 17 51", INK, 4.5)
GRIN = shape("M-24 46Q0 52 24 46Q20 66 0 66Q-20 66 -24 46Z", WHITE)
LAUGH = shape("M-20 44Q0 49 20 44Q18 68 0 68Q-18 68 -20 44Z", "#a81c3c") + flat(oval(0, 62, 10, 4), PINK)
FIRM = line("M-16 57Q0 51 16 57", INK, 4.5)
SMIRK = line("M-14 55Q6 59 20 47", INK, 4.5)

WRINKLES = both_sides(line("M49 8l7 3M49 14l5 5M18 21q10 4 20 0", INK, 2.5, 0.45))
GLASSES = both_sides(flat(box(9, -12, 43, 33, 9), WHITE, 0.1) + line(box(9, -12, 43, 33, 9) + "M0 -2H9M52 -4L67 -8", INK, 4.5))
ROUND_GLASSES = both_sides(rope(oval(30, 4, 21) + "M0 0H8M52 0L66 -4", RED, 3, 1.5))
SHADES = (both_sides(shape("M0 -8H8Q32 -16 58 -10Q58 24 32 22Q10 22 7 -2H0Z", fade(INK, PURPLE)))
          + line("M-42 8l10 -12M22 8l10 -12", WHITE, 3.5, 0.7))
SCAR = line("M46 20L38 42M37 27l11 4M35 35l10 3", "#a8453c", 3)
EARRINGS = both_sides(rope(oval(70, 36, 10), GOLD, 3.5, 2))

SHOULDERS = "M-128 200Q-130 112 -52 94H52Q130 112 128 200Z"


def cap(colour):
    return (shape("M-74 -40Q-76 -112 0 -112Q76 -112 74 -40Z", shaded(colour), EDGE) + ball(0, -80, 17)
            + shape("M-80 -42Q0 -72 80 -42Q90 -24 74 -28Q0 -48 -74 -28Q-90 -24 -80 -42Z", dark(colour), EDGE))


def hat(colour, ribbon):
    return (shape("M-62 -58L-52 -116Q-24 -126 0 -114Q24 -126 52 -116L62 -58Z", shaded(colour), EDGE)
            + shape("M-62 -58L-59 -80H59L62 -58Z", ribbon)
            + shape("M-108 -56Q0 -76 108 -56Q104 -36 0 -44Q-104 -36 -108 -56Z", colour, EDGE))


def jacket(colour, more=""):
    return flat(SHOULDERS, shaded(colour)) + inside(SHOULDERS, more) + line(SHOULDERS + "M-92 160V200M92 160V200", INK, EDGE)


def suit(colour, tie, shirt=WHITE):
    knot = shape("M-8 122L-14 172L0 190L14 172L8 122Z", tie) + shape("M-11 106H11L8 124H-8Z", tie) if tie else ""
    return (jacket(colour) + shape("M-36 92L0 104L36 92L8 200H-8Z", shirt) + knot
            + both_sides(shape("M0 106L28 84L38 96L20 124Z", shirt))
            + both_sides(shape("M36 90L60 104L52 126L62 136L4 200Z", dark(colour, 0.15), 4.5))
            + shape("M62 162l8 -12l8 12Z", tie or GOLD, 3))


def tracksuit(colour, stripe):
    whistle = (rope("M-30 100Q-16 140 0 150Q16 140 30 100", GOLD, 3, 1.5)
               + shape("M-16 148H20V159H11A13 13 0 1 1 -14 157Z", SILVER))
    return (jacket(colour, both_sides(line("M54 102Q112 120 114 200", stripe, 13))) + line("M0 110V200")
            + both_sides(shape("M0 114L30 76L48 88L26 124Z", stripe, 4.5)) + whistle)


def coat(colour, wool, stripe):
    return (jacket(colour) + line("M-8 120V200") + shape(oval(-24, 150, 5) + oval(-24, 176, 5), GOLD, 3)
            + rope("M32 110L40 190", wool, 28) + line("M21 146l28 -3M23 166l28 -3", stripe, 8)
            + rope("M-42 90Q0 122 42 90", wool, 26) + line("M-20 91l-6 22M20 91l6 22", stripe, 8))


def polo(colour, collar):
    return (jacket(colour, line("M-140 156H140", collar, 16)) + shape(box(-8, 104, 16, 38, 4), collar, 3.5)
            + both_sides(shape("M0 108L28 82L48 94L26 124Z", collar, 4.5)))


def portrait(face, skin, hair, colour, eyes, brows, mouth, clothes, beard="", more=""):
    def locks(path):
        return line(path, INK, 2 * EDGE - 1) + flat(path, colour)

    shadow = mix(skin, "#a8453c", 0.28)
    neck = shape("M-26 60V92L0 112L26 92V60Z", shadow, EDGE)
    ears = both_sides(shape(oval(70, 8, 14, 17), skin, EDGE) + line("M72 2q6 4 1 12", shadow))
    light_on_hair = inside(hair.front, line("M-50 -70Q-36 -88 -10 -88M4 -88h8", light(colour, 0.35), 7)) if hair.front else ""
    cheek = inside(face, flat("M56 -90Q70 50 0 80H100V-90Z", shadow, 0.4) + at(0, 9, flat(hair.front, shadow, 0.6)))
    return (locks(hair.back) + neck + clothes + ears + flat(face, skin) + cheek + line(face, INK, EDGE)
            + shape(beard, colour, 4.5) + mouth + eyes + line("M-7 25Q0 31 7 25", dark(shadow, 0.4))
            + shape(hair.front, colour, EDGE) + light_on_hair + both_sides(line(brows[0], dark(colour, 0.45), brows[1])) + more)


COACHES = {
    "kijima": portrait(OVAL, LIGHT, PARTED, BLACK, OPEN_EYES, CALM, GRIN, tracksuit(BLUE, WHITE)),
    "hamada": portrait(ROUND, TAN, CROPPED, GREY, KIND_EYES, CALM, SMILE, polo(WHITE, BLUE), BEARD, WRINKLES + cap(NAVY)),
    "brandner": portrait(SQUARE, PALE, FRINGE, BLOND, SHARP_EYES, STERN, FIRM, coat(NAVY, SKY, WHITE)),
    "teixerio": portrait(OVAL, BRONZE, CURLS, CHESTNUT, OPEN_EYES, CALM, LAUGH, polo(RED, GOLD)),
    "nagisa": portrait(SLIM, TAN, BOB, CHESTNUT, LASHES, THIN, GRIN, tracksuit(TEAL, WHITE)),
    "ekambo": portrait(SQUARE, DEEP, BALD, BLACK, OPEN_EYES, STERN, GRIN, tracksuit(RED, GOLD), BEARD,
                       line("M-40 -60Q-28 -72 -10 -72", WHITE, 6, 0.4)),
    "velardi": portrait(SLIM, TAN, MANE, BLACK, SHARP_EYES, CALM, SMIRK, suit(PURPLE, None), GOATEE),
    "todoroki": portrait(SQUARE, TAN, BRUSH, GREY, SHARP_EYES, STERN, FIRM, tracksuit(BLACK, GOLD), more=SCAR),
    "lindauer": portrait(SLIM, PALE, PARTED, COPPER, OPEN_EYES, THIN, SMILE, coat(BROWN, PURPLE, GOLD), more=GLASSES),
    "castelmo": portrait(OVAL, LIGHT, SLICKED, SNOW, SHARP_EYES, STERN, SMIRK, suit(BLACK, GOLD), MOUSTACHE, WRINKLES),
    "marizetta": portrait(SLIM, BRONZE, WAVES, COPPER, LASHES, THIN, LAUGH, polo(PINK, WHITE), more=EARRINGS),
    "morishita": portrait(ROUND, LIGHT, WREATH, SNOW, KIND_EYES, CALM, SMILE, suit(dark(GREEN, 0.2), ORANGE, CREAM), MOUSTACHE,
                          WRINKLES + line("M-24 -52q24 -8 48 0M-18 -41q18 -6 36 0", INK, 2.5, 0.4)),
    "ndongue": portrait(OVAL, DEEP, CROPPED, BLACK, OPEN_EYES, CALM, GRIN, suit(SILVER, GREEN), more=GLASSES),
    "saeki": portrait(SLIM, PALE, BUN, BLACK, LASHES, THIN, SMIRK, suit(NAVY, None, light(PINK, 0.6)), more=ROUND_GLASSES),
    "dourado": portrait(ROUND, BRONZE, CROPPED, BLACK, "", CALM, GRIN, suit(CREAM, None, ORANGE), MOUSTACHE, SHADES
                        + hat(CREAM, RED)),
}

for key, coach in by_picture("coaches").items():
    publish(coach["filename"], WIDTH, HEIGHT, at(WIDTH / 2, 101, COACHES[key], SCALE))
