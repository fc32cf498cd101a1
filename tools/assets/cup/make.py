#!/usr/bin/python3
"""Draws the cup scene's stadium on the night of the festival: tools/assets/cup/make.py"""
import math
import random
from pathlib import Path

FILE = Path(__file__).resolve().parents[3] / "modules/Cup/cup_stadium.svg"
COLORS = ["#ffd02e", "#ff7bac", "#7cd0ff", "#ffffff", "#7fe8c9"]
FIREWORKS = [(96, 150, 84), (262, 70, 52), (1030, 160, 88), (868, 84, 56), (400, 190, 40), (730, 200, 44)]
lot = random.Random(7)


def stroke(color, width, path, more=""):
    return f'<path fill="none" stroke="{color}" stroke-width="{width}" stroke-linecap="round"{more} d="{path}"/>'


def firework(x, y, radius, color, second):
    def rays(inner, outer, turn):
        angles = [(i + turn) * math.tau / 16 for i in range(16)]
        return "".join(command + f"{x + math.cos(a) * radius * r:.0f} {y + math.sin(a) * radius * r + 6 * r * r:.0f}"
                       for a in angles for command, r in (("M", inner), ("L", outer)))
    yield f'<circle transform="translate({x} {y}) scale({radius / 70:.2f})" r="80" fill="url(#cupBurst)"/>'
    yield stroke(color, 4, rays(0.5, 0.86, 0))
    yield stroke(second, 3, rays(0.2, 0.55, 0.5))
    yield stroke("#ffffff", 5, rays(0.98, 1, 0))


def sky():
    yield '<rect width="1136" height="380" fill="url(#cupSky)"/>'
    yield stroke("#ffffff", 2.5, "".join(f"M{lot.randint(8, 1128)} {lot.randint(8, 260)}h0.5" for _ in range(70)))
    yield '<path fill="url(#cupBeam)" d="M190 380L330 0H470L204 380ZM946 380L806 0H666L932 380ZM60 380L120 0H210L72 380ZM1076 380L1016 0H926L1064 380Z"/>'
    for i, place in enumerate(FIREWORKS):
        yield from firework(*place, COLORS[i % 3], COLORS[(i + 3) % 5])


def stands():
    yield '<path fill="#2a2480" d="M0 262Q568 400 1136 262V486H0Z"/>'
    for row in range(7):
        arc = f"M8 {296 + row * 24}Q568 {412 + row * 7} 1128 {296 + row * 24}"
        for k in range(2):
            dashes = f' stroke-dasharray="0.1 {21 + row + 13 * k}" stroke-dashoffset="{row * 7 + k * 9}" stroke-opacity="0.85"'
            yield stroke(COLORS[(2 * row + k) % 5], 7 + row / 2, arc, dashes)
    yield '<path fill="url(#goldFace)" stroke="#1b2a63" stroke-width="3" d="M2 250Q568 394 1134 250V272Q568 404 2 272Z"/>'
    yield stroke("#ffffff", 7, "M8 262Q568 399 1128 262", ' stroke-dasharray="0.1 28"')
    yield '<rect y="452" width="1136" height="30" fill="#b31f3f"/><path class="gold" d="M0 450H1136V455H0ZM0 478H1136V483H0Z"/>'
    yield '<path class="gold" d="' + "".join(f"M{x} 458l3 6l6 2l-6 3l-3 6l-3 -6l-6 -3l6 -2Z" for x in range(40, 1136, 66)) + '"/>'


def pitch():
    yield '<rect y="483" width="1136" height="157" fill="url(#cupGrass)"/>'
    yield '<path fill="#ffffff" fill-opacity="0.08" d="M0 496H1136V512H0ZM0 534H1136V562H0ZM0 596H1136V640H0Z"/>'
    yield '<ellipse cx="568" cy="566" rx="400" ry="62" fill="#fffbe0" fill-opacity="0.16"/>'


def confetti():
    for color in COLORS:
        scraps = "".join(f"M{lot.randint(10, 1110)} {lot.choice([lot.randint(10, 440), lot.randint(492, 620)])}"
                         f"l9 {lot.randint(-5, 5)}l3 6l-9 {lot.randint(-2, 4)}Z" for _ in range(16))
        yield f'<path fill="{color}" d="{scraps}"/>'


shapes = "\n    ".join([*sky(), *stands(), *pitch(), *confetti()])
FILE.write_text(f"""<?xml-stylesheet href="../Common/style.css" type="text/css"?>
<!-- Written by tools/assets/cup/make.py. -->
<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene" viewBox="0 0 1136 640">
  <defs>
    <linearGradient id="cupSky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#171456"/><stop offset="0.55" stop-color="#5530a8"/><stop offset="1" stop-color="#f070a8"/></linearGradient>
    <linearGradient id="cupBeam" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fffbe0" stop-opacity="0.03"/><stop offset="1" stop-color="#fffbe0" stop-opacity="0.45"/></linearGradient>
    <linearGradient id="cupGrass" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#3fb356"/><stop offset="1" stop-color="#16794a"/></linearGradient>
    <radialGradient id="cupBurst" cx="0" cy="0" r="80" gradientUnits="userSpaceOnUse"><stop offset="0" stop-color="#ffe9f4" stop-opacity="0.55"/><stop offset="1" stop-color="#ffe9f4" stop-opacity="0"/></radialGradient>
  </defs>

  <g id="CupStadium">
    {shapes}
  </g>
</svg>
""")
