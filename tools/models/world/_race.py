"""What racers find in their boxes and use on each other. What flies has its nose at -y."""
import math

from _parts import Shape, circle, dark, glowing, light, star

PEEL = "FFD93B"


def missile():
    s = Shape()
    with s.placed(0, 0.6, 0, rx=90):
        s.lathe([(0.2, 0), (0.27, 0.12), (0.3, 0.4), (0.3, 0.85)], 12, colour="white", bottom=True)
        s.lathe([(0.32, 0.85), (0.3, 1.0), (0.2, 1.25), (0, 1.42)], 12, colour="red", top=False)
        s.tube(0.315, 0.1, 12, (0, 0, 0.5), "yellow")
        for i in range(4):
            with s.placed(rz=90 * i + 45):
                s.box(0.5, 0.07, 0.34, (0.3, 0, 0.02), "red", 0.03, bottom=True, taper=0.6)
    for x in (-1, 1):
        s.ball(0.09, (0.17 * x, -0.42, 0.2), "ink", 8, 4)
    return s


def peel():
    """Four strips that hang from their stalk."""
    s = Shape()
    s.hose([(0, 0, 0.5), (0.03, 0, 0.66), (0.1, 0, 0.8)], 0.1, 7, PEEL, 0.06)
    s.ball(0.07, (0.11, 0, 0.82), "8A5A2B", 6, 4)
    s.ball(0.17, (0, 0, 0.47), PEEL, 9, 5)
    for i in range(4):
        a = math.pi * (i / 2 + 0.25)
        strip = [(r * math.cos(a), r * math.sin(a), z) for r, z in ((0.08, 0.5), (0.4, 0.42), (0.72, 0.16), (1.0, 0.08))]
        s.hose(strip, 0.17, 7, light(PEEL, 0.2) if i % 2 else PEEL, 0.05)
    return s


def saucer():
    s = Shape()
    s.lathe([(0.25, 0), (0.75, 0.1), (1.15, 0.3), (1.1, 0.38), (0.55, 0.52)], 18, colour="8C7BE8", bottom=True)
    s.ball(0.52, (0, 0, 0.46), glowing("A5F0FF"), 12, 5, dome=True)
    s.ball(0.2, (0, 0, 0.62), "leaf", 8, 5)
    for i, (x, y) in enumerate(circle(0.93, 8)):
        s.ball(0.1, (x, y, 0.4), glowing("yellow" if i % 2 else "orange"), 7, 4)
    s.tube(0.3, 0.08, 12, (0, 0, -0.06), glowing("FFF3B0"), bottom=True)
    return s


def box():
    """Nobody knows what is in it."""
    s = Shape()
    s.box(1.3, 1.3, 1.3, (0, 0, 0.35), "8C7BE8", 0.14, bottom=True, top_colour=light("8C7BE8"))
    for turn in range(4):
        with s.placed(0, 0, 1.0, rz=90 * turn):
            s.plate(star(0.5), (0, 0.66, 0), "yellow")
            s.plate(star(0.27), (0, 0.67, 0), dark("yellow"))
    return s


MODELS = {"Missile": missile, "Peel": peel, "Saucer": saucer, "Box": box}
LIGHT = {name: {"ground": False, "strength": 0.3} for name in ("Missile", "Saucer", "Box")}
