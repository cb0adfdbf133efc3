"""A tiger that comes to whoever finds its bowl: stripes, whiskers, a collar with a bell."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _ride import *

FUR = "FF9A3D"
DARK = "E0692B"
CREAM = "FFF3DC"
STRIPE = "3A2B4F"


def stripe(points, wide):
    """A band that lies on the fur and ends in points."""
    sizes = [0.0] + [1.0] * (len(points) - 2) + [0.0]
    return tube(
        [(p, (wide * s, 0.010 * s) if s else 0) for p, s in zip(points, sizes)], 5, side=(0, 1, 0)
    ).paint(STRIPE)


def around(centre, radii, y, first, last, steps=7):
    """Points across a ball's back, from one angle to another; 90 is on top."""
    share = math.sqrt(max(0, 1 - ((y - centre[1]) / radii[1]) ** 2))
    angles = [math.radians(first + (last - first) * i / (steps - 1)) for i in range(steps)]
    return [
        (centre[0] + radii[0] * share * math.cos(a), y, centre[2] + radii[2] * share * math.sin(a))
        for a in angles
    ]


BODY, BODY_SIZE = (0, 0.10, 0.660), (0.225, 0.420, 0.210)
trunk = ball(*BODY_SIZE, 16, 12).move(*BODY)
trunk.paint(lambda v: mix(FUR, DARK, (v.z - 0.74) / 0.16)).paint(CREAM, lambda c, n: n.z < -0.45)
stripes = join(
    [stripe(around(BODY, BODY_SIZE, y, a, b), 0.026) for y in (0.28, 0.37, 0.445) for a, b in ((-8, 84), (188, 96))]
    + [stripe(around(BODY, BODY_SIZE, y, a, b), 0.022) for y in (-0.09, -0.17) for a, b in ((0, 80), (180, 100))]
)
neck = tube([((0, -0.16, 0.720), (0.155, 0.170)), ((0, -0.34, 0.880), (0.130, 0.140))], 10).paint(FUR)
collar = join(
    tube(
        [
            ((0.165 * math.cos(a), -0.265 - 0.075 * math.sin(a), 0.815 + 0.150 * math.sin(a)), (0.030, 0.014))
            for a in [math.pi * i / 8 for i in range(16)]
        ],
        4,
        side=(0, 0.8, 0.6),
        square=1,
        closed=True,
    ).paint("red"),
    ball(0.045, 0.045, 0.045, 10, 7).move(0, -0.235, 0.640).paint("yellow"),
)

SKULL, SKULL_SIZE = (0, -0.490, 0.980), (0.245, 0.215, 0.210)
skull = ball(*SKULL_SIZE, 18, 13).move(*SKULL).paint(FUR)
ruff = join(
    [
        tube([((0.17, -0.46, z), (0.070, 0.050)), ((0.27, -0.45, z - 0.01), (0.050, 0.035)), ((0.34, -0.42, z - 0.05), 0)], 6)
        for z in (0.94, 0.875)
    ]
).paint(CREAM)
muzzle = join(
    ball(0.078, 0.080, 0.070, 12, 8).move(0.058, -0.680, 0.915), ball(0.050, 0.060, 0.045, 10, 7).move(0, -0.665, 0.860)
).paint(CREAM)
nose = ball(0.040, 0.026, 0.026, 8, 5).move(0, -0.752, 0.950).paint("pink")
whisker = join(
    [
        tube([((0.10, -0.73, 0.915 + z), 0.006), ((0.24, -0.72, 0.925 + 2.6 * z), 0.005), ((0.34, -0.68, 0.915 + 3.5 * z), 0)], 4)
        for z in (-0.014, 0.014)
    ]
).paint("FFFFFF")
brow = join(
    [pasted(oval(x, z, 0.012, 0.040, 10, lean), skull, 0.006) for x, z, lean in ((0.0, 1.135, 0), (0.052, 1.125, 14), (-0.052, 1.125, -14))]
).paint(STRIPE)
cheek_stripe = join(
    [pasted(oval(0.195, z, 0.034, 0.011, 10, lean), skull, 0.006) for z, lean in ((1.035, 18), (0.985, 4))]
).paint(STRIPE)
eye = join(
    pasted(oval(0.098, 1.012, 0.046, 0.056, 14), skull, 0.006, fine=True).paint("FFFFFF"),
    pasted(oval(0.092, 1.010, 0.030, 0.044, 12), skull, 0.012).paint("ink"),
    pasted(oval(0.101, 1.028, 0.011, 0.014, 7), skull, 0.018).paint("FFFFFF", glow=True),
).both()
ear = join(
    ball(0.075, 0.032, 0.075, 12, 8).move(0.170, -0.430, 1.175).paint(STRIPE),
    ball(0.052, 0.020, 0.052, 10, 6).move(0.168, -0.456, 1.172).paint(CREAM),
).both()
head = join(
    join(skull, ruff.both(), muzzle.both(), nose, whisker.both(), brow, cheek_stripe.both(), ear).weigh("head"),
    eye.weigh("eyes"),
)

