#!/usr/bin/python3
"""Writes the match viewer's flags of the coaches' countries, from the shared library's: tools/assets/flags/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from xml.etree import ElementTree

from art import MODULES
from catalogue import SERVER, read
from picture import render

FOLDER = SERVER / "data/flag"
PIXELS_PER_UNIT = 1.5

FOLDER.mkdir(exist_ok=True)
flags = ElementTree.parse(MODULES / "Common/flags.svg")
for country in {coach["country"] for coach in read("coaches")}:
    art = "".join(ElementTree.tostring(node, "unicode") for node in flags.find(f"*[@id='{country}']"))
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20">{art}</svg>'
    render(svg, PIXELS_PER_UNIT).convert("RGB").save(FOLDER / f"{country}.gif")
