"""The ground of a player's card, and the signs on its buttons."""
from art import *
from signs import ARROWS, BOOK, CARD, CROWN, GEM, PENCIL, SHIRT
from trophies import cup

LEFT, TOP, WIDTH, HEIGHT = -568, -320, 1136, 640
RIGHT = LEFT + WIDTH
HORIZON = 70


def crowd():
    colours = [SKY, WHITE, GOLD, PINK, light(BLUE)]
    heads = {colour: "" for colour in colours}
    for row, y in enumerate(range(-34, HORIZON - 26, 20)):
        for i, x in enumerate(range(LEFT + 7 + 11 * (row % 2), RIGHT - 4, 22)):
            heads[colours[(i * i + 3 * row + i // 3) % 5]] += f"M{x} {y}v3"
    return "".join(line(path, colour, 10, 0.55) for colour, path in heads.items())


def floodlight(x):
    lamps = "".join(oval(dx, dy, 6) for dx in (-16, 0, 16) for dy in (-8, 8))
    return at(x, -138, glow(0, 0, 50) + rope("M0 20V84", SILVER, 5, 2.5) + shape(box(-29, -21, 58, 42, 8), NAVY, 3) + flat(lamps, WHITE))


def ground():
    def band(y, height):
        return box(LEFT - 2, y, WIDTH + 4, height)

    stripes = band(86, 20) + band(132, 32) + band(204, 48)
    boards = "".join(flat(box(LEFT + i * WIDTH / 16, HORIZON - 20, WIDTH / 16, 20), (RED, WHITE, BLUE, GOLD)[i % 4]) for i in range(16))
    return (flat(band(TOP - 2, 270), fade("#1f6fe0", "#8ed6ff")) + floodlight(-524) + floodlight(-272)
            + flat(band(-56, HORIZON + 56), fade(NAVY, "#3563c4")) + flat(band(-62, 10), WHITE) + crowd() + boards
            + flat(band(HORIZON, TOP + HEIGHT + 2 - HORIZON), fade("#78d452", "#259e42")) + flat(stripes, WHITE, 0.1)
            + flat(band(HORIZON - 1, 3), INK))


def podium():
    return (glow(0, -165, 150, 0.7) + shape("M-84 0v14a84 20 0 0 0 168 0v-14Z", shaded(BLUE), 3.5)
            + shape(oval(0, 0, 84, 20), fade(WHITE, light(SKY)), 3.5) + flat(oval(0, 1, 52, 10), INK, 0.18))


def bust(x, y, colour, scale=1):
    return at(x, y, shape("M-32 46Q-32 8 0 8Q32 8 32 46Z", shaded(colour), 5) + shape(oval(0, -16, 25), "#ffd9b0", 5)
              + shape("M-25 -16A25 25 0 0 1 25 -16Q8 -18 2 -28Q-8 -16 -25 -16Z", BROWN, 4)
              + line("M-9 -10v3M9 -10v3", INK, 5), scale)


def badge(colour, mark):
    return at(30, 22, shape(oval(0, 0, 23), shaded(colour), 5) + line(mark, WHITE, 7))


def bottle(colour):
    return (shape(box(-12, -52, 24, 16, 4), WHITE, 5) + shape("M-10 -36H10L25 -16V40Q25 49 16 49H-16Q-25 49 -25 40V-16Z", shaded(colour), 5)
            + shape(box(-25, -2, 50, 32), WHITE, 4) + at(0, 15, flat(star(13), RED)))


def symbols():
    chart = "".join(shape(box(x, 44 - height, 28, height, 5), shaded(colour), 5)
                    for x, height, colour in ((-48, 42, GREEN), (-14, 64, GOLD), (20, 88, RED)))
    balloon = (shape("M-30 -40H30Q50 -40 50 -20V6Q50 26 30 26H-4L-28 46V26Q-50 26 -50 6V-20Q-50 -40 -30 -40Z", WHITE, 5)
               + line("M-24 -7h0.1M0 -7h0.1M24 -7h0.1", BLUE, 13))
    signs = {"Status": chart, "Equipment": CARD, "Fashion": SHIRT, "Trophy": at(0, 50, cup(GOLD), 0.92), "Board": balloon,
             "Friends": bust(24, -2, ORANGE, 0.9) + bust(-20, 2, GREEN), "Selected": CROWN, "Profile": PENCIL, "Reset": ARROWS,
             "Offer": bust(-10, 0, ORANGE) + badge(GREEN, "M-11 0H11M0 -11V11"), "Drink": bottle(ORANGE),
             "Ability": GEM, "Book": BOOK, "Dismissal": bust(-10, 0, SILVER) + badge(RED, "M-8 -8L8 8M8 -8L-8 8"),
             "HandOver": at(14, 0, bust(0, 0, BLUE), 0.9) + shape("M-58 -9H-42V-22L-20 0L-42 22V9H-58Z", shaded(GOLD), 4),
             "Drinks": at(-30, 2, bottle(SKY), 0.82, -14) + at(30, 2, bottle(GREEN), 0.82, 14) + bottle(ORANGE)}
    return {"GroundCardGround": ground(), "GroundCardPodium": podium()} | {f"GroundCardSign{name}": art for name, art in signs.items()}
