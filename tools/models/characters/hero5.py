"""The fifth hero: a racing driver in a round helmet with fins; exhausts and a spoiler sit on his back."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "F4B98C"
HAIR = "8E2B33"
SHELL = "F0453A"
SUIT = "39406B"

head, ears = skull(SKIN)
looks = face(head, "C2602A", HAIR, SKIN)
head.cut(lambda c, n: c.y > 0.0 or c.z > 1.24)
fringe = tuft(
    [
        ((-0.10, -0.215, 1.235), (0.060, 0.030)),
        ((0.0, -0.270, 1.215), (0.070, 0.030)),
        ((0.095, -0.262, 1.175), (0.045, 0.022)),
        ((0.165, -0.220, 1.125), 0),
    ],
    HAIR,
    "E0574A",
    6,
)

# A ball open to the front, with a rim, a stripe over the top and the visor pushed up.
MIDDLE = HEAD + Vector((0, 0.015, 0.015))


def window(angle, grow=1.0):
    """A point of the opening's edge on the helmet."""
    x, z = 0.245 * grow * math.cos(angle), 0.190 * grow * math.sin(angle) - 0.035
    return MIDDLE + Vector((x, -0.330 * math.sqrt(max(0, 1 - (x / 0.345) ** 2 - (z / 0.330) ** 2)), z))


shell = ball(0.330, 0.330, 0.345, 24, 17).turn(y=90).move(*MIDDLE)  # its stripes run fore and aft
shell.cut(
    lambda c, n: c.y < 0 and ((c.x - MIDDLE.x) / 0.245) ** 2 + ((c.z - MIDDLE.z + 0.035) / 0.190) ** 2 < 0.96
)
shell.paint(SHELL).paint("yellow", lambda c, n: abs(c.x) < 0.10)
lining = ball(0.325, 0.310, 0.312, 14, 9).flip().move(*MIDDLE)
lining.cut(lambda c, n: c.y < -0.05).paint("ink")
rim = tube(
    [(window(2 * math.pi * i / 18), (0.026, 0.020)) for i in range(18)], 5, side=(0, 1, 0), closed=True
).paint("ink")
glass = []
for row in range(4):
    lift = math.radians(25 + 9 * row)
    for i in range(9):
        turn = math.radians(-52 + 13 * i)
        glass.append(
            MIDDLE
            + Vector(
                (
                    0.372 * math.sin(turn) * math.cos(lift) * 1.12,
                    -0.362 * math.cos(turn) * math.cos(lift),
                    0.362 * math.sin(lift),
                )
            )
        )
visor = Part(
    glass,
    [(r * 9 + c, r * 9 + c + 1, (r + 1) * 9 + c + 1, (r + 1) * 9 + c) for r in range(3) for c in range(8)],
    True,
)
visor = join(
    visor.paint(lambda v: mix("2BB7C9", "C9F4FF", (v.z - 1.32) / 0.1)), visor.copy().flip().paint("ink")
)
fin = tube(
    [
        ((0, -0.06, 1.415), (0.030, 0.05)),
        ((0, 0.08, 1.455), (0.030, 0.08)),
        ((0, 0.24, 1.440), (0.026, 0.10)),
        ((0, 0.40, 1.425), (0.016, 0.06)),
        ((0, 0.50, 1.440), 0),
    ],
    6,
).paint("FFFFFF")
ears_ = join(cylinder(0.085, 0.03, 10, 0.01).paint("FFFFFF"), cylinder(0.050, 0.042, 8, 0.01).paint("yellow"))
ears_ = ears_.turn(y=90).move(0.335, 0.03, 1.09)
helmet = join(shell, lining, rim, visor, fin, ears_.both())

