"""What the runner takes. They hover a hand above their origin and look the same from both sides."""
import math

from _parts import Shape, circle, glowing, light, mix, scaled, star

GOLD, DEEP_GOLD = "FFCB2E", "E9A11C"


def both_faces(s):
    """Places for the front and the back."""
    for turn in (0, 180):
        with s.placed(rz=turn):
            yield s


def coin(r=0.46, sign="FFF3B8", sides=14, face="FFC21F"):
    """A bright rim around a deeper face with a raised star, as on the counter."""
    s = Shape()
    z, t = 0.3 + r, r * 0.26
    rim = glowing("FFE277")
    with s.placed(z=z, rx=90, rz=180):
        rings = [[(x, y, h) for x, y in circle(k * r, sides, 0.5)]
                 for k, h in ((0.76, -t * 0.62), (0.82, -t), (1, -t * 0.6), (1, t * 0.6), (0.82, t),
                              (0.76, t * 0.62))]
        s.loft(rings, [glowing(DEEP_GOLD), rim, glowing("F5B01E"), rim, glowing(DEEP_GOLD)],
               bottom=True,
               top=True,
               top_colour=glowing(face))
    for _ in both_faces(s):
        s.plate(star(r * 0.62, 0.54), (0, t * 0.66, z), glowing(sign))
    return s


def big_coin():
    s = coin(0.8, "white", 16)
    for i in range(8):
        a = math.pi * i / 4
        s.ball(0.13, (0.84 * math.cos(a), 0, 1.1 + 0.84 * math.sin(a)), "white" if i % 2 else "pink", 5, 3)
    return s


def hoop(s, z=0.95, r=0.78, colour=GOLD):
    """The golden ring that every power-up hovers in."""
    n, t = 14, 0.07
    for k in range(n):
        a, b = (2 * math.pi * i / n for i in (k, k + 1))
        s.loft([[(m * math.cos(c), y, z + m * math.sin(c))
                 for m, y in ((r - t, 0), (r, -t), (r + t, 0), (r, t))] for c in (a, b)], [colour],
               True,
               top=False)


def magnet():
    s = Shape()
    hoop(s)
    arc = [(-0.3, 0, 1.18)] + [(-0.3 * math.cos(math.pi * i / 5), 0, 0.92 - 0.3 * math.sin(math.pi * i / 5))
                               for i in range(6)] + [(0.3, 0, 1.18)]
    s.hose(arc, 0.15, 6, "red")
    for x in (-0.3, 0.3):
        s.tube(0.155, 0.2, 6, (x, 0, 1.18), "white", bottom=True, smooth=False)
    return s


def shield():
    s = Shape()
    hoop(s)
    outline = [(0, -0.55), (0.36, -0.25), (0.44, 0.15), (0.42, 0.42), (0, 0.52), (-0.42, 0.42), (-0.44, 0.15),
               (-0.36, -0.25)]
    for _ in both_faces(s):
        with s.facing(0, 0, 0.95):
            s.prism(outline, 0.1, colour="white", bevel=0.08)
            s.prism(scaled(outline, 0.78), 0.14, colour="sea", top_colour="sky")
            s.prism(star(0.24), 0.18, colour="white")
    return s


def double_coin():
    s = Shape()
    hoop(s)
    two = [(-0.2, -0.32), (0.2, -0.32), (0.2, -0.18), (0.0, -0.18), (0.2, 0.06), (0.2, 0.24), (0.1, 0.34),
           (-0.1, 0.34), (-0.2, 0.24), (-0.2, 0.12), (-0.06, 0.12), (-0.04, 0.2), (0.04, 0.2), (0.06, 0.1),
           (-0.2, -0.2)]
    cross = [(-0.12, -0.17), (0, -0.06), (0.12, -0.17), (0.17, -0.12), (0.06, 0), (0.17, 0.12), (0.12, 0.17),
             (0, 0.06), (-0.12, 0.17), (-0.17, 0.12), (-0.06, 0), (-0.17, -0.12)]
    for _ in both_faces(s):
        with s.facing(0, 0, 0.95):
            s.prism(circle(0.56, 12), 0.09, colour=GOLD, bevel=0.1)
            s.prism(scaled(two, 1.05, 0.16), 0.14, colour="white", side_colour=DEEP_GOLD)
            s.prism(scaled(cross, 0.9, -0.27, -0.08), 0.14, colour="white", side_colour=DEEP_GOLD)
    return s


