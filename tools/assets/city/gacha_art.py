"""The gacha town's arcade, its attendant, and the parts of its machines and capsules."""
from art import *
from shop_art import SKIN
from signs import CARD, CROWN, GEAR, GEM, STAR

COLOURS = [RED, GOLD, SKY, GREEN, PINK, ORANGE, PURPLE]
LOOKS = {"Skill": (BLUE, CARD), "Normal": (RED, STAR), "Premium": ("#f5b411", CROWN), "Avility": (PURPLE, GEM), "Material": (TEAL, GEAR)}
HAIR = "#d9622b"


def lid(colour):
    return shape("M-30 0A30 30 0 0 1 30 0Z", shaded(colour), 3) + line("M-20 -11Q-16 -20 -7 -22", WHITE, 3.5)


def cup():
    return shape("M-30 0A30 30 0 0 0 30 0Z", fade(WHITE, SILVER), 3) + shape(box(-32, -3, 64, 7, 3), WHITE, 2.5)


def capsule(x, y, colour, scale=1, turn=0):
    return at(x, y, lid(colour) + cup(), scale, turn)


def heap():
    """The capsules, around the middle of the globe."""
    places = [(-46, -34), (14, -42), (66, -20), (-80, 14), (-22, 8), (36, 14), (82, 30), (-58, 60), (0, 68), (52, 66)]
    return "".join(capsule(x, y, COLOURS[i % 7], 0.95, i * 67 % 140 - 70) for i, (x, y) in enumerate(places))


def globe():
    return shape(oval(0, 0, 122, 116), fade("#f2fcff", "#a5e2ff"), 5)


def gleam():
    return line("M-96 -34Q-84 -76 -44 -92", WHITE, 11, 0.9) + flat(oval(-100, -8, 6), WHITE)


def case(colour, sign):
    """Stands on (0, 0); the globe lies around (0, -280), the handle around (0, -120)."""
    cap = shape(oval(0, -416, 15), shaded(GOLD)) + shape("M-68 -374Q-56 -408 0 -408T68 -374Z", shaded(colour), 5)
    body = (shape("M-92 -180H92L112 -20H-112Z", shaded(colour), 5) + flat("M70 -177H90L109 -22H84Z", INK, 0.16) + line("M-82 -156L-86 -126", WHITE, 6, 0.6)
            + shape(box(-104, -198, 208, 26, 12), shaded(WHITE), 5) + shape(box(-124, -26, 248, 26, 10), dark(colour), 5))
    slot = shape(box(52, -150, 28, 46, 7), SILVER, 3) + line("M66 -139v24", INK, 6)
    return cap + body + slot + shape("M-34 -26V-48Q-34 -72 0 -72T34 -48V-26Z", NAVY) + at(-70, -64, sign, 0.5, -8)


def handle():
    return shape(oval(0, 0, 39), shaded(SILVER)) + shape(box(-44, -11, 88, 22, 11), shaded(WHITE)) + shape(oval(0, 0, 7), GOLD, 3)


def arcade():
    tent = "".join(f"M{x} 0h71V470H{x}Z" for x in range(0, 1136, 142))
    tiles = "".join(polygon([(max(0, min(1136, 568 + (i + di) * (70 + (y - 470) * 0.4))), y) for di, y in ((0, top), (1, top), (1, low), (0, low))])
                    for row, (top, low) in enumerate(((470, 508), (508, 564), (564, 640))) for i in range(-9, 9) if (i + row) % 2)
    wires = "".join(f"M{x} 20q142 90 284 0" for x in range(0, 1136, 284))
    bulbs = "".join(glow(x, y, 24) + shape(oval(x, y, 8), light(COLOURS[i % 7]), 2.5)
                    for i, x in enumerate(range(35, 1136, 71)) for y in [26 + round(180 * (x % 284) / 284 * (1 - x % 284 / 284))])
    return (flat("M0 0h1136V470H0Z", fade("#4a3aa8", "#b779dd", "#ffc2d6")) + flat(tent, WHITE, 0.1) + flat("M0 0h1136V470H0Z", "#c58be0", 0.42)
            + flat("M0 470h1136V640H0Z", fade("#ffe9c4", "#f7c98b")) + flat(tiles, PINK, 0.35) + flat("M0 466h1136v5H0Z", INK) + at(1, 0, line(wires, INK, 3), 0.997) + bulbs)