suit = torso(
    [
        (0.47, 0.118, 0.100),
        (0.455, 0.150, 0.125),
        (0.52, 0.146, 0.120),
        (0.59, 0.140, 0.114),
        (0.68, 0.158, 0.122),
        (0.76, 0.150, 0.112),
        (0.815, 0.105, 0.090),
        (0.845, 0.07, 0.07),
    ]
)
suit.paint(SUIT).paint(SHELL, lambda c, n: c.z > 0.70).paint("yellow", lambda c, n: 0.63 < c.z < 0.70)
zip_ = join(
    [
        pasted([(-0.009, a), (0.009, a), (0.009, b), (-0.009, b)], suit, 0.008)
        for a, b in ((0.50, 0.58), (0.58, 0.66), (0.66, 0.75))
    ]
).paint("yellow")
collar = cylinder(0.115, 0.065, 10, 0.012).move(0, 0, 0.80).paint("ink").weigh("chest")

# The engine on his back.
block = box(0.22, 0.11, 0.20, 0.03).move(0, 0.175, 0.66).paint("ink")
pipe = lathe([(0.036, 0.0), (0.052, 0.0), (0.044, 0.20), (0.030, 0.24), (0, 0.24)], 8)
pipe.paint("E6ECF5").paint("FFB03A", lambda c, n: n.z < -0.5, glow=True)
pipe = pipe.turn(x=28).move(0.070, 0.285, 0.475).both()
wing = tube(
    [
        ((-0.37, 0.33, 0.86), (0.090, 0.020)),
        ((0, 0.32, 0.84), (0.105, 0.024)),
        ((0.37, 0.33, 0.86), (0.090, 0.020)),
    ],
    6,
    side=(0, 0.6, 0.8),
    square=0.4,
)
wing.paint("yellow")
end = box(0.028, 0.23, 0.20, 0.012).shape(lambda v: Vector((v.x, v.y + 0.3 * v.z, v.z)))
end = end.move(0.375, 0.335, 0.865).paint(SHELL)
strut = box(0.026, 0.14, 0.03, 0.006).turn(x=30).move(0.075, 0.255, 0.765).paint("E6ECF5")
engine = join(block, pipe, wing, end.both(), strut.both()).weigh("back")

limbs = join(arm(SHELL, "FFFFFF", SUIT), leg(SUIT, SUIT, "FFFFFF", SHELL, "FFFFFF", 0.24)).both()

# Both fists at the wheel, a sharp bend, thumb up.
HELLO = [
    key(
        0.18,
        hips=(0, -0.04, -0.20),
        tilt=(2, 0, 0),
        body=(6, 0, 0),
        arms=(70, -2, 10, 30),
        feet=(0.05, 0.06, 0, 10),
    ),
    key(
        0.42,
        hips=(0.04, -0.04, -0.20),
        tilt=(2, 16, 14),
        armL=(50, 0, 0, 30),
        armR=(96, 0, 0, 20),
        head=(0, 6, -10),
    ),
    key(
        0.72,
        hips=(-0.05, -0.04, -0.20),
        tilt=(2, -18, -16),
        armL=(98, 0, 0, 20),
        armR=(50, 0, 0, 30),
        head=(0, -6, 10),
        tall=(-0.03,),
    ),
    key(
        0.98,
        hips=(0, 0.02, 0.0),
        tilt=(0, 10, 0),
        body=(-6, 0, 0),
        armR=(82, 10, 0, 20),
        armL=(-8, 42, 45, 95),
        head=(-2, -8, 8),
        tall=(0.06,),
        footL=(0.05, 0.04, 0, 0),
        footR=(0.04, -0.02, 0, 0),
    ),
    key(1.15, blink=(0,)),
    key(1.28, blink=(0.95,)),
    key(1.45, blink=(0,)),
    key(1.60, armR=(84, 10, 0, 14), armL=(-8, 42, 45, 95), tall=(0.01,)),
]

hero(
    "Hero5",
    [join(suit, zip_).weigh(trunk), collar, engine, limbs],
    [head.weigh("head"), looks, join(fringe, helmet).weigh("head")],
    HELLO,
    built(
        hips=(0.96, 0.96, 1),
        spine=(0.94, 0.96, 1.04),
        upperLeg=(0.92, 0.95, 1.06),
        lowerLeg=(0.95, 0.95, 1.06),
    ),
)
