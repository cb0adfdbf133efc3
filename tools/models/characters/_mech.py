"""What the robots share: a skeleton with four wheels and a seat, plates, lamps and clips.

A robot stands, or lies on its wheels and is a car. The hero rides on its back either way.
"""
from _pose import *

BONES = {
    "root": (None, (0, 0, 0)),
    "hips": ("root", (0, 0, 0.84)),
    "spine": ("hips", (0, 0, 0.94)),
    "chest": ("spine", (0, 0, 1.04)),
    "player": ("chest", (0, 0.31, 0.98)),
    "head": ("chest", (0, 0, 1.56)),
    "lids": ("head", (0, -0.22, 1.74)),
    "hair": ("head", (0, 0.02, 1.93)),
    "rotor": ("head", (0, 0, 2.20)),
}
for _side, _s in (("L", 1), ("R", -1)):
    BONES.update(
        {
            "upperArm" + _side: ("chest", (_s * 0.46, 0, 1.40)),
            "lowerArm" + _side: ("upperArm" + _side, (_s * 0.50, 0, 1.10)),
            "hand" + _side: ("lowerArm" + _side, (_s * 0.52, -0.02, 0.76)),
            "wheelFront" + _side: ("upperArm" + _side, (_s * 0.66, 0, 1.40)),
            "upperLeg" + _side: ("hips", (_s * 0.19, 0, 0.80)),
            "lowerLeg" + _side: ("upperLeg" + _side, (_s * 0.20, -0.02, 0.48)),
            "wheelBack" + _side: ("lowerLeg" + _side, (_s * 0.40, 0, 0.34)),
            "foot" + _side: ("lowerLeg" + _side, (_s * 0.21, 0, 0.17)),
        }
    )
RADIUS = 0.25
SIZE = 1.25  # beside the measures in these files


def built(**sizes):
    return Build(BONES, {"lids": "head", "hair": "head", "rotor": "head", "player": "spine"}, **sizes)


def plate(x, y, z, at, paint, bevel=0.03, top=1.0, bottom=1.0):
    """A bevelled block at a place, its top and bottom narrowed or widened."""

    def form(v):
        share = v.z / z + 0.5
        wide = bottom + (top - bottom) * share
        return Vector((v.x * wide, v.y * wide, v.z))

    return box(x, y, z, bevel).shape(form).move(*at).paint(paint)


def lamp(radius, at, light, rim="white", x=90, y=0, depth=0.03, sides=10):
    """A glowing disc in a rim, looking ahead unless turned otherwise."""
    profile = [(radius * 1.3, 0), (radius * 1.25, depth), (radius, depth), (radius * 0.9, depth * 0.6)]
    part = lathe([*profile, (0, depth * 0.7)], sides).cut(lambda c, n: n.z < -0.9)
    part.paint(rim).paint(light, lambda c, n: math.hypot(c.x, c.y) < radius * 0.75, glow=True)
    return part.turn(x=x, y=y).move(*at)


def wheel(bone, rim, light):
    """On the left side; the right one is its mirror image."""
    tyre = lathe(
        [(0.13, -0.065), (0.215, -0.065), (RADIUS, -0.035), (RADIUS, 0.035), (0.215, 0.065), (0.13, 0.065)],
        14,
    )
    tyre.flat().paint("3A4060")
    hub = lathe([(0.14, 0.03), (0.14, 0.070), (0.10, 0.055), (0.06, 0.055), (0.05, 0.085), (0, 0.085)], 10)
    hub.paint(rim).paint(light, lambda c, n: math.hypot(c.x, c.y) < 0.055, glow=True)
    spokes = join(
        [box(0.035, 0.10, 0.03).move(0, 0.09, 0.06).turn(z=120 * i).paint(light, glow=True) for i in range(3)]
    )
    return join(tyre, hub, spokes).turn(y=90).move(*BONES[bone][1]).weigh(bone)