def energy():
    s = Shape()
    hoop(s)
    bolt = [(-0.3, -0.6), (0.36, 0.1), (0.08, 0.1), (0.26, 0.6), (-0.12, 0.6), (-0.34, -0.06), (-0.06, -0.06)]
    with s.facing(0, -0.13, 0.95):
        s.prism(bolt, 0.26, colour=light("grass", 0.3), side_colour="leaf", bottom=True)
    return s


def medal():
    """Points: a golden medal with a star on two red ribbons."""
    s = Shape()
    for _ in both_faces(s):
        with s.facing(0, 0, 0.95):
            for side in (-1, 1):
                tail = [(0.02 * side, 0.3), (0.34 * side, 0.3), (0.46 * side, 0.86), (0.14 * side, 0.86)]
                s.prism(tail[::side], 0.05, colour="red")
            with s.placed(0, -0.16, 0):
                s.prism(circle(0.54, 12), 0.12, colour=GOLD, bevel=0.1, side_colour=DEEP_GOLD)
                s.prism(circle(0.4, 12), 0.15, colour="red", side_colour=DEEP_GOLD)
                s.prism(star(0.34), 0.2, colour="white", side_colour=GOLD)
    return s


def gift():
    s = Shape()
    s.box(0.95, 0.95, 0.72, (0, 0, 0.3), "purple", 0.08, bottom=True)
    s.box(1.08, 1.08, 0.24, (0, 0, 0.98), light("purple", 0.2), 0.07, bottom=True)
    s.box(0.22, 1.1, 0.95, (0, 0, 0.3), GOLD, bottom=True)
    s.box(1.1, 0.22, 0.95, (0, 0, 0.3), GOLD, bottom=True)
    for side in (-1, 1):
        with s.placed(side * 0.22, 0, 1.36, ry=28 * side):
            s.ball(0.25, colour=GOLD, n=7, rings=4, squash=0.62)
    s.ball(0.12, (0, 0, 1.33), DEEP_GOLD, 6, 4)
    return s


def gift_box():
    """A pack's box; the Lid turns about its hinge at the back."""
    s = Shape()
    s.box(1, 1, 0.74, (0, 0, 0), "purple", 0.08, bottom=True)
    for w, d in ((0.24, 1.04), (1.04, 0.24)):
        s.box(w, d, 0.72, (0, 0, 0), GOLD, bottom=True)
    s.box(0.84, 0.84, 0.02, (0, 0, 0.73), glowing("FFF0A8"))
    lid = s.child("Lid", (0, -0.54, 0.74))
    with lid.placed(0, 0.54, 0):
        lid.box(1.12, 1.12, 0.26, (0, 0, 0), light("purple", 0.2), 0.07, bottom=True)
        for w, d in ((0.24, 1.15), (1.15, 0.24)):
            lid.box(w, d, 0.26, (0, 0, 0.02), GOLD, bottom=True)
        for side in (-1, 1):
            with lid.placed(side * 0.24, 0, 0.4, ry=28 * side):
                lid.ball(0.27, colour=GOLD, n=7, rings=4, squash=0.62)
        lid.ball(0.13, (0, 0, 0.38), DEEP_GOLD, 6, 4)
    return s


def star_piece():
    s = Shape()
    for _ in both_faces(s):
        with s.facing(0, 0, 0.95):
            s.loft([[(x * k, y * k, h) for x, y in star(0.62, 0.55)]
                    for k, h in ((1, 0), (0.94, 0.12), (0.05, 0.24))], [DEEP_GOLD, GOLD])
    return s


def ice_cream():
    s = Shape()
    s.lathe([(0.03, 0.25), (0.3, 0.95)], 8, colour="E8B062", top=False)
    s.ball(0.36, (0, 0, 1.05), "pink", 8, 5)
    s.ball(0.28, (0, 0, 1.42), "FFF0CF", 8, 4)
    s.ball(0.1, (0, 0, 1.74), "red", 5, 3)
    return s


def pineapple():
    s = Shape()
    s.lathe([(0.2, 0.3), (0.38, 0.55), (0.38, 0.9), (0.2, 1.18)],
            8,
            colour=lambda p: mix("E9A11C", "yellow", p.z),
            bottom=True)
    for i in range(6):
        with s.placed(0, 0, 1.12, rz=60 * i):
            s.leaf([(0.0, -0.12, 0), (0.0, 0.12, 0), (0.32, 0, 0.42)][::-1], "grass", "leaf")
    s.tube(0.12, 0.6, 4, (0, 0, 1.1), "leaf", 0.0, smooth=False)
    return s


