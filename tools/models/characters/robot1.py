"""The first hero's robot: his colours in plates, a purple flame on its head."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _mech import *

LIGHT = colour("A968FF")
BRIGHT = colour("E3C8FF")

corners = [
    (r * math.cos(a), r * math.sin(a))
    for r, a in (((0.125, 0.040, 0.080, 0.040)[i % 4], math.pi / 2 + math.pi * i / 8) for i in range(16))
]
star = prism(corners, 0.03).turn(x=90).move(0, -0.235, 1.30).paint(LIGHT, glow=True)

head = join(
    plate(0.58, 0.50, 0.42, (0, 0, 1.79), "orange", 0.09, 0.88, 1.0),
    face_plate(),
    cylinder(0.095, 0.05, 8, 0.012).turn(y=90).move(0.262, 0.0, 1.77).paint("white").both(),
    cylinder(0.052, 0.02, 8).turn(y=90).move(0.308, 0.0, 1.77).paint(LIGHT, glow=True).both(),
    plate(0.36, 0.34, 0.08, (0, 0.03, 2.00), "white", 0.02, 0.85),
).weigh("head")


def blaze(x, y, z, size, lean):
    """A tongue of the purple flame, in facets."""
    path = [
        ((0, 0, 0), (0.11, 0.14)),
        ((0, 0.03, 0.10), (0.10, 0.12)),
        ((0, 0.10, 0.20), (0.055, 0.065)),
        ((0, 0.20, 0.27), 0),
    ]
    part = tube(path, 5, smooth=False, ends=(False, False)).paint(
        lambda v: mix(LIGHT, BRIGHT, (v.z - 0.06) / 0.18), glow=True
    )
    return part.size(size).turn(y=lean).move(x, y, z)


flame = join(blaze(0, 0.02, 2.01, 1.25, 0), blaze(0.11, 0.06, 2.00, 0.8, 18).both()).weigh("hair")

mech("Robot1", body("blue", "white", "yellow", "sand", "orange", LIGHT, star), head, eyes(LIGHT), flame)
