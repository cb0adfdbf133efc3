"""What the pets share: a small skeleton, faces, what they wear when they have evolved, and clips.

A pet has of the bones what it needs. All float beside the runner: the origin lies just below them.
"""
from lib import *

JOINTS = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0.03, 0.20)),
    "head": ("body", (0, -0.08, 0.27)),
    "eyes": ("head", (0, -0.22, 0.36)),
    "ear": ("head", (0.09, -0.06, 0.46)),
    "tail1": ("body", (0, 0.19, 0.22)),
    "tail2": ("tail1", (0, 0.30, 0.30)),
    "fore": ("body", (0.075, -0.05, 0.13)),
    "hind": ("body", (0.080, 0.13, 0.13)),
    "wing": ("body", (0.10, 0.04, 0.26)),
}


def skeleton(**joints):
    """Bones from their joints, where they differ from the usual; None leaves one out. Sides come in pairs."""
    bones = {}
    for name, (parent, usual) in JOINTS.items():
        joint = joints.get(name, usual)
        if joint is None:
            continue
        while parent and parent not in bones:
            parent = JOINTS[parent][0]
        if usual[0]:
            bones[name + "L"], bones[name + "R"] = (parent, joint), (parent, (-joint[0], *joint[1:]))
        else:
            bones[name] = (parent, joint)
    return bones


def tail_weights(v):
    """Along a tail that runs back or up from the body."""
    first = min(1, max(0, ((v - Vector(JOINTS["tail1"][1])).length - 0.02) / 0.05))
    second = min(1, max(0, ((v - Vector(JOINTS["tail1"][1])).length - 0.10) / 0.08))
    weights = {"body": 1 - first, "tail1": first * (1 - second), "tail2": first * second}
    return {bone: w for bone, w in weights.items() if w > 0}


def face(surface, x, z, size=1.0, iris=None, muzzle=0.055, bone="head"):
    """Eyes, cheeks and a smile. x, z: the left eye's middle; the mouth lies muzzle below, 0: elsewhere."""

    def spot(dx, dz, wide, high, lift, sides=10):
        return pasted(
            oval(x + dx * size, z + dz * size, wide * size, high * size, sides),
            surface,
            lift,
            fine=lift < 0.008,
        )

    eye = [spot(0, 0, 0.032, 0.044, 0.007, 12).paint("ink")]
    if iris:
        eye.append(spot(0, -0.010, 0.022, 0.026, 0.011).paint(iris))
    eye.append(spot(0.008, 0.016, 0.011, 0.014, 0.015, 7).paint("FFFFFF", glow=True))
    rest = [spot(0.030, -0.052, 0.020, 0.012, 0.005, 8).paint("pink").both()]
    if muzzle:
        rest.append(smile(surface, z - muzzle * size, size))
    return join(join(*eye).both().weigh("eyes"), join(*rest).weigh(bone))


def smile(surface, z, size=1.0):
    line = [(-0.028, 0.004), (-0.017, -0.008), (0, -0.012), (0.017, -0.008), (0.028, 0.004), (0, -0.003)]
    return pasted([(x * size, z + up * size) for x, up in line], surface, 0.006).paint("ink")


def leg(joint, paint, paw, radius=0.040, foot=0.03):
    """The left one, hanging from its joint."""
    x, y, z = joint
    path = [(0.055, 0.35), (0.038, 0.80), (0.005, 1.0), (foot + 0.030 - z, 1.0), (foot + 0.004 - z, 1.10)]
    path += [(foot - 0.014 - z, 1.0), (foot - 0.024 - z, 0.6)]
    part = tube([((x, y - 0.010 * (up < 0), z + up), radius * wide) for up, wide in path], 9)
    return part.paint(paint).paint(paw, lambda c, n: c.z < foot + 0.010)


def dresses(name, rig, at, size=1.0):
    """What an evolved pet wears on its head: a wreath of flowers, later a crown of light."""
    x, y, z = at
    ring = lambda n, radius, make: join(
        [
            make(i).move(radius * math.cos(2 * math.pi * i / n), radius * math.sin(2 * math.pi * i / n), 0)
            for i in range(n)
        ]
    )
    wreath = ring(
        9, 0.085, lambda i: ball(0.024, 0.024, 0.020, 6, 4).paint(("pink", "white", "purple")[i % 3])
    )
    points = [
        (r * math.cos(a), r * math.sin(a))
        for r, a in (((0.030, 0.013)[i % 2], math.pi * i / 5 + math.pi / 2) for i in range(10))
    ]
    crown = (
        join(
            ring(6, 0.085, lambda i: prism(points, 0.012).turn(x=90, z=60 * i + 90)),
            tube(
                [
                    ((0.085 * math.cos(a), 0.085 * math.sin(a), -0.02), 0.007)
                    for a in [math.pi * i / 7 for i in range(14)]
                ],
                4,
                side=(0, 0, 1),
                closed=True,
            ),
        )
        .paint("FFF3B8", glow=True)
        .move(0, 0, 0.045)
    )
    for number, part in ((1, wreath), (2, crown)):
        part = part.size(size).turn(x=-8).move(x, y, z).weigh("head" if "head" in rig.data.bones else "body")
        build("%sDress%d" % (name, number), [part], rig, node="shengji0%d" % number, reach=0.05, light=0.4)


