"""The five types of practice: the sign of each, and the upper part of its card."""
from art import *
from signs import DUMBBELL, FLAME, HEART, SHIELD, WHISTLE

TYPES = [(BLUE, WHISTLE), (GREEN, DUMBBELL), (RED, FLAME), (NAVY, SHIELD), (PURPLE, HEART)]


def header(colour):
    """The coloured upper part of a card of 300 x 350, with a fan of light in it."""
    fan = "".join(polygon([(0, 20), (x, -116), (x + 26, -116)]) for x in range(-144, 144, 52))
    return (flat("M-147 20V-146Q-147 -172 -121 -172H121Q147 -172 147 -146V20Z", fade(light(colour, 0.15), light(colour, 0.7)))
            + flat(fan, WHITE, 0.25) + flat("M-147 -116V-146Q-147 -172 -121 -172H121Q147 -172 147 -146V-116Z", shaded(colour))
            + line("M-147 20H147M-147 -116H147", INK, 3))


def type_art(colour, sign):
    return header(colour) + flat(oval(-70, -46, 54), WHITE, 0.55) + at(-70, -46, sign, 0.9, -8) + sparkle(-122, -94) + sparkle(-18, -92, 7)


def symbols():
    return {**{f"PracticeTypeArt0{i}": type_art(*look) for i, look in enumerate(TYPES)},
            **{f"PracticeTypeSign0{i}": sign for i, (_, sign) in enumerate(TYPES)}}
