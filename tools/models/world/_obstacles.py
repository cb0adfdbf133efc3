"""What stands, rolls and swings in the lanes.

Red and white: don't touch. Yellow with navy stripes: jump over or slide under. Blue and green: friendly, run on top.
"""
import math
import random

from _parts import Shape, arrow, circle, dark, glowing, lamplit, light, mix, scaled, star


def wheel(s, x, y, r=0.45, w=0.3, colour="ink"):
    with s.placed(x, y, r, ry=90 if x > 0 else -90):
        s.tube(r, w, 10, (0, 0, -w * 0.7), colour, smooth=False)
        s.tube(r * 0.5, 0.03, 6, (0, 0, w * 0.3), "edge", smooth=False)


def eyes(s, y, z, gap=0.6, r=0.2, angry=True, colour="white"):
    """A pair of eyes on a face that looks to +y."""
    for side in (-1, 1):
        outline = scaled(circle(r, 8, 0.5), 1, side * gap / 2)
        if angry:
            outline = [(x, min(yy, r * 0.35 + (x - side * gap / 2) * side * 0.6)) for x, yy in outline]
        s.plate(outline, (0, y, z), colour)
        s.plate(scaled(circle(r * 0.45, 6), 1, side * gap / 2 * 0.9, -r * 0.15), (0, y + 0.02, z), "ink")


# Jump and slide ---------------------------------------------------------------------------------------------


NAVY = "24306E"


def hazard(s, width, height, at, wide=0.24, count=2):
    """Slanted navy stripes at both ends of a board that looks to +y."""
    x, y, z = at
    lean = height * 0.45
    for side in (-1, 1):
        for k in range(count):
            left = x + side * (width / 2 - 0.02) - (wide + lean if side > 0 else 0) - side * k * 2 * wide
            s.plate([(-(left - x) - wide, 0), (-(left - x), 0), (-(left - x) - lean, height),
                     (-(left - x) - wide - lean, height)], (x, y, z), NAVY)


def barrier_low():
    """Yellow with navy stripes, its arrows point up: jump."""
    s = Shape()
    for x in (-1, 1):
        s.box(0.36, 0.94, 0.2, (x, 0, 0), NAVY, 0.06)
        s.box(0.24, 0.24, 0.7, (x, 0, 0), NAVY)
    s.box(2.6, 0.34, 0.64, (0, 0, 0.26), "yellow", 0.09, bottom=True, top_colour=light("yellow", 0.45))
    hazard(s, 2.42, 0.46, (0, 0.18, 0.33))
    for x in (-0.27, 0.27):
        s.plate(arrow(0.24, 0.2), (x, 0.18, 0.58), "white")
    for x in (-1, 1):
        s.ball(0.12, (x, 0, 0.98), glowing("F2545B"), 7, 4)
    return s


def barrier_log(main="brown"):
    """The low barrier of the jungle: a fallen trunk with a painted band."""
    s = Shape()
    with s.placed(-1.3, 0, 0.45, ry=90):
        rings = [(0.4, 0), (0.43, 0.45), (0.4, 0.46), (0.4, 0.72), (0.4, 0.73), (0.4, 1.87), (0.4, 1.88), (0.4, 2.14),
                 (0.43, 2.15), (0.41, 2.6)]
        s.loft([[(x, y, z) for x, y in circle(r, 10, 0.5)] for r, z in rings],
               [main, main, NAVY, NAVY, "yellow", NAVY, NAVY, main, main],
               True,
               bottom=True,
               top_colour="sand")
        s.face([(x, y, 2.61) for x, y in circle(0.22, 8)], mix("brown", "sand", 0.5))
    for x in (-0.27, 0.27):
        with s.facing(x, 0.37, 0.5):
            s.prism(arrow(0.24, 0.18), 0.07, colour="white")
    for x, r in ((-0.98, 0.28), (0.96, 0.3)):
        s.ball(r, (x, 0.1, 0.05), "leaf", 7, 2, 0.9, dome=True, rough=0.15, seed=int(x + 5))
    s.ball(0.26, (-0.95, 0, 0.82), "grass", 7, 2, 0.45, dome=True)
    return s


def bar_high(post=NAVY, wood=False):
    """Its arrows point down: slide."""
    s = Shape()
    for x in (-1.07, 1.07):
        s.box(0.46, 0.7, 0.18, (x, 0, 0), dark(post, 0.2), 0.06)
        s.tube(0.13, 4.2, 6, (x, 0, 0), post)
        s.ball(0.2, (x, 0, 4.3), "leaf" if wood else glowing("F2545B"), 6, 4)
    s.box(2.44, 0.34, 1.3, (0, 0, 1.25), "yellow", 0.1, bottom=True, top_colour=light("yellow", 0.3))
    for z in (1.36, 2.22):
        s.board(2.3, 0.2, (0, 0.18, z), NAVY)
    for x in (-0.62, 0, 0.62):
        s.plate([(a, -b) for a, b in reversed(arrow(0.3, 0.24))], (x, 0.19, 1.92), NAVY if x else "white")
    s.box(2.3, 0.12, 0.12, (0, 0, 4.0), post, bottom=True)
    for i in range(5):
        x = -0.88 + 0.44 * i
        s.leaf([(x - 0.2, 0.03, 4.0), (x, 0.03, 3.5), (x + 0.2, 0.03, 4.0)],
               ("yellow", "white", "sea", "white", "yellow")[i])
    s.box(2.3, 0.1, 0.1, (0, 0, 2.95), "yellow", bottom=True)
    return s


# Don't touch ------------------------------------------------------------------------------------------------


def fence_striped():
    s = Shape()
    for z in (0.4, 1.05):
        s.box(2.5, 0.1, 0.16, (0, -0.08, z), "white", bottom=True)
    for i in range(6):
        x = -1.075 + 0.43 * i
        a, b = ("red", "white") if i % 2 else ("white", "red")
        w, t = 0.15, 0.07
        rings = [[(x + w * k, t * m, z) for k, m in ((1, -1), (1, 1), (-1, 1), (-1, -1))]
                 for z in (0, 0.5, 1.0, 1.4)]
        rings.append([(x + 0.01 * k, t * m, 1.65) for k, m in ((1, -1), (1, 1), (-1, 1), (-1, -1))])
        s.loft(rings, [a, b, a, b])
    return s


