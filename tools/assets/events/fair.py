"""The evening fair at which the prediction pool has its booth."""
from festive import *


def wheel():
    angles = range(15, 375, 30)
    spokes = "".join(polygon([(0, 0), polar(190, a)])[:-1] for a in angles)
    cabins = "".join(at(*polar(190, a), shape(box(-19, -6, 38, 36, 13), BRIGHT[i % 6], 3) + flat(box(-12, 2, 24, 12, 4), CREAM))
                     for i, a in enumerate(angles))
    return (rope("M-80 300L0 0L80 300", SILVER, 9, 3) + line(spokes + oval(0, 0, 120), CREAM, 3.5)
            + rope(oval(0, 0, 190), CREAM, 6, 2.5) + cabins + ball(0, 0, 34))


def tent(colour):
    roof, wall = "M0 -170Q-30 -110 -105 -80H105Q30 -110 0 -170Z", "M-92 -80H92L100 0H-100Z"
    return (line("M0 -170V-200", INK, 3) + shape("M0 -200L28 -191L0 -182Z", GOLD, 2.5) + shape(wall, CREAM, 3)
            + flat("M-72 -80h24l-4 79h-26ZM48 -80h24l6 79h-26Z", colour) + shape("M0 -72Q-8 -25 -30 0H30Q8 -25 0 -72Z", GOLD, 3)
            + flat(roof, colour) + flat("M0 -170Q-16 -110 -64 -80H-22ZM0 -170Q16 -110 64 -80H22Z", CREAM) + line(roof, INK, 3))


def balloon(x, y, colour, to):
    return (line(f"M{x} {y + 24}L{to[0]} {to[1]}", CREAM, 1.5) + shape(oval(x, y, 20, 24), shaded(colour), 3)
            + flat(oval(x - 7, y - 9, 4, 7), WHITE, 0.7))


def ground():
    paving = "".join(f"M{x} 500L{568 + (x - 568) * 1.25:.0f} 640" for x in range(128, 1020, 80)) + "M0 540H1136M0 596H1136"
    return (flat(box(0, 0, 1136, 640), fade("#33308f", "#8a55c4", "#ff8fa0", "#ffd58a", "#ffd58a")) + stars(170)
            + firework(330, 162, 52, GOLD) + firework(812, 56, 46, SKY) + firework(520, 220, 70, PINK)
            + flat("M0 430Q200 370 420 430T820 420T1136 410V510H0Z", "#7a5bb5") + at(900, 236, wheel())
            + flat(box(0, 500, 1136, 140), fade("#e79a68", "#f7cf94")) + line(paving, "#c97d52", 2, 0.5)
            + at(400, 520, tent(TEAL), 1.15) + at(640, 512, tent(RED), 1.4) + at(1020, 524, tent(BLUE))
            + "".join(garland(x, x + 284, 2, 20, 8, flag) for x in range(0, 1136, 284)) + confetti(560, 632, 16))


def booth():
    """The back of the booth. The secretary stands between it and the counter."""
    stripes = "".join(shape(f"M{34 + i * 32} 88h32L{48 + i * 38} 128v8a19 16 0 0 1 -38 0v-8Z", RED if i % 2 == 0 else WHITE, 3)
                      for i in range(7))
    return (flat(box(26, 120, 234, 380), fade("#7c3f58", "#d98a55")) + glow(143, 430, 110, 0.6)
            + shape(box(16, 120, 14, 380) + box(256, 120, 14, 380), CREAM, 3)
            + shape(box(34, 158, 218, 194, 14), shaded(GOLD), 3) + shape(box(42, 166, 202, 178, 9), fade(WHITE, CREAM), 2.5)
            + at(-3, 0, stripes) + balloon(216, 392, SKY, (232, 490)) + balloon(244, 418, PINK, (232, 490)))


def counter():
    boards = "".join(box(30 + i * 50, 496, 25, 88) for i in range(5))
    return (flat(oval(143, 584, 140, 7), INK, 0.25) + flat(box(18, 496, 250, 88), CREAM) + flat(boards, RED)
            + line(box(18, 496, 250, 88), INK, 3) + shape(box(8, 480, 270, 20, 8), shaded("#d9944f"), 3)
            + ball(220, 460, 21) + at(143, 543, shape(star(26), shaded(GOLD), 3)))


def sign():
    bulbs = "".join(oval(x, y, 3.5) for x in range(-110, 111, 20) for y in (-28, 28))
    return (shape(box(-134, -36, 268, 72, 26), shaded(GOLD)) + shape(box(-122, -22, 244, 44, 18), shaded(RED), 2.5)
            + shape(bulbs, WHITE, 1.2) + both_sides(at(97, 0, shape(star(14), GOLD, 2.5))))


def symbols():
    return {"EventFair": ground() + at(0, -30, booth()), "EventCounter": at(0, -30, counter()), "EventSign": sign()}
