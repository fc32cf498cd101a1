"""The events that take the pitch: the calcio dance, the all-stars and the opening game. Figures stand on (0, 0)."""
import math
import random

from art import *
from stadium import rounded, through

HAIRS = {
    "short": "M-25 -2Q-29 -29 0 -29Q29 -29 25 -2Q20 -6 17 -14Q4 -6 -12 -14Q-17 -6 -25 -2Z",
    "spiky": "M-25 -2L-31 -17L-22 -19L-21 -32L-9 -27L0 -38L8 -27L22 -32L22 -20L31 -16L25 -2L16 -14L8 -8L1 -15L-8 -8L-15 -14Z",
    "bob": "M-26 16Q-36 -29 0 -29Q36 -29 26 16L20 14Q22 -4 14 -13Q0 -5 -18 -9Q-22 2 -20 14Z",
}
# Elbow and hand of the left arm, then of the right one.
ARMS = {"cheer": ((-26, -52), (-35, -68), (26, -52), (35, -68)), "swing": ((-24, -38), (-36, -34), (26, -52), (33, -70)),
        "proud": ((-25, -36), (-15, -28), (25, -36), (15, -28))}


def words(content, style, x, y, width, height=60):
    return f'<text class="{style}" x="{x}" y="{y}" game:box="{width} {height}">{content}</text>'


SHADOW = flat(oval(0, 0, 22, 5), "#14772f", 0.35)


def figure(shirt, hair, colour, arms, skin="#ffdab8", held="", skirt=None, hat="", kick=0):
    left_elbow, left_hand, right_elbow, right_hand = ARMS[arms]
    legs = "".join(rope(through((side * 6, -22), foot), skin, 7, 2.5) + shape(oval(foot[0] + side * 2, foot[1] + 1, 7, 4), WHITE, 2.5)
                   for side, foot in ((-1, (-8, -5)), (1, (8 + kick, -5 - kick * 0.7))))
    limbs = rope(through((-11, -45), left_elbow, left_hand) + through((11, -45), right_elbow, right_hand), skin, 6.5, 2.5)
    hips = shape("M-13 -29H13L21 -16Q0 -9 -21 -16Z", skirt, 2.5) if skirt else shape("M-13 -28H13L15 -16H2L0 -20L-2 -16H-15Z", WHITE, 2.5)
    face = (shape(oval(0, 0, 24, 22), skin, 2.5) + flat(oval(-8, 2, 3, 4.5) + oval(10, 2, 3, 4.5), INK)
            + flat(oval(-9, 0, 1.2) + oval(9, 0, 1.2), WHITE) + flat(oval(-15, 9, 4, 2.5) + oval(17, 9, 4, 2.5), "#ff8f80", 0.7)
            + shape("M-4 10H6Q5 17 1 17Q-3 17 -4 10Z", RED, 1.8) + shape(HAIRS[hair], colour, 2.5) + hat)
    return (legs + limbs + hips + shape("M-12 -50H12L14 -27Q0 -24 -14 -27Z", shirt, 2.5)
            + at(0, -37, flat(star(6), WHITE)) + at(0, -70, face) + "".join(at(*hand, held) for hand in (left_hand, right_hand) if held))


def in_turn(*pictures):
    return "".join(f'<g game:on="{frames}">{rounded(picture)}</g>' for frames, picture in zip(("1-12", "13-"), pictures))


def dancing(scale, **look):
    """A dancer, in the air when the ring takes its step."""
    poses = in_turn(*(at(0, 0, figure(arms=arms, kick=kick, **look), scale) for arms, kick in (("cheer", 0), ("swing", 11))))
    return (at(0, 0, SHADOW, scale)
            + f'<g game:frames="25" game:keys="1 y=-12 ease=sineIn; 6 y=0; 20 y=0 ease=sineOut; 25 y=-12">{poses}</g>')


def waving(x, y, scale, poses, look, mirror=False):
    """Two poses in turn."""
    figures = (figure(*look[:3], arms, *look[3:]) for arms in poses)
    return (rounded(at(x, y, SHADOW, scale))
            + f'<g game:frames="24">{in_turn(*(at(x, y, mirrored(one) if mirror else one, scale) for one in figures))}</g>')


def pompom(colour):
    return shape(star(12, 9, 0.72), colour, 2)


def ribbon(y, half, colour, title):
    tail = shape(f"M{half - 16} {y - 18}h52l-16 26l16 26h-52Z", dark(colour), 4)
    return (rounded(both_sides(tail) + shape(box(-half, y - 32, 2 * half, 62, 12), colour) + line(f"M{12 - half} {y - 24}H{half - 12}", light(colour), 4))
            + words(title, "heading", 0, y - 2, 2 * half - 24))


def confetti(width, top, bottom):
    chance = random.Random(2)
    return "".join(at(chance.uniform(-width, width), chance.uniform(top, bottom), flat("M-5 -3H5V3H-5Z", colour), turn=chance.randrange(180))
                   for colour in [GOLD, WHITE, PINK, SKY, ORANGE] * 8)


def twinkling(*places):
    return ('<g game:frames="24">' + "".join(f'<g game:on="{frames}">{"".join(sparkle(x, y, 14) for x, y in places[i::2])}</g>'
                                             for i, frames in enumerate(("1-12", "13-"))) + "</g>")


