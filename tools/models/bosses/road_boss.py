"""The road boss: a lorry whose load has a face. It is a jack-in-the-box, and jumps up on its spring as a robot."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "enemies"))
from _enemy import *

BED = 1.9  # height of the lorry's bed
LIFT = 1.0  # of the box on its spring
WIDE, DEEP, HIGH = 5.2, 3.8, 4.4
LOW = BED + LIFT  # the box stands there as a robot

TOP = {
    "base": ("root", (0, 0, BED)),
    "box": ("root", (0, 0, LOW)),
    "brow": ("box", (0, -DEEP / 2, LOW + 3.1)),
    "mouth": ("box", (0, -DEEP / 2, LOW + 1.75)),
    "hornL": ("box", (1.5, 0, LOW + HIGH)),
    "hornR": ("box", (-1.5, 0, LOW + HIGH)),
}


def violet(v):
    return mix("3A2A86", "8E6BF0", (v.z - LOW) / HIGH)


def striped(a, b, thick, count):
    """A beam between two points in red and white pieces."""
    a, b = Vector(a), Vector(b)
    pieces = []
    for i in range(count):
        ends = [(a.lerp(b, (i + n) / count), thick) for n in (0, 1)]
        piece = tube(ends, 4, smooth=False, side=(0, 1, 0), square=1)
        pieces.append(piece.paint("F2545B" if i % 2 else "white"))
    return join(pieces)


def box_head():
    """The box with its face, its spring and its fool's cap."""
    front = -DEEP / 2
    body = box(WIDE, DEEP, HIGH, 0.35, 3).move(0, 0, LOW + HIGH / 2).paint(violet)
    x, y, z = WIDE / 2 - 0.12, DEEP / 2 - 0.12, HIGH - 0.12
    beams = [striped((s * x, t * y, LOW + 0.15), (s * x, t * y, LOW + z), 0.26, 7) for s in (1, -1) for t in (1, -1)]
    beams += [striped((-x, t * y, LOW + h), (x, t * y, LOW + h), 0.26, 9) for t in (1, -1) for h in (0.12, z)]
    rivets = [ball(0.11, segments=8, layers=4).move(s * 2.0, front - 0.02, LOW + h).paint("FFC93C") for s in (1, -1) for h in (0.6, 3.85)]
    look_ = eyes(body, 1.08, LOW + 2.75, 0.86, 0.92, 0.55, iris="red", lift=0.05).weigh("box")
    nose = ball(0.42, 0.42, 0.38, 12, 8).move(0, front - 0.22, LOW + 2.05).paint("F2545B").weigh("box")
    grin = mouth(body, 1.75, LOW + 1.62, 1.0, 8, "1B1030", 0.05, smile=0.25).weigh("mouth")
    brow = tube([((0.25, front - 0.16, LOW + 3.02), (0.20, 0.26)), ((1.2, front - 0.2, LOW + 3.45), (0.22, 0.30)), ((2.2, front - 0.14, LOW + 3.85), (0.12, 0.2))], 6, side=(0, 1, 0))
    brow = brow.paint("2A1F5C").both().weigh("brow")
    horn = tube([((1.3, 0, LOW + HIGH - 0.2), 0.95), ((1.75, 0, LOW + HIGH + 0.75), 0.80), ((2.6, 0, LOW + HIGH + 1.35), 0.52), ((3.3, 0, LOW + HIGH + 1.05), 0.26),
                 ((3.55, 0, LOW + HIGH + 0.55), 0.12)], 10)
    horn = horn.paint(lambda v: mix("F2545B", "C4313F", (v.x - 1) / 3))
    bell = join(ball(0.34, segments=10, layers=8).paint("FFC93C"), box(0.5, 0.12, 0.06).move(0, -0.28, -0.05).paint("7A431C")).move(3.6, 0, LOW + HIGH + 0.25)
    horns = join(horn, bell).weigh("hornL").both()
    rim = lathe([(1.75, 0), (1.95, 0.14), (1.75, 0.30)], 18).size(1, 0.72, 1).move(0, 0, LOW + HIGH - 0.12).paint("white")

    def follow(v):
        share = min(1, max(0, (v.z - BED) / LIFT))
        return {"box": share, "base": 1 - share}

    coils = 4
    profile = [(0.75, BED)]
    for i in range(coils):
        z = BED + LIFT * (i + 0.5) / coils
        profile += [(1.30, z), (0.80, BED + LIFT * (i + 1) / coils)]
    spring = lathe(profile, 14, smooth=False).paint(lambda v: "FFC93C" if math.hypot(v.x, v.y) > 1.1 else "8A5A12").weigh(follow)
    return [join(body, beams, rivets, rim).weigh("box"), look_, nose, grin, brow, horns, spring]


