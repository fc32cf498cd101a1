#!/usr/bin/python3
"""Writes the drawings of a match: ground.svg and players.svg in modules/Movie, and the kit of each game_char module."""
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parent.parent))

import ground
import players
from art import MODULES


def write(path, about, symbols):
    content = "".join(f"  {symbol}\n" for symbol in symbols)
    (MODULES / path).write_text(
        f"<!-- {about} Written by tools/assets/field/make.py. -->\n"
        f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene" viewBox="0 0 1136 640">\n{content}</svg>\n')


write("Movie/ground.svg", "The ground of a match.", ground.symbols())
write("Movie/players.svg", "The moves of a player, in the plain kit, and his heads.", players.symbols())
for name, colours in players.KITS.items():
    write(f"game_char_{name}/{name}.svg", "The colours that this kit has in the place of Kit_plain's.", [players.swatches(f"Kit_{name}", colours._asdict())])
