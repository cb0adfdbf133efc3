"""What heroes find on the road and hold in their hand, and what flies out of it. The hand is at the origin, ahead is -y."""
import math

from _parts import Shape, circle, dark, glowing, light

WOOD, BAMBOO, STEEL = "B9773F", "9CCB4E", "AFC3DD"


def slingshot():
    s = Shape()
    s.hose([(0, 0, -0.14), (0, 0, 0.02), (0, 0, 0.1)], 0.045, 7, WOOD)
    for x in (-1, 1):
        s.hose([(0, 0, 0.07), (0.09 * x, 0, 0.14), (0.15 * x, 0, 0.25), (0.16 * x, 0, 0.4)], 0.04, 7, light(WOOD, 0.15), 0.034)
        s.tube(0.046, 0.05, 8, (0.16 * x, 0, 0.32), "red", smooth=False, bottom=True)
        s.hose([(0.16 * x, 0, 0.35), (0.08 * x, 0.12, 0.33), (0.03 * x, 0.2, 0.32)], 0.014, 5, "red")
    s.ball(0.05, (0, 0.21, 0.32), "7A4A2C", 7, 4, 0.8)
    return s


def water_gun():
    s = Shape()
    with s.placed(0, 0.16, 0.12, rx=90):
        s.lathe([(0.05, -0.02), (0.085, 0), (0.085, 0.2), (0.094, 0.215), (0.085, 0.23), (0.085, 0.42), (0.094, 0.435),
                 (0.085, 0.45), (0.08, 0.55), (0.045, 0.57), (0.045, 0.65), (0.03, 0.65)], 9, colour=BAMBOO, bottom=True)
        s.tube(0.052, 0.05, 9, (0, 0, 0.6), "sky", bottom=True)
    s.hose([(0, 0, -0.13), (0, 0.01, 0), (0, 0.02, 0.08)], 0.045, 7, dark(BAMBOO, 0.25))
    s.ball(0.1, (0, 0.02, 0.25), glowing("7FD8FF"), 9, 5)
    s.tube(0.035, 0.03, 8, (0, 0.02, 0.34), "yellow", smooth=False)
    return s


def disc():
    s = Shape()
    with s.placed(0, -0.16, 0.03):
        s.lathe([(0.19, 0), (0.235, 0.02), (0.22, 0.055), (0.13, 0.065), (0.12, 0.05), (0, 0.055)], 14, colour=STEEL, bottom=True)
        for i in range(6):
            a = math.pi * i / 3
            s.ball(0.028, (0.175 * math.cos(a), 0.175 * math.sin(a), 0.065), "yellow", 6, 3)
    return s


def pebble():
    s = Shape()
    s.ball(0.1, (0, 0, 0), "D9DEE8", 7, 4, rough=0.15)
    return s


def drop():
    s = Shape()
    with s.placed(rx=-90):
        s.lathe([(0, -0.13), (0.09, -0.08), (0.11, 0), (0.07, 0.12), (0, 0.26)], 9, colour=glowing("6FCBFF"), top=False)
    return s


def flying_disc():
    s = Shape()
    s.lathe([(0.2, -0.03), (0.27, 0), (0.24, 0.04), (0, 0.05)], 14, colour=STEEL, bottom=True)
    for x, y in circle(0.17, 4):
        s.ball(0.04, (x, y, 0.04), "yellow", 6, 3)
    return s


MODELS = {
    "Slingshot": slingshot, "WaterGun": water_gun, "Disc": disc, "Pebble": pebble, "Drop": drop, "FlyingDisc": flying_disc
}
LIGHT = {name: {"ground": False, "strength": 0.3} for name in MODELS}
