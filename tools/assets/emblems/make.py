#!/usr/bin/python3
"""Draws the emblems of the local server's clubs: tools/assets/emblems/make.py

A club of replies/cast/clubs has its emblem under the same name.
"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from picture import write_png

FOLDER = Path(__file__).resolve().parents[3] / "server/data/emblem"
SIZE = 140
INK, WHITE, GOLD = "#1b2a63", "#ffffff", "#ffd02e"

SHIELD = "M0 -62 Q28 -50 56 -54 V4 Q52 44 0 64 Q-52 44 -56 4 V-54 Q-28 -50 0 -62 Z"
CREST = "M-54 -58 H54 V10 Q48 42 0 64 Q-48 42 -54 10 Z"
ROUND = "M0 -62 A62 62 0 1 1 -0.1 -62 Z"
DIAMOND = "M0 -64 Q40 -46 58 0 Q40 46 0 64 Q-40 46 -58 0 Q-40 -46 0 -64 Z"

# The patterns that are drawn on a field in its second colour.
HALVES = '<rect width="70" height="140" y="-70"/>'
STRIPES = '<path d="M-42 -70 h17 v140 h-17 Z M-8.5 -70 h17 v140 h-17 Z M25 -70 h17 v140 h-17 Z"/>'
HOOPS = '<path d="M-70 -36 h140 v18 h-140 Z M-70 2 h140 v18 h-140 Z M-70 40 h140 v18 h-140 Z"/>'
SASH = '<path d="M-70 -62 L-40 -70 L70 40 V70 H52 L-70 -34 Z"/>'
BAND = '<rect x="-70" y="-70" width="140" height="44"/>'

LEAF = "M-4 40 V15 Q-38 14 -40 -26 Q-8 -30 0 0 Q8 -30 40 -26 Q38 14 4 15 V40 Z"
STAR = "M0 -38 L10 -13 L37 -12 L16 5 L23 31 L0 16 L-23 31 L-16 5 L-37 -12 L-10 -13 Z"
WAVE = "M-40 14 Q-30 -34 10 -32 Q34 -28 28 -4 Q16 -18 4 -6 Q-2 6 12 14 H40 V28 H-40 Z"
PEAK = "M-42 28 L-12 -30 L4 -4 L14 -18 L42 28 Z"
FLAME = "M2 -40 Q30 -12 26 12 Q22 36 0 36 Q-26 34 -26 8 Q-24 -6 -12 -16 Q-10 -4 -2 -4 Q6 -18 2 -40 Z"
WING = "M-38 28 Q-44 -18 -8 -34 Q-10 -26 -4 -24 Q14 -28 38 -38 Q36 -22 20 -14 Q30 -14 36 -16 Q30 0 12 2 Q20 4 26 2 Q16 20 -10 14 Q-26 12 -38 28 Z"
BOLT = "M10 -40 L-24 8 H-4 L-12 40 L24 -10 H4 Z"
MOON = "M14 -36 A37 37 0 1 0 34 16 A30 30 0 0 1 14 -36 Z"
CROWN = "M-36 26 L-40 -18 L-18 2 L0 -30 L18 2 L40 -18 L36 26 Z"
FLOWER = "".join(f"M0 0 C{a} {b} {c} {d} 0 0 Z " for a, b, c, d in [
    (-30, -52, 30, -52), (40, -45, 59, 12), (56, 24, 7, 60), (-7, 60, -56, 24), (-59, 12, -40, -45)])
ANCHOR = "M-6 -14 A14 14 0 1 1 6 -14 V22 Q22 18 24 2 L36 14 Q30 40 0 42 Q-30 40 -36 14 L-24 2 Q-22 18 -6 22 Z"
TREE = "M0 -42 L24 -10 H12 L32 20 H7 V38 H-7 V20 H-32 L-12 -10 H-24 Z"

CLUBS = {
    "aoba": (SHIELD, "#2f9e4c", "#3dba50", HALVES, WHITE, LEAF),
    "minato": (CREST, "#1876dd", WHITE, BAND, WHITE, ANCHOR),
    "kitayama": (ROUND, "#24428f", "#4fbbff", HOOPS, WHITE, PEAK),
    "hinode": (DIAMOND, "#ee3f56", "#ff7b6e", HALVES, GOLD, STAR),
    "shiosai": (ROUND, "#2b8df2", "#b0e2ff", BAND, WHITE, WAVE),
    "homura": (SHIELD, "#b31f3f", "#ee3f56", STRIPES, GOLD, FLAME),
    "hayate": (CREST, "#5f3fb5", "#8a63e0", SASH, WHITE, WING),
    "raimei": (DIAMOND, "#1b2a63", "#3b4c8a", STRIPES, GOLD, BOLT),
    "tsukimi": (ROUND, "#3b4c8a", "#24428f", HALVES, GOLD, MOON),
    "miyako": (CREST, "#d9680a", "#ffb31c", HALVES, WHITE, CROWN),
    "sakura": (SHIELD, "#ffffff", "#ffd0dc", STRIPES, "#e2507a", FLOWER),
    "sugita": (SHIELD, "#ffd02e", "#fff3ad", SASH, "#1e9443", TREE),
}

# The emblems of the champions cup's guests, as many as `emblems` of replies/cup/guests.json.
GUEST_COLORS = [("#0f9c9c", "#4fd0c0"), ("#c2338f", "#f07ac0"), ("#e8731a", "#ffa94d"), ("#5c8f1e", "#9bd13f"),
                ("#7a2f2f", "#b5533c"), ("#4a5570", "#8494b8"), ("#6a35d6", "#4fbbff")]
GUEST_SIGNS = [STAR, WING, PEAK, BOLT, WAVE, CROWN, FLAME, TREE, MOON, FLOWER, ANCHOR]
for i in range(21):
    CLUBS[f"guest_{i}"] = ([ROUND, SHIELD, DIAMOND, CREST][i % 4], *GUEST_COLORS[i % 7],
                           [HOOPS, SASH, STRIPES, BAND, HALVES][i % 5], [WHITE, GOLD, WHITE][i % 3], GUEST_SIGNS[i % 11])


def emblem(shape, field, second, pattern, color, sign):
    return f"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="-70 -70 140 140" width="{SIZE}" height="{SIZE}">
        <clipPath id="field"><path d="{shape}"/></clipPath>
        <path d="{shape}" fill="{field}"/>
        <g clip-path="url(#field)" fill="{second}">{pattern}</g>
        <path d="{shape}" fill="none" stroke="{WHITE}" stroke-width="13" stroke-linejoin="round" clip-path="url(#field)"/>
        <path d="{shape}" fill="none" stroke="{INK}" stroke-width="6" stroke-linejoin="round"/>
        <path d="{sign}" fill="{color}" stroke="{INK}" stroke-width="7" stroke-linejoin="round" paint-order="stroke"/>
    </svg>"""


for name, look in CLUBS.items():
    write_png(emblem(*look), FOLDER / f"{name}.png")
