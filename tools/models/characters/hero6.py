"""The sixth hero: a lanky boy in a hood and a cap turned round, his skateboard slung across his back."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "FFD2A8"
HAIR = "7A4526"
CAP = "4CCB7A"
HOODIE = "19A88F"

head, ears = skull(SKIN)
looks = face(head, "2E9E6B", HAIR, SKIN)
head.cut(lambda c, n: c.y > 0.05 and c.z > 1.05)

hair = hair_cap(HAIR, [(0, 1.30), (45, 1.22), (62, 1.11), (80, 1.05), (95, 1.10), (115, 0.97), (180, 0.92)])
hair.cut(lambda c, n: c.z > 1.27)
locks = join(
    tuft(
        [
            ((-0.02, -0.215, 1.285), (0.060, 0.032)),
            ((0.070, -0.258, 1.235), (0.058, 0.028)),
            ((0.130, -0.245, 1.160), 0),
        ],
        HAIR,
        "B4703F",
        5,
    ),
    tuft(
        [
            ((-0.07, -0.210, 1.285), (0.055, 0.032)),
            ((-0.130, -0.235, 1.225), (0.050, 0.028)),
            ((-0.150, -0.230, 1.165), 0),
        ],
        HAIR,
        "B4703F",
        5,
    ),
)
cap = lathe([(0.314, 1.215), (0.318, 1.26), (0.295, 1.34), (0.225, 1.415), (0.11, 1.455), (0, 1.462)], 16)
cap.cut(lambda c, n: n.z < -0.9).paint(CAP).paint("FFFFFF", lambda c, n: c.y < -0.12 and c.z > 1.27)
band = tube(
    [
        ((0.318 * math.cos(a), 0.318 * math.sin(a), 1.225), (0.026, 0.014))
        for a in [2 * math.pi * i / 16 for i in range(16)]
    ],
    4,
    side=(0, 0, 1),
    square=1,
    closed=True,
).paint("1E8F5A")
bill = tube(
    [
        ((0, 0.27, 1.245), (0.200, 0.016)),
        ((0, 0.37, 1.240), (0.205, 0.016)),
        ((0, 0.47, 1.215), (0.170, 0.014)),
        ((0, 0.535, 1.190), (0.085, 0.010)),
    ],
    8,
).paint("1E8F5A")
button = ball(0.035, 0.035, 0.022, 8, 4).move(0, 0, 1.465).paint("yellow")
phones = join(
    ball(0.052, 0.105, 0.115, 10, 6).move(0.318, 0.01, 1.06).paint("purple"),
    ball(0.030, 0.070, 0.080, 8, 5).move(0.352, 0.01, 1.06).paint("yellow"),
).both()
arch = tube(
    [
        ((0.340 * math.cos(a), 0.005, 1.10 + 0.400 * math.sin(a)), (0.030, 0.016))
        for a in [math.pi * i / 12 for i in range(13)]
    ],
    4,
    side=(0, 1, 0),
    square=1,
).paint("purple")
hat = join(cap, band, bill.turn(z=-24), button, phones, arch)

hoodie = torso(
    [
        (0.445, 0.130, 0.110),
        (0.430, 0.165, 0.138),
        (0.50, 0.172, 0.142),
        (0.58, 0.155, 0.128),
        (0.68, 0.158, 0.124),
        (0.76, 0.148, 0.112),
        (0.815, 0.100, 0.088),
        (0.84, 0.06, 0.06),
    ]
)
hoodie.paint(HOODIE).paint("0E7F6D", lambda c, n: c.z < 0.47)
swirl = [
    (0.060 * math.cos(a) * (1 - i / 20), 0.660 + 0.060 * math.sin(a) * (1 - i / 20))
    for i, a in ((i, 2 * math.pi * i / 9) for i in range(9))
]
badge = pasted(swirl, hoodie, 0.007).paint("FFFFFF")
hood = tube(
    [
        (
            (0.150 * math.cos(a), 0.115 * math.sin(a) + 0.035, 0.825 - 0.035 * math.sin(a)),
            0.058 + 0.020 * math.sin(a),
        )
        for a in [2 * math.pi * i / 12 for i in range(12)]
    ],
    6,
    side=(0, 0, 1),
    closed=True,
).paint("27C4A8")
cords = join(
    [
        tube(
            [((0.05, -0.125, 0.81), 0.010), ((0.055, -0.145, 0.74), 0.010), ((0.055, -0.140, 0.69), 0.014)], 4
        ).paint("FFFFFF")
    ]
).both()

# The board: its wheels look out from his back.
deck = tube(
    [
        ((0, 0.055, -0.47), (0.055, 0.012)),
        ((0, 0.020, -0.41), (0.100, 0.014)),
        ((0, 0, -0.32), (0.110, 0.015)),
        ((0, 0, 0.32), (0.110, 0.015)),
        ((0, 0.020, 0.41), (0.100, 0.014)),
        ((0, 0.055, 0.47), (0.055, 0.012)),
    ],
    8,
    square=0.5,
)
deck.paint("yellow").paint("purple", lambda c, n: abs(c.z) < 0.20)
wheel = lathe([(0.020, -0.024), (0.044, -0.020), (0.044, 0.020), (0.020, 0.024)], 8).turn(y=90)
axle = join(
    box(0.15, 0.035, 0.035).move(0, 0.035, 0).paint("ink"), wheel.move(0.085, 0.058, 0).paint("FFFFFF").both()
)
board = (
    join(deck, axle.copy().move(0, 0, 0.25), axle.move(0, 0, -0.25))
    .turn(y=42)
    .move(0, 0.205, 0.69)
    .weigh("back")
)

limbs = join(arm(HOODIE, "0E7F6D", SKIN), leg("4A5590", SKIN, "FFFFFF", "purple", "FFFFFF", 0.23)).both()

# Rides an unseen board, jumps a turn, lands low.
HELLO = [
    key(
        0.18,
        air=(0,),
        hips=(0, 0, -0.18),
        tilt=(8, -70, 0),
        arms=(20, 74, 0, 20),
        feet=(0.10, 0, 0, 0),
        tall=(-0.08,),
    ),
    key(
        0.34,
        air=(1,),
        hips=(0, 0, 0.16),
        tilt=(0, 0, 0),
        arms=(100, 70, 0, 10),
        feet=(0.06, 0.02, 0.10, 0),
        tall=(0.08,),
        scarf=(40,),
    ),
    key(0.58, hips=(0, 0, 0.30), tilt=(6, 180, 0), feet=(0.06, 0.06, 0.18, 10), scarf=(70,)),
    key(0.82, air=(1,), hips=(0, 0, 0.02), tilt=(4, 290, 0), feet=(0.10, 0, 0, 0)),
    key(0.85, air=(0,)),
    key(0.95, hips=(0, 0, -0.24), tilt=(14, 296, 0), arms=(20, 80, 0, 20), tall=(-0.12,), head=(0, 40, 0)),
    key(
        1.45,
        air=(0,),
        hips=(0, 0, -0.18),
        tilt=(8, 300, 0),
        armL=(20, 70, 0, 20),
        armR=(30, 88, 0, 30),
        tall=(0,),
        head=(0, 46, 0),
        feet=(0.10, 0, 0, 0),
    ),
    key(1.999, air=(0,), tilt=(0, 360, 0)),
]

hero(
    "Hero6",
    [join(hoodie, badge, cords).weigh(trunk), hood.weigh("chest"), board, limbs],
    [join(head, ears).weigh("head"), looks, join(hair, locks, hat).weigh("head")],
    HELLO,
    built(
        hips=(0.95, 0.95, 1.05),
        spine=(0.92, 0.94, 1.15),
        chest=(0.95, 0.95, 1.08),
        head=0.95,
        upperArm=(0.95, 0.95, 1.12),
        lowerArm=(0.95, 0.95, 1.12),
        upperLeg=(1.05, 1.05, 1.28),
        lowerLeg=(0.95, 0.95, 1.28),
        foot=1.12,
    ),
)
