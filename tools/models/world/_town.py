"""A sunny town by the sea. Doors and shop fronts look to +y; windows are on every side that may show."""
import math
import random

from mathutils import Vector

from _parts import Shape, circle, dark, heart, lamplit, light, mix, scaled, star

ROOF = "DC5B62"
PLASTER = {
    "Cream": "FFF0CF",
    "Rose": "FFC2C0",
    "Mint": "BDEBCF",
    "Blue": "BFE3FF",
    "Lemon": "FFE596",
    "Lilac": "D9CCFF"
}
TRIM = "white"


def sides(s, w, d, which=(0, 1, 3)):
    """Places on the walls: 0 the front (+y), 1 and 3 the sides, 2 the back. Gives the wall's width."""
    for k in which:
        with s.placed(rz=90 * k):
            yield k, (w if k % 2 == 0 else d), (d if k % 2 == 0 else w) / 2


def window(s, x, y, z, w=0.9, h=1.2, shutter=None, flowers=None, arch=False, glass="blue"):
    outline = [(-w / 2, 0), (w / 2, 0), (w / 2, h), (-w / 2, h)]
    if arch:
        outline = outline[:2] + [(w / 2, h - w * 0.3), (w * 0.25, h), (-w * 0.25, h), (-w / 2, h - w * 0.3)]
    big = scaled(outline, 1.22, 0, -0.11 * h)
    s.plate(big, (x, y + 0.03, z), TRIM)
    glass = mix(glass, "night", 0.25)
    is_dark = round(7 * x + 5 * y + 3 * z) % 4 == 0  # nobody at home

    def pane(p):
        tint = mix(glass, "sky", 0.15 + 0.6 * (p.z - z) / h)
        return tint if is_dark else lamplit(tint)

    s.face([(x - a, y + 0.06, z + b) for a, b in outline], pane)
    if shutter:
        for k in (-1, 1):
            s.board(w * 0.42, h * 1.1, (x + k * w * 0.85, y + 0.07, z - 0.05 * h), shutter)
    if flowers:
        s.box(w * 1.3, 0.3, 0.25, (x, y + 0.17, z - 0.3), "brown", bottom=True, top_colour="leaf")
        for i, tint in enumerate((flowers, "white", flowers)):
            s.tube(0.17, 0.2, 4, (x + (i - 1) * w * 0.4, y + 0.2, z - 0.08), tint, 0.04, smooth=False)


def door(s, x, y, w=1.1, h=2.0, colour="sea"):
    s.plate([(-w * 0.62, 0), (w * 0.62, 0), (w * 0.62, h * 1.02), (w * 0.3, h * 1.14), (-w * 0.3, h * 1.14),
             (-w * 0.62, h * 1.02)], (x, y + 0.03, 0.1), TRIM)
    s.plate([(-w * 0.5, 0), (w * 0.5, 0), (w * 0.5, h * 0.94), (w * 0.25, h * 1.05), (-w * 0.25, h * 1.05),
             (-w * 0.5, h * 0.94)], (x, y + 0.06, 0.1), colour)
    s.board(w * 0.5, h * 0.3, (x, y + 0.08, 0.1 + h * 0.58), lamplit(mix("sky", "white", 0.4)))
    s.box(w * 1.5, 0.7, 0.14, (x, y + 0.3, 0), "edge")


def walls(s, w, d, h, colour, at=(0, 0, 0), plinth="edge", **more):
    s.box(w, d, h, at, lambda p: mix(dark(colour, 0.08), light(colour, 0.3), (p.z - at[2]) / h), **more)
    if plinth:
        s.box(w + 0.2, d + 0.2, 0.45, at, plinth)


def gable(s, w, d, rise, z, colour, over=0.45, wall=None, bands=3):
    """A roof whose ridge runs along y, with rows of tiles, and the wall under its ends."""
    a, b, t = w / 2 + over, d / 2 + over, 0.22
    low = -over * rise / (w / 2)
    for side in (-1, 1):
        rings = []
        for i in range(bands + 1):
            k = i / bands
            x, h = side * a * (1 - k), low + (rise - low) * k
            for lift in ((0.08, ) if i == 0 else (0, 0.09) if i < bands else (0, )):
                rings.append([(x, y * side * b, z + h + t + lift) for y in (-1, 1)])
        for n in range(0, len(rings) - 1):
            lo, hi = rings[n], rings[n + 1]
            s.face([lo[0], lo[1], hi[1], hi[0]],
                   dark(colour, 0.18) if n % 2 else mix(colour, light(colour, 0.25), n / len(rings)))
        s.face([(side * a, side * b, z + low), (side * a, -side * b, z + low), (0, -side * b, z + rise),
                (0, side * b, z + rise)], dark(colour, 0.35))
        s.face([(side * a, side * b, z + low), (side * a, side * b, z + low + t + 0.08),
                (side * a, -side * b, z + low + t + 0.08), (side * a, -side * b, z + low)][::-1],
               dark(colour, 0.1))
    for y in (-1, 1):
        strip = [(-a, z + low), (0, z + rise), (a, z + low), (a, z + low + t + 0.08), (0, z + rise + t),
                 (-a, z + low + t + 0.08)]
        for part in ([strip[0], strip[1], strip[4], strip[5]], [strip[1], strip[2], strip[3], strip[4]]):
            points = [(x, y * b, h) for x, h in part]
            s.face(points if y < 0 else points[::-1], TRIM)
        if wall:
            points = [(-w / 2, y * d / 2, z), (w / 2, y * d / 2, z), (0, y * d / 2, z + rise)]
            s.face(points if y < 0 else points[::-1], light(wall, 0.3))


