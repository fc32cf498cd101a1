"""The inside of the fashion shop. The customer stands at (400, 606), before the fitting room."""
from art import *
from masonry import WOOD, present
from signs import BOOT, CROWN

JERSEY = "M-14 0Q0 12 14 0L32 6L52 32L36 44L28 34V86H-28V34L-36 44L-52 32L-32 6Z"


def rack(left, y, colours):
    right = left + 92 * len(colours)
    hanger = line("M0 4V-10q10 -4 4 -14", INK, 3)
    shirts = "".join(at(left + 46 + 92 * i, y + 16, hanger + shape(JERSEY, shaded(colour)) + flat("M-26 44h52v12h-52Z", WHITE, 0.85), 0.92)
                     for i, colour in enumerate(colours))
    return rope(f"M{left} {y}H{right}", GOLD, 7, 3) + shirts


def shelf(left, right, y, wares):
    return wares + flat(box(left + 6, y + 10, right - left, 12, 4), INK, 0.12) + shape(box(left, y, right - left, 13, 4), WOOD, 3)


def fitting_room():
    curtain = (shape("M-150 -300H-40Q-52 -170 -118 -112Q-96 -60 -100 0H-150Z", shaded(RED))
               + line("M-76 -296Q-84 -190 -128 -120M-114 -296Q-116 -200 -138 -124M-128 -96V-6", dark(RED), 3) + rope("M-148 -104L-116 -110", GOLD, 8, 3))
    lamps = "".join(glow(x, -312, 22) + shape(oval(x, -312, 7), CREAM, 2.5) for x in range(-140, 141, 40))
    return (shape(box(-150, -300, 300, 300), fade("#bfe9ff", "#f2fbff")) + flat("M-70 0L50 -298H90L-30 0ZM-14 0L106 -298H120L0 0Z", WHITE, 0.6)
            + both_sides(curtain) + shape(box(-164, -332, 328, 40, 14), shaded(PURPLE)) + lamps)


def room():
    stripes = "".join(f"M{x} 0h35V470H{x}Z" for x in range(18, 1110, 71))
    tiles = "".join(f"M{x} {y}h71v34h-71Z" for row, y in enumerate(range(470, 640, 34)) for x in range(71 * (row % 2), 1136, 142))
    boots = "".join(at(x, 372, BOOT, 0.62) for x in (900, 980, 1060))
    gifts = present(650, 394, TEAL, 0.8) + at(726, 370, CROWN, 0.56) + present(802, 394, ORANGE, 0.8)
    return (flat("M0 0h1136V470H0Z", fade("#ffb9d3", "#ffeaf1")) + flat(stripes, WHITE, 0.3) + flat("M0 396h1136v74H0Z", fade("#b79af0", "#8f6bdc"))
            + flat("M0 392h1136v8H0Z", WHITE) + flat("M0 470h1136V640H0Z", fade("#fff6e4", "#f3d9b4")) + flat(tiles, PINK, 0.22) + flat("M0 467h1136v5H0Z", INK)
            + rack(28, 236, [GOLD, TEAL]) + rack(584, 236, [RED, BLUE, GREEN, ORANGE, PURPLE, NAVY])
            + shelf(600, 1120, 394, gifts + boots) + at(400, 552, fitting_room()))


def symbols():
    return {"CityBoutique": room()}
