"""What the companions share: they stand on two legs, each with a scarf, and wave, hop and look around."""
from _pet import *


def skull(fur, wide=1.0, chin=1.0):
    part = ball(0.150 * wide, 0.135, 0.130, 14, 10)
    part.shape(lambda v: Vector((v.x * (1.10 * chin if v.z < 0 else 0.98), v.y, v.z)))
    return part.move(0, -0.02, 0.50).paint(fur)


def muzzle(paint, wide=0.060, nose="ink", out=0.0):
    return join(
        ball(wide, 0.048 + out, 0.042, 10, 7).move(0, -0.135 - out / 2, 0.455).paint(paint),
        ball(0.022, 0.016, 0.016, 8, 5).move(0, -0.182 - 1.4 * out, 0.478).paint(nose),
    )


def trunk(fur, belly, wide=1.0):
    part = lathe(
        [(0, 0.115), (0.085, 0.130), (0.118, 0.190), (0.112, 0.270), (0.080, 0.350), (0.060, 0.400), (0, 0.410)], 14
    )
    return part.size(wide, 0.90 * wide, 1).paint(fur).paint(belly, lambda c, n: n.y < -0.55 and c.z < 0.34)


def limbs(fur, tip, wide=1.0, thick=1.0):
    """The left arm and leg, and their mirror images."""
    x = 0.088 * wide
    arm = tube(
        [((x, 0, 0.335), 0.034 * thick), ((x + 0.052, -0.012, 0.262), 0.032 * thick), ((x + 0.070, -0.035, 0.205), 0.036 * thick),
         ((x + 0.068, -0.042, 0.178), 0.018 * thick)], 8
    ).paint(fur).paint(tip, lambda c, n: c.z < 0.215)
    leg = tube([((0.055 * wide, 0, 0.165), 0.046 * thick), ((0.058 * wide, 0, 0.070), 0.040 * thick)], 8).paint(fur)
    foot = ball(0.046 * thick, 0.070 * thick, 0.034, 10, 6).move(0.060 * wide, -0.024, 0.034).paint(tip)
    return join(arm.weigh("foreL"), join(leg, foot).weigh("hindL")).both()


def scarf(paint, wide=1.0):
    ring = tube(
        [(((0.084 * wide) * math.cos(a), -0.004 + 0.078 * math.sin(a), 0.372), 0.026) for a in [math.pi * i / 7 for i in range(14)]],
        6, side=(0, 0, 1), closed=True,
    )
    end = tube([((0.035, -0.085, 0.365), (0.026, 0.012)), ((0.060, -0.125, 0.300), (0.030, 0.010)), ((0.066, -0.130, 0.235), (0.034, 0.010))], 4,
               square=1).flat()
    return join(ring, end).paint(paint)


def ear(paint, inner, at, wide, high, lean=0.02):
    """The left one: round when it's as wide as high, else pointed."""
    x, y, z = at
    if wide == high:
        return join(ball(wide, 0.6 * wide, wide, 9, 6).move(x, y, z).paint(paint),
                    ball(0.6 * wide, 0.2 * wide, 0.6 * wide, 8, 5).move(x, y - 0.5 * wide, z).paint(inner)).weigh("earL")
    shape = lambda k, dy: tube([((x, y + dy, z), (wide * k, 0.024 * k)), ((x + lean, y + dy, z + 0.55 * high * k), (0.62 * wide * k, 0.018 * k)),
                                ((x + 1.6 * lean, y + dy, z + high * k), 0)], 6)
    return join(shape(1, 0).paint(paint), shape(0.66, -0.020).paint(inner)).weigh("earL")


def companion(name, head, *parts, **joints):
    """Puts one together and writes its file."""
    usual = dict(
        body=(0, 0, 0.22), head=(0, 0, 0.40), eyes=(0, -0.14, 0.51), ear=(0.09, 0, 0.58), tail1=(0, 0.09, 0.19), tail2=(0, 0.20, 0.26),
        fore=(0.088, 0, 0.335), hind=(0.055, 0, 0.150), wing=None,
    )
    rig = armature("Rig", skeleton(**{**usual, **joints}))
    build(name, [head, *parts], rig, reach=0.12, light=0.6, angle=62)
    clips(rig, legs=26, wings=30, tail=9, bob=0.010)
    export(name)
