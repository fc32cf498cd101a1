"""The lands under the board, 2000 x 1200, one for each type of practice: animated modules of one file each."""
from collections import namedtuple
from random import Random

from art import *
from catalogue import SERVER
from grounds import cloud, fir, floodlight, palm, peak, pennant, town, tree
from signs import CONE

# The path zigzags: every step goes across, and a level up or down.
LEVELS = [0, -1, -2, -3, -4, -5, -4, -3, -4, -5, -6, -5, -4, -3, -4, -3, -2, -1, 0, 1, 2, 3, 4, 5, 4, 3, 4, 5, 6, 5, 4, 3, 2, 1]
LOOP = [(133 + 102 * min(i, len(LEVELS) - i), 668 + 64 * level) for i, level in enumerate(LEVELS)]
START = 25
PATH = LOOP[START:] + LOOP[:START]
HORIZON = 200
PONDS = [(190, 1075), (1810, 1065)]
HOUSES = [(200, 370), (1830, 385)]

Land = namedtuple("Land", "sky far ground road water roof plants fall")
LANDS = {
    "balance": Land((BLUE, "#d8f2ff"), "#6fc4a0", "#8bd95c", "#f6e0b0", SKY, RED,
                    [tree(0, 0), tree(0, 0, 0.85, "#1e9443")], None),
    "basic": Land(("#1ea7f0", "#e2fbff"), "#28b9e0", "#ffe7ad", "#d9a86a", "#4fd8e6", TEAL,
                  [palm(0, 0), at(0, 0, mirrored(palm(0, 0)), 0.8)], None),
    "offense": Land((PURPLE, PINK, GOLD), "#b5628f", "#d2cf5e", "#ffe9c2", "#7fc0f0", BROWN,
                    [tree(0, 0, 1, RED), tree(0, 0, 0.85, ORANGE)], ORANGE),
    "defense": Land(("#5b8fe0", "#e6f1ff"), "#8fa9dc", "#e9f3ff", "#b4c8ec", "#a9e4ff", BLUE,
                    [fir(0, 0, 1.1, tip=WHITE), fir(0, 0, 0.85, TEAL, WHITE)], WHITE),
    "mental": Land(("#7d8cf0", "#ffe3ef"), "#a79ae0", "#9fdc8a", "#f3ead8", "#8fd0ff", NAVY,
                   [tree(0, 0, 1, "#ffa9c9"), tree(0, 0, 0.85, "#ffd0e2")], "#ffc2da"),
}


def use(name, x, y):
    return f'\n<use href="#{name}" x="{x:.0f}" y="{y:.0f}"/>'


def pitch():
    def point(u, v):
        return 1000 + (u - 0.5) * (660 + 150 * v), 572 + 200 * v

    def area(left, top, right, bottom):
        return polygon([point(left, top), point(right, top), point(right, bottom), point(left, bottom)])

    def goal(u, out):
        (x1, y1), (x2, y2) = point(u, 0.36), point(u, 0.64)
        net = polygon([(x1, y1 - 44), (x1 + out, y1 - 30), (x2 + out, y2 - 30), (x2 + out, y2), (x2, y2), (x1, y1)])
        return flat(net, WHITE, 0.6) + line(net, WHITE, 2) + rope(f"M{x1} {y1}v-44L{x2} {y2 - 44}v44", WHITE, 5, 2)

    lawn = area(-0.05, -0.08, 1.05, 1.08)
    marks = area(0, 0, 1, 1) + area(0, 0, 0.5, 1) + area(0, 0.22, 0.14, 0.78) + area(0.86, 0.22, 1, 0.78) + oval(1000, 672, 68, 35)
    return (at(0, 9, shape(lawn, dark(GREEN, 0.4))) + shape(lawn, GREEN)
            + flat("".join(area(i / 10, 0, (i + 1) / 10, 1) for i in range(0, 10, 2)), WHITE, 0.14) + line(marks, WHITE, 4)
            + goal(0, -30) + goal(1, 30) + "".join(at(*point(u, v), pennant(0, 0, RED), 2) for u in (0, 1) for v in (0, 1)))


