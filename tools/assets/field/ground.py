"""The ground of a match in pieces that lie over each other: lawn, lines, goals, boards and stands, in the units of the match files."""
import random

from art import BLUE, GOLD, GREEN, INK, NAVY, ORANGE, PINK, RED, SKY, TEAL, WHITE, dark, light

WIDTH, HEIGHT = 1504, 960  # all that the camera can reach
LEFT, TOP, RIGHT, BOTTOM = 90, 109, 1410, 889
MIDDLE_X, MIDDLE_Y = 750, 499
GOAL_WIDTH, GOAL_HEIGHT, GOAL_DEPTH = 160, 40, 40
BOX, SMALL_BOX, SPOT, CIRCLE = (200, 480), (69, 270), 140, 105
STAND_EDGE, SIDE_STAND, NEAR_STAND = 62, 26, 918
STRIPE, BLOCK = 82.5, 220
SEATS = "#2d3d78"
FANS = [RED, BLUE, WHITE, GOLD, SKY, ORANGE, PINK, NAVY]
FACES, HAIRS = ["#ffd2a8", "#f0b583", "#ffd2a8", "#b9825a"], ["#2c3050", "#6b3c1e", "#2c3050", "#e0a636"]
BOARDS = [BLUE, WHITE, RED, GOLD, NAVY, TEAL]

chance = random.Random(7)


def rect(x, y, width, height, fill, opacity=1):
    clear = f' fill-opacity="{opacity}"' if opacity < 1 else ""
    return f'<rect x="{x:g}" y="{y:g}" width="{width:g}" height="{height:g}" fill="{fill}"{clear}/>'


def lines(path, colour, width, opacity=1, ends="round"):
    return (f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-opacity="{opacity}" '
            f'stroke-linecap="{ends}" stroke-linejoin="round"/>')


def at_right_end(art):
    return f'<g transform="translate({2 * MIDDLE_X} 0) scale(-1 1)">{art}</g>'


def at_both_ends(art):
    return art + at_right_end(art)


def lawn():
    art = rect(0, 0, WIDTH, HEIGHT, "#4db848")
    art += "".join(rect(LEFT + STRIPE * i, 0, STRIPE, HEIGHT, "#5cc653") for i in range(0, 17, 2))
    art += "".join(rect(0, TOP + 78 * i, WIDTH, 78, "#0f6a30", 0.05) for i in range(0, 10, 2))
    for colour, opacity in (("#2c8f38", 0.4), ("#9be57c", 0.4)):
        tufts = "".join(f"M{chance.randrange(40, 1460)} {chance.randrange(90, 905)}l-1-3m3 3l1-4" for _ in range(420))
        art += lines(tufts, colour, 0.9, opacity, "butt")
    worn = "".join(f'<ellipse cx="{LEFT + 22}" cy="{MIDDLE_Y}" rx="{r}" ry="{r * 2.4:g}" fill="#d8d27a" fill-opacity=".09"/>' for r in (12, 19, 26))
    outside = f"M0 0H{WIDTH}V{HEIGHT}H0ZM{LEFT - 8} {TOP - 8}V{BOTTOM + 8}H{RIGHT + 8}V{TOP - 8}Z"
    return art + at_both_ends(worn) + f'<path d="{outside}" fill="#0f6a30" fill-opacity=".2"/>'


def markings():
    def area(depth, width):
        return f"M{LEFT} {MIDDLE_Y - width / 2:g}h{depth}v{width}h{-depth}"

    arc = round((CIRCLE ** 2 - (BOX[0] - SPOT) ** 2) ** 0.5)
    end = (area(*BOX) + area(*SMALL_BOX) + f"M{LEFT + BOX[0]} {MIDDLE_Y - arc}a{CIRCLE} {CIRCLE} 0 0 1 0 {2 * arc}"
           f"M{LEFT + 14} {TOP}a14 14 0 0 1 -14 14M{LEFT + 14} {BOTTOM}a14 14 0 0 0 -14 -14")
    middle = (f"M{LEFT} {TOP}H{RIGHT}V{BOTTOM}H{LEFT}ZM{MIDDLE_X} {TOP}V{BOTTOM}"
              f"M{MIDDLE_X - CIRCLE} {MIDDLE_Y}a{CIRCLE} {CIRCLE} 0 1 0 {2 * CIRCLE} 0a{CIRCLE} {CIRCLE} 0 1 0 {-2 * CIRCLE} 0")
    chalk = "#f2fff0"
    spot = f'<circle cx="{{}}" cy="{MIDDLE_Y}" r="3.5" fill="{chalk}"/>'
    return lines(middle, chalk, 2.6) + spot.format(MIDDLE_X) + at_both_ends(lines(end, chalk, 2.6) + spot.format(LEFT + SPOT))


