#!/usr/bin/python3
"""Writes the league of the local server: tools/assets/cast/make.py

From the table below and the catalogues in server/replies/cast, it writes the clubs, teams, squads, wear, fixtures and the
league's table into the same folder. The random numbers are seeded: the same table gives the same people.
"""
import json
import sys
from collections import namedtuple
from pathlib import Path
from random import Random

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import season
from catalogue import CAST, by_picture, read
from people import KEEPER, People, part

LEAGUE = 2300003
LINE_WIDTH = 130
SUBSTITUTES = [0, 3, 5, 7, KEEPER]
POSITION_KEYS = "cfw rfw lfw omf dmf rmf lmf cdf rdf ldf gk".split()
KEEPER_KITS = ["gk_yellow", "gk_grey", "gk_purple"]
WITHOUT_CAPTAIN = ["shiosai", "sugita"]

# The user's eleven are written by hand, in the order of their slots.
OWN_ELEVEN = "hayama kazama mizuno hoshi kuroki hinata mikumo iwaki hayakawa minami kido".split()

Club = namedtuple("Club", "key tid name strength women coach stadium formation formation2 strategy home away intro")
CLUBS = [
    Club("aoba", 1024, "青葉FC", 3400, 0.5, "kijima", "aoba", "343dm", "442db", 0, "blue", "white",
         "青葉FCへようこそ！みんなで練習して、上のリーグを目指しましょう。"),
    Club("minato", 2048, "みなとSC", 3300, 0.2, "hamada", "harbour", "442db", "4231", 3, "white", "blue_navy",
         "港町のクラブです。堅い守りから、一気にゴールを狙います。"),
    Club("kitayama", 3072, "北山ユナイテッド", 4300, 0.2, "brandner", "snow", "4231", "352db", 9, "blue_navy", "white",
         "雪にも負けず、90分走り抜くのが北山のサッカーです。"),
    Club("hinode", 4096, "日の出FC", 3800, 0.3, "teixerio", "sunrise", "433", "4123", 8, "red_half", "yellow",
         "朝練歓迎！見ていて楽しいサッカーをお届けします。"),
    Club("shiosai", 5120, "潮騒イレブン", 2200, 0.4, "nagisa", "beach", "442f", "4312", 1, "green_hoop", "white",
         "海辺でのんびり活動中。初心者も大歓迎です。"),
    Club("homura", 6144, "ほむらSC", 5200, 0.2, "ekambo", "volcano", "352db", "343dm", 4, "red", "black",
         "燃える闘志で前からプレス！熱い仲間を募集しています。"),
    Club("hayate", 7168, "疾風クラブ", 2900, 0.3, "velardi", "riverside", "4123", "433", 2, "purple_sash", "white",
         "速さなら負けません。サイドを風のように駆け上がります。"),
    Club("raimei", 8192, "雷鳴FC", 6800, 0.1, "todoroki", "dome", "nbox", "361db", 5, "black_stripes", "yellow",
         "全員攻撃、全員守備。今季こそ昇格をつかみます。"),
    Club("tsukimi", 9216, "月見キッカーズ", 2600, 0.4, "lindauer", "moon", "460", "4231", 6, "purple", "yellow",
         "夜の練習が中心です。パスをつないで崩すのが大好き。"),
    Club("miyako", 10240, "みやこFC", 11500, 0.3, "castelmo", "royal", "4312", "532sb", 7, "yellow_stripes", "purple",
         "伝統と誇りを胸に、目指すは頂点ただひとつ。"),
    Club("sakura", 11264, "さくらSC", 1900, 0.8, "marizetta", "sakura", "361db", "442f", 8, "white_pink", "red",
         "笑顔がいちばん！春には満開の桜の下で試合をします。"),
    Club("sugita", 12288, "杉田フォレスト", 1400, 0.3, "morishita", "forest", "532sb", "442db", 3, "green", "yellow",
         "森の小さなクラブです。一歩ずつ強くなっていきます。"),
]

COACHES, STADIUMS, FORMATIONS, KITS, EMBLEMS = map(by_picture, ["coaches", "stadiums", "formations", "kits", "emblems"])


def to_text(value, indent=0, is_file=False):
    """JSON that breaks only what is too long for a line, and fills lines with plain values."""
    line = json.dumps(value, ensure_ascii=False)
    is_numbers = isinstance(value, list) and "{" not in line
    if not isinstance(value, (dict, list)) or is_numbers or (indent + len(line) <= LINE_WIDTH - 10 and not is_file):
        return line
    entries = [(f'"{key}": ', item) for key, item in value.items()] if isinstance(value, dict) else [
        ("", item) for item in value]
    lines, has_room = [], False
    for label, item in entries:
        text, is_plain = label + to_text(item, indent + 4), not isinstance(item, (dict, list))
        if has_room and is_plain and len(lines[-1]) + len(text) < LINE_WIDTH - 20:
            lines[-1] += ", " + text
        else:
            lines.append(" " * (indent + 4) + text)
        has_room = is_plain
    return line[0] + "\n" + ",\n".join(lines) + "\n" + " " * indent + line[-1]


