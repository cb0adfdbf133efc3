"""What carries the hero where he doesn't run: boat, ring, snowball, trunk, slingshot; and the snow around.

He heads to -y.
"""
import math
import random

from _parts import Shape, circle, dark, glowing, light, mix, scaled, star

SNOW, SHADE, ICE = "FFFFFF", "BFDDF5", "9ED8F7"


def snowy(top):
    """White above, blue below."""
    return lambda p: mix(SHADE, SNOW, max(0, min(1, p.z / top)))


# On the water -----------------------------------------------------------------------------------------------


def hull(k, grow=0.0):
    half = [(0.5, -1.35), (0.82, -0.5), (0.88, 0.5), (0.68, 1.4)]
    points = [(0, -1.95)] + half + [(-x, y) for x, y in reversed(half)]
    return [(x * (k + grow), y * k) for x, y in points]


def boat():
    """A rowing boat with room for three."""
    s = Shape()

    def ring(k, z, rise=0.0):
        return [(x, y, z + rise * max(0, -y - 0.4)) for x, y in hull(k)]

    s.loft([ring(0.62, -0.35, 0.1), ring(0.9, 0.0, 0.12), ring(1.0, 0.3, 0.2), ring(1.04, 0.42, 0.22), ring(0.9, 0.42, 0.22),
            ring(0.78, 0.02, 0.1)], ["C4283C", "red", "white", "yellow", "C08A58"], top_colour="B07A4A")
    for y in (-0.75, 0.85):
        s.box(1.3, 0.34, 0.08, (0, y, 0.22), "sand", 0.03, bottom=True)
    for side in (-1, 1):
        with s.placed(side * 0.8, 0.1, 0.5, ry=side * 62, rz=side * 12):
            s.tube(0.035, 1.3, 5, (0, 0, 0), "sand")
            s.box(0.05, 0.24, 0.5, (0, 0, 1.2), "yellow", bottom=True)
    s.ball(0.13, (0, -1.9, 0.95), glowing("FFE27A"), 7, 4)
    return s


def swim_ring():
    """Lies flat, with a duck's head in front."""
    s = Shape()
    n, inner = 16, 8
    for i in range(n):
        a0, a1 = 2 * math.pi * i / n, 2 * math.pi * (i + 1) / n

        def at(a, b):
            r = 0.62 + 0.2 * math.cos(b)
            return (r * math.cos(a), r * math.sin(a), 0.2 * math.sin(b))

        tint = "yellow" if i % 4 < 2 else "white"
        for k in range(inner):
            b0, b1 = 2 * math.pi * k / inner, 2 * math.pi * (k + 1) / inner
            s.face([at(a0, b0), at(a1, b0), at(a1, b1), at(a0, b1)], tint, True)
    s.ball(0.27, (0, -0.88, 0.42), "yellow", 9, 6)
    with s.placed(0, -1.1, 0.38, rx=90):
        s.lathe([(0.13, 0), (0.09, 0.12), (0, 0.2)], 7, colour="orange", top=False)
    for x in (-0.14, 0.14):
        s.ball(0.05, (x, -1.08, 0.52), "ink", 5, 3)
    return s


def river_rock():
    """As wide as a lane, in foam."""
    s = Shape()
    rock = "9AA3AD"
    for x, y, r, q in ((0.1, 0, 1.0, 1.35), (-0.62, 0.25, 0.62, 1.1), (0.72, -0.2, 0.55, 1.0)):
        s.ball(r, (x, y, -0.1), lambda p: mix(dark(rock, 0.2), light(rock, 0.35), min(1, p.z / 1.2)), 8, 4, q, False, True, 0.12,
               int(r * 20))
    s.ball(0.5, (0.1, 0, 0.95), "grass", 7, 3, 0.5, dome=True, rough=0.15)
    s.prism(scaled(circle(1.5, 12, 0, 0.85), 1), 0.07, (0, 0, 0), "white", side_colour="sky")
    return s


def pier_end():
    """Where one gets into the boat, and out: boards to both sides, lamps at their ends."""
    s = Shape()
    for side in (-1, 1):
        for i in range(7):
            s.box(2.1, 0.78, 0.14, (side * 5.9, -2.6 + i * 0.86, 0.28), ("sand", mix("sand", "brown", 0.35))[i % 2], 0.03, bottom=True)
        for y in (-2.8, 2.8):
            s.tube(0.16, 2.5, 7, (side * 4.95, y, -0.6), "brown", top_colour="sand")
            s.ball(0.24, (side * 4.95, y, 2.1), glowing("FFE27A"), 8, 5)
        s.hose([(side * 4.95, -2.8, 1.5), (side * 4.95, 0, 1.05), (side * 4.95, 2.8, 1.5)], 0.05, 5, "edge")
        with s.placed(side * 6.2, 0, 0.42):
            s.lathe([(0.34, 0), (0.42, 0.3), (0.34, 0.62)], 9, colour=("red", "sea")[side > 0], top_colour="brown", bottom=True)
    return s


