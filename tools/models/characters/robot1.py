"""The first hero's robot form: the same colours and flame, in plates, with purple light inside."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pose import *

LIGHT = colour("A968FF")
BRIGHT = colour("E3C8FF")
BONES = {
    "root": (None, (0, 0, 0)),
    "hips": ("root", (0, 0, 0.84)),
    "spine": ("hips", (0, 0, 0.94)),
    "chest": ("spine", (0, 0, 1.04)),
    "back": ("chest", (0, 0.30, 1.28)),
    "head": ("chest", (0, 0, 1.56)),
    "lids": ("head", (0, -0.22, 1.74)),
    "hair": ("head", (0, 0.02, 1.93)),
}
for side, s in (("L", 1), ("R", -1)):
    BONES.update(
        {
            "upperArm" + side: ("chest", (s * 0.46, 0, 1.40)),
            "lowerArm" + side: ("upperArm" + side, (s * 0.50, 0, 1.10)),
            "hand" + side: ("lowerArm" + side, (s * 0.52, -0.02, 0.76)),
            "upperLeg" + side: ("hips", (s * 0.19, 0, 0.80)),
            "lowerLeg" + side: ("upperLeg" + side, (s * 0.20, -0.02, 0.48)),
            "foot" + side: ("lowerLeg" + side, (s * 0.21, 0, 0.17)),
        }
    )


def plate(x, y, z, at, paint, bevel=0.03, top=1.0, bottom=1.0):
    """A bevelled block at a place, its top and bottom narrowed or widened."""

    def form(v):
        share = v.z / z + 0.5
        wide = bottom + (top - bottom) * share
        return Vector((v.x * wide, v.y * wide, v.z))

    return box(x, y, z, bevel).shape(form).move(*at).paint(paint)


def lamp(radius, at, forward=True, depth=0.03, sides=10):
    """A glowing disc in a white rim."""
    part = lathe(
        [
            (radius * 1.3, 0),
            (radius * 1.25, depth),
            (radius, depth),
            (radius * 0.9, depth * 0.6),
            (0, depth * 0.7),
        ],
        sides,
    ).cut(lambda c, n: n.z < -0.9)
    part.paint("white").paint(LIGHT, lambda c, n: math.hypot(c.x, c.y) < radius * 0.75, glow=True)
    return part.turn(x=90 if forward else -90).move(*at)


chest = join(
    plate(0.62, 0.44, 0.46, (0, 0, 1.28), "blue", 0.06, 1.08, 0.80),
    plate(0.40, 0.06, 0.26, (0, -0.215, 1.30), "white", 0.02, 1.05, 0.85),
    lamp(0.085, (0, -0.240, 1.31)),
    plate(0.52, 0.42, 0.10, (0, 0, 1.535), "yellow", 0.035),
).weigh("chest")
corners = [
    (r * math.cos(a), r * math.sin(a))
    for r, a in (((0.165, 0.050, 0.10, 0.050)[i % 4], math.pi / 2 + math.pi * i / 8) for i in range(16))
]
star = join(
    cylinder(0.185, 0.03, 12).turn(x=-90).move(0, 0.205, 1.30).paint("white"),
    prism(corners, 0.03).turn(x=-90).move(0, 0.225, 1.30).paint(LIGHT, glow=True),
).weigh("chest")
jet = join(
    cylinder(0.085, 0.32, 8, 0.025, 0.065).move(0, 0, 0.03).paint("yellow"),
    cylinder(0.062, 0.06, 8, 0, 0.080).paint(LIGHT, glow=True),
    cylinder(0.040, 0.02, 8).move(0, 0, -0.012).paint(BRIGHT, glow=True),
)
jet = jet.turn(y=-10).move(0.275, 0.275, 1.13).both().weigh("chest")
waist = cylinder(0.15, 0.20, 8).move(0, 0, 0.90).paint("ink").weigh("spine")
pelvis = join(
    plate(0.42, 0.32, 0.17, (0, 0, 0.86), "white", 0.04, 1.0, 0.8),
    plate(0.12, 0.05, 0.13, (0, -0.16, 0.86), "yellow", 0.015),
).weigh("hips")

head = join(
    plate(0.58, 0.50, 0.42, (0, 0, 1.79), "orange", 0.09, 0.88, 1.0),
    plate(0.48, 0.05, 0.25, (0, -0.240, 1.765), "ink", 0.02),
    cylinder(0.095, 0.05, 8, 0.012).turn(y=90).move(0.262, 0.0, 1.77).paint("white").both(),
    cylinder(0.052, 0.02, 8).turn(y=90).move(0.308, 0.0, 1.77).paint(LIGHT, glow=True).both(),
    cylinder(0.14, 0.08, 8).move(0, 0, 1.53).paint("ink"),
).weigh("head")
eye = join(
    prism(oval(0, 0, 0.056, 0.080, 10), 0.010).paint(LIGHT, glow=True),
    prism(oval(0.012, 0.026, 0.018, 0.024, 6), 0.016).paint("FFFFFF", glow=True),
)
eyes = eye.turn(x=90).move(0.115, -0.264, 1.765).both().weigh("lids")


def blaze(x, y, z, size, lean):
    """A tongue of the purple flame, in facets."""
    path = [
        ((0, 0, 0), (0.11, 0.14)),
        ((0, 0.03, 0.10), (0.10, 0.12)),
        ((0, 0.10, 0.20), (0.055, 0.065)),
        ((0, 0.20, 0.27), 0),
    ]
    part = tube(path, 5, smooth=False, ends=(False, False)).paint(
        lambda v: mix(LIGHT, BRIGHT, (v.z - 0.06) / 0.18), glow=True
    )
    return part.size(size).turn(y=lean).move(x, y, z)


crown = plate(0.36, 0.34, 0.08, (0, 0.03, 2.00), "white", 0.02, 0.85).weigh("head")
flame = join(blaze(0, 0.02, 2.01, 1.15, 0), blaze(0.11, 0.06, 2.00, 0.75, 18).both()).weigh("hair")

upper = join(
    plate(0.27, 0.31, 0.25, (0.47, 0, 1.43), "blue", 0.06, 0.85, 1.05),
    plate(0.285, 0.325, 0.045, (0.475, 0, 1.325), "white", 0.012),
    cylinder(0.075, 0.24, 8).move(0.50, 0, 1.08).paint("ink"),
).weigh("upperArmL")
lower = join(
    plate(0.22, 0.25, 0.28, (0.51, -0.01, 0.96), "blue", 0.045, 0.85, 1.12),
    plate(0.230, 0.260, 0.055, (0.51, -0.01, 0.875), LIGHT, 0.0, 1.06, 1.1).paint(LIGHT, glow=True),
).weigh("lowerArmL")
fist = join(
    plate(0.19, 0.22, 0.18, (0.52, -0.02, 0.725), "white", 0.045),
    plate(0.06, 0.09, 0.10, (0.425, -0.085, 0.735), "white", 0.02),
).weigh("handL")
thigh = join(
    cylinder(0.085, 0.34, 8).move(0.195, 0, 0.48).paint("ink"),
    plate(0.24, 0.27, 0.21, (0.20, -0.01, 0.68), "sand", 0.05, 0.9, 1.05),
).weigh("upperLegL")
shin = join(
    plate(0.25, 0.27, 0.28, (0.205, 0.0, 0.34), "blue", 0.05, 0.85, 1.15),
    plate(0.12, 0.05, 0.12, (0.205, -0.135, 0.44), "white", 0.02),
    plate(0.07, 0.02, 0.06, (0.205, -0.165, 0.44), LIGHT, 0).paint(LIGHT, glow=True),
).weigh("lowerLegL")
foot = join(
    plate(0.27, 0.44, 0.15, (0.215, -0.05, 0.125), "orange", 0.045, 0.82, 1.0),
    plate(0.285, 0.46, 0.055, (0.215, -0.05, 0.0275), "white", 0.012),
).weigh("footL")
limbs = join(upper, lower, fist, thigh, shin, foot).both()

rig = armature("Rig", BONES)
build("Robot1", [chest, star, jet, waist, pelvis, head, eyes, crown, flame, limbs], rig, reach=0.4, light=0.7)


def add(name, seconds, keys, **more):
    act(rig, name, seconds, keys, soles=(0.18, -0.28), **more)


# fmt: off
stand = dict(hips=(0, 0, -0.03), arms=(4, 8, 0, 22), feet=(0.03, 0, 0, 0), tilt=(0, 0, 0), body=(0, 0, 0))
run = dict(hips=(0, 0, -0.07), tilt=(12, 0, 0), body=(4, 0, 0), armL=(-30, 16, 0, 70), armR=(30, 16, 0, 70),
           footL=(0, 0.15, 0, 0), footR=(0, -0.15, 0, -15), tall=(0,), head=(0, 0, 0), blink=(0,))

add("Idle", 2.0, [
    key(0.0, **stand, head=(0, 0, 0), blink=(0,)),
    key(0.5, hips=(0.015, 0, -0.045), body=(2, 2, -1), head=(2, 10, 0), arms=(2, 11, 0, 26)),
    key(1.0, hips=(0, 0, -0.025), blink=(0,)), key(1.1, blink=(1,)), key(1.2, blink=(0,)),
    key(1.5, hips=(-0.015, 0, -0.045), body=(2, -2, 1), head=(2, -10, 0), arms=(2, 11, 0, 26)),
], loop=True, flutter=1)
add("Run", 0.6, stride([
    key(0.00, hips=(0, 0, -0.06), tilt=(14, -8, 0), body=(4, 15, 0), armL=(-50, 12, 0, 60),
        armR=(48, 10, 10, 85), footL=(-0.05, 0.32, 0, 18), footR=(-0.04, -0.36, 0.05, -48), tall=(0,)),
    key(0.05, hips=(0.02, 0, -0.12), footL=(-0.05, 0.16, 0, 0), footR=(-0.04, -0.36, 0.18, -60),
        tall=(-0.03,)),
    key(0.13, hips=(0.03, 0, -0.05), tilt=(14, 0, 2), body=(4, 0, -3), footL=(-0.05, -0.10, 0, 0),
        footR=(-0.02, -0.14, 0.28, -40)),
    key(0.22, hips=(0.01, 0, 0.03), footL=(-0.05, -0.30, 0, -28), footR=(-0.04, 0.20, 0.24, 0), tall=(0.03,)),
], 0.6), loop=True, flutter=4, steady=0.85)
add("Jump", 0.5, [
    key(0.00, air=(1,),
        **{**run, "hips": (0, 0, -0.16), "tall": (-0.10,), "armL": (-40, 16, 0, 40), "armR": (-40, 16, 0, 40),
           "footL": (0, 0, 0.15, 0), "footR": (0, 0, 0.15, 0)}),
    key(0.10, hips=(0, 0, 0), tilt=(-4, 0, 0), arms=(60, 30, 0, 20), feet=(0, -0.06, 0.02, -45),
        tall=(0.10,)),
    key(0.28, tilt=(6, 0, 0), armL=(140, 26, 0, 15), armR=(-30, 30, 0, 30), footL=(0, 0.20, 0.28, 0),
        footR=(0, -0.22, 0.12, -45)),
    key(0.50, tilt=(6, 0, 0), armL=(110, 42, 0, 20), armR=(10, 50, 0, 30), footL=(0, 0.16, 0.20, 0),
        footR=(0, -0.16, 0.12, -30), tall=(0,), hips=(0, 0, 0)),
])
low = dict(hips=(0, 0.05, -0.54), tilt=(-62, 12, 0), body=(14, 6, 0), armL=(-12, 45, 0, 30),
           armR=(60, 20, 0, 40), footL=(0, 0.58, 0, 30), footR=(0.04, 0.30, 0, 4), head=(10, -8, 0))
add("Slide", 0.6, [key(0.00, **run), key(0.11, tall=(-0.03,), **low), key(0.46, **low), key(0.60, **run)],
    steady=0.4,
    flutter=3)
add("Hit", 0.5, [
    key(0.00, **run),
    key(0.09, hips=(0, -0.12, -0.07), tilt=(-18, 10, 0), body=(-8, 6, 4), arms=(70, 45, 0, 10), blink=(0.9,),
        footL=(0.03, 0.28, 0.20, 15), footR=(0.03, -0.20, 0, 0), head=(16, 0, 0)),
    key(0.28, hips=(0, -0.02, -0.16), tilt=(20, -6, 0), arms=(0, 45, 0, 35), blink=(0.9,),
        footL=(0.03, 0.18, 0, 0), footR=(0.03, -0.18, 0, -10), head=(-8, 0, 0)),
    key(0.50, **run),
])
# Unfolds from a ball of the hero's size: legs, arms and head come out one after the other.
add("Transform", 1.0, [
    key(0.00, air=(1,), hips=(0, 0, -0.20), tilt=(0, 0, 0), body=(40, 0, 0), head=(20, 0, 0),
        arms=(60, 0, 40, 110), feet=(0, 0.15, 0.45, 0), blink=(1,)),
    key(0.35, air=(1,), hips=(0, 0, 0.25), tilt=(0, 250, 0), body=(30, 0, 0), feet=(0, 0.10, 0.30, 0)),
    key(0.55, air=(1,), hips=(0, 0, 0.15), tilt=(0, 350, 0), body=(-6, 0, 0), arms=(90, 50, 0, 40),
        feet=(0.03, 0, 0, 0), head=(10, 0, 0), tall=(0.08,)),
    key(0.60, air=(0,)),
    key(0.68, hips=(0, 0, -0.24), tilt=(16, 360, 0), body=(10, 0, 0), arms=(-20, 45, 0, 30),
        feet=(0.08, 0, 0, 0), tall=(-0.10,), blink=(1,)),
    key(0.80, blink=(-0.2,)),
    key(1.00, **{**stand, "tilt": (0, 360, 0)}, head=(0, 0, 0), tall=(0,), blink=(0,)),
], steady=0.5, grow={
    "hips": [(0, 0.80), (0.30, 0.85), (0.55, 1.05), (0.70, 1)],
    "upperLegL": [(0, 0.45), (0.25, 0.45), (0.48, 1)], "upperLegR": [(0, 0.45), (0.25, 0.45), (0.48, 1)],
    "upperArmL": [(0, 0.30), (0.34, 0.30), (0.52, 1.15), (0.62, 1)],
    "upperArmR": [(0, 0.30), (0.40, 0.30), (0.58, 1.15), (0.68, 1)],
    "head": [(0, 0.30), (0.48, 0.30), (0.66, 1.2), (0.78, 1)],
})
# fmt: on
export("Robot1")
