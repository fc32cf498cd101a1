"""The rooms of a club house: the own one in the morning, a visited one towards evening."""
from collections import namedtuple

from art import *
from grounds import cloud, floodlight, tree
from signs import BOOT, CONE, SHIRT, WHISTLE

Mood = namedtuple("Mood", "wall stripe panel cloth carpet sky sun")
OWN = Mood("#fff0c9", "#ffe3a3", "#c98a4b", "#ef5b52", "#4fbf5c", ("#3aa5f8", "#c9efff"), "#fffbd6")
OTHER = Mood("#cfeee6", "#b5e2d8", "#8f6a58", "#7c62d6", "#4d94d8", ("#7a6be0", "#ff9f9a", "#ffe0a0"), "#ffd9a8")
WOOD, PALE_WOOD, FUR = "#b9743a", "#eab672", "#f0a04b"
FLOOR = 404
BEHIND_BOARD = 775, 1120
BEHIND_OFFERS = 24, 1112
PENNANT = shape("M-17 -22H17L0 24Z", RED, 2.5) + flat("M-11 -17H11L8 -9H-8Z", WHITE)
EDGE = 3.5


def shadow(x, y, rx, ry):
    return flat(oval(x, y, rx, ry), INK, 0.18)


def wall(mood):
    stripes = "".join(box(x, 0, 28, 320) for x in range(14, 1120, 64))
    panels = "".join(box(x, 338, 66, 44, 4) for x in range(8, 1100, 81))
    return (flat(box(0, 0, 1136, FLOOR), fade(dark(mood.wall, 0.1), mood.wall, mood.wall)) + flat(stripes, mood.stripe, 0.6)
            + flat(box(0, 320, 1136, 84), shaded(mood.panel)) + flat(panels, dark(mood.panel, 0.14))
            + flat(box(0, 312, 1136, 14) + box(0, 390, 1136, 20), INK)
            + flat(box(0, 315, 1136, 8) + box(0, 393, 1136, 10), light(mood.panel, 0.5)))


def bunting(start, end, depth):
    """Bunting from `start` to `end`, which sags by `depth` between its pegs."""
    colours = [RED, GOLD, BLUE, WHITE, GREEN]
    sag = lambda x: 12 + depth * (1 - ((x % 379) / 189.5 - 1) ** 2)
    bends = [start, *(x for x in range(20, end, 18) if x > start), end]
    cord = line("M" + "L".join(f"{x} {sag(x):.0f}" for x in bends), INK, 2.5)
    pegs = shape("".join(oval(x, round(sag(x)), 5) for x in (start, 379, 758, end) if x >= start), GOLD, 2.5)
    flags = "".join(shape(polygon([(x, sag(x)), (x + 32, sag(x + 32)), (x + 16, sag(x + 16) + 34)]), colours[i % 5], 2.5)
                    for i, x in enumerate(range(16, end - 32, 47)) if x > start)
    return cord + pegs + flags


def planks():
    rows = [406, 426, 452, 484, 524, 574]
    seams = "".join(f"M2 {y}H1134" for y in rows[1:])
    for row, (top, foot) in enumerate(zip(rows, rows[1:] + [638])):
        for x in range(70 + row % 2 * 90, 1080, 180 + 14 * row):
            seams += f"M{x} {top}l{(x - 568) * (foot - top) / 700:.0f} {foot - top}"
    return flat(box(0, 406, 1136, 234), fade("#d9974f", "#f3c381")) + line(seams, "#a5673a", 2, 0.5)


def window(mood):
    view = (flat(box(-112, 0, 224, 176), fade(*mood.sky)) + cloud(-50, 36, 1.3) + cloud(64, 58, 0.9)
            + at(0, 0, floodlight(-46, 38, 76), 1.6) + tree(-20, 122, 1.1) + tree(80, 122, 1.3)
            + flat(box(-112, 120, 224, 56), fade("#7edb66", "#35a84b")) + flat(box(-112, 134, 224, 10) + box(-112, 158, 224, 14), WHITE, 0.15)
            + line("M-110 148H110", WHITE, 2) + flat("M14 146V116H66V146Z", WHITE, 0.4) + rope("M14 146V116H66V146", WHITE, 3, 1.2)
            + ball(-44, 160, 7) + flat("M-112 90L-40 0H-10L-112 126Z", WHITE, 0.2))
    curtain = (shape("M-140 -10H-78Q-80 70 -116 112Q-100 150 -104 196Q-124 204 -144 196Z", shaded(mood.cloth), EDGE)
               + line("M-120 -4Q-118 60 -130 108M-100 -4Q-102 56 -122 106M-124 126V192", dark(mood.cloth, 0.25), 3)
               + shape(box(-146, 106, 36, 13, 6), GOLD, 3))
    return (view + rope(box(-112, 0, 224, 176) + "M0 0V176M-112 78H112", WHITE, 7, 3) + shape(box(-126, 176, 252, 14, 4), WHITE, EDGE)
            + both_sides(curtain) + rope("M-148 -12H148", WOOD, 7, 3) + both_sides(shape(oval(152, -12, 8), GOLD, 3)))


