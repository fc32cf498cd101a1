"""The stadium, seen from the main stand: one still picture."""
import math
import random
from collections import defaultdict

from art import *

FAR = 292       # the far touchline
HORIZON = -330  # where the lines that lead away from the viewer meet
GOAL_LINE = 305
SKINS = ["#ffdab8", "#f0b583"]


def rounded(art):
    return f'<g stroke-linecap="round" stroke-linejoin="round">{art}</g>'


def size_at(y):
    """How much larger things are at this depth than on the far touchline."""
    return (y - HORIZON) / (FAR - HORIZON)


def spot(along, y):
    """The place at depth y on the line that meets the far touchline at x = along."""
    return 568 + (along - 568) * size_at(y), y


def through(*points):
    return polygon(points)[:-1]


def gradient(name, top, bottom, *colours):
    stops = "".join(f'<stop offset="{i / (len(colours) - 1):g}" stop-color="{c}"/>' for i, c in enumerate(colours))
    return (f'<linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="0" y1="{top}" x2="0" y2="{bottom}">'
            f"{stops}</linearGradient>")


def bowl(x, height):
    """The y of the stands at x: height 0 is their foot, 1 the roof. They come nearer at the sides."""
    bend = ((x - 568) / 568) ** 2
    return 236 - 122 * height + bend * (16 - 70 * height)


def tier(height):
    return [(x, bowl(x, height)) for x in range(0, 1137, 71)]


def band(low, high, fill, opacity=1):
    return flat(polygon(tier(low) + tier(high)[::-1]), fill, opacity)


def cloud(x, y, scale):
    outline = "M0 0A30 30 0 0 1 8 -58A44 44 0 0 1 88 -78A34 34 0 0 1 146 -52A27 27 0 0 1 150 0Z"
    return at(x, y, flat(outline, WHITE) + flat("M-6 -2Q70 -26 160 -4L150 0H0Z", "#d5ecff"), scale)


def crowd():
    """Row by row from the top, with one path for each colour in a row."""
    chance = random.Random(4)
    shirts = [WHITE, SKY, SKY, BLUE, BLUE, GOLD, "#ff6f61"]
    art = ""
    for height in 0.83, 0.73, 0.63, 0.39, 0.28, 0.17, 0.06:
        size, haze = 9.6 - 2.6 * height, 0.12 + 0.36 * height
        bodies, heads = defaultdict(str), defaultdict(str)
        x = 8 + chance.random() * size
        while x < 1128:
            if chance.random() < 0.84 and not any(abs(x - aisle(i, height)) < 13 for i in range(7)):
                y = bowl(x, height) - chance.random() * 2
                bodies[chance.choice(shirts)] += f"M{x:.0f} {y:.0f}v2"
                heads[chance.choice(SKINS)] += f"M{x:.0f} {y - size * 0.72:.0f}v.1"
            x += size * 1.5
        for paths, width in (bodies, size), (heads, size * 0.74):
            art += "".join(line(path, mix(colour, "#2f55b8", haze), round(width, 1)) for colour, path in paths.items())
    return art


def aisle(number, height):
    return 568 + (number - 3) * (158 + 22 * height)


def stands():
    stairs = "".join(polygon((aisle(i, h) + side * 8, bowl(aisle(i, h), h)) for h, side in ((0, -1), (0, 1), (1, 1), (1, -1)))
                     for i in range(7))
    gates = "".join(box(round(aisle(i, 0.5)) - 13, round(bowl(aisle(i, 0.5), 0.56)), 26, 20, 5) for i in range(7))
    flags = ""
    for colour, first in (GOLD, 40), (RED, 106):
        for x in range(first, 1110, 198):
            foot, top = round(bowl(x, 1.11)), round(bowl(x, 1.13)) - 26
            flags += line(f"M{x} {foot}V{top}", "#2f55b8", 2) + flat(f"M{x} {top}q10 1 21 7q-11 4 -21 7Z", colour)
    return (band(0, 1, "#2f55b8") + flat(stairs, "#6c8fdd") + crowd()
            + band(0.48, 0.56, "#dbe8fa") + band(0.455, 0.48, INK, 0.35) + flat(gates, "#1d3580")
            + band(0.8, 1, INK, 0.25) + band(0.92, 1, "#1d3580") + band(1, 1.15, WHITE) + band(1, 1.05, "#b9d6f7") + flags)


