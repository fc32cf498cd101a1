#!/usr/bin/python3
"""Writes the fair into modules/Event, the arena and its beasts into modules/Allstar, and the all-star sides' emblems."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import arena
import beasts
import fair
from art import at, publish, write_symbols

write_symbols("Event", fair)
for script in arena, beasts:
    write_symbols("Allstar", script)
for name, emblem in beasts.emblems().items():
    publish(f"/emblem/allstar_{name}.png", 140, 140, at(70, 72, emblem))