# The trunk --------------------------------------------------------------------------------------------------


def trunk(length=12.5, half=4.9):
    """A piece of a huge fallen tree, flat enough on top to run on."""
    s = Shape()
    rnd = random.Random(5)

    def top(x):
        return -0.3 * (x / half)**2

    across = [(x, top(x)) for x in (half, half * 0.66, half * 0.33, 0, -half * 0.33, -half * 0.66, -half)]
    under = [(-half - 0.55, -1.3), (-half - 0.3, -2.9), (-half * 0.6, -4.6), (half * 0.6, -4.6), (half + 0.3, -2.9), (half + 0.55, -1.3)]
    outline = across + under

    def bark(p):
        if p.z > -0.4:
            return mix("C99A62", "E3BC82", 0.5 + 0.5 * math.cos(p.x * 1.7))
        return mix("6E4A30", "A9764A", max(0, (p.z + 4.6) / 4))

    s.loft([[(x, y, z) for x, z in outline] for y in (length / 2, 0, -length / 2)], bark, top=False)
    for i in range(9):
        x = -half + 0.7 + i * (2 * half - 1.4) / 8 + rnd.uniform(-0.2, 0.2)
        y = rnd.uniform(-3, 0)
        for y0, long in ((y - 2.6, 3.6), (y + 1.8, 2.8)):
            s.face([(x - 0.05, y0, top(x) + 0.02), (x + 0.05, y0, top(x) + 0.02), (x + 0.07, y0 + long, top(x) + 0.02),
                    (x - 0.02, y0 + long, top(x) + 0.02)], "9A6B43")
    for x, y, r in ((-4.7, -3.4, 0.8), (4.8, 1.2, 0.9), (-4.9, 3.3, 0.6), (4.6, -4.2, 0.5)):
        s.ball(r, (x, y, top(x) - 0.12), "grass", 8, 3, 0.4, dome=True, rough=0.12, seed=int(r * 10))
    for side, y, z in ((-1, 0.5, -1.2), (1, -2.6, -1.0), (1, -1.4, -1.9), (-1, -4.2, -1.8)):
        s.ball(0.75, (side * (half + 0.5), y, z), ("FF8A6E", "FFD9A0")[y < 0], 9, 3, 0.4, dome=True)
    return s


def trunk_end():
    """The roots at its start, on both sides of the way."""
    s = Shape()
    for side in (-1, 1):
        for k, (x, y, z, r) in enumerate(((5.3, 0, 2.6, 0.8), (6.6, 0.6, 1.5, 0.6), (7.8, -0.4, 0.6, 0.5))):
            s.hose([(side * (x - 1.2), 1.5 - k, -1.2), (side * x, y, z * 0.6), (side * (x + 0.8), y + 0.8, z + 0.5),
                    (side * (x + 1.9), y + 1.6, z + 1.3)], r, 7, lambda p: mix("6E4A30", "C08A58", max(0, min(1, p.z / 3))), 0.12)
        s.ball(0.7, (side * 5.4, 0.3, 1.9), "grass", 8, 3, 0.6, dome=True, rough=0.15)
    return s


def stump():
    """A mushroom on the trunk, as wide as a lane."""
    s = Shape()
    s.lathe([(0.42, -0.2), (0.34, 0.5), (0.4, 0.95)], 9, colour="FFF0D8")
    s.lathe([(1.25, 0.78), (1.3, 0.95), (1.05, 1.4), (0.5, 1.72), (0, 1.8)], 12, colour=lambda p: mix("C4283C", "red", p.z - 0.8), top=False,
            bottom=True)
    for a, r, z in ((0.3, 0.86, 1.5), (1.7, 0.95, 1.42), (2.9, 0.8, 1.54), (4.2, 0.95, 1.42), (5.4, 0.85, 1.5)):
        s.ball(0.2, (r * math.cos(a), r * math.sin(a), z), "white", 7, 3, 0.7)
    return s


# Snow -------------------------------------------------------------------------------------------------------