# ---------------------------------------------------------------- the lorry

WHEELS = [-2.7, 0.2, 3.1]
bones = {"ground": (None, (0, 0, 0)), "root": ("ground", (0, 0, 0)), "frame": ("root", (0, 0, 1.2)), **TOP}
bones["base"] = ("frame", TOP["base"][1])
bones["box"] = ("frame", TOP["box"][1])
for i, y in enumerate(WHEELS):
    for side, s in (("L", 1), ("R", -1)):
        bones["wheel%d%s" % (i, side)] = ("root", (s * 2.55, y, 0.95))

bed = box(5.0, 8.4, 0.55, 0.12).move(0, 0.2, BED - 0.28).paint(lambda v: mix("232B5D", "4B57A8", (v.z - 1.3) / 0.6))
side = box(0.3, 8.2, 0.5, 0.08).move(2.5, 0.2, BED - 0.3).paint("F2545B").both()
bumper = striped((-2.9, -4.15, 1.15), (2.9, -4.15, 1.15), 0.42, 10)
lamps = join(ball(0.32, 0.16, 0.32, 10, 6).move(2.25, -4.62, 1.15).paint("FFE14D", glow=True), ball(0.22, 0.14, 0.22, 10, 6).move(1.55, -4.62, 1.15).paint("white", glow=True)).both()
plate = join(box(1.5, 0.08, 0.6, 0.04).move(0, -4.62, 1.15).paint("white"), *[box(0.14, 0.04, 0.34).move(x, -4.68, 1.15).turn(y=0).paint("ink") for x in (-0.45, -0.15, 0.15, 0.45)])
cab = box(4.2, 1.9, 3.2, 0.35, 2).move(0, 3.5, BED + 1.5).paint(lambda v: mix("2B2358", "6B57C8", (v.z - BED) / 3))
glass = box(3.4, 0.1, 1.1, 0.05).move(0, 4.47, BED + 2.0).paint("8FE3FF")
stack = join(cylinder(0.26, 5.2, 10).paint("8A93A8"), cylinder(0.34, 0.4, 10).move(0, 0, 4.9).paint("F2545B"), cylinder(0.2, 0.05, 10).move(0, 0, 5.28).paint("ink"))
stack = stack.move(2.95, 3.0, BED).both()
axles = join(*[box(4.6, 0.35, 0.35).move(0, y, 0.95).paint("ink") for y in WHEELS])


def wheel(i, y):
    tyre = lathe([(0.45, -0.38), (0.82, -0.38), (0.95, -0.24), (0.95, 0.24), (0.82, 0.38), (0.45, 0.38)], 16).flat().paint("2A2F45")
    hub = lathe([(0.46, 0.30), (0.42, 0.42), (0.16, 0.40), (0.12, 0.52), (0, 0.52)], 10).paint("FFC93C")
    spokes = join([box(0.16, 0.30, 0.08).move(0, 0.30, 0.42).turn(z=72 * n).paint("F2545B") for n in range(5)])
    return join(tyre, hub, spokes).turn(y=90).move(2.55, y, 0.95).weigh("wheel%dL" % i).both()


rig = armature("Rig", bones)
build("RoadBoss", [join(bed, side, bumper, lamps, plate, cab, glass, stack).weigh("frame"), axles.weigh("root"), [wheel(i, y) for i, y in enumerate(WHEELS)]],
      rig, reach=1.2, light=0.65)
build("Load", box_head(), rig, reach=1.2, light=0.65)

rolling = {bone: {"turn": [(0, 0.0), (1, (360, 0, 0))]} for bone in bones if bone.startswith("wheel")}
folded = (0, 0, -LIFT)


def turning(name, seconds, keys, turns, loop=False):
    """Adds a clip in which the wheels turn so many times."""
    wheels = {bone: {"turn": [(n / (4 * turns), (90.0 * n, 0, 0)) for n in range(4 * turns + 1)]} for bone in bones if bone.startswith("wheel")}
    full = {**wheels, **keys}

    def pose(time):
        part = time / seconds
        result = {}
        for bone, channels in full.items():
            if bone in wheels:
                result[bone] = (None, turned(360 * turns * part), None)
                continue
            at = {}
            for channel, values in channels.items():
                values = [(t * seconds, (v,) * 3 if isinstance(v, (int, float)) else v) for t, v in values]
                ends = loop and len(values) > 1
                at[channel] = [smooth_keys([(t, v[n]) for t, v in (values[:-1] if ends else values)], time, seconds if ends else None) for n in range(3)]
            result[bone] = (at.get("move"), turned(*at["turn"]) if "turn" in at else None, at.get("size"))
        return result

    clip(rig, name, seconds, pose, loop)