def killer_block():
    s = Shape()
    s.box(2.1, 2.1, 2.1, (0, 0, 0.05), "red", 0.22, bottom=True, top_colour=light("red", 0.2))
    s.box(2.16, 2.16, 0.3, (0, 0, 0.3), "white")
    for side in range(4):
        with s.placed(rz=90 * side):
            for x, z in ((-0.66, 0.95), (0.66, 0.95), (0, 1.75)) if side else ((-0.78, 1.85), (0.78, 1.85)):
                with s.placed(x, 1.01, z, rx=-90):
                    s.tube(0.2, 0.28, 5, (0, 0, 0), "white", 0.0, smooth=False)
    for x in (-0.5, 0.5):
        for y in (-0.5, 0.5):
            s.tube(0.22, 0.5, 5, (x, y, 2.1), "white", 0.0, smooth=False)
    eyes(s, 1.07, 1.35, 0.84, 0.3)
    s.plate([(-0.45, -0.14), (0.45, -0.14), (0.28, 0.08), (-0.28, 0.08)], (0, 1.07, 0.86), "ink")
    for x in (-0.2, 0.0, 0.2):
        s.plate([(x - 0.08, 0.08), (x, -0.04), (x + 0.08, 0.08)], (0, 1.09, 0.86), "white")
    return s


def poison():
    s = Shape()
    blob = [(x * (1 + 0.12 * ((i * 7) % 5 - 2) / 2), y * (1 + 0.1 * ((i * 5) % 4 - 1.5)))
            for i, (x, y) in enumerate(circle(1.18, 14, 0, 0.98))]
    s.prism(blob, 0.07, colour="night", side_colour="night")
    s.prism(scaled(blob, 0.84),
            0.1,
            colour="purple",
            top_colour=mix("purple", "pink", 0.55),
            side_colour="purple")
    s.patch(scaled(blob, 0.45, 0.1, 0.1), (0, 0, 0.12), mix("purple", "pink", 0.8))
    for x, y, r in ((0.4, 0.3, 0.24), (-0.45, 0.1, 0.18), (0.1, -0.5, 0.2), (-0.3, -0.55, 0.1)):
        s.ball(r, (x, y, 0.1), "pink", 7, 2, 1.0, dome=True)
    s.tube(0.05, 1.0, 5, (0.85, -0.75, 0), "white")
    with s.facing(0.85, -0.72, 1.15):
        s.prism([(-0.42, -0.3), (0.42, -0.3), (0, 0.46)], 0.06, colour="red", bottom=True)
        s.prism([(-0.26, -0.2), (0.26, -0.2), (0, 0.28)], 0.08, colour="white")
        s.prism([(-0.05, -0.16), (0.05, -0.16), (0.06, 0.12), (-0.06, 0.12)], 0.1, colour="red")
    return s


def buoy():
    s = Shape()
    s.lathe([(0.55, -0.2), (0.95, 0.0), (1.0, 0.25), (0.75, 0.42)], 12, colour="white", top_colour="red")
    for i in range(0, 12, 4):
        with s.placed(rz=30 * i):
            s.loft([[(1.02 * c, 1.02 * a, z) for a, c in ((-0.27, 0.97), (0.27, 0.97))] for z in (0.0, 0.25)],
                   "red",
                   closed=False,
                   top=False)
    rings = [[(x, y, z) for x, y in circle(r, 8)]
             for r, z in ((0.62, 0.4), (0.53, 0.85), (0.43, 1.3), (0.34, 1.75), (0.25, 2.1))]
    s.loft(rings, ["red", "white", "red", "white"], True, top_colour="ink")
    s.ball(0.24, (0, 0, 2.28), "yellow", 8, 4)
    return s


def hammer():
    """A frame over the lane; the hammer is a node of its own, its pivot in the frame's top beam."""
    s = Shape()
    for x in (-1.18, 1.18):
        for y, lean in ((0.75, 9), (-0.75, -9)):
            with s.placed(x, y, 0, rx=lean):
                s.box(0.16, 0.18, 4.75, colour="ink", taper=0.9)
        s.box(0.2, 0.5, 0.3, (x, 0, 4.45), "yellow", 0.05, bottom=True)
    s.box(2.6, 0.22, 0.22, (0, 0, 4.5), "yellow", bottom=True)
    arm = s.child("HammerArm", (0, 0, 4.6))
    arm.box(0.5, 0.4, 0.4, (0, 0, -0.2), "yellow", 0.08, bottom=True)
    arm.tube(0.1, 2.9, 6, (0, 0, -3.0), "white")
    with arm.placed(0, 0, -3.3):
        rings = [[(x, a, b) for a, b in circle(r, 10, 0.5)]
                 for x, r in ((-1.0, 0.5), (-0.9, 0.62), (-0.5, 0.62), (-0.499, 0.54), (-0.17, 0.54),
                              (0.17, 0.54), (0.499, 0.54), (0.5, 0.62), (0.9, 0.62), (1.0, 0.5))]
        arm.loft(rings, ["red", "red", "red", "white", "red", "white", "red", "red", "red"], bottom=True)
    return s


def roller(log=False):
    """Rolls about its own axis: the node's pivot lies in the middle of the barrel."""
    r = 0.75
    s = Shape((0, 0, r))
    profile = [(-1.25, 0.8), (-0.95, 0.93), (-0.75, 0.96), (-0.3, 1.0), (0.3, 1.0), (0.75, 0.96),
               (0.95, 0.93), (1.25, 0.8)]
    bands = ["white", "red", "white", "red", "white", "red", "white"]
    if log:
        profile = [(-1.25, 0.96), (-0.85, 1.0), (-0.5, 0.96), (0.5, 0.96), (0.85, 1.0), (1.25, 0.96)]
        bands = ["brown", "red", dark("brown", 0.15), "red", "brown"]
    s.loft([[(x, r * k * a, r * k * b) for a, b in circle(1, 12)] for x, k in profile],
           bands,
           True,
           bottom=True,
           top_colour="sand" if log else "ink")
    for side in (-1, 1):
        with s.placed(side * 1.26, ry=90 * side):
            s.patch(circle(0.5 if log else 0.35, 8), colour="sand" if log else "yellow")
    for i in range(3):
        with s.placed(rx=120 * i + 20):
            if log:
                s.tube(0.14, 0.25, 5, (-0.3 + 0.3 * i, 0, 0.66), "brown", 0.1, top_colour="sand")
            else:
                s.box(0.9, 0.16, 0.06, (0, 0, 0.735), "ink")
    return s