def awning(s, w, y, z, colour, deep=1.3, drop=0.6, n=8):
    for i in range(n):
        x0, x1 = -w / 2 + w * i / n, -w / 2 + w * (i + 1) / n
        tint = colour if i % 2 else "white"
        s.face([(x1, y, z), (x0, y, z), (x0, y + deep, z - drop), (x1, y + deep, z - drop)], tint)
        s.face([(x1, y + deep, z - drop), (x0, y + deep, z - drop), (x0, y + deep, z - drop - 0.2),
                ((x0 + x1) / 2, y + deep, z - drop - 0.36), (x1, y + deep, z - drop - 0.2)], dark(tint, 0.05))


# Houses -----------------------------------------------------------------------------------------------------


def house_gable(wall="Cream", roof=ROOF, shutter="sea", flowers="pink", floors=2):
    """Narrow, its gable to the street."""
    s = Shape()
    wall = PLASTER[wall]
    w, d, h = 5.6, 6.4, 2.7 * floors
    walls(s, w, d, h, wall)
    gable(s, w, d, 2.6, h, roof, wall=wall)
    s.box(0.7, 0.7, 1.6, (1.5, -1.2, h + 1.3), wall, top_colour="ink")
    s.box(0.9, 0.9, 0.2, (1.5, -1.2, h + 2.8), TRIM, bottom=True)
    for k, wide, y in sides(s, w, d):
        for f in range(floors):
            for x in (-wide * 0.25, wide * 0.25):
                if k == 0 and f == 0 and x > 0:
                    continue
                window(s,
                       x,
                       y,
                       0.9 + 2.7 * f,
                       shutter=shutter if f else None,
                       flowers=flowers if k == 0 and f else None)
        if k == 0:
            door(s, wide * 0.22, y, colour=shutter)
            s.plate(scaled(circle(0.52, 8, 0.5), 1), (0, y + 0.03, h + 1.1), TRIM)
            s.plate(scaled(circle(0.38, 8, 0.5), 1), (0, y + 0.06, h + 1.1), "blue")
    return s


def house_tall(wall="Rose", cap="white", shutter="leaf", floors=4):
    """A slim town house with a curved gable front and a balcony."""
    s = Shape()
    wall = PLASTER[wall]
    w, d, h = 5.0, 5.6, 2.5 * floors
    walls(s, w, d, h, wall)
    s.box(w + 0.5, d + 0.3, 0.3, (0, 0, h), TRIM, bottom=True, top_colour=ROOF)
    front = [(-2.5, 0), (2.5, 0), (2.5, 0.5), (1.9, 0.6), (1.6, 1.3), (0.9, 1.5), (0.6, 2.1), (-0.6, 2.1),
             (-0.9, 1.5), (-1.6, 1.3), (-1.9, 0.6), (-2.5, 0.5)]
    with s.facing(0, d / 2 - 0.35, h + 0.3):
        s.prism(scaled(front, 1.04, 0, -0.02), 0.4, colour=cap, bottom=True, top_colour=cap)
        s.prism(scaled(front, 0.85), 0.45, colour=light(wall, 0.3))
        s.prism(scaled(circle(0.4, 8), 1, 0, 0.85), 0.5, colour="yellow")
    for k, wide, y in sides(s, w, d):
        for f in range(floors):
            if k == 0 and f == 0:
                door(s, -1.1, y, colour=shutter)
                window(s, 1.1, y, 0.9, 1.3, 1.3)
                continue
            for x in (-wide * 0.24, wide * 0.24):
                window(s,
                       x,
                       y,
                       0.75 + 2.5 * f,
                       0.85,
                       1.25,
                       shutter if k == 0 and f != 2 else None,
                       arch=f == floors - 1)
        if k == 0:
            s.box(4.0, 1.0, 0.16, (0, y + 0.5, 5.1), TRIM, bottom=True)
            s.box(4.0, 0.08, 0.1, (0, y + 0.96, 5.9), "ink", bottom=True)
            for i in range(7):
                s.box(0.07, 0.07, 0.7, (-1.9 + i * 3.8 / 6, y + 0.96, 5.22), "ink")
    return s


def house_round(wall="Blue", roof="7A8CE8"):
    """A corner house with a round tower under a pointed hat."""
    s = Shape()
    wall = PLASTER[wall]
    walls(s, 5.6, 5.6, 5.2, wall, (-0.6, -0.6, 0))
    with s.placed(-0.6, -0.6, 0):
        gable(s, 5.6, 5.6, 2.4, 5.2, roof, wall=wall, bands=2)
    s.lathe([(2.0, 0), (2.0, 0.45), (1.85, 0.46), (1.85, 7.6)],
            10, (1.9, 1.9, 0),
            lambda p: mix(dark(wall, 0.05), light(wall, 0.35), p.z / 7.6),
            top=False)
    s.lathe([(2.3, 7.5), (2.35, 7.7), (1.3, 9.3), (0.0, 11.6)],
            10, (1.9, 1.9, 0),
            roof,
            bottom=True,
            top=False)
    s.tube(0.05, 1.1, 4, (1.9, 1.9, 11.4), "ink")
    s.leaf([(1.9, 1.9, 12.0), (1.0, 1.9, 12.25), (1.9, 1.9, 12.5)], "yellow")
    with s.placed(1.9, 1.9, 0):
        for angle in (0, 45, -45, -90):
            with s.placed(rz=angle):
                for z in (1.0, 3.4, 5.6):
                    window(s, 0, 1.8, z, 0.75, 1.25, arch=True)
    with s.placed(-0.6, -0.6, 0):
        for k, wide, y in sides(s, 5.6, 5.6):
            for f in (0, 1):
                if k == 0 and f == 0:
                    door(s, -1.2, y, colour="F2766B")
                else:
                    window(s, -1.2 if k == 0 else (-1.4 if k == 3 else 0), y, 0.9 + 2.5 * f, shutter="white")
    return s


