"""The trophy room, its cases, and the figures that stand on the trophies' bases."""
from art import *

BRONZE, WOOD, VELVET = "#e08f52", "#b9773f", "#a3182f"
METALS = {"Gold": GOLD, "Silver": SILVER, "Bronze": BRONZE}
CASE_LEFT, CASE_TOP, CASE_WIDTH, CASE_HEIGHT = 96, 82, 944, 424


def polished(metal):
    """Bright above, with the dark band of a mirrored horizon."""
    shadow = mix(metal, "#b4560a" if metal in (GOLD, BRONZE) else NAVY, 0.5)
    return fade(light(metal, 0.8), light(metal, 0.25), metal, shadow, light(metal, 0.2))


def stem(metal):
    """The foot of a figure. Every figure stands on (0, 0), at most 96 wide and 116 high."""
    return (shape("M-6 -42H6Q4 -16 18 -8H-18Q-4 -16 -6 -42Z", polished(metal), 3) + shape(oval(0, -24, 10, 4.5), polished(metal), 2.5)
            + shape(box(-25, -9, 50, 10, 4), polished(metal), 3))


def jewel(x, y, radius, colour):
    return shape(oval(x, y, radius), shaded(colour), 1.5) + flat(oval(x - radius / 3, y - radius / 3, radius / 3), WHITE, 0.9)


def wreath(metal, radius):
    def leaves(turn):
        pair = "".join(at(0, 0, shape("M0 0Q-7 -8 0 -18Q7 -8 0 0Z", polished(metal), 2), turn=lean) for lean in (32, -14))
        return at(*polar(radius, turn), pair, turn=turn - 90)
    return both_sides("".join(leaves(turn) for turn in range(52, 175, 22)))


def cup(metal):
    return (both_sides(rope("M26 -88Q44 -104 43 -84Q41 -64 22 -56Q16 -50 25 -47", metal, 4, 2.5)) + stem(metal)
            + shape("M-22 -98Q0 -116 22 -98Z", polished(metal), 3) + at(0, -109, shape(star(8), light(metal), 2))
            + shape("M-29 -94H29Q31 -44 0 -36Q-31 -44 -29 -94Z", polished(metal), 3)
            + line("M-14 -52L-7 -41M0 -50V-40M14 -52L7 -41", dark(metal), 1.5, 0.7)
            + shape(box(-33, -100, 66, 11, 5), polished(metal), 3) + "".join(jewel(x, -94.5, 3, c) for x, c in ((-18, BLUE), (0, RED), (18, BLUE)))
            + line("M-21 -83Q-21 -68 -17 -60", WHITE, 3.5, 0.9) + shape(oval(0, -69, 15), polished(metal), 2) + at(0, -69, shape(star(11), WHITE, 1.5))
            + sparkle(29, -104, 8, 0))


def champions_cup(metal):
    ribbons = shape("M-36 -84L-48 -32L-40 -38L-33 -28Z", RED, 2.5) + shape("M36 -84L48 -32L40 -38L33 -28Z", SKY, 2.5)
    crown = shape("M-15 -98L-19 -113L-8 -106L0 -116L8 -106L19 -113L15 -98Z", polished(metal), 2.5)
    return (ribbons + both_sides(rope("M22 -88Q42 -112 43 -88Q42 -62 18 -50", metal, 4, 2.5)) + stem(metal) + crown
            + shape("M-26 -94H26Q28 -42 0 -36Q-28 -42 -26 -94Z", polished(metal), 3) + shape(box(-30, -99, 60, 8, 4), polished(metal), 2.5)
            + line("M-20 -85Q-20 -68 -16 -56", WHITE, 3, 0.9) + shape(oval(0, -69, 13), VELVET, 2) + at(0, -69, flat(star(10), WHITE))
            + jewel(0, -105, 2.5, RED) + sparkle(25, -100, 8, 0))


def rays_cup():
    sun = (at(0, 0, shape(star(42, 12, 0.62), shaded(ORANGE), 1.5), turn=15) + shape(star(47, 12, 0.56), polished(GOLD), 1.5)
           + shape(oval(0, 0, 27), polished(GOLD), 1.5) + shape(oval(0, 0, 19), fade(PURPLE, NAVY), 1.5)
           + "".join(flat(oval(*polar(23, turn), 1.7), WHITE) for turn in range(0, 360, 30)) + faceted_star(17, 1))
    return stem(GOLD) + at(0, -70, sun) + sparkle(30, -100, 8, 0) + sparkle(-34, -46, 5, 0)


def laurel(metal):
    return (stem(metal) + at(0, -70, wreath(metal, 31) + shape(oval(0, 0, 27), polished(metal), 3)) + ball(0, -70, 18)
            + at(0, -105, shape(star(11), polished(metal), 2)) + sparkle(19, -88, 8, 0))


def award(sign, scale=0.8):
    return stem(GOLD) + at(0, -70, sign, scale) + sparkle(27, -96, 9, 0)


def faceted_star(radius, edge):
    facets = "".join(polygon([(0, 0), polar(radius, turn), polar(radius / 2, turn + 36)]) for turn in range(0, 360, 72))
    return flat(star(radius), light(GOLD, 0.5)) + flat(facets, "#f0a818") + line(star(radius), INK, edge)


def best_player():
    return at(0, 4, wreath(GOLD, 36), 1.15) + faceted_star(52, 4) + jewel(0, 0, 9, RED)


