"""A round bomb on short legs, its fuse always lit."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _enemy import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 0.42)),
    "fuse": ("body", (0, 0, 1.62)),
    "spark": ("fuse", (0.2, 0, 2.0)),
    "footL": ("root", (0.3, 0, 0.3)),
    "footR": ("root", (-0.3, 0, 0.3)),
    "handL": ("body", (0.72, 0, 0.95)),
    "handR": ("body", (-0.72, 0, 0.95)),
}

shell = ball(0.72, 0.70, 0.70, 18, 12).move(0, 0, 0.98)
shell.paint(lambda v: mix("2B2358", "6B57C8", (v.z - 0.35) / 1.25))
band = lathe([(0.60, -0.08), (0.665, 0.08)], 18).cut(lambda c, n: abs(n.z) > 0.5).size(1, 0.98, 1).move(0, 0, 0.62)
band.paint("yellow")
face = join(eyes(shell, 0.27, 1.12, 0.20, 0.23, iris="orange"), mouth(shell, 0.36, 0.86, 0.17, 5))
cap = cylinder(0.24, 0.14, 12, 0.03).move(0, 0, 1.60).paint("8A93A8")
fuse = tube([((0, 0, 1.70), 0.06), ((0.02, 0, 1.84), 0.055), ((0.12, 0, 1.95), 0.05), ((0.22, 0, 2.0), 0.045)], 6)
fuse.paint("F7DFA3")
spark = rock(0.17, seed=4, detail=1, rough=0.35).move(0.25, 0, 2.02).paint("yellow", glow=True)
halo = rock(0.11, seed=7, detail=1, rough=0.5).move(0.30, -0.12, 2.08).paint("red", glow=True)
foot = ball(0.22, 0.32, 0.17, 10, 6).move(0.31, -0.06, 0.16).paint(lambda v: mix("C93A44", "orange", v.z / 0.3))
hand = ball(0.17, 0.17, 0.17, 8, 6).move(0.80, -0.12, 0.86).paint("orange")

rig = armature("Rig", BONES)
build(
    "Bomb",
    [
        join(shell, band, face, cap).weigh("body"),
        fuse.weigh("fuse"),
        join(spark, halo).weigh("spark"),
        foot.weigh("footL").both(),
        hand.weigh("handL").both(),
    ],
    rig,
    reach=0.25,
    light=0.7,
)

flicker = [(i / 8, (0.8, 1.25, 0.9, 1.35, 0.75, 1.2, 1.0, 1.3, 0.8)[i]) for i in range(9)]


def steps(high, far):
    left = [(0, (0, -far, 0)), (0.25, (0, 0, 0)), (0.5, (0, far, 0)), (0.75, (0, 0, high)), (1, (0, -far, 0))]
    right = [(0, (0, far, 0)), (0.25, (0, 0, high)), (0.5, (0, -far, 0)), (0.75, (0, 0, 0)), (1, (0, far, 0))]
    return {"move": left}, {"move": right}


left, right = steps(0.22, 0.26)
act(rig, "Run", 0.5, {
    "body": {"move": wave(0.07, 2, 2), "turn": [(0, (8, 9, 0)), (0.5, (8, -9, 0)), (1, (8, 9, 0))]},
    "footL": left, "footR": right,
    "handL": {"move": wave(0.16, 1, 1)}, "handR": {"move": wave(-0.16, 1, 1)},
    "fuse": {"turn": wave(12, 2, 0)}, "spark": {"size": flicker},
}, loop=True)
act(rig, "Idle", 1.2, {
    "body": {"size": [(0, 1), (0.5, (1.04, 1.04, 0.95)), (1, 1)], "turn": wave(4, 1, 1)},
    "fuse": {"turn": wave(8, 1, 1)}, "spark": {"size": flicker},
}, loop=True)
act(rig, "Drop", 0.6, {  # tumbles in
    "root": {"move": [(0, (0, 0, 0)), (1, (0, 0, 0))]},
    "body": {"turn": [(0, (0, 0, 0)), (1, (360, 0, 0))]},
    "footL": {"move": [(0, (0.1, 0, 0.25)), (1, (0.1, 0, 0.25))]}, "footR": {"move": [(0, (-0.1, 0, 0.25)), (1, (-0.1, 0, 0.25))]},
    "spark": {"size": flicker},
}, loop=True)
act(rig, "Attack", 0.7, {  # ducks, then bursts forward with both fists
    "body": {"move": [(0, 0.0), (0.3, (0, 0.18, -0.12)), (0.5, (0, -0.45, 0.25)), (1, 0.0)],
             "turn": [(0, 0.0), (0.3, (-16, 0, 0)), (0.5, (24, 0, 0)), (1, 0.0)],
             "size": [(0, 1), (0.3, (1.1, 1.1, 0.82)), (0.5, (0.95, 0.95, 1.12)), (1, 1)]},
    "handL": {"move": [(0, 0.0), (0.3, (0.12, 0.35, 0.1)), (0.5, (-0.35, -0.75, 0.15)), (1, 0.0)]},
    "handR": {"move": [(0, 0.0), (0.3, (-0.12, 0.35, 0.1)), (0.5, (0.35, -0.75, 0.15)), (1, 0.0)]},
    "spark": {"size": [(0, 1), (0.5, 2.2), (1, 1)]},
})
act(rig, "Hurt", 0.45, {
    "body": {"turn": [(0, 0.0), (0.25, (-30, 12, 0)), (0.6, (10, -6, 0)), (1, 0.0)],
             "size": [(0, 1), (0.15, (1.2, 0.75, 1.05)), (0.5, (0.94, 1.08, 0.97)), (1, 1)]},
    "handL": {"move": [(0, 0.0), (0.3, (0.25, -0.2, 0.35)), (1, 0.0)]}, "handR": {"move": [(0, 0.0), (0.3, (-0.25, -0.2, 0.35)), (1, 0.0)]},
})
act(rig, "Dead", 0.4, {  # rolls over backwards
    "root": {"move": [(0, 0.0), (0.4, (0, 0, 0.6)), (0.85, 0.0), (1, 0.0)]},
    "body": {"turn": [(0, 0.0), (1, (-360, 0, 0))]},
    "footL": {"size": [(0, 1), (0.3, 0.6), (1, 1)]}, "footR": {"size": [(0, 1), (0.3, 0.6), (1, 1)]},
})
# Dead, it goes off at 0.4 s, and nothing is left of it.
hot = [(i / 10, (1 + 0.07 * i) * (1.12 if i % 2 else 0.96)) for i in range(8)] + [(0.8, 1.6), (0.86, 0.01), (1, 0.01)]
gone = [(0, 1), (0.8, 1), (0.86, 0.01), (1, 0.01)]
act(rig, "Swell", 0.5, {"body": {"size": hot}, "footL": {"size": gone}, "footR": {"size": gone}})
act(rig, "Spin", 0.5, {"root": {"turn": [(0, 0.0), (1, (0, 0, 900))], "move": [(0, 0.0), (0.8, (0, 0, 0.9)), (1, (0, 0, 0.9))],
                                "size": [(0, 1), (0.4, (0.8, 0.8, 1.2)), (0.8, 1.4), (0.86, 0.01), (1, 0.01)]}})
export("Enemies/Bomb")
