"""Heroes and what they own, numbered like them: hero-1, weapon-1, mech-1, wing-1 and companion-1 to 6, backpack-1 to 5."""
from icons import GOLD, GOLD_LOW, GOLD_TOP, icon
from toy import *


def family(name):
    """One picture for each function that follows, in their order."""
    count = iter(range(1, 7))
    return lambda draw: icon(f"{name}-{next(count)}")(draw)


def eyes(p, y=68, apart=13, size=5):
    p.flat([ellipse(64 - apart, y, size, size * 1.3), ellipse(64 + apart, y, size, size * 1.3)], INK)


def head(p, skin, top, low, coat):
    p.toy(Fill("M22 122Q22 96 64 96Q106 96 106 122z"), coat, shade=0)
    p.toy(ellipse(64, 66, 35), skin, shade=6, top=top, low=low)


def look(p):
    eyes(p)
    p.flat([Line("M56 82Q64 89 72 82", 4.5)], INK)


def cloth(p, shapes, colour, **more):
    p.toy(shapes, colour, outline=4, shade=0, rim=0, **more)


hero = family("hero")


@hero
def _(p):
    head(p, "#FFC79A", "#FFE6C4", "#DB9A6A", "#2B4FA8")
    cloth(
        p,
        Fill(
            "M30 64Q20 42 37 34Q32 22 38 14Q50 18 52 27Q64 20 58 5Q84 14 80 31Q90 26 90 15Q100 28 93 37"
            "Q108 46 98 64Q90 48 64 48Q38 48 30 64z"
        ),
        "#FF7A2E",
        top="#FFC23C",
    )
    cloth(p, [Line("M34 50H94", 6)], "#2F3550")
    cloth(p, [ellipse(51, 50, 9), ellipse(77, 50, 9)], "#59C8E8", top="#C9F6FF")
    look(p)


@hero
def _(p):
    cloth(p, [ellipse(25, 34, 20), ellipse(103, 34, 20)], "#4B3794", top="#8A6AE0")
    head(p, "#A8683F", "#C98A5A", "#7A4526", "#F27DB0")
    cloth(p, Fill("M29 66Q22 28 64 27Q106 28 99 66Q94 52 74 44Q58 58 29 66z"), "#3A2C66", top="#6A4FB8")
    look(p)


@hero
def _(p):
    head(p, "#E0A070", "#F7C79A", "#A86A40", "#5F7A4A")
    cloth(p, Fill("M29 70Q32 104 64 104Q96 104 99 70Q92 80 78 77Q64 73 50 77Q36 80 29 70z"), "#6B4630")
    cloth(p, Fill("M25 56Q22 18 64 17Q106 18 103 56Q64 44 25 56z"), GOLD, top=GOLD_TOP)
    cloth(p, ellipse(64, 36, 11), "#E9F7FF")
    eyes(p, 64)
    p.flat([Line("M55 87H73", 4.5)], "#FFE6C4")


@hero
def _(p):
    cloth(p, [Line("M31 64V100", 15), Line("M97 64V100", 15)], "#FFE08A")
    head(p, "#FFE0CC", "#FFF4EA", "#E0A890", "#4FA8F5")
    cloth(p, ellipse(64, 14, 11), "#FFFFFF", top="#FFFFFF")
    cloth(p, Fill("M29 54Q28 18 64 18Q100 18 99 54z"), "#3C8FE0", top="#8FD0FF")
    cloth(p, [Line("M33 52H95", 15)], "#E3EEF9", top="#FFFFFF")
    look(p)


@hero
def _(p):
    cloth(p, ellipse(64, 58, 49), "#E0342C", top="#FF8A5A")
    cloth(p, Fill("M56 12Q64 8 72 12L69 44H59z"), "#FFFFFF")
    head(p, "#F2B184", "#FFD9B0", "#BD7A50", "#3A3F5C")
    cloth(p, Fill("M31 58Q34 34 50 36Q54 44 62 34Q70 44 78 35Q95 36 97 58Q80 48 64 50Q46 48 31 58z"), "#A82430")
    look(p)


