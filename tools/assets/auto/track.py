"""The running track in the evening sun, and what its prizes are shown on."""
from art import *
from grounds import cloud, floodlight, town, tree
from signs import CONE


def track():
    sky = (flat(box(0, 0, 1136, 350), fade("#6f6fe0", "#f79ab0", "#ffd98a")) + flat(oval(640, 290, 130), CREAM, 0.3)
           + flat(oval(640, 290, 84), CREAM))
    clouds = "".join(cloud(x, y, size, "#ffe3e0") for x, y, size in [(290, 44, 1.8), (110, 62, 3), (1040, 150, 3)])
    trees = "".join(tree(x, 352, size, "#2fa66a") for x, size in [(56, 2.4), (330, 2), (410, 1.6), (780, 1.7), (1080, 2.4)])
    lanes = "".join(box(0, y, 1136, 3) for y in (372, 396, 428, 468))
    return (sky + clouds + at(16, 0, town(86, "#b583c9", CREAM, 30), 3.9)
            + at(0, 0, floodlight(51, 60, 140, True) + floodlight(418, 60, 140, True), 2.5)
            + flat(box(0, 334, 1136, 306), fade("#6cc75e", "#238f4c")) + trees
            + flat(box(0, 368, 1136, 108), fade("#ee8a5c", "#d65f43")) + flat(lanes, WHITE, 0.85)
            + flat(box(0, 510, 1136, 36) + box(0, 590, 1136, 50), WHITE, 0.08))


def prize_stand():
    """The inside of the result's panel, lit from its middle."""
    rim = [(x, -196) for x in range(-360, 361, 90)] + [(372, y) for y in (-120, -40, 40, 120)]
    fan = "".join(polygon([(0, 0), a, b]) + polygon([(0, 0), (-a[0], -a[1]), (-b[0], -b[1])]) for a, b in zip(rim[::2], rim[1::2]))
    confetti = "".join(at(x, y, flat(box(-8, -4, 16, 8), colour), 1, x)
                       for x, y, colour in [(-320, -150, RED), (-236, -170, SKY), (226, -166, GREEN), (330, -140, PINK), (-340, 150, GREEN),
                                            (-190, 172, PURPLE), (170, 174, RED), (336, 160, SKY)])
    return (flat(box(-374, -198, 748, 396, 14), fade("#fff3cf", "#ffdf8a")) + flat(fan, WHITE, 0.45) + confetti
            + sparkle(-276, -126, 14) + sparkle(282, -118, 11) + sparkle(-270, 160, 10) + sparkle(262, 156, 14))


def symbols():
    return {"AutoTrack": track(), "AutoCone": CONE, "AutoPrizeStand": prize_stand()}
