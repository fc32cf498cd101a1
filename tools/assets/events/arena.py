"""The arena of the all-star match at night: the dragon's fans on the left, the tiger's on the right."""
import random

from beasts import dragon, tiger
from festive import *


def crowd():
    """Rows of heads, smaller further up. Each colour of a row is one path."""
    lot = random.Random(3)
    art = ""
    for row in range(8):
        y, size = 190 + row * 33, 6 + row * 0.7
        paths = {}
        for x in range(12 + row % 2 * 12, 1126, int(size * 3.4)):
            shirts = [SKY, BLUE, WHITE] if x < 568 else [GOLD, ORANGE, RED]
            paths.setdefault(lot.choice(shirts), []).append(f"M{x - size * 1.3:.0f} {y + 24}q{size * 1.3:.0f} -34 {size * 2.6:.0f} 0Z")
            paths.setdefault("#ffdab8", []).append(oval(x, y, round(size)))
        art += "".join(flat("".join(parts), colour) for colour, parts in sorted(paths.items(), key=lambda p: p[0] == "#ffdab8"))
        art += flat(box(0, y + 22, 1136, 5), INK, 0.7)
    return art


def stands():
    """The stands lie in the dark: the tables in front of them are busy enough."""
    beams = "".join(flat(polygon([(x, 172), (x + lean - 46, 0), (x + lean + 46, 0)]), WHITE, 0.13)
                    for x, lean in ((60, 90), (330, -60), (568, 0), (806, 60), (1076, -90)))
    lamps = "".join(oval(x, 164, 4) for x in range(16, 1136, 24))
    return (flat(box(0, 0, 1136, 640), fade("#141c5c", "#6a3fb5", "#6a3fb5", "#6a3fb5")) + stars(150) + beams
            + firework(376, 40, 28, SKY) + firework(790, 46, 34, GOLD) + firework(892, 42, 38, PINK)
            + flat(box(0, 170, 568, 290), "#1d3f9a") + flat(box(568, 170, 568, 290), "#8a3a3a") + crowd()
            + flat(box(0, 170, 1136, 290), INK, 0.68) + flat(box(0, 154, 1136, 20), INK) + flat(lamps, CREAM))


def lawn():
    hoarding = "".join(at(x, 465, flat(star(11), WHITE)) for x in range(30, 1136, 77))
    mown = "".join(box(0, y, 1136, h) for y, h in ((500, 22), (548, 32), (614, 26)))
    return (flat(box(0, 448, 568, 36), BLUE) + flat(box(568, 448, 568, 36), ORANGE) + hoarding
            + flat(box(0, 482, 1136, 158), fade("#2c9a4c", "#58c95c")) + flat(mown, WHITE, 0.1)
            + flat(box(0, 446, 1136, 4) + box(0, 480, 1136, 4), INK)
            + line("M2 496H1134M568 496V638" + oval(568, 570, 230, 48), WHITE, 3, 0.7))


def versus():
    return (glow(0, 0, 104, 0.7) + shape(star(84, 5, 0.58), shaded(GOLD), 5) + flat(star(66, 5, 0.58), CREAM, 0.55)
            + sparkle(-72, -62, 13) + sparkle(76, 44, 10))


def standard(colour, head):
    """A side's banner on its pole: hangs from (0, 0), 150 x 420."""
    return (flat(oval(0, 416, 40, 8), INK, 0.3) + rope("M0 300V410", SILVER, 8, 3) + shape("M-66 0H66V290L0 336L-66 290Z", shaded(colour))
            + line("M-54 12V283L0 321L54 283V12", GOLD, 4) + rope("M-68 0H68", GOLD, 8, 3) + both_sides(shape(oval(70, 0, 8), shaded(GOLD), 3))
            + glow(0, 112, 64, 0.7) + at(0, 112, head, 0.84)
            + "".join(at(0, y, shape(star(size), shaded(GOLD), 3)) for y, size in ((214, 24), (264, 16))))


def backing():
    sprinkle = "".join(at(45 + column * 104 + row % 2 * 10, 45 + row * 106 - column % 2 * 14, flat(star(20), WHITE, 0.2), turn=column * 23)
                       for row in range(4) for column in range(8))
    return flat(box(0, 0, 820, 410), fade("#3a49b8", "#9a62d8")) + sprinkle


def symbols():
    return {"AllstarArena": stands() + lawn() + confetti(10, 630, 14), "AllstarVersus": versus(), "AllstarBoardBacking": backing(),
            "AllstarStandardDragon": standard(dark(BLUE, 0.2), dragon()), "AllstarStandardTiger": standard(mix(ORANGE, RED, 0.3), tiger())}
