"""A mouse with huge ears, and the barrel that it hides in: whole, and as staves that fly apart."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _enemy import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 0.45)),
    "head": ("body", (0, 0, 0.98)),
    "earL": ("head", (0.26, 0, 1.50)),
    "earR": ("head", (-0.26, 0, 1.50)),
    "armL": ("body", (0.36, 0, 0.82)),
    "armR": ("body", (-0.36, 0, 0.82)),
    "footL": ("root", (0.2, 0, 0.2)),
    "footR": ("root", (-0.2, 0, 0.2)),
    "tail": ("body", (0, 0.3, 0.45)),
}


def grey(v):
    return mix("4A6FA5", "A9C8F0", (v.z - 0.3) / 1.2)


def ears():
    ear = prism(oval(0, 0, 0.36, 0.38, 16), 0.10, 0.03).turn(x=90).move(0.46, 0.05, 1.72).paint("6D93C9")
    return join(ear, prism(oval(0, 0, 0.26, 0.28, 14), 0.02).turn(x=90).move(0.46, -0.045, 1.71).paint("pink"))


head = ball(0.46, 0.42, 0.40, 16, 10).shape(lambda v: Vector((v.x, v.y * (1.2 if v.y < 0 else 1), v.z))).move(0, -0.02, 1.28).paint(grey)
nose = ball(0.10, 0.09, 0.08, 8, 6).move(0, -0.55, 1.24).paint("red", glow=True)
face = join(eyes(head, 0.17, 1.38, 0.12, 0.15, iris="red"), mouth(head, 0.20, 1.13, 0.09, 2, lift=0.016))
trunk = ball(0.38, 0.34, 0.42, 12, 8).move(0, 0, 0.62).paint(grey)
shirt = pasted(oval(0, 0.60, 0.20, 0.22, 12), trunk, 0.02, fine=True).paint("white")
arm = tube([((0.32, 0, 0.82), 0.10), ((0.56, -0.10, 0.72), 0.085), ((0.66, -0.24, 0.70), 0.11)], 7).paint(grey)
foot = ball(0.15, 0.26, 0.10, 9, 5).move(0.20, -0.08, 0.10).paint("pink")
tail = tube([((0, 0.30, 0.42), 0.06), ((0.1, 0.62, 0.38), 0.05), ((0.25, 0.80, 0.60), 0.04), ((0.22, 0.86, 0.86), 0.02)], 6).paint("pink")

rig = armature("Rig", BONES)
build("Mouse", [join(head, nose, face).weigh("head"), join(trunk, shirt).weigh("body"), ears().weigh("earL").both(), arm.weigh("armL").both(),
                foot.weigh("footL").both(), tail.weigh("tail")], rig, reach=0.2, light=0.6)

run = {"root": {"move": wave(0.06, 2, 2)}, "body": {"turn": [(0, (16, 0, 6)), (0.5, (16, 0, -6)), (1, (16, 0, 6))]},
       "footL": {"move": [(0, (0, -0.3, 0)), (0.5, (0, 0.3, 0.05)), (0.75, (0, 0, 0.25)), (1, (0, -0.3, 0))]},
       "footR": {"move": [(0, (0, 0.3, 0.05)), (0.25, (0, 0, 0.25)), (0.5, (0, -0.3, 0)), (1, (0, 0.3, 0.05))]},
       "armL": {"turn": wave(45, 1, 0)}, "armR": {"turn": wave(-45, 1, 0)},
       "earL": {"turn": wave(14, 2, 0)}, "earR": {"turn": wave(14, 2, 0)}, "tail": {"turn": wave(18, 1, 2)}}
act(rig, "Run", 0.4, run, loop=True)
act(rig, "Idle", 1.0, {"body": {"size": [(0, 1), (0.5, (1.03, 1.03, 0.96)), (1, 1)]}, "head": {"turn": wave(7, 1, 2)}, "earL": {"turn": wave(10, 2, 0)},
                       "earR": {"turn": wave(10, 2, 0, 0.2)}, "tail": {"turn": wave(22, 1, 2)}}, loop=True)
act(rig, "Appear", 0.6, {"root": {"move": [(0, 0.0), (0.45, (0, 0, 1.6)), (0.9, 0.0), (1, 0.0)], "turn": [(0, 0.0), (0.85, (0, 0, 360)), (1, (0, 0, 360))], "size": [(0, 0.5), (0.35, (0.9, 0.9, 1.2)), (0.92, (1.2, 1.2, 0.75)), (1, 1)]},
                         "armL": {"turn": [(0, 0.0), (0.4, (0, -70, 0)), (1, 0.0)]}, "armR": {"turn": [(0, 0.0), (0.4, (0, 70, 0)), (1, 0.0)]}})
act(rig, "Change", 0.7, {"root": {"turn": [(0, 0.0), (1, (0, 0, 900))], "move": [(0, 0.0), (0.5, (0, 0, 0.7)), (1, 0.0)], "size": [(0, 1), (0.5, 1.1), (1, (0.6, 0.6, 0.3))]}})
act(rig, "Attack", 0.55, {"body": {"turn": [(0, 0.0), (0.3, (-22, 0, 0)), (0.5, (34, 0, 0)), (1, 0.0)], "move": [(0, 0.0), (0.5, (0, -0.4, 0.2)), (1, 0.0)]},
                          "armL": {"turn": [(0, 0.0), (0.3, (70, 0, 0)), (0.5, (-110, 0, 0)), (1, 0.0)]}, "armR": {"turn": [(0, 0.0), (0.3, (70, 0, 0)), (0.5, (-110, 0, 0)), (1, 0.0)]}})
act(rig, "Hurt", 0.45, {"body": {"turn": [(0, 0.0), (0.3, (-40, 14, 0)), (1, 0.0)]}, "head": {"size": [(0, 1), (0.15, (1.25, 1.1, 0.75)), (1, 1)]},
                        "earL": {"turn": [(0, 0.0), (0.25, (0, 50, 0)), (1, 0.0)]}, "earR": {"turn": [(0, 0.0), (0.25, (0, -50, 0)), (1, 0.0)]}})
act(rig, "Dead", 0.65, {"root": {"turn": [(0, 0.0), (0.7, (-90, 0, 0)), (1, (-90, 0, 0))], "move": [(0, 0.0), (0.35, (0, 0.2, 0.8)), (0.8, (0, 0.4, 0.35)), (1, (0, 0.4, 0.35))]},
                        "armL": {"turn": [(0, 0.0), (0.6, (0, -80, 0))]}, "armR": {"turn": [(0, 0.0), (0.6, (0, 80, 0))]}})
export("Enemies/Mouse")

# ---------------------------------------------------------------- the barrel

STAVES = 10
WIDE = [(0.0, 0.50), (0.35, 0.62), (0.75, 0.66), (1.15, 0.62), (1.50, 0.50)]


def radius(z):
    return smooth_keys(WIDE, z)


def stave(i):
    """A tenth of the barrel's wall."""
    a0, a1 = (2 * math.pi * (i + s) / STAVES for s in (0.03, 0.97))
    loops = []
    for z in (0, 0.2, 0.45, 0.75, 1.05, 1.3, 1.5):
        r = radius(z)
        loops.append([((r - t) * math.cos(a), (r - t) * math.sin(a), z) for a, t in ((a0, 0), (a1, 0), (a1, 0.08), (a0, 0.08))])
    shade = ("C77B3B", "B3692E")[i % 2]
    part = rings(loops, smooth=False)
    return part.paint(lambda v: "red" if 0.18 < v.z < 0.32 or 1.18 < v.z < 1.32 else shade)


