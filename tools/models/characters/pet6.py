"""A small round bird of fire with a flame for a crest."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

RED = "F4502F"
GOLD = "FFC93C"

trunk = (
    ball(0.170, 0.170, 0.165, 16, 11)
    .shape(lambda v: Vector((v.x, v.y * (1.10 if v.y > 0 else 1), v.z)))
    .move(0, 0, 0.225)
)
trunk.paint(lambda v: mix("FF8A3D", RED, (v.z - 0.20) / 0.15)).paint(
    "FFE3A8", lambda c, n: c.z < 0.205 and c.y < 0.05
)
looks = face(trunk, 0.078, 0.262, 1.05, muzzle=0, bone="body")
beak = tube(
    [((0, -0.150, 0.222), (0.036, 0.026)), ((0, -0.195, 0.215), (0.024, 0.018)), ((0, -0.232, 0.200), 0)], 6
).paint(GOLD)


def flame(points, root=RED, tip="FFF0A0"):
    part = tube(points, 6, ends=(False, False))
    a, length = Vector(points[0][0]), (Vector(points[-1][0]) - Vector(points[0][0])).length
    return part.paint(lambda v: mix(root, tip, (v - a).length / length), glow=True)


crest = join(
    flame(
        [
            ((0, 0.0, 0.36), (0.055, 0.065)),
            ((0, 0.02, 0.44), (0.050, 0.055)),
            ((0.01, 0.07, 0.52), (0.026, 0.030)),
            ((0.03, 0.13, 0.58), 0),
        ],
        "FF7A2E",
    ),
    *[
        flame(
            [
                ((s * 0.05, 0.03, 0.35), (0.035, 0.045)),
                ((s * 0.085, 0.06, 0.41), (0.028, 0.034)),
                ((s * 0.11, 0.12, 0.46), 0),
            ],
            "FF7A2E",
        )
        for s in (1, -1)
    ],
)
tail = join(
    [
        flame(
            [
                ((x * 0.3, 0.13, 0.22), (0.040, 0.018)),
                ((x, 0.25, 0.25 - abs(x) * 0.3), (0.050, 0.016)),
                ((x * 1.7, 0.40, 0.30 - abs(x) * 0.6), (0.036, 0.012)),
                ((x * 2.2, 0.52, 0.37 - abs(x)), 0),
            ]
        )
        for x in (0, 0.07, -0.07)
    ]
)
wing = join(
    [
        flame(
            [
                ((0.145, 0.0, 0.25), (0.050, 0.016)),
                ((0.24, 0.03 + d, 0.255 - d * 0.3), (0.055, 0.014)),
                ((0.37 - d, 0.09 + 1.6 * d, 0.26 - d * 0.6), 0),
            ],
            RED,
            GOLD,
        )
        for d in (0, 0.06, 0.12)
    ]
)
foot = join(
    [
        tube(
            [
                ((0.055, -0.01, 0.075), 0.012),
                ((0.055, -0.02, 0.045), 0.010),
                ((0.055 + x, -0.055, 0.035), 0.006),
            ],
            4,
        )
        for x in (-0.02, 0.02)
    ]
).paint(GOLD)

bones = skeleton(
    body=(0, 0, 0.22),
    head=None,
    eyes=(0, -0.13, 0.262),
    ear=None,
    tail1=(0, 0.15, 0.22),
    tail2=(0, 0.28, 0.25),
    fore=None,
    hind=(0.055, -0.01, 0.09),
    wing=(0.14, 0.0, 0.25),
)
pet(
    "Pet6",
    join(trunk, beak, crest).weigh("body"),
    looks,
    tail.weigh(tail_weights),
    join(wing.weigh("wingL"), foot.weigh("hindL")).both(),
    bones=bones,
    crown=(0, -0.03, 0.40),
    legs=14,
    wings=52,
    tail=10,
    bob=0.028,
)
