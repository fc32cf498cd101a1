"""The three drills: the round that a player and the ball make, and the gear that stands on the lawn.

The game changes a player's pose on fixed frames (DrillClip.cpp); the ball is struck on frame 57 or headed on frame 61.
"""
import math

from art import *
from stadium import rounded, size_at, through

PLAYER = 0.315  # an avatar's scale on the far touchline
BALL = 0.078
NEAR, FAR = 478, 346  # the lanes
MACHINE = (868, 474)


def keys(track):
    """The keys of a part as text. `track` holds their values by frame."""
    return "; ".join(" ".join([str(frame), *(f"{name}={value:.4g}" for name, value in values.items())])
                     for frame, values in sorted(track.items()))


class Round:
    """Along the near lane from `start` to `end`, round a bend, and back along the far one."""

    def __init__(self, start, end, frames, action=None):
        self.frames, self.way = frames, math.copysign(1, end - start)
        bend = [(self.way * 70 * math.sin(turn), (NEAR + FAR) / 2 + (NEAR - FAR) / 2 * math.cos(turn))
                for turn in (math.pi * i / 40 for i in range(41))]
        self.points = [(start, NEAR), *((end + dx, y) for dx, y in bend), *((start - dx, y) for dx, y in bend[::-1])]
        paces = [0.3 if action and frame in action else 1 for frame in range(1, frames + 1)]
        length = sum(map(math.dist, self.points, self.points[1:]))
        self.run = [length * sum(paces[:i]) / sum(paces) for i in range(frames + 1)]
        self.turning = {edge for edge in ((action.start, action.stop) if action else ())}

    def place(self, frame):
        left = self.run[frame - 1]
        for a, b in zip(self.points, self.points[1:]):
            if left <= math.dist(a, b):
                return tuple(p + (q - p) * left / math.dist(a, b) for p, q in zip(a, b))
            left -= math.dist(a, b)
        return self.points[0]

    def facing(self, frame):
        """The sign of an avatar's x scale: it is drawn looking to the left."""
        return -self.way if self.place(frame)[1] > (NEAR + FAR) / 2 else self.way

    def player(self):
        turns = {at for frame in range(1, self.frames) if self.facing(frame) != self.facing(frame + 1) for at in (frame, frame + 1)}
        bends = {frame for frame in range(1, self.frames, 3) if FAR < self.place(max(1, frame - 3))[1] < NEAR
                 or FAR < self.place(min(self.frames, frame + 3))[1] < NEAR}
        track = {}
        for frame in {1, self.frames} | turns | bends | self.turning:
            x, y = self.place(frame)
            track[frame] = dict(x=x, y=y, scaleX=PLAYER * size_at(y) * self.facing(frame), scaleY=PLAYER * size_at(y))
        return f'<g game:part="box" game:keys="{keys(track)}"/>'


def flight(first, last, start, end, lift):
    """Places are x, the y on the lawn, and the height above it."""
    path = {}
    for frame in {*range(first, last, 2), last}:
        share = (frame - first) / (last - first)
        x, y, height = (a + (b - a) * share for a, b in zip(start, end))
        path[frame] = x, y, height + 4 * lift * share * (1 - share)
    return path


def ball_on(path):
    """The ball and its shadow; it fades on its last frames."""
    first, last = min(path), max(path)
    radius = 100 * BALL * size_at(NEAR)
    fading = lambda frame: {"opacity": min(1, (last - frame) / 6)} if frame == first or frame >= last - 8 else {}
    shadow = {frame: dict(x=x, y=y, **fading(frame)) for frame, (x, y, _) in path.items()}
    leather = {frame: dict(x=x, y=y - height - radius, rotation=(x - path[first][0]) * 2, **fading(frame))
               for frame, (x, y, height) in path.items()}
    return "".join(f'\n    <use href="#{symbol}" game:on="{first}-{last}" game:keys="{keys(track)}"/>'
                   for symbol, track in (("GroundBallShadow", shadow), ("GroundBall", leather)))