def house_white(dome="sea", wall="FFFDF5"):
    """Stacked white cubes with a terrace and a dome, as on an island."""
    s = Shape()
    walls(s, 7.0, 5.6, 3.1, wall, plinth="sand")
    walls(s, 4.2, 4.4, 2.9, wall, (1.3, -0.5, 3.1), None)
    for x, y, w, d, z in ((0, 0, 7.0, 5.6, 3.1), (1.3, -0.5, 4.2, 4.4, 6.0)):
        for a, b, c, e in ((0, d / 2 - 0.12, w, 0.24), (0, 0.12 - d / 2, w, 0.24),
                           (w / 2 - 0.12, 0, 0.24, d - 0.7), (0.12 - w / 2, 0, 0.24, d - 0.7)):
            s.box(c + 0.1, e + 0.1, 0.45, (x + a, y + b, z), TRIM)
    s.ball(1.7, (1.3, -0.5, 6.3), dome, 10, 4, dome=True)
    s.tube(0.08, 0.7, 4, (1.3, -0.5, 7.9), "yellow")
    for k, wide, y in sides(s, 7.0, 5.6):
        for x in ((-wide * 0.3, 0, wide * 0.3) if k == 0 else (-wide * 0.2, wide * 0.2)):
            if k == 0 and x == 0:
                door(s, 0, y, colour=dome)
            else:
                window(s, x, y, 1.0, 0.9, 1.1, dome, arch=True, flowers="pink" if k == 0 else None)
    with s.placed(1.3, -0.5, 3.1):
        for k, wide, y in sides(s, 4.2, 4.4):
            for x in (-0.95, 0.95):
                window(s, x, y, 0.9, 0.8, 1.1, arch=True)
    parasol(s, -2.2, 0.3, 3.1, "yellow", 1.0, 2.2)
    return s


# Shops and landmarks ----------------------------------------------------------------------------------------


def shop(wall="Lemon", cloth="sea", sign="ice"):
    s = Shape()
    wall = PLASTER[wall]
    w, d, h = 6.2, 5.2, 4.0
    walls(s, w, d, h, wall)
    s.box(w + 0.4, d + 0.4, 0.35, (0, 0, h), TRIM, bottom=True, top_colour=dark("sand", 0.1))
    awning(s, w + 0.3, d / 2, 2.9, cloth)
    s.board(2.9, 1.6, (-1.2, d / 2 + 0.03, 0.65), TRIM)
    s.board(2.6, 1.35, (-1.2, d / 2 + 0.06, 0.78), lamplit(mix("blue", "sky", 0.5)))
    door(s, 1.8, d / 2, 1.1, 1.9, cloth)
    s.box(3.6, 0.2, 0.8, (0, d / 2 + 0.1, 3.1), cloth, bottom=True)
    for i in range(5):
        s.plate(scaled(star(0.22) if i == 2 else circle(0.13, 6), 1, -1.2 + 0.6 * i), (0, d / 2 + 0.23, 3.5),
                "white")
    for k, wide, y in sides(s, w, d, (1, 3)):
        for x in (-1.2, 1.2):
            window(s, x, y, 1.3, 1.0, 1.3, cloth)
    if sign == "ice":
        s.lathe([(0.06, 0), (0.85, 2.2)], 8, (0, 0.6, h + 0.35), "E8B062", top=False)
        for x, y, z, tint in ((-0.35, 0.5, 2.5, "pink"), (0.4, 0.7, 2.5, "FFF0CF"), (0, 0.6, 3.2, "BDEBCF")):
            s.ball(0.72, (x, y, h + 0.35 + z), tint, 8, 5)
        s.ball(0.22, (0, 0.6, h + 4.4), "red", 6, 4)
    elif sign == "fish":
        with s.facing(0, 0.8, h + 1.6):
            body = [(-1.5, 0), (-0.9, -0.6), (0.1, -0.75), (0.9, -0.25), (1.6, -0.7), (1.45, 0), (1.6, 0.7),
                    (0.9, 0.25), (0.1, 0.75), (-0.9, 0.6)]
            s.prism(body, 0.5, colour="sea", side_colour="blue", bottom=True, top_colour="sky")
            s.prism(scaled(circle(0.2, 7), 1, -0.85, 0.15), 0.55, colour="white")
            s.prism(scaled(circle(0.09, 6), 1, -0.88, 0.15), 0.58, colour="ink")
        s.tube(0.1, 1.0, 5, (0, 1.0, h + 0.3), "ink")
    else:
        s.lathe([(0.75, 0), (1.0, 0.25), (1.1, 1.3)], 9, (0, 0.6, h + 0.35), "white", top_colour="brown")
        s.hose([(1.0, 0.6, h + 1.45), (1.65, 0.6, h + 1.3), (1.6, 0.6, h + 0.75), (0.95, 0.6, h + 0.7)], 0.13,
               5, "white")
        for x, z in ((-0.3, 0), (0.3, 0.25)):
            s.hose([(x, 0.6, h + 1.8 + z), (x + 0.15, 0.6, h + 2.15 + z), (x - 0.1, 0.6, h + 2.5 + z)], 0.09,
                   4, "edge", 0.02)
    return s


