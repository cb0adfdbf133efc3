"""What the heroes share: skeleton, clips, limbs and a face."""
from _pose import *

BONES = {
    "root": (None, (0, 0, 0)),
    "hips": ("root", (0, 0, 0.50)),
    "spine": ("hips", (0, 0, 0.56)),
    "chest": ("spine", (0, 0, 0.66)),
    "back": ("chest", (0, 0.13, 0.70)),
    "scarf1": ("chest", (0, 0.11, 0.81)),
    "scarf2": ("scarf1", (0, 0.15, 0.66)),
    "head": ("chest", (0, 0, 0.83)),
    "lids": ("head", (0, -0.24, 1.055)),
    "eyes": ("head", (0, -0.24, 1.055)),
    "hair": ("head", (0, 0.06, 1.28)),
}
for _side, _s in (("L", 1), ("R", -1)):
    BONES.update(
        {
            "upperArm" + _side: ("chest", (_s * 0.155, 0, 0.765)),
            "lowerArm" + _side: ("upperArm" + _side, (_s * 0.235, 0, 0.600)),
            "hand" + _side: ("lowerArm" + _side, (_s * 0.305, -0.01, 0.445)),
            "upperLeg" + _side: ("hips", (_s * 0.088, 0, 0.48)),
            "lowerLeg" + _side: ("upperLeg" + _side, (_s * 0.092, -0.005, 0.285)),
            "foot" + _side: ("lowerLeg" + _side, (_s * 0.095, 0, 0.095)),
        }
    )
BONES["weaponParent"] = ("handR", (-0.310, -0.045, 0.420))  # what he holds
BONES["motorcycle"] = ("root", (0, 0, 0))  # what he sits on
JOINT = {name: Vector(joint) for name, (_, joint) in BONES.items()}


def built(**sizes):
    return Build(BONES, {"lids": "head", "eyes": "head", "hair": "head", "back": "chest"}, **sizes)


# ---------------------------------------------------------------- clips

