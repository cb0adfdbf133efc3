"""The faces of the pets, numbered like them, and the egg that they come from."""
from gear import eyes
from icons import GOLD, GOLD_TOP, icon
from toy import *

NOSE = Fill("M56 80H72L64 89z")
MOUTH = Line("M54 93Q64 101 74 93", 4.5)


def face(number, colour, top, low, behind, mark=None, before=None, nose=NOSE):
    """Ears and the like stand behind the head, the rest in front of it."""

    @icon(f"pet-{number}")
    def _(p):
        for shape, tone, shine in behind:
            p.toy(shape, tone, shade=4, rim=0, top=shine)
        p.toy(ellipse(64, 74, 46, 41), colour, shade=8, top=top, low=low)
        if mark:
            p.flat(mark[0], mark[1], 0.85)
        for shape, tone, shine in before or []:
            p.toy(shape, tone, outline=4, shade=0, rim=0, top=shine)
        eyes(p, 68, 20, 6)
        if nose:
            p.flat([nose], INK)
        p.flat([MOUTH], INK)


face(
    1,
    "#4A7DE8",
    "#9CC6FF",
    "#2A4AA8",
    [([ellipse(22, 84, 15, 11), ellipse(106, 84, 15, 11)], "#4A7DE8", "#9CC6FF"), ([Line("M64 38V20M64 22Q50 4 38 14M64 22Q78 4 90 14", 7)], "#8FDCFF", "#FFFFFF")],
    (ellipse(64, 98, 32, 14), "#DDF0FF"),
    [(star(64, 50, 11), GOLD, GOLD_TOP)],
    nose=None,
)
face(
    2,
    "#F08A4A",
    "#FFC58A",
    "#B8502A",
    [(Fill("M18 66L16 10L58 40zM110 66L112 10L70 40z"), "#F08A4A", "#FFC58A")],
    ([ellipse(42, 94, 22, 15), ellipse(86, 94, 22, 15)], "#FFF4E4"),
)
face(
    3,
    "#8A7CD8",
    "#CBC0FF",
    "#54489A",
    [(Fill("M22 64L22 16L56 40zM106 64L106 16L72 40z"), "#8A7CD8", "#CBC0FF")],
    ([Line("M18 82H34M18 94H34M94 82H110M94 94H110", 4)], "#FFFFFF"),
    [(ellipse(64, 110, 10), GOLD, GOLD_TOP)],
)
face(
    4,
    "#57B84E",
    "#B9F08A",
    "#2A7A3A",
    [(Fill("M40 44Q10 44 14 8Q46 12 48 42zM88 44Q118 44 114 8Q82 12 80 42z"), "#8BD94A", "#DFFFA0")],
    (ellipse(64, 98, 30, 15), "#E8FBC8"),
    [(star(64, 40, 13, points=5), "#FF8FB1", "#FFD0E0")],
    nose=None,
)
face(
    5,
    "#F3E9F7",
    "#FFFFFF",
    "#B9A6CC",
    [([ellipse(44, 36, 13, 28), ellipse(84, 36, 13, 28)], "#F3E9F7", "#FFFFFF"), ([ellipse(44, 38, 6, 19), ellipse(84, 38, 6, 19)], "#FFB3CC", "#FFD6E4")],
    ([ellipse(34, 86, 9, 6), ellipse(94, 86, 9, 6)], "#FFB3CC"),
)
face(
    6,
    "#F2542F",
    "#FFB03C",
    "#A8281E",
    [(Fill("M44 46Q34 22 52 26Q52 6 68 4Q64 18 76 24Q90 18 86 46z"), "#FFB71B", "#FFF0A0")],
    (ellipse(64, 100, 28, 13), "#FFD98A"),
    [(Fill("M50 78H78L64 94z"), GOLD, GOLD_TOP)],
    nose=None,
)
face(
    7,
    "#DCEBFA",
    "#FFFFFF",
    "#9DB8D8",
    [([ellipse(26, 40, 17), ellipse(102, 40, 17)], "#DCEBFA", "#FFFFFF")],
    (ellipse(64, 92, 24, 17), "#FFFFFF"),
    [(Line("M26 106Q64 120 102 106", 10), "#3C8FE0", "#8FD0FF")],
)
face(
    8,
    "#F2C25A",
    "#FFE9A0",
    "#B88428",
    [(star(64, 66, 56, inner=0.8, points=12, soft=5), "#C4682A", "#F09A4A")],
    (ellipse(64, 94, 24, 15), "#FFF6DC"),
)
face(
    9,
    "#FFF4FA",
    "#FFFFFF",
    "#D8B4D0",
    [
        (Fill("M28 58L22 18L52 40zM100 58L106 18L76 40z"), "#FFF4FA", "#FFFFFF"),
        (Line("M64 18V44", 20), "#F2545B", "#FF9A8A"),
        (Line("M48 24Q40 40 34 52", 14), "#FFC93C", "#FFE98A"),
        (Line("M80 24Q88 40 94 52", 14), "#4FA8F5", "#A8DCFF"),
    ],
    (ellipse(64, 96, 26, 15), "#FFD6E8"),
    nose=None,
)


@icon("petGift")
def _(p):
    p.toy(Fill("M64 8Q104 30 106 76Q104 120 64 120Q24 120 22 76Q24 30 64 8z"), "#FFE4B8", shade=8, top="#FFF8E8", low="#D8A468")
    p.flat([ellipse(46, 52, 9), ellipse(84, 44, 7), ellipse(78, 80, 11), ellipse(42, 92, 8)], "#FF8FB1", 0.9)