def lighthouse():
    s = Shape()
    s.lathe([(3.2, 0), (2.9, 0.8), (2.6, 0.81)], 10, colour="sand", smooth=False)
    bands = [(2.1 - 0.14 * i, 0.8 + 1.9 * i) for i in range(7)]
    s.loft([[(x, y, z) for x, y in circle(r, 12)] for r, z in bands], ["white", "red"] * 3, True)
    s.lathe([(1.3, 12.0), (1.85, 12.3), (1.85, 12.5)], 12, colour="ink", bottom=True)
    s.lathe([(0.95, 12.5), (0.95, 14.0)], 8, colour=lamplit(light("yellow", 0.4)), smooth=False)
    s.lathe([(1.4, 14.0), (1.35, 14.2), (0.7, 15.1), (0.0, 15.7)], 10, colour="red", bottom=True, top=False)
    for i in range(8):
        with s.placed(rz=45 * i):
            s.box(0.08, 0.08, 0.8, (1.75, 0, 12.5), "ink")
    s.lathe([(1.82, 13.2), (1.82, 13.32)], 12, colour="ink", top=False)
    door(s, 0, 2.02, 1.1, 2.1, "blue")
    for z, k in ((4.2, 1.82), (7.8, 1.55)):
        window(s, 0, k, z, 0.6, 1.0, arch=True)
    return s


def windmill():
    """The sails are a node of their own, their pivot in the hub; they turn about y."""
    s = Shape()
    s.lathe([(2.7, 0), (2.6, 0.5), (2.3, 0.51), (1.65, 6.6)],
            10,
            colour=lambda p: mix("sand", "white", min(1, p.z / 5)),
            top=False)
    s.lathe([(2.0, 6.5), (1.95, 6.8), (1.1, 8.2), (0, 8.9)], 10, colour=ROOF, bottom=True, top=False)
    door(s, 0, 2.25, 1.1, 2.0, "sea")
    window(s, 0, 2.0, 3.9, 0.7, 1.0, arch=True)
    with s.placed(0, 1.2, 7.0, rx=-90):
        s.tube(0.3, 1.1, 7, colour="brown")
    sails = s.child("WindmillSails", (0, 2.45, 7.0))
    with sails.placed(0, -0.2, 0, rx=-90):
        sails.tube(0.45, 0.4, 8, colour="yellow", r2=0.3, bottom=True)
    for i in range(4):
        with sails.placed(ry=90 * i + 20):
            sails.box(0.16, 0.12, 4.9, (0, 0, 0.2), "brown")
            for y in (0.07, -0.07):
                points = [(0.08, y, 1.0), (1.15, y, 1.0), (1.25, y, 5.0), (0.08, y, 5.0)]
                sails.face(points if y < 0 else points[::-1], "white" if i % 2 else "sky")
    return s


def fountain():
    s = Shape()
    s.lathe([(2.4, 0), (2.5, 0.15), (2.4, 0.7), (2.1, 0.72), (2.05, 0.45)],
            12,
            colour="edge",
            top_colour="sky",
            smooth=False)
    s.lathe([(0.4, 0.4), (0.28, 1.3), (1.15, 1.75), (1.2, 1.9), (1.0, 1.85)],
            10,
            colour="sand",
            top_colour="sky")
    s.lathe([(0.2, 1.8), (0.14, 2.5), (0.55, 2.8), (0.5, 2.85)], 8, colour="sand", top_colour="sky")
    s.lathe([(0.12, 2.8), (0.26, 3.5), (0.0, 3.9)], 6, colour="white", top=False)
    for i in range(6):
        with s.placed(rz=60 * i):
            s.hose([(1.05, 0, 1.85), (1.45, 0, 1.75), (1.7, 0, 0.5)], 0.09, 4, light("sky", 0.5), 0.15)
    return s


def boat(hull="white", sail="white", mark="F2766B"):
    s = Shape()
    keel = [(0.0, 3.4), (-0.9, 1.9), (-1.25, 0.0), (-1.15, -1.8), (-0.8, -2.8), (0.8, -2.8), (1.15, -1.8),
            (1.25, 0.0), (0.9, 1.9)]
    s.loft([[(x * k, y * m, z) for x, y in keel]
            for k, m, z in ((0.55, 0.8, -0.4), (0.85, 0.93, 0.1), (0.95, 0.98, 0.45), (1, 1, 0.85))],
           [mark, hull, mark],
           top_colour="E8B062")
    s.box(1.3, 1.5, 0.75, (0, -0.9, 0.8), hull, 0.1, top_colour="sky")
    s.tube(0.08, 6.4, 5, (0, 0.7, 0.8), "brown")
    for a, b, c, tint in (((0, 0.55, 1.7), (0, -2.9, 1.7), (0, 0.55, 7.0), sail),
                          ((0, 0.9, 1.6), (0, 3.3, 1.3), (0, 0.9, 6.4), light(mark, 0.4))):
        belly = (0.5, (a[1] + b[1] + c[1]) / 3, 3.0)
        for p, q in ((a, b), (b, c), (c, a)):
            s.leaf([p, q, belly], tint, dark(tint, 0.05))
    return s


def beach_hut(a="sea", b="white"):
    s = Shape()
    s.box(2.6, 2.8, 0.3, colour="brown")
    for i in range(6):
        s.box(2.4 / 6, 2.5, 2.3, (-1.0 + 0.4 * i, 0, 0.3), (a, b)[i % 2])
    gable(s, 2.4, 2.5, 1.1, 2.6, "white" if a != "white" else "pink", 0.25, a, bands=1)
    door(s, 0, 1.26, 0.9, 1.7, "yellow")
    return s