saddle = join(
    box(0.30, 0.30, 0.07, 0.03, 2)
    .shape(lambda v: v + Vector((0, 0, 0.4 * v.y * v.y)))
    .move(0, 0.09, 0.885)
    .paint("sea"),
    box(0.32, 0.06, 0.09, 0.025).move(0, 0.235, 0.915).paint("yellow"),
    tube(
        [
            ((0.235 * math.cos(a), 0.08, 0.665 + 0.220 * math.sin(a)), (0.035, 0.010))
            for a in [math.pi * i / 8 for i in range(16)]
        ],
        4,
        side=(0, 1, 0),
        square=1,
        closed=True,
    ).paint("yellow"),
).weigh("body")

BEND = [((0, 0.47, 0.740), 0.042), ((0, 0.62, 0.770), 0.040), ((0, 0.73, 0.880), 0.040), ((0, 0.76, 1.020), 0.042), ((0, 0.71, 1.140), 0.036), ((0, 0.66, 1.190), 0)]
tail = tube(BEND, 9).paint(lambda v: STRIPE if v.z > 1.06 else FUR)
rings_ = join(
    [
        tube([(Vector(a), r + 0.004), (Vector(a).lerp(Vector(b), 0.35), r + 0.004)], 9).paint(STRIPE)
        for (a, r), (b, _) in zip(BEND[1:4], BEND[2:5])
    ]
)
tail = join(tail, rings_).weigh("tail")

paw = lambda x, y: ball(0.084, 0.100, 0.050, 10, 6).move(x, y - 0.025, 0.050).paint(CREAM)
fore = ((0.135, -0.12, 0.58), (0.143, -0.14, 0.32), (0.143, -0.15, 0.08))
hind = ((0.140, 0.36, 0.60), (0.147, 0.40, 0.33), (0.147, 0.37, 0.08))


def band(name, x, y, z, radius):
    """A stripe about a leg."""
    return (
        tube([((x, y, z - 0.018), radius), ((x, y, z + 0.018), radius)], 8).paint(STRIPE).weigh(name)
    )


legs = join(
    limb("fore", fore, (0.105, 0.068, 0.058), FUR, paw(0.143, -0.15)),
    limb("hind", hind, (0.120, 0.072, 0.058), FUR, paw(0.147, 0.37)),
    band("foreShinL", 0.143, -0.145, 0.22, 0.068),
    band("hindShinL", 0.147, 0.385, 0.22, 0.070),
).both()

ride(
    "Tiger",
    [join(trunk, stripes).weigh("body"), join(neck, collar).weigh("neck"), saddle, tail, head, legs],
    skeleton(
        (0, 0.12, 0.62),
        (0, -0.18, 0.74),
        (0, -0.38, 0.92),
        (0, -0.62, 1.010),
        (0, 0.08, 0.880),
        (0, 0.46, 0.74),
        fore,
        hind,
    ),
    hops=False,
    size=1.15,
)
