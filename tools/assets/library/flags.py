"""The flags, under the server's names of their countries. Each is drawn 90 x 60 here."""
from math import cos, radians, sin

from sheet import INK, WHITE, write

BLACK = "#141414"


def rect(x, y, width, height, color):
    return f'<rect x="{x:g}" y="{y:g}" width="{width:g}" height="{height:g}" fill="{color}"/>'


def field(color):
    return rect(0, 0, 90, 60, color)


def bands(*colors):
    """Bands from the top. Each lies over the ones before it, so that no seam shows."""
    height = 60 / len(colors)
    return "".join(rect(0, i * height, 90, 60 - i * height, color) for i, color in enumerate(colors))


def pales(*colors):
    width = 90 / len(colors)
    return "".join(rect(i * width, 0, 90 - i * width, 60, color) for i, color in enumerate(colors))


def cross(x, width, color):
    return rect(x - width / 2, 0, width, 60, color) + rect(0, 30 - width / 2, 90, width, color)


def disc(x, y, radius, color):
    return f'<circle cx="{x:g}" cy="{y:g}" r="{radius:g}" fill="{color}"/>'


def shape(path, color):
    return f'<path d="{path}" fill="{color}"/>'


def line(path, color, width):
    return f'<path d="{path}" fill="none" stroke="{color}" stroke-width="{width:g}"/>'


def star(x, y, radius, color, points=5, inner=0.382, turn=0):
    corners = [(radius * (inner if i % 2 else 1), radians(turn + i * 180 / points)) for i in range(2 * points)]
    return shape("M" + " ".join(f"{x + r * sin(a):.1f} {y - r * cos(a):.1f}" for r, a in corners) + "Z", color)


def sun(x, y, radius):
    return star(x, y, radius, "#e9a612", 16, 0.55) + disc(x, y, radius * 0.52, "#85340a") + disc(x, y, radius * 0.45, "#fcbf2e")


def dots(places, size):
    return shape("".join(f"M{x:.1f} {y - size:.1f}l{size} {size}-{size} {size}-{size}-{size}Z" for x, y in places), WHITE)


def trigram(angle, bars):
    """`bars` are listed from the inside out; 0 is a broken one."""
    path = "".join(f"M{23.7 + 3.8 * i:.1f} -7.5" + ("v15" if whole else "v6.7m0 1.6v6.7") for i, whole in enumerate(bars))
    return f'<g transform="translate(45 30) rotate({angle})">{line(path, BLACK, 2.5)}</g>'


def chequy():
    squares = "".join(f"M{35 + 4 * x} {20 + 4.4 * y:g}h4v4.4h-4Z" for x in range(5) for y in range(5)
                      if (x + y) % 2 == 0 and (y < 4 or x == 2))
    outline = "M35 20H55V34A10 10 0 0 1 35 34Z"
    return (shape(outline, WHITE) + shape(squares + "M35.7 37.6H39V42ZM54.3 37.6H51V42Z", "#e8112d") + line(outline, "#e8112d", 1)
            + shape("M35 19L32.5 13 35 10.5 37.5 11 40 9 42.5 10 45 8.3 47.5 10 50 9 52.5 11 55 10.5 57.5 13 55 19Q45 16.5 35 19Z", "#0093dd")
            + line("M40 10.5L41 17.5M50 10.5L49 17.5", "#171796", 3.6))