def balloon():
    """A hot-air balloon for the sky; origin under the basket."""
    s = Shape()
    n = 12
    profile = [(0.9, 2.6), (2.2, 4.2), (3.1, 6.2), (3.2, 7.8), (2.4, 9.6), (1.2, 10.5), (0, 10.8)]
    colours = ["yellow", "white", "pink", "sky"]
    for i in range(n):
        a, b = 2 * math.pi * i / n, 2 * math.pi * (i + 1) / n
        for (r0, z0), (r1, z1) in zip(profile, profile[1:]):
            points = [(r0 * math.cos(a), r0 * math.sin(a), z0), (r0 * math.cos(b), r0 * math.sin(b), z0),
                      (r1 * math.cos(b), r1 * math.sin(b), z1), (r1 * math.cos(a), r1 * math.sin(a), z1)]
            s.face(points if r1 else points[:3], colours[i % 4])
    s.box(1.3, 1.3, 0.95, colour="brown", bottom=True, taper=1.15, top_colour="ink")
    for x in (-0.65, 0.65):
        for y in (-0.65, 0.65):
            s.hose([(x, y, 0.9), (x * 0.95, y * 0.95, 2.7)], 0.04, 3, "ink")
    return s


def ferris_wheel():
    """The wheel is a node of its own, its pivot in the hub; it turns about y."""
    s = Shape()
    s.box(6.4, 4.2, 0.5, colour="edge", bevel=0.12, top_colour="sand")
    for y in (-1.35, 1.35):
        for x in (-2.6, 2.6):
            s.hose([(x, y * 1.3, 0.4), (0, y, 8.2)], 0.2, 5, "white")
    with s.placed(0, -1.6, 8.2, rx=-90):
        s.tube(0.4, 3.2, 7, colour="sea", bottom=True)
    wheel = s.child("FerrisWheelRing", (0, 0, 8.2))
    n, r = 10, 6.4
    spots = [(r * math.cos(2 * math.pi * i / n), r * math.sin(2 * math.pi * i / n)) for i in range(n)]
    for y in (-0.8, 0.8):
        for i, (x, z) in enumerate(spots):
            a, b = spots[(i + 1) % n]
            wheel.hose([(x, y, z), (a, y, b)], 0.13, 4, "white" if i % 2 else "sea")
            if i % 2 == 0:
                wheel.hose([(0, y, 0), (x, y, z)], 0.07, 3, "edge")
    for i, (x, z) in enumerate(spots):
        tint = ("pink", "yellow", "sky", "grass", "F2766B")[i % 5]
        wheel.box(1.2, 1.2, 0.75, (x, 0, z - 0.9), tint, bottom=True, taper=1.1, top_colour="ink")
        wheel.lathe([(0.95, z + 0.15), (0, z + 0.6)],
                    5, (x, 0, 0),
                    light(tint, 0.3),
                    smooth=False,
                    bottom=True,
                    top=False)
    return s


def town_gate(width=11.8):
    """A gate between two clock towers that spans the whole road. Who flies passes between them, over its roof."""
    s = Shape()
    wall, h = PLASTER["Cream"], 11.6
    for side in (-1, 1):
        x = side * width / 2
        walls(s, 2.2, 2.4, h, wall, (x, 0, 0))
        s.box(2.5, 2.7, 0.4, (x, 0, h), TRIM, bottom=True)
        s.lathe([(1.9, h + 0.4), (0, h + 4.2)], 4, (x, 0, 0), ROOF, smooth=False, bottom=True, top=False, turn=0.5)
        window(s, x, 1.2, 5.6, 0.8, 1.9, "sea", arch=True)
        window(s, x, 1.2, 2.0, 0.8, 1.8, "sea", arch=True)
        for turn in (0, 180):
            with s.placed(x, rz=turn):
                s.plate(circle(0.92, 12), (0, 1.22, 9.9), "sea")
                s.plate(circle(0.76, 12), (0, 1.24, 9.9), lamplit("white"))
                s.plate([(-0.06, 0), (0.06, 0), (0.06, 0.6), (-0.06, 0.6)], (0, 1.26, 9.9), "ink")
                s.plate([(0, -0.06), (0.42, -0.06), (0.42, 0.06), (0, 0.06)], (0, 1.26, 9.9), "ink")
    half, top, n = width / 2 - 1.1, 8.8, 8
    for i in range(n):
        a, b = math.pi * i / n, math.pi * (i + 1) / n
        x0, x1 = -half * math.cos(a), -half * math.cos(b)
        z0, z1 = 7.2 + 0.7 * math.sin(a), 7.2 + 0.7 * math.sin(b)
        for y in (-0.9, 0.9):
            points = [(x0, y, z0), (x1, y, z1), (x1, y, top), (x0, y, top)]
            s.face(points if y < 0 else points[::-1], light(wall, 0.3) if i % 2 else wall)
        s.face([(x0, 0.9, z0), (x1, 0.9, z1), (x1, -0.9, z1), (x0, -0.9, z0)][::-1], dark(wall, 0.2))
    s.box(half * 2 + 0.2, 2.1, 0.3, (0, 0, top), TRIM, bottom=True, top_colour=ROOF)
    return s


