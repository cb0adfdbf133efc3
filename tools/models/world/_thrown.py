"""What the running boss throws. It runs back towards the runner, who sees the +y side."""
import math
import random

from _parts import Shape, circle, dark, glowing, mix, star


def eyes(s, x, y, z, r, iris="red", turn=0.0, slant=0.6):
    """Angry ones, flat before a front that leans back by `turn` degrees."""
    for side in (1, -1):
        def outline(k, aside=0.0, down=0.0):
            points = []
            for a, b in circle(1, 16):
                a, b = a * k + side * aside, b * k * 1.15 - down
                points.append((a * r, min(b, 0.3 - slant * side * a) * r))
            return points

        with s.placed(side * x, y, z, rx=turn):
            s.plate(outline(1.18), (0, -0.02, 0), "ink")
            s.plate(outline(1), (0, 0, 0), glowing("white"))
            s.plate(outline(0.62, 0.2, 0.15), (0, 0.02, 0), glowing(iris))
            s.plate(outline(0.34, 0.25, 0.2), (0, 0.04, 0), "ink")


def dynamite():
    """Sticks with a lit fuse, on two wheels."""
    s = Shape()
    for x, y, high in ((-0.5, 0.1, 1.5), (0.5, 0.1, 1.5), (0, 0.22, 1.75), (0, -0.4, 1.6)):
        s.lathe([(0.27, 0), (0.3, 0.06), (0.3, high - 0.06), (0.24, high)], 10, (x, y, 0.35),
                lambda p: mix("C4283C", "FF6A5E", (p.z - 0.3) / 1.6), bottom=True, top_colour="FFE3B0")
    for z in (0.62, 1.38):
        s.box(1.66, 1.2, 0.16, (0, -0.06, z), "yellow", 0.1, bottom=True)
    eyes(s, 0.34, 0.66, 1.0, 0.3, "orange")
    for x in (-0.92, 0.92):
        with s.placed(x, 0, 0.42, ry=90):
            s.lathe([(0.34, -0.1), (0.42, -0.06), (0.42, 0.06), (0.34, 0.1)], 12, colour="ink", bottom=True, top_colour="yellow")
    s.hose([(0, 0.1, 2.0), (0.04, 0.05, 2.2), (0.2, 0, 2.36), (0.38, 0, 2.4)], 0.05, 5, "sand")
    s.ball(0.14, (0.42, 0, 2.42), glowing("FFF3B0"), 6, 4)
    return s


def icicle():
    """A tuft of ice that slides on its floe."""
    s = Shape()
    s.lathe([(1.0, 0), (1.12, 0.1), (0.95, 0.22)], 9, colour="CFF3FF", smooth=False, top_colour="white")
    rnd = random.Random(3)
    for i, (x, y, high, r) in enumerate(((0, 0, 2.5, 0.52), (-0.52, 0.12, 1.5, 0.32), (0.54, 0.08, 1.75, 0.34), (0.2, -0.5, 1.6, 0.3),
                                         (-0.3, -0.45, 1.9, 0.3), (-0.8, 0.1, 0.8, 0.2), (0.85, 0, 0.9, 0.2))):
        with s.placed(x, y, 0.15, rx=rnd.uniform(-6, 6), ry=14 * x, rz=20 * i):
            s.lathe([(r * 0.85, 0), (r, high * 0.3), (r * 0.6, high * 0.7), (0, high)], 6, top=False, smooth=False,
                    colour=lambda p, h=high: mix("3E9BE8", "E9FCFF", p.z / h))
    eyes(s, 0.25, 0.66, 1.0, 0.23, "blue", 8)
    return s


