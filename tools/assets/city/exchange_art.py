"""The inside of the exchange office, its clerk, and the pictures of its two counters."""
from art import *
from masonry import WOOD, present
from shop_art import SKIN, display
from signs import BOOT, CROWN, STAR

HAIR = "#8a4b38"


def piece(colour, sign):
    """A piece of a jigsaw, about 160 across."""
    outline = ("M-66 -52H-24Q-16 -54 -22 -62C-30 -86 10 -86 2 -62Q-4 -54 4 -52H44Q54 -52 54 -42V-2Q56 6 64 0C88 -8 88 32 64 24Q56 18 54 26V66Q54 76 44 76"
               "H-66Q-76 76 -76 66V26Q-74 20 -69 23C-54 30 -54 -6 -69 1Q-74 4 -76 -2V-42Q-76 -52 -66 -52Z")
    return (at(0, 5, shape(outline, dark(colour, 0.35), 4.5)) + shape(outline, shaded(colour), 4.5) + line("M-66 -24V-42H-44", WHITE, 4, 0.7)
            + flat(oval(-6, 13, 48), WHITE, 0.6) + at(-6, 13, sign, 0.8))


def cabinet(x):
    colours = [RED, SKY, GREEN, PURPLE, ORANGE]
    cells = "".join(flat(box(x - 84, y - 82, 168, 82, 4), fade("#a8693c", "#d9a066")) + present(x - 42, y, colours[(x + y) % 5], 1.1)
                    + present(x + 40, y, colours[(x + y + 2) % 5], 0.85) for y in (216, 312, 408))
    return shape(box(x - 98, 118, 196, 350, 10), shaded(WOOD)) + cells


def room():
    dots = "".join(oval(x + y % 120 // 2, y, 7) for x in range(30, 1100, 60) for y in range(60, 460, 60))
    valance = "".join(flat(f"M{x} 0h142v34q-71 62 -142 0Z", INK) + flat(f"M{x} 0h142v30q-71 62 -142 0Z", shaded(PINK)) for x in range(0, 1136, 142))
    bows = "".join(at(x, 36, both_sides(shape("M0 0L24 -14V14Z", GOLD, 3)) + shape(oval(0, 0, 7), GOLD, 3)) for x in range(142, 1136, 142))
    return (flat("M0 0h1136V470H0Z", fade("#ffd3e2", "#fff1e6")) + flat(dots, WHITE, 0.6) + "".join(cabinet(x) for x in (121, 344, 568, 792, 1013))
            + flat("M0 0h1136V470H0Z", "#fff1e6", 0.4) + flat("M0 468h1136V640H0Z", fade("#d9607f", "#9c3660")) + flat("M0 464h1136v5H0Z", INK)
            + flat("M0 484h1136v4H0ZM0 494h1136v2H0Z", GOLD, 0.7) + valance + bows)


def clerk():
    """Stands on (0, 0), with a present in her hands."""
    bob = shape("M-66 -190Q-86 -312 0 -312T66 -190Q40 -172 0 -180Q-40 -172 -66 -190Z", shaded(HAIR), 4.5)
    legs = both_sides(rope("M14 -70V-20", SKIN, 15, 4.5) + shape("M3 -20H25Q42 -13 38 0H3Z", RED, 4.5))
    suit = (shape("M-30 -118H30L42 -56Q0 -46 -42 -56Z", shaded(NAVY), 4.5) + shape("M-28 -180Q0 -188 28 -180L35 -106H-35Z", shaded(PINK), 4.5)
            + shape("M-14 -182L0 -156L14 -182Z", WHITE, 3) + both_sides(rope("M30 -166L50 -132L30 -112", PINK, 17, 4.5)))
    hands = present(0, -92, SKY, 1.1) + both_sides(shape(oval(29, -110, 10), SKIN, 4))
    head = (shape(oval(0, -238, 57, 56), SKIN, 4.5) + flat(oval(-36, -207, 9, 5.5) + oval(38, -207, 9, 5.5), "#ffa78f")
            + shape("M-60 -222Q-72 -306 0 -306T60 -222Q44 -240 30 -272Q0 -244 -48 -248Z", shaded(HAIR), 4.5)
            + at(22, -306, shape(box(-38, -24, 76, 32, 12), shaded(PINK), 4.5) + flat(box(-36, -6, 72, 7), WHITE) + at(0, -8, shape(star(11), GOLD, 2.5)), turn=14))
    return flat(oval(0, 0, 62, 10), INK, 0.22) + bob + legs + suit + hands + head


def prizes():
    """Shown where a series has no banner, and small enough for any banner to cover it."""
    return (flat(oval(0, 27, 84, 5), INK, 0.18) + present(-50, 26, SKY, 0.7) + present(50, 26, GREEN, 0.7) + present(0, 28, RED, 0.95)
            + sparkle(-92, -8, 11) + sparkle(92, -14, 8))


def symbols():
    return {"CityExchangeRoom": room(), "CityExchangeClerkArt": clerk(), "CityExchangePrizesArt": prizes(),
            "CityExchangeGiftArt": display(GOLD, present(22, 74, RED, 2.3) + at(-54, 38, piece(ORANGE, BOOT), 0.5, -12) + at(-30, -52, piece(PURPLE, CROWN), 0.4, 14)),
            "CityExchangeFriendArt": display(SKY, at(-42, 26, piece(TEAL, STAR), 0.62, -10) + at(46, 26, piece(ORANGE, BOOT), 0.62, 10) + present(0, -26, PINK, 1.15))}
