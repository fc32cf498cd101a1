"""The buildings of the town's facilities, each standing on (0, 0)."""
from art import *
from grounds import tree
from masonry import *
from people import supporter
from signs import GEAR, GEM, SHIRT


def trophy():
    return (both_sides(rope("M18 -50Q40 -52 34 -36Q30 -26 14 -25", GOLD, 4, 3)) + shape(box(-6, -22, 12, 16), GOLD, 3)
            + shape("M-23 -58H23Q23 -18 0 -18T-23 -58Z", shaded(GOLD), 3.5) + shape(box(-17, -9, 34, 9, 3), BROWN, 3) + at(0, -41, flat(star(10), WHITE)))


def ranking_hall():
    columns = "".join(shape(box(x - 9, -104, 18, 90), fade(WHITE, SILVER), 3) + shape(box(x - 13, -108, 26, 9, 2), WHITE, 3) for x in (-80, -44, 44, 80))
    banners = "".join(shape(f"M{x - 7} -100h14v46l-7 -7l-7 7Z", RED, 2) for x in (-62, 62))
    return (ground(104) + wall(92, 112, "#7f9fe0") + door(0, GOLD, 24, 88) + banners + columns + shape(box(-104, -16, 208, 16, 3), fade(WHITE, SILVER))
            + flag(-92, -122, RED) + flag(84, -122, BLUE) + shape("M-104 -120L0 -166L104 -120Z", fade(WHITE, "#dfe7f5")) + flat("M-66 -125L0 -154L66 -125Z", BLUE)
            + at(0, -137, flat(star(11), GOLD)) + shape(box(-106, -122, 212, 15, 3), shaded(GOLD)) + glow(0, -196, 52) + at(0, -162, trophy())
            + sparkle(-50, -200) + sparkle(48, -184, 8))


def help_centre():
    mark = shape(oval(0, 0, 29), WHITE) + flat(oval(0, 0, 23), shaded(BLUE)) + line("M-9 -7Q-8 -15 0 -15Q10 -15 9 -6Q8 -2 0 2V5", WHITE, 6) + flat(oval(0, 14, 3.8), WHITE)
    return (ground(84) + wall(78, 96, "#eafaf0") + roof(94, -94, 48, TEAL, 56) + window(-48, -74, 32, 36) + window(48, -74, 32, 36) + door(0, TEAL, 20, 72)
            + at(0, -122, mark) + bush(-84, 2, 0.9, GOLD) + bush(84, 2, 0.9))


def factory():
    bricks = "".join(f"M{x + 12 * (row % 2)} {-88 + 15 * row}h14" for row in range(5) for x in range(-88, 70, 42))
    teeth = "M-100 -98" + "".join(f"V-136L{x} -98" for x in (-50, 0, 50)) + "Z"
    return (ground(100) + shape("M56 -98L60 -158H88L92 -98Z", shaded("#c9573d")) + flat(box(60, -140, 28, 9), WHITE) + shape(box(54, -166, 40, 12, 3), NAVY)
            + shape(teeth, shaded(PURPLE)) + wall(98, 100, "#e58a5a") + line(bricks, "#b9603a", 3) + window(-66, -78, 34, 32) + window(64, -78, 34, 32)
            + shape("M-32 0V-46a32 32 0 0 1 64 0V0Z", NAVY) + flat("M-24 -2V-46a24 24 0 0 1 48 0V-2Z", fade(RED, ORANGE, GOLD)) + at(0, -46, GEM, 0.36)
            + at(-4, -112, GEAR, 0.56))


def park():
    water = both_sides(rope("M0 -92Q18 -122 36 -62", "#b8ecff", 5, 2))
    notes = "".join(shape(box(x, y, 17, 19), colour, 2) for x, y, colour in [(-25, -80, WHITE), (-3, -77, GOLD), (-18, -58, light(PINK)), (6, -55, WHITE)])
    board = rope("M-26 0V-40M26 0V-40", BROWN, 5, 3) + shape(box(-34, -88, 68, 56, 4), WOOD, 3.5) + notes + roof(42, -88, 14, RED, 30)
    talk = shape("M-18 -14H18Q26 -14 26 -6V4Q26 12 18 12H4L-6 22V12H-18Q-26 12 -26 4V-6Q-26 -14 -18 -14Z", WHITE, 3) + flat("".join(oval(x, -1, 3.5) for x in (-12, 0, 12)), BLUE)
    return (shape(oval(0, -24, 112, 32), fade("#a6ea7c", "#5cc85a"), 3.5) + tree(-74, -44, 2.4) + tree(76, -46, 2.2, PINK) + at(-58, -18, board, 0.86)
            + at(16, 0, shape(box(-6, -92, 12, 56), SILVER, 3) + water + shape("M-22 -78H22Q18 -64 0 -64T-22 -78Z", WHITE, 3)
                 + shape("M-46 -46V-32Q0 -14 46 -32V-46Z", fade(WHITE, SILVER), 3) + shape(oval(0, -46, 46, 11), SKY, 3))
            + at(84, -14, mirrored(supporter(1, RED)), 0.4) + at(20, -138, talk))


