"""A tall jelly with one eye and two feelers; it hops."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _enemy import *

BONES = {
    "root": (None, (0, 0, 0)),
    "low": ("root", (0, 0, 0.1)),
    "top": ("low", (0, 0, 1.0)),
    "eye": ("top", (0, -0.4, 1.45)),
    "feelerL": ("top", (0.18, 0, 1.95)),
    "feelerR": ("top", (-0.18, 0, 1.95)),
}


def bend(v):
    up = min(1, max(0, (v.z - 0.65) / 0.7))
    return {b: w for b, w in (("low", 1 - up), ("top", up)) if w > 0}


jelly = lathe([(0.55, 0.0), (0.86, 0.10), (0.84, 0.32), (0.66, 0.66), (0.55, 1.05), (0.56, 1.40), (0.48, 1.74), (0.28, 1.98), (0, 2.06)], 18)
jelly.paint(lambda v: mix("0E7A3C", "A8F03C", v.z / 1.9))
drips = [ball(r, r, 0.12, 8, 5).move(0.82 * math.cos(a), 0.82 * math.sin(a), 0.07).paint("0E7A3C") for a, r in ((0.4, 0.2), (1.9, 0.16), (3.3, 0.22), (5.3, 0.18))]
spots = [pasted(oval(x, z, r, r * 1.2, 10), jelly, 0.03).paint("D9FF8A") for x, z, r in ((0.44, 0.55, 0.10), (-0.50, 0.42, 0.13), (-0.30, 0.68, 0.07))]
globe = ball(0.40, 0.30, 0.40, 16, 10).move(0, -0.38, 1.42).paint("white", glow=True)
iris = join(
    pasted(oval(0, 1.38, 0.20, 0.22, 14), globe, 0.010, fine=True).paint("7A2BE0", glow=True),
    pasted(oval(0, 1.36, 0.10, 0.13, 10), globe, 0.022).paint("ink"),
    pasted(oval(0.08, 1.47, 0.045, 0.05, 7), globe, 0.034).paint("FFFFFF", glow=True),
)
lid = ball(0.43, 0.33, 0.43, 16, 10).cut(lambda c, n: c.z < 0.14 + 0.12 * abs(c.x)).turn(x=8).move(0, -0.38, 1.42).paint("0E7A3C")
grin = mouth(jelly, 0.34, 0.88, 0.15, 4, "3A0F52")
feeler = tube([((0.16, 0, 1.90), 0.07), ((0.30, 0, 2.20), 0.055), ((0.46, 0, 2.38), 0.045)], 6).paint("A8F03C")
knob = ball(0.13, segments=9, layers=6).move(0.50, 0, 2.42).paint("7A2BE0", glow=True)

rig = armature("Rig", BONES)
build("Green", [join(jelly, drips, spots, grin).weigh(bend), join(globe, iris, lid).weigh("eye"), join(feeler, knob).weigh("feelerL").both()], rig, reach=0.2, light=0.6)

swing = {"feelerL": {"turn": wave(16, 1, 0)}, "feelerR": {"turn": wave(16, 1, 0, 0.1)}}
act(rig, "Idle", 1.2, {**swing, "low": {"size": [(0, 1), (0.5, (1.07, 1.07, 0.92)), (1, 1)]}, "top": {"turn": wave(8, 1, 1)}}, loop=True)
act(rig, "Run", 0.55, {  # one hop
    "root": {"move": [(0, 0.0), (0.15, 0.0), (0.55, (0, 0, 0.75)), (0.95, 0.0), (1, 0.0)]},
    "low": {"size": [(0, (1.2, 1.2, 0.72)), (0.25, (0.85, 0.85, 1.2)), (0.55, 1), (0.85, (0.9, 0.9, 1.12)), (1, (1.2, 1.2, 0.72))]},
    "top": {"turn": [(0, (14, 0, 0)), (0.4, (-8, 0, 0)), (1, (14, 0, 0))]},
    "feelerL": {"turn": [(0, (-30, 0, 0)), (0.4, (35, 0, 0)), (1, (-30, 0, 0))]}, "feelerR": {"turn": [(0, (-30, 0, 0)), (0.4, (35, 0, 0)), (1, (-30, 0, 0))]},
}, loop=True)
act(rig, "Rise", 0.9, {  # grows out of the ground
    "root": {"size": [(0, (1.5, 1.5, 0.04)), (0.35, (0.7, 0.7, 1.35)), (0.6, (1.15, 1.15, 0.85)), (0.8, (0.95, 0.95, 1.06)), (1, 1)]},
    "top": {"turn": [(0, 0.0), (0.4, (0, 0, 60)), (1, 0.0)]}})
act(rig, "Attack", 0.65, {"top": {"turn": [(0, 0.0), (0.35, (-42, 0, 0)), (0.55, (62, 0, 0)), (1, 0.0)]}, "low": {"size": [(0, 1), (0.35, (1.15, 1.15, 0.8)), (0.55, (0.9, 0.9, 1.25)), (1, 1)]},
                          "eye": {"size": [(0, 1), (0.5, 1.35), (1, 1)]}})
act(rig, "Hurt", 0.45, {"top": {"turn": [(0, 0.0), (0.25, (-40, 18, 0)), (0.55, (20, -10, 0)), (1, 0.0)]}, "low": {"size": [(0, 1), (0.2, (1.25, 1.25, 0.7)), (0.55, (0.9, 0.9, 1.12)), (1, 1)]},
                        "eye": {"size": [(0, 1), (0.2, (1.2, 1.2, 0.3)), (1, 1)]}})
act(rig, "Dead", 0.7, {"root": {"size": [(0, 1), (0.3, (0.75, 0.75, 1.3)), (1, (1.6, 1.6, 0.08))]}, "top": {"turn": [(0, 0.0), (0.6, (-20, 0, 120)), (1, (-20, 0, 200))]}})
export("Enemies/Green")
