#!/usr/bin/python3
"""Writes the arena of the second cup series and the champions cup's hall of history into modules/Cup."""
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path += [str(ASSETS), str(ASSETS / "start"), str(ASSETS / "ground"), str(ASSETS / "city")]
import rays_art
import record_art
from art import write_symbols

for script in rays_art, record_art:
    write_symbols("Cup", script)
