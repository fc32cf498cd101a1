"""The secretary's office, its signboard, and the signs on the buttons of its menus."""
from art import *
from club_rooms import EDGE, OWN, PALE_WOOD, WOOD, mug, planks, plant, shadow, wall, window
from signs import GEAR, PENCIL, PLANE, SHIELD, SHIRT, WHISTLE

MOOD = OWN._replace(wall="#e3f1ff", stripe="#cfe4fb", panel="#a8642f", cloth="#35b5a0")
COVERS = [RED, BLUE, GOLD, GREEN, PURPLE, ORANGE, TEAL]


def binders(x, count, first):
    return "".join(shape(box(x + 23 * i, -58, 22, 58, 3), shaded(COVERS[(first + i) % 7]), 2.5)
                   + flat(box(x + 23 * i + 6, -50, 10, 20, 2) + oval(x + 23 * i + 11, -13, 3.5), WHITE) for i in range(count))


def cup():
    return (both_sides(rope("M14 -46q16 0 12 12q-3 8 -14 8", GOLD, 3, 2)) + shape("M-4 -22H4V-8H-4Z", GOLD, 2.5)
            + shape("M-18 -52H18Q18 -20 0 -20T-18 -52Z", shaded(GOLD), 2.5) + shape(box(-15, -9, 30, 9, 2), WOOD, 2.5))


def bookcase():
    shelves = [binders(-86, 4, 0) + at(52, 0, cup()), ball(-58, -22, 22) + binders(-28, 5, 3), binders(-86, 7, 5)]
    door = shape(box(4, -66, 86, 56, 4), PALE_WOOD, 2.5) + shape(oval(18, -38, 4), GOLD, 2)
    return (shadow(0, 2, 116, 10) + shape(box(-100, -318, 200, 318, 5), shaded(WOOD), EDGE)
            + "".join(at(0, -238 + 80 * i, shape(box(-90, -68, 180, 68, 2), dark(WOOD, 0.45), 2.5) + things) for i, things in enumerate(shelves))
            + both_sides(door) + shape(box(-108, -328, 216, 14, 4), PALE_WOOD, EDGE))


def cabinet():
    drawer = shape(box(-44, 0, 88, 44, 4), shaded(light(SILVER, 0.3)), 2.5) + shape(box(-16, 8, 32, 12, 2), WHITE, 2) + line("M-14 31H14", INK, 4)
    return (shadow(0, 2, 64, 8) + shape(box(-52, -162, 104, 162, 5), SILVER, EDGE)
            + "".join(at(0, -154 + 50 * i, drawer) for i in range(3)) + at(0, -164, plant(), 0.5))


def clock():
    marks = "".join("M{:.1f} {:.1f}L{:.1f} {:.1f}".format(*polar(23, angle), *polar(27, angle)) for angle in range(0, 360, 30))
    return shape(oval(0, 0, 38), shaded(RED), EDGE) + shape(oval(0, 0, 31), WHITE, 2) + line(marks, INK, 2) + line("M-13 -9L0 0L17 -13", INK, 3.5)


def computer():
    bars = "".join(flat(box(-42 + 22 * i, -42 - height, 16, height, 2), COVERS[i]) for i, height in enumerate([18, 30, 24, 46]))
    return (shape("M-9 -30H9L14 -6H-14Z", SILVER, 3) + shape(box(-34, -8, 68, 8, 4), SILVER, 3) + shape(box(-66, -108, 132, 84, 8), NAVY, EDGE)
            + flat(box(-57, -99, 114, 64, 3), fade(SKY, WHITE)) + bars + at(60, -98, shape(box(-11, -11, 22, 22, 2), GOLD, 2), turn=10))


def lamp():
    return (flat("M-46 -84L-92 0H4L-18 -92Z", "#fff6b0", 0.5) + rope("M22 -6L34 -66L-20 -104", SILVER, 5, 2.5) + shape("M2 0Q22 -20 42 0Z", RED, 3)
            + at(-26, -100, shape("M-26 16Q-24 -16 0 -16T26 16Z", shaded(RED), 3), turn=20))


