"""A bat with wings as wide as a lane."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _enemy import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 1.25)),
    "wingL": ("body", (0.34, 0.05, 1.35)),
    "tipL": ("wingL", (0.95, 0.08, 1.45)),
    "wingR": ("body", (-0.34, 0.05, 1.35)),
    "tipR": ("wingR", (-0.95, 0.08, 1.45)),
    "earL": ("body", (0.22, 0, 1.66)),
    "earR": ("body", (-0.22, 0, 1.66)),
    "feet": ("body", (0, 0.05, 0.85)),
}

trunk = ball(0.50, 0.46, 0.50, 16, 11).move(0, 0, 1.25)
trunk.paint(lambda v: mix("8E1F63", "FF4FA0", (v.z - 0.75) / 0.95))
belly = pasted(oval(0, 0.96, 0.20, 0.13, 14), trunk, 0.022, fine=True).paint("FFC6DE")
face = join(eyes(trunk, 0.19, 1.38, 0.155, 0.18, iris="FFC93C", white="FFF8EC"), mouth(trunk, 0.22, 1.17, 0.11, 2))
ear = tube([((0.20, 0, 1.60), (0.17, 0.08)), ((0.30, 0.02, 1.85), (0.13, 0.06)), ((0.40, 0.04, 2.10), 0)], 6)
ear.paint(lambda v: mix("C22F7C", "FF8FC4", (v.z - 1.65) / 0.4))
foot = ball(0.09, 0.12, 0.09, 7, 5).move(0.16, -0.02, 0.78).paint("FFC93C")


def wing():
    """Skin between three fingers, seen from both sides."""
    outline = [(0.30, 1.52), (0.62, 1.86), (1.02, 1.90), (1.50, 1.72), (1.62, 1.38), (1.34, 1.46), (1.20, 1.08), (0.98, 1.30), (0.74, 0.98), (0.58, 1.22), (0.32, 1.10)]
    skin = prism([(x, z) for x, z in outline][::-1], 0.05).turn(x=90).move(0, 0.10, 0)
    skin.paint(lambda v: mix("5B2BB0", "9B5CF2", (v.x - 0.3) / 1.2))
    fingers = [tube([((0.62, 0.03, 1.80), 0.045), ((x, 0.05, z), 0.02)], 5).paint("FF4FA0")
               for x, z in ((1.58, 1.42), (1.20, 1.14), (0.74, 1.04))]
    arm = tube([((0.30, 0.03, 1.45), 0.07), ((0.62, 0.03, 1.82), 0.055)], 5).paint("FF4FA0")
    return join([skin, arm] + fingers)


def spread(v):
    outer = min(1, max(0, (v.x - 0.75) / 0.4))
    return {b: w for b, w in (("wingL", 1 - outer), ("tipL", outer)) if w > 0}


rig = armature("Rig", BONES)
build("Fly", [join(trunk, belly, face).weigh("body"), wing().weigh(spread).both(), ear.weigh("earL").both(), foot.both().weigh("feet")], rig, reach=0.15, light=0.55)


def flap(times, far, rise=0.10):
    left, right = wave(far, times, 1, 0.0), wave(-far, times, 1, 0.0)
    tipl, tipr = wave(far * 0.8, times, 1, -0.18), wave(-far * 0.8, times, 1, -0.18)
    return {"wingL": {"turn": left}, "wingR": {"turn": right}, "tipL": {"turn": tipl}, "tipR": {"turn": tipr},
            "root": {"move": wave(rise, times, 2, 0.25)}, "earL": {"turn": wave(6, times, 0)}, "earR": {"turn": wave(6, times, 0)}}


act(rig, "Idle", 1.0, flap(2, 32), loop=True)
act(rig, "Run", 0.5, {**flap(2, 40, 0.07), "body": {"turn": [(0, (20, 0, 0)), (1, (20, 0, 0))]}, "feet": {"turn": [(0, (40, 0, 0)), (1, (40, 0, 0))]}}, loop=True)
act(rig, "Dive", 0.6, {"body": {"turn": [(0, (38, 0, 0)), (1, (38, 0, 0))]}, "wingL": {"turn": [(0, (0, 28, 20)), (0.5, (0, 34, 20)), (1, (0, 28, 20))]},
                       "wingR": {"turn": [(0, (0, -28, -20)), (0.5, (0, -34, -20)), (1, (0, -28, -20))]}}, loop=True)
act(rig, "Attack", 0.6, {"body": {"turn": [(0, 0.0), (0.3, (-30, 0, 0)), (0.55, (40, 0, 0)), (1, 0.0)], "move": [(0, 0.0), (0.3, (0, 0.25, 0.3)), (0.55, (0, -0.6, -0.2)), (1, 0.0)]},
                         "wingL": {"turn": [(0, 0.0), (0.3, (0, -60, 0)), (0.55, (0, 40, -40)), (1, 0.0)]}, "wingR": {"turn": [(0, 0.0), (0.3, (0, 60, 0)), (0.55, (0, -40, 40)), (1, 0.0)]}})
act(rig, "Hurt", 0.45, {"root": {"turn": [(0, 0.0), (0.3, (-35, 20, 0)), (1, 0.0)]}, "body": {"size": [(0, 1), (0.15, (1.2, 0.8, 0.9)), (1, 1)]},
                        "wingL": {"turn": [(0, 0.0), (0.25, (0, -70, 0)), (0.6, (0, 30, 0)), (1, 0.0)]}, "wingR": {"turn": [(0, 0.0), (0.25, (0, 70, 0)), (0.6, (0, -30, 0)), (1, 0.0)]}})
act(rig, "Dead", 0.6, {"root": {"turn": [(0, 0.0), (1, (-180, 0, 180))], "move": [(0, 0.0), (0.35, (0, 0, 0.6)), (1, (0, 0, 1.4))]},
                       "wingL": {"turn": [(0, 0.0), (0.4, (0, -80, 0)), (1, (0, -100, 0))]}, "wingR": {"turn": [(0, 0.0), (0.4, (0, 80, 0)), (1, (0, 100, 0))]}})
act(rig, "Fallen", 0.5, {"root": {"turn": [(0, (-180, 0, 180)), (1, (-180, 0, 540))], "move": [(0, (0, 0, 1.4)), (1, (0, 0, 1.1))], "size": [(0, 1), (1, 0.5)]},
                         "wingL": {"turn": [(0, (0, -100, 0)), (1, (0, -120, 0))]}, "wingR": {"turn": [(0, (0, 100, 0)), (1, (0, 120, 0))]}})
export("Enemies/Fly")