def thrower():
    """A stout robot; the arm that throws is a node with its pivot in the shoulder."""
    s = Shape()
    for x in (-0.42, 0.42):
        s.box(0.5, 0.8, 0.3, (x, 0.05, 0), "ink", taper=0.85)
        s.box(0.26, 0.3, 0.4, (x, 0, 0.25), "road")
    s.box(1.5, 1.0, 0.95, (0, 0, 0.6), "red", 0.18, bottom=True)
    s.box(1.53, 1.03, 0.2, (0, 0, 0.82), "white")
    s.tube(0.3, 0.1, 8, (0, 0, 1.54), "ink")
    s.box(1.25, 0.95, 0.72, (0, 0, 1.62), "white", 0.2, bottom=True, top_colour="red")
    with s.facing(0, 0.46, 1.96):
        s.prism([(-0.5, -0.2), (0.5, -0.2), (0.5, 0.2), (-0.5, 0.2)], 0.06, colour="ink")
    for x in (-1, 1):
        s.plate(scaled(circle(0.12, 7), 1, 0.25 * x), (0, 0.54, 1.96), "yellow")
    s.tube(0.03, 0.35, 5, (0.3, 0, 2.33), "ink")
    s.ball(0.1, (0.3, 0, 2.72), "red", 6, 3)
    with s.placed(-0.9, 0, 1.3):
        s.ball(0.24, colour="ink", n=6, rings=3)
        s.box(0.24, 0.3, 0.6, (0, 0.05, -0.65), "white", bottom=True)
    arm = s.child("ThrowerArm", (0.9, 0, 1.35))
    arm.ball(0.26, colour="ink", n=6, rings=3)
    with arm.placed(0.05, 0, 0, rx=-35):
        arm.box(0.26, 0.3, 0.7, (0, 0, 0.1), "white")
        arm.lathe([(0.16, 0.75), (0.42, 1.0), (0.46, 1.15), (0.3, 1.02)], 8, colour="red", top_colour="ink")
        arm.ball(0.3, (0, 0, 1.22), "ink", 7, 4)
    return s


def gate():
    """Two wings that swing open, each a node with its pivot in the hinge."""
    s = Shape()
    half = 4.6
    for x in (-half, half):
        s.box(0.7, 0.9, 0.3, (x, 0, 0), "ink", 0.08)
        s.box(0.5, 0.6, 3.4, (x, 0, 0), "road", 0.08)
        s.box(0.7, 0.8, 0.3, (x, 0, 3.4), "ink", 0.08, bottom=True)
        s.ball(0.28, (x, 0, 3.9), "yellow", 7, 4)
    wing_width = half - 0.3
    for side, name in ((1, "WingLeft"), (-1, "WingRight")):  # the runner's left is +x here
        wing = s.child(name, (side * (half - 0.25), 0, 0.2))
        n = max(2, round(wing_width / 1.05))
        for z, h in ((0.3, 0.3), (2.0, 0.3)):
            wing.stripes(wing_width, 0.2, h, (-side * wing_width / 2, 0, z), ("red", "white"), n * 2 - n // 3,
                         0.5 * side)
        for i in range(n):
            x = -side * (i + 0.5) * wing_width / n
            wing.tube(0.1, 2.7, 4, (x, 0, 0), "white", smooth=False, top=False)
            wing.tube(0.2, 0.4, 4, (x, 0, 2.7), "red", 0.0, smooth=False)
    return s


def rotating_arm():
    s = Shape()
    s.lathe([(0.75, 0), (0.7, 0.18), (0.42, 0.28), (0.36, 0.5)], 10, colour="ink", smooth=False)
    arm = s.child("TurningArm", (0, 0, 0.5))
    arm.lathe([(0.42, 0), (0.42, 0.36), (0.2, 0.62)], 10, colour="yellow")
    arm.ball(0.2, (0, 0, 0.72), "red", 7, 4)
    for side in (0, 180):
        with arm.placed(rz=side):
            arm.stripes(3.6, 0.3, 0.3, (2.1, 0, 0.03), ("white", "red"), 7, 0.6)
            arm.ball(0.34, (4.0, 0, 0.18), "red", 8, 4)
    return s


def falling_pillar():
    """Stands at the road's side and falls about its foot."""
    s = Shape()
    stone = mix("sand", "road", 0.35)
    s.box(1.5, 1.5, 0.35, colour=dark(stone, 0.15), bevel=0.1)
    rings = [[(x, y, z) for x, y in circle(r, 9)]
             for r, z in ((0.56, 0.35), (0.54, 1.6), (0.56, 1.61), (0.56, 2.4), (0.54, 2.41), (0.5, 4.2),
                          (0.53, 4.21), (0.53, 5.0), (0.5, 5.01), (0.48, 6.0))]
    s.loft(rings, [stone, stone, "red", stone, light(stone), stone, "red", stone, stone], True)
    s.box(1.4, 1.4, 0.4, (0, 0, 6.0), light(stone), 0.1, bottom=True)
    with s.facing(0, 0.57, 3.3):
        s.prism([(-0.07, -0.1), (0.07, -0.1), (0.12, 0.55), (-0.12, 0.55)], 0.06, colour="red")
        s.prism(scaled(circle(0.1, 6), 1, 0, -0.3), 0.06, colour="red")
    s.ball(0.4, (0.5, 0.5, 0.3), "leaf", 6, 2, 0.8, dome=True, rough=0.15)
    return s


# Run on top, friendly ---------------------------------------------------------------------------------------