def terrain(name, land):
    dice = Random(name)
    mountains = "".join(peak(x, HORIZON, dice.randint(90, 160), land.far, WHITE) for x in range(60, 2000, 310))
    sea = flat(box(0, 110, 2000, 100), fade(land.far, light(land.far))) + line(
        "".join(f"M{dice.randint(20, 1920)} {dice.randint(125, 185)}h46" for _ in range(30)), WHITE, 4, 0.7)
    skyline = "".join(at(x, 0, town(100, light(land.far, 0.35), WHITE, 44), 2) for x in (20, 1400))
    edge = f"M0 {HORIZON}" + "q125 -34 250 -8t250 8" * 4 + "V1200H0Z"
    spots = [(dice.randint(110, 1890), dice.randint(260, 1150)) for _ in range(130)]
    road = polygon(PATH)
    return (flat(box(0, 0, 2000, HORIZON + 30), fade(*land.sky)) + (sea if name == "basic" else mountains + skyline)
            + flat(edge, land.ground) + flat("".join(oval(x, y, 100, 34) for x, y in spots[:26]), light(land.ground, 0.22))
            + line("".join(f"M{x} {y}l-6 -10m12 10v-14m6 14l6 -10" for x, y in spots[26:]), dark(land.ground, 0.16), 3)
            + at(0, 10, line(road, dark(land.road, 0.2), 104)) + at(0, 4, line(road, land.road, 100)) + pitch()
            + "".join(flat(oval(x, y, 172, 92), dark(land.road, 0.12)) + shape(oval(x, y, 156, 78), fade(dark(land.water, 0.12), light(land.water)))
                      for x, y in PONDS))


def house(roof):
    windows = "".join(box(x, -62, 34, 32, 4) for x in (-84, 50))
    return (flat(oval(0, 2, 128, 20), INK, 0.16) + shape(box(-100, -86, 200, 86), fade(CREAM, WHITE)) + shape(windows, SKY, 3)
            + shape(box(-24, -62, 48, 62, 5), BROWN) + shape("M-118 -80L-84 -140H84L118 -80Z", shaded(roof))
            + shape("M-44 -80L0 -158L44 -80Z", WHITE) + ball(0, -103, 17) + at(62, -140, pennant(0, 0, GOLD), 2.2))


def is_free(x, y, taken):
    """Whether a tree that stands here would hide nothing."""
    on_pitch = 470 < x < 1530 and 500 < y < 940
    near_path = any(abs(x - px) < 125 and -70 < y - py < 165 for px, py in PATH)
    near_sight = any(abs(x - px) < 195 and -120 < y - py < 170 for px, py in PONDS + HOUSES)
    return not (on_pitch or near_path or near_sight or any(math.dist((x, y), other) < 84 for other in taken))


def things(name):
    dice, trees = Random(name), []
    for _ in range(1500):
        x, y = dice.randint(20, 1980), dice.randint(HORIZON + 5, 1230)
        if is_free(x, y, trees):
            trees.append((x, y))
    placed = [(f"Plant{dice.randrange(2)}", x, y) for x, y in trees] + [("House", x, y) for x, y in HOUSES]
    placed += [("Light", x, 610) for x in (585, 1415)] + [("Cone", 800 + 50 * i, 720 - 22 * (i % 2)) for i in range(3)]
    return "".join(use(*thing) for thing in sorted(placed, key=lambda thing: thing[2]))


def moving(art, frames, keys):
    return f'\n<g game:frames="{frames}"><g game:keys="{keys}">{art}</g></g>'


