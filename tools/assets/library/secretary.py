"""The secretary, in the poses that suit what she says."""
import math

from sheet import INK, WHITE, write

SKIN, HAIR, SUIT, SKIRT, RED, GOLD, LIPS = "#ffdab8", "#a34a26", "#3f7be0", "#24428f", "#ee3f56", "#ffd02e", "#b3263f"
PEN = f'stroke="{INK}" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round"'


def shape(path, fill, edge=None, colour=None, ends=None):
    """A path in the style of PEN, except for the attributes that are given."""
    style = {"fill": fill, "stroke": colour, "stroke-width": edge, "stroke-linecap": ends}
    return "<path" + "".join(f' {name}="{value}"' for name, value in style.items() if value) + f' d="{path}"/>'


def line(path, colour=None, width=None, ends=None):
    return shape(path, "none", width, colour, ends)


def dot(x, y, rx, ry, fill):
    return f'<ellipse stroke="none" fill="{fill}" cx="{x}" cy="{y}" rx="{rx}" ry="{ry}"/>'


def arm(shoulder, elbow, wrist, cuff=26):
    """`cuff` is how far before the wrist the white cuff begins."""
    def before_wrist(distance):
        share = distance / math.dist(elbow, wrist)
        return " ".join(f"{w + (e - w) * share:.4g}" for e, w in zip(elbow, wrist))

    upper = "M{} {}L{} {}L".format(*shoulder, *elbow)
    end, sleeve, bare = before_wrist(0), before_wrist(cuff), before_wrist(cuff - 10)
    return (line(upper + end, width=25) + line(f"M{bare}L{end}", SKIN, 16)
            + line(upper + sleeve, SUIT, 16) + line(f"M{sleeve}L{bare}", WHITE, 16, "butt"))


def hand(x, y, turn=0, fingers=(), palm=11.5):
    """Each finger is given by its angle and its length."""
    ways = "".join(f'<path d="M0 0V{-length}" transform="rotate({angle})"/>' for angle, length in fingers)
    return (f'<g transform="translate({x} {y}) rotate({turn})"><g stroke-width="17">{ways}</g>{dot(0, 0, palm + 4.5, palm + 4.5, INK)}'
            f'<g stroke="{SKIN}" stroke-width="8">{ways}</g>{dot(0, 0, palm, palm, SKIN)}</g>')


LEGS = (line("M-13 20V74M19 20V74", width=25) + line("M-13 20V74M19 20V74", SKIN, 16)
        + shape("M-26 76H0Q8 84 8 98H-24Q-29 86 -26 76ZM8 76H31L44 86Q50 96 43 98H10Q4 86 8 76Z", RED)
        + shape("M-28 -18H34L42 34Q3 44 -36 34Z", SKIRT))
JACKET = (shape("M-24 -82Q3 -90 30 -82L36 -14Q3 -4 -30 -14Z", SUIT) + shape("M-13 -86L3 -44L19 -86Z", WHITE)
          + shape("M3 -74L-13 -83V-63ZM3 -74L19 -83V-63Z", GOLD) + f'<circle cx="3" cy="-73" r="5" fill="{GOLD}"/>' + line("M3 -44V-9", width=3.5))
CLIPBOARD = ('<g transform="rotate(-10 -30 -30)"><rect x="-60" y="-58" width="48" height="60" rx="6" fill="#b8723a"/>'
             '<rect x="-54" y="-49" width="36" height="45" rx="2" fill="#ffffff" stroke-width="3"/>'
             '<rect x="-47" y="-64" width="22" height="12" rx="4" fill="#dfe7f5" stroke-width="3.5"/>'
             + line("M-47 -38H-25M-47 -28H-25M-47 -18H-34", "#8fb4e8", 4) + "</g>"
             + line("M-22 -68L-42 -38L-28 -14", width=25) + line("M-22 -68L-42 -38L-30 -18", SUIT, 16)
             + shape("M-38 -16Q-36 -26 -26 -25Q-15 -23 -16 -13Q-18 -3 -28 -4Q-38 -6 -38 -16Z", SKIN))

SHOULDER = (30, -66)
RAISED_FINGER = (arm(SHOULDER, (62, -52), (78, -92))
                 + shape("M66 -104Q65 -118 78 -119L79 -138Q80 -146 86 -145Q92 -144 91 -136L89 -118Q96 -114 94 -102Q91 -91 80 -91Q68 -92 66 -104Z", SKIN))
WAVING = arm(SHOULDER, (62, -54), (74, -102)) + hand(75, -108, 4, [(-76, 18), (-28, 25), (-8, 29), (13, 28), (35, 22)], 11)
POINTING = arm(SHOULDER, (45, -34), (68, -60), 22) + hand(70, -62, 58, [(0, 26)])
EMPTY = arm(SHOULDER, (45, -32), (68, -48), 21) + hand(71, -50, 52, [(-82, 18), (-32, 20), (-8, 24), (16, 23), (40, 18)])
BOTH_RAISED = (arm(SHOULDER, (66, -68), (80, -118)) + hand(81, -122, palm=14)
               + arm((-24, -66), (-58, -68), (-72, -118)) + hand(-73, -122, palm=14))
UPPER_ARM = line("M30 -66L60 -30", width=25) + line("M30 -66L60 -30", SUIT, 16)
FOREARM = arm((60, -30), (60, -30), (31, -64), 22) + hand(30, -65, -24, [(-8, 19)], 12)  # in front of her chin

