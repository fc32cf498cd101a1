"""The people who welcome a newcomer: supporters from the front, reporters from behind."""
from art import *

SKINS = ["#ffdab8", "#f0b583", "#c58b5e"]
HAIRS = ["#3d4470", "#8a4b24", "#f7bd3e", "#cf4a2c", "#b3bfd8"]
FRINGES = ["M-40 4Q-50 -46 0 -46T40 4Q34 -8 32 -18L20 -10L10 -22L-4 -11L-14 -22L-26 -11Q-36 -12 -40 4Z",
           "M-42 26Q-56 -46 0 -46T42 26Q34 8 33 -10Q6 -14 -10 -28Q-18 -14 -33 -8Q-34 8 -42 26Z",
           "M-39 2L-48 -22L-35 -27L-34 -46L-15 -42L-2 -56L12 -42L33 -48L34 -29L48 -22L39 2L28 -19L12 -12L2 -22L-12 -12L-26 -20Z"]


def head(number):
    """Laughing, around its middle."""
    if number % 2:
        eyes = line("M-22 4q7 -10 14 0M8 4q7 -10 14 0")
    else:
        eyes = flat(oval(-15, 2, 5.5, 8) + oval(15, 2, 5.5, 8), INK) + flat(oval(-13, -1, 2.5) + oval(17, -1, 2.5), WHITE)
    return (shape(oval(0, 0, 38, 36), SKINS[number % 3]) + flat(oval(-25, 15, 6, 4) + oval(25, 15, 6, 4), "#ffa78f") + eyes
            + shape("M-10 15Q0 18 10 15Q9 29 0 29T-10 15Z", "#b3263f", 3) + shape(FRINGES[number // 2 % 3], HAIRS[number % 5]))


def supporter(number, colour, scarf=False):
    """Stands on (0, 0), about 190 high, and waves or holds up a scarf."""
    skin = SKINS[number % 3]
    raised = rope("M20 -90L48 -108L56 -150", skin, 12) + rope("M20 -90L34 -99", colour, 15)
    lowered = rope("M-20 -90L-40 -70L-30 -54", skin, 12) + rope("M-20 -90L-29 -81", colour, 15)
    cloth = "M-62 -162Q0 -232 62 -162"
    held = rope(cloth, colour, 20) + f'<path d="{cloth}" fill="none" stroke="{WHITE}" stroke-width="20" stroke-linecap="butt" stroke-dasharray="12 20"/>'
    hand = shape(oval(57, -154, 10), skin)
    return (flat(oval(0, 0, 44, 8), INK, 0.2)
            + both_sides(rope("M11 -44V-12", skin, 13) + rope("M11 -22V-12", colour, 13) + shape("M2 -12H19Q32 -8 30 2H2Z", WHITE))
            + shape("M-23 -54H23L26 -32H4L0 -40L-4 -32H-26Z", NAVY)
            + (held + both_sides(raised + hand) if scarf else raised + hand + lowered)
            + shape("M-21 -98H21L25 -50Q0 -44 -25 -50Z", colour) + line("M-17 -72Q0 -68 17 -72", WHITE, 8) + at(0, -130, head(number)))


def camera():
    """From behind, with the player on its screen. Its flash is at (0, -44)."""
    return (shape(box(-15, -54, 30, 22, 5), SILVER) + shape(box(-8, -34, 16, 12), "#3b4568") + shape(box(-36, -24, 72, 48, 9), "#3b4568")
            + shape(box(-27, -15, 42, 30, 4), SKY, 2) + flat(oval(-6, -3, 6), SKINS[0]) + flat("M-15 14q0 -10 9 -10t9 10Z", WHITE)
            + flat(oval(25, -8, 4), RED) + flat(oval(25, 6, 4), SILVER))


def reporter(number, colour, holds=None):
    """From behind, around the middle of the head. A camera is held at (58, -62)."""
    skin, hair = SKINS[number % 3], HAIRS[number % 5]
    tool = {"camera": at(58, -62, camera()), None: "",
            "microphone": rope("M70 -30L80 -74", "#3b4568", 7) + shape(oval(83, -86, 14, 17), (RED, GOLD, TEAL)[number % 3])}[holds]
    arm = rope("M40 62L78 28L72 -20", colour, 21) + shape(oval(71, -32, 13), skin) if holds else ""
    hairdo = ("M-38 8Q-48 -44 0 -44T38 8Q34 28 18 26L10 32L0 26L-10 32L-18 26Q-34 28 -38 8Z",
              "M-44 38Q-54 -44 0 -44T44 38Q0 54 -44 38Z")[number % 3 == 1]
    return (tool + arm + shape("M-62 130V80Q-60 40 -18 36H18Q60 40 62 80V130Z", colour) + shape("M-20 28H20L24 42Q0 50 -24 42Z", WHITE, 3)
            + both_sides(shape(oval(38, 8, 8, 10), skin)) + shape(hairdo, hair) + line("M-22 -22Q-12 -33 4 -33", light(hair, 0.35), 6))
