"""Shapes from which the world's models are built: lofted solids with vertex colours and baked soft shade."""
import math
import random
from contextlib import contextmanager

from mathutils import Matrix, Vector
from mathutils.bvhtree import BVHTree

from lib import PALETTE, Part, build

RAYS = [(math.sqrt(1 - (i + 0.5) / 24), i * 2.399963, math.sqrt((i + 0.5) / 24)) for i in range(24)]


def rgb(colour):
    """A palette name, "RRGGBB" or a triple, as an sRGB triple."""
    if not isinstance(colour, str):
        return tuple(colour)
    text = PALETTE.get(colour, colour)
    return tuple(int(text[i:i + 2], 16) / 255 for i in (0, 2, 4))


def mix(a, b, t):
    return tuple(x + (y - x) * t for x, y in zip(rgb(a), rgb(b)))


def dark(colour, t=0.25):
    return mix(colour, "night", t)


def light(colour, t=0.3):
    return mix(colour, "white", t)


def glowing(colour):
    """Shines in its own colour once the lamps are on."""
    return (*rgb(colour)[:3], 0.6)


def lamplit(colour):
    """A window: a colour by day, the lamps' light by night."""
    return (*rgb(colour)[:3], 0.0)


def linear(c):
    c = max(0.0, min(1.0, c))
    return c / 12.92 if c <= 0.04045 else ((c + 0.055) / 1.055)**2.4


def circle(r, n, turn=0.0, squash=1.0):
    return [(r * math.cos(2 * math.pi * (i + turn) / n), squash * r * math.sin(2 * math.pi * (i + turn) / n))
            for i in range(n)]


def star(r, inner=0.5, n=5):
    return [((r if i % 2 == 0 else r * inner) * math.sin(-math.pi * i / n),
             (r if i % 2 == 0 else r * inner) * math.cos(-math.pi * i / n)) for i in range(2 * n)]


def heart(r):
    half = [(0, -1.0), (0.55, -0.45), (0.95, 0.05), (0.98, 0.5), (0.7, 0.82), (0.32, 0.8), (0, 0.5)]
    return [(x * r, y * r) for x, y in half + [(-x, y) for x, y in reversed(half[1:-1])]]


def arrow(w, h):
    """An arrow head pointing to +y, as a chevron."""
    return [(-w, -h), (0, 0), (w, -h), (w, 0), (0, h), (-w, 0)]


def scaled(points, k, dx=0.0, dy=0.0):
    return [(x * k + dx, y * k + dy) for x, y in points]


def dimness(tree, place, normal, reach, ground):
    """How much of the view from a corner is blocked within reach; None inside of another solid.

    The face numbered `ground` throws light back and counts less."""
    side = normal.orthogonal().normalized()
    up = normal.cross(side)
    start = place + normal * 0.02 * reach
    dim, inside = 0.0, 0
    for r, a, z in RAYS:
        ray = side * (r * math.cos(a)) + up * (r * math.sin(a)) + normal * z
        spot, face, index, away = tree.ray_cast(start, ray, reach)
        if spot is not None:
            inside += face.dot(ray) > 0
            dim += (1 - away / reach) / len(RAYS) * (0.4 if index == ground else 1)
    return dim if inside < len(RAYS) / 3 else None


