"""The comments of other viewers on a stored match. They take no side: any two clubs may be playing."""

VIEWERS = "ハルト ゆずぽん サッカー小僧 みかん ゴール裏の主 ソラ たっくん あおい 万年補欠 リンゴ隊長".split()
REMARKS = {  # for each moment: how many are shown, and all to choose from
    "half 1": (2, ["はじまった！", "今日も応援するぞー", "いい試合になりますように", "間に合った〜"]),
    "half 2": (1, ["後半もがんばれー！", "ここからが勝負", "あと45分！"]),
    "goal": (3, ["きたあああ！", "ナイスゴール！", "うますぎる", "これは止められない", "鳥肌たった", "完璧な形！", "うおおおお"]),
    "save": (1, ["ナイスキーパー！", "よく止めた！", "今のを止めるのか", "入ったと思った…"]),
    "miss": (1, ["おしい！", "あとちょっと！", "枠に飛ばしてー"]),
    "post": (2, ["ポストー！", "あと数センチ…", "心臓に悪い"]),
    "yellow": (1, ["痛そう…", "今のは危ないよ", "落ち着いていこう"]),
    "red": (2, ["一発退場！？", "これは試合が動くぞ", "10人はきつい"]),
    "shoot-out": (2, ["PK戦だ…！", "見ていられない", "キーパーたのむ！"]),
    "end": (1, ["おつかれさま！", "ナイスゲーム！"]),
}


def comments(moments, dice):
    msgs = []
    for frame, moment in moments:
        count, remarks = REMARKS[moment]
        for turn, (name, msg) in enumerate(zip(dice.sample(VIEWERS, count), dice.sample(remarks, count))):
            msgs.append({"frame": frame + 10 + 30 * turn + dice.randrange(15), "name": name, "msg": msg})
    return sorted(msgs, key=lambda msg: msg["frame"])
