"""The running boss: a big lug with horns who carries all that he throws in a sack.

Armour comes with his second level, flames with the third.
"""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "enemies"))
from _enemy import *

BONES = {
    "root": (None, (0, 0, 0)),
    "body": ("root", (0, 0, 0.95)),
    "chest": ("body", (0, 0, 1.45)),
    "head": ("chest", (0, -0.12, 2.22)),
    "mouth": ("head", (0, -0.75, 2.28)),
    "sack": ("chest", (0, 0.55, 2.05)),
    "tail1": ("body", (0, 0.55, 1.0)),
    "tail2": ("tail1", (0, 1.0, 0.85)),
}
for _side, _s in (("L", 1), ("R", -1)):
    BONES.update(
        {
            "arm" + _side: ("chest", (_s * 0.84, 0, 1.98)),
            "fore" + _side: ("arm" + _side, (_s * 1.12, 0, 1.42)),
            "hand" + _side: ("fore" + _side, (_s * 1.20, -0.05, 0.92)),
            "leg" + _side: ("body", (_s * 0.40, 0, 0.92)),
            "foot" + _side: ("leg" + _side, (_s * 0.42, 0, 0.24)),
        }
    )

DARK, LIGHT = "8E1F4F", "F0568A"
GOLD, INDIGO, CREAM = "FFC93C", "2E2A5A", "F6E6C6"


def skin(v):
    return mix(DARK, LIGHT, (v.z - 0.7) / 2.2)


def trunk():
    profile = [(0.78, 0.50, 0.42), (0.98, 0.72, 0.62), (1.28, 0.84, 0.74), (1.62, 0.90, 0.70), (1.95, 0.92, 0.58), (2.20, 0.74, 0.46), (2.36, 0.40, 0.30)]
    whole = tube([((0, 0, z), (w, d)) for z, w, d in profile], 16, square=0.1).paint(skin)
    belly = pasted(oval(0, 1.44, 0.52, 0.44, 20), whole, 0.05, fine=True).paint("FFB38A")
    navel = pasted(oval(0, 1.26, 0.05, 0.06, 8), whole, 0.07).paint("C96A4E")
    belt = tube([((0, 0, z), (w, d)) for z, w, d in ((0.98, 0.735, 0.64), (1.00, 0.78, 0.69), (1.12, 0.84, 0.74), (1.14, 0.80, 0.70))], 16, ends=(False, False), square=0.1).paint(INDIGO)
    buckle = join(cylinder(0.20, 0.10, 14, 0.03).turn(x=90).paint(GOLD), cylinder(0.10, 0.03, 10).turn(x=90).move(0, -0.10, 0).paint("red")).move(0, -0.70, 1.06)
    strap = tube([((0.55, 0.40, 2.16), (0.02, 0.11)), ((0.56, 0.0, 2.27), (0.03, 0.12)), ((0.40, -0.55, 2.00), (0.03, 0.12)), ((0.02, -0.80, 1.62), (0.03, 0.12)), ((-0.46, -0.76, 1.28), (0.03, 0.12)),
                  ((-0.84, -0.2, 1.12), (0.03, 0.12)), ((-0.80, 0.35, 1.15), (0.02, 0.11))], 6, side=(0, -1, 0.3)).paint("7A431C")
    hips = tube([((0, 0, 0.70), (0.46, 0.38)), ((0, 0, 0.80), (0.62, 0.54)), ((0, 0, 1.0), (0.745, 0.65))], 14, square=0.1).paint(INDIGO)
    return join(join(whole, belly, navel, strap).weigh(lambda v: {"chest": min(1, max(0, (v.z - 1.1) / 0.6)), "body": 1 - min(1, max(0, (v.z - 1.1) / 0.6))}),
                join(belt, buckle, hips).weigh("body"))


