#!/usr/bin/python3
"""Writes the pictures of the stadiums: tools/assets/stadiums/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from art import publish
from catalogue import by_picture
from grounds import GROUNDS, HEIGHT, WIDTH

PIXELS_PER_UNIT = 3  # the team sheet enlarges these pictures

for key, stadium in by_picture("stadiums").items():
    publish(stadium["filename"], WIDTH, HEIGHT, GROUNDS[key](), PIXELS_PER_UNIT)
