"""What swims in the pool. Its head looks to the right of who fishes; Tail wags about the upright axis."""
import math

from _parts import Shape, glowing, light, mix, rgb


def body(s, high, long, colour, thick=0.5, blunt=0.62):
    """From the tail's root to the nose along x. `colour` is told how far to the nose (0 to 1) and how high (-1 to 1)."""
    profile = []
    for i in range(13):
        t = i / 12
        profile.append((high * (0.16 + 0.84 * math.sin(math.pi * min(1, t / blunt) / 2)) if t < blunt else
                        high * math.sqrt(max(0, 1 - ((t - blunt) / (1 - blunt))**2)), long * (t - 0.5)))
    with s.placed(ry=-90, s=(1, thick, 1)):
        s.lathe(profile, 12, top=False, colour=lambda p: colour(p.z / long + 0.5, p.x / high))


def eyes(s, x, y, z, r=0.11):
    for side in (1, -1):
        s.ball(r, (-x, side * y, z), "white", 8, 5)
        s.ball(r * 0.62, (-x - r * 0.3, side * (y + r * 0.55), z), "ink", 7, 4)
        s.ball(r * 0.2, (-x - r * 0.2, side * (y + r * 1.12), z + r * 0.3), glowing("white"), 5, 3)


def fin(s, points, colour):
    s.leaf([(-x, y, z) for x, y, z in points], colour)


def tail(s, x, size, colour, fork=0.35):
    t = s.child("Tail", (-x, 0, 0))
    for up in (1, -1):
        fin(t, [(0.06, 0, -0.08 * up), (0.06, 0, 0.08 * up), (-size, 0, size * up), (-size * (1 - fork), 0, 0)], colour)
    return t


def clown():
    s = Shape()

    def colour(t, up):
        return "white" if abs(t - 0.68) < 0.07 or abs(t - 0.36) < 0.07 or t < 0.06 else mix("F0641E", "FFA63D", 0.5 + up / 2)

    body(s, 0.46, 1.5, colour)
    fin(s, [(0.25, 0, 0.4), (-0.05, 0, 0.72), (-0.4, 0, 0.55), (-0.35, 0, 0.25)], "FF8A2B")
    fin(s, [(0.1, 0, -0.4), (-0.15, 0, -0.68), (-0.35, 0, -0.3)], "FF8A2B")
    for side in (1, -1):
        fin(s, [(0.2, side * 0.2, -0.05), (-0.15, side * 0.42, 0.06), (-0.12, side * 0.4, -0.26)], "FFB347")
    tail(s, -0.68, 0.44, "FF8A2B", 0.15)
    eyes(s, 0.5, 0.16, 0.1)
    return s


def blue_tail():
    s = Shape()
    body(s, 0.44, 1.6, lambda t, up: mix("2A52D8", "63B8FF", 0.5 + up / 2) if t > 0.3 or abs(up) > 0.4 else rgb("1B2E86"), 0.42)
    fin(s, [(0.4, 0, 0.36), (0.1, 0, 0.66), (-0.55, 0, 0.5), (-0.6, 0, 0.12)], "1B2E86")
    fin(s, [(0.1, 0, -0.36), (-0.2, 0, -0.62), (-0.6, 0, -0.42), (-0.6, 0, -0.1)], "1B2E86")
    for side in (1, -1):
        fin(s, [(0.25, side * 0.18, -0.02), (-0.12, side * 0.36, 0.12), (-0.1, side * 0.34, -0.2)], "yellow")
    tail(s, -0.72, 0.5, "yellow", 0.4)
    eyes(s, 0.55, 0.13, 0.1)
    return s


def lantern():
    s = Shape()
    body(s, 0.58, 1.35, lambda t, up: mix("4A2E8C", "A46BE8", 0.5 + up / 2), 0.62, 0.7)
    s.hose([(-0.28, 0, 0.5), (-0.5, 0, 0.92), (-0.85, 0, 0.98), (-1.0, 0, 0.72)], 0.035, 5, "7A5CE0")
    s.ball(0.15, (-1.0, 0, 0.62), glowing("FFF08A"), 9, 6)
    for i in range(6):  # its grin
        z = -0.16 - 0.02 * (i % 2)
        for side in (1, -1):
            fin(s, [(0.62 - 0.07 * i, side * (0.14 + 0.045 * i), z + 0.05), (0.58 - 0.07 * i, side * (0.17 + 0.045 * i), z + 0.05),
                    (0.6 - 0.07 * i, side * (0.17 + 0.045 * i), z - 0.09)], "white")
    fin(s, [(0.0, 0, 0.5), (-0.25, 0, 0.85), (-0.5, 0, 0.3)], "C58BFF")
    tail(s, -0.6, 0.42, "C58BFF", 0.25)
    eyes(s, 0.4, 0.27, 0.16, 0.15)
    return s


