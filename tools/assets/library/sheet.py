"""Writes a file of modules/Common, its symbols side by side."""
from pathlib import Path

FOLDER = Path(__file__).resolve().parents[3] / "modules/Common"
INK, WHITE = "#1b2a63", "#ffffff"
WIDTH, GAP = 1136, 10


def use(target, x=0, y=0, scale=1):
    place = [f"translate({x:g} {y:g})"] * bool(x or y) + [f"scale({scale:.4g})"] * (scale != 1)
    return f'<use href="{target}"' + (f' transform="{" ".join(place)}"/>' if place else "/>")


def text(content, style, x, y, width, height, scale=1):
    """The text's middle and box are given as they are seen, whatever the scale."""
    place = f'x="{x:g}" y="{y:g}"' if scale == 1 else f'transform="translate({x:g} {y:g}) scale({scale:g})"'
    return f'<text class="{style}" {place} game:box="{int(width / scale)} {int(height / scale)}">{content}</text>'


def gradient(name, top, bottom):
    return (f'<linearGradient id="{name}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{top}"/>'
            f'<stop offset="1" stop-color="{bottom}"/></linearGradient>')


def write(file, comment, families, shared={}, paints=(), origin=(0, 0)):
    """A family is a width, a height and its symbols by name. Shared symbols are only visible where the others use
    them. The origin is where a symbol's (0, 0) lies in its place on the sheet."""
    lines = [f"<defs>{''.join(paints)}</defs>"] * bool(paints)
    lines += [f'<symbol id="{name}">{content}</symbol>' for name, content in shared.items()]
    top = GAP
    for width, height, symbols in families:
        columns = (WIDTH - GAP) // (width + GAP)
        for i, (name, content) in enumerate(symbols.items()):
            x, y = GAP + i % columns * (width + GAP), top + i // columns * (height + GAP)
            lines.append(f'<g id="{name}" transform="translate({x + origin[0]} {y + origin[1]})">{content}</g>')
        top = y + height + GAP
    (FOLDER / file).write_text(
        f'<?xml-stylesheet href="style.css" type="text/css"?>\n<!-- {comment} Written by tools/assets/library/make.py. -->\n'
        f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene" viewBox="0 0 {WIDTH} {top}">\n'
        + "".join(f"  {line}\n" for line in lines) + "</svg>\n")
