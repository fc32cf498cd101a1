"""The airport, the sky over the sea, and what travels."""
from art import *


def plane():
    """Flies to the right; 200 long."""
    body = "M-96 -14H54Q92 -12 102 6Q100 20 66 20H-52Q-84 14 -96 -14Z"
    windows = "".join(oval(x, -1, 4.5) for x in range(-46, 50, 16))
    return (shape("M-4 -12L-30 -38H-12L30 -12Z", shaded(SILVER)) + shape("M-90 -12L-104 -56H-84L-52 -12Z", shaded(RED))
            + shape(body, fade(WHITE, WHITE, SILVER)) + line("M-66 10H94", BLUE, 4) + flat(windows, BLUE)
            + shape("M66 -8Q82 -7 90 1H66Z", SKY, 2.5) + shape("M34 10L-22 52H-44L-8 10Z", shaded(RED)))


def cloud(x, y, scale):
    return at(x, y, flat("M-36 0A12 12 0 0 1 -32 -23A20 20 0 0 1 6 -30A15 15 0 0 1 30 -20A10 10 0 0 1 34 0Z", WHITE, 0.92), scale)


def globe():
    lands = ("M-27 -20Q-12 -34 -2 -26Q-12 -18 -6 -10Q-16 -4 -12 4Q2 6 -4 18L-12 30Q-22 14 -20 2Q-32 -6 -27 -20Z"
             "M10 -28Q28 -24 33 -6Q24 -10 22 0Q28 12 16 24Q10 12 10 4Q0 -4 10 -12Z")
    return shape(oval(0, 0, 36), shaded(BLUE)) + flat(lands, light(GREEN, 0.2)) + line("M-22 -22Q-14 -30 -4 -31", WHITE, 3, 0.7)


def suitcase(colour):
    return (line("M-12 -70V-100H12V-70", INK, 5) + shape(oval(-18, -4, 6) + oval(18, -4, 6), INK) + shape(box(-30, -76, 60, 70, 10), shaded(colour))
            + line("M-16 -68V-14M16 -68V-14", dark(colour), 3) + at(0, -42, shape(star(13), WHITE, 2.5)))


def airport():
    tower = (shape("M-14 0L-10 -120H10L14 0Z", fade(WHITE, SILVER), 3) + shape("M-26 -120L-34 -152H34L26 -120Z", SKY, 3)
             + shape(box(-38, -164, 76, 14, 6), RED, 3) + line("M0 -164V-186", INK, 3))
    outside = (flat(box(0, 0, 1136, 420), fade("#3d9df5", "#d8f2ff")) + cloud(330, 110, 1.3) + cloud(760, 170, 1.6) + cloud(40, 200, 1.4)
               + cloud(1090, 150, 1.1) + flat("M0 340Q140 270 300 330T620 320T900 325T1136 310V360H0Z", "#8fd3ae")
               + flat(box(0, 345, 1136, 80), shaded(GREEN)) + flat(box(0, 368, 1136, 36), "#7d8bb0")
               + line("".join(f"M{x} 386h44" for x in range(10, 1090, 90)), WHITE, 4) + at(1094, 352, tower))
    posts = "".join(box(x, 0, 14, 424) for x in (220, 448, 674, 902))
    joints = "".join(f"M{568 + i * 130} 452L{568 + i * 140} 640" for i in range(-4, 5)) + "M0 500H1136M0 562H1136"
    return (outside + flat(posts + box(0, 96, 1136, 10), "#eef4ff", 0.85) + flat(box(0, 0, 1136, 22), NAVY)
            + flat(box(0, 420, 1136, 36), fade(WHITE, SILVER)) + flat(box(0, 452, 1136, 188), fade("#f3d9a8", CREAM))
            + line(joints, "#dcb87c", 2) + line("M2 420H1134M2 452H1134", INK, 3) + at(30, 528, suitcase(PINK), 0.72))


def sky():
    waves = "".join(f"M{x + 60 * (y % 80 // 40)} {y}q12 -9 24 0t24 0" for y in (520, 560, 600) for x in range(20, 1020, 170))
    return (flat(box(0, 0, 1136, 484), fade("#2b8df2", "#d8f2ff")) + cloud(60, 470, 1.7) + cloud(1070, 468, 1.8) + cloud(560, 476, 1.2)
            + flat(box(0, 480, 1136, 160), fade("#4fc3f0", "#1c6fd0")) + line(waves, WHITE, 3, 0.45))


def beach():
    shore = "M0 540Q280 500 568 530T1136 512V640H0Z"
    return at(0, -10, flat(shore, WHITE, 0.7)) + flat(shore, fade(CREAM, "#f3d9a8"))


def confetti():
    colours = (GOLD, RED, WHITE, GREEN, PINK)
    return "".join(at(30 + i * 25, 24 + i * i * 83 % 440, flat(box(-8, -4, 16, 8, 2), colours[i % 5]), turn=i * 47 % 180) for i in range(44))


def symbols():
    return {"AbroadAirport": airport(), "AbroadSky": sky(), "AbroadPlane": plane(), "AbroadGlobe": globe(),
            "AbroadHomecoming": beach() + confetti(), "AbroadTapRays": flat(star(92, 14, 0.78), GOLD)}
