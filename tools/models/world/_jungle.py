"""A bright jungle with ruins. Faces and doors look to +y."""
import math
import random

from _parts import Shape, circle, dark, glowing, light, mix, scaled, star
from _town import bush, rocks, tree_palm

STONE = "D8CBA2"
MOSS = "8FCB5A"
THATCH = "E3B45C"
BAMBOO = "C9B458"


def mossy(height, colour=STONE):
    """Stone that darkens towards the ground and is green on top."""
    return lambda p: mix(dark(colour, 0.18), mix(colour, MOSS, 0.25), max(0, min(1, p.z / height)))


def block(s, w, d, h, at, colour=STONE, bevel=0.08, turn=0, **more):
    with s.placed(at[0], at[1], at[2], rz=turn):
        s.box(w, d, h, (0, 0, 0), colour, bevel, **more)


def vine(s, x, y, z, length, leaves=3, colour="leaf"):
    """Hangs down a face that looks to +y."""
    s.board(0.07, length, (x, y + 0.03, z - length), dark(colour, 0.1))
    for i in range(leaves):
        h = z - length * (i + 0.6) / leaves
        k = 1 if i % 2 else -1
        s.plate([(-0.02, -0.22), (0.26, 0.0), (0.0, 0.2), (-0.2, 0.0)], (x + 0.12 * k, y + 0.06, h),
                mix(colour, "grass", 0.3 + 0.2 * (i % 3)))


# Plants -----------------------------------------------------------------------------------------------------


def leaf_blade(s, length, width, droop, colour, tip, lift=0.6, bands=2):
    """One folded leaf along +x from the present place, seen from both sides."""
    spine = []
    for i in range(bands + 1):
        t = i / bands
        spine.append((length * t, lift * length * (t - t * t * (1 + droop)),
                      width * math.sin(math.pi * min(0.98, 0.12 + t * 0.88))))
    for (x0, z0, w0), (x1, z1, w1), i in zip(spine, spine[1:], range(bands)):
        tint = mix(colour, tip, (i + 1) / bands)
        for side in (-1, 1):
            points = [(x0, 0, z0), (x1, 0, z1), (x1, side * w1, z1 + w1 * 0.35),
                      (x0, side * w0, z0 + w0 * 0.35)]
            s.leaf(points if side > 0 else points[::-1], tint, dark(tint, 0.22))


def fern(n=7, length=1.5, colour="leaf", tip="grass"):
    s = Shape()
    for i in range(n):
        with s.placed(0, 0, 0.05, rz=360 * i / n + 9 * (i % 2)):
            leaf_blade(s, length * (1 - 0.2 * (i % 2)), 0.24, 0.35, colour, tip, 0.9)
    return s


def big_leaf():
    s = Shape()
    for i, h in enumerate((1.5, 1.0, 1.9, 1.2)):
        a = 95 * i + 20
        with s.placed(rz=a):
            s.hose([(0, 0, 0), (0.25, 0, h * 0.6), (0.5, 0, h)], 0.06, 4, "leaf", 0.04)
            with s.placed(0.5, 0, h, ry=25):
                s.leaf([(-0.25, 0, 0), (0.1, -0.55, 0.08), (0.8, -0.5, 0.0), (1.35, 0, -0.15)],
                       mix("leaf", "grass", 0.45 + 0.15 * (i % 2)), dark("leaf", 0.1))
                s.leaf([(1.35, 0, -0.15), (0.8, 0.5, 0.0), (0.1, 0.55, 0.08), (-0.25, 0, 0)],
                       mix("leaf", "grass", 0.7), dark("leaf", 0.1))
    return s


