"""The secretary's office, its signboard, the signs on the buttons of its menus, and the pictures beside its forms."""
from art import *
from club_rooms import EDGE, OWN, PALE_WOOD, WOOD, mug, planks, plant, shadow, wall, window
from people import supporter
from signs import CONE, GEAR, PENCIL, PLANE, SHIELD, SHIRT, WHISTLE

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
    """The part of the room that is also seen beside every page."""
    return wall(MOOD) + planks() + at(1014, 428, bookcase())


def furniture():
    """Things that pages would cover by half. They are only shown with the room's own menu."""
    carpet = (shape("M400 498H890L950 612H340Z", "#d95a62", EDGE) + line("M407 508H883L933 602H357Z", GOLD, 3))
    sunlight = flat("M590 412H690L650 480H520ZM702 412H802L790 480H664Z", MOOD.sun, 0.45)
    return (sunlight + at(690, 62, window(MOOD), 1.1) + at(462, 92, clock()) + at(462, 426, cabinet()) + at(60, 470, plant(), 1.1)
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
    return {"Players": form, "Captain": armband, "Abroad": PLANE, "Transfer": case, "Settings": GEAR, "Emblem": SHIELD,
            "Name": PENCIL, "Stadium": bowl, "Kit": SHIRT, "Coach": WHISTLE, "Search": glass}


def picture(sky, far, near):
    """280 x 334 around its middle: `far` stands behind the lawn, `near` on it."""
    frame = box(-140, -167, 280, 334, 18)
    lawn = "M-140 62Q0 40 140 62V149q0 18 -18 18H-122q-18 0 -18 -18Z"
    return flat(frame, fade(sky, WHITE)) + far + flat(lawn, shaded(GREEN)) + near + line(frame, INK, 3)


def cloud(x, y, scale):
    return at(x, y, flat("M-44 14a14 14 0 0 1 2 -28a22 22 0 0 1 40 -10a18 18 0 0 1 30 12a13 13 0 0 1 8 26Z", WHITE), scale)


def leaving(sign):
    arrow = shape("M-34 -15H26L44 0L26 15H-34Z", PALE_WOOD, 3)
    post = (shape(box(-5, -150, 10, 150, 3), WOOD, 3) + at(4, -126, arrow + line("M-20 0H18", BROWN, 4), turn=-6)
            + at(-4, -88, mirrored(arrow) + line("M-18 0H20", BROWN, 4), turn=5))
    road = flat("M-4 51H22Q20 100 96 166H-104Q-4 110 -4 51Z", CREAM)
    return picture(SKY, cloud(-74, -118, 1) + at(76, -116, sign["Abroad"], 0.6) + cloud(20, -52, 0.6),
                   road + at(86, 108, post) + at(-50, 146, supporter(6, BLUE), 1.02) + at(26, 122, sign["Transfer"], 0.74))


def naming(sign):
    cloth = shape("M-112 -50Q0 -34 112 -50V30Q0 48 -112 30Z", shaded(BLUE)) + line("M-110 -36Q0 -20 110 -36M-110 17Q0 34 110 17", WHITE, 4)
    letters = "".join(shape(box(x, -16, 28, 28, 6), WHITE, 2.5) for x in (-38, -2, 34))
    poles = both_sides(rope("M114 -128V72", SILVER, 6, 3) + shape(oval(114, -132, 8), GOLD, 3))
    return picture(light(GOLD), poles + at(0, -70, cloth + at(-76, -2, sign["Emblem"], 0.42) + letters) + at(84, -92, sign["Name"], 0.56),
                   at(-56, 150, supporter(2, BLUE), 0.82) + at(52, 150, supporter(5, BLUE), 0.82))


def coaching(sign):
    plan = (line(oval(-44, 26, 8) + oval(6, 32, 8) + "M-50 -34l14 14m0 -14l-14 14M-30 18Q0 -34 42 -26m-10 -11l10 11l-13 7", WHITE, 4))
    easel = (both_sides(rope("M40 40L58 176", WOOD, 8, 3)) + shape(box(-84, -64, 168, 126, 10), PALE_WOOD)
             + shape(box(-74, -54, 148, 106, 5), "#2f9068", 2.5) + plan)
    cap = shape("M-40 -14Q-38 -54 0 -54T40 -14Z", shaded(RED)) + shape("M-42 -16H56q8 10 -6 12H-42Z", RED)
    return picture(light(ORANGE), "", at(40, -76, easel) + at(-66, 148, supporter(0, RED) + at(0, -141, cap) + at(2, -74, sign["Coach"], 0.3), 1.02)
                   + ball(56, 130, 20) + at(106, 124, CONE, 0.44))


def symbols():
    return {"GroundOffice": office(), "GroundOfficeFurniture": furniture(), "GroundOfficeSignboard": signboard(),
            "GroundOfficeLeaving": leaving(signs()), "GroundOfficeNaming": naming(signs()), "GroundOfficeCoaching": coaching(signs()),
            **{"GroundOffice" + name: at(0, 0, sign, 0.76) for name, sign in signs().items()}}