def life(name):
    clouds = "".join(moving(use("Cloud", 0, 0), 900, f"1 x={x} y={y}; 450 x={x + 220}; 900 x={x}")
                     for x, y in ((90, 60), (560, 100), (1010, 50), (1560, 84)))
    swimmer = "Penguin" if name == "defense" else "Duck"
    ducks = "".join(moving(use(swimmer, 0, 0), 240, f"1 x={x + 70} y={y + 14}; 116 x={x - 70} y={y - 6}; 120 scaleX=-1; "
                           f"236 x={x + 70} y={y + 14}; 240 scaleX=1") for x, y in PONDS)
    play = moving(use("Football", 0, 0), 120, "1 x=1030 y=620 ease=sineOut; 40 x=1330 y=700 rotation=720; 60 x=1330 ease=sineOut; "
                  "100 x=1030 y=620 rotation=0")
    return clouds + ducks + play


def module(symbols, main):
    art = "".join(f'\n<symbol id="{name}" overflow="visible" stroke-linejoin="round" stroke-linecap="round">{content}</symbol>'
                  for name, content in symbols.items())
    art += f'\n<g id="Main" stroke-linejoin="round" stroke-linecap="round">{main}\n</g>\n'
    return ('<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene" viewBox="0 0 2000 1200">\n'
            f"<defs>{gradients(art)}</defs>{art}</svg>\n")


def back(name, land):
    shadow = flat(oval(0, 0, 44, 12), INK, 0.16)
    ripple = line(oval(0, 4, 36, 10), WHITE, 3, 0.8)
    symbols = {f"Plant{i}": shadow + at(0, 0, plant, 2.6) for i, plant in enumerate(land.plants)} | {
        "House": house(land.roof), "Light": at(0, 0, floodlight(0, -44, 0), 2.4), "Cone": at(0, 0, CONE, 0.3),
        "Cloud": cloud(0, 0, 3.4), "Football": ball(0, 0, 14),
        "Duck": ripple + shape("M-20 -8Q-24 10 0 8Q26 8 26 -16Q6 -6 -20 -8Z", WHITE, 3) + shape("M-24 -22l-14 4l14 5Z", ORANGE, 2)
        + shape(oval(-14, -19, 12), WHITE, 3) + flat(oval(-18, -21, 2.2), INK),
        "Penguin": shape(oval(0, -22, 18, 26), NAVY, 3) + flat(oval(-5, -16, 11, 17), WHITE) + flat(oval(-7, -37, 2.6), WHITE)
        + shape("M-14 -37l-12 4l12 4Z" + oval(-6, 4, 11, 4), ORANGE, 2)}
    return module(symbols, terrain(name, land) + life(name) + things(name))


def front(name, land):
    """Leaves, petals or snow that fall; where nothing falls, birds."""
    dice = Random(name)
    if not land.fall:
        bird = ('<g game:frames="16"><g game:keys="1 scaleY=1; 9 scaleY=-0.5; 16 scaleY=1">'
                + shape("M0 4Q-12 -12 -30 -8Q-14 -22 0 -6Q14 -22 30 -8Q12 -12 0 4Z", WHITE, 2.5) + "</g></g>")
        return module({"Bird": bird}, "".join(
            moving(use("Bird", 0, 0) + use("Bird", 60, 34), frames, f"1 x=2050 y={y}; {frames} x=-120 y={y - 260}")
            for y, frames in ((520, 520), (860, 640), (1150, 760))))
    flake = shape(oval(0, 0, 6) if land.fall == WHITE else "M-11 0Q0 -12 11 0Q0 9 -11 0Z", land.fall, 1)
    falls = []
    for i in range(40):
        x, y, frames = 100 + 250 * (i % 8) + dice.randint(0, 120), 220 * (i // 8) - dice.randint(0, 90), dice.randint(110, 190)
        falls.append(moving(use("Flake", 0, 0), frames, f"1 x={x} y={y} opacity=0; 15 x={x - 14} y={y + 30} rotation=40 opacity=1; "
                            f"{frames - 15} x={x - 110} y={y + 270} rotation=320; {frames} x={x - 124} y={y + 300} rotation=360 opacity=0"))
    return module({"Flake": flake}, "".join(falls))


def make():
    for name, land in LANDS.items():
        (SERVER / f"data/sugoroku/back_{name}.svg").write_text(back(name, land))
        (SERVER / f"data/sugoroku/front_{name}.svg").write_text(front(name, land))