def snow_ball():
    """One unit wide, around its origin."""
    s = Shape()
    s.ball(0.5, (0, 0, 0), lambda p: mix(SHADE, SNOW, 0.5 + 0.5 * math.sin(p.x * 9 + p.z * 7) * math.cos(p.y * 8)), 14, 10, rough=0.025)
    rnd = random.Random(4)
    for i in range(7):
        a, b = rnd.uniform(0, 6.28), rnd.uniform(-1.2, 1.2)
        x, y, z = (0.49 * math.cos(a) * math.cos(b), 0.49 * math.sin(a) * math.cos(b), 0.49 * math.sin(b))
        s.ball(0.045, (x, y, z), ("brown", "leaf", "orange")[i % 3], 5, 3)
    return s


def snow_heap(width=9.4):
    """Across the road: the hero comes out of it on a snowball."""
    s = Shape()
    for i, (x, r) in enumerate(((-4.1, 0.8), (-2.9, 1.05), (-1.5, 0.95), (0, 1.2), (1.4, 1.0), (2.8, 1.1), (4.1, 0.75))):
        s.ball(r, (x, 0.2 * (i % 2), -0.1), snowy(r), 9, 4, 0.95, dome=True, rough=0.07, seed=i + 1)
    for x, y, r in ((-3.5, 1.1, 0.4), (0.8, 1.2, 0.45), (3.4, 1.0, 0.35), (-0.9, 1.3, 0.3)):
        s.ball(r, (x, y, r * 0.6), snowy(r * 1.6), 8, 5)
    return s


def snow_fir(high=6.0):
    s = Shape()
    s.tube(0.3, 1.2, 7, colour="brown")
    for k in range(4):
        r, z = 2.0 - 0.42 * k, 0.9 + high * 0.2 * k
        s.lathe([(r, z), (r * 0.9, z + 0.25), (r * 0.3, z + high * 0.27)], 9, colour="2E8C7A", smooth=False, bottom=True, turn=0.5 * (k % 2))
        s.lathe([(r * 0.93, z + 0.22), (r * 0.62, z + 0.78), (r * 0.26, z + high * 0.29)], 9, colour=SNOW, smooth=False, turn=0.5 * (k % 2))
    s.lathe([(0.5, high * 0.86 + 0.8), (0, high * 0.86 + 1.9)], 8, colour=SNOW, top=False)
    return s


def snowman():
    s = Shape()
    for r, z in ((0.95, 0.75), (0.7, 1.95), (0.5, 2.85)):
        s.ball(r, (0, 0, z), lambda p, z=z, r=r: mix(SHADE, SNOW, 0.5 + (p.z - z) / r / 2), 12, 8)
    with s.placed(0, 0.48, 2.85, rx=-90):
        s.lathe([(0.1, 0), (0, 0.55)], 7, colour="orange", top=False)
    for x in (-0.17, 0.17):
        s.ball(0.07, (x, 0.44, 3.02), "ink", 6, 4)
    for z in (1.7, 2.05, 2.35):
        s.ball(0.07, (0, 0.66 if z < 2.3 else 0.5, z), "ink", 6, 4)
    s.lathe([(0.55, 3.22), (0.55, 3.3), (0.36, 3.32), (0.4, 3.85)], 10, colour="ink", bottom=True)
    s.lathe([(0.375, 3.36), (0.385, 3.5)], 10, colour="red", top=False)
    s.lathe([(0.56, 2.4), (0.6, 2.52), (0.5, 2.62)], 10, colour="red", bottom=True, top=False)
    s.box(0.2, 0.1, 0.75, (0.35, 0.66, 1.75), "red", bottom=True)
    for side in (-1, 1):
        s.hose([(side * 0.6, 0, 2.1), (side * 1.2, 0.1, 2.5), (side * 1.6, 0.15, 2.95)], 0.05, 5, "brown")
    return s


def ice_rocks():
    s = Shape()
    rnd = random.Random(9)
    for x, y, high, r in ((0, 0, 3.4, 0.9), (-1.2, 0.3, 2.2, 0.7), (1.2, -0.2, 2.6, 0.7), (0.5, 0.9, 1.5, 0.5), (-0.6, -0.8, 1.8, 0.6)):
        with s.placed(x, y, -0.2, rx=rnd.uniform(-8, 8), ry=9 * x, rz=25 * x):
            s.lathe([(r * 0.9, 0), (r, high * 0.35), (r * 0.55, high * 0.8), (0, high)], 6, top=False, smooth=False,
                    colour=lambda p, h=high: mix("5DB7EE", "EFFCFF", p.z / h))
    s.ball(1.8, (0, 0, -0.3), SNOW, 9, 3, 0.35, dome=True, rough=0.1)
    return s