def tree_canopy(h=8.5, crown="leaf", tip="grass", seed=1, vines=True):
    """Tall, its roots like fins, the crown in flat clouds."""
    s = Shape()
    bark = "A9764A"
    s.lathe([(0.62, 0), (0.4, 1.1), (0.33, h * 0.75)], 6, colour=bark, top=False)
    for i in range(4):
        with s.placed(rz=90 * i + 30):
            for side in (-1, 1):
                points = [(0.3, side * 0.1, 1.7), (1.25, side * 0.04, 0), (0.3, side * 0.16, 0)]
                s.face(points if side > 0 else points[::-1], dark(bark, 0.12))
    rnd = random.Random(seed)
    for x, y, z, r in ((0, 0, h * 0.82, 2.5), (1.5, 0.7, h * 0.68, 1.5), (-1.5, 0.5, h * 0.72, 1.6)):
        s.ball(r, (x, y, z),
               lambda p, z=z, r=r: mix(dark(crown, 0.12), tip, max(0, min(1, (p.z - z) / r / 0.9 + 0.35))),
               7,
               4,
               0.55,
               rough=0.1,
               seed=rnd.randrange(99))
    if vines:
        for x, y, n in ((1.9, 1.5, 2.6), (-2.0, 1.2, 3.2), (-0.4, 2.0, 2.2)):
            s.tube(0.05, n, 3, (x, y, h * 0.72 - n), "leaf", smooth=False)
            s.ball(0.16, (x, y, h * 0.72 - n), "pink", 4, 2)
    return s


def banana():
    s = Shape()
    s.tube(0.2, 2.4, 6, colour=lambda p: mix("leaf", "D9C964", p.z / 2.4), r2=0.14)
    for i in range(6):
        with s.placed(0, 0, 2.3, rz=60 * i + 12):
            leaf_blade(s, 2.2 - 0.3 * (i % 2), 0.42, 0.5, "leaf", "grass", 1.0)
    for i in range(4):
        with s.placed(0.1 + 0.04 * i, 0.28, 2.0 - 0.08 * (i % 2), rx=-30 - 9 * i, rz=-30 + 20 * i):
            s.tube(0.08, 0.42, 4, (0, 0, -0.3), "yellow", 0.03, smooth=False)
    return s


def mushrooms(cap="F2766B", dots="white"):
    s = Shape()
    for x, y, h, r in ((0, 0, 2.0, 1.05), (1.05, 0.35, 1.1, 0.62), (-0.85, 0.5, 0.8, 0.5)):
        with s.placed(x, y, 0, ry=4 * x):
            s.lathe([(0.3 * r, 0), (0.2 * r, h * 0.5), (0.24 * r, h)], 6, colour="FFF0D2", top=False)
            s.lathe([(0.3 * r, h * 0.92), (r, h * 0.88), (0.92 * r, h + 0.2 * r), (0.5 * r, h + 0.5 * r),
                     (0, h + 0.58 * r)],
                    9,
                    colour=cap,
                    top=False)
            for a in (60, 115, 200):
                px, py = 0.72 * r * math.cos(math.radians(a)), 0.72 * r * math.sin(math.radians(a))
                s.tube(0.17 * r, 0.12 * r, 5, (px, py, h + 0.28 * r), dots, 0.1 * r, smooth=False)
    return s


def flower():
    """As tall as the runner."""
    s = Shape()
    s.hose([(0, 0, 0), (0.1, 0.05, 0.9), (0, 0.15, 1.7)], 0.07, 5, "leaf")
    for i in range(5):
        with s.placed(0, 0.2, 1.75, rx=-50, rz=0):
            with s.placed(rz=72 * i):
                leaf_blade(s, 0.85, 0.34, 0.3, "pink", "FFD3E0", 0.5)
    with s.placed(0, 0.2, 1.75, rx=-50):
        s.ball(0.2, (0, 0, 0.08), "yellow", 7, 3)
    for i in range(3):
        with s.placed(rz=120 * i + 30):
            leaf_blade(s, 0.9, 0.24, 0.4, "leaf", "grass", 0.8)
    return s


# Ruins ------------------------------------------------------------------------------------------------------