def puffer():
    s = Shape()
    with s.placed(s=(1, 0.85, 0.95)):
        s.ball(0.68, colour=lambda p: rgb("FFF4D0") if p.z < -0.12 else mix("F2B01E", "FFDF5C", p.z / 0.7), n=14, rings=9)
    for k in range(26):
        z = 1 - 2 * (k + 0.5) / 26
        a, r = k * 2.399963, math.sqrt(1 - z * z)
        if r * math.cos(a) < -0.72:
            continue  # not in its face
        with s.placed(0.64 * r * math.cos(a), 0.54 * r * math.sin(a), 0.6 * z, ry=math.degrees(math.atan2(r, z)) * math.cos(a),
                      rx=-math.degrees(math.atan2(r, z)) * math.sin(a)):
            s.lathe([(0.06, 0), (0, 0.2)], 5, colour="D98A12", top=False)
    for side in (1, -1):
        fin(s, [(0.1, side * 0.54, 0.02), (-0.22, side * 0.82, 0.2), (-0.22, side * 0.8, -0.14)], "FF9A3D")
    s.ball(0.1, (-0.68, 0, -0.08), "FF8FB1", 7, 4)
    tail(s, -0.62, 0.34, "FF9A3D", 0.1)
    eyes(s, 0.44, 0.4, 0.2, 0.16)
    return s


def flyer():
    s = Shape()
    body(s, 0.3, 1.9, lambda t, up: mix("E9FBFF", "2BA6C9", 0.5 + up * 0.8), 0.6)
    for side in (1, -1):
        fin(s, [(0.4, side * 0.14, 0.08), (-0.1, side * 0.5, 0.95), (-0.65, side * 0.45, 0.75), (-0.2, side * 0.14, 0.04)], "8FF0E8")
    fin(s, [(-0.1, 0, -0.22), (-0.45, 0, -0.5), (-0.5, 0, -0.12)], "5FD6DA")
    tail(s, -0.88, 0.46, "5FD6DA", 0.5)
    eyes(s, 0.68, 0.12, 0.06, 0.1)
    return s


def golden():
    s = Shape()

    def colour(t, up):
        scale = math.sin(t * 46) * math.sin(up * 9 + (0 if int(t * 14) % 2 else 1.5))
        return glowing(light(mix("E88A12", "FFD84A", 0.5 + up / 2), 0.3 if scale > 0.1 else 0))

    body(s, 0.42, 2.0, colour, 0.5)
    fin(s, [(0.2, 0, 0.38), (-0.2, 0, 0.74), (-0.85, 0, 0.6), (-0.8, 0, 0.12)], glowing("FF8A2B"))
    fin(s, [(0, 0, -0.36), (-0.35, 0, -0.7), (-0.85, 0, -0.55), (-0.8, 0, -0.1)], glowing("FF8A2B"))
    for side in (1, -1):
        fin(s, [(0.42, side * 0.2, -0.08), (0.0, side * 0.44, 0.02), (0.02, side * 0.4, -0.36)], glowing("FFC23D"))
        s.hose([(-0.96, side * 0.05, -0.06), (-1.15, side * 0.1, -0.02), (-1.25, side * 0.14, -0.22)], 0.025, 5, "FFC23D", 0.01)
    tail(s, -0.92, 0.62, glowing("FF8A2B"), 0.3)
    eyes(s, 0.7, 0.16, 0.1, 0.12)
    return s


MODELS = {"Clown": clown, "BlueTail": blue_tail, "Lantern": lantern, "Puffer": puffer, "Flyer": flyer, "Golden": golden}
LIGHT = {name: {"ground": False, "strength": 0.25, "glows": True} for name in MODELS}
