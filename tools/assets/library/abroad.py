"""The landscapes of the countries where a player can study: a card for the list, and a wide one."""
from sheet import INK, gradient, use, write

SKIES = {"Day": ("#4fb0ff", "#dff4ff"), "Warm": ("#ffab5e", "#fff3c4"), "Dawn": ("#a99bf5", "#ffe0ea")}
COUNTRIES = {
    "itaria": ("Day", "Arena", "LeaningTower"),
    "burajiru": ("Warm", "Sugarloaf", "Palms"),
    "doitu": ("Day", "Castle", "TimberHouses"),
    "supein": ("Warm", "Basilica", "OrangeTrees"),
    "furansu": ("Dawn", "IronTower", "Arch"),
    "ingurando": ("Dawn", "ClockTower", "Bus"),
    "oranda": ("Day", "Windmill", "PaintedHouses"),
    "aruzentin": ("Day", "Obelisk", "SnowPeaks"),
}
CARD, WIDE = (290, 348), (990, 300)
HORIZON, CORNER = 232, 20


def landscape(width, height, sky, clouds):
    """Sky, far hills and a mown lawn in a frame."""
    right, bottom, count = width - 2, height - 2, width // 140
    hills = "".join(f"q{(width - 4) / count / 2:g} {-110 if i % 2 else -70} {(width - 4) / count:g} 0" for i in range(count))
    stripes = "".join(f"M2 {y}H{right}v14H2Z" for y in range(HORIZON + 8, bottom - CORNER - 10, 28))
    frame = f'x="2" y="2" width="{width - 4}" height="{height - 4}" rx="{CORNER}"'
    return (f'<rect {frame} fill="url(#sky{sky})"/><path d="M2 {HORIZON - 16}{hills}v16H2Z" fill="#7cc9a0" fill-opacity="0.6"/>'
            f'<path d="M2 {HORIZON - 8}H{right}V{bottom - CORNER}a{CORNER} {CORNER} 0 0 1 -{CORNER} {CORNER}H{CORNER + 2}'
            f'a{CORNER} {CORNER} 0 0 1 -{CORNER} -{CORNER}Z" fill="url(#greenFace)"/><path d="{stripes}" fill="#ffffff" fill-opacity="0.14"/>'
            f'<rect {frame} fill="none" stroke="{INK}" stroke-width="4"/>'
            + "".join(use("landmarks.svg#SightCloud", *cloud) for cloud in clouds))


def make():
    shared, cards, wides = {}, {}, {}
    for sky in SKIES:
        shared[f"AbroadCard{sky}"] = landscape(*CARD, sky, [(232, 62, 0.9), (60, 112, 0.8)])
        shared[f"AbroadWide{sky}"] = landscape(*WIDE, sky, [(90, 120, 1), (350, 70, 1.2), (600, 104, 0.9), (900, 62, 1.1)])
    for country, (sky, *sights) in COUNTRIES.items():
        first, second = (f"landmarks.svg#Sight{sight}" for sight in sights)
        flag = use(f"flags.svg#{country}", 18, 18, 1.6)
        cards[f"Abroad_{country}"] = use(f"#AbroadCard{sky}") + use(first, 145, HORIZON) + flag
        wides[f"Abroad_wide_{country}"] = use(f"#AbroadWide{sky}") + use(second, 200, HORIZON + 8) + use(first, 780, HORIZON + 16, 1.15) + flag
    write("abroad.svg", "Where a player can study. The middle of a wide picture is left to the destination's own.",
          [(*CARD, cards), (*WIDE, wides)], shared, [gradient(f"sky{sky}", *colors) for sky, colors in SKIES.items()])
