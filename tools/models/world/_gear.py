"""The heroes' weapons, each before and after its evolution. They stand upright, some 1.3 high, and are seen from all sides."""
import math

from _parts import Shape, circle, dark, glowing, light, mix, star

WOOD, STONE, GOLD = "B9773F", "A3A9BE", "FFC93C"


def disc(s, outline, depth, at, colour, top=None, bevel=0.1):
    """An upright piece with two equal faces."""
    with s.facing(*at):
        s.prism(outline, depth / 2, colour=colour, bevel=bevel, top_colour=top)
    with s.facing(*at), s.placed(ry=180):
        s.prism([(-x, y) for x, y in reversed(outline)], depth / 2, colour=colour, bevel=bevel, top_colour=top)


def slingshot(wood, tip, band, jewel, rays=False):
    s = Shape()
    s.hose([(0, 0, 0), (0, 0, 0.2), (0, 0, 0.52)], 0.12, 9, wood)
    s.ball(0.135, (0, 0, 0.02), tip, 9, 5)
    for z in (0.16, 0.26, 0.36):
        s.tube(0.132, 0.05, 9, (0, 0, z), tip, smooth=False, bottom=True)
    for x in (-1, 1):
        s.hose([(0, 0, 0.46), (0.2 * x, 0, 0.6), (0.34 * x, 0, 0.82), (0.36 * x, 0, 1.1)], 0.1, 9, light(wood, 0.12), 0.085)
        s.tube(0.11, 0.13, 9, (0.36 * x, 0, 0.94), band, smooth=False, bottom=True)
        s.ball(0.1, (0.36 * x, 0, 1.14), tip, 9, 5)
        s.hose([(0.36 * x, 0, 1.0), (0.2 * x, 0.05, 0.9), (0.08 * x, 0.06, 0.86)], 0.03, 6, band)
    disc(s, star(0.24, 0.52), 0.2, (0, 0.04, 0.88), jewel, "FFF3B8", 0.25)
    if rays:
        for i in range(3):
            disc(s, star(0.11, 0.5), 0.1, (0.62 * (i - 1), 0, 1.32 - 0.16 * abs(i - 1)), glowing("FFE98A"), "FFFFFF", 0.1)
        for x in (-1, 1):
            s.hose([(0.12 * x, 0, 0.1), (0.42 * x, 0, 0.3), (0.62 * x, 0, 0.66)], 0.06, 7, glowing("8FE3FF"), 0.01)
    return s


def sceptre(staff, sun, heart, rays, wings=False):
    s = Shape()
    s.hose([(0, 0, 0), (0, 0, 0.4), (0, 0, 0.78)], 0.065, 9, staff)
    s.ball(0.1, (0, 0, 0.02), sun, 9, 5)
    for z in (0.22, 0.5):
        s.tube(0.085, 0.06, 9, (0, 0, z), sun, smooth=False, bottom=True)
    n = 12 if wings else 9
    disc(s, star(0.42, 0.72, n), 0.12, (0, 0, 1.02), rays, light(rays, 0.2), 0.1)
    disc(s, circle(0.29, 18), 0.24, (0, 0, 1.02), sun, light(sun, 0.3), 0.14)
    disc(s, circle(0.17, 14), 0.34, (0, 0, 1.02), heart, "FFF6D8", 0.2)
    if wings:
        for x in (-1, 1):
            for i, z in enumerate((0.66, 0.56, 0.47)):
                s.hose([(0.05 * x, 0, z - 0.04), (0.25 * x, 0, z - 0.02), ((0.52 - 0.1 * i) * x, 0, z + 0.16)], 0.065, 7, "FFF6D8",
                       0.02)
        with s.placed(z=1.02, rx=90):
            for a in range(24):
                t, u = (2 * math.pi * k / 24 for k in (a, a + 1))
                s.hose([(0.56 * math.cos(t), 0.56 * math.sin(t), 0), (0.56 * math.cos(u), 0.56 * math.sin(u), 0)], 0.028, 5,
                       glowing("FFD65A"))
    return s