def eyes(light, style="oval"):
    shapes = {
        "oval": oval(0, 0, 0.056, 0.080, 10),
        "round": oval(0, 0, 0.072, 0.072, 12),
        "keen": [(-0.075, -0.055), (0.070, -0.045), (0.078, 0.052), (-0.070, 0.005)],
        "wide": oval(0, 0, 0.078, 0.052, 10),
        "drop": oval(0, 0, 0.050, 0.088, 10, -14),
    }
    eye = join(
        prism(shapes[style], 0.010).paint(light, glow=True),
        prism(oval(0.012, 0.022, 0.018, 0.024, 6), 0.016).paint("FFFFFF", glow=True),
    )
    return eye.turn(x=90).move(0.115, -0.264, 1.765).both().weigh("lids")


def face_plate():
    return plate(0.48, 0.05, 0.25, (0, -0.240, 1.765), "ink", 0.02)


def body(main, trim, accent, thigh, feet, light, emblem=None):
    """All but head and gear. light: what glows."""
    chest = join(
        plate(0.62, 0.44, 0.46, (0, 0, 1.28), main, 0.06, 1.08, 0.80),
        plate(0.40, 0.06, 0.26, (0, -0.215, 1.30), trim, 0.02, 1.05, 0.85),
        lamp(0.085, (0, -0.240, 1.31), light, trim) if emblem is None else emblem,
        plate(0.52, 0.42, 0.10, (0, 0, 1.535), accent, 0.035),
        cylinder(0.14, 0.08, 8).move(0, 0, 1.53).paint("ink"),
        lamp(0.055, (0.235, -0.04, 1.583), light, trim, x=0, sides=8).both(),  # the car's headlights
        plate(0.24, 0.10, 0.20, (0, 0.215, 1.03), trim, 0.025),
    ).weigh("chest")
    saddle = join(
        plate(0.42, 0.46, 0.12, (0, 0.31, 0.925), accent, 0.05, 1.0, 0.8),
        plate(0.34, 0.08, 0.20, (0, 0.52, 1.03), accent, 0.035),
    ).weigh("player")
    waist = cylinder(0.15, 0.20, 8).move(0, 0, 0.90).paint("ink").weigh("spine")
    pelvis = join(
        plate(0.42, 0.32, 0.17, (0, 0, 0.86), trim, 0.04, 1.0, 0.8),
        plate(0.12, 0.05, 0.13, (0, -0.16, 0.86), accent, 0.015),
    ).weigh("hips")
    upper = join(
        plate(0.25, 0.31, 0.25, (0.46, 0, 1.43), main, 0.06, 0.85, 1.05),
        plate(0.265, 0.325, 0.045, (0.465, 0, 1.325), trim, 0.012),
        cylinder(0.075, 0.24, 8).move(0.50, 0, 1.08).paint("ink"),
    ).weigh("upperArmL")
    lower = join(
        plate(0.22, 0.25, 0.28, (0.51, -0.01, 0.96), main, 0.045, 0.85, 1.12),
        plate(0.230, 0.260, 0.055, (0.51, -0.01, 0.875), light, 0.0, 1.06, 1.1).paint(light, glow=True),
    ).weigh("lowerArmL")
    fist = join(
        plate(0.20, 0.23, 0.19, (0.52, -0.02, 0.725), trim, 0.045),
        plate(0.06, 0.09, 0.10, (0.420, -0.085, 0.735), trim, 0.02),
    ).weigh("handL")
    upper_leg = join(
        cylinder(0.085, 0.34, 8).move(0.195, 0, 0.48).paint("ink"),
        plate(0.24, 0.27, 0.21, (0.20, -0.01, 0.68), thigh, 0.05, 0.9, 1.05),
    ).weigh("upperLegL")
    shin = join(
        plate(0.25, 0.27, 0.28, (0.205, 0.0, 0.34), main, 0.05, 0.85, 1.15),
        plate(0.12, 0.05, 0.12, (0.205, -0.135, 0.44), trim, 0.02),
        plate(0.07, 0.02, 0.06, (0.205, -0.165, 0.44), light, 0).paint(light, glow=True),
    ).weigh("lowerLegL")
    foot = join(
        plate(0.27, 0.44, 0.15, (0.215, -0.05, 0.125), feet, 0.045, 0.82, 1.0),
        plate(0.285, 0.46, 0.055, (0.215, -0.05, 0.0275), trim, 0.012),
        lamp(0.075, (0.215, -0.05, 0.004), light, "ink", x=180, depth=0.012),  # its exhaust
    ).weigh("footL")
    wheels = [wheel("wheelFrontL", trim, light), wheel("wheelBackL", trim, light)]
    return join(chest, saddle, waist, pelvis, join(upper, lower, fist, upper_leg, shin, foot, *wheels).both())


