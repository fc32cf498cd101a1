"""Turns SVG text into the PNG files that the game loads.

    sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
    from picture import write_png

    write_png('<svg xmlns="http://www.w3.org/2000/svg" width="120" height="165">…</svg>', folder / "card.png")

The SVG's width and height are units of the stage. The file says in a text chunk, PixelsPerUnit, how many pixels make
one, so the game shows it at that size and sharp on a dense screen. Needs Debian's librsvg2-bin and python3-pil.
"""
import io
import subprocess
from pathlib import Path

from PIL import Image, PngImagePlugin


def render(svg_text, pixels_per_unit=2):
    """The drawing as an image, for a script that works on it before it calls save_png."""
    command = ["rsvg-convert", "--zoom", str(pixels_per_unit)]
    png = subprocess.run(command, input=svg_text.encode(), stdout=subprocess.PIPE, check=True).stdout
    return Image.open(io.BytesIO(png))


def save_png(image, path, pixels_per_unit=2):
    texts = PngImagePlugin.PngInfo()
    texts.add_text("PixelsPerUnit", str(pixels_per_unit))
    Path(path).parent.mkdir(parents=True, exist_ok=True)
    image.save(path, optimize=True, pnginfo=texts)


def write_png(svg_text, path, pixels_per_unit=2):
    save_png(render(svg_text, pixels_per_unit), path, pixels_per_unit)
