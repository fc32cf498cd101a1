#!/usr/bin/python3
"""Writes the background of the drink slots into modules/Families."""
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1]))
import drink_bar
from art import write_symbols

write_symbols("Families", drink_bar)
