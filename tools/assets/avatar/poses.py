"""The nine poses of an avatar: how a figure made of pieces moves.

Figures look to the left. All lengths are pixels of the pictures. A pose names its joints' angles on some frames, in
degrees, and moves smoothly between them; 0 is a figure that stands upright with hanging arms. The side that is nearer
to the viewer is the figure's left.

    lean, nod       the trunk and, on top of it, the head: forwards
    arm_l, arm_r    forwards; an arm that a pose wants bent has its elbow in its picture
    leg_l, leg_r    the thigh forwards, and how far the knee is bent
    turn            the whole figure: backwards
    side            0 as seen when it stands, 1 from the side: shoulders and hips come closer together
    chest           how far the trunk is lifted by a breath
    hips            their least height, even if the feet then leave the ground
    x               the whole figure: to the right
"""
import math

from pieces import PIECES, PIXELS, holder

HIP, SHOULDER, NECK = (25, 0), (42, -122), (0, -150)
THIGH = 64
SOLE = [(30, 112), (-56, 112)]  # heel and toe, from the knee
SEAT = 38  # how far the trunk reaches below the hips
TOLERANCE = 0.5  # pixels and degrees that nobody sees

# A bust has no sleeves: its trunk is drawn broad and cut to this shape, which is in units.
SHOULDERS = "M-23 -82C-23 -72 -42 -71 -45 -52L-47 -37C-20 -32 20 -32 47 -37L45 -52C42 -71 23 -72 23 -82Z"

LAYERS = "back faceBack armRight legRight thighRight legLeft thighLeft body armLeft faceFront".split()


class Pose:
    def __init__(self, frames, keys, loop=False, layers=LAYERS, mirrored=""):
        self.frames, self.keys, self.loop, self.layers, self.mirrored = frames, keys, loop, layers, mirrored

    def angles(self, frame):
        """All joints on a frame."""
        names = {name for key in self.keys.values() for name in key}
        return {name: self._value(name, frame) for name in names}

    def _value(self, name, frame):
        points = [(at, key[name]) for at, key in sorted(self.keys.items()) if name in key]
        if isinstance(points[0][1], tuple):
            return tuple(self._curve([(at, value[i]) for at, value in points], frame) for i in range(2))
        return self._curve(points, frame)

    def _curve(self, points, frame):
        """The value of a smooth curve through all points, which never goes beyond them."""
        if self.loop:
            before = [(at - self.frames, value) for at, value in points]
            after = [(at + self.frames, value) for at, value in points]
            points = before + points + after
        else:
            points = [(-1000, points[0][1]), *points, (1000, points[-1][1])]
        slopes = [(b[1] - a[1]) / (b[0] - a[0]) for a, b in zip(points, points[1:])]
        bends = [0, *(2 * a * b / (a + b) if a * b > 0 else 0 for a, b in zip(slopes, slopes[1:])), 0]
        i = next(i for i, point in enumerate(points[1:]) if point[0] >= frame)
        (x0, y0), (x1, y1) = points[i], points[i + 1]
        length = x1 - x0
        t = (frame - x0) / length
        return ((2 * t**3 - 3 * t**2 + 1) * y0 + (t**3 - 2 * t**2 + t) * length * bends[i]
                + (3 * t**2 - 2 * t**3) * y1 + (t**3 - t**2) * length * bends[i + 1])


def turned(point, degrees):
    cos, sin = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
    return point[0] * cos - point[1] * sin, point[0] * sin + point[1] * cos


def moved(origin, degrees, point):
    x, y = turned(point, degrees)
    return origin[0] + x, origin[1] + y


def places(joints):
    """Where each piece is: x, y and rotation of its joint, the ground at y = 0."""
    get = lambda name: joints.get(name, 0)
    turn, narrow = get("turn"), 1 - 0.55 * get("side")
    trunk = turn - get("lean")
    chest = turned((0, -get("chest")), trunk)
    found = {}
    for side, sign in ("Left", 1), ("Right", -1):
        thigh, knee = joints.get("leg_" + side[0].lower(), (0, 0))
        hip = turned((sign * HIP[0] * narrow, HIP[1]), turn)
        thigh += turn
        found["thigh" + side] = (*hip, thigh)
        found["leg" + side] = (*moved(hip, thigh, (0, THIGH)), thigh - knee)
        shoulder = moved(chest, trunk, (sign * SHOULDER[0] * narrow, SHOULDER[1]))
        found["arm" + side] = (*shoulder, trunk + get("arm_" + side[0].lower()))
    found["body"] = (*chest, trunk)
    found["faceFront"] = found["faceBack"] = (*moved(chest, trunk, NECK), trunk - get("nod"))
    found["back"] = (0, 0, trunk)
    for part, piece in (("thighLeft", "ThighLeft"), ("thighRight", "ThighRight"), ("back", "AvatarBox")):
        x, y, rotation = found[part]
        found[part] = (*moved((x, y), rotation, PIECES[piece][""]), rotation)

    feet = [moved(found[leg][:2], found[leg][2], point)[1] for leg in ("legLeft", "legRight") for point in SOLE]
    ground = max(SEAT, get("hips"), *feet)
    return {name: (x + get("x"), y - ground, rotation) for name, (x, y, rotation) in found.items()}