FLAGS = {
    "nihon": field(WHITE) + disc(45, 30, 18, "#bc002d"),
    "camerun": pales("#007a5e", "#ce1126", "#fcd116") + star(45, 31, 10, "#fcd116"),
    "burajiru": field("#009b3a") + shape("M7.5 30L45 5 82.5 30 45 55Z", "#fedf00") + disc(45, 30, 15, "#002776")
        + shape("M31.3 24Q47 21.5 59.8 32.5L59.1 35.2Q46 24 30.4 26.7Z", WHITE)
        + dots([(34, 31), (38, 36), (41, 30), (45, 33), (45, 38), (42, 41), (50, 40), (53, 37), (50, 23)], 0.9),
    "itaria": pales("#009246", WHITE, "#ce2b37"),
    "doitu": bands(BLACK, "#dd0000", "#ffce00"),
    "supein": bands("#aa151b", "#f1bf00", "#f1bf00", "#aa151b")
        + shape("M22 26H34V35A6 5 0 0 1 22 35Z", "#aa151b") + shape("M28 26.7H33.3V32.5H28Z", "#e6e6e6")
        + line("M23.7 33V37.5M26 33V39M25 27.5V31M31 33V38.5", "#f1bf00", 1.2) + disc(28, 32.5, 1.5, "#0039f0")
        + shape("M23.5 25L22 21.5Q28 17.5 34 21.5L32.5 25Z", "#aa151b") + line("M18 26V39M38 26V39", "#e6e6e6", 2)
        + line("M16 39.5H20M36 39.5H40", "#005bbf", 1.6) + line("M16 32H20M36 32H40M16.5 25H19.5M36.5 25H39.5", "#aa151b", 1.6),
    "furansu": pales("#0055a4", WHITE, "#ef4135"),
    "ingurando": field(WHITE) + cross(45, 12, "#ce1124"),
    "oranda": bands("#ae1c28", WHITE, "#21468b"),
    "aruzentin": bands("#74acdf", WHITE, "#74acdf") + sun(45, 30, 9),
    "porutogaru": field("#e8112d") + rect(0, 0, 36, 60, "#046a38")
        + line("M36 16.5A13.5 13.5 0 1 1 35.9 16.5ZM36 16V44M22.5 30H49.5M24 24L48 36", "#ffe000", 2.4)
        + shape("M28 20.5H44V32A8 8 0 0 1 28 32Z", WHITE) + shape("M28.8 21.3H43.2V32A7.2 7.2 0 0 1 28.8 32Z", "#e8112d")
        + shape("M32 24.5H40V32A4 4 0 0 1 32 32Z", WHITE) + line("M36 25.5V34.5M33 30H39", "#003399", 2),
    "berugi": pales(BLACK, "#fdda24", "#ef3340"),
    "kuroatia": bands("#e8112d", WHITE, "#171796") + chequy(),
    "suisu": field("#da291c") + line("M45 11V49M26 30H64", WHITE, 11.4),
    "suweden": field("#006aa7") + cross(34, 12, "#fecc02"),
    "denmaku": field("#c8102e") + cross(33, 8.6, WHITE),
    "uruguai": bands(*[WHITE, "#0038a8"] * 4, WHITE) + rect(0, 0, 33.3, 33.4, WHITE) + sun(17.5, 17.5, 12),
    "koronbia": bands("#fcd116", "#fcd116", "#003893", "#ce1126"),
    "tiri": bands(WHITE, "#d52b1e") + rect(0, 0, 30, 30, "#0039a6") + star(15.5, 16, 8, WHITE),
    "mekisiko": pales("#006847", WHITE, "#ce1126") + line("M35.5 30A9.5 9.5 0 0 0 54.5 30", "#3f8a3a", 2)
        + shape("M38.5 25L42 22.5 44 25.5Q46 19 51 22 54 28 51.5 35L47 33 45 36H42L43 32Q40 29 41 26Z", "#7a4a21")
        + line("M40 37H50", "#30a2c9", 1.6),
    "amerika": bands(*["#b22234", WHITE] * 6, "#b22234") + rect(0, 0, 38, 32.3, "#3c3b6e")
        + dots([(4.5 + 3 * x, 4.5 + 3.1 * y) for x in range(11) for y in range(9) if (x + y) % 2 == 0], 1.3),
    "kankoku": field(WHITE) + '<g transform="translate(45 30) rotate(33.7)">' + disc(0, 0, 15, "#0047a0")
        + shape("M-15 0A15 15 0 0 1 15 0A7.5 7.5 0 0 0 0 0A7.5 7.5 0 0 1 -15 0Z", "#cd2e3a") + "</g>"
        + trigram(213.7, (1, 1, 1)) + trigram(33.7, (0, 0, 0)) + trigram(-33.7, (0, 1, 0)) + trigram(146.3, (1, 0, 1)),
    "naijeria": pales("#008751", WHITE, "#008751"),
    "gana": bands("#ce1126", "#fcd116", "#006b3f") + star(45, 31, 11, BLACK),
    "senegaru": pales("#00853f", "#fdef42", "#e31b23") + star(45, 31, 10, "#00853f"),
}


def make():
    frame = f'<rect x="1.5" y="1.5" width="87" height="57" fill="none" stroke="{INK}" stroke-width="3"/>'
    flags = {name: f'<g transform="scale(0.333333)">{flag}{frame}</g>' for name, flag in FLAGS.items()}
    write("flags.svg", "The flags of coaches and card players, 30 x 20.", [(30, 20, flags)])
