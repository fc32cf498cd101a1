"""Shared by the scripts that draw the local server's pictures: colours, small things, and writing to files.

    publish("/drink/water.png", 160, 160, at(80, 80, shape(star(60), shaded(GOLD))))

Every function returns SVG text. Things are drawn around (0, 0), and have the game's dark outline unless they are `flat`.
"""
import math
import re
from pathlib import Path
from xml.etree import ElementTree

from PIL import Image

from catalogue import SERVER
from picture import render, save_png

INK, WHITE, GOLD, ORANGE, RED = "#1b2a63", "#ffffff", "#ffd02e", "#ff8a1f", "#ee3f56"
GREEN, TEAL, SKY, BLUE, NAVY = "#3dba50", "#19b59b", "#6cc8ff", "#2b8df2", "#24428f"
PURPLE, PINK, SILVER, BROWN, CREAM = "#8a5ce0", "#f7709c", "#c3cfe6", "#a5673a", "#fff3cf"
MODULES = SERVER.parent / "modules"


def mix(colour, other, share):
    channels = [(int(colour[i:i + 2], 16), int(other[i:i + 2], 16)) for i in (1, 3, 5)]
    return "#" + "".join(f"{round(a + (b - a) * share):02x}" for a, b in channels)


def light(colour, share=0.45):
    return mix(colour, WHITE, share)


def dark(colour, share=0.3):
    return mix(colour, INK, share)


def fade(*colours):
    """A gradient through these colours from top to bottom. Its name lists them, and `gradients` defines it."""
    return "url(#fade" + "".join(colours).replace("#", "-") + ")"


def shaded(colour):
    return fade(light(colour, 0.4), colour, dark(colour, 0.12))


def at(x, y, art, scale=1, turn=0, opacity=1):
    return f'<g transform="translate({x:.1f} {y:.1f}) rotate({turn}) scale({scale})" opacity="{opacity}">{art}</g>'


def mirrored(art):
    return f'<g transform="scale(-1 1)">{art}</g>'


def both_sides(art):
    return art + mirrored(art)


def inside(path, art):
    name = f"inside{abs(hash(path))}"
    return f'<clipPath id="{name}"><path d="{path}"/></clipPath><g clip-path="url(#{name})">{art}</g>'


def shape(path, fill, edge=4):
    return f'<path d="{path}" fill="{fill}" stroke="{INK}" stroke-width="{edge}"/>'


def flat(path, fill, opacity=1):
    return f'<path d="{path}" fill="{fill}" opacity="{opacity}"/>' if path else ""


def line(path, colour=INK, width=4, opacity=1):
    return f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" opacity="{opacity}"/>'


def rope(path, colour, width, edge=4):
    """A line with an outline."""
    return line(path, INK, width + 2 * edge) + line(path, colour, width)


def text(x, y, words, size, fill=WHITE, edge=None):
    return (f'<text x="{x}" y="{y + 0.37 * size}" font-size="{size}" fill="{fill}" stroke="{INK}" paint-order="stroke" '
            f'stroke-width="{size / 4 if edge is None else edge}">{words}</text>')


def oval(x, y, rx, ry=None):
    return f"M{x - rx} {y}a{rx} {ry or rx} 0 1 0 {2 * rx} 0a{rx} {ry or rx} 0 1 0 {-2 * rx} 0Z"


def box(x, y, width, height, radius=0):
    r, w, h = radius, width - 2 * radius, height - 2 * radius
    return (f"M{x + r} {y}h{w}a{r} {r} 0 0 1 {r} {r}v{h}a{r} {r} 0 0 1 {-r} {r}"
            f"h{-w}a{r} {r} 0 0 1 {-r} {-r}v{-h}a{r} {r} 0 0 1 {r} {-r}Z")


def polar(radius, degrees):
    """The point at this angle, clockwise from above."""
    return round(radius * math.sin(math.radians(degrees)), 1), round(-radius * math.cos(math.radians(degrees)), 1)