def shot(run):
    touches = {frame: (run.place(frame)[0] - ahead, NEAR, 0) for frame, ahead in ((1, 24), (8, 52), (17, 24), (24, 52), (33, 24))}
    struck = run.place(57)[0] - 26, NEAR, 0
    net, drop, rest = (216, 432, 62), (222, 434, 0), (232, 436, 0)
    return {**touches, 45: (struck[0] + 8, NEAR, 0), **flight(57, 67, struck, net, 16), **flight(67, 75, net, drop, 12),
            **flight(75, 83, drop, rest, 12), 90: rest, 96: rest}


def header(run):
    head = run.place(61)[0] + 22, NEAR, 112
    bounce, away = (820, 372, 0), (880, 340, 0)
    return {**flight(39, 61, (MACHINE[0] - 34, NEAR, 48), head, 74), **flight(61, 87, head, bounce, 92),
            **flight(87, 101, bounce, away, 30)}


def cone(x, y, colour=ORANGE):
    body = (flat(oval(3, 1, 17, 5), "#14772f", 0.35) + shape(box(-13, -5, 26, 6, 2), dark(colour, 0.15), 2)
            + shape("M-3 -29H3L9 -4H-9Z", colour, 2) + flat("M-4.3 -20H4.3L6 -12H-6Z", WHITE))
    return at(x, y, body, round(size_at(y) * 0.85, 2))


def ladder(left, right):
    rungs = "".join(through((x + (568 - x) * 0.02, NEAR - 12), (x, NEAR + 10)) for x in range(left, right + 1, 30))
    return line(f"M{left + 2} {NEAR - 12}H{right - 2}M{left} {NEAR + 10}H{right}" + rungs, GOLD, 3)


def spare_balls(x, y):
    return "".join(f'<use href="#GroundBall" x="{x + dx}" y="{y + dy}"/>' for dx, dy in ((0, 0), (21, 2), (10, -15)))


def machine():
    barrel = shape(box(-38, -15, 62, 30, 10), BLUE, 3) + shape(box(-44, -18, 14, 36, 5), GOLD, 3) + line("M-22 -7H12", SKY, 4)
    return at(*MACHINE, flat(oval(4, 6, 38, 8), "#14772f", 0.35) + at(0, -32, barrel, turn=38)
              + shape("M-20 2L0 -28L26 2Z", SILVER, 3) + shape(oval(4, -6, 14), NAVY, 3) + flat(oval(4, -6, 5), WHITE))


def elements():
    yield (f'<symbol id="GroundBall"><g transform="scale({BALL * size_at(NEAR):.3f})">'
           '<use href="../Common/ball.svg#BallPattern"/>' + line(oval(0, 0, 96), INK, 18) + "</g></symbol>")
    yield '<symbol id="GroundBallShadow"><ellipse class="shade" rx="10" ry="3"/></symbol>'

    running, shooting, heading = Round(800, 400, 210), Round(810, 440, 200, range(45, 64)), Round(380, 730, 200, range(51, 70))
    for name, run, extra in (("Running", running, ""), ("Shoot", shooting, ball_on(shot(shooting))),
                             ("Heading", heading, ball_on(header(heading)))):
        yield f'<symbol id="GroundAvatar{name}" game:frames="{run.frames}">\n    {run.player()}{extra}\n  </symbol>'

    gear = {
        "Running": rounded(ladder(480, 720) + "".join(cone(x, 408, [ORANGE, GOLD][i % 2]) for i, x in enumerate(range(400, 801, 80)))),
        "Shoot": rounded("".join(cone(x, 412) for x in (470, 580, 690, 800))) + spare_balls(880, 496),
        "Heading": rounded("".join(cone(x, 410, [RED, GOLD][i % 2]) for i, x in enumerate((400, 505, 610, 715))) + machine())
                   + spare_balls(812, 500),
    }
    for name, art in gear.items():
        yield f'<symbol id="GroundCorn{name}">{art}</symbol>'