def boards():
    art = band(-0.2, 0, WHITE)
    for i, x in enumerate(range(3, 1136, 71)):
        corners = [(x + dx, bowl(x + dx, h)) for dx, h in ((0, -0.025), (65, -0.025), (65, -0.175), (0, -0.175))]
        sign = [flat(star(7), WHITE), line("M-18 -4l5 4l-5 4M-3 -4l5 4l-5 4M12 -4l5 4l-5 4", WHITE, 3)][i % 2]
        art += flat(polygon(corners), [BLUE, ORANGE, TEAL, RED][i % 4]) + at(x + 32, bowl(x + 32, -0.1), sign)
    return art + band(-0.235, -0.2, INK, 0.2)


def ring(along, y, radius, start, end):
    turns = (math.radians(start + (end - start) * i / 24) for i in range(25))
    return through(*(spot(along + radius * math.cos(turn), y + radius * 0.56 * math.sin(turn)) for turn in turns))


def lawn():
    def on_stage(point):
        x, y = point
        return min(max(x, 0), 1136), y

    def edge(along):
        """The line from the far end to the point where it leaves the stage."""
        leaves = 640 if along == 568 else min(640, HORIZON + (FAR - HORIZON) * 568 / abs(along - 568))
        return [on_stage(spot(along, y)) for y in (276, max(276, leaves), 640)]

    def area(depth, far, near):
        return through(spot(GOAL_LINE, far), spot(GOAL_LINE + depth, far), spot(GOAL_LINE + depth, near), spot(GOAL_LINE, near))

    stripes = "".join(polygon(edge(x) + edge(x + 62)[::-1]) for x in range(GOAL_LINE - 372, 1200, 124))
    marks = (through(spot(GOAL_LINE, 637), spot(GOAL_LINE, FAR), (1133, FAR)) + area(186, 324, 556) + area(62, 362, 500)
             + through(spot(863, FAR), spot(863, 637)) + ring(863, 424, 104, 0, 360) + ring(429, 424, 104, -53, 53)
             + ring(GOAL_LINE, FAR, 18, 0, 90))
    points = "".join(oval(round(spot(x, 424)[0]), 424, 6, 3.5) for x in (429, 863))
    return (flat(box(0, 250, 1136, 30), "#e88a5e") + line("M2 268H1134", "#ffd9c2", 1.5)
            + flat(box(0, 276, 1136, 364), "url(#groundGrass)") + flat(stripes, "url(#groundStripes)")
            + line(marks, "#f1fbe6", 3.5, 0.9) + flat(points, "#f1fbe6"))


def between(a, b, share):
    return a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share


def net(a, b, c, d, columns, rows):
    threads = [(between(a, b, i / columns), between(d, c, i / columns)) for i in range(columns + 1)]
    threads += [(between(a, d, i / rows), between(b, c, i / rows)) for i in range(rows + 1)]
    return flat(polygon([a, b, c, d]), WHITE, 0.16) + line("".join(through(*ends) for ends in threads), WHITE, 1.2, 0.8)


def goal():
    def corners(y):
        """Foot and top of a post, then top and foot of the net behind it."""
        (x, _), size = spot(GOAL_LINE, y), size_at(y)
        return (x, y), (x, y - 96 * size), (x - 30 * size, y - 88 * size), (x - 46 * size, y)

    far, near = corners(388), corners(470)
    return (flat(polygon([far[0], far[3], near[3], near[0]]), "#14772f", 0.3) + net(*far, 9, 4)
            + net(far[2], near[2], near[3], far[3], 6, 9) + net(far[1], near[1], near[2], far[2], 6, 3) + net(*near, 9, 4)
            + line(through(*near[1:], near[0]), "#dbe8fa", 3) + rope(through(far[0], far[1], near[1], near[0]), WHITE, 6, 2))


def corner_flag():
    return at(GOAL_LINE, FAR, rope("M0 0V-40", WHITE, 2, 1.5) + shape("M1 -41L24 -33L1 -24Z", RED, 2))


def elements():
    yield ("<defs>" + gradient("groundSky", 0, 130, "#3aa2f7", "#bfeaff")
           + gradient("groundGrass", 276, 640, "#78d452", "#259e42")
           + gradient("groundStripes", 276, 640, "#8cdd68", "#37ae50") + "</defs>")
    layers = [flat(box(0, 0, 1136, 260), "url(#groundSky)"), cloud(138, 70, 0.55), cloud(716, 104, 0.6), cloud(917, 62, 0.5),
              lawn(), stands(), boards(), corner_flag(), goal()]
    yield '<g id="GroundStadium">' + rounded("".join(f"\n    {layer}" for layer in layers)) + "</g>"
