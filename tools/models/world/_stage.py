"""The hall behind the menus, inside the flying base: heroes step onto its dais, planes leave through its gate.

It looks to +y: the camera stands there, with the gate far behind the hero.
"""
import math
import random

from _parts import Shape, circle, dark, glowing, heart, light, mix, star
from _title import CORAL, CREAM, NAVY, arched

WIDE, HIGH, DEEP = 8.4, 6.4, 9.0  # inside, from the foremost rib to the gate
FRONT = 2.2                       # where the foremost rib stands
CARD = "E0A565"


def parcel(s, w, d, h, at=(0, 0, 0), turn=0, ribbon=CORAL, card=CARD):
    with s.placed(*at, rz=turn):
        s.box(w, d, h, (0, 0, 0), card, bevel=0.03)
        s.board(w * 0.2, h * 0.97, (0, d / 2 + 0.006, 0), ribbon)
        s.patch([(x * w * 0.5, y * d * 0.1) for x, y in ((-0.94, -1), (0.94, -1), (0.94, 1), (-0.94, 1))],
                (0, 0, h + 0.006), ribbon)
        s.plate([(x * h * 0.2, y * h * 0.2 + h * 0.55) for x, y in heart(1)], (0, d / 2 + 0.012, 0), "white")


def vault(s):
    """Ribs with lamps, panels between them, and the end wall around the gate."""
    inner, outer, gate = arched(WIDE, HIGH, 14), arched(WIDE + 0.7, HIGH + 0.35, 14), arched(5.4, 4.9, 14)
    n = len(inner)
    ribs = [FRONT - DEEP * i / 3 for i in range(4)]
    for a, b in zip(ribs, ribs[1:]):
        for i in range(1, n):
            j = (i + 1) % n
            (ax, az), (bx, bz) = inner[i], inner[j]
            low = max(az, bz) <= HIGH - WIDE / 2 + 0.01
            wall = (lambda p: mix("FFC27A", "FFE3A8", p.z / 2.4)) if low else ("FFF1CC" if i % 2 else "FFDFA6")
            az, bz = az or -0.2, bz or -0.2
            s.face([(-ax, a, az), (-bx, a, bz), (-bx, b, bz), (-ax, b, az)], wall)
    def rib(place, y):
        x, z = place
        return [(-x * 0.945, y + d, z * 0.945 if z > 2 else -0.2) for d in (0.14, -0.14)]

    for y in ribs:
        for i in range(1, n):
            j = (i + 1) % n
            tint = NAVY if i % 2 else CORAL
            ring, last = rib(inner[i], y), rib(inner[j], y)
            s.face([ring[0], last[0], last[1], ring[1]], dark(tint, 0.1))
            s.face([(-outer[i][0], y + 0.14, outer[i][1]), (-outer[j][0], y + 0.14, outer[j][1]), last[0], ring[0]], tint)
        for i in range(3, n - 1, 2):
            x, z = inner[i]
            s.ball(0.1, (-x * 0.93, y + 0.16, z * 0.94), glowing("FFE08A"), 7, 4)
    back = ribs[-1]
    for i in range(1, n):
        j = (i + 1) % n
        s.face([(-inner[i][0], back, inner[i][1]), (-inner[j][0], back, inner[j][1]), (-gate[j][0], back, gate[j][1]),
                (-gate[i][0], back, gate[i][1])], lambda p: mix("FFB877", "FFE9B8", p.z / HIGH))
        rim = [(g * 1.07, h * 1.035) for g, h in gate]
        s.face([(-rim[i][0], back + 0.08, rim[i][1]), (-rim[j][0], back + 0.08, rim[j][1]), (-gate[j][0], back + 0.08, gate[j][1]),
                (-gate[i][0], back + 0.08, gate[i][1])], "white" if i % 2 else CORAL)
    # Stars beside the gate: round windows would look like buttons there
    for side in (-1, 1):
        s.plate(star(0.44), (side * 3.4, back + 0.06, 2.6), "FFE9B8")


