"""The inside of the ability factory, its girl, its kiln, and the pictures of its departments."""
from art import *
from materials.things import MATERIALS, rainbow
from shop_art import SKIN, display
from signs import BOLT, BOOK, BULB, CROWN, FLAME, GEAR, GEM

BRICK, COPPER, STEEL, HAIR = "#e9a078", "#e08a4a", "#7d8fbd", "#e2603a"
MOUTH = "M-82 112V26A82 82 0 0 1 82 26V112Z"


def bricks(left, top, columns, rows, width, height):
    """The joints of a wall."""
    beds = "".join(f"M{left} {top + row * height}h{columns * width}v3H{left}Z" for row in range(rows))
    heads = "".join(f"M{left + (column + 0.25 + row % 2 / 2) * width:.0f} {top + row * height}h3v{height}h-3Z"
                    for row in range(rows) for column in range(columns))
    return beds + heads


def rivets(points):
    return shape("".join(oval(x, y, 4) for x, y in points), GOLD, 2)


def dial(x, y, radius):
    return at(x, y, shape(oval(0, 0, 30), shaded(GOLD)) + shape(oval(0, 0, 22), WHITE, 3) + line("M-14 7A16 16 0 0 1 -4 -15", GREEN, 5)
              + line("M4 -15A16 16 0 0 1 14 7", RED, 5), radius / 30)


def lamp(x):
    return (glow(x, 112, 96, 0.7) + line(f"M{x} 4V72") + shape(oval(x, 104, 13), CREAM, 3)
            + shape(f"M{x - 38} 104Q{x - 34} 70 {x} 70T{x + 38} 104Z", shaded(TEAL)))


def anvil():
    return (shape("M-70 -26H52V-4Q24 0 24 22L44 38V50H-36V38L-16 22Q-16 4 -34 2Q-62 -2 -70 -26Z", shaded(STEEL), 4.5) + line("M-52 -18H42", WHITE, 4, 0.7))


def hammer():
    return rope("M0 44V-30", "#d9a05a", 9) + shape(box(-28, -52, 56, 32, 7), shaded(SILVER), 4.5) + line("M-18 -44H6", WHITE)


def belt():
    wheels = "".join(oval(x, 462, 9) for x in range(270, 1120, 46))
    goods = "".join(at(300 + 112 * i, 416, MATERIALS[key], 0.58) for i, key in enumerate(["iron", "ember", "gold", "frost", "feather", "stardust", "spark", "silver"]))
    legs = "".join(box(x, 474, 18, 44) for x in range(290, 1120, 196))
    return shape(legs, STEEL, 3) + shape(box(246, 446, 872, 32, 16), NAVY) + shape(wheels, SILVER, 2.5) + goods


def room():
    pipes = rope("M14 36H1122M36 36V470", COPPER, 18) + line("M14 31H1122", light(COPPER), 4)
    collars = shape("".join(box(x, 20, 14, 32, 3) for x in range(250, 1120, 210)) + box(20, 300, 32, 14, 3), shaded(GOLD), 3)
    plates = "".join(f"M0 {y}h1136v3H0Z" for y in (516, 556, 604)) + "".join(polygon([(568 + i * 110, 484), (571 + i * 110, 484), (571 + i * 140, 640), (568 + i * 140, 640)]) for i in range(-4, 5))
    return (flat("M0 0h1136V484H0Z", fade(dark(BRICK, 0.12), light(BRICK, 0.3))) + flat(bricks(0, 0, 16, 11, 71, 44), CREAM, 0.4)
            + at(190, 160, GEAR, 0.6) + at(166, 204, GEAR, 0.38, 20)
            + flat("M0 484h1136V640H0Z", fade("#8fa0cc", "#5a6d9c")) + flat(plates, INK, 0.25) + flat("M0 480h1136v5H0Z", INK)
            + lamp(126) + pipes + collars + dial(36, 170, 28) + line("M36 170l9 -11", INK, 3) + belt())


def girl(glad=False):
    """Stands on (0, 0). Her eyes and her mouth move, and are drawn with the screen. When she is glad, she has both arms up."""
    tail = shape("M-40 -286Q-104 -310 -98 -232Q-96 -200 -78 -180Q-76 -214 -52 -236Z", shaded(HAIR), 4.5) + shape(oval(-54, -274, 10), GOLD)
    legs = both_sides(rope("M16 -90V-34", BLUE, 24, 4.5) + shape(box(2, -42, 30, 13, 4), light(BLUE), 4) + shape("M4 -29H29Q46 -18 42 0H4Z", shaded(BROWN), 4.5))
    arms = (rope("M28 -164L56 -140L72 -164", SKIN, 16, 4.5) + rope("M28 -164L42 -153", GOLD, 20, 4.5) + at(80, -190, hammer(), 0.8, 10) + shape(oval(75, -168, 15), CREAM, 4.5)
            + rope("M-28 -164L-58 -134L-38 -112", SKIN, 16, 4.5) + rope("M-28 -164L-39 -152", GOLD, 20, 4.5) + shape(oval(-38, -110, 12), CREAM, 4.5))
    if glad:
        arms = at(84, -240, hammer(), 0.8, 16) + both_sides(rope("M28 -164L66 -162L80 -208", SKIN, 16, 4.5) + rope("M28 -164L46 -163", GOLD, 20, 4.5) + shape(oval(81, -218, 14), CREAM, 4.5))
    overalls = (shape("M-27 -180Q0 -188 27 -180L31 -118H-31Z", shaded(GOLD), 4.5) + shape("M-19 -156H19L22 -126H31L33 -76H-33L-31 -126H-22Z", shaded(BLUE), 4.5)
                + line("M-15 -156L-19 -179M15 -156L19 -179", BLUE, 7) + rivets([(-13, -150), (13, -150)]) + at(0, -130, GEAR, 0.2)
                + shape(box(-34, -112, 68, 11, 3), BROWN, 3) + shape(box(12, -108, 22, 26, 5), shaded(ORANGE), 3))
    goggles = rope("M-58 -276Q0 -304 58 -276", BROWN, 9, 3.5) + both_sides(shape(oval(23, -293, 21), shaded(GOLD)) + shape(oval(23, -293, 13), fade(WHITE, SKY), 3))
    head = (shape("M-57 -238Q-57 -294 0 -294T57 -238Q57 -182 0 -182T-57 -238Z", SKIN, 4.5) + flat(oval(-36, -207, 9, 5.5) + oval(38, -207, 9, 5.5), "#ffa78f")
            + shape("M-59 -206Q-80 -312 0 -312T59 -206Q48 -226 48 -250L32 -246L24 -264L8 -246L-6 -264L-24 -247L-32 -262L-48 -246Q-48 -226 -59 -206Z", shaded(HAIR), 4.5)
            + line("M30 -200l12 -3", BROWN, 3, 0.6) + goggles)
    return flat(oval(0, 0, 62, 10), INK, 0.25) + tail + legs + arms + overalls + head


