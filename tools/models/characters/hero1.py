"""The first hero: a boy with a crest of orange hair, a long yellow scarf and a compass star on his jacket."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "FFC79A"
HAIR = "FF7A2E"

head, ears = skull(SKIN)
looks = face(head, "2BB7C9", "C4501C", SKIN)
head.cut(lambda c, n: c.y > 0.05 and c.z > 1.12)  # under the hair

# Hair: one flame with a bent tip and a small tongue on each side; goggles pushed up on the forehead.
cap = hair_cap(HAIR, [(0, 1.25), (45, 1.23), (62, 1.10), (80, 1.05), (95, 1.13), (115, 0.98), (180, 0.90)])
cap.cut(lambda c, n: math.hypot(c.x + 0.01, c.y - 0.035) < 0.11)  # under the flame
flame = tuft(
    [
        ((0, 0.03, 1.24), (0.165, 0.170)),
        ((-0.015, 0.04, 1.345), (0.160, 0.155)),
        ((-0.035, 0.07, 1.445), (0.112, 0.110)),
        ((-0.015, 0.12, 1.53), (0.064, 0.064)),
        ((0.045, 0.17, 1.59), (0.030, 0.032)),
        ((0.120, 0.20, 1.605), 0),
    ],
    HAIR,
    "yellow",
    8,
    0.25,
)
left = tuft(
    [
        ((0.12, 0.06, 1.24), (0.090, 0.110)),
        ((0.175, 0.09, 1.34), (0.068, 0.080)),
        ((0.180, 0.15, 1.42), (0.034, 0.040)),
        ((0.150, 0.22, 1.47), 0),
    ],
    HAIR,
    "yellow",
    6,
)
right = tuft(
    [
        ((-0.14, 0.08, 1.22), (0.085, 0.105)),
        ((-0.205, 0.12, 1.30), (0.055, 0.070)),
        ((-0.215, 0.18, 1.36), (0.028, 0.034)),
        ((-0.185, 0.25, 1.39), 0),
    ],
    HAIR,
    "yellow",
    6,
)
nape = join(
    tuft(
        [((0, 0.20, 1.02), (0.085, 0.050)), ((0, 0.27, 0.95), (0.055, 0.032)), ((0, 0.33, 0.885), 0)],
        HAIR,
        "yellow",
        5,
    ),
    tuft(
        [((0.14, 0.17, 1.03), (0.075, 0.050)), ((0.17, 0.23, 0.96), (0.048, 0.030)), ((0.20, 0.29, 0.91), 0)],
        HAIR,
        "yellow",
        5,
    ).both(),
)
hair = join(
    join(cap, nape).weigh("head"),
    join(flame, left, right).weigh(lambda v: bands(v.z, ["head", "hair"], [1.38], 0.10)),
)


def strap(angle):
    """A point of the goggles' strap: high on the forehead, lower behind."""
    z = 1.215 - 0.055 * math.sin(angle)
    wide = math.sqrt(1 - ((z - HEAD.z - 0.012) / 0.290) ** 2) + 0.004
    spot = (0.306 * wide * math.cos(angle), 0.290 * wide * math.sin(angle) + HEAD.y + 0.010, z)
    return spot, (0.024, 0.010)


band = tube([strap(2 * math.pi * i / 16) for i in range(16)], 4, side=(0, 0, 1), square=1, closed=True)
band.cut(lambda c, n: c.y > 0 and n.x * c.x + n.y * c.y < -0.1)
lens = lathe([(0.064, 0), (0.070, 0.030), (0.054, 0.042), (0.046, 0.030), (0, 0.034)], 9).cut(
    lambda c, n: n.z < -0.9
)
lens.paint("brown").paint("sky", lambda c, n: math.hypot(c.x, c.y) < 0.040)
lens.turn(x=68, z=16).move(0.078, -0.222, 1.262)
goggles = join(band.paint("ink"), lens.both()).weigh("head")