def wings():
    """Lets the runner fly."""
    s = Shape()
    hoop(s)
    feather = [(0.05, -0.2), (0.4, -0.42), (0.36, -0.24), (0.62, -0.2), (0.54, -0.04), (0.76, 0.08),
               (0.62, 0.18), (0.72, 0.42), (0.3, 0.36), (0.05, 0.1)]
    with s.facing(0, -0.07, 0.95):
        s.prism(feather, 0.14, colour="white", side_colour="sky", bottom=True)
        s.prism([(-x, y) for x, y in reversed(feather)], 0.14, colour="white", side_colour="sky", bottom=True)
    s.ball(0.17, (0, 0, 0.9), "sea", 7, 4)
    return s


def chest():
    s = Shape()
    s.box(1.2, 0.85, 0.5, (0, 0, 0.3), "brown", bottom=True)
    with s.placed(0, 0, 0.8):
        s.loft([[(x, y, z)
                 for y, z in ((-0.43, 0), (0.43, 0), (0.38, 0.25), (0.2, 0.4), (-0.2, 0.4), (-0.38, 0.25))]
                for x in (-0.6, 0.6)],
               "brown",
               bottom=True)
        for x in (-0.42, 0.42):
            s.loft([[(x + k, y * 1.06, z * 1.08) for y, z in ((-0.43, 0), (0.43, 0), (0.38, 0.25), (0.2, 0.4),
                                                              (-0.2, 0.4), (-0.38, 0.25))]
                    for k in (-0.09, 0.09)],
                   GOLD,
                   bottom=True)
    s.box(1.26, 0.92, 0.1, (0, 0, 0.74), GOLD, bottom=True)
    for _ in both_faces(s):
        s.board(0.26, 0.3, (0, 0.475, 0.62), "white")
        s.plate(scaled(circle(0.07, 6), 1), (0, 0.49, 0.78), "ink")
    return s


def burger():
    s = Shape()
    s.lathe([(0.5, 0.3), (0.56, 0.4), (0.54, 0.5)], 10, colour="E09A45", bottom=True, top=False)
    s.lathe([(0.54, 0.5), (0.62, 0.56), (0.54, 0.62)], 10, colour="grass", smooth=False, top=False)
    s.lathe([(0.55, 0.6), (0.6, 0.68), (0.55, 0.78)], 10, colour="8A4B2D", top=False)
    for i in range(4):
        with s.placed(0, 0, 0.78, rz=90 * i + 20):
            s.prism([(0, 0), (0.66, 0.02), (0.42, 0.44)], 0.05, colour="yellow", bottom=True)
    s.lathe([(0.55, 0.8), (0.58, 0.9), (0.5, 1.1), (0.3, 1.25), (0, 1.3)], 10, colour="F0AE55", top=False)
    for i in range(9):
        a, r = 2.4 * i, 0.14 + 0.035 * i
        s.ball(0.045, (r * math.cos(a), r * math.sin(a), 1.28 - r * r * 0.75), "FFF3D6", 4, 2)
    return s


def biscuits():
    """An open box with three of them looking out."""
    s = Shape()
    s.box(0.95, 0.55, 0.78, (0, 0, 0.3), "sea", 0.05, bottom=True, taper=1.06)
    for _ in both_faces(s):
        s.plate(scaled(circle(0.24, 10), 1), (0, 0.3, 0.68), "white")
        s.plate(star(0.17, 0.5), (0, 0.305, 0.68), "red")
    for x, z, turn in ((-0.28, 1.12, 14), (0.02, 1.22, -4), (0.3, 1.1, -18)):
        with s.placed(x, 0, z, ry=turn):
            with s.placed(rx=90):
                s.tube(0.26, 0.14, 10, (0, 0, -0.07), "E3A857", bottom=True, smooth=False)
            for _ in both_faces(s):
                for u, v in ((-0.1, 0.06), (0.1, 0.08), (0.01, -0.1)):
                    s.plate(scaled(circle(0.045, 5), 1, u, v), (0, 0.075, 0), "6B3A20")
    return s