def spotlight():
    stars = "".join(at(40 + i * 277 % 1060, 30 + i * 131 % 430, flat(star(6 + i % 4 * 3, 4, 0.3), WHITE, 0.6)) for i in range(26))
    return (flat("M0 0h1136V640H0Z", fade("#1d1a5e", "#5b3bb5", "#a45cd0")) + stars + flat("M0 540h1136V640H0Z", fade("#3a2784", "#241a5e"))
            + flat("M470 0H666L880 580H256Z", WHITE, 0.1) + flat("M520 0H616L780 580H356Z", WHITE, 0.1) + flat(oval(568, 580, 312, 36), "#ffe9a8", 0.5))


def attendant(glad=False):
    """Stands on (0, 0) and holds a capsule up. When he is glad, he has both arms up."""
    legs = both_sides(rope("M16 -100V-24", NAVY, 22, 4.5) + shape("M3 -22H28Q46 -14 42 0H3Z", WHITE, 4.5))
    arms = (rope("M28 -164L62 -150L82 -176", WHITE, 17, 4.5) + capsule(90, -214, SKY, 0.8, 15) + shape(oval(86, -184, 13), SKIN, 4.5)
            + rope("M-28 -164L-58 -136L-36 -112", WHITE, 17, 4.5))
    if glad:
        arms = capsule(88, -252, SKY, 0.8, 15) + both_sides(rope("M28 -164L68 -166L82 -212", WHITE, 17, 4.5) + shape(oval(84, -222, 13), SKIN, 4.5))
    vest = (shape("M-28 -180Q0 -188 28 -180L33 -98H-33Z", WHITE, 4.5) + both_sides(shape("M14 -182L29 -179L35 -96L14 -88L0 -100V-142Z", shaded(RED), 4))
            + flat(oval(7, -128, 3.5) + oval(7, -112, 3.5), GOLD) + at(0, -171, both_sides(shape("M0 0L18 -9V9Z", GOLD, 3))))
    head = (both_sides(shape(oval(57, -226, 10), SKIN)) + shape(oval(0, -238, 57, 56), SKIN, 4.5) + flat(oval(-36, -207, 9, 5.5) + oval(38, -207, 9, 5.5), "#ffa78f")
            + shape("M-58 -232L-72 -250L-62 -256Q-60 -304 0 -304T62 -256L72 -250L58 -232L46 -258L30 -248L18 -264L0 -250L-14 -266L-32 -248L-46 -258Z", shaded(HAIR), 4.5))
    hat = at(-6, -290, shape("M-38 0L-44 -62Q0 -74 44 -62L38 0Z", shaded(PURPLE), 4.5) + shape("M-40 -22H40L38 0H-38Z", GOLD, 3.5)
             + shape(box(-62, -4, 124, 15, 7), shaded(PURPLE), 4.5) + at(0, -44, flat(star(14), WHITE)), turn=-7)
    return flat(oval(0, 0, 62, 10), INK, 0.22) + legs + arms + vest + head + hat


def confetti(count, radius):
    bits = (shape(star(15), GOLD, 2), flat(box(-9, -5, 18, 10), PINK), flat(oval(0, 0, 7), SKY), flat(box(-9, -5, 18, 10), "#8be86f"), flat(star(14, 4, 0.3), WHITE))
    return "".join(at(*polar(radius * (0.6 + i * 7 % 5 / 10), 360 * i / count), bits[i * 3 % 5 if i % 4 else 0], turn=i * 50) for i in range(count))


def symbols():
    cases = {f"CityGachaCase{name}": case(*look) for name, look in LOOKS.items()}
    return {"CityGachaArcade": arcade(), "CityGachaSpotlight": spotlight(), "CityGachaAttendantArt": attendant(), "CityGachaAttendantGlad": attendant(glad=True), **cases,
            "CityGachaGlobe": globe(), "CityGachaHeap": heap(), "CityGachaGleam": gleam(), "CityGachaHandle": handle(),
            "CityGachaLid": at(0, 0, lid(GOLD), 4) + at(14, -58, shape(star(30), WHITE, 7)), "CityGachaCup": at(0, 0, cup(), 4), "CityGachaGlow": glow(0, 0, 200, 1),
            "CityGachaOne": capsule(0, 0, SKY, 1.7, -15) + sparkle(-66, -36, 14) + sparkle(66, 30, 11),
            "CityGachaTen": "".join(capsule(42 * i - 21 * (3 - row), 44 - 30 * row, COLOURS[(i + 3 * row) % 7], 0.72, 40 * i - 50) for row in (3, 2, 1, 0) for i in range(4 - row)),
            "CityGachaConfetti": confetti(26, 260)}
