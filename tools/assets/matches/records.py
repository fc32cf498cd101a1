"""Writes down a match in the stored form that server/MatchFiles.cpp reads: a line for each record."""
from enum import IntEnum

from pitch import KEEPER, State

Record = IntEnum("Record", """INIT PLAY DISCONTINUE GOAL CORNERKICK GOALKICK THROWIN FREEKICK PK PREEND RESULT END COMMAND
    PLAYER MARKER STARTPKBATTLE PKBATTLEINFO PICKUP_PLAYER COMMENTATOR OFFSIDE YELLOW RED ENDFIRST STARTSECOND BALL ACTIONS
    INIT_PLAYERS RED_CARD YELLOW_CARD REPLACE STRATEGY""", start=5000)

CENTRE_SPOT = complex(750, 499)  # on the ground
CAMERA_ORIGIN = complex(487, 282)  # a record's camera is this minus the point in the middle of the window
LONGEST_RUN = 17000  # tires a player out
STATUSES = """speed power stamina judgment mental cooperation strategy pass technique shoot_saving dribble_intuition
    heading_sense trap_rushout passcut_leadership tackle_pk""".split()
SKILLS = {"shoot": "shoot_saving", "post": "shoot_saving", "catch": "shoot_saving", "flick": "shoot_saving",
          "pk": "shoot_saving", "freekick": "technique", "corner": "pass", "pass": "pass", "dribble": "dribble_intuition",
          "cut": "passcut_leadership", "player": "technique"}
ACTIONS = "trap_miss shoot divehead bicycle volley grounder tackle passcut catch flick".split()
UNREAD = "PREEND COMMAND MARKER PICKUP_PLAYER YELLOW RED INIT_PLAYERS".split()
ALL_THAT_SHOWS = {*(kind.name for kind in Record if kind.name not in UNREAD), *("state " + state.name for state in State),
                  *("action " + kind for kind in ACTIONS), *("comment " + kind for kind in [*SKILLS, "general", "game"])}


def of_team(team, fact):
    return "{%s.%s}" % ("ab"[team.index], fact)


def of(player, fact):
    return "{%s%d.%s}" % ("ab"[player.team.index], player.member, fact)


def by_slot(team):
    return [team.keeper] + team.players[:KEEPER]


def identity(player, sides):
    return [sides.index(player.team), of(player, "iid"), of(player, "name"), of(player, "position")]


def rating(player):
    lead = player.team.goals - player.team.other.goals
    return min(9.5, max(4, round(2 * (5.6 + player.merit + 0.15 * lead)) / 2))


class Recorder:
    def __init__(self, pitch):
        self.pitch = pitch
        self.lines, self.last_play = [], []
        self.seen = {Record.PLAY.name}  # what has occurred, out of ALL_THAT_SHOWS

    def begin_half(self):
        self.lines, self.last_play = [], [0] * 99

    def write(self, kind, fields=lambda sides: []):
        """`fields` is called with the left and the right team."""
        self.seen.add(kind.name)
        teams = self.pitch.teams
        self.lines.append("|".join(",".join(map(str, [kind.value, *fields(sides)])) for sides in (teams, teams[::-1])))

    def shares(self):
        left, right = (team.frames_on_ball + 1 for team in self.pitch.teams)
        share = round(100 * left / (left + right))
        return [share, 100 - share]

    def play(self):
        pitch = self.pitch
        camera, ball = CAMERA_ORIGIN - CENTRE_SPOT - pitch.camera, CENTRE_SPOT + pitch.ball
        numbers = [Record.PLAY, pitch.frame, *self.shares(), camera.real, camera.imag, ball.real, ball.imag, -pitch.height,
                   pitch.ball_speed.real, pitch.ball_speed.imag]
        for player in by_slot(pitch.teams[0]) + by_slot(pitch.teams[1]):
            place = CENTRE_SPOT + player.place
            numbers += [player.state, place.real, place.imag, 0]
            self.seen.add("state " + player.state.name)
        play = [round(10 * number) for number in numbers]
        self.lines.append(",".join(str(now - before or "") for now, before in zip(play, self.last_play)))
        self.last_play = play

    def teams(self):
        def fields(sides):
            def both(*facts):
                return [of_team(team, fact) for fact in facts for team in sides]

            return [*(team.goals for team in sides), *both("fid"),
                    *(of(player, fact) for team in sides for player in by_slot(team)
                      for fact in ["name", "iid", "position", "x", "y", *STATUSES]),
                    *both("name", "emblem", "head", "strategy", "color"),
                    *(of_team(team, fact) for team in sides for fact in ["basic", "offense", "defense", "mental"]),
                    *both("rank"), "{galaxy_id}", "{section_id}", *both("portrait", "formation", "country", "strategy_id")]

        self.write(Record.INIT, fields)

    def names(self):
        self.write(Record.PLAYER, lambda sides: [field for team in sides for player in by_slot(team)
                                                 for field in (of(player, "encoded"), 0)])

    def score(self, kind):
        self.write(kind, lambda sides: [team.goals for team in sides])

    def holder(self, player):
        stamina = round(max(0.15, 1 - player.run / LONGEST_RUN), 2)
        self.write(Record.BALL, lambda sides: [of(player, "name"), of(player, "position"), stamina, 0, of(player, "iid")])

    def action(self, kind, player):
        self.seen.add("action " + kind)
        slot = by_slot(player.team).index(player)
        self.write(Record.ACTIONS, lambda sides: [kind, 0, 0, 11 * sides.index(player.team) + slot, of(player, "name"),
                                                  of(player, "iid")])

    def comment(self, kind, text, value=0):
        self.seen.add("comment " + kind)
        self.write(Record.COMMENTATOR, lambda sides: [text, kind, value])

    def comment_on(self, kind, player):
        self.comment(kind, of(player, "encoded"), of(player, SKILLS[kind]))

    def card(self, kind, victim, offender):
        self.write(kind, lambda sides: identity(victim, sides) + identity(offender, sides))

    def substitution(self, coming, leaving):
        self.write(Record.REPLACE, lambda sides: identity(coming, sides) + identity(leaving, sides))

    def strategy(self, team, strategy=None):
        self.write(Record.STRATEGY, lambda sides: [sides.index(team), strategy or of_team(team, "strategy_id")])

    def kicks(self, results):
        self.write(Record.PKBATTLEINFO, lambda sides: ["".join(f"{1 + scored} " for scored in results[team]) for team in sides])

    def result(self, is_first, first_goals, goals):
        def goal_entry(goal, sides):
            helper = f"{of(goal.helper, 'iid')} {of(goal.helper, 'word')}" if goal.helper else "0 "
            return f"{goal.frame} {sides.index(goal.scorer.team)} {of(goal.scorer, 'iid')} {of(goal.scorer, 'word')} {helper}"

        def fields(sides):
            return [int(is_first), *(first_goals[team.index] for team in sides),
                    *(team.goals - first_goals[team.index] for team in sides),
                    *(of_team(team, fact) for fact in ("name", "emblem") for team in sides),
                    of(best, "iid"), of(best, "name"), *(f"{self.shares()[team.index]}%" for team in sides),
                    *(getattr(team, count) for count in ("shots", "corners", "passes", "cuts") for team in sides),
                    len(goals), *(goal_entry(goal, sides) for goal in goals),
                    *(f"{of(player, 'iid')} {of(player, 'word')} {of(player, 'position')} {rating(player):.1f}"
                      for team in sides for player in by_slot(team))]

        best = max(self.pitch.players, key=lambda player: (rating(player), player.merit))
        self.write(Record.RESULT, fields)
