"""The little footballer of a match: a skeleton in three dimensions, drawn as it is seen from the stand.

The figure stands about 60 high on (0, 0) and looks to the left. A point of the skeleton is (forwards, up, towards its
near side). Angles are degrees, and 0 stands upright with hanging arms:

    leg, far_leg    the thigh forwards, the bend of the knee, the leg outwards
    arm, far_arm    the arm forwards, the bend of the elbow, the arm outwards
    reach           how much longer the arms are, so that the hands get past the head
    lean, nod       the trunk and, on top of it, the head: forwards
    tilt, roll      the whole figure: forwards, and towards its near side
    turn            the whole figure: towards the viewer
    lift, shift     how far it is off the ground, and ahead of its place
"""
import math
from collections import namedtuple

from art import INK, WHITE, dark, light

Pose = namedtuple("Pose", "leg far_leg arm far_arm reach lean nod tilt roll turn lift shift",
                  defaults=[(0, 0, 6), (0, 0, 6), (0, 15, 18), (0, 15, 18), 0, 0, 0, 0, 0, 0, 0, 0])
Kit = namedtuple("Kit", "shirt shade trim shorts socks")

# The game replaces these colours by a kit's, so nothing else may have them.
PLAIN = Kit("#31a0a1", "#217071", "#f1f2d3", "#e1e2c3", "#319091")
SKIN, BOOT, GLOVE = "#ffd2a8", "#ffb81f", WHITE
THIGH, SHIN, FOOT, UPPER_ARM, FOREARM, TRUNK, NECK = 9.5, 10, 4.5, 7.5, 7, 14, 12
EDGE = 2.8
DEPTH = 0.4  # how much lower on the screen a point is for each unit that it is nearer


def turned(a, b, degrees):
    sin, cos = math.sin(math.radians(degrees)), math.cos(math.radians(degrees))
    return a * cos + b * sin, b * cos - a * sin


def moved(point, length, swing, spread=0):
    """The end of a limb that begins at this point and hangs down at 0."""
    swing, spread = math.radians(swing), math.radians(spread)
    way = math.sin(swing) * math.cos(spread), -math.cos(swing) * math.cos(spread), math.sin(spread)
    return tuple(p + length * w for p, w in zip(point, way))


def between(a, b, share):
    return tuple(p + (q - p) * share for p, q in zip(a, b))


def skeleton(pose):
    """Chains of points by name, standing on the ground."""
    neck = moved((0, 0, 0), TRUNK, 180 - pose.lean)
    chains = {"trunk": [(0, 0, 0), neck], "head": [neck, moved(neck, NECK, 180 - pose.lean * 0.6 - pose.nod)]}
    for name, side in (("", 1), ("far_", -1)):
        swing, bend, spread = getattr(pose, name + "leg")
        hip = (0, 0, 3.6 * side)
        knee = moved(hip, THIGH, swing, spread * side)
        ankle = moved(knee, SHIN, swing - bend, spread * side / 2)
        chains[name + "leg"] = [hip, knee, ankle, moved(ankle, FOOT, swing - bend + 85, 12 * side)]
        swing, bend, spread = getattr(pose, name + "arm")
        shoulder = (neck[0] * 0.85, neck[1] * 0.85, 6.5 * side)
        elbow = moved(shoulder, UPPER_ARM + pose.reach / 2, swing, spread * side)
        chains[name + "arm"] = [shoulder, elbow, moved(elbow, FOREARM + pose.reach / 2, swing + bend, spread * side * 0.7)]

    def tipped(forwards, up, near):
        forwards, up = turned(forwards, up, pose.tilt)
        near, up = turned(near, up, pose.roll)
        return forwards, up, near

    chains = {name: [tipped(*point) for point in chain] for name, chain in chains.items()}
    thickness = {"trunk": 6, "head": 9}
    lowest = min(point[1] - thickness.get(name, 2.5) for name, chain in chains.items() for point in chain)
    return {name: [(f + pose.shift, u - lowest + pose.lift, n) for f, u, n in chain] for name, chain in chains.items()}


