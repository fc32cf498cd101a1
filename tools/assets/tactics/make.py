#!/usr/bin/python3
"""Draws the pictures of the individual tactics, and the art of the screens on which a match is prepared."""
import sys
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[1]
sys.path += [str(ASSETS), str(ASSETS / "start"), str(ASSETS / "training")]
import plays
import preparation_art
import tactics_art
from art import publish, write_symbols
from catalogue import by_picture

for key, entry in by_picture("tactics").items():
    publish(entry["filename"], plays.WIDTH, plays.HEIGHT, plays.picture(*plays.PLAYS[key]))
write_symbols("Families", tactics_art)
write_symbols("Ground", preparation_art)