@hero
def _(p):
    head(p, "#FFD2A8", "#FFEBD0", "#D69C70", "#25B29A")
    cloth(p, Fill("M92 38Q120 36 124 52Q106 58 92 54z"), "#1E8F5A")
    cloth(p, Fill("M29 58Q26 18 64 17Q102 18 99 58Q64 44 29 58z"), "#35C26E", top="#9BF0A8")
    cloth(p, Fill("M44 54Q50 36 66 44Q78 38 84 54Q72 48 66 58Q58 48 44 54z"), "#7B4A2C", top="#A9683A")
    look(p)


weapons = family("weapon")
evolved = family("evolved")


def weapon(draw):
    """Also as it is after its evolution: in its own light."""

    def bright(p):
        p.toy(star(64, 64, 62, inner=0.8, points=12, soft=3), "#FFD23C", outline=4, shade=0, rim=0, top="#FFF3A8")
        draw(p)
        for x, y, r in ((24, 26, 15), (106, 100, 12)):
            p.toy(star(x, y, r), "#FFFFFF", outline=3, shade=0, rim=0)

    evolved(bright)
    return weapons(draw)


@weapon
def _(p):
    fork = [Line("M64 116V76", 15), Line("M64 80Q38 72 32 32", 14), Line("M64 80Q90 72 96 32", 14)]
    p.toy(fork, BROWN, top="#C98549")
    p.toy([Line("M32 34Q64 66 96 34", 6)], "#F2545B", outline=4, shade=0, rim=0)
    p.toy(star(64, 46, 22), GOLD, outline=4, top=GOLD_TOP, low=GOLD_LOW)


@weapon
def _(p):
    p.toy([Line("M30 114L72 56", 13)], "#F27DB0", top="#FFC0DC")
    p.toy(star(80, 44, 42, inner=0.68, points=9), GOLD, top=GOLD_TOP, low=GOLD_LOW)
    p.toy(ellipse(80, 44, 18), "#FF8A3C", outline=4, top="#FFD08A")


@weapon
def _(p):
    p.toy([rect(18 + 23 * i, 24 + 5 * abs(i - 1), 25, 46, 9) for i in range(4)], "#9AA3B8", top="#D5DBE8")
    p.toy(rect(18, 58, 94, 50, 18), "#8890A8", top="#C3CADB")
    p.toy(rect(10, 64, 50, 24, 12), "#A7AFC4", top="#DDE2EE")


@weapon
def _(p):
    p.toy(Fill("M38 78H66L58 116H34z"), "#2466B8", top="#4FA8F5")
    p.toy([rect(82, 58, 38, 22, 9), rect(16, 52, 76, 34, 14)], "#3C8FE0", top="#9BD6FF")
    p.toy(ellipse(52, 38, 25), "#DCEBFA", top="#FFFFFF", low="#A5C8EC")


@weapon
def _(p):
    p.toy(star(64, 64, 60, inner=0.7, points=11, soft=4), "#F2452C", top="#FF9A3C")
    p.toy(ellipse(64, 64, 38), "#FFB71B", top="#FFE98A", low="#E07A18")
    p.toy(ellipse(64, 64, 16), "#3A3F5C", outline=4)


@weapon
def _(p):
    p.toy([Line("M24 104Q22 26 104 24", 27)], "#25B29A", top="#8CF0D2", low="#147A68")
    p.flat([Line("M24 84Q26 76 28 70", 22), Line("M84 27Q76 28 70 31", 22)], "#FFFFFF", 0.75)


mech = family("mech")


def robot(colour, top, low, eye, crest):
    def draw(p):
        p.toy(crest, eye, shade=0, rim=0)
        p.toy([rect(6, 56, 16, 34, 6), rect(106, 56, 16, 34, 6)], low, shade=0, rim=0, top=colour)
        p.toy(rect(18, 32, 92, 84, 22), colour, shade=9, top=top, low=low)
        p.toy(rect(30, 50, 68, 34, 15), "#1E2550", outline=0, shade=0, rim=0, top="#2F3A78")
        for x in (48, 80):
            p.toy(ellipse(x, 67, 9), eye, outline=0, shade=0, rim=0, top="#FFFFFF")
        p.flat([Line("M50 98H78", 6)], "#FFFFFF", 0.8)

    return draw