def seen(point, turn):
    """The point as it is seen: x, y and nearness."""
    forwards, near = turned(point[0], -point[2], turn)
    return -forwards, -point[1] - near * DEPTH, -near


def number(value):
    return f"{round(value, 1) + 0:g}"


def stroke(colour, width, *points):
    path = "M" + " ".join(f"{number(p[0])} {number(p[1])}" for p in points) + ("h.1" if len(points) == 1 else "")
    return f'<path d="{path}" stroke="{colour}" stroke-width="{width:g}"/>'


def outlined(colour, width, *points):
    return stroke(INK, width + EDGE, *points) + stroke(colour, width, *points)


def leg(hip, knee, ankle, toe):
    return (outlined(SKIN, 4.6, hip, knee, ankle) + stroke(PLAIN.socks, 4.6, between(knee, ankle, 0.42), ankle)
            + outlined(BOOT, 4, ankle, toe) + outlined(PLAIN.shorts, 7.4, hip, between(hip, knee, 0.42)))


def arm(shoulder, elbow, hand, keeper):
    if keeper:
        return outlined(PLAIN.shirt, 4.6, shoulder, elbow, hand) + outlined(GLOVE, 7.5, hand)
    return outlined(SKIN, 4, shoulder, elbow, hand) + outlined(PLAIN.shirt, 5.4, shoulder, between(shoulder, elbow, 0.45))


def trunk(hips, neck):
    waist, chest = between(hips, neck, 0.36), between(hips, neck, 0.72)
    across = (neck[1] - hips[1]) / TRUNK, (hips[0] - neck[0]) / TRUNK
    middle = between(hips, neck, 0.5)
    hoop = [(middle[0] + across[0] * side, middle[1] + across[1] * side) for side in (-5.6, 5.6)]
    return (outlined(PLAIN.shade, 13.5, waist, chest) + stroke(PLAIN.shirt, 12.5, between(waist, chest, 0.4), chest)
            + stroke(PLAIN.trim, 2.2, *hoop))


def room(chains):
    """An invisible outline around all the round line ends, which would be cut off otherwise."""
    xs, ys = ([point[axis] for chain in chains.values() for point in chain] for axis in (0, 1))
    return f'<path d="M{min(xs) - 8:.0f} {min(ys) - 6:.0f}H{max(xs) + 8:.0f}V{max(ys) + 8:.0f}"/>'


def body(pose, turn, keeper):
    """The drawing without its head; and the head's x, y and rotation."""
    chains = skeleton(pose)
    at = {name: [seen(point, turn + pose.turn) for point in chain] for name, chain in chains.items()}

    def nearness(name):
        return at[name][0][2] + at[name][1][2]

    legs = [leg(*at[name]) for name in sorted(("leg", "far_leg"), key=nearness)]
    arms = [arm(*at[name], keeper) for name in sorted(("arm", "far_arm"), key=nearness)]
    feet = [seen((f, 0, n), turn + pose.turn) for name in ("trunk", "head", "leg", "far_leg") for f, _, n in chains[name]]
    left, right = min(p[0] for p in feet), max(p[0] for p in feet)
    shadow = (f'<ellipse cx="{number((left + right) / 2)}" rx="{number((right - left) / 2 + 7)}" ry="4.5" '
              'fill="#0b3a1c" fill-opacity=".3"/>')
    (neck_x, neck_y, _), (x, y, _) = at["head"]
    rotation = math.degrees(math.atan2(x - neck_x, neck_y - y))
    return room(at) + shadow + arms[0] + "".join(legs) + trunk(*at["trunk"]) + arms[1], (x, y, rotation * 0.75)


