"""A foal whose mane and tail are a rainbow."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _pet import *

FUR = "FFFAFF"
HOOF = "B59BEF"
BOW = ("F2545B", "FF9A3D", "FFD93C", "5CCB5F", "3FA9F5", "8A63E8")

skull = (
    ball(0.118, 0.150, 0.118, 14, 10)
    .shape(
        lambda v: Vector(
            (
                v.x * (1 - 0.9 * max(0, -v.y - 0.02)),
                v.y * (1.12 if v.y < 0 else 1),
                v.z - 0.35 * max(0, -v.y - 0.02),
            )
        )
    )
    .move(0, -0.15, 0.520)
)
skull.paint(FUR).paint("FFD9E8", lambda c, n: c.y < -0.255)
looks = face(skull, 0.060, 0.535, 0.80, "8A63E8", muzzle=0.0)
nostril = pasted(oval(0.026, 0.492, 0.008, 0.010, 7), skull, 0.005).paint("E59BC0").both()
ear = tube(
    [
        ((0.060, -0.09, 0.615), (0.026, 0.018)),
        ((0.075, -0.085, 0.665), (0.022, 0.014)),
        ((0.085, -0.08, 0.715), 0),
    ],
    5,
).paint(FUR)
neck = tube(
    [
        ((0, -0.035, 0.33), (0.070, 0.085)),
        ((0, -0.085, 0.42), (0.060, 0.072)),
        ((0, -0.115, 0.50), (0.060, 0.075)),
    ],
    8,
).paint(FUR)


def ribbons(path, wide, across):
    """Six bands side by side along a path; across: the way from band to band."""
    step = Vector(across).normalized() * wide
    bands = []
    for i, paint in enumerate(BOW):
        shift = step * (i - 2.5)
        bands.append(
            tube(
                [(Vector(p) + shift * grow, (wide * 0.62 * grow, wide * 0.45 * grow)) for p, grow in path],
                4,
                side=across,
                ends=(False, False),
            ).paint(paint)
        )
    return join(bands)


mane = ribbons(
    [
        ((0, -0.165, 0.660), 0.5),
        ((0, -0.085, 0.685), 0.9),
        ((0, 0.005, 0.640), 1.1),
        ((0, 0.050, 0.540), 1.1),
        ((0, 0.075, 0.430), 0.9),
        ((0, 0.10, 0.350), 0.4),
    ],
    0.017,
    (1, 0, 0),
)
head = join(
    join(skull, mane, nostril, smile(skull, 0.462, 0.8)).weigh(
        lambda v: {"head": min(1, max(0, (v.z - 0.34) / 0.1)), "body": 1 - min(1, max(0, (v.z - 0.34) / 0.1))}
        if v.y > -0.02
        else {"head": 1}
    ),
    looks,
    ear.weigh("earL").both(),
)

trunk = ball(0.098, 0.170, 0.095, 12, 8).move(0, 0.075, 0.300).paint(FUR)
tail = ribbons(
    [
        ((0, 0.22, 0.340), 0.5),
        ((0, 0.30, 0.385), 1.0),
        ((0, 0.39, 0.370), 1.25),
        ((0, 0.47, 0.290), 1.35),
        ((0, 0.55, 0.225), 1.0),
        ((0, 0.63, 0.210), 0.4),
    ],
    0.022,
    (0.8, 0.2, 0.55),
)
legs = join(
    leg((0.062, -0.04, 0.24), FUR, HOOF, 0.037, 0.045).weigh("foreL"),
    leg((0.064, 0.18, 0.24), FUR, HOOF, 0.040, 0.045).weigh("hindL"),
).both()

bones = skeleton(
    body=(0, 0.05, 0.30),
    head=(0, -0.06, 0.40),
    eyes=(0, -0.22, 0.535),
    ear=(0.06, -0.09, 0.61),
    tail1=(0, 0.22, 0.335),
    tail2=(0, 0.38, 0.37),
    fore=(0.062, -0.04, 0.25),
    hind=(0.064, 0.18, 0.25),
    wing=None,
)
pet(
    "Pet9",
    head,
    join(trunk, neck).weigh("body"),
    tail.weigh(
        lambda v: {
            "tail1": 1 - min(1, max(0, (v.y - 0.32) / 0.12)),
            "tail2": min(1, max(0, (v.y - 0.32) / 0.12)),
        }
    ),
    legs,
    bones=bones,
    crown=(0, -0.13, 0.655),
    size=0.75,
    legs=44,
    tail=14,
)