def head():
    skull = ball(0.66, 0.58, 0.56, 18, 12).shape(lambda v: Vector((v.x * (1.12 if v.z < 0 else 0.96), v.y, v.z))).move(0, -0.24, 2.60).paint(lambda v: mix(DARK, LIGHT, (v.z - 1.6) / 1.3))
    look_ = eyes(skull, 0.26, 2.68, 0.20, 0.21, 0.6, iris=GOLD, lift=0.018).weigh("head")
    nose = ball(0.13, 0.12, 0.10, 10, 6).move(0, -0.86, 2.50).paint("C2385F").weigh("head")
    grin = mouth(skull, 0.42, 2.34, 0.17, 4, "3A0B22", 0.02, smile=0.10).weigh("mouth")
    tusk = tube([((0.30, -0.70, 2.22), 0.07), ((0.33, -0.80, 2.34), 0.055), ((0.33, -0.80, 2.50), 0.0)], 7).paint("white").both().weigh("head")
    brow = tube([((0.06, -0.82, 2.80), (0.05, 0.07)), ((0.28, -0.78, 2.93), (0.06, 0.08)), ((0.50, -0.60, 3.02), (0.03, 0.05))], 6, side=(0, 1, 0)).paint("4A0F2C").both().weigh("head")
    ear = tube([((0.60, -0.16, 2.66), (0.13, 0.06)), ((0.86, -0.12, 2.74), (0.12, 0.05)), ((1.06, -0.06, 2.90), 0.0)], 6, side=(0, 0, 1)).paint(skin).both().weigh("head")
    horn = tube([((0.40, -0.10, 2.98), 0.20), ((0.66, -0.10, 3.16), 0.185), ((0.92, -0.12, 3.44), 0.15), ((0.98, -0.16, 3.76), 0.10), ((0.84, -0.20, 4.02), 0.0)], 9)
    horn = horn.paint(lambda v: mix("C9A26B", CREAM, (v.z - 2.9) / 0.5)).both().weigh("head")
    ring_ = lathe([(0.20, -0.045), (0.245, 0), (0.20, 0.045)], 12).turn(y=42).move(0.60, -0.10, 3.11).paint(GOLD).both().weigh("head")
    tuft_ = join(*[tube([((x, -0.12 + 0.06 * i, 3.08), 0.10), ((x * 1.6, 0.05 + 0.10 * i, 3.36 - 0.06 * i), 0.07), ((x * 2.4, 0.30 + 0.12 * i, 3.44 - 0.14 * i), 0.0)], 6) for i, x in enumerate((0.0, 0.09, -0.09, 0.03))])
    return join(skull.weigh("head"), look_, nose, grin, tusk, brow, ear, horn, ring_, tuft_.paint("4A0F2C").weigh("head"))


def limbs():
    upper = tube([((0.66, 0, 2.02), 0.26), ((0.90, 0, 1.92), 0.30), ((1.06, 0, 1.62), 0.25), ((1.13, 0, 1.40), 0.22)], 10).paint(skin).weigh("armL")
    lower = tube([((1.12, 0, 1.46), 0.21), ((1.16, -0.01, 1.26), 0.27), ((1.19, -0.04, 1.02), 0.27), ((1.20, -0.05, 0.90), 0.21)], 10).paint(skin).weigh("foreL")
    band = lathe([(0.25, 0), (0.315, 0.03), (0.315, 0.15), (0.25, 0.18)], 12).move(1.20, -0.04, 0.95).paint(GOLD).weigh("foreL")
    fist = join(ball(0.31, 0.30, 0.28, 10, 7).move(1.21, -0.08, 0.70), ball(0.10, 0.13, 0.10, 7, 5).move(1.02, -0.28, 0.74)).paint(skin)
    nails = join(*[ball(0.055, 0.04, 0.05, 6, 4).move(1.06 + 0.10 * i, -0.33 + 0.02 * abs(i - 1.5), 0.60) for i in range(4)]).paint(CREAM)
    hand = join(fist, nails).weigh("handL")
    leg = tube([((0.36, 0, 0.98), 0.30), ((0.40, 0, 0.70), 0.30), ((0.42, 0, 0.42), 0.27), ((0.42, 0, 0.34), 0.20)], 10).paint(INDIGO).weigh("legL")
    hem = lathe([(0.24, 0), (0.305, 0.03), (0.295, 0.10), (0.24, 0.12)], 10).move(0.42, 0, 0.36).paint("red").weigh("legL")
    hoof = tube([((0.42, 0.16, 0.16), (0.20, 0.13)), ((0.42, 0.0, 0.20), (0.27, 0.20)), ((0.42, -0.25, 0.15), (0.28, 0.14)), ((0.42, -0.44, 0.11), (0.20, 0.09))], 10, square=0.3).paint("4A0F2C")
    toes = join(*[ball(0.08, 0.09, 0.07, 7, 4).move(0.30 + 0.12 * i, -0.50 + 0.02 * abs(i - 1), 0.09) for i in range(3)]).paint(CREAM)
    shin = tube([((0.42, 0, 0.42), 0.17), ((0.42, 0, 0.20), 0.16)], 8).paint(DARK)
    return join(upper, lower, band, hand, leg, hem, join(hoof, toes, shin).weigh("footL")).both()


