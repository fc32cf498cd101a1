#!/usr/bin/python3
"""Writes the training centre and the pictures of its buttons into modules/Training, the kit room into modules/Families."""
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path += [str(ASSETS), str(ASSETS / "start")]
import centre
import kit_room
import tiles
from art import write_symbols

for script in centre, tiles:
    write_symbols("Training", script)
write_symbols("Families", kit_room)
