"""What the rides share: a skeleton on four legs with a seat, and clips.

Every leg has a thigh, a shin and a foot; the hero sits astride on the bone "driverBone".
"""
from lib import *

LEGS = ("foreL", "foreR", "hindL", "hindR")


def skeleton(body, neck, head, eyes, seat, tail, fore, hind):
    """fore and hind: three joints of the left leg, from the body down."""
    bones = {
        "root": (None, (0, 0, 0)),
        "body": ("root", body),
        "driverBone": ("body", seat),
        "neck": ("body", neck),
        "head": ("neck", head),
        "eyes": ("head", eyes),
        "tail": ("body", tail),
    }
    for name, joints in (("fore", fore), ("hind", hind)):
        for side, s in (("L", 1), ("R", -1)):
            parent = "body"
            for part, (x, y, z) in zip(("", "Shin", "Foot"), joints):
                bones[name + part + side] = (parent, (s * x, y, z))
                parent = name + part + side
    return bones


def limb(name, joints, radii, paint, foot):
    """The left leg: a thigh and a shin as one soft tube, and its foot."""
    (a, b, c) = (Vector(j) for j in joints)
    path = [
        (a + Vector((0, 0, radii[0] * 0.5)), radii[0] * 0.8),
        (a, radii[0]),
        (a.lerp(b, 0.6), radii[0] * 0.8),
        (b, radii[1]),
        (c, radii[2]),
        (c - Vector((0, 0, radii[2])), radii[2] * 0.8),
    ]

    def away(v, start, end):
        along = end - start
        share = min(1, max(0, (v - start).dot(along) / along.length_squared))
        return (v - start - along * share).length

    def weigh(v):
        low = min(1, max(0, 0.5 + (away(v, a, b) - away(v, b, c)) / 0.06))
        return {bone: w for bone, w in ((name + "L", 1 - low), (name + "ShinL", low)) if w > 0.001}

    return join(tube(path, 8).paint(paint).weigh(weigh), foot.weigh(name + "FootL"))


