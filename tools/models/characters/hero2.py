"""The second hero: a girl with two clouds of hair, a pink cape with a sun on it and yellow mittens."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hero import *

SKIN = "A8683F"
HAIR = "3A2C66"
CURL = "6A4FB8"

head, ears = skull(SKIN)
lashes = [pasted([(0.155, 1.088), (0.172, 1.068), (0.208, 1.110)], head, 0.006).paint("ink")]
looks = face(head, "8A4B1E", HAIR, SKIN, extra=lashes)
head.cut(lambda c, n: c.y > 0.05 and c.z > 1.12)  # under the hair

# Hair: smooth to the ties, then a cloud on each side.
cap = hair_cap(
    HAIR, [(0, 1.235), (40, 1.215), (65, 1.13), (82, 1.09), (95, 1.14), (115, 0.98), (150, 0.91), (180, 0.90)]
)
cap.cut(
    lambda c, n: (Vector((abs(c.x), c.y, c.z)) - Vector((0.26, 0.045, 1.37))).length < 0.13
)  # in the clouds
puff = join(
    ball(0.165, 0.160, 0.155, 9, 6).move(0.280, 0.045, 1.390),
    ball(0.095, 0.090, 0.090, 6, 4).move(0.390, 0.02, 1.320),
    ball(0.090, 0.090, 0.090, 6, 4).move(0.330, 0.165, 1.345),
)
puff.paint(lambda v: mix(HAIR, CURL, (v.z - 1.28) / 0.26))
tie = lathe([(0.095, -0.030), (0.125, 0), (0.095, 0.030)], 8).cut(lambda c, n: abs(c.x) + abs(c.y) < 0.01)
tie.turn(y=42).move(0.188, 0.035, 1.292).paint("yellow")
fringe = tuft(
    [
        ((-0.06, -0.165, 1.305), (0.070, 0.040)),
        ((0.05, -0.222, 1.272), (0.085, 0.030)),
        ((0.150, -0.222, 1.205), (0.050, 0.022)),
        ((0.215, -0.185, 1.135), 0),
    ],
    HAIR,
    CURL,
    6,
)
hair = join(
    join(cap, fringe).weigh("head"),
    join(puff, tie).both().weigh(lambda v: bands(abs(v.x), ["head", "hair"], [0.24], 0.08)),
)

# A tunic under the cape.
tunic = torso(
    [
        (0.415, 0.150, 0.125),
        (0.410, 0.190, 0.160),
        (0.50, 0.165, 0.135),
        (0.59, 0.140, 0.115),
        (0.69, 0.155, 0.120),
        (0.765, 0.145, 0.110),
        (0.82, 0.090, 0.080),
        (0.84, 0.06, 0.06),
    ]
)
tunic.paint("sea").paint("yellow", lambda c, n: c.z < 0.46)
belt = tube(
    [
        ((0, 0, 0.565), (0.148, 0.122)),
        ((0, 0, 0.570), (0.158, 0.132)),
        ((0, 0, 0.605), (0.156, 0.130)),
        ((0, 0, 0.610), (0.146, 0.120)),
    ],
    10,
    square=0.18,
    ends=(False, False),
).paint("white")


def skirt(v):
    """The hem partly follows the thighs."""
    weights = trunk(v)
    loose = 0.4 * min(1, max(0, (0.50 - v.z) / 0.07))
    left = min(1, max(0, 0.5 + v.x / 0.26))
    weights = {bone: w * (1 - loose) for bone, w in weights.items()}
    return weights | {"upperLegL": loose * left, "upperLegR": loose * (1 - left)}


tunic = join(tunic, belt).weigh(skirt)

# The cape: open in front, its lower half blown by the scarf bones.
ROWS = (
    (0.845, 0.105, 0.095),
    (0.80, 0.185, 0.135),
    (0.70, 0.218, 0.165),
    (0.485, 0.265, 0.215),
    (0.440, 0.272, 0.224),
)
COLUMNS = 8


def sheet(inset):
    points = []
    for z, wide, deep in ROWS:
        for i in range(COLUMNS + 1):
            angle = math.radians(-112 + 224 * i / COLUMNS)
            points.append(
                (
                    (wide - inset) * math.sin(angle),
                    (deep - inset) * math.cos(angle) + 0.01,
                    z + 0.05 * (1 - math.cos(angle)) * (0.85 - z) / 0.4,
                )
            )
    across = COLUMNS + 1
    return Part(
        points,
        [
            (r * across + c, r * across + c + 1, (r + 1) * across + c + 1, (r + 1) * across + c)
            for r in range(len(ROWS) - 1)
            for c in range(COLUMNS)
        ],
        True,
    )


outer = sheet(0)
if outer.normal(0).dot(outer.centre(0) - Vector((0, 0, outer.centre(0).z))) < 0:
    outer.flip()
sun = [
    (
        (0.078 if i % 2 else 0.048) * math.cos(math.pi * i / 8),
        0.645 + (0.078 if i % 2 else 0.048) * math.sin(math.pi * i / 8),
    )
    for i in range(16)
]
badge = pasted(sun, outer, 0.007, (0, -1, 0)).paint("yellow")
lining = sheet(0.012)
if lining.normal(0).dot(lining.centre(0) - Vector((0, 0, lining.centre(0).z))) > 0:
    lining.flip()
outer.paint("pink")
for f in range((len(ROWS) - 2) * COLUMNS, len(outer.faces)):
    outer.colours[f] = [colour("white")] * 4
lining.paint(mix("pink", "purple", 0.45))


def blown(v):
    """Only partly on the scarf bones: a cape is heavier, and must not hide the runner's legs."""
    weights = bands(-v.z, ["chest", "scarf1", "scarf2"], [-0.74, -0.58], 0.07)
    free = 0.62 * min(1, max(0, (v.y + 0.10) / 0.15))
    loose = {b: w * free for b, w in weights.items() if b != "chest"}
    return {"chest": 1 - sum(loose.values()), **loose}


