"""The sixth hero's robot: tall and thin, a rotor on its head and wind turbines in its shoulders."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _mech import *

LIGHT = colour("7DF5E4")
GREEN = "27C48F"

head = join(
    plate(0.50, 0.46, 0.42, (0, 0, 1.79), GREEN, 0.14, 0.80, 1.0),
    face_plate(),
    plate(0.40, 0.22, 0.045, (0, 0.30, 1.90), "1E8F5A", 0.02, 1, 0.9),  # the cap's peak
    lathe([(0.06, -0.045), (0.115, -0.030), (0.115, 0.030), (0.05, 0.050), (0, 0.05)], 10)
    .turn(y=90)
    .move(0.255, 0, 1.76)
    .paint("purple")
    .both(),
    cylinder(0.045, 0.20, 8).move(0, 0, 1.99).paint("ink"),
    cylinder(0.14, 0.08, 8).move(0, 0, 1.53).paint("ink"),
).weigh("head")


def blade(angle):
    part = tube(
        [
            ((0.03, 0, 0), (0.035, 0.016)),
            ((0.20, 0, 0), (0.075, 0.014)),
            ((0.46, 0, 0), (0.085, 0.012)),
            ((0.54, 0, 0), (0.04, 0.010)),
        ],
        4,
        side=(0, 0.94, 0.34),
        square=0.8,
    )
    return part.flat().paint("yellow").paint("white", lambda c, n: c.x > 0.40).turn(z=angle)


rotor = (
    join([blade(120 * i) for i in range(3)] + [ball(0.075, 0.075, 0.055, 10, 6).paint("purple")])
    .move(0, 0, 2.20)
    .weigh("rotor")
)
swirl = tube(
    [
        ((0.10 * math.cos(a) * (1 - a / 9), 0, 0.10 * math.sin(a) * (1 - a / 9)), 0.016)
        for a in [0.7 * i for i in range(11)]
    ],
    5,
)
swirl = swirl.move(0, -0.255, 1.31).paint(LIGHT, glow=True)

mech(
    "Robot6",
    body(GREEN, "white", "purple", "4A5590", "purple", LIGHT, swirl),
    head,
    eyes(LIGHT, "oval"),
    rotor,
    build_=built(
        hips=(0.88, 0.92, 1.0),
        spine=(0.85, 0.9, 1.1),
        chest=(0.88, 0.92, 1.05),
        head=0.94,
        upperArm=(0.88, 0.90, 1.12),
        lowerArm=(0.90, 0.90, 1.15),
        upperLeg=(0.88, 0.90, 1.22),
        lowerLeg=(0.90, 0.90, 1.15),
        foot=0.95,
    ),
)