def truck(body="sea", band="white", roof="grass"):
    """Its flat roof, 2.2 high and 8 long, is a second road."""
    s = Shape()
    s.box(2.2, 7.8, 0.35, (0, 0, 0.35), "ink", bottom=True)
    for y in (2.9, 1.7, -2.7):
        for x in (-0.95, 0.95):
            wheel(s, x, y)
    s.box(2.6, 5.7, 1.56, (0, 1.15, 0.64), body, 0.12, bottom=True, top_colour=roof)
    s.box(2.63, 5.5, 0.28, (0, 1.15, 1.1), band)
    s.box(2.6, 2.3, 1.75, (0, -2.85, 0.45), light(body, 0.25), 0.12, bottom=True, top_colour=roof)
    s.patch([(-1.2, -0.22), (1.2, -0.22), (1.2, 0.22), (-1.2, 0.22)], (0, -1.75, 2.21), light(roof, 0.5))
    for side in (-1, 1):
        with s.placed(side * 1.31, -3.1, 1.35, rz=-90 * side):
            s.board(1.2, 0.5, colour="night")
    with s.placed(rz=180):
        s.board(2.1, 0.6, (0, 4.01, 1.3), "night")
    for x in (-0.62, 0.62):
        s.board(1.08, 1.15, (x, 4.01, 0.82), light(body, 0.22))
        s.board(0.2, 0.2, (x * 1.72, 4.03, 0.68), "red")
    with s.facing(0, 4.0, 1.42):
        s.prism(circle(0.42, 10), 0.05, colour="white")
        s.prism(star(0.34), 0.08, colour="yellow")
    for y in (3.0, 1.4, -0.2, -3.0):
        s.patch(arrow(0.7, 0.42), (0, y, 2.215), "white")
    return s


def truck_ramp(colour="grass", rail="white", length=5.0):
    """Leads from the road to a truck's roof; its high end lies at -y."""
    s = Shape()
    h, a = 2.2, length / 2
    for x0, x1, lift, tint in ((-1.3, -1.12, 0.1, rail), (1.12, 1.3, 0.1, rail), (-1.12, 1.12, 0, colour)):
        s.loft([[(x, a, 0), (x, -a, 0), (x, -a, h), (x, a, 0.02)] if not lift else [(x, a, 0), (x, -a, 0),
                                                                                    (x, -a, h + 0.04),
                                                                                    (x, a, lift)]
                for x in (x1, x0)], [tint],
               bottom=True,
               top=True)
    for i in range(4):
        y = a - 0.75 - i * 1.2
        z = (a - y) / length * h
        with s.placed(0, y, z + 0.03, rx=-23.75):
            s.patch(arrow(0.62, 0.36), colour="white")
    return s


def face(s, y, z, angry=False):
    """What a vehicle shows the runner: eyes in its windscreen, lamps and a mouth."""
    s.plate([(-1.12, 0), (1.12, 0), (1.0, 1.08), (-1.0, 1.08)], (0, y, z), "night")
    for side in (-1, 1):
        white = [(x, min(v, 0.16 + 0.75 * x * side) if angry else v) for x, v in circle(0.4, 12, 0.5)]
        s.plate(scaled(white, 1, 0.5 * side), (0, y + 0.02, z + 0.53), glowing("white"))
        s.plate(scaled(circle(0.21, 10), 1, 0.42 * side, -0.1), (0, y + 0.035, z + 0.53), "ink")
        s.plate(scaled(circle(0.07, 6), 1, 0.42 * side - 0.07, -0.02), (0, y + 0.05, z + 0.53), "white")
        with s.facing(side * 0.9, y - 0.04, z - 0.42):
            s.prism(circle(0.27, 10), 0.1, colour="white")
            s.prism(circle(0.19, 10), 0.13, colour=glowing("FFE98A"))
    if angry:
        s.plate([(-0.5, -0.16), (0.5, -0.16), (0.36, 0.14), (-0.36, 0.14)], (0, y + 0.01, z - 0.42), "ink")
        for x in (-0.24, 0, 0.24):
            s.plate([(x - 0.1, 0.14), (x, -0.02), (x + 0.1, 0.14)], (0, y + 0.03, z - 0.42), "white")
    else:
        smile = [(0.46 * math.cos(a), 0.3 * math.sin(a)) for a in (math.pi * (1 + i / 8) for i in range(9))]
        s.plate(smile, (0, y + 0.01, z - 0.3), "ink")


def bus(body="yellow", oncoming=False):
    """3 high with a flat roof."""
    s = Shape()
    s.box(2.3, 8.6, 0.3, (0, 0, 0.3), "ink", bottom=True)
    for y in (2.8, -2.8):
        for x in (-1.02, 1.02):
            wheel(s, x, y, 0.48)
    s.box(2.6,
          9.0,
          2.5, (0, 0, 0.5),
          body,
          0.2,
          bottom=True,
          top_colour=light("red", 0.15) if oncoming else "grass")
    for side in (-1, 1):
        with s.placed(side * 1.31, 0, 0, rz=-90 * side):
            s.board(8.6, 0.24, (0, 0, 1.12), "white")
            for i in range(5):
                s.board(1.35, 0.85, (-3.3 + 1.65 * i, 0.0, 1.6), lamplit("night" if i % 4 else dark("sky", 0.25)))
    face(s, 4.51, 1.5, oncoming)
    s.box(2.66, 0.24, 0.26, (0, 4.5, 0.42), "white", 0.05, bottom=True)
    s.board(1.5, 0.24, (0, 4.52, 2.66), glowing("white"))
    if oncoming:
        s.patch([(-0.45, -4.1), (0.45, -4.1), (0.45, 4.1), (-0.45, 4.1)], (0, 0, 3.015), "white")
    else:
        for y in (3.2, 1.1, -1.0, -3.1):
            s.patch(arrow(0.7, 0.42), (0, y, 3.015), "white")
    return s


def speed_pad():
    s = Shape()
    s.box(2.5, 3.4, 0.1, colour="blue", bevel=0.08, top_colour="sky")
    for i in range(3):
        s.patch(arrow(0.95, 0.5), (0, 1.05 - i * 1.05, 0.115), ("grass", light("grass", 0.5), "white")[i])
    for x in (-1.12, 1.12):
        s.box(0.16, 3.2, 0.16, (x, 0, 0.04), "sea", 0.04, top_colour="white")
    return s