def floor(s):
    back, front = FRONT - DEEP, FRONT + 4
    for i in range(12):
        x = WIDE * (i / 12 - 0.5)
        s.face([(x, back, -0.2), (x + WIDE / 12, back, -0.2), (x + WIDE / 12, front, -0.2), (x, front, -0.2)],
               ("F0CC92", "F4D6A2", "ECC588")[i % 3])
    # The runway out of the gate
    for side in (-1, 1):
        s.patch([(side * 1.5 - 0.07, 2.1), (side * 1.5 + 0.07, 2.1), (side * 1.5 + 0.07, 9.6), (side * 1.5 - 0.07, 9.6)],
                (0, 0, -0.185), "white")
        for k in range(5):
            s.ball(0.09, (side * 1.85, -2.6 - 1.25 * k, -0.17), glowing("FFC93C"), 7, 4, dome=True)
    for k in range(4):
        with s.placed(0, -3.1 - 1.2 * k, -0.183):
            s.patch([(-0.62, -0.3), (0, 0.05), (0.62, -0.3), (0.62, 0.02), (0, 0.37), (-0.62, 0.02)], colour=CORAL)
    s.box(6.4, 2.6, 0.4, (0, back - 1.3, -0.6), NAVY, top_colour="sand")
    for side in (-1, 1):
        s.hose([(side * 2.9, back - 0.1, 0.45), (side * 2.9, back - 2.5, 0.45)], 0.06, 6, "white")
        for k in range(4):
            s.tube(0.05, 0.66, 6, (side * 2.9, back - 0.2 - 0.75 * k, -0.2), "white")


def dais(s):
    """Its top is the ground that heroes stand on."""
    s.lathe([(2.12, -0.2), (2.12, -0.1), (2.0, -0.05), (1.92, -0.05), (1.9, 0), (0, 0)], 32,
            colour=[NAVY, CORAL, CORAL, NAVY, light(NAVY, 0.1)], smooth=False, top=False)
    for i in range(16):
        a = 2 * math.pi * (i + 0.5) / 16
        s.ball(0.055, (2.04 * math.cos(a), 2.04 * math.sin(a), -0.06), glowing("FFE08A"), 6, 4, dome=True)
    s.patch(circle(1.72, 32), (0, 0, 0.004), "FFC93C")
    s.patch(circle(1.62, 32), (0, 0, 0.007), "3E5BB8")
    s.patch(circle(1.28, 32), (0, 0, 0.010), "4D6FD0")
    s.patch(star(1.5, 0.36, 4), (0, 0, 0.013), "6F93EA")
    s.patch([(x * 0.72 - y * 0.72, x * 0.72 + y * 0.72) for x, y in star(1.25, 0.36, 4)], (0, 0, 0.016), "8FB0F5")
    s.patch(star(1.1, 0.42, 4), (0, 0, 0.019), "FFD65C")


def parcels(s):
    """Waiting on a shelf and a trolley."""
    with s.placed(3.45, -2.3, -0.2, rz=-90):
        for z in (0.08, 1.0, 1.9):
            s.box(2.6, 0.8, 0.07, (0, 0, z), "2BB7C9", bottom=True)
        for x in (-1.25, 1.25):
            for y in (-0.35, 0.35):
                s.box(0.08, 0.08, 2.5, (x, y, 0), NAVY)
        for x, z, w, h, ribbon, card in ((-0.85, 0.15, 0.6, 0.55, CORAL, CARD), (-0.1, 0.15, 0.7, 0.42, "sea", "EBC08A"),
                                         (0.75, 0.15, 0.55, 0.66, "yellow", CARD), (-0.7, 1.07, 0.75, 0.5, "purple", "EBC08A"),
                                         (0.25, 1.07, 0.5, 0.6, CORAL, "pink"), (0.9, 1.07, 0.45, 0.36, "sea", CARD),
                                         (-0.4, 1.97, 0.62, 0.44, "yellow", "sky"), (0.6, 1.97, 0.7, 0.5, CORAL, CARD)):
            parcel(s, w, 0.55, h, (x, 0.02, z), ribbon=ribbon, card=card)
    parcel(s, 0.75, 0.75, 0.6, (2.75, -4.9, -0.2), 24)
    parcel(s, 0.5, 0.5, 0.42, (2.7, -4.95, 0.4), 50, "sea", "EBC08A")
    parcel(s, 0.62, 0.62, 0.5, (-2.9, -5.3, -0.2), -18, "yellow")


