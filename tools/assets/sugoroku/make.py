#!/usr/bin/python3
"""Draws the squares, cards and lands of the practice board, and lays its path: tools/assets/sugoroku/make.py"""
import json
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path[:0] = [str(ASSETS), str(ASSETS / "library")]
import lands
import pieces
from catalogue import SERVER

path = ",\n".join("    " + json.dumps({"coordx": x, "coordy": y}) for x, y in lands.PATH)
(SERVER / "replies/sugoroku/path.json").write_text(f"[\n{path}\n]\n")
pieces.make()
lands.make()
