"""The kit room, its podium, a kit that may stand on it, and the pictures on the buttons of the equipment menus."""
from art import *
from signs import BOOK, BOOT, CARD, CROWN, FLAME, GEM, bottle, glove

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
    boots = at(-14, 8, BOOT) + at(16, 16, BOOT)
    bottles = "".join(at(x, 6, bottle(colour), 0.8) for x, colour in ((-42, BLUE), (0, RED), (42, GREEN)))
    towels = "".join(shape(box(-48, y, 96, 20, 9), shaded(colour), 5) for y, colour in ((25, BLUE), (5, WHITE), (-15, SKY)))
    gloves = at(-22, 2, glove(ORANGE), 0.9, -8) + at(24, 2, glove(ORANGE), 0.9, 8)
    football = ball(0, 4, 41)
    return (wall() + floor() + shelf(30, 92, [boots, CROWN, gloves]) + shelf(372, 92, [football, towels, bottles])
            + shelf(714, 92, [towels, boots, football]))


def medal(colour, sign):
    return shape(star(62, 12, 0.8), shaded(ORANGE)) + shape(oval(0, 0, 47), shaded(GOLD)) + shape(oval(0, 0, 37), dark(colour), 3) + at(0, 0, sign, 0.58)


def kit():
    """A shirt and shorts on a tailor's stand, with boots and a ball at its foot."""
    stand = (shape(oval(0, -4, 40, 10), shaded(WOOD)) + shape(box(-7, -300, 14, 296, 5), shaded(WOOD))
             + shape(oval(0, -304, 14), shaded(GOLD)))
    shorts = shape("M-50 -166H50L60 -92H10L0 -116L-10 -92H-60Z", shaded(WHITE), 5) + line("M-43 -150L-49 -99M43 -150L49 -99", BLUE, 6)
    shirt = (shape("M-24 -286Q0 -272 24 -286L62 -274L98 -226L68 -204L54 -222L57 -152Q0 -140 -57 -152L-54 -222L-68 -204L-98 -226L-62 -274Z", shaded(BLUE), 5)
             + line("M-87 -229L-66 -214M87 -229L66 -214M-48 -166Q0 -156 48 -166", WHITE, 7)
             + shape("M-24 -286Q0 -272 24 -286L33 -282L0 -250L-33 -282Z", WHITE) + at(0, -208, shape(star(27), shaded(GOLD))))
    return stand + shorts + shirt + at(-68, -26, BOOT, 0.66) + at(-52, -10, BOOT, 0.7) + ball(58, -22, 31)


def podium():
    """A podium, with things to equip floating around the player on it."""
    ground = (flat(oval(0, 28, 148, 30), INK, 0.22) + shape("M-132 0V20A132 30 0 0 0 132 20V0Z", shaded(GOLD)) + shape(oval(0, 0, 132, 30), "#5fd068")
              + line(oval(0, 0, 104, 21), WHITE, 4))
    return (glow(0, -190, 168, 0.9) + ground + at(-112, -318, CARD, 0.8, -14)
            + at(104, -346, medal(RED, FLAME), 0.62, 10) + at(116, -116, bottle(GREEN), 0.76, 14)
            + sparkle(-10, -352, 16) + sparkle(-128, -178, 13) + sparkle(-104, -66, 9) + sparkle(142, -208, 10))


def showcase(colour, art):
    frame = box(-76, -98, 152, 196, 14)
    return flat(frame, fade(colour, light(colour, 0.8))) + glow(0, 0, 74) + line(frame, INK, 3) + art + sparkle(52, -74, 12) + sparkle(-54, 74, 9)


def symbols():
    return {"KitRoom": room(), "KitPodium": podium(), "KitStand": kit(),
            "KitSkillArt": showcase(SKY, at(2, 0, CARD, 1.4)),
            "KitAbilityArt": showcase(light(PURPLE, 0.2), at(-18, -40, GEM, 0.95, -12) + at(14, 28, medal(RED, FLAME), 0.9, 8)),
            "KitDrinkArt": showcase("#ffb86b", at(-30, -6, bottle(BLUE), 1.05, -12) + at(24, 16, bottle(RED), 1.25, 10)),
            "KitSkillBookArt": showcase(light(GREEN, 0.3), at(-4, -42, CARD, 0.8, -6) + at(0, 30, BOOK, 1.2))}
