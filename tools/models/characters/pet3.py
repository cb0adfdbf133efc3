"""A cat with a great golden bell, its tail curled like a question mark."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

FUR = "9B86F0"
DARK = "6A55C4"

skull = (
    ball(0.160, 0.145, 0.135, 14, 10)
    .shape(lambda v: Vector((v.x * (1.10 if v.z < 0 else 1), v.y, v.z)))
    .move(0, -0.10, 0.375)
)
skull.paint(FUR).paint(DARK, lambda c, n: c.z > 0.455 and abs(abs(c.x) - 0.045) < 0.020)
looks = face(skull, 0.070, 0.378, 1.0, "FFD34D", muzzle=0.062)
nose = ball(0.012, 0.010, 0.009, 6, 4).move(0, -0.246, 0.340).paint("pink")
whiskers = join(
    [
        tube([((0.100, -0.205, z), 0.0035), ((0.215, -0.190, z + d), 0.002)], 3).paint("white")
        for z, d in ((0.345, 0.012), (0.328, -0.012))
    ]
).both()
ear = tube(
    [
        ((0.092, -0.09, 0.465), (0.055, 0.026)),
        ((0.118, -0.085, 0.525), (0.034, 0.018)),
        ((0.135, -0.08, 0.580), 0),
    ],
    6,
).paint(FUR)
inner = tube([((0.096, -0.112, 0.470), (0.030, 0.008)), ((0.122, -0.102, 0.545), 0)], 5).paint("pink")
head = join(join(skull, nose, whiskers).weigh("head"), looks, join(ear, inner).weigh("earL").both())

trunk = (
    ball(0.085, 0.150, 0.085, 12, 8).move(0, 0.055, 0.205).paint(FUR).paint("white", lambda c, n: c.y < -0.06)
)
collar = tube(
    [
        ((0.078 * math.cos(a), -0.060 + 0.050 * math.sin(a), 0.262 + 0.030 * math.sin(a)), 0.014)
        for a in [math.pi * i / 7 for i in range(14)]
    ],
    5,
    side=(0, 0, 1),
    closed=True,
).paint("pink")
bell = (
    join(
        lathe([(0.060, -0.055), (0.068, -0.040), (0.050, 0.010), (0.030, 0.040), (0, 0.048)], 10).paint(
            "yellow"
        ),
        ball(0.020, 0.020, 0.020, 7, 5).move(0, 0, -0.058).paint("B5781E"),
    )
    .size(0.95)
    .move(0, -0.150, 0.190)
)
tail = tube(
    [
        ((0, 0.19, 0.23), 0.026),
        ((0, 0.27, 0.27), 0.026),
        ((0, 0.32, 0.37), 0.026),
        ((0, 0.29, 0.47), 0.026),
        ((0, 0.33, 0.56), 0.028),
        ((0, 0.42, 0.58), 0.028),
        ((0, 0.47, 0.52), 0.016),
    ],
    7,
)
tail.paint(FUR).paint(DARK, lambda c, n: int(c.z * 14) % 2 == 0 and c.z > 0.3 or c.y > 0.4)
legs = join(
    leg((0.058, -0.05, 0.14), FUR, "white", 0.032).weigh("foreL"),
    leg((0.060, 0.13, 0.14), FUR, "white", 0.034).weigh("hindL"),
).both()

pet(
    "Pet3",
    head,
    join(trunk, collar, bell).weigh("body"),
    tail.weigh(tail_weights),
    legs,
    crown=(0, -0.09, 0.515),
    tail=12,
)