def gauntlet(stone, seam, spikes=False):
    s = Shape()
    s.lathe([(0.26, 0), (0.34, 0.05), (0.3, 0.16), (0.24, 0.34)], 12, colour=dark(stone, 0.15), bottom=True)
    for z in (0.06, 0.27):
        s.tube(0.35 if z < 0.1 else 0.275, 0.06, 12, (0, 0, z), seam, smooth=False, bottom=True)
    s.box(0.78, 0.5, 0.5, (0, 0, 0.34), stone, 0.12, bottom=True)
    for i in range(4):
        x = -0.3 + 0.2 * i
        s.box(0.19, 0.52, 0.24, (x, 0.06, 0.66 + (0.03 if i in (1, 2) else 0)), light(stone, 0.1 * (i % 2)), 0.07, bottom=True)
        s.box(0.14, 0.05, 0.12, (x, 0.33, 0.76), light(stone, 0.35), 0.03, bottom=True)
        if spikes:
            s.lathe([(0.085, 0), (0.05, 0.14), (0, 0.3)], 6, (x, 0.06, 0.9), glowing("8FE3FF"), smooth=False, top=False)
    with s.placed(0.1, 0.3, 0.5, ry=78):
        s.box(0.22, 0.2, 0.5, (0, 0, -0.3), light(stone, 0.15), 0.08, bottom=True)
    disc(s, [(0.13 * x, 0.17 * y) for x, y in ((0, -1), (1, 0), (0, 1), (-1, 0))], 0.62, (0, 0, 0.52), seam, light(seam, 0.4), 0.2)
    if spikes:
        for x in (-1, 1):
            for z, r in ((0.45, 0.12), (0.68, 0.09)):
                with s.placed(0.38 * x, 0, z, ry=70 * x):
                    s.lathe([(r, 0), (r * 0.6, 0.16), (0, 0.34)], 6, colour=light(stone, 0.3), smooth=False, top=False)
    return s


def snow_gun(body, trim, ball, ice=False):
    s = Shape()
    with s.placed(0, 0, 0.62, ry=90):
        s.lathe([(0.1, -0.5), (0.19, -0.46), (0.21, -0.1), (0.17, 0.02), (0.13, 0.1), (0.13, 0.4), (0.19, 0.44), (0.19, 0.56),
                 (0.11, 0.57)], 12, colour=[body, body, trim, body, body, trim, trim, dark(trim)], bottom=True)
    with s.placed(-0.2, 0, 0.5, ry=14):
        s.box(0.2, 0.17, 0.46, (0, 0, -0.46), trim, 0.06, bottom=True)
    s.hose([(-0.02, 0, 0.46), (0.1, 0, 0.3), (0, 0, 0.24), (-0.16, 0, 0.3)], 0.028, 6, dark(trim))
    s.tube(0.12, 0.1, 10, (-0.14, 0, 0.78), trim, smooth=False, bottom=True)
    s.ball(0.28, (-0.14, 0, 1.08), ball, 12, 8)
    if ice:
        for a in range(6):
            with s.placed(-0.14, 0, 1.08, ry=60 * a + 30):
                s.lathe([(0.07, 0.24), (0.05, 0.34), (0, 0.5)], 5, colour=glowing("8FE3FF"), smooth=False, top=False)
        with s.placed(0.5, 0, 0.62, ry=90):
            for x, y in circle(0.2, 6):
                s.lathe([(0.045, 0), (0.03, 0.1), (0, 0.2)], 5, (x, y, 0.02), glowing("C9F4FF"), smooth=False, top=False)
    return s