def sack():
    bag = ball(0.78, 0.62, 0.86, 16, 12).shape(lambda v: Vector((v.x * (1 - 0.18 * max(0, v.z)), v.y, v.z))).move(0, 1.05, 1.85).paint(lambda v: mix("8A5A2B", "E0A75A", (v.z - 1.0) / 1.6))
    neck = tube([((0, 0.98, 2.58), 0.40), ((0, 0.94, 2.74), 0.24), ((0, 0.94, 2.80), 0.24), ((0, 0.96, 3.00), 0.42)], 12, ends=(False, False)).paint("D2994F")
    rope = lathe([(0.24, -0.05), (0.30, 0), (0.24, 0.05)], 12).move(0, 0.94, 2.77).paint("white")
    dark_ = cylinder(0.36, 0.02, 12).move(0, 0.96, 2.92).paint("3A2415")

    def patch(x, z, lean, shade):
        corner = lambda a: 0.20 / max(abs(math.cos(a)), abs(math.sin(a)))
        edge = [(corner(a) * math.cos(a + lean), corner(a) * math.sin(a + lean)) for a in (math.pi * i / 8 for i in range(16))]
        return pasted([(x + a, z + b) for a, b in edge], bag, 0.03, (0, -1, 0), fine=True).paint(shade)

    patches = join(patch(0.28, 1.95, 0.2, "2BB7C9"), patch(-0.30, 1.55, 0.5, "7A5CE0"), patch(-0.22, 2.25, -0.2, "F2545B"))
    # What looks out of it is what he throws: a bell, ice, fire.
    bell = join(lathe([(0.0, 0.32), (0.10, 0.30), (0.15, 0.14), (0.22, 0.02), (0.22, 0)], 12).paint(GOLD), ball(0.06, segments=8, layers=5).paint("7A431C")).turn(x=-20, y=-35).move(-0.24, 0.95, 3.02)
    ice = join(*[tube([((0.12 + 0.10 * i, 1.0, 2.86), 0.09), ((0.16 + 0.16 * i, 1.02, 3.24 - 0.10 * i), 0.0)], 5, smooth=False) for i in range(3)]).paint("BFEFFF", glow=True)
    fire = tube([((-0.02, 1.12, 2.86), 0.13), ((-0.04, 1.16, 3.06), 0.12), ((0.04, 1.16, 3.34), 0.0)], 7).paint(lambda v: mix("FF8A3D", "FFE14D", (3.3 - v.z) / 0.4), glow=True)
    return join(bag, neck, rope, dark_, patches, bell, ice, fire).weigh("sack")


def tail():
    first = tube([((0, 0.45, 1.0), 0.14), ((0, 0.80, 0.88), 0.11), ((0, 1.02, 0.85), 0.095)], 8).paint(skin).weigh("tail1")
    rest = tube([((0, 1.0, 0.85), 0.095), ((0, 1.30, 0.92), 0.08), ((0, 1.52, 1.14), 0.07)], 8).paint(skin)
    tip = prism([(-0.24, 0), (0.24, 0), (0, 0.40)], 0.10, 0.03).move(0, 0, -0.05).turn(x=62).move(0, 1.50, 1.12).paint("4A0F2C")
    return join(first, join(rest, tip).weigh("tail2"))


def armour():
    """Gold shoulders with spikes, spiked bracers, a plate on the brow."""
    pad = ball(0.46, 0.42, 0.36, 12, 8).cut(lambda c, n: c.z < -0.05).move(0.90, 0, 1.98)
    pad = pad.paint(lambda v: mix("C77B1E", GOLD, (v.z - 1.9) / 0.4))
    rim = lathe([(0.44, -0.04), (0.50, 0.0), (0.44, 0.05)], 14).size(1, 0.92, 1).move(0.90, 0, 1.95).paint("red")
    spikes = [tube([((0.90 + x * 0.36, y * 0.32, 2.14 + 0.14 * (1 - abs(x))), 0.10), ((0.90 + x * 0.72, y * 0.62, 2.44 + 0.30 * (1 - abs(x))), 0.0)], 6) for x, y in ((0.9, 0), (0.1, 0.1), (0.35, 0.9), (0.35, -0.9))]
    shoulders = join(pad, rim, join(*spikes).paint("white")).weigh("armL")
    bracer = tube([((1.165, -0.02, 1.24), 0.29), ((1.19, -0.04, 1.06), 0.31)], 12, ends=(False, False)).paint("C77B1E")
    thorns = join(*[tube([((1.18 + 0.28 * math.cos(a), -0.03 + 0.28 * math.sin(a), 1.15), 0.07), ((1.18 + 0.50 * math.cos(a), -0.03 + 0.50 * math.sin(a), 1.20), 0.0)], 5) for a in (math.pi * i / 3 for i in range(-1, 5))]).paint("white")
    plate = tube([((0, -0.83, 2.94), (0.30, 0.03)), ((0, -0.72, 3.10), (0.24, 0.03)), ((0, -0.52, 3.22), (0.12, 0.03))], 8, side=(1, 0, 0), square=0.4).paint(GOLD)
    gem = ball(0.085, 0.06, 0.10, 8, 6).move(0, -0.82, 3.04).paint("2BB7C9", glow=True)
    return join(join(shoulders, join(bracer, thorns).weigh("foreL")).both(), join(plate, gem).weigh("head"))


