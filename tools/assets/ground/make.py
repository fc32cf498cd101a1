#!/usr/bin/python3
"""Writes the stadium of the home ground, its drills and its events into modules/Ground."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import drills
import events
import stadium
from art import MODULES

for module in stadium, drills, events:
    (MODULES / f"Ground/{module.__name__}.svg").write_text(
        '<?xml-stylesheet href="../Common/style.css" type="text/css"?>\n'
        f"<!-- {module.__doc__.splitlines()[0]} Written by tools/assets/ground/make.py. -->\n"
        '<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene" viewBox="0 0 1136 640">\n'
        + "".join(f"  {element}\n" for element in module.elements()) + "</svg>\n")
