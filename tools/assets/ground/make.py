#!/usr/bin/python3
"""Writes the stadium of the home ground, its drills and its events, the player card's art and the trophies into modules/Ground."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import card_art
import drills
import events
import stadium
import trophies
from art import write_module, write_symbols

for module in stadium, drills, events:
    write_module("Ground", module, module.elements())
for module in card_art, trophies:
    write_symbols("Ground", module)