def golden_boot():
    studs = "".join(shape(box(x, 22, 10, 13, 3), polished(GOLD), 3) for x in (-42, -26, 14, 32))
    boot = (studs + shape("M-46 22Q-52 -6 -44 -30Q-28 -16 -14 -24L-6 -34Q10 -8 38 -2Q56 4 52 22Z", polished(GOLD), 4)
            + shape(box(-49, 18, 104, 9, 4), light(GOLD), 3) + line("M-4 -17L3 -22M4 -9L11 -15M14 -3L20 -9", INK, 3)
            + line("M-28 12L-20 -8M-16 12L-10 -4M-4 12L0 3", WHITE, 4))
    return shape(oval(0, 32, 16), polished(GOLD), 4) + at(-2, -6, boot, turn=-18)


def winged_ball():
    wing = shape("M22 18Q50 14 52 -8Q46 -4 42 -5Q56 -16 55 -32Q49 -25 44 -25Q54 -38 50 -54Q38 -32 18 -24Z", polished(GOLD), 3.5)
    return both_sides(wing) + shape(oval(0, 8, 35), polished(GOLD), 4) + ball(0, 8, 27)


def shield():
    outline = "M0 -54Q20 -42 44 -44Q50 26 0 52Q-50 26 -44 -44Q-20 -42 0 -54Z"
    tower = "M-22 24V-26H-12V-17H-5V-26H5V-17H12V-26H22V24H7V10Q0 0 -7 10V24Z"
    return (shape(outline, polished(GOLD), 4) + at(0, 0, shape(outline, fade(BLUE, NAVY), 3.5), 0.78)
            + at(0, -2, shape(tower, polished(GOLD), 3), 0.85))


def golden_glove():
    fingers = "".join(at(x, -4, shape(box(-8, -length, 16, length + 10, 8), polished(GOLD), 3.5), turn=turn)
                      for x, length, turn in ((22, 36, 16), (-19, 44, -12), (9, 46, 5), (-5, 50, -3)))
    thumb = at(-20, 20, shape(box(-8, -38, 17, 42, 8), polished(GOLD), 3.5), turn=-44)
    return (fingers + thumb + shape("M-28 -10Q0 -18 31 -8Q32 18 20 32H-20Q-30 16 -28 -10Z", polished(GOLD), 3.5)
            + at(1, 8, shape(star(14), WHITE, 2)) + shape(box(-24, 29, 48, 17, 5), shaded(GREEN), 3.5) + line("M-15 37.5H15", WHITE, 3))


def eleven():
    return (both_sides(shape("M8 20L34 62L38 48L52 48L30 12Z", shaded(BLUE), 3.5)) + shape(star(56, 11, 0.8), polished(GOLD), 4)
            + shape(oval(0, 0, 35), fade(BLUE, NAVY), 3) + "".join(flat(oval(*polar(43, 360 * i / 11), 2.8), WHITE) for i in range(11))
            + line("M-18 -11L-9 -18V18M4 -11L13 -18V18", light(GOLD), 8))


def pitch():
    return (shape(box(-48, -36, 96, 80, 12), polished(GOLD), 4) + shape(box(-37, -25, 74, 58, 5), shaded(GREEN), 3)
            + line("M0 -23V31M-35 -9H-24V17H-35M35 -9H24V17H35" + oval(0, 4, 11), WHITE, 3)
            + "".join(at(x, y, faceted_star(radius, 3)) for x, y, radius in ((-27, -40, 12), (27, -40, 12), (0, -42, 17))))


def case(shelves):
    """A case with boards at these heights. The silhouettes of trophies that are not won yet recede into its velvet."""
    x, width = CASE_LEFT + 16, CASE_WIDTH - 32
    art = (flat(box(CASE_LEFT - 8, CASE_TOP + CASE_HEIGHT - 14, CASE_WIDTH + 16, 26, 13), INK, 0.25)
           + shape(box(CASE_LEFT, CASE_TOP, CASE_WIDTH, CASE_HEIGHT, 18), fade(light(WOOD, 0.25), WOOD)))
    top = CASE_TOP + 14
    for board in shelves:
        art += shape(box(x, top, width, board - top + 2, 6), fade("#7d0c1e", VELVET, "#bd2a3e"), 3)
        art += flat("".join(box(fold, top + 2, 14, board - top - 2) for fold in range(x + 12, x + width - 14, 38)), "#660000", 0.12)
        for lamp in range(x + 114, x + width, 228):
            art += (flat(f"M{lamp - 20} {top + 4}h40L{lamp + 100} {board - 12}h-200Z", "#ffc27a", 0.16)
                    + shape(f"M{lamp - 20} {top}h40q-2 9 -20 9t-20 -9Z", WHITE, 2.5))
        art += (flat(box(x + 2, board - 12, width - 4, 12), "#d8485a")
                + shape(box(CASE_LEFT + 6, board, CASE_WIDTH - 12, 22, 6), fade(light(WOOD), WOOD), 3)
                + line(f"M{CASE_LEFT + 14} {board + 11}h{CASE_WIDTH - 28}", GOLD, 2.5))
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
    figures = {"Star": award(best_player()), "Boot": award(golden_boot()), "Ball": award(winged_ball()), "Shield": award(shield()),
               "Glove": award(golden_glove()), "Eleven": award(eleven()), "Pitch": award(pitch()), "Rays": rays_cup(),
               "LaurelBlue": laurel(SKY)}
    for name, metal in METALS.items():
        figures |= {f"Cup{name}": cup(metal), f"Champions{name}": champions_cup(metal), f"Laurel{name}": laurel(metal)}
    return {f"GroundTrophyFigure{name}": art for name, art in figures.items()} | {
        "GroundTrophyRoom": f'<g game:window="0 0 1136 640">{room()}</g>', "GroundTrophyCase1": case([478]),
        "GroundTrophyCase2": case([276, 478]), "GroundTrophyCase3": case([208, 343, 478])}
