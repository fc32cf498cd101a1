"""The parts of houses. A house stands on (0, 0)."""
from art import *

GLASS = fade("#e3f7ff", "#6cc8ff")
WOOD = "#d9a05a"


def ground(half):
    return flat(oval(6, 0, half + 14, 12), INK, 0.2)


def wall(half, height, colour, foot=0):
    """A wall with its shady side on the right, and the shadow of the eaves."""
    top = foot - height
    return (shape(box(-half, top, 2 * half, height), fade(light(colour, 0.3), colour))
            + flat(box(half - 16, top + 2, 14, height - 4) + box(2 - half, top + 2, 2 * half - 18, 9), INK, 0.13))


def roof(half, eaves, height, colour, ridge=0):
    """A gable; with a `ridge`, a hipped roof."""
    def half_at(share):
        return round(half - (half - ridge) * share - 8)

    tiles = "".join(f"M{-half_at(share)} {eaves - height * share:.0f}H{half_at(share)}" for share in (0.3, 0.6))
    return shape(f"M{-half} {eaves}L{-ridge} {eaves - height}H{ridge}L{half} {eaves}Z", shaded(colour)) + line(tiles, dark(colour, 0.25), 2.5)


def window(x, y, width=26, height=30, radius=4):
    return (shape(box(x - width / 2, y, width, height, radius), GLASS, 3)
            + line(f"M{x - width / 2 + 7} {y + 15}l7 -7", WHITE, 3))


def door(x, colour, half=19, height=56):
    return (shape(f"M{x - half} 0V{half - height}a{half} {half} 0 0 1 {2 * half} 0V0Z", shaded(colour), 3.5)
            + flat(oval(x, half - height + 2, half - 9), GLASS))


def awning(half, top, height, colour, count):
    width = 2 * half / count
    stripes = (shape(f"M{-half + i * width + 4 * (count - 2 * i) / count:.1f} {top}h{width - 8 / count:.1f}L{-half + (i + 1) * width:.1f} {top + height}"
                     f"a{width / 2:.1f} {width / 3:.1f} 0 0 1 {-width:.1f} 0Z", shaded(WHITE if i % 2 else colour), 3) for i in range(count))
    return "".join(stripes)


def bush(x, y, scale=1, bloom=PINK):
    leaves = oval(-13, -10, 12) + oval(13, -10, 12) + oval(0, -17, 14)
    return at(x, y, line(leaves, INK, 6) + flat(leaves, shaded(GREEN))
              + flat(oval(-14, -12, 3.5) + oval(1, -21, 3.5) + oval(12, -9, 3.5), bloom), scale)


def flag(x, y, colour):
    return rope(f"M{x} {y}v-36", WHITE, 2, 2) + shape(f"M{x + 2} {y - 36}l28 9l-28 9Z", colour, 3)


def present(x, y, colour, scale=1):
    return at(x, y, shape(box(-22, -34, 44, 34, 3), shaded(colour), 3) + shape(box(-26, -44, 52, 13, 3), light(colour, 0.2), 3)
              + shape(box(-5, -44, 10, 44), GOLD, 2.5) + both_sides(shape("M0 -45Q10 -66 21 -56Q22 -45 0 -45Z", GOLD, 3)), scale)


def bottle(x, y, colour, scale=1):
    return at(x, y, shape(box(-7, -62, 14, 10, 3), WHITE, 3) + shape("M-7 -52H7L15 -38V-4Q15 0 11 0H-11Q-15 0 -15 -4V-38Z", shaded(colour), 3)
              + flat(box(-13.5, -30, 27, 17), WHITE) + at(0, -21, flat(star(7), colour)), scale)
