"""The module file with the footballer's moves, and the ten kits that colour it."""
from art import NAVY, WHITE
from figure import HAIR, PLAIN, SKINS, body, head, kit
from moves import FIELD, FRONT, KEEPER

KITS = {
    "black": kit("#34384a", "#ffd02e", "#34384a"),
    "blue": kit("#2277f0", WHITE, WHITE),
    "green": kit("#0c8a5a", WHITE, WHITE),
    "purple": kit("#a844dc", WHITE, "#43288a"),
    "red": kit("#ee3044", WHITE, WHITE),
    "white": kit(WHITE, NAVY, NAVY),
    "yellow": kit("#ffdc26", "#1e9443", "#2264d8"),
    "gk_grey": kit("#9aa3b5", "#ff8a1f", "#4b5268"),
    "gk_purple": kit("#d05ce0", "#34384a", "#34384a"),
    "gk_yellow": kit("#ffc41f", "#34384a", "#34384a"),
}
SIZE = 1.15  # stage units for one of the figure
SLIGHT = 9  # degrees up to which a head is not turned: upright, it stays sharp
VIEWS = ["Side", "Front", "Back", "Joy", "Pain"]


def view_of(move):
    return move.face or ("Back" if move.turn < -30 else "Front" if FRONT <= move.turn <= 90 else "Side")


def heads(view):
    """A frame for each head: all hairstyles with the first skin, then with the next."""
    drawings = [head(view, hair, skin) for skin in SKINS for hair in HAIR]
    frames = "".join(f'\n    <g game:on="{i + 1}"><g transform="scale({SIZE})">{art}</g></g>' for i, art in enumerate(drawings))
    return f'<symbol id="FigureHead{view}" game:frames="{len(drawings)}" game:stop="1">{frames}\n  </symbol>'


def loop(name, move):
    drawings, keys = [], []
    for i, pose in enumerate(move.poses):
        art, (x, y, rotation) = body(pose, move.turn, name in KEEPER)
        first = i * move.frames_each + 1
        drawings.append(f'\n    <g game:on="{first}-{first + move.frames_each - 1}">'
                        f'<g transform="scale({SIZE})" fill="none" stroke-linecap="round" stroke-linejoin="round">{art}</g></g>')
        keys.append(f"{first} x={round(x * SIZE)} y={round(y * SIZE)} rotation={round(rotation) if abs(rotation) > SLIGHT else 0} ease=stay")
    mirror = ' transform="scale(-1 1)"' if move.turn > 90 else ""
    return (f'<symbol id="Figure_{name}" game:frames="{len(move.poses) * move.frames_each}">{"".join(drawings)}\n'
            f'    <use game:part="head" href="#FigureHead{view_of(move)}"{mirror} game:keys="{"; ".join(keys)}"/>\n  </symbol>')


def swatches(name, colours):
    """Each colour's name, written in that colour."""
    lines = "".join(f'\n    <text game:part="{part}" game:fixed="true" fill="{colour}" y="{30 * (i + 1)}" game:box="100 30">{part}</text>'
                    for i, (part, colour) in enumerate(colours.items()))
    return f'<g id="{name}">{lines}\n  </g>'


def numbered(name, colours):
    return {f"{name}{i + 1}": colour for i, colour in enumerate(colours)}


def symbols():
    return [swatches("Kit_plain", PLAIN._asdict()), swatches("FigureHair", numbered("hair", [colour for colour, *_ in HAIR])),
            swatches("FigureSkin", numbered("skin", SKINS)), *map(heads, VIEWS),
            *(loop(name, move) for name, move in (FIELD | KEEPER).items())]