BACK_HAIR = shape("M-56 -140Q-78 -84 -50 -62Q-20 -54 4 -62Q34 -54 58 -62Q86 -84 66 -140Z", HAIR)
FACE = (shape("M-52 -140Q-52 -196 4 -196Q62 -196 62 -140Q62 -84 5 -84Q-52 -84 -52 -140Z", SKIN)
        + dot(-32, -109, 9, 5.5, "#ffa78f") + dot(42, -109, 9, 5.5, "#ffa78f"))
HAIRDO = ('<g fill="#ffffff" fill-opacity="0.16" stroke="#e2304a" stroke-width="4"><circle cx="-19" cy="-128" r="18"/><circle cx="27" cy="-128" r="18"/></g>'
          + line("M-1 -130Q4 -134 9 -130", "#e2304a", 4)
          + shape("M-56 -112Q-74 -212 4 -212Q84 -212 66 -112Q59 -124 57 -144Q18 -160 -14 -184Q-24 -160 -46 -148Q-48 -126 -56 -112Z", HAIR)
          + shape("M-26 -214Q-26 -244 4 -244Q34 -244 34 -214Q20 -205 4 -205Q-12 -205 -26 -214Z", HAIR)
          + line("M-20 -211Q4 -201 28 -211", GOLD, 8) + line("M-34 -186Q-22 -197 -6 -198M-10 -232Q-4 -236 4 -236", "#d98250", 7))
SWEAT = shape("M52 -176Q66 -158 58 -150Q50 -146 46 -153Q44 -161 52 -176Z", "#bfe6ff", 3.5)

BROWS, HIGH_BROWS = line("M-30 -151Q-22 -156 -13 -152M21 -152Q30 -156 38 -151"), line("M-30 -155Q-22 -161 -13 -156M21 -154Q30 -158 38 -152")
WORRIED_BROWS = line("M-31 -147Q-23 -151 -14 -157M20 -156Q29 -153 38 -146")
SHUT, LAUGHING = line("M-29 -126Q-19 -119 -9 -126M17 -126Q27 -119 37 -126"), line("M-30 -123Q-19 -137 -8 -123M16 -123Q27 -137 38 -123")
SMILE, FROWN, HUM = (line(path, width=4) for path in ("M-6 -107Q5 -97 16 -107", "M-4 -100Q5 -108 14 -100", "M0 -102Q7 -99 13 -104"))
LAUGH = shape("M-9 -106Q5 -102 19 -106Q18 -90 5 -90Q-8 -90 -9 -106Z", LIPS, 4)
SPEAKING = shape("M-12 -108.4H22V-98Q20 -87.6 5 -87.6T-12 -98Z", SKIN, colour="none") + shape("M-7 -109Q5 -105 17 -109Q16 -92 5 -92Q-6 -92 -7 -109Z", LIPS, 4)


def eyes(x=0, y=0):
    return "".join(dot(middle + x, y - 128, 8.5, 12.5, INK) + dot(middle + x + 3, y - 133, 4, 4, WHITE) for middle in (-19, 27))


def figure(arms, tilt=0, brows=BROWS, look=eyes(), mouth=SMILE, held=CLIPBOARD, before=""):
    """While she speaks, the part `mouth` covers the mouth at rest. It is the same in all poses, so that she can change them, and
    transparent while she is silent."""
    turn = f"rotate({tilt} 3 -88)"

    def head(art):
        return f'<g transform="{turn}">{art}</g>' if tilt else art

    blinking = f'<g game:frames="110"><g game:on="1-105">{head(look)}</g><g game:on="106-">{head(SHUT)}</g></g>' if look else ""
    return (f'<g game:sharp="true" transform="translate(-3 -98)" {PEN}>{head(BACK_HAIR)}{LEGS}{arms}{JACKET}{held}{head(FACE + brows)}'
            f'{blinking}{head(HAIRDO + mouth)}{before}</g>'
            f'<g game:part="mouth" game:frames="2" game:stop="1 2" game:sharp="true" transform="translate(-3 -98) {turn}" {PEN}>'
            f'{shape("M-9 -111H19V-90H-9Z", "none", colour="none")}<g game:on="2" game:frames="8"><g game:on="5-">{SPEAKING}</g></g></g>')


def make():
    write("secretary.svg", """The secretary, who guides the user everywhere, in the poses that suit what she says. She stands on (0, 0) and looks to
     the right; scale(-1 1) turns her round. With a text field "txt" beside her she becomes a ChatterCharacter. She is drawn for
     the scale at which she stands, so she must not grow or shrink.""", [(200, 350, {
        "SecretaryExplains": figure(RAISED_FINGER),
        "SecretaryWelcomes": figure(WAVING, -6, HIGH_BROWS, mouth=LAUGH),
        "SecretaryShows": figure(POINTING, 3),
        "SecretaryCheers": figure(BOTH_RAISED, brows=HIGH_BROWS + LAUGHING, look="", mouth=LAUGH, held=""),
        "SecretaryRegrets": figure(EMPTY, -5, WORRIED_BROWS, mouth=FROWN + SWEAT),
        "SecretaryThinks": figure(UPPER_ARM, 5, HIGH_BROWS, eyes(4, -4), mouth=HUM, before=FOREARM),
    })], origin=(95, 346))