POSES = {
    "Stand": Pose(80, {
        1: dict(chest=0, nod=0, arm_l=-18, arm_r=24, leg_l=(-9, -9), leg_r=(14, 14)),
        20: dict(chest=3, nod=-1.5, arm_l=-21, arm_r=27),
        44: dict(chest=0, nod=0, arm_l=-18, arm_r=24),
    }, loop=True),
    "Dash": Pose(16, {
        # The far leg lands in front, carries the trunk, pushes off behind, and swings forward again.
        1: dict(lean=10, nod=-4, side=0.5, hips=176, leg_r=(40, 22), leg_l=(-30, 50), arm_r=-50, arm_l=48),
        3: dict(hips=160, leg_r=(38, 42), leg_l=(-16, 88)),
        5: dict(hips=160, leg_r=(16, 34), leg_l=(24, 104), arm_r=0, arm_l=0, nod=-8),
        7: dict(hips=180, leg_r=(-18, 14), leg_l=(54, 84)),
        8: dict(hips=184),
        9: dict(hips=176, leg_l=(40, 22), leg_r=(-30, 50), arm_l=-50, arm_r=48, nod=-4),
        11: dict(hips=160, leg_l=(38, 42), leg_r=(-16, 88)),
        13: dict(hips=160, leg_l=(16, 34), leg_r=(24, 104), arm_l=0, arm_r=0, nod=-8),
        15: dict(hips=180, leg_l=(-18, 14), leg_r=(54, 84)),
        16: dict(hips=184),
    }, loop=True),
    "ShootStart": Pose(10, {
        1: dict(side=0.4, lean=8, nod=0, leg_r=(40, 22), leg_l=(-24, 50), arm_l=10, arm_r=-30),
        6: dict(lean=-4, nod=8, leg_r=(20, 28), leg_l=(-58, 80), arm_l=38, arm_r=-66),
        10: dict(lean=-8, nod=12, leg_r=(14, 22), leg_l=(-70, 92), arm_l=44, arm_r=-72),
    }),
    "ShootFinish": Pose(9, {
        1: dict(side=0.4, lean=-4, nod=12, leg_r=(10, 18), leg_l=(-48, 80), arm_l=34, arm_r=-50),
        3: dict(lean=2, nod=14, leg_r=(-2, 8), leg_l=(38, 14), arm_l=-20, arm_r=20),
        5: dict(lean=-16, nod=4, leg_r=(-12, 4), leg_l=(98, 0), arm_l=-62, arm_r=60),
        9: dict(lean=-12, nod=2, leg_r=(-6, 6), leg_l=(84, 14), arm_l=-54, arm_r=50),
    }),
    "Heading": Pose(19, {
        1: dict(side=0.3, lean=14, nod=-12, hips=0, leg_l=(56, 68), leg_r=(62, 74), arm_l=-56, arm_r=-50),
        3: dict(hips=160),
        5: dict(lean=-2, nod=-14, hips=212, leg_l=(-6, 10), leg_r=(6, 12), arm_l=30, arm_r=40),
        8: dict(lean=-16, nod=-12, hips=246, leg_l=(-34, 58), leg_r=(-12, 50), arm_l=64, arm_r=70),
        11: dict(lean=16, nod=14, hips=250, leg_l=(12, 40), leg_r=(30, 44), arm_l=-44, arm_r=-34),
        14: dict(lean=12, nod=6, hips=212, leg_l=(10, 12), leg_r=(20, 16), arm_l=-10, arm_r=0),
        16: dict(lean=12, nod=-4, hips=160, leg_l=(44, 52), leg_r=(50, 58), arm_l=10, arm_r=20),
        19: dict(lean=2, nod=-2, hips=0, leg_l=(4, 8), leg_r=(10, 10), arm_l=0, arm_r=8),
    }),
    "Tackle": Pose(14, {
        1: dict(side=0.4, turn=10, lean=14, nod=-4, leg_l=(60, 60), leg_r=(20, 70), arm_l=-50, arm_r=30),
        6: dict(turn=52, lean=8, nod=34, leg_l=(38, 2), leg_r=(26, 160), arm_l=-72, arm_r=10),
        14: dict(turn=58, lean=8, nod=40, leg_l=(34, 0), leg_r=(20, 178), arm_l=-82, arm_r=20),
    }),
    "Trap": Pose(14, {
        1: dict(side=0.2, lean=4, nod=6, leg_l=(10, 12), leg_r=(4, 8), arm_l=-10, arm_r=10),
        5: dict(lean=-6, nod=16, leg_l=(82, 74), leg_r=(-2, 8), arm_l=-56, arm_r=52),
        9: dict(lean=-2, nod=20, leg_l=(60, 70), leg_r=(4, 18), arm_l=-50, arm_r=48),
        14: dict(lean=4, nod=16, leg_l=(24, 24), leg_r=(2, 10), arm_l=-24, arm_r=24),
    }),
    "Think": Pose(80, {
        1: dict(nod=6, chest=0, arm_l=52, arm_r=-12, leg_l=(-9, -9), leg_r=(14, 14)),
        20: dict(nod=2, chest=3),
        44: dict(nod=6, chest=0),
    }, loop=True, mirrored="armRight", layers="back faceBack legRight thighRight legLeft thighLeft body armRight faceFront armLeft".split()),
    "Pain": Pose(30, {
        1: dict(x=40, turn=14, lean=26, nod=-12, leg_l=(104, 62), leg_r=(72, 6), arm_l=62, arm_r=70),
        8: dict(turn=17, lean=26, nod=-18),
        16: dict(turn=14, lean=26, nod=-12),
        23: dict(turn=11, lean=26, nod=-6),
    }, loop=True),
}


