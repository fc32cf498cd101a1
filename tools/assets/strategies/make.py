#!/usr/bin/env python3
"""Writes modules/Families/strategies.svg: what each strategy lays over a formation's picture.

The picture is 370 x 257. The team defends the left goal, so its right side is the lower one. The players
below must stay readable: zones are translucent, arrows slim, and neither covers the letters of most formations.
"""
import math
from pathlib import Path

TARGET = Path(__file__).resolve().parents[3] / "modules/Families/strategies.svg"
WIDTH, HEIGHT = 370, 257
INK, GOLD, RED, BLUE, PINK, WHITE = "#1b2a63", "#ffe45e", "#ff6a5c", "#6fd0ff", "#ff9ad5", "#ffffff"


def outlined(path, colour, width):
    line = f'<path d="{path}" fill="none" stroke-linecap="round" stroke-linejoin="round"'
    return f'{line} stroke="{INK}" stroke-width="{width + 2}"/>', f'{line} stroke="{colour}" stroke-width="{width}"/>'


def arrow(*points, colour=GOLD, width=3.5):
    """Two points make a straight arrow. More make a bent one: each curve has two control points and an end."""
    start, *rest = (f"{x:.0f} {y:.0f}" for x, y in points)
    edge, face = outlined(f"M{start}{'L' if len(rest) == 1 else 'C'}{' '.join(rest)}", colour, width)
    (x0, y0), (x, y) = points[-2:]
    size = width + 7
    head = (f'<path d="M-2 {-size}L{size * 1.4:.0f} 0L-2 {size}Z" fill="{colour}" stroke="{INK}" stroke-width="2" '
            f'stroke-linejoin="round" transform="translate({x:.0f} {y:.0f}) '
            f'rotate({math.degrees(math.atan2(y - y0, x - x0)):.0f})"/>')
    return [edge, head, face]


def zone(x, y, width, height, colour, corner=16):
    return [f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{corner}" fill="{colour}" fill-opacity="0.22" '
            f'stroke="{colour}" stroke-width="3" stroke-dasharray="9 6"/>']


def sparkle(x, y, size):
    return [f'<path d="M0 {-size}Q2 -2 {size} 0Q2 2 0 {size}Q-2 2 {-size} 0Q-2 -2 0 {-size}Z" fill="{WHITE}" '
            f'stroke="{INK}" stroke-width="2" stroke-linejoin="round" transform="translate({x} {y})"/>']


def padlock(x, y):
    return [*outlined(f"M{x - 9} {y}v-10a9 9 0 0 1 18 0v10", WHITE, 4),
            f'<rect x="{x - 16}" y="{y - 4}" width="32" height="25" rx="6" fill="{GOLD}" stroke="{INK}" stroke-width="2.5"/>',
            f'<path d="M{x} {y + 5}v7" stroke="{INK}" stroke-width="5" stroke-linecap="round"/>']


def closing_in(x, y, near, far, angles, colour):
    def at(radius, angle):
        return x + radius * math.cos(math.radians(angle)), y + radius * math.sin(math.radians(angle))

    return [shape for angle in angles for shape in arrow(at(far, angle), at(near, angle), colour=colour, width=3.5)]


def passes(*points):
    """Arrows, each from near one point to near the next."""
    shapes = []
    for (x0, y0), (x1, y1) in zip(points, points[1:]):
        length = math.hypot(x1 - x0, y1 - y0)
        dx, dy = (x1 - x0) / length, (y1 - y0) / length
        shapes += arrow((x0 + 7 * dx, y0 + 7 * dy), (x1 - 17 * dx, y1 - 17 * dy), width=3)
    return shapes


def mirrored(shapes):
    return [f'<g transform="translate(0 {HEIGHT}) scale(1 -1)">', *shapes, "</g>"]


def both_sides(shapes):
    return shapes + mirrored(shapes)


RIGHT_SIDE = zone(96, 180, 260, 64, GOLD) + arrow((112, 250), (260, 250), (348, 252), (348, 184), width=4)

STRATEGIES = {  # in the order of their pictures' numbers
    "counter-attack": zone(14, 14, 120, 229, BLUE) + both_sides(arrow((142, 62), (166, 42), (214, 64), (290, 106))),
    "the bolted door": zone(14, 14, 119, 229, BLUE) + [*outlined("M133 70V188", BLUE, 4)] + padlock(133, 126),
    "flair": arrow((116, 178), (167, 240), (244, 172), (216, 122), (190, 84), (150, 128), (196, 152),
                   (250, 180), (260, 30), (326, 92), colour=PINK)
    + sparkle(346, 58, 12) + sparkle(134, 128, 10),
    "zone press": zone(120, 14, 130, 229, WHITE) + closing_in(181, 128, 48, 90, (44, 136, 224, 316), RED),
    "total football": arrow((129, 94), (157, 8), (235, 8), (322, 92)) + arrow((275, 190), (244, 243), (82, 243), (36, 178)),
    "normal": both_sides(arrow((216, 92), (268, 92), colour=WHITE)),
    "short passes": passes((117, 147), (129, 83), (185, 172), (234, 56), (255, 175), (340, 111)),
    "counter-press": zone(226, 14, 130, 229, WHITE) + closing_in(312, 128, 32, 96, (155, 205), RED)
    + closing_in(312, 128, 36, 78, (118, 242), RED),
    "down the right": RIGHT_SIDE,
    "down the left": mirrored(RIGHT_SIDE),
}

lines = ["<!-- What each strategy lays over a formation's picture. Written by tools/assets/strategies/make.py. -->",
         f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {4 * WIDTH} {3 * HEIGHT}">']
for number, (name, shapes) in enumerate(STRATEGIES.items()):
    lines += [f"  <!-- {name} -->",
              f'  <g id="TeamStrategy{number:02}" transform="translate({number % 4 * WIDTH} {number // 4 * HEIGHT})">',
              f'    <rect width="{WIDTH}" height="{HEIGHT}" fill="none"/>', *(f"    {shape}" for shape in shapes), "  </g>"]
TARGET.write_text("\n".join(lines + ["</svg>\n"]))
