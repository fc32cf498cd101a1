#!/usr/bin/python3
"""Writes the list of the card players, and draws each of them in the colours of its country."""
import json
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from art import *
from catalogue import CAST
from footballer import HAIR, Look, Pose, footballer

WIDTH, HEIGHT = 146, 222
KEEPER = 10

# Shirt, shorts, the skins to choose from, and four names.
COUNTRIES = {
    "nihon": (BLUE, WHITE, (0, 1), "天野 翔太,真田 隼,白石 大河,神谷 陸"),
    "burajiru": (GOLD, BLUE, (1, 2), "ルシーニョ,タルジーニョ,ベルナウ,ドルバーニョ"),
    "itaria": (NAVY, WHITE, (0, 1), "ベルトーニャ,カザルネッロ,モンテッリ,ファルコーロ"),
    "doitu": (WHITE, INK, (0,), "アイゼナー,ヴォルカー,シュタインツ,グリューベ"),
    "supein": (RED, NAVY, (0, 1), "アルバレド,ソルベランド,ナバルテ,エスピネル"),
    "camerun": (GREEN, RED, (2,), "ンバロ,エトゥンガ,マカンダ,エボレンガ"),
    "furansu": (NAVY, RED, (0, 2), "デュランベル,ラヴェルモン,モンフルーヴ,ベルジュ"),
    "ingurando": (WHITE, NAVY, (0, 2), "アシュビー,ホールデン,ブラックリー,ソーントン"),
    "oranda": (ORANGE, WHITE, (0,), "ファンリート,デモーレン,ファンドルム,ブルーメン"),
    "aruzentin": (SKY, INK, (0, 1), "パルメンタ,ルセーダ,カンブレーロ,オルテーラ"),
    "kankoku": (RED, WHITE, (0,), "ハン・テオ,ユン・ソル,ソ・ガラム,カン・ヌリ"),
    "naijeria": (TEAL, WHITE, (2,), "オケレ,アデバンジ,チヌア,バランゴワ"),
}
# Each pose has the place of its ball.
FIELD_POSES = [
    (Pose((-60, -150, 60, 150), (-14, -4, 14, 4)), (44, 196)),
    (Pose((-55, -10, 60, 130), (-30, -65, 50, 5), 6), (120, 198)),
    (Pose((-50, 30, 50, -30), (-8, 0, 62, -5), 0, -5), (112, 198)),
    (Pose((-70, -40, 100, 165), (-12, -8, 75, 20), -5), (24, 198)),
    (Pose((-45, 35, 105, 170), (-18, -6, 18, 6), 0, 6), (122, 198)),
]
KEEPER_POSE = (Pose((-75, -160, 75, 160), (-32, -2, 32, 2)), (73, 198))


def picture(number, country, position):
    shirt, shorts, skins, _ = COUNTRIES[country]
    skin = skins[number % len(skins)]
    colour = "black" if skin == 2 else list(HAIR)[number * 3 % len(HAIR)]
    keeps = position == KEEPER
    look = Look(shirt, shorts, f"0{(1, 2, 3, 4, 9, 2, 5)[number % 7]}", colour,
                f"0{number // 3 % 4 + 1}_0{(2, 1, 2, 4, 2)[number // 2 % 5]}", skin, CREAM if keeps else None)
    pose, place = KEEPER_POSE if keeps else FIELD_POSES[number % len(FIELD_POSES)]
    return at(WIDTH / 2, 146, footballer(look, pose), 0.98) + ball(*place, 18, 20 * number)


rows = []
for i in range(4 * len(COUNTRIES)):
    country = list(COUNTRIES)[i % len(COUNTRIES)]
    row = {"bid": i + 1, "name": COUNTRIES[country][3].split(",")[i // len(COUNTRIES)],
           "filename": f"/card_player/{i + 1:03}.png", "position": i * 4 % 11, "country": country}
    publish(row["filename"], WIDTH, HEIGHT, picture(i, country, row["position"]))
    rows.append("    " + json.dumps(row, ensure_ascii=False))
(CAST / "card_players.json").write_text("[\n" + ",\n".join(rows) + "\n]\n")