def sofa(mood):
    cloth = mood.cloth
    arm = shape(box(-196, -82, 46, 76, 20), shaded(cloth), 4) + line("M-184 -68Q-174 -76 -163 -68", WHITE, 3, 0.5)
    return (shadow(0, 6, 212, 15) + both_sides(shape(box(-176, -12, 18, 20, 4), WOOD, EDGE))
            + shape(box(-172, -136, 344, 110, 30), fade(light(cloth, 0.15), dark(cloth, 0.2)), 4)
            + line("M-56 -130V-62M56 -130V-62", dark(cloth, 0.35), 3) + shape(box(-168, -36, 336, 30, 8), dark(cloth, 0.2), 4)
            + "".join(shape(box(x, -62, 104, 32, 13), shaded(light(cloth, 0.12)), EDGE) for x in (-156, -52, 52))
            + ball(-116, -84, 31, 20) + at(112, -84, shape(star(38, 5, 0.62), shaded(GOLD), EDGE), turn=12)
            + shape("M-18 -138H14V-70H-18Z", WHITE, 3) + flat(box(-16, -126, 28, 12) + box(-16, -102, 28, 12), BLUE)
            + line("M-14 -68v7M-6 -68v7M2 -68v7M10 -68v7", WHITE, 3) + both_sides(arm))


def rug(mood):
    return (shape(oval(0, 0, 300, 44), mood.carpet, EDGE) + flat(oval(0, 0, 270, 35), light(mood.carpet, 0.16))
            + line(oval(0, 0, 270, 35) + oval(0, 0, 74, 12) + "M0 -35V35", WHITE, 3, 0.85))


def mug(x, y, colour):
    return at(x, y, rope("M9 -17q13 0 10 8q-2 5 -10 4", colour, 3, 2) + shape("M-11 -22H11V-6Q11 0 4 0H-4Q-11 0 -11 -6Z", colour, 2.5)
              + line("M-3 -28q-5 -6 0 -11t0 -10M5 -29q-4 -5 0 -9", WHITE, 2.5, 0.85))


def table():
    oranges = "".join(shape(oval(x, y, 9, 8), shaded(ORANGE), 2.5) for x, y in [(0, -62), (-10, -52), (10, -52)])
    return (shadow(0, 4, 92, 10) + both_sides(shape("M-72 -32h14l-6 36h-12Z", WOOD, 3)) + shape(oval(0, -31, 96, 15), WOOD, EDGE)
            + shape(oval(0, -38, 96, 15), shaded(PALE_WOOD), EDGE) + mug(-56, -36, WHITE) + mug(52, -35, SKY)
            + oranges + shape("M-25 -50H25Q22 -34 0 -34T-25 -50Z", TEAL, 2.5))


def dog():
    """The club's mascot, asleep in its basket."""
    ear = shape("M-27 -12L-26 -42L-5 -25Z", FUR, 3) + flat("M-23 -21L-22 -33L-13 -25Z", "#ffc9b0")
    face = (both_sides(ear) + shape(oval(0, 0, 32, 26), shaded(FUR), 3) + flat(oval(-11, 11, 16, 12) + oval(11, 11, 16, 12), CREAM)
            + both_sides(line("M-20 -1q6 6 12 0", INK, 2.8) + flat(oval(-13, -11, 4, 2.6), CREAM) + flat(oval(-21, 9, 5, 3), PINK, 0.6))
            + flat(oval(0, 8, 5, 3.6), INK) + line("M-7 15q4 4 7 -2q3 6 7 2", INK, 2.2))
    return (shadow(0, 4, 84, 11) + shape(oval(0, -26, 76, 20), dark(BLUE, 0.25), EDGE)
            + rope("M50 -42q22 -10 10 -24q-12 -6 -14 6", CREAM, 10, 3) + shape(oval(14, -36, 48, 27), shaded(FUR), 3)
            + shape("M-6 -60Q12 -46 8 -20L-20 -30Z", RED, 3) + at(-28, -44, face, turn=-10)
            + shape("M-76 -26Q0 -2 76 -26Q80 4 0 6Q-80 4 -76 -26Z", shaded(BLUE), EDGE)
            + shape(oval(-48, -18, 12, 8) + oval(-14, -14, 12, 8), CREAM, 2.5) + at(30, -5, flat(star(7), WHITE)))