def slow_pad():
    s = Shape()
    mud = dark("brown", 0.25)
    blob = [(x * (1 + 0.13 * ((i * 7) % 5 - 2) / 2), y * (1 + 0.1 * ((i * 5) % 4 - 1.5)))
            for i, (x, y) in enumerate(circle(1.18, 13, 0, 1.25))]
    s.prism(blob, 0.08, colour="brown", side_colour=mud, bevel=0.1)
    s.patch(scaled(blob, 0.72, 0.05, 0.05), (0, 0, 0.1), mud)
    s.patch(scaled(circle(0.3, 8, 0, 0.5), 1, -0.25, 0.55), (0, 0, 0.12), mix("brown", "sand", 0.35))
    for x, y, r in ((0.5, 0.4, 0.26), (-0.5, -0.2, 0.2), (0.2, -0.8, 0.22), (-0.2, 0.75, 0.14)):
        s.ball(r, (x, y, 0.08), mix("brown", "sand", 0.2), 7, 2, 0.8, dome=True)
    return s


def trampoline():
    s = Shape()
    for i in range(6):
        with s.placed(rz=60 * i + 30):
            s.tube(0.08, 0.42, 5, (1.0, 0, 0), "blue")
    s.lathe([(1.06, 0.34), (1.25, 0.36), (1.27, 0.5), (1.15, 0.6), (0.95, 0.55)],
            14,
            colour="sea",
            top_colour="blue")
    s.patch(circle(0.8, 14), (0, 0, 0.57), "sky")
    s.patch(star(0.62), (0, 0, 0.59), "white")
    s.loft([[(x, y, z) for x, y in circle(1.02, 14)] for z in (0.55, 0.4)], "blue", top=False)
    return s


def lift():
    s = Shape()
    s.box(2.6, 3.0, 0.3, (0, 0, 0.25), "sea", 0.1, bottom=True, top_colour="grass")
    s.patch(arrow(0.7, 0.6), (0, 0.1, 0.565), "white")
    for x in (-1.2, 1.2):
        s.box(0.14, 2.8, 0.12, (x, 0, 0.53), "white", 0.03)
        for y in (-1, 1):
            with s.placed(x * 0.75, y, 0):
                s.lathe([(0.14, 0.0), (0.24, 0.12), (0.24, 0.28)], 7, colour="yellow", top=False, bottom=True)
    return s


# Crates -----------------------------------------------------------------------------------------------------


def crate(wood="brown", band="sand", size=1.5, reward=False):
    s = Shape()
    h = size / 2
    s.box(size, size, size, colour=wood, top_colour=light(wood, 0.15), bottom=True)
    t = 0.16 * size / 1.5
    for x in (-1, 1):
        for y in (-1, 1):
            s.box(t, t, size + 0.06, (x * h, y * h, 0), band)
    for z in (0, size - t + 0.03):
        for a in (-1, 1):
            s.box(size + t * 0.9, t * 0.9, t, (0, a * h, z), band, bottom=True)
            s.box(t * 0.9, size + t * 0.9, t, (a * h, 0, z), band, bottom=True)
    for side in range(4):
        with s.placed(rz=90 * side):
            if reward:
                with s.facing(0, h, h):
                    s.prism(star(0.5), 0.1, colour="yellow", side_colour="E9A11C")
            else:
                s.plate([(-h + t, t), (-h + 2 * t, t), (h - t, size - t), (h - 2 * t, size - t)],
                        (0, h + 0.03, 0), band)
    return s


def reward_crate():
    s = crate("purple", "yellow", 1.5, True)
    s.box(0.3, 1.7, 0.06, (0, 0, 1.5), "red")
    for side in (-1, 1):
        with s.placed(side * 0.24, 0, 1.72, ry=25 * side):
            s.ball(0.26, colour="red", n=6, rings=4, squash=0.6)
    return s


# Others -----------------------------------------------------------------------------------------------------


def finish_arch():
    s = Shape()
    for x in (-5.2, 5.2):
        s.box(1.0, 1.2, 0.4, (x, 0, 0), "ink", 0.1)
        rings = [[(x + px, py, z) for px, py in circle(0.34, 8)] for z in (0.4, 1.4, 2.4, 3.4, 4.4, 5.4)]
        s.loft(rings, ["red", "white"] * 2 + ["red"], True)
    for row in range(2):
        for i in range(14):
            s.board(0.75, 0.6, (-4.875 + 0.75 * i, 0.22, 5.0 + 0.6 * row), ("ink", "white")[(i + row) % 2])
    s.box(10.7, 0.4, 1.3, (0, 0, 4.95), "yellow", bottom=True)
    with s.facing(0, 0.2, 5.65):
        s.prism(star(1.1), 0.2, colour="yellow", side_colour="E9A11C")
    return s


def splash():
    s = Shape()
    blob = [(x * (1 + 0.1 * ((i * 7) % 5 - 2) / 2), y * (1 + 0.08 * ((i * 5) % 4 - 1.5)))
            for i, (x, y) in enumerate(circle(1.2, 14, 0, 1.1))]
    s.prism(blob, 0.05, colour="sea", side_colour="blue")
    s.patch(scaled(blob, 0.8), (0, 0, 0.065), "sky")
    s.patch(scaled(circle(0.35, 8, 0, 0.5), 1, -0.3, 0.4), (0, 0, 0.08), "white")
    s.patch(scaled(circle(0.14, 6, 0, 0.6), 1, 0.35, 0.1), (0, 0, 0.08), "white")
    return s


def cart():
    """A mine cart that shuttles to and fro."""
    s = Shape()
    for y in (-0.7, 0.7):
        for x in (-0.8, 0.8):
            wheel(s, x, y, 0.32, 0.2)
    s.loft([[(x * k, y * k2, z) for x, y in ((1.0, -1.2), (1.0, 1.2), (-1.0, 1.2), (-1.0, -1.2))]
            for k, k2, z in ((0.9, 0.9, 0.4), (1.02, 1.02, 0.8), (1.08, 1.06, 1.15), (1.2, 1.15, 1.55))],
           ["red", "white", "red"],
           top=False,
           bottom=True)
    s.box(2.3, 2.65, 0.02, (0, 0, 1.42), "ink")
    for i, (x, y, r) in enumerate(
        ((0.5, 0.5, 0.5), (-0.5, 0.6, 0.45), (0, -0.3, 0.6), (-0.6, -0.6, 0.42), (0.6, -0.7, 0.42))):
        s.ball(r, (x, y, 1.45), ("road", mix("road", "ink", 0.3))[i % 2],
               6,
               2,
               0.8,
               smooth=False,
               dome=True,
               rough=0.15,
               seed=i)
    return s


