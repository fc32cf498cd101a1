"""The streets between the town's facilities, and what drives on them."""
from random import Random

from art import *
from grounds import cloud, tree
from masonry import GLASS, bush
from people import supporter


def skyline():
    dice, art = Random(7), ""
    for x in range(0, 1090, 47):
        top = dice.randint(104, 156)
        panes = "".join(f"M{x + 9} {y}h8m10 0h8" for y in range(top + 12, 176, 16))
        art += flat(f"M{x} {top}h44V200H{x}Z", dice.choice(["#a9cdf5", "#bcd9f8", "#c9c8f4"])) + line(panes, WHITE, 5, 0.6)
    return art


def lamp(x, y):
    return at(x, y, flat(oval(0, 0, 14, 4), INK, 0.2) + rope("M0 0V-74", NAVY, 3, 2) + shape("M-8 -74L-12 -94H12L8 -74Z", CREAM, 3) + shape("M-15 -94L0 -105L15 -94Z", NAVY, 3))


def road(top, height):
    dashes = "".join(f"M{x} {top + height / 2 - 2}h34v4h-34Z" for x in range(12, 1100, 68))
    return (flat(f"M0 {top - 7}h1136v{height + 14}H0Z", "#eef2fb") + flat(f"M0 {top}h1136v{height}H0Z", fade("#66759f", "#8494b8")) + flat(dashes, WHITE, 0.85))


def paving():
    rows = [452, 478, 510, 548, 592, 640]
    stones = "".join(f"M{x} {top}h{size}v{bottom - top}h{-size}Z" for row, (top, bottom) in enumerate(zip(rows, rows[1:]))
                     for size in [71] for x in range(size * (row % 2), 1136, 2 * size))
    return flat("M0 446h1136V640H0Z", fade("#ffedc7", "#f2c98c")) + flat(stones, WHITE, 0.28) + flat("M0 442h1136v7H0Z", "#d9a866")


def bunting():
    """Two spans, from the left edge to the town's name."""
    def sag(x):
        return 8 + 34 * (1 - (x / 224 - 1) ** 2)

    colours = [RED, GOLD, WHITE, GREEN, PINK]
    flags = "".join(shape(polygon([(x - 11, sag(x - 11)), (x + 11, sag(x + 11)), (x, sag(x) + 24)]), colours[i % 5], 2) for i, x in enumerate(range(37, 430, 34)))
    span = line("M0 8Q224 76 448 8", INK, 2.5) + flags
    return span + at(448, 0, span)


def town():
    clouds = "".join(cloud(x, y, size) for x, y, size in [(270, 92, 2.2), (830, 86, 2.6), (500, 104, 1.4)])
    trees = "".join(tree(x, y, size) for x, y, size in [(262, 236, 2), (484, 232, 1.9), (716, 226, 1.7), (948, 228, 1.7), (276, 428, 2), (514, 424, 2.1), (748, 426, 2), (968, 420, 2.3), (1080, 410, 1.9)])
    return (flat("M0 0h1136v210H0Z", fade("#2f9df6", "#a5e2ff", "#e8f8ff")) + clouds + skyline()
            + flat("M0 186Q150 150 320 184Q560 156 800 182Q1000 152 1136 180V240H0Z", "#8fd6a8") + flat("M0 204h1136V446H0Z", fade("#8fe070", "#55c258"))
            + road(290, 50) + flat("".join(f"M{x} 293h9v44h-9Z" for x in range(986, 1070, 16)), WHITE) + paving() + bunting() + trees)


def strollers():
    return (lamp(510, 480) + lamp(966, 470) + at(280, 500, supporter(2, BLUE), 0.44) + at(748, 500, mirrored(supporter(3, ORANGE, True)), 0.42)
            + bush(1106, 440, 1, GOLD))


def car(colour, length=40):
    wheels = "".join(shape(oval(x, -7, 8), NAVY, 3) + flat(oval(x, -7, 3), WHITE) for x in (16 - length, length - 16))
    return (flat(oval(0, 1, length + 4, 4), INK, 0.25) + shape(f"M{10 - length} -24L{18 - length} -42H{length - 26}L{length - 12} -24Z", GLASS, 3) + line("M-3 -41V-24", INK, 3)
            + shape(box(-length, -26, 2 * length, 19, 8), shaded(colour), 3) + flat(oval(length - 6, -18, 3.5), CREAM) + wheels)


def stars():
    return "".join(at(x, 0, shape(star(13), WHITE, 2.5)) for x in (-28, 0, 28))


def symbols():
    return {"CityStreets": town(), "CityStrollers": strollers(), "CityRedCar": car(RED), "CityYellowCar": car(GOLD, 46), "CityRoad": road(7, 66),
            "CityStars": stars()}
