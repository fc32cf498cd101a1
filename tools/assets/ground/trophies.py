"""The trophy room, its cases, and the figures that stand on the trophies' bases."""
from art import *
from signs import BOOT, SHIELD, STAR, glove

BRONZE, WOOD = "#e08f52", "#b9773f"
METALS = {"Gold": GOLD, "Silver": SILVER, "Bronze": BRONZE}
CASE_LEFT, CASE_TOP, CASE_WIDTH, CASE_HEIGHT = 96, 82, 944, 424


def stem(metal):
    """A figure stands on (0, 0), at most 96 wide and 116 high."""
    return shape("M-7 -40H7Q6 -14 22 -9V0H-22V-9Q-6 -14 -7 -40Z", shaded(metal), 3.5)


def cup(metal):
    return (both_sides(rope("M26 -94H41Q44 -62 18 -56", metal, 4, 3)) + stem(metal)
            + shape("M-30 -102H30Q33 -44 0 -36Q-33 -44 -30 -102Z", shaded(metal), 3.5)
            + shape(box(-34, -110, 68, 11, 5), light(metal), 3.5) + line("M-20 -91Q-20 -66 -13 -55", WHITE, 4, 0.8)
            + at(3, -74, flat(star(15), WHITE, 0.9)))


def champions_cup(metal):
    ribbons = both_sides(shape("M36 -84L48 -36L40 -42L34 -32Z", RED, 2.5))
    return (ribbons + both_sides(rope("M14 -96Q40 -126 42 -94Q42 -72 22 -58", metal, 4, 3)) + stem(metal)
            + shape("M-19 -104H19Q10 -92 22 -84Q38 -56 0 -26Q-38 -56 -22 -84Q-10 -92 -19 -104Z", shaded(metal), 3.5)
            + line("M-17 -77Q-21 -62 -13 -49", WHITE, 4, 0.8) + ball(2, -64, 12))


def rays_cup():
    return (stem(GOLD) + at(0, -70, shape(star(46, 12, 0.68), shaded(ORANGE), 2.5) + shape(oval(0, 0, 28), shaded(GOLD), 2.5)
                            + shape(star(20), shaded(PURPLE), 2)) + line("M-21 -79Q-17 -90 -7 -93", WHITE, 3, 0.8))


def laurel(metal):
    leaves = "".join(at(*polar(37, turn), shape(oval(0, 0, 10, 5.5), metal, 2.5), turn=turn + 25) for turn in range(40, 170, 24))
    return stem(metal) + at(0, -68, both_sides(leaves) + shape(oval(0, 0, 30), shaded(metal), 3.5)) + ball(0, -68, 20)


def award(sign, scale=0.8):
    return stem(GOLD) + at(0, -68, sign, scale)


def eleven():
    return at(0, 0, shape(star(56, 11, 0.8), shaded(GOLD), 5) + shape(oval(0, 0, 35), shaded(RED), 4)
              + line("M-18 -11L-9 -18V18M4 -11L13 -18V18", WHITE, 8))


def pitch():
    return (shape(box(-48, -44, 96, 88, 12), shaded(GOLD), 5) + shape(box(-37, -33, 74, 66, 5), shaded(GREEN), 3)
            + line("M0 -31V31M-35 -13H-24V13H-35M35 -13H24V13H35" + oval(0, 0, 11), WHITE, 3))


def assist():
    return line("M-54 -4H-40M-52 16H-38M-50 -24H-38", INK, 6) + shape(oval(4, 0, 46), shaded(GOLD), 5) + ball(4, 0, 35)