def barrel(name, broken):
    bones = {"root": (None, (0, 0, 0)), "body": ("root", (0, 0, 0)), "earL": ("body", (0.26, 0, 1.5)), "earR": ("body", (-0.26, 0, 1.5))}
    for i in range(STAVES if broken else 0):
        a = 2 * math.pi * (i + 0.5) / STAVES
        bones["stave%d" % i] = ("root", (0.6 * math.cos(a), 0.6 * math.sin(a), 0.75))
    frame = armature("Rig", bones)
    parts = [stave(i).weigh("stave%d" % i if broken else "body") for i in range(STAVES)]
    if not broken:
        wall = lathe([(radius(z) + 0.0, z) for z in (0, 0.35, 0.75, 1.15, 1.5)], 20).paint("7A431C").size(0.90, 0.90, 1)
        hoops = [lathe([(radius(z) + 0.03, z - 0.07), (radius(z) + 0.03, z + 0.07)], 20).cut(lambda c, n: abs(n.z) > 0.5).paint("red") for z in (0.25, 1.25)]
        dark_ = pasted(oval(0, 0.80, 0.40, 0.20, 16), wall, 0.10, fine=True).paint("1B1030")
        look_ = eyes(wall, 0.17, 0.80, 0.12, 0.13, iris="red", lift=0.055)
        top = cylinder(0.44, 0.02, 14).move(0, 0, 1.42).paint("1B1030")
        parts += [join([wall, dark_, look_, top] + hoops).weigh("body"), ears().move(-0.12, 0, 0.02).weigh("earL").both()]
    build(name, parts, frame, reach=0.2, light=0.65)
    return frame


frame = barrel("MouseBarrel", False)
hop = [(0, 0.0), (0.5, (0, 0, 0.35)), (1, 0.0)]
act(frame, "Run", 0.45, {"root": {"move": hop, "size": [(0, (1.1, 1.1, 0.86)), (0.3, (0.95, 0.95, 1.08)), (0.8, (0.96, 0.96, 1.06)), (1, (1.1, 1.1, 0.86))]},
                         "body": {"turn": [(0, (10, 8, 0)), (0.5, (4, -8, 0)), (1, (10, 8, 0))]}, "earL": {"turn": wave(22, 1, 0)}, "earR": {"turn": wave(22, 1, 0)}}, loop=True)
act(frame, "Idle", 1.0, {"body": {"turn": wave(5, 2, 1)}, "earL": {"turn": wave(10, 1, 0)}, "earR": {"turn": wave(10, 1, 0, 0.3)}}, loop=True)
export("Enemies/MouseBarrel")

frame = barrel("MouseStaves", True)
flight = {}
for i in range(STAVES):
    a = 2 * math.pi * (i + 0.5) / STAVES
    far = 1.5 + 0.5 * (i % 3)
    flight["stave%d" % i] = {"move": [(0, 0.0), (0.45, (far * math.cos(a), far * math.sin(a), 1.1 + 0.3 * (i % 2))), (1, (far * 1.6 * math.cos(a), far * 1.6 * math.sin(a), -0.6))],
                             "turn": [(0, 0.0), (1, (300 * math.sin(a), -300 * math.cos(a), 90 * (i % 3)))]}
act(frame, "Burst", 0.6, flight)
export("Enemies/MouseStaves")
