"""What skills send along the road. They go away from the runner, who sees their +y side; what falls, falls towards -y."""
import math
import random

from _parts import Shape, dark, glowing, light, mix, star
from _rainbow import BAND, puffs

# From the runner's side up over the crest, which curls forward.
CREST = ((2.2, 0), (1.4, 0.42), (0.65, 0.95), (-0.05, 1.5), (-0.85, 1.86), (-1.6, 1.84), (-2.1, 1.45), (-1.75, 1.5),
         (-1.25, 1.2), (-0.95, 0.7), (-1.05, 0))


def crest(s, colour, half=4.7, n=14, high=0.85):
    """Over the whole road, lower at its ends. `colour` takes the share of the height."""
    rings = []
    for i in range(n + 1):
        x = half * (2 * i / n - 1)
        k = high * (0.5 + 0.5 * math.cos(math.pi / 2 * x / half) + 0.06 * math.sin(2.3 * x))
        rings.append([(x, y * (0.6 + 0.4 * k / high), z * k) for y, z in CREST])
    s.loft(rings, lambda p: colour(max(0, min(1, p.z / (1.86 * high)))), smooth=True, bottom=True)


def steps(*colours):
    def colour(t):
        place = t * (len(colours) - 1)
        i = min(int(place), len(colours) - 2)
        return mix(colours[i], colours[i + 1], place - i)
    return colour


def foam(s, tint, n=13, seed=3, r=0.24, high=1.4):
    rnd = random.Random(seed)
    for i in range(n):
        x = 4.3 * (2 * (i + 0.5) / n - 1)
        z = high * (0.5 + 0.5 * math.cos(math.pi / 2 * x / 4.7)) + 0.12
        s.ball(r * (0.7 + 0.6 * rnd.random()), (x, -0.9 + 0.5 * rnd.random(), z), tint, 6, 4)


def wave():
    """A whale's: deep blue, with foam."""
    s = Shape()
    crest(s, steps("2F7FE0", "3FB4F5", "7FE3F5", "F4FFFF"))
    foam(s, "white")
    return s


def sand_wave():
    s = Shape()
    crest(s, steps("C9A05A", "E9C987", "F7E6B8"))
    rnd = random.Random(5)
    for i in range(9):
        s.ball(0.22 + 0.2 * rnd.random(), (rnd.uniform(-4, 4), rnd.uniform(-0.5, 1.6), rnd.uniform(0.5, 1.2)), "D9B673",
               6, 4, rough=0.15, seed=i)
    return s


def leaf_wave():
    """Large leaves, one over the other."""
    s = Shape()
    crest(s, steps("2E8F4E", "4FBF5F", "A8E66A"))
    rnd = random.Random(8)
    for i in range(26):
        x = rnd.uniform(-4.3, 4.3)
        low = rnd.random()
        k = 0.5 + 0.5 * math.cos(math.pi / 2 * x / 4.7)
        tint = mix("3FA956", "C6F07A", rnd.random())
        with s.placed(x, 1.9 - 2.5 * low, (0.2 + 1.2 * low) * k, rx=rnd.uniform(20, 60), rz=rnd.uniform(-50, 50)):
            s.leaf([(0, 0, 0), (-0.32, 0.05, 0.5), (0, 0.12, 1.15), (0.32, 0.05, 0.5)], tint, dark(tint, 0.15))
    return s


def cloud_wave():
    s = Shape()
    rnd = random.Random(4)
    puffs(s, [(4.4 * (2 * i / 10 - 1), rnd.uniform(-0.4, 0.4),
               0.5 + 0.6 * math.cos(math.pi / 2 * (2 * i / 10 - 1)) * rnd.uniform(0.7, 1), rnd.uniform(0.65, 0.9))
              for i in range(11)] + [(x, 0.8, 0.35, 0.6) for x in (-3.3, -1.6, 0, 1.7, 3.2)], shade="CDB8FF")
    return s


def snow_wave():
    s = Shape()
    crest(s, steps("8FBCEB", "CFE6FA", "FFFFFF"))
    rnd = random.Random(6)
    for i in range(7):
        with s.placed(rnd.uniform(-3.9, 3.9), rnd.uniform(-0.6, 0.6), rnd.uniform(0.5, 0.9), rx=rnd.uniform(-40, 10),
                      ry=rnd.uniform(-30, 30)):
            s.lathe([(0.3, 0), (0.34, 0.6), (0, 1.5)], 5, colour=glowing("8FE3FF"), smooth=False)
    return s


