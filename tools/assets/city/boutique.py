"""The inside of the fashion shop. The customer stands at (400, 606), before the fitting room."""
from art import *


def hat_box(x, width, height, colour):
    """A closed box in the colours of the wall, so that users don't take it for an item on sale and tap it."""
    lid = flat(box(x - width / 2 - 4, -height, width + 8, 16, 5), light(colour, 0.25))
    return flat(box(x - width / 2, -height + 8, width, height - 8, 5), colour) + flat(box(x - 6, -height, 12, height, 0), light(colour, 0.5)) + lid


def shelf(left, right, y, boxes):
    return at(0, y, boxes) + flat(box(left + 6, y + 10, right - left, 12, 4), INK, 0.08) + flat(box(left, y, right - left, 12, 4), "#d9a6c4")


def fitting_room():
    curtain = (shape("M-150 -300H-40Q-52 -170 -118 -112Q-96 -60 -100 0H-150Z", shaded(RED))
               + line("M-76 -296Q-84 -190 -128 -120M-114 -296Q-116 -200 -138 -124M-128 -96V-6", dark(RED), 3) + rope("M-148 -104L-116 -110", GOLD, 8, 3))
    lamps = "".join(glow(x, -312, 22) + shape(oval(x, -312, 7), CREAM, 2.5) for x in range(-140, 141, 40))
    return (shape(box(-150, -300, 300, 300), fade("#bfe9ff", "#f2fbff")) + flat("M-70 0L50 -298H90L-30 0ZM-14 0L106 -298H120L0 0Z", WHITE, 0.6)
            + both_sides(curtain) + shape(box(-164, -332, 328, 40, 14), shaded(PURPLE)) + lamps)


def room():
    stripes = "".join(f"M{x} 0h35V470H{x}Z" for x in range(18, 1110, 71))
    tiles = "".join(f"M{x} {y}h71v34h-71Z" for row, y in enumerate(range(470, 640, 34)) for x in range(71 * (row % 2), 1136, 142))
    upper = hat_box(690, 96, 62, "#eba7c6") + hat_box(804, 72, 48, "#c9b0ec") + hat_box(1030, 110, 58, "#eba7c6")
    lower = hat_box(660, 74, 50, "#c9b0ec") + hat_box(892, 118, 66, "#eba7c6") + hat_box(1010, 70, 46, "#c9b0ec")
    return (flat("M0 0h1136V470H0Z", fade("#ffb9d3", "#ffeaf1")) + flat(stripes, WHITE, 0.3) + flat("M0 396h1136v74H0Z", fade("#b79af0", "#8f6bdc"))
            + flat("M0 392h1136v8H0Z", WHITE) + flat("M0 470h1136V640H0Z", fade("#fff6e4", "#f3d9b4")) + flat(tiles, PINK, 0.22) + flat("M0 467h1136v5H0Z", INK)
            + shelf(610, 1110, 292, upper) + shelf(610, 1110, 384, lower) + at(400, 552, fitting_room()))


def symbols():
    return {"CityBoutique": room()}