def bunting(width=13.0, tints=("yellow", "sea", "pink", "white", "F2766B", "sky")):
    """Flags across the road, between two poles."""
    s = Shape()
    n = 14
    for x in (-width / 2, width / 2):
        s.tube(0.12, 7.4, 5, (x, 0, 0), "white")
        s.ball(0.24, (x, 0, 7.5), "yellow", 6, 4)

    def spot(t):
        return (width * (0.5 - t), 0, 7.2 - 1.5 * (1 - (2 * t - 1)**2))

    s.hose([spot(i / 7) for i in range(8)], 0.04, 3, "white")
    for i in range(n):
        a, b = Vector(spot((i + 0.1) / n)), Vector(spot((i + 0.9) / n))
        tip = (a + b) / 2 - Vector((0, 0, 0.95))
        s.leaf([tuple(a), tuple(tip), tuple(b)], tints[i % len(tints)], dark(tints[i % len(tints)], 0.1))
    return s


def market():
    """Four stalls, each a node of its own, so that a placement can leave some out."""
    s = Shape()
    s.box(3.4, 12.4, 0.16, colour="edge", top_colour="sand")
    for i, cloth in enumerate(("F2766B", "sea", "pink", "leaf")):
        stall = s.child(f"Part{i}", (0, -4.5 + 3.0 * i, 0.16))
        with stall.placed(rz=90):
            stall.box(2.5, 1.3, 0.95, (0, 0, 0), "brown", top_colour="sand")
            for x in (-1.2, 1.2):
                stall.box(0.1, 0.1, 2.5, (x, 0.75, 0), "white")
                stall.box(0.1, 0.1, 2.9, (x, -0.65, 0), "white")
            awning(stall, 2.8, -0.75, 2.95, cloth, 1.9, 0.45, 6)
            stall.face([(1.4, -0.75, 2.92), (-1.4, -0.75, 2.92), (-1.4, 1.15, 2.47), (1.4, 1.15, 2.47)],
                       dark(cloth, 0.2))
            for k in range(6):
                stall.ball(0.2, (-0.95 + 0.38 * k, 0.2 * (k % 2), 1.02),
                           (("F2766B", "yellow"), ("sky", "white"), ("red", "pink"), ("grass",
                                                                                      "purple"))[i][k % 2],
                           5,
                           2,
                           dome=True)
    return s


# Small things -----------------------------------------------------------------------------------------------


def parasol(s, x, y, z, colour, r=1.3, h=2.5):
    s.tube(0.05, h, 4, (x, y, z), "edge")
    n = 8
    for i in range(n):
        a, b = 2 * math.pi * i / n, 2 * math.pi * (i + 1) / n
        p, q, top = ((x + r * math.cos(a), y + r * math.sin(a), z + h - r * 0.35),
                     (x + r * math.cos(b), y + r * math.sin(b), z + h - r * 0.35), (x, y, z + h + 0.1))
        s.leaf([p, q, top], colour if i % 2 else "white", dark(colour, 0.25))


def beach():
    s = Shape()
    parasol(s, 0, 0, 0, "F2766B", 1.5, 2.6)
    for x, tint in ((-0.9, "sky"), (0.9, "pink")):
        s.box(0.8, 1.3, 0.1, (x, 0.5, 0.32), tint, bottom=True)
        with s.placed(x, -0.15, 0.36, rx=55):
            s.box(0.8, 0.1, 0.9, (0, 0, 0), tint, bottom=True)
        for y in (0.0, 1.0):
            s.box(0.75, 0.08, 0.32, (x, y, 0), "white")
    s.ball(0.3, (0.1, 1.3, 0.3), lambda p: "red" if p.x > 0.1 else "white", 7, 5)
    return s


def lamp():
    s = Shape()
    s.lathe([(0.3, 0), (0.24, 0.3), (0.1, 0.5), (0.08, 3.7)], 6, colour="blue")
    s.hose([(0, 0, 3.6), (0.0, 0.3, 4.1), (0, 0.8, 4.15), (0, 1.0, 3.9)], 0.06, 4, "blue")
    s.lathe([(0.1, 3.25), (0.26, 3.45), (0.2, 3.8)], 6, (0, 1.0, 0), lamplit(light("yellow", 0.5)), bottom=True)
    s.lathe([(0.36, 3.8), (0.05, 4.05)], 6, (0, 1.0, 0), "blue", bottom=True)
    return s


def bench(colour="sea"):
    s = Shape()
    for x in (-0.8, 0.8):
        s.box(0.1, 0.6, 0.45, (x, 0, 0), "ink")
        s.box(0.1, 0.1, 0.6, (x, -0.3, 0.4), "ink")
    for y in (-0.12, 0.14):
        s.box(2.0, 0.22, 0.08, (0, y, 0.45), colour, bottom=True)
    for z in (0.62, 0.86):
        s.box(2.0, 0.08, 0.18, (0, -0.26, z), colour, bottom=True)
    return s


def tree_palm(h=6.0, lean=1.0, leaves=8, nuts=True, colour="leaf"):
    s = Shape()
    top = (lean, 0, h)
    s.hose([(0, 0, 0), (lean * 0.25, 0, h * 0.35), (lean * 0.62, 0, h * 0.7), top], 0.3, 6, "B98556", 0.16)
    for i in range(leaves):
        with s.placed(*top, rz=360 * i / leaves + 10 * (i % 2)):
            length, droop = 2.6 - 0.4 * (i % 2), 0.9 + 0.5 * (i % 2)
            spine = [(0, 0, 0), (length * 0.45, 0, 0.55), (length, 0, 0.55 - droop)]
            wide = (0.12, 0.55, 0.04)
            for k in (0, 1):
                a, b = spine[k], spine[k + 1]
                tint = [mix(colour, "grass", 0.25 + 0.4 * (i % 2)), mix(colour, "grass", 0.75)][k]
                for side in (-1, 1):
                    points = [(a[0], 0, a[2]), (b[0], 0, b[2]),
                              (b[0], side * wide[k + 1], b[2] - 0.25 * (1 - k)),
                              (a[0], side * wide[k], a[2] - 0.25 * k)]
                    s.leaf(points if side > 0 else points[::-1], tint, dark(colour, 0.2))
    if nuts:
        for x, y in ((0.25, 0.15), (-0.2, 0.2)):
            s.ball(0.2, (top[0] + x, y, h - 0.25), "brown", 5, 3)
    return s


