"""The squares of the board, 180 x 140 with their point 54 above the lower edge, and the practice cards."""
from xml.etree import ElementTree

from art import *
from catalogue import read
from kinds import GROUPS, KINDS
from signs import WHISTLE

PIPS = {1: [4], 2: [2, 6], 3: [2, 4, 6], 4: [0, 2, 6, 8], 5: [0, 2, 4, 6, 8], 6: [0, 2, 3, 5, 6, 8]}
COACHES = ["balance", "kiso", "atack", "defence", "mental"]
TILE = "M-12 -44Q0 -50 12 -44L78 -11Q90 -4 78 3L12 36Q0 42 -12 36L-78 3Q-90 -4 -78 -11Z"


def kind_signs():
    ElementTree.register_namespace("", "http://www.w3.org/2000/svg")
    symbols = list(ElementTree.parse(MODULES / "Common/kindSigns.svg").getroot())
    for node in symbols:
        node.attrib.pop("transform", None)  # its place on the sheet
    return "<defs>" + "".join(ElementTree.tostring(node, "unicode").replace("symbol", "g") for node in symbols) + "</defs>"


SIGNS = kind_signs()


def sign_of(kind):
    return SIGNS + f'<use href="#Sign{KINDS[kind][1]}"/>'


def die(face):
    pips = "".join(oval(22 * (i % 3 - 1), 22 * (i // 3 - 1), 14 if face == 1 else 8) for i in PIPS[face])
    return (shape(box(-42, -38, 84, 88, 18), SILVER, 5) + shape(box(-42, -42, 84, 84, 18), WHITE, 5)
            + flat(pips, RED if face == 1 else INK))


def coin(colour, mark):
    return shape(oval(0, 4, 36), dark(colour), 5) + shape(oval(0, 0, 36), shaded(colour), 5) + line(oval(0, 0, 26), dark(colour, 0.2), 3) + mark


def square(name, colour, sign, caption):
    tile = (at(0, 11, shape(TILE, dark(colour, 0.35))) + flat(box(-83, -4, 166, 11), dark(colour, 0.35))
            + line("M-84 -4V7M84 -4V7") + shape(TILE, shaded(colour))
            + at(0, -1, flat(TILE, fade(WHITE, light(colour, 0.7))), 0.76))
    art = tile + flat(oval(0, -4, 34, 11), INK, 0.18) + at(0, -34, sign, 0.7) + text(0, 18, caption, 22)
    publish(f"/sugoroku/p-{name}.png", 180, 140, at(90, 86, art))


def card(entry):
    step, kind = entry["step"], entry["kind"]
    colour = ORANGE if step else GROUPS[kind[:3]][0]
    sign = at(0, 0, die(step), 1.35, -10) if step else at(0, 0, sign_of(kind), 1.55) + at(62, 62, WHISTLE, 0.55, -12)
    window = box(20, 64, 200, 186, 12)
    words = f"必ず{step}が出る" if step else "全マス コーチ練習"
    publish(entry["filename"], 240, 330,
            shape(box(4, 4, 232, 322, 22), shaded(colour), 6) + line(box(12, 12, 216, 306, 15), WHITE, 2.5, 0.6)
            + flat(window, light(colour, 0.55)) + inside(window, at(120, 157, rays(14, 0.4) + glow(0, 0, 95))) + line(window)
            + at(120, 155, sign) + sparkle(44, 90, 13) + sparkle(198, 104, 9) + text(120, 37, entry["name"], 29)
            + shape(box(20, 262, 200, 46, 12), CREAM, 3) + text(120, 285, words, 22, INK, 0))


def make():
    for kind, (name, _) in KINDS.items():
        square(kind, GROUPS[kind[:3]][0], sign_of(kind), name)
    for word in COACHES:
        square(f"corch_{word}", NAVY, at(-14, 4, WHISTLE, 0.95, -10), "コーチ")
    flag = rope("M-26 44V-52", WHITE, 5) + shape("M-22 -52H46V0H-22Z", WHITE, 5) + flat("".join(
        box(-22 + 17 * x, -52 + 17.3 * y, 17, 17.3) for x in range(4) for y in range(3) if (x + y) % 2 == 0), INK)
    present = (shape(box(-36, -10, 72, 52, 6), shaded(RED), 5) + shape(box(-43, -26, 86, 22, 6), light(RED, 0.2), 5)
               + shape(box(-9, -26, 18, 68), GOLD) + both_sides(shape("M0 -28Q14 -60 30 -46Q36 -30 0 -28Z", GOLD)))
    cards = "".join(at(x, 0, shape(box(-26, -38, 52, 76, 8), shaded(colour), 5) + shape(star(17), WHITE, 3), turn=x)
                    for x, colour in ((-16, PURPLE), (14, ORANGE)))
    square("start", "#f4f7ff", flag, "スタート")
    square("card", TEAL, cards, "カード")
    square("dice", ORANGE, at(0, -4, die(5), 0.9, 12), "サイコロ")
    square("gift", PINK, present, "ギフト")
    square("QN", GOLD, coin(GOLD, shape(star(19), WHITE, 3)), "QN$")
    square("stadium_zeny", BROWN, coin(SILVER, text(0, 0, "Z", 34)), "ゼニー")
    for entry in read("practice_cards"):
        card(entry)