def flame(x, y, z, size):
    def burn(v):
        return mix("FFE14D", "FF4A1C", (v.z - z) / (0.8 * size))

    tongue = lambda dx, h, r: tube([((x + dx * size, y, z - 0.05), r * size * 0.6), ((x + dx * 1.5 * size, y, z + 0.18 * size), r * size), ((x + dx * 0.8 * size, y + 0.05 * size, z + h * 0.6 * size), r * 0.6 * size), ((x + dx * 1.6 * size, y + 0.14 * size, z + h * size), 0.0)], 6)
    return join(tongue(0, 0.85, 0.17), tongue(0.14, 0.55, 0.10), tongue(-0.14, 0.5, 0.10)).paint(burn, glow=True)


def blaze():
    """He burns with rage: flames on the head, the fists and the tail."""
    crown = join(flame(0, -0.12, 3.08, 1.15), flame(0.26, -0.06, 3.04, 0.8), flame(-0.26, -0.06, 3.04, 0.8)).weigh("head")
    tips = flame(0.84, -0.20, 3.92, 0.5).both().weigh("head")
    fists = flame(1.21, -0.08, 0.92, 0.85).both()
    fists.weights = [{"handL" if v.x > 0 else "handR": 1.0} for v in fists.verts]
    end = flame(0, 1.62, 1.24, 0.7).weigh("tail2")
    return join(crown, tips, fists, end)


rig = armature("Rig", BONES)
figure = [trunk(), head(), limbs(), sack(), tail()]
build("Lug", figure, rig, reach=0.45, light=0.6, angle=60)
build("Flash", [join(figure).paint("FFFFFF", glow=True)], rig, light=0, angle=60)  # a shell that lights up when he is hurt
build("Armour", [armour()], rig, reach=0.3, light=0.5, angle=60)
build("Blaze", [blaze()], rig, reach=0.1, light=0, angle=60)

# fmt: off
def steps(reach, lift):
    """Both legs of a run; reach is below 0 when he runs backwards."""
    a = [(0, (-reach, 0, 0)), (0.25, (0, 0, 0)), (0.5, (reach, 0, 0)), (0.75, (0, 0, 0)), (1, (-reach, 0, 0))]
    b = [(0, (reach, 0, 0)), (0.25, (0, 0, 0)), (0.5, (-reach, 0, 0)), (0.75, (0, 0, 0)), (1, (reach, 0, 0))]
    up = lambda first: [(0, (0, 0, 0)), (0.25, (0, 0, 0 if first else lift)), (0.5, (0, 0, 0)), (0.75, (0, 0, lift if first else 0)), (1, (0, 0, 0))]
    return {"legL": {"turn": a, "move": up(True)}, "legR": {"turn": b, "move": up(False)},
            "footL": {"turn": [(0, (-18, 0, 0)), (0.5, (24, 0, 0)), (1, (-18, 0, 0))]}, "footR": {"turn": [(0, (24, 0, 0)), (0.5, (-18, 0, 0)), (1, (24, 0, 0))]}}


heavy = {"root": {"move": [(0, (0, 0, -0.04)), (0.25, (0, 0, 0.14)), (0.5, (0, 0, -0.04)), (0.75, (0, 0, 0.14)), (1, (0, 0, -0.04))]},
         "sack": {"turn": wave(9, 2, 0), "size": [(0, (1.05, 1.05, 0.93)), (0.25, (0.97, 0.97, 1.05)), (0.5, (1.05, 1.05, 0.93)), (0.75, (0.97, 0.97, 1.05)), (1, (1.05, 1.05, 0.93))]},
         "tail1": {"turn": wave(20, 1, 2)}, "tail2": {"turn": wave(26, 1, 2, -0.15)}}
act(rig, "Run", 0.64, {**heavy, **steps(42, 0.16), "body": {"turn": [(0, (14, 0, 7)), (0.5, (14, 0, -7)), (1, (14, 0, 7))]}, "chest": {"turn": [(0, (4, 0, -12)), (0.5, (4, 0, 12)), (1, (4, 0, -12))]}, "head": {"turn": [(0, (-12, 0, 6)), (0.5, (-12, 0, -6)), (1, (-12, 0, 6))]},
                       "armL": {"turn": [(0, (52, 0, 0)), (0.5, (-58, 0, 0)), (1, (52, 0, 0))]}, "armR": {"turn": [(0, (-58, 0, 0)), (0.5, (52, 0, 0)), (1, (-58, 0, 0))]},
                       "foreL": {"turn": [(0, (-30, 0, 0)), (0.5, (-62, 0, 0)), (1, (-30, 0, 0))]}, "foreR": {"turn": [(0, (-62, 0, 0)), (0.5, (-30, 0, 0)), (1, (-62, 0, 0))]}}, loop=True)
