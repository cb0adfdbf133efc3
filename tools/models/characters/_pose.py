"""Animation of figures on two legs: a pose is a set of channels, each a tuple.

What a key leaves out runs on between its neighbours:
    hips   (left, forward, up)                 metres from standing
    tilt   (bend forward, turn left, lean left)   whole body about the hips, degrees; body: chest; head: head
    armL   (forward, outward, inward twist, elbow)   armR alike; arms sets both
    footL  (outward, forward, up, toes up)     footR alike; feet sets both; up is the lowest point of the sole
    air    (share,)    0: feet stand on the ground, 1: the hips carry them along
    tall   (stretch,)  0.1 is 10 % taller and thinner, about the ground
    blink  (closed,)   0 open, 1 shut, below 0 wide
    scarf  (lift,)     degrees from hanging
"""
from lib import *

SIZES = {
    "hips": 3,
    "tilt": 3,
    "body": 3,
    "head": 3,
    "armL": 4,
    "armR": 4,
    "footL": 4,
    "footR": 4,
    "air": 1,
    "tall": 1,
    "blink": 1,
    "scarf": 1,
}
SEATED = (0.85, 0.85, 0.85)  # a hero on a robot's seat
BOTH = {"arms": ("armL", "armR"), "feet": ("footL", "footR")}


class Build:
    """Another build of a figure, from the sizes of its bones: a number or (across, through, up).

    Both sides share a name without L and R; follow: {bone: the one whose size it has}.
    """

    def __init__(self, bones, follow, **sizes):
        self.usual = {name: Vector(joint) for name, (_, joint) in bones.items()}
        self.size, self.joint = {}, {}
        for name, (parent, _) in bones.items():
            name_ = follow.get(name, name)
            size = sizes.get(name_, sizes.get(name_[:-1], 1))
            self.size[name] = Vector(size if isinstance(size, tuple) else (size,) * 3)
            self.joint[name] = self.at(parent, self.usual[name]) if parent else self.usual[name].copy()
        sole = self.at("footL", Vector()).z
        for name in bones:
            self.joint[name].z -= 0 if name == "root" else sole
        self.bones = {name: (parent, self.joint[name]) for name, (parent, _) in bones.items()}

    def at(self, bone, spot):
        return self.joint[bone] + (spot - self.usual[bone]) * self.size[bone]

    def fit(self, part):
        """A piece made for the usual build, on this one."""
        part.verts = [
            sum((self.at(bone, v) * w for bone, w in weights.items()), Vector()) / sum(weights.values())
            for v, weights in zip(part.verts, part.weights)
        ]
        return part


def key(time, **channels):
    for word, sides in BOTH.items():
        if word in channels:
            value = channels.pop(word)
            for side in sides:
                channels.setdefault(side, value)
    return time, channels


def mirrored(channels):
    """The same pose with left and right changed."""
    swap = {"armL": "armR", "armR": "armL", "footL": "footR", "footR": "footL"}
    signs = {"hips": (-1, 1, 1), "tilt": (1, -1, -1), "body": (1, -1, -1), "head": (1, -1, -1)}
    return {
        swap.get(name, name): tuple(v * s for v, s in zip(value, signs.get(name, (1, 1, 1, 1))))
        for name, value in channels.items()
    }


def stride(keys, seconds):
    """A whole cycle from its first half."""
    return keys + [(t + seconds / 2, mirrored(c)) for t, c in keys]


def _channels(keys, time, loop):
    values = {}
    for name, size in SIZES.items():
        own = [(t, c[name]) for t, c in keys if name in c]
        values[name] = [
            smooth_keys([(t, v[i]) for t, v in own], time, loop) if own else 0.0 for i in range(size)
        ]
    return values


def _rotation(down, across):
    """The turn that lays a hanging limb along down, its hinge near across."""
    up = -down.normalized()
    x = (across - up * across.dot(up)).normalized()
    return Matrix((x, up.cross(x), up)).transposed().to_quaternion()


def _leg(joint, side, hips, hips_turn, foot, air, soles):
    """Turns of the leg's three bones for a foot's place, on the ground or carried by the hips."""
    out, forward, up, toes = foot
    s = 1 if side == "L" else -1
    ankle = joint["foot" + side]
    flying = hips + hips_turn @ (ankle + Vector((s * out, -forward, up)) - joint["hips"])
    lowest = min((turned(x=-toes) @ Vector((0, y, -ankle.z))).z for y in soles)
    ankle = Vector((ankle.x + s * out, ankle.y - forward, up - lowest)).lerp(flying, air)
    hip = hips + hips_turn @ (joint["upperLeg" + side] - joint["hips"])
    thigh = (joint["lowerLeg" + side] - joint["upperLeg" + side]).length
    shin = (joint["foot" + side] - joint["lowerLeg" + side]).length
    reach = ankle - hip
    length = min(reach.length, (thigh + shin) * 0.998)
    reach = reach.normalized()
    hinge = hips_turn @ Vector((1, -0.25 * s * max(0, out) / 0.1, 0))
    hinge = (hinge - reach * hinge.dot(reach)).normalized()
    bend = math.acos(min(1, max(-1, (thigh**2 + length**2 - shin**2) / (2 * thigh * length))))
    knee = hip + (Quaternion(hinge, -bend) @ reach) * thigh
    upper, lower = _rotation(knee - hip, hinge), _rotation(hip + reach * length - knee, hinge)
    base = Quaternion((0, 0, 1), hips_turn.to_euler("ZXY").z * 0.5).slerp(hips_turn, air)
    sole = base @ turned(x=-toes)
    return {
        "upperLeg" + side: (None, hips_turn.inverted() @ upper, None),
        "lowerLeg" + side: (None, upper.inverted() @ lower, None),
        "foot" + side: (None, lower.inverted() @ sole, None),
    }


