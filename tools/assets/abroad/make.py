#!/usr/bin/python3
"""Draws study abroad: a player in each destination's colours for the local server, and the airport."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import abroad_art
from footballer import *

SIZE = 240
KICK = Pose(arms=(-75, -35, 80, 130), legs=(-15, -45, 70, 85), lean=-10, nod=8), (82, 62)
DRIBBLE = Pose(arms=(-60, -10, 55, 110), legs=(-35, -80, 40, 10), lean=6), (68, 84)
CHEER = Pose(arms=(-115, -150, 115, 150), legs=(-22, -8, 22, 8)), (70, 86)
JUGGLE = Pose(arms=(-70, -50, 60, 40), legs=(-6, 0, 85, 20), lean=-6, nod=8), (78, 14)
PLAYERS = {
    "itaria": (Look(BLUE, WHITE, "02", "black", "02_01"), DRIBBLE),
    "burajiru": (Look(GOLD, BLUE, "04", "black", "03_01", 2), JUGGLE),
    "doitu": (Look(WHITE, "#3d4470", "01", "blond", "01_01"), KICK),
    "oranda": (Look(ORANGE, WHITE, "06", "blond", "05_01"), CHEER),
    "furansu": (Look(NAVY, WHITE, "03", "brown", "01_01", 1), KICK),
    "aruzentin": (Look(SKY, WHITE, "05", "brown", "02_01"), DRIBBLE),
    "ingurando": (Look(WHITE, NAVY, "02", "red", "03_01"), CHEER),
    "supein": (Look(RED, NAVY, "07", "black", "06_01", 1), JUGGLE),
}

for country, (look, (pose, ball_at)) in PLAYERS.items():
    art = flat(oval(0, 104, 62, 10), INK, 0.22) + at(-4, 36, footballer(look, pose)) + ball(*ball_at, 22)
    publish(f"/abroad/{country}.png", SIZE, SIZE, at(SIZE / 2, SIZE / 2, art))
write_symbols("Families", abroad_art)