def snow_hut():
    s = Shape()
    s.box(4.6, 4.2, 2.5, (0, 0, 0), "B07A4A", 0.1)
    for i in range(4):
        s.box(4.75, 4.35, 0.14, (0, 0, 0.4 + i * 0.6), "8A5A38", bottom=True)
    for side in (-1, 1):
        with s.placed(side * 1.45, 0, 3.45, ry=side * 42):
            s.box(3.9, 5.0, 0.34, (0, 0, 0), SNOW, 0.1, bottom=True)
    s.face([(2.3, 2.1, 2.5), (-2.3, 2.1, 2.5), (0, 2.1, 4.55)], "B07A4A")
    s.face([(-2.3, -2.1, 2.5), (2.3, -2.1, 2.5), (0, -2.1, 4.55)], "B07A4A")
    s.board(1.0, 1.7, (0, 2.2, 0), "red")
    for x in (-1.45, 1.45):
        s.board(0.85, 0.85, (x, 2.2, 1.0), glowing("FFE27A"))
        s.box(1.1, 0.2, 0.16, (x, 2.25, 0.86), SNOW, 0.04, bottom=True)
    s.box(0.6, 0.6, 1.5, (1.3, -0.8, 3.8), "9A6B6B")
    s.box(0.8, 0.8, 0.25, (1.3, -0.8, 5.3), SNOW, 0.08, bottom=True)
    return s


# The slingshot ----------------------------------------------------------------------------------------------

FORK = 4.4  # from the road's middle to each of its arms


def slingshot():
    """Two carved arms, one on each side of the road."""
    s = Shape()
    for side in (-1, 1):
        s.lathe([(1.1, 0), (0.85, 0.4), (0.62, 0.9)], 9, (side * FORK, 0, 0), "8A5A38", top=False)
        s.hose([(side * FORK, 0, 0.5), (side * (FORK + 0.1), 0, 2.0), (side * (FORK + 0.35), 0, 3.4), (side * FORK, 0, 4.9)], 0.6, 10,
               lambda p: mix("9A6B43", "E0A868", p.z / 4.9), 0.42)
        for z, tint in ((1.5, "red"), (1.85, "white"), (2.2, "red"), (4.0, "sea"), (4.3, "yellow")):
            x = side * (FORK + 0.06 * z + (0.1 if 3 < z < 4.1 else 0))
            s.lathe([(0.62, z), (0.64, z + 0.08), (0.62, z + 0.3)], 10, (x, 0, 0), tint, bottom=True)
        s.ball(0.62, (side * FORK, 0, 5.15), "yellow", 10, 6)
        with s.placed(side * FORK, 0.62, 5.15):
            s.plate(star(0.42, 0.5), (0, 0.03, 0), glowing("white"))
        for k in range(3):
            with s.placed(side * (FORK + 1.3), 1.2 - k * 1.3, 0):
                s.ball(0.5, (0, 0, 0), "grass", 7, 3, 0.8, dome=True, rough=0.15, seed=k + 2)
    return s


def band():
    """One unit long, ahead from its origin."""
    s = Shape()
    s.box(0.2, 1.0, 0.2, (0, -0.5, -0.1), "F2545B", bottom=True)
    return s


def pouch():
    """He leans into it."""
    s = Shape()
    rings = []
    for x, deep, high in ((-0.8, -0.5, 0.1), (-0.6, -0.05, 0.2), (0, 0.12, 0.26), (0.6, -0.05, 0.2), (0.8, -0.5, 0.1)):
        rings.append([(x, deep - 0.07, -high), (x, deep + 0.07, -high), (x, deep + 0.07, high), (x, deep - 0.07, high)])
    s.loft(rings, ["B5673C", "D98A55", "D98A55", "B5673C"], bottom=True)
    s.plate(star(0.2, 0.5), (0, 0.21, 0), "yellow")
    return s


MODELS = {
    "Boat": boat,
    "SwimRing": swim_ring,
    "RiverRock": river_rock,
    "PierEnd": pier_end,
    "Trunk": trunk,
    "TrunkEnd": trunk_end,
    "Stump": stump,
    "SnowBall": snow_ball,
    "SnowHeap": snow_heap,
    "SnowFir": snow_fir,
    "Snowman": snowman,
    "IceRocks": ice_rocks,
    "SnowHut": snow_hut,
    "Slingshot": slingshot,
    "Band": band,
    "Pouch": pouch,
}