# Backwards, with his fists up: he taunts who follows.
back = {**heavy, **steps(-34, 0.16), "body": {"turn": [(0, (-4, 0, 6)), (0.5, (-4, 0, -6)), (1, (-4, 0, 6))]}, "chest": {"turn": [(0, (2, 4, -8)), (0.5, (2, -4, 8)), (1, (2, 4, -8))]}, "head": {"turn": [(0, (6, 6, 0)), (0.5, (6, -6, 0)), (1, (6, 6, 0))]},
        "armL": {"turn": [(0, (-52, -14, 0)), (0.5, (-38, -24, 0)), (1, (-52, -14, 0))]}, "armR": {"turn": [(0, (-38, 24, 0)), (0.5, (-52, 14, 0)), (1, (-38, 24, 0))]},
        "foreL": {"turn": [(0, (-92, 0, 0)), (0.5, (-70, 0, 0)), (1, (-92, 0, 0))]}, "foreR": {"turn": [(0, (-70, 0, 0)), (0.5, (-92, 0, 0)), (1, (-70, 0, 0))]},
        "mouth": {"size": [(0, 1), (0.25, (1.05, 1, 1.3)), (0.5, 1), (0.75, (1.05, 1, 1.3)), (1, 1)]}}
act(rig, "RunBack", 0.60, back, loop=True)


def run_on(share, reach):
    """Legs for a throw in full run, so many steps long."""
    return {bone: {kind: [((n + t) / share, v) for n in range(share) for t, v in keys if t < 1 or n == share - 1] for kind, keys in channels.items()} for bone, channels in steps(reach, 0.14).items()}


def both_ways(name, seconds, share, bones):
    """Once for each way in which he runs."""
    act(rig, name, seconds, {**run_on(share, 34), **bones})
    act(rig, name + "Back", seconds, {**run_on(share, -34), **bones})


# Into the sack, then over the head.
both_ways("Throw", 1.1, 2, { "sack": {"turn": [(0, 0.0), (0.2, (14, 0, 0)), (0.4, 0.0)]}, "body": {"turn": [(0, (10, 0, 0)), (0.32, (-14, 0, -16)), (0.52, (30, 0, 14)), (0.75, (20, 0, 4)), (1, (10, 0, 0))]},
                        "armR": {"turn": [(0, 0.0), (0.18, (-150, 20, 0)), (0.36, (-215, 10, 0)), (0.52, (-70, 0, 0)), (0.75, (-10, 0, 0)), (1, 0.0)]}, "foreR": {"turn": [(0, (-30, 0, 0)), (0.2, (-95, 0, 0)), (0.38, (-70, 0, 0)), (0.52, (-5, 0, 0)), (1, (-30, 0, 0))]},
                        "armL": {"turn": [(0, 0.0), (0.36, (-70, -20, 0)), (0.6, (50, 0, 0)), (1, 0.0)]}, "head": {"turn": [(0, (-8, 0, 0)), (0.4, (8, 0, 0)), (0.6, (-24, 0, 0)), (1, (-8, 0, 0))]},
                        "mouth": {"size": [(0, 1), (0.5, (1.15, 1, 1.9)), (0.7, (1.1, 1, 1.5)), (1, 1)]}})
# One arm sweeps: a blade flies off.
both_ways("Slash", 0.9, 2, {"body": {"turn": [(0, (10, 0, 0)), (0.3, (6, 0, -42)), (0.55, (14, 0, 46)), (1, (10, 0, 0))]}, "armR": {"turn": [(0, 0.0), (0.3, (-60, 80, 0)), (0.55, (-80, -30, 0)), (1, 0.0)]},
                        "foreR": {"turn": [(0, (-30, 0, 0)), (0.3, (-50, 0, 0)), (0.55, 0.0), (1, (-30, 0, 0))]}, "armL": {"turn": [(0, 0.0), (0.4, (40, -40, 0)), (1, 0.0)]}, "mouth": {"size": [(0, 1), (0.5, (1.1, 1, 1.7)), (1, 1)]}})
