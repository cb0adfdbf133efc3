"""The third hero: a broad mountaineer with a beard, a lamp on his helmet and a bedroll across a huge pack."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "EBAE7E"
BEARD = "7A4A2C"
LIGHT = "A86F42"
COAT = "5FA34A"

head, ears = skull(SKIN)
looks = face(head, "7A4A1E", BEARD, SKIN)


def bushy(v):
    """Fuller at the jaw, with a soft point."""
    low = max(0, -v.z / 0.2)
    return Vector((v.x * (1 + 0.08 * math.sin(math.pi * low)), v.y, v.z * 1.15)) + Vector((0, -0.03, 0.955))


beard = ball(0.285, 0.275, 0.200, 14, 8).shape(bushy)
beard.cut(lambda c, n: c.z > 1.005 - 0.5 * max(0, 0.16 - abs(c.x)) * (c.y < 0) or c.y > 0.12)
beard.paint(lambda v: mix(LIGHT, BEARD, (0.98 - v.z) / 0.2))
moustache = tuft(
    [
        ((-0.01, -0.285, 0.978), (0.036, 0.030)),
        ((0.06, -0.290, 0.972), (0.036, 0.030)),
        ((0.125, -0.265, 0.955), (0.024, 0.020)),
        ((0.175, -0.235, 0.970), 0),
    ],
    LIGHT,
    BEARD,
    6,
).both()
mouth = [(-0.045, 0.925), (-0.030, 0.905), (0, 0.898), (0.030, 0.905), (0.045, 0.925), (0, 0.920)]
smile = pasted(mouth, beard, 0.006).paint("FFF8EC")
head.cut(lambda c, n: c.z > 1.20 or (c.z < 0.93 and c.y < 0.05))
head.paint(BEARD, lambda c, n: c.y > 0.06 and c.z > 0.93)

# A helmet with a lamp, a ridge and a brim all round.
dome = lathe([(0.318, 1.155), (0.322, 1.20), (0.300, 1.28), (0.235, 1.365), (0.12, 1.415), (0, 1.425)], 16)
dome.cut(lambda c, n: n.z < -0.9)
brim = lathe([(0.300, 1.165), (0.385, 1.150), (0.390, 1.170), (0.312, 1.200)], 16)
brim.cut(lambda c, n: abs(n.z) > 0.95 and math.hypot(c.x, c.y) < 0.1)
ridge = tube(
    [
        ((0, 0.325 * math.sin(a), 1.20 + 0.238 * math.cos(a)), (0.040, 0.022))
        for a in [-1.35 + 0.3 * i for i in range(10)]
    ],
    4,
    square=1,
)
lamp = lathe([(0.075, 0), (0.080, 0.045), (0.062, 0.055), (0.055, 0.045), (0, 0.048)], 12)
lamp.cut(lambda c, n: n.z < -0.9).paint("ink").paint(
    "FFF3B8", lambda c, n: math.hypot(c.x, c.y) < 0.05, glow=True
)
lamp.turn(x=78).move(0, -0.325, 1.275)
helmet = join(dome.paint("yellow"), brim.paint("F2A81D"), ridge.paint("F2A81D"), lamp)

coat = torso(
    [
        (0.435, 0.125, 0.105),
        (0.42, 0.170, 0.140),
        (0.48, 0.168, 0.140),
        (0.58, 0.158, 0.132),
        (0.68, 0.162, 0.128),
        (0.76, 0.150, 0.112),
        (0.815, 0.100, 0.088),
        (0.84, 0.06, 0.06),
    ]
)
coat.paint(COAT)
belt = tube(
    [
        ((0, 0, 0.520), (0.170, 0.142)),
        ((0, 0, 0.524), (0.178, 0.150)),
        ((0, 0, 0.560), (0.176, 0.148)),
        ((0, 0, 0.564), (0.165, 0.138)),
    ],
    12,
    square=0.18,
    ends=(False, False),
).paint("brown")
buckle = box(0.065, 0.02, 0.055, 0.01).move(0, -0.152, 0.542).paint("yellow")
straps = (
    tube(
        [
            ((0.10, 0.08, 0.845), 0.020),
            ((0.105, -0.03, 0.845), 0.022),
            ((0.105, -0.125, 0.76), 0.022),
            ((0.110, -0.138, 0.64), 0.022),
            ((0.145, -0.08, 0.575), 0.020),
        ],
        5,
    )
    .paint("brown")
    .both()
)
body = join(join(coat, belt, straps).weigh(trunk), buckle.weigh("hips"))

# The pack: a bag with a pocket and a bedroll wider than his shoulders.
bag = box(0.36, 0.20, 0.40, 0.055, 2).shape(lambda v: Vector((v.x * (1 - 0.15 * v.z), v.y, v.z)))
bag = bag.move(0, 0.235, 0.70).paint("D98E4A").paint("B56F35", lambda c, n: c.z > 0.86)
pocket = box(0.24, 0.08, 0.17, 0.03).move(0, 0.345, 0.62).paint("B56F35")
flap = box(0.25, 0.09, 0.045, 0.015).move(0, 0.345, 0.70).paint("yellow")
roll = lathe(
    [(0.03, -0.335), (0.092, -0.325), (0.100, -0.30), (0.100, 0.30), (0.092, 0.325), (0.03, 0.335)], 10
)
roll.paint("purple").paint("C9BBFF", lambda c, n: abs(c.z) > 0.31)
roll.turn(y=90).move(0, 0.245, 0.985)
bands_ = (
    join(
        [
            lathe([(0.090, -0.022), (0.108, -0.020), (0.108, 0.020), (0.090, 0.022)], 10)
            .turn(y=90)
            .move(x, 0.245, 0.985)
            for x in (-0.15, 0.15)
        ]
    )
    .cut(lambda c, n: abs(n.x) > 0.95)
    .paint("yellow")
)
pack = join(bag, pocket, flap, roll, bands_).weigh("back")

limbs = join(
    arm(COAT, "brown", "F7DFA3", puff=1.1), leg("8A5A3A", "8A5A3A", "yellow", "5B3A29", "yellow", 0.25)
).both()

# Thumps his chest and flexes both arms.
HELLO = [
    key(0.18, hips=(0, 0, -0.06), tilt=(4, 0, 0), armR=(60, 0, 50, 120), armL=(10, 30, 0, 50)),
    key(0.30, tall=(-0.05,), armR=(48, 0, 60, 125)),
    key(0.42, armL=(60, 0, 50, 120), armR=(20, 30, 0, 60)),
    key(0.54, tall=(-0.05,), armL=(48, 0, 60, 125)),
    key(
        0.85,
        hips=(0, 0, -0.10),
        tilt=(-4, 0, 0),
        body=(-10, 0, 0),
        head=(-8, 0, 0),
        arms=(8, 92, 0, 118),
        feet=(0.08, 0, 0, 0),
        tall=(0.05,),
        blink=(0.3,),
    ),
    key(1.05, arms=(8, 96, 0, 100)),
    key(1.22, arms=(8, 88, 0, 128), tall=(0.07,)),
    key(1.38, arms=(8, 96, 0, 104)),
    key(1.55, arms=(8, 88, 0, 126), tall=(0.05,), body=(-10, 0, 0), head=(-6, 0, 8), feet=(0.08, 0, 0, 0)),
]

hero(
    "Hero3",
    [body, pack, limbs],
    [join(head, ears).weigh("head"), looks, join(beard, moustache, smile, helmet).weigh("head")],
    HELLO,
    built(
        hips=(1.30, 1.22, 0.95),
        spine=(1.32, 1.25, 1),
        chest=(1.30, 1.22, 1),
        head=(1.0, 1.0, 0.97),
        upperArm=(1.40, 1.40, 0.95),
        lowerArm=(1.45, 1.45, 0.95),
        hand=1.45,
        upperLeg=(1.32, 1.28, 0.78),
        lowerLeg=(1.35, 1.30, 0.78),
        foot=(1.30, 1.20, 1.1),
    ),
)
