"""The arena's portraits, the badges of its leagues, and the curtain before an opponent."""
from gear import eyes
from icons import icon
from surfaces import sprite
from toy import *

SKIN = ("#FFCFA0", "#FFE6C4", "#DB9A6A")
SMILE = Line("M52 82Q64 95 76 82", 4.5)


def portrait(number, sky, hair, shirt, behind, before):
    @icon(f"真人头像{number}")
    def _(p):
        p.toy(rect(6, 6, 116, 116, 26), sky[0], shade=7, top=sky[1])
        p.toy(Fill("M24 116Q24 92 64 92Q104 92 104 116z"), shirt[0], outline=4, shade=0, rim=0, top=shirt[1])
        if behind:
            p.toy(behind, hair[0], outline=4, shade=0, rim=0, top=hair[1])
        p.toy(ellipse(64, 66, 31), SKIN[0], outline=4, shade=5, rim=0, top=SKIN[1], low=SKIN[2])
        p.toy(before, hair[0], outline=4, shade=0, rim=0, top=hair[1])
        eyes(p, 68, 13, 4.5)
        p.flat([SMILE], INK)


portrait(
    1,
    ("#4FA8F5", "#A5DBFF"),
    ("#7B4A2C", "#A9683A"),
    ("#F2545B", "#FF8A86"),
    None,
    Fill("M32 64Q26 24 64 24Q102 24 96 64Q84 58 76 42Q60 58 32 64z"),
)
portrait(
    2,
    ("#FF9EC4", "#FFD6E6"),
    ("#E89A2E", "#FFD06A"),
    ("#8A6AE8", "#C9B4FF"),
    [ellipse(24, 66, 13, 20), ellipse(104, 66, 13, 20)],
    Fill("M32 62Q28 24 64 24Q100 24 96 62Q82 44 64 44Q46 44 32 62z"),
)
portrait(
    3,
    ("#57B84E", "#B9F08A"),
    ("#2F3A78", "#5A6AC8"),
    ("#FFB71B", "#FFE069"),
    None,
    [Fill("M32 52Q30 22 64 22Q98 22 96 52z"), rect(28, 46, 84, 10, 5)],
)

# A shield for each league; the higher ones wear wings, a crown, a gem.

SHIELD = Fill("M64 22Q82 34 104 32Q108 88 64 116Q20 88 24 32Q46 34 64 22z")
INNER = Fill("M64 38Q78 46 92 46Q92 84 64 102Q36 84 36 46Q50 46 64 38z")
WINGS = [Fill("M26 44L6 32Q6 62 28 74z"), Fill("M102 44L122 32Q122 62 100 74z")]
CROWN = Fill("M42 30L36 11L52 19L64 7L76 19L92 11L86 30z")

for name, (colour, top, low), sign, extras in (
    ("英勇青铜", ("#C9793E", "#EFA56B", "#8A4A28"), star(64, 70, 20), []),
    ("不屈白银", ("#A6B0CC", "#F2F4FB", "#6E7798"), star(64, 70, 20), []),
    ("荣耀黄金", ("#FFB71B", "#FFE069", "#D6781A"), star(64, 70, 20), WINGS),
    ("华贵铂金", ("#4CC9C0", "#C4FFF4", "#1F8A90"), star(64, 70, 20), [*WINGS, CROWN]),
    ("璀璨钻石", ("#8A6AE8", "#D9C9FF", "#4C36A8"), rounded([(48, 54), (80, 54), (90, 68), (64, 94), (38, 68)], 3), [*WINGS, CROWN]),
):

    @icon(name)
    def _(p, colour=colour, top=top, low=low, sign=sign, extras=extras):
        if extras:
            p.toy(extras, "#FFC93C", outline=4, shade=0, rim=0, top="#FFF0A0")
        p.toy(SHIELD, colour, shade=7, top=top, low=low)
        p.flat(INNER, low, 0.45)
        p.toy(sign, "#FFFFFF", outline=4, shade=0, rim=0, top="#FFFFFF", ink=low)


@sprite("arena-curtain", 340, 240)
def _(p):
    body = rect(3, 3, 334, 234, 19)
    p.toy(body, "#5C6CCB", outline=3, shade=6, top="#8FA0F4", low="#35459C")
    for x in range(-40, 340, 64):
        p.add(f'<g mask="{p.mask([body])}"><path d="M{x} 240L{x + 120} 0H{x + 150}L{x + 30} 240z" fill="#FFF" opacity="0.09"/></g>')
    mark = [Line("M140 88Q140 52 170 52Q202 52 200 84Q198 104 178 112Q170 116 170 136", 24), ellipse(170, 174, 15)]
    p.toy(mark, "#FFC93C", outline=7, shade=5, rim=0, top="#FFF0A0", low="#D6781A")


@icon("eraser")
def _(p):
    g = "rotate(-32 64 64)"
    p.toy(Fill(rect(20, 42, 88, 46, 10).d, g), "#F2779A", shade=6, top="#FFB4C8", low="#B84468")
    p.toy(Fill(rect(58, 42, 50, 46, 10).d, g), "#4FA8F5", outline=0, shade=6, rim=3, top="#A5DBFF", low="#2466B8")


@icon("versus", 128)
def _(p):
    p.toy([Line("M20 34L40 92L60 34", 17)], "#F2545B", outline=8, shade=5, rim=0, top="#FF9A8A", low="#A8283A")
    p.toy(
        [Line("M108 42Q100 32 88 34Q72 38 76 52Q80 62 92 64Q110 68 107 82Q102 94 88 93Q76 92 70 82", 15)],
        "#2F93F0",
        outline=8,
        shade=5,
        rim=0,
        top="#8FD3FF",
        low="#1E5AA8",
    )