# He whirls about: a tornado.
act(rig, "Whirl", 1.2, {"root": {"turn": [(0, 0.0), (0.75, (0, 0, 1080)), (1, (0, 0, 1080))], "move": [(0, 0.0), (0.4, (0, 0, 0.35)), (0.8, 0.0)]}, "armL": {"turn": [(0, 0.0), (0.2, (0, -80, 0)), (0.7, (0, -80, 0)), (1, 0.0)]},
                        "armR": {"turn": [(0, 0.0), (0.2, (0, 80, 0)), (0.7, (0, 80, 0)), (1, 0.0)]}, "legL": {"turn": [(0, 0.0), (0.3, (0, -18, 0)), (1, 0.0)]}, "legR": {"turn": [(0, 0.0), (0.3, (0, 18, 0)), (1, 0.0)]}})
both_ways("Hurt", 0.6, 1, {"body": {"turn": [(0, 0.0), (0.22, (-26, 12, 10)), (0.55, (18, -6, 0)), (1, (10, 0, 0))]}, "head": {"turn": [(0, 0.0), (0.2, (26, 0, 14)), (1, (-8, 0, 0))], "size": [(0, 1), (0.15, (1.14, 1.1, 0.82)), (0.5, 1)]},
                       "armL": {"turn": [(0, 0.0), (0.25, (-40, -75, 0)), (1, 0.0)]}, "armR": {"turn": [(0, 0.0), (0.25, (-40, 75, 0)), (1, 0.0)]}, "mouth": {"size": [(0, 1), (0.2, (0.7, 1, 2.2)), (1, 1)]}})
stand = {"legL": {"turn": [(0, (0, -8, 0))]}, "legR": {"turn": [(0, (0, 8, 0))]}, "tail1": {"turn": wave(16, 3, 2)}, "tail2": {"turn": wave(24, 3, 2, -0.15)}}
laugh = [(0, 1), (0.50, 1), (0.56, (1.12, 1, 2.0)), (0.62, (1, 1, 1.2)), (0.68, (1.12, 1, 2.0)), (0.74, (1, 1, 1.2)), (0.80, (1.12, 1, 2.0)), (0.86, (1, 1, 1.2)), (0.92, (1.12, 1, 2.0)), (1, 1)]
# He lands, beats his chest and laughs.
act(rig, "Show1", 3.4, {**stand, "root": {"move": [(0, (0, 0, 5.5)), (0.10, (0, 0, 0)), (1, (0, 0, 0))], "size": [(0, (0.92, 0.92, 1.12)), (0.10, (1.18, 1.18, 0.74)), (0.16, (0.96, 0.96, 1.05)), (0.22, 1), (1, 1)], "turn": [(0, 0.0), (0.24, 0.0), (0.34, (0, 0, 180)), (1, (0, 0, 180))]},
                        "armL": {"turn": [(0, (-150, -30, 0)), (0.10, (20, -50, 0)), (0.24, 0.0), (0.32, (-60, 30, 0)), (0.36, (-30, 0, 0)), (0.40, (-60, 30, 0)), (0.44, (-30, 0, 0)), (0.48, (-60, 30, 0)), (0.54, (0, -50, 0)), (0.9, (0, -50, 0)), (1, 0.0)]},
                        "foreL": {"turn": [(0, 0.0), (0.24, 0.0), (0.32, (-100, 30, 0)), (0.5, (-100, 30, 0)), (0.56, (0, 110, 0)), (0.9, (0, 110, 0)), (1, 0.0)]},
                        "armR": {"turn": [(0, (-150, 30, 0)), (0.10, (20, 50, 0)), (0.24, 0.0), (0.32, (-30, 0, 0)), (0.36, (-60, -30, 0)), (0.40, (-30, 0, 0)), (0.44, (-60, -30, 0)), (0.48, (-30, 0, 0)), (0.54, (0, 50, 0)), (0.9, (0, 50, 0)), (1, 0.0)]},
                        "foreR": {"turn": [(0, 0.0), (0.24, 0.0), (0.32, (-100, -30, 0)), (0.5, (-100, -30, 0)), (0.56, (0, -110, 0)), (0.9, (0, -110, 0)), (1, 0.0)]},
                        "chest": {"turn": [(0, 0.0), (0.10, (30, 0, 0)), (0.24, 0.0), (0.54, (-16, 0, 0)), (0.9, (-16, 0, 0)), (1, 0.0)]}, "head": {"turn": [(0, 0.0), (0.10, (14, 0, 0)), (0.24, 0.0), (0.54, (-12, 0, 0)), (0.7, (-12, 10, 0)), (0.85, (-12, -10, 0)), (1, 0.0)]}, "mouth": {"size": laugh}})
