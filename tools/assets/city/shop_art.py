"""The inside of the shop, its keeper, and the pictures of its departments."""
from art import *
from masonry import WOOD, bottle, present
from signs import BOOT, CROWN, SHIRT
from tickets import TICKETS, small

SKIN, HAIR = "#ffdab8", "#f7bd3e"


def shelf(y):
    colours = [RED, BLUE, GREEN, ORANGE, PURPLE, TEAL, PINK]

    def ware(i, x):
        colour = colours[(i + y) % 7]
        return [bottle(x, y, colour, 0.95), bottle(x, y, colour, 0.95), present(x, y, colour, 0.8), ball(x, y - 22, 21)][(i + y // 100) % 4]

    return ("".join(ware(i, x) for i, x in enumerate(range(44, 1110, 75))) + flat(f"M0 {y + 12}h1136v10H0Z", INK, 0.12)
            + flat(f"M0 {y}h1136v14H0Z", INK) + flat(f"M0 {y + 3}h1136v8H0Z", WOOD))


def room():
    stripes = "".join(f"M{x} 0h35V480H{x}Z" for x in range(18, 1110, 71))
    boards = "".join(f"M0 {y}h1136v3H0Z" for y in (500, 532, 570, 612))
    canopy = "".join(flat(f"M{x} 0h71v66a35.5 26 0 0 1 -71 0Z", INK) + flat(f"M{x + 1.5} 0h68v65a34 23.5 0 0 1 -68 0Z", shaded(WHITE if x % 142 else RED)) for x in range(0, 1136, 71))
    return (flat("M0 0h1136V480H0Z", fade("#ffdf9e", "#fff3d6")) + flat(stripes, WHITE, 0.35) + shelf(226) + shelf(341)
            + flat("M0 0h1136V480H0Z", CREAM, 0.3) + flat("M0 400h1136v76H0Z", fade("#63cdb9", "#2fa996")) + flat("M0 396h1136v8H0Z", WHITE)
            + flat("M0 474h1136V640H0Z", fade("#e0a865", "#b9783c")) + flat(boards, BROWN, 0.45) + flat("M0 470h1136v5H0Z", INK)
            + flat("M0 0h1136v102H0Z", INK, 0.1) + canopy)


def keeper():
    """Stands on (0, 0). Her eyes and her mouth move, and are drawn with the screen."""
    plaits = both_sides(shape("M48 -246Q96 -240 88 -186Q84 -162 66 -152Q70 -180 50 -204Z", shaded(HAIR), 4.5) + shape(oval(60, -238, 10), RED))
    legs = both_sides(rope("M15 -70V-22", SKIN, 16, 4.5) + rope("M15 -36V-22", WHITE, 16, 4.5) + shape("M3 -22H27Q44 -14 40 0H3Z", BROWN, 4.5))
    arms = (rope("M28 -164L62 -146L84 -176", SKIN, 16, 4.5) + rope("M28 -164L44 -156", WHITE, 20, 4.5) + shape(oval(88, -184, 14), SKIN, 4.5)
            + rope("M-28 -164L-56 -134L-34 -112", SKIN, 16, 4.5) + rope("M-28 -164L-39 -152", WHITE, 20, 4.5))
    dress = (shape("M-30 -118H30L48 -58Q0 -46 -48 -58Z", shaded(RED), 4.5) + shape("M-27 -180Q0 -188 27 -180L32 -114H-32Z", WHITE, 4.5)
             + shape("M-19 -160H19L22 -122L33 -68Q0 -58 -33 -68L-22 -122Z", shaded(TEAL), 4) + line("M-17 -160L-20 -180M17 -160L20 -180", TEAL, 6)
             + shape("M-15 -106H15V-92Q0 -78 -15 -92Z", CREAM, 3) + at(0, -140, shape(star(12), GOLD, 2.5)))
    head = (shape("M-57 -238Q-57 -294 0 -294T57 -238Q57 -182 0 -182T-57 -238Z", SKIN, 4.5) + flat(oval(-36, -207, 9, 5.5) + oval(38, -207, 9, 5.5), "#ffa78f")
            + shape("M-60 -216Q-78 -310 0 -310T60 -216Q52 -230 50 -252Q34 -250 22 -268Q12 -250 -6 -250L-10 -266Q-28 -248 -50 -250Q-52 -230 -60 -216Z", shaded(HAIR), 4.5)
            + shape("M-58 -274Q-50 -326 0 -326T58 -274Q0 -304 -58 -274Z", shaded(TEAL), 4.5) + flat(oval(-28, -303, 4) + oval(0, -311, 4) + oval(28, -303, 4), WHITE))
    return flat(oval(0, 0, 62, 10), INK, 0.22) + plaits + legs + arms + dress + head


def display(colour, art):
    return flat(box(-102, -100, 204, 200, 16), fade(light(colour, 0.75), light(colour, 0.3))) + glow(0, 0, 96) + flat(oval(0, 74, 80, 11), INK, 0.18) + art + sparkle(-76, -70, 12) + sparkle(78, -56, 9)


def empty_crate():
    """Around its middle, about 240 across."""
    card = "#e8b877"
    flaps = both_sides(shape("M78 -22L122 -50L96 -78L54 -50Z", light(card, 0.3)))
    return (flat(oval(0, 0, 150, 104), SKY, 0.16) + flat(oval(0, 72, 104, 11), INK, 0.18) + shape("M-78 -22L-54 -50H54L78 -22Z", dark(card, 0.4)) + flaps
            + shape(box(-78, -22, 156, 92, 5), shaded(card)) + shape("M-78 -22H78L92 12H-92Z", light(card, 0.3)) + at(0, 42, flat(star(17), dark(card, 0.2)))
            + line("M-26 -62l-8 -16M0 -66v-20M26 -62l8 -16", "#8aa3d8", 5))


def ticket(x, y, key, turn):
    colour, sign, _ = TICKETS[key]
    return at(x, y, small(colour, sign), 2.3, turn)


def symbols():
    return {"CityEmptyCrate": empty_crate(), "CityShopRoom": room(), "CityShopKeeperArt": keeper(),
            "CityShopDrinkArt": display(SKY, bottle(-56, 70, GREEN, 1.7) + bottle(56, 70, BLUE, 1.7) + bottle(0, 78, RED, 2.4)),
            "CityShopTicketArt": display(GOLD, ticket(-8, -36, "ability", -18) + ticket(10, 0, "practice", 8) + ticket(-4, 38, "gacha", -8)),
            "CityShopFashionArt": display(PINK, at(-10, 10, SHIRT, 1.3) + at(30, -62, CROWN, 0.56, 16) + at(52, 54, BOOT, 0.74))}
