#!/usr/bin/python3
"""Writes the stadium of the home ground, its drills, its events and the rooms of the club house into modules/Ground."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import club_rooms
import drills
import events
import stadium
from art import write_module

for module in stadium, drills, events, club_rooms:
    write_module("Ground", module, module.elements())
