"""The coach's board, the pictures of its buttons, and the pitch of the positioning."""
from art import *
from people import supporter
from signs import CONE, STAR, WHISTLE

CHALK = "#e9fff0"


def board():
    """1064 x 566, around (0, 17)."""
    def cross(x, y):
        return f"M{x - 11} {y - 11}l22 22m0 -22l-22 22"

    plays = (oval(0, 17, 96) + "M0 -240V274M-506 -110H-390V144H-506M506 -110H390V144H506" + oval(-440, 220, 14) + oval(-250, 236, 14)
             + oval(300, -196, 14) + cross(-330, 196) + cross(440, 210) + cross(-280, -196) + cross(410, -180)
             + "M-418 226Q-340 262 -276 240m-18 -8l18 8l-12 15M322 -200Q380 -236 462 -208m-12 -16l12 16l-19 5")
    return (flat(box(-532, -258, 1064, 566, 26), INK, 0.3) + shape(box(-530, -264, 1060, 562, 24), fade("#e8b878", "#b97a40"))
            + line("M-504 -257H504", CREAM, 3, 0.7) + shape(box(-514, -248, 1028, 530, 12), fade("#2f9068", "#1c6650"), 3)
            + flat("M-512 -236q0 -10 10 -10H502q10 0 10 10V-234H-512Z", INK, 0.25) + line(plays, CHALK, 4, 0.2)
            + shape(box(-470, 278, 46, 11, 4), WHITE, 2.5) + shape(box(-412, 278, 32, 11, 4), PINK, 2.5))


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
    seats = "".join(flat("".join(box(x, y, 22, 18, 5) for y in range(14 + 30 * row, 640, 90) for x in range(978, 1120, 32)), colour, 0.5)
                    for row, colour in enumerate([BLUE, "#4a6fd0", SKY]))
    boards = "".join(shape(box(948, y, 14, 80), colour, 3) for y, colour in zip(range(0, 640, 80), [ORANGE, WHITE, TEAL, RED] * 2))
    return (flat(box(0, 0, 1136, 640), "#2f9e4c") + flat(box(36, 32, 882, 579), "#43b853") + flat(stripes, "#52c55d")
            + at(477, 321.5, line(box(-441, -289.5, 882, 579) + "M0 -289V289" + oval(0, 0, 76), WHITE, 4, 0.85)
                 + flat(oval(0, 0, 5), WHITE) + both_sides(line(half, WHITE, 4, 0.85) + flat(oval(353, 0, 4), WHITE) + goal))
            + flat(box(955, 0, 181, 640), fade(NAVY, INK)) + seats + f'<g transform="translate(0 2) scale(1 0.993)">{boards}</g>')


def symbols():
    return {"TacticsBoard": board(),
            "TacticsSelfArt": lawn(ORANGE, at(0, 104, supporter(6, BLUE), 1.08) + ball(72, 88, 22) + at(-104, -52, STAR, 0.6, -14)
                                   + sparkle(112, -66, 15) + sparkle(134, -26, 9) + sparkle(-126, 8, 10)),
            "TacticsNpcArt": lawn(SKY, at(-108, 90, supporter(2, BLUE), 0.82) + at(102, 90, supporter(5, BLUE), 0.82)
                                  + at(-4, 108, supporter(4, BLUE), 0.92) + at(-128, -88, WHISTLE, 0.42, -12) + at(146, 94, CONE, 0.36)),
            "PositioningPitch": pitch()}
