"""Invents players: a name, a look and statuses that fit the position."""
from itertools import product

from catalogue import read

KEEPER = 10

FAMILY_NAMES = """相沢 青柳 赤井 秋月 浅倉 芦田 天野 綾瀬 有村 五十嵐 池端 石動 泉 一ノ瀬 今泉 入江 岩瀬 宇佐美 臼井 梅沢 浦辺 江波 榎本 大河内
    大槻 緒方 沖田 奥寺 小野寺 折原 甲斐 加賀美 柏木 片桐 桂木 金城 神谷 唐沢 川奈 神崎 菊川 如月 北見 桐生 久我 草薙 楠木 国枝 熊谷 倉持 栗栖 小泉
    越野 小松原 近衛 西条 榊 坂巻 桜庭 笹原 里見 真田 沢渡 椎名 志賀 篠宮 柴崎 島袋 白石 新堂 菅野 杉浦 須藤 瀬戸 芹沢 相馬 園田 高城 滝本 竹下 橘 立花
    辰巳 谷川 千葉 塚原 月岡 筒井 椿 鶴見 寺島 東郷 遠野 常盤 戸倉 富樫 鳥海 内藤 永瀬 梨本 夏目 成瀬 鳴海 新見 二階堂 西園 根岸 野々村 萩原 羽柴 花井
    浜崎 速水 柊 日高 氷室 平賀 深見 福永 藤代 二葉 古橋 保科 細谷 堀江 本庄 真壁 牧野 松永 的場 真鍋 三枝 御厨 三田村 峰岸 宮下 向井 武藤 村雨 室井
    望月 桃井 守屋 八木 矢口 安西 柳瀬 山吹 結城 雪村 横溝 吉岡 米倉 若槻 若宮 鷲尾 和久井 渡瀬 朝比奈 伊吹 鵜飼 海老名 大庭 梶 岸 郡司 古賀 汐見 諏訪
    関根 鷹野 津田 土岐 灘 丹羽 乃木 灰原 檜山 船木 別所 穂積 三輪 毛利 湯浅""".split()
MEN = """蒼 陽太 湊 悠真 樹 大和 颯太 朝陽 律 新 奏太 瑛太 陸斗 隼人 健吾 拓海 亮 慎之介 圭 航 大地 勇気 直樹 修平 光 涼介 匠 一馬 龍之介 晴
    洋平 達也 翼 純 誠 岳 智樹 昴 太一 遼""".split()
WOMEN = "陽菜 凛 結衣 葵 さくら 美咲 七海 楓 澪 千尋 あかり 遥 真央 彩乃 琴音 莉子 夏希 瑞穂 小春 茜".split()

HAIR = {1: "ショート", 2: "ツンツンヘア", 3: "センター分け", 4: "坊主", 5: "ロング", 6: "ポニーテール", 7: "ボブ", 8: "ツインテール",
        9: "アフロ"}
HAIR_COLOURS = ["black", "brown", "blond", "red", "silver"]
SKINS = {1: "ベージュ", 2: "小麦", 3: "色白", 4: "ブラウン"}
FACES = {1: "さわやか", 2: "クール", 3: "熱血", 4: "おだやか", 5: "ぱっちり", 6: "にっこり"}
EXTRAS = [("acc_head", "band", 801, "ヘアバンド"), ("acc_face", "glasses", 901, "メガネ"),
          ("acc_face", "goggles", 902, "ゴーグル"), ("acc_paint", "stripes", 1001, "ラインペイント"),
          ("acc_paint", "star", 1002, "スターペイント"), ("spike", "red", 702, "レッドスパイク"),
          ("spike", "black", 703, "ブラックスパイク"), ("spike", "gold", 704, "ゴールドスパイク")]

STATUSES = """speed power stamina judgment mental cooperation pass trap_rushout passcut_leadership strategy technique
    shoot_saving heading_sense dribble_intuition tackle_pk""".split()
