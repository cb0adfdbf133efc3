"""A small whale that swims through the air, a star on its brow. The origin lies just below its belly."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

MIDDLE = Vector((0, 0, 0.19))


def whale(v):
    """A ball drawn out backwards into a tail that rises."""
    back = max(0, v.y) / 0.33
    thin = 1 - 0.80 * back**1.3
    return Vector((v.x * thin, v.y, v.z * thin + 0.07 * back**2)) + MIDDLE


trunk = ball(0.185, 0.20, 0.170, 16, 11).shape(lambda v: Vector((v.x, v.y * (1.65 if v.y > 0 else 1), v.z)))
belly = {i for i in range(len(trunk.faces)) if trunk.centre(i).z < -0.03}
trunk.shape(whale).paint(lambda v: mix("sky", "2F8FE0", (v.z - 0.15) / 0.18))
for i in belly:
    trunk.colours[i] = [colour("white")] * len(trunk.faces[i])


def along(v):
    weights, y = {}, v.y
    first, second = (min(1, max(0, (y - at + 0.06) / 0.12)) for at in (0.13, 0.25))
    return {
        b: w
        for b, w in (("body", 1 - first), ("tail1", first * (1 - second)), ("tail2", first * second))
        if w > 0
    }


eye = join(
    pasted(oval(0.090, 0.205, 0.034, 0.048, 12), trunk, 0.005, fine=True).paint("ink"),
    pasted(oval(0.096, 0.222, 0.012, 0.015, 7), trunk, 0.013).paint("FFFFFF", glow=True),
)
cheek = pasted(oval(0.112, 0.142, 0.022, 0.013, 8), trunk, 0.004).paint("pink")
smile = pasted(
    [(-0.030, 0.160), (-0.018, 0.149), (0, 0.145), (0.018, 0.149), (0.030, 0.160), (0, 0.155)], trunk, 0.005
).paint("ink")
star = [
    (
        (0.040, 0.018)[i % 2] * math.sin(math.pi * i / 5),
        0.292 + (0.040, 0.018)[i % 2] * math.cos(math.pi * i / 5),
    )
    for i in range(10)
]
star = pasted(star[::-1], trunk, 0.006).paint("yellow", glow=True)
face = join(eye.both().weigh("eyes"), join(cheek.both(), smile, star).weigh("body"))

fin = tube(
    [
        ((0.13, -0.03, 0.135), (0.045, 0.018)),
        ((0.21, 0.0, 0.125), (0.060, 0.016)),
        ((0.29, 0.05, 0.120), (0.040, 0.010)),
        ((0.335, 0.095, 0.120), 0),
    ],
    6,
    side=(0, 1, 0),
)
fin.paint(lambda v: mix("2F8FE0", "C9EEFF", (v.x - 0.18) / 0.15)).weigh("wingL")
fluke = tube(
    [
        ((-0.01, 0.30, 0.255), (0.055, 0.022)),
        ((0.085, 0.345, 0.270), (0.072, 0.018)),
        ((0.175, 0.405, 0.285), (0.050, 0.012)),
        ((0.230, 0.475, 0.295), 0),
    ],
    6,
    side=(0, 1, 0),
)
fluke.paint(lambda v: mix("2F8FE0", "C9EEFF", (abs(v.x) - 0.04) / 0.16)).weigh("tail2")

bones = skeleton(
    body=(0, 0, 0.19),
    head=None,
    eyes=(0, -0.13, 0.20),
    ear=None,
    tail1=(0, 0.13, 0.20),
    tail2=(0, 0.25, 0.235),
    fore=None,
    hind=None,
    wing=(0.145, -0.03, 0.14),
)
pet(
    "Pet1",
    trunk.weigh(along),
    face,
    fin.both(),
    fluke.both(),
    bones=bones,
    crown=(0, -0.02, 0.375),
    wings=34,
    tail=14,
)