# fmt: off
def clips(rig, own):
    """All clips of the heroes; grounded ones keep the soles at height 0.

    own: the keys of his own way to say hello, 2 seconds.
    """
    stature = rig.data.bones["hips"].head_local.z / JOINT["hips"].z
    add = lambda *args, **more: act(rig, *args, stature=stature, **more)
    stand = dict(hips=(0, 0, -0.008), arms=(4, -4, 10, 14), feet=(0.01, 0, 0, 0), scarf=(6,))

    add("Idle", 3.2, [  # a hand on the hip, looking forward to it
        key(0.0, hips=(0.022, 0, -0.014), tilt=(0, 0, -3), body=(-2, 4, -3), head=(-2, -6, 5), tall=(0,), blink=(0,),
            armL=(-8, 42, 45, 95), armR=(8, 14, 10, 22), feet=(0.02, 0, 0, 0), scarf=(6,)),
        key(0.8, hips=(0.024, 0, -0.022), body=(1, 5, -3), head=(1, -8, 6), armR=(2, 17, 10, 28), tall=(-0.014,)),
        key(1.3, blink=(0,)), key(1.4, blink=(1,)), key(1.5, blink=(0,)),
        key(1.6, hips=(0.002, 0, -0.006), tilt=(0, 0, 0), body=(-3, -2, 1), head=(-3, 12, -5), armL=(-8, 46, 45, 98),
            armR=(-6, 15, 10, 20), tall=(0.012,)),
        key(2.4, hips=(-0.004, 0, -0.018), tilt=(0, 0, 1), body=(1, -3, 2), head=(1, 14, -6), armR=(0, 18, 10, 30),
            tall=(-0.014,)),
        key(2.7, blink=(0,)), key(2.8, blink=(1,)), key(2.9, blink=(0,)),
    ], loop=True, flutter=3)

    add("Run_1", 0.44, stride([
        key(0.00, hips=(0, 0.01, -0.05), tilt=(20, -10, 0), body=(5, 18, 0), armL=(-64, 14, 0, 80),
            armR=(62, 12, 15, 95), footL=(-0.03, 0.28, 0, 22), footR=(-0.02, -0.30, 0.07, -65), tall=(0,)),
        key(0.04, hips=(0.012, 0.01, -0.08), footL=(-0.03, 0.13, 0, 0), footR=(-0.02, -0.29, 0.18, -85),
            tall=(-0.05,)),
        key(0.10, hips=(0.016, 0.01, -0.03), tilt=(20, 0, 1), body=(5, 0, -3), footL=(-0.03, -0.10, 0, 0),
            footR=(-0.01, -0.10, 0.24, -55), tall=(0.02,)),
        key(0.165, hips=(0.006, 0.01, 0.035), footL=(-0.03, -0.28, 0, -36), footR=(-0.02, 0.18, 0.20, -5),
            tall=(0.05,)),
    ], 0.44) + [key(0, scarf=(76,), head=(-2, 0, 0))], loop=True, flutter=10, steady=0.85)

    add("Run_2", 0.6, stride([
        key(0.00, hips=(0, 0.02, -0.07), tilt=(26, -6, 0), body=(8, 8, 0), armL=(-78, 16, 0, 8),
            armR=(-62, 22, 0, 14), footL=(-0.03, 0.25, 0, 18), footR=(-0.02, -0.28, 0.06, -60), tall=(0,)),
        key(0.05, hips=(0.01, 0.02, -0.09), footL=(-0.03, 0.12, 0, 0), footR=(-0.02, -0.28, 0.17, -85),
            tall=(-0.03,)),
        key(0.13, hips=(0.014, 0.02, -0.05), tilt=(26, 0, 2), body=(8, 0, -3), footL=(-0.03, -0.09, 0, 0),
            footR=(-0.01, -0.10, 0.21, -50), tall=(0.01,)),
        key(0.22, hips=(0.006, 0.02, -0.01), footL=(-0.03, -0.26, 0, -38), footR=(-0.02, 0.17, 0.17, 0),
            tall=(0.03,)),
    ], 0.6) + [key(0, scarf=(84,), head=(0, 0, 0))], loop=True, flutter=12, beats=4, steady=0.85)

    lane = [
        key(0.00, hips=(0, 0, -0.03), tilt=(18, 0, 0), body=(4, 0, 0), head=(0, 0, 0), armL=(20, 15, 0, 50),
            armR=(-20, 15, 0, 50), footL=(0, 0.08, 0, 0), footR=(0, -0.10, 0, -20), scarf=(70,), tall=(0,)),
        key(0.07, hips=(0.05, 0, -0.06), tilt=(18, 30, 19), body=(2, 4, 6), head=(0, -4, -8),
            armL=(10, 62, 0, 25), armR=(10, 58, 0, 25), footL=(0.12, 0.06, 0.07, 0),
            footR=(0.00, -0.08, 0, -20), tall=(0.04,)),
        key(0.14, hips=(0.03, 0, -0.06), tilt=(18, 14, 6), armL=(0, 40, 0, 40), armR=(20, 35, 0, 40),
            footL=(0.06, 0.05, 0, 0), footR=(-0.05, -0.05, 0.10, -30), tall=(-0.04,)),
        key(0.20, hips=(0, 0, -0.03), tilt=(18, 0, 0), body=(4, 0, 0), head=(0, 0, 0), armL=(-20, 15, 0, 50),
            armR=(25, 15, 0, 50), footL=(0, -0.05, 0, 0), footR=(0, 0.10, 0.08, 0), tall=(0,)),
    ]
    add("LaneLeft", 0.2, lane, steady=0.85)
    add("LaneRight", 0.2, [(t, mirrored(c)) for t, c in lane], steady=0.85)

    falling = dict(tilt=(4, 0, 0), footL=(0.02, 0.12, 0.15, 0), footR=(0.02, -0.12, 0.10, -35),
                   body=(0, 0, 0), head=(4, 0, 0), armL=(140, 45, 0, 20), armR=(130, 50, 0, 20))
    add("Jump", 0.4, [
        key(0.00, air=(1,), hips=(0, 0, -0.07), tilt=(14, 0, 0), arms=(-45, 12, 0, 30), feet=(0, 0, 0.06, 0),
            tall=(-0.14,), scarf=(60,), body=(6, 0, 0), head=(0, 0, 0)),
        key(0.08, hips=(0, 0, 0), tilt=(2, 0, 0), armL=(120, 20, 0, 20), armR=(100, 25, 0, 20),
            footL=(0, 0.02, 0.02, -50), footR=(0, -0.04, 0.03, -60), tall=(0.14,), scarf=(20,),
            body=(-6, 0, 0)),
        key(0.22, tilt=(0, 0, 0), armL=(155, 25, 0, 15), armR=(125, 40, 0, 20), footL=(0, 0.14, 0.19, 0),
            footR=(0.01, -0.16, 0.09, -50), tall=(0.05,), scarf=(30,), head=(-6, 0, 0)),
        key(0.40, hips=(0, 0, 0), tall=(0,), scarf=(85,), **falling),
    ])
    add("Jump2", 0.5, [
        key(0.00, air=(1,), hips=(0, 0, 0), tilt=(4, 0, 0), body=(0, 0, 0), head=(0, 0, 0),
            arms=(150, 25, 0, 10), footL=(0.02, 0.10, 0.12, 0), footR=(0.02, -0.10, 0.08, -30), tall=(0.08,),
            scarf=(40,)),
        key(0.08, tilt=(30, 0, 0), body=(28, 0, 0), head=(14, 0, 0), arms=(70, 5, 35, 85),
            feet=(0.02, 0.16, 0.26, 10), tall=(-0.05,)),
        key(0.36, tilt=(310, 0, 0), body=(28, 0, 0), head=(14, 0, 0), arms=(70, 5, 35, 85),
            feet=(0.02, 0.16, 0.26, 10), scarf=(70,)),
        key(0.50, hips=(0, 0, 0), tall=(0,), scarf=(85,), **{**falling, "tilt": (364, 0, 0)}),
    ], steady=0, pivot=0.22)
    add("Fall", 0.4, stride([
        key(0.00, air=(1,), hips=(0, 0, 0), scarf=(88,), tall=(0,), **falling),
        key(0.10, armL=(120, 60, 0, 20), armR=(150, 38, 0, 20), footL=(0.02, 0.02, 0.16, -25),
            footR=(0.02, -0.02, 0.08, -15)),
    ], 0.4), loop=True, flutter=14)
    add("Land", 0.2, [
        key(0.00, hips=(0, 0, -0.02), tilt=(4, 0, 0), body=(0, 0, 0), arms=(110, 50, 0, 15),
            footL=(0.03, 0.08, 0, 0), footR=(0.03, -0.06, 0, 0), tall=(0.06,), scarf=(90,), head=(0, 0, 0)),
        key(0.06, hips=(0, 0, -0.17), tilt=(24, 0, 0), body=(12, 0, 0), arms=(-35, 48, 0, 25), tall=(-0.24,),
            head=(6, 0, 0)),
        key(0.13, tall=(0.05,)),
        key(0.20, hips=(0, 0, -0.035), tilt=(20, 0, 0), body=(4, 0, 0), armL=(-40, 10, 0, 65),
            armR=(40, 8, 15, 75), footL=(-0.02, 0.14, 0, 0), footR=(-0.01, -0.18, 0, -25), tall=(0,),
            scarf=(60,), head=(0, 0, 0)),
    ])

    # Aslant, so that legs and body show from behind.
    low = dict(hips=(0.02, 0.02, -0.335), tilt=(-34, 24, -48), body=(6, 6, -8), armL=(30, 75, 0, 14),
               armR=(-10, 108, 0, 10), footL=(0.34, 0.26, 0.01, 20), footR=(-0.24, 0.12, 0.0, 10),
               head=(4, -8, 14))
    add("Slide", 0.6, [
        key(0.00, hips=(0, 0, -0.06), tilt=(4, 0, 0), body=(4, 0, 0), arms=(10, 15, 0, 50),
            footL=(0, 0.14, 0, 0), footR=(0, -0.06, 0, 0), tall=(0,), scarf=(60,), head=(0, 0, 0)),
        key(0.10, tall=(-0.04,), scarf=(78,), **low),
        # He skids: legs and free arm swing over to the other side and back, and every bump lifts him.
        key(0.19, hips=(0.03, 0.03, -0.300), tilt=(-26, 2, -40), body=(2, -8, -2), armL=(85, 96, 0, 30),
            armR=(-24, 100, 0, 24), footL=(0.26, 0.32, 0.09, 34), footR=(-0.20, 0.20, 0.03, 24),
            head=(-2, 8, 10), tall=(0.04,), scarf=(92,)),
        key(0.28, hips=(0.01, 0.02, -0.340), tilt=(-36, -22, -50), body=(6, -12, -10), armL=(135, 62, 0, 8),
            armR=(4, 112, 0, 6), footL=(0.36, 0.20, 0.01, 12), footR=(-0.28, 0.02, 0.05, -14),
            head=(6, 14, 16), tall=(-0.04,), scarf=(66,)),
        key(0.37, hips=(0.03, 0.03, -0.300), tilt=(-26, 4, -40), body=(2, 0, -2), armL=(70, 98, 0, 34),
            armR=(-24, 100, 0, 24), footL=(0.28, 0.32, 0.08, 34), footR=(-0.20, 0.18, 0.02, 20),
            head=(0, -2, 12), tall=(0.04,), scarf=(90,)),
        key(0.46, tall=(0,), scarf=(78,), **{**low, "hips": (0.02, 0.01, -0.33), "tilt": (-32, 20, -45)}),
        key(0.60, hips=(0, 0, -0.05), tilt=(12, 0, 0), body=(4, 0, 0), armL=(-30, 12, 0, 60),
            armR=(35, 8, 10, 70), footL=(0, 0.12, 0, 0), footR=(0, -0.12, 0, -15), tall=(0.03,), scarf=(70,),
            head=(0, 0, 0)),
    ], steady=0.4, flutter=6, beats=4, grow={"back": [(0, 1), (0.10, 0.7), (0.46, 0.7), (0.60, 1)]})

    # Knocked upright, then he stumbles after his own head, arms rowing.
    add("Hit", 0.62, [
        key(0.00, hips=(0, 0, -0.03), tilt=(8, 0, 0), body=(4, 0, 0), arms=(10, 15, 0, 50), blink=(0,),
            footL=(0, 0.10, 0, 0), footR=(0, -0.10, 0, -10), scarf=(60,), tall=(0,), head=(0, 0, 0)),
        key(0.07, hips=(0, -0.16, 0), tilt=(-34, 14, 8), body=(-18, 10, 6), armL=(105, 60, 0, 10),
            armR=(80, 80, 0, 15), blink=(1,), footL=(0.03, 0.24, 0.20, 25), footR=(0.03, -0.14, 0, 0),
            tall=(-0.12,), scarf=(10,), head=(20, 0, 0)),
        key(0.24, hips=(0.03, 0.06, -0.12), tilt=(44, -12, -10), body=(20, -8, -4), armL=(-60, 70, 0, 10),
            armR=(120, 60, 0, 10), blink=(1,), footL=(0.04, 0.26, 0, 0), footR=(0.04, -0.22, 0.10, -50),
            tall=(0.05,), head=(-24, 0, 6), scarf=(90,)),
        key(0.40, hips=(-0.03, 0.05, -0.11), tilt=(34, 10, 9), body=(12, 8, 4), armL=(110, 60, 0, 15),
            armR=(-50, 65, 0, 15), blink=(0,), footL=(0.04, -0.22, 0.08, -45), footR=(0.04, 0.24, 0, 0),
            tall=(0,), head=(-16, 0, -5)),
        key(0.62, hips=(0, 0, -0.035), tilt=(14, 0, 0), body=(4, 0, 0), armL=(-40, 10, 0, 65),
            armR=(40, 8, 10, 70), footL=(-0.01, 0.14, 0, 0), footR=(-0.01, -0.14, 0, -15), scarf=(70,),
            tall=(0,), head=(0, 0, 0)),
    ])

    # Thrown back: he sits half his height behind the place of the crash.
    sit = dict(hips=(0, -0.76, -0.375), tilt=(-8, 0, 0), body=(16, 0, 0), arms=(14, 14, 10, 18),
               footL=(0.08, -0.38, 0, 48), footR=(0.08, -0.40, 0, 52), scarf=(12,))
    add("Death", 1.2, [
        key(0.00, hips=(0, 0, -0.03), tilt=(8, 0, 0), body=(4, 0, 0), head=(0, 0, 0), arms=(10, 15, 0, 50),
            footL=(0, 0.10, 0, 0), footR=(0, -0.10, 0, 0), scarf=(60,), tall=(0,), blink=(0,)),
        key(0.10, hips=(0, -0.18, 0.10), tilt=(-22, 0, 0), body=(-14, 0, 0), head=(10, 0, 0),
            arms=(95, 40, 0, 10), footL=(0.04, 0.08, 0.20, 20), footR=(0.04, -0.02, 0.16, 10), scarf=(10,),
            tall=(-0.08,), blink=(1,)),
        key(0.26, hips=(0, -0.48, 0.14)),
        key(0.38, tilt=(-34, 0, 0), arms=(120, 60, 0, 10), footL=(0.08, -0.32, 0.26, 40),
            footR=(0.08, -0.34, 0.20, 40)),
        key(0.46, hips=(0, -0.74, -0.375), tilt=(-16, 0, 0), body=(24, 0, 0), tall=(-0.12,), head=(16, 0, 0),
            footL=(0.08, -0.36, 0.12, 48), footR=(0.08, -0.38, 0.08, 52)),
        key(0.58, hips=(0, -0.76, -0.33), tall=(0.04,), arms=(60, 50, 0, 20), head=(-8, 0, 0)),
        key(0.70, tall=(-0.03,), **sit),
        key(0.85, tall=(0,), head=(14, 0, 12), blink=(0.55,)),
        key(1.20, head=(12, 0, 10), tall=(0,), blink=(0.55,), **sit),
    ], steady=0.6, grow={"back": [(0.3, 1), (0.45, 0.7)]})
    add("DeadWait", 2.0, [
        key(0.00, head=(12, 0, 10), tall=(0,), blink=(0.55,), **sit),
        key(0.50, head=(20, 6, 0), body=(18, 0, -3), tall=(-0.012,)),
        key(1.00, head=(12, 0, -10), body=(16, 0, 0), blink=(0.55,)),
        key(1.20, blink=(1,)), key(1.35, blink=(0.5,)),
        key(1.50, head=(3, -6, 0), body=(13, 0, 3), tall=(0.012,)),
    ], loop=True, steady=0.6, flutter=2, grow={"back": [(0, 0.7)]})
    add("Resurrection", 1.0, [
        key(0.00, air=(0,), head=(12, 0, 10), tall=(0,), blink=(0.55,), **sit),
        key(0.18, air=(0,), hips=(0, -0.65, -0.26), tilt=(26, 0, 0), body=(18, 0, 0), arms=(-50, 20, 0, 20),
            feet=(0.03, -0.6, 0, 0), tall=(-0.12,), blink=(1,), head=(0, 0, 0)),
        key(0.30, air=(1,), hips=(0, -0.45, 0.10), tilt=(0, 30, 0), body=(-6, 0, 0), arms=(150, 30, 0, 10),
            feet=(0, 0, 0, -45), tall=(0.14,), blink=(-0.12,), scarf=(20,)),
        key(0.48, hips=(0, -0.15, 0.34), tilt=(0, 190, 0), footL=(0.0, 0.05, 0.16, -10),
            footR=(0, -0.04, 0.06, -30), tall=(0.04,), scarf=(70,)),
        key(0.68, air=(1,), hips=(0, 0, 0.02), tilt=(0, 355, 0), arms=(140, 45, 0, 10),
            feet=(0.02, 0, 0, -10), scarf=(88,), body=(0, 0, 0)),
        key(0.70, air=(0,)),
        key(0.76, hips=(0, 0, -0.13), tilt=(14, 360, 0), body=(8, 0, 0), arms=(10, 50, 0, 30),
            feet=(0.03, 0, 0, 0), tall=(-0.12,), scarf=(90,)),
        key(1.00, head=(0, 0, 0), body=(0, 0, 0), tilt=(0, 360, 0), tall=(0,), blink=(0,), **stand),
    ], grow={"back": [(0, 0.7), (0.3, 1)]})

    add("Cheer", 2.0, [
        key(0.00, **stand, tilt=(0, 0, 0), body=(0, 0, 0), head=(0, 0, 0), tall=(0,), blink=(0,)),
        key(0.16, hips=(0, 0, -0.10), tilt=(12, 0, 0), armL=(-20, 20, 0, 60), armR=(-20, 20, 0, 100),
            tall=(-0.09,), feet=(0.02, 0, 0, 0)),
        key(0.36, hips=(0, 0, 0.20), tilt=(-4, 10, 0), armL=(-20, 30, 0, 60), armR=(172, 10, 0, 5),
            tall=(0.08,), footL=(0.03, -0.12, 0.16, -50), footR=(0.02, 0, 0.18, -30), head=(-10, 0, 0),
            blink=(1,), scarf=(30,)),
        key(0.56, hips=(0, 0, -0.11), tilt=(10, 0, 0), armR=(70, 20, 0, 100), tall=(-0.10,),
            feet=(0.02, 0, 0, 0), scarf=(80,)),
        key(0.78, hips=(0, 0, 0.24), tilt=(-6, 0, 0), arms=(165, 28, 0, 5), tall=(0.08,), scarf=(30,),
            footL=(0.06, -0.08, 0.20, -45), footR=(0.06, -0.08, 0.20, -45), head=(-12, 0, 0)),
        key(1.00, hips=(0, 0, -0.11), tilt=(10, 0, 0), arms=(110, 50, 0, 30), tall=(-0.10,),
            feet=(0.03, 0, 0, 0), scarf=(80,)),
        key(1.20, hips=(0.02, 0, -0.01), tilt=(-3, 0, -3), body=(-4, 0, 0), armL=(-8, 42, 45, 95),
            armR=(168, 22, 0, 8), tall=(0.02,), head=(-8, 0, 6), scarf=(10,)),
        key(1.65, hips=(0.02, 0, -0.01), tilt=(-3, 0, -3), body=(-4, 0, 0), armL=(-8, 42, 45, 95),
            armR=(168, 12, 0, 14), head=(-8, 0, 6), blink=(1,)),
        key(2.00, **stand, tilt=(0, 0, 0), body=(0, 0, 0), head=(0, 0, 0), tall=(0,), blink=(0,)),
    ])
    wave = dict(hips=(0.025, 0, -0.012), tilt=(0, 0, -2), body=(0, 4, -5), head=(-2, 0, 9))
    add("Wave", 1.5, [
        key(0.00, **stand, tilt=(0, 0, 0), body=(0, 0, 0), head=(0, 0, 0), blink=(0,)),
        key(0.22, armR=(10, 150, 0, 25), armL=(0, 8, 10, 30), **wave),
        key(0.40, armR=(10, 118, 0, 35)), key(0.58, armR=(10, 155, 0, 20)), key(0.60, blink=(0,)),
        key(0.70, blink=(1,)), key(0.76, armR=(10, 118, 0, 35)), key(0.94, armR=(10, 155, 0, 20)),
        key(1.05, blink=(1,)), key(1.12, armR=(10, 122, 0, 35), armL=(0, 8, 10, 30), **wave),
        key(1.15, blink=(0,)),
        key(1.50, **stand, tilt=(0, 0, 0), body=(0, 0, 0), head=(0, 0, 0), blink=(0,)),
    ])

    add("Fly", 1.0, [
        key(0.00, air=(1,), hips=(0, 0, 0.02), tilt=(70, 0, 0), body=(-6, 0, 0), head=(-8, 0, 0),
            armL=(-14, 12, 0, 10), armR=(172, 4, 0, 6), footL=(-0.02, -0.05, 0.03, -60),
            footR=(0, -0.13, 0.13, -60), scarf=(82,)),
        key(0.25, tilt=(70, 0, 6)),
        key(0.50, hips=(0, 0, -0.03), tilt=(73, 0, 0), armL=(-18, 18, 0, 14), footL=(-0.02, -0.09, 0.07, -60),
            footR=(0, -0.08, 0.08, -60)),
        key(0.75, tilt=(70, 0, -6)),
    ], loop=True, pivot=0.20, flutter=9)
    add("PlaneFly", 1.0, [
        key(0.00, air=(1,), hips=(0, 0, 0.02), tilt=(40, 0, 0), body=(-4, 0, 0), head=(-4, 0, 0),
            arms=(0, 78, 0, 4), footL=(0, -0.06, 0.05, -50), footR=(0, -0.16, 0.18, -60), scarf=(82,)),
        key(0.25, tilt=(40, 5, 13), head=(-4, 0, -6)),
        key(0.50, hips=(0, 0, -0.02), arms=(0, 72, 0, 8)),
        key(0.75, tilt=(40, -5, -13), head=(-4, 0, 6)),
    ], loop=True, pivot=0.20, flutter=10)

    dive = dict(air=(1,), body=(-8, 0, 0), head=(-6, 0, 0), tall=(0,), scarf=(88,))
    add("HighJump_Fall1", 1.0, [
        key(0.00, hips=(0, 0, 0), tilt=(48, 0, 0), armL=(20, 88, 0, 30), armR=(20, 80, 0, 30),
            footL=(0.10, -0.06, 0.10, -40), footR=(0.10, -0.12, 0.16, -50), **dive),
        key(0.25, tilt=(50, 4, 10), head=(-6, 0, -6)),
        key(0.50, hips=(0, 0, 0.02), armL=(20, 78, 0, 40), armR=(20, 90, 0, 24),
            footL=(0.10, -0.13, 0.17, -50), footR=(0.10, -0.05, 0.09, -40)),
        key(0.75, tilt=(50, -4, -10), head=(-6, 0, 6)),
    ], loop=True, pivot=0.20, flutter=14, beats=4)
    add("HighJump_Fall2", 1.0, [
        key(0.00, hips=(0, 0, 0),
            **{**falling, **dive, "tilt": (48, 0, 0), "armL": (20, 88, 0, 30), "armR": (20, 80, 0, 30)}),
        key(0.15, tilt=(40, -14, 0), arms=(10, 20, 20, 60), body=(6, 0, 0)),
        key(0.70, tilt=(12, 352, 0), arms=(20, 25, 20, 50), feet=(0.0, 0.04, 0.06, -30)),
        key(1.00, **{**falling, "tilt": (4, 360, 0)}, tall=(0,), scarf=(88,)),
    ], steady=0.3, pivot=0.20, flutter=8)

    proud = dict(hips=(-0.02, 0, -0.01), tilt=(-4, 0, 3), body=(-5, 0, 0), armR=(-8, 42, 45, 95),
                 head=(-6, 0, -6), footL=(0.05, 0.03, 0, 0), footR=(0.05, 0, 0, 0), scarf=(12,))
    add("MissionVictory", 2.4, [
        key(0.00, air=(0,), **{**stand, "scarf": (60,)}, tilt=(0, 0, 0), body=(0, 0, 0), head=(0, 0, 0),
            tall=(0,), blink=(0,)),
        key(0.18, air=(0,), hips=(0, 0, -0.15), tilt=(20, 0, 0), body=(10, 0, 0), arms=(-45, 25, 0, 30),
            feet=(0.02, 0, 0, 0), tall=(-0.12,), blink=(1,)),
        key(0.30, air=(1,), hips=(0, 0, 0.10), tilt=(0, 20, 0), arms=(150, 25, 0, 10), feet=(0, 0, 0, -45),
            tall=(0.12,)),
        key(0.55, hips=(0, 0, 0.42), tilt=(0, 180, 0), footL=(0, 0.06, 0.18, -10),
            footR=(0, -0.06, 0.08, -35), blink=(0,)),
        key(0.80, air=(1,), hips=(0, 0, 0.04), tilt=(0, 355, 0), arms=(140, 50, 0, 10),
            feet=(0.03, 0, 0, -10), scarf=(88,)),
        key(0.83, air=(0,)),
        key(0.92, hips=(0, 0, -0.14), tilt=(16, 360, 0), body=(8, 0, 0), arms=(20, 50, 0, 40),
            feet=(0.05, 0, 0, 0), tall=(-0.12,)),
        key(1.20, tall=(0.03,), blink=(0,), armL=(170, 24, 0, 6), **{**proud, "tilt": (-4, 360, 3)}),
        key(1.45, tall=(0,), armL=(168, 12, 0, 14)), key(1.50, blink=(0,)), key(1.62, blink=(1,)),
        key(1.70, armL=(170, 26, 0, 6)), key(1.95, armL=(168, 12, 0, 14)), key(2.20, blink=(1,)),
        key(2.40, tall=(0,), blink=(0,), armL=(170, 22, 0, 6), **{**proud, "tilt": (-4, 360, 3)}),
    ])
    slump = dict(hips=(0, -0.02, -0.07), tilt=(16, 0, 0), arms=(22, -4, 0, 6), footL=(0.02, 0.03, 0, 0),
                 footR=(0.02, -0.03, 0, 0), scarf=(6,))
    add("MissionFail", 2.0, [
        key(0.00, **{**stand, "scarf": (50,)}, tilt=(0, 0, 0), body=(0, 0, 0), head=(0, 0, 0), tall=(0,),
            blink=(0,)),
        key(0.30, hips=(0, 0, 0.0), tilt=(-6, 0, 0), body=(-8, 0, 0), arms=(30, 30, 0, 40), head=(-14, 0, 0),
            tall=(0.03,), blink=(0.5,)),
        key(0.70, tall=(-0.05,), body=(26, 0, 0), head=(22, 0, 0), blink=(0.6,), **slump),
        key(1.00, head=(22, 16, 0)), key(1.30, head=(22, -16, 0)), key(1.60, head=(22, 10, 0)),
        key(2.00, tall=(-0.04,), body=(26, 0, 0), head=(24, 0, 0), blink=(0.6,), **slump),
    ])

    # Menus
    rest = dict(**stand, tilt=(0, 0, 0), body=(0, 0, 0), head=(0, 0, 0), tall=(0,), blink=(0,))
    add("Select", 2.0, [key(0, **rest), *own, key(2.0, **rest)])
    add("Ready", 0.8, [
        key(0.00, hips=(0, -0.02, -0.13), tilt=(34, 0, 0), body=(8, 0, 0), head=(4, 0, 0), armL=(20, 12, 0, 95),
            armR=(-50, 14, 0, 70), footL=(0.02, 0.17, 0, 0), footR=(0.03, -0.20, 0, -30), scarf=(30,), tall=(0,)),
        key(0.40, hips=(0, -0.03, -0.16), tilt=(37, 0, 0), tall=(-0.03,)),
    ], loop=True)
    add("Taunt", 1.4, [
        key(0, **rest),
        key(0.20, hips=(0, 0, -0.05), tilt=(14, 180, 0), arms=(10, 40, 0, 60), tall=(-0.04,)),
        key(0.36, hips=(0.05, 0, -0.06), tilt=(24, 180, 10), head=(0, -30, 0), arms=(-30, 50, 30, 90), blink=(1,)),
        key(0.52, hips=(-0.05, 0, -0.06), tilt=(24, 180, -10), head=(0, 30, 0)),
        key(0.68, hips=(0.05, 0, -0.06), tilt=(24, 180, 10), head=(0, -30, 0)),
        key(0.84, hips=(-0.05, 0, -0.06), tilt=(24, 180, -10), head=(0, 30, 0), blink=(1,)),
        key(1.10, hips=(0, 0, -0.04), tilt=(4, 350, 0), blink=(0,)),
        key(1.40, **{**rest, "tilt": (0, 360, 0)}),
    ], steady=0.3)
    shiver = dict(hips=(0, -0.05, -0.10), body=(16, 0, 0), arms=(70, 8, 40, 115), footL=(-0.03, 0, 0, 0),
                  footR=(-0.03, 0, 0, 0))
    add("Scared", 1.2, [
        key(0, **rest),
        key(0.12, hips=(0, -0.08, 0.08), tilt=(-12, 0, 0), arms=(120, 40, 0, 20), feet=(0.03, 0.03, 0.09, 0),
            tall=(0.10,), blink=(-0.2,), head=(-6, 0, 0)),
        key(0.26, tilt=(6, 0, 0), tall=(-0.10,), head=(10, 0, 0), blink=(0.9,), **shiver),
        *[key(0.34 + 0.08 * i, tilt=(6, 7 - 14 * (i % 2), 0)) for i in range(7)],
        key(0.95, tilt=(6, 0, 0), tall=(-0.08,), head=(10, 0, 0), blink=(0.9,), **shiver),
        key(1.20, **rest),
    ])

    # With others: astride, on a seat that is his origin.
    seat = dict(hips=(0, -0.02, -0.41), feet=(0.13, 0.10, -0.17, 0), arms=(58, 4, 10, 30))
    add("Ride", 0.6, [
        key(0.00, tilt=(10, 0, 0), body=(6, 0, 0), head=(-4, 0, 0), scarf=(70,), tall=(0,), **seat),
        key(0.15, hips=(0, -0.02, -0.40), tall=(0.025,)), key(0.30, hips=(0, -0.02, -0.41), tilt=(12, 0, 0)),
        key(0.45, hips=(0, -0.02, -0.40), tall=(0.025,)),
    ], loop=True, flutter=10)
    add("Mount", 0.8, [
        key(0.00, air=(0,), **rest),
        key(0.14, air=(0,), hips=(0, 0, -0.16), tilt=(22, 0, 0), arms=(-50, 20, 0, 30), tall=(-0.12,)),
        key(0.24, air=(1,), hips=(0, 0, 0.10), tilt=(0, 30, 0), arms=(150, 20, 0, 10), feet=(0, 0, 0.02, -45),
            tall=(0.12,)),
        key(0.46, air=(1,), hips=(0, 0, 0.55), tilt=(-20, 200, 0), feet=(0.10, 0.08, 0.16, 0), tall=(0.04,)),
        key(0.62, air=(1,), hips=(0, -0.02, -0.30), tilt=(4, 356, 0), arms=(90, 30, 0, 20), scarf=(88,)),
        key(0.66, air=(0,), feet=(0.13, 0.10, -0.10, 0)),
        key(0.70, tall=(-0.12,)),
        key(0.80, air=(0,), tilt=(10, 360, 0), body=(6, 0, 0), head=(-4, 0, 0), tall=(0,), scarf=(70,), **seat),
    ], steady=0.5)

    add("Leap", 0.8, [  # the way up and down is the code's
        key(0.00, air=(0,), **rest),
        key(0.06, air=(0,), hips=(0, 0, -0.14), tilt=(18, 0, 0), arms=(-50, 20, 0, 30), tall=(-0.10,)),
        key(0.16, air=(1,), hips=(0, 0, 0.04), tilt=(0, 30, 0), arms=(150, 20, 0, 10), feet=(0, 0, 0.02, -45),
            tall=(0.12,)),
        key(0.42, air=(1,), hips=(0, 0, 0.10), tilt=(16, 200, 0), arms=(60, 40, 0, 70), feet=(0.04, 0.08, 0.24, 0),
            tall=(0,)),
        key(0.64, air=(1,), hips=(0, 0, 0.02), tilt=(4, 350, 0), arms=(60, 80, 0, 10), feet=(0.10, 0, 0, -10),
            scarf=(88,)),
        key(0.70, air=(0,)),
        key(0.74, hips=(0, 0, -0.14), tilt=(10, 360, 0), tall=(-0.08,)),
        key(0.80, air=(0,), **{**rest, "tilt": (0, 360, 0)}),
    ], steady=0.5)

    # Skills
    charge = dict(hips=(0, 0, -0.15), tilt=(12, -34, 0), body=(8, -16, 0), armL=(50, 10, 20, 100),
                  armR=(-46, 24, 0, 95), footL=(0.05, 0.14, 0, 0), footR=(0.06, -0.16, 0, 0))
    strike = dict(hips=(0, 0.08, -0.12), tilt=(22, 30, 0), body=(8, 18, 0), armL=(-40, 26, 0, 70),
                  armR=(92, 4, 0, 4), footL=(0.05, 0.20, 0, 0), footR=(0.06, -0.24, 0, -30))
    add("Skill", 0.9, [
        key(0.00, hips=(0, 0, -0.03), tilt=(12, 0, 0), body=(4, 0, 0), head=(0, 0, 0), arms=(0, 15, 0, 50),
            footL=(0, 0.12, 0, 0), footR=(0, -0.12, 0, -15), tall=(0,), scarf=(60,)),
        key(0.18, tall=(-0.08,), **charge), key(0.34, tall=(-0.12,), **charge),
        key(0.44, tall=(0.06,), scarf=(10,), **strike), key(0.66, tall=(0,), **strike),
        key(0.90, hips=(0, 0, -0.035), tilt=(14, 0, 0), body=(4, 0, 0), armL=(-40, 10, 0, 65),
            armR=(40, 8, 15, 75), footL=(-0.01, 0.14, 0, 0), footR=(-0.01, -0.14, 0, -15), scarf=(70,)),
    ])
    add("Throw", 0.5, [
        key(0.00, hips=(0, 0, -0.03), tilt=(12, 0, 0), body=(4, 0, 0), head=(0, 0, 0), arms=(10, 15, 0, 50),
            footL=(0, 0.12, 0, 0), footR=(0, -0.12, 0, -15), scarf=(60,), tall=(0,)),
        key(0.14, tilt=(-6, -24, 0), body=(-8, -16, 0), armR=(190, 20, 0, 70), armL=(80, 10, 0, 20)),
        key(0.26, tilt=(26, 24, 0), body=(14, 16, 0), armR=(50, -6, 0, 5), armL=(-40, 20, 0, 40), tall=(0.04,)),
        key(0.50, hips=(0, 0, -0.03), tilt=(12, 0, 0), body=(4, 0, 0), arms=(10, 15, 0, 50),
            footL=(0, -0.10, 0, -10), footR=(0, 0.12, 0, 0), tall=(0,)),
    ])
    # Gathers himself, rises turning, bursts open, falls into the run.
    add("Change", 2.4, [
        key(0.00, air=(0,), **rest),
        key(0.30, air=(0,), hips=(0, 0, -0.20), tilt=(26, 0, 0), body=(20, 0, 0), head=(14, 0, 0),
            arms=(60, 0, 50, 120), feet=(0.02, 0, 0, 0), tall=(-0.10,), blink=(1,), scarf=(10,)),
        key(0.60, air=(0,), hips=(0, 0, -0.22), tall=(-0.14,)),
        key(0.75, air=(1,), hips=(0, 0, 0.10), tilt=(0, 60, 0), feet=(0, 0, 0, -40), tall=(0.10,)),
        key(1.25, hips=(0, 0, 0.42), tilt=(0, 720, 0), body=(10, 0, 0), arms=(60, 0, 50, 120), tall=(0.04,),
            footL=(0, 0.04, 0.10, -40), footR=(0, 0.02, 0.20, -30), scarf=(88,), blink=(1,)),
        key(1.42, hips=(0, 0, 0.50), tilt=(-14, 720, 0), body=(-16, 0, 0), head=(-16, 0, 0), arms=(40, 100, 0, 4),
            feet=(0.12, -0.08, 0.10, -50), tall=(0.10,), blink=(0,)),
        key(1.75, hips=(0, 0, 0.52), arms=(40, 108, 0, 4), tall=(0.03,)),
        key(2.00, air=(1,), hips=(0, 0, 0.02), tilt=(6, 720, 0), body=(0, 0, 0), head=(0, 0, 0),
            arms=(120, 50, 0, 15), feet=(0.03, 0, 0, -10)),
        key(2.03, air=(0,)),
        key(2.12, hips=(0, 0, -0.17), tilt=(24, 720, 0), body=(12, 0, 0), arms=(-35, 48, 0, 25),
            footL=(0.03, 0.10, 0, 0), footR=(0.03, -0.08, 0, 0), tall=(-0.20,)),
        key(2.40, air=(0,), hips=(0, 0, -0.035), tilt=(20, 720, 0), body=(4, 0, 0), armL=(-40, 10, 0, 65),
            armR=(40, 8, 15, 75), footL=(-0.02, 0.14, 0, 0), footR=(-0.01, -0.18, 0, -25), tall=(0,)),
    ])
    # Comes down with the fist first, then off into the air.
    add("Help", 1.2, [
        key(0.00, air=(1,), hips=(0, -0.6, 1.6), tilt=(60, 0, 0), body=(0, 0, 0), head=(-10, 0, 0), tall=(0.05,),
            armL=(-30, 30, 0, 30), armR=(170, 4, 0, 6), feet=(0, -0.12, 0.08, -60), scarf=(88,), blink=(0,)),
        key(0.28, air=(1,), hips=(0, 0, 0.10), tilt=(30, 0, 0), armR=(150, 4, 0, 20), feet=(0.06, 0, 0.12, 0)),
        key(0.33, air=(0,), footL=(0.08, 0.16, 0, 0), footR=(0.08, -0.14, 0, -20)),
        key(0.40, hips=(0, 0.04, -0.24), tilt=(48, 0, 0), body=(22, 0, 0), armR=(64, 4, 0, 4),
            armL=(-50, 60, 0, 10), tall=(-0.20,)),
        key(0.72, air=(0,), hips=(0, 0.04, -0.22), tilt=(44, 0, 0), body=(18, 0, 0), armR=(64, 4, 0, 4),
            armL=(-50, 64, 0, 10), head=(-20, 0, 0), tall=(0,), footL=(0.08, 0.16, 0, 0), footR=(0.08, -0.14, 0, -20)),
        key(0.86, air=(1,), hips=(0, 0, 0.15), tilt=(10, 0, 0), body=(-6, 0, 0), arms=(150, 20, 0, 10),
            feet=(0, 0, 0, -50), tall=(0.14,)),
        key(1.20, air=(1,), hips=(0, 0, 0.35), tilt=(70, 0, 0), head=(-8, 0, 0), armL=(-14, 12, 0, 10),
            armR=(172, 4, 0, 6), footL=(-0.02, -0.05, 0.03, -60), footR=(0, -0.13, 0.13, -60), tall=(0,)),
    ])

    # On other ground than the road
    add("Climb", 0.6, stride([
        key(0.00, hips=(0.02, 0, -0.02), tilt=(4, 0, 3), armL=(168, 4, 0, 10), armR=(120, 10, 0, 80),
            footL=(0.05, 0.10, 0.02, 0), footR=(0.05, 0.12, 0.22, 0), scarf=(8,), head=(-16, 0, 0)),
        key(0.15, hips=(0, 0, 0.03), armL=(140, 6, 0, 50), armR=(160, 6, 0, 40), tall=(0.03,)),
    ], 0.6), loop=True)
    add("Swim", 1.0, [
        key(0.00, air=(1,), hips=(0, 0, 0), tilt=(76, 0, 0), head=(-10, 0, 0), arms=(176, 2, 0, 4), scarf=(80,),
            footL=(0, -0.10, 0.04, -60), footR=(0, -0.02, 0.04, -60)),
        key(0.30, arms=(150, 60, 0, 10), footL=(0, -0.02, 0.04, -60), footR=(0, -0.10, 0.04, -60)),
        key(0.55, arms=(10, 40, 0, 20), hips=(0, 0, 0.04), footL=(0, -0.10, 0.04, -60)),
        key(0.80, arms=(90, 5, 20, 110), footL=(0, -0.02, 0.04, -60), footR=(0, -0.04, 0.10, -60)),
    ], loop=True, pivot=0.2)
    add("Balance", 0.8, stride([
        key(0.00, hips=(0.02, 0, -0.05), tilt=(6, 0, 9), body=(0, 0, -8), armL=(10, 100, 0, 8), armR=(10, 66, 0, 8),
            footL=(-0.08, 0.12, 0, 0), footR=(-0.08, -0.12, 0, -20), scarf=(30,)),
        key(0.20, hips=(0, 0, -0.02), footL=(-0.08, -0.02, 0, 0), footR=(-0.02, 0.02, 0.10, -10)),
    ], 0.8), loop=True)
    knock = [
        key(0.00, hips=(0, 0, -0.03), tilt=(14, 0, 0), body=(4, 0, 0), head=(0, 0, 0), arms=(10, 15, 0, 50),
            footL=(0, 0.10, 0, 0), footR=(0, -0.10, 0, -10), scarf=(60,), tall=(0,), blink=(0,)),
        key(0.07, hips=(0.12, 0, -0.03), tilt=(6, 10, 22), body=(0, 0, 10), armL=(60, 20, 0, 60),
            armR=(30, 90, 0, 10), blink=(1,), tall=(-0.08,)),
        key(0.20, hips=(-0.05, 0, -0.05), tilt=(10, -10, -16), body=(4, 0, -8), footL=(0, -0.08, 0.10, 0),
            footR=(0.06, 0.08, 0, 0), head=(0, 0, 12), tall=(0.03,)),
        key(0.40, hips=(0, 0, -0.03), tilt=(14, 0, 0), body=(4, 0, 0), head=(0, 0, 0), arms=(10, 15, 0, 50),
            footL=(0, 0.10, 0, 0), footR=(0, -0.10, 0, -10), tall=(0,), blink=(0,)),
    ]
    add("KnockLeft", 0.4, knock)
    add("KnockRight", 0.4, [(t, mirrored(c)) for t, c in knock])
