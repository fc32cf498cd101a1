"""The map of the resorts, their landscapes, and the houses that clubs own there."""
from random import Random

from art import *
from grounds import cloud, fir, palm, peak, tree
from masonry import *

WIDTH, HEIGHT = 1136, 640
SAND = "#ffe9b0"
COLOURS = {"blue": BLUE, "teal": TEAL, "orange": ORANGE, "green": GREEN, "red": RED, "purple": PURPLE, "pink": PINK}


def hotel(colour):
    rooms = "".join(window(x, y, 24, 24) for x in (-54, -18, 18, 54) for y in (-164, -130, -96))
    return (ground(90) + wall(80, 178, "#f4f7ff") + rooms + roof(92, -176, 26, colour, 66) + door(0, colour, 20, 46) + awning(52, -62, 14, colour, 5)
            + "".join(at(x, -204, shape(star(13), GOLD, 3)) for x in (-30, 0, 30)) + bush(-72, 2) + bush(72, 2))


def villa(colour):
    return (ground(96) + wall(90, 74, CREAM) + roof(104, -72, 34, colour, 70) + wall(44, 52, CREAM, -92) + roof(58, -142, 44, colour) + window(0, -130, 34, 28, 12)
            + window(-54, -54, 38, 32) + window(54, -54, 38, 32) + door(0, colour) + bush(-86, 2, 0.8) + bush(86, 2, 0.8, GOLD))


def lodge(colour):
    logs = line("".join(f"M-74 {y}H74" for y in range(-70, 0, 14)), BROWN, 2.5)
    return (ground(88) + shape(box(38, -156, 22, 60), SILVER) + wall(78, 86, WOOD) + logs + roof(102, -82, 86, colour) + window(0, -128, 28, 28, 14)
            + window(-46, -62) + window(46, -62) + door(0, colour) + ball(90, -12, 13))


def tower(colour):
    return (ground(56) + shape("M-46 0L-28 -140H28L46 0Z", fade(WHITE, "#dfe7f5")) + flat("M-36.5 -60L-33 -88H33L36.5 -60Z", colour) + window(0, -126, 20, 24, 9) + door(0, colour, 17, 46)
            + shape(box(-28, -176, 56, 34), GLASS) + shape(box(-44, -148, 88, 12, 5), colour) + roof(44, -174, 38, colour) + bush(-48, 2, 0.8) + bush(48, 2, 0.8))


def waves(top, bottom, count):
    dice = Random(count)
    return line("".join(f"M{dice.randint(0, WIDTH)} {dice.randint(top, bottom)}q8 -8 16 0q8 -8 16 0" for _ in range(count)), WHITE, 3, 0.6)


def boat(x, y, scale=1):
    return at(x, y, shape("M2 -8V-62L36 -8Z", WHITE, 3) + shape("M-4 -8V-48L-26 -8Z", GOLD, 3) + shape("M-34 -4H38L26 12H-24Z", RED, 3), scale)


def parasol(x, y, colour):
    return at(x, y, flat(oval(4, 0, 34, 7), INK, 0.15) + rope("M0 0V-50", WHITE, 3, 2) + shape("M-40 -44Q0 -92 40 -44Z", colour, 3) + shape("M-14 -44Q0 -92 14 -44Z", WHITE, 3), turn=-8)


def sky(*colours):
    return flat(box(0, 0, WIDTH, 330), fade(*colours)) + "".join(cloud(*one) for one in [(140, 70, 3.2), (420, 110, 1.8), (760, 60, 2.4), (1020, 110, 3)])


def meadow(colour, path):
    dice = Random(3)
    flowers = "".join(flat(oval(dice.randint(0, WIDTH), dice.randint(400, 560), 4), dice.choice([WHITE, GOLD, PINK])) for _ in range(60))
    return (flat("M0 340Q280 300 560 334T1136 326V640H0Z", fade(light(colour, 0.35), colour)) + flowers
            + line("M170 460Q190 540 300 580M440 510V580M720 450Q700 520 640 580M990 500Q980 550 940 580", path, 34))


def beach():
    return (sky("#2f9df6", "#e8f8ff") + flat(box(0, 200, WIDTH, 200), fade("#1f8fe6", "#6fe3e0")) + waves(214, 310, 22) + boat(330, 240, 0.8) + boat(900, 226, 0.6)
            + line("M0 336Q280 296 560 330T1136 322", WHITE, 18, 0.8) + flat("M0 340Q280 300 560 334T1136 326V640H0Z", fade("#fff4cf", "#f7d58c"))
            + palm(14, 400, 3.6) + palm(566, 400, 3) + palm(1090, 390, 3.4) + parasol(304, 420, RED) + parasol(856, 420, BLUE) + ball(580, 496, 16))


