"""What stands along the rainbow road, high above the land."""
import math

from _parts import Shape, glowing, light, mix, star
from _pickups import hoop

BAND = ("FF5A5F", "FF9F43", "FFD93D", "5BD75B", "3FA9F5", "9B6BFF")


def puffs(s, spots, tint="white", shade="FFD3E6"):
    """A cloud: round above, a little pink below."""
    for x, y, z, r in spots:
        s.ball(r, (x, y, z), lambda p, z=z, r=r: mix(shade, tint, min(1, max(0, 0.5 + (p.z - z) / r))), 10, 6, 0.82)


def bow(s, n, inner, wide, deep):
    """Six bands, the red one outside; the feet stand at the shape's height 0."""
    for band, colour in enumerate(reversed(BAND)):
        r = inner + band * wide
        cross = ((r, deep), (r, -deep), (r + wide, -deep), (r + wide, deep))
        rings = [[(m * math.cos(math.pi * i / n), y, m * math.sin(math.pi * i / n)) for m, y in cross]
                 for i in range(n + 1)]
        s.loft(rings, glowing(colour), top=False)


def arch():
    """Over the whole road, from cloud to cloud."""
    s = Shape()
    bow(s, 18, 8.6, 0.62, 0.35)
    for side in (-1, 1):
        puffs(s, [(side * 10.6, 0, 0.2, 2.5), (side * 8.6, 0.4, -0.4, 1.6), (side * 12.9, -0.3, -0.2, 1.9),
                  (side * 10.2, 1.5, -0.5, 1.7), (side * 11.3, -1.5, -0.6, 1.7)])
    return s


def cloud():
    s = Shape()
    puffs(s, [(0, 0, 0, 2.6), (2.6, 0.3, -0.5, 1.9), (-2.7, -0.2, -0.4, 2.0), (4.4, 0, -0.9, 1.2),
              (-4.5, 0.3, -0.9, 1.2), (0.8, 1.5, -0.5, 1.8), (-1.0, -1.5, -0.6, 1.8)])
    return s


def cloud_long():
    s = Shape()
    puffs(s, [(-6, 0, -0.5, 1.7), (-3.6, 0.5, 0, 2.4), (-0.6, 0, 0.5, 3.0), (2.6, -0.3, 0.1, 2.5), (5.4, 0.2, -0.4, 1.9),
              (7.6, 0, -0.9, 1.2), (1.0, 2.0, -0.4, 2.1), (-2.0, -2.0, -0.4, 2.1)], shade="CFE4FF")
    return s


def big_star():
    s = Shape()
    for turn in (0, 180):
        with s.placed(rz=turn):
            with s.facing(0, 0, 0):
                s.prism(star(1.5, 0.52), 0.34, colour=glowing("FFB92E"), bevel=0.22, top_colour=glowing("FFE277"))
                s.prism(star(0.75, 0.52), 0.4, colour=glowing("FFF3B8"))
    return s


def prop():
    """What leads up here: a small rainbow in a golden ring."""
    s = Shape()
    hoop(s)
    with s.placed(z=0.76):
        bow(s, 9, 0.21, 0.055, 0.1)
        for side in (-1, 1):
            for x, z, r in ((0.38, 0, 0.16), (0.24, -0.04, 0.1), (0.5, -0.03, 0.1)):
                s.ball(r, (side * x, 0, z), "white", 7, 5, 0.85)
    return s


def gate():
    """The way back: a ring of stars on clouds."""
    s = Shape()
    n, r = 15, 7.6
    for i in range(n + 1):
        a = math.pi * i / n
        with s.placed(r * math.cos(a), 0, 0.4 + r * math.sin(a)):
            for turn in (0, 180):
                with s.placed(rz=turn), s.facing(0, 0, 0):
                    s.prism(star(0.95, 0.55), 0.28, colour=glowing(BAND[i % 6]), bevel=0.2,
                            top_colour=glowing(light(BAND[i % 6], 0.45)))
    for side in (-1, 1):
        puffs(s, [(side * 7.8, 0, -0.3, 1.7), (side * 6.4, 0.3, -0.8, 1.1), (side * 9.3, -0.2, -0.8, 1.3)])
    return s


def bridge():
    """Up from the road, along above it and gently down again, for the camera comes behind: a lane wide, 60 long."""
    s = Shape()

    def height(y):
        t = min(1, -y / 14, (60 + y) / 22)
        return 5.5 * t * t * (3 - 2 * t)

    steps = [*range(-60, -37, 2), *range(-34, -14, 4), *range(-14, 1)]

    def strip(colour, *edge):
        s.loft([[(x, y, height(y) + z) for x, z in edge] for y in steps], glowing(colour), top=False, closed=False)

    for band, colour in enumerate(BAND):
        x = 0.8 - band * 0.4
        strip(colour, (x, 0), (x + 0.4, 0))
        strip(colour, (x + 0.4, -0.25), (x, -0.25))
    strip(BAND[0], (1.2, 0), (1.2, -0.25))
    strip(BAND[-1], (-1.2, -0.25), (-1.2, 0))
    for side in (-1, 1):
        puffs(s, [(side * 1.7, -1.5, 0.1, 0.7), (side * 1.9, -58.5, 0.1, 0.75), (side * 1.6, -0.4, -0.1, 0.5)])
    return s


MODELS = {"Arch": arch, "Bridge": bridge, "Cloud": cloud, "CloudLong": cloud_long, "BigStar": big_star, "Gate": gate, "Prop": prop}
