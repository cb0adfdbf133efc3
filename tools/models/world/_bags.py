"""What heroes carry on their backs, some 1.1 high. The side with the straps is the flat one, away from the runner."""
import math

from _gear import disc
from _parts import Shape, circle, dark, glowing, light, star

GOLD = "FFC93C"


def straps(s, colour, wide=0.25, top=0.86):
    for x in (-wide, wide):
        s.hose([(x, -0.20, top), (x, -0.34, top - 0.06), (x, -0.40, top - 0.34), (x, -0.32, 0.24), (x, -0.20, 0.16)], 0.045, 7, colour)
        s.box(0.11, 0.05, 0.09, (x, -0.41, top - 0.42), GOLD, 0.02, bottom=True)


def school_bag(colour, flap, badge):
    s = Shape()
    s.box(0.86, 0.40, 0.90, (0, 0, 0.04), colour, 0.13, bottom=True, taper=0.94)
    s.box(0.90, 0.46, 0.46, (0, 0.01, 0.52), flap, 0.13, bottom=True, taper=0.90)
    s.box(0.60, 0.16, 0.36, (0, 0.24, 0.08), light(colour, 0.2), 0.07, bottom=True)
    for x in (-0.22, 0.22):
        s.box(0.09, 0.05, 0.34, (x, 0.24, 0.34), "FFF4D2", 0.02, bottom=True)
        s.box(0.15, 0.07, 0.12, (x, 0.25, 0.38), GOLD, 0.03, bottom=True)
    disc(s, star(0.15, 0.52), 0.09, (0, 0.24, 0.74), badge, "FFF3B8", 0.2)
    s.hose([(-0.13, 0, 0.95), (-0.10, 0, 1.09), (0.10, 0, 1.09), (0.13, 0, 0.95)], 0.035, 7, dark(flap))
    straps(s, dark(flap))
    return s


def explorer_bag():
    s = Shape()
    cloth, leather = "5E9A4A", "8A5630"
    s.box(0.80, 0.42, 0.78, (0, 0, 0.06), cloth, 0.14, bottom=True)
    s.box(0.84, 0.48, 0.22, (0, 0.01, 0.72), dark(cloth, 0.2), 0.10, bottom=True, taper=0.86)
    for x in (-1, 1):
        s.box(0.18, 0.30, 0.42, (0.46 * x, 0.02, 0.10), light(cloth, 0.2), 0.07, bottom=True)
        s.box(0.08, 0.06, 0.66, (0.20 * x, 0.22, 0.16), leather, 0.02, bottom=True)
        s.box(0.14, 0.08, 0.10, (0.20 * x, 0.24, 0.62), GOLD, 0.03, bottom=True)
    with s.placed(0, 0, 1.06, ry=90):
        s.lathe([(0.10, -0.50), (0.155, -0.47), (0.155, 0.47), (0.10, 0.50)], 12, colour=["FFE0A0", "E8663C", "FFE0A0"], bottom=True)
        for z in (-0.24, 0.20):
            s.tube(0.168, 0.06, 12, (0, 0, z), leather, smooth=False, bottom=True)
    disc(s, circle(0.13, 14), 0.10, (0, 0.25, 0.40), "FFF4D2", "FFFFFF", 0.1)
    disc(s, [(0, 0.10), (-0.03, 0), (0, -0.10), (0.03, 0)], 0.14, (0, 0.25, 0.40), "red", "FF8A7A", 0.1)
    straps(s, leather)
    return s


def turtle_shell():
    s = Shape()
    with s.placed(0, -0.05, 0.56, rx=-90):
        s.lathe([(0.50, -0.10), (0.56, -0.02), (0.52, 0.06)], 18, colour="E8D08A", bottom=True)
        s.lathe([(0.50, 0.04), (0.46, 0.18), (0.34, 0.31), (0.17, 0.38), (0, 0.40)], 18, colour="3FA860", top=False)
    scale = [(x, y) for x, y in circle(0.155, 6)]
    spots = [(0, 0, 0.34)] + [(0.30 * math.cos(a), 0.30 * math.sin(a), 0.245) for a in [math.pi * (i + 0.5) / 3 for i in range(6)]]
    for x, z, y in spots:
        with s.placed(x, y - 0.06, 0.56 + z, rz=-math.degrees(math.atan2(x, 0.62)), rx=math.degrees(math.atan2(z, 0.62))):
            disc(s, scale, 0.30, (0, 0, 0), "7BD34F", "B6F07A", 0.3)
    straps(s, "8A5630", 0.22, 0.90)
    return s


def rocket_pack():
    s = Shape()
    for x in (-0.25, 0.25):
        s.lathe([(0.14, 0.16), (0.20, 0.24), (0.215, 0.62), (0.19, 0.86), (0.11, 1.06), (0, 1.18)], 14, (x, 0, 0),
                ["C9D3E6", "F4F7FF", "F4F7FF", "F2545B", "F2545B"], top=False, bottom=True)
        s.lathe([(0.19, 0), (0.11, 0.18)], 12, (x, 0, 0), "4A5478", bottom=True)
        s.lathe([(0, -0.34), (0.09, -0.16), (0.13, 0.0)], 10, (x, 0, 0), [glowing("FFE14A"), glowing("FF8A3D")], top=False)
        s.tube(0.222, 0.07, 14, (x, 0, 0.40), "3FA9F5", smooth=False, bottom=True)
        disc(s, [(0, 0.16), (-0.26 * (1 if x > 0 else -1), -0.18), (0, -0.10)][:: 1 if x > 0 else -1], 0.07, (x * 1.75, 0, 0.34), "F2545B", "FF8A7A", 0.05)
    s.box(0.30, 0.26, 0.56, (0, -0.02, 0.30), "5E6A94", 0.06, bottom=True)
    disc(s, circle(0.11, 14), 0.12, (0, 0.12, 0.66), glowing("8FE3FF"), "FFFFFF", 0.15)
    straps(s, "3A3F5C")
    return s


def star_bag():
    s = Shape()
    disc(s, star(0.66, 0.62), 0.40, (0, 0, 0.60), "FFC93C", "FFE98A", 0.14)
    disc(s, star(0.40, 0.62), 0.50, (0, 0, 0.60), "FFE98A", "FFF6C8", 0.14)
    for x in (-0.13, 0.13):
        disc(s, circle(0.05, 10, squash=1.4), 0.56, (x, 0, 0.64), "2A2F45", "2A2F45", 0.05)
        disc(s, circle(0.035, 8, squash=0.6), 0.56, (1.75 * x, 0, 0.52), "FF8FB1", "FF8FB1", 0.05)
    for a in range(5):
        t = math.pi * (0.5 + 0.4 * a)
        s.ball(0.06, (0.68 * math.cos(t), 0, 0.60 + 0.68 * math.sin(t)), glowing("FFFFFF"), 8, 5)
    for x in (-1, 1):
        for i, z in enumerate((0.84, 0.70, 0.58)):
            s.hose([(0.34 * x, -0.06, z - 0.06), (0.62 * x, -0.08, z + 0.02), ((0.92 - 0.12 * i) * x, -0.10, z + 0.20 - 0.08 * i)], 0.075, 7, "FFFFFF", 0.02)
    straps(s, "B05CE8", 0.20, 0.80)
    return s


MODELS = {
    "Backpack1": lambda: school_bag("F2545B", "C93A4A", GOLD),
    "Backpack2": explorer_bag,
    "Backpack3": turtle_shell,
    "Backpack4": rocket_pack,
    "Backpack5": star_bag,
}
