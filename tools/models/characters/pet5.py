"""A rabbit with long ears that rides a crescent moon."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

FUR = "FFF6FA"

skull = ball(0.150, 0.140, 0.130, 14, 10).move(0, -0.05, 0.440).paint(FUR)
looks = face(skull, 0.066, 0.448, 1.0, "E8527A", muzzle=0.058)
nose = ball(0.012, 0.010, 0.009, 6, 4).move(0, -0.192, 0.415).paint("pink")
ear = tube(
    [
        ((0.060, -0.03, 0.54), (0.036, 0.020)),
        ((0.082, -0.02, 0.66), (0.046, 0.020)),
        ((0.105, 0.0, 0.78), (0.038, 0.016)),
        ((0.120, 0.02, 0.855), 0),
    ],
    7,
).paint(FUR)
inner = tube(
    [
        ((0.064, -0.052, 0.565), (0.016, 0.006)),
        ((0.083, -0.042, 0.66), (0.026, 0.006)),
        ((0.103, -0.018, 0.79), 0),
    ],
    5,
).paint("pink")
head = join(join(skull, nose).weigh("head"), looks, join(ear, inner).weigh("earL").both())
trunk = ball(0.098, 0.092, 0.105, 12, 8).move(0, -0.005, 0.275).paint(FUR)
puff = rock(0.045, seed=3, detail=2, rough=0.08).move(0, 0.105, 0.245).paint("white")
paw = ball(0.030, 0.045, 0.028, 7, 5).move(0.052, -0.095, 0.285).paint(FUR).weigh("foreL")
foot = ball(0.036, 0.070, 0.032, 7, 5).move(0.070, -0.100, 0.190).paint(FUR).weigh("hindL")

# The moon lies on its back; its horns rise on both sides of him.
path = []
for i in range(13):
    a = math.radians(-172 + 164 * i / 12)
    thick = 0.078 * math.sin(math.pi * i / 12) ** 0.8
    path.append(((0.270 * math.cos(a), 0.02, 0.345 + 0.270 * math.sin(a)), thick if 0 < i < 12 else 0))
moon = tube(path, 8, side=(0, 1, 0)).paint(lambda v: mix("FFB92E", "FFF0A0", (v.z - 0.02) / 0.28))
star = [
    (r * math.cos(a), r * math.sin(a))
    for r, a in (((0.045, 0.020)[i % 2], math.pi * i / 5 + math.pi / 2) for i in range(10))
]
star = prism(star, 0.014).turn(x=90).move(0.262, 0.02, 0.395).paint("FFF6C8", glow=True)

bones = skeleton(
    body=(0, 0, 0.22),
    head=(0, -0.02, 0.36),
    eyes=(0, -0.18, 0.445),
    ear=(0.062, -0.03, 0.54),
    tail1=None,
    tail2=None,
    fore=(0.052, -0.06, 0.30),
    hind=(0.07, -0.04, 0.20),
    wing=None,
)
pet(
    "Pet5",
    head,
    join(trunk, puff, moon, star).weigh("body"),
    join(paw, foot).both(),
    bones=bones,
    crown=(0, -0.06, 0.575),
    size=0.9,
    legs=16,
    bob=0.024,
)
