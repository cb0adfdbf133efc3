"""A scooter. Its rider's place is the origin; the wheels turn about their own upright axes."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
from lib import *

RED = "F2545B"
CREAM = "FFF8EC"
METAL = "C9D2E3"

seat = box(0.24, 0.46, 0.09, 0.04, 2).move(0, 0.16, -0.045).paint("ink")
tail = (
    ball(0.155, 0.330, 0.190, 14, 9)
    .shape(lambda v: Vector((v.x, v.y, v.z * (0.6 if v.z > 0 else 1))))
    .move(0, 0.22, -0.200)
    .paint(RED)
)
floor = box(0.26, 0.50, 0.06, 0.025).move(0, -0.20, -0.360).paint(CREAM)
shield = (
    box(0.36, 0.07, 0.52, 0.035, 2)
    .shape(lambda v: Vector((v.x * (1 - 0.35 * max(0, v.z)), v.y, v.z)))
    .turn(x=-16)
    .move(0, -0.46, -0.080)
    .paint(RED)
)
stripe = box(0.10, 0.075, 0.50, 0.02).turn(x=-16).move(0, -0.468, -0.080).paint(CREAM)
stem = tube([((0, -0.50, 0.10), 0.030), ((0, -0.43, 0.330), 0.026)], 8).paint(METAL)
bar = tube([((0, -0.43, 0.330), 0.024), ((0.26, -0.36, 0.345), 0.022)], 8).paint(METAL).both()
grip = tube([((0.20, -0.377, 0.342), 0.030), ((0.31, -0.346, 0.348), 0.030)], 8).paint("ink").both()
lamp = join(
    ball(0.080, 0.060, 0.075, 12, 8).move(0, -0.500, 0.300).paint(RED),
    ball(0.058, 0.030, 0.055, 12, 6).move(0, -0.545, 0.300).paint("FFF3B8", glow=True),
)
fork = tube([((0.075, -0.50, -0.20), 0.022), ((0.075, -0.56, -0.37), 0.020)], 6).paint(METAL).both()
guard = ball(0.085, 0.190, 0.060, 12, 7).move(0, -0.56, -0.180).paint(CREAM)
back = ball(0.050, 0.020, 0.030, 8, 5).move(0, 0.545, -0.190).paint("FF8A3D", glow=True)

build("Moto", [seat, tail, floor, shield, stripe, stem, bar, grip, lamp, fork, guard, back], reach=0.2, light=0.7)
for name, y in (("WheelFront", -0.56), ("WheelBack", 0.34)):
    tyre = cylinder(0.170, 0.090, 16, 0.025).move(0, 0, -0.045).paint("ink")
    hub = cylinder(0.095, 0.100, 6).move(0, 0, -0.050).paint(METAL)
    wheel = build(name, [tyre, hub], reach=0.05, light=0.4)
    wheel.location = (0, y, -0.380)
    wheel.rotation_euler = (0, -math.pi / 2, 0)
export("Moto")
