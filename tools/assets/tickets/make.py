#!/usr/bin/python3
"""Draws the tickets for the local server's pictures and for the game's own screens: tools/assets/tickets/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import tickets
from art import at, publish, write_symbols
from catalogue import by_picture

WIDTH, HEIGHT = 180, 130

for key, entry in by_picture("tickets").items():
    publish(entry["filename"], WIDTH, HEIGHT, at(WIDTH / 2, HEIGHT / 2 - 1, tickets.ticket(*tickets.TICKETS[key]), turn=-7))
write_symbols("Common", tickets)
