"""The pictures on the two big buttons of the sub-player scene."""
from art import *
from people import supporter

DEFS = ('<defs><linearGradient id="subPlayerSky" x2="0" y2="1"><stop offset="0" stop-color="#7cc8ff"/>'
        '<stop offset="1" stop-color="#eaf6ff"/></linearGradient></defs>')
WINDOW = box(-160, -110, 320, 158, 16)


def card(art):
    """A view of the pitch, with the stand behind it."""
    crowd = "".join(flat("".join(oval(x + row * 7, -24 + row * 12, 3.5) for x in range(-150 + 14 * i, 148, 42)), colour)
                    for i, colour in enumerate((WHITE, GOLD, PINK)) for row in range(2))
    return (flat(WINDOW, "url(#subPlayerSky)") + flat(box(-160, -34, 320, 32), "#7f9be0") + crowd
            + flat("M-160 -2H160V32q0 16 -16 16H-144q-16 0 -16 -16Z", "#5fd068") + flat("M-160 8H160V20H-160Z", "#7fe083")
            + art + line(WINDOW, INK, 3))


def player(x, number, colour):
    return at(x, 38, supporter(number, colour), 0.76)


def symbols():
    glint = shape("M0 -16Q2 -2 16 0Q2 2 0 16Q-2 2 -16 0Q-2 -2 0 -16Z", GOLD, 2)
    plus = at(92, -54, shape(oval(0, 0, 30), GREEN) + line("M0 -15V15M-15 0H15", WHITE, 8))
    arrow = "M-26 -8H4V-20L30 0L4 20V8H-26Z"
    return {"SubPlayerCreateCard": card(player(-12, 6, BLUE) + plus + at(-92, -72, glint) + at(-118, -46, glint, 0.7)),
            "SubPlayerChangeCard": card(player(-104, 0, RED) + mirrored(player(-104, 7, BLUE))
                                        + at(0, -66, shape(arrow, GOLD)) + at(0, -20, mirrored(shape(arrow, WHITE))))}
