#!/usr/bin/python3
"""Writes the town's streets, buildings and shop into modules/City, and the pictures of the resorts for the server."""
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path += [str(ASSETS), str(ASSETS / "start")]
import facilities
import resorts
import shop_art
import streets
from art import publish, write_symbols

for script in streets, facilities, shop_art:
    write_symbols("City", script)
for name, picture in resorts.pictures().items():
    publish(f"/resort/{name}.png", *picture)
