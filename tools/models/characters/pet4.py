"""A little dragon with leaves for ears and wings, a flower on its brow."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

SKIN = "6CCB4E"
DARK = "2F9E58"
LIGHT = "D6F5A0"

skull = (
    ball(0.155, 0.150, 0.140, 14, 10)
    .shape(lambda v: Vector((v.x, v.y * (1.18 if v.y < 0 and v.z < 0 else 1), v.z)))
    .move(0, -0.10, 0.370)
)
skull.paint(SKIN).paint(LIGHT, lambda c, n: c.z < 0.325)
looks = face(skull, 0.075, 0.385, 1.0, muzzle=0.072)
nostril = pasted(oval(0.020, 0.345, 0.007, 0.005, 6), skull, 0.004).paint(DARK).both()


def leaf(length, wide):
    """A leaf with a rib, along x."""
    part = tube(
        [
            ((0, 0, 0), (0.012, 0.010)),
            ((length * 0.35, 0, 0.02), (wide, 0.012)),
            ((length * 0.7, 0, 0.01), (wide * 0.8, 0.010)),
            ((length, 0, -0.03), 0),
        ],
        6,
        side=(0, 1, 0),
    )
    return part.paint(lambda v: mix(DARK, "A8E86A", v.x / length))


ear = leaf(0.20, 0.062).turn(x=70, y=-38).move(0.115, -0.07, 0.440)
flower = join(
    [ball(0.022, 0.012, 0.028, 6, 4).move(0, 0, 0.030).turn(y=72 * i).paint("pink") for i in range(5)]
    + [ball(0.018, 0.016, 0.018, 7, 5).paint("yellow")]
)
flower = flower.turn(x=-35).move(0, -0.175, 0.490)
head = join(join(skull, nostril, flower).weigh("head"), looks, ear.weigh("earL").both())

trunk = (
    ball(0.110, 0.155, 0.105, 12, 8).move(0, 0.055, 0.205).paint(SKIN).paint(LIGHT, lambda c, n: n.z < -0.45)
)
tail = tube(
    [
        ((0, 0.17, 0.20), 0.062),
        ((0, 0.27, 0.215), 0.042),
        ((0, 0.36, 0.265), 0.026),
        ((0, 0.41, 0.32), 0.014),
    ],
    7,
).paint(SKIN)
tip = leaf(0.16, 0.062).turn(y=-40, z=90).move(0, 0.385, 0.290)
combs = join(
    [
        tube([((0, y, z), (0.012, 0.030)), ((0, y + 0.02, z + 0.055), 0)], 4).paint("FFC93C")
        for y, z in ((0.02, 0.30), (0.09, 0.30), (0.16, 0.275))
    ]
)
wing = join(leaf(0.34, 0.095).turn(y=-24, z=14), leaf(0.24, 0.070).turn(y=-6, z=40)).move(0.065, 0.05, 0.285)
legs = join(
    leg(JOINTS["fore"][1], SKIN, LIGHT).weigh("foreL"),
    leg(JOINTS["hind"][1], SKIN, LIGHT, 0.046).weigh("hindL"),
).both()

pet(
    "Pet4",
    head,
    join(trunk, combs).weigh("body"),
    join(tail, tip).weigh(tail_weights),
    wing.weigh("wingL").both(),
    legs,
    crown=(0, -0.06, 0.515),
    wings=38,
    tail=12,
)
