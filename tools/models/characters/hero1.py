"""The first hero: a boy with a crest of orange hair, a long yellow scarf and a compass star on his jacket."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "FFC79A"
HAIR = "FF7A2E"

head, ears = skull(SKIN)
looks = face(head, "2BB7C9", "C4501C", SKIN)

# Hair: a cap that leaves the face free, and tufts swept back.
cap = ball(0.302, 0.292, 0.292, 18, 10).move(*(HEAD + Vector((0, 0.012, 0.012))))
cap.cut(lambda c, n: c.y < -0.03 and c.z < 1.235 or c.z < 0.98 or (c.y < 0.04 and c.z < 1.13)).paint(HAIR)


def tuft(start, middle, end, width, thick):
    a, b, c = Vector(start), Vector(middle), Vector(end)
    path = []
    for i in range(5):
        s = i / 4
        point = a.lerp(b, s).lerp(b.lerp(c, s), s)
        grow = (0.75, 1, 0.86, 0.5, 0)[i]
        path.append((point, (width * grow, thick * grow)))
    return tube(path, 6).paint(lambda v: mix(HAIR, "yellow", (v.z - 1.30) * 1.6))


crest = [tuft((0, -0.16, 1.28), (0, -0.20, 1.46), (0, 0.05, 1.50), 0.085, 0.060),
         tuft((0, -0.03, 1.32), (0, 0.02, 1.50), (0, 0.26, 1.47), 0.095, 0.065),
         tuft((0, 0.12, 1.29), (0, 0.24, 1.42), (0, 0.40, 1.33), 0.095, 0.060)]
sides = join(tuft((0.10, -0.14, 1.27), (0.16, -0.16, 1.40), (0.18, 0.06, 1.42), 0.075, 0.050),
             tuft((0.13, 0.02, 1.28), (0.22, 0.10, 1.39), (0.25, 0.28, 1.36), 0.080, 0.050),
             tuft((0.13, 0.16, 1.20), (0.20, 0.28, 1.26), (0.22, 0.40, 1.17), 0.080, 0.050),
             tuft((0.24, -0.06, 1.20), (0.28, -0.12, 1.12), (0.285, -0.10, 1.02), 0.030, 0.045)).both()
nape = [tuft((0, 0.20, 1.15), (0, 0.33, 1.14), (0, 0.38, 1.03), 0.090, 0.050),
        tuft((0.12, 0.20, 1.05), (0.15, 0.28, 1.02), (0.16, 0.31, 0.93), 0.070, 0.040).both()]
hair = join(cap.weigh("head"), join(crest, sides, nape).weigh(
    lambda v: bands(v.z + v.y * 0.4, ["head", "hair"], [1.38], 0.10)))

# Jacket with a white hem and collar, a star on the back; a belt pouch.
jacket = torso([(0.47, 0.120, 0.100, 0), (0.455, 0.165, 0.135, 0), (0.50, 0.160, 0.130, 0), (0.58, 0.145, 0.118, 0),
                (0.68, 0.160, 0.122, 0), (0.76, 0.150, 0.112, 0), (0.815, 0.095, 0.085, 0), (0.84, 0.06, 0.06, 0)])
jacket.paint("blue").paint("white", lambda c, n: c.z < 0.50)
star = []
for i in range(16):
    radius = (0.082, 0.026, 0.050, 0.026)[i % 4]
    angle = math.pi / 2 + 2 * math.pi * i / 16
    star.append((radius * math.cos(angle), 0.645 + radius * math.sin(angle)))
badge = pasted(star, jacket, 0.006, (0, -1, 0)).paint("yellow")
zip_ = pasted([(-0.010, 0.505), (0.010, 0.505), (0.010, 0.76), (-0.010, 0.76)], jacket, 0.005).paint("white")
pouch = box(0.05, 0.10, 0.09, 0.015).move(0.178, 0.02, 0.50).paint("brown")
body = join(jacket.weigh(trunk), join(badge, zip_).weigh(trunk), pouch.weigh("hips"))

# Scarf: a thick ring and two tails.
ring = tube([((0.135 * math.cos(a), 0.120 * math.sin(a), 0.822 - 0.022 * math.sin(a)), 0.044)
             for a in [2 * math.pi * i / 12 for i in range(13)]], 6, side=(0, 0, 1), ends=(False, False))
ring.paint("yellow").weigh("chest")


def tail(x, lean, length):
    path = [((x, 0.125, 0.83), (0.030, 0.020)), ((x + lean * 0.3, 0.165, 0.78), (0.046, 0.016)),
            ((x + lean * 0.6, 0.175, 0.68), (0.052, 0.014)), ((x + lean * 0.8, 0.185, 0.60), (0.058, 0.014)),
            ((x + lean, 0.195, 0.83 - length), (0.064, 0.014))]
    part = tube(path, 6, square=0.5).paint("yellow").paint("white", lambda c, n: c.z < 0.86 - length)
    return part.weigh(lambda v: bands(-v.z, ["chest", "scarf1", "scarf2"], [-0.80, -0.67], 0.04))


scarf = join(ring, tail(0.035, 0.05, 0.36), tail(-0.035, -0.06, 0.30))

limbs = join(arm("blue", "white", "white"), leg("sand", SKIN, "white", "orange", "white")).both()

rig = armature("Rig", BONES)
build("Hero1", [join(head, ears).weigh("head"), looks, hair, body, scarf, limbs], rig, reach=0.22)
clips(rig)
export("Hero1")
