"""The second hero's robot: round as a flower, with two domes for ears and petals for a skirt."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _mech import *

LIGHT = colour("FFD34D")
PINK = "FF7FAE"

dome = ball(0.27, 0.25, 0.235, 14, 9).move(0, 0, 1.80)
dome.paint(PINK).paint("white", lambda c, n: c.z < 1.66)
mask = prism(oval(0, 0, 0.215, 0.135, 14), 0.03, 0.01).turn(x=90).move(0, -0.225, 1.775).paint("ink")
puff = join(
    ball(0.165, 0.15, 0.165, 12, 8).move(0.270, 0.02, 2.005).paint("yellow"),
    cylinder(0.075, 0.05, 8).turn(y=42).move(0.155, 0.02, 1.905).paint("white"),
    lamp(0.060, (0.270, -0.120, 2.005), colour("FFF3B8"), "white"),
)
head = join(dome, mask, puff.both(), cylinder(0.14, 0.08, 8).move(0, 0, 1.53).paint("ink")).weigh("head")


def petal(angle):
    part = tube(
        [
            ((0, 0, 0), (0.05, 0.03)),
            ((0, -0.12, -0.07), (0.12, 0.03)),
            ((0, -0.20, -0.19), (0.10, 0.025)),
            ((0, -0.22, -0.27), 0),
        ],
        6,
    )
    return part.turn(z=angle).move(0, 0, 0.96)


skirt = (
    join([petal(60 * i + 30).paint("yellow" if i % 2 else "white") for i in range(6)])
    .size(1.1, 1.0, 1)
    .weigh("hips")
)
sun = join(
    [prism([(-0.022, 0.07), (0.022, 0.07), (0, 0.125)], 0.02).turn(z=45 * i) for i in range(8)]
    + [cylinder(0.062, 0.03, 10)]
)
sun = sun.turn(x=90).move(0, -0.240, 1.31).paint(LIGHT, glow=True)

mech(
    "Robot2",
    body(PINK, "white", "2BB7C9", "2BB7C9", PINK, LIGHT, sun),
    head,
    eyes(LIGHT, "drop"),
    skirt,
    build_=built(
        chest=(0.94, 0.95, 0.96), hand=0.9, lowerArm=(1.06, 1.06, 1), lowerLeg=(1.10, 1.10, 1), head=1.06
    ),
)
