"""The hall of the press conference."""
from art import *
from people import reporter

DEFS = ('<defs><linearGradient id="startBeam" x2="0" y2="1"><stop offset="0" stop-color="#fff6c8" stop-opacity="0.75"/>'
        '<stop offset="1" stop-color="#fff6c8" stop-opacity="0.2"/></linearGradient><radialGradient id="startGlare" cx="0.5" cy="0.5" r="0.5">'
        '<stop offset="0.15" stop-color="#ffffff"/><stop offset="1" stop-color="#ffffff" stop-opacity="0"/></radialGradient></defs>')
SUITS = ["#4a5f9e", "#2f8f83", "#b5604a", "#6a57b0", "#56617f", "#c98a2e"]


def wall():
    cells = [(column, row) for column in range(11) for row in range(4)]
    blue = [(172 + 72 * column, 84 + 72 * row) for column, row in cells if (column + row) % 2]
    white = [(172 + 72 * column, 84 + 72 * row) for column, row in cells if not (column + row) % 2]
    return (flat(box(0, 0, 1136, 640), "#22357f") + flat(box(172, 84, 792, 288), "#eef6ff")
            + flat("".join(box(x, y, 72, 72) for x, y in blue), "#8cc6fa")
            + flat("".join(polygon((x + 36 + dx, y + 37 + dy) for dx, dy in (polar(9 if i % 2 else 20, 36 * i) for i in range(10))) for x, y in blue), WHITE)
            + flat("".join(oval(x + 36, y + 36, 16) for x, y in white), "#c4def9") + line(box(172, 84, 792, 288), INK, 5))


def stage():
    curtain = (shape("M566 2H380Q392 170 500 270Q452 330 446 392H566Z", "#d92f4c") + line("M430 8Q440 160 518 262M490 8Q494 150 536 256M520 290Q494 336 492 384", "#a61f42", 7)
               + rope("M500 272Q530 284 560 270", GOLD, 9))
    valance = "".join(f"M{x} 2h142v22q-71 46 -142 0Z" for x in range(0, 1136, 142))
    return (flat(box(0, 372, 1136, 64), "#eab676") + line("M2 392H1134M2 414H1134", "#cf9352", 2) + flat(box(0, 436, 1136, 34), "#a8683a")
            + line("M2 372H1134M2 436H1134M2 470H1134") + at(568, 0, both_sides(curtain)) + flat(valance, RED)
            + line("".join(f"M{x + 3} 26q68 42 136 0" for x in range(0, 1136, 142)), GOLD, 5)
            + flat("M520 84H616L712 412H424Z", "url(#startBeam)") + flat(oval(568, 412, 144, 19), CREAM, 0.9) + flat(oval(568, 414, 60, 9), INK, 0.2))


def lectern():
    microphones = "".join(line(f"M{x * 0.5} -110L{x} {y}", INK, 6) + shape(oval(x, y - 8, 11, 14), colour)
                          for x, y, colour in ((-38, -140, RED), (-12, -154, "#3b4568"), (16, -150, GOLD), (42, -136, TEAL)))
    return (flat(oval(0, 2, 74, 9), INK, 0.2) + microphones + shape("M-58 -100H58L48 0H-48Z", BROWN) + shape(box(-70, -116, 140, 22, 7), light(BROWN, 0.3)))


def bouquet():
    blooms = ((-30, -104, PINK), (30, -104, GOLD), (0, -128, RED), (-14, -84, WHITE), (16, -82, ORANGE))
    return (both_sides(shape("M0 -60Q56 -62 62 -100Q20 -104 0 -60Z", GREEN, 3)) + shape("M-20 -66H20Q34 -20 16 0H-16Q-34 -20 -20 -66Z", WHITE)
            + "".join(at(x, y, shape(star(22, 7, 0.72), colour, 3) + flat(oval(0, 0, 6), CREAM)) for x, y, colour in blooms))


def pennant():
    """The emblem lies on (0, 0)."""
    return (shape("M-88 -108H88V84L0 128L-88 84Z", WHITE, 5) + line("M-77 -98V77L0 116L77 77V-98", GOLD, 6) + rope("M-98 -108H98", GOLD, 9))


def press():
    """The reporters on the right are mirrored, so that all reach for the middle."""
    def row(y, scale, first, seats):
        people = ((x, reporter(first + i, SUITS[(first + i) % 6], holds)) for i, (x, holds) in enumerate(seats))
        return "".join(at(x, y, mirrored(art) if x > 568 else art, scale) for x, art in people)

    return (row(470, 0.74, 0, ((56, "camera"), (176, "microphone"), (296, "camera"), (412, "microphone"), (520, None), (622, None),
                               (730, "microphone"), (850, "camera"), (968, "microphone"), (1084, "camera")))
            + row(522, 0.9, 3, ((62, None), (186, "camera"), (330, None), (470, None), (610, None), (750, None), (890, None), (1040, None))))


def symbols():
    return {"StartHall": wall() + stage() + at(330, 412, lectern()) + at(812, 226, pennant()) + at(218, 410, bouquet(), 0.9) + at(936, 410, bouquet(), 0.9),
            "StartPress": press(),
            "StartFlash": flat(oval(0, 0, 84), "url(#startGlare)") + flat(star(78, 4, 0.14), WHITE) + at(0, 0, flat(star(46, 4, 0.2), CREAM), turn=45)}