def drone():
    """Flies along a curve at head height."""
    s = Shape()
    s.ball(0.6, (0, 0, 1.3), "red", 10, 6, 0.8)
    s.lathe([(0.66, 1.2), (0.72, 1.3), (0.66, 1.4)], 10, colour="white", top=False)
    with s.facing(0, 0.52, 1.42):
        s.prism(circle(0.26, 8), 0.12, colour="white", top_colour="white")
        s.prism(circle(0.13, 7), 0.15, colour="ink")
    for x in (-1, 1):
        s.hose([(x * 0.5, 0, 1.4), (x * 0.95, 0, 1.65)], 0.07, 5, "ink")
        s.tube(0.36, 0.05, 9, (x * 0.95, 0, 1.7), "white", bottom=True)
        s.tube(0.1, 0.14, 5, (x * 0.95, 0, 1.7), "red")
    return s


def ruin_block():
    """The truck of the jungle: a long stone, 2.2 high and 8 long, with a green top."""
    s = Shape()
    stone = "D8CBA2"
    for i, y in enumerate((2.67, 0, -2.67)):
        s.box(2.5, 2.62, 2.2, (0, y, 0), mix(stone, "grass", 0.08 * i), 0.12, top_colour="grass")
        for side in (0, 90, -90):
            with s.placed(0, y, 0.9, rz=side):
                if side or i == 0:
                    out = 1.27 if side else 1.33
                    s.plate(circle(0.42, 8), (0, out, 0.1), "sea")
                    s.plate(star(0.34, 0.5, 4), (0, out + 0.02, 0.1), "white")
        s.patch(arrow(0.7, 0.42), (0, y, 2.215), "white")
    return s


def tap_crate():
    """Knocked away by a tap: a target on every side."""
    s = crate("sea", "white")
    for side in range(4):
        with s.placed(rz=90 * side):
            for r, tint, y in ((0.5, "white", 0.8), (0.36, "red", 0.83), (0.2, "white", 0.86)):
                s.plate(circle(r, 10), (0, y, 0.75), tint)
    return s


def bend_pad():
    """Bends the road: a violet swirl on the ground."""
    s = Shape()
    s.lathe([(1.28, 0), (1.22, 0.1)], 14, colour="night", smooth=False, top_colour="purple")
    for k in range(4):
        with s.placed(rz=90 * k):
            inner = [(0.12, 0.0), (0.55, -0.1), (0.95, 0.2), (1.12, 0.62), (0.78, 0.42), (0.45, 0.26)]
            s.face([(x, y, 0.12) for x, y in inner], ("pink", "white")[k % 2])
    return s


def thief():
    """A small robot with a mask and a sack of coins."""
    s = Shape()
    for x in (-0.3, 0.3):
        s.box(0.36, 0.6, 0.25, (x, 0.05, 0), "ink", taper=0.85)
    s.lathe([(0.45, 0.2), (0.62, 0.5), (0.6, 0.95), (0.42, 1.15)], 9, colour="road")
    s.lathe([(0.4, 1.1), (0.58, 1.35), (0.56, 1.7), (0.25, 1.98), (0, 2.02)], 9, colour="white", top=False)
    s.lathe([(0.6, 1.42), (0.62, 1.5), (0.6, 1.68)], 9, colour="ink", top=False)
    for x in (-0.2, 0.2):
        s.plate(scaled(circle(0.12, 6), 1, x), (0, 0.62, 1.55), "yellow")
    s.ball(0.62, (-0.5, -0.55, 1.05), "brown", 8, 5, 1.05)
    s.tube(0.2, 0.25, 6, (-0.5, -0.55, 1.62), "brown", 0.3)
    with s.placed(-0.55, -0.5, 1.85, rx=70, rz=20):
        s.tube(0.28, 0.1, 8, colour="yellow", bottom=True, smooth=False)
    for x in (-0.7, 0.7):
        s.ball(0.17, (x, 0.1, 0.85), "ink", 6, 3)
    return s


def block_figure():
    """Toy blocks; every figure is a node that the obstacle shows by name."""
    s = Shape()
    s.box(2.5, 1.4, 0.1, colour="blue", top_colour="sky")

    def build(name, cells, colours):
        figure = s.child(name, (0, 0, 0.1))
        for i, (x, z) in enumerate(cells):
            figure.box(0.8, 0.8, 0.8, (x * 0.82, 0, z * 0.82), colours[i % len(colours)], bottom=z > 0)
            if (x, z + 1) not in cells:
                figure.tube(0.24,
                            0.12,
                            5, (x * 0.82, 0, z * 0.82 + 0.8),
                            light(colours[i % len(colours)], 0.3),
                            smooth=False)

    warm = ("yellow", NAVY)
    build("jimu1", [(-1, 0), (0, 0), (1, 0)], warm)
    build("jimu2", [(-1, 0), (0, 0), (1, 0), (0, 1)], warm)
    build("jimu3-01", [(-1, 0), (-1, 1), (-1, 2), (0, 2), (1, 2)], ("red", "white"))
    build("jimu3-02", [(1, 0), (1, 1), (1, 2), (0, 2), (-1, 2)], ("red", "white"))
    build("jimu4-01", [(-1, 0), (-1, 1), (-1, 2), (0, 2), (1, 2), (1, 1), (1, 0)], (NAVY, "yellow"))
    build("jimu4-02", [(-1, 0), (0, 0), (1, 0), (-1, 1), (0, 1), (1, 1)], ("red", "white"))
    return s


