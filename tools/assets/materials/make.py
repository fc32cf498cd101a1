#!/usr/bin/python3
"""Draws the ability materials and the rainbow item: tools/assets/materials/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from art import at, publish
from catalogue import by_picture, read
from things import MATERIALS, rainbow

WIDTH, HEIGHT = 120, 110

pictures = {material["filename"]: MATERIALS[key] for key, material in by_picture("materials").items()}
pictures[read("rainbow")["filename"]] = rainbow()
for filename, art in pictures.items():
    publish(filename, WIDTH, HEIGHT, at(WIDTH / 2, HEIGHT / 2, art))
