"""The fourth hero's robot: ice on its shoulders and crown, skis under its feet."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _mech import *

LIGHT = colour("BDF3FF")
BLUE = "3FA9F5"


def crystal(x, y, z, size, lean=0, bow=0):
    part = lathe([(0.045, 0), (0.085, 0.07), (0.060, 0.25), (0, 0.36)], 5, smooth=False)
    part.paint(lambda v: mix("6FD0FF", "FFFFFF", v.z / 0.36), glow=True)
    return part.size(size).turn(x=bow, y=lean).move(x, y, z)


head = join(
    plate(0.56, 0.48, 0.40, (0, 0, 1.78), BLUE, 0.12, 0.86, 1.0),
    face_plate(),
    plate(0.62, 0.54, 0.10, (0, 0, 1.935), "white", 0.045),
    cylinder(0.085, 0.06, 8, 0.012).turn(y=90).move(0.255, 0, 1.75).paint("white").both(),
    cylinder(0.14, 0.08, 8).move(0, 0, 1.53).paint("ink"),
).weigh("head")
crown = join(
    crystal(0, 0, 1.98, 1.1),
    *[crystal(s * 0.13, 0, 1.97, 0.85, s * 24) for s in (1, -1)],
    *[crystal(s * 0.22, 0, 1.95, 0.6, s * 48) for s in (1, -1)]
)
shoulders = (
    join(
        crystal(0.46, 0.02, 1.53, 0.95, 16),
        crystal(0.56, 0.02, 1.52, 0.7, 42),
        crystal(0.40, 0.10, 1.53, 0.6, -4, -20),
    )
    .weigh("upperArmL")
    .both()
)
ski = tube(
    [
        ((0.215, 0.48, 0.020), (0.11, 0.016)),
        ((0.215, -0.45, 0.020), (0.12, 0.018)),
        ((0.215, -0.62, 0.060), (0.10, 0.016)),
        ((0.215, -0.73, 0.150), (0.035, 0.012)),
    ],
    4,
    square=1,
)
ski = ski.flat().paint("purple").paint("yellow", lambda c, n: c.y < -0.5).weigh("footL").both()
flake = join(
    [box(0.022, 0.21, 0.02).turn(z=60 * i) for i in range(3)]
    + [box(0.07, 0.018, 0.02).move(0, 0.07, 0).turn(z=60 * i) for i in range(6)]
)
flake = flake.turn(x=90).move(0, -0.250, 1.30).paint(BLUE)

mech(
    "Robot4",
    body(BLUE, "white", "1F4E9E", "white", "white", LIGHT, flake),
    head,
    eyes(LIGHT, "round"),
    crown.weigh("hair"),
    shoulders,
    ski,
    build_=built(chest=(0.97, 0.97, 1), upperLeg=(0.95, 0.95, 1.04), lowerLeg=(1, 1, 1.02)),
)
