"""Signs for abilities, labels and tickets, each about 100 wide and high around (0, 0)."""
from art import *

BOLT = shape("M14 -50L-30 10H-5L-15 50L31 -13H6Z", shaded(GOLD), 5)
STAR = shape(star(50), shaded(GOLD), 5) + line("M-9 -16L-1 -31", WHITE, 4)
BALL = ball(0, 0, 46)

HEART = (shape("M0 44C-66 2 -50 -46 -20 -42Q-6 -40 0 -26Q6 -40 20 -42C50 -46 66 2 0 44Z", shaded(RED), 5)
         + line("M-34 0H-17L-9 -14L2 16L11 -5L16 0H34", WHITE, 5))

FLAME_PATH = "M4 -52Q40 -18 36 14Q32 46 0 48Q-36 44 -36 10Q-34 -8 -18 -22Q-15 -6 -4 -6Q8 -24 4 -52Z"
FLAME = shape(FLAME_PATH, fade(RED, ORANGE), 5) + at(0, 19, flat(FLAME_PATH, fade(GOLD, CREAM)), 0.52)

BOOT = (shape(box(-34, 24, 11, 14, 3) + box(-16, 24, 11, 14, 3) + box(14, 24, 11, 14, 3) + box(31, 24, 11, 14, 3), GOLD)
        + shape("M-40 -26Q-24 -14 -10 -30Q6 -8 32 -2Q54 4 50 26H-40Q-48 0 -40 -26Z", fade(WHITE, WHITE, SILVER), 5)
        + line("M-26 18L-14 0M-13 18L-2 2", RED, 6) + line("M-3 -20L-8 -13M7 -12L2 -5M18 -7L14 0"))

WING = shape("M30 26Q34 -16 0 -30Q-24 -36 -50 -44Q-48 -24 -28 -16Q-38 -14 -46 -16Q-40 2 -18 3Q-26 7 -33 6Q-20 30 30 26Z",
             fade(WHITE, light(SKY)), 5) + line("M-28 -16L-4 -8M-18 3L4 8", INK, 3)

DUMBBELL = at(0, 0, shape(box(-52, -6, 104, 12, 5), SILVER) + both_sides(
    shape(box(32, -20, 13, 40, 5), shaded(SILVER), 5) + shape(box(17, -31, 17, 62, 6), shaded(SILVER), 5)
    + line("M24 -22V-8", WHITE, 3)), turn=-25)

EYE = (shape("M-52 -4Q-10 -44 52 -14Q30 34 -6 28Q-34 24 -52 -4Z", WHITE, 5) + shape(oval(2, 0, 22), shaded(ORANGE))
       + flat(oval(2, 0, 11), INK) + flat(oval(-5, -8, 5), WHITE)
       + shape("M-56 -6Q-34 -40 8 -38L2 -46Q36 -44 58 -16Q-6 -34 -56 -6Z", BROWN))

SNOWFLAKE = "".join(at(0, 0, line("M0 0V-46M-12 -38L0 -26L12 -38", colour, width), turn=60 * i)
                    for colour, width in [(INK, 16), (WHITE, 7)] for i in range(6)) + shape(star(15, 3, 1), SKY, 3)

RINGS = (rope(oval(-18, 0, 26), GOLD, 10) + rope(oval(18, 0, 26), WHITE, 10)
         + f'<g stroke-linecap="butt">{line("M-16 -25.9A26 26 0 0 1 7.7 -4", INK, 18)}{line("M-19.8 -25.9A26 26 0 0 1 8 -0.5", GOLD, 10)}</g>')
PARTED_RINGS = (rope(oval(-31, 6, 20), GOLD, 10) + rope(oval(31, 6, 20), WHITE, 10)
                + line("M0 -44V-26M-15 -40L-9 -24M15 -40L9 -24", INK, 7))

SHIELD_PATH = "M0 -48Q20 -38 42 -40V2Q38 34 0 50Q-38 34 -42 2V-40Q-20 -38 0 -48Z"
SHIELD = (shape(SHIELD_PATH, shaded(SILVER), 5) + at(0, 0, shape(SHIELD_PATH, shaded(BLUE)), 0.74)
          + shape(star(20), WHITE, 3))

SWORD = at(0, 0, shape("M0 -58L12 -42V20H-12V-42Z", fade(WHITE, SILVER), 5) + line("M0 -40V14", SKY, 3)
           + shape(box(-6, 26, 12, 28, 5), BROWN) + shape(box(-25, 17, 50, 12, 6), GOLD), turn=40)


def glove(colour):
    fingers = "".join(rope(f"M{x} 0L{1.35 * x} {top}", colour, 13) for x, top in
                      [(-19, -30), (-6, -41), (7, -41), (20, -29)])
    return (rope("M-18 18L-42 0", colour, 13) + fingers + line("M-27 -8Q-30 26 -20 32H22Q31 20 28 -8", INK, 8)
            + flat("M-25 -12H26Q30 20 20 32H-18Q-28 24 -25 -12Z", colour) + line("M-20 16L-34 6", colour, 13)
            + line("M-12 6Q2 -1 16 6", dark(colour), 3) + shape(box(-24, 30, 50, 18, 5), RED))


