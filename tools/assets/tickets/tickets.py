"""The tickets, each around its middle, by the names of their pictures."""
from art import *
from signs import *

PAPER = "M-74 -48H74Q80 -48 80 -42V-12A12 12 0 0 0 80 12V42Q80 48 74 48H-74Q-80 48 -80 42V12A12 12 0 0 0 -80 -12V-42Q-80 -48 -74 -48Z"

TICKETS = {
    "practice": (GREEN, at(-12, 0, CONE) + ball(30, 24, 25), "練習"),
    "gacha": (BLUE, CAPSULE, "がちゃ"),
    "gacha_gold": (GOLD, at(0, 12, CAPSULE, 0.85) + at(-8, -34, CROWN, 0.55, -14), "プレミアム"),
    "skill": (RED, CARD, "スキル"),
    "ability": (PURPLE, GEM, "アビリティ"),
    "material": (BROWN, GEAR, "素材"),
    "abroad": (SKY, PLANE, "留学"),
    "coach": (NAVY, WHISTLE, "監督交代"),
    "captain": (dark(RED), ARMBAND, "キャプテン"),
    "name": (TEAL, PENCIL, "チーム名"),
    "emblem": (ORANGE, SHIELD, "エンブレム"),
    "kit": (PINK, SHIRT, "ユニフォーム"),
    "transfer": (dark(GREEN), ARROWS, "移籍"),
    "satellite": (SILVER, RINGS, "サテライト"),
    "satellite_end": (dark(SILVER), PARTED_RINGS, "契約解除"),
    "sub_player": (dark(TEAL), at(-20, -4, SHIRT, 0.8, -10) + at(18, 6, SHIRT, 0.9, 8), "サブ選手"),
    "default_player": (dark(PURPLE), at(-14, -2, SHIRT, 0.9, -8) + at(32, 14, ARROWS, 0.55), "初期選手"),
}


def ticket(colour, sign, caption):
    stub = flat(box(42, -50, 40, 100), WHITE, 0.35) + line("".join(f"M42 {y}v6" for y in range(-42, 44, 13)), WHITE, 3)
    return (at(2, 5, flat(PAPER, INK, 0.22)) + flat(PAPER, shaded(colour))
            + inside(PAPER, at(-16, -12, rays(12, 0.16) + glow(0, 0, 46, 0.6)) + stub) + line(PAPER, INK, 4.5)
            + "".join(at(59, y, shape(star(9), GOLD if colour != GOLD else WHITE, 2.5)) for y in (-28, 28))
            + at(-16, -13, sign, 0.64) + text(-17, 31, caption, min(21, 106 / len(caption))))


def small(colour, sign):
    """64 x 46 and without lettering, for places beside a number."""
    paper = "M-30 -19H30V-6A6 6 0 0 0 30 6V19H-30V6A6 6 0 0 0 -30 -6Z"
    stub = flat("M17 -19H30V-6A6 6 0 0 0 30 6V19H17Z", WHITE, 0.4)
    return flat(paper, shaded(colour)) + stub + flat(oval(-6, 0, 17), WHITE, 0.45) + line(paper, INK, 3) + at(-6, 0, sign, 0.34)


def symbols():
    return {f"Ticket_{key}": at(0, 0, small(colour, sign), turn=-7) for key, (colour, sign, _) in TICKETS.items()}