for colours, crest in (
    (("#FF8A2E", "#FFC27A", "#C0551A", "#B07CFF"), Fill("M44 36L42 14L56 22L64 4L72 22L86 14L84 36z")),
    (("#F27DB0", "#FFC0DC", "#B8447A", "#FFD23C"), [ellipse(32, 24, 15), ellipse(96, 24, 15)]),
    (("#8890A8", "#CBD2E2", "#555D78", "#7BE07A"), [rect(36, 14, 56, 26, 6)]),
    (("#4FA8F5", "#B5E2FF", "#2466B8", "#C9F6FF"), [Line("M64 30V12M50 14L78 26M78 14L50 26", 7)]),
    (("#E8483C", "#FF9F8A", "#A02028", "#FFB71B"), Fill("M56 36Q40 20 62 4Q60 16 74 18Q82 28 72 36z")),
    (("#35C28E", "#A5F2CF", "#1A805C", "#39E0F5"), [Line("M64 34V16", 7), Line("M34 14H94", 11)]),
):
    mech(robot(*colours, crest))


wing = family("wing")
FEATHERS = ("M34 92Q50 40 108 20", "M38 94Q64 62 112 50", "M42 98Q70 84 106 78", "M42 102Q66 104 90 102")


def feathers(colour, top, low, knob):
    def draw(p):
        for i, d in reversed(list(enumerate(FEATHERS))):
            p.toy(Line(d, 20 - 2 * i), colour, shade=5, rim=0, top=top, low=low)
        p.toy(ellipse(28, 100, 16), knob, shade=5)

    return draw


wing(feathers("#E6D2A8", "#FFFFFF", "#B8925A", GOLD))


@wing
def _(p):
    p.toy([ellipse(78, 42, 36, 32), ellipse(72, 90, 27, 23)], "#F27DB0", top="#FFC8E2", low="#B8447A")
    p.flat([ellipse(84, 40, 15, 13), ellipse(74, 91, 10, 8)], "#FFE98A")
    p.toy([Line("M30 30V108", 14)], "#5A3A78", top="#9A74C8")


@wing
def _(p):
    p.toy(Fill("M22 104Q28 34 112 16Q100 36 108 54Q90 54 88 76Q68 74 62 98Q44 92 22 104z"), "#4CB84A", top="#B2F07A")
    p.flat([Line("M28 98Q46 48 104 22M32 98Q58 64 100 54M34 100Q54 84 82 76", 5)], "#1F7A34")


wing(feathers("#6AD2F2", "#F2FFFF", "#2E8FC0", "#DFF8FF"))
wing(feathers("#FF7A2E", "#FFE26A", "#D0341E", "#F2452C"))


@wing
def _(p):
    puffs = [ellipse(34, 90, 23), ellipse(62, 66, 29), ellipse(94, 42, 25), ellipse(74, 92, 24), ellipse(102, 72, 19)]
    p.toy(puffs, "#D2E6FA", top="#FFFFFF", low="#9CC2EA")


companion = family("companion")


def animal(fur, top, low, ears, muzzle=None, nose=INK):
    def draw(p):
        p.toy(ears, fur, shade=0, rim=0, top=top)
        p.toy(ellipse(64, 70, 47, 43), fur, shade=7, top=top, low=low)
        if muzzle:
            p.flat(muzzle, "#FFF4E2")
        eyes(p, 64, 19, 6.5)
        p.flat([ellipse(64, 80, 7, 5)], nose)
        p.flat([Line("M54 90Q64 98 74 90", 4.5)], INK)

    return draw


POINTED = [rounded([(20, 52), (24, 8), (56, 34)], 6), rounded([(108, 52), (104, 8), (72, 34)], 6)]
ROUND = [ellipse(28, 32, 18), ellipse(100, 32, 18)]
companion(animal("#C97A3C", "#F2B57A", "#8F4E20", POINTED, [ellipse(50, 84, 17, 14), ellipse(78, 84, 17, 14)]))


@companion
def _(p):
    p.toy(POINTED, "#7A5A9A", shade=0, rim=0)
    p.toy(ellipse(64, 70, 47, 45), "#8A6AB0", top="#C4A8E0", low="#5A3F7A")
    p.toy([ellipse(44, 62, 20), ellipse(84, 62, 20)], "#FFF4D2", outline=4, shade=0, rim=0)
    eyes(p, 62, 19, 8)
    p.toy(rounded([(54, 76), (74, 76), (64, 94)], 4), GOLD, outline=4, shade=0, rim=0)


