"""The help centre's room and counter, and the sign of the hand-over."""
from art import *
from signs import ARROWS, BOOK

WOOD = "#d99a5b"
FLOOR = 470  # where it meets the wall


def shelf(y, first):
    colours = [RED, GOLD, BLUE, TEAL, ORANGE, PURPLE, PINK]
    books = "".join(shape(box(28 + 23 * i, y - height, 22, height, 3), colours[(first + i) % 7], 3)
                    + line(f"M{34 + 23 * i} {y - height + 13}h10", WHITE, 3)
                    for i in range(10) for height in [46 + (first + 7 * i) % 3 * 7])
    return books + shape(box(14, y, 260, 12, 4), WOOD, 3)


def plant():
    leaves = "".join(at(0, -44, shape("M0 0Q-24 -44 0 -92Q24 -44 0 0Z", shaded(GREEN), 3), turn=turn) for turn in (-32, 32, -14, 14))
    return leaves + shape("M-26 -48H26L19 0H-19Z", shaded(ORANGE))


def room():
    stripes = "".join(box(x, 0, 36, 350) for x in range(14, 1100, 72))
    boards = "".join(f"M2 {y}H1134" for y in (498, 532, 570, 612))
    return (flat(box(0, 0, 1136, FLOOR), fade("#9fe3d4", "#e2f8ea")) + flat(stripes, WHITE, 0.25)
            + flat(box(0, 350, 1136, 124), "#4cbfa9") + flat(box(0, 344, 1136, 10), WHITE)
            + flat(box(0, FLOOR, 1136, 170), fade(WOOD, light(WOOD))) + line(boards, dark(WOOD, 0.15), 2) + line(f"M2 {FLOOR}H1134")
            + shelf(96, 0) + shelf(182, 4) + shelf(268, 2) + at(1090, 590, plant(), 0.95))


def counter():
    bell = shape("M-20 0A20 20 0 0 1 20 0Z", shaded(GOLD), 3) + shape(oval(0, -23, 4), GOLD, 3)
    return (flat(oval(142, 552, 138, 12), INK, 0.2) + shape(box(22, 412, 240, 140, 8), shaded(WOOD))
            + shape(box(40, 448, 204, 80, 16), WHITE, 3) + shape(oval(80, 488, 27), shaded(TEAL), 3)
            + line("M71 481Q71 471 81 471T89 483Q80 487 80 493M80 504v0.5", WHITE, 6)
            + shape(box(8, 400, 268, 24, 8), CREAM) + at(44, 400, bell) + at(236, 378, BOOK, 0.52))


def phone(colour):
    return shape(box(-13, -22, 26, 44, 6), WHITE, 3) + flat(box(-8, -16, 16, 28, 2), colour)


def symbols():
    return {"CityHelpRoom": room(), "CityHelpCounter": counter(),
            "CityInheritSign": at(-36, 0, phone(SKY)) + at(36, 0, phone(GREEN)) + at(0, 0, ARROWS, 0.36)}