# He bends together, roars, and wears his armour.
rise = lambda power, turn: {**stand, "root": {"turn": [(0, (0, 0, turn)), (1, (0, 0, turn))], "size": [(0, 1), (0.25, (1.08, 1.08, 0.86)), (0.40, (power, power, power * 1.05)), (0.55, 1), (1, 1)], "move": [(0, 0.0), (0.32, 0.0), (0.42, (0, 0, 0.7)), (0.52, 0.0)]},
                      "chest": {"turn": [(0, 0.0), (0.25, (46, 0, 0)), (0.40, (-24, 0, 0)), (0.8, (-14, 0, 0)), (1, 0.0)]}, "head": {"turn": [(0, 0.0), (0.25, (20, 0, 0)), (0.40, (-22, 0, 0)), (0.6, (-16, 8, 0)), (0.8, (-16, -8, 0)), (1, 0.0)]},
                      "armL": {"turn": [(0, 0.0), (0.25, (-70, 40, 0)), (0.40, (0, -95, 0)), (0.85, (0, -80, 0)), (1, 0.0)]}, "armR": {"turn": [(0, 0.0), (0.25, (-70, -40, 0)), (0.40, (0, 95, 0)), (0.85, (0, 80, 0)), (1, 0.0)]},
                      "foreL": {"turn": [(0, 0.0), (0.25, (-90, 0, 0)), (0.40, (0, 60, 0)), (0.85, (0, 80, 0)), (1, 0.0)]}, "foreR": {"turn": [(0, 0.0), (0.25, (-90, 0, 0)), (0.40, (0, -60, 0)), (0.85, (0, -80, 0)), (1, 0.0)]},
                      "mouth": {"size": [(0, 1), (0.36, 1), (0.42, (1.2, 1, 2.6)), (0.80, (1.15, 1, 2.2)), (0.92, 1), (1, 1)]}}
act(rig, "Show2", 2.8, rise(1.12, 180))
act(rig, "Show3", 2.8, rise(1.22, 0))  # he has turned round by now
# In his story he laughs at everybody, and turns round to get away.
act(rig, "Laugh", 1.6, {**stand, "root": {"size": [(0, 1), (0.12, (1.04, 1.04, 0.93)), (0.25, 1), (0.37, (1.04, 1.04, 0.93)), (0.5, 1), (0.62, (1.04, 1.04, 0.93)), (0.75, 1), (0.87, (1.04, 1.04, 0.93)), (1, 1)]},
                        "chest": {"turn": [(0, (-8, 0, 0)), (0.5, (-18, 0, 0)), (1, (-8, 0, 0))]}, "head": {"turn": [(0, (-6, 8, 0)), (0.5, (-10, -8, 0)), (1, (-6, 8, 0))]}, "armL": {"turn": [(0, (0, -50, 0)), (0.5, (0, -58, 0)), (1, (0, -50, 0))]},
                        "armR": {"turn": [(0, (0, 50, 0)), (0.5, (0, 58, 0)), (1, (0, 50, 0))]}, "foreL": {"turn": [(0, (0, 110, 0))]}, "foreR": {"turn": [(0, (0, -110, 0))]},
                        "mouth": {"size": [(0, (1, 1, 1.2)), (0.12, (1.12, 1, 2.0)), (0.25, (1, 1, 1.2)), (0.37, (1.12, 1, 2.0)), (0.5, (1, 1, 1.2)), (0.62, (1.12, 1, 2.0)), (0.75, (1, 1, 1.2)), (0.87, (1.12, 1, 2.0)), (1, (1, 1, 1.2))]}}, loop=True)
act(rig, "Turn", 0.6, {"root": {"turn": [(0, 0.0), (0.2, 0.0), (0.85, (0, 0, 180)), (1, (0, 0, 180))], "move": [(0, 0.0), (0.2, (0, 0, -0.05)), (0.5, (0, 0, 0.9)), (0.85, 0.0)], "size": [(0, 1), (0.2, (1.12, 1.12, 0.8)), (0.5, (0.94, 0.94, 1.1)), (0.85, (1.1, 1.1, 0.85)), (1, 1)]},
                       "armL": {"turn": [(0, 0.0), (0.4, (-30, -110, 0)), (1, (52, 0, 0))]}, "armR": {"turn": [(0, 0.0), (0.4, (-30, 110, 0)), (1, (-58, 0, 0))]}, "mouth": {"size": [(0, 1), (0.3, (0.8, 1, 2.4)), (1, 1)]}})
