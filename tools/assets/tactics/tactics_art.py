"""The coach's board, the pictures of its buttons, and the pitch of the positioning."""
from art import *
from people import supporter
from signs import CONE, STAR, WHISTLE

CHALK = "#e9fff0"


def board():
    """The whole stage, around (0, 0). Its ledge, from y 232 down, carries buttons."""
    def cross(x, y):
        return f"M{x - 11} {y - 11}l22 22m0 -22l-22 22"

    plays = (oval(0, -34, 96) + "M0 -296V228M-548 -160H-420V92H-548M548 -160H420V92H548" + oval(-500, 176, 14) + oval(-500, -236, 14)
             + oval(260, -262, 14) + cross(-470, 126) + cross(500, 180) + cross(-290, -262) + cross(486, -200)
             + "M-478 -246Q-400 -290 -322 -266m-12 -16l12 16l-19 5M282 -262Q390 -280 460 -222m-4 -19l4 19l-20 -2")
    grain = "M-568 254H-420M-300 250H40M180 256H568M-568 306H-200M-60 310H300M420 304H568"
    return (flat(box(-570, -322, 1140, 558), "#d9a35f") + shape(box(-552, -304, 1104, 560, 14), fade("#2f9068", "#1c6650"), 3)
            + flat("M-550 -290q0 -12 12 -12H538q12 0 12 12Z", INK, 0.25) + line(plays, CHALK, 4, 0.2)
            + flat(box(-570, 232, 1140, 90), fade("#e8b878", "#b97a40")) + line(grain, BROWN, 2, 0.3)
            + flat(box(-570, 230, 1140, 4), INK) + flat(box(-570, 234, 1140, 4), CREAM, 0.7))


def chalk():
    """Chalk and an eraser, on the part of the ledge without controls."""
    def stick(x, y, length, colour, turn):
        return at(x, y, shape(box(-length / 2, -7, length, 14, 5), colour, 2.5), turn=turn)

    eraser = shape(box(-52, -4, 104, 22, 5), NAVY, 3) + shape(box(-52, -20, 104, 20, 7), shaded(ORANGE), 3) + flat(box(-12, -18.5, 24, 17), CREAM)
    return stick(236, 284, 62, WHITE, -6) + stick(300, 272, 48, PINK, 10) + stick(340, 292, 40, GOLD, -3) + at(462, 280, eraser, turn=-4)


def lawn(sky, art):
    frame = box(-170, -120, 340, 240, 14)
    return (flat(frame, fade(sky, WHITE)) + flat("M-170 58Q0 36 170 58V106q0 14 -14 14H-156q-14 0 -14 -14Z", shaded(GREEN))
            + line("M-168 90Q0 68 168 90", WHITE, 3, 0.6) + line(frame, INK, 3) + art)


def pitch():
    """The whole stage, with the field of 882 x 579 at (36, 32)."""
    stripes = "".join(box(36 + 126 * i, 32, 63, 579) for i in range(7))
    half = "M441 -170H309V170H441M441 -78H393V78H441M309 -58A76 76 0 0 0 309 58M441 -274a15 15 0 0 1 -15 -15M441 274a15 15 0 0 0 -15 15"
    net = "".join(f"M441 {y}h20" for y in range(-36, 48, 12)) + "M451 -48V48"
    goal = flat(box(441, -48, 20, 96), WHITE, 0.25) + line(net, WHITE, 1.5, 0.8) + line("M441 -48H461V48H441", WHITE)
    boards = "".join(shape(box(948, y, 14, 80), colour, 3) for y, colour in zip(range(0, 640, 80), [ORANGE, WHITE, TEAL, RED] * 2))
    return (flat(box(0, 0, 1136, 640), "#2f9e4c") + flat(box(36, 32, 882, 579), "#43b853") + flat(stripes, "#52c55d")
            + at(477, 321.5, line(box(-441, -289.5, 882, 579) + "M0 -289V289" + oval(0, 0, 76), WHITE, 4, 0.85)
                 + flat(oval(0, 0, 5), WHITE) + both_sides(line(half, WHITE, 4, 0.85) + flat(oval(353, 0, 4), WHITE) + goal))
            + flat(box(955, 0, 181, 640), fade(NAVY, INK)) + flat(box(955, 506, 181, 134), "#3b62b8") + flat(box(955, 504, 181, 4), SKY, 0.6)
            + f'<g transform="translate(0 2) scale(1 0.993)">{boards}</g>')


def symbols():
    return {"TacticsBoard": board(), "TacticsChalk": chalk(),
            "TacticsSelfArt": lawn(ORANGE, at(0, 104, supporter(6, BLUE), 1.08) + ball(72, 88, 22) + at(-104, -52, STAR, 0.6, -14)
                                   + sparkle(112, -66, 15) + sparkle(134, -26, 9) + sparkle(-126, 8, 10)),
            "TacticsNpcArt": lawn(SKY, at(-108, 90, supporter(2, BLUE), 0.82) + at(102, 90, supporter(5, BLUE), 0.82)
                                  + at(-4, 108, supporter(4, BLUE), 0.92) + at(-128, -88, WHISTLE, 0.42, -12) + at(146, 94, CONE, 0.36)),
            "PositioningPitch": pitch()}
