#!/usr/bin/python3
"""Writes the places of a newcomer's first minutes into modules/Start."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import gate
import hall
from art import write_module

for place in gate, hall:
    symbols = (f'<g id="{name}"><g stroke-linecap="round" stroke-linejoin="round">{art}</g></g>'
               for name, art in place.symbols().items())
    write_module("Start", place, [place.DEFS, *symbols])
