"""The twelve stadiums, each seen from above one of its stands, in 280 x 180."""
import math
from random import Random

from art import *

WIDTH, HEIGHT = 280, 180
EDGE = 1.6
DAY, DUSK = fade(BLUE, SKY, "#e2f5ff", "#e2f5ff"), fade(PURPLE, PINK, GOLD, GOLD)
NIGHT = fade("#0f1747", NAVY, PURPLE, PURPLE)


def sky(paint):
    return flat(box(0, 0, WIDTH, HEIGHT), paint)


def land(top, colour):
    return flat(box(0, top, WIDTH, HEIGHT - top), fade(light(colour, 0.3), dark(colour, 0.1)))


def cloud(x, y, scale=1, colour=WHITE):
    return at(x, y, flat(oval(-13, 0, 9, 7) + oval(0, -5, 12, 11) + oval(14, 0, 10, 7) + oval(0, 2, 18, 5), colour),
              scale, opacity=0.92)


def specks(count, bottom, colour, size):
    dice = Random(count)
    return flat("".join(oval(dice.randint(0, WIDTH), dice.randint(0, bottom),
                             size * dice.uniform(0.5, 1)) for _ in range(count)), colour, 0.9)


def hills(y, colour):
    return flat(f"M0 {y}Q40 {y - 30} 90 {y - 6}Q130 {y - 22} 170 {y - 4}Q230 {y - 36} 280 {y - 8}V180H0Z", colour)