# The colour; the outline above the ears, from left to right; the fringe, from right to left.
ROUND = "C-15 -18 15 -18 13.5 1"
HAIR = [
    ("#3d4470", "L-16 -7L-11 -8L-12 -15L-5 -13L-1 -19L3 -13L11 -16L10 -9L17 -7L13.5 1", "L6 -4L3 -1L0 -6L-4 -2L-7 -6L-10 -2"),
    ("#8a4b24", "L-16 -5L-12 -8L-14 -13L-8 -13L-5 -19L0 -14L6 -18L8 -12L15 -11L12.5 -6L17 -3L13.5 1", "L8 -4L5 0L2 -5L-2 -1L-5 -5L-10 -2"),
    ("#8a4b24", ROUND, "Q6 -2 3 -7Q-3 -1 -10 -3"),
    ("#f7bd3e", "Q-17 -9 -11 -12L-14 -16Q-4 -18 4 -15Q16 -13 13.5 1", "L6 -5Q-2 -9 -10 -5"),
    ("#4a3226", "Q-19 -4 -14 -9Q-14 -16 -7 -15Q-3 -20 3 -16Q11 -18 12 -11Q19 -7 13.5 1", "Q7 -6 3 -5Q0 -8 -4 -5Q-8 -7 -11 -3"),
    ("#cf4a2c", "Q-15 -11 -6 -13L-5 -19L0 -15L4 -19L6 -13Q15 -11 13.5 1", "L7 -5L-1 -6L-4 -3L-6 -6L-11 -4"),
    ("#2c3050", ROUND, "L7 -3L-2 -3L-3 -6L-5 -3L-11 -3"),
    ("#b3bfd8", "Q-18 -8 -12 -13Q-5 -19 3 -15Q15 -14 13.5 1", "Q8 -4 4 -8Q0 -3 -4 -6Q-7 -3 -11 -3"),
]
SKINS = [SKIN, "#f0b583", "#a8714b"]


def face(mood, x):
    if mood == "Joy":
        return (f'<path d="M{x - 7} 3q2 -4 4.5 0M{x + 2.5} 3q2.5 -4 4.5 0" fill="none"/>'
                f'<path d="M{x - 3.5} 5.500h7q0 5 -3.5 5t-3.5 -5Z" fill="#e2304a" stroke-width="1"/>')
    if mood == "Pain":
        return f'<path d="M{x - 7} 0l4 2l-4 2M{x + 7} 0l-4 2l4 2M{x - 3} 8.500q3 -3 6 0" fill="none"/>'
    eyes = "".join(f'<ellipse cx="{x + side}" cy="2.5" rx="1.7" ry="2.7" fill="{INK}" stroke="none"/>'
                   f'<circle cx="{x + side - 0.5:g}" cy="1.4" r=".7" fill="{WHITE}" stroke="none"/>' for side in (-4, 4))
    return eyes + f'<path d="M{x - 1.5} 8q2 1.2 3.5 0" fill="none" stroke-width="1.1"/>'


def head(view, hair, skin):
    """Around its middle. The views are Side, Front, Back, and the faces of Joy and Pain."""
    colour, top, fringe = hair
    art = f'<ellipse rx="12.5" ry="12" fill="{skin}"/>'
    if view == "Back":
        art += (f'<path d="M-13 1{top}Q13 10 3 10Q-5 10 -7 2Z" fill="{colour}"/>'
                f'<circle cx="-8.5" cy="3.5" r="2.5" fill="{skin}" stroke-width="1.1"/>')
    elif view in ("Side", "Pain"):
        art += (face(view, -3.5) + f'<path d="M-13 1{top}Q13.5 7 10 8L7 1{fringe}Z" fill="{colour}"/>'
                f'<circle cx="8" cy="4" r="2.5" fill="{skin}" stroke-width="1.1"/>')
    else:
        art += face(view, -1.5) + f'<path d="M-13 1{top}L11.5 4L9 -1{fringe}Z" fill="{colour}"/>'
    shine = f'<path d="M-7 -10q5 -3.5 11 -1.5" fill="none" stroke="{light(colour, 0.35)}" stroke-width="1.8"/>'
    return f'<g stroke="{INK}" stroke-width="1.4" stroke-linejoin="round" stroke-linecap="round">{art}{shine}</g>'


def kit(shirt, trim, shorts, socks=None):
    return Kit(shirt, dark(shirt, 0.25), trim, shorts, socks or shirt)