def rainbow_wave():
    """Each colour a band of its own."""
    s = Shape()
    half = 4.8
    for band, colour in enumerate(BAND):
        a, b = (half * (2 * k / 6 - 1) for k in (band, band + 1))
        rings = []
        for x in (a, (a + b) / 2, b):
            k = 1.1 * (0.55 + 0.45 * math.cos(math.pi / 2 * x / half))
            rings.append([(x, y, z * k) for y, z in CREST])
        s.loft(rings, lambda p, c=colour: glowing(mix(c, "white", max(0, min(1, p.z / 2.8)) * 0.45)), smooth=True,
               bottom=True)
    for i in range(5):
        x = 3.8 * (i / 2 - 1)
        with s.placed(x, 0.1, 1.7 * (0.6 + 0.4 * math.cos(math.pi / 2 * x / half)) + 0.7), s.facing(0, 0, 0):
            s.prism(star(0.5, 0.52), 0.2, colour=glowing("FFF3B8"), bevel=0.2, top_colour="white")
    return s


def flames(s, r, length, colours, seed=1):
    """Tongues that trail along +y."""
    rnd = random.Random(seed)
    for i, colour in enumerate(colours):
        k = 1 - i * 0.24
        s.lathe([(r * k, 0), (r * k * 1.04, length * 0.12), (r * k * 0.62, length * 0.5 * k), (0, length * k)], 7,
                colour=glowing(colour), smooth=True, top=False)
    for i in range(6):
        a = 60 * i + 20
        with s.placed(r * 0.75 * math.cos(math.radians(a)), r * 0.75 * math.sin(math.radians(a)), 0.1):
            s.lathe([(r * 0.3, 0), (r * 0.24, length * 0.2), (0, length * rnd.uniform(0.42, 0.68))], 4,
                    colour=glowing(colours[i % 2]), smooth=False, top=False)


def meteor():
    s = Shape()
    with s.placed(rx=-90):
        flames(s, 0.78, 3.6, ("5B7BFF", "63D6FF"))
    rnd = random.Random(2)
    s.ball(0.85, (0, -0.15, 0), lambda p: mix("5468C9", "8FD8FF", 0.5 - 0.5 * p.y), 8, 6, rough=0.1)
    for i in range(7):
        a, b = rnd.uniform(0, 6.3), rnd.uniform(-1, 1)
        s.ball(0.2, (0.72 * math.cos(a) * math.cos(b), -0.5, 0.72 * math.sin(a) * math.cos(b)), glowing("D9FBFF"), 5, 3)
    return s


def sun():
    """A small sun at the tip of its beam. Its light adds up."""
    s = Shape()
    with s.placed(rx=-90):
        s.lathe([(0.66, 0), (0.56, 5), (0.34, 16)], 10, top=False, colour=lambda p: mix("C79A3A", "0A0803", min(1, p.z / 14)))
        s.lathe([(0.34, 0), (0.26, 6), (0.1, 12)], 8, top=False, colour=lambda p: mix("9A8450", "000000", min(1, p.z / 11)))
    s.ball(0.8, (0, 0, 0), "A8762A", 9, 6)
    s.ball(0.55, (0, 0, 0), "8A7040", 9, 6)
    for i in range(8):
        a = math.pi * i / 4
        with s.placed(0.95 * math.cos(a), 0, 0.95 * math.sin(a), ry=90 - 45 * i):
            s.lathe([(0.24, 0), (0, 0.8)], 4, colour="B98A34", smooth=False)
    return s


def moon():
    s = Shape()
    for turn in (0, 180):
        with s.placed(rz=turn), s.facing(0, 0, 0):
            s.prism(moon_outline(), 0.3, colour=glowing("F4DDFF"), bevel=0.12, top_colour=glowing("FFF6C9"))
    return s


def moon_outline(r=1.1, cut=0.92, shift=0.5):
    """A crescent whose hollow looks up."""
    x = math.sqrt(r * r - ((r * r - cut * cut + shift * shift) / (2 * shift))**2)
    y = (r * r - cut * cut + shift * shift) / (2 * shift)
    a, b = math.atan2(y, x), math.atan2(y - shift, x)
    low = [(r * math.cos(t), r * math.sin(t)) for t in (a - (2 * a + math.pi) * i / 12 for i in range(13))]
    high = [(cut * math.cos(t), shift + cut * math.sin(t)) for t in
            (math.pi - b + (2 * b + math.pi) * i / 8 for i in range(1, 8))]
    return list(reversed(low + high))