jolt = [(0, folded), (0.12, (0, 0, -LIFT + 0.10)), (0.25, folded), (0.5, folded), (0.62, (0, 0, -LIFT + 0.14)), (0.75, folded), (1, folded)]
turning("move", 1.2, {
    "frame": {"move": wave(0.05, 2, 2), "turn": [(0, (0, 1.2, 0)), (0.5, (0, -1.2, 0)), (1, (0, 1.2, 0))]},
    "box": {"move": jolt, "turn": wave(2.2, 1, 1)},
    "mouth": {"size": [(0, (1, 1, 1)), (0.25, (1.04, 1, 1.35)), (0.5, (1, 1, 0.9)), (0.75, (1.04, 1, 1.3)), (1, (1, 1, 1))]},
    "brow": {"move": wave(0.07, 1, 2)},
    "hornL": {"turn": wave(9, 2, 1)}, "hornR": {"turn": wave(-9, 2, 1)},
}, 3, loop=True)

shaking = [(i / 40, (0.14 * (i / 16) * (1 if i % 2 else -1), 0, -LIFT - 0.02 * i)) for i in range(17)]
turning("transform", 2.6, {
    "frame": {"move": [(0, 0.0), (0.40, (0, 0, -0.22)), (0.47, (0, 0, 0.25)), (0.60, (0, 0, -0.05)), (0.78, (0, 0, -0.2)), (0.86, 0.0), (1, 0.0)]},
    "box": {"move": shaking + [(0.44, (0, 0, -LIFT - 0.35)), (0.58, (0, 0, 2.6)), (0.74, (0, 0, -1.1)), (0.82, (0, 0, 0.6)), (0.90, (0, 0, -0.25)), (0.975, 0.0), (1, 0.0)],
            "turn": [(0, 0.0), (0.44, 0.0), (0.74, (0, 0, 720)), (1, (0, 0, 720))],
            "size": [(0, 1), (0.40, (1.08, 1.08, 0.9)), (0.46, (1.15, 1.15, 0.75)), (0.56, (0.86, 0.86, 1.25)), (0.74, (1.12, 1.12, 0.84)), (0.84, (0.97, 0.97, 1.05)), (0.95, 1), (1, 1)]},
    "mouth": {"size": [(0, 1), (0.40, (0.8, 1, 0.5)), (0.56, (1.1, 1, 1.7)), (0.80, (1.05, 1, 1.5)), (1, 1)]},
    "brow": {"move": [(0, 0.0), (0.35, (0, 0, -0.25)), (0.55, (0, 0, 0.35)), (0.85, 0.0), (1, 0.0)]},
    "hornL": {"turn": [(0, 0.0), (0.44, (0, 25, 0)), (0.56, (0, 60, 0)), (0.74, (0, -50, 0)), (0.88, (0, 14, 0)), (1, 0.0)]},
    "hornR": {"turn": [(0, 0.0), (0.44, (0, -25, 0)), (0.56, (0, -60, 0)), (0.74, (0, 50, 0)), (0.88, (0, -14, 0)), (1, 0.0)]},
}, 7)
# Without its driver it skids off the road.
turning("leave", 1.6, {
    "root": {"turn": [(0, 0.0), (0.18, (0, 0, 28)), (0.35, (0, 20, 60)), (0.7, (0, 150, 90)), (1, (0, 330, 120))],
              "move": [(0, 0.0), (0.2, (-1.5, 6, 0)), (0.4, (-7, 14, 1.5)), (0.7, (-18, 22, 5)), (1, (-34, 26, -9))]},
}, 9)
export("Bosses/RoadBoss")

# ---------------------------------------------------------------- the robot: the same box, with fists on springs

bones = {"root": (None, (0, 0, 0)), **TOP}
for name_, s in (("L", 1), ("R", -1)):
    bones["arm" + name_] = ("box", (s * 2.5, 0, LOW + 2.2))
    bones["fist" + name_] = ("arm" + name_, (s * 4.3, -0.5, LOW + 1.5))