def highland():
    peaks = "".join(peak(x, 350, height, colour, WHITE) for x, height, colour in [(160, 230, "#8fb0e8"), (930, 250, "#8fb0e8"), (540, 280, "#7498dc")])
    return (sky("#4aa8f7", "#e8f8ff") + peaks + "".join(fir(x, 346, 1.6 + x % 7 / 8) for x in range(10, WIDTH, 53)) + meadow("#55c258", SAND)
            + fir(30, 540, 3) + fir(590, 540, 2.4) + fir(830, 550, 2.2))


def lakeside():
    return (sky("#8f8cf0", "#ffc2c9", "#ffe9b8") + glow(580, 170, 130) + flat(oval(580, 170, 44), CREAM) + flat("M0 220Q160 120 360 206Q600 170 780 204Q980 120 1136 210V260H0Z", "#7fb7a8")
            + flat(box(0, 226, WIDTH, 130), fade("#ffd9c4", "#6cb8f0")) + waves(240, 310, 16) + boat(420, 262, 0.7) + meadow("#62c463", "#f3dcc0")
            + tree(26, 400, 3.4, PINK) + tree(580, 400, 2.6, PINK) + tree(1110, 400, 3, PINK) + tree(590, 550, 2, PINK))


def town_map():
    coast = "M96 400Q70 290 210 260Q300 240 360 170Q450 96 620 112Q790 110 860 210Q1050 230 1062 370Q1076 510 900 540Q720 580 560 548Q400 560 270 536Q110 510 96 400Z"

    def place(x, y, name, colour):
        return shape(box(x - 104, y - 24, 208, 48, 24), shaded(colour)) + text(x, y, name, 25)

    land = (line(coast, "#8fe6f0", 64, 0.6) + at(0, 12, shape(coast, "#c4854a")) + shape(coast, fade("#a6ea7c", "#55c258"))
            + inside(coast, flat(oval(200, 420, 220, 170), SAND)) + line(coast))
    roads = "M330 420Q460 480 590 470T820 440M590 470Q560 390 590 300"
    woods = "".join(tree(x, y, 1.4) for x, y in [(400, 270), (440, 330), (490, 400), (690, 380), (740, 320), (790, 270), (730, 530), (450, 530)])
    heights = peak(520, 250, 110, "#8fb0e8", WHITE) + peak(660, 250, 100, "#8fb0e8", WHITE) + peak(590, 256, 140, "#7498dc", WHITE) + fir(490, 280, 1.4) + fir(690, 280, 1.4)
    return (flat(box(0, 0, WIDTH, HEIGHT), fade("#4fbbff", "#1f7fe0")) + waves(10, 630, 70) + land + rope(roads, CREAM, 16, 2) + woods + heights + at(590, 280, lodge(RED), 0.44)
            + palm(160, 420, 1.9) + at(260, 420, hotel(BLUE), 0.56) + parasol(350, 420, RED)
            + shape(oval(920, 386, 100, 50), fade("#b8ecff", SKY), 3) + boat(960, 390, 0.6) + tree(1000, 330, 1.7, PINK) + tree(930, 316, 1.5, PINK) + at(856, 420, villa(PINK), 0.56)
            + "".join(at(x, y, house(colour), 0.3) for x, y, house, colour in [(540, 476, villa, ORANGE), (646, 478, lodge, BLUE), (594, 500, hotel, TEAL)])
            + place(260, 452, "サンビーチ", ORANGE) + place(590, 304, "みどり高原", TEAL) + place(890, 462, "さくら湖畔", PINK)
            + boat(110, 180) + boat(1030, 590, 0.9) + cloud(990, 130, 3) + cloud(260, 120, 2))


def pictures():
    """By name: width, height and art."""
    houses = {hotel: "blue purple red", villa: "teal red pink", lodge: "green red orange", tower: "orange teal purple"}
    backs = {"map": town_map, "beach": beach, "highland": highland, "lakeside": lakeside}
    return ({name: (WIDTH, HEIGHT, draw()) for name, draw in backs.items()}
            | {f"{house.__name__}_{name}": (240, 240, at(120, 224, house(COLOURS[name]))) for house, names in houses.items() for name in names.split()})
