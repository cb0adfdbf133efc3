"""The flight over the earth before a run: a little planet, and the plane that carries the hero."""
import math
import random

from mathutils import Matrix, Vector

from _parts import Shape, dark, light, mix

R = 6.0

# Middles of the lands, with their reach in radians and what grows there.
LANDS = [((0.2, -0.5, 0.84), 0.62, "grass"), ((0.75, 0.2, 0.6), 0.42, "sand"), ((-0.8, -0.2, 0.55), 0.5, "grass"),
         ((-0.3, 0.75, 0.55), 0.48, "leaf"), ((0.4, -0.9, -0.1), 0.55, "leaf"), ((0.85, 0.4, -0.35), 0.5, "grass"),
         ((-0.6, -0.7, -0.4), 0.45, "sand"), ((-0.75, 0.5, -0.4), 0.52, "grass"), ((0.2, 0.85, -0.5), 0.45, "sand"),
         ((0.1, -0.2, -1), 0.45, "edge"), ((0.1, 0.05, 1), 0.2, "edge")]


def land(way):
    """What lies in this direction; none is the sea."""
    wobble = 0.07 * math.sin(7 * way.x + 3 * way.y) + 0.06 * math.sin(9 * way.z - 5 * way.y + 1)
    near = min(LANDS, key=lambda one: way.angle(Vector(one[0])) / one[1])
    return near[2] if way.angle(Vector(near[0])) + wobble < near[1] else None


def standing(s, way):
    """Whatever is drawn now stands on the ground there."""
    turn = Vector((0, 0, 1)).rotation_difference(way).to_matrix().to_4x4()
    s.matrix = turn @ Matrix.Translation((0, 0, R * 1.025))


def tree(s, rnd):
    s.tube(0.05, 0.2, 5, colour="brown")
    k = 0.8 + 0.5 * rnd.random()
    s.lathe([(0.2 * k, 0.14), (0.14 * k, 0.38 * k), (0, 0.72 * k)], 6, colour=rnd.choice(("leaf", "2BAA6A", "grass")),
            smooth=False, bottom=True)


def house(s, rnd):
    s.box(0.34, 0.4, 0.26, colour="white")
    roof = rnd.choice(("red", "orange", "blue", "purple"))
    s.loft([[(0.22, -0.25, 0.26), (0.22, 0.25, 0.26), (-0.22, 0.25, 0.26), (-0.22, -0.25, 0.26)],
            [(0, -0.25, 0.48), (0, 0.25, 0.48), (0, 0.25, 0.48), (0, -0.25, 0.48)]], roof, bottom=True, top=False)


def mountain(s, rnd):
    k = 0.8 + 0.5 * rnd.random()
    s.lathe([(0.5 * k, -0.05), (0.26 * k, 0.45 * k), (0, 0.85 * k)], 6, colour=["8A93A8", "white"], smooth=False)


def cloud(s, rnd):
    for x, y, r in ((0, 0, 0.34), (0.36, 0.05, 0.24), (-0.36, -0.03, 0.26), (0.08, 0.26, 0.24)):
        s.ball(r, (x, y, 0.8), "white", 7, 5, 0.7)


