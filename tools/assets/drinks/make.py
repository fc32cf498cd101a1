#!/usr/bin/python3
"""Draws the drinks: tools/assets/drinks/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from art import *
from catalogue import by_picture
from signs import *

SIZE = 160


def vessel(path, paint, content=""):
    """A body with its content or label, lit from the left."""
    gloss = flat(box(18, -80, 60, 160), INK, 0.13)
    return flat(path, paint) + inside(path, content + gloss) + line(path, INK, 4.5)


def shine(x, top, bottom):
    return line(f"M{x} {top}V{bottom}", WHITE, 4.5, 0.75)


def band(top, height, colour):
    return shape(box(-70, top, 140, height), colour, 3)


def bubbles(*places):
    return flat("".join(oval(*place) for place in places), WHITE, 0.7)


def sports_bottle(colour, sign):
    body = "M-22 -42H22Q33 -38 33 -24Q33 -16 28 -12Q33 -8 33 0V58Q33 68 23 68H-23Q-33 68 -33 58V0Q-33 -8 -28 -12Q-33 -16 -33 -24Q-33 -38 -22 -42Z"
    return (shape(box(-7, -72, 14, 18, 4), WHITE) + vessel(body, shaded(colour), band(2, 52, WHITE)) + shine(-23, -30, -22)
            + shape(box(-22, -58, 44, 17, 5), dark(colour, 0.45)) + at(0, 28, sign, 0.46))


def pouch(colour, sign):
    body = "M-30 -44H30L44 -30Q38 20 44 66Q0 72 -44 66Q-38 20 -44 -30Z"
    return (shape(box(-7, -56, 14, 16), WHITE) + shape(box(-13, -70, 26, 16, 4), colour)
            + vessel(body, shaded(SILVER), shape("M-60 -10L60 -30V44L-60 62Z", shaded(colour), 3))
            + text(0, -30, "GK", 20, GOLD) + at(0, 18, sign, 0.54) + shine(-31, -4, 30))


def can(colour, sign):
    body = "M-28 -56H28L35 -44V54L29 64H-29L-35 54V-44Z"
    return (vessel(body, shaded(colour), flat("M-40 30L40 -26V-4L-40 52Z", WHITE, 0.85)) + shine(-25, -36, 4)
            + shape(box(-31, -64, 62, 9, 4) + box(-31, 60, 62, 8, 4), SILVER) + at(0, 4, sign, 0.6))


def tonic(colour, sign):
    body = "M-13 -54H13V-42Q31 -34 31 -16V58Q31 68 21 68H-21Q-31 68 -31 58V-16Q-31 -34 -13 -42Z"
    return (vessel(body, shaded(colour), band(-8, 62, GOLD) + band(0, 46, CREAM))
            + line("M-21 -18Q-20 -27 -11 -32", WHITE, 4, 0.7)
            + shape(box(-17, -70, 34, 18, 4), shaded(GOLD)) + at(0, 23, sign, 0.46))


def carton(colour, sign):
    return (shape("M16 -22L30 -52L44 -28V58L16 68Z", SILVER) + shape("M-40 -22L-26 -52H30L16 -22Z", colour)
            + shape(box(-26, -66, 56, 14, 2), WHITE) + shape(box(-40, -22, 56, 90), WHITE)
            + shape("M-40 40Q-26 30 -12 40T16 40V68H-40Z", colour) + shape("M16 40L44 32V58L16 68Z", dark(colour))
            + at(-12, 8, sign, 0.48))


def glass(colour, sign):
    body = "M-38 -36H38L28 60Q27 68 18 68H-18Q-27 68 -28 60Z"
    slices = "".join(line("M0 0L{} {}".format(*polar(14, 60 * i)), CREAM, 2.5) for i in range(6))
    return (rope("M4 -30L12 -60L36 -68", RED, 6, 3.5)
            + at(-36, -38, shape(oval(0, 0, 21), CREAM) + flat(oval(0, 0, 15), ORANGE) + slices)
            + vessel(body, light(SKY, 0.8), flat(box(-50, -22, 100, 100), fade(GOLD, colour))
                     + bubbles((18, -10, 4), (-14, 54, 3)))
            + shine(-24, -10, 16) + at(0, 22, sign, 0.46))


def paper_cup(colour, sign):
    return (vessel("M-37 -40H37L27 62Q26 68 20 68H-20Q-26 68 -27 62Z", WHITE, band(-14, 58, colour))
            + shape("M-33 -46L-29 -62H29L33 -46Z", dark(colour)) + shape(box(-43, -49, 86, 13, 5), dark(colour))
            + at(0, 15, sign, 0.48))


def tea_cup(colour, sign):
    steam = "".join(rope(f"M{x} -34q-9 -9 0 -17t0 -16", WHITE, 5, 2.5) for x in (-24, -4, 16))
    return (shape(oval(-4, 54, 60, 13), shaded(WHITE)) + rope("M38 -2Q66 -6 62 14Q58 32 28 34", WHITE, 7)
            + vessel("M-52 -14H44Q46 50 12 54H-20Q-54 50 -52 -14Z", shaded(colour)) + shape(oval(-4, -14, 48, 12), WHITE)
            + flat(oval(-4, -12, 39, 7), "#c8702a") + steam + at(-4, 25, sign, 0.42))


def marble_bottle(colour, sign):
    body = "M-11 -56H11Q12 -42 22 -34Q28 -22 17 -14Q29 -8 29 6V58Q29 68 19 68H-19Q-29 68 -29 58V6Q-29 -8 -17 -14Q-28 -22 -22 -34Q-12 -42 -11 -56Z"
    return (vessel(body, fade(light(SKY, 0.7), SKY), band(12, 42, colour) + bubbles((-12, 2, 3), (4, -4, 2.5), (14, 4, 3.5)))
            + shape(oval(0, -28, 9), shaded(BLUE), 3) + shape(box(-14, -72, 28, 18, 5), colour) + at(0, 33, sign, 0.46))


def flask(colour, sign):
    body = "M-12 -48H12V-24A47 47 0 1 1 -12 -24Z"
    liquid = flat("M-60 -2Q-30 -14 0 -2T60 -2V80H-60Z", fade(colour, ORANGE)) + bubbles((26, 14, 4), (-24, 46, 3), (8, -12, 3))
    return (both_sides(at(-46, 0, WING, 0.52)) + shape(box(-10, -70, 20, 22, 5), RED) + vessel(body, CREAM, liquid)
            + shape(box(-18, -54, 36, 11, 5), shaded(GOLD)) + line("M-36 16Q-34 -4 -18 -12", WHITE, 4.5) + at(0, 28, sign, 0.54)
            + sparkle(44, -48, 13) + sparkle(-42, -52, 9) + sparkle(58, 54, 9))


DRINKS = {
    "attack": sports_bottle(RED, SWORD),
    "guard": sports_bottle(BLUE, SHIELD),
    "gk_attack": pouch(ORANGE, SWORD),
    "gk_guard": pouch(TEAL, glove(WHITE)),
    "mental": tea_cup(PURPLE, STAR),
    "stamina": tonic("#b5561e", HEART),
    "speed": can(GREEN, BOLT),
    "power": carton(RED, DUMBBELL),
    "technique": glass(ORANGE, BALL),
    "judgment": paper_cup(BROWN, BULB),
    "cooperation": marble_bottle(PINK, RINGS),
    "gold": flask(GOLD, CROWN),
}

for key, drink in by_picture("drinks").items():
    publish(drink["filename"], SIZE, SIZE, at(SIZE / 2, SIZE / 2, flat(oval(0, 69, 48, 8), INK, 0.2) + DRINKS[key]))