def fireball():
    """Its tongues trail behind it. The origin is below it, on the road."""
    s = Shape()
    with s.placed(0, 0, 1.15, rx=90):
        for r, long, tint in ((0.78, 2.3, "FF5A36"), (0.6, 1.8, "FFA62B"), (0.4, 1.4, "FFE96B")):
            s.lathe([(r * 0.8, -0.1), (r, 0.25), (r * 0.55, long * 0.6), (0, long)], 9, top=False, colour=glowing(tint))
        for i in range(6):
            a = math.pi * i / 3
            with s.placed(0.52 * math.cos(a), 0.52 * math.sin(a), 0.1, rx=-14 * math.sin(a), ry=14 * math.cos(a)):
                s.lathe([(0.26, 0), (0.2, 0.6), (0, 1.3)], 5, top=False, colour=glowing(("FF7A3A", "FFC23D")[i % 2]))
    s.ball(0.74, (0, 0, 1.15), lambda p: glowing(mix("E8362F", "FFB03A", (p.z - 0.4) / 1.4)), 12, 8)
    eyes(s, 0.28, 0.76, 1.22, 0.27, "red", 8)
    return s


def tornado():
    """Rings that widen upwards; each hangs a little beside the one below."""
    s = Shape()
    n = 8
    for i in range(n):
        t = i / (n - 1)
        r, z = 0.28 + 0.95 * t**1.3, 0.05 + 2.45 * t
        x, y = 0.16 * math.sin(4.2 * t), 0.12 * math.cos(4.2 * t) - 0.1
        tint = mix("5B3FC4", "D9C9FF", t)
        with s.placed(x, y, z, rx=8 * math.sin(9 * t), ry=8 * math.cos(7 * t)):
            s.lathe([(r * 0.75, 0), (r, 0.13), (r * 1.04, 0.24), (r * 0.8, 0.33)], 14, colour=tint, bottom=True, top_colour=dark(tint, 0.2))
    rnd = random.Random(9)
    for i in range(7):
        a, t = 2.4 * i, 0.25 + 0.1 * i
        with s.placed((0.6 + 0.9 * t) * math.cos(a), (0.6 + 0.9 * t) * math.sin(a), 0.3 + 2.1 * t, rx=rnd.uniform(0, 90), rz=40 * i):
            s.box(0.2, 0.2, 0.2, colour=("yellow", "9A6B43", "leaf")[i % 3], bottom=True)
    eyes(s, 0.33, 1.08, 1.75, 0.3, "red", 12)
    return s


def crescent(r, angle, thick, n=16):
    """Its points on a circle's arc about the x axis, thickest in the middle."""
    turns = [math.radians(90 - angle / 2 + angle * i / n) for i in range(n + 1)]
    outer = [(r * math.cos(a), r * math.sin(a) - r) for a in turns]
    inner = [((r - thick * math.cos(math.radians(-90 + 180 * i / n))) * math.cos(a),
              (r - thick * math.cos(math.radians(-90 + 180 * i / n))) * math.sin(a) - r) for i, a in enumerate(turns)]
    return outer + inner[::-1][1:-1]


def blade(r, angle, thick, tints):
    """Lies flat, its edge towards the runner."""
    s = Shape()
    for i, (k, tint) in enumerate(zip((1, 0.72, 0.4), tints)):
        high = 0.1 + 0.06 * i
        s.prism(crescent(r, angle - 3 * i, thick * k), high, (0, -0.04 * i, -high / 2), glowing(tint), bottom=True)
    return s


def blade_across():
    """Over all three lanes, at the height of the waist."""
    return blade(5.4, 106, 1.35, ("E0308F", "FF7CC0", "FFF0FA"))


def blade_upright():
    """One lane, as high as a house."""
    flat = blade(2.2, 130, 1.1, ("5A35E0", "9C7BFF", "F3EEFF"))
    s = Shape()
    with s.placed(0, 0, 2.05, ry=90, rz=50):
        for face, tints, smooth in zip(flat.faces, flat.colours, flat.smooth):
            points = [tuple(flat.verts[i]) for i in face]
            base = len(s.verts)
            s.verts += [s.matrix @ flat.verts[i] for i in face]
            s.faces.append(list(range(base, base + len(points))))
            s.colours.append(tints)
            s.smooth.append(smooth)
    return s


