"""What lives beside the road. Heads look the way that the runner goes."""
from _parts import Shape, light, mix


def to(ahead, side, up):
    return side, -ahead, up


def body(s, profile, back, belly):
    """`profile` lists (radius, how far ahead)."""
    with s.placed(rx=90):
        s.lathe(profile, 9, colour=lambda p: mix(belly, back, min(1, max(0, p.y * 6 + 0.5))), top=False)


def eyes(s, ahead, side, up, r):
    for x in (-side, side):
        s.ball(r, to(ahead, x, up), "ink", 6, 4)


def dolphin():
    s = Shape()
    blue = "4F86DB"
    body(s, [(0.07, -1.45), (0.2, -0.95), (0.38, -0.3), (0.44, 0.2), (0.37, 0.7), (0.23, 1.0), (0.12, 1.1), (0.09, 1.38), (0, 1.45)],
         blue, "F2F8FF")
    s.leaf([to(0.25, 0, 0.38), to(-0.5, 0, 0.95), to(-0.3, 0, 0.33)], blue)
    for x in (-1, 1):
        s.leaf([to(-1.3, 0, 0), to(-1.95, x * 0.62, 0.04), to(-1.6, 0, 0)], blue)
        s.leaf([to(0.4, x * 0.32, -0.15), to(-0.25, x * 0.85, -0.4), to(0.0, x * 0.3, -0.2)], blue)
    eyes(s, 0.82, 0.29, 0.08, 0.06)
    return s


def foam():
    s = Shape()
    for i, (x, y, r) in enumerate(((0, 0, 0.5), (0.7, 0.2, 0.36), (-0.65, 0.3, 0.4), (0.3, -0.7, 0.34), (-0.4, -0.6, 0.38))):
        s.ball(r, (x, y, 0), light("sky", 0.75 if i % 2 else 0.95), 7, 4, 0.7, dome=True)
    return s


MODELS = {"Dolphin": dolphin, "Foam": foam}
LIGHT = {name: {"ground": False} for name in MODELS}