def dance():
    costumes = [(RED, "bob", "#8a4b24", GOLD), (BLUE, "spiky", "#3d4470", WHITE), (GOLD, "bob", "#cf4a2c", PINK), (PURPLE, "short", "#f7bd3e", SKY)]
    for number, (shirt, hair, colour, held) in enumerate(costumes, 1):
        art = dancing(0.74, shirt=shirt, hair=hair, colour=colour, held=pompom(held), skirt=WHITE if hair == "bob" else None)
        yield f'<symbol id="Dancer{number}" game:frames="25">{art}</symbol>'
    feathers = "".join(at(0, -84, shape(oval(0, -58, 13, 38), colour, 3) + line("M0 -30V-80", light(colour, 0.6), 3), turn=turn)
                       for turn, colour in ((-78, TEAL), (78, TEAL), (-52, GOLD), (52, GOLD), (-26, PINK), (26, PINK), (0, ORANGE)))
    stage = shape("M-78 0v16a78 22 0 0 0 156 0v-16Z", RED, 3.5) + shape(oval(0, 0, 78, 22), CREAM, 3.5)
    crown = shape("M-14 -24L-17 -40L-7 -32L0 -44L7 -32L17 -40L14 -24Z", GOLD, 2.5)
    yield ('<symbol id="DanceMain" game:class="ButtonMotion" game:frames="25">' + rounded(stage + feathers)
           + dancing(1.4, shirt=PINK, hair="bob", colour="#5b3a8f", skin="#f0b583", held=pompom(GOLD), skirt=GOLD, hat=crown)
           + '<use href="pitch.svg#GroundHeadCalcio" x="45" y="-249"/></symbol>')
    yield '<symbol id="GroundDance"><use game:part="main" href="#DanceMain"/></symbol>'


def floating(art):
    return f'<g game:frames="48"><g game:keys="1 y=0 ease=sineOut; 13 y=-6 ease=sineIn; 25 y=0 ease=sineOut; 37 y=4 ease=sineIn; 49 y=0">{art}</g></g>'


def all_star():
    stars = [(-180, 46, ("proud", "cheer"), (RED, "short", "#3d4470")), (180, 46, ("cheer", "proud"), (BLUE, "bob", "#8a4b24")),
             (-96, 56, ("cheer", "swing"), (RED, "spiky", "#f7bd3e")), (96, 56, ("swing", "cheer"), (BLUE, "spiky", "#cf4a2c"))]
    stage = (flat(oval(6, 84, 226, 40), "#14772f", 0.35) + shape("M-216 52v22a216 40 0 0 0 432 0v-22Z", NAVY)
             + shape(oval(0, 52, 216, 40), CREAM) + line(oval(0, 52, 196, 31), GOLD, 4))
    trophy = (shape("M-9 -50H9Q7 16 24 32H-24Q-7 16 -9 -50Z", GOLD, 4) + shape(box(-34, 30, 68, 24, 6), PURPLE, 4))
    gold = floating(rounded(at(0, -62, shape(star(52, 5, 0.55), GOLD, 5) + flat(star(36, 5, 0.55), "#ffe98a"))))
    team = "".join(waving(x, y, 1.35, poses, look) for x, y, poses, look in stars)
    between = '<rect x="-220" y="-130" width="452" height="250" opacity="0"/>'  # taps between the figures count, too
    yield ('<symbol id="GroundAllStar" game:class="ButtonMotion">' + between + rounded(stage + trophy) + gold + team
           + ribbon(90, 172, PURPLE, "オールスター開催中") + twinkling((-205, -40), (96, -124), (208, -30), (-92, -120)) + "</symbol>")


def opening_game():
    arch = ""
    for i in range(25):
        turn, colour = math.pi * i / 24, [RED, WHITE, GOLD, BLUE][i % 4]
        x, y = round(-236 * math.cos(turn)), round(40 - 140 * math.sin(turn))
        arch += shape(oval(x, y, 21), colour, 3) + flat(oval(x - 7, y - 8, 5, 4), WHITE, 0.7)
    carpet = (both_sides(flat(oval(236, 60, 34, 9), "#14772f", 0.35)) + shape("M-62 10H62L86 82H-86Z", NAVY, 3)
              + both_sides(line("M52 14L74 80", GOLD, 4)))
    plinth = shape("M-24 14H24L28 50H-28Z", WHITE, 3) + shape(box(-32, 4, 64, 14, 5), GOLD, 3)
    captains = (waving(-122, 54, 1.45, ("swing", "cheer"), (BLUE, "spiky", "#8a4b24"))
                + waving(122, 54, 1.45, ("cheer", "swing"), (ORANGE, "short", "#3d4470", "#f0b583"), mirror=True))
    yield ('<symbol id="GroundOpeningGame">' + rounded(carpet + arch + confetti(180, -110, 0) + plinth) + captains
           + floating('<use href="../Common/ball.svg#Ball" transform="translate(0 -26) scale(0.32)"/>') + ribbon(90, 132, RED, "リーグ開幕！")
           + twinkling((-50, -66), (46, -78), (58, -20), (-56, -12)) + "</symbol>")


def elements():
    yield from dance()
    yield from all_star()
    yield from opening_game()