# fmt: on


# ---------------------------------------------------------------- bodies


def hero(name, clothes, head, hello, build_=None):
    """Puts a hero together, animates him and writes his file. His clothes are a mesh of their own."""
    build_ = build_ or built()
    clothes, head = build_.fit(join(clothes)), build_.fit(join(head))
    rig = armature("Rig", build_.bones)
    look = dict(reach=0.22, light=0.6, angle=62)
    build(name, [clothes], rig, node="body", beside=[head], **look)
    build(name + "Head", [head], rig, node="looks", beside=[clothes], **look)
    clips(rig, hello)
    export(name)


def bands(value, bones, limits, soft):
    """Weights along a limb: bones[0] below limits[0], bones[1] up to limits[1] and so on.

    soft: half a joint's width.
    """
    weights, left = {}, 1.0
    for bone, limit in zip(bones, limits):
        s = min(1, max(0, (value - limit + soft) / (2 * soft)))
        s = s * s * (3 - 2 * s)
        weights[bone] = weights.get(bone, 0) + left * (1 - s)
        left *= s
    weights[bones[-1]] = weights.get(bones[-1], 0) + left
    return {b: w for b, w in weights.items() if w > 0.001}


def arm(sleeve, cuff, glove, skin=None, puff=1.0):
    """The left arm: sleeve, cuff and a mitten with a thumb."""
    shoulder, elbow, hand = (JOINT[b + "L"] for b in ("upperArm", "lowerArm", "hand"))
    along = (hand - shoulder).normalized()

    def on(distance, radius):
        joint = (elbow - shoulder).length
        point = (
            shoulder + (elbow - shoulder).normalized() * distance
            if distance <= joint
            else elbow + (hand - elbow).normalized() * (distance - joint)
        )
        return point, radius

    length = (elbow - shoulder).length + (hand - elbow).length
    path = [
        on(-0.040, 0.045),
        on(0.00, 0.064),
        on(0.11, 0.060 * puff),
        on(0.155, 0.057 * puff),
        on(0.20, 0.057 * puff),
        on(length - 0.065, 0.062 * puff),
    ]
    whole = [tube(path, 7, ends=(True, False)).paint(sleeve)]
    whole.append(
        tube(
            [on(length - 0.075, 0.070 * puff), on(length - 0.045, 0.072 * puff), on(length - 0.040, 0.04)],
            7,
            ends=(False, False),
        ).paint(cuff)
    )
    palm = (
        ball(0.058, 0.066, 0.072, 7, 5)
        .turn(y=-12)
        .move(*(hand + Vector((0.004, -0.004, -0.022))))
        .paint(glove)
    )
    thumb = (
        ball(0.026, 0.032, 0.040, 5, 3)
        .turn(x=-25)
        .move(*(hand + Vector((-0.02, -0.062, -0.005))))
        .paint(glove)
    )
    weigh = lambda v: bands(
        (v - shoulder).dot(along), ["upperArmL", "lowerArmL"], [(elbow - shoulder).length], 0.045
    )
    return join([p.weigh(weigh) for p in whole], join(palm, thumb).weigh("handL"))


