"""The queen's guard: as large as a dog, nearly all sting."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hornet import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 0.9)),
    "tail": ("body", (0, 0.10, 0.62)),
    "wingL": ("body", (0.20, 0.22, 1.10)),
    "wingR": ("body", (-0.20, 0.22, 1.10)),
}

skull = ball(0.46, 0.40, 0.42, 16, 11).move(0, -0.08, 1.05).paint(lambda v: mix(DARK, VIOLET, (v.z - 0.65) / 0.7))
face = join(eyes(skull, 0.20, 1.10, 0.165, 0.19, 0.7, iris=RED), mouth(skull, 0.18, 0.86, 0.08, 3))
feeler = tube([((0.18, -0.25, 1.38), 0.04), ((0.32, -0.42, 1.62), 0.03)], 5).paint(DARK)
knob = ball(0.07, segments=7, layers=5).move(0.33, -0.43, 1.66).paint(GLOW, glow=True)
rings_ = [((0, 0.10, 0.72), 0.26), ((0, 0.18, 0.58), 0.35), ((0, 0.16, 0.42), 0.34), ((0, 0.06, 0.28), 0.26), ((0, -0.08, 0.20), 0.14)]
belly = tube(rings_, 14).paint(RED)
belly.paint(CREAM, where=lambda c, n: 0.42 < c.z < 0.58)
sting = tube([((0, -0.05, 0.21), 0.10), ((0, -0.55, 0.16), 0)], 7).paint(GLOW, glow=True)

rig = armature("Rig", BONES)
build("Hornet", [join(skull, face, feeler.both(), knob.both()).weigh("body"), join(belly, sting).weigh("tail"), wing((0.20, 0.25, 1.10), 1.0, 0.45, 0.5, 0.03).weigh("wingL").both()], rig, reach=0.2, light=0.6)

fly = buzz(("wing",), 26, 4)
act(rig, "Idle", 0.8, {**fly, "root": {"move": wave(0.08, 1, 2)}, "tail": {"turn": wave(8, 1, 0)}}, loop=True)
act(rig, "Run", 0.5, {**fly, "body": {"turn": [(0, (24, 0, 0)), (1, (24, 0, 0))]}, "tail": {"turn": wave(6, 1, 0)}}, loop=True)
act(rig, "Rise", 0.8, {**buzz(("wing",), 34, 6), "root": {"size": [(0, 0.05), (0.5, 1.2), (1, 1)], "turn": [(0, (0, 0, 360)), (0.6, 0.0), (1, 0.0)]}})
act(rig, "Attack", 1.1, {**fly, "root": {"move": [(0, 0.0), (0.5, (0, 0.6, 0.3)), (0.66, (0, -1.2, 0)), (1, 0.0)]}, "body": {"turn": [(0, 0.0), (0.5, (-36, 0, 0)), (0.66, (-60, 0, 0)), (1, 0.0)]}, "tail": {"turn": [(0, 0.0), (0.5, (-30, 0, 0)), (0.66, (-40, 0, 0)), (1, 0.0)]}})
act(rig, "Hurt", 0.4, {"root": {"turn": [(0, 0.0), (0.3, (-30, 26, 0)), (1, 0.0)], "move": [(0, 0.0), (0.3, (0, 0.4, 0.1)), (1, 0.0)]}, "body": {"size": [(0, 1), (0.2, (1.25, 0.8, 0.85)), (1, 1)]}})
act(rig, "Dead", 0.6, {"root": {"turn": [(0, 0.0), (1, (-200, 0, 300))], "move": [(0, 0.0), (0.35, (0, 0.3, 0.5)), (1, (0, 0.5, -0.6))], "size": [(0, 1), (0.5, 1), (1, 0.4)]}})
export("Bosses/Hornet")