def pillar(h=5.2, broken=False):
    s = Shape()
    block(s, 1.5, 1.5, 0.45, (0, 0, 0), dark(STONE, 0.12), 0.1)
    z, i = 0.45, 0
    while z < h - 0.1:
        t = 0.95
        with s.placed(0.03 * ((i * 7) % 3 - 1), 0.03 * ((i * 5) % 3 - 1), z, rz=13 * i):
            s.lathe([(0.48, 0), (0.56, 0.08), (0.56, t - 0.1), (0.5, t)],
                    8,
                    colour=mix(STONE, MOSS, 0.12 * (i % 3)),
                    smooth=False,
                    top_colour=light(STONE, 0.3))
        z += t
        i += 1
    if broken:
        with s.placed(0.9, 0.7, 0.45, ry=90, rz=25):
            s.lathe([(0.52, 0), (0.52, 1.0)], 8, (0, 0, 0), STONE, smooth=False, bottom=True)
    else:
        block(s, 1.45, 1.45, 0.4, (0, 0, z), light(STONE, 0.25), 0.1, bottom=True, top_colour=MOSS)
    vine(s, 0.2, 0.56, z - 0.1, 1.9)
    s.ball(0.42, (-0.6, 0.6, 0.1), "leaf", 6, 2, 0.8, dome=True, rough=0.12)
    return s


def arch(width=11.6, h=6.2):
    """Spans the whole road."""
    s = Shape()
    for side in (-1, 1):
        x = side * width / 2
        for i, (w, t) in enumerate(((2.0, 1.5), (1.8, 1.7), (1.85, 1.5), (1.7, 1.5))):
            block(s, w, w, t, (x, 0, sum((1.5, 1.7, 1.5)[:i])), mix(STONE, MOSS, 0.1 * (i % 2)), 0.12)
    for i in range(7):
        a = math.pi * (i + 0.5) / 7
        r = width / 2 + 0.1
        with s.placed(-r * math.cos(a), 0, h + 2.3 * math.sin(a) - 0.4, ry=(math.degrees(a) - 90) * 0.55):
            s.box(2.4, (1.5, 1.62, 1.5, 1.9, 1.5, 1.62, 1.5)[i],
                  1.25 + 0.35 * (i == 3), (0, 0, -0.5),
                  mix(STONE, MOSS, 0.12 * (i % 3)),
                  0.1,
                  bottom=True,
                  top_colour=MOSS)
    with s.facing(0, 0.93, h + 2.05):
        s.prism(circle(0.55, 8), 0.12, colour="yellow", side_colour="F2766B")
        s.prism(circle(0.26, 6), 0.2, colour="sea")
    for x, n in ((-4.4, 2.4), (-2.6, 1.4), (2.2, 1.8), (4.2, 2.8)):
        vine(s, x, 0.76, h + 1.7 - abs(x) * 0.28, n, 4)
    return s


def statue():
    """A great stone head."""
    s = Shape()
    block(s, 3.2, 3.0, 0.7, (0, 0, 0), dark(STONE, 0.15), 0.15)
    s.box(2.6, 2.3, 3.6, (0, 0, 0.7), mossy(4.5), 0.35, taper=0.88, top_colour=MOSS)
    s.box(2.9, 2.5, 0.5, (0, 0.05, 3.25), mix(STONE, MOSS, 0.3), 0.1, bottom=True)
    s.box(0.62, 0.7, 1.25, (0, 1.15, 1.95), light(STONE, 0.2), 0.1, bottom=True, taper=0.6)
    s.box(1.5, 0.5, 0.3, (0, 1.1, 1.2), dark(STONE, 0.1), 0.08, bottom=True)
    s.board(1.2, 0.12, (0, 1.37, 1.3), "ink")
    for x in (-0.72, 0.72):
        s.plate(scaled([(-0.36, -0.2), (0.36, -0.2), (0.36, 0.12), (-0.36, 0.12)], 1, x), (0, 1.18, 2.85),
                "ink")
        s.plate(scaled(circle(0.17, 7), 1, x, -0.04), (0, 1.21, 2.85), "sea")
        s.box(0.4, 0.8, 1.5, (x * 1.95, 0, 1.8), STONE, 0.1, bottom=True)
    with s.facing(0, 1.3, 3.5):
        s.prism(circle(0.22, 6), 0.12, colour="yellow")
    s.ball(0.8, (0.7, -0.2, 4.2), "leaf", 7, 3, 0.7, dome=True, rough=0.12)
    s.ball(0.6, (-1.5, 1.2, 0.0), "leaf", 6, 2, 0.9, dome=True, rough=0.12)
    vine(s, -1.0, 1.2, 3.3, 1.6)
    return s