def reach_out(v):
    share = min(1, max(0, (v.x - 2.9) / 1.0))
    return {"fistL": share, "armL": 1 - share}


def arm():
    shoulder = ball(0.62, segments=12, layers=8).move(2.65, 0, LOW + 2.2).paint("FFC93C").weigh("armL")
    path = [((2.8, 0, LOW + 2.15), 0.30)]
    for i in range(6):
        share = (i + 0.5) / 6
        path += [((2.8 + 1.2 * share, -0.45 * share, LOW + 2.15 - 0.6 * share), 0.44), ((2.8 + 1.2 * (i + 1) / 6, -0.45 * (i + 1) / 6, LOW + 2.15 - 0.6 * (i + 1) / 6), 0.28)]
    spring = tube(path, 10, smooth=False).paint(lambda v: "D7DEEC").weigh(reach_out)
    cuff = ball(0.62, 0.62, 0.34, 12, 6).turn(y=60).move(4.05, -0.45, LOW + 1.62).paint("white").weigh("fistL")
    glove = ball(1.05, 1.15, 1.0, 16, 10).move(4.7, -0.75, LOW + 1.25).paint(lambda v: mix("C4313F", "FF6A70", (v.z - LOW - 0.3) / 1.9)).weigh("fistL")
    thumb = ball(0.42, 0.62, 0.42, 10, 6).move(3.95, -1.35, LOW + 1.5).paint("E8474F").weigh("fistL")
    return join(shoulder, spring, cuff, glove, thumb).both()


rig = armature("Rig", bones)
build("RoadBossRobot", [box_head(), arm()], rig, reach=1.2, light=0.65)


def robot(name, seconds, keys, loop=False):
    act(rig, name, seconds, keys, loop=loop)


bob = [(0, 0.0), (0.25, (0, 0, 0.35)), (0.5, (0, 0, 0.05)), (0.75, (0, 0, 0.35)), (1, 0.0)]
robot("Idle", 1.4, {
    "box": {"move": bob, "turn": [(0, (0, 5, 0)), (0.5, (0, -5, 0)), (1, (0, 5, 0))]},
    "mouth": {"size": [(0, (1, 1, 1)), (0.5, (1.03, 1, 1.25)), (1, (1, 1, 1))]},
    "brow": {"move": wave(0.08, 1, 2)}, "hornL": {"turn": wave(12, 2, 1)}, "hornR": {"turn": wave(-12, 2, 1)},
    "armL": {"turn": wave(10, 1, 1)}, "armR": {"turn": wave(-10, 1, 1, 0.5)},
    "fistL": {"move": wave(0.25, 2, 2)}, "fistR": {"move": wave(0.25, 2, 2, 0.25)},
}, loop=True)
robot("Rise", 1.0, {  # the fists burst out, and it laughs
    "box": {"size": [(0, 1), (0.15, (1.14, 1.14, 0.82)), (0.32, (0.92, 0.92, 1.14)), (0.5, 1), (1, 1)], "turn": [(0, 0.0), (0.3, (-10, 0, 0)), (0.7, (-14, 0, 0)), (1, (0, 5, 0))]},
    "armL": {"size": [(0, 0.01), (0.15, 0.01), (0.32, 1.3), (0.45, 1), (1, 1)], "turn": [(0, 0.0), (0.35, (0, -60, 0)), (0.7, (0, -50, 0)), (1, 0.0)]},
    "armR": {"size": [(0, 0.01), (0.15, 0.01), (0.32, 1.3), (0.45, 1), (1, 1)], "turn": [(0, 0.0), (0.35, (0, 60, 0)), (0.7, (0, 50, 0)), (1, 0.0)]},
    "mouth": {"size": [(0, 1), (0.35, (1.1, 1, 1.8)), (0.45, (1.05, 1, 1.2)), (0.55, (1.1, 1, 1.8)), (0.65, (1.05, 1, 1.2)), (0.75, (1.1, 1, 1.7)), (1, 1)]},
    "brow": {"move": [(0, 0.0), (0.35, (0, 0, 0.3)), (0.8, (0, 0, 0.3)), (1, 0.0)]},
})