def globe():
    s = Shape()
    n, rings = 40, 22

    def corner(ring, i):
        a, b = math.pi * (ring / rings - 0.5), 2 * math.pi * (i + 0.5 * (ring % 2)) / n
        way = Vector((math.cos(a) * math.cos(b), math.cos(a) * math.sin(b), math.sin(a)))
        return way * R * (1.03 if land(way) else 1)

    for ring in range(rings):
        for i in range(n):
            a, b, c, d = corner(ring, i), corner(ring, i + 1), corner(ring + 1, i + 1), corner(ring + 1, i)
            for points in ((a, b, c), (a, c, d)) if ring % 2 == 0 else ((a, b, d), (b, c, d)):
                if min((p - q).length for p, q in zip(points, points[1:] + points[:1])) < 1e-4:
                    continue
                way = sum(points, Vector()).normalized()
                raised = sum(p.length > R * 1.01 for p in points)
                ground = land(way) if raised else None
                sea = mix("sea", "sky", 0.25 + 0.2 * math.sin(8 * way.x + 6 * way.z))
                s.face([tuple(p) for p in points], (ground if raised == 3 else "sand") if ground else sea)

    rnd = random.Random(4)
    grown = {"grass": (tree, tree, tree, house, mountain), "sand": (tree, house, house), "edge": (mountain,)}
    grown["leaf"] = grown["grass"]
    # A town and its wood stand close together, clouds far apart. What finds no place is left out.
    for tries, apart, kinds in ((500, 0.15, grown), (60, 0.45, dict.fromkeys([*grown, None], (cloud,)))):
        spots = []
        for _ in range(tries):
            way = Vector([rnd.gauss(0, 1) for _ in range(3)]).normalized()
            kind = land(way)
            if kind in kinds and all(way.angle(other) > apart for other in spots):
                spots.append(way)
                standing(s, way)
                rnd.choice(kinds[kind])(s, rnd)
    s.matrix = Matrix.Identity(4)
    return s


def plane():
    """The nose looks away from the viewer. The hero lies on its back, at height 0.62."""
    s = Shape()
    body = ((0.1, 1.75, 0.12), (0.2, 1.2, 0.06), (0.36, 0.3, 0), (0.42, -0.6, 0), (0.36, -1.1, 0), (0.24, -1.3, 0))
    n = 10
    rings = [[(r * math.cos(2 * math.pi * i / n), y, z + r * math.sin(2 * math.pi * i / n)) for i in range(n)]
             for r, y, z in body]
    s.loft(rings, ["red", "red", "white", "red", "yellow"], bottom=True, top_colour="yellow")
    for z, reach, colour in ((0.42, 1.9, "yellow"), (-0.28, 1.6, "red")):
        outline = [(-reach, -0.35), (-reach + 0.25, -0.62), (reach - 0.25, -0.62), (reach, -0.35), (reach, 0.1),
                   (reach - 0.25, 0.32), (-reach + 0.25, 0.32), (-reach, 0.1)]
        s.prism(outline, 0.09, (0, 0, z), colour, bottom=True, top_colour=light(colour, 0.1))
    for x in (-1.25, 1.25):
        for y in (-0.4, 0.12):
            s.hose([(x, y, -0.24), (x, y, 0.46)], 0.035, 5, "white")
    s.prism([(-0.75, 1.35), (0.75, 1.35), (0.6, 1.8), (-0.6, 1.8)], 0.07, (0, 0, 0.1), "yellow", bottom=True)
    s.loft([[(x, 1.2, 0.15), (x, 1.85, 0.15), (x, 1.85, 0.85), (x, 1.55, 0.85)] for x in (-0.04, 0.04)], "blue",
           bottom=True)
    for x in (-0.5, 0.5):
        s.hose([(x * 0.5, -0.5, -0.25), (x, -0.5, -0.72)], 0.04, 5, "white")
        with s.placed(x - 0.06, -0.5, -0.74, ry=90):
            s.tube(0.19, 0.14, 9, colour="ink", bottom=True)
    propeller = s.child("Propeller", (0, -1.36, 0))
    with propeller.placed(rx=90):
        propeller.lathe([(0.15, -0.05), (0.12, 0.14), (0, 0.24)], 8, colour="white", bottom=True)
    for turn in (0, 180):
        with propeller.placed(ry=turn):
            propeller.box(0.16, 0.05, 0.8, (0, -0.06, 0.06), dark("brown", 0.1), 0.03, bottom=True)
    return s


MODELS = {"Globe": globe, "Plane": plane}
LIGHT = {"Globe": {"ground": False, "reach": 0.6}, "Plane": {"ground": False}}
