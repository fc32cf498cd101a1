"""Plays a match to a plan. Each move runs the pitch for its frames and returns the move that follows.

Random numbers decide what happens, except that a team whose goal is due wins the ball and gets through.
"""
from collections import namedtuple
from copy import copy
from functools import partial
from urllib.parse import quote

from pitch import (BOX_DEPTH, BOX_SIDE, END, JOG, KEEPER, PENALTY_SPOT, POST, RUN, SIDE, SPRINT, Pitch, State, at_most,
                   clamp, inside, nearest, nearest_on_line, unit)
from records import Record, Recorder

HALF = 2700
LAST_ATTACK = 170  # frames before the whistle
CURTAIN = 9  # frames until it hides the pitch
TELOP = 46
SIGH = 22  # frames after a chance has gone
INTERLUDE, LAG_ALLOWED = 105, 90  # frames that a card or substitution costs the viewer; lag beyond which it skips
FOOT = 9  # the distance from a player to the ball
KICK, THROW = 12, 15  # a whole loop of the figure, so that the next one begins at its beginning
BACKSWING = 3
DIVE = 7  # until then the keeper waits for the ball
PASS_SPEED, LOB_SPEED, SHOT_SPEED = 9.5, 9, 17
FINISHES = {"shoot": (State.SHOOT, 0), "grounder": (State.GROUNDER, 0), "divehead": (State.DIVEHEAD, 12),
            "volley": (State.VOLLEY, 12), "bicycle": (State.BICYCLE, 24)}  # with the height at which the ball is met

Goal = namedtuple("Goal", "frame scorer helper")
Due = namedtuple("Due", "frame team what")


class Whistle(Exception):
    pass