def bell():
    """Shines like a coin, and has a coin's star: the only one to run into."""
    s = Shape()
    s.lathe([(0.9, 0.1), (1.06, 0.1), (1.08, 0.26), (0.84, 0.66), (0.72, 1.25), (0.52, 1.7), (0.12, 1.84)], 14,
            colour=lambda p: glowing(mix("FF9F1C", "FFE566", p.z / 1.5)), top=False)
    s.ball(0.2, (0, 0, 1.95), glowing("FFF3B0"), 8, 4)
    s.ball(0.26, (0, 0, 0.08), glowing("E8791C"), 8, 4)
    s.lathe([(0.9, 0.5), (0.98, 0.56), (0.88, 0.68)], 14, colour=glowing("FF4F8B"), top=False)
    with s.placed(0, 0.72, 1.16, rx=14), s.facing(0, 0, 0):
        s.prism(star(0.44, 0.5), 0.12, colour=glowing("FFB52E"), bevel=0.2, top_colour=glowing("FFFDF0"))
    return s


def melon_slice():
    """A tenth of a melon around the upright axis. It stands with its middle on the origin, its skin towards the runner."""
    s = Shape()
    half = math.radians(18)

    def at(r, turn, up):
        a = math.pi / 2 + turn
        return (r * math.cos(up) * math.cos(a), r * math.cos(up) * math.sin(a), r * math.sin(up) * 1.08)

    rows = [math.pi * (i / 10 - 0.5) for i in range(11)]
    for i in range(10):
        low, high = (0.5, 0.2) if i % 2 else (0.2, 0.5)  # how wide its jagged stripe is
        for a, b, c, d, colour in ((-1, -low, -1, -high, "17803A"), (-low, low, -high, high, "9BE15A"), (low, 1, high, 1, "17803A")):
            corners = [at(1, half * a, rows[i]), at(1, half * b, rows[i]), at(1, half * d, rows[i + 1]), at(1, half * c, rows[i + 1])]
            s.face([p for n, p in enumerate(corners) if p not in corners[:n]], colour, True)
    bands = [(0, 0.8, "FF3B57", "FF5468"), (0.8, 0.86, "FF8F8F", "FFB7A0"), (0.86, 0.94, "F4FFD6", "F4FFD6"), (0.94, 1, "6CC644", "6CC644")]
    for side in (-1, 1):
        for inner, outer, low, high in bands:
            for i in range(10):
                corners = [at(inner, side * half, rows[i]), at(outer, side * half, rows[i]), at(outer, side * half, rows[i + 1]),
                           at(inner, side * half, rows[i + 1])]
                corners = [p for n, p in enumerate(corners) if p not in corners[:n]]
                s.face(corners if side > 0 else corners[::-1], glowing(mix(low, high, i / 9)))
        for r, up in ((0.45, 0.2), (0.6, -0.25), (0.62, 0.62), (0.35, -0.6), (0.66, -0.7), (0.25, 0.9)):
            x, y, z = at(r, side * half, up)
            out = math.pi / 2 + side * half + side * math.pi / 2
            x, y = x + 0.012 * math.cos(out), y + 0.012 * math.sin(out)
            along = (math.cos(math.pi / 2 + side * half), math.sin(math.pi / 2 + side * half))
            points = [(x + along[0] * a, y + along[1] * a, z + b) for a, b in ((-0.035, 0), (0, -0.07), (0.035, 0), (0, 0.045))]
            s.face(points if side > 0 else points[::-1], "ink")
    return s


MODELS = {
    "MelonSlice": melon_slice, "Bell": bell, "Dynamite": dynamite, "Icicle": icicle, "Fireball": fireball, "Tornado": tornado, "BladeAcross": blade_across,
    "BladeUpright": blade_upright
}
LIGHT = {name: {"ground": False, "strength": 0.0} for name in ("Bell", "BladeAcross", "BladeUpright", "Fireball", "MelonSlice")}