def tree_round(leaf="leaf", tip="grass", fruit=None, h=4.6, seed=3):
    s = Shape()
    s.tube(0.24, h * 0.5, 5, colour="brown", r2=0.17, top=False)
    z = h * 0.68

    def shade(p):
        return mix(dark(leaf, 0.1), tip, max(0, min(1, (p.z - h * 0.45) / (h * 0.6))))

    s.ball(h * 0.32, (0, 0, z), shade, 7, 5, 0.95, rough=0.08, seed=seed)
    s.ball(h * 0.2, (h * 0.22, h * 0.12, z - h * 0.1), shade, 6, 4, rough=0.08, seed=seed + 1)
    if fruit:
        for a, t in ((20, 0.2), (95, 0.0), (150, 0.25), (250, 0.1), (320, -0.1)):
            x, y = h * 0.31 * math.cos(math.radians(a)), h * 0.31 * math.sin(math.radians(a))
            s.tube(0.15, 0.26, 4, (x, y, z + t * h * 0.5), fruit, 0.05, smooth=False)
    return s


def tree_cypress(h=6.5, leaf="leaf"):
    s = Shape()
    s.tube(0.2, 0.8, 5, colour="brown", top=False)
    s.lathe([(0.3, 0.5), (0.95, 1.3), (0.9, h * 0.45), (0.5, h * 0.78), (0, h)],
            8,
            colour=lambda p: mix(dark(leaf, 0.2), "grass", 0.1 + 0.55 * p.z / h),
            bottom=True,
            top=False)
    return s


def bush(leaf="leaf", tip="grass", flower=None, seed=2):
    s = Shape()

    def shade(p):
        return mix(dark(leaf, 0.1), tip, max(0, min(1, p.z / 1.0)))

    for n, (x, y, r) in enumerate(((0, 0, 0.8), (0.75, 0.1, 0.55), (-0.7, 0.15, 0.6))):
        s.ball(r, (x, y, 0.05), shade, 7, 3, 1.1, dome=True, rough=0.08, seed=seed + n)
    if flower:
        for x, y, z in ((0.1, 0.62, 0.55), (-0.35, 0.2, 0.8), (0.4, 0.1, 0.78), (0.85, 0.5, 0.35),
                        (-0.8, 0.62, 0.35), (-0.3, 0.7, 0.3)):
            s.tube(0.14, 0.16, 5, (x, y, z), flower, 0.03, smooth=False)
    return s


def fence(colour="white", length=4.0):
    """Runs along y, beside the road."""
    s = Shape()
    n = 7
    for i in range(n):
        y = -length / 2 + length * (i + 0.5) / n
        s.loft([[(x * 0.04, y + b * 0.13 * k, z) for x, b in ((1, -1), (1, 1), (-1, 1), (-1, -1))]
                for k, z in ((1, 0), (1, 0.85), (0.05, 1.05))],
               colour,
               top=False)
    for z in (0.25, 0.65):
        s.box(0.1, length, 0.1, (0, 0, z), dark(colour, 0.06), bottom=True)
    return s


def railing(length=4.0):
    """A promenade railing; runs along y."""
    s = Shape()
    for y in (-length / 2, 0):
        s.box(0.3, 0.3, 1.05, (0, y + 0.01, 0), "white", taper=0.85)
        s.ball(0.17, (0, y, 1.16), "sea", 6, 3)
    for z in (0.45, 0.85):
        s.box(0.08, length, 0.08, (0, 0, z), "sea", bottom=True)
    return s


def rocks(colour="sand", seed=1, moss=None, size=1.0):
    s = Shape()
    rnd = random.Random(seed)
    for x, y, r in ((0, 0, 1.1), (1.2, 0.4, 0.7), (-1.0, 0.6, 0.55), (0.5, 1.1, 0.4)):
        tint = mix(colour, "road", rnd.uniform(0.25, 0.6))
        s.ball(r * size, (x * size, y * size, 0),
               (lambda p, c=tint, r=r: mix(dark(c, 0.15), moss or light(c, 0.4), p.z / r / size)), 6, 3,
               rnd.uniform(0.8, 1.2), False, True, 0.16, seed * 9 + int(r * 10))
    return s