def leg(cloth, skin, sock, boot, sole, trousers=0.30):
    """The left leg: trousers down to a height, skin, sock and a big boot."""
    hip, knee, foot = (JOINT[b + "L"] for b in ("upperLeg", "lowerLeg", "foot"))
    x = hip.x
    weigh = lambda v: bands(-v.z, ["upperLegL", "lowerLegL"], [-knee.z], 0.04)
    cloth = tube(
        [
            ((x - 0.01, 0, 0.53), (0.07, 0.08)),
            ((x, 0, 0.46), (0.082, 0.092)),
            ((x + 0.004, 0, trousers + 0.08), 0.082),
            ((x + 0.006, 0, trousers), 0.088),
            ((x + 0.006, 0, trousers + 0.004), 0.05),
        ],
        8,
        ends=(False, False),
    ).paint(cloth)
    shin = tube(
        [
            ((x, 0, trousers + 0.05), 0.058),
            ((x + 0.004, 0, 0.285), 0.056),
            ((x + 0.005, 0, 0.24), 0.054),
            ((x + 0.005, 0, 0.16), 0.050),
        ],
        7,
        ends=(False, False),
    ).paint(skin)
    top = tube(
        [((x + 0.006, 0, 0.195), 0.045), ((x + 0.006, 0, 0.190), 0.068), ((x + 0.006, 0, 0.14), 0.070)],
        8,
        ends=(False, False),
    ).paint(sock)
    shoe = tube(
        [
            ((x + 0.008, 0.082, 0.075), (0.035, 0.035)),
            ((x + 0.008, 0.062, 0.085), (0.066, 0.062)),
            ((x + 0.008, 0.0, 0.095), (0.074, 0.072)),
            ((x + 0.010, -0.07, 0.078), (0.078, 0.055)),
            ((x + 0.012, -0.130, 0.066), (0.066, 0.042)),
            ((x + 0.012, -0.155, 0.058), (0.036, 0.024)),
        ],
        8,
        square=0.25,
    ).paint(boot)
    outline = [
        (x + 0.010 + 0.084 * c * (1.0 if n < 0 else 0.92), -0.037 + 0.130 * n)
        for c, n in ((math.cos(a), math.sin(a)) for a in (2 * math.pi * i / 10 for i in range(10)))
    ]
    base = prism(outline, 0.036).round().paint(sole).cut(lambda c, n: n.z > 0.9)
    shoe.cut(lambda c, n: c.z < 0.036)
    return join(
        cloth.weigh(lambda v: bands(-v.z, ["hips", "upperLegL"], [-0.475], 0.035)),
        shin.weigh(weigh),
        top.weigh("lowerLegL"),
        join(shoe, base).weigh("footL"),
    )


