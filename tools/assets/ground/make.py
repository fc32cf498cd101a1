#!/usr/bin/python3
"""Writes the stadium with its drills and events, the club house and its office, the player card's art and the trophies into modules/Ground."""
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path += [str(ASSETS), str(ASSETS / "start")]
import card_art
import club_rooms
import drills
import events
import office
import stadium
import trophies
from art import write_module, write_symbols

for module in stadium, drills, events:
    write_module("Ground", module, module.elements())
for module in card_art, club_rooms, office, trophies:
    write_symbols("Ground", module)
