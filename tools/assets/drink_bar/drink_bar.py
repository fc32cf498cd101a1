"""The club's drink bar: an awning, shelves of bottles, and the counter on which the slots stand."""
from art import *

WOOD = "#d9a05a"
COLOURS = [RED, GOLD, BLUE, GREEN, PURPLE, ORANGE, PINK]


def wall():
    joints = "".join(f"M2 {y}H1134" for y in range(96, 420, 46)) + "".join(f"M{x} 50V420" for x in range(16, 1136, 46))
    return flat(box(0, 0, 1136, 430), fade("#4fd0c0", "#d6fbf0")) + line(joints, WHITE, 2, 0.45)


def awning():
    def stripes(first):
        return "".join(f"M{x} 0h71v44a35.5 26 0 0 1 -71 0Z" for x in range(first, 1136, 142))

    hem = "M2 52" + "".join(f"Q{x + 35.5} 90 {min(x + 71, 1134)} 52" for x in range(0, 1136, 71))
    return (flat(hem + "v14" + "".join(f"Q{x + 35.5} 104 {max(x, 2)} 66" for x in range(1065, -1, -71)) + "Z", INK, 0.16)
            + flat(stripes(0), shaded(ORANGE)) + flat(stripes(71), fade(WHITE, CREAM)))


def shelf(y, first):
    places = range(28, 1136, 45)
    necks = "".join(box(x - 6, y - 62, 12, 12, 3) for x in places)
    bodies = "".join(shape("".join(f"M{x - 6} {y - 52}h12l9 12v40h-30v-40Z" for x in places[(i + first) % 7::7]), shaded(colour), 3)
                     for i, colour in enumerate(COLOURS))
    labels = "".join(box(x - 15, y - 30, 30, 17) for x in places)
    return (shape(necks, WHITE, 3) + bodies + shape(labels, WHITE, 2) + flat(box(0, y, 1136, 24), INK, 0.16)
            + flat(box(0, y - 1, 1136, 17), INK) + flat(box(0, y + 2, 1136, 11), shaded(WOOD)))


def counter():
    slats = "".join(f"M{x} 452V586" for x in range(36, 1136, 56))
    return (flat(box(0, 440, 1136, 152), fade("#b9773c", "#e0a560")) + line(slats, BROWN, 3, 0.6) + flat(box(0, 440, 1136, 20), INK, 0.2)
            + flat(box(0, 386, 1136, 60), INK) + flat(box(0, 389, 1136, 38), fade(WHITE, CREAM)) + flat(box(0, 427, 1136, 15), "#f3c583")
            + flat(box(0, 588, 1136, 52), fade("#2f86cf", "#8fd0f5")) + flat(box(0, 586, 1136, 4), INK))


def symbols():
    return {"DrinkBar": wall() + shelf(196, 0) + shelf(316, 3) + counter() + awning()}
