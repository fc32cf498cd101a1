"""Twenty-two players, a ball and a camera, frame by frame. A player without an errand keeps the team's shape around
the ball.

A place is a complex number from the centre spot. Multiplied by a team's `way`, it is as that team sees it:
attacking along the real axis, its right wing on the positive side.
"""
import cmath
import math
from enum import IntEnum

END, SIDE = 660, 390
POST, BOX_DEPTH, BOX_SIDE, PENALTY_SPOT = 80, 207, 231, 522
KEEPER = 10
JOG, RUN, SPRINT = 2.2, 3.1, 4.0
ACCELERATION = 0.3
ELBOW_ROOM = 34
GAITS = [(0, 0), (0.6, 0.9), (1, math.inf)]  # least and greatest step along its longer axis: standing, walking, running
HABIT = 8  # the fewest frames for which a figure keeps its gait, its side and its guard
BENCH = complex(-120, -SIDE - 22)

State = IntEnum("State", """NORMAL SHOOT DIVEHEAD BICYCLE VOLLEY GROUNDER KEEP DRIBBLE PASS PASSSIDE PASSTHROUGH CENTALING
    PASSRECEIVE CLEAR DUMMY LAZY RUN WAIT NUMB MARK TRAP PICKUP TACKLE CUT RUNTHROWIN THROWIN CORNERKICK FREEKICK PKKICK FOUL
    GK_DEFENSE GK_RUN GK_KICK GK_POST GK_FLICK GK_CATCH GK_GOALKICK GK_PKKICK GK_WAIT GK_GOALED COMPETE GK_PASS GK_THROW
    STOP_R STOP_L GOAL1 GOAL2 GOALRUN1 GOALRUN2 POSE GK_DOWN""", start=0)


def clamp(value, low, high):
    return max(low, min(high, value))


def unit(vector):
    return vector / abs(vector) if vector else 0j


def at_most(vector, length):
    return vector if abs(vector) <= length else unit(vector) * length


def in_tenths(vector):
    return complex(round(vector.real, 1), round(vector.imag, 1))


def inside(place, margin=15):
    return complex(clamp(place.real, margin - END, END - margin), clamp(place.imag, margin - SIDE, SIDE - margin))


def nearest(players, place):
    return min(players, key=lambda player: abs(player.place - place))


def nearest_on_line(start, end, place):
    return start + (end - start) * clamp(((place - start) / (end - start)).real, 0, 1)


class Steady:
    """A value that can only change after it has been kept for a while."""

    def __init__(self, value):
        self.value, self.age = value, HABIT

    def toward(self, value):
        self.age += 1
        if value != self.value and self.age > HABIT:
            self.value, self.age = value, 0
        return self.value


class Player:
    def __init__(self, team, number, spot, dice):
        self.team, self.number, self.member = team, number, number  # a substitute takes over the number
        self.depth, self.wing = clamp((spot[0] - 170) / 430, 0, 1), spot[1] - 360
        self.is_keeper = number == KEEPER
        self.place = self.speed = 0j
        self.rhythm, self.pace = dice.uniform(0, math.tau), dice.uniform(0.9, 1.08)
        self.is_resting = True
        self.gait, self.side, self.is_on_guard = Steady(0), Steady(team.way), Steady(False)
        self.errand = self.pose = None
        self.errand_frames = self.pose_frames = 0
        self.state = State.NORMAL
        self.run, self.merit = 0, 0

    @property
    def seen(self):
        return self.place * self.team.way

    def send(self, place, frames):
        """Reaches the place, or comes within a step of it, in exactly this many frames."""
        self.errand, self.errand_frames = place, frames
        self.speed = in_tenths((place - self.place) / frames)

    def show(self, state, frames):
        self.pose, self.pose_frames = state, frames

    def stand(self, state, frames):
        self.show(state, frames)
        self.send(self.place, frames)

    def put(self, place):
        self.place, self.speed, self.errand_frames, self.pose_frames = place, 0j, 0, 0

    def steer(self, target, top_speed):
        gap = target - self.place
        self.is_resting = abs(gap) < ((14 if self.is_keeper else 26) if self.is_resting else 5)
        wanted = 0j if self.is_resting else at_most(gap / 14, top_speed * self.pace)
        self.speed += at_most(wanted - self.speed, ACCELERATION)

    def stride(self, has_errand):
        """The next step. The match viewer derives a figure's gait and direction from it, so neither may flicker."""
        speed = self.speed
        length = max(abs(speed.real), abs(speed.imag))
        gait, side = (length > 0.2) + (length >= 1), math.copysign(1, speed.real)
        if has_errand:
            self.gait.value, self.side.value = gait, side
            return speed
        gait = self.gait.toward(gait)
        if not gait or not length:
            self.side.age = HABIT
            return 0j
        side = self.side.toward(side if abs(speed.real) > 0.25 * abs(speed) else self.side.value)
        speed *= clamp(length, *GAITS[gait]) / length
        return complex(side * max(0.1, side * speed.real), speed.imag)

    def step(self, has_errand):
        step = in_tenths(self.stride(has_errand))
        self.place += step
        self.run += abs(step)


class Team:
    def __init__(self, index, spots, dice):
        self.index, self.way = index, 1 - 2 * index
        self.players = [Player(self, number, spot, dice) for number, spot in enumerate(spots)]
        self.keeper, self.field = self.players[KEEPER], self.players[:KEEPER]
        self.other = None
        self.goals = self.frames_on_ball = self.shots = self.corners = self.passes = self.cuts = 0

    def offside_line(self):
        return max(0, *(-player.seen.real for player in self.other.field))


