"""The running track in the evening sun, and the signs of the five types of practice."""
from art import *
from grounds import cloud, floodlight, town, tree
from signs import CONE, DUMBBELL, FLAME, HEART, SHIELD, WHISTLE


def track():
    sky = (flat(box(0, 0, 1136, 350), fade("#6f6fe0", "#f79ab0", "#ffd98a")) + flat(oval(640, 290, 130), CREAM, 0.3)
           + flat(oval(640, 290, 84), CREAM))
    clouds = "".join(cloud(x, y, size, "#ffe3e0") for x, y, size in [(270, 60, 2.6), (90, 150, 2.2), (800, 120, 2), (1040, 150, 3)])
    trees = "".join(tree(x, 352, size, "#2fa66a") for x, size in [(56, 2.4), (330, 2), (410, 1.6), (780, 1.7), (1080, 2.4)])
    lanes = "".join(box(0, y, 1136, 3) for y in (372, 396, 428, 468))
    return (sky + clouds + at(16, 0, town(86, "#b583c9", CREAM, 30), 3.9)
            + at(0, 0, floodlight(84, 60, 140, True) + floodlight(392, 60, 140, True), 2.5)
            + flat(box(0, 334, 1136, 306), fade("#6cc75e", "#238f4c")) + trees
            + flat(box(0, 368, 1136, 108), fade("#ee8a5c", "#d65f43")) + flat(lanes, WHITE, 0.85)
            + flat(box(0, 510, 1136, 36) + box(0, 590, 1136, 50), WHITE, 0.08))


def gear():
    hurdle = rope("M-60 0V-84M60 0V-84M-76 0H-44M44 0H76", SILVER, 6, 3) + shape(box(-72, -98, 144, 24, 6), WHITE) + flat(
        box(-44, -96, 24, 20) + box(20, -96, 24, 20), RED)
    return (flat(oval(160, 608, 130, 14), INK, 0.2) + at(130, 600, hurdle) + at(256, 574, CONE, 0.8) + ball(120, 586, 28)
            + at(52, 596, CONE, 0.5))


def symbols():
    signs = WHISTLE, DUMBBELL, FLAME, SHIELD, HEART
    return {"AutoTrack": track() + gear(), "AutoCone": CONE, **{f"AutoSign0{i}": sign for i, sign in enumerate(signs)}}