def treasure():
    """Open, so full of coins is it."""
    s = Shape()
    s.box(1.2, 0.85, 0.55, (0, 0, 0.3), "purple", 0.05, bottom=True)
    s.box(1.26, 0.92, 0.12, (0, 0, 0.78), GOLD, 0.03, bottom=True)
    for x in (-0.42, 0.42):
        s.box(0.16, 0.93, 0.5, (x, 0, 0.32), GOLD, bottom=True)
    s.ball(0.52, (0, 0, 0.86), glowing("F5B01E"), 10, 5, 0.62)
    for i, (x, y, z) in enumerate(((-0.3, 0.12, 1.02), (0.02, -0.1, 1.18), (0.32, 0.06, 1.0), (0.06, 0.24, 1.08))):
        with s.placed(x, y, z, rx=60 - 30 * i, ry=24 * i):
            s.tube(0.2, 0.07, 9, colour=glowing("FFE277"), bottom=True, smooth=False)
    s.ball(0.12, (-0.12, 0.2, 1.16), "pink", 5, 3)
    s.ball(0.1, (0.3, -0.2, 1.08), "sky", 5, 3)
    for _ in both_faces(s):
        s.plate(star(0.16, 0.5), (0, 0.47, 0.58), "white")
    return s


def cloud():
    """Who flies on something flies on this, its top at the origin."""
    s = Shape()
    for x, y, r in ((0, 0.1, 0.42), (-0.42, 0.25, 0.33), (0.42, 0.25, 0.33), (-0.36, -0.3, 0.3), (0.36, -0.3, 0.3),
                    (0, -0.62, 0.24), (0, 0.6, 0.27), (-0.72, 0, 0.22), (0.72, 0, 0.22)):
        s.ball(r, (x, y, -0.22), glowing("F4FBFF"), 9, 6, 0.62)
    return s


# Strokes on a field 4 wide and 6 high.
LETTERS = {
    "A": "00-04-26-44-40 02-42",
    "B": "00-06-36-45-33-03 33-42-41-30-00",
    "C": "46-06-00-40",
    "D": "00-06-26-44-42-20-00",
    "E": "40-00-06-46 03-33",
    "F": "00-06-46 03-33",
    "G": "46-06-00-40-43-23",
    "H": "00-06 40-46 03-43",
    "I": "20-26",
    "J": "01-10-30-41-46",
    "K": "00-06 46-03-40",
    "L": "06-00-40",
    "M": "00-06-23-46-40",
    "N": "00-06-40-46",
    "O": "00-06-46-40-00",
    "P": "00-06-46-43-03",
    "Q": "00-06-46-40-00 22-40",
    "R": "00-06-46-43-03 23-40",
    "S": "00-40-43-03-06-46",
    "T": "20-26 06-46",
    "U": "06-00-40-46",
    "V": "06-20-46",
    "W": "06-10-23-30-46",
    "X": "00-46 06-40",
    "Y": "06-23-46 23-20",
    "Z": "06-46-00-40",
}


def letter(sign, colour):
    s = Shape()
    s.box(0.95, 0.95, 0.95, (0, 0, 0.3), colour, 0.1, bottom=True)
    for _ in both_faces(s):
        with s.facing(0, 0.475, 0.775):
            s.prism([(-0.37, -0.37), (0.37, -0.37), (0.37, 0.37), (-0.37, 0.37)], 0.03, colour=GOLD)
        for n, stroke in enumerate(LETTERS[sign].split()):
            points = [((int(p[0]) - 2) * 0.11, (int(p[1]) - 3) * 0.085) for p in stroke.split("-")]
            for (x0, y0), (x1, y1) in zip(points, points[1:]):
                length = math.hypot(x1 - x0, y1 - y0)
                ux, uy = (x1 - x0) / length, (y1 - y0) / length
                w = 0.055
                x0, y0, x1, y1 = x0 - ux * w, y0 - uy * w, x1 + ux * w, y1 + uy * w
                s.plate([(x0 + uy * w, y0 - ux * w), (x1 + uy * w, y1 - ux * w), (x1 - uy * w, y1 + ux * w),
                         (x0 - uy * w, y0 + ux * w)], (0, 0.52, 0.775), "ink")
    return s


MODELS = {
    "Coin": coin,
    "BigCoin": big_coin,
    "Magnet": magnet,
    "Shield": shield,
    "DoubleCoin": double_coin,
    "Energy": energy,
    "Medal": medal,
    "Star": star_piece,
    "IceCream": ice_cream,
    "Pineapple": pineapple,
    "Wings": wings,
    "Chest": chest,
    "Gift": gift,
    "GiftBox": gift_box,
    "Burger": burger,
    "Biscuits": biscuits,
    "Treasure": treasure,
    "Cloud": cloud,
}
for i, sign in enumerate("HEROACDFILNPSTBGJKMQUVWXYZ"):  # the order gives each its colour
    MODELS["Letter" + sign] = lambda sign=sign, i=i: letter(sign, ("sea", "purple", "grass", "pink")[i % 4])
LIGHT = {name: {"ground": False, "strength": 0.0, "glows": True} for name in MODELS}
