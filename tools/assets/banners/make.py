#!/usr/bin/python3
"""Draws the announcements of the home ground, and the pictures of the tips: tools/assets/banners/make.py

They show skill cards, which must have been drawn before.
"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import base64

from art import *
from catalogue import SERVER
from footballer import Look, Pose, footballer
from grounds import bowl
from signs import CAPSULE, CONE, CROWN, HEART, WHISTLE

STRIP, PAGE = (266, 70), (640, 240)
HEADLINE = fade(WHITE, GOLD, ORANGE)

STRIKER = footballer(Look(BLUE, WHITE, "02", "brown", "01_01"), Pose((-85, -50, 85, 120), (-20, -25, 70, 75), -10, 6))
CHEER = Pose((-105, -135, 105, 135), (-20, -5, 20, 5))


def picture(filename, x, y, width, height, turn=0):
    address = "data:image/png;base64," + base64.b64encode((SERVER / f"data{filename}").read_bytes()).decode()
    return at(x, y, f'<image x="{-width / 2}" y="{-height / 2}" width="{width}" height="{height}" href="{address}"/>', turn=turn)


def cards(x, y, width):
    fan = [("super_save", -0.72, 0.1, -14), ("captaincy", 0.72, 0.1, 14), ("overhead", 0, 0, 0)]
    return "".join(picture(f"/card/{name}.png", x + dx * width, y + dy * width, width, 1.375 * width, turn) for name, dx,
                   dy, turn in fan)


def burst(size, colour, x):
    return (flat(box(0, 0, *size), fade(dark(colour, 0.15), light(colour, 0.25)))
            + at(x, size[1] / 2, rays(18, 0.18) + glow(0, 0, size[1], 0.6)))


def headline(x, y, words, size):
    return text(x, y + size / 12, words, size, INK) + text(x, y, words, size, HEADLINE)


def announce(name, size, art):
    frame = box(1.5, 1.5, size[0] - 3, size[1] - 3, 12)
    publish(f"/banner/{name}.png", *size, inside(frame, art) + line(frame, INK, 3))


announce("league", STRIP, burst(STRIP, BLUE, 44) + flat("M0 58Q133 44 266 58V70H0Z", GREEN) + at(42, 78, STRIKER, 0.54)
         + text(166, 18, "新シーズン", 18) + headline(168, 45, "リーグ開幕！", 29))
announce("gacha", STRIP, burst(STRIP, PURPLE, 50) + cards(50, 36, 37) + text(180, 18, "スキルがちゃ", 18)
         + headline(180, 45, "新カード登場", 25))
announce("league_1", PAGE, burst(PAGE, SKY, 320) + at(0, -60, bowl(4, BLUE, [BLUE, SKY, WHITE]), PAGE[0] / 280)
         + at(96, 158, STRIKER, 1.05) + ball(190, 200, 24)
         + text(410, 42, "新シーズン", 38) + headline(416, 104, "リーグ開幕！", 66))
announce("league_2", PAGE, burst(PAGE, GREEN, 490) + flat("M0 206Q320 170 640 206V240H0Z", fade("#2f9e4c", "#1d7a3c"))
         + at(428, 164, footballer(Look(BLUE, WHITE, "06", "blond", "05_01"), CHEER), 0.95)
         + at(560, 164, footballer(Look(BLUE, WHITE, "09", "black", "01_01", 2), CHEER), 0.95) + at(494, 40, HEART, 0.46)
         + text(186, 70, "ハーフタイムは", 36) + headline(190, 136, "応援しよう！", 54))
announce("gacha_1", PAGE, burst(PAGE, PURPLE, 170) + cards(170, 116, 124) + text(484, 62, "スキルがちゃ", 36)
         + headline(484, 124, "新カード登場", 46) + at(484, 194, CAPSULE, 0.6) + sparkle(424, 192, 14) + sparkle(546, 186, 11))


def tip(name, colour, player, sign, words, slogan):
    announce(f"tip_{name}", PAGE, burst(PAGE, colour, 130) + flat("M0 206Q320 176 640 206V240H0Z", fade("#4cc653", "#2f9e4c"))
             + at(116, 160, player, 0.98) + at(226, 196, sign, 0.66) + text(436, 66, words, 34) + headline(436, 132, slogan, 52))


tip("practice", SKY, STRIKER, CONE, "サイコロをふって", "毎日練習！")
tip("auto", ORANGE, footballer(Look(GREEN, WHITE, "06", "blond", "05_01"), Pose((-60, 30, 50, 140), (-35, -85, 55, 0), 10)),
    WHISTLE, "いそがしい日は", "自動育成！")
tip("mission", PURPLE, footballer(Look(RED, WHITE, "09", "black", "01_01", 2), CHEER), CROWN, "達成項目で", "限界突破！")