class Match:
    def __init__(self, formations, plan, dice):
        self.dice = dice
        self.pitch = Pitch(formations, dice, self.on_frame)
        self.record = Recorder(self.pitch)
        self.plan = [Due(60 * minute, self.pitch.teams[team], what) for minute, team, what in plan]
        self.goals, self.moments = [], []
        self.helper = None
        self.whistle = None
        self.lag = 0
        self.has_ended_calmly = True
        self.first_goals = None

    # The plan

    def due(self, team, *whats):
        return next((due for due in self.plan if due.frame <= self.pitch.frame and due.team is team and due.what in whats), None)

    def take(self, team, *whats):
        if due := self.due(team, *whats):
            self.plan.remove(due)
        return due and due.what

    def favoured(self):
        """The team that has to get through next."""
        dues = [due for team in self.pitch.teams if (due := self.due(team, "goal", "cross goal", "penalty"))]
        return min(dues, key=lambda due: due.frame).team if dues else None

    def chance(self, probability):
        return self.dice.random() < probability

    def pick(self, **weights):
        return self.dice.choices(list(weights), list(weights.values()))[0]

    def scatter(self, x, y):
        return complex(self.dice.uniform(-x, x), self.dice.uniform(-y, y))

    def note(self, moment):
        self.moments.append((self.pitch.frame, moment))

    def say(self, sentence):
        self.record.comment("general", quote(sentence))

    def on_frame(self):
        self.record.play()
        if self.pitch.frame + 1 == self.whistle:
            self.pitch.frame += 1
            raise Whistle

    # Open play

    def gain(self, player):
        if player.team is not self.pitch.attackers:
            self.helper = None
        self.pitch.attackers, self.pitch.is_live = player.team, True
        self.record.holder(player)

    def on_ball(self, player):
        self.gain(player)
        self.talk(player)
        self.dribble(player, self.dice.randint(6, 14) if self.chance(0.5) else self.dice.randint(20, 38))
        return partial(self.decide, player)

    def talk(self, player):
        if self.chance(0.1):
            self.record.comment_on("player", player)
        elif self.chance(0.1) and self.pitch.frame > HALF / 3:
            self.record.comment("game", "-", player.team.goals - player.team.other.goals)

    def decide(self, player):
        team, seen = player.team, player.seen
        is_favoured, must_lose = self.favoured() is team, self.favoured() is team.other
        opponent = nearest(team.other.field, player.place)
        is_pressed = abs(opponent.place - player.place) < 75
        is_in_box = seen.real > END - BOX_DEPTH + 10 and abs(seen.imag) < BOX_SIDE - 10
        if self.whistle - self.pitch.frame < LAST_ATTACK:
            return partial(self.pass_on, player, forward=-0.3)
        if is_favoured and self.due(team, "penalty"):
            return partial(self.foul, player, opponent) if is_in_box else partial(self.take_on, player, opponent) if (
                seen.real > 250) else partial(self.pass_on, player)
        if is_pressed and -250 < seen.real < END - BOX_DEPTH - 50 and self.due(team.other, "foul", "yellow", "red"):
            return partial(self.foul, player, opponent)
        if is_pressed and not is_favoured and self.chance(0.8 if must_lose else 0.17):
            return partial(self.tackle, player, opponent)
        if seen.real > 390 and abs(seen.imag) > 170:
            return partial(self.cross, player)
        if abs(END - seen) < self.dice.uniform(230, 340):
            return partial(self.shoot, player, self.pick(shoot=2, grounder=1))
        if seen.real > 120 and self.chance(0.6 if abs(seen.imag) > 170 else 0.3):
            return partial(self.take_on, player, opponent)
        if is_pressed and self.chance(0.2):
            self.shield(player, opponent)
        return partial(self.pass_on, player)

    def heading_of(self, player):
        seen = player.seen
        keeps_wide = abs(seen.imag) > 170 and not self.due(player.team, "penalty")
        heading = unit((complex(END - 50, clamp(seen.imag, -310, 310)) if keeps_wide else END - 90) - seen) * player.team.way
        gap = player.place - nearest(player.team.other.field, player.place + 25 * heading).place
        aside = 1j * heading * (1 if (gap / (heading or 1)).imag > 0 else -1)
        return unit(heading + aside * clamp(1 - abs(gap) / 80, 0, 0.8))

    def dribble(self, player, frames, speed=RUN):
        pitch, velocity = self.pitch, player.speed
        for frame in range(frames):
            velocity += at_most(self.heading_of(player) * speed - velocity, 0.4)
            place = inside(player.place + velocity)
            player.send(place, 1)
            player.show(State.DRIBBLE, 1)
            touch = frame % 12 / 12
            lead = unit(velocity) * (FOOT + 30 * touch * (1 - touch))
            pitch.focus = place + velocity * 10
            pitch.tick(place + (pitch.ball - player.place) * 0.6 + lead * 0.4, max(0, pitch.height - 3))

    def take_on(self, player, opponent):
        self.record.comment_on("dribble", player)
        if abs(opponent.place - player.place) < 70:
            opponent.send(inside(player.place + player.speed * 2), 14)
            opponent.show(State.CUT, 24)
            player.merit += 0.1
        self.dribble(player, self.dice.randint(26, 40), SPRINT - 0.3)
        return partial(self.decide, player)

    def shield(self, player, opponent):
        away = unit(player.place - opponent.place)
        player.stand(self.dice.choice([State.STOP_R, State.STOP_L]), 6)
        self.pitch.fly(player.place + away * FOOT, 6)
        player.send(inside(player.place + away * 10), 14)
        player.show(State.KEEP, 14)
        self.pitch.fly(player.errand + away * FOOT, 14)

    def choose_receiver(self, player, forward, reach):
        def worth(mate):
            distance = abs(mate.place - player.place)
            room = abs(nearest(team.other.field, mate.place).place - mate.place)
            wide = abs(mate.seen.imag) * 0.8 * bool(self.due(team, "cross goal"))
            return (forward * min(mate.seen.real - player.seen.real, 260) + min(room, 110) + wide + self.dice.uniform(0, 130)
                    + 2 * min(self.lane(team, mate.place), 35) - 1.5 * max(0, distance - reach) - 4 * max(0, 100 - distance)
                    - 80 * (mate is self.helper))

        team = player.team
        return max((mate for mate in team.field if mate is not player), key=worth)

    def lane(self, team, place):
        """How near a pass to this place comes to an opponent."""
        return min(abs(nearest_on_line(self.pitch.ball, place, other.place) - other.place) for other in team.other.field)

    def pass_on(self, player, state=None, forward=0.55, reach=270):
        pitch, team = self.pitch, player.team
        is_favoured, must_lose = self.favoured() is team, self.favoured() is team.other
        mate = self.choose_receiver(player, 1.1 if is_favoured else forward, reach)
        gain = mate.seen.real - player.seen.real
        is_through = not state and gain > 60 and mate.seen.real > team.offside_line() - 70
        run = unit(END * team.way - mate.place) * 75 if is_through else mate.speed * 8 + 14 * team.way
        place = inside(mate.place + run, 40)
        distance = abs(place - pitch.ball)
        is_lob = distance > 330 or pitch.height > 5 or (self.lane(team, place) < 12 and distance > 170)
        frames = round(max(distance / (LOB_SPEED if is_lob else PASS_SPEED) + 4, abs(place - mate.place) / SPRINT))
        arc = distance / 7 if is_lob else 0

        kind = State.PASSTHROUGH if is_through else State.PASSSIDE if abs(gain) < 60 else State.PASS
        player.stand(state or kind, THROW if state is State.THROWIN else KICK)
        pitch.is_live = True
        if is_through and self.take(team, "offside"):
            return partial(self.offside, mate, frames)
        if not is_favoured and not state and abs(place.imag) > 250 and self.chance(0.16):
            return partial(self.over_touchline, player, mate, place)
        if not is_favoured and self.chance(0.7 if must_lose else 0.13) and (cut := self.interception(team, place, frames, arc)):
            mate.send(mate.place + at_most(place - mate.place, 30), 14)
            return cut
        if gain > 60 and self.chance(0.6):
            self.record.comment_on("pass", player)
        mate.send(place - unit(pitch.ball - place) * FOOT * 0.6, frames)
        mate.show(State.PASSRECEIVE, frames)
        pitch.fly(place, frames, arc, drag=0.1 if is_lob else 0.35)
        team.passes += 1
        player.merit += 0.08
        self.helper = player
        if not is_favoured and self.chance(0.05):
            return partial(self.miscontrol, mate)
        if is_lob:
            mate.stand(State.COMPETE, 7)
            pitch.fly(place + 4 * team.way, 7, arc=7)
        return partial(self.on_ball, mate)

    def interception(self, team, place, frames, arc):
        def cut():
            thief.send(spot, time)
            self.pitch.fly(spot, time, arc, drag=0.1)
            self.win_ball(thief, "passcut")
            thief.stand(State.COMPETE, 6)
            self.pitch.fly(spot + FOOT * thief.team.way, 6, arc=4)
            return partial(self.on_ball, thief)

        ball = self.pitch.ball
        start = ball + (place - ball) * (0.85 if arc else 0.45)
        thief = min(team.other.field, key=lambda other: abs(nearest_on_line(start, place, other.place) - other.place))
        spot = nearest_on_line(start, place, thief.place)
        time = max(4, round(frames * abs(spot - ball) / abs(place - ball)))
        return cut if abs(spot - thief.place) < SPRINT * time else None

    def win_ball(self, player, action):
        player.team.cuts += 1
        player.merit += 0.25
        self.record.action(action, player)
        self.record.comment_on("cut", player)
        self.gain(player)

    def slide_at(self, player, opponent):
        frames = max(8, round(abs(opponent.place - player.place) / 5))
        place = inside(player.place + at_most(player.speed, 1.5) * frames)
        player.send(place, frames)
        opponent.send(place + unit(opponent.place - place) * FOOT, frames)
        self.pitch.fly(place + unit(player.speed) * FOOT, frames - 6, drag=0)
        opponent.show(State.TACKLE, 16)
        self.pitch.wait(6)
        opponent.send(opponent.place + opponent.speed * 4, 10)

    def tackle(self, player, opponent):
        self.slide_at(player, opponent)
        self.win_ball(opponent, "tackle")
        player.stand(State.NUMB, 26)
        if abs(player.place.imag) > 290 and not self.favoured():
            return partial(self.over_touchline, opponent, player, player.place)
        return partial(self.loose_ball, opponent.team, self.pitch.ball + 55 * opponent.team.way + self.scatter(20, 60))

    def miscontrol(self, player):
        self.record.action("trap_miss", player)
        player.merit -= 0.2
        player.stand(State.TRAP, 5)
        thief = nearest(player.team.other.field, player.place)
        return partial(self.loose_ball, thief.team, player.place + unit(thief.place - player.place) * 55, 14)

    def loose_ball(self, team, place, arc=5):
        place = inside(place, 30)
        player = nearest(team.field, place)
        frames = round(max(16, abs(place - player.place) / RUN, abs(place - self.pitch.ball) / LOB_SPEED))
        player.send(place, frames)
        player.show(State.PICKUP, frames)
        self.pitch.fly(place, frames, arc, drag=0.8 if arc < 20 else 0.2)
        self.helper = None
        return partial(self.on_ball, player)

    # Before the goal

    def cross(self, player, state=State.CENTALING):
        pitch, team = self.pitch, player.team
        place = (END - 105 + self.scatter(25, 60)) * team.way
        mate = nearest([mate for mate in team.field if mate is not player], place)
        place = mate.place + at_most(place - mate.place, 140)
        frames = round(max(22, abs(place - pitch.ball) / 10, abs(place - mate.place) / SPRINT))
        outcome = "finish" if self.favoured() is team else self.pick(finish=4, clear=3, corner=2 * (state is State.CENTALING))
        finish = self.pick(divehead=3, volley=2, bicycle=1)
        defender = nearest(team.other.field, place)
        first, second = (mate, defender) if outcome == "finish" else (defender, mate)
        player.stand(state, KICK)
        first.send(place, frames)
        second.send(second.place + at_most(place + 20 * team.way + 14j - second.place, RUN * frames), frames)
        pitch.is_live = True
        pitch.fly(place, frames, arc=55, height=FINISHES[finish][1], drag=0.1, bend=self.dice.uniform(-22, 22))
        if outcome == "finish":
            team.passes += 1
            self.helper = player
            self.gain(mate)
            return partial(self.shoot, mate, finish)
        defender.stand(State.CLEAR, KICK)
        defender.merit += 0.2
        if outcome == "corner":
            return partial(self.behind_for_corner, team, 1 if place.imag > 0 else -1)
        return partial(self.loose_ball, self.favoured() or self.dice.choice([team, team.other, team.other]),
                       place - 270 * team.way + self.scatter(40, 190), 60)

    def shoot(self, player, finish):
        pitch, team = self.pitch, player.team
        state, height = FINISHES[finish]
        team.shots += 1
        player.merit += 0.15
        self.record.action(finish, player)
        self.record.comment_on("shoot", player)
        player.stand(state, KICK)
        if not height:
            pitch.fly(player.place + FOOT * team.way, 5)
        scores = self.favoured() is team and self.take(team, "goal", "cross goal")
        return self.strike(player, "goal" if scores else self.pick(catch=3, flick=3, wide=3, post=1.3), finish == "grounder")

    def fly_at_goal(self, team, outcome, is_low=False, arc=8):
        """The ball's way to the goal line or the keeper. Returns the side, 1 or -1."""
        pitch, keeper = self.pitch, team.other.keeper
        side = -1 if keeper.place.imag + self.dice.uniform(-25, 25) > 0 else 1
        aim = {"goal": POST - 22, "flick": POST - 32, "post": POST, "wide": POST + 38, "catch": 12}[outcome] * side
        is_saved = outcome in ("catch", "flick")
        place = complex(keeper.place.real - 6 * team.way if is_saved else END * team.way, aim)
        frames = max(9, round(abs(place - pitch.ball) / SHOT_SPEED))
        reach = aim - keeper.place.imag
        reached = keeper.place + complex(-2 * team.way, reach if is_saved else clamp(reach * 0.5, -40, 40))
        keeper.stand(State.GK_DEFENSE, frames)

        def dive():
            keeper.send(reached, DIVE)
            keeper.show({"goal": State.GK_GOALED, "flick": State.GK_FLICK, "catch": State.GK_DEFENSE}.get(outcome, State.GK_POST), DIVE)

        pitch.fly(place, frames, 0 if is_low else arc, 0 if is_low else 14 if is_saved else self.dice.uniform(10, 26), drag=0.05,
                  cue=(frames - DIVE, dive))
        if outcome != "catch":
            keeper.stand(State.POSE, 14)
        return side

    def into_net(self, team):
        self.pitch.is_live = False
        self.pitch.fly(complex((END + 26) * team.way, self.pitch.ball.imag * 1.05), 6, drag=0.9)

    def strike(self, player, outcome, is_low=False, arc=8):
        pitch, team, keeper = self.pitch, player.team, player.team.other.keeper
        pitch.is_live = True
        side = self.fly_at_goal(team, outcome, is_low, arc)
        if outcome == "goal":
            return partial(self.goal, player)
        if outcome == "post":
            self.record.comment_on("post", player)
            self.note("post")
            return partial(self.loose_ball, team.other, pitch.ball - 150 * team.way + 90j * side, 18)
        if outcome == "wide":
            self.note("miss")
            pitch.is_live = False
            pitch.fly(pitch.ball + unit(pitch.ball_speed) * 60, 16, drag=0.9)
            pitch.wait(SIGH)
            return partial(self.goal_kick, team.other)
        self.record.action(outcome, keeper)
        self.record.comment_on(outcome, keeper)
        self.note("save")
        keeper.merit += 0.45
        return partial(self.hold, keeper) if outcome == "catch" else partial(self.behind_for_corner, team, side)

    def hold(self, keeper):
        pitch, way = self.pitch, keeper.team.way
        self.gain(keeper)
        keeper.send(keeper.place + 1.6 * way, 16)
        keeper.show(State.GK_CATCH, 16)
        pitch.fly(keeper.errand + 5 * way, 16, height=10)
        keeper.send(keeper.place + 50 * way, 28)
        pitch.fly(keeper.errand + 6 * way, 28, height=12, drag=0)
        if self.chance(0.5):
            return partial(self.pass_on, keeper, self.dice.choice([State.GK_THROW, State.GK_PASS]))
        return partial(self.pass_on, keeper, State.GK_KICK, 2, 560)

    def goal(self, scorer):
        pitch, team = self.pitch, scorer.team
        self.into_net(team)
        team.goals += 1
        scorer.merit += 1.2
        helper = self.helper if self.helper is not scorer else None
        if helper:
            helper.merit += 0.6
        self.goals.append(Goal(pitch.frame, copy(scorer), copy(helper)))
        self.record.score(Record.GOAL)
        self.note("goal")
        self.celebrate(scorer, (END - 110) * team.way + 130j * self.dice.choice([-1, 1]))
        return partial(self.kick_off, team.other)

    def celebrate(self, scorer, toward):
        pitch, team = self.pitch, scorer.team
        run, pose = self.dice.choice([(State.GOALRUN1, State.GOAL1), (State.GOALRUN2, State.GOAL2)])
        pitch.wait(8)
        team.other.keeper.stand(State.GK_DOWN, 130)
        place = scorer.place + at_most(toward - scorer.place, 170)
        mates = sorted(team.field, key=lambda mate: abs(mate.place - scorer.place))[:5]
        for number, mate in enumerate(mates):
            spot = place + 32 * 1j ** (number + 0.4) * bool(number)
            mate.send(mate.place + at_most(spot - mate.place, 60 * SPRINT), 60)
            mate.show(run if mate is scorer else State.RUN, 60)
        for other in team.other.field:
            other.send(other.place + unit(self.scatter(1, 1)) * 32, 45)
        pitch.focus, pitch.scene = place, place - 40j  # below the goal's telop
        pitch.wait(60)
        for number, mate in enumerate(mates):
            mate.send(mate.place + 4j * (-1) ** number, 40)
            mate.show(pose, 55)
        pitch.wait(34)

    # Play stops

    def over_touchline(self, last, chaser, place):
        pitch = self.pitch
        out = complex(clamp(place.real + 40 * last.team.way, 60 - END, END - 60), SIDE if place.imag > 0 else -SIDE)
        frames = max(10, round(abs(out - pitch.ball) / PASS_SPEED))
        chaser.send(chaser.place + at_most(out - chaser.place, JOG * frames) * 0.7, frames)
        pitch.fly(out, frames, drag=0.15)
        pitch.is_live = False
        pitch.fly(out + unit(pitch.ball_speed) * 22, 8, drag=0.9)
        return partial(self.throw_in, last.team.other, out)

    def behind_for_corner(self, team, side):
        self.pitch.is_live = False
        self.pitch.fly(complex((END + 35) * team.way, (POST + 90) * side), 20, arc=30)
        self.pitch.wait(SIGH)
        return partial(self.corner, team, side)

    def offside(self, runner, frames):
        place = inside(complex(runner.team.offside_line() + 90, runner.seen.imag) * runner.team.way, 60)
        runner.send(runner.place + at_most(place - runner.place, SPRINT * frames), frames)
        self.pitch.fly(place, frames)
        self.record.write(Record.OFFSIDE)
        self.pitch.is_live = False
        self.pitch.fly(inside(place + unit(self.pitch.ball_speed) * 50), TELOP, drag=1)
        return partial(self.free_kick, runner.team.other, place, None)

    def foul(self, victim, offender):
        pitch, team = self.pitch, victim.team
        self.slide_at(victim, offender)
        is_penalty = victim.seen.real > END - BOX_DEPTH and self.take(team, "penalty")
        card = "yellow" if is_penalty else self.take(team.other, "foul", "yellow", "red")
        victim.stand(State.FOUL, 60)
        pitch.is_live = False
        self.say("おっと、倒された！ホイッスルです")
        pitch.fly(inside(pitch.ball + 45 * team.way), 26, drag=1)
        offender.merit -= {"foul": 0.1, "yellow": 0.5, "red": 1.5}[card]
        if card != "foul":
            self.record.card(Record.RED_CARD if card == "red" else Record.YELLOW_CARD, victim, offender)
            self.note(card)
            self.lag += INTERLUDE
        if card == "red":
            team.other.field.remove(offender)
        return partial(self.penalty, victim) if is_penalty else partial(self.free_kick, team, victim.place, Record.FREEKICK)

    def restart(self, taker, ball, stance, telop, places=None):
        """While the curtain hides the pitch, all players go to their places."""
        pitch = self.pitch
        pitch.is_live = False
        has_changed = telop not in (Record.FREEKICK, Record.PK) and any(map(self.substitute, pitch.teams))
        self.record.write(Record.DISCONTINUE)
        pitch.wait(CURTAIN)
        pitch.arrange(taker.team, ball, {**(places or {}), taker: stance})
        if has_changed:
            self.record.names()
        pitch.wait(max(0, self.lag - LAG_ALLOWED))
        self.lag = min(self.lag, LAG_ALLOWED)
        if telop:
            self.record.write(telop)
        self.record.holder(taker)
        self.helper = None
        for team in pitch.teams:
            if self.take(team, "strategy"):
                self.record.strategy(team, self.dice.randint(1, 9))

    def substitute(self, team):
        if not self.take(team, "substitute"):
            return False
        member = max(player.member for player in team.players) + 1
        scorers = {goal.scorer.number for goal in self.goals if goal.scorer.team is team}

        def reluctance(player):  # to take off a scorer, or the first player, who may be the user's own
            return player.number in scorers or not player.number, abs(player.number - (1 if member == KEEPER + 1 else 3))

        player = min((player for player in team.field if player.member < KEEPER), key=reluctance)
        leaving = copy(player)
        player.member, player.run, player.merit = member, 0, 0
        self.record.substitution(player, leaving)
        self.lag += INTERLUDE
        return True

    def run_up(self, taker, wait=TELOP):
        taker.stand(State.GK_WAIT if taker.is_keeper else State.WAIT, wait)
        self.pitch.wait(wait)
        taker.send(self.pitch.ball + unit(taker.place - self.pitch.ball) * FOOT * 0.7, 9)
        self.pitch.wait(9)

    def kick_off_places(self, team):
        places = {}
        for player in team.field + team.other.field:
            seen = complex(-400 + 360 * player.depth, player.wing * 1.05)
            places[player] = (seen if abs(seen) > 130 else unit(seen) * 130) * player.team.way
        taker, partner = sorted(team.field, key=lambda player: -player.depth)[:2]
        return taker, {**places, partner: (-14 + 48j) * team.way, taker: -FOOT * team.way + 0j}

    def kick_off(self, team, opens_half=False):
        taker, places = self.kick_off_places(team)
        if opens_half:
            self.pitch.arrange(team, 0j, places)
        else:
            self.restart(taker, 0j, places[taker], None, places)
        self.pitch.wait(50 if opens_half else 26)
        self.gain(taker)
        return partial(self.pass_on, taker, State.PASS, -0.5)

    def throw_in(self, team, place):
        taker = nearest(team.field, place)
        self.restart(taker, place, place + 4j * unit(place.imag), Record.THROWIN)
        self.pitch.height, self.pitch.is_live = 42, True  # over the head
        taker.stand(State.RUNTHROWIN, TELOP + 6)
        self.pitch.wait(TELOP + 6)
        return partial(self.pass_on, taker, State.THROWIN, 0.2, 150)

    def goal_kick(self, team):
        ball = complex(65 - END, 60 * self.dice.choice([-1, 1])) * team.way
        self.restart(team.keeper, ball, ball - 30 * team.way, Record.GOALKICK)
        self.run_up(team.keeper)
        return partial(self.pass_on, team.keeper, State.GK_GOALKICK, 2, 560)

    def crowd_box(self, team, taker):
        places = {}
        runners = sorted((player for player in team.field if player is not taker), key=lambda player: -player.depth)
        markers = sorted(team.other.field, key=lambda player: player.depth)
        for number, (runner, marker) in enumerate(zip(runners[:5], markers)):
            seen = complex(END - 115 - 45 * (number % 2), 52 * (number - 2)) + self.scatter(14, 10)
            places[runner], places[marker] = seen * team.way, (seen + 26 + 8j) * team.way
        return places

    def corner(self, team, side):
        ball = complex((END - 6) * team.way, (SIDE - 6) * side)
        taker = nearest([player for player in team.field if 0.2 < player.depth < 0.95], ball)
        team.corners += 1
        self.restart(taker, ball, ball + 20 * team.way + 12j * side, Record.CORNERKICK, self.crowd_box(team, taker))
        self.record.comment_on("corner", taker)
        self.run_up(taker)
        return partial(self.cross, taker, State.CORNERKICK)

    def free_kick(self, team, ball, telop):
        taker, aim = nearest(team.field, ball), unit(END * team.way - ball)
        is_direct = abs(END * team.way - ball) < 420
        wall = sorted(team.other.field, key=lambda player: -player.depth)[2:6] if is_direct else []
        places = {player: ball + aim * (105 + 17j * (number - 1.5)) for number, player in enumerate(wall)}
        self.restart(taker, ball, ball - aim * 30, telop, places)
        for player in wall:
            player.stand(State.DUMMY, TELOP + 20)
        if telop:
            self.record.comment_on("freekick", taker)
        self.run_up(taker)
        if not is_direct:
            return partial(self.pass_on, taker, State.FREEKICK, 1, 380)
        team.shots += 1
        taker.stand(State.FREEKICK, KICK)
        scores = self.favoured() is team and self.take(team, "goal")
        return self.strike(taker, "goal" if scores else self.pick(flick=2, wide=1, post=1), arc=42)

    def step_up(self, taker, telop, places, wait):
        team = taker.team
        ball = PENALTY_SPOT * team.way + 0j
        self.restart(taker, ball, ball - (34 + 8j) * team.way, telop, {**places, team.other.keeper: (END - 8) * team.way + 0j})
        self.record.comment_on("pk", taker)
        team.other.keeper.stand(State.GK_DEFENSE, wait + 9)
        self.pitch.focus = END * team.way
        self.run_up(taker, wait)
        taker.send(taker.place + 3 * team.way, KICK)
        taker.show(State.GK_PKKICK if taker.is_keeper else State.PKKICK, KICK)
        self.pitch.wait(BACKSWING)

    def penalty(self, taker):
        team = taker.team
        others = sorted((player for player in team.field + team.other.field if player is not taker),
                        key=lambda player: -(player.place * team.way).real)[:10]
        places = {player: (complex(END - BOX_DEPTH - 22 - 45 * (abs(number - 4.5) < 2), 44 * (number - 4.5))
                           + self.scatter(8, 6)) * team.way for number, player in enumerate(others)}
        self.step_up(taker, Record.PK, places, TELOP + 14)
        team.shots += 1
        return self.strike(taker, "goal")

    # The course of the match

    def play_half(self, number):
        pitch = self.pitch
        self.record.begin_half()
        self.record.teams()
        self.record.names()
        if number == 2:
            self.record.write(Record.STARTSECOND)
        self.whistle = number * HALF
        self.lag = (1 - number) * HALF  # the viewer's clock restarts in the second half, its frame numbers go on
        self.note(f"half {number}")
        try:
            move = self.kick_off(pitch.teams[number - 1], opens_half=True)
            self.record.strategy(pitch.teams[number - 1])
            while True:
                move = move()
        except Whistle:
            self.has_ended_calmly &= pitch.is_live and abs(pitch.focus.real) < END - BOX_DEPTH
        self.whistle = None

    def wind_down(self, frames):
        pitch = self.pitch
        pitch.is_live = False
        for player in pitch.teams[0].field + pitch.teams[1].field:
            player.errand_frames = player.pose_frames = 0
        pitch.fly(inside(pitch.ball + pitch.ball_speed * 8), frames, drag=1)

    def shoot_out(self, kicks):
        """`kicks` are the outcomes, for the two teams in turn. All kicks go to the left goal, because the right team's
        keeper takes one of them and faces left."""
        pitch = self.pitch
        results = {team: [] for team in pitch.teams}
        self.record.write(Record.STARTPKBATTLE)
        pitch.wait(60)
        places = {player: complex(-120, (20 + 30 * row) * side.way)
                  for side in pitch.teams for row, player in enumerate(side.field)}
        for number, outcome in enumerate(kicks):
            team = pitch.teams[number % 2]
            taker = team.keeper if number == len(kicks) - 2 else team.field[number // 2]
            team.way, team.other.way = -1, 1
            self.step_up(taker, None, {**places, team.keeper: complex(END - 20, BOX_SIDE) * team.way}, 34)
            pitch.scene = pitch.camera
            side = self.fly_at_goal(team, outcome)
            results[team].append(outcome == "goal")
            self.record.kicks(results)
            if outcome == "goal":
                self.into_net(team)
                self.say("決めました！落ち着いています")
                taker.stand(State.GOAL1, 50)
            else:
                if outcome == "flick":
                    self.record.action(outcome, team.other.keeper)
                self.record.comment_on(outcome, team.other.keeper if outcome == "flick" else taker)
                pitch.fly(pitch.ball - 70 * team.way + 90j * side, 16, arc=16, drag=0.7)
            pitch.wait(26)
        self.say("決着！PK戦を制しました！")
        self.celebrate(taker, 0j)

    def play(self, kicks=()):
        """Returns the lines of the two halves."""
        pitch, record = self.pitch, self.record
        self.play_half(1)
        self.first_goals = [team.goals for team in pitch.teams]
        record.write(Record.ENDFIRST)
        record.result(True, self.first_goals, self.goals)
        first = record.lines
        self.play_half(2)
        record.score(Record.END)
        self.note("shoot-out" if kicks else "end")
        self.wind_down(45)
        if kicks:
            self.shoot_out(kicks)
        record.result(False, self.first_goals, self.goals)
        return first, record.lines
