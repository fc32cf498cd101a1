#!/usr/bin/python3
"""Writes the background of the automatic practice into modules/Auto."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import track
from art import write_symbols

write_symbols("Auto", track)
