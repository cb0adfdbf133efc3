"""What the enemies share: angry faces, and clips from a few keys for each bone."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
from lib import *


def angry(x, z, across, up, slant=0.7, lid=0.25, segments=14):
    """Outline of the eye on the left whose lid falls towards the nose."""
    return [(a, min(b, z + up * lid + (a - x) * slant)) for a, b in oval(x, z, across, up, segments)]


def eyes(target, x, z, across, up, slant=0.7, iris="red", white="FFFFFF", lift=0.012):
    """A pair of angry eyes on what looks along -y."""
    ball_ = pasted(angry(x, z, across, up, slant), target, lift, fine=True).paint(white, glow=True)
    inner = angry(x - across * 0.18, z - up * 0.12, across * 0.55, up * 0.58, slant, 0.45, 10)
    ring = pasted(inner, target, lift * 1.8).paint(iris, glow=True)
    pupil = pasted(oval(x - across * 0.2, z - up * 0.2, across * 0.26, up * 0.32, 8), target, lift * 2.6).paint("ink")
    return join(ball_, ring, pupil).both()


def mouth(target, half, z, depth, teeth=5, colour_="ink", lift=0.012, smile=0.0):
    """A wide grin with teeth; smile lifts its corners."""
    top = [(half * (1 - 2 * i / 8), z + smile * (1 - 2 * i / 8) ** 2) for i in range(9)]
    low = [(half * (2 * i / 8 - 1), z + smile * (2 * i / 8 - 1) ** 2 - depth * (1 - (2 * i / 8 - 1) ** 2)) for i in range(1, 8)]
    parts = [pasted(top[::-1] + low[::-1], target, lift).paint(colour_)]
    width = 2 * half * 0.8 / teeth
    for i in range(teeth):
        x = -half * 0.8 + width * (i + 0.5)
        edge = z + smile * (x / half) ** 2
        long = depth * 0.55 * (1 - (x / half) ** 2)
        tooth = [(x - width * 0.42, edge), (x, edge - long), (x + width * 0.42, edge)]
        parts.append(pasted(tooth, target, lift * 1.8).paint("white", glow=True))
    return join(parts)


def act(rig, name, seconds, bones, loop=False):
    """Adds a clip. bones: {bone: {"move" | "turn" | "size": [(part of the time, (x, y, z) or one number)]}}.

    A single number for size counts for all axes.
    """

    def at(keys, time, rest):
        if not keys:
            return None
        full = [(t * seconds, (v,) * 3 if isinstance(v, (int, float)) else v) for t, v in keys]
        if loop and full[0][0] == 0 and full[-1][0] == seconds:
            full = full[:-1]
        return [smooth_keys([(t, v[i]) for t, v in full], time, seconds if loop else None) for i in range(3)]

    def pose(time):
        result = {}
        for bone, channels in bones.items():
            turn = at(channels.get("turn"), time, 0)
            result[bone] = (
                at(channels.get("move"), time, 0),
                turned(*turn) if turn else None,
                at(channels.get("size"), time, 1),
            )
        return result

    clip(rig, name, seconds, pose, loop)


def wave(amount, times=1, axis=0, shift=0.0, count=8):
    """Keys of a swing about 0 that runs round."""
    keys = []
    for i in range(count * times + 1):
        value = [0.0, 0.0, 0.0]
        value[axis] = amount * math.sin(2 * math.pi * (i / count + shift))
        keys.append((i / (count * times), tuple(value)))
    return keys
