"""The ranking hall, and the signs of its lists, each around its middle."""
from art import *
from people import supporter
from signs import BALL, BOLT, BOOT, CONE, CROWN, FLAME, SHIELD, SHIRT, STAR, WING

MARBLE, VELVET, SKIN = "#f6ecd9", "#d9344f", "#ffd2a6"
FLOOR = 500  # where it meets the wall


def trophy(metal=GOLD):
    return (both_sides(rope("M24 -34H42Q44 -4 18 0", metal, 5)) + shape(box(-6, 6, 12, 24), dark(metal, 0.15))
            + shape("M-29 -46H29Q32 6 0 14Q-32 6 -29 -46Z", shaded(metal), 5) + at(0, -20, flat(star(15), WHITE))
            + shape(box(-25, 28, 50, 19, 5), BROWN, 5) + flat(box(-12, 34, 24, 7, 2), GOLD))


def globe():
    land = "M-30 -30Q-8 -40 -4 -24Q-18 -16 -12 -4Q2 0 -2 16Q-8 34 -16 30Q-18 10 -32 2Q-42 -12 -30 -30ZM14 -36Q38 -28 42 -4Q36 22 24 24Q24 4 12 -4Q6 -20 14 -36Z"
    return shape(oval(0, 0, 46), shaded(SKY), 5) + shape(land, light(GREEN, 0.2), 2.5)


def medal():
    return (shape("M-32 -50H-8L14 -8H-10Z", BLUE) + shape("M32 -50H8L-14 -8H10Z", RED) + shape(oval(0, 16, 33), shaded(GOLD), 5)
            + at(0, 17, shape(star(21), WHITE, 3)))


def scissors():
    return (rope("M-10 4L-20 -42", SKIN, 15) + rope("M8 4L18 -42", SKIN, 15) + shape(box(-28, -6, 60, 52, 20), SKIN)
            + flat("M-20 -10H-4V4H-18ZM3 -10H18L15 4H1Z", SKIN) + line("M10 0V18M22 2V18") + rope("M-22 16L4 22", SKIN, 12, 3.5))


def column(x, top=26):
    flutes = "".join(f"M{dx} {top + 40}V{FLOOR - 10}" for dx in (-18, 0, 18))
    return at(x, 0, shape(box(-32, top + 14, 64, FLOOR - top - 4), MARBLE) + flat(box(16, top + 18, 14, FLOOR - top - 14), BROWN, 0.16)
              + line(flutes, "#d8c39c", 5) + shape(box(-42, top, 84, 26, 8), shaded(GOLD))
              + shape(box(-42, FLOOR - 2, 84, 26, 6), shaded(GOLD)))


def window(x):
    arch = "M-62 420V170a62 62 0 0 1 124 0V420Z"
    return at(x, 0, shape(arch, fade(SKY, CREAM)) + line("M0 110V420M-62 190H62M-62 300H62", WHITE, 6) + rope(arch, GOLD, 5, 3))


def pedestal(colour):
    """Stands on (0, 0), and carries something at (0, -112)."""
    return (flat(oval(0, 0, 74, 12), INK, 0.22) + shape(box(-50, -100, 100, 92), shaded(colour))
            + shape(box(-64, -114, 128, 20, 6), MARBLE) + shape(box(-64, -20, 128, 20, 6), MARBLE) + at(0, -56, STAR, 0.46))


def hall():
    tiles = "".join(f"M{568 + 110 * i} {FLOOR}L{max(2, min(1134, 568 + 150 * i))} 638" for i in range(-3, 4))
    swags = "".join(at(71 + 142 * i, 0, shape("M-69 2H69V20Q0 74 -69 20Z", shaded(VELVET), 3) + line("M-60 19Q0 62 60 19", GOLD, 4))
                    for i in range(8))
    return (flat(box(0, 0, 1136, FLOOR), fade("#3a3f9e", "#6a63cf", "#9a86e0")) + "".join(map(window, (196, 444, 692, 940)))
            + flat(box(0, 440, 1136, 64), "#4a3f9a") + flat(box(0, 436, 1136, 7), GOLD)
            + flat(box(0, FLOOR, 1136, 140), fade("#e6cfa4", "#fff3d9")) + line(tiles + "M2 534H1134M2 582H1134", "#d2b683", 2)
            + line(f"M2 {FLOOR}H1134") + flat(f"M430 {FLOOR + 2}H706L800 640H336Z", fade(dark(VELVET, 0.2), VELVET))
            + line(f"M442 {FLOOR + 4}L354 637M694 {FLOOR + 4}L782 637", GOLD, 5)
            + "".join(map(column, (52, 320, 816, 1084))) + swags)


def guests():
    cordon = (rope("M0 -62Q50 -22 100 -62", VELVET, 6, 3)
              + "".join(at(x, 0, shape(oval(0, 0, 17, 6), GOLD, 3) + rope("M0 -2V-64", GOLD, 5, 3) + shape(oval(0, -70, 9), shaded(GOLD), 3))
                        for x in (0, 100)))
    return (at(568, 630, both_sides(at(250, 0, cordon))) + at(568, 628, flat(oval(0, 0, 48, 8), INK, 0.25) + at(0, -42, trophy(), 0.86))
            + sparkle(510, 566, 13) + sparkle(630, 584, 10)
            + at(990, 634, supporter(3, RED, True), 0.52) + at(1080, 634, supporter(4, BLUE, True), 0.52))


def symbols():
    signs = {"WorldTeam": globe() + at(26, 24, SHIELD, 0.52), "WorldPlayer": globe() + at(26, 26, BALL, 0.52),
             "Legend": both_sides(at(-26, 4, WING, 0.66)) + at(0, 0, STAR, 0.76), "Practice": CONE, "Janken": scissors(),
             "Victory": trophy(), "Champion": CROWN, "Win": FLAME, "BestPlayer": medal(), "Goal": BALL,
             "Assist": BOOT, "Player": SHIRT + at(30, 26, BOLT, 0.48)}
    return {"CityRankingRoom": hall(), "CityRankingGuests": guests(),
            "CityRankingPedestal": glow(0, -176, 90, 0.9) + pedestal(VELVET) + sparkle(-60, -246, 14) + sparkle(62, -262, 10),
            **{f"CityRankingSign{name}": art for name, art in signs.items()}}