def write(name, value):
    path = CAST / f"{name}.json"
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(to_text(value, is_file=True) + "\n")


def use(name, /, **more):
    return {"$use": f"cast/{name}", **more}


def write_wear(club, number):
    def wear(kit, bid, owner):
        return use("wear/plain", tid=club.tid, team_name=club.name,
                   shirt=part("shirt", kit, 400 + bid, owner + "ユニフォーム"),
                   pants=part("pants", kit, 500 + bid, owner + "パンツ"),
                   socks=part("socks", kit, 600 + bid, owner + "ソックス"))

    colour = KITS[club.home]["color"]
    keeper_kits = [kit for kit in KEEPER_KITS if kit != f"gk_{colour}"]
    write(f"wear/{club.key}", wear(club.home, 2 * number + 1, club.name))
    write(f"wear/{club.key}_gk", wear(keeper_kits[number % len(keeper_kits)], 2 * number + 2, club.name + " GK"))


def write_squad(club, number, people):
    """Returns the names of the members' files: the starting eleven by slot, then the substitutes."""
    names = [f"players/{name}" for name in OWN_ELEVEN] if club is CLUBS[0] else []
    positions = FORMATIONS[club.formation]["default_positions"] + SUBSTITUTES
    for slot in range(len(names), len(positions)):
        strength = club.strength if slot <= KEEPER else 0.55 * club.strength
        player = people.player(50001 + 100 * number + slot, positions[slot], strength, club.women)
        names.append(f"players/{club.key}/{slot}")
        write(names[-1], use(f"wear/{club.key}" + ("_gk" if positions[slot] == KEEPER else ""), **player))
    return names


def captain(club, members):
    if club.key in WITHOUT_CAPTAIN:
        return {"iid": 0, "uid": "", "name": ""}
    players = [player for player in map(read, members[:KEEPER + 1]) if not player["is_npc"]]
    best = max(players, key=lambda player: player["status"]["mental"])
    return {key: best[key] for key in ("iid", "uid", "name")}


def write_team(club, members, standing):
    supporters = min(STADIUMS[club.stadium]["max_supporter"], 2 * club.strength + club.tid // 100)
    write(f"teams/{club.key}", {
        "tid": club.tid, "name": club.name, "emblem_filename": EMBLEMS[club.key]["filename"],
        "color": KITS[club.home]["color"], "galaxy_id": LEAGUE, **standing, "world_rank": standing["rank"],
        "mem_count": len(members), "captain_iid": captain(club, members)["iid"], "is_fix": 0, "is_auto_formation": 0,
        "supporter": supporters, "home_power": supporters // 1000 * 100, "intro_msg": club.intro,
        "default_positions": FORMATIONS[club.formation]["default_positions"],
        "home": KITS[club.home], "away": KITS[club.away],
    })


def write_club(club, members):
    def formation(key):
        return {field: FORMATIONS[key][field] for field in ("fid", "name", "filename")}

    slots = FORMATIONS[club.formation]
    positions = [read(member)["position"] for member in members]
    write(f"clubs/{club.key}", {
        "tid": club.tid, "name": club.name, "team": use(f"teams/{club.key}"), "emblem": EMBLEMS[club.key],
        "captain": captain(club, members), "head": COACHES[club.coach], "stadium": STADIUMS[club.stadium],
        "strategy": read("strategies")[club.strategy], "formation": formation(club.formation),
        "formation1": formation(club.formation), "formation2": formation(club.formation2),
        "default_positions": slots["default_positions"], "default_coords": slots["default_coords"],
        "positions_count": {key: positions.count(position) for position, key in enumerate(POSITION_KEYS)},
        "stamem": [use(member, num=slot, is_stamem=1, posx=x, posy=y)
                   for slot, (member, (x, y)) in enumerate(zip(members, slots["default_coords"]))],
        "players": [use(member, num=slot, is_stamem=1) if slot <= KEEPER else use(member, is_stamem=0)
                    for slot, member in enumerate(members)],
    })


def main():
    matches = season.play(CLUBS, Random(4))
    standings = season.standings(CLUBS, matches)
    people = People(Random(1), [read(f"players/{name}") for name in OWN_ELEVEN])
    for number, club in enumerate(CLUBS):
        write_wear(club, number)
        members = write_squad(club, number, people)
        write_team(club, members, standings[club.tid])
        write_club(club, members)
    keys = {club.tid: club.key for club in CLUBS}
    write("fixtures", matches)
    write("table", {"galaxy_id": LEAGUE, "section_id": season.GAMES_PLAYED,
                    "teams": [use(f"teams/{keys[tid]}") for tid in standings]})


main()
