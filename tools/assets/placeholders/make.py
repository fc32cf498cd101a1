#!/usr/bin/python3
"""Draws the pictures that come with the game: tools/assets/placeholders/make.py"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from picture import write_png

PACKAGE = Path(__file__).resolve().parents[3] / "modules"
INK = "#1b2a63"


def write(name, width, height, art):
    """Writes a PNG file of this size in units."""
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{art}</svg>'
    write_png(svg, PACKAGE / name)


def slot(width, height, radius, sign):
    """An empty place: a pale field with a dashed edge and a sign in its middle."""
    return f"""
        <rect x="4" y="4" width="{width - 8}" height="{height - 8}" rx="{radius}" fill="#eef4fd"/>
        <rect x="9" y="9" width="{width - 18}" height="{height - 18}" rx="{radius - 5}" fill="none"
              stroke="#a9bfe3" stroke-width="4" stroke-dasharray="14 12" stroke-linecap="round"/>
        <g transform="translate({width / 2} {height / 2})" fill="#b6c9ea">{sign}</g>"""


PLUS = '<path d="M-11 -44 h22 v33 h33 v22 h-33 v33 h-22 v-33 h-33 v-22 h33 Z"/>'
BOTTLE = """
    <path d="M-12 -50 h24 a5 5 0 0 1 5 5 v12 h-34 v-12 a5 5 0 0 1 5 -5 Z"/>
    <path d="M-17 -27 h34 q14 10 14 26 v40 q0 11 -11 11 h-40 q-11 0 -11 -11 v-40 q0 -16 14 -26 Z"/>
    <rect x="-31" y="2" width="62" height="22" fill="#eef4fd"/>"""
STAR = '<path d="M0 -36 l10.5 22.5 24.5 3 -18 17 4.5 24.5 -21.5 -12 -21.5 12 4.5 -24.5 -18 -17 24.5 -3 Z"/>'


def card_back(width, height):
    """The back of a card that the user does not own."""
    return f"""
        <rect x="2" y="2" width="{width - 4}" height="{height - 4}" rx="22" fill="{INK}"/>
        <rect x="8" y="8" width="{width - 16}" height="{height - 16}" rx="17" fill="#7f97c9"/>
        <rect x="18" y="18" width="{width - 36}" height="{height - 36}" rx="10" fill="#5f79b3"/>
        <g transform="translate({width / 2} {height / 2})">
            <circle r="66" fill="#7f97c9"/>
            <path d="M-24 -18 a24 24 0 1 1 36 21 q-12 7 -12 20" fill="none" stroke="#e6eefb" stroke-width="17"
                  stroke-linecap="round" stroke-linejoin="round"/>
            <circle cy="47" r="10.5" fill="#e6eefb"/>
        </g>"""


SHORT_HAIR = '<path d="M-74 -8 q-8 -84 74 -86 q82 2 74 86 l-14 4 q0 -32 -20 -46 q-40 14 -82 0 q-18 14 -18 46 Z"/>'
CAP = """<path d="M-74 -36 q2 -70 74 -70 q72 0 74 70 Z"/>
    <path d="M-78 -40 q78 -26 156 0 q10 20 0 22 q-78 -24 -156 0 q-10 -2 0 -22 Z"/>"""
CURLS = SHORT_HAIR + "".join(f'<circle cx="{x}" cy="{y}" r="25"/>' for x, y in
                [(-66, -26), (-58, -58), (-30, -82), (4, -90), (38, -80), (60, -54), (66, -24)])
SWEPT_HAIR = '<path d="M-74 -4 q-14 -92 66 -96 q94 -4 84 92 l-14 6 q0 -36 -14 -52 q-58 8 -92 -16 q-16 26 -16 62 Z"/>'
THIN_HAIR = '<path d="M-74 6 q-10 -38 6 -60 q10 26 4 62 Z M74 6 q10 -38 -6 -60 q-10 26 -4 62 Z"/>'

MOUSTACHE = '<path d="M0 32 q-14 -9 -32 7 q16 9 32 1 q16 8 32 -1 q-18 -16 -32 -7 Z"/>'
BEARD = '<path d="M-70 8 q4 70 70 74 q66 -4 70 -74 q-14 26 -34 22 q-36 -8 -72 0 q-20 4 -34 -22 Z"/>'

# The practice type, the jacket with its stripes, the skin, and the hair with its colour.
COACHES = {
    "balance": ("#2b8df2", "#ffffff", "#f7cfa8", SHORT_HAIR, "#2b2a3a"),
    "basic": ("#3dba50", "#ffd02e", "#8d5a3a", CURLS, "#2a1d1a"),
    "offense": ("#ffc222", "#1e9443", "#c98a5c", CAP, "#1e9443"),
    "defense": ("#33478f", "#ffffff", "#f3c39b", SWEPT_HAIR + MOUSTACHE, "#6b4a35"),
    "mental": ("#e2304a", "#ffd02e", "#fbdcc0", THIN_HAIR + BEARD, "#e3e6ee"),
}


def coach(jacket, stripe, skin, hair, hair_color):
    return f"""
        <g stroke="{INK}" stroke-width="6" stroke-linejoin="round" stroke-linecap="round">
            <path fill="{jacket}" d="M20 357 q0 -104 92 -122 h96 q92 18 92 122 Z"/>
            <path fill="{stripe}" stroke-width="4" d="M46 357 q2 -74 46 -106 l14 -7 q-44 36 -44 113 Z
                                                      M274 357 q-2 -74 -46 -106 l-14 -7 q44 36 44 113 Z"/>
            <path fill="{skin}" d="M130 196 v44 q30 34 60 0 v-44 Z"/>
            <path fill="{jacket}" d="M112 236 l18 -16 30 46 -20 26 Z M208 236 l-18 -16 -30 46 20 26 Z"/>
            <path fill="none" d="M160 268 V357"/>
            <path fill="none" stroke="#ffd02e" stroke-width="5" d="M126 242 Q150 300 160 306 Q170 300 194 242"/>
            <path fill="#ffd02e" stroke-width="5" d="M146 304 h34 v13 h-10 a14 14 0 1 1 -24 -2 Z"/>
            <g transform="translate(160 132)">
                <circle cx="-74" cy="8" r="15" fill="{skin}"/>
                <circle cx="74" cy="8" r="15" fill="{skin}"/>
                <path fill="{skin}" d="M-72 -20 q0 -66 72 -66 q72 0 72 66 v26 q-4 68 -72 74 q-68 -6 -72 -74 Z"/>
                <g fill="{hair_color}" stroke-width="5">{hair}</g>
                <g stroke="none" fill="{INK}">
                    <ellipse cx="-28" cy="6" rx="7.5" ry="10.5"/>
                    <ellipse cx="28" cy="6" rx="7.5" ry="10.5"/>
                </g>
                <path fill="none" d="M-42 -14 q13 -9 27 -2 M42 -14 q-13 -9 -27 -2"/>
                <path fill="#ffffff" stroke-width="5" d="M-20 46 q20 7 40 0 q-5 18 -20 18 q-15 0 -20 -18 Z"/>
            </g>
        </g>"""


write("empty/card_empty.png", 240, 330, slot(240, 330, 24, PLUS))
write("empty/card_empty01.png", 240, 330, card_back(240, 330))
write("empty/item_empty.png", 160, 160, slot(160, 160, 24, BOTTLE))
write("empty/ability_empty.png", 132, 120, slot(132, 120, 22, STAR))
for practice_type, looks in COACHES.items():
    write(f"coach/trainer_chara_{practice_type}.png", 320, 360, coach(*looks))