def boulder():
    s = Shape()
    s.ball(1.25, (0, 0, 0), lambda p: mix("7C8FA6", "B9CBD6", 0.5 + p.z / 2.6), 9, 7, rough=0.07, seed=4)
    for x, y, z in ((0.5, 0.3, 1.0), (-0.6, -0.9, 0.5), (0.2, 1.1, -0.4), (-0.2, -0.5, -1.05), (0.9, -0.6, -0.4),
                    (-0.95, 0.6, -0.1)):
        s.ball(0.46, (x, y, z), "5FCB6A", 6, 4, 0.7, rough=0.15)
    return s


def fire_ring():
    """Around the road; its flames are sparks."""
    s = Shape()
    n, high = 26, 2.6
    for r, t, tint in ((4.6, 0.2, "FF5FB0"), (4.3, 0.16, "FFC2E4"), (4.08, 0.1, "FFF8E0")):
        s.loft([[(m * math.cos(a), y, high + m * math.sin(a)) for m, y in ((r - t, 0), (r, -t), (r + t, 0), (r, t))]
                for a in (2 * math.pi * i / n for i in range(n + 1))], glowing(tint), True, top=False)
    return s


def blades():
    """A whirl of crescents that turns about its middle."""
    s = Shape()
    for level, (r, z, tint) in enumerate(((0.75, 0.25, "2FBFA8"), (1.1, 1.0, "56E0C4"), (1.45, 1.8, "A8FFE6"))):
        for i in range(3):
            with s.placed(0, 0, z, rz=120 * i + 40 * level):
                outline = [(r * math.cos(a), r * math.sin(a)) for a in (math.radians(12 * k) for k in range(9))]
                outline += [(r * 0.62 * math.cos(a) + 0.05, r * 0.62 * math.sin(a)) for a in
                            (math.radians(12 * k) for k in range(7, 0, -1))]
                s.prism(outline, 0.24, colour=glowing(tint), top_colour=glowing(light(tint, 0.5)), bottom=True)
    return s


def bell():
    s = Shape()
    s.lathe([(0.1, 1.75), (0.5, 1.62), (0.66, 1.2), (0.74, 0.6), (1.02, 0.22), (1.02, 0.08), (0.85, 0.08)][::-1], 12,
            colour=lambda p: mix("F0A81C", "FFE277", p.z / 1.7), top=False)
    s.ball(0.2, (0, 0, 1.86), "FFE277", 7, 4)
    s.ball(0.24, (0, 0, 0.06), "C98212", 7, 4)
    with s.placed(0, 0, 0.72):
        s.lathe([(0.76, 0), (0.8, 0.07), (0.75, 0.14)], 12, colour="FF6F91", top=False)
    return s


def fist():
    """A robot's, sent off with a flame. Its knuckles show above the cuff."""
    s = Shape()
    blue, pale = "3F8FF0", "A9D4FF"
    s.box(2.1, 1.5, 1.75, (0, -0.5, 0.3), blue, 0.3, bottom=True)
    for i in range(4):
        s.box(0.5, 1.1, 0.55, (-0.78 + 0.52 * i, -0.75, 1.75), pale, 0.16, bottom=True)
        s.box(0.5, 0.5, 1.5, (-0.78 + 0.52 * i, -1.4, 0.6), pale, 0.16, bottom=True)
    s.box(0.5, 1.0, 0.6, (-1.2, -0.8, 0.6), pale, 0.16, bottom=True)
    with s.placed(0, 0.2, 1.05, rx=-90):
        s.lathe([(0.55, 0), (0.72, 0.1), (0.72, 0.5), (0.5, 0.65)], 10, colour="F4F7FF", smooth=False)
        s.lathe([(0.42, 0.6), (0.46, 0.9), (0, 2.6)], 7, colour=glowing("45E0FF"), top=False)
        s.lathe([(0.24, 0.6), (0.3, 1.4), (0, 3.1)], 5, colour=glowing("E6FFFF"), top=False)
    return s


MODELS = {
    "Wave": wave, "SandWave": sand_wave, "LeafWave": leaf_wave, "CloudWave": cloud_wave, "SnowWave": snow_wave,
    "RainbowWave": rainbow_wave, "Meteor": meteor, "Sun": sun, "Moon": moon, "Boulder": boulder, "FireRing": fire_ring,
    "Blades": blades, "Bell": bell, "Fist": fist
}
LIGHT = {name: {"ground": False, "strength": 0.0 if "Wave" in name else 0.25} for name in MODELS}
