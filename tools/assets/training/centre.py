"""The club's training centre on a fine day, and the things that stand about in it."""
from art import *
from grounds import cloud, floodlight, tree
from people import supporter
from signs import BOOK, BULB, CONE


def fence():
    mesh = "".join(f"M{x} 286V340" for x in range(8, 1136, 16)) + "M2 304H1134M2 322H1134"
    return (line(mesh, WHITE, 1.5, 0.55) + line("".join(f"M{x} 284V342" for x in range(40, 1136, 132)), "#1d7a3c", 6)
            + flat(box(0, 282, 1136, 6), "#1d7a3c"))


def lawn():
    stripes = "".join(box(0, y, 1136, height) for y, height in [(356, 18), (398, 28), (462, 42), (556, 60)])
    return (flat(box(0, 340, 1136, 300), fade("#7edb66", "#2fa648")) + flat(stripes, WHITE, 0.11)
            + flat(box(0, 352, 1136, 3) + "M150 355h6L6 500H0V492ZM986 355h-6L1130 500h6V492Z", WHITE, 0.8))


def standing(x, y, art, scale):
    return flat(oval(x, y + 44 * scale, 52 * scale, 10 * scale), INK, 0.2) + at(x, y, art, scale)


def centre():
    hills = "M0 250Q130 150 300 236Q560 170 820 230Q1000 130 1136 226V345H0Z"
    clouds = "".join(cloud(x, y, size) for x, y, size in [(130, 60, 3.4), (310, 34, 1.8), (850, 44, 2.2), (1030, 84, 3.2)])
    trees = "".join(tree(x, 338, size) for x, size in [(62, 2.5), (150, 2), (250, 2.3), (470, 1.8), (660, 2), (890, 2.3), (990, 2), (1076, 2.5)])
    return (flat(box(0, 0, 1136, 345), fade("#2f9df6", "#a5e2ff", "#e8f8ff")) + clouds + flat(hills, "#8fd6a8")
            + at(0, 0, floodlight(36, 56, 134) + floodlight(418, 56, 134), 2.5) + trees + lawn() + fence())


def props():
    return (standing(50, 420, CONE, 0.5) + standing(110, 452, CONE, 0.58) + standing(206, 470, ball(0, 0, 46), 0.5)
            + standing(226, 584, CONE, 0.7))


def blackboard():
    """With a pupil on either side."""
    return (rope("M250 540L234 622M886 540L902 622", BROWN, 16) + shape(box(158, 48, 820, 496, 22), shaded("#d9a05a"))
            + shape(box(176, 66, 784, 460, 10), fade("#2b7d5c", "#1c5f48"), 3) + shape(box(146, 530, 844, 24, 10), "#c4854a")
            + shape(box(300, 520, 44, 10, 4), WHITE, 2) + shape(box(356, 520, 30, 10, 4), PINK, 2) + shape(box(790, 512, 76, 20, 5), BLUE, 3)
            + at(74, 536, supporter(4, BLUE), 0.92) + at(74, 318, BULB, 0.62) + at(1060, 612, mirrored(supporter(3, RED)), 1.05)
            + at(1060, 372, BOOK, 0.7, 10))


def symbols():
    return {"TrainingCentre": centre(), "TrainingProps": props(), "TrainingBlackboard": blackboard()}