def desk():
    chair = shape(box(-48, -216, 96, 110, 30), shaded(TEAL), EDGE) + line("M-24 -196V-130M0 -200V-130M24 -196V-130", dark(TEAL, 0.25), 3)
    drawer = shape(box(104, 0, 92, 38, 4), PALE_WOOD, 2.5) + rope("M138 19H162", GOLD, 4, 2)
    files = "".join(shape(box(x, -9 * i - 9, 64, 9, 2), colour, 2.5) for i, (x, colour) in enumerate([(0, WHITE), (4, SKY), (-2, WHITE), (3, PINK)]))
    return (shadow(0, 4, 236, 14) + at(20, 0, chair) + shape(box(-110, -104, 220, 84), dark(WOOD, 0.2), EDGE)
            + both_sides(shape(box(94, -104, 112, 104, 5), shaded(WOOD), EDGE) + at(0, -92, drawer) + at(0, -48, drawer))
            + at(0, -62, SHIELD, 0.5) + shape("M-196 -138H196L224 -112H-224Z", shaded(PALE_WOOD), EDGE) + shape(box(-226, -114, 452, 14, 5), WOOD, EDGE)
            + at(-122, -122, computer()) + at(88, -120, files) + mug(-22, -119, PINK) + at(160, -122, lamp(), 0.9))


def office():
    carpet = (shape("M400 486H900L980 612H320Z", "#d95a62", EDGE) + line("M412 496H890L956 602H344Z", GOLD, 3))
    sunlight = flat("M590 412H690L650 480H520ZM702 412H802L790 480H664Z", MOOD.sun, 0.45)
    return (wall(MOOD) + planks() + sunlight + at(690, 62, window(MOOD), 1.1) + at(462, 92, clock())
            + at(462, 426, cabinet()) + at(1014, 428, bookcase()) + at(60, 470, plant(), 1.1)
            + carpet + at(660, 560, desk()))


def signboard():
    screw = shape(oval(168, 0, 5), GOLD, 2)
    return (both_sides(rope("M130 -48V-30", SILVER, 4, 2)) + flat(box(-188, -28, 380, 70, 16), INK, 0.2)
            + shape(box(-190, -35, 380, 70, 16), shaded(WOOD), 4) + line(box(-182, -27, 364, 54, 10), PALE_WOOD, 2.5) + both_sides(screw))


def signs():
    """Each lies around (0, 0), within 50."""
    face = (shape("M-20 14Q-20 -4 0 -4T20 14Z", BLUE, 3) + shape(oval(0, -16, 13), "#ffdab8", 3) + shape("M-13 -17A13 13 0 0 1 13 -17L2 -21Z", BROWN, 2.5))
    form = shape(box(-34, -44, 68, 88, 6), WHITE, 5) + at(0, 2, face) + line("M-20 29H20", SILVER, 5) + shape(box(-15, -50, 30, 13, 4), GOLD, 4)
    case = (rope("M-16 -22V-36H16V-22", WOOD, 5, 3) + shape(box(-44, -24, 88, 62, 9), shaded(ORANGE), 5)
            + line("M-26 -21V35M26 -21V35", CREAM, 6) + shape(star(13), WHITE, 3))
    bowl = (both_sides(line("M36 -8V-34", INK, 5) + shape(box(25, -44, 22, 14, 3), GOLD, 4)) + shape("M-48 0V22Q0 54 48 22V0Z", shaded(SILVER), 5)
            + shape(oval(0, 0, 48, 22), RED, 5) + shape(oval(0, 3, 33, 13), GREEN, 3) + line("M0 -7V13", WHITE, 3))
    armband = shape("M-42 -34Q0 -20 42 -34V26Q0 44 -42 26Z", shaded(GOLD), 5) + line("M13 -7A16 16 0 1 0 13 15", RED, 9)
    glass = rope("M12 12L36 36", WOOD, 12, 4) + shape(oval(-10, -10, 32), GOLD, 5) + shape(oval(-10, -10, 22), fade(WHITE, SKY), 3)
    ticket = shape("M-48 -28H48V-10A10 10 0 0 0 48 10V28H-48V10A10 10 0 0 0 -48 -10Z", shaded(PINK), 5) + line("M22 -20V20", WHITE, 3) + at(-8, 0, shape(star(17), WHITE, 3))
    return {"Ticket": at(0, 0, ticket, turn=-10), "Players": form, "Captain": armband, "Abroad": PLANE, "Transfer": case, "Settings": GEAR, "Emblem": SHIELD,
            "Name": PENCIL, "Stadium": bowl, "Kit": SHIRT, "Coach": WHISTLE, "Search": glass}


def symbols():
    return {"GroundOffice": office(), "GroundOfficeSignboard": signboard(),
            **{"GroundOffice" + name: at(0, 0, sign, 0.76) for name, sign in signs().items()}}
