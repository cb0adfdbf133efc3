"""A lion with all colours of the rainbow in its mane, and small wings."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _ride import *

FUR = "FFC14D"
DARK = "E8902F"
CREAM = "FFF3DC"
RAINBOW = ("FF6B6B", "FF9F43", "FFE066", "6BCB77", "4DB6FF", "9B7BEA", "FF8FB1")

trunk = (
    ball(0.220, 0.410, 0.205, 14, 10)
    .shape(lambda v: Vector((v.x * (1 - 0.25 * max(0, v.y)), v.y, v.z + 0.10 * v.y * v.y)))
    .move(0, 0.10, 0.660)
)
trunk.paint(lambda v: mix(FUR, DARK, (v.z - 0.70) / 0.16)).paint(CREAM, lambda c, n: n.z < -0.4)
neck = tube([((0, -0.16, 0.720), (0.150, 0.170)), ((0, -0.34, 0.880), (0.120, 0.130))], 9).paint(FUR)

skull = ball(0.205, 0.190, 0.185, 16, 11).move(0, -0.480, 0.960).paint(FUR)
muzzle = ball(0.105, 0.085, 0.075, 12, 8).move(0, -0.650, 0.905).paint(CREAM)
nose = ball(0.036, 0.024, 0.024, 8, 5).move(0, -0.735, 0.935).paint("ink")
eye = join(
    pasted(oval(0.090, 0.985, 0.036, 0.048, 12), skull, 0.006, fine=True).paint("ink"),
    pasted(oval(0.098, 1.003, 0.013, 0.016, 7), skull, 0.014).paint("FFFFFF", glow=True),
).both()
cheek = pasted(oval(0.140, 0.920, 0.028, 0.016, 8), skull, 0.006).paint("pink").both()
ear = join(
    ball(0.062, 0.030, 0.062, 10, 7).move(0.150, -0.430, 1.130).paint(FUR),
    ball(0.036, 0.014, 0.036, 8, 5).move(0.150, -0.458, 1.130).paint("pink"),
).both()


def lock(turn, colour, inner, outer, depth):
    """One lock of the mane: out from the head, and back."""
    x, z = math.sin(turn), math.cos(turn)
    at = lambda r, y: (r * x, y, 0.950 + r * z)
    return tube(
        [
            (at(inner, depth), (0.070, 0.055)),
            (at((inner + outer) / 2, depth + 0.02), (0.078, 0.055)),
            (at(outer, depth + 0.10), 0),
        ],
        6,
        side=(z, 0, -x),
    ).paint(colour)


mane = join(
    [lock(2 * math.pi * i / 14, RAINBOW[i % 7], 0.13, 0.39, -0.40) for i in range(14)]
    + [lock(2 * math.pi * (i + 0.5) / 14, RAINBOW[(i + 3) % 7], 0.12, 0.35, -0.29) for i in range(14)]
)
head = join(join(skull, muzzle, nose, cheek, ear, mane).weigh("head"), eye.weigh("eyes"))

saddle = join(
    box(0.30, 0.34, 0.07, 0.03, 2)
    .shape(lambda v: v + Vector((0, 0, 0.4 * v.y * v.y)))
    .move(0, 0.10, 0.875)
    .paint("purple"),
    box(0.32, 0.06, 0.09, 0.025).move(0, 0.270, 0.910).paint("yellow"),
    tube(
        [
            ((0.230 * math.cos(a), 0.08, 0.665 + 0.215 * math.sin(a)), (0.035, 0.010))
            for a in [math.pi * i / 8 for i in range(16)]
        ],
        4,
        side=(0, 1, 0),
        square=1,
        closed=True,
    ).paint("yellow"),
).weigh("body")

wing = (
    join(
        [
            tube(
                [
                    ((0.180, -0.04 + 0.03 * i, 0.780), (0.050, 0.020)),
                    ((0.400 - 0.04 * i, 0.02 + 0.09 * i, 0.960 - 0.05 * i), (0.075, 0.018)),
                    ((0.620 - 0.09 * i, 0.14 + 0.13 * i, 1.040 - 0.11 * i), 0),
                ],
                6,
            ).paint(colour)
            for i, colour in enumerate(("FFFFFF", "EAF6FF", "D6ECFF"))
        ]
    )
    .both()
    .weigh("body")
)
tuft = [
    tube(
        [
            ((0, 0.74, 0.98), (0.030, 0.030)),
            ((0.07 * math.sin(a), 0.81, 1.06 + 0.07 * math.cos(a)), (0.045, 0.045)),
            ((0.10 * math.sin(a), 0.90, 1.14 + 0.10 * math.cos(a)), 0),
        ],
        5,
    ).paint(RAINBOW[i])
    for i, a in enumerate([2 * math.pi * i / 7 for i in range(7)])
]
tail = join(
    [
        tube(
            [
                ((0, 0.46, 0.740), 0.036),
                ((0, 0.60, 0.760), 0.032),
                ((0, 0.70, 0.860), 0.028),
                ((0, 0.74, 0.990), 0.028),
            ],
            7,
        ).paint(FUR)
    ]
    + tuft
).weigh("tail")

paw = lambda x, y: ball(0.074, 0.090, 0.046, 10, 6).move(x, y - 0.025, 0.046).paint(CREAM)
fore = ((0.130, -0.12, 0.58), (0.138, -0.14, 0.32), (0.138, -0.15, 0.08))
hind = ((0.135, 0.36, 0.60), (0.142, 0.40, 0.33), (0.142, 0.37, 0.08))
legs = join(
    limb("fore", fore, (0.100, 0.062, 0.052), FUR, paw(0.138, -0.15)),
    limb("hind", hind, (0.115, 0.066, 0.052), FUR, paw(0.142, 0.37)),
).both()

ride(
    "Ride3",
    [trunk.weigh("body"), neck.weigh("neck"), saddle, wing, tail, head, legs],
    skeleton(
        (0, 0.12, 0.62),
        (0, -0.18, 0.74),
        (0, -0.38, 0.92),
        (0, -0.62, 0.985),
        (0, 0.08, 0.870),
        (0, 0.46, 0.74),
        fore,
        hind,
    ),
    hops=False,
    size=1.20,
)
