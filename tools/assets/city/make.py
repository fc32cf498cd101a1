#!/usr/bin/python3
"""Writes the town's streets, buildings and rooms into modules/City, and the pictures of the resorts for the server."""
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path += [str(ASSETS), str(ASSETS / "start"), str(ASSETS / "tickets")]
import boutique
import exchange_art
import facilities
import factory_art
import gacha_art
import help_centre
import ranking_hall
import resorts
import shop_art
import streets
from art import publish, write_symbols

for script in streets, facilities, shop_art, boutique, gacha_art, exchange_art, factory_art, ranking_hall, help_centre:
    write_symbols("City", script)
for name, picture in resorts.pictures().items():
    publish(f"/resort/{name}.png", *picture)
