#!/usr/bin/python3
"""Makes the parts of avatars: tools/assets/avatar/make.py

The drawings beside this script become the pictures in server/data/avatar, one for each part of each item. The pieces that
hold the pictures and the poses that move them (poses.py) become modules/Common/avatar.svg. The holders for lists
(icons.py) become modules/Families/fashion_icon.svg.

To add a hairstyle, a face or an accessory, add a drawing. To add a kit, a skin or a hair colour, add a line here.
"""
import sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path
from xml.etree import ElementTree

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from icons import write_icons
from picture import render, save_png
from pieces import PIXELS, place
from poses import write_symbols

HERE = Path(__file__).resolve().parent
PICTURES = HERE.parents[2] / "server/data/avatar"
MODULES = HERE.parents[2] / "modules"
CANVAS = 600
EDGE = 2  # transparent pixels, without which a picture would fray when it is turned
SVG = "{http://www.w3.org/2000/svg}"
ElementTree.register_namespace("", SVG.strip("{}"))


def style(**colours):
    """CSS for the classes of a drawing: style(skin="#ffdab8") fills them; lines and shines are stroked instead."""
    return "".join(f".{name.replace('_', '-')}{{{'stroke' if name.endswith(('_line', 'shine')) else 'fill'}:{colour}}}"
                   for name, colour in colours.items())


def kit(shirt, trim, pants, sock, pattern, glove="#ffffff"):
    return (style(shirt=shirt, trim=trim, trim_line=trim, pants=pants, pants_line=shirt if pants != shirt else trim,
                  sock=sock, glove=glove)
            + f".pattern{{display:none}}.{pattern}{{display:inline}}")


def hair(colour, shine):
    return style(hair=colour, shine=shine)


def boots(colour, line):
    return style(boot=colour, boot_line=line)


WHITE, INK, GOLD, RED, BLUE = "#ffffff", "#34406f", "#ffd02e", "#f2483f", "#2b8df2"

SKINS = {"01": style(skin="#ffdab8"), "02": style(skin="#f0b583"), "03": style(skin="#ffebdc"),
         "04": style(skin="#a8714b")}
HAIR = {"black": hair("#3d4470", "#6a76ad"), "brown": hair("#8a4b24", "#c07a42"), "blond": hair("#f7bd3e", "#ffe79c"),
        "red": hair("#cf4a2c", "#f58a5c"), "silver": hair("#b3bfd8", "#eef3ff")}
KITS = {
    "red": kit(RED, WHITE, WHITE, RED, "stripes"),
    "blue": kit(BLUE, WHITE, WHITE, BLUE, "hoop"),
    "yellow": kit(GOLD, "#1e9443", "#1e9443", GOLD, "chest"),
    "green": kit("#2fae55", WHITE, WHITE, "#2fae55", "sash"),
    "purple": kit("#8457d6", GOLD, "#8457d6", "#8457d6", "hoop"),
    "white": kit(WHITE, BLUE, INK, WHITE, "sides"),
    "black": kit(INK, RED, INK, INK, "half"),
    "red_half": kit(RED, "#a81c3c", "#a81c3c", RED, "half"),
    "blue_navy": kit("#24428f", "#6cc8ff", WHITE, "#24428f", "chest"),
    "yellow_stripes": kit(GOLD, "#e8740c", WHITE, GOLD, "stripes"),
    "green_hoop": kit("#19b59b", WHITE, "#19b59b", WHITE, "hoop"),
    "purple_sash": kit("#6a45c4", WHITE, WHITE, "#6a45c4", "sash"),
    "white_pink": kit(WHITE, "#f7709c", "#f7709c", WHITE, "sash"),
    "black_stripes": kit(INK, GOLD, INK, GOLD, "stripes"),
    "gk_grey": kit("#a3b0c9", INK, INK, "#a3b0c9", "chest", GOLD),
    "gk_purple": kit("#b06be6", WHITE, "#6a3fb5", "#b06be6", "sides", WHITE),
    "gk_yellow": kit("#ffe04d", INK, INK, "#ffe04d", "hoop", RED),
}
BOOTS = {"white": boots(WHITE, BLUE), "red": boots("#ff5b4d", WHITE), "black": boots(INK, WHITE),
         "gold": boots(GOLD, RED)}
AS_DRAWN = {"": ""}

# The items that are made from each sheet of drawings.
SHEETS = [("skin.svg", SKINS), ("hair.svg", HAIR), ("kit.svg", KITS), ("boots.svg", BOOTS), ("face.svg", AS_DRAWN),
          ("accessory.svg", AS_DRAWN)]


class Sheet:
    def __init__(self, name):
        root = ElementTree.parse(HERE / name).getroot()
        drawings = root.findall(SVG + "g")
        for node in drawings:
            node.attrib.pop("transform", None)  # it only gives the drawing its place on the sheet
        self.drawings = [node.get("id") for node in drawings]
        self.style = root.find(SVG + "style").text
        self.content = "".join(ElementTree.tostring(node, "unicode") for node in root if node.tag != SVG + "style")

    def write(self, drawing, item, colours):
        """Writes a picture with its upper left corner where the game expects it. It ends where the drawing ends."""
        folder, (x, y) = place(drawing)
        side = CANVAS / PIXELS
        svg = f"""<svg xmlns="{SVG.strip('{}')}" viewBox="{x} {y} {CANVAS} {CANVAS}" width="{side}" height="{side}">
            <style>{self.style}{colours}</style><defs>{self.content}</defs><use href="#{drawing}"/></svg>"""
        image = render(svg, PIXELS)
        _, _, right, bottom = image.getbbox() or (0, 0, 1 - EDGE, 1 - EDGE)
        path = PICTURES / folder / ("_".join(filter(None, [drawing, item])) + ".png")
        save_png(image.crop((0, 0, right + EDGE, bottom + EDGE)), path, PIXELS)


if __name__ == "__main__":
    with ThreadPoolExecutor() as workers:
        written = [workers.submit(sheet.write, drawing, item, colours)
                   for sheet, items in [(Sheet(name), items) for name, items in SHEETS]
                   for item, colours in items.items() for drawing in sheet.drawings]
    for picture in written:
        picture.result()  # raises what went wrong
    write_symbols(MODULES / "Common/avatar.svg")
    write_icons(MODULES / "Families/fashion_icon.svg")