def punch(side):
    """Winds up with one fist and drives it down at the deck."""
    s = 1 if side == "L" else -1
    other = "R" if side == "L" else "L"
    return {
        "box": {"move": [(0, 0.0), (0.35, (0, 0.3, 0.9)), (0.52, (0, -0.5, -0.9)), (0.7, (0, 0, 0.4)), (1, 0.0)],
                "turn": [(0, (0, 5, 0)), (0.35, (-16, 0, s * 28)), (0.52, (26, s * 8, s * -24)), (0.7, (8, 0, 0)), (1, (0, 5, 0))]},
        "arm" + side: {"turn": [(0, 0.0), (0.35, (0, s * -95, 0)), (0.52, (-40, s * 25, 0)), (0.7, (0, s * 10, 0)), (1, 0.0)]},
        "fist" + side: {"move": [(0, 0.0), (0.35, (0, 0.4, 0.2)), (0.52, (s * 0.2, -1.3, -1.0)), (0.7, (0, -0.3, 0)), (1, 0.0)], "size": [(0, 1), (0.35, 1.25), (0.52, 1.5), (0.7, 1), (1, 1)]},
        "arm" + other: {"turn": [(0, 0.0), (0.4, (0, s * -30, 0)), (1, 0.0)]},
        "mouth": {"size": [(0, 1), (0.35, (0.9, 1, 0.6)), (0.52, (1.1, 1, 1.8)), (0.8, (1.05, 1, 1.3)), (1, 1)]},
        "brow": {"move": [(0, 0.0), (0.35, (0, 0, 0.2)), (0.52, (0, 0, -0.25)), (1, 0.0)]},
        "horn" + side: {"turn": [(0, 0.0), (0.35, (0, -30, 0)), (0.52, (0, 45, 0)), (1, 0.0)]}, "horn" + other: {"turn": [(0, 0.0), (0.35, (0, 30, 0)), (0.52, (0, -45, 0)), (1, 0.0)]},
    }


robot("PunchLeft", 0.9, punch("R"))  # its own right is the runner's left
robot("PunchRight", 0.9, punch("L"))
both_ = {"turn": [(0, 0.0), (0.4, (0, -110, 0)), (0.55, (-40, 25, 0)), (0.75, (0, 8, 0)), (1, 0.0)]}
other_ = {"turn": [(0, 0.0), (0.4, (0, 110, 0)), (0.55, (-40, -25, 0)), (0.75, (0, -8, 0)), (1, 0.0)]}
slam = [(0, 0.0), (0.4, (0, 0.3, 0.3)), (0.55, (0, -1.2, -1.2)), (0.75, 0.0), (1, 0.0)]
robot("Slam", 1.1, {
    "box": {"move": [(0, 0.0), (0.15, (0, 0, -0.8)), (0.4, (0, 0.4, 2.2)), (0.55, (0, -0.4, -1.2)), (0.72, (0, 0, 0.5)), (1, 0.0)], "turn": [(0, (0, 5, 0)), (0.4, (-22, 0, 0)), (0.55, (24, 0, 0)), (0.75, (4, 0, 0)), (1, (0, 5, 0))]},
    "armL": both_, "armR": other_, "fistL": {"move": slam, "size": [(0, 1), (0.4, 1.3), (0.55, 1.5), (0.75, 1), (1, 1)]}, "fistR": {"move": slam, "size": [(0, 1), (0.4, 1.3), (0.55, 1.5), (0.75, 1), (1, 1)]},
    "mouth": {"size": [(0, 1), (0.4, (1.1, 1, 1.9)), (0.55, (1.1, 1, 1.4)), (1, 1)]}, "brow": {"move": [(0, 0.0), (0.4, (0, 0, 0.3)), (0.55, (0, 0, -0.25)), (1, 0.0)]},
    "hornL": {"turn": [(0, 0.0), (0.4, (0, 50, 0)), (0.55, (0, -50, 0)), (1, 0.0)]}, "hornR": {"turn": [(0, 0.0), (0.4, (0, -50, 0)), (0.55, (0, 50, 0)), (1, 0.0)]},
})
robot("Spit", 1.1, {  # draws in its breath and spits a rocket
    "box": {"size": [(0, 1), (0.4, (1.16, 1.16, 1.08)), (0.52, (0.88, 1.15, 0.9)), (0.7, 1), (1, 1)], "move": [(0, 0.0), (0.4, (0, 0.6, 0.4)), (0.52, (0, -1.0, 0)), (1, 0.0)], "turn": [(0, (0, 5, 0)), (0.4, (-18, 0, 0)), (0.52, (14, 0, 0)), (1, (0, 5, 0))]},
    "mouth": {"size": [(0, 1), (0.38, (0.6, 1, 0.3)), (0.52, (1.1, 1, 2.1)), (0.75, (1.1, 1, 1.8)), (1, 1)]},
    "armL": {"turn": [(0, 0.0), (0.4, (0, -50, 0)), (1, 0.0)]}, "armR": {"turn": [(0, 0.0), (0.4, (0, 50, 0)), (1, 0.0)]}, "brow": {"move": [(0, 0.0), (0.4, (0, 0, 0.35)), (0.52, (0, 0, -0.2)), (1, 0.0)]},
})