class Shape:
    """One mesh. Solids stand on their `at`; the readable face looks to +y, towards the arriving runner."""

    def __init__(self, at=(0, 0, 0)):
        self.at = Vector(at)
        self.verts, self.faces, self.colours, self.smooth = [], [], [], []
        self.children = {}
        self.matrix = Matrix.Identity(4)

    def child(self, name, at):
        """A separately movable node with its pivot at `at`."""
        self.children[name] = Shape(at)
        return self.children[name]

    @contextmanager
    def placed(self, x=0.0, y=0.0, z=0.0, rx=0.0, ry=0.0, rz=0.0, s=1.0):
        before = self.matrix
        turn = Matrix.Rotation(math.radians(rz), 4, "Z") @ Matrix.Rotation(math.radians(ry), 4, "Y") \
            @ Matrix.Rotation(math.radians(rx), 4, "X")
        size = Matrix.Diagonal((*(s if hasattr(s, "__len__") else (s, s, s)), 1))
        self.matrix = before @ Matrix.Translation((x, y, z)) @ turn @ size
        yield self
        self.matrix = before

    def facing(self, x=0.0, y=0.0, z=0.0, s=1.0):
        """Flat outlines drawn here stand upright and rise towards the runner."""
        return self.placed(x, y, z, rx=90, rz=180, s=s)

    def face(self, points, colour, smooth=False, index=None):
        """`colour` is one colour, or a function of the corner's place in the solid's own space."""
        flip = self.matrix.determinant() < 0
        base = len(self.verts)
        if index is None:
            self.verts += [self.matrix @ Vector(p) for p in points]
            index = range(base, base + len(points))
        tint = [rgb(colour(Vector(p)) if callable(colour) else colour) for p in points]
        order = list(zip(index, tint))
        if flip:
            order.reverse()
        self.faces.append([i for i, _ in order])
        self.colours.append([c for _, c in order])
        self.smooth.append(smooth)

    def loft(self, rings, colour, smooth=False, bottom=False, top=True, closed=True, top_colour=None):
        """Skin over rings of points, counterclockwise seen against the way they go. `colour` may be a list:
        one for each band."""
        shared = {}

        def index(p):
            key = tuple(round(c, 5) for c in p)
            if key not in shared:
                shared[key] = len(self.verts)
                self.verts.append(self.matrix @ Vector(p))
            return shared[key]

        n = len(rings[0])
        for b in range(len(rings) - 1):
            band = colour[b % len(colour)] if isinstance(colour, list) else colour
            for i in range(n if closed else n - 1):
                j = (i + 1) % n
                quad, seen = [], set()
                for p in (rings[b][i], rings[b][j], rings[b + 1][j], rings[b + 1][i]):
                    key = tuple(round(c, 5) for c in p)
                    if key not in seen:
                        seen.add(key)
                        quad.append(p)
                if len(quad) > 2:
                    self.face(quad, band, smooth, [index(p) for p in quad] if smooth else None)
        ends = colour if isinstance(colour, list) else [colour]
        for on, ring, tint in ((bottom, list(reversed(rings[0])), ends[0]),
                               (top, rings[-1], top_colour or ends[(len(rings) - 2) % len(ends)])):
            if not on:
                continue
            points = []
            for p in ring:
                if all((Vector(p) - Vector(q)).length > 1e-4 for q in points):
                    points.append(p)
            if len(points) > 2:
                self.face(points, tint)

    def box(self, w, d, h, at=(0, 0, 0), colour="white", bevel=0.0, bottom=False, taper=1.0, top_colour=None):
        """`taper` scales the top; a bevel rounds the upright edges and the top."""
        x, y, z = at

        def ring(k, cut, inset, height):
            a, b, c = w / 2 * k - inset, d / 2 * k - inset, cut
            if not c:
                return [(x + sx * a, y + sy * b, z + height)
                        for sx, sy in ((1, -1), (1, 1), (-1, 1), (-1, -1))]
            pts = [(a - c, -b), (a, -b + c), (a, b - c), (a - c, b), (-a + c, b), (-a, b - c), (-a, -b + c),
                   (-a + c, -b)]
            return [(x + px, y + py, z + height) for px, py in pts]

        if not bevel:
            rings = [ring(1, 0, 0, 0), ring(taper, 0, 0, h)]
        else:
            low = [ring(1, bevel, bevel * 0.7, 0), ring(1, bevel, 0, bevel * 0.7)] if bottom else \
                [ring(1, bevel, 0, 0)]
            t = bevel * 0.7
            rings = low + [
                ring(1 + (taper - 1) * (h - t) / h, bevel, 0, h - t),
                ring(taper, bevel * 0.6, t, h)
            ]
        self.loft(rings, colour, bottom=bottom, top_colour=top_colour)

    def lathe(self,
              profile,
              n=10,
              at=(0, 0, 0),
              colour="white",
              smooth=True,
              bottom=False,
              top=True,
              turn=0.0,
              top_colour=None):
        """`profile` lists (radius, height)."""
        rings = [[(at[0] + px, at[1] + py, at[2] + z)
                  for px, py in (circle(r, n, turn) if r > 0 else [(0, 0)] * n)] for r, z in profile]
        self.loft(rings, colour, smooth, bottom, top, top_colour=top_colour)

    def tube(self, r, h, n=8, at=(0, 0, 0), colour="white", r2=None, **more):
        self.lathe([(r, 0), (r if r2 is None else r2, h)], n, at, colour, **more)

    def ball(self,
             r,
             at=(0, 0, 0),
             colour="white",
             n=8,
             rings=5,
             squash=1.0,
             smooth=True,
             dome=False,
             rough=0.0,
             seed=1):
        """`at` is the middle. `rough` moves the corners, for rocks and leaves."""
        rnd = random.Random(seed)
        lo = 0.0 if dome else -math.pi / 2
        layers = []
        for i in range(rings + 1):
            a = lo + (math.pi / 2 - lo) * i / rings
            rr, z = r * math.cos(a), r * math.sin(a) * squash
            pole = rr < 1e-4
            layer = []
            for px, py in circle(rr, n, 0.5 * (i % 2)) if not pole else [(0, 0)] * n:
                k = 1 + (rnd.random() - 0.5) * 2 * rough if not pole else 1
                layer.append((at[0] + px * k, at[1] + py * k, at[2] + z * (1 + (k - 1) * 0.5)))
            layers.append(layer)
        self.loft(layers, colour, smooth, top=False)

    def prism(self,
              outline,
              h,
              at=(0, 0, 0),
              colour="white",
              bevel=0.0,
              top_colour=None,
              bottom=False,
              side_colour=None):
        """A flat outline pulled up by h."""
        rings = [[(at[0] + x, at[1] + y, at[2]) for x, y in outline]]
        if bevel:
            k = 1 - bevel
            rings.append([(at[0] + x, at[1] + y, at[2] + h - bevel * 0.3) for x, y in outline])
            rings.append([(at[0] + x * k, at[1] + y * k, at[2] + h) for x, y in outline])
        else:
            rings.append([(at[0] + x, at[1] + y, at[2] + h) for x, y in outline])
        self.loft(rings, side_colour or colour, bottom=bottom, top_colour=top_colour or colour)

    def leaf(self, points, colour, under=None):
        """A thin face seen from both sides."""
        a, b, c = (Vector(p) for p in points[:3])
        low = (b - a).cross(c - a).normalized() * 0.015
        self.face(points, colour)
        self.face([tuple(Vector(p) - low) for p in reversed(points)], under or colour)

    def plate(self, outline, at=(0, 0, 0), colour="white"):
        """A flat sign on a face that looks to +y. Outline x runs to the runner's right, y up."""
        self.face([(at[0] - x, at[1], at[2] + y) for x, y in outline], colour)

    def board(self, w, h, at=(0, 0, 0), colour="white"):
        """A rectangular plate; `at` is the middle of its lower edge."""
        self.plate([(-w / 2, 0), (w / 2, 0), (w / 2, h), (-w / 2, h)], at, colour)

    def patch(self, outline, at=(0, 0, 0), colour="white"):
        """A flat sign on the ground; outline y runs away from the runner."""
        self.face([(at[0] - x, at[1] - y, at[2]) for x, y in outline], colour)

    def stripes(self, length, d, h, at=(0, 0, 0), colours=("red", "white"), n=8, slant=0.0, bottom=True):
        """A beam along x in slanted stripes; `at` is the middle of its underside."""
        x0, y0, z0 = at
        rings = []
        for i in range(n + 1):
            x = length * (i / n - 0.5)
            lean = 0 if i in (0, n) else slant * h / 2
            lo, hi = x0 + x - lean, x0 + x + lean
            rings.append([(lo, y0 - d / 2, z0), (lo, y0 + d / 2, z0), (hi, y0 + d / 2, z0 + h),
                          (hi, y0 - d / 2, z0 + h)])
        self.loft(rings, [colours[i % len(colours)] for i in range(n)], bottom=True, top=True)

    def hose(self, points, r, n=6, colour="white", r2=None, smooth=True):
        """A round tube along points."""
        points = [Vector(p) for p in points]
        rings = []
        side = None
        for i, p in enumerate(points):
            way = (points[min(i + 1, len(points) - 1)] - points[max(i - 1, 0)]).normalized()
            if side is None:
                side = way.orthogonal().normalized()
            side = (side - way * side.dot(way)).normalized()
            up = way.cross(side)
            k = r + ((r if r2 is None else r2) - r) * i / (len(points) - 1)
            rings.append([tuple(p + side * x + up * y) for x, y in circle(k, n)])
        self.loft(rings, colour, smooth, bottom=True, top=True)

    # Soft shade -----------------------------------------------------------------------------------------

    def part(self, reach, strength, ground):
        """As a piece for the library, with light from above and the shade of corners and ground baked in.

        A strength of 0 keeps the colours as painted."""
        verts, faces = list(self.verts), [list(f) for f in self.faces]
        if ground:
            base, low = len(verts), min(v.z for v in verts) - 0.01
            verts += [Vector((x, y, low)) for x, y in ((-99, -99), (99, -99), (99, 99), (-99, 99))]
            faces.append([base, base + 1, base + 2, base + 3])
        tree = BVHTree.FromPolygons(verts, faces)
        part = Part(self.verts, self.faces)
        part.smooth = list(self.smooth)
        known = {}
        for f, (face, tints, smooth) in enumerate(zip(self.faces, self.colours, self.smooth)):
            normal, middle = part.normal(f), part.centre(f)
            dims = []
            for i in face:
                # Smooth neighbours share a corner, so they must share its shade.
                if not smooth:
                    dims.append(
                        dimness(tree, self.verts[i].lerp(middle, 0.12), normal, reach, len(self.faces)))
                else:
                    if i not in known:
                        known[i] = dimness(tree, self.verts[i].lerp(middle, 0.12), normal, reach,
                                           len(self.faces))
                    dims.append(known[i])
            seen = [d for d in dims if d is not None]
            usual = 0.5 * sum(seen) / len(seen) if seen else 0.2
            for c, (dim, tint) in enumerate(zip(dims, tints)):
                dim = usual if dim is None else dim
                bright = (0.9 + 0.1 * normal.z) * (1 - strength * min(1.0, dim * 1.3)) if strength else 1
                part.colours[f][c] = Vector(
                    [linear(t) * (bright + (1 - bright) * s) for t, s in zip(tint, (0.12, 0.12, 0.3))] + list(tint[3:]))
        return part

    def triangles(self):
        return sum(len(f) - 2 for f in self.faces) + sum(c.triangles() for c in self.children.values())


def make(name, shape, reach=None, ground=True, strength=0.8, parent=None, glows=False):
    """Builds the shape and its movable pieces as objects."""
    if glows:
        shape.colours = [[glowing(tint) for tint in tints] for tints in shape.colours]
    size = max(max(v[i] for v in shape.verts) - min(v[i] for v in shape.verts) for i in range(3))
    reach = reach or max(0.3, min(1.2, size * 0.35))
    thing = build(name, [shape.part(reach, strength, ground)], light=0)
    thing.location = shape.at
    thing.parent = parent
    for child, piece in shape.children.items():
        make(child, piece, reach, False, strength, thing, glows)