class Pitch:
    def __init__(self, formations, dice, on_frame):
        self.teams = [Team(index, spots, dice) for index, spots in enumerate(formations)]
        self.teams[0].other, self.teams[1].other = reversed(self.teams)
        self.players = self.teams[0].players + self.teams[1].players
        self.on_frame = on_frame
        self.frame = 0
        self.ball = self.ball_speed = self.camera = self.camera_speed = 0j
        self.focus = 0j  # where the ball is, or will come down
        self.scene = None  # where the camera looks, if it does not follow the ball
        self.height = 0
        self.attackers = self.teams[0]
        self.is_live = False

    def place_in_shape(self, player):
        team = player.team
        ball = self.focus * team.way
        if player.is_keeper:
            out = clamp((ball.real + END) / 12, 22, 90)
            return complex(out - END, clamp(ball.imag * 0.22, -55, 55)) * team.way
        if team is self.attackers:
            back, front = clamp(ball.real - 270, -500, 130), clamp(ball.real + 290, -60, 570)
            x = min(back + (front - back) * player.depth, max(team.offside_line() + 10, ball.real))
            y = player.wing * (1.15 - 0.55 * player.depth * clamp(ball.real / 450, 0, 1)) + ball.imag * 0.18
        else:
            back, front = clamp(ball.real - 290, -570, -70), clamp(ball.real + 110, -260, 380)
            x = back + (front - back) * player.depth
            y = player.wing * (0.85 - 0.3 * clamp(-ball.real / 500, 0, 1)) + ball.imag * 0.3
        drift = cmath.rect(22, player.rhythm + self.frame / 38 * player.pace)
        return inside((complex(x, y) + drift) * team.way, 25)

    def target_of(self, player):
        target = self.place_in_shape(player)
        if player.is_keeper:
            return target
        if player.team is not self.attackers:
            opponent = nearest(self.attackers.field, target)
            closeness = clamp(1 - abs(opponent.place - target) / 150, 0, 0.6)
            target += (opponent.place - 30 * player.team.way - target) * closeness
        for other in self.players:
            gap = player.place - other.place
            if other is not player and abs(gap) < ELBOW_ROOM:
                target += unit(gap) * (ELBOW_ROOM - abs(gap)) * 2
        return target

    def move(self, player, is_presser):
        player.state = State.GK_RUN if player.is_keeper else State.RUN
        has_errand, is_near = player.errand_frames > 0, False
        if has_errand:
            player.errand_frames -= 1
        elif not self.is_live:
            player.speed *= 0.88
            if not player.speed:
                player.state = State.NORMAL
        elif is_presser:
            own_goal = -END * player.team.way
            player.steer(inside(self.focus + unit(own_goal - self.focus) * 30), RUN)
            is_near = abs(player.place - self.ball) < 55 and abs(player.speed) < JOG
        else:
            player.steer(self.target_of(player), RUN)
            is_near = player.is_keeper and abs(player.place - self.ball) < 330
        if player.is_on_guard.toward(is_near) and self.is_live:
            player.state = State.GK_DEFENSE if player.is_keeper else State.MARK
        if player.pose_frames:
            player.state = player.pose
            player.pose_frames -= 1
        player.step(has_errand)

    def tick(self, ball=None, height=None):
        """Runs one frame, at the end of which the ball is at this place."""
        self.ball_speed = 0j if ball is None else ball - self.ball
        self.ball += self.ball_speed
        self.height = self.height if height is None else height
        free = [player for player in self.attackers.other.field if not player.errand_frames]
        is_in_hands = abs(self.attackers.keeper.place - self.focus) < 40
        presser = nearest(free, self.focus) if free and not is_in_hands else None
        for player in self.players:
            self.move(player, player is presser)
        view = self.ball + at_most(self.focus - self.ball, 200) * 0.5 + 35 * self.attackers.way * self.is_live
        if self.scene is not None:
            view = self.scene
        self.camera_speed += (view - self.camera) * 0.022 - self.camera_speed * 0.27
        self.camera += self.camera_speed
        self.attackers.frames_on_ball += self.is_live
        self.on_frame()
        self.frame += 1

    def wait(self, frames):
        for _ in range(frames):
            self.tick()

    def fly(self, place, frames, arc=0, height=0, drag=0.3, bend=0, cue=None):
        """The ball flies to this place, slowing by `drag`, `arc` above and `bend` beside the straight line. `cue` is a
        number of frames and the function that runs after them."""
        start, start_height, self.focus = self.ball, self.height, place
        for frame in range(1, frames + 1):
            time = frame / frames
            bow = 4 * time * (1 - time)
            if cue and cue[0] == frame - 1:
                cue[1]()
            self.tick(start + (place - start) * time * (1 + drag * (1 - time)) + unit(place - start) * 1j * bend * bow,
                      start_height + (height - start_height) * time + arc * bow)

    def arrange(self, team, ball, places):
        """Arranges a restart at once: these players at their places, the others in shape and away from the ball."""
        self.attackers, self.is_live = team, False
        self.ball = self.focus = self.camera = ball
        self.height, self.camera_speed, self.scene = 0, 0j, None
        for player in team.other.field + team.field + [team.keeper, team.other.keeper]:
            place = self.place_in_shape(player)
            room = 70 if player.team is team else 110
            if abs(place - ball) < room and not player.is_keeper:
                place = inside(ball + unit(place - ball) * room)
            player.put(places.get(player, place))
        for player in self.players:
            if not player.is_keeper and player not in player.team.field:
                player.put(BENCH)
                player.stand(State.LAZY, math.inf)