def threads(net):
    """Each thread is a path of its own: lines that cross in one path are slow to paint."""
    paths = "".join(f'<path d="M{thread}"/>' for thread in net.split("M")[1:])
    return f'<g fill="none" stroke="{WHITE}" stroke-width=".7" stroke-opacity=".7">{paths}</g>'


def goal():
    """The left goal. Its upper parts lean outwards, as seen from above the halfway line."""
    far, near = MIDDLE_Y - GOAL_WIDTH // 2, MIDDLE_Y + GOAL_WIDTH // 2
    bar, roof, back = LEFT - 13, LEFT - 38, LEFT - GOAL_DEPTH - 4
    profile = [(bar, -GOAL_HEIGHT), (roof, -GOAL_HEIGHT + 6), (back, 0)]

    def side(y):
        return f"M{LEFT} {y}" + "".join(f"L{x} {y + rise}" for x, rise in profile)

    def side_mesh(y):
        upright = "".join(f"M{LEFT + (back - LEFT) * i / 7:.1f} {y}L{bar + (roof - bar) * i / 7:.1f} {y - GOAL_HEIGHT + 6 * i / 7:.1f}" for i in range(1, 7))
        return upright + "".join(f"M{LEFT - 13 * i / 7:.1f} {y - GOAL_HEIGHT * i / 7:.1f}L{back + 6 * i / 7:.1f} {y - 34 * i / 7:.1f}" for i in range(1, 7))

    mesh = "".join("M" + "L".join(f"{x} {y + rise}" for x, rise in profile) for y in range(far, near + 1, 5))
    mesh += "".join(f"M{bar - 5 * i} {far - GOAL_HEIGHT + 1.2 * i:g}v{GOAL_WIDTH}" for i in range(1, 6))
    frame = f"M{LEFT} {far}L{bar} {far - GOAL_HEIGHT}v{GOAL_WIDTH}L{LEFT} {near}"
    cloth = f"{side(far)}V{near}H{LEFT}L{bar} {near - GOAL_HEIGHT}V{far - GOAL_HEIGHT}Z"
    return (rect(back, far, LEFT - back, GOAL_WIDTH + 4, "#0b3a1c", 0.3) + lines(f"M{LEFT} {far}l16 9v{GOAL_WIDTH}l-16 -9", "#0b3a1c", 3.5, 0.18)
            + f'<path d="{cloth}" fill="{WHITE}" fill-opacity=".16"/>' + threads(mesh + side_mesh(far) + side_mesh(near))
            + lines(f"{side(far)}Z{side(near)}ZM{back} {far}V{near}M{roof} {far - 34}v{GOAL_WIDTH}", "#dfe8f7", 1.5)
            + lines(frame, INK, 6) + lines(frame, WHITE, 3.8))


def corner_flag(y):
    return (lines(f"M{LEFT} {y}l9 4", "#0b3a1c", 1.6, 0.3) + lines(f"M{LEFT} {y}l-2 -25", INK, 3) + lines(f"M{LEFT} {y}l-2 -25", WHITE, 1.4)
            + f'<path d="M{LEFT - 2} {y - 25}q-6 1 -13 5q7 3 14 4Z" fill="{GOLD}" stroke="{INK}" stroke-linejoin="round"/>')


def row_of_fans(places):
    """One path for each colour keeps the file short."""
    layers = [{}, {}, {}, {}]
    for x, y in places:
        if chance.random() < 0.06:
            continue
        x, y = x + chance.randint(-1, 1), y + chance.randint(-1, 1)
        shirt = chance.choice(FANS)
        face = chance.randrange(len(FACES))
        marks = [(FACES[face], f"M{x - 4} {y + 4}l-2-7M{x + 4} {y + 4}l2-7" if chance.random() < 0.25 else ""),
                 (shirt, f"M{x} {y + 6}v2"), (HAIRS[face], f"M{x} {y - 1}v.1"), (FACES[face], f"M{x} {y + 1}v.1")]
        for layer, (colour, mark) in zip(layers, marks):
            layer[colour] = layer.get(colour, "") + mark
    return "".join(lines(path, colour, width) for layer, width in zip(layers, (2, 9, 7.4, 5.6)) for colour, path in layer.items() if path)


