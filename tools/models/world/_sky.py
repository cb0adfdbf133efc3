"""Domes with a radius of 100, seen from within: a soft gradient, a glow about the sun, clouds.

Draw them unlit, around the camera.
"""
import math
import random

from mathutils import Vector

from _parts import Shape, light, mix

SUN = Vector((0.45, -0.75, 0.48)).normalized()  # ahead and to the left of the runner


def dome(horizon, middle, top, low, sun="FFF6D8", clouds=16, cloud_shade="sky", seed=1):
    s = Shape()

    def sky(p):
        way = Vector(p).normalized()
        up = way.z
        if up < 0:
            colour = mix(horizon, low, min(1, -up * 5))
        elif up < 0.3:
            colour = mix(horizon, middle, (up / 0.3)**0.8)
        else:
            colour = mix(middle, top, min(1, (up - 0.3) / 0.6))
        near = max(0.0, way.dot(SUN))
        return mix(colour, sun, 0.75 * near**14 + 0.25 * near**3)

    heights = [-0.35, -0.12, 0.0, 0.05, 0.11, 0.18, 0.27, 0.38, 0.52, 0.68, 0.84, 1.0]
    n = 28
    rings = []
    for up in heights:
        r = math.sqrt(max(0, 1 - up * up)) * 100
        rings.append([(x, y, up * 100)
                      for x, y in ((r * math.cos(-2 * math.pi * i / n), r * math.sin(-2 * math.pi * i / n))
                                   for i in range(n))])
    s.loft(rings, sky, True, top=False)

    # The sun's disc, then the clouds: flat-bottomed heaps, larger where they are nearer to the zenith.
    side = SUN.orthogonal().normalized()
    up = SUN.cross(side)
    disc = [
        tuple(SUN * 97 + (side * math.cos(a) + up * math.sin(a)) * 5.5)
        for a in (-2 * math.pi * i / 14 for i in range(14))
    ]
    s.face(disc, light(sun, 0.7))
    rnd = random.Random(seed)
    for i in range(clouds):
        a = 2 * math.pi * (i + rnd.uniform(-0.3, 0.3)) / clouds
        height = (0.13, 0.3, 0.19, 0.42)[i % 4] + rnd.uniform(-0.03, 0.03)
        r = math.sqrt(1 - height * height) * 90
        size = 4 + 9 * height + rnd.uniform(0, 2)
        with s.placed(r * math.cos(a), r * math.sin(a), height * 90, rz=math.degrees(a) + 90):
            for x, k in ((0, 1.0), (1.15, 0.72), (-1.1, 0.66), (2.0, 0.42), (-1.85, 0.4))[:5 if i % 3 else 3]:

                def puff(p, k=k):
                    return mix(mix("white", cloud_shade, 0.42), "FFFFFF",
                               max(0, min(1, p.z / size * 1.5 + 0.1)))

                s.ball(size * k, (x * size, 0.1 * size * x, 0), puff, 9, 3, 0.62, dome=True)
                s.face([(x * size + size * k * math.cos(-b), 0.1 * size * x + size * k * math.sin(-b), 0)
                        for b in (2 * math.pi * j / 9 for j in range(9))], mix("white", cloud_shade, 0.5))
    return s


MODELS = {
    "Sky_Town": lambda: dome("E6F7FF", "9ADAFF", "3E9BEE", "BFE9F5", clouds=13, seed=2),
    "Sky_Jungle": lambda: dome("FFF3C9", "9BE8DC", "2FA6D8", "CFF2D0", "FFF0B0", 11, "8FD8D0", 5),
}
LIGHT = {name: {"ground": False, "strength": 0.0} for name in MODELS}
