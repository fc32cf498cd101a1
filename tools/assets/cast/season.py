"""Plays the league's season up to today."""

GAMES_PLAYED = 7
FIRST_MID = 801


def pairings(clubs):
    """Everyone meets everyone once; the first two clubs meet in the first section that is still to be played."""
    first, *ring = clubs
    for section in range(len(ring)):
        turn = (section - GAMES_PLAYED) % len(ring)
        order = ring[turn:] + ring[:turn]
        pairs = [(first, order[0])] + [(order[i], order[-i]) for i in range(1, len(clubs) // 2)]
        yield [pair if (section - GAMES_PLAYED) % 2 == 0 else pair[::-1] for pair in pairs]


def play(clubs, dice):
    """The matches of every section; those that are over have their goals."""
    def goals(club, opponent):
        return sum(dice.random() < 0.5 / (1 + (opponent.strength / club.strength) ** 2) for _ in range(6))

    def match(section, home, away):
        score = {"home_goal": goals(home, away), "away_goal": goals(away, home)} if section <= GAMES_PLAYED else {}
        return {"section_id": section, "home_tid": home.tid, "away_tid": away.tid, **score}

    matches = [match(section, *pair) for section, pairs in enumerate(pairings(clubs), 1) for pair in pairs]
    return [{"mid": mid, **match} for mid, match in enumerate(matches, FIRST_MID)]


def standings(clubs, matches):
    """Each club's figures under its id, the leader first."""
    def figures(tid):
        scores = [(match[f"{side}_goal"], match[f"{other}_goal"]) for match in matches if "home_goal" in match
                  for side, other in [("home", "away"), ("away", "home")] if match[f"{side}_tid"] == tid]
        win, draw = sum(a > b for a, b in scores), sum(a == b for a, b in scores)
        goal, goaled = map(sum, zip(*scores))
        return {"win_point": 3 * win + draw, "win": win, "draw": draw, "lost": len(scores) - win - draw,
                "goal": goal, "goaled": goaled, "getlost": goal - goaled}

    rows = sorted(((club.tid, figures(club.tid)) for club in clubs), reverse=True,
                  key=lambda row: (row[1]["win_point"], row[1]["getlost"], row[1]["goal"]))
    return {tid: {"rank": rank, "galaxy_rank": rank, **row} for rank, (tid, row) in enumerate(rows, 1)}