# For the positions on the left: each status in tenths of the player's strength, in the order above.
TALENTS = {
    (0,): [11, 12, 10, 9, 10, 9, 8, 11, 4, 5, 11, 15, 11, 12, 4],
    (1, 2): [14, 8, 11, 9, 9, 10, 10, 11, 4, 6, 12, 12, 6, 14, 4],
    (3,): [10, 8, 10, 12, 10, 11, 14, 12, 6, 9, 13, 10, 6, 12, 5],
    (4,): [8, 11, 13, 11, 11, 11, 11, 9, 12, 12, 8, 6, 9, 6, 12],
    (5, 6): [12, 8, 13, 10, 9, 11, 12, 11, 7, 8, 11, 8, 6, 12, 7],
    (7,): [8, 13, 11, 10, 11, 10, 7, 6, 13, 12, 6, 4, 14, 5, 14],
    (8, 9): [12, 10, 13, 9, 9, 10, 9, 8, 12, 11, 7, 5, 9, 8, 12],
    (KEEPER,): [7, 11, 8, 12, 11, 10, 7, 11, 10, 9, 10, 14, 11, 12, 9],
}


def part(folder, filename, bid, name):
    return {"path": f"/avatar/{folder}/", "filename": filename, "bid": bid, "name": name}


class People:
    """Invents players, of whom no two share a family name or a look."""

    def __init__(self, dice, known_players):
        self.dice = dice
        self.known_looks = {(*divmod(player["hair"]["bid"] - 100, 10), player["skin"]["bid"] - 200, player["face"]["bid"] - 300)
                            for player in known_players}
        self.family_names = self.shuffled(FAMILY_NAMES)
        self.looks = {True: self.shuffled(product([1, 2, 3, 4, 5, 9], range(5), SKINS, [1, 2, 3, 4])),
                      False: self.shuffled(product([5, 6, 7, 8], range(5), SKINS, [5, 6]))}

    def shuffled(self, things):
        things = list(things)
        return self.dice.sample(things, len(things))

    def player(self, iid, position, strength, women_share):
        is_man = self.dice.random() >= women_share
        is_npc = self.dice.random() < 0.15
        return {
            "iid": iid,
            "uid": "" if is_npc else str(660000 + iid),
            "name": f"{self.family_names.pop()} {self.dice.choice(MEN if is_man else WOMEN)}",
            "is_man": int(is_man),
            "position": position,
            "is_npc": int(is_npc),
            "fit": 100 if is_npc else self.dice.randint(60, 99),
            **self.look(is_man),
            "status": self.status(position, strength * self.dice.uniform(0.8, 1.25)),
            **self.equipment(position, is_equipped=not is_npc and self.dice.random() < 0.3),
        }

    def look(self, is_man):
        style, colour, skin, face = self.looks[is_man].pop()
        while (style, colour, skin, face) in self.known_looks:
            style, colour, skin, face = self.looks[is_man].pop(0)
        hair = f"_{style:02}_{HAIR_COLOURS[colour]}"
        look = {"hair": {**part("hair", hair, 100 + 10 * style + colour, HAIR[style]), "filename_back": hair},
                "skin": part("skin", f"{skin:02}", 200 + skin, SKINS[skin]),
                "face": part("face", f"face_{face:02}", 300 + face, FACES[face])}
        if self.dice.random() < 0.35:
            extra = self.dice.choice(EXTRAS)
            look[extra[0]] = part(*extra)
        return look

    def status(self, position, strength):
        talents = next(row for positions, row in TALENTS.items() if position in positions)
        return {key: 10 * round(strength * talent * self.dice.uniform(0.9, 1.1) / 100)
                for key, talent in zip(STATUSES, talents)}

    def equipment(self, position, is_equipped):
        def pick(catalogue, most):
            fitting = [item for item in read(catalogue) if item["is_gk"] in (2, int(position == KEEPER))]
            return self.dice.sample(fitting, self.dice.randint(1, most) if is_equipped else 0)

        return {"skills": pick("cards", 3), "drinks": pick("drinks", 1),
                "abilities": [ability["elements"] for ability in pick("abilities", 1)]}