def long_stand(top, bottom):
    """A piece for each block of seats, with the stairs to its left."""
    pieces = [rect(0, top, WIDTH, bottom - top, SEATS)]
    for left in range(MIDDLE_X % BLOCK - BLOCK // 2 - BLOCK, WIDTH, BLOCK):
        steps = "".join(f"M{left - 8} {y}h16" for y in range(top + 3, bottom, 6))
        art = rect(left - 8, top, 16, bottom - top, "#a9b6d6") + lines(steps, "#7383b0", 1.6, 1, "butt")
        for row, y in enumerate(range(top + 5, bottom - 4, 12)):
            art += row_of_fans((x, y) for x in range(left + 14 + row % 2 * 5, left + BLOCK - 12, 11) if 0 < x < WIDTH)
        if left + BLOCK > 0:
            pieces.append(art)
    return pieces


def side_stand():
    """The left stand, a piece for each board."""
    pieces = [rect(-4, STAND_EDGE, SIDE_STAND + 4, NEAR_STAND - STAND_EDGE, SEATS)]
    for i, top in enumerate(range(STAND_EDGE, NEAR_STAND - 20, 105)):
        colour = BOARDS[i % len(BOARDS)]
        pieces.append(row_of_fans((x, y + x // 3) for x in (7, 18) for y in range(top, top + 105, 15))
                      + rect(SIDE_STAND, top, 14, 105, "#0b3a1c", 0.22) + rect(SIDE_STAND, top, 9, 105, colour)
                      + lines(f"M{SIDE_STAND + 4.5} {top + 20}v8m0 7v22m0 7v22", NAVY if colour in (WHITE, GOLD) else WHITE, 3)
                      + lines(f"M{SIDE_STAND} {top}h9v105h-9z", INK, 1.2))
    return pieces


# Lettering of single strokes, 6 wide and 8 high.
LETTERS = {"A": "m0 8l3-8 3 8m-5-2h4", "C": "m6 0h-4l-2 2v4l2 2h4", "E": "m6 0h-6v8h6m-6-4h5", "F": "m6 0h-6v8m0-4h5",
           "G": "m6 0h-4l-2 2v4l2 2h4v-4h-2", "H": "v8m6-8v8m-6-4h6", "I": "m3 0v8", "K": "v8m6-8l-5 4 5 4", "L": "v8h6",
           "O": "m2 0h2l2 2v4l-2 2h-2l-2-2v-4z", "P": "m0 8v-8h5l1 2-1 3h-5", "R": "m0 8v-8h5l1 2-1 2h-5m3 0l3 4",
           "S": "m6 0h-5l-1 2 1 2h4l1 2-1 2h-5", "T": "h6m-3 0v8", "Y": "l3 4 3-4m-3 4v4"}
SLOGANS = ["PITCH FIESTA", "KICK OFF", "FAIR PLAY", "GO GO GOAL", "HAT TRICK"]


def far_boards():
    art = rect(0, STAND_EDGE + 20, WIDTH, 6, "#0b3a1c", 0.25)
    for i, x in enumerate(range(SIDE_STAND, WIDTH - 2 * SIDE_STAND - 20, 132)):
        colour, words = BOARDS[i % len(BOARDS)], SLOGANS[i % len(SLOGANS)]
        start = x + 67 - len(words) * 4.5
        lettering = "".join(f"M{start + 9 * n:g} {STAND_EDGE + 7}{LETTERS[c]}" for n, c in enumerate(words) if c != " ")
        art += (rect(x, STAND_EDGE, 131.6, 20, colour) + rect(x, STAND_EDGE, 131.6, 3, light(colour)) + rect(x, STAND_EDGE + 18, 131.6, 2, dark(colour))
                + lines(lettering, NAVY if colour in (WHITE, GOLD) else WHITE, 2) + lines(f"M{x} {STAND_EDGE}h131.6v20h-131.6z", INK, 1.2))
    return art


def banners():
    art = ""
    for x in range(70, WIDTH - 60, 147):
        colour, y = chance.choice([BLUE, RED, GOLD, GREEN]), chance.randrange(6, 24)
        art += (lines(f"M{x} {y + 30}l3 -30", "#e8eefb", 1.4) + f'<path d="M{x + 3} {y}q7 -4 14 0t14 0l-2 17q-7 4 -14 0t-14 0Z" fill="{colour}" stroke="{INK}"/>'
                + lines(f"M{x + 3} {y + 8.5}q6 -4 13 0t13 0", WHITE, 3.5, 1, "butt"))
    return art


def symbols():
    """The ground in pieces: the game paints one strip of a piece at a time, and a path with thousands of dots is slow."""
    near_wall = rect(0, NEAR_STAND - 16, WIDTH, 16, NAVY) + rect(0, NEAR_STAND - 16, WIDTH, 3, SKY)
    pieces = [lawn() + markings(), goal(), at_right_end(goal()), *long_stand(0, STAND_EDGE), *side_stand(), *map(at_right_end, side_stand()),
              banners(), far_boards(), near_wall, *long_stand(NEAR_STAND, HEIGHT), *(at_both_ends(corner_flag(y)) for y in (TOP, BOTTOM))]
    content = "".join(f'\n    <g game:part="piece{i + 1}"><g>{art}</g></g>' for i, art in enumerate(pieces))
    return [f'<symbol id="FieldGround" game:window="0 0 {WIDTH} {HEIGHT}">{content}\n  </symbol>']
