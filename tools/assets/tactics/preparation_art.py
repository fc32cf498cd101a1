"""The pictures on the buttons of the match preparation, each around its middle."""
from art import *
from people import head, supporter
from signs import CARD, EYE, GEM, PENCIL, bottle
from tiles import tactics

FRAME = box(-134, -70, 268, 140, 14)


def window(sky, art):
    return flat(FRAME, fade(sky, WHITE)) + flat("M-134 40Q0 24 134 40V56q0 14 -14 14H-120q-14 0 -14 -14Z", shaded(GREEN)) + line(FRAME, INK, 3) + art


def position():
    marks = "M0 -68V68M-132 -36H-98V36H-132M132 -36H98V36H132" + oval(0, 0, 26)
    arrows = "".join(at(0, 0, shape("M38 -10L54 0L38 10Z", GOLD, 3), turn=turn) for turn in range(0, 360, 90))
    return (flat(FRAME, shaded(GREEN)) + line(marks, WHITE, 3, 0.8) + line(FRAME, INK, 3) + at(-76, -30, head(1), 0.5) + at(-56, 36, head(2), 0.5)
            + at(48, 0, flat(box(-58, -58, 116, 116, 6), CREAM, 0.45) + arrows + at(0, 3, head(6), 0.72)))


def megaphone():
    return at(0, 0, shape("M-40 -10L34 -34V34L-40 10Z", shaded(RED), 5) + shape(oval(34, 0, 12, 34), CREAM, 5)
              + shape(box(-50, -13, 14, 26, 5), WHITE, 5), turn=-20)


def symbols():
    return {"PreparationPositionArt": position(),
            "PreparationEquipArt": window(light(PURPLE), at(-56, -2, CARD, 1.15) + at(80, 8, bottle(ORANGE), 0.95, 8) + at(16, 34, GEM, 0.54)
                                          + sparkle(24, -42, 13)),
            "PreparationStrategyArt": window("#ffb86b", at(50, -6, tactics(), 1.25, 5) + at(-70, 62, supporter(4, BLUE), 0.66)),
            "PreparationBoardArt": at(0, 3, PENCIL, 0.5), "PreparationOpponentArt": at(0, 0, EYE, 0.5),
            "PreparationYaleArt": at(0, 0, megaphone(), 0.52)}
