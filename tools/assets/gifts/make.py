#!/usr/bin/python3
"""Draws the pieces of the gift series: tools/assets/gifts/make.py"""
import sys
from pathlib import Path

sys.path += [str(Path(__file__).resolve().parents[1] / folder) for folder in ("", "city", "tickets")]
import signs
from art import *
from catalogue import read
from exchange_art import piece

WIDTH, HEIGHT = 180, 170
COLOURS = {1: ORANGE, 2: TEAL, 3: PURPLE}

for series in read("gifts"):
    for gift in series["gifts"]:
        sign = signs.glove(GOLD) if gift["key"] == "glove" else getattr(signs, gift["key"].upper())
        publish(gift["filename"], WIDTH, HEIGHT, at(WIDTH / 2, HEIGHT / 2, piece(COLOURS[series["bid"]], sign)))
