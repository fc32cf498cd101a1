#!/usr/bin/python3
"""Writes the stored matches of the local server: tools/assets/matches/make.py

Each plan below becomes two halves in server/matches and, for both ways round, a file in server/replies/movie/stored. A
plan is played with one seed after another until all of it has happened, so the same plans give the same files.
"""
import itertools
import json
import sys
import zlib
from collections import namedtuple
from pathlib import Path
from random import Random

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from catalogue import SERVER, by_picture
from play import Match
from records import ALL_THAT_SHOWS
from stands import comments

A, B = 0, 1
FORMATIONS = by_picture("formations")

# An event is the minute from which it may happen, its team and its kind. `kicks` are those of a shoot-out, which A
# wins.
Plan = namedtuple("Plan", "formations events kicks", defaults=[()])
PLANS = [
    Plan("442db 4231", [(12, A, "offside"), (28, B, "yellow"), (55, A, "substitute"), (60, B, "strategy"), (68, A, "foul"),
                        (76, A, "foul")]),
    Plan("433 442db", [(10, B, "foul"), (25, B, "offside"), (50, B, "substitute"), (58, A, "yellow"), (70, A, "cross goal")]),
    Plan("442f 4123", [(14, B, "goal"), (28, A, "yellow"), (52, A, "strategy"), (55, A, "substitute"), (66, A, "cross goal")]),
    Plan("4231 442db", [(18, A, "cross goal"), (30, A, "offside"), (50, B, "substitute"), (58, B, "red"), (70, A, "goal")]),
    Plan("343dm 4123", [(4, A, "goal"), (14, B, "yellow"), (18, A, "offside"), (28, B, "cross goal"), (47, A, "substitute"),
                        (50, B, "strategy"), (56, B, "red"), (62, B, "substitute"), (70, A, "penalty")]),
    Plan("442db 433", [(6, A, "goal"), (26, B, "cross goal"), (49, B, "goal"), (58, A, "substitute"), (60, A, "strategy"),
                       (72, A, "goal")]),
    Plan("343dm 442db", [(8, A, "cross goal"), (20, B, "yellow"), (28, A, "goal"), (48, B, "strategy"), (52, B, "substitute"),
                         (56, B, "offside"), (68, A, "goal")]),
    Plan("4123 4231", [(5, B, "goal"), (24, A, "penalty"), (50, A, "cross goal"), (60, B, "substitute"), (72, A, "goal")]),
    Plan("433 442f", [(3, A, "goal"), (16, B, "goal"), (30, A, "cross goal"), (50, B, "penalty"), (62, A, "substitute"),
                      (73, A, "goal")]),
    Plan("4231 442f", [(4, A, "goal"), (25, A, "cross goal"), (48, B, "substitute"), (52, A, "goal"), (62, B, "yellow"),
                       (72, A, "goal")]),
    Plan("442db 4312", [(3, A, "cross goal"), (17, A, "goal"), (30, B, "goal"), (52, A, "goal"), (60, B, "strategy"),
                        (72, A, "cross goal")]),
    Plan("433 4123", [(1, A, "goal"), (10, B, "goal"), (20, B, "cross goal"), (30, A, "goal"), (46, B, "goal"),
                      (55, A, "cross goal"), (65, A, "goal"), (75, B, "goal")]),
    Plan("4123 442db", [(2, A, "goal"), (16, A, "cross goal"), (30, A, "goal"), (50, B, "substitute"), (54, A, "penalty"),
                        (73, A, "goal")]),
    Plan("343dm 442db", [(15, B, "goal"), (30, B, "yellow"), (55, A, "substitute"), (58, A, "strategy"), (70, A, "cross goal")],
         "goal goal flick goal goal post goal flick goal".split()),
]


def play(number, plan):
    formations = [FORMATIONS[key]["default_coords"] for key in plan.formations.split()]
    for seed in itertools.count(1000 * number):
        match = Match(formations, plan.events, Random(seed))
        halves = match.play(plan.kicks)
        if not match.plan and match.has_ended_calmly:
            return match, halves


def write_half(name, lines):
    text = "\n".join(lines).encode()
    (SERVER / f"matches/{name}.z").write_bytes(len(text).to_bytes(4, "big") + zlib.compress(text, 9))


def write_reply(name, facts, msgs=()):
    def line(value):
        return json.dumps(value, ensure_ascii=False)

    listed = ',\n    "msgs": [\n        ' + ",\n        ".join(map(line, msgs)) + "\n    ]" if msgs else ""
    (SERVER / f"replies/movie/stored/{name}.json").write_text("{\n    " + line(facts)[1:-1] + listed + "\n}\n")


def main():
    for folder in ("matches", "replies/movie/stored"):
        (SERVER / folder).mkdir(parents=True, exist_ok=True)
    missing = set(ALL_THAT_SHOWS)
    for number, plan in enumerate(PLANS):
        match, halves = play(number, plan)
        missing -= match.record.seen
        (a, b), (first_a, first_b) = (team.goals for team in match.pitch.teams), match.first_goals
        name, turned = (f"{a}-{b}_home", f"{a}-{b}_away") if plan.kicks else (f"{a}-{b}", f"{b}-{a}")
        for half, lines in enumerate(halves, 1):
            write_half(f"{name}_{half}", lines)
        write_reply(name, {"file": name, "is_turned": False, "home_first_goal": first_a, "away_first_goal": first_b},
                    comments(match.moments, Random(number)))
        if turned != name:
            write_reply(turned, {"$use": f"movie/stored/{name}", "is_turned": True, "home_first_goal": first_b,
                                 "away_first_goal": first_a})
    if missing:
        sys.exit("No match shows " + ", ".join(sorted(missing)))


if __name__ == "__main__":
    main()
