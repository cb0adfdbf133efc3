"""The sea with the countries that deliveries go to, seen from above. content/Scenes/DeliveryMap.xml builds on it."""
import math
import random

from _parts import Shape

# Place, size, and the colours of beach, ground and hills.
COUNTRIES = {
    "RainForest": (-5.6, 4.9, 1.75, "F2E3A8", "3F9C4A", "2F8148"),
    "Harbour": (5.7, 5.0, 1.6, "F6E7C4", "5FA9A0", "8AC7B8"),
    "Windmills": (0.1, 1.2, 1.8, "FBE3A0", "E3B84A", "F2D36B"),
    "Isle": (-6.2, 0.2, 1.35, "FFF0C0", "FFE39A", "A8E070"),
    "Bridges": (6.1, 0.2, 1.6, "F3E1D0", "F2A9C4", "F8C8DA"),
    "Mushrooms": (-5.3, -5.0, 1.75, "CDBBF2", "6A55B8", "8468D8"),
    "Falls": (0.5, -4.6, 1.7, "D8E8D0", "4FB58E", "78D0A6"),
    "Fair": (5.8, -4.9, 1.75, "FFE6C8", "FF9E7A", "FFC59A"),
}


def coast(x, y, r, seed, more=0.0):
    rnd = random.Random(seed)
    bumps = [(k, rnd.uniform(0.05, 0.16) / k ** 0.5, rnd.uniform(0, 6)) for k in (1, 2, 3, 5)]
    return [(x + (r * (1 + sum(h * math.sin(k * t + p) for k, h, p in bumps)) + more) * math.cos(t) * 1.15,
             y + (r * (1 + sum(h * math.sin(k * t + p) for k, h, p in bumps)) + more) * math.sin(t))
            for t in (2 * math.pi * i / 36 for i in range(36))]


def sea():
    s = Shape()
    s.patch([(-40, -40), (40, -40), (40, 40), (-40, 40)], (0, 0, -0.3), "48BCE0")
    for k, (x, y, r, beach, ground, hill) in enumerate(COUNTRIES.values()):
        s.patch(coast(x, y, r, k, 0.85), (0, 0, -0.2), "6ACFEA")
        s.patch(coast(x, y, r, k, 0.45), (0, 0, -0.1), "9BE4F2")
        for more, low, high, tint in ((0.12, -0.1, 0.1, beach), (-0.12, 0.1, 0.3, ground), (-0.75, 0.3, 0.5, hill)):
            s.prism([(-px, -py) for px, py in coast(x, y, r, k, more)], high - low, (0, 0, low), tint, top_colour=tint)
    return s


MODELS = {"Sea": sea}
LIGHT = {"Sea": {"ground": False, "strength": 0.3}}
