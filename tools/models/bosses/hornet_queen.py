"""The queen of the hornets: a crown, a royal collar, and a sting as long as a man. She hovers."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hornet import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 3.1)),
    "head": ("body", (0, -0.15, 3.75)),
    "jawL": ("head", (0.28, -0.85, 3.85)),
    "jawR": ("head", (-0.28, -0.85, 3.85)),
    "tail1": ("body", (0, 0.25, 2.65)),
    "tail2": ("tail1", (0, 0.35, 1.85)),
    "tail3": ("tail2", (0, -0.10, 1.15)),
    "armL": ("body", (0.75, -0.25, 3.05)),
    "handL": ("armL", (1.50, -0.45, 2.55)),
    "armR": ("body", (-0.75, -0.25, 3.05)),
    "handR": ("armR", (-1.50, -0.45, 2.55)),
    "wingL": ("body", (0.45, 0.55, 3.45)),
    "lowL": ("body", (0.45, 0.60, 3.10)),
    "wingR": ("body", (-0.45, 0.55, 3.45)),
    "lowR": ("body", (-0.45, 0.60, 3.10)),
}

# --- the head, with a crown that grows out of it
skull = ball(0.92, 0.78, 0.80, 22, 15).move(0, -0.35, 4.30)
skull.paint(lambda v: mix(DARK, VIOLET, (v.z - 3.6) / 1.2))
face = join(eyes(skull, 0.40, 4.36, 0.33, 0.37, 0.55, iris=RED, white="FFF8EC", lift=0.02), mouth(skull, 0.34, 3.93, 0.14, 5, "1C0A30", 0.02, 0.05))
brow = tube([((0.12, -1.08, 4.52), 0.05), ((0.45, -1.06, 4.72), 0.085), ((0.80, -0.80, 4.90), 0.03)], 7).paint(DARK)
spikes = []
for angle, tall in ((0, 0.85), (38, 0.66), (-38, 0.66), (76, 0.5), (-76, 0.5)):
    s, c = math.sin(math.radians(angle)), math.cos(math.radians(angle))
    foot = Vector((0.55 * s, -0.35 - 0.42 * c, 4.92 - 0.10 * abs(s)))
    top = foot + Vector((0.16 * s, -0.10 * c, tall))
    spikes.append(tube([(foot, 0.17), (foot.lerp(top, 0.45), 0.15), (top, 0)], 6).flat().paint(lambda v: mix("C31B86", "FF9AD9", (v.z - 4.9) / 0.8), glow=True))
band = tube([((0.64 * math.cos(a), -0.35 + 0.50 * math.sin(a), 4.93), 0.085) for a in [2 * math.pi * i / 18 for i in range(18)]], 6, closed=True).paint(CREAM)
feeler = tube([((0.42, -0.75, 4.95), 0.07), ((0.95, -1.15, 5.35), 0.055), ((1.40, -1.20, 5.10), 0.045)], 6).paint(DARK)
knob = ball(0.13, segments=9, layers=6).move(1.44, -1.20, 5.06).paint(GLOW, glow=True)
jaw = tube([((0.30, -0.98, 3.86), 0.12), ((0.46, -1.28, 3.68), 0.10), ((0.16, -1.42, 3.52), 0)], 7).paint(lambda v: mix("7A0F24", RED, (v.x - 0.1) / 0.3))

# --- chest and collar: white fur with dark tails
chest = ball(0.86, 0.74, 0.80, 20, 12).move(0, 0.05, 3.10).paint(lambda v: mix(DARK, VIOLET, (v.z - 2.4) / 1.3))
fur, tails = [], []
for i in range(13):
    a = 2 * math.pi * (i + 0.5) / 13
    x, y = 0.86 * math.cos(a), 0.78 * math.sin(a)
    fur.append(rock(0.30, 0.28, 0.26, seed=i, detail=2, rough=0.06).round().move(x, y - 0.05, 3.62 - 0.04 * math.cos(2 * a)).paint(CREAM))
    if i % 2 == 0:
        tails.append(ball(0.055, 0.055, 0.10, 7, 5).move(x * 1.30, (y) * 1.34 - 0.05, 3.56).paint("ink"))

# --- the tail: rings of red and cream, bent forward under her
spine = [(0, 0.22, 2.75, 0.52), (0, 0.42, 2.40, 0.82), (0, 0.48, 2.00, 0.95), (0, 0.34, 1.60, 0.88), (0, 0.04, 1.28, 0.70), (0, -0.34, 1.06, 0.46), (0, -0.62, 0.96, 0.24)]
fine = []
for (ax, ay, az, ar), (bx, by, bz, br) in zip(spine, spine[1:]):
    for i in range(3):
        s = i / 3
        fine.append(((0, ay + (by - ay) * s, az + (bz - az) * s), ar + (br - ar) * s))
fine.append((spine[-1][:3], spine[-1][3]))
belly = tube(fine, 20).paint(RED)
for n, face_ in enumerate(belly.faces[: 20 * (len(fine) - 1)]):
    if n // 20 % 5 > 2:
        belly.colours[n] = [colour(CREAM)] * len(face_)
sting = tube([((0, -0.52, 0.99), 0.20), ((0, -1.00, 0.86), 0.15), ((0, -1.75, 0.90), 0)], 8).paint(lambda v: mix("FFB0E4", GLOW, (-v.y - 0.6) / 0.9), glow=True)


def hang(v):
    one = min(1, max(0, (2.75 - v.z) / 0.4))
    two = min(1, max(0, (2.05 - v.z) / 0.5))
    three = min(1, max(0, (0.30 - v.y) / 0.5)) * two
    return {b: w for b, w in (("body", 1 - one), ("tail1", one * (1 - two)), ("tail2", one * two * (1 - three)), ("tail3", one * three)) if w > 0.001}


# --- arms with claws
arm = tube([((0.68, -0.20, 3.05), 0.17), ((1.15, -0.30, 2.95), 0.15), ((1.50, -0.45, 2.55), 0.17)], 9).paint(lambda v: mix(VIOLET, LILAC, (v.x - 0.7) / 0.9))
fore = join(
    tube([((1.50, -0.45, 2.55), 0.19), ((1.62, -0.85, 2.35), 0.25), ((1.60, -1.10, 2.34), 0.20)], 9).paint(lambda v: mix(LILAC, DARK, (-v.y - 0.45) / 0.6)),
    [tube([((1.60 + 0.13 * k, -1.12, 2.34 + 0.08 * (1 - abs(k))), 0.085), ((1.60 + 0.24 * k, -1.42, 2.30), 0.06), ((1.60 + 0.12 * k, -1.62, 2.14), 0)], 6).paint(CREAM) for k in (-1, 0, 1)],
)


def limb(v):
    return {"armL": 1.0} if v.x < 1.45 else {"armL": 0.5, "handL": 0.5}


rig = armature("Rig", BONES)
head = join([skull, face, brow.both(), band, feeler.both(), knob.both()] + spikes).weigh("head")
build("HornetQueen", [
    head, jaw.weigh("jawL").both(), join(chest, fur, tails).weigh("body"), belly.weigh(hang), sting.weigh("tail3"),
    arm.weigh(limb).both(), fore.weigh("handL").both(),
    wing((0.45, 0.60, 3.50), 3.4, 1.5, 1.35).weigh("wingL").both(), wing((0.45, 0.70, 3.10), 2.5, -0.35, 0.95).weigh("lowL").both(),
], rig, reach=0.4, light=0.65)

WINGS = ("wing", "low")
hover = {"root": {"move": wave(0.16, 1, 2)}, "tail1": {"turn": wave(5, 1, 0, 0.2)}, "tail2": {"turn": wave(7, 1, 0, 0.35)}, "tail3": {"turn": wave(9, 1, 0, 0.5)}}
arms = {"armL": {"turn": wave(7, 1, 1, 0.1)}, "armR": {"turn": wave(-7, 1, 1, 0.1)}}


def both(bone, keys, **more):
    """The same on either side: turns about y and z are mirrored."""
    mirrored = [(t, 0.0 if v == 0.0 else (v[0], -v[1], -v[2])) for t, v in keys]
    return {bone + "L": {"turn": keys}, bone + "R": {"turn": mirrored}}


act(rig, "Idle", 1.6, {**hover, **arms, **buzz(WINGS, 17, 8), "head": {"turn": wave(4, 1, 0, 0.3)}}, loop=True)
act(rig, "Move", 0.9, {**hover, **buzz(WINGS, 22, 6), "body": {"turn": wave(7, 1, 1)}, "head": {"turn": wave(-6, 1, 1)}}, loop=True)
act(rig, "Rush", 0.6, {**buzz(WINGS, 26, 5, -14), "body": {"turn": [(0, (26, 0, 0)), (0.5, (30, 0, 0)), (1, (26, 0, 0))]}, "head": {"turn": [(0, (-16, 0, 0)), (1, (-16, 0, 0))]},
                       "tail2": {"turn": [(0, (-14, 0, 0)), (0.5, (-20, 0, 0)), (1, (-14, 0, 0))]}, **both("arm", [(0, (40, 0, 0)), (1, (40, 0, 0))])}, loop=True)
act(rig, "Throw", 1.3, {**buzz(WINGS, 18, 7), "body": {"turn": [(0, 0.0), (0.35, (-20, 0, 0)), (0.52, (24, 0, 0)), (0.7, (16, 0, 0)), (1, 0.0)]},
                        **both("arm", [(0, 0.0), (0.35, (-95, -25, 0)), (0.52, (38, 10, 0)), (0.7, (30, 0, 0)), (1, 0.0)]), "head": {"turn": [(0, 0.0), (0.35, (-14, 0, 0)), (0.55, (14, 0, 0)), (1, 0.0)]},
                        **both("jaw", [(0, 0.0), (0.45, (0, 0, 25)), (1, 0.0)])})
act(rig, "Summon", 1.7, {**buzz(WINGS, 30, 12), "root": {"move": [(0, 0.0), (0.35, (0, 0, 0.2)), (0.75, (0, 0, 0.15)), (1, 0.0)]}, "head": {"turn": [(0, 0.0), (0.3, (-30, 0, 0)), (0.75, (-26, 0, 0)), (1, 0.0)]},
                         **both("arm", [(0, 0.0), (0.3, (-30, -62, 0)), (0.5, (-30, -50, 0)), (0.75, (-30, -62, 0)), (1, 0.0)]), **both("jaw", [(0, 0.0), (0.3, (0, 0, 38)), (0.75, (0, 0, 38)), (1, 0.0)]),
                         "tail1": {"turn": [(0, 0.0), (0.35, (16, 0, 0)), (1, 0.0)]}})
# She rears up, the sting comes round to the front and stays there trembling, then strikes at 0.84.
act(rig, "Attack", 3.2, {**buzz(WINGS, 22, 18), "root": {"move": [(0, 0.0), (0.2, (0, 0.5, -0.1)), (0.76, (0, 0.7, 0.0)), (0.84, (0, -1.6, 0.1)), (0.9, (0, -1.3, 0.1)), (1, 0.0)]},
                         "body": {"turn": [(0, 0.0), (0.2, (-24, 0, 0)), (0.76, (-30, 0, 0)), (0.84, (-52, 0, 0)), (0.9, (-44, 0, 0)), (1, 0.0)]},
                         "head": {"turn": [(0, 0.0), (0.2, (24, 0, 0)), (0.76, (30, 0, 0)), (0.84, (44, 0, 0)), (1, 0.0)]},
                         "tail1": {"turn": [(0, 0.0), (0.2, (-18, 0, 0)), (0.76, (-20, 0, 0)), (0.84, (-30, 0, 0)), (1, 0.0)]},
                         "tail3": {"turn": [(0, 0.0), (0.25, (10, 6, 0)), (0.35, (10, -6, 0)), (0.45, (10, 6, 0)), (0.55, (10, -6, 0)), (0.65, (10, 6, 0)), (0.76, (16, 0, 0)), (0.84, (-22, 0, 0)), (1, 0.0)],
                                   "size": [(0, 1), (0.7, 1.3), (0.84, 1.45), (1, 1)]},
                         **both("arm", [(0, 0.0), (0.2, (-20, -40, 0)), (0.76, (-30, -46, 0)), (0.84, (30, 0, 0)), (1, 0.0)]), **both("jaw", [(0, 0.0), (0.7, (0, 0, 20)), (0.84, (0, 0, 40)), (1, 0.0)])})
act(rig, "Break", 1.5, {**buzz(WINGS, 12, 4), "root": {"move": [(0, 0.0), (0.2, (0, 1.3, 0.3)), (0.6, (0, 1.1, -0.5)), (1, 0.0)], "turn": [(0, 0.0), (0.2, (-26, 14, 0)), (0.45, (-14, -12, 0)), (0.7, (-6, 8, 0)), (1, 0.0)]},
                        "head": {"turn": [(0, 0.0), (0.2, (-28, 0, 24)), (0.45, (10, 0, -24)), (0.7, (14, 0, 14)), (1, 0.0)]}, "tail1": {"turn": [(0, 0.0), (0.2, (30, 0, 0)), (0.6, (-8, 0, 0)), (1, 0.0)]},
                        **both("arm", [(0, 0.0), (0.2, (-60, -40, 0)), (0.6, (24, 14, 0)), (1, 0.0)])})
act(rig, "Rage", 1.6, {**buzz(WINGS, 34, 14), "root": {"move": [(0, 0.0), (0.3, (0, 0, -0.4)), (0.45, (0, -0.5, 0.0)), (0.85, (0, -0.5, 0.0)), (1, 0.0)], "size": [(0, 1), (0.3, 0.94), (0.45, 1.12), (0.85, 1.1), (1, 1)]},
                       "head": {"turn": [(0, 0.0), (0.3, (22, 0, 0)), (0.45, (-20, 0, 0)), (0.6, (-20, 0, 10)), (0.72, (-20, 0, -10)), (0.85, (-16, 0, 0)), (1, 0.0)]},
                       **both("arm", [(0, 0.0), (0.3, (30, 24, 0)), (0.45, (-30, -44, 0)), (0.85, (-30, -44, 0)), (1, 0.0)]), **both("jaw", [(0, 0.0), (0.45, (0, 0, 42)), (0.85, (0, 0, 42)), (1, 0.0)])})
# For the movie: down from above, a look round, a challenge.
act(rig, "Show", 3.0, {**buzz(WINGS, 24, 18), "root": {"move": [(0, (0, 2.0, 5.5)), (0.35, (0, 0.2, -0.25)), (0.48, 0.0), (1, 0.0)], "turn": [(0, (0, 0, 200)), (0.35, (0, 0, 0)), (1, 0.0)]},
                       "head": {"turn": [(0, 0.0), (0.45, 0.0), (0.55, (0, 0, 24)), (0.66, (0, 0, -24)), (0.76, (-24, 0, 0)), (0.92, (-22, 0, 0)), (1, 0.0)]},
                       **both("arm", [(0, (30, 20, 0)), (0.66, (10, 10, 0)), (0.76, (-30, -48, 0)), (0.92, (-30, -44, 0)), (1, 0.0)]), **both("jaw", [(0, 0.0), (0.7, 0.0), (0.77, (0, 0, 42)), (0.92, (0, 0, 40)), (1, 0.0)])})
act(rig, "Dead", 1.6, {"wingL": {"turn": [(0, 0.0), (0.3, (0, 34, -20)), (1, (0, 44, -30))]}, "wingR": {"turn": [(0, 0.0), (0.3, (0, -34, 20)), (1, (0, -44, 30))]},
                       "lowL": {"turn": [(0, 0.0), (0.3, (0, 24, -10)), (1, (0, 30, -16))]}, "lowR": {"turn": [(0, 0.0), (0.3, (0, -24, 10)), (1, (0, -30, 16))]},
                       "root": {"move": [(0, 0.0), (0.45, (0, 0, -1.0)), (0.6, (0, 0, -0.85)), (0.75, (0, 0, -1.0)), (1, (0, 0, -1.0))], "turn": [(0, 0.0), (0.45, (0, 10, 0)), (1, (0, 12, 0))]},
                       "head": {"turn": [(0, 0.0), (0.2, (-26, 0, 20)), (0.5, (30, 0, 10)), (1, (34, 0, 14))]}, "tail1": {"turn": [(0, 0.0), (0.5, (28, 0, 0)), (1, (30, 0, 0))]},
                       **both("arm", [(0, 0.0), (0.2, (-40, -30, 0)), (0.6, (34, 26, 0)), (1, (36, 30, 0))])})
export("Bosses/HornetQueen")