def keys_of(track):
    """The fewest keys that bring a piece to its place on every frame; each names only what changes."""
    keys = [0]
    while keys[-1] < len(track) - 1:
        end = keys[-1] + 1
        while end + 1 < len(track) and is_straight(track[keys[-1]:end + 2]):
            end += 1
        keys.append(end)
    if len(keys) == 2 and close(track[0], track[-1]):
        keys.pop()
    told, known = [], [None] * 3
    for key in keys:
        x, y, rotation = track[key]
        place = [f"{value:.1f}" for value in (x / PIXELS, y / PIXELS, rotation)]
        told.append(" ".join([str(key + 1), *(f"{name}={value}" for name, value, old in
                                              zip(("x", "y", "rotation"), place, known) if value != old)]))
        known = place
    return "; ".join(told)


def is_straight(places):
    """Whether the way from the first to the last place leads through all the others."""
    first, last, steps = places[0], places[-1], len(places) - 1
    return all(close(place, [a + (b - a) * i / steps for a, b in zip(first, last)]) for i, place in enumerate(places))


def close(place, other):
    return all(abs(a - b) < TOLERANCE for a, b in zip(place, other))


def shadow(frames):
    """The shadow's middle, and how far it reaches to either side: a little further than what touches the ground."""
    touching = []
    for frame in frames:
        feet = [moved(frame[leg][:2], frame[leg][2], point) for leg in ("legLeft", "legRight") for point in SOLE]
        x, y, _ = frame["body"]
        touching += [x for x, y in [*feet, (x - SEAT, y + SEAT), (x + SEAT, y + SEAT)] if y > -20]
    return (min(touching) + max(touching)) / 2, max(104, (max(touching) - min(touching)) / 2 + 23)


def pose_symbol(name, pose):
    frames = [places(pose.angles(frame)) for frame in range(1, pose.frames + 1)]
    middle, reach = shadow(frames if pose.loop else frames[-1:])
    stop = "" if pose.loop else f' game:stop="{pose.frames}"'
    lines = [f'  <g id="{name}">',
             f'    <g game:part="main" game:frames="{pose.frames}"{stop} transform="translate(86 290)">',
             f'      <ellipse class="shade" cx="{middle / PIXELS:.0f}" cy="-1" rx="{reach / PIXELS:.0f}" ry="6.5"/>']
    for layer in pose.layers:
        mirror = ' transform="scale(-1 1)"' if layer == pose.mirrored else ""
        keys = keys_of([frame[layer] for frame in frames])
        lines.append(f'      <g game:part="{layer}"{mirror} game:keys="{keys}"/>')
    return "\n".join([*lines, "    </g>", "  </g>"])


def piece_symbol(name, parts):
    holders = [holder(part, corner) for part, corner in parts.items() if part]
    return f'  <g id="{name}">{"".join(holders)}</g>'


def write_symbols(path):
    pieces = "\n".join(piece_symbol(name, parts) for name, parts in PIECES.items())
    figures = "\n".join(pose_symbol(name, pose) for name, pose in POSES.items())
    path.write_text(f"""<!-- Avatars: the pieces that hold the pictures of their parts, the bust, and the poses. Written by tools/assets/avatar/make.py. -->
<svg xmlns="http://www.w3.org/2000/svg" xmlns:game="urn:pitchfiesta:scene" viewBox="0 0 172 300">
{pieces}
  <g id="Mini">
    <g game:part="main">
      <g transform="translate(86 238) scale(1.2)">
        {holder("faceBack", NECK)}
        <path game:part="shoulders" d="{SHOULDERS}"/>
        <g game:part="body" game:mask="shoulders" transform="translate(0 -16.5) scale(1.9 0.9)"/>
        <path d="{SHOULDERS}" fill="none" stroke="#1b2a63" stroke-width="4" stroke-linejoin="round"/>
        {holder("faceFront", NECK)}
      </g>
    </g>
  </g>
{figures}
</svg>
""")
