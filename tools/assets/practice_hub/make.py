#!/usr/bin/python3
"""Writes the pictures of the practice hub into modules/Practice, those of the types of practice into modules/Families."""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import hub_art
import practice_art
from art import write_symbols

write_symbols("Practice", hub_art)
write_symbols("Families", practice_art)