def land(s, x, z, r, seed):
    """An island on the map, with a beach around."""
    rnd = random.Random(seed)
    bumps = [(k, rnd.uniform(0.06, 0.2) / k ** 0.5, rnd.uniform(0, 6)) for k in (1, 2, 3, 5)]

    def coast(more):
        return [((r * (1 + sum(h * math.sin(k * t + p) for k, h, p in bumps)) + more) * math.cos(t) * 1.25,
                 (r * (1 + sum(h * math.sin(k * t + p) for k, h, p in bumps)) + more) * math.sin(t))
                for t in (math.pi * i / 12 for i in range(24))]

    for y, more, tint in ((0.06, 0.045, "FFF3DC"), (0.07, 0, "grass"), (0.08, -0.09, "8BDD5E")):
        s.plate([(px + x, py + z) for px, py in coast(more)], (0, y, 0), tint)


def tower(s):
    """From where the deliveries are given out, with a map of the world. The screen of the task board hangs before it."""
    with s.placed(-WIDE / 2 + 0.03, -2.3, 0, rz=-90):
        s.box(2.76, 0.06, 1.9, (0, 0.0, 0.74), NAVY, bottom=True)
        s.board(2.6, 1.74, (0, 0.05, 0.82), "8FDDF2")
        spots = ((-0.85, 2.1, 0.26), (0.25, 2.12, 0.3), (0.9, 1.42, 0.25), (-0.15, 1.3, 0.24), (-0.95, 1.25, 0.2))
        for k, (x, z, r) in enumerate(spots):
            land(s, x, z, r, k + 3)
        for k in range(4):
            (ax, az, _), (bx, bz, _) = spots[k], spots[k + 1]
            for i in range(1, 6):
                t = i / 6
                s.plate([(px + ax + (bx - ax) * t, py + az + (bz - az) * t + 0.12 * math.sin(math.pi * t))
                         for px, py in circle(0.024, 6)], (0, 0.1, 0), CORAL)
        for (x, z, _), tint in zip(spots, ("red", "yellow", "red", "purple", "yellow")):
            s.ball(0.07, (-x, 0.14, z), tint, 8, 5)


def hall():
    s = Shape()
    floor(s)
    dais(s)
    parcels(s)
    # Painted as lit from within: the sun would leave them dark.
    walls = s.child("Walls", (0, 0, 0))
    vault(walls)
    tower(walls)
    return s


def video_box():
    """A crate with a film inside; its sign shows that one plays."""
    s = Shape()
    s.box(0.72, 0.72, 0.56, (0, 0, 0), "purple", bevel=0.05, bottom=True)
    for side in (-1, 1):
        for k in range(4):
            s.board(0.09, 0.08, (side * 0.28, 0.366, 0.06 + 0.13 * k), "FFF3DC")
    s.board(0.4, 0.4, (0, 0.366, 0.08), NAVY)
    s.plate([(-0.09, 0.15), (0.13, 0.28), (-0.09, 0.41)], (0, 0.372, 0), glowing("FFC93C"))
    lid = s.child("Lid", (0, -0.34, 0.56))
    lid.box(0.8, 0.8, 0.14, (0, 0.34, 0), "FFC93C", bevel=0.05, bottom=True)
    sign = s.child("Sign", (0, 0, 1.15))
    with sign.facing(0, -0.03, 0):
        sign.prism(circle(0.22, 16), 0.06, colour="white", top_colour=CORAL, bottom=True)
    sign.plate([(-0.07, -0.12), (0.13, 0), (-0.07, 0.12)], (0, 0.04, 0), "white")
    return s


MODELS = {"Hall": hall, "VideoBox": video_box}
LIGHT = {"Hall": {"reach": 0.8, "ground": False, "strength": 0.5}}
