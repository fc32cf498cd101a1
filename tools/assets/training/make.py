#!/usr/bin/python3
"""Writes the training centre, its kit room and the pictures of their buttons into modules/Training."""
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path += [str(ASSETS), str(ASSETS / "start")]
import centre
import kit_room
import tiles
from art import write_symbols

for script in centre, kit_room, tiles:
    write_symbols("Training", script)