def act(
    rig,
    name,
    seconds,
    keys,
    loop=False,
    steady=0.75,
    flutter=4,
    beats=2,
    pivot=0,
    soles=(0.095, -0.168),
    grow=None,
    stature=1,
    turns=0,
):
    """Adds a clip from keys. steady: how much the head ignores the body's tilt.

    flutter, beats: how far and how often scarf and hair wave within the clip.
    pivot: how far above the hips the point lies about which the body tilts.
    soles: how far back and forward from the ankle the feet reach.
    grow: {bone: [(time, size)]} for bones that change their size.
    stature: length of the legs beside those that the keys were made for.
    turns: how often the wheels turn; (turns, time) lets them come to rest by then.
    The bone "player" is a seat: it stays upright and faces where the body does.
    """
    period = seconds if loop else None
    joint = {bone.name: bone.head_local for bone in rig.data.bones}

    def pose(time):
        c = _channels(keys, time, period)
        for channel in ("hips", "footL", "footR"):
            c[channel][:3] = [n * stature for n in c[channel][:3]]
        lift = Vector((c["hips"][0], -c["hips"][1], c["hips"][2]))
        hips = turned(*_lean(c["tilt"]))
        lift += Vector((0, 0, pivot)) - hips @ Vector((0, 0, pivot))
        chest = turned(*_lean(c["body"]))
        half = Quaternion().slerp(chest, 0.5)
        whole = hips @ half @ half
        head = whole.inverted() @ whole.slerp(Quaternion(), steady) @ turned(*_lean(c["head"]))
        wave = 2 * math.pi * beats * time / seconds
        up = c["scarf"][0] - (math.degrees(whole.to_euler("ZYX").x) if steady else 0)
        speed = (
            _channels(keys, time + 0.03, period)["hips"][2] - _channels(keys, time - 0.03, period)["hips"][2]
        )
        stretch = c["tall"][0]
        wide = 1 / math.sqrt(1 + stretch)
        shut = c["blink"][0]
        bones = {
            "root": (None, None, (wide, wide, 1 + stretch)),
            "hips": (lift, hips, None),
            "spine": (None, half, None),
            "chest": (None, half, None),
            "head": (None, head, None),
            "lids": ((0, -0.012 * max(0, shut), 0), None, (1 + 0.08 * max(0, shut), 1, 1 - 0.92 * shut)),
            "eyes": (
                (0, 0.04 * min(1, max(0, shut * 4 - 2.8)) - 0.012 * max(0, shut), 0),
                None,
                (1, 1, 1 - 0.92 * shut),
            ),
            "hair": (None, turned(x=flutter * 0.5 * math.sin(wave - 0.8) - 130 * speed), None),
            "scarf1": (
                None,
                turned(
                    x=up * 0.85 + flutter * math.sin(wave),
                    z=flutter * math.sin(wave / 2 if beats % 2 == 0 else wave),
                ),
                None,
            ),
            "scarf2": (None, turned(x=up * 0.15 + 1.8 * flutter * math.sin(wave - 1.2)), None),
        }
        heading = Quaternion((whole.w, 0, 0, whole.z))
        bones["player"] = (None, whole.inverted() @ heading.normalized(), SEATED)
        count, rest = turns if isinstance(turns, tuple) else (turns, seconds)
        roll = turned(x=360 * count * min(1, time / rest))
        for bone in joint:
            if bone.startswith("wheel"):
                bones[bone] = (None, roll, None)
        bones["rotor"] = (None, turned(z=360 * max(1, round(seconds * 2)) * time / seconds), None)
        for side, s in (("L", 1), ("R", -1)):
            forward, out, twist, elbow = c["arm" + side]
            bones["upperArm" + side] = (
                None,
                turned(x=-forward) @ turned(y=-s * out) @ turned(z=-s * twist),
                None,
            )
            bones["lowerArm" + side] = (None, turned(x=-elbow), None)
            bones.update(_leg(joint, side, joint["hips"] + lift, hips, c["foot" + side], c["air"][0], soles))
        for bone, sizes in (grow or {}).items():
            move, turn, own = bones.get(bone, (None, None, None))
            size = smooth_keys(sizes, time, period)
            bones[bone] = (move, turn, [size * n for n in own or (1, 1, 1)])
        return bones

    clip(rig, name, seconds, pose)


def _lean(channel):
    bend, turn, lean = channel
    return bend, lean, turn
