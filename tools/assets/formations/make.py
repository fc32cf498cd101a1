#!/usr/bin/python3
"""Draws each formation from its points: tools/assets/formations/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from art import *
from catalogue import read

WIDTH, HEIGHT = 370, 257
POINTS_WIDTH, POINTS_HEIGHT = 660, 720
NAMES = "CFW RFW LFW OMF DMF RMF LMF CDF RDF LDF GK".split()
COLOURS = [RED] * 3 + ["#9be04a"] * 4 + [BLUE] * 3 + [ORANGE]


def half_pitch():
    lawn = box(0, 0, WIDTH, HEIGHT)
    stripes = flat("".join(box(x, 0, 37, HEIGHT) for x in range(0, WIDTH, 74)), WHITE, 0.08)
    marks = ("M14 12H356V245H14ZM14 66H92V191H14M14 98H44V159H14M92 104Q112 128.5 92 153M356 84A44 44 0 0 0 356 173"
             "M14 21A9 9 0 0 0 23 12M14 236A9 9 0 0 1 23 245M14 111H7V146H14")
    return flat(lawn, fade("#2f9e4c", "#1d7a3c")) + stripes + line(marks, WHITE, 2.5, 0.65)


def player(position, x, y):
    shirt = "M-6 -15Q0 -10 6 -15L19 -8L14 1L10 -1V14H-10V-1L-14 1L-19 -8Z"
    figure = flat(oval(0, 14, 16, 4), INK, 0.25) + line(shirt, WHITE, 6) + shape(shirt, shaded(COLOURS[position]), 2.5)
    return at(6 + (WIDTH - 12) * x / POINTS_WIDTH, HEIGHT * y / POINTS_HEIGHT - 3, at(0, 0, figure, 1.2)
              + text(0, 15, NAMES[position], 18, edge=5))


for formation in read("formations"):
    slots = sorted(zip(formation["default_coords"], formation["default_positions"]))
    publish(formation["filename"], WIDTH, HEIGHT, half_pitch() + "".join(player(position, *point) for point, position in slots))
