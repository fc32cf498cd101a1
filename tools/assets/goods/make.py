#!/usr/bin/python3
"""Writes the pictures of the shop's goods from goods.svg: tools/assets/goods/make.py

Needs Debian's librsvg2-bin.
"""
import subprocess
from pathlib import Path

SHEET = Path(__file__).resolve().with_name("goods.svg").read_text()
FOLDER = Path(__file__).resolve().parents[3] / "server/data/payment"
WIDTH, HEIGHT = 340, 260
ROWS = [["qn_1", "qn_2", "qn_3", "qn_4", "qn_5"], ["ticket_1", "ticket_2", "ticket_3"]]

FOLDER.mkdir(exist_ok=True)
for y, row in enumerate(ROWS):
    for x, name in enumerate(row):
        field = f'width="{WIDTH}" height="{HEIGHT}" viewBox="{x * WIDTH} {y * HEIGHT} {WIDTH} {HEIGHT}"'
        picture = SHEET.replace('viewBox="0 0 1700 520"', field)
        subprocess.run(["rsvg-convert", "-o", FOLDER / f"{name}.png"], input=picture.encode(), check=True)
