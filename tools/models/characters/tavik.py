"""Who guides the flights: a stout old captain with a curled moustache, a peaked cap and a headset."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "F6C9A0"
GREY = "E9EDF5"
SHADE = "A9B4CC"
COAT = "2B3A78"
GOLD = "FFC93C"

head, ears = skull(SKIN)
looks = face(head, "3D7FD0", SHADE, SKIN)
nose = ball(0.052, 0.050, 0.046, 9, 6).move(0, -0.290, 1.005).paint("F3A982")
moustache = tuft(
    [
        ((-0.012, -0.292, 0.960), (0.040, 0.034)),
        ((0.075, -0.300, 0.945), (0.046, 0.036)),
        ((0.165, -0.270, 0.935), (0.036, 0.028)),
        ((0.235, -0.225, 0.965), (0.022, 0.018)),
        ((0.250, -0.215, 1.010), 0),
    ],
    GREY,
    SHADE,
    7,
    0.6,
).both()
hair = hair_cap(GREY, [(0, 1.30), (50, 1.26), (70, 1.12), (85, 1.00), (110, 0.97), (180, 0.92)])

# A white cap with a shining peak, worn a little askew.
crown = lathe([(0.285, 1.215), (0.290, 1.265), (0.355, 1.330), (0.350, 1.365), (0.18, 1.395), (0, 1.400)], 18)
crown.cut(lambda c, n: n.z < -0.9).paint("FFF8EC").paint(COAT, lambda c, n: c.z < 1.266)
peak = lathe([(0.285, 1.222), (0.375, 1.196), (0.375, 1.210), (0.285, 1.240)], 18)
peak.cut(lambda c, n: c.y > -0.13 or (abs(n.z) > 0.95 and math.hypot(c.x, c.y) < 0.1)).paint("ink")
badge = join(
    ball(0.042, 0.014, 0.042, 10, 5).move(0, -0.338, 1.305).paint(GOLD),
    ball(0.020, 0.012, 0.020, 7, 4).move(0, -0.352, 1.305).paint("F2545B"),
)
cap = join(crown, peak, badge).turn(x=4, y=-5).move(0.02, 0.085, 0.0)

cups = join(
    lathe([(0.078, -0.03), (0.085, 0), (0.060, 0.035), (0, 0.04)], 10).turn(y=90).move(0.300, 0.0, 1.06).paint("FF6B6B"),
).both()
microphone = join(
    tube([((0.320, -0.03, 1.02), 0.010), ((0.300, -0.17, 0.955), 0.010), ((0.190, -0.290, 0.900), 0.010)], 5).paint("ink"),
    ball(0.028, 0.028, 0.028, 7, 5).move(0.180, -0.298, 0.897).paint("FF6B6B"),
)

coat = torso(
    [
        (0.415, 0.120, 0.105),
        (0.40, 0.180, 0.155),
        (0.48, 0.188, 0.172),
        (0.58, 0.186, 0.172),
        (0.68, 0.168, 0.142),
        (0.76, 0.148, 0.112),
        (0.815, 0.100, 0.088),
        (0.84, 0.06, 0.06),
    ]
)
coat.paint(COAT).paint("FFF8EC", lambda c, n: c.z > 0.70 and abs(c.x) < 0.05 and c.y < 0)
buttons = join(
    [ball(0.017, 0.010, 0.017, 7, 4).move(0.060, y, z).paint(GOLD).both() for y, z in ((-0.172, 0.60), (-0.174, 0.53), (-0.165, 0.46))]
)
tie = tuft([((0, -0.112, 0.795), 0.016), ((0, -0.138, 0.745), 0.024), ((0, -0.160, 0.685), 0)], "F2545B", "F2545B", 5)
boards = box(0.10, 0.085, 0.022, 0.008).turn(y=18).move(0.150, 0.0, 0.805).paint(GOLD).both()
body = join(join(coat, buttons, tie).weigh(trunk), boards.weigh("chest"))

limbs = join(arm(COAT, GOLD, "FFF8EC"), leg("F7E7C6", "F7E7C6", "ink", "3A2E2A", "ink", 0.22)).both()

# Salutes, and points at the map behind him.
HELLO = [
    key(0.25, hips=(0, 0, 0.0), armR=(120, 62, 0, 128), armL=(0, 6, 0, 8), tall=(0.05,), head=(-4, 0, 0)),
    key(0.70, armR=(120, 62, 0, 128), tall=(0.02,)),
    key(1.00, tilt=(0, 22, 0), body=(-4, 14, 0), head=(-10, 26, 0), armR=(104, 60, 0, 4), armL=(-8, 42, 45, 95)),
    key(1.60, tilt=(0, 22, 0), armR=(112, 60, 0, 8), head=(0, -14, 6), armL=(-8, 42, 45, 95), blink=(0,)),
    key(1.72, blink=(1,)),
    key(1.82, blink=(0,)),
]

hero(
    "Tavik",
    [body, limbs],
    [join(head, ears).weigh("head"), looks, join(nose, moustache, hair, cap, cups, microphone).weigh("head")],
    HELLO,
    built(
        hips=(1.22, 1.2, 0.95),
        spine=(1.3, 1.3, 1),
        chest=(1.16, 1.12, 1),
        upperArm=(1.2, 1.2, 0.95),
        lowerArm=(1.2, 1.2, 0.95),
        upperLeg=(1.15, 1.15, 0.82),
        lowerLeg=(1.15, 1.15, 0.82),
        foot=(1.15, 1.1, 1),
    ),
)
