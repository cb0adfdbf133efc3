"""What queen and minions of the hornets share."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "enemies"))
from _enemy import *

DARK, VIOLET, LILAC = "2E1250", "5B2BA8", "A06BF0"
RED, CREAM, GLOW = "D9263F", "FFF3E6", "FF3FB4"


def wing(root, reach, lift, broad, thick=0.05):
    """A glassy blade with a dark rim, in the plane across the body; root is its joint on the left."""
    x, y, z = root
    outline = []
    for i in range(13):  # out along the top, back along the bottom
        s = i / 12
        outline.append((x + reach * s, z + lift * s + broad * math.sin(math.pi * min(1, s * 1.05)) ** 0.8 * 0.55))
    for i in range(1, 12):
        s = 1 - i / 12
        outline.append((x + reach * s, z + lift * s - broad * math.sin(math.pi * s**0.8) * 0.5))
    rim = prism(outline[::-1], thick).turn(x=90).move(0, y + thick / 2, 0).paint(VIOLET)
    middle = (sum(a for a, _ in outline) / len(outline), sum(b for _, b in outline) / len(outline))
    small = [(middle[0] + (a - middle[0]) * 0.86, middle[1] + (b - middle[1]) * 0.78) for a, b in outline]
    glass = prism(small[::-1], thick * 1.6).turn(x=90).move(0, y + thick * 0.8, 0)
    glass.paint(lambda v: mix("7FE3FF", "E6FBFF", (v.x - x) / reach), glow=True)
    return join(rim, glass)


def buzz(bones, far, times, turn=0.0):
    """Wings that beat: {bone: keys}; bones on the left end with L."""
    result = {}
    for n, bone in enumerate(bones):
        for side, sign in (("L", 1), ("R", -1)):
            beat = [(t, (v[0], v[1], v[2] + turn * sign)) for t, v in wave(far * sign, times, 1, n * 0.15, 4)]
            result[bone + side] = {"turn": beat}
    return result
