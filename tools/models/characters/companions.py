"""The six companions: squirrel, owl, otter, fox, bear cub and little dragon."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _companion import *


def looks(on, x=0.066, z=0.520, size=0.95, **more):
    return face(on, x, z, size, muzzle=0, **more)


def along(first, second):
    """Weights of a tail that begins at y = first and bends at y = second."""
    def weigh(v):
        a, b = (min(1, max(0, (v.y - at + 0.04) / 0.08)) for at in (first, second))
        return {bone: w for bone, w in (("body", 1 - a), ("tail1", a * (1 - b)), ("tail2", a * b)) if w > 0}
    return weigh


FUR, CREAM = "C9773A", "FFE9C8"
top = skull(FUR)
brush = tube(
    [((0, 0.07, 0.16), 0.040), ((0.03, 0.17, 0.15), 0.078), ((0.10, 0.24, 0.24), 0.108), ((0.16, 0.23, 0.37), 0.112), ((0.19, 0.24, 0.48), 0.096),
     ((0.21, 0.31, 0.55), 0.066), ((0.20, 0.36, 0.53), 0.024)], 10
).paint(lambda v: mix("9A5424", "F0A868", (v.z - 0.15) / 0.5))
nut = join(ball(0.042, 0.042, 0.044, 10, 7).paint("B5762E"), ball(0.046, 0.046, 0.024, 10, 5).move(0, 0, 0.026).paint("7A4A1E"),
           ball(0.008, 0.008, 0.020, 6, 4).move(0, 0, 0.055).paint("7A4A1E")).move(0.150, -0.085, 0.205).weigh("foreL")
companion("Companion1",
          join(join(top, muzzle(CREAM), ball(0.016, 0.010, 0.020, 4, 3).flat().move(0, -0.170, 0.425).paint("white")).weigh("head"), looks(top),
               ear(FUR, CREAM, (0.085, -0.01, 0.595), 0.046, 0.120).both()),
          join(trunk(FUR, CREAM), scarf("35B56A")).weigh("body"), limbs(FUR, "8F4E20"), brush.weigh(along(0.09, 0.2)), nut)

PLUM, PALE, GOLD = "8A6AB0", "F6E6FF", "FFC93C"
top = skull(PLUM, 1.08)
disc = ball(0.062, 0.022, 0.066, 14, 8).move(0.062, -0.122, 0.512).paint("FFF4D2").both()
big = join(ball(0.034, 0.014, 0.038, 12, 7).move(0.060, -0.142, 0.514).paint("ink"), ball(0.011, 0.006, 0.012, 7, 4).move(0.070, -0.156, 0.530).paint("FFFFFF", glow=True)).both()
beak = tube([((0, -0.135, 0.488), (0.026, 0.018)), ((0, -0.172, 0.472), (0.018, 0.014)), ((0, -0.186, 0.445), 0)], 6).paint(GOLD)
feather = tube([((0.090, 0, 0.345), (0.030, 0.050)), ((0.140, 0.010, 0.270), (0.022, 0.075)), ((0.150, 0.030, 0.180), (0.014, 0.055)), ((0.140, 0.050, 0.120), 0)], 8)
feather.paint(lambda v: mix("5A3F7A", "A98AD0", (v.z - 0.12) / 0.2)).weigh("foreL")
toes = join([ball(0.018, 0.042, 0.018, 7, 4).move(0.055 + d, -0.035, 0.020).paint(GOLD) for d in (-0.026, 0, 0.026)]).weigh("hindL")
shin = tube([((0.055, 0, 0.150), 0.036), ((0.055, 0, 0.030), 0.016)], 7).paint("A98AD0").weigh("hindL")
speckles = join([pasted([(x + 0.014 * math.cos(a), z + 0.010 * math.sin(a)) for a in (0, 1.05, 2.09, 3.14, 4.19, 5.24)], trunk(PLUM, PALE, 1.12), 0.004).paint("C4A8E0")
                 for x, z in ((0, 0.29), (0.035, 0.255), (-0.035, 0.255), (0, 0.22))])
companion("Companion2",
          join(join(top, disc, beak).weigh("head"), big.weigh("eyes"), ear("5A3F7A", "A98AD0", (0.100, -0.01, 0.585), 0.042, 0.105, 0.035).both()),
          join(trunk(PLUM, PALE, 1.12), speckles, scarf("FFC93C", 1.1)).weigh("body"), join(feather, toes, shin).both(),
          tube([((0, 0.08, 0.19), (0.060, 0.016)), ((0, 0.19, 0.13), (0.072, 0.012))], 8).paint("5A3F7A").weigh("tail1"), tail2=None)

FUR, CREAM = "8F6A4C", "F2DFC2"
top = skull(FUR, 1.04, 1.04)
whiskers = join([tube([((0.050, -0.165, z), 0.0035), ((0.165, -0.150, z + d), 0.002)], 3).paint("white") for z, d in ((0.462, 0.014), (0.448, -0.008))]).both()
rudder = tube([((0, 0.06, 0.17), (0.060, 0.045)), ((0, 0.18, 0.10), (0.056, 0.036)), ((0, 0.32, 0.06), (0.044, 0.026)), ((0, 0.44, 0.07), 0.008)], 8).paint(FUR)
shell = join([tube([((0, 0, 0), 0.010), ((0.030 * math.sin(a), 0, 0.038 * math.cos(a)), 0.014), ((0.046 * math.sin(a), 0, 0.058 * math.cos(a)), 0.008)], 6)
              for a in (-1.2, -0.8, -0.4, 0, 0.4, 0.8, 1.2)]).paint("FF8FB1").move(0.155, -0.090, 0.205).weigh("foreL")
companion("Companion3",
          join(join(top, muzzle(CREAM, 0.086), whiskers).weigh("head"), looks(top), ear(FUR, "C29A74", (0.140, 0, 0.560), 0.030, 0.030).both()),
          join(trunk(FUR, CREAM, 1.04), scarf("3FA9F5", 1.04)).weigh("body"), limbs(FUR, "5F4229"), rudder.weigh(along(0.1, 0.25)), shell)

FUR, SOCK = "F0602A", "5A2A22"
top = skull(FUR, 1.0, 1.06).paint("white", lambda c, n: c.z < 0.478 and c.y < -0.03)
tail = tube([((0, 0.07, 0.18), 0.034), ((0, 0.19, 0.15), 0.070), ((0, 0.32, 0.20), 0.092), ((0, 0.42, 0.31), 0.072), ((0, 0.46, 0.42), 0)], 10)
tail.paint(FUR).paint("white", lambda c, n: c.y > 0.38)
companion("Companion4",
          join(join(top, muzzle("white", 0.044, out=0.022)).weigh("head"), looks(top, 0.068, 0.524), ear(FUR, SOCK, (0.088, -0.005, 0.585), 0.056, 0.150, 0.028).both()),
          join(trunk(FUR, "white", 0.96), scarf("2A6FD8", 0.96)).weigh("body"), limbs(FUR, SOCK, 0.96, 0.94), tail.weigh(along(0.1, 0.26)))

FUR, CREAM = "8A5632", "E8BE8A"
top = skull(FUR, 1.10, 1.02)
pot = join(lathe([(0.030, 0), (0.046, 0.015), (0.048, 0.050), (0.034, 0.064)], 10).paint("E8A23C"), lathe([(0.040, 0.062), (0.040, 0.076), (0, 0.080)], 10).paint("FFF4D2"),
           ball(0.020, 0.016, 0.022, 7, 5).move(0.026, -0.030, 0.052).paint("FFC93C")).move(0.165, -0.090, 0.170).weigh("foreL")
companion("Companion5",
          join(join(top, muzzle(CREAM, 0.070)).weigh("head"), looks(top, 0.074, 0.524, 0.9), ear(FUR, CREAM, (0.118, 0, 0.605), 0.048, 0.048).both()),
          join(trunk(FUR, CREAM, 1.20), scarf("F2545B", 1.16)).weigh("body"), limbs(FUR, "5E381C", 1.16, 1.14),
          ball(0.036, 0.036, 0.036, 8, 5).move(0, 0.125, 0.19).paint(FUR).weigh("tail1"), pot, tail2=None)

SKIN, BELLY, HORN = "35B878", "E6F7B0", "FFD98A"
top = skull(SKIN, 1.02)
horn = tube([((0.062, 0.02, 0.600), 0.024), ((0.082, 0.05, 0.665), 0.018), ((0.088, 0.09, 0.715), 0)], 7).paint(HORN).both()
ridge = join([tube([((0, y, z), (0.010, 0.030)), ((0, y + 0.030, z + h), 0)], 4).paint("FF8A3D") for y, z, h in
              ((0.02, 0.625, 0.050), (0.075, 0.585, 0.050), (0.110, 0.520, 0.045), (0.100, 0.330, 0.040), (0.112, 0.260, 0.040))])
tail = tube([((0, 0.06, 0.17), 0.062), ((0, 0.17, 0.12), 0.048), ((0, 0.30, 0.10), 0.032), ((0, 0.41, 0.15), 0.018)], 8).paint(SKIN)
tip = tube([((0, 0.39, 0.14), (0.016, 0.010)), ((0, 0.44, 0.18), (0.052, 0.012)), ((0, 0.50, 0.23), 0)], 4).paint("FF8A3D")
wing = join([tube([((0.060, 0.095, 0.330), (0.024, 0.010)), ((0.060 + 0.5 * x, 0.120, 0.330 + 0.55 * z), (0.048, 0.008)), ((0.060 + x, 0.130, 0.330 + z), 0)], 5)
             for x, z in ((0.200, 0.150), (0.235, 0.060), (0.200, -0.030))]).paint(lambda v: mix(SKIN, "FFC46A", (v.x - 0.08) / 0.16)).weigh("wingL")
companion("Companion6",
          join(join(top, muzzle(BELLY, 0.078, "1E7A4C"), horn, ridge.copy().cut(lambda c, n: c.z < 0.45)).weigh("head"), looks(top, 0.070, 0.526, 1.0, iris="FFB02E"),
               ear(SKIN, BELLY, (0.135, 0.01, 0.540), 0.030, 0.080, 0.045).both()),
          join(trunk(SKIN, BELLY, 1.06), scarf("B05CE8", 1.06), ridge.cut(lambda c, n: c.z > 0.45)).weigh("body"), limbs(SKIN, "1E8A58", 1.04),
          join(tail, tip).weigh(along(0.1, 0.25)), wing.both(), wing=(0.06, 0.09, 0.33))