def totem():
    s = Shape()
    for i, (tint, z) in enumerate((("sea", 0), ("yellow", 1.35), ("purple", 2.7))):
        s.box(1.2, 1.1, 1.3, (0, 0, z), tint, 0.14, bottom=i > 0)
        for x in (-0.3, 0.3):
            s.plate(scaled(circle(0.2, 7), 1, x), (0, 0.57, z + 0.85), "white")
            s.plate(scaled(circle(0.09, 5), 1, x * 0.9, -0.03), (0, 0.59, z + 0.85), "ink")
        with s.facing(0, 0.55, z + 0.55):
            s.prism([(-0.16, 0.1), (0, -0.16), (0.16, 0.1)], 0.22, colour="F2766B")
        s.board(0.6, 0.14, (0, 0.57, z + 0.16), "white")
    for side in (-1, 1):
        with s.facing(side * 0.55, 0.0, 3.2):
            s.prism([(x * side * -1, y) for x, y in ((0, -0.3), (1.3, 0.25), (1.1, 0.7), (0, 0.35))][::-side],
                    0.16,
                    colour="red",
                    side_colour="F2766B",
                    bottom=True,
                    top_colour="sky")
    for i in range(3):
        with s.facing(0.3 * (i - 1), 0.1, 4.0):
            s.prism([(-0.14, 0), (0.14, 0), (0.2 * (1 - i), 0.9 - 0.2 * abs(i - 1))],
                    0.12,
                    colour=("pink", "grass", "sky")[i],
                    bottom=True)
    return s


def temple():
    """A stepped pyramid."""
    s = Shape()
    for i, (w, h) in enumerate(((11, 2.2), (8.6, 2.0), (6.2, 1.9))):
        z = (0, 2.2, 4.2)[i]
        s.box(w,
              w,
              h, (0, 0, z),
              lambda p, z=z, h=h: mix(dark(STONE, 0.12), light(STONE, 0.15), (p.z - z) / h),
              0.0,
              taper=0.94,
              top_colour=MOSS)
        s.box(w * 0.98, w * 0.98, 0.3, (0, 0, z + h - 0.25), light(STONE, 0.25), bottom=True, top_colour=MOSS)
    s.box(3.6, 3.2, 2.3, (0, 0, 6.1), STONE, taper=0.95)
    s.box(4.4, 4.0, 0.5, (0, 0, 8.4), light(STONE, 0.2), 0.1, bottom=True, top_colour=MOSS)
    s.box(2.2, 2.0, 0.6, (0, 0, 8.9), STONE, taper=0.7, top_colour="yellow")
    s.board(1.3, 1.7, (0, 1.62, 6.1), "ink")
    s.board(1.6, 0.25, (0, 1.64, 7.8), "yellow")
    steps = 8
    for i in range(steps):
        z = 6.1 * (i + 1) / steps
        s.box(2.2, 0.5, 0.76, (0, 5.9 - i * 0.42, z - 0.76), light(STONE, 0.15 if i % 2 else 0.35))
    for side in (-1, 1):
        s.loft([[(side * 1.3 + k * 0.25, 6.1, 0), (side * 1.3 + k * 0.25, 2.9, 0),
                 (side * 1.3 + k * 0.25, 2.5, 6.4), (side * 1.3 + k * 0.25, 2.9, 6.4),
                 (side * 1.3 + k * 0.25, 6.1, 0.4)] for k in (1, -1)],
               dark(STONE, 0.08),
               bottom=True)
    for x, y, z, r in ((4.3, 3.8, 2.1, 0.8), (-4.6, 2.0, 2.1, 0.9), (-2.6, 2.6, 6.0, 0.6), (5.4, 5.4, 0, 1.0),
                       (-5.4, 5.2, 0, 1.1)):
        s.ball(r, (x, y, z), mix("leaf", "grass", 0.3), 6, 2, 0.8, dome=True, rough=0.12, seed=int(r * 10))
    return s


