#!/usr/bin/python3
"""Writes the backgrounds of a newcomer's first scenes into modules/Start, the pictures of modules/SubPlayer and the shop's counter."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import cards
import gate
import hall
import treasury
from art import write_module, write_symbols

for module, place in ("Start", gate), ("Start", hall), ("SubPlayer", cards):
    symbols = (f'<g id="{name}"><g stroke-linecap="round" stroke-linejoin="round">{art}</g></g>'
               for name, art in place.symbols().items())
    write_module(module, place, [place.DEFS, *symbols])
write_symbols("Payment", treasury)
