#!/usr/bin/python3
"""Writes the stadium of the home ground, its drills and its events into modules/Ground."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import drills
import events
import stadium
from art import write_module

for module in stadium, drills, events:
    write_module("Ground", module, module.elements())