cape = join(outer, lining, badge).weigh(blown)
collar = tube(
    [
        ((0.110 * math.cos(a), 0.100 * math.sin(a), 0.838), 0.034)
        for a in [2 * math.pi * i / 8 for i in range(8)]
    ],
    5,
    side=(0, 0, 1),
    closed=True,
)
clasp = ball(0.030, 0.018, 0.030, 7, 5).move(0, -0.138, 0.825).paint("yellow")
collar = join(collar.paint("white"), clasp).weigh("chest")

limbs = join(arm("white", "pink", "yellow"), leg("blue", "blue", "white", "pink", "white", 0.32)).both()

# A twirl, then a curtsy with open arms.
HELLO = [
    key(0.16, hips=(0, 0, -0.10), tilt=(8, -25, 0), arms=(10, 30, 40, 60), tall=(-0.06,)),
    key(
        0.60,
        hips=(0, 0, 0.0),
        tilt=(0, 360, 0),
        arms=(20, 84, 0, 10),
        tall=(0.05,),
        footR=(0, 0.05, 0.14, -40),
        scarf=(55,),
    ),
    key(
        0.85,
        hips=(0, 0, -0.12),
        tilt=(14, 360, 0),
        body=(8, 0, 0),
        head=(6, 0, 10),
        arms=(4, 58, 0, 14),
        footL=(0, 0.04, 0, 0),
        footR=(-0.05, -0.14, 0, -30),
        tall=(-0.03,),
        blink=(1,),
    ),
    key(
        1.35,
        hips=(0, 0, -0.12),
        tilt=(14, 360, 0),
        body=(8, 0, 0),
        arms=(4, 64, 0, 10),
        head=(6, 0, -6),
        blink=(1,),
    ),
    key(1.55, blink=(0,)),
    key(1.999, tilt=(0, 360, 0)),
]

hero("Hero2", [tunic, cape, collar, limbs], [join(head, ears).weigh("head"), looks, hair], HELLO)