def kiln():
    """Around its middle, with the mouth open and dark."""
    dome = "M-170 130V10C-170 -110 -90 -150 0 -150S170 -110 170 10V130Z"
    courses = "M-166 -20H-92M92 -20H166M-170 30H-104M104 30H170M-170 80H-104M104 80H170M-144 -72H-52M52 -72H144M-136 30V80M136 30V80M-118 -72V-20M118 -72V-20M-80 -72V-112M80 -72V-112"
    chimney = shape(box(-34, -214, 68, 80), shaded(STEEL), 5) + shape(box(-46, -230, 92, 24, 8), shaded(GOLD), 5)
    pipes = both_sides(rope("M160 60H196Q212 60 212 44V-40", COPPER, 18, 5) + shape("M196 -40L186 -70H238L228 -40Z", shaded(GOLD), 5))
    return (flat(oval(0, 158, 230, 20), INK, 0.4) + chimney + pipes + flat(dome, fade("#f79a6b", "#d9503c")) + line(courses, dark(RED, 0.35), 3.5, 0.6)
            + line("M-140 -50Q-122 -108 -62 -128", WHITE, 8, 0.5) + line(dome, INK, 6) + line(MOUTH, INK, 42) + line(MOUTH, CREAM, 32)
            + shape(MOUTH, fade("#2a1430", "#8a2a20"), 5) + shape(box(-192, 112, 384, 46, 12), shaded(STEEL), 5)
            + rivets((x, 135) for x in range(-160, 161, 64)) + dial(0, -110, 32))


def kiln_door():
    return (shape(MOUTH, shaded(STEEL), 5) + rivets([(-64, 96), (64, 96), (-64, 30), (64, 30), (-44, -24), (44, -24), (0, -42)])
            + shape(oval(0, 36, 50), shaded(GOLD), 5) + shape(oval(0, 36, 38), fade(RED, GOLD)))


def puff():
    cloud = oval(-20, 4, 18) + oval(20, 6, 16) + oval(0, -8, 23) + oval(0, 12, 17)
    return line(cloud, INK, 7) + flat(cloud, WHITE)


def burst():
    colours = [GOLD, PINK, SKY, GREEN, ORANGE, WHITE]
    return "".join(at(*polar(190 - i % 3 * 34, i * 22.5), shape(star(13 - i % 2 * 4), colours[i % 6], 2), turn=i * 17) for i in range(16))


def medal(x, y, colour, scale=1):
    return at(x, y, shape(oval(0, 0, 50), shaded(GOLD), 4.5) + shape(oval(0, 0, 39), shaded(colour), 3.5) + at(0, 0, BOLT, 0.62), scale)


def symbols():
    plus = shape("M-9 -28H9V-9H28V9H9V28H-9V9H-28V-9H-9Z", shaded(GREEN))
    arrow = shape("M0 -36L30 -2H13V30H-13V-2H-30Z", shaded(RED))
    return {"CityFactoryRoom": room(), "CityFactoryGirlArt": girl(), "CityFactoryGirlGlad": girl(glad=True),
            "CityFactoryAddArt": display(SKY, medal(-8, -8, TEAL, 1.1) + at(-58, 52, MATERIALS["ember"], 0.55, -12) + at(-6, 62, MATERIALS["gold"], 0.55) + at(54, 40, plus, 1.1)),
            "CityFactoryPowerUpArt": display(ORANGE, medal(-8, -12, PURPLE, 0.85) + at(4, 44, anvil(), 0.85) + at(52, -42, hammer(), 0.8, -50) + at(-68, -18, arrow, 0.75)),
            "CityFactoryBookArt": at(0, 0, BOOK, 0.6), "CityFactoryCrownArt": at(0, 0, CROWN, 0.6), "CityFactoryBulbArt": at(0, 0, BULB, 0.6),
            "CityFactoryRiseArt": at(0, 3, arrow, 0.8), "CityFactoryRainbowArt": at(0, 0, rainbow(), 0.56), "CityKilnBody": kiln(), "CityKilnDoor": kiln_door(), "CityKilnFlame": FLAME,
            "CityKilnPuff": puff(), "CityKilnBurst": burst(), "CityKilnGlow": glow(0, 0, 100, 1),
            "CityKilnGem": GEM, "CityKilnOre": MATERIALS["gold"], "CityKilnMedal": medal(0, 0, TEAL)}
