"""A snow bear, all round, with a blue scarf."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

FUR = "F7FBFF"
SHADE = "C9DDF2"
SCARF = "3FA9F5"

skull = ball(0.175, 0.155, 0.150, 14, 10).move(0, -0.10, 0.400).paint(FUR)
muzzle = ball(0.068, 0.055, 0.050, 10, 7).move(0, -0.235, 0.365).paint("FFFFFF")
looks = face(skull, 0.080, 0.415, 0.9, muzzle=0.0)
nose = ball(0.026, 0.018, 0.018, 8, 5).move(0, -0.288, 0.388).paint("ink")
mouth = smile(muzzle, 0.345, 0.75)
ear = join(
    ball(0.060, 0.034, 0.060, 9, 6).paint(FUR),
    ball(0.036, 0.014, 0.036, 8, 5).move(0, -0.028, 0).paint(SHADE),
).move(0.135, -0.06, 0.525)
head = join(join(skull, muzzle, nose, mouth).weigh("head"), looks, ear.weigh("earL").both())

trunk = (
    ball(0.165, 0.195, 0.150, 14, 9)
    .move(0, 0.075, 0.225)
    .paint(lambda v: mix(SHADE, FUR, (v.z - 0.08) / 0.12))
)
stub = ball(0.042, 0.042, 0.042, 8, 5).move(0, 0.275, 0.265).paint(FUR).weigh("tail1")
scarf = tube(
    [
        ((0.135 * math.cos(a), -0.045 + 0.110 * math.sin(a), 0.292 + 0.030 * math.sin(a)), 0.036)
        for a in [math.pi * i / 7 for i in range(14)]
    ],
    6,
    side=(0, 0, 1),
    closed=True,
).paint(SCARF)
ends = join(
    [
        tube(
            [
                ((0.105, 0.03, 0.315), (0.034, 0.014)),
                ((0.135 + x, 0.13, 0.330 + z), (0.040, 0.012)),
                ((0.150 + 2 * x, 0.25, 0.345 + 2 * z), (0.042, 0.012)),
            ],
            4,
            square=1,
        )
        .flat()
        .paint(SCARF)
        .paint("white", lambda c, n: c.y > 0.2)
        for x, z in ((0, 0), (0.03, 0.035))
    ]
)
legs = join(
    leg((0.095, -0.04, 0.13), FUR, SHADE, 0.055).weigh("foreL"),
    leg((0.100, 0.17, 0.13), FUR, SHADE, 0.058).weigh("hindL"),
).both()

bones = skeleton(
    head=(0, -0.06, 0.30),
    eyes=(0, -0.24, 0.415),
    ear=(0.135, -0.06, 0.48),
    tail1=(0, 0.26, 0.26),
    tail2=None,
    fore=(0.095, -0.04, 0.13),
    hind=(0.100, 0.17, 0.13),
    wing=None,
)
pet(
    "Pet7",
    head,
    join(trunk, scarf, ends).weigh("body"),
    stub,
    legs,
    bones=bones,
    crown=(0, -0.09, 0.555),
    legs=30,
    bob=0.020,
)
