"""A frog as big as a barrel, with a saddle; it gets on by leaps."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _ride import *

SKIN = "5CCB5F"
DARK = "2F9E58"
BELLY = "F3F7C4"

trunk = ball(0.300, 0.430, 0.260, 16, 11).shape(
    lambda v: Vector((v.x * (1 - 0.25 * max(0, v.y)), v.y, v.z * (1.05 if v.z > 0 else 0.85)))
)
trunk.turn(x=-12).move(0, 0.06, 0.420)
trunk.paint(lambda v: mix(SKIN, DARK, (v.z - 0.50) / 0.25)).paint(BELLY, lambda c, n: n.z < -0.35)
spots = join(
    [
        pasted(oval(x, -y, r, r, 9), trunk, 0.006, (0, -1, 0)).paint("A8E86A")
        for x, y, r in ((0.13, -0.50, 0.045), (-0.12, -0.47, 0.055), (0.05, -0.40, 0.035))
    ]
)

skull = (
    ball(0.330, 0.260, 0.210, 18, 11)
    .shape(lambda v: Vector((v.x, v.y, v.z * (0.85 if v.z < 0 else 1))))
    .move(0, -0.400, 0.560)
)
skull.paint(SKIN).paint(BELLY, lambda c, n: c.z < 0.500)
grin = [
    (-0.20, 0.535),
    (-0.12, 0.498),
    (0, 0.484),
    (0.12, 0.498),
    (0.20, 0.535),
    (0.11, 0.510),
    (0, 0.500),
    (-0.11, 0.510),
]
grin = join(
    [
        pasted([grin[a], grin[b], grin[c], grin[d]], skull, 0.008).paint("1E6B3F")
        for a, b, c, d in ((0, 1, 7, 0), (1, 2, 6, 7), (2, 3, 5, 6), (3, 4, 4, 5))
    ][1:3]
)
cheek = pasted(oval(0.215, 0.575, 0.040, 0.024, 8), skull, 0.006).paint("pink").both()
knob = ball(0.110, 0.100, 0.110, 12, 8).move(0.175, -0.420, 0.755).paint(SKIN)
eye = join(
    pasted(oval(0.185, 0.765, 0.074, 0.082, 14), knob, 0.006, fine=True).paint("FFFFFF"),
    pasted(oval(0.178, 0.760, 0.044, 0.058, 12), knob, 0.012).paint("ink"),
    pasted(oval(0.192, 0.785, 0.016, 0.020, 7), knob, 0.018).paint("FFFFFF", glow=True),
)
nostril = pasted(oval(0.035, 0.640, 0.011, 0.008, 6), skull, 0.006).paint(DARK).both()
head = join(join(skull, grin, cheek, nostril, knob.both()).weigh("head"), eye.both().weigh("eyes"))

saddle = join(
    box(0.30, 0.36, 0.09, 0.04, 2)
    .shape(lambda v: v + Vector((0, 0, 0.35 * v.y * v.y)))
    .move(0, 0.12, 0.725)
    .paint("purple"),
    box(0.32, 0.07, 0.10, 0.03).move(0, 0.300, 0.765).paint("yellow"),
    tube(
        [
            ((0.285 * math.cos(a), 0.06, 0.44 + 0.275 * math.sin(a)), (0.045, 0.012))
            for a in [math.pi * i / 8 for i in range(16)]
        ],
        4,
        side=(0, 1, 0),
        square=1,
        closed=True,
    ).paint("yellow"),
).weigh("body")


def webbed(x, y, size):
    toes = [
        tube(
            [
                ((0, 0.02, 0.030), (0.040, 0.026)),
                ((t * 0.8, -0.10, 0.022), (0.036, 0.018)),
                ((t * 1.5, -0.175, 0.028), (0.042, 0.026)),
                ((t * 1.6, -0.200, 0.026), 0.012),
            ],
            6,
        )
        for t in (-0.06, 0, 0.06)
    ]
    return join(toes).size(size).move(x, y, 0).paint("FFB03A")


fore = ((0.235, -0.22, 0.34), (0.275, -0.20, 0.18), (0.270, -0.25, 0.06))
hind = ((0.270, 0.30, 0.34), (0.355, 0.12, 0.22), (0.330, 0.34, 0.07))
thigh = ball(0.105, 0.180, 0.145, 10, 7).turn(x=28).move(0.305, 0.235, 0.290).paint(SKIN).weigh("hindL")
legs = join(
    limb("fore", fore, (0.075, 0.060, 0.050), SKIN, webbed(0.275, -0.235, 0.95)),
    limb("hind", hind, (0.080, 0.070, 0.052), SKIN, webbed(0.335, 0.290, 1.25)),
    thigh,
).both()

ride(
    "Ride1",
    [join(trunk, spots).weigh("body"), saddle, head, legs],
    skeleton(
        (0, 0.15, 0.36),
        (0, -0.20, 0.50),
        (0, -0.26, 0.54),
        (0, -0.50, 0.765),
        (0, 0.10, 0.735),
        (0, 0.45, 0.35),
        fore,
        hind,
    ),
    hops=True,
    rise=0.42,
)