def waterfall():
    """A rock as high as a house with water running over its front into a pool."""
    s = Shape()
    rock = "B7A88F"
    for x, y, r, q in ((0, -1.4, 4.0, 1.9), (-3.4, 0, 2.6, 1.6), (3.4, -0.2, 2.8, 1.45)):
        s.ball(r, (x, y, -0.4),
               lambda p, r=r, q=q: mix(dark(rock, 0.2), mix(rock, MOSS, 0.9
                                                            if p.z > r * q * 0.72 else 0.0), 0.3 + 0.7 * min(
                                                                1, p.z / r / q)),
               8,
               4,
               q,
               False,
               True,
               0.1,
               int(r * 10))
    n = 6
    for k, foam in enumerate((0.15, 0.55, 0.25, 0.75, 0.1, 0.45, 0.2, 0.6)):
        x0 = -1.2 + 0.3 * k
        path = [(0.9 if i else -0.8, 6.9) if i < 2 else
                (1.4 + 0.42 * i, 6.4 * (1 - ((i - 1) / (n - 1))**1.4) + 0.15) for i in range(n + 1)]
        for (y0, z0), (y1, z1), i in zip(path, path[1:], range(n)):
            tint = "white" if i == n - 1 else mix("sky", "white", foam)
            s.face([(x0 + 0.3, y1, z1), (x0, y1, z1), (x0, y0, z0), (x0 + 0.3, y0, z0)], tint)
    s.prism(scaled(circle(2.9, 11, 0, 0.6), 1, 0, 4.0), 0.12, colour="sky", side_colour=rock)
    for x in (-1.0, -0.3, 0.4, 1.05):
        s.ball(0.42, (x, 3.95, 0.1), "white", 6, 2, 0.7, dome=True)
    for x, y, r in ((-2.8, 3.4, 0.7), (2.9, 3.6, 0.6), (2.2, 5.3, 0.4), (-2.0, 5.4, 0.45)):
        s.ball(r, (x, y, 0), rock, 6, 2, 0.9, False, True, 0.14, int(r * 10))
    for x, y, z, r in ((-3.0, 0.8, 3.2, 1.0), (3.3, 1.0, 3.0, 0.9), (-1.4, -0.2, 6.9, 0.8), (1.8, -0.4, 6.7,
                                                                                             1.0)):
        s.ball(r, (x, y, z), mix("leaf", "grass", 0.35), 6, 3, 0.7, rough=0.12, seed=int(r * 30))
    return s


def ruin_wall():
    """Its blocks are nodes of their own, so that a placement can leave some out."""
    s = Shape()
    s.box(1.4, 9.0, 0.5, colour=dark(STONE, 0.12), bevel=0.1, top_colour=MOSS)
    for i in range(4):
        part = s.child(f"Part{i}", (0, -3.3 + 2.2 * i, 0.5))
        part.box(1.1, 2.1, 1.7 + 0.5 * (i % 2), (0, 0, 0), mossy(2.2), 0.12, taper=0.96, top_colour=MOSS)
        for side in (-1, 1):
            with part.placed(side * 0.56, 0, 1.0, rz=-90 * side):
                part.plate(scaled(star(0.45, 0.6, 4 + i % 2), 1), (0, 0, 0), ("sea", "yellow")[i % 2])
    return s


