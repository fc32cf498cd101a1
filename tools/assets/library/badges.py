"""Places in a table, match days, the teams' colours, and the statuses as missions name them."""
from sheet import INK, gradient, text, use, write

RANKS, SECTIONS = 20, 19
MEDALS = {1: ("#fff08a", "#ffb31c", "#dc7d08"), 2: ("#ffffff", "#b4c2db", "#8090b2"), 3: ("#ffc999", "#d9803c", "#a5541e")}
COLORS = {
    "black": ("#596073", "#20232e"),
    "blue": ("#4fa5ff", "#1c5fd6"),
    "green": ("#5fd25b", "#1d9a46"),
    "purple": ("#b57af0", "#7634c4"),
    "red": ("#ff6f61", "#d9233f"),
    "white": ("#eef2f9", "#9dadc9"),
    "yellow": ("#ffee6e", "#f7bd13"),
}

# Missions have separate names for a field player's and a goalkeeper's reading of a status.
READINGS = {
    "pass": ("fp_pass", "gk_pass"),
    "technique": ("fp_technique", "gk_technique"),
    "strategy": ("fp_strategy", "gk_strategy"),
    "shoot_saving": ("shoot", "saving"),
    "dribble_intuition": ("dribble", "intuition"),
    "trap_rushout": ("trap", "rushout"),
    "tackle_pk": ("tackle", "pk"),
    "passcut_leadership": ("passcut", "leadership"),
    "heading_sense": ("heading", "sense"),
}
PLAIN_STATUSES = ["speed", "power", "stamina", "judgment", "mental", "cooperation"]

RANK_SHIELD = ('<rect width="60" height="60" fill="none"/><path d="M30 4Q42 9 54 8V32Q52 49 30 57Q8 49 6 32V8Q18 9 30 4Z" '
               f'fill="url(#night)" stroke="{INK}" stroke-width="3" stroke-linejoin="round"/>'
               '<path d="M30 9Q40 13 50 12.5V32Q48 45 30 52Q12 45 10 32V12.5Q20 13 30 9Z" fill="none" stroke="#7fb4ff" stroke-width="1.5"/>')
SECTION_LEAF = ('<rect y="11" width="96" height="85" rx="14" class="shade"/><rect y="7" width="96" height="85" rx="14" class="ink"/>'
                '<rect x="3" y="10" width="90" height="79" rx="11" fill="url(#paper)"/>'
                '<path d="M3 36V21A11 11 0 0 1 14 10H82A11 11 0 0 1 93 21V36Z" fill="url(#redFace)"/>'
                f'<path d="M17 5.5a4 4 0 0 1 8 0v10a4 4 0 0 1 -8 0ZM71 5.5a4 4 0 0 1 8 0v10a4 4 0 0 1 -8 0Z" fill="#ffd02e" stroke="{INK}" stroke-width="3"/>'
                + text("第", "caption small", 48, 22, 30, 28) + text("節", "note center", 77, 70, 24, 28))


def medal(rank, rim):
    return (f'<rect width="60" height="60" fill="none"/><g stroke="{INK}" stroke-width="3" stroke-linejoin="round">'
            '<path d="M14 36L4 53 14 52 19 58 28 42ZM46 36L56 53 46 52 41 58 32 42Z" fill="#ee3f56"/>'
            f'<circle cx="30" cy="26" r="24" fill="url(#medal{rank})"/></g><circle cx="30" cy="26" r="18.5" fill="none" stroke="{rim}" stroke-width="2"/>'
            + text(rank, "caption", 30, 25, 36, 40))


def plate(width, height, corner, color):
    return (f'<rect width="{width}" height="{height}" rx="{corner}" class="ink"/>'
            f'<rect x="3" y="3" width="{width - 6}" height="{height - 6}" rx="{corner - 3}" fill="url(#{color}Team)"/>'
            f'<rect x="{corner}" y="6" width="{width - 2 * corner}" height="3" rx="1.5" fill="#ffffff" fill-opacity="0.45"/>')


def make():
    ranks = {f"IconRank{rank:02}": medal(rank, MEDALS[rank][2]) if rank in MEDALS
             else use("#RankShield") + text(rank, "status", 30, 28, 38, 36) for rank in range(1, RANKS + 1)}
    sections = {f"Section{day}": use("#SectionLeaf") + text(day, "value center", 37, 61, 54, 52, 1.4) for day in range(1, SECTIONS + 1)}
    bars = {f"CommonTeamColorBar{color}": plate(400, 56, 14, color) for color in COLORS}
    squares = {f"CommonTeamColorSquare{color}": plate(28, 28, 8, color) for color in COLORS}
    icons = {key: key for key in PLAIN_STATUSES + list(READINGS)}
    for key, (field, keeper) in READINGS.items():
        icons |= {field: key, keeper: f"{key}_gk"}
    statuses = {f"st_{key}": use(f"status.svg#status_{icon}", scale=0.75) for key, icon in icons.items()}
    paints = [gradient(f"medal{rank}", *colors[:2]) for rank, colors in MEDALS.items()]
    paints += [gradient(f"{color}Team", *colors) for color, colors in COLORS.items()]
    write("badges.svg", "Places, match days, team colours and the statuses of missions.",
          [(60, 60, ranks), (96, 96, sections), (400, 56, bars), (28, 28, squares), (84, 27, statuses)],
          {"RankShield": RANK_SHIELD, "SectionLeaf": SECTION_LEAF}, paints)