# He totters, turns and falls on his back; the sack bursts open beneath him.
act(rig, "Dead", 2.6, {"root": {"turn": [(0, 0.0), (0.15, (0, 0, -30)), (0.3, (0, 0, 40)), (0.45, (0, 0, 0)), (0.6, (-78, 0, 0)), (0.66, (-66, 0, 0)), (0.72, (-74, 0, 0)), (1, (-74, 0, 0))], "move": [(0, 0.0), (0.45, 0.0), (0.52, (0, 0.4, 0.5)), (0.6, (0, 0.9, 0.75)), (0.66, (0, 0.9, 0.95)), (0.72, (0, 0.9, 0.75)), (1, (0, 0.9, 0.75))]},
                       "body": {"turn": [(0, 0.0), (0.15, (-14, 14, 0)), (0.3, (14, -16, 0)), (0.45, (-10, 0, 0)), (0.6, 0.0)]}, "sack": {"size": [(0, 1), (0.58, 1), (0.62, (1.35, 0.55, 1.2)), (1, (1.3, 0.6, 1.15))]},
                       "armL": {"turn": [(0, 0.0), (0.15, (-60, -70, 0)), (0.3, (40, -50, 0)), (0.45, (-120, -30, 0)), (0.6, (-30, -95, 0)), (1, (-10, -95, 0))]}, "armR": {"turn": [(0, 0.0), (0.15, (40, 50, 0)), (0.3, (-60, 70, 0)), (0.45, (-120, 30, 0)), (0.6, (-30, 95, 0)), (1, (-10, 95, 0))]},
                       "legL": {"turn": [(0, 0.0), (0.45, 0.0), (0.6, (-60, -14, 0)), (0.72, (-20, -16, 0)), (1, (-16, -16, 0))]}, "legR": {"turn": [(0, 0.0), (0.45, 0.0), (0.6, (-50, 14, 0)), (0.74, (-30, 16, 0)), (1, (-16, 16, 0))]},
                       "head": {"turn": [(0, 0.0), (0.15, (20, 10, 0)), (0.3, (-10, -10, 0)), (0.6, (30, 0, 0)), (0.8, (16, 0, 16)), (1, (16, 0, 16))]}, "mouth": {"size": [(0, 1), (0.2, (0.6, 1, 2.4)), (0.6, (0.8, 1, 1.8)), (1, (0.7, 1, 0.9))]}})
# fmt: on
export("Bosses/Lug")

# ---------------------------------------------------------------- what he runs into between his levels


def chest():
    """An open chest full of armour."""
    wood = box(2.6, 1.7, 1.1, 0.06).move(0, 0, 0.55).paint(lambda v: mix("7A431C", "B3692E", v.z / 1.1))
    bands_ = [box(0.16, 1.78, 1.16, 0.02).move(x, 0, 0.56).paint(GOLD) for x in (-1.0, 0, 1.0)]
    dome = tube([((-1.32, 0, 0), (0.88, 0.62)), ((1.32, 0, 0), (0.88, 0.62))], 14, smooth=False, side=(0, 1, 0)).cut(lambda c, n: c.z < -0.02)
    lid = join(dome.copy().paint("9A5526"), dome.size(0.95, 0.93, 0.9).flip().paint("4A2A14")).turn(x=-68).move(0, 0.95, 1.45)
    inside = box(2.4, 1.5, 0.05).move(0, 0, 1.08).paint("3A2415")
    helmet = join(ball(0.48, 0.48, 0.46, 12, 8).cut(lambda c, n: c.z < -0.1).paint(GOLD), tube([((0, 0.0, 0.40), 0.12), ((0, 0, 0.95), 0.0)], 6).paint("white")).move(-0.55, -0.1, 1.32)
    pad = join(ball(0.42, 0.42, 0.32, 12, 8).cut(lambda c, n: c.z < -0.05).paint("E89A2B"), *[tube([((x * 0.3, 0, 0.2), 0.09), ((x * 0.6, 0, 0.62), 0.0)], 6).paint("white") for x in (-1, 0, 1)]).turn(y=14).move(0.55, 0, 1.28)
    gem = ball(0.16, 0.16, 0.2, 8, 5, smooth=False).move(0.05, -0.5, 1.2).paint("2BB7C9", glow=True)
    return join([wood, lid, inside, helmet, pad, gem] + bands_)


def bonfire():
    logs = join(*[tube([((0.95 * math.cos(a), 0.95 * math.sin(a), 0.10), 0.17), ((0.12 * math.cos(a), 0.12 * math.sin(a), 0.95), 0.14)], 7).paint(lambda v: mix("7A431C", "2A1A14", v.z)) for a in (2 * math.pi * i / 6 for i in range(6))])
    stones = join(*[rock(0.24, 0.22, 0.17, seed=i).move(1.35 * math.cos(a), 1.35 * math.sin(a), 0.10).paint("8A93A8") for i, a in enumerate(2 * math.pi * i / 11 for i in range(11))])
    return join(logs, stones, flame(0, 0, 0.55, 2.6), flame(0.35, -0.15, 0.45, 1.5), flame(-0.35, 0.1, 0.45, 1.6))


build("LugChest", [chest()], reach=0.5, light=0.7)
export("Bosses/LugChest")
build("LugFire", [bonfire()], reach=0.5, light=0.6)
export("Bosses/LugFire")