def vine_bridge(width=13.0):
    """A rope bridge high over the road, between two trunks."""
    s = Shape()
    half = width / 2
    for x in (-half, half):
        s.lathe([(0.8, 0), (0.5, 1.2), (0.45, 8.4)], 7, (x, 0, 0), "A9764A", top_colour="sand")
        s.ball(2.0, (x * 1.1, -0.6, 9.0),
               lambda p: mix("leaf", "grass", max(0, min(1, (p.z - 8.4) / 2))),
               7,
               4,
               0.6,
               rough=0.1,
               seed=int(x + 9))
    n = 12

    def sag(t):
        return 6.0 + 3.2 * (t - 0.5)**2 * 1.6

    for i in range(n):
        t = (i + 0.5) / n
        s.box(width / n * 0.78,
              1.3,
              0.12, (-half + width * t, 0, sag(t)), ("brown", "C08A58")[i % 2],
              bottom=True)
    for y in (-0.65, 0.65):
        s.hose([(-half + width * k / 6, y, sag(k / 6) + 0.95) for k in range(7)], 0.06, 4, "sand")
        for k in range(1, 6):
            s.box(0.05, 0.05, 0.95, (-half + width * k / 6, y, sag(k / 6)), "sand")
    for x, n in ((-5.4, 1.8), (-4.6, 1.2), (5.1, 2.0)):  # beside the lanes
        vine(s, x, 0.66, sag(x / width + 0.5), n, 3)
    return s


# Built by hand ----------------------------------------------------------------------------------------------


def hut(roof=THATCH, cloth="F2766B", stilts=1.4, wide=4.4):
    s = Shape()
    h = 2.6
    for x in (-1, 1):
        for y in (-1, 1):
            s.tube(0.16, stilts + h, 5, (x * wide * 0.42, y * wide * 0.38, 0), "brown")
    s.box(wide, wide * 0.95, 0.22, (0, 0, stilts - 0.22), "brown", bottom=True, top_colour=BAMBOO)
    with s.placed(0, -0.3, stilts):
        n = 7
        for k in range(4):
            with s.placed(rz=90 * k):
                half = wide * 0.38
                for i in range(n):
                    x = -half + 2 * half * i / n
                    if k == 0 and i in (2, 3, 4):
                        continue
                    s.board(2 * half / n, h, (x + half / n, half, 0), (BAMBOO, mix(BAMBOO, "brown",
                                                                                   0.3))[i % 2])
        s.board(2 * wide * 0.38 * 3 / n, h, (0, wide * 0.3, 0), "ink")
        s.plate([(-0.75, 0), (-0.3, 0.2), (-0.2, 1.2), (0.2, 1.2), (0.3, 0.2), (0.75, 0), (0.75, 1.5),
                 (-0.75, 1.5)], (0, wide * 0.39, 1.1), cloth)
    r = wide * 0.86
    s.lathe([(r, stilts + h - 0.5), (r * 0.98, stilts + h - 0.25), (r * 0.55, stilts + h + 1.0),
             (r * 0.5, stilts + h + 1.15)],
            8, (0, -0.2, 0),
            roof,
            bottom=True,
            top=False,
            smooth=False,
            turn=0.5)
    s.lathe([(r * 0.62, stilts + h + 0.95), (r * 0.58, stilts + h + 1.15), (0, stilts + h + 2.7)],
            8, (0, -0.2, 0),
            light(roof, 0.2),
            bottom=True,
            top=False,
            smooth=False,
            turn=0.5)
    for i in range(4):
        s.box(1.0,
              0.12,
              0.1, (0, wide * 0.5 + 0.5 - 0.3 * i * stilts / 1.4, stilts * (i + 0.3) / 4),
              "brown",
              bottom=True)
    for x in (-0.5, 0.5):
        s.hose([(x, wide * 0.5 + 0.6, 0), (x, wide * 0.45, stilts + 0.1)], 0.05, 4, "brown")
    return s


