"""The pictures on the buttons of the training hub, each around its middle."""
from art import *
from people import supporter
from signs import ARROWS, BOOK, BULB, CARD, CROWN, GEM, PENCIL, PLANE, SHIRT, WHISTLE, bottle


def window(sky, art):
    ground = "M-118 48Q0 30 118 48V76q0 14 -14 14H-104q-14 0 -14 -14Z"
    frame = box(-118, -90, 236, 180, 14)
    return flat(frame, fade(sky, WHITE)) + flat(ground, shaded(GREEN)) + line(frame, INK, 3) + art


def die():
    pips = "".join(oval(x, y, 6) for x, y in [(-17, -17), (17, -17), (0, 0), (-17, 17), (17, 17)])
    return shape(box(-34, -34, 68, 68, 14), fade(WHITE, WHITE, SILVER)) + flat(pips, INK)


def practice():
    squares = "".join(shape(oval(x, y, 32, 12), colour, 3) for x, y, colour in [(-58, 70, GOLD), (14, 66, RED), (80, 58, BLUE)])
    return window(SKY, squares + at(-56, 70, supporter(4, BLUE), 0.8) + at(56, -22, die(), 1, 18) + sparkle(98, -68, 12) + sparkle(10, -66, 9))


def stopwatch():
    ticks = "".join("M{} {}L{} {}".format(*polar(34, turn), *polar(40, turn)) for turn in range(0, 360, 30))
    return (shape(box(-7, -66, 14, 16), SILVER) + shape(box(-16, -76, 32, 13, 5), RED) + shape(oval(0, 0, 56), shaded(BLUE))
            + shape(oval(0, 0, 44), WHITE, 3) + flat("M0 0V-42A42 42 0 0 1 36.4 21Z", GOLD) + line(ticks, INK, 3)
            + line("M0 0L26 15", RED, 6) + flat(oval(0, 0, 6), INK))


def tactics():
    return (shape(box(-46, -38, 92, 76, 8), shaded(GREEN), 5) + line("M0 -34V34" + oval(0, 0, 12), WHITE, 2.5)
            + line("M-26 18Q-14 -24 24 -18M16 -27L26 -18L15 -10", GOLD, 5) + shape(oval(-27, 20, 8), BLUE, 3) + shape(oval(26, 16, 8), RED, 3))


def badge(art):
    return shape(oval(0, 0, 46), fade(WHITE, light(SKY)), 3) + at(0, 0, art, 0.76)


def symbols():
    small = {"Abroad": at(0, 0, shape(oval(0, 0, 42), shaded(BLUE))) + PLANE, "SubPlayer": SHIRT + at(28, 28, ARROWS, 0.5),
             "Regist": PENCIL, "Mission": CROWN, "Strategy": tactics(), "Gokui": at(0, 12, BOOK) + at(30, -30, BULB, 0.5)}
    return {"TrainingPracticeArt": practice(),
            "TrainingAutoArt": window("#ffb86b", at(-28, 8, stopwatch(), 1.1, -8) + at(68, 48, WHISTLE, 0.72, -12) + sparkle(74, -48, 16)
                                      + sparkle(98, -14, 9)),
            "TrainingEquipmentArt": window(light(PURPLE), at(-46, -4, CARD, 1.35) + at(72, 16, bottle(ORANGE), 1.05, 8) + at(14, 56, GEM, 0.56)
                                           + sparkle(34, -62, 13)),
            **{f"Training{name}Art": badge(art) for name, art in small.items()}}