def torso(profile):
    """profile: [(height, half width, half depth)] from the bottom up."""
    return tube([((0, 0, z), (w, d)) for z, w, d in profile], 12, square=0.18)


def trunk(v):
    return bands(v.z, ["hips", "spine", "chest"], [0.545, 0.64], 0.05)


HEAD = Vector((0, -0.005, 1.085))


def skull(skin):
    """The big head: full cheeks, a small chin, ears."""

    def form(v):
        low = max(0, -v.z / 0.27)
        v.x *= 1 + 0.10 * math.sin(math.pi * min(1, low)) - 0.22 * max(0, low - 0.6)
        v.y *= 1 - 0.06 * low
        if v.y < 0:
            v.y *= 0.94
        return v + HEAD

    head = ball(0.285, 0.270, 0.270, 16, 11).shape(form).paint(skin)
    ear = ball(0.035, 0.050, 0.062, 6, 4).turn(z=-15).move(0.290, 0.01, 1.055).paint(skin)
    return head, ear.both()


def face(head, iris, brow, skin, lash="ink", extra=()):
    """Eyes, brows, a smile and rosy cheeks on the head; the eyes hang on their own bones to blink.

    extra: more pieces that close with the left lid, such as lashes.
    """
    eye = [
        pasted(oval(0.108, 1.060, 0.066, 0.084, 14, -4), head, 0.004, fine=True).paint(lash),
        pasted(oval(0.107, 1.055, 0.058, 0.074, 14, -4), head, 0.008, fine=True).paint("FFFFFF"),
        pasted(oval(0.098, 1.050, 0.040, 0.056, 12), head, 0.012).paint(
            lambda v: mix(iris, "ink", (v.z - 1.01) / 0.07)
        ),
        pasted(oval(0.098, 1.054, 0.020, 0.030, 10), head, 0.015).paint("ink"),
        pasted(oval(0.112, 1.079, 0.015, 0.018, 6), head, 0.018).paint("FFFFFF", glow=True),
    ]
    lids = join(eye[0], *extra).both()
    eyes = join(eye[1:-1]).both()
    shine = join(eye[-1], eye[-1].copy().move(-0.203, 0, 0))
    cheek = pasted(oval(0.172, 0.968, 0.036, 0.022, 8), head, 0.003).paint(mix(skin, "red", 0.35))
    mouth = [(-0.045, 0.962), (-0.030, 0.945), (0, 0.936), (0.030, 0.945), (0.045, 0.962), (0, 0.955)]
    smile = pasted(mouth, head, 0.004).paint("8A2F3C")
    line = [(0.045, 1.165), (0.100, 1.162), (0.160, 1.146), (0.163, 1.160), (0.105, 1.186), (0.048, 1.184)]
    brows = pasted(line, head, 0.010).paint(brow).both()
    nose = ball(0.020, 0.020, 0.017, 6, 4).move(0, -0.262, 1.000).paint(mix(skin, "red", 0.12))
    return join(
        lids.weigh("lids"),
        join(eyes, shine).weigh("eyes"),
        join(cheek.both(), smile, brows, nose).weigh("head"),
    )


def hair_cap(hair, line, segments=16, layers=10):
    """A cap of hair. line: [(degrees from the front, height)] where it ends; below it dips under the skin."""

    def form(v):
        angle = math.degrees(math.atan2(abs(v.x), -v.y))
        end = smooth_keys(line, angle)
        spot = v + HEAD + Vector((0, 0.010, 0.012))
        return spot if spot.z > end else HEAD + (spot - HEAD) * 0.90

    cap = ball(0.306, 0.290, 0.290, segments, layers).shape(form)
    return cap.cut(
        lambda c, n: c.z < smooth_keys(line, math.degrees(math.atan2(abs(c.x), -c.y))) - 0.07
    ).paint(hair)


def tuft(path, root, tip, sides=6, start=0.35):
    """A pointed lock of hair along a soft line through path: [(point, radius or (across, through))].

    Its colour runs from root to tip, beginning at the share start of its length.
    """
    a, length = Vector(path[0][0]), (Vector(path[-1][0]) - Vector(path[0][0])).length
    part = tube(path, sides, ends=(False, False))
    return part.paint(lambda v: mix(root, tip, ((v - a).length / length - start) / (1 - start)))
