#!/usr/bin/python3
"""Writes the pictures of the shop's goods from goods.svg: tools/assets/goods/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from picture import write_png

SHEET = Path(__file__).resolve().with_name("goods.svg").read_text()
FOLDER = Path(__file__).resolve().parents[3] / "server/data/payment"
WIDTH, HEIGHT = 340, 260
ROWS = [["qn_1", "qn_2", "qn_3", "qn_4", "qn_5"], ["ticket_1", "ticket_2", "ticket_3"]]

for y, row in enumerate(ROWS):
    for x, name in enumerate(row):
        field = f'width="{WIDTH}" height="{HEIGHT}" viewBox="{x * WIDTH} {y * HEIGHT} {WIDTH} {HEIGHT}"'
        picture = SHEET.replace('viewBox="0 0 1700 520"', field)
        write_png(picture, FOLDER / f"{name}.png")
