"""A scene for each individual tactic."""
from art import *
from footballer import Look, Pose, footballer
from signs import BOLT, BULB, SHIELD

WIDTH, HEIGHT = 270, 180
FRAME = box(3, 3, WIDTH - 6, HEIGHT - 6, 16)
LAWN = shape("M-5 128Q135 112 275 128V190H-5Z", fade("#6fd45c", "#2f9e4c"), 3) + line("M0 152Q135 136 270 152", WHITE, 3, 0.5)

HERO = Look(BLUE, WHITE, "02", "brown", "03_01")
MATE = Look(BLUE, WHITE, "06", "blond", "05_01")
RIVAL = Look(RED, NAVY, "09", "black", "04_01", 2)
RUN = Pose((-70, -10, 60, 150), (-35, -95, 70, 5), 14, -8)
KICK = Pose((-85, -50, 85, 120), (-20, -25, 80, 85), -14, 8)
GUARD = Pose((-80, -100, 80, 100), (-38, -8, 38, 8))


def player(x, ground, look, pose, scale=0.72, turned=False):
    figure = footballer(look, pose)
    return at(x, ground, flat(oval(0, 0, 40, 8), INK, 0.2) + at(0, -62, mirrored(figure) if turned else figure), scale)


def arrow(path, x, y, turn):
    """An arrow whose head is at (x, y), and points right at a turn of 0."""
    return rope(path, GOLD, 8, 3) + at(x, y, shape("M-4 -13L18 0L-4 13Z", GOLD, 3), turn=turn)


def streaks(x, y):
    return line(f"M{x} {y}h34M{x - 8} {y + 20}h38M{x + 2} {y + 40}h26", WHITE, 5, 0.85)


GOAL = (flat("M206 44H280V134H206Z", WHITE, 0.3) + line("".join(f"M{220 + i} 44V134M206 {58 + i}H280" for i in range(0, 70, 14)), WHITE, 1.5)
        + rope("M206 136V44H280", WHITE, 6, 3))

# The colour of the sky, and what happens under it.
PLAYS = {
    "free": (SKY, player(120, 166, HERO._replace(face="01_01"), Pose((-55, 35, 105, 150), (-18, -5, 18, 5))) + ball(176, 152, 16)
             + at(208, 56, BULB, 0.62, 12) + sparkle(48, 52, 13) + sparkle(30, 88, 8)),
    "shoot": (ORANGE, GOAL + flat("M120 132L226 64L238 92Z", CREAM, 0.9) + player(76, 164, HERO, KICK)
              + at(232, 78, shape(star(30, 9, 0.62), fade(CREAM, GOLD), 3)) + ball(232, 78, 16)),
    "dribble": (PINK, player(196, 140, RIVAL, GUARD, 0.56) + arrow("M150 160Q226 176 242 132", 242, 132, -68) + streaks(16, 62)
                + player(92, 166, HERO, RUN) + ball(148, 154, 15)),
    "pass": (TEAL, player(226, 146, MATE, Pose((-30, -10, 120, 160), (-12, 0, 12, 0)), 0.58) + arrow("M110 150Q150 160 182 142", 182, 142, -28)
             + player(62, 166, HERO._replace(face="02_01"), Pose((-60, -20, 95, 115), (-10, -15, 45, 55), -5, 5)) + ball(122, 152, 15)),
    "run": (GOLD, player(52, 142, RIVAL, GUARD, 0.54) + arrow("M40 162Q150 176 226 156", 226, 156, -14) + streaks(92, 66)
            + player(166, 160, HERO, Pose((-80, -20, 70, 160), (-40, -90, 85, 15), 20, -12)) + ball(240, 104, 14)),
    "press": (PURPLE, player(214, 158, RIVAL, Pose((-70, -130, 70, 130), (-20, -5, 30, 10), 8), 0.66) + ball(172, 152, 15) + streaks(14, 64)
              + player(88, 166, HERO, RUN) + at(156, 44, BOLT, 0.5, 12)),
    "guard": (BLUE, at(135, 84, SHIELD, 1.55) + player(135, 168, HERO, GUARD) + at(212, 118, shape(star(26, 9, 0.62), fade(CREAM, GOLD), 3))
              + ball(216, 118, 15) + sparkle(44, 50, 13)),
}


def picture(sky, action):
    scene = flat(FRAME, fade(dark(sky, 0.05), light(sky, 0.6))) + at(135, 100, rays() + glow(0, 0, 110, 0.5)) + LAWN + action
    return inside(FRAME, scene) + line(FRAME)
