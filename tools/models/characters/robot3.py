"""The third hero's robot: a digger as broad as a door, with a drill and a shovel for hands."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _mech import *

LIGHT = colour("9CF27A")
STONE = "7E8AA3"

head = join(
    plate(0.60, 0.50, 0.30, (0, 0, 1.735), STONE, 0.07, 0.95, 1.0),
    face_plate(),
    lathe([(0.335, 1.86), (0.340, 1.89), (0.300, 1.90), (0.285, 1.97), (0.20, 2.045), (0, 2.065)], 12).paint(
        "yellow"
    ),
    plate(0.10, 0.58, 0.08, (0, 0, 2.03), "F2A81D", 0.02, 0.6),
    lamp(0.070, (0, -0.290, 1.955), colour("FFF3B8"), "ink"),
    plate(0.42, 0.07, 0.09, (0, -0.245, 1.60), "brown", 0.02, 1.0, 0.7),  # its beard
    cylinder(0.14, 0.08, 8).move(0, 0, 1.53).paint("ink"),
).weigh("head")

spiral = join(
    [
        lathe(
            [
                (0.150 - 0.042 * i, -0.09 * i),
                (0.150 - 0.042 * i, -0.09 * i - 0.03),
                (0.115 - 0.040 * i, -0.09 * i - 0.09),
            ],
            8,
            smooth=False,
        )
        for i in range(3)
    ]
)
drill = join(
    spiral.paint("E6ECF5").paint("A9B4C8", lambda c, n: n.z < -0.3), cylinder(0.13, 0.05, 8).paint("yellow")
)
drill = drill.move(-0.52, -0.02, 0.655).weigh("handR")
shovel = join(
    plate(0.30, 0.05, 0.26, (0.52, -0.05, 0.58), "yellow", 0.015, 1.0, 0.9),
    *[
        prism([(-0.03, 0), (0.03, 0), (0, -0.07)], 0.04)
        .turn(x=90)
        .move(0.52 + x, -0.03, 0.455)
        .paint("white")
        for x in (-0.10, 0, 0.10)
    ],
).weigh("handL")
stacks = join(
    cylinder(0.055, 0.30, 8).paint("ink"), cylinder(0.070, 0.05, 8).move(0, 0, 0.28).paint("yellow")
)
stacks = stacks.move(0.255, 0.10, 1.54).both().weigh("chest")
mountain = (
    prism([(-0.13, -0.06), (0.13, -0.06), (0.05, 0.06), (0.02, 0.02), (-0.04, 0.10)], 0.025)
    .turn(x=90)
    .move(0, -0.24, 1.29)
)

mech(
    "Robot3",
    body(STONE, "yellow", "5FA34A", "5FA34A", "5B6478", LIGHT, mountain.paint(LIGHT, glow=True)),
    head,
    eyes(LIGHT, "wide"),
    drill,
    shovel,
    stacks,
    build_=built(
        hips=(1.20, 1.15, 0.95),
        spine=(1.25, 1.1, 1),
        chest=(1.28, 1.12, 1.0),
        upperArm=(1.22, 1.20, 1),
        lowerArm=(1.25, 1.25, 1),
        hand=1.28,
        upperLeg=(1.15, 1.15, 0.80),
        lowerLeg=(1.20, 1.20, 0.85),
        foot=(1.22, 1.15, 1.1),
    ),
)