def pet(name, *parts, bones=None, crown=(0, -0.08, 0.52), size=1.0, **moves):
    """Puts a pet together, animates it and writes its file. crown: the top of its head."""
    rig = armature("Rig", bones or skeleton())
    build(name, list(parts), rig, reach=0.12, light=0.6, angle=62)
    dresses(name, rig, crown, size)
    clips(rig, **moves)
    export(name)


def clips(rig, legs=38, wings=0, tail=12, bob=0.016, pace=1.0):
    """All clips. legs, wings, tail: how far they swing, in degrees; bob: how far the body goes up and down."""

    def move(seconds, strokes, share=1.0, lean=0, blink=(), look=()):
        """A loop of so many strokes, each swing multiplied by share."""

        def pose(time):
            wave = 2 * math.pi * strokes * time / seconds
            s, shut = math.sin, smooth_keys(list(blink), time) if blink else 0
            turn = smooth_keys(list(look), time, seconds) if look else 0
            flap, swing = wings * share * s(wave), legs * share
            bones = {
                "body": ((0, 0, bob * s(wave - 1.2)), turned(x=lean + 5 * share * s(wave)), None),
                "head": (None, turned(x=-0.7 * lean - 4 * share * s(wave - 0.6), z=turn, y=turn * 0.3), None),
                "eyes": (None, None, (1, 1, 1 - 0.9 * shut)),
                "tail1": (
                    None,
                    turned(x=tail * share * s(wave - 0.7), z=8 * s(wave / 2 if strokes % 2 == 0 else wave)),
                    None,
                ),
                "tail2": (None, turned(x=1.5 * tail * share * s(wave - 1.6)), None),
            }
            for side, n in (("L", 1), ("R", -1)):
                late = 0.5 * (n < 0)
                bones["ear" + side] = (
                    None,
                    turned(x=(0.5 * lean + 8) * share * (1 + s(wave - 1.0)), y=n * 4 * s(wave - 1)),
                    None,
                )
                bones["fore" + side] = (None, turned(x=-swing * s(wave + late) - 0.4 * lean), None)
                bones["hind" + side] = (None, turned(x=-swing * s(wave + 2.6 + late) + 0.6 * lean), None)
                bones["wing" + side] = (None, turned(y=-n * flap), None)
            return bones

        return pose

    def change(pose, bone, **how):
        """More of a move, a turn (before the bone's own) or a size."""
        shift, turn, size = pose.get(bone, (None, None, None))
        shift = Vector(shift or (0, 0, 0)) + Vector(how.get("move", (0, 0, 0)))
        turn = turned(**how["turn"]) @ (turn or Quaternion()) if "turn" in how else turn
        pose[bone] = (shift, turn, how.get("size", size))

    def shown(name, seconds, strokes, share=1.0, lean=0, **keys):
        """Once: on top of the loop, keys for pitch, yaw, roll, up, ahead, size and shut."""
        loop = move(seconds, strokes, share, lean)

        def pose(time):
            bones = loop(time)
            value = lambda word, usual=0: smooth_keys(keys[word], time) if word in keys else usual
            size, shut = value("size", 1), value("shut")
            wide = 1 / math.sqrt(size)
            change(
                bones,
                "body",
                move=(value("aside"), -value("ahead"), value("up")),
                turn=dict(x=value("pitch"), y=value("roll"), z=value("yaw")),
            )
            bones["root"] = (None, None, (wide, wide, size))
            bones["eyes"] = (None, None, (1, 1, 1 - 0.9 * shut))
            return bones

        clip(rig, name, seconds, pose)

    clip(
        rig,
        "Idle",
        2.4,
        move(
            2.4,
            2,
            0.45,
            0,
            [(1.4, 0), (1.48, 1), (1.6, 0)],
            [(0, 0), (0.5, 16), (1.1, 12), (1.7, -16), (2.2, -4)],
        ),
    )
    clip(rig, "Fly", 0.8, move(0.8, 2 * pace, 1, 10))
    shown("Left", 0.4, 1, 1, 10, roll=[(0, 0), (0.14, 34), (0.4, 0)], yaw=[(0, 0), (0.12, 18), (0.4, 0)])
    shown("Right", 0.4, 1, 1, 10, roll=[(0, 0), (0.14, -34), (0.4, 0)], yaw=[(0, 0), (0.12, -18), (0.4, 0)])
    shown(
        "Jump",
        0.7,
        2,
        1,
        0,
        up=[(0, 0), (0.08, -0.04), (0.32, 0.30), (0.62, 0), (0.7, 0)],
        pitch=[(0, 0), (0.15, -28), (0.5, 22), (0.7, 10)],
        size=[(0, 1), (0.08, 0.86), (0.2, 1.12), (0.4, 1), (0.62, 0.9), (0.7, 1)],
    )
    shown("Roll", 0.6, 1, 1, 10, roll=[(0, 0), (0.6, 360)], up=[(0, 0), (0.3, 0.05), (0.6, 0)])
    shown(
        "Rise",
        0.6,
        3,
        1,
        0,
        yaw=[(0, 0), (0.5, 360), (0.6, 360)],
        up=[(0, 0), (0.1, -0.04), (0.4, 0.18), (0.6, 0.05)],
        pitch=[(0, 0), (0.2, -25), (0.6, 8)],
    )
    # A somersault, eyes shut with joy
    shown(
        "Happy",
        1.2,
        4,
        1,
        0,
        pitch=[(0, 0), (0.15, 14), (0.25, 0), (0.85, -360), (1.2, -360)],
        up=[(0, 0), (0.2, -0.03), (0.55, 0.18), (0.9, 0.02), (1.2, 0)],
        shut=[(0, 0), (0.2, 0.9), (0.95, 0.9), (1.1, 0)],
        size=[(0, 1), (0.15, 0.88), (0.3, 1.08), (0.6, 1), (0.95, 0.92), (1.1, 1.03), (1.2, 1)],
    )
    # Tickled: shakes and squeezes its eyes
    shown(
        "Touch",
        0.9,
        3,
        1,
        0,
        yaw=[(0, 0)] + [(0.08 + 0.1 * i, 16 - 32 * (i % 2)) for i in range(7)] + [(0.9, 0)],
        shut=[(0, 0), (0.08, 0.95), (0.7, 0.95), (0.82, 0)],
        size=[(0, 1), (0.08, 0.88), (0.25, 1.06), (0.5, 0.96), (0.9, 1)],
    )
    shown(
        "Show",
        1.6,
        4,
        0.8,
        0,
        yaw=[(0, 0), (0.8, 360), (1.6, 360)],
        up=[(0, 0), (0.12, -0.05), (0.6, 0.14), (1.0, 0), (1.2, 0.05), (1.6, 0)],
        size=[(0, 1), (0.12, 0.85), (0.35, 1.12), (0.7, 1), (1.0, 0.92), (1.2, 1.04), (1.6, 1)],
        shut=[(0, 0), (1.1, 0), (1.2, 1), (1.35, 0)],
    )
    # The skill: draws itself together, is off like a dart, comes back
    shown(
        "Charge",
        0.6,
        3,
        1,
        0,
        size=[(0, 1), (0.28, 0.72), (0.42, 1.25), (0.6, 1)],
        up=[(0, 0), (0.28, -0.05), (0.5, 0.10), (0.6, 0.05)],
        ahead=[(0, 0), (0.28, -0.12), (0.5, 0.25), (0.6, 0.2)],
        pitch=[(0, 0), (0.28, -20), (0.45, 24), (0.6, 24)],
        shut=[(0, 0), (0.1, 0.9), (0.3, 0.9), (0.36, 0)],
    )
    dash = move(0.4, 2 * pace, 1.3, 24)

    def dashing(time):
        bones = dash(time)
        change(bones, "body", move=(0, -0.2, 0.05))
        return bones

    clip(rig, "Dash", 0.4, dashing)
    shown(
        "Calm",
        0.5,
        2,
        1,
        10,
        ahead=[(0, 0.2), (0.4, 0), (0.5, 0)],
        up=[(0, 0.05), (0.4, 0), (0.5, 0)],
        pitch=[(0, 14), (0.2, -24), (0.5, 0)],
    )
    clip(rig, "Sleep", 3.0, _asleep(move(3.0, 1, 0.2)))


def _asleep(loop):
    def pose(time):
        bones = loop(time)
        bones["eyes"] = (None, None, (1, 1, 0.1))
        bones["head"] = (None, turned(x=14 + 3 * math.sin(2 * math.pi * time / 3)), None)
        return bones

    return pose
