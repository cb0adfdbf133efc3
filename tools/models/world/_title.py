"""The parcel runners' flying base, seen behind the title. Its hangar opens towards the camera."""
import math

from _parts import Shape, circle, dark, glowing, heart, lamplit, light, mix, star

NAVY, CREAM, CORAL = "2B3A78", "FFF3DC", "FF6B6B"


def arched(w, h, n=8):
    """An upright gate: straight sides, round above."""
    r = w / 2
    return [(-r, 0), (r, 0)] + [(r * math.cos(math.pi * i / n), h - r + r * math.sin(math.pi * i / n))
                                for i in range(n + 1)]


def rotor(s, side):
    """A ring in which four blades turn."""
    for i in range(24):
        a, b = (2 * math.pi * k / 24 for k in (i, i + 1))
        ring = [[(r * math.cos(t), r * math.sin(t), z) for r, z in ((2.15, 0.36), (2.5, 0.3), (2.5, -0.22), (2.15, -0.3))]
                for t in (a, b)]
        s.loft(ring, CORAL if i // 3 % 2 else "white", top=False)
    s.hose([(-side * 2.2, 0, 0), (side * 2.2, 0, 0)], 0.13, 6, NAVY)
    blades = s.child("RotorLeft" if side < 0 else "RotorRight", (side * 8.1, 0, 1.2))
    blades.ball(0.42, (0, 0, 0.2), "yellow", 10, 6)
    for i in range(4):
        with blades.placed(rz=90 * i):
            blades.prism([(0.25, -0.12), (1.2, -0.34), (1.95, -0.28), (2.0, 0.1), (0.3, 0.16)], 0.08, (0, 0, 0.18),
                         light("sky", 0.4), bottom=True)


def hull(s):
    s.lathe([(0, -4.4), (0.9, -4.3), (1.5, -3.6), (1.6, -3.2)], 14, colour="yellow", top=False)
    bands = [NAVY, NAVY, CORAL, CREAM, CREAM, CREAM]
    s.lathe([(1.6, -3.2), (3.2, -2.5), (4.5, -1.5), (4.8, -1.15), (5.6, -0.3), (6.0, 0.3), (6.0, 0.8)], 20,
            colour=bands, top=False, smooth=False)
    s.lathe([(6.0, 0.8), (6.3, 0.85), (6.3, 1.15), (5.9, 1.2), (0, 1.2)], 20,
            colour=[NAVY, NAVY, NAVY, mix("grass", "leaf", 0.2)], smooth=False)
    for i in range(20):
        if i % 2:
            continue
        a = math.pi * 2 * (i + 0.5) / 20
        with s.placed(5.22 * math.cos(a), 5.22 * math.sin(a), -0.72, rz=math.degrees(a) - 90, rx=0):
            with s.placed(rx=-38):
                s.plate(circle(0.42, 10), (0, 0.09, 0), "yellow")
                s.plate(circle(0.3, 10), (0, 0.13, 0), lamplit("sky"))


def hangar(s):
    """A round hall with a gate as wide as a hero's arms, twice."""
    deep, wall = 3.4, CREAM
    outer, inner = arched(6.2, 4.7), arched(4.6, 3.9)
    with s.placed(0, 4.3, 1.2):
        front, back = ([(-x, y, z) for x, z in outer] for y in (0, -deep))
        s.loft([back, front], lambda p: mix(CORAL, light(CORAL, 0.25), p.z / 5) if p.z > 1.7 else wall, top=False)
        n = len(outer)
        for i in range(n):
            j = (i + 1) % n
            s.face([(-outer[i][0], 0, outer[i][1]), (-outer[j][0], 0, outer[j][1]), (-inner[j][0], 0, inner[j][1]),
                    (-inner[i][0], 0, inner[i][1])], "white" if i % 2 else NAVY)
        for i in range(1, n):
            j = (i + 1) % n
            s.face([(-inner[i][0], 0, inner[i][1]), (-inner[j][0], 0, inner[j][1]), (-inner[j][0], -3.2, inner[j][1]),
                    (-inner[i][0], -3.2, inner[i][1])], glowing("FFD79A"))
        s.face([(-x, -3.2, z) for x, z in inner], lambda p: glowing(mix("FFB45E", "FFF0B8", p.z / 4)))
        s.box(4.5, 3.2, 0.05, (0, -1.6, 0), "sand")
        for k in (-1, 0, 1):
            s.patch([(k * 1.2 - 0.12, 0.3), (k * 1.2 + 0.12, 0.3), (k * 1.2 + 0.12, 2.7), (k * 1.2 - 0.12, 2.7)],
                    (0, 0, 0.07), "white")
    # The landing deck in front.
    s.box(5.2, 3.6, 0.5, (0, 6.0, 0.75), NAVY, bottom=True, top_colour="sand")
    for x in (-2.45, 2.45):
        for k in range(4):
            s.ball(0.16, (x, 4.7 + k, 1.32), glowing("yellow"), 6, 4)
    with s.placed(0, 6.3, 1.27):
        for k in range(3):
            s.patch([(-0.9, 0.9 * k - 1.2), (0, 0.9 * k - 0.75), (0.9, 0.9 * k - 1.2), (0.9, 0.9 * k - 0.85),
                     (0, 0.9 * k - 0.4), (-0.9, 0.9 * k - 0.85)], colour="white")
    # A parcel with wings above the gate.
    with s.placed(0, 4.5, 5.55):
        s.box(1.7, 0.7, 1.4, (0, 0, 0), "E0A565", bevel=0.1, bottom=True)
        s.board(0.34, 1.38, (0, 0.37, 0), CORAL)
        s.plate([(x * 0.36, y * 0.36 + 0.75) for x, y in heart(1)], (0, 0.4, 0), "white")
        for side in (-1, 1):
            for k, length in enumerate((1.9, 1.5, 1.0)):
                with s.placed(side * 0.8, 0, 1.0 - 0.38 * k, ry=-side * (24 - 12 * k)):
                    s.box(length, 0.22, 0.4, (side * length / 2, 0, 0), "white", bevel=0.08, bottom=True)


def tower(s):
    """From where the flights are guided."""
    with s.placed(-2.6, -1.4, 1.2):
        s.lathe([(1.5, 0), (1.25, 1.2), (1.1, 6.2)], 12, colour=[CORAL, CREAM], smooth=False)
        for z in (2.6, 4.2):
            for a in (40, 90, 140):
                with s.placed(rz=a - 90):
                    s.plate(circle(0.3, 10), (0, 1.17, z), lamplit("sky"))
        s.lathe([(1.1, 6.1), (2.0, 6.9), (2.0, 7.1)], 12, colour=[NAVY, "yellow"], smooth=False)
        s.lathe([(1.9, 7.1), (2.15, 8.5)], 12, colour=lambda p: lamplit(mix("sky", "white", (p.z - 7.1) / 2)), smooth=False)
        s.lathe([(2.3, 8.5), (2.3, 8.7), (1.5, 9.4), (0.3, 9.8), (0.18, 10.9)], 12,
                colour=[NAVY, CORAL, light(CORAL, 0.2), "white"], smooth=False)
        s.ball(0.3, (0, 0, 11.0), glowing("yellow"), 8, 6)
    dish = s.child("Dish", (3.0, -1.2, 5.2))
    s.lathe([(0.5, 0), (0.35, 3.9)], 10, (3.0, -1.2, 1.2), "white", smooth=False)
    with dish.placed(rx=-50):
        dish.lathe([(0.2, 0), (1.0, 0.3), (1.65, 1.0), (1.72, 1.05), (1.0, 0.42), (0, 0.2)], 14,
                   colour=["yellow", "yellow", "white", "FFF3DC", "FFF3DC"], smooth=False, top=False)
        dish.hose([(0, 0, 0.2), (0, 0, 1.3)], 0.07, 5, NAVY)
        dish.ball(0.2, (0, 0, 1.35), CORAL, 8, 5)


def garden(s):
    """Trees and a mailbox: people live here."""
    for x, y, r in ((4.6, 1.7, 0.85), (5.0, 0.2, 0.6), (-5.0, 1.5, 0.75), (-4.7, 2.7, 0.5)):
        s.tube(0.14, 0.8, 6, (x, y, 1.2), "brown")
        s.ball(r, (x, y, 2.0 + r * 0.6), lambda p, r=r: mix("leaf", "grass", min(1, max(0, (p.z - 2) / (2 * r)))), 9, 6, 0.95)
    s.tube(0.09, 0.8, 6, (4.0, 3.3, 1.2), "white")
    s.box(0.55, 0.8, 0.55, (4.0, 3.3, 1.95), CORAL, bevel=0.12, bottom=True)


def base():
    s = Shape()
    hull(s)
    hangar(s)
    tower(s)
    garden(s)
    for side in (-1, 1):
        s.hose([(side * 5.4, 0, 0.1), (side * 6.0, 0, 0.5), (side * 6.2, 0, 1.2)], 0.34, 8, NAVY)
        with s.placed(side * 8.1, 0, 1.2):
            rotor(s, side)
    for name, side in (("GateLeft", -1), ("GateRight", 1)):
        # Seen from the front, left is on the other side here.
        leaf = s.child(name, (-side * 2.3, 4.34, 1.2))
        outline = [(x, z) for x, z in arched(4.6, 3.9) if x * side >= -0.01]
        if side > 0:
            outline = [(0, 0)] + outline
        else:
            outline = outline[:1] + [(0, 0)] + outline[1:]
        with leaf.placed(side * 2.3, 0, 0):
            with leaf.facing():
                leaf.prism(outline, 0.06, colour="sea", top_colour=mix("sea", "sky", 0.5), bottom=True)
            leaf.plate([(x * 0.8 + side * 0.24, z * 0.86 + 0.25) for x, z in outline], (0, 0.07, 0), "sea")
            leaf.plate([(side * 0.75 + 0.34 * math.cos(t * math.pi / 6), 2.35 + 0.34 * math.sin(t * math.pi / 6))
                        for t in range(12)], (0, 0.11, 0), lamplit("FFE9A8"))
    return s


def runway():
    """The road of the preview stage, 170 long, in pieces that follow the world's curve."""
    s = Shape()

    def strip(left, right, z, colours):
        for i in range(17):
            y = 20 - 10 * i
            s.face([(left, y, z), (left, y - 10, z), (right, y - 10, z), (right, y, z)], colours[i % len(colours)])

    for side in (-1, 1):
        for near, far, colours in ((4.8, 5.6, ("F4F1E8", )), (5.6, 22, ("7BD34F", "86DC58")), (22, 70, ("6CC74A", "74CE50"))):
            strip(*sorted((near * side, far * side)), 0.04 if near < 5 else -0.02, colours)
        for i in range(34):
            with s.placed(1.5 * side, 17 - 5 * i, 0.02):
                s.face([(-0.08, 1.2, 0), (-0.08, -1.2, 0), (0.08, -1.2, 0), (0.08, 1.2, 0)], "F4F1E8")
    strip(-4.8, 4.8, 0, ("98A2BA", ))
    return s


def shell(s, low, high, zigzag, colours):
    """A part of an egg from one height to another; where it is broken its edge runs up and down."""
    n, rings = 20, 7

    def ring(z, jag):
        ring = []
        for i in range(n):
            h = min(max(z + jag * (0.055 if i % 2 else -0.055), -0.6), 0.8)
            r = 0.6 * math.sqrt(max(0, 1 - (h / (0.8 if h > 0 else 0.6))**2)) + 1e-3
            ring.append((r * math.cos(2 * math.pi * i / n), r * math.sin(2 * math.pi * i / n), h))
        return ring

    heights = [low + (high - low) * k / rings for k in range(rings + 1)]
    jags = [zigzag if (z == low and low > -0.6) or (z == high and high < 0.8) else 0 for z in heights]
    s.loft([ring(z, jag) for z, jag in zip(heights, jags)], colours, smooth=True, top=False)


def crack(s, turns, z=0.16):
    """A dark line that runs so far around the egg, from its front to both sides."""
    steps = max(2, round(20 * turns))
    points = []
    for i in range(steps + 1):
        a, h = math.pi / 2 + 2 * math.pi * turns * (i / steps - 0.5), z + (0.07 if i % 2 else -0.07)
        r = 0.61 * math.sqrt(1 - (h / 0.8)**2)
        points.append((r * math.cos(a), r * math.sin(a), h))
    s.hose(points, 0.016, 4, "4A3560")


def hero_egg():
    """Five stages, from whole to open. One is shown at a time."""
    nest = Shape()
    for r, h, colour in ((0.62, 0.02, "C98A3C"), (0.58, 0.13, "E0A650"), (0.53, 0.23, "F0C070")):
        nest.hose([(r * math.cos(math.pi * i / 8), r * math.sin(math.pi * i / 8), h + 0.03 * (i % 2)) for i in range(17)],
                  0.085, 5, colour)
    white, blue, red = "FFF6E4", "4BA6F0", "F0594B"
    for stage in range(1, 6):
        egg = nest.child("level%d" % stage, (0, 0, 0))
        lift = (0, 0, 0, 0.14, 0.42)[stage - 1]
        with egg.placed(z=0.66):
            shell(egg, -0.6, 0.16, 1, [blue, blue, white, white, red, white, white])
            egg.plate(star(0.2, 0.52), (0, 0.615, -0.08), "FFCB2E")
            if lift:
                egg.ball(0.5, (0, 0, 0.02), glowing("FFE98A"), 12, 6)
            with egg.placed(x=0.3 if stage == 5 else 0, z=lift, ry=34 if stage == 5 else 0):
                shell(egg, 0.16, 0.8, 1, [white, white, blue, blue, blue, white, white])
            if stage in (2, 3):
                crack(egg, 0.25 if stage == 2 else 0.7)
            if stage == 5:
                egg.plate(star(0.26, 0.5), (0.14, 0.3, 0.56), glowing("FFCB2E"))
    return nest


MODELS = {"Base": base, "Runway": runway, "HeroEgg": hero_egg}
LIGHT = {"Base": {"ground": False}, "Runway": {"ground": False, "strength": 0}, "HeroEgg": {"ground": False}}