BOOK = (shape("M-52 -26V38Q-20 32 0 44Q20 32 52 38V-26Z", RED, 5)
        + both_sides(shape("M0 -26Q20 -42 45 -35V28Q20 22 0 36Z", CREAM))
        + line("M-34 -20l12 12m0 -12l-12 12M-24 4l12 12m0 -12l-12 12", RED) + line(oval(16, 12, 6), BLUE)
        + line("M25 5Q34 -4 30 -20M22 -14L30 -22L37 -13", BLUE))

CROWN = (shape("M-38 30L-46 -20L-20 2L0 -34L20 2L46 -20L38 30Z", shaded(GOLD), 5)
         + shape(oval(-46, -24, 7) + oval(0, -38, 8) + oval(46, -24, 7), WHITE) + shape(box(-41, 26, 82, 14, 5), ORANGE)
         + shape("M0 -4L9 8L0 20L-9 8Z", RED, 3))

BULB = (shape(box(-13, 22, 26, 24, 8), SILVER) + shape("M-15 26Q-16 14 -26 2A33 33 0 1 1 26 2Q16 14 15 26Z", shaded(GOLD), 5)
        + line("M-5 24L-10 -6L0 0L10 -6L5 24", ORANGE) + line("M-21 -22Q-17 -36 -4 -40", WHITE))

CAPSULE = at(0, 0, shape(oval(0, 0, 43), fade(WHITE, light(SKY)), 5) + at(0, -13, shape(star(19), GOLD, 3))
             + shape("M-43 4A43 43 0 0 0 43 4Z", shaded(GREEN), 5) + shape(box(-47, -1, 94, 10, 5), GREEN), turn=-18)

CARD = (at(-10, 2, shape(box(-28, -40, 56, 80, 7), PURPLE), turn=-16)
        + at(10, 0, shape(box(-28, -40, 56, 80, 7), WHITE) + flat(box(-21, -33, 42, 66, 3), shaded(RED))
             + shape(star(18), GOLD, 3), turn=10))

GEM = (shape("M-26 -36H26L48 -10L0 44L-48 -10Z", shaded(SKY), 5) + flat("M-18 -10L0 -34L18 -10L0 38Z", WHITE, 0.6)
       + line("M-48 -10H48M-26 -36L-18 -10L0 44L18 -10L26 -36M-18 -10L0 -36L18 -10", INK, 3))

GEAR = shape(polygon(polar(radius, 45 * i + turn) for i in range(8)
                     for radius, turn in [(34, -15), (47, -9), (47, 9), (34, 15)]), shaded(SILVER), 5) + shape(
    oval(0, 0, 15), ORANGE)

PLANE = at(0, 0, shape("M0 -54Q9 -48 9 -32V-16L50 10V22L9 10L7 32L20 43V51L0 45L-20 51V43L-7 32L-9 10L-50 22V10L-9 -16"
                       "V-32Q-9 -48 0 -54Z", WHITE, 5) + line("M-3 -36H3", BLUE, 5), turn=45)

WHISTLE = (line(oval(38, -24, 10), INK, 5) + shape("M-50 -22H12A32 32 0 1 1 -19 2L-50 -4Z", shaded(GOLD), 5)
           + shape(oval(12, 10, 13), ORANGE, 3) + shape(box(-18, -22, 14, 9), INK))

ARMBAND = (shape(oval(0, -24, 44, 13), ORANGE, 5) + shape("M-44 -24A44 13 0 0 0 44 -24V26A44 13 0 0 1 -44 26Z", shaded(GOLD), 5)
           + line("M11 -1A16 16 0 1 0 11 21", RED, 8))

PENCIL = (shape(box(-46, -22, 80, 60, 8), WHITE, 5) + line("M-32 24H18M-32 8H-12", SKY, 5)
          + at(18, -16, shape("M-10 -36H10V20L0 40L-10 20Z", CREAM) + shape(box(-10, -30, 20, 50), GOLD)
               + shape(box(-10, -42, 20, 13, 3), PINK) + flat("M-5 30H5L0 40Z", INK), turn=35))

SHIRT = (shape("M-16 -40Q0 -28 16 -40L52 -22L41 2L28 -3V42H-28V-3L-41 2L-52 -22Z", WHITE, 5)
         + flat(box(-19, -28, 10, 68) + box(9, -28, 10, 68), RED) + line("M-16 -40L0 -20L16 -40"))

ARROWS = "".join(at(0, 0, shape("M-44 -12Q-30 -40 14 -34V-48L48 -24L14 0V-15Q-20 -24 -44 -12Z", shaded(colour), 5), turn=turn)
                 for colour, turn in [(GOLD, 0), (SKY, 180)])

CONE = (shape(box(-42, 32, 84, 13, 5), dark(ORANGE, 0.15), 5) + shape("M-8 -46H8L30 33H-30Z", shaded(ORANGE), 5)
        + shape("M-16 -16H16L22 6H-22Z", WHITE))


def bottle(colour):
    return (shape(box(-12, -58, 24, 18, 4), WHITE) + shape("M-12 -42H12L26 -24V40q0 10 -10 10H-16q-10 0 -10 -10V-24Z", shaded(colour))
            + shape(box(-26, -10, 52, 36), WHITE, 3) + at(0, 9, STAR, 0.28))