def town(y, colour, windows, tallest=38):
    dice, art = Random(y), ""
    for x in range(-4, WIDTH, 19):
        top = y - dice.randint(tallest // 3, tallest)
        art += flat(box(x, top, 17, y - top), colour) + flat("".join(
            box(x + dx, row, 3, 3) for dx in (3, 10) for row in range(top + 4, y - 3, 7) if dice.random() < 0.6), windows)
    return art


def tree(x, y, scale=1, colour=GREEN):
    crown = oval(-10, -20, 11) + oval(10, -20, 11) + oval(0, -31, 13) + oval(0, -17, 10)
    return at(x, y, shape(box(-2.5, -12, 5, 13), BROWN, EDGE) + line(crown, INK, 2 * EDGE) + flat(crown, shaded(colour))
              + flat(oval(-5, -34, 4, 3) + oval(-13, -22, 3, 2), WHITE, 0.45), scale)


def fir(x, y, scale=1, colour="#1e9443", tip=None):
    top = flat("M0 -42L7 -30L2 -32L0 -28L-3 -32L-7 -30Z", tip) if tip else ""
    return at(x, y, shape(box(-2, -6, 4, 7), BROWN, EDGE)
              + shape("M0 -44L10 -28H6L14 -16H9L18 -4H-18L-9 -16H-14L-6 -28H-10Z", shaded(colour), EDGE) + top, scale)


def palm(x, y, scale=1):
    leaves = "".join(at(6, -44, shape("M0 0Q12 -12 27 1Q12 -1 0 0Z", GREEN, EDGE), turn=turn) for turn in (-50, -10, 30))
    return at(x, y, rope("M0 0Q-2 -24 6 -44", "#d9a05a", 4, EDGE) + leaves + at(12, 0, mirrored(leaves)), scale)


def peak(x, y, height, colour, cap):
    return at(x, y, flat("M-70 0L0 -60L70 0Z", colour) + flat("M0 -60L70 0H14Z", INK, 0.14)
              + flat("M0 -60L26 -38L12 -41L4 -32L-8 -41L-26 -38Z", cap), height / 60)


def floodlight(x, top, foot, is_lit=False):
    lamps = flat("".join(oval(x + dx, top + dy, 2.1) for dx in (-6, 0, 6) for dy in (-3, 3)), CREAM)
    return ((glow(x, top, 34) if is_lit else "") + rope(f"M{x} {top}V{foot}", SILVER, 2, 1.2)
            + shape(box(x - 11, top - 7, 22, 14, 2), WHITE if is_lit else NAVY, EDGE) + lamps)


def pennant(x, y, colour):
    return line(f"M{x} {y}v-17", INK, 1.3) + shape(f"M{x} {y - 17}l12 4l-12 4Z", colour, 1.1)


def fireworks(x, y, radius, colour):
    sparks = "".join("M{} {}L{} {}".format(*polar(0.45 * radius, a), *polar(radius, a)) for a in range(0, 360, 30))
    return at(x, y, line(sparks, colour, 1.8))


def pitch(far=112, near=166, far_half=70, near_half=112, grass="#4cc653"):
    def spot(along, across):
        """`along` runs from -1 to 1, goal to goal; `across` from 0 on the far side to 1 on the near one."""
        depth = across * (0.7 + 0.3 * across)
        return 140 + along * (far_half + (near_half - far_half) * depth), far + (near - far) * depth

    def area(left, right, back=0, front=1):
        return polygon([spot(left, back), spot(right, back), spot(right, front), spot(left, front)])

    def goal(side):
        (x1, y1), (x2, y2) = spot(side, 0.4), spot(side, 0.62)
        net = polygon([(x1, y1 - 9), (x1 + 7 * side, y1), (x2 + 8 * side, y2), (x2, y2 - 11)])
        return flat(net, WHITE, 0.55) + rope(f"M{x1} {y1}v-9L{x2} {y2 - 11}v11", WHITE, 1.4, 0.7)

    circle = polygon(spot(x / 500, 0.5 + y / 560) for x, y in (polar(100, a) for a in range(0, 360, 15)))
    marks = area(-1, 0) + area(0, 1) + circle + area(-1, -0.7, 0.22, 0.78) + area(0.7, 1, 0.22, 0.78)
    return (shape(area(-1.1, 1.1, -0.1, 1.06), dark(grass, 0.08), 1)
            + flat("".join(area(i / 5, (i + 1) / 5) for i in range(-5, 5, 2)), light(grass, 0.14))
            + line(marks, WHITE, 1.2) + goal(-1) + goal(1))


def crowd(places, colours):
    dice = Random(1)
    return "".join(flat(oval(x, y + 1.6, 1.8, 1.5), dice.choice(colours)) + flat(oval(x, y - 0.6, 1.1), "#ffdab8")
                   for x, y in places if dice.random() < 0.85)


def bleachers(left, right, foot, rows, colour, roof=None):
    top = foot - 6 * rows
    seats = shape(polygon([(left + 4, top), (right - 4, top), (right, foot), (left, foot)]), dark(colour), EDGE)
    people = crowd([(x + row % 2 * 2, top + 3 + 5.5 * row) for row in range(rows) for x in range(left + 7, right - 7, 5)],
                   [colour, WHITE, GOLD])
    cover = (line(f"M{left + 5} {top}v-9M{right - 5} {top}v-9M140 {top}v-9", INK, EDGE)
             + shape(polygon([(left + 8, top - 18), (right - 8, top - 18), (right + 4, top - 8), (left - 4, top - 8)]),
                     shaded(roof), EDGE)) if roof else ""
    return seats + people + shape(box(left, foot - 2, right - left, 5), WHITE, 1.2) + cover


def rim(angle, level):
    """A point of the bowl: 0 degrees lies opposite, and each level is a row further up."""
    x, y = math.sin(math.radians(angle)), -math.cos(math.radians(angle))
    return 140 + x * (128 + 4.5 * level), 150 - 2.2 * level + y * (46 + 2.6 * level)


def ring(low, high):
    angles = range(-110, 111, 5)
    return polygon([rim(a, low) for a in angles] + [rim(a, high) for a in reversed(angles)])


def bowl(rows, colour, fans, roof=None, floor="#d9734a"):
    seats = [rim(a + row % 2, row + 0.9) for row in range(1, rows) for a in range(-100, 101, 2) if a % 24]
    boards = "".join(flat(polygon([rim(a, 0), rim(a + 12, 0), rim(a + 12, 1), rim(a, 1)]), [WHITE, colour, GOLD][a // 12 % 3])
                     for a in range(-108, 108, 12))
    ribs = line("".join("M{} {}L{} {}".format(*rim(a, rows + 0.6), *rim(a, rows + 3)) for a in range(-96, 97, 12)), INK, 1, 0.5)
    cover = (shape(ring(rows + 0.6, rows + 3), shaded(roof), EDGE)
             + ribs if roof else shape(ring(rows + 0.4, rows + 1.1), WHITE, 1.2))
    return (flat(oval(140, 156, 170, 58), floor) + line(oval(140, 150, 122, 42) + oval(140, 150, 116, 39), WHITE, 0.6, 0.6)
            + shape(ring(0, rows + 0.6), fade(dark(colour, 0.65), dark(colour, 0.3)), EDGE) + crowd(seats, fans) + boards
            + line(ring(0, 1), INK, 1) + cover + pitch(121, 168, 64, 98))


def scoreboard(y):
    return (line(f"M126 {y}v26M154 {y}v26", INK, 3) + shape(box(114, y - 10, 52, 24, 3), SILVER, EDGE)
            + flat(box(117, y - 7, 46, 18, 2), INK)
            + text(140, y + 1.5, "2 - 1", 13, GOLD, 0))


def sea(y):
    crests = "".join(f"M{x + 13 * row % 40} {y + 6 + 8 * row}q4 -3 8 0t8 0" for row in range(4) for x in range(0, WIDTH, 46))
    waves = line(crests, WHITE, 1, 0.7)
    return flat(box(0, y, WIDTH, 70), fade("#1876dd", "#4fe0e0")) + waves


def riverside():
    struts = [(12, 11), (25, 15), (38, 11)]
    arches = "".join(f"M{x} 66q25 -30 50 0" + "".join(f"M{x + dx} 66v{-h}" for dx, h in struts) for x in (120, 170, 220))
    return (sky(DAY) + cloud(50, 26) + cloud(214, 20, 0.8) + town(66, "#a9c8ee", WHITE, 26) + land(66, "#8fd65c")
            + flat("M0 84Q120 68 280 72V92Q130 88 0 104Z", fade(SKY, BLUE))
            + line("M30 90h20M96 82h26M200 84h22", WHITE, 1.2, 0.8)
            + shape("M118 68h5v12h-5ZM168 68h5v16h-5ZM218 68h5v16h-5ZM266 68h5v16h-5Z", SILVER, 1)
            + line(arches, RED, 2) + flat("M70 78Q96 60 122 66V80Z", "#6fc455") + rope("M112 67H284", RED, 2.5, 1)
            + pitch(grass="#d8ad6a") + tree(18, 126) + tree(262, 122, 0.8))


def forest():
    far = "".join(fir(x, 82 + x % 7, 0.9, "#63c08a") for x in range(0, 290, 22))
    beams = flat("M40 0H62L130 150H84ZM84 0H94L176 150H152Z", CREAM, 0.25)
    return (sky(DAY) + cloud(200, 22) + hills(62, "#9adbb4") + land(80, "#5fbf5a") + far
            + "".join(fir(x, 104, 1.1) for x in (8, 38, 66, 214, 244, 272))
            + bleachers(88, 192, 103, 2, GREEN, BROWN) + pitch() + fir(8, 160, 1.5) + fir(274, 156, 1.4) + beams)


def sakura():
    blossom = "#ffa9c6"
    return (sky(fade(SKY, "#ffe6f0", "#ffe6f0")) + peak(190, 84, 62, "#9db4ea", WHITE) + cloud(60, 26) + land(82, "#8fd65c")
            + "".join(tree(x, 96 + x % 5, 1.05, blossom) for x in (14, 48, 84, 124, 160, 200, 236, 268))
            + bleachers(74, 206, 104, 3, PINK) + pitch() + tree(8, 162, 1.6, blossom) + tree(274, 158, 1.5, blossom)
            + specks(46, HEIGHT, "#ffd9e6", 1.8))


def beach():
    boat = shape("M-10 0H10L6 4H-6Z", RED, 1) + shape("M0 -18L9 -2H0ZM-2 -14V-2H-9Z", WHITE, 1)
    parasol = line("M0 0V-18", INK, 1.4) + shape("M-14 -14Q0 -32 14 -14Z", RED, 1.3) + flat("M-5 -14.5Q0 -30 5 -14.5Z", WHITE)
    return (sky(DAY) + glow(226, 24, 40) + flat(oval(226, 24, 12), CREAM) + cloud(70, 40, 1.2) + sea(52) + at(170, 62, boat)
            + flat("M0 92Q70 80 140 88T280 84V180H0Z", WHITE)
            + flat("M0 96Q70 84 140 92T280 88V180H0Z", fade("#ffeab0", "#f5cf7e"))
            + bleachers(84, 196, 104, 3, TEAL) + pitch() + at(232, 110, parasol) + palm(48, 108) + palm(8, 150, 1.6)
            + palm(258, 132, 1.35))


def aoba():
    return (sky(DAY) + cloud(78, 22) + cloud(196, 28, 0.8) + hills(66, "#8fd6a0")
            + "".join(tree(x, 84 + abs(x - 140) // 6, 0.9) for x in range(4, 290, 30))
            + floodlight(34, 36, 110) + floodlight(246, 36, 110) + scoreboard(48) + bowl(5, BLUE, [BLUE, SKY, WHITE]))


def harbour():
    lighthouse = (shape("M-7 0L-4 -34H4L7 0Z", WHITE, 1.3) + flat("M-5 -22H5L6 -13H-6Z", RED)
                  + shape(box(-4, -41, 8, 7), GOLD, 1.3) + shape("M-6 -41L0 -47L6 -41Z", RED, 1.3))
    ship = (shape(box(-2, -20, 7, 9), RED, 1.2) + shape(box(-18, -12, 34, 8, 2), WHITE, 1.2)
            + shape("M-30 -5H28L22 4H-23Z", NAVY, 1.2))
    crane = (rope("M0 0V-40M12 0V-40M-22 -36H26M0 -20H12M0 -48L-20 -36M0 -48L24 -36M0 -48V-40", ORANGE, 1.6, 0.8)
             + line("M-16 -36v12", INK, 1))
    return (sky(DAY) + cloud(120, 20) + town(48, "#a9c8ee", WHITE, 20) + sea(48) + at(150, 58, ship)
            + at(252, 84, lighthouse, 1.3) + at(28, 82, crane, 1.2)
            + line("M196 20q4 -4 7 0q3 -4 7 0M76 30q3 -3 6 0q3 -3 6 0", WHITE, 1.5)
            + bowl(5, NAVY, [WHITE, SKY, WHITE], WHITE, "#4f8fe0"))


def snow():
    return (sky(fade("#5f8fe0", "#dcebff", "#dcebff")) + peak(40, 96, 74, "#8aa5dc", WHITE)
            + peak(240, 96, 70, "#8aa5dc", WHITE) + peak(140, 92, 84, "#a5bce8", WHITE)
            + land(88, WHITE) + "".join(fir(x, y, 0.9, "#2f8f78", WHITE) for x,
                                        y in [(8, 100), (30, 90), (54, 84), (226, 84), (250, 90), (272, 100)])
            + bowl(5, NAVY, [SKY, WHITE, RED], WHITE, "#eef5ff") + specks(70, HEIGHT, WHITE, 1.7))


def sunrise():
    cables = line("".join(f"M{x} {y}L{x} 80" for x,
                          y in [(50, 55), (80, 35), (110, 25), (170, 25), (200, 35), (230, 55)]), WHITE, 0.9)
    return (sky(fade(PINK, ORANGE, GOLD, GOLD)) + at(140, 62, rays(16, 0.2)) + glow(140, 58, 70)
            + flat(oval(140, 60, 27), fade(WHITE, CREAM))
            + cloud(36, 30, 1, CREAM) + cloud(246, 22, 0.8, CREAM) + hills(92, "#d9587a") + cables
            + rope("M10 104Q140 -60 270 104", WHITE, 4, EDGE)
            + bowl(6, RED, [RED, GOLD, WHITE], RED))


def moon():
    return (sky(NIGHT) + specks(50, 70, WHITE, 1.1) + glow(176, 32, 46, 0.6) + flat(oval(176, 32, 22), "#fff0a0")
            + flat(oval(168, 26, 5) + oval(184, 40, 4) + oval(185, 24, 2.5), GOLD, 0.5) + cloud(146, 48, 0.9, "#6a6fc0")
            + town(96, "#1d2a6b", GOLD, 46)
            + floodlight(28, 34, 100, True) + floodlight(252, 34, 100, True)
            + bowl(7, PURPLE, [PURPLE, GOLD, WHITE], None, "#4a4aa8") + glow(140, 140, 70, 0.25))


def volcano():
    def torch(x, y):
        return glow(x, y - 16, 18, 0.6) + at(x, y, shape("M0 -28Q10 -16 6 -10H-6Q-10 -16 0 -28Z", fade(GOLD, RED), 1.2)
                                             + shape("M-8 -11H8L3 -4V4H-3V-4Z", SILVER, 1.3))

    arches = "".join(at(*rim(a, 7.9), flat("M-3 0V-6A3 3 0 0 1 3 -6V0Z", "#5a2440")) for a in range(-64, 65, 5))
    return (sky(fade("#4a1d4f", "#d9404a", ORANGE, ORANGE)) + glow(140, 20, 50, 0.6) + cloud(172, 10, 1, "#7a4a6a")
            + shape("M20 100L118 22Q140 28 162 22L260 100Z", "#6a3350", EDGE)
            + flat("M118 22Q140 28 162 22L176 36L162 33L158 50L146 35L136 54L128 34L106 42Z", fade(GOLD, RED))
            + specks(24, 60, GOLD, 1.5)
            + bowl(7, RED, [RED, ORANGE, GOLD], None, "#b9683f") + shape(ring(7.6, 10.6), shaded("#e0a86a"), EDGE)
            + arches + torch(30, 76) + torch(250, 76))


def dome():
    girders = line("".join(f"M140 -30Q{140 + 0.9 * dx} -10 {140 + dx} 100" for dx in range(-180, 181, 40))
                   + "M0 30Q140 -10 280 30M0 62Q140 10 280 62", SKY, 1.2, 0.55)
    beams = "".join(flat(f"M{x} 22L{to - 26} 150H{to + 26}Z", CREAM, 0.2)
                    + glow(x, 22, 15, 1) for x, to in [(30, 100), (78, 120), (202, 160), (250, 180)])
    screen = (line("M122 0V14M158 0V14", SILVER, 1.5) + shape(box(108, 12, 64, 34, 4), SILVER, EDGE)
              + flat(box(111, 15, 58, 28, 2), fade(PURPLE, BLUE)))
    return (sky(fade("#0f1747", NAVY, NAVY)) + girders + bowl(10, NAVY, [GOLD, WHITE, GOLD], None, "#34406f")
            + flat(ring(5.2, 6), GOLD)
            + beams + screen + at(140, 29, shape("M14 -50L-30 10H-5L-15 50L31 -13H6Z", GOLD, 4), 0.26, 14))


def royal():
    def tower(x, top, half):
        return (shape(box(x - half, top, 2 * half, 70), shaded(CREAM), EDGE) + pennant(x, top - 1.7 * half + 3, RED)
                + shape(f"M{x - half - 3} {top}Q{x - half} {top - half} {x} {top - 1.7 * half}Q{x + half} {top - half} {x + half + 3} {top}Z", shaded(GOLD), EDGE)
                + flat(f"M{x - 2.5} {top + 13}v-6a2.5 2.5 0 0 1 5 0v6Z", NAVY))

    return (sky(DUSK) + fireworks(62, 22, 17, GOLD) + fireworks(220, 18, 14, WHITE) + fireworks(250, 36, 9, SKY)
            + shape(box(96, 48, 88, 40), CREAM, EDGE)
            + tower(22, 62, 10) + tower(258, 62, 10) + tower(100, 42, 8) + tower(180, 42, 8) + tower(140, 38, 15)
            + bowl(8, PURPLE, [GOLD, WHITE, ORANGE], None, "#b3304f") + shape(ring(8.4, 9.6), GOLD, EDGE)
            + shape(ring(4.3, 5), GOLD, 0.8) + specks(30, 120, GOLD, 1.3))


GROUNDS = {ground.__name__: ground for ground in
           [riverside, forest, sakura, beach, aoba, harbour, snow, sunrise, moon, volcano, dome, royal]}
