"""The fourth hero: a girl from the north with a bobble hat, long braids and skis crossed on her back."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "FFDCC2"
HAIR = "F6C95B"
SHADE = "D9973A"
COAT = "3FA9F5"

head, ears = skull(SKIN)
lashes = [pasted([(0.155, 1.088), (0.172, 1.068), (0.208, 1.110)], head, 0.006).paint("ink")]
looks = face(head, "3D7BE0", SHADE, SKIN, extra=lashes)
head.cut(lambda c, n: c.z > 1.20 or (c.y > 0.05 and c.z > 1.0))

hair = hair_cap(HAIR, [(0, 1.30), (40, 1.215), (62, 1.12), (78, 1.02), (110, 0.93), (180, 0.89)], 16, 10)
hair.cut(lambda c, n: c.z > 1.24)
fringe = tuft(
    [
        ((0.035, -0.235, 1.245), (0.050, 0.030)),
        ((0.120, -0.235, 1.215), (0.060, 0.028)),
        ((0.205, -0.195, 1.150), (0.040, 0.022)),
        ((0.250, -0.150, 1.080), 0),
    ],
    HAIR,
    SHADE,
    6,
).both()

hat = lathe([(0.318, 1.235), (0.312, 1.30), (0.265, 1.39), (0.17, 1.455), (0.05, 1.48), (0, 1.48)], 14)
hat.cut(lambda c, n: n.z < -0.9).paint(COAT).paint("FFFFFF", lambda c, n: 1.33 < c.z < 1.42)
fur = tube(
    [
        ((0.315 * math.cos(a), 0.300 * math.sin(a) + 0.005, 1.225 - 0.02 * math.sin(a)), (0.058, 0.038))
        for a in [2 * math.pi * i / 16 for i in range(16)]
    ],
    6,
    side=(0, 0, 1),
    closed=True,
).paint("FFFFFF")
bobble = (
    rock(0.125, seed=5, detail=2, rough=0.07)
    .move(0, 0.02, 1.57)
    .paint(lambda v: mix("D8EEFF", "FFFFFF", (v.z - 1.48) / 0.1))
)


def braid():
    """Beads from behind the ear down over the shoulder, with a bow at the end."""
    path = [(0.250, 0.03, 0.98), (0.275, 0.045, 0.885), (0.285, 0.055, 0.785), (0.290, 0.060, 0.690)]
    beads = [
        ball(0.064 - 0.004 * i, 0.058, 0.066, 7, 5)
        .move(*spot)
        .paint(lambda v, z=spot[2]: mix(SHADE, HAIR, (v.z - z + 0.05) / 0.08))
        for i, spot in enumerate(path)
    ]
    bow = ball(0.055, 0.050, 0.028, 7, 4).move(0.292, 0.062, 0.630).paint("pink")
    tip = tuft(
        [
            ((0.292, 0.062, 0.625), (0.040, 0.036)),
            ((0.295, 0.070, 0.575), (0.046, 0.040)),
            ((0.297, 0.080, 0.510), 0),
        ],
        HAIR,
        SHADE,
        6,
    )
    return join(*beads, bow, tip).weigh(
        lambda v: bands(-v.z, ["head", "scarf1", "scarf2"], [-0.93, -0.72], 0.07)
    )


coat = torso(
    [
        (0.375, 0.165, 0.140),
        (0.365, 0.225, 0.195),
        (0.45, 0.205, 0.175),
        (0.56, 0.165, 0.138),
        (0.68, 0.155, 0.120),
        (0.765, 0.145, 0.110),
        (0.82, 0.090, 0.080),
        (0.84, 0.06, 0.06),
    ]
)
coat.paint(COAT)
hem = tube(
    [
        ((0.220 * math.cos(a), 0.190 * math.sin(a), 0.385), 0.036)
        for a in [2 * math.pi * i / 12 for i in range(12)]
    ],
    6,
    side=(0, 0, 1),
    closed=True,
).paint("FFFFFF")
collar = tube(
    [
        ((0.120 * math.cos(a), 0.108 * math.sin(a), 0.828), 0.044)
        for a in [2 * math.pi * i / 10 for i in range(10)]
    ],
    6,
    side=(0, 0, 1),
    closed=True,
).paint("FFFFFF")
flake = join(
    [
        pasted(
            [
                (x * c - z * s, 0.66 + x * s + z * c)
                for x, z in ((-0.010, -0.055), (0.010, -0.055), (0.010, 0.055), (-0.010, 0.055))
            ],
            coat,
            0.006,
        )
        for c, s in ((math.cos(a), math.sin(a)) for a in (0, math.pi / 3, 2 * math.pi / 3))
    ]
).paint("FFFFFF")


def swinging(v):
    """The hem partly follows the thighs."""
    weights = trunk(v)
    loose = 0.45 * min(1, max(0, (0.50 - v.z) / 0.10))
    left = min(1, max(0, 0.5 + v.x / 0.26))
    weights = {bone: w * (1 - loose) for bone, w in weights.items()}
    return weights | {"upperLegL": loose * left, "upperLegR": loose * (1 - left)}


def ski(lean, depth):
    """Upright, its tip bent back, then leant aside."""
    path = [
        ((0, 0, -0.50), (0.058, 0.014)),
        ((0, 0, 0.42), (0.064, 0.016)),
        ((0, 0.015, 0.53), (0.066, 0.016)),
        ((0, 0.060, 0.62), (0.050, 0.013)),
        ((0, 0.110, 0.67), (0.018, 0.010)),
    ]
    part = tube(path, 4, square=1).flat().paint("purple").paint("yellow", lambda c, n: c.z > 0.45)
    binding = box(0.085, 0.05, 0.13, 0.012).move(0, 0.030, -0.08).paint("FFFFFF")
    return join(part, binding).turn(y=lean).move(0, depth, 0.80)


skis = join(ski(40, 0.235), ski(-40, 0.275)).weigh("back")
body = join(join(coat, hem, flake).weigh(swinging), collar.weigh("chest"), skis)
limbs = join(arm(COAT, "FFFFFF", "pink"), leg("FFFFFF", "FFFFFF", "FFFFFF", "pink", "FFFFFF", 0.30)).both()

# Swings down a slope, left and right, and stops with a spray.
HELLO = [
    key(
        0.20,
        hips=(0.06, 0, -0.17),
        tilt=(24, -24, 12),
        arms=(40, 30, 0, 90),
        feet=(-0.02, 0.03, 0, 0),
        scarf=(50,),
    ),
    key(0.50, hips=(-0.06, 0, -0.15), tilt=(24, 24, -12), arms=(20, 36, 0, 80), scarf=(60,)),
    key(0.80, hips=(0.07, 0, -0.18), tilt=(20, -30, 16), arms=(40, 30, 0, 90), tall=(-0.04,)),
    key(
        1.05,
        hips=(0, 0, 0.02),
        tilt=(-4, 20, -4),
        armR=(168, 24, 0, 6),
        armL=(0, 40, 0, 20),
        tall=(0.07,),
        head=(-8, 0, 8),
        footL=(0.03, 0, 0, 0),
        footR=(0.03, -0.05, 0.12, -40),
        blink=(1,),
        scarf=(20,),
    ),
    key(1.45, armR=(168, 14, 0, 14), tall=(0.02,), blink=(0,)),
]

hero(
    "Hero4",
    [body, limbs],
    [
        join(head, ears).weigh("head"),
        looks,
        join(hair, fringe, hat, fur).weigh("head"),
        bobble.weigh(lambda v: {"head": 0.5, "hair": 0.5}),
        braid().both(),
    ],
    HELLO,
    built(upperLeg=(1, 1, 0.95), lowerLeg=(1.1, 1.1, 0.95), foot=(1.05, 1, 1)),
)