def case(shelves):
    """Its boards lie at these heights."""
    x, width = CASE_LEFT + 16, CASE_WIDTH - 32
    art = (flat(box(CASE_LEFT - 8, CASE_TOP + CASE_HEIGHT - 14, CASE_WIDTH + 16, 26, 13), INK, 0.25)
           + shape(box(CASE_LEFT, CASE_TOP, CASE_WIDTH, CASE_HEIGHT, 18), fade(light(WOOD, 0.25), WOOD)))
    top = CASE_TOP + 14
    for board in shelves:
        art += shape(box(x, top, width, board - top + 2, 6), fade("#f0cf9a", CREAM, "#fffaea"), 3)
        for lamp in range(x + 114, x + width, 228):
            art += (flat(f"M{lamp - 20} {top + 4}h40L{lamp + 100} {board - 12}h-200Z", WHITE, 0.42)
                    + shape(f"M{lamp - 20} {top}h40q-2 9 -20 9t-20 -9Z", WHITE, 2.5))
        art += (flat(box(x + 2, board - 12, width - 4, 12), "#e5b678")
                + shape(box(CASE_LEFT + 6, board, CASE_WIDTH - 12, 22, 6), fade(light(WOOD), WOOD), 3))
        top = board + 22
    return art


def plant(x):
    leaves = "".join(at(0, -40, shape("M0 0Q-22 -50 0 -96Q22 -50 0 0Z", shaded(GREEN), 3) + line("M0 -8V-70", dark(GREEN), 2), turn=turn)
                     for turn in (-24, 24, 0))
    return at(x, 520, flat(oval(0, 0, 36, 8), INK, 0.25) + leaves + shape("M-28 -46H28L21 0H-21Z", shaded(WHITE), 3.5)
              + flat("M-25 -30H25L23.5 -20H-23.5Z", BLUE))


def curtain():
    return (shape("M-568 0H-470Q-474 150 -534 236Q-508 330 -512 470H-568Z", fade(RED, dark(RED, 0.25)), 3)
            + line("M-500 4Q-504 140 -546 228M-534 4Q-534 130 -558 226M-546 252Q-532 350 -536 464", dark(RED, 0.4), 3)
            + rope("M-562 244L-532 234", GOLD, 7, 3))


def room():
    stripes = "".join(box(x, 0, 36, 400) for x in range(18, 1136, 71))
    panels = "".join(box(x, 412, 118, 44, 5) for x in range(12, 1136, 142))
    boards = "".join(f"M{568 + 110 * i} 470L{568 + 150 * i} 640" for i in range(-3, 4))
    return (flat(box(0, 0, 1136, 470), fade("#2a4fa8", "#4f8fe0")) + flat(stripes, WHITE, 0.07)
            + flat(box(0, 398, 1136, 72), WOOD) + line(panels, dark(WOOD), 3)
            + flat(box(0, 470, 1136, 170), fade("#c98a48", "#efc583")) + line(boards, WOOD, 3, 0.5)
            + flat(box(0, 396, 1136, 4) + box(0, 468, 1136, 4), INK)
            + shape("M262 528H874L930 626H206Z", fade(dark(RED, 0.15), RED), 3) + line("M272 539H864L907 615H229Z", GOLD, 3)
            + at(568, 579, f'<g transform="scale(1 0.42)">{flat(star(66), GOLD) + flat(oval(-150, 0, 14) + oval(150, 0, 14), GOLD)}</g>')
            + at(568, 0, both_sides(curtain())) + plant(54) + plant(1082))


def symbols():
    figures = {"Star": award(STAR, 0.9), "Boot": award(BOOT, 0.86), "Ball": award(assist()), "Shield": award(SHIELD),
               "Glove": award(glove(GOLD)), "Eleven": award(eleven()), "Pitch": award(pitch()), "Rays": rays_cup(),
               "LaurelBlue": laurel(SKY)}
    for name, metal in METALS.items():
        figures |= {f"Cup{name}": cup(metal), f"Champions{name}": champions_cup(metal), f"Laurel{name}": laurel(metal)}
    return {f"GroundTrophyFigure{name}": art for name, art in figures.items()} | {
        "GroundTrophyRoom": f'<g game:window="0 0 1136 640">{room()}</g>', "GroundTrophyCase1": case([478]),
        "GroundTrophyCase2": case([276, 478]), "GroundTrophyCase3": case([208, 343, 478])}
