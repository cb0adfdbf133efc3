"""A sand lion with the sun for a mane."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

FUR = "FFD25E"
MANE = "E8782E"

skull = ball(0.140, 0.135, 0.130, 14, 10).move(0, -0.13, 0.385).paint(FUR)
muzzle = ball(0.058, 0.045, 0.042, 10, 7).move(0, -0.250, 0.352).paint("FFF3D6")
looks = face(skull, 0.066, 0.405, 0.95, muzzle=0.0)
nose = ball(0.022, 0.014, 0.015, 8, 5).move(0, -0.293, 0.372).paint("8A4B32")
mouth = smile(muzzle, 0.334, 0.75)
rays = []
for i in range(12):
    a = 2 * math.pi * i / 12
    c, s = math.cos(a), math.sin(a)
    far = 0.275 if i % 2 == 0 else 0.235
    ray = tube(
        [
            ((0.09 * c, -0.045, 0.39 + 0.09 * s), (0.060, 0.050)),
            ((0.175 * c, -0.040, 0.39 + 0.175 * s), (0.052, 0.040)),
            ((far * c, -0.015, 0.39 + far * s), 0),
        ],
        5,
        side=(-s, 0, c),
    )
    rays.append(ray.paint(lambda v: mix("B5491E", "FFA53D", (math.hypot(v.x, v.z - 0.39) - 0.10) / 0.15)))
ear = ball(0.036, 0.022, 0.036, 8, 5).move(0.105, -0.12, 0.505).paint(FUR)
head = join(join(skull, muzzle, nose, mouth, *rays).weigh("head"), looks, ear.weigh("earL").both())

trunk = ball(0.105, 0.160, 0.100, 12, 8).move(0, 0.065, 0.205).paint(FUR)
tail = tube(
    [((0, 0.20, 0.22), 0.020), ((0, 0.30, 0.25), 0.018), ((0, 0.37, 0.33), 0.018), ((0, 0.38, 0.42), 0.016)],
    6,
).paint(FUR)
tuft = tube(
    [((0, 0.380, 0.40), 0.022), ((0, 0.385, 0.45), 0.050), ((0, 0.395, 0.50), 0.040), ((0, 0.41, 0.56), 0)], 6
).paint(MANE)
legs = join(
    leg(JOINTS["fore"][1], FUR, "FFF3D6", 0.042).weigh("foreL"),
    leg(JOINTS["hind"][1], FUR, "FFF3D6", 0.044).weigh("hindL"),
).both()

bones = skeleton(head=(0, -0.06, 0.30), eyes=(0, -0.25, 0.405), ear=(0.105, -0.12, 0.48))
pet(
    "Pet8",
    head,
    trunk.weigh("body"),
    join(tail, tuft).weigh(tail_weights),
    legs,
    bones=bones,
    crown=(0, -0.10, 0.580),
    tail=14,
)
