"""A player in action for cards and banners, with the head of an avatar.

    footballer(Look("blue", hair="02", colour="brown"), Pose(arms=(-70, -30, 80, 130), legs=(-20, -70, 70, 90)))

The hip lies at (0, 0), and the player stands about 190 high. An angle of 0 hangs down, 90 points right.
"""
import base64
from collections import namedtuple
from pathlib import Path
from xml.etree import ElementTree

from art import *

AVATAR = Path(__file__).resolve().parent / "avatar"
SKINS = ["#ffdab8", "#f0b583", "#a8714b"]
HAIR = {"black": "#3d4470", "brown": "#8a4b24", "blond": "#f7bd3e", "red": "#cf4a2c", "silver": "#b3bfd8"}
HEAD_SCALE = 0.4

Look = namedtuple("Look", "shirt shorts hair colour face skin gloves", defaults=[0, None])
# Upper and lower part of the left limb, then of the right one; how far the whole body and the head lean to the right.
Pose = namedtuple("Pose", "arms legs lean nod", defaults=[0, 0])


def avatar_part(sheet, name, look):
    """A drawing of the avatars, as a picture of its own so that the sheet's styles stay in it."""
    root = ElementTree.parse(AVATAR / sheet).getroot()
    root.find(f"*[@id='{name}']").attrib.pop("transform", None)
    hair = HAIR[look.colour]
    svg = f"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="-200 -300 400 400" width="400" height="400">
        <defs>{"".join(ElementTree.tostring(node, "unicode") for node in root)}</defs><use href="#{name}"/>
        <style>.skin{{fill:{SKINS[look.skin]}}}.hair{{fill:{hair}}}.shine{{stroke:{light(hair, 0.3)}}}</style></svg>"""
    address = "data:image/svg+xml;base64," + base64.b64encode(svg.encode()).decode()
    return f'<image x="-200" y="-300" width="400" height="400" href="{address}"/>'


def step(point, length, angle):
    dx, dy = polar(length, 180 - angle)
    return point[0] + dx, point[1] + dy


def through(*points):
    return polygon(points)[:-1]


def arm(look, shoulder, upper, lower):
    elbow = step(shoulder, 22, upper)
    hand = step(elbow, 21, lower)
    skin = SKINS[look.skin]
    return (rope(through(shoulder, elbow, hand), look.shirt if look.gloves else skin, 11, 3.2)
            + rope(through(shoulder, step(shoulder, 11, upper)), look.shirt, 15, 3.2)
            + shape(oval(*hand, 13 if look.gloves else 8.5), look.gloves or skin, 3.2))


def leg(look, hip, upper, lower):
    knee = step(hip, 28, upper)
    ankle = step(knee, 27, lower)
    boot = shape("M-8 -4H8Q24 0 23 12H-9Z", GOLD, 3.2) + line("M-4 15h1M6 15h1M17 15h1", INK, 4)
    return (rope(through(hip, knee, ankle), SKINS[look.skin], 13, 3.2)
            + rope(through(step(knee, 11, lower), ankle), look.shirt, 13, 3.2)
            + rope(through(hip, step(hip, 12, upper)), look.shorts, 20, 3.2) + at(*ankle, boot, turn=-lower + 12))


def footballer(look, pose):
    def head(*parts):
        art = "".join(avatar_part(sheet, name, look) for sheet, name in parts)
        return at(0, -48, mirrored(art), HEAD_SCALE, pose.nod)

    trunk = "M-18 -50Q0 -58 18 -50L22 -2Q0 5 -22 -2Z"
    return at(0, 0, head(("hair.svg", f"hair_back_{look.hair}"))
              + leg(look, (-10, 0), *pose.legs[:2]) + leg(look, (10, 0), *pose.legs[2:])
              + arm(look, (18, -42), *pose.arms[2:]) + flat(trunk, look.shirt)
              + inside(trunk, line("M-26 -26Q0 -18 26 -26", look.shorts, 9)) + line(trunk, INK, 3.2)
              + head(("skin.svg", "head"), ("face.svg", f"face_{look.face}"), ("hair.svg", f"hair_front_{look.hair}"))
              + arm(look, (-18, -42), *pose.arms[:2]), turn=pose.lean)
