"""The kit room, its hero, and the pictures on the buttons of the equipment menus."""
from art import *
from people import supporter
from signs import BOLT, BOOK, BOOT, CARD, CROWN, FLAME, bottle, glove

WOOD = "#d9a05a"


def wall():
    boards = "".join(f"M{x} 22V330" for x in range(71, 1136, 71))
    panels = "".join(box(x, 362, 118, 76, 8) for x in range(12, 1136, 142))
    return (flat(box(0, 0, 1136, 345), fade("#7f68dc", "#b9a6f5")) + line(boards, WHITE, 3, 0.14) + flat(box(0, 0, 1136, 16), NAVY)
            + flat(box(0, 16, 1136, 5), GOLD) + flat(box(0, 340, 1136, 122), shaded(NAVY)) + line(panels, WHITE, 3, 0.18)
            + flat(box(0, 332, 1136, 12), GOLD) + flat(box(0, 344, 1136, 3) + box(0, 329, 1136, 3), INK))


def floor():
    seams = "".join(f"M{568 + 62 * i} 462L{568 + 92 * i} 638" for i in range(-6, 7))
    return (flat(box(0, 460, 1136, 180), fade("#c98a48", "#f3c583")) + line(seams, BROWN, 3, 0.4)
            + flat(box(0, 460, 1136, 14), INK, 0.2) + flat(box(0, 458, 1136, 4), INK))


def shelf(x, y, things):
    width = 92 * len(things)
    return (flat(box(x + 4, y + 12, width - 8, 12), INK, 0.18) + "".join(at(x + 46 + 92 * i, y - 30, thing, 0.66) for i, thing in enumerate(things))
            + shape(box(x, y, width, 14, 5), shaded(WOOD), 3))


def room():
    return wall() + floor() + shelf(30, 118, [BOOT, CROWN, glove(ORANGE)])


def medal(colour, sign):
    return shape(star(62, 12, 0.8), shaded(ORANGE)) + shape(oval(0, 0, 47), shaded(GOLD)) + shape(oval(0, 0, 37), dark(colour), 3) + at(0, 0, sign, 0.58)


def hero():
    """On a podium, with what can be equipped floating around him."""
    podium = (flat(oval(0, 28, 148, 30), INK, 0.22) + shape("M-132 0V20A132 30 0 0 0 132 20V0Z", shaded(GOLD)) + shape(oval(0, 0, 132, 30), "#5fd068")
              + line(oval(0, 0, 104, 21), WHITE, 4))
    return (glow(0, -190, 168, 0.9) + podium + at(-4, 4, supporter(4, BLUE), 1.62) + at(-112, -318, CARD, 0.8, -14)
            + at(104, -346, medal(RED, FLAME), 0.62, 10) + at(116, -116, bottle(GREEN), 0.76, 14)
            + sparkle(-10, -352, 16) + sparkle(-128, -178, 13) + sparkle(-104, -66, 9) + sparkle(142, -208, 10))


def showcase(colour, art):
    frame = box(-76, -98, 152, 196, 14)
    return flat(frame, fade(colour, light(colour, 0.8))) + glow(0, 0, 74) + line(frame, INK, 3) + art + sparkle(52, -74, 12) + sparkle(-54, 74, 9)


def symbols():
    return {"KitRoom": room(), "KitHero": hero(),
            "KitSkillArt": showcase(SKY, at(2, 0, CARD, 1.4)),
            "KitAbilityArt": showcase(light(PURPLE, 0.2), at(-20, -32, medal(BLUE, BOLT), 0.76, -12) + at(14, 28, medal(RED, FLAME), 0.9, 8)),
            "KitDrinkArt": showcase("#ffb86b", at(-30, -6, bottle(BLUE), 1.05, -12) + at(24, 16, bottle(RED), 1.25, 10)),
            "KitSkillBookArt": showcase(light(GREEN, 0.3), at(-4, -42, CARD, 0.8, -6) + at(0, 30, BOOK, 1.2))}