def portal(radius=1.6):
    """A violet ring to run into; its middle is a whirl of light, a node of its own that may turn about y."""
    s = Shape()
    z, n = radius + 0.25, 14
    s.box(2.8, 1.8, 0.3, colour="night", bevel=0.1, top_colour="purple")
    for i in range(n):
        a, b = 2 * math.pi * i / n, 2 * math.pi * (i + 1) / n
        s.loft([[((radius + m) * math.cos(c), y, z + (radius + m) * math.sin(c))
                 for m, y in ((-0.25, 0), (0, -0.4), (0.32, 0), (0, 0.4))]
                for c in (a, b)], ["yellow" if i % 2 else "purple"],
               top=False)
    for i in range(7):
        a = math.radians(-60 + 50 * i)
        s.ball(0.24, ((radius + 0.3) * math.cos(a), 0, z + (radius + 0.3) * math.sin(a)), "sky", 5, 3)
    swirl, rim, rows = s.child("PortalSwirl", (0, 0, z)), radius - 0.1, 7

    def spot(row, i):
        r, a = rim * (1 - row / rows), 2 * math.pi * i / 32 + 0.26 * row
        return (r * math.cos(a), -1.1 * (row / rows)**2, r * math.sin(a))

    tints = ("4E2FB0", "purple", "8A5CF0", "pink", "FFB3DC", "pink", "8A5CF0", "purple")
    for row in range(rows):
        for i in range(32):
            tint = mix(tints[i % 8], "FFF3B8", (row / rows)**2)
            corners = [spot(row, i + 1), spot(row, i), spot(row + 1, i), spot(row + 1, i + 1)]
            swirl.face(corners if row < rows - 1 else corners[:3], glowing(tint))
    return s


def portal_shaft(length=76.0, radius=10.0, sides=30):
    """To fall through: streaks of light, seen from within, and hoops that are passed; brighter below."""
    s = Shape()
    rnd = random.Random(5)
    tints = ("night", "purple", "4E46B8", "purple", "3B2F8F", "pink", "sky")
    corner = circle(radius, sides)
    for i in range(sides):
        a, b = corner[i], corner[(i + 1) % sides]
        z = length / 2
        while z > -length / 2:
            low = max(-length / 2, z - rnd.uniform(6, 20))
            deep = 0.5 - z / length
            tint = mix(rnd.choice(tints), "pink", 0.5 * deep * deep)
            s.face([(*a, z), (*b, z), (*b, low), (*a, low)], glowing(tint))
            if rnd.random() < 0.75:  # a thin ray before it
                k, m, thin = rnd.uniform(0.1, 0.7), 0.96, 0.16
                p, q = [tuple(m * (u + (v - u) * t) for u, v in zip(a, b)) for t in (k, k + thin)]
                s.face([(*p, z - 1), (*q, z - 1), (*q, low), (*p, low)],
                       glowing(rnd.choice(("white", "FFE277", "9FE8FF"))))
            z = low
    for k in range(8):
        z = length * (0.42 - k * 0.13)
        rim = [(0.94 * x, 0.94 * y) for x, y in corner]
        for i in range(sides):
            a, b = rim[i], rim[(i + 1) % sides]
            s.face([(*a, z), (*b, z), (*b, z - 0.9), (*a, z - 0.9)],
                   glowing(("FFE277", "white")[i % 2] if k == 7 else ("pink", "FFE277")[k % 2]))
    return s


def portal_pit(width=9.0, length=12.0, depth=2.6):
    """A hole in the road from its near rim, which is the origin: broken stones, and a night with a whirl of stars below."""
    s = Shape()
    rnd = random.Random(8)
    x, far = width / 2, -length
    for a, b in (((x, 0), (x, far)), ((x, far), (-x, far)), ((-x, far), (-x, 0))):
        n = round(math.dist(a, b) / 0.75)
        corner = [tuple(u + (v - u) * i / n for u, v in zip(a, b)) for i in range(n + 1)]
        for i, (p, q) in enumerate(zip(corner, corner[1:])):
            crust, stone = rnd.uniform(0.35, 0.75), light(("D9CDB8", "B9AFC4", "E8DCC4")[i % 3], 0.15)
            for top, low, colour in ((0, -crust, stone), (-crust, -1.3, dark("night", 0.6)), (-1.3, -depth, "purple")):
                s.face([(*p, low), (*q, low), (*q, top), (*p, top)], colour)
    # Arms of light wind around the middle.
    whirl, rows, n = s.child("PitWhirl", (0, 0, 0)), 7, 40

    def spot(row, i):
        k, a = 1 - row / rows, 2 * math.pi * i / n + 0.3 * row
        u, v = math.cos(a), math.sin(a)
        k /= max(abs(u), abs(v))**(1 - row / rows)
        return (x * k * u, far / 2 + length / 2 * k * v, -depth)

    for row in range(rows):
        for i in range(n):
            tint = mix(("night", "4E2FB0", "purple", "4E2FB0", "night")[i % 5], "FFB3DC", (row / rows)**2)
            corners = [spot(row, i), spot(row, i + 1), spot(row + 1, i + 1), spot(row + 1, i)]
            whirl.face(corners if row < rows - 1 else corners[:3], glowing(tint))
    return s


def pit_edge():
    """Before a pit, a lane wide: yellow with stripes and arrows up, low enough to see the hole behind it."""
    s = Shape()
    for x in (-1.2, 1.2):
        s.box(0.3, 0.6, 0.12, (x, 0, 0), NAVY, 0.04)
    s.box(2.84, 0.3, 0.5, (0, 0, 0.1), "yellow", 0.07, bottom=True, top_colour=light("yellow", 0.45))
    hazard(s, 2.66, 0.36, (0, 0.16, 0.17))
    for x in (-0.27, 0.27):
        s.plate(arrow(0.22, 0.16), (x, 0.16, 0.35), "white")
    for x in (-1.2, 1.2):
        s.ball(0.11, (x, 0, 0.66), glowing("F2545B"), 7, 4)
    return s


# Beside the lanes, between them, under them -----------------------------------------------------------------


def climbing_wall(length=26.0, height=4.6):
    """Seen from both sides; its grips and arrows lead up and along. Who runs in the lane beside it climbs it."""
    s = Shape()
    s.box(0.5, length, height, (0, 0, 0), "sea", 0.08, top_colour="white")
    s.box(0.62, length + 0.3, 0.35, (0, 0, height - 0.35), "white", 0.05, bottom=True)
    s.box(0.7, length + 0.3, 0.3, (0, 0, 0), NAVY, 0.05)
    for y in (-length / 2, length / 2):
        s.box(0.7, 0.5, height + 0.4, (0, y, 0), "yellow", 0.08, top_colour="white")
    colours = ("pink", "yellow", "white", "red", "grass")
    for side in (-1, 1):
        with s.placed(side * 0.26, 0, 0, rz=-90 * side):
            for i in range(4):
                x = (i - 1.5) * length / 4
                s.plate(scaled(arrow(0.8, 0.55), 1, x, 2.3), (0, 0.01, 0), "white")
        for i in range(34):
            y = (i / 33 - 0.5) * (length - 1.6)
            z = 0.75 + (i * 7 % 13) / 13 * (height - 1.7)
            s.ball(0.17 + 0.05 * (i % 3), (side * 0.27, y, z), colours[i % 5], 5, 3, 0.8, smooth=False)
    return s