def plant():
    leaf = shape("M0 0Q-24 -54 0 -104Q24 -54 0 0Z", shaded(GREEN), 3) + line("M0 -10V-84", dark(GREEN, 0.3), 2)
    return (shadow(0, 2, 36, 7) + "".join(at(0, -40, leaf, size, turn) for turn, size in [(-44, 0.7), (44, 0.7), (-20, 0.92), (22, 0.9), (0, 1.08)])
            + shape("M-25 -40H25L19 2H-19Z", shaded(WHITE), EDGE) + shape(box(-29, -48, 58, 13, 4), SKY, EDGE))


def framed(width, height, picture):
    return (flat(box(-width / 2 + 3, -height / 2 + 6, width, height, 4), INK, 0.15)
            + shape(box(-width / 2, -height / 2, width, height, 4), WOOD, 3)
            + shape(box(-width / 2 + 7, -height / 2 + 7, width - 14, height - 14), fade(SKY, WHITE), 2) + picture)


def lounge(mood):
    sunlight = flat("M742 412H846L790 500H650ZM858 412H960L944 500H806Z", mood.sun, 0.45)
    return (wall(mood) + planks() + sunlight + bunting(*BEHIND_BOARD, 34) + at(846, 142, window(mood))
            + at(42, 172, framed(64, 76, at(0, 0, BOOT, 0.4))) + at(540, 478, rug(mood)) + at(424, 446, sofa(mood))
            + at(676, 436, plant(), 0.9) + at(560, 496, table()) + at(850, 486, dog()))


def locker(number, mood):
    things = [at(-30, 24, BOOT, 0.42) + at(34, 22, WHISTLE, 0.32), ball(-34, 23, 16) + towels(24, SKY), towels(-26, PINK) + bottle(36, GREEN),
              bottle(-44, ORANGE) + at(20, 24, BOOT, 0.42), towels(-24, GOLD) + ball(38, 23, 16)]
    shirt = line("M0 58v10", INK, 3) + at(0, 98, SHIRT, 0.78)
    return (shape(box(-92, -8, 184, 222, 6), shaded(PALE_WOOD), EDGE) + shape(box(-80, 2, 160, 38, 4), dark(WOOD, 0.3), 3)
            + shape(box(-80, 50, 160, 118, 4), fade(dark(WOOD, 0.35), WOOD), 3) + things[number] + line("M-78 60H78", SILVER, 4) + shirt
            + shape(box(-92, 166, 184, 18, 7), shaded(mood.cloth), 3) + shape(box(-22, 193, 44, 9, 4), dark(WOOD, 0.3), 2))


def towels(x, colour):
    return shape(box(x - 26, 28, 52, 11, 5), WHITE, 2.5) + shape(box(x - 24, 17, 48, 11, 5), colour, 2.5)


def bottle(x, colour):
    return shape(box(x - 4, 7, 8, 8, 2), WHITE, 2) + shape(box(x - 8, 13, 16, 26, 5), shaded(colour), 2.5)


def lockers(mood):
    bands = "".join(box(0, y, 1136, height) for y, height in [(424, 24), (478, 38), (562, 54)])
    balls = ball(-13, -66, 17) + ball(16, -64, 17, 30) + shape("M-34 -58H34L28 0H-28Z", shaded(SKY), EDGE)
    return (wall(mood) + flat(box(0, 406, 1136, 234), fade(dark(mood.carpet, 0.12), light(mood.carpet, 0.2))) + flat(bands, WHITE, 0.1)
            + at(0, 122, bunting(*BEHIND_OFFERS, 16)) + flat(box(90, 406, 956, 18, 8), INK, 0.2)
            + "".join(at(188 + 190 * i, 200, locker(i, mood)) for i in range(5))
            + at(46, 232, framed(64, 76, at(0, 0, BOOT, 0.4))) + at(1090, 232, framed(64, 76, at(0, -2, PENNANT)))
            + shadow(46, 472, 38, 7) + at(46, 470, balls + line("M-16 -48l3 38M0 -48v38M16 -48l-3 38", WHITE, 4, 0.7))
            + shadow(1090, 472, 34, 7) + at(1090, 442, CONE, 0.66))


def symbols():
    return {"GroundClubHouseLounge": lounge(OWN), "GroundClubHouseLoungeOther": lounge(OTHER),
            "GroundClubHouseLockers": lockers(OWN), "GroundClubHouseLockersOther": lockers(OTHER)}