def flower_bed(flowers=("pink", "yellow", "white")):
    s = Shape()
    s.box(1.1, 3.0, 0.45, colour="edge", bevel=0.06, top_colour="brown")
    rnd = random.Random(4)
    for i in range(9):
        x, y, h = (i % 3 - 1) * 0.3, (i // 3 - 1) * 0.9 + (i % 3) * 0.15, rnd.uniform(0.25, 0.5)
        s.tube(0.2, h, 4, (x, y, 0.42), "leaf", 0.05, smooth=False)
        s.tube(0.05,
               0.16,
               5, (x, y, 0.4 + h),
               flowers[i % len(flowers)],
               0.2,
               smooth=False,
               top_colour="yellow" if flowers[i % 3] != "yellow" else "white")
    return s


def mailbox():
    s = Shape()
    s.tube(0.08, 0.9, 5, colour="ink")
    s.box(0.6, 0.5, 0.75, (0, 0, 0.85), "sea", 0.12, bottom=True)
    s.board(0.4, 0.08, (0, 0.26, 1.3), "ink")
    s.plate(heart(0.13), (0, 0.26, 1.08), "white")
    return s


def signpost():
    s = Shape()
    s.tube(0.09, 3.0, 5, colour="brown")
    for i, (tint, way) in enumerate((("sea", 1), ("yellow", -1), ("pink", 1))):
        with s.facing(0.0, 0.05, 2.6 - 0.5 * i):
            s.prism([(x * way, y)
                     for x, y in ((-0.3, -0.18), (0.9, -0.18), (1.15, 0), (0.9, 0.18), (-0.3, 0.18))][::way],
                    0.08,
                    colour=tint,
                    bottom=True)
    return s


# Across the water -------------------------------------------------------------------------------------------


def far_city(width=150, seed=8):
    """White houses, a few towers and a church climbing a bay."""
    s = Shape()
    rnd = random.Random(seed)
    for layer in (1, 0):
        x = -width / 2
        while x < width / 2:
            w = rnd.uniform(7, 12)
            swell = math.cos(x / width * 2.6)
            h = (rnd.uniform(7, 14) + layer * 8) * (0.35 + 0.65 * swell)
            tint = mix(rnd.choice(list(PLASTER.values())), "sky", 0.3 + 0.22 * layer)
            s.box(w, 5, h, (x + w / 2, -7 * layer, 0), tint)
            if rnd.random() < 0.6:
                with s.placed(x + w / 2, -7 * layer, h):
                    s.loft([[(w / 2 + 0.4, -3, 0), (w / 2 + 0.4, 3, 0), (-w / 2 - 0.4, 3, 0),
                             (-w / 2 - 0.4, -3, 0)],
                            [(0.1, -3, w * 0.3), (0.1, 3, w * 0.3), (-0.1, 3, w * 0.3), (-0.1, -3, w * 0.3)]],
                           mix(ROOF, "sky", 0.35 + 0.2 * layer))
            for row in range(0 if layer else int(h / 4)):
                for col in (-0.25, 0.25):
                    s.board(w * 0.16, 1.5, (x + w / 2 + col * w, 2.53, 1.5 + row * 3.6),
                            mix("blue", "sky", 0.5))
            x += w * 0.98
    for x, h in ((-22, 34), (18, 29)):
        s.box(5, 5, h, (x, -8, 0), mix("white", "sky", 0.4))
        s.lathe([(3.6, h), (0, h + 9)],
                4, (x, -8, 0),
                mix(ROOF, "sky", 0.5),
                smooth=False,
                top=False,
                turn=0.5)
    return s


def island():
    s = Shape()
    s.ball(16, (0, 0, -2),
           lambda p: mix("sand", "leaf", min(1,
                                             max(0, p.z - 0.5) / 2.5))
           if p.z < 4 else mix("leaf", "sky", 0.3),
           12,
           5,
           0.55,
           dome=True,
           rough=0.12,
           seed=4)
    s.ball(9, (9, 2, -1), mix("leaf", "sky", 0.2), 9, 4, 0.55, dome=True, rough=0.12, seed=6)
    return s


MODELS = {
    "HouseGableCream": house_gable,
    "HouseGableMint": lambda: house_gable("Mint", "4FAFA6", "F2766B", "yellow"),
    "HouseGableLilac": lambda: house_gable("Lilac", "7A8CE8", "white", "pink", 3),
    "HouseTallRose": house_tall,
    "HouseTallLemon": lambda: house_tall("Lemon", "white", "sea", 3),
    "HouseTallBlue": lambda: house_tall("Blue", "white", "blue", 4),
    "HouseRound": house_round,
    "HouseRoundCream": lambda: house_round("Cream", ROOF),
    "HouseWhite": house_white,
    "HouseWhitePink": lambda: house_white("pink", "FFF6EC"),
    "ShopIce": shop,
    "ShopFish": lambda: shop("Blue", "F2766B", "fish"),
    "ShopCafe": lambda: shop("Rose", "leaf", "cup"),
    "Lighthouse": lighthouse,
    "Windmill": windmill,
    "Fountain": fountain,
    "Boat": boat,
    "BoatBlue": lambda: boat("sky", "white", "blue"),
    "BeachHut": beach_hut,
    "BeachHutPink": lambda: beach_hut("pink"),
    "FerrisWheel": ferris_wheel,
    "TownGate": town_gate,
    "Bunting": bunting,
    "Market": market,
    "Balloon": balloon,
    "Beach": beach,
    "Lamp": lamp,
    "Bench": bench,
    "TreePalm": tree_palm,
    "TreePalmSmall": lambda: tree_palm(4.0, -0.5, 7, False),
    "TreeRound": tree_round,
    "TreeOrange": lambda: tree_round(fruit="FFC22E", h=3.8, seed=7),
    "TreeBlossom": lambda: tree_round("F08FB4", "FFD9E4", "white", 4.4, 9),
    "TreeCypress": tree_cypress,
    "Bush": bush,
    "BushFlower": lambda: bush(flower="pink", seed=5),
    "Fence": fence,
    "Railing": railing,
    "Rocks": rocks,
    "FlowerBed": flower_bed,
    "Mailbox": mailbox,
    "Signpost": signpost,
    "FarCity": far_city,
    "FarIsland": island,
}
LIGHT = {name: {"ground": False, "strength": 0.0} for name in MODELS if name.startswith("Far")}
LIGHT |= {name: {"glows": True} for name in ("Balloon", "FerrisWheel")}
