"""The stadium's gate on a festive morning."""
from art import *
from people import supporter

COLOURS = [RED, GOLD, BLUE, GREEN, PINK, ORANGE]
DEFS = ('<defs><linearGradient id="startSky" x2="0" y2="1"><stop offset="0" stop-color="#2f9df6"/><stop offset="0.55" stop-color="#a5e2ff"/>'
        '<stop offset="1" stop-color="#fff1c4"/></linearGradient><linearGradient id="startPlaza" x2="0" y2="1">'
        '<stop offset="0" stop-color="#ffeec6"/><stop offset="1" stop-color="#f0bd7e"/></linearGradient></defs>')


def sky():
    cloud = flat("M0 0A30 30 0 0 1 8 -58A44 44 0 0 1 88 -78A34 34 0 0 1 146 -52A27 27 0 0 1 150 0Z", WHITE)
    beams = "".join(polygon([(568, 400), (x, 0), (x + 62, 0)]) for x in range(0, 1075, 134))
    return (flat(box(0, 0, 1136, 410), "url(#startSky)") + flat(beams, WHITE, 0.14)
            + at(36, 150, cloud, 0.85) + at(970, 170, cloud, 0.8) + at(800, 76, cloud, 0.5))


def stadium():
    def rise(x):
        return 44 * (1 - ((x - 568) / 478) ** 2)

    mast = at(408, 0, rope("M0 190V92", SILVER, 8) + shape(box(-40, 52, 80, 52, 8), NAVY)
              + flat("".join(oval(x, y, 8) for x in (-22, 0, 22) for y in (67, 89)), CREAM))
    flags = "".join(at(x, 176 - rise(x), line("M0 0V-52") + shape("M0 -52Q18 -58 36 -42Q18 -34 0 -30Z", colour, 3))
                    for x, colour in zip((250, 330, 410, 726, 806, 886), COLOURS))
    windows = "".join(box(x - 20, round(238 - rise(x)), 40, 40, 8) for x in range(136, 1001, 54))
    doors = "".join(f"M{x - 26} 400V338a26 26 0 0 1 52 0V400Z" for x in (160, 250, 340, 796, 886, 976))
    return (at(568, 0, both_sides(mast)) + flags + shape("M90 400V200Q568 112 1046 200V400Z", "#f4f8ff")
            + shape(windows, SKY, 3) + shape("M90 290Q568 222 1046 290V306Q568 238 90 306Z", RED, 3) + shape(doors, "#4a78d6")
            + shape("M66 178Q568 86 1070 178L1052 218Q568 130 84 218Z", BLUE) + line("M96 186Q568 100 1040 186", light(BLUE), 6))


def portal():
    """The portal, through which the pitch is seen."""
    crowd = "".join(flat("".join(oval(x + row * 7, 296 + row * 15, 4.5) for x in range(-84 + 14 * i, 72, 42)), colour)
                    for i, colour in enumerate((WHITE, GOLD, PINK)) for row in range(3))
    opening = "M-96 404V290Q-96 232 0 232T96 290V404Z"
    return at(568, 0, shape("M-150 404V190Q0 96 150 190V404Z", GOLD) + flat("M-148 402V191L-128 180V402ZM148 402V191L128 180V402Z", ORANGE, 0.55)
              + flat(opening, "#c8efff") + flat(box(-96, 284, 192, 56), NAVY) + crowd + flat(box(-96, 338, 192, 66), "#5fd068")
              + flat("M-96 350H96V362H-96ZM-96 378H96V394H-96Z", "#7fe083") + line("M-30 348V318H30V348M-62 348L-80 370H80L62 348", WHITE, 3)
              + line(opening, INK, 5)
              + both_sides(shape("M150 164H206L188 190L206 216H150Z", dark(RED, 0.2))) + shape("M-172 150Q0 126 172 150V206Q0 182 -172 206Z", RED))


def plaza():
    joints = "".join(f"M{568 + 62 * i} 402L{568 + 112 * i} 640" for i in range(-5, 6)) + "M0 440H1136M0 492H1136M0 560H1136"
    tree = rope("M0 0V-60", BROWN, 12) + shape("M-38 -52a30 30 0 0 1 -6 -56a44 44 0 0 1 88 0a30 30 0 0 1 -6 56Z", GREEN) + line("M-24 -116q10 -20 30 -18", light(GREEN), 7)
    bed = shape("M0 0a22 22 0 0 1 20 -30a26 26 0 0 1 46 -4a26 26 0 0 1 46 4a22 22 0 0 1 20 30Z", GREEN) + "".join(
        flat(oval(x, y, 5), colour) for (x, y), colour in zip(((22, -14), (44, -28), (66, -14), (88, -28), (110, -14)), (WHITE, GOLD, PINK) * 2))
    return (flat(box(0, 400, 1136, 240), "url(#startPlaza)") + line(joints, "#d99a55", 2, 0.45) + line("M2 400H1134")
            + flat("M472 402H664L790 640H346Z", RED) + line("M484 406L372 636M652 406L764 636", GOLD, 5)
            + at(568, 420, both_sides(at(506, 0, tree) + at(160, -4, bed))))


def balloons(first):
    places = ((-34, -150), (34, -156), (0, -196))
    return line("".join(f"M0 0L{x} {y + 30}" for x, y in places), INK, 2) + "".join(
        at(x, y, shape(oval(0, 0, 27, 32), COLOURS[(first + i) % 6]) + line("M-15 -8q2 -12 12 -15", WHITE, 5, 0.7)) for i, (x, y) in enumerate(places))


def symbols():
    return {"StartBackGround": sky() + stadium() + plaza() + portal(),
            "StartBalloons1": balloons(0), "StartBalloons2": balloons(3),
            "StartSupporter1": supporter(0, BLUE, scarf=True), "StartSupporter2": supporter(3, RED),
            "StartSupporter3": supporter(4, GREEN), "StartSupporter4": supporter(7, ORANGE, scarf=True)}