# Jacket with a white hem and collar, a star on the back; a belt pouch.
jacket = torso(
    [
        (0.47, 0.120, 0.100),
        (0.455, 0.165, 0.135),
        (0.50, 0.160, 0.130),
        (0.58, 0.145, 0.118),
        (0.68, 0.160, 0.122),
        (0.76, 0.150, 0.112),
        (0.815, 0.095, 0.085),
        (0.84, 0.06, 0.06),
    ]
)
jacket.paint("blue").paint("white", lambda c, n: c.z < 0.50)
star = []
for i in range(16):
    radius = (0.082, 0.026, 0.050, 0.026)[i % 4]
    angle = math.pi / 2 + 2 * math.pi * i / 16
    star.append((radius * math.cos(angle), 0.645 + radius * math.sin(angle)))
badge = pasted(star, jacket, 0.006, (0, -1, 0)).paint("yellow")
zip_ = join(
    [
        pasted([(-0.010, low), (0.010, low), (0.010, high), (-0.010, high)], jacket, 0.008).paint("white")
        for low, high in ((0.505, 0.58), (0.58, 0.63), (0.63, 0.68), (0.68, 0.76))
    ]
)
pouch = box(0.05, 0.10, 0.09, 0.015).move(0.178, 0.02, 0.50).paint("brown")
body = join(jacket.weigh(trunk), join(badge, zip_).weigh(trunk), pouch.weigh("hips"))

# Scarf: a thick ring and two tails.
ring = tube(
    [
        ((0.135 * math.cos(a), 0.120 * math.sin(a), 0.822 - 0.022 * math.sin(a)), 0.044)
        for a in [2 * math.pi * i / 10 for i in range(10)]
    ],
    6,
    side=(0, 0, 1),
    closed=True,
)
ring.paint("yellow").weigh("chest")


def tail(x, lean, length):
    path = [
        ((x, 0.125, 0.83), (0.030, 0.020)),
        ((x + lean * 0.3, 0.165, 0.78), (0.046, 0.016)),
        ((x + lean * 0.6, 0.175, 0.68), (0.052, 0.014)),
        ((x + lean * 0.8, 0.185, 0.60), (0.058, 0.014)),
        ((x + lean, 0.195, 0.83 - length), (0.064, 0.014)),
    ]
    part = tube(path, 6, square=0.5).paint("yellow").paint("white", lambda c, n: c.z < 0.86 - length)
    return part.weigh(lambda v: bands(-v.z, ["chest", "scarf1", "scarf2"], [-0.80, -0.67], 0.04))


scarf = join(ring, tail(0.035, 0.05, 0.36), tail(-0.035, -0.06, 0.30))

limbs = join(arm("blue", "white", "white"), leg("sand", SKIN, "white", "orange", "white")).both()

# Points at a star and at you.
HELLO = [
    key(
        0.20,
        hips=(0, 0, -0.12),
        tilt=(14, -20, 0),
        armR=(-20, 20, 0, 70),
        armL=(-10, 20, 0, 40),
        tall=(-0.08,),
    ),
    key(
        0.42,
        hips=(0.03, 0, 0.0),
        tilt=(-6, 12, -6),
        body=(-8, 0, 0),
        armR=(160, 28, 0, 4),
        armL=(-8, 42, 45, 95),
        head=(-16, -12, 0),
        tall=(0.06,),
        footL=(0.06, 0.02, 0, 0),
        footR=(0.03, 0, 0, 0),
    ),
    key(0.95, armR=(166, 24, 0, 4), tall=(0,), scarf=(14,)),
    key(1.20, hips=(0, 0.03, -0.05), tilt=(10, 14, 0), body=(4, 10, 0), armR=(88, 2, 0, 4), head=(4, -10, 6)),
    key(1.30, blink=(0,)),
    key(1.42, blink=(0.95,)),
    key(1.60, armR=(88, 2, 0, 10), blink=(0,)),
]

hero("Hero1", [body, scarf, limbs], [join(head, ears).weigh("head"), looks, hair, goggles], HELLO)
