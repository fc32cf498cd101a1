"""The heads of the dragon and the tiger, about 130 wide around (0, 0)."""
from art import *

SCALES, FUR = "#3fb0f5", "#ffa62b"


def eye(iris):
    return (shape("M10 -8L36 -19Q42 4 24 4Q12 4 10 -8Z", WHITE, 3) + flat(oval(23, -5, 7), iris) + flat(oval(23, -5, 4), INK)
            + flat(oval(25, -8, 2), WHITE) + line("M7 -9L39 -22", INK, 5))


def jaws(y):
    return at(0, y, shape("M-22 0Q0 6 22 0Q18 22 0 22Q-18 22 -22 0Z", "#a3203f", 3) + flat(oval(0, 16, 9, 4.5), PINK)
              + both_sides(shape("M9 3L14 13L19 1Z", WHITE, 1.5)))


def dragon():
    horn = shape("M16 -38Q22 -62 44 -70Q38 -52 38 -30Z", shaded(GOLD), 3.5)
    frill = shape("M40 -26L66 -30L56 -12L68 0L54 8L60 26L36 24Z", shaded(TEAL), 3.5)
    head = "M0 -46Q44 -46 48 -6Q50 14 38 26Q36 56 0 56Q-36 56 -38 26Q-50 14 -48 -6Q-44 -46 0 -46Z"
    return (both_sides(horn + frill) + shape(head, shaded(SCALES)) + shape("M-10 -36L0 -60L10 -36L0 -24Z", shaded(TEAL), 3)
            + jaws(28) + shape(oval(0, 19, 31, 14), light(SCALES, 0.6), 3)
            + both_sides(eye(GOLD) + flat(oval(11, 16, 3.5, 4), INK) + rope("M30 22Q48 24 48 38Q48 50 60 48", GOLD, 3, 2)))


def tiger():
    ear = shape(oval(38, -40, 18), shaded(FUR)) + flat(oval(38, -40, 9), PINK)
    head = "M0 -48Q48 -48 53 -6L64 10L54 14L60 30L44 32Q32 56 0 56Q-32 56 -44 32L-60 30L-54 14L-64 10L-53 -6Q-48 -48 0 -48Z"
    stripes = flat("M0 -42L20 -39L0 -34ZM0 -30L14 -27L0 -23ZM53 -4L38 8L55 4ZM54 15L37 21L54 24Z", INK)
    return (both_sides(ear) + shape(head, shaded(FUR)) + flat(oval(0, 32, 33, 22), CREAM) + jaws(28)
            + both_sides(stripes + eye(GREEN) + shape(oval(13, 22, 15, 11), WHITE, 2.5))
            + shape("M-9 9H9L0 19Z", PINK, 3))


def emblems():
    return {name: shape(oval(0, -2, 64), shaded(colour), 5) + line(oval(0, -2, 58), WHITE, 4) + at(0, 2, head, 0.8)
            for name, colour, head in (("dragon", NAVY, dragon()), ("tiger", RED, tiger()))}


def symbols():
    return {"AllstarDragon": dragon(), "AllstarTiger": tiger()}
