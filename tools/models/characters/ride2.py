"""A deer of the wind: antlers like branches in bloom, a mane that blows."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _ride import *

FUR = "6FC7D9"
DARK = "2F7FA8"
CREAM = "FFF3DC"

trunk = (
    ball(0.195, 0.400, 0.185, 14, 10)
    .shape(lambda v: Vector((v.x * (1 - 0.25 * max(0, v.y)), v.y, v.z + 0.12 * v.y * v.y)))
    .move(0, 0.10, 0.780)
)
trunk.paint(lambda v: mix(FUR, DARK, (v.z - 0.82) / 0.14)).paint(CREAM, lambda c, n: n.z < -0.4)
neck = tube(
    [
        ((0, -0.14, 0.800), (0.130, 0.165)),
        ((0, -0.27, 0.970), (0.095, 0.115)),
        ((0, -0.36, 1.150), (0.085, 0.095)),
    ],
    9,
).paint(FUR)
ruff = join(
    [
        tube(
            [
                ((x, -0.235, 0.86 + 0.05 * i), (0.050, 0.030)),
                ((x * 1.3, -0.335, 0.80 + 0.05 * i), (0.040, 0.022)),
                ((x * 1.3, -0.385, 0.72 + 0.05 * i), 0),
            ],
            5,
        )
        for i, x in enumerate((0.0, 0.055, -0.055, 0.0))
    ]
).paint(CREAM)

skull = (
    ball(0.135, 0.190, 0.130, 14, 10)
    .shape(
        lambda v: Vector(
            (
                v.x * (1 - 1.1 * max(0, -v.y - 0.02)),
                v.y * (1.12 if v.y < 0 else 1),
                v.z - 0.38 * max(0, -v.y - 0.02),
            )
        )
    )
    .move(0, -0.440, 1.215)
)
skull.paint(FUR).paint(CREAM, lambda c, n: c.y < -0.615 or n.z < -0.75)
nose = ball(0.032, 0.024, 0.022, 8, 5).move(0, -0.655, 1.160).paint("ink")
eye = join(
    pasted(oval(0.072, 1.240, 0.036, 0.048, 12), skull, 0.006, fine=True).paint("ink"),
    pasted(oval(0.080, 1.258, 0.013, 0.016, 7), skull, 0.014).paint("FFFFFF", glow=True),
).both()
cheek = pasted(oval(0.074, 1.175, 0.020, 0.012, 8), skull, 0.006).paint("pink").both()
ear = tube(
    [
        ((0.100, -0.37, 1.300), (0.030, 0.020)),
        ((0.190, -0.35, 1.345), (0.050, 0.018)),
        ((0.290, -0.34, 1.350), 0),
    ],
    6,
    side=(0, 0, 1),
).paint(FUR)


def branch(*points):
    return tube([(p, 0.024 * (1 - 0.65 * i / (len(points) - 1))) for i, p in enumerate(points)], 6).paint(
        "C98A52"
    )


blossom = (
    lambda x, y, z, r: ball(r, r, r * 0.9, 8, 5)
    .move(x, y, z)
    .paint(lambda v: mix("FF8FB1", "FFE0EC", (v.z - z + r) / (2 * r)))
)
antler = join(
    branch(
        (0.055, -0.38, 1.32),
        (0.110, -0.34, 1.45),
        (0.215, -0.30, 1.56),
        (0.255, -0.27, 1.70),
        (0.230, -0.25, 1.83),
    ),
    branch((0.110, -0.34, 1.45), (0.130, -0.41, 1.53), (0.140, -0.44, 1.62)),
    branch((0.215, -0.30, 1.56), (0.315, -0.28, 1.62), (0.365, -0.26, 1.72)),
    blossom(0.228, -0.25, 1.845, 0.050),
    blossom(0.142, -0.445, 1.635, 0.042),
    blossom(0.372, -0.255, 1.735, 0.046),
    blossom(0.262, -0.275, 1.680, 0.034),
)
mane = join(
    [
        tube(
            [
                ((0, -0.33 + 0.085 * i, 1.32 - 0.125 * i), (0.034, 0.050)),
                ((0, -0.22 + 0.085 * i, 1.33 - 0.125 * i), (0.030, 0.046)),
                ((0, -0.09 + 0.085 * i, 1.37 - 0.125 * i), 0),
            ],
            5,
        )
        for i in range(4)
    ]
).paint(lambda v: mix("D9F6FF", "FFFFFF", (v.y + 0.3) / 0.3))
head = join(join(skull, nose, cheek, join(ear, antler).both()).weigh("head"), eye.weigh("eyes"))


def along_neck(v):
    share = min(1, max(0, (v.z - 0.82) / 0.14))
    top = min(1, max(0, (v.z - 1.10) / 0.10))
    return {
        b: w
        for b, w in (("body", 1 - share), ("neck", share * (1 - top)), ("head", share * top))
        if w > 0.001
    }


saddle = join(
    box(0.26, 0.34, 0.07, 0.03, 2)
    .shape(lambda v: v + Vector((0, 0, 0.4 * v.y * v.y)))
    .move(0, 0.10, 0.975)
    .paint("pink"),
    box(0.28, 0.06, 0.09, 0.025).move(0, 0.270, 1.010).paint("yellow"),
    tube(
        [
            ((0.205 * math.cos(a), 0.08, 0.785 + 0.195 * math.sin(a)), (0.035, 0.010))
            for a in [math.pi * i / 8 for i in range(16)]
        ],
        4,
        side=(0, 1, 0),
        square=1,
        closed=True,
    ).paint("yellow"),
).weigh("body")
tail = (
    join(
        [
            tube(
                [
                    ((0, 0.47, 0.87), (0.030, 0.030)),
                    ((x, 0.58, 0.93), (0.042, 0.030)),
                    ((2.2 * x, 0.72, 0.96 - abs(x)), 0),
                ],
                5,
            )
            for x in (0, 0.04, -0.04)
        ]
    )
    .paint("white")
    .weigh("tail")
)

hoof = lambda x, y: tube(
    [((x, y, 0.075), 0.036), ((x, y - 0.01, 0.04), 0.048), ((x, y - 0.015, 0.002), (0.052, 0.058))], 7
).paint("yellow")
fore = ((0.120, -0.12, 0.70), (0.125, -0.13, 0.38), (0.125, -0.14, 0.08))
hind = ((0.125, 0.36, 0.72), (0.130, 0.40, 0.40), (0.130, 0.38, 0.08))
legs = join(
    limb("fore", fore, (0.085, 0.046, 0.036), FUR, hoof(0.125, -0.14)),
    limb("hind", hind, (0.100, 0.050, 0.037), FUR, hoof(0.130, 0.38)),
).both()

ride(
    "Ride2",
    [trunk.weigh("body"), join(neck, mane).weigh(along_neck), ruff.weigh("neck"), saddle, tail, head, legs],
    skeleton(
        (0, 0.12, 0.74),
        (0, -0.16, 0.86),
        (0, -0.36, 1.16),
        (0, -0.60, 1.240),
        (0, 0.08, 0.970),
        (0, 0.46, 0.86),
        fore,
        hind,
    ),
    hops=False,
    size=1.18,
)