def mech(name, *parts, build_=None):
    """Puts a robot together, animates it and writes its file."""
    build_ = build_ or built()
    rig = armature("Rig", {bone: (parent, joint * SIZE) for bone, (parent, joint) in build_.bones.items()})
    build(name, [build_.fit(join(*parts)).size(SIZE)], rig, reach=0.4, light=0.7)
    clips(rig)
    export(name)


# fmt: off
def clips(rig):
    joint = {bone.name: bone.head_local for bone in rig.data.bones}
    stature = joint["hips"].z / 0.84

    def add(name, seconds, keys, **more):
        act(rig, name, seconds, keys, soles=(0.18 * SIZE, -0.28 * SIZE), stature=stature, **more)

    # ---------------- on its legs
    stand = dict(hips=(0, 0, -0.03), arms=(4, 10, 0, 22), feet=(0.05, 0, 0, 0), tilt=(0, 0, 0), body=(0, 0, 0))
    run = dict(hips=(0, 0, -0.07), tilt=(12, 0, 0), body=(4, 0, 0), armL=(-30, 16, 0, 70), armR=(30, 16, 0, 70),
               footL=(0, 0.15, 0, 0), footR=(0, -0.15, 0, -15), tall=(0,), head=(0, 0, 0), blink=(0,), air=(0,))
    add("Idle", 2.0, [
        key(0.0, **stand, head=(0, 0, 0), blink=(0,)),
        key(0.5, hips=(0.015, 0, -0.045), body=(2, 2, -1), head=(2, 10, 0), arms=(2, 13, 0, 26)),
        key(1.0, hips=(0, 0, -0.025), blink=(0,)), key(1.1, blink=(1,)), key(1.2, blink=(0,)),
        key(1.5, hips=(-0.015, 0, -0.045), body=(2, -2, 1), head=(2, -10, 0), arms=(2, 13, 0, 26)),
    ], loop=True, flutter=1)
    add("Run", 0.6, stride([
        key(0.00, hips=(0, 0, -0.06), tilt=(14, -8, 0), body=(4, 15, 0), armL=(-50, 16, 0, 60),
            armR=(48, 14, 10, 85), footL=(-0.03, 0.32, 0, 18), footR=(-0.02, -0.36, 0.05, -48), tall=(0,)),
        key(0.05, hips=(0.02, 0, -0.12), footL=(-0.03, 0.16, 0, 0), footR=(-0.02, -0.36, 0.18, -60), tall=(-0.03,)),
        key(0.13, hips=(0.03, 0, -0.05), tilt=(14, 0, 2), body=(4, 0, -3), footL=(-0.03, -0.10, 0, 0),
            footR=(0, -0.14, 0.28, -40)),
        key(0.22, hips=(0.01, 0, 0.03), footL=(-0.03, -0.30, 0, -28), footR=(-0.02, 0.20, 0.24, 0), tall=(0.03,)),
    ], 0.6), loop=True, flutter=4, steady=0.85)
    lane = [
        key(0.00, **run),
        key(0.08, hips=(0.08, 0, -0.12), tilt=(14, 16, 16), body=(2, 4, 6), head=(0, -4, -8), arms=(10, 56, 0, 25),
            footL=(0.14, 0.08, 0.08, 0), footR=(0, -0.10, 0, -20)),
        key(0.16, hips=(0.03, 0, -0.10), tilt=(14, 8, 5), footL=(0.08, 0.05, 0, 0), footR=(-0.05, -0.05, 0.12, -30)),
        key(0.25, **run),
    ]
    add("LaneLeft", 0.25, lane, steady=0.85)
    add("LaneRight", 0.25, [(t, mirrored(c)) for t, c in lane], steady=0.85)
    add("Jump", 0.7, [
        key(0.00, **{**run, "hips": (0, 0, -0.20), "tall": (-0.10,), "armL": (-40, 16, 0, 40), "armR": (-40, 16, 0, 40)}),
        key(0.10, air=(1,), hips=(0, 0, 0.10), tilt=(-4, 0, 0), arms=(60, 30, 0, 20), feet=(0, -0.06, 0.02, -45), tall=(0.10,)),
        key(0.32, air=(1,), hips=(0, 0, 0.10), tilt=(8, 0, 0), armL=(140, 26, 0, 15), armR=(-30, 30, 0, 30),
            footL=(0, 0.20, 0.28, 0), footR=(0, -0.22, 0.12, -45)),
        key(0.55, air=(1,), hips=(0, 0, 0), tilt=(8, 0, 0), armL=(110, 42, 0, 20), armR=(10, 50, 0, 30),
            footL=(0, 0.16, 0.10, 0), footR=(0, -0.16, 0.06, -30), tall=(0.04,)),
        key(0.58, air=(0,)),
        key(0.62, hips=(0, 0, -0.22), tall=(-0.10,)),
        key(0.70, **run),
    ])
    add("Hit", 0.5, [
        key(0.00, **run),
        key(0.09, hips=(0, -0.12, -0.07), tilt=(-18, 10, 0), body=(-8, 6, 4), arms=(70, 45, 0, 10), blink=(0.9,),
            footL=(0.03, 0.28, 0.20, 15), footR=(0.03, -0.20, 0, 0), head=(16, 0, 0)),
        key(0.28, hips=(0, -0.02, -0.16), tilt=(20, -6, 0), arms=(0, 45, 0, 35), blink=(0.9,),
            footL=(0.03, 0.18, 0, 0), footR=(0.03, -0.18, 0, -10), head=(-8, 0, 0)),
        key(0.50, **run),
    ])
    add("Attack1", 0.6, [
        key(0.00, **run),
        key(0.12, hips=(0, -0.05, -0.14), tilt=(4, -30, 0), body=(0, -24, 0), armR=(-50, 36, 0, 110), armL=(50, 14, 0, 50)),
        key(0.24, hips=(0, 0.14, -0.12), tilt=(20, 26, 0), body=(6, 26, 0), armR=(92, 0, 0, 0), armL=(-40, 26, 0, 60),
            footL=(0.04, 0.30, 0, 0), footR=(0.04, -0.34, 0, -30), tall=(0.05,)),
        key(0.38, armR=(92, 4, 0, 6), tilt=(20, 22, 0), tall=(0,)),
        key(0.60, **run),
    ], grow={"handR": [(0.10, 1), (0.22, 1.7), (0.40, 1.6), (0.56, 1)]})
    add("Attack2", 0.6, [
        key(0.00, **run),
        key(0.14, hips=(0, -0.04, -0.10), tilt=(-8, 0, 0), body=(-10, 0, 0), arms=(176, 8, 0, 30), tall=(0.06,)),
        key(0.28, hips=(0, 0.08, -0.24), tilt=(34, 0, 0), body=(18, 0, 0), arms=(58, 2, 0, 4), tall=(-0.08,),
            footL=(0.08, 0.24, 0, 0), footR=(0.08, -0.24, 0, -20)),
        key(0.40, hips=(0, 0.08, -0.22), arms=(58, 6, 0, 8), tall=(0,)),
        key(0.60, **run),
    ], grow={bone: [(0.12, 1), (0.26, 1.5), (0.40, 1.4), (0.56, 1)] for bone in ("handL", "handR")})
    add("Show", 1.8, [
        key(0.00, **stand, head=(0, 0, 0), tall=(0,), blink=(0,)),
        key(0.20, hips=(0, 0, -0.20), tilt=(16, 0, 0), arms=(-20, 30, 0, 60), tall=(-0.08,), blink=(0.8,)),
        key(0.42, hips=(0, 0, 0.0), tilt=(-6, 0, 0), body=(-8, 0, 0), armR=(172, 14, 0, 4), armL=(-8, 44, 45, 95),
            tall=(0.07,), head=(-8, 0, 0), feet=(0.12, 0, 0, 0), blink=(-0.2,)),
        key(1.10, armR=(172, 10, 0, 8), armL=(-8, 44, 45, 95), tall=(0.01,), blink=(0,)),
        key(1.35, hips=(0, 0.04, -0.08), tilt=(8, 0, 0), body=(4, 0, 0), arms=(62, 24, 0, 100), feet=(0.12, 0, 0, 0)),
        key(1.80, **stand, head=(0, 0, 0), tall=(0,)),
    ], grow={"handR": [(0.3, 1), (0.45, 1.3), (1.1, 1.2), (1.3, 1)]})

    # ---------------- on its wheels: face down, legs stretched behind, the head up front
    low = RADIUS * SIZE / stature - 0.84
    car = dict(air=(1,), hips=(0, 0, low), tilt=(90, 0, 0), body=(0, 0, 0), arms=(4, 0, 0, 4), feet=(0, 0, 0, -72))

    def folded(share):
        """Sizes of what a car draws in: [(time, 0: robot, 1: car)]."""
        return {bone: [(t, 1 - s * (1 - size)) for t, s in share] for bone, size in (("head", 0.78), ("handL", 0.7), ("handR", 0.7))}

    add("Drive", 0.6, [
        key(0.00, head=(0, 0, 0), tall=(0,), **car),
        key(0.15, head=(2, 0, 0), tall=(0.02,)), key(0.30, head=(0, 0, 0), tall=(-0.01,)), key(0.45, tall=(0.015,)),
    ], loop=True, steady=1, turns=2, flutter=8, grow=folded([(0, 1)]))
    add("CarIdle", 2.0, [
        key(0.00, head=(0, 0, 0), tall=(0,), blink=(0,), **car),
        key(0.50, head=(0, 16, 0), tall=(0.015,)), key(1.00, head=(0, 0, 0), tall=(-0.01,), blink=(0,)),
        key(1.10, blink=(1,)), key(1.20, blink=(0,)), key(1.50, head=(0, -16, 0), tall=(0.015,)),
    ], loop=True, steady=1, grow=folded([(0, 1)]))
    drift = [
        key(0.00, head=(0, 0, 0), tall=(0,), **car),
        key(0.10, hips=(0, 0, low + 0.02), tilt=(90, 12, 0), head=(0, 4, -10)), key(0.25, head=(0, 0, 0), **car),
    ]
    add("DriveLeft", 0.25, drift, steady=1, turns=1, grow=folded([(0, 1)]))
    add("DriveRight", 0.25, [(t, mirrored(c)) for t, c in drift], steady=1, turns=1, grow=folded([(0, 1)]))
    add("CarOpen", 0.8, [
        key(0.00, **{**car, "hips": (0, -3.0, low + 0.9), "tilt": (74, 0, 0)}, head=(0, 0, 0), tall=(0,), blink=(0,)),
        key(0.28, hips=(0, -0.7, low), tilt=(92, 0, 0), tall=(-0.14,)),
        key(0.42, hips=(0, 0.15, low + 0.16), tilt=(80, 0, 0), tall=(0.05,)),
        key(0.58, hips=(0, 0.05, low), tilt=(91, 0, 0), tall=(-0.08,), blink=(0,)),
        key(0.66, blink=(0.9,)), key(0.76, blink=(0,)), key(0.80, head=(0, 0, 0), tall=(0,), **car),
    ], steady=1, turns=(3, 0.6), grow=folded([(0, 1)]))
    add("Arrive", 1.25, [  # to one who leaps onto it after 0.8 s
        key(0.00, **{**car, "hips": (0, -7.5, low)}, head=(0, 0, 0), tall=(0,), blink=(0,)),
        key(0.20, hips=(0, -0.5, low), tilt=(90, 0, 0), tall=(-0.10,)),
        key(0.28, hips=(0, 0.12, low + 0.14), tilt=(80, 0, 0), tall=(0.04,)),
        key(0.36, hips=(0, 0.05, low), tilt=(90, 0, 0), tall=(-0.10,), feet=(0, 0, 0, -72), arms=(4, 0, 0, 4)),
        key(0.50, air=(1,), hips=(0, 0.06, 0.22), tilt=(30, 0, 0), body=(-8, 0, 0), arms=(100, 60, 0, 20), feet=(0.06, 0, 0.10, -20), tall=(0.08,)),
        key(0.60, air=(1,), hips=(0, 0, 0.0), tilt=(4, 0, 0), arms=(60, 60, 0, 30), feet=(0.08, 0, 0, 0)),
        key(0.62, air=(0,)),
        key(0.68, hips=(0, 0, -0.14), tilt=(8, 0, 0), arms=(20, 40, 0, 40), tall=(-0.05,)),
        key(0.80, **stand, tall=(0,)),
        key(0.90, hips=(0, 0, -0.20), tilt=(8, 0, 0), arms=(-10, 30, 0, 50), tall=(-0.06,), blink=(0.9,)),
        key(1.04, hips=(0, 0, 0.0), tilt=(-3, 0, 0), tall=(0.03,), blink=(0,)),
        key(1.25, **stand, tall=(0,), head=(0, 0, 0)),
    ], steady=1, turns=(4, 0.36), grow=folded([(0, 1), (0.36, 1), (0.58, -0.5), (0.72, 0)]))
    add("ToRobot", 0.7, [
        key(0.00, head=(0, 0, 0), tall=(0,), blink=(0,), **car),
        key(0.12, hips=(0, 0, low), tall=(-0.12,), blink=(1,)),
        key(0.34, air=(1,), hips=(0, 0.1, 0.30), tilt=(30, 0, 0), body=(-8, 0, 0), arms=(100, 60, 0, 20), feet=(0.06, 0, 0.10, -20), tall=(0.08,)),
        key(0.48, air=(1,), hips=(0, 0, 0.02), tilt=(4, 0, 0), arms=(60, 60, 0, 30), feet=(0.08, 0, 0, 0)),
        key(0.50, air=(0,)),
        key(0.56, hips=(0, 0, -0.24), tilt=(18, 0, 0), body=(6, 0, 0), arms=(-20, 40, 0, 30), tall=(-0.10,), blink=(1,)),
        key(0.70, **run),
    ], steady=1, turns=(1, 0.4), grow=folded([(0, 1), (0.15, 1), (0.45, -0.5), (0.6, 0)]))
    add("ToCar", 0.6, [
        key(0.00, **run),
        key(0.12, air=(0,), hips=(0, 0, -0.20), tilt=(20, 0, 0), arms=(-40, 30, 0, 30), tall=(-0.10,)),
        key(0.16, air=(0,)), key(0.20, air=(1,)),
        key(0.28, air=(1,), hips=(0, 0, 0.14), tilt=(60, 0, 0), body=(0, 0, 0), arms=(60, 50, 0, 10), feet=(0, 0, 0.05, -50), tall=(0.06,)),
        key(0.44, hips=(0, 0, low), tilt=(92, 0, 0), tall=(-0.12,)),
        key(0.60, head=(0, 0, 0), tall=(0,), **car),
    ], steady=1, turns=1, grow=folded([(0, 0), (0.2, 0), (0.42, 1)]))
# fmt: on
