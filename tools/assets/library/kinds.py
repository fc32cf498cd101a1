"""The pictures of the 25 kinds of practice: "i", "ir", "stat_", "m" and "Text_" before the kind's id."""
from sheet import INK, gradient, text, use, write

# By the id's first three letters: the group's colour and its pale one.
GROUPS = {
    "stk": ("#197b38", "#c9f0b4"),
    "sta": ("#d21d38", "#ffd3c9"),
    "std": ("#1566c0", "#bfe2ff"),
    "stm": ("#7e4cdd", "#e6d2ff"),
}
KINDS = {
    "stk_power": ("パワー", "Power"),
    "stk_speed": ("速さ", "Speed"),
    "stk_stamina": ("体力", "Stamina"),
    "sta_dribble": ("ドリブル", "Dribble"),
    "sta_heading": ("ヘッド", "Heading"),
    "sta_pass": ("パス", "Pass"),
    "sta_shoot": ("シュート", "Shoot"),
    "sta_tactics": ("戦術", "Tactics"),
    "sta_technique": ("技術", "Technique"),
    "sta_tobidasi": ("飛び出し", "RushOut"),
    "sta_tousotu": ("統率", "Leadership"),
    "sta_trap": ("トラップ", "Trap"),
    "std_danger": ("センス", "Sense"),
    "std_feeling": ("直感", "Intuition"),
    "std_heading": ("ヘッド", "Heading"),
    "std_passcut": ("カット", "PassCut"),
    "std_pk": ("PK", "Penalty"),
    "std_saving": ("セーブ", "Saving"),
    "std_tackle": ("タックル", "Tackle"),
    "std_tactics": ("戦術", "Tactics"),
    "std_technique": ("技術", "Technique"),
    "std_tousotu": ("統率", "Leadership"),
    "stm_handan": ("判断", "Judgment"),
    "stm_kyoutyou": ("連携", "Cooperation"),
    "stm_mental": ("精神", "Mental"),
}


LETTER = 0.75  # of the type "status": 18.75 high, whatever the size of a tile
STRIP = 20


def tile(group, size):
    color, edge = GROUPS[group][0], size - 2
    return (f'<rect width="{size}" height="{size}" rx="11" class="ink"/>'
            f'<rect x="2" y="2" width="{size - 4}" height="{size - 4}" rx="9" fill="url(#{group}Light)"/>'
            f'<path d="M2 {edge - STRIP}H{edge}V{edge - 9}A9 9 0 0 1 {edge - 9} {edge}H11A9 9 0 0 1 2 {edge - 9}Z" fill="{color}"/>')


def icon(ground, sign, name, size):
    """The sign above its name, whose letters stand closer where there are many."""
    width, room = 25 * len(name), size - STRIP - 4
    narrow = min(LETTER, (size - 5) / width)
    return (use(ground) + use(sign, size / 2, 2 + room / 2, room / 88)
            + f'<text class="status" transform="translate({size / 2:g} {size - 2.75 - STRIP / 2:g}) scale({narrow:.3g} {LETTER})" '
              f'game:box="{width + 4} 34">{name}</text>')


def grounds(group, color, pale):
    card = ('<rect width="172" height="304" fill="none"/><rect x="9" y="6" width="154" height="298" rx="18" class="shade"/>'
            '<rect x="9" width="154" height="298" rx="18" class="ink"/><rect x="12" y="3" width="148" height="292" rx="15" fill="url(#paper)"/>'
            f'<rect x="12" y="40" width="148" height="132" fill="url(#{group}Light)"/><circle cx="86" cy="111" r="54" fill="#ffffff" fill-opacity="0.7"/>'
            f'<path d="M12 50V18A15 15 0 0 1 27 3H145A15 15 0 0 1 160 18V50ZM12 170H160V174H12Z" fill="{color}"/>')
    ribbon = (f'<rect width="520" height="110" fill="none"/><path d="M56 16H514L488 55 514 94H56Z" fill="{color}" stroke="{INK}" stroke-width="6" stroke-linejoin="round"/>'
              f'<path d="M56 19H508L503 27H56Z" fill="{pale}" fill-opacity="0.6"/>'
              f'<circle cx="55" cy="55" r="52" fill="url(#{group}Light)" stroke="{INK}" stroke-width="6"/>')
    return {f"KindTile_{group}": tile(group, 56), f"KindSmallTile_{group}": tile(group, 48), f"KindCard_{group}": card, f"KindRibbon_{group}": ribbon}


def make():
    shared, icons, results, small, cards, titles = {}, {}, {}, {}, {}, {}
    for group, look in GROUPS.items():
        shared |= grounds(group, *look)
    for kind, (name, sign) in KINDS.items():
        group, sign = kind[:3], f"kindSigns.svg#Sign{sign}"
        icons[f"i{kind}"] = icon(f"#KindTile_{group}", sign, name, 56)
        results[f"ir{kind}"] = use(f"#i{kind}", scale=68 / 56)
        small[f"stat_{kind}"] = icon(f"#KindSmallTile_{group}", sign, name, 48)
        cards[f"m{kind}"] = use(f"#KindCard_{group}") + use(sign, 86, 111, 1.15) + text(name, "caption", 86, 26, 136, 42)
        titles[f"Text_{kind}"] = use(f"#KindRibbon_{group}") + use(sign, 55, 55, 0.8) + text(f"{name}練習", "shout", 298, 54, 364, 76, 1.2)
    paints = [gradient(f"{group}Light", "#ffffff", pale) for group, (_, pale) in GROUPS.items()]
    write("kinds.svg", "The kinds of practice as icons, coach menus and titles, in the colours of their groups.",
          [(56, 56, icons), (68, 68, results), (48, 48, small), (172, 304, cards), (520, 110, titles)], shared, paints)