def polygon(points):
    return "M" + "L".join(f"{x:.1f} {y:.1f}" for x, y in points) + "Z"


def star(radius, points=5, waist=0.5):
    return polygon(polar(radius * (waist if i % 2 else 1), 180 * i / points) for i in range(2 * points))


def rays(count=14, opacity=0.22):
    wedges = (polygon([(0, 0), polar(900, 360 * i / count), polar(900, 360 * (i + 0.5) / count)]) for i in range(count))
    return flat("".join(wedges), WHITE, opacity)


def glow(x, y, radius, opacity=0.8):
    return flat(oval(x, y, radius), "url(#glow)", opacity)


def sparkle(x, y, size=10, edge=2):
    return at(x, y, shape("M0 -10Q1.5 -1.5 10 0Q1.5 1.5 0 10Q-1.5 1.5 -10 0Q-1.5 -1.5 0 -10Z", WHITE, edge), size / 10)


def ball(x, y, radius, turn=0):
    pattern = ElementTree.parse(MODULES / "Common/ball.svg").find(".//*[@id='BallPattern']")
    _, patches, seams = (node.get("d") for node in pattern)
    leather = flat(oval(0, 0, 96), fade(WHITE, WHITE, SILVER))
    return at(x, y, leather + at(0, 0, flat(patches, INK) + line(seams, INK, 6), turn=turn)
              + line(oval(0, 0, 96), INK, max(8, 250 / radius)), radius / 100)


def gradients(art):
    """The definitions of the gradients to which `fade` and `glow` refer in this art."""
    def gradient(name):
        colours = name.split("-")[1:]
        stops = "".join(f'<stop offset="{i / (len(colours) - 1)}" stop-color="#{c}"/>' for i, c in enumerate(colours))
        return f'<linearGradient id="{name}" x2="0" y2="1">{stops}</linearGradient>'

    shine = ('<radialGradient id="glow" cx="0.5" cy="0.5" r="0.5"><stop offset="0.2" stop-color="#fffbe0"/>'
             '<stop offset="1" stop-color="#fffbe0" stop-opacity="0"/></radialGradient>')
    return shine * ("url(#glow)" in art) + "".join(map(gradient, sorted(set(re.findall(r"#(fade[-0-9a-f]+)", art)))))


def drawing(width, height, art):
    return f"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" stroke-linejoin="round"
        stroke-linecap="round" font-family="'M PLUS 1'" font-weight="800" text-anchor="middle">
        {gradients(art)}{art}</svg>"""


def publish(filename, width, height, art, pixels_per_unit=2):
    """Writes the picture that replies know under this name. It has a palette, which keeps the file small."""
    image = render(drawing(width, height, art), pixels_per_unit).convert("RGBA")
    save_png(image.quantize(method=Image.Quantize.LIBIMAGEQUANT), SERVER / f"data{filename}", pixels_per_unit)


def write_module(scene, script, elements):
    """Writes a file of a scene's module, named after the script that has drawn it."""
    (MODULES / scene / f"{script.__name__}.svg").write_text(
        '<?xml-stylesheet href="../Common/style.css" type="text/css"?>\n'
        f"<!-- {script.__doc__.splitlines()[0]} Written by tools/assets/{Path(script.__file__).parent.name}/make.py. -->\n"
        '<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene" viewBox="0 0 1136 640">\n'
        + "".join(f"  {element}\n" for element in elements) + "</svg>\n")


def write_symbols(scene, script):
    """The same for a script whose `symbols()` returns plain drawings by their names."""
    symbols = [f'<symbol id="{name}"><g stroke-linecap="round" stroke-linejoin="round">{art}</g></symbol>'
               for name, art in script.symbols().items()]
    write_module(scene, script, [f'<defs>{gradients("".join(symbols))}</defs>', *symbols])
