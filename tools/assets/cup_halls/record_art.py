"""The champions cup's hall of history, and the signs of its rankings, each around its middle."""
from art import *
from ranking_hall import FLOOR, column, pedestal
from signs import BALL, BOOT, SHIELD, SHIRT, STAR, glove
from trophies import METALS, champions_cup

HIGH = -40  # the columns' capitals: above the stage, where clock and titles lie


# Not part of the hall: only the first screen shows it on the right banner. On the others, a ribbon or tabs would cut it off.
BANNER_CUP = at(0, 168, champions_cup(GOLD), 0.6)


def banner(x):
    return at(x, 0, shape("M-44 2H44V190L0 224L-44 190Z", shaded("#c2294a")) + line("M-34 4V185L0 211L34 185V4", GOLD, 3))


def hall():
    stars = "".join(oval(20 + i * 197 % 1100, 20 + i * 113 % 380, 1.5 + i % 3) for i in range(70))
    tiles = "".join(f"M{568 + 110 * i} {FLOOR}L{568 + 150 * i} 638" for i in range(-3, 4))
    return (flat(box(0, 0, 1136, FLOOR), fade("#101b55", "#1f3f9c", "#4a7fdc")) + flat(stars, CREAM, 0.7) + glow(568, 250, 250, 0.45)
            + flat(box(0, FLOOR - 50, 1136, 54), "#1b2f7c") + flat(box(0, FLOOR - 54, 1136, 7), GOLD)
            + flat(box(0, FLOOR, 1136, 640 - FLOOR), fade("#b9c8ea", "#f2f6ff")) + line(tiles + "M2 534H1134M2 582H1134", "#9db0dc", 2)
            + line(f"M2 {FLOOR}H1134") + banner(146) + at(146, 0, BANNER_CUP) + banner(990) + column(52, HIGH) + column(1084, HIGH))


def place(metal):
    """Behind a champion's emblem at (0, 0), down to the foot of its plate."""
    leaves = "".join(at(*polar(88, turn), shape(oval(0, 0, 17, 8), shaded(metal), 2.5), turn=turn + 25) for turn in range(45, 160, 16))
    return (glow(0, 0, 112, 0.8) + both_sides(leaves) + shape(box(-122, 76, 244, 100, 14), shaded(metal))
            + shape(box(-110, 86, 220, 46, 10), WHITE, 3))


def symbols():
    signs = {"Goal": BALL, "Assist": BOOT, "BestDf": SHIELD, "BestGk": glove(ORANGE), "Position": SHIRT, "Best11": STAR,
             "Champ": at(0, 52, champions_cup(GOLD))}
    return {"CupChampRecordHall": hall(), "CupChampRecordBannerCup": BANNER_CUP,
            "CupChampRecordPedestal": glow(0, -176, 90, 0.9) + pedestal(BLUE),
            **{f"CupChampRecordPlace{name}": place(metal) for name, metal in METALS.items()},
            **{f"CupChampRecordSign{name}": art for name, art in signs.items()}}
