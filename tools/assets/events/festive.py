"""The decorations of the fair and the arena."""
import random

from art import *

BRIGHT = [RED, GOLD, TEAL, PINK, SKY, ORANGE]


def firework(x, y, radius, colour):
    spokes = "".join(polygon([polar(radius * 0.35, a), polar(radius * 0.8, a)])[:-1] for a in range(0, 360, 24))
    tips = "".join(oval(*polar(radius, a + 12), 2.6) for a in range(0, 360, 24))
    return at(x, y, line(spokes, colour, 3) + flat(tips + oval(0, 0, 4), light(colour)))


def specks(seed, count, top, bottom, colours, speck):
    """Small things all over a band of the stage; `speck` returns the path of one at a point."""
    lot = random.Random(seed)
    return "".join(flat("".join(speck(lot.randint(8, 1128), lot.randint(top, bottom), lot) for _ in range(count)), colour)
                   for colour in colours)


def stars(bottom):
    return specks(1, 60, 6, bottom, [CREAM], lambda x, y, lot: oval(x, y, lot.choice([1, 1.5, 2])))


def confetti(top, bottom, count):
    def scrap(x, y, lot):
        turn = lot.randint(0, 180)
        return polygon((x + dx, y + dy) for dx, dy in (polar(5, turn + a) for a in (0, 55, 180, 235)))

    return specks(2, count, top, bottom, BRIGHT, scrap)


def garland(left, right, y, sag, count, thing):
    """A cord with `thing(colour)` hanging from it."""
    shares = [(i + 0.5) / count for i in range(count)]
    return line(f"M{left} {y}Q{(left + right) / 2} {y + 2 * sag} {right} {y}", INK, 2.5) + "".join(
        at(left + (right - left) * t, y + 4 * sag * t * (1 - t), thing(BRIGHT[i % len(BRIGHT)])) for i, t in enumerate(shares))


def flag(colour):
    return shape("M-12 0H12L0 26Z", colour, 2)
