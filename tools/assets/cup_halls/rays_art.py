"""The arena of the second cup series at sunset, its trophy, and the pictures on its buttons and signs."""
from art import *
from grounds import fireworks, floodlight
from people import supporter
from signs import BALL, BOLT, CROWN, FLAME, SHIRT
from trophies import rays_cup

HORIZON, LAWN = 300, 430
FANS = (GOLD, WHITE, PINK, SKY, ORANGE)


def sunbeams():
    """From the horizon to the edges of the stage."""
    ends = [((0, y), (0, y - 60)) for y in (250, 110)] + [((x, 0), (x + 80, 0)) for x in (70, 250, 420)]
    beams = flat("".join(polygon([(0, HORIZON), *((x - 568, y) for x, y in pair)]) for pair in ends), WHITE, 0.16)
    return at(568, 0, both_sides(beams))


def stands():
    def tier(y, colour):
        return flat(f"M0 {y - 70}Q568 {y + 70} 1136 {y - 70}V{LAWN + 4}H0Z", colour)

    def seats(y, row):
        return [(x, y - 70 * ((x - 568) / 568) ** 2) for x in range(12 + 11 * (row % 2), 1130, 22)]

    places = [place for row in range(5) for place in seats(HORIZON + 22 + 22 * row, row)]
    fans = "".join(flat("".join(oval(x, round(y), 6) for i, (x, y) in enumerate(places) if (i * i + i // 3) % 7 == n), colour, 0.8)
                   for n, colour in enumerate(FANS))
    boards = "".join(flat(box(142 * i, LAWN - 26, 142, 26), (PURPLE, ORANGE)[i % 2]) + at(71 + 142 * i, LAWN - 13, flat(star(10), WHITE))
                     for i in range(8))
    return tier(HORIZON - 6, GOLD) + tier(HORIZON, fade("#4a2f9a", "#2e2273")) + fans + boards


def lawn():
    stripes = "".join(box(0, LAWN + top, 1136, height) for top, height in ((16, 20), (62, 32), (134, 50)))
    return (flat(box(0, LAWN, 1136, 640 - LAWN), fade("#3aa851", "#5fcf5e")) + flat(stripes, WHITE, 0.09)
            + line(f"M3 {LAWN + 12}H1133M568 {LAWN + 12}V637" + oval(568, 536, 230, 52), WHITE, 4, 0.6))


def arena():
    return (flat(box(0, 0, 1136, LAWN), fade("#5b3cc4", "#e070b4", "#ffc46b", "#ffe9a8")) + sunbeams() + glow(568, HORIZON, 220, 0.9)
            + stands() + lawn())


def floodlights():
    """Behind the golden edge of the stands. Only a screen that doesn't cover their heads shows them."""
    def edge(x):
        return round(HORIZON - 76 + 280 * x / 1136 * (1 - x / 1136), 1)

    return "".join(glow(x, 135, 100) + at(x, 135, floodlight(0, 0, 37), 3)
                   + flat(f"M{x - 12} {edge(x - 12)}L{x + 12} {edge(x + 12)}v6L{x - 12} {edge(x - 12) + 6}Z", GOLD)
                   for x in (104, 1032))


def trophy():
    """Stands on (0, 0), 290 high."""
    return (glow(0, -190, 125, 0.9) + flat(oval(0, 0, 84, 13), INK, 0.25) + shape(box(-62, -56, 124, 54, 8), shaded(PURPLE))
            + flat(box(-36, -40, 72, 22, 5), GOLD) + at(0, -56, rays_cup(), 2) + sparkle(-100, -250, 14) + sparkle(104, -150, 11))


def pennant(colour, sign):
    """Hangs around (0, 0), 300 x 400."""
    cloth = "M-136 -186H136V140L0 200L-136 140Z"
    return (flat("M-130 -176H146V150L8 210L-130 150Z", INK, 0.25) + shape(cloth, shaded(colour), 5)
            + line("M-120 -166H120V130L0 182L-120 130Z", GOLD, 4) + rope("M-150 -188H150", GOLD, 10)
            + both_sides(shape(oval(154, -188, 13), shaded(GOLD))) + glow(0, -70, 112, 0.8) + at(0, 24, rays_cup(), 1.5)
            + both_sides(at(88, 0, sign, 0.42)) + sparkle(-84, -130, 12) + sparkle(92, -112, 9))


def curtain():
    """672 x 414, in front of the champion."""
    folds = "".join(f"M{x} 40Q{x + 10} 220 {x} 402" for x in range(36, 660, 54))
    swags = "".join(at(58 + 111.2 * i, 0, shape("M-56 2H56V24Q0 72 -56 24Z", shaded("#d9344f"), 3) + line("M-48 23Q0 59 48 23", GOLD, 4))
                    for i in range(6))
    shadow = flat(oval(0, -132, 40) + "M-64 0Q-66 -92 0 -94Q66 -92 64 0Z", "#2a1766")
    team = "".join(at(x, 0, shadow, size, opacity=0.75) for x, size in ((270, 0.54), (194, 0.66), (108, 0.8)))
    steps = "".join(shape(box(0, y, 672, 44, 8), shaded(GOLD), 3) + flat(box(3, y + 32, 666, 10), ORANGE, 0.5)
                    + shape(box(336 - half, y, 2 * half, 44), shaded("#d9344f"), 3) for y, half in ((282, 150), (326, 190), (370, 230)))
    return (shape(box(0, 0, 672, 414, 14), fade("#7a45e0", "#43219a")) + line(folds, "#2a1766", 14, 0.25) + swags + glow(336, 180, 150, 0.7)
            + at(336, 282, both_sides(team) + shadow) + at(336, 94, CROWN, 0.7, -8) + sparkle(240, 100, 14) + sparkle(436, 116, 11) + steps)


def symbols():
    return {"CupRaysArena": arena(), "CupRaysFloodlights": floodlights(), "CupRaysPrize": trophy(), "CupRaysCurtain": curtain(),
            "CupRaysPennantA": pennant(RED, FLAME), "CupRaysPennantB": pennant(BLUE, BOLT),
            "CupRaysFanLeft": supporter(3, RED, True), "CupRaysFanRight": supporter(4, BLUE, True),
            "CupRaysSpotlight": glow(0, -100, 100, 0.7),
            "CupRaysFireworks": at(0, 0, fireworks(-26, 0, 16, GOLD) + fireworks(24, -8, 20, PINK) + fireworks(2, 16, 10, WHITE), 3),
            "CupRaysSignCrown": CROWN, "CupRaysSignShirt": SHIRT, "CupRaysSignBall": BALL}
