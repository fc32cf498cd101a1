"""The counter at which QN$ and tickets are sold."""
from art import *

WALL, WOOD = "#2a55ad", "#e0a160"
COUNTER = 476


def wall():
    niches = "".join(f"M{x} {COUNTER}V210a84 84 0 0 1 168 0V{COUNTER}Z" for x in range(60, 1000, 212))
    stars = "".join(at(x, 150, flat(star(11), GOLD)) for x in range(38, 1136, 212))
    return flat(box(0, 0, 1136, COUNTER), WALL) + flat(niches, NAVY) + line(niches, "#5f8fe6", 5) + stars


def awning():
    width = 1136 / 15
    tongues = [f"M{i * width:.1f} 0V62a{width / 2:.1f} 30 0 0 0 {width:.1f} 0V0" for i in range(15)]
    return (at(0, 12, flat("".join(tongues), dark(WALL, 0.3)))
            + flat("".join(tongues[::2]), GOLD) + flat("".join(tongues[1::2]), WHITE)
            + line("".join(f"M{i * width:.1f} 62a{width / 2:.1f} 30 0 0 0 {width:.1f} 0" for i in range(15)), INK, 3))


def counter():
    boards = "".join(f"M{x} 548V638" for x in range(71, 1136, 142))
    return (flat(box(0, COUNTER, 1136, 58), light(WOOD, 0.3)) + flat(box(0, 530, 1136, 110), BROWN)
            + line(boards, dark(BROWN, 0.25), 3) + flat(box(0, 528, 1136, 16), WOOD)
            + line(f"M2 {COUNTER}H1134M2 544H1134", INK, 4))


def pile(count):
    coin = shape("M-30 0v9a30 11 0 0 0 60 0V0Z", ORANGE, 3) + shape(oval(0, 0, 30, 11), GOLD, 3)
    return "".join(at((0, 3, -2)[i % 3], -12 * i, coin) for i in range(count)) + at(0, -12 * (count - 1), line(oval(0, 0, 17, 5), CREAM, 3))


def symbols():
    piles = at(-538, 494, pile(6)) + at(-506, 506, pile(3))
    return {"PaymentTreasury": wall() + awning() + counter() + at(568, 0, both_sides(piles))}
