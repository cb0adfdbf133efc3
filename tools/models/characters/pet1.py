"""A small whale that swims through the air, a star on its brow. The origin lies just below its belly."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
from lib import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 0.19)),
    "eyes": ("body", (0, -0.13, 0.20)),
    "tail1": ("body", (0, 0.13, 0.20)),
    "tail2": ("tail1", (0, 0.25, 0.235)),
    "finL": ("body", (0.145, -0.03, 0.14)),
    "finR": ("body", (-0.145, -0.03, 0.14)),
}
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
fin.paint(lambda v: mix("2F8FE0", "C9EEFF", (v.x - 0.18) / 0.15)).weigh("finL")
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

rig = armature("Rig", BONES)
build("Pet1", [trunk.weigh(along), face, fin.both(), fluke.both()], rig, reach=0.12, light=0.6, angle=62)


def swim(seconds, strokes, fins, tail, bob, lean=0, blink=None):
    """A loop of so many strokes."""

    def pose(time):
        wave = 2 * math.pi * strokes * time / seconds
        shut = smooth_keys(blink, time) if blink else 0
        beat = fins * math.sin(wave)
        return {
            "body": ((0, 0, bob * math.sin(wave - 1.2)), turned(x=lean + 4 * math.sin(wave)), None),
            "tail1": (None, turned(x=tail * math.sin(wave - 0.7)), None),
            "tail2": (None, turned(x=1.5 * tail * math.sin(wave - 1.6)), None),
            "finL": (None, turned(y=-beat + 6), None),
            "finR": (None, turned(y=beat - 6), None),
            "eyes": (None, None, (1, 1, 1 - 0.9 * shut)),
        }

    return pose


clip(rig, "Idle", 2.0, swim(2.0, 2, 22, 9, 0.020, 0, [(1.2, 0), (1.28, 1), (1.4, 0)]))
clip(rig, "Fly", 0.8, swim(0.8, 2, 34, 15, 0.014, 10))


def happy(time):
    """A somersault between two quick flaps, eyes shut with joy."""
    pose = swim(1.2, 4, 40, 14, 0.010)(time)
    turn = smooth_keys([(0, 0), (0.15, 14), (0.25, 0), (0.85, -360), (1.2, -360)], time)
    rise = smooth_keys([(0, 0), (0.2, -0.03), (0.55, 0.16), (0.9, 0.02), (1.2, 0)], time)
    shut = smooth_keys([(0, 0), (0.2, 0.9), (0.95, 0.9), (1.1, 0)], time)
    pose["body"] = ((0, 0, rise), turned(x=turn), None)
    pose["eyes"] = (None, None, (1, 1, 1 - 0.9 * shut))
    return pose


clip(rig, "Happy", 1.2, happy)
export("Pet1")