def flower_divider(length=12.0):
    """A long flower box on the line between two lanes."""
    s = Shape()
    s.box(0.55, length, 0.55, (0, 0, 0), "white", 0.08, top_colour="brown")
    s.box(0.6, length + 0.05, 0.14, (0, 0, 0.2), "yellow", 0.0, bottom=True)
    rnd = random.Random(5)
    for i in range(22):
        y = (i / 21 - 0.5) * (length - 0.7)
        s.ball(0.27, (rnd.uniform(-0.06, 0.06), y, 0.6), ("leaf", "grass")[i % 2], 6, 3, 0.9, dome=True, rough=0.15, seed=i)
        if i % 2:
            s.ball(0.11, (rnd.uniform(-0.15, 0.15), y, 0.88), ("pink", "red", "white", "yellow")[i // 2 % 4], 5, 3)
    for y in (-length / 2, length / 2):
        s.ball(0.34, (0, y, 0.5), glowing("FFC93C"), 8, 5)
    return s


def balloon_bomb():
    """Three balloons with a bomb below them, its face towards the runner. The origin is the bomb's middle."""
    s = Shape()
    s.ball(0.62, (0, 0, 0), "ink", 10, 7)
    eyes(s, 0.6, 0.08, 0.46, 0.17)
    s.tube(0.17, 0.2, 6, (0, 0, 0.55), "edge")
    s.ball(0.13, (0, 0, 0.86), glowing("FF8A3C"), 6, 4)
    for x, y, z, colour in ((-0.62, 0, 2.3, "red"), (0.62, 0.05, 2.35, "yellow"), (0, -0.3, 2.85, "pink")):
        s.ball(0.52, (x, y, z), colour, 9, 6, 1.2)
        s.hose([(x, y, z - 0.6), (x * 0.3, y * 0.3, 1.3), (0, 0, 0.7)], 0.03, 3, "white")
    return s


def broken_boards(width=9.0, length=7.0):
    """The rims of a gap in the road; the origin is the middle of the near one."""
    s = Shape()
    rnd = random.Random(3)
    for y, way in ((0, -1), (-length, 1)):
        n = 12
        for i in range(n):
            x = (i + 0.5 - n / 2) * width / n
            d = rnd.uniform(0.15, 0.75)
            with s.placed(x, y + way * d / 2, -0.12, rx=rnd.uniform(2, 9) * way):
                s.box(width / n - 0.06, d + 0.5, 0.12, (0, 0, 0), mix("brown", "sand", rnd.uniform(0.1, 0.5)), bottom=True)
        s.stripes(width, 0.6, 0.07, (0, y - way * 0.75, 0), ("yellow", NAVY), 24, 0)
    for side in (-1, 1):
        for y in (0.5, -length - 0.5):
            s.tube(0.16, 2.1, 6, (side * (width / 2 + 0.2), y, 0), NAVY)
            s.ball(0.24, (side * (width / 2 + 0.2), y, 2.2), glowing("F2545B"), 7, 4)
    return s


def gangplank(length=8.4, width=2.7):
    """Over a gap, in one lane; the origin is above the near rim."""
    s = Shape()
    n = 9
    for i in range(n):
        y = 0.7 - (i + 0.5) * length / n
        s.box(width, length / n - 0.08, 0.12, (0, y, 0), ("sand", mix("sand", "brown", 0.35))[i % 2], 0.03, bottom=True)
    for x in (-1, 1):
        s.box(0.16, length, 0.16, (x * (width / 2 - 0.1), 0.7 - length / 2, 0.1), "grass", bottom=True)
    for i in range(3):
        s.patch(scaled(arrow(0.5, 0.36), 1, 0, 1 + i * 2.3), (0, 0, 0.135), "white")
    return s


MODELS = {
    "BarrierLow": barrier_low,
    "BarrierLog": barrier_log,
    "BarHigh": bar_high,
    "FenceStriped": fence_striped,
    "KillerBlock": killer_block,
    "Poison": poison,
    "Buoy": buoy,
    "Hammer": hammer,
    "Barrel": roller,
    "LogRoll": lambda: roller(True),
    "Thrower": thrower,
    "Gate": gate,
    "RotatingArm": rotating_arm,
    "FallingPillar": falling_pillar,
    "Truck": truck,
    "TruckBlue": lambda: truck("blue", "yellow", "sky"),
    "TruckRamp": truck_ramp,
    "Bus": lambda: bus("sky"),
    "BusOncoming": lambda: bus("red", True),
    "SpeedPad": speed_pad,
    "SlowPad": slow_pad,
    "Trampoline": trampoline,
    "Lift": lift,
    "Crate": crate,
    "RewardCrate": reward_crate,
    "FinishArch": finish_arch,
    "Splash": splash,
    "Cart": cart,
    "RuinBlock": ruin_block,
    "RuinRamp": lambda: truck_ramp("grass", "brown"),
    "BarHighJungle": lambda: bar_high("brown", True),
    "TapCrate": tap_crate,
    "BendPad": bend_pad,
    "Thief": thief,
    "BlockFigure": block_figure,
    "Portal": portal,
    "PortalShaft": portal_shaft,
    "PortalPit": portal_pit,
    "PitEdge": pit_edge,
    "Drone": drone,
    "ClimbingWall": climbing_wall,
    "FlowerDivider": flower_divider,
    "BalloonBomb": balloon_bomb,
    "BrokenBoards": broken_boards,
    "Gangplank": gangplank,
}
LIGHT = {"Portal": {"strength": 0.35}, "PortalShaft": {"ground": False, "strength": 0.0}, "PortalPit": {"ground": False, "strength": 0.0}}
