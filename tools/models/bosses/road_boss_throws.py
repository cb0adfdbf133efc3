"""What the road boss throws: small ones of its kind, a rocket, bombs to keep away from, and the one that goes back to it."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "enemies"))
from _enemy import *

# ---------------------------------------------------------------- a small box on feet, wound up with a key

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 0.45)),
    "lid": ("body", (0, 0.45, 1.35)),
    "key": ("body", (0, 0.55, 0.9)),
    "footL": ("root", (0.3, 0, 0.25)),
    "footR": ("root", (-0.3, 0, 0.25)),
}


def springling(name, paint, trim, iris, grin, parts=()):
    body = box(1.15, 1.0, 0.98, 0.12, 2).move(0, 0, 0.88).paint(paint)
    edge = join(*[box(1.24, 1.09, 0.13, 0.04).move(0, 0, z).paint(trim) for z in (0.45, 1.30)])
    look_ = eyes(body, 0.25, 1.0, 0.20, 0.21, 0.6, iris=iris, lift=0.02)
    horn = tube([((0.24, 0, 1.34), 0.20), ((0.42, 0, 1.62), 0.16), ((0.68, 0, 1.70), 0.08), ((0.80, 0, 1.56), 0.03)], 8).paint(trim)
    bell = ball(0.10, segments=8, layers=6).move(0.82, 0, 1.50).paint("FFC93C")
    key = join(cylinder(0.06, 0.35, 6).turn(x=-90).paint("8A93A8"), ball(0.24, 0.05, 0.14, 10, 6).move(0.2, 0.36, 0).paint("FFC93C"), ball(0.24, 0.05, 0.14, 10, 6).move(-0.2, 0.36, 0).paint("FFC93C"))
    foot = ball(0.22, 0.32, 0.17, 10, 6).move(0.31, -0.06, 0.16).paint(trim)
    rig = armature("Rig", BONES)
    build(name, [join(body, edge, look_, mouth(body, 0.38, 0.74, 0.2, 4, lift=0.02, smile=0.05)).weigh("body"), join(horn, bell).both().weigh("lid"),
                 key.move(0, 0.48, 0.9).weigh("key"), foot.weigh("footL").both()], rig, reach=0.25, light=0.7)
    winding = {"turn": [(n / 8, (0, 90 * n / 2, 0)) for n in range(9)]}
    act(rig, "Idle1", 0.8, {"body": {"size": [(0, 1), (0.5, (1.05, 1.05, 0.9)), (1, 1)]}, "lid": {"turn": wave(10, 1, 1)}, "key": winding}, loop=True)
    act(rig, "Idle2", 0.6, {"body": {"turn": wave(8, 1, 1)}, "lid": {"turn": wave(-12, 1, 1)}, "key": winding}, loop=True)
    act(rig, "Run", 0.4, {
        "body": {"move": wave(0.08, 2, 2), "turn": [(0, (12, 9, 0)), (0.5, (12, -9, 0)), (1, (12, 9, 0))]}, "lid": {"turn": wave(16, 2, 0)}, "key": winding,
        "footL": {"move": [(0, (0, -0.25, 0)), (0.5, (0, 0.25, 0.04)), (0.75, (0, 0, 0.24)), (1, (0, -0.25, 0))]},
        "footR": {"move": [(0, (0, 0.25, 0.04)), (0.25, (0, 0, 0.24)), (0.5, (0, -0.25, 0)), (1, (0, 0.25, 0.04))]},
    }, loop=True)
    act(rig, "Die", 0.5, {"root": {"turn": [(0, 0.0), (1, (-400, 0, 200))], "move": [(0, 0.0), (0.4, (0, 0.6, 1.4)), (1, (0, 1.2, 0))], "size": [(0, 1), (0.6, 1.1), (1, 0.01)]}})
    export("Bosses/" + name)


springling("Springling", lambda v: mix("B93440", "FF6A70", (v.z - 0.4) / 1.0), "white", "red", 0.3)

# ---------------------------------------------------------------- the rocket

rocket = lathe([(0.0, -1.30), (0.26, -1.15), (0.52, -0.75), (0.62, -0.2), (0.60, 0.6), (0.46, 1.0), (0.34, 1.05)], 14).turn(x=-90)
rocket.shape(lambda v: Vector((v.x, v.y, v.z))).move(0, 0, 0.75)
rocket.paint(lambda v: "F2545B" if v.y < -0.55 or 0.1 < v.y < 0.45 else "white")
fin = prism([(0, 0), (0.55, 0.35), (0.55, 0.75), (0, 0.6)], 0.1, 0.03).move(0.5, 0.45, 0.70).paint("F2545B")
fins = join(fin, fin.mirror(), fin.copy().move(0, 0, -0.7).turn(y=-90).move(0, 0, 0.75))
gaze = join(eyes(rocket, 0.24, 0.95, 0.17, 0.17, 0.6, iris="red", lift=0.03), mouth(rocket, 0.26, 0.66, 0.16, 4, lift=0.03))
flame = lathe([(0.30, 0), (0.26, 0.35), (0.12, 0.75), (0, 1.0)], 10).turn(x=-90).move(0, 1.0, 0.75).paint(lambda v: mix("FFF3B8", "FF8A3D", (v.y - 1.0) / 0.9), glow=True)
rig = armature("Rig", {"root": (None, (0, 0, 0)), "body": ("root", (0, 0, 0.75)), "flame": ("body", (0, 1.0, 0.75))})
build("Rocket", [join(rocket, fins, gaze).weigh("body"), flame.weigh("flame")], rig, reach=0.25, light=0.7)
act(rig, "Fly", 0.5, {"body": {"turn": [(0, (0, 12, 0)), (0.5, (0, -12, 0)), (1, (0, 12, 0))], "move": wave(0.06, 2, 2)},
                      "flame": {"size": [(i / 8, (0.9, (0.7, 1.3, 0.8, 1.4, 0.75, 1.25, 0.9, 1.35, 0.7)[i], 0.9)) for i in range(9)]}}, loop=True)
export("Bosses/Rocket")

# ---------------------------------------------------------------- bombs

# Keep away: red and white, with horns all over.
shell = ball(0.72, segments=18, layers=12).move(0, 0, 0.85)
shell.paint(lambda v: "F2545B" if math.floor((math.atan2(v.x, -v.y) / math.pi + 1) * 4 + 0.5) % 2 else "white")
cap = lathe([(0.30, -0.1), (0.34, 0), (0.26, 0.1), (0, 0.14)], 12).move(0, 0, 1.50).paint("2A2F45")
wick = tube([((0, 0, 1.55), 0.06), ((0.04, 0, 1.72), 0.05), ((0.18, 0, 1.84), 0.045)], 6).paint("F7DFA3")
spark = rock(0.18, seed=4, detail=1, rough=0.35).move(0.24, 0, 1.88).paint("FFE14D", glow=True)
spikes = []
for i in range(8):
    a = 2 * math.pi * (i + 0.5) / 8
    spikes.append(cylinder(0.13, 0.28, 6, top=0).turn(y=90).move(0.66, 0, 0).turn(z=math.degrees(a)).move(0, 0, 0.85).paint("2A2F45"))
build("RoadBomb", [shell, cap, wick, spark, *spikes], reach=0.25, light=0.7)
export("Bosses/RoadBomb")

# Touch it: blue and green, with a star, and cheerful.
rig = armature("Rig", {"root": (None, (0, 0, 0)), "body": ("root", (0, 0, 0.7)), "spark": ("body", (0.24, 0, 1.95))})
shell = ball(0.78, segments=18, layers=12).move(0, 0, 0.9).paint(lambda v: mix("1F8FD0", "7FE9FF", (v.z - 0.2) / 1.4))
belt = lathe([(0.79, -0.12), (0.83, -0.08), (0.83, 0.08), (0.79, 0.12)], 20).cut(lambda c, n: abs(n.z) > 0.9).move(0, 0, 0.62).paint("7BD34F", glow=True)
eye = join(pasted(oval(0.26, 1.12, 0.17, 0.22), shell, 0.02).paint("white", glow=True), pasted(oval(0.23, 1.10, 0.10, 0.14, 10), shell, 0.035).paint("ink"),
           pasted(oval(0.27, 1.16, 0.04, 0.05, 8), shell, 0.05).paint("white", glow=True)).both()
smile = pasted([(0.24 * math.cos(a), 0.90 - 0.03 + 0.17 * math.sin(a)) for a in [math.pi + math.pi * i / 10 for i in range(11)]], shell, 0.03).paint("ink")
cap = lathe([(0.28, -0.1), (0.32, 0), (0.24, 0.1), (0, 0.14)], 12).move(0, 0, 1.62).paint("7BD34F")
wick = tube([((0, 0, 1.66), 0.06), ((0.04, 0, 1.82), 0.05), ((0.2, 0, 1.93), 0.045)], 6).paint("white")
spark = rock(0.2, seed=4, detail=1, rough=0.35).move(0.26, 0, 1.97).paint("BFFF7A", glow=True)
build("GoodBomb", [join(shell, belt, eye, smile, cap, wick).weigh("body"), spark.weigh("spark")], rig, reach=0.25, light=0.6)
flicker = {"size": [(i / 8, (0.8, 1.25, 0.9, 1.35, 0.75, 1.2, 1.0, 1.3, 0.8)[i]) for i in range(9)]}
act(rig, "bombStart", 0.4, {"root": {"size": [(0, 0.2), (0.6, 1.2), (1, 1)]}, "spark": flicker})
act(rig, "bombIdle", 0.7, {"body": {"size": [(0, (1.05, 1.05, 0.92)), (0.5, (0.96, 0.96, 1.06)), (1, (1.05, 1.05, 0.92))], "move": [(0, 0.0), (0.5, (0, 0, 0.12)), (1, 0.0)]}, "spark": flicker}, loop=True)
act(rig, "fly", 0.4, {"body": {"turn": [(n / 8, (-45 * n, 0, 0)) for n in range(9)]}, "spark": {"size": [(0, 2), (0.5, 2.8), (1, 2)]}}, loop=True)
export("Bosses/GoodBomb")

# ---------------------------------------------------------------- where they wait: a wide tailboard with three pads

board = box(9.0, 1.9, 0.4, 0.12).move(0, 0, -0.2).paint(lambda v: mix("232B5D", "4B57A8", (v.z + 0.4) / 0.4))
rim = join(*[box(0.9, 0.2, 0.46, 0.04).move(-4.05 + 0.9 * i, -0.98, -0.2).paint("F2545B" if i % 2 else "white") for i in range(10)])
pads = join(*[lathe([(0.78, 0), (0.74, 0.12), (0.60, 0.12), (0.56, 0.05), (0, 0.05)], 18).move(x, 0, 0).paint("FFC93C").paint("F2545B", lambda c, n: n.z > 0.9 and abs(c.z - 0.05) < 0.01, glow=True) for x in (-3, 0, 3)])
arms = join(*[box(0.35, 2.2, 0.3, 0.05).move(x, 1.0, -0.45).paint("8A93A8") for x in (-1.8, 1.8)])
build("Tailboard", [board, rim, pads, arms], reach=0.5, light=0.7)
export("Bosses/Tailboard")