def wheel(tyre, flame, hub, phoenix=False):
    s = Shape()
    middle = (0, 0, 0.66)
    disc(s, star(0.62, 0.76, 14 if phoenix else 11), 0.1, middle, glowing(flame), mix(flame, "FFD65A", 0.5), 0.08)
    disc(s, circle(0.46, 22), 0.22, middle, tyre, light(tyre, 0.2), 0.1)
    disc(s, circle(0.32, 18), 0.3, middle, hub, light(hub, 0.3), 0.12)
    disc(s, circle(0.14, 12), 0.4, middle, "3A3F66", "6A72A8", 0.2)
    for a in range(6):
        t = math.pi * a / 3
        s.ball(0.045, (0.23 * math.cos(t), 0.15, 0.66 + 0.23 * math.sin(t)), "FFFFFF", 6, 4)
        s.ball(0.045, (0.23 * math.cos(t), -0.15, 0.66 + 0.23 * math.sin(t)), "FFFFFF", 6, 4)
    if phoenix:
        for x in (-1, 1):
            for i, (dx, z) in enumerate(((0.46, 0.62), (0.5, 0.42), (0.44, 0.24))):
                s.hose([(0.34 * x, 0, 0.66 + 0.2 - 0.16 * i), ((0.4 + dx * 0.55) * x, 0, 0.72 + z * 0.5), ((0.4 + dx) * x, 0, 0.66 + z)],
                       0.09, 7, glowing(mix("FF7A2E", "FFD65A", i / 2)), 0.015)
    return s


def boomerang(colour, stripe, storm=False):
    s = Shape()
    path = [(-0.52, 0, 0.08), (-0.47, 0, 0.42), (-0.36, 0, 0.78), (-0.1, 0, 1.03), (0.24, 0, 1.14), (0.58, 0, 1.17)]
    with s.placed(s=(1, 0.62, 1)):
        s.hose(path, 0.155, 10, colour)
        for a, b in ((0, 1), (4, 5)):
            p, q = path[a], path[b]
            k = (0.45, 0.75)
            s.hose([tuple(u + (v - u) * t for u, v in zip(p, q)) for t in k], 0.17, 10, stripe)
        s.ball(0.155, path[0], light(colour, 0.3), 10, 6)
        s.ball(0.155, path[-1], light(colour, 0.3), 10, 6)
        s.ball(0.2, (-0.26, 0, 0.9), stripe, 10, 6)
    for turn in range(2 if storm else 1):
        spiral = []
        for i in range(15):
            a = 0.9 + i * 0.42 + math.pi * turn
            r = 0.12 + 0.026 * i
            spiral.append((0.2 + r * math.cos(a), 0.02 * i * (1 if turn else -1), 0.5 + r * math.sin(a)))
        s.hose(spiral, 0.02, 6, glowing("DDFBFF"), 0.05 if storm else 0.035)
    if storm:
        for x, z in ((-0.62, 0.3), (0.36, 1.36)):
            disc(s, [(-0.1, -0.03), (-0.01, -0.03), (-0.06, -0.2), (0.14, 0.05), (0.05, 0.05), (0.12, 0.2), (-0.02, 0.2)], 0.1,
                 (x, 0, z), glowing("FFE14A"), "FFF6B8", 0.1)
    return s


MODELS = {
    "Slingshot1": lambda: slingshot(WOOD, dark(WOOD, 0.2), "red", GOLD),
    "Slingshot2": lambda: slingshot("5B6FD8", GOLD, "FF7A9E", glowing("FFD65A"), True),
    "Sceptre1": lambda: sceptre("F27DB0", GOLD, "FF9E4A", "FFB52E"),
    "Sceptre2": lambda: sceptre("FFF2DC", GOLD, glowing("FF7A2E"), glowing("FFA21F"), True),
    "Gauntlet1": lambda: gauntlet(STONE, "FFB03A"),
    "Gauntlet2": lambda: gauntlet("7C86B8", glowing("5FE0FF"), True),
    "SnowGun1": lambda: snow_gun("4FA3F0", "2F6FC4", "F4FAFF"),
    "SnowGun2": lambda: snow_gun("E9F6FF", "5A7BE8", "D3F1FF", True),
    "Wheel1": lambda: wheel("F2553A", "FF8A2E", GOLD),
    "Wheel2": lambda: wheel("C92F5E", "FFB02E", "FFE08A", True),
    "Boomerang1": lambda: boomerang("38C99A", "F4FFF8"),
    "Boomerang2": lambda: boomerang("7A5CE0", "FFD65A", True),
}
LIGHT = {name: {"ground": False, "strength": 0.3} for name in MODELS}