def lighthouse():
    sheet = (shape("M-44 -96L-15 -104L15 -96L44 -104V-40L15 -32L-15 -40L-44 -32Z", "#8fdcff", 3.5) + flat("M-36 -62Q-30 -92 -6 -84Q20 -94 34 -72Q38 -48 8 -48Q-24 -38 -36 -62Z", "#6fd05e")
             + flat("M-15 -102L15 -95V-34L-15 -41Z", INK, 0.12) + shape("M4 -62Q-22 -94 4 -98Q30 -94 4 -62Z", RED, 3) + flat(oval(4, -86, 4.5), WHITE))
    tower = (shape("M-30 0L-19 -112H19L30 0Z", fade(WHITE, "#dfe7f5")) + flat("M-26 -24L-23.6 -48H23.6L26 -24ZM-21.3 -72L-19.2 -94H19.2L21.3 -72Z", RED)
             + glow(0, -128, 40) + shape(box(-14, -140, 28, 26), GOLD, 3) + shape(box(-26, -118, 52, 9, 3), NAVY, 3) + shape("M-21 -140Q0 -170 21 -140Z", shaded(RED), 3.5))
    return ground(82) + at(52, 0, tower) + at(-28, 0, rope("M-30 0V-40M30 0V-40", BROWN, 6, 3) + shape(box(-53, -112, 106, 88, 8), shaded(WOOD)) + sheet)


def shop():
    wares = "".join(bottle(x, -26, colour, 0.55) for x, colour in [(-86, RED), (-64, BLUE), (-42, GREEN)])
    bag = rope("M-9 -10Q-9 -24 0 -24T9 -10", WHITE, 2, 2.5) + shape("M-17 -12H17L20 20H-20Z", shaded(RED), 3) + at(0, 5, flat(star(10), WHITE))
    return (ground(112) + wall(108, 132, "#ffe9b8") + roof(120, -128, 36, ORANGE, 92) + shape(box(-100, -84, 72, 60, 4), GLASS, 3) + wares
            + shape(box(28, -84, 72, 60, 4), GLASS, 3) + at(64, -48, SHIRT, 0.42) + door(0, BLUE, 20, 76) + awning(118, -112, 26, RED, 9)
            + shape(oval(0, -148, 35), fade(WHITE, CREAM)) + at(0, -145, bag) + bush(-112, 2, 0.8) + bush(112, 2, 0.8, GOLD))


def gacha():
    def capsule(x, y, colour, turn):
        return at(x, y, shape(oval(0, 0, 16), WHITE, 3) + shape("M-16 0a16 16 0 0 1 32 0Z", shaded(colour), 3), turn=turn)

    heap = [(-44, -104, BLUE, -20), (-14, -100, GOLD, 30), (17, -101, GREEN, -40), (45, -106, PURPLE, 15), (-31, -130, RED, 40), (1, -128, TEAL, -10), (31, -133, ORANGE, 50), (-10, -155, PINK, -30)]
    bulbs = flat("".join(oval(x, -85, 3.5) for x in range(-70, 71, 20)), WHITE)
    return (ground(90) + shape(oval(0, -126, 70, 62), fade("#f2fcff", "#a5e2ff")) + "".join(capsule(*one) for one in heap)
            + line("M-54 -142Q-48 -164 -28 -174", WHITE, 7, 0.9) + shape("M-28 -182Q0 -206 28 -182Z", shaded(RED))
            + shape("M-76 -80H76L88 0H-88Z", shaded(RED)) + flat("M60 -78H74L85 -2H70Z", INK, 0.14) + shape(box(-84, -94, 168, 18, 9), shaded(GOLD)) + bulbs
            + shape(oval(0, -48, 22), fade(WHITE, SILVER), 3.5) + at(0, -48, shape(box(-19, -5, 38, 10, 5), GOLD, 3), turn=-30)
            + at(-52, -48, shape(star(14), GOLD, 2.5)) + at(52, -48, shape(star(14), GOLD, 2.5)) + sparkle(-84, -160, 12) + sparkle(82, -172))


def exchange():
    return (ground(96) + wall(86, 104, "#ffd6e4") + shape(box(-96, -130, 192, 30, 6), shaded(PINK)) + shape(box(-13, -130, 26, 30), GOLD, 3)
            + both_sides(shape("M0 -134Q26 -190 62 -168Q72 -132 0 -134Z", shaded(GOLD)) + flat("M16 -140Q34 -166 48 -158Q50 -144 16 -140Z", "#e79a12"))
            + shape(box(-13, -148, 26, 20, 7), GOLD) + window(-54, -80, 36, 38, 16) + window(54, -80, 36, 38, 16) + door(0, PURPLE, 22, 82)
            + present(-92, 0, BLUE, 0.7) + present(94, 0, GREEN, 0.8))


def post_office():
    letter = shape(box(-24, -16, 48, 32, 4), WHITE, 3) + line("M-22 -13L0 4L22 -13", INK, 3) + flat(oval(0, 3, 5), RED)
    pillar = shape("M-17 0V-62Q0 -84 17 -62V0Z", shaded(RED), 3.5) + shape(box(-21, -62, 42, 8, 4), RED, 3) + line("M-8 -44H8", INK, 5) + flat(box(-8, -34, 16, 10, 2), WHITE)
    return (ground(76) + shape(box(26, -152, 20, 44), "#c9573d") + wall(66, 100, "#fff6e0") + roof(84, -96, 70, BLUE) + at(0, -118, letter, 0.9)
            + window(-36, -76, 30, 34) + door(14, BROWN, 20, 76) + at(78, 2, pillar) + bush(-70, 2, 0.8))


def symbols():
    return {"CityRankingHouse": ranking_hall(), "CityHelpHouse": help_centre(), "CityFactoryHouse": factory(), "CityParkLawn": park(),
            "CityLighthouse": lighthouse(), "CityShopHouse": shop(), "CityGachaHouse": gacha(), "CityExchangeHouse": exchange(),
            "CityPostOffice": post_office()}
