"""A fox with great ears and a cloud for a tail."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

FUR = "FF9A52"
BROWN = "8A4B32"

skull = ball(0.165, 0.150, 0.140, 14, 10).shape(
    lambda v: Vector((v.x * (1.12 if v.z < 0 else 0.96), v.y * (1.12 if v.y < 0 and v.z < 0.02 else 1), v.z))
)
skull.move(0, -0.11, 0.360).paint(FUR).paint("white", lambda c, n: c.z < 0.335 and c.y < -0.09)
looks = face(skull, 0.072, 0.372, 0.92, muzzle=0.068)
nose = ball(0.020, 0.016, 0.014, 7, 5).move(0, -0.282, 0.335).paint("ink")
ear = tube(
    [
        ((0.095, -0.095, 0.45), (0.070, 0.030)),
        ((0.130, -0.085, 0.545), (0.050, 0.022)),
        ((0.165, -0.075, 0.655), 0),
    ],
    6,
)
ear.paint(lambda v: mix(FUR, BROWN, (v.z - 0.56) / 0.06))
inner = tube(
    [
        ((0.100, -0.122, 0.455), (0.040, 0.010)),
        ((0.130, -0.110, 0.540), (0.028, 0.008)),
        ((0.150, -0.098, 0.600), 0),
    ],
    5,
).paint("white")
head = join(join(skull, nose).weigh("head"), looks, join(ear, inner).weigh("earL").both())

trunk = (
    ball(0.100, 0.155, 0.095, 12, 8)
    .move(0, 0.055, 0.20)
    .paint(FUR)
    .paint("white", lambda c, n: n.z < -0.6 or c.y < -0.07)
)
cloud = join(
    tube([((0, 0.18, 0.22), 0.040), ((0, 0.25, 0.27), 0.055), ((0, 0.29, 0.33), 0.06)], 7).paint(FUR),
    *[
        ball(r, r, r * 0.94, 10, 7)
        .move(x, y, z)
        .paint(lambda v: mix("DCEBFF", "FFFFFF", (v.z - 0.30) / 0.16))
        for x, y, z, r in (
            (0, 0.34, 0.42, 0.115),
            (0.085, 0.36, 0.38, 0.080),
            (-0.085, 0.36, 0.38, 0.080),
            (0.03, 0.40, 0.51, 0.080),
            (-0.04, 0.34, 0.54, 0.062),
        )
    ],
)
legs = join(
    leg(JOINTS["fore"][1], FUR, BROWN).weigh("foreL"), leg(JOINTS["hind"][1], FUR, BROWN).weigh("hindL")
).both()

pet("Pet2", head, trunk.weigh("body"), cloud.weigh(tail_weights), legs, crown=(0, -0.10, 0.505), tail=10)
