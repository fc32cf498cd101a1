"""The training ground, and the pictures of the practice hub's menus, book and quiz."""
from art import *
from grounds import cloud, floodlight, hills, pennant, town, tree
from practice_art import header
from signs import BOLT, BOOK, BOOT, BULB, CAPSULE, CARD, CONE, CROWN, GEM, SHIRT, STAR

FENCE = 356  # its foot
TROPHY = (both_sides(rope("M26 -30H44Q44 2 18 6", GOLD, 6)) + shape("M-8 10H8V32H-8Z", GOLD)
          + shape("M-30 -44H30V-16Q28 16 0 18Q-28 16 -30 -16Z", shaded(GOLD), 5) + shape(box(-26, 30, 52, 18, 5), BROWN, 5)
          + at(0, -16, flat(star(15), WHITE)))


def gift(colour, ribbon):
    return (both_sides(shape("M0 -24Q-34 -58 -34 -34Q-32 -22 0 -24Z", ribbon)) + shape(box(-36, -8, 72, 52, 5), shaded(colour), 5)
            + shape(box(-43, -24, 86, 22, 5), light(colour, 0.2), 5) + shape(box(-8, -24, 16, 68), ribbon, 3))


def stripes(top, count):
    """The stripes of a mown lawn, wider towards the viewer."""
    edges = [top + (640 - top) * (i / count) ** 1.5 for i in range(count + 1)]
    return flat("".join(f"M0 {a:.0f}H1136V{b:.0f}H0Z" for a, b in zip(edges[::2], edges[1::2])), WHITE, 0.1)


def fence():
    mesh = "".join(f"M{x} {FENCE - 84}l42 42l-42 42M{x + 42} {FENCE - 84}l-42 42l42 42" for x in range(0, 1095, 21))
    posts = "".join(f"M{x} {FENCE - 90}V{FENCE}" for x in range(30, 1136, 153))
    return line(mesh, WHITE, 1.2, 0.45) + line(f"M2 {FENCE - 84}H1134" + posts, "#16795c", 4)


def ground():
    sky = flat(box(0, 0, 1136, FENCE + 4), fade("#2f9bf5", "#9fdcff", "#fff6d8"))
    clouds = "".join(cloud(*place) for place in [(110, 178, 3), (420, 150, 2.2), (730, 190, 2.6), (1040, 168, 3.2)])
    far = (f'<g transform="translate(0 110) scale(4.057 1.9)">{hills(100, "#9fd6c0")}</g>'
           + "".join(at(x, 0, town(165, "#b4cdee", CREAM, 46), 2) for x in (10, 540)))
    trees = "".join(tree(x, FENCE + 2, 1.9 + x % 5 / 7, GREEN if x % 2 else "#6fcf4f") for x in range(56, 1100, 93))
    lights = "".join(at(x, 0, floodlight(0, 80, 161), 2.2) for x in (44, 1092))
    track = (flat(box(0, FENCE, 1136, 52), fade("#f08a5d", "#dd6a45"))
             + line("".join(f"M1 {FENCE + y}H1135" for y in (2, 14, 29, 47)), WHITE, 2, 0.8))
    lawn = (flat(box(0, FENCE + 48, 1136, 592 - FENCE), fade("#74d457", "#269c43")) + stripes(FENCE + 48, 8)
            + line("M2 432H1134M568 432V638" + oval(568, 540, 250, 56), WHITE, 3.5, 0.7))
    cones = "".join(flat(oval(x + 3, y + 44 * size, 50 * size, 9 * size), INK, 0.2) + at(x, y, CONE, size)
                    for x, y, size in [(36, 452, 0.36), (30, 520, 0.44), (224, 590, 0.56), (1102, 456, 0.36)])
    balls = "".join(flat(oval(x + 3, y + r, r * 1.1, r / 4), INK, 0.2) + ball(x, y, r, x) for x, y, r in [(222, 524, 17), (1066, 480, 14)])
    return sky + clouds + far + lights + trees + track + fence() + lawn + cones + balls + at(1108, 432, pennant(0, 0, RED), 1.8)


def album():
    """The open book on a desk."""
    boards = line("".join(f"M1 {y}H1135" for y in range(40, 640, 80)), "#7d4a26", 2, 0.5)
    page = "M0 -244Q-200 -266 -484 -254V232Q-200 220 0 238Z"
    return (flat(box(0, 0, 1136, 640), fade("#d79a5b", "#a5673a")) + boards + flat(box(66, 66, 1016, 506, 22), INK, 0.25)
            + at(568, 308, shape(box(-506, -252, 1012, 506, 20), shaded("#1e9443"), 4)
                 + both_sides(at(-8, 7, shape(page, "#e6d3a3", 3)) + shape(page, fade("#fffbea", CREAM), 3)
                              + flat("M0 -242L-26 -245V234L0 236Z", BROWN, 0.12))))


def question_mark(colour):
    return line("M-13 -12Q-13 -26 0 -26Q14 -26 14 -13Q14 -6 6 -2Q0 1 0 9M0 24v0.5", colour, 9)


def quiz_pattern():
    """Larger than the stage by the 200 units that it may be shifted."""
    return "".join(at(70 + 150 * column + 75 * (row % 2), 60 + 120 * row, question_mark("#8f74ea"), 1.3, (column + row) % 3 * 18 - 18)
                   for row in range(7) for column in range(9 - row % 2))


def quiz_stage():
    bulbs = "".join(oval(x, 616, 6) for x in range(28, 1136, 60))
    curtain = (shape("M2 2H110Q100 170 30 290Q60 400 52 528H2Z", shaded(RED)) + line("M74 6Q66 160 20 280M38 6Q34 150 12 270", dark(RED), 3))
    boards = "".join(f"M{x} 530L{x + (x - 568) * 0.08:.0f} 594" for x in range(88, 1100, 80))
    return (flat(box(0, 528, 1136, 68), fade("#e9b879", "#c98d4e")) + line(boards, BROWN, 2, 0.6) + flat(oval(214, 566, 96, 14), INK, 0.2)
            + flat(box(0, 596, 1136, 44), shaded(NAVY)) + line("M2 528H1134M2 596H1134", INK, 4) + shape(bulbs, CREAM, 2) + curtain + at(1136, 0, mirrored(curtain)))


PRESENTS = [gift(SKY, WHITE), gift(RED, GOLD), CAPSULE, CARD, BOOT, SHIRT, GEM, CROWN, TROPHY]


def symbols():
    return {
        "PracticeHubGround": ground(),
        "PracticeTypeArtBook": header(ORANGE) + at(-84, -50, CARD, 0.8, -14) + at(86, -52, STAR, 0.66, 12) + at(0, -46, BOOK, 1.15),
        "PracticeFriendArt": header(TEAL),
        "PracticeHubBolt": at(0, 0, BOLT, 0.42),
        "PracticeBookAlbum": album(),
        **{f"PracticePresentArt{i}": at(0, 0, sign, 0.82) for i, sign in enumerate(PRESENTS)},
        "PracticeQuizBurst": shape(star(270, 16, 0.8), fade("#fff7c4", "#ffd86b")) + flat(oval(0, 0, 180), WHITE, 0.45),
        "PracticeQuizPattern": quiz_pattern(),
        "PracticeQuizStage": quiz_stage(),
        "PracticeQuizBulb": at(0, 0, BULB, 0.6, -14),
    }