companion(animal("#8F6A4C", "#C29A74", "#5F4229", [ellipse(24, 44, 11), ellipse(104, 44, 11)], [ellipse(64, 86, 30, 19)]))
companion(animal("#F2642C", "#FFA86A", "#B83A18", POINTED, [Fill("M20 76Q42 66 64 92Q86 66 108 76Q96 112 64 112Q32 112 20 76z")]))
companion(animal("#9A6238", "#C88E5A", "#683C1E", ROUND, [ellipse(64, 86, 22, 17)]))
companion(
    animal("#3CB878", "#A5F0B8", "#1E7A4C", [Line("M38 36L28 10", 13), Line("M90 36L100 10", 13)], [ellipse(64, 88, 28, 17)], "#1E7A4C")
)


backpack = family("backpack")


@backpack
def _(p):
    p.toy([Line("M48 24Q64 4 80 24", 9)], "#A82838", shade=0, rim=0)
    p.toy(rect(18, 24, 92, 92, 24), "#F2545B", top="#FF9A8F", low="#B8303E")
    p.toy(rect(14, 22, 100, 48, 22), "#D8404C", outline=4, top="#FF8A7F")
    p.toy(rect(32, 78, 64, 32, 12), "#FF8A84", outline=4, shade=0)
    p.toy(star(64, 46, 20), GOLD, outline=4, top=GOLD_TOP, low=GOLD_LOW)


@backpack
def _(p):
    p.toy([rect(8, 62, 22, 44, 9), rect(98, 62, 22, 44, 9)], "#8CC46A", shade=0)
    p.toy(rect(22, 36, 84, 82, 22), "#5E9A4A", top="#9BD67A", low="#3A6A30")
    p.toy(rect(12, 10, 104, 32, 16), "#E8663C", top="#FFB07A", low="#B03E1E")
    p.flat([rect(32, 10, 9, 32, 0), rect(86, 10, 9, 32, 0)], "#7A4A28")
    p.toy(ellipse(64, 80, 19), "#FFF4D2", outline=4, top="#FFFFFF")
    p.flat([Fill("M64 66L70 80L64 94L58 80z")], "#E0343C")


@backpack
def _(p):
    p.toy(ellipse(64, 64, 54), "#E8D08A", top="#FFF0BE", low="#B8984A")
    p.toy(ellipse(64, 62, 43), "#3FA860", outline=4, top="#8CE08A", low="#1F7040")
    spots = [ellipse(64, 62, 14)] + [ellipse(64 + 27 * x, 62 + 27 * y, 9) for x, y in ((0, -1), (0.87, -0.5), (0.87, 0.5), (0, 1), (-0.87, 0.5), (-0.87, -0.5))]
    p.flat(spots, "#B6F07A")


@backpack
def _(p):
    for x in (36, 92):
        p.toy(Fill(f"M{x - 12} 92H{x + 12}L{x} 124z"), "#FF8A3C", top="#FFE14A", shade=0, rim=0)
    p.toy(rect(50, 46, 28, 42, 8), "#5E6A94")
    for x in (36, 92):
        p.toy(rect(x - 19, 24, 38, 74, 18), "#DCE4F4", top="#FFFFFF", low="#9AA8C8")
        p.toy(Fill(f"M{x - 19} 42Q{x - 17} 14 {x} 4Q{x + 17} 14 {x + 19} 42z"), "#F2545B", outline=4, top="#FF9A8F")
        p.flat([rect(x - 17, 66, 34, 9, 0)], "#3FA9F5")


@backpack
def _(p):
    p.toy([Line("M26 50Q10 44 6 26", 13), Line("M102 50Q118 44 122 26", 13)], "#FFFFFF", shade=0)
    p.toy(star(64, 66, 58, inner=0.62, soft=7), GOLD, top=GOLD_TOP, low=GOLD_LOW)
    eyes(p, 64, 13, 6)
    p.flat([Line("M56 78Q64 86 72 78", 4.5)], INK)
    p.flat([ellipse(40, 76, 6, 4), ellipse(88, 76, 6, 4)], "#FF8FB1")