def torch(flame=("FF9C3A", "yellow")):
    s = Shape()
    s.tube(0.12, 2.3, 5, colour="brown", r2=0.09)
    s.lathe([(0.14, 2.2), (0.32, 2.55), (0.3, 2.65)], 7, colour="ink", top_colour="red")
    s.lathe([(0.24, 2.6), (0.3, 2.85), (0.16, 3.2), (0.0, 3.6)], 6, colour=glowing(flame[0]), top=False)
    s.lathe([(0.15, 2.68), (0.3, 2.9), (0.0, 3.25)], 5, (0.0, 0.1, 0), glowing(flame[1]), top=False)
    s.box(0.3, 0.3, 0.12, (0, 0, 1.7), "red", bottom=True)
    return s


def rope_fence(length=4.0):
    """Runs along y."""
    s = Shape()
    for y in (-length / 2, 0):
        s.tube(0.13, 1.15, 5, (0, y + 0.01, 0), "brown", 0.1, top_colour="sand")
    for z in (0.55, 0.95):
        for a in (-length / 2, 0):
            s.hose([(0, a, z), (0, a + length / 4, z - 0.16), (0, a + length / 2, z)], 0.05, 4, "sand")
    s.plate([(-0.02, 0), (0.25, 0.1), (0, 0.25)], (0, 0, 0.9), "leaf")
    return s


def drums():
    s = Shape()
    for x, y, r, h, tint in ((0, 0, 0.6, 1.2, "F2766B"), (0.95, 0.4, 0.42, 0.85, "sea"), (-0.85, 0.45, 0.38,
                                                                                          0.7, "purple")):
        s.lathe([(r * 0.8, 0), (r * 0.7, h * 0.4), (r, h * 0.95), (r * 0.98, h)],
                8, (x, y, 0),
                lambda p, h=h, t=tint: t if p.z > h * 0.3 else "brown",
                top_colour="FFF0D2")
    return s


def crystals():
    s = Shape()
    for x, y, h, r, lean, tint in ((0, 0, 2.6, 0.5, 0, "sea"), (0.6, 0.2, 1.6, 0.35, 22, "sky"),
                                   (-0.6, 0.1, 1.8, 0.38, -20, "purple"), (0.1, 0.6, 1.0, 0.28, 8, "sky")):
        with s.placed(x, y, -0.1, ry=lean, rx=-lean * 0.3):
            s.lathe([(r * 0.7, 0), (r, h * 0.7), (0, h)],
                    5,
                    colour=lambda p, h=h, t=tint: mix(t, "white", 0.75 * p.z / h),
                    smooth=False,
                    top=False)
    return s


MODELS = {
    "TreeCanopy": tree_canopy,
    "TreeCanopyTeal": lambda: tree_canopy(7.0, "sea", "grass", 4, False),
    "TreeCanopyPink": lambda: tree_canopy(7.6, "F07FA5", "FFD0DC", 6, False),
    "TreePalm": lambda: tree_palm(7.0, -1.2, 9, True, "leaf"),
    "Banana": banana,
    "Fern": fern,
    "FernBlue": lambda: fern(6, 1.2, "sea", "sky"),
    "BigLeaf": big_leaf,
    "Flower": flower,
    "Bush": lambda: bush("leaf", "C8E85A", "F2766B", 8),
    "Mushrooms": mushrooms,
    "MushroomsBlue": lambda: mushrooms("sky", "white"),
    "Pillar": pillar,
    "PillarBroken": lambda: pillar(2.8, True),
    "Arch": arch,
    "Statue": statue,
    "Totem": totem,
    "Temple": temple,
    "Waterfall": waterfall,
    "RuinWall": ruin_wall,
    "VineBridge": vine_bridge,
    "Hut": hut,
    "HutLow": lambda: hut("D99A52", "sea", 0.5, 5.0),
    "HutTall": lambda: hut("B9C95A", "pink", 3.2, 3.8),
    "Torch": torch,
    "TorchBlue": lambda: torch(("sea", "sky")),
    "RopeFence": rope_fence,
    "Drums": drums,
    "Crystals": crystals,
    "Rocks": lambda: rocks(STONE, 3, MOSS, 1.2),
}
LIGHT = {name: {"glows": True} for name in ("Crystals", "MushroomsBlue")}
