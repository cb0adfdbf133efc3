"""A child who waits for a parcel: a bob with a bow, dungarees, and hardly taller than the hero's belt."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "FFDDBD"
HAIR = "C8643A"
SHADE = "93421F"
SHIRT = "FFE08A"
CLOTH = "7C6BE0"

head, ears = skull(SKIN)
looks = face(head, "4FA35A", SHADE, SKIN)
head.cut(lambda c, n: c.y > 0.05 and c.z > 1.05)

hair = hair_cap(HAIR, [(0, 1.30), (45, 1.22), (62, 1.11), (80, 1.05), (95, 1.10), (115, 0.97), (180, 0.92)])
tails = join(
    ball(0.055, 0.055, 0.050, 8, 5).move(0.300, 0.10, 1.12).paint("pink"),
    tuft(
        [((0.31, 0.10, 1.11), (0.070, 0.062)), ((0.37, 0.11, 0.99), (0.082, 0.070)), ((0.36, 0.12, 0.84), 0)],
        HAIR,
        SHADE,
        7,
    ),
).both()
fringe = tuft(
    [
        ((0.02, -0.225, 1.300), (0.090, 0.034)),
        ((0.110, -0.262, 1.235), (0.080, 0.030)),
        ((0.215, -0.215, 1.150), 0),
    ],
    HAIR,
    SHADE,
    6,
).both()
bow = join(
    ball(0.105, 0.045, 0.075, 9, 5).turn(y=22).move(0.095, 0.02, 1.405),
    ball(0.105, 0.045, 0.075, 9, 5).turn(y=-22).move(-0.095, 0.02, 1.405),
    ball(0.042, 0.050, 0.045, 8, 5).move(0, 0.02, 1.392),
).paint("pink")

shirt = torso(
    [
        (0.440, 0.130, 0.110),
        (0.430, 0.172, 0.146),
        (0.51, 0.182, 0.152),
        (0.60, 0.166, 0.138),
        (0.68, 0.150, 0.120),
        (0.76, 0.138, 0.106),
        (0.815, 0.095, 0.084),
        (0.84, 0.06, 0.06),
    ]
)
shirt.paint(SHIRT).paint(CLOTH, lambda c, n: c.z < 0.62 or (c.z < 0.74 and abs(c.x) < 0.085 and c.y < 0))
button = ball(0.022, 0.012, 0.022, 7, 4).move(0.062, -0.135, 0.715).paint("FFFFFF").both()

hero(
    "Child",
    [
        join(shirt, button).weigh(trunk),
        join(arm(SHIRT, SHIRT, SKIN, SKIN), leg(CLOTH, SKIN, "FFFFFF", "pink", "FFFFFF", 0.30)).both(),
    ],
    [join(head, ears).weigh("head"), looks, join(hair, fringe, bow, tails).weigh("head")],
    [key(0.3, armR=(150, 24, 0, 10), tall=(0.05,)), key(0.8, armR=(150, 10, 0, 30), tall=(0,))],
    built(upperLeg=(1, 1, 0.7), lowerLeg=(1, 1, 0.7), upperArm=(1, 1, 0.85)),
)