def clips(rig, hops, reach=34, rise=0.14):
    """hops: both hind legs at once, as a frog does; else a gallop. reach: how far the legs swing, in degrees."""

    def stride(seconds, strokes, share=1.0, pitch=0.0):
        def pose(time):
            phase = strokes * time / seconds % 1
            wave = 2 * math.pi * phase
            s = math.sin
            up = rise * share * (max(0, s(wave)) if hops else 0.5 + 0.5 * s(wave))
            lean = pitch - (11 if hops else 7) * share * math.cos(wave)
            bones = {
                "body": ((0, 0, up), turned(x=lean), None),
                "driverBone": (None, turned(x=-0.75 * lean), None),
                "neck": (None, turned(x=-0.5 * lean + 5 * share * s(wave + 0.6)), None),
                "head": (None, turned(x=-0.3 * lean - 4 * share * s(wave)), None),
                "tail": (None, turned(x=20 * share * s(wave - 1)), None),
            }
            for n, leg in enumerate(LEGS):
                late = 0 if hops else (0, 0.45, 2.7, 3.15)[n]
                back = leg.startswith("hind")
                if hops:
                    # Folded on the ground, stretched backwards in the air; the forelegs reach out for the landing.
                    open_ = max(0, s(wave))
                    swing = (
                        62 * open_
                        if back
                        else -58 * open_ * max(0, -math.cos(wave)) + 40 * open_ * max(0, math.cos(wave))
                    ) * share
                    fold = -80 * open_ * share if back else 12 * open_
                else:
                    swing = reach * share * s(wave + late)
                    fold = (-1 if back else 1) * 0.5 * reach * share + reach * 1.1 * share * max(
                        0, math.cos(wave + late)
                    ) * (1 if back else 1)
                bones[leg] = (None, turned(x=swing - 0.3 * lean), None)
                shin, foot = leg[:-1] + "Shin" + leg[-1], leg[:-1] + "Foot" + leg[-1]
                bones[shin] = (None, turned(x=fold), None)
                bones[foot] = (None, turned(x=-0.6 * (swing + fold) if not hops else 0.2 * swing), None)
            return bones

        return pose

    def shown(name, seconds, strokes, share=1.0, **keys):
        """Once: a stride with keys on top for pitch, yaw, roll, up, ahead, size and shut."""
        loop = stride(seconds, strokes, share)

        def pose(time):
            bones = loop(time)
            value = lambda word, usual=0: smooth_keys(keys[word], time) if word in keys else usual
            move, turn, _ = bones["body"]
            move = Vector(move) + Vector((value("aside"), -value("ahead"), value("up")))
            bones["body"] = (move, turned(x=value("pitch"), y=value("roll"), z=value("yaw")) @ turn, None)
            size = value("size", 1)
            bones["root"] = (None, None, (1 / math.sqrt(size), 1 / math.sqrt(size), size))
            bones["eyes"] = (None, None, (1, 1, 1 - 0.9 * value("shut")))
            bones["neck"] = (None, turned(x=value("nod"), z=value("look")) @ bones["neck"][1], None)
            return bones

        clip(rig, name, seconds, pose)

    still = [(0, 1), (0.6, 1.02), (1.2, 1), (1.8, 1.02), (2.4, 1)]
    shown(
        "Idle",
        2.4,
        1,
        0,
        size=still,
        look=[(0, 0), (0.5, 18), (1.1, 12), (1.6, -18), (2.4, 0)],
        shut=[(0, 0), (1.3, 0), (1.38, 1), (1.5, 0), (2.4, 0)],
    )
    clip(rig, "Run", 0.5 if hops else 0.46, stride(0.5 if hops else 0.46, 1))
    pace = 0.5 if hops else 0.46
    shown(
        "Left", pace, 1, roll=[(0, 0), (pace * 0.4, 18), (pace, 0)], yaw=[(0, 0), (pace * 0.3, 14), (pace, 0)]
    )
    shown(
        "Right",
        pace,
        1,
        roll=[(0, 0), (pace * 0.4, -18), (pace, 0)],
        yaw=[(0, 0), (pace * 0.3, -14), (pace, 0)],
    )
    shown(
        "Jump",
        0.7,
        1,
        1.2,
        pitch=[(0, 0), (0.15, -20), (0.5, 14), (0.7, 0)],
        size=[(0, 0.86), (0.12, 1.1), (0.4, 1), (0.62, 0.88), (0.7, 1)],
    )
    shown(
        "Duck",
        0.6,
        1,
        0.4,
        size=[(0, 1), (0.12, 0.62), (0.46, 0.62), (0.6, 1)],
        nod=[(0, 0), (0.12, 24), (0.46, 24), (0.6, 0)],
    )
    shown(
        "Hit",
        0.5,
        1,
        0.5,
        pitch=[(0, 0), (0.1, -18), (0.3, 10), (0.5, 0)],
        shut=[(0, 0), (0.06, 1), (0.36, 1), (0.44, 0)],
        ahead=[(0, 0), (0.1, -0.15), (0.5, 0)],
    )
    shown(
        "Show",
        1.4,
        2,
        0.7,
        nod=[(0, 0), (0.2, 16), (0.5, -22), (0.9, -18), (1.4, 0)],
        size=[(0, 1), (0.18, 0.86), (0.45, 1.08), (0.9, 1), (1.4, 1)],
        shut=[(0, 0), (0.9, 0), (1.0, 1), (1.15, 0)],
    )
    shown(
        "Bite", 0.4, 1, nod=[(0, 0), (0.1, -22), (0.22, 26), (0.4, 0)], ahead=[(0, 0), (0.2, 0.12), (0.4, 0)]
    )
    shown(
        "Charge",
        0.5,
        1,
        0.6,
        size=[(0, 1), (0.22, 0.74), (0.36, 1.14), (0.5, 1)],
        pitch=[(0, 0), (0.22, 8), (0.36, -26), (0.5, 0)],
        shut=[(0, 0), (0.1, 0.8), (0.28, 0)],
    )
    clip(rig, "Dash", 0.32, stride(0.32, 1, 1.25, 5))


def ride(name, parts, bones, size=1.0, **moves):
    """Puts a ride together, animates it and writes its file."""
    rig = armature("Rig", {bone: (parent, Vector(at) * size) for bone, (parent, at) in bones.items()})
    build(name, [join(parts).size(size)], rig, reach=0.3, light=0.7, angle=62)
    clips(rig, **moves)
    export(name)
