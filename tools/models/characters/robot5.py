"""The fifth hero's robot: lean and low, with a spoiler, pipes and a tongue of fire."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _mech import *

LIGHT = colour("FFC23D")
RED = "F0453A"

wedge = plate(0.54, 0.52, 0.40, (0, 0, 1.78), RED, 0.08, 0.70, 1.0)
head = join(
    wedge,
    plate(0.12, 0.48, 0.41, (0, 0.04, 1.785), "yellow", 0.05, 0.9, 1.0),
    face_plate(),
    cylinder(0.14, 0.08, 8).move(0, 0, 1.53).paint("ink"),
).weigh("head")
fin = prism([(-0.16, 0), (0.20, 0), (0.40, 0.20), (0.22, 0.15)], 0.035, 0.008).turn(x=90, z=90)
fins = fin.move(0.262, 0.0, 1.80).paint("white").both().weigh("head")
fire = tube(
    [
        ((0, 0.02, 1.95), (0.085, 0.15)),
        ((0, 0.08, 2.08), (0.080, 0.14)),
        ((0, 0.20, 2.19), (0.050, 0.085)),
        ((0, 0.38, 2.24), 0),
    ],
    6,
    smooth=False,
)
fire = fire.paint(lambda v: mix("FF7A2E", "FFF0A0", (v.z - 1.95) / 0.26), glow=True).weigh("hair")
spoiler = join(
    tube(
        [
            ((-0.60, 0.30, 1.68), (0.12, 0.022)),
            ((0, 0.28, 1.64), (0.13, 0.026)),
            ((0.60, 0.30, 1.68), (0.12, 0.022)),
        ],
        4,
        side=(0, 0.75, 0.66),
        square=1,
    )
    .flat()
    .paint("yellow"),
    join(
        plate(0.035, 0.28, 0.24, (0.60, 0.30, 1.68), RED, 0.012),
        plate(0.04, 0.14, 0.18, (0.20, 0.23, 1.53), "white", 0.01),
    ).both(),
).weigh("chest")
pipe = (
    lathe([(0.040, 0), (0.060, 0), (0.050, 0.26), (0.03, 0.29), (0, 0.29)], 8)
    .paint("E6ECF5")
    .paint(LIGHT, lambda c, n: n.z < -0.5, glow=True)
)
pipes = (
    join(pipe.copy().turn(x=20).move(0.245, 0.27, 0.86), pipe.turn(x=20).move(0.345, 0.25, 0.90))
    .both()
    .weigh("chest")
)
bolt = (
    prism([(0.02, 0.13), (-0.07, -0.02), (-0.01, -0.02), (-0.03, -0.13), (0.07, 0.03), (0.01, 0.03)], 0.025)
    .turn(x=90)
    .move(0, -0.24, 1.30)
)

mech(
    "Robot5",
    body(RED, "white", "39406B", "39406B", RED, LIGHT, bolt.paint(LIGHT, glow=True)),
    head,
    eyes(LIGHT, "keen"),
    fins,
    fire,
    spoiler,
    pipes,
    build_=built(
        hips=(0.86, 0.9, 1),
        spine=(0.86, 0.9, 1),
        chest=(0.95, 0.95, 0.96),
        upperLeg=(0.92, 0.95, 1.10),
        lowerLeg=(0.95, 0.95, 1.05),
    ),
)
