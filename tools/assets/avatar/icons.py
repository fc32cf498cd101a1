"""Holders for an item's pictures in a list. An item that says little alone is shown on a dummy. Shapes are in units."""
from pieces import PIECES, PIXELS, holder
from poses import SHOULDER

FRONT = PIECES["FaceFront"]
EYES = '<g fill="#8494b8"><ellipse cx="-28" cy="-35" rx="4.5" ry="6.5"/><ellipse cx="12" cy="-35" rx="4.5" ry="6.5"/></g>'
LEG = """<path d="M-11.5 6a11.5 11.5 0 0 1 23 0L10 42q5 14 -4 14H-22q-7 -8 3 -11L-9 40Z" fill="#e3ebf8" stroke="#1b2a63" stroke-width="3" stroke-linejoin="round"/>"""
NONE = """<g fill="none" stroke="#8494b8" stroke-width="10"><circle r="39"/><path d="M-27 -27L27 27"/></g>"""


def head(colour):
    return f'<ellipse cx="-1" cy="-47.5" rx="51" ry="51.5" fill="{colour}" stroke="#1b2a63" stroke-width="4"/>'


def sleeve(name, piece, side):
    """A sleeve that hangs on its shoulder and stands away from the trunk."""
    x, y = side * SHOULDER[0] / PIXELS, SHOULDER[1] / PIXELS
    return f'<g transform="translate({x:g} {y:g}) rotate({-side * 24})">{holder(name, PIECES[piece]["shoulder"])}</g>'


DUMMY = head("#e3ebf8") + EYES
SYMBOLS = {
    "FashionBox": holder("box", (0, 0)),
    "FashionHairBox": holder("box2", PIECES["FaceBack"]["face"]) + DUMMY + holder("box1", FRONT["hair"]),
    "FashionFaceBox": head("#ffdab8") + holder("box", FRONT["face0"]),
    "FashionBodyBox": sleeve("right", "ArmRight", -1) + sleeve("left", "ArmLeft", 1) + holder("center", PIECES["Body"]["body"]),
    "FashionSockBox": LEG + holder("box", PIECES["Leg"]["sock"]),
    "FashionHatBox": DUMMY + holder("box", FRONT["acce_head"]),
    "FashionGlassesBox": DUMMY + holder("box", FRONT["acce_face"]),
    "FashionPaintBox": DUMMY + holder("box", FRONT["acce_paint"]),
    "FashionNoAcc": NONE,
}


def write_icons(path):
    symbols = "\n".join(f'  <symbol id="{name}">{content}</symbol>' for name, content in SYMBOLS.items())
    path.write_text(f"""<!-- What FashionIcon puts the pictures of an item into. Written by tools/assets/avatar/make.py. -->
<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene">
{symbols}
</svg>
""")
