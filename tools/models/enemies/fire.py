"""A living flame around a lump of coal; it hovers."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _enemy import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 0.95)),
    "flame1": ("body", (0, 0, 1.35)),
    "flame2": ("flame1", (0, 0, 1.80)),
    "tail": ("body", (0, 0, 0.55)),
    "handL": ("body", (0.80, 0, 1.0)),
    "handR": ("body", (-0.80, 0, 1.0)),
}


def heat(v):
    return mix("E8352B", "FFD23C", (v.z - 0.7) / 1.2) if v.z < 1.9 else mix("FFD23C", "FFF6C8", (v.z - 1.9) / 0.5)


def hang(v):
    """Weights from the tail's point up into the flame's."""
    z = v.z
    tail, one, two = (min(1, max(0, s)) for s in ((0.75 - z) / 0.3, (z - 1.2) / 0.35, (z - 1.7) / 0.35))
    return {b: w for b, w in (("tail", tail), ("body", (1 - tail) * (1 - one)), ("flame1", one * (1 - two)), ("flame2", two)) if w > 0}


mantle = lathe(
    [(0, 0.15), (0.16, 0.36), (0.42, 0.60), (0.68, 0.88), (0.74, 1.12), (0.64, 1.40), (0.42, 1.72), (0.20, 2.08), (0, 2.45)], 16
)
mantle.shape(lambda v: Vector((v.x, v.y * 0.9 + 0.18 * max(0, v.z - 1.4) ** 1.5, v.z)))
mantle.paint(heat, glow=True)
tongues = []
for angle, size, tall in ((40, 0.24, 2.0), (-40, 0.24, 2.0), (115, 0.22, 1.85), (-115, 0.22, 1.85)):
    c, s = math.sin(math.radians(angle)), -math.cos(math.radians(angle))
    tongue = tube([((0.42 * c, 0.38 * s, 1.2), size), ((0.70 * c, 0.62 * s, 1.5), size * 0.8), ((0.72 * c, 0.66 * s, tall), 0)], 7)
    tongues.append(tongue.paint(lambda v: mix("F2452F", "FFC93C", (v.z - 1.2) / 0.8), glow=True))
coal = ball(0.50, 0.34, 0.40, 14, 9).move(0, -0.40, 1.05).paint(lambda v: mix("3A1420", "6B2430", (v.z - 0.7) / 0.7))
face = join(eyes(coal, 0.19, 1.13, 0.14, 0.17, iris="FFC93C"), mouth(coal, 0.25, 0.92, 0.13, 4, "FF8A3D"))
hand = rock(0.20, 0.20, 0.22, seed=3, detail=1, rough=0.2).move(0.95, -0.15, 0.92).paint(lambda v: mix("E8352B", "FFC93C", (v.z - 0.75) / 0.4), glow=True)

rig = armature("Rig", BONES)
build("Fire", [mantle.weigh(hang), join(tongues).weigh("flame1"), join(coal, face).weigh("body"), hand.weigh("handL").both()], rig, reach=0.2, light=0.5)

lick = {"flame1": {"turn": wave(10, 2, 0)}, "flame2": {"turn": wave(22, 2, 0, 0.2), "size": [(0, 1), (0.25, (1, 1, 1.25)), (0.5, 1), (0.75, (1, 1, 1.2)), (1, 1)]}, "tail": {"turn": wave(14, 1, 1)}}
act(rig, "Idle", 1.0, {**lick, "root": {"move": wave(0.10, 1, 2)}, "handL": {"move": wave(0.06, 1, 2, 0.3)}, "handR": {"move": wave(0.06, 1, 2, 0.5)}}, loop=True)
act(rig, "Run", 0.6, {**lick, "root": {"move": wave(0.08, 1, 2)}, "body": {"turn": [(0, (22, 0, 0)), (0.5, (26, 0, 0)), (1, (22, 0, 0))]},
                      "handL": {"move": [(0, (-0.1, -0.35, 0.1)), (0.5, (-0.1, -0.25, 0.2)), (1, (-0.1, -0.35, 0.1))]},
                      "handR": {"move": [(0, (0.1, -0.25, 0.2)), (0.5, (0.1, -0.35, 0.1)), (1, (0.1, -0.25, 0.2))]}}, loop=True)
act(rig, "Whirl", 0.9, {**lick, "root": {"turn": [(0, 0.0), (0.8, (0, 0, 1080)), (1, (0, 0, 1080))], "size": [(0, 0.15), (0.6, 1.25), (1, 1)], "move": [(0, 0.0), (0.5, (0, 0, 0.5)), (1, 0.0)]}})
act(rig, "Attack", 0.6, {"body": {"turn": [(0, 0.0), (0.3, (-28, 0, 0)), (0.55, (36, 0, 0)), (1, 0.0)], "size": [(0, 1), (0.3, 0.85), (0.55, 1.3), (1, 1)]},
                         "handL": {"move": [(0, 0.0), (0.3, (0.2, 0.4, 0.5)), (0.55, (-0.5, -0.9, 0)), (1, 0.0)]},
                         "handR": {"move": [(0, 0.0), (0.3, (-0.2, 0.4, 0.5)), (0.55, (0.5, -0.9, 0)), (1, 0.0)]},
                         "flame2": {"size": [(0, 1), (0.55, (1.3, 1.3, 1.8)), (1, 1)]}})


def thrown(side):
    return {"root": {"turn": [(0, 0.0), (0.35, (-12, -38 * side, 50 * side)), (1, 0.0)], "move": [(0, 0.0), (0.35, (-0.35 * side, 0.2, 0.15)), (1, 0.0)]},
            "body": {"size": [(0, 1), (0.15, (0.75, 1.1, 1.15)), (0.5, (1.1, 0.95, 0.92)), (1, 1)]},
            "flame2": {"size": [(0, 1), (0.2, 0.3), (1, 1)]}, "flame1": {"turn": [(0, 0.0), (0.3, (0, 35 * side, 0)), (1, 0.0)]}}


act(rig, "HurtLeft", 0.45, thrown(1))
act(rig, "HurtRight", 0.45, thrown(-1))
act(rig, "Dead", 0.7, {"root": {"turn": [(0, 0.0), (1, (0, 0, 540))], "move": [(0, 0.0), (0.4, (0, 0, 0.7)), (1, (0, 0, 0.1))]},
                       "body": {"size": [(0, 1), (0.3, 1.2), (1, 0.55)]}, "flame1": {"size": [(0, 1), (0.5, 0.6), (1, 0.2)]}})
export("Enemies/Fire")
