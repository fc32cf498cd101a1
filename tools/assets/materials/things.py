"""The ability materials and the rainbow item, each around (0, 0) and about 100 across."""
from art import *
from signs import BOLT, FLAME, GEAR, SNOWFLAKE

RAINBOW = [RED, ORANGE, GOLD, GREEN, SKY, BLUE, PURPLE]
DROP = "M0 -48C12 -26 36 -10 36 13A36 35 0 0 1 -36 13C-36 -10 -12 -26 0 -48Z"


def ore():
    rock = "M-46 22L-36 -16L-12 -38L22 -32L46 2L38 32L-8 40Z"
    return (flat(rock, shaded("#7d88a8")) + flat("M-36 -16L-12 -38L22 -32L12 -6L-16 0Z", "#bac4dc") + flat("M12 -6L46 2L38 32L-8 40Z", INK, 0.25)
            + flat("M-30 12l9 -4l5 9l-9 5ZM18 10l10 2l-2 10l-9 -3Z", WHITE, 0.8) + line(rock))


def ingot(colour):
    bar = (shape("M-34 -6L-42 20H42L34 -6Z", shaded(colour), 3.5) + shape("M-34 -6L-24 -20H24L34 -6Z", light(colour, 0.6), 3.5)
           + line("M-28 2L-31 12M-19 2L-21 8", WHITE, 3))
    return at(-8, 20, bar) + at(8, -12, bar, 0.92, 8) + sparkle(-36, -30)


def crystal(colour, sign):
    outline = "M0 -49L34 -26V26L0 49L-34 26V-26Z"
    return (flat(outline, shaded(colour)) + flat("M0 -49V-34L-22 -19V19L-34 26V-26Z", WHITE, 0.45) + flat("M0 49V34L22 19V-19L34 -26V26Z", INK, 0.2)
            + line(outline) + at(0, 0, sign, 0.5) + sparkle(40, -36))


def drop(paint):
    return paint + line(DROP) + line("M-24 10Q-23 -4 -12 -16", WHITE, 6) + flat(oval(-22, 23, 3.5), WHITE)


def rainbow():
    bands = fade(*RAINBOW)
    return drop(flat(DROP, bands) + glow(4, 14, 28, 0.6)) + sparkle(34, -30, 13) + sparkle(-38, -22, 8) + sparkle(8, 16, 13, 0)


def feather():
    vane = "M0 -56Q30 -30 20 4L11 4L18 14Q12 30 0 36Q-24 22 -22 -6L-12 -2L-21 -18Q-16 -42 0 -56Z"
    return at(2, 0, shape(vane, fade(WHITE, light(TEAL), TEAL)) + rope("M0 -26V52", WHITE, 2, 2.5), turn=35)


def shell():
    plates = "M-14 -18H14L22 2L12 20H-12L-22 2ZM-14 -18L-22 -32M14 -18L22 -32M22 2H42M-22 2H-42"
    return (shape("M-45 22Q-46 -38 0 -38T45 22Z", shaded(GREEN)) + line(plates, dark(GREEN, 0.5), 3.5)
            + shape(box(-50, 18, 100, 16, 8), shaded(CREAM)))


def spool():
    flange = shape(box(-34, -7, 68, 14, 6), shaded(BROWN))
    return at(-4, 0, rope("M22 12Q54 4 44 30", RED, 3, 2.5) + shape(box(-26, -30, 52, 60, 6), shaded(RED))
              + line("M-22 -14L22 -20M-22 0L22 -6M-22 14L22 8", light(RED), 3) + at(0, -35, flange) + at(0, 35, flange), turn=-12)


def scroll():
    roll = shape(box(-8, -38, 16, 76, 7), shaded("#e0a865"))
    plan = line("M-22 10l10 10m0 -10l-10 10", BLUE) + line(oval(16, -14, 6), RED) + line("M-16 0Q-14 -14 2 -14", INK, 3)
    return at(0, 0, shape(box(-38, -30, 76, 60), shaded(CREAM)) + plan + at(-40, 0, roll) + at(40, 0, roll), turn=-8)


def pearl():
    return (shape("M-30 22Q-60 -8 -34 -26Q-28 -46 -12 -40Q0 -52 12 -40Q28 -46 34 -26Q60 -8 30 22Z", shaded(PURPLE))
            + line("M0 10V-38M-10 10L-28 -22M10 10L28 -22", light(PURPLE), 3) + shape(oval(0, 26, 44, 16), shaded(PINK))
            + shape(oval(0, 6, 22), fade(WHITE, WHITE, SILVER)) + sparkle(14, -8))


MATERIALS = {
    "iron": ore(),
    "silver": ingot(SILVER),
    "gold": ingot(GOLD),
    "stardust": at(0, 4, shape(star(48), shaded(GOLD)) + flat(star(26), WHITE, 0.7), turn=12) + sparkle(-38, -34) + sparkle(42, 36, 8),
    "feather": feather(),
    "ember": crystal(RED, FLAME),
    "frost": crystal(SKY, SNOWFLAKE),
    "spark": crystal(PURPLE, BOLT),
    "sap": drop(flat(DROP, shaded(ORANGE))) + shape("M2 -38Q16 -58 42 -44Q28 -22 2 -38Z", shaded(GREEN), 3.5),
    "fang": shape("M-30 -30Q-28 28 36 46Q4 10 10 -34Z", fade(WHITE, CREAM, "#e6c88f")) + at(-10, -34, shape(box(-26, -9, 52, 18, 6), shaded(RED)), turn=-6),
    "shell": shell(),
    "thread": spool(),
    "scroll": scroll(),
    "gear": GEAR,
    "pearl": pearl(),
}
