"""The pictures of the 25 kinds of practice: "i", "ir", "stat_", "m" and "Text_" before the kind's id."""
from sheet import INK, gradient, text, use, write

# By the id's first three letters: the group's colour and its pale one.
GROUPS = {
    "stk": ("#1e9443", "#c9f0b4"),
    "sta": ("#e2304a", "#ffd3c9"),
    "std": ("#1876dd", "#bfe2ff"),
    "stm": ("#8a45d6", "#e6d2ff"),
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
    "sta_tobidasi": ("飛出し", "RushOut"),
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


def grounds(group, color, pale):
    tile = (f'<rect width="56" height="56" rx="11" class="ink"/><rect x="2" y="2" width="52" height="52" rx="9" fill="url(#{group}Light)"/>'
            f'<path d="M2 39H54V45A9 9 0 0 1 45 54H11A9 9 0 0 1 2 45Z" fill="{color}"/>')
    card = ('<rect width="172" height="304" fill="none"/><rect x="9" y="6" width="154" height="298" rx="18" class="shade"/>'
            '<rect x="9" width="154" height="298" rx="18" class="ink"/><rect x="12" y="3" width="148" height="292" rx="15" fill="url(#paper)"/>'
            f'<rect x="12" y="40" width="148" height="132" fill="url(#{group}Light)"/><circle cx="86" cy="111" r="54" fill="#ffffff" fill-opacity="0.7"/>'
            f'<path d="M12 50V18A15 15 0 0 1 27 3H145A15 15 0 0 1 160 18V50ZM12 170H160V174H12Z" fill="{color}"/>')
    ribbon = (f'<rect width="520" height="110" fill="none"/><path d="M56 16H514L488 55 514 94H56Z" fill="{color}" stroke="{INK}" stroke-width="6" stroke-linejoin="round"/>'
              f'<path d="M56 19H508L503 27H56Z" fill="{pale}" fill-opacity="0.6"/>'
              f'<circle cx="55" cy="55" r="52" fill="url(#{group}Light)" stroke="{INK}" stroke-width="6"/>')
    return {f"KindTile_{group}": tile, f"KindCard_{group}": card, f"KindRibbon_{group}": ribbon}


def make():
    shared, icons, results, small, cards, titles = {}, {}, {}, {}, {}, {}
    for group, look in GROUPS.items():
        shared |= grounds(group, *look)
    for kind, (name, sign) in KINDS.items():
        group, sign = kind[:3], f"kindSigns.svg#Sign{sign}"
        icons[f"i{kind}"] = use(f"#KindTile_{group}") + use(sign, 28, 21, 0.39) + text(name, "status", 28, 45.5, 48, 17, 0.5)
        results[f"ir{kind}"] = use(f"#i{kind}", scale=68 / 56)
        small[f"stat_{kind}"] = use(f"#i{kind}", scale=48 / 56)
        cards[f"m{kind}"] = use(f"#KindCard_{group}") + use(sign, 86, 111, 1.15) + text(name, "caption", 86, 26, 136, 42)
        titles[f"Text_{kind}"] = use(f"#KindRibbon_{group}") + use(sign, 55, 55, 0.8) + text(f"{name}練習", "shout", 298, 54, 364, 76, 1.2)
    paints = [gradient(f"{group}Light", "#ffffff", pale) for group, (_, pale) in GROUPS.items()]
    write("kinds.svg", "The kinds of practice as icons, coach menus and titles, in the colours of their groups.",
          [(56, 56, icons), (68, 68, results), (48, 48, small), (172, 304, cards), (520, 110, titles)], shared, paints)