def hurt(name, lean):
    x, y, z = lean
    robot(name, 0.7, {
        "box": {"turn": [(0, 0.0), (0.15, (x, y, z)), (0.4, (-x * 0.5, -y * 0.5, -z * 0.4)), (0.65, (x * 0.2, y * 0.2, 0)), (1, (0, 5, 0))], "move": [(0, 0.0), (0.15, (0, 1.2, -0.4)), (0.5, (0, -0.2, 0.3)), (1, 0.0)],
                "size": [(0, 1), (0.12, (1.12, 0.8, 0.92)), (0.4, 1), (1, 1)]},
        "armL": {"turn": [(0, 0.0), (0.2, (0, -75, 20)), (1, 0.0)]}, "armR": {"turn": [(0, 0.0), (0.2, (0, 75, -20)), (1, 0.0)]},
        "mouth": {"size": [(0, 1), (0.15, (0.5, 1, 1.6)), (0.7, (0.7, 1, 1.2)), (1, 1)]}, "brow": {"move": [(0, 0.0), (0.15, (0, 0, 0.5)), (0.7, (0, 0, 0.3)), (1, 0.0)]},
        "hornL": {"turn": [(0, 0.0), (0.2, (0, 60, 0)), (0.5, (0, -30, 0)), (1, 0.0)]}, "hornR": {"turn": [(0, 0.0), (0.2, (0, -60, 0)), (0.5, (0, 30, 0)), (1, 0.0)]},
    })


hurt("Hurt1", (-34, 0, 0))
hurt("Hurt2", (-20, 26, 12))
hurt("Hurt3", (-20, -26, -12))
# Dizzy for as long as it still keeps ahead, then its spring throws it off for good.
robot("Die", 3.4, {
    "box": {"turn": [(0, 0.0), (0.05, (-34, 0, 0)), (0.18, (10, 22, 30)), (0.32, (-8, -22, -30)), (0.46, (10, 20, 24)), (0.58, (0, -10, 0)), (0.66, 0.0), (1, (-500, 0, 500))],
            "move": [(0, 0.0), (0.05, (0, 1.2, 0)), (0.2, (0.6, 0, -0.4)), (0.34, (-0.6, 0, -0.6)), (0.48, (0.5, 0, -0.9)), (0.62, (0, 0, -1.6)), (0.68, (0, 0, -2.0)), (0.74, (0, 1.5, 6)), (1, (8, 20, 70))],
            "size": [(0, 1), (0.6, (1.1, 1.1, 0.86)), (0.68, (1.25, 1.25, 0.6)), (0.74, (0.8, 0.8, 1.35)), (0.85, 0.9), (1, 0.05)]},
    "armL": {"turn": [(0, 0.0), (0.1, (0, -80, 0)), (0.4, (0, 40, 0)), (0.68, (0, 40, 0)), (0.76, (0, -90, 0)), (1, (0, -90, 0))]}, "armR": {"turn": [(0, 0.0), (0.1, (0, 80, 0)), (0.4, (0, -40, 0)), (0.68, (0, -40, 0)), (0.76, (0, 90, 0)), (1, (0, 90, 0))]},
    "mouth": {"size": [(0, 1), (0.1, (0.5, 1, 1.6)), (0.6, (0.4, 1, 0.8)), (0.75, (1, 1, 2)), (1, (1, 1, 2))]}, "brow": {"move": [(0, 0.0), (0.1, (0, 0, 0.5)), (1, (0, 0, 0.5))]},
    "hornL": {"turn": [(0, 0.0), (0.2, (0, 60, 0)), (0.5, (0, 80, 0)), (0.75, (0, -30, 0)), (1, (0, -30, 0))]}, "hornR": {"turn": [(0, 0.0), (0.2, (0, -60, 0)), (0.5, (0, -80, 0)), (0.75, (0, 30, 0)), (1, (0, 30, 0))]},
    "base": {"move": [(0, 0.0), (0.69, 0.0), (0.74, (0, 1.5, 5.5)), (1, (8, 20, 70))], "size": [(0, 1), (0.8, 1), (1, 0.05)]},
})
export("Bosses/RoadBossRobot")
