#!/usr/bin/python3
"""Draws the skill cards, whose frame shows the rarity: tools/assets/cards/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from art import *
from catalogue import by_picture
from footballer import Look, Pose, footballer
from signs import BOLT, CROWN, FLAME_PATH

WIDTH, HEIGHT = 240, 330
WINDOW = box(15, 15, 210, 250, 11)
FRAMES = {1: shaded("#d9935a"), 2: shaded(SILVER), 3: shaded(GOLD), 4: fade(PINK, PURPLE, NAVY),
          5: fade(PINK, ORANGE, GOLD, GREEN, SKY, PURPLE)}

LAWN = shape("M0 226Q120 204 240 226V280H0Z", fade("#6fd45c", "#2f9e4c"), 3) + line("M0 250Q120 228 240 250", WHITE, 3, 0.6)
NET = (line("".join(f"M{i} 40V230M0 {i + 40}H240" for i in range(10, 240, 20)), WHITE, 1.5, 0.55)
       + rope("M0 42H240", WHITE, 8, 3))
WALL = "".join(shape(box(x - 25 * (row % 2), 70 + 27 * row, 50, 27, 3), shaded("#93a3c7"), 3)
               for row in range(7) for x in range(0, 290, 50) if row or x % 100 == 0)


def player(x, y, look, pose, scale=1):
    return at(x, y, footballer(look, pose), scale)


def impact(x, y, radius):
    return at(x, y, shape(star(radius, 9, 0.62), fade(CREAM, GOLD), 3))


def streaks(*lines):
    return line("".join(f"M{x} {y}h{length}" for x, y, length in lines), WHITE, 5, 0.85)


def fire(x, y, scale, turn=0):
    return at(x, y, shape(FLAME_PATH, fade(RED, ORANGE), 3 / scale) + at(0, 14, flat(FLAME_PATH, GOLD), 0.68), scale, turn)


def dust(x, y):
    puffs = oval(x - 22, y + 4, 13) + oval(x, y - 4, 19) + oval(x + 24, y + 6, 13)
    return line(puffs, INK, 6) + flat(puffs, CREAM)


def cone(x, y):
    return at(x, y, shape("M-3 -24H3L11 0H15V5H-15V0H-11Z", ORANGE, 3) + line("M-4 -11H4", WHITE))


RUN = Pose((-70, -10, 60, 150), (-35, -95, 70, 5), 14, -8)
DRIBBLER = Look(PURPLE, WHITE, "06", "blond", "05_01")

# The colour of the sky, and what happens under it.
SCENES = {
    "direct_shoot": (ORANGE, LAWN + impact(186, 168, 44)
                     + player(96, 176, Look(BLUE, WHITE, "02", "brown", "03_01"),
                              Pose((-85, -50, 85, 120), (-20, -25, 80, 85), -14, 8))
                     + ball(190, 166, 25)),
    "header": (SKY, LAWN + flat(oval(104, 246, 40, 7), INK, 0.25) + impact(182, 62, 42)
               + player(92, 168, Look(RED, WHITE, "04", "black", "03_01", 1),
                        Pose((-70, -110, 50, 110), (-5, -70, 30, -45), 20, 8))
               + ball(188, 58, 24)),
    "killer_pass": (TEAL, LAWN + shape("M130 232Q196 214 186 96L168 100L192 48L222 92L204 92Q222 226 130 232Z",
                                       fade(CREAM, GOLD), 3)
                    + player(84, 176, Look(WHITE, NAVY, "03", "silver", "02_01"),
                             Pose((-60, -20, 95, 115), (-10, -15, 45, 55), -5, 5))
                    + ball(168, 216, 20)),
    "dribble": (PINK, LAWN + at(0, 0, player(46, 172, DRIBBLER, RUN), opacity=0.35) + cone(44, 250) + cone(204, 216)
                + player(116, 176, DRIBBLER, RUN) + ball(188, 236, 20) + sparkle(200, 130, 12)),
    "sliding": (BLUE, LAWN + streaks((20, 70, 60), (140, 96, 70), (160, 126, 50))
                + dust(52, 232)
                + player(118, 208, Look(GOLD, NAVY, "01", "red", "03_01"), Pose((-20, -10, 70, 100), (25, -70, 38, 38), -38, 22))
                + ball(202, 186, 20)),
    "iron_wall": (NAVY, WALL + LAWN
                  + player(120, 180, Look(RED, NAVY, "09", "black", "03_01", 2), Pose((-80, -100, 80, 100), (-38, -8, 38, 8)))
                  + impact(190, 204, 30) + ball(194, 206, 18)),
    "overhead": (dark(PURPLE), LAWN + rope("M34 150A92 92 0 0 1 150 40", GOLD, 9, 0) + fire(154, 56, 0.85, -100)
                 + player(150, 142, Look(RED, WHITE, "02", "blond", "03_01"),
                          Pose((-70, -40, 60, 20), (5, -55, 50, 50), -122, 10), 0.88)
                 + ball(176, 56, 23) + sparkle(40, 50, 13) + sparkle(204, 190, 11)),
    "catch": (GREEN, NET + LAWN
              + player(120, 184, Look(GOLD, NAVY, "01", "black", "04_01", 0, WHITE), Pose((-30, 30, 30, -30), (-35, 0, 35, 0)))
              + ball(120, 172, 25) + shape(oval(95, 176, 11, 15) + oval(145, 176, 11, 15), WHITE, 3.2)),
    "super_save": (BLUE, NET + LAWN + impact(194, 124, 34)
                   + player(98, 178, Look(GREEN, NAVY, "07", "brown", "05_01", 0, GOLD),
                            Pose((-80, -100, 125, 140), (-5, -35, 30, 5), 30, -38))
                   + ball(198, 122, 20) + line("M150 220L176 190M180 216L200 192", WHITE, 5, 0.85)),
    "speed_star": (GOLD, LAWN + streaks((18, 90, 50), (10, 124, 56), (24, 158, 44), (16, 192, 30)) + at(46, 56, BOLT, 0.55, 12)
                   + player(124, 176, Look(GREEN, WHITE, "02", "red", "01_01", 1),
                            Pose((-80, -20, 70, 160), (-40, -90, 85, 15), 20, -12))),
    "fighting_spirit": (dark(RED, 0.45), fire(40, 200, 1.3, -12) + fire(200, 200, 1.3, 12) + fire(120, 140, 2.4) + LAWN
                        + player(120, 182, Look(NAVY, WHITE, "02", "black", "03_01", 1),
                                 Pose((-70, -165, 70, 165), (-32, -5, 32, 5)))),
    "captaincy": (SKY, LAWN + player(42, 204, Look(BLUE, WHITE, "08", "red", "06_01"),
                                     Pose((-130, -160, 30, 10), (-12, 0, 12, 0)), 0.56)
                  + player(200, 204, Look(BLUE, WHITE, "09", "brown", "04_01", 2),
                           Pose((-30, -10, 120, 160), (-12, 0, 12, 0)), 0.56)
                  + player(116, 190, Look(BLUE, WHITE, "05", "silver", "01_01"), Pose((-55, 35, 105, 135), (-18, -5, 18, 5)))
                  + at(84, 158, shape(box(-9, -7, 18, 14, 3), GOLD, 2.5) + text(0, 0, "C", 13, RED, 0), turn=-35)
                  + at(196, 54, CROWN, 0.42, 14) + sparkle(36, 48, 13)),
}


def keeper_badge():
    return shape(box(8, 8, 54, 32, 12), shaded(ORANGE)) + text(35, 24, "GK", 20)


def card(entry, sky, action):
    rare, name = entry["rare"], entry["name"]
    scene = flat(WINDOW, fade(dark(sky, 0.1), light(sky))) + at(120, 140, rays() + glow(0, 0, 120, 0.6)) + action
    stars = "".join(at(120 + 29 * (i - (rare - 1) / 2), 265, shape(star(16), shaded(GOLD), 3.5)) for i in range(rare))
    return (shape(box(3, 3, WIDTH - 6, HEIGHT - 6, 21), FRAMES[rare], 5) + inside(WINDOW, scene) + line(WINDOW)
            + shape(box(15, 276, 210, 40, 11), fade(NAVY, INK), 3) + text(120, 297, name, min(26, 198 / len(name)), edge=0)
            + stars + (keeper_badge() if entry["is_gk"] == 1 else ""))


for key, entry in by_picture("cards").items():
    publish(entry["filename"], WIDTH, HEIGHT, card(entry, *SCENES[key]))
