"""Icons, 128 pixels square."""
from surfaces import sprite
from toy import *

GOLD, GOLD_TOP, GOLD_LOW = "#FFB71B", "#FFE069", "#D6781A"


def icon(name, size=128):
    return sprite(name, size)


def sign(p, shapes, colour="#F4EAD8"):
    """White signs, for use on buttons."""
    p.toy(shapes, colour, outline=6, shade=6, rim=0, top="#FFFFFF", low="#C9BFD2")


# Signs

for name, d in (
    ("check", "M30 68L54 92L98 40"),
    ("cross", "M36 36L92 92M92 36L36 92"),
    ("plus", "M64 30V98M30 64H98"),
    ("minus", "M30 64H98"),
    ("arrow-left", "M78 30L44 64L78 98"),
    ("arrow-right", "M50 30L84 64L50 98"),
    ("arrow-up", "M30 78L64 44L98 78"),
    ("arrow-down", "M30 50L64 84L98 50"),
    ("back", "M98 64H36M60 36L32 64L60 92"),
    ("menu", "M32 38H96M32 64H96M32 90H96"),
):
    icon(name)(lambda p, d=d: sign(p, Line(d, 20 if len(d) < 40 else 18)))


@icon("pause")
def _(p):
    sign(p, [rect(34, 28, 22, 72, 9), rect(72, 28, 22, 72, 9)])


@icon("play")
def _(p):
    sign(p, rounded([(38, 22), (106, 64), (38, 106)], 14))


@icon("fast-forward")
def _(p):
    sign(p, [rounded([(22, 30), (68, 64), (22, 98)], 10), rounded([(62, 30), (110, 64), (62, 98)], 10)])


@icon("home")
def _(p):
    sign(p, [rounded([(64, 18), (114, 66), (98, 72), (98, 106), (30, 106), (30, 72), (14, 66)], 8)])
    p.flat(Fill("M52 98V84A12 12 0 0 1 76 84V98z"), "#5A668F")


@icon("settings")
def _(p):
    teeth = [rect(53, 14, 22, 100, 7)]
    teeth = [Fill(teeth[0].d, f"rotate({a} 64 64)") for a in (0, 45, 90, 135)]
    sign(p, teeth + [ellipse(64, 64, 37)])
    p.flat(ellipse(64, 64, 20), INK)
    p.flat(ellipse(64, 65, 14), "#5A668F")


def refresh(p):
    sign(p, [Line(arc(64, 66, 34, -20, 250), 16), rounded([(54, 8), (88, 32), (54, 58)], 7)])


icon("refresh")(refresh)


@icon("question")
def _(p):
    sign(p, [Line("M44 48A20 20 0 1 1 74 64Q64 70 64 80", 18), ellipse(64, 103, 10.5)])


@icon("info")
def _(p):
    sign(p, [Line("M64 62V98", 20), ellipse(64, 32, 12)])


@icon("warning")
def _(p):
    p.toy(rounded([(64, 10), (120, 112), (8, 112)], 20), "#FFB61E", top="#FFE069", low="#D6781A")
    p.flat([Line("M64 48V72", 13), ellipse(64, 92, 7.5)], INK)


@icon("search")
def _(p):
    sign(p, [Line("M76 76L100 100", 20), Line(ellipse(54, 54, 27).d, 14)])


@icon("share")
def _(p):
    sign(p, [Line("M88 32L38 64L88 96", 10), ellipse(90, 32, 16), ellipse(38, 64, 16), ellipse(90, 96, 16)])


@icon("mail")
def _(p):
    p.toy(rect(14, 28, 100, 74, 12), "#F4EAD8", top="#FFFFFF", low="#CDBFA6")
    p.add(
        f'<path d="M20 36L64 72L108 36" fill="none" stroke="{INK}" stroke-width="6" stroke-linecap="round"'
        ' stroke-linejoin="round"/>'
    )


@icon("close")
def _(p):
    p.toy(ellipse(64, 64, 54), RED, outline=6, shade=10, rim=4, top="#FF8A86", low="#B32B4B")
    p.add('<path d="M26 46a44 44 0 0 1 76 0a70 52 0 0 0 -76 0z" fill="#FFF" opacity=".25"/>')
    p.toy(
        Line("M45 45L83 83M83 45L45 83", 17),
        "#FFF8EC",
        outline=4,
        shade=0,
        rim=0,
        top="#FFFFFF",
        ink="#8E2140",
    )


@icon("sound-on")
def _(p):
    sign(p, rounded([(14, 46), (34, 46), (64, 20), (64, 108), (34, 82), (14, 82)], 8))
    sign(p, [Line("M80 48Q90 64 80 80", 11), Line("M98 34Q116 64 98 94", 11)])


@icon("music-on")
def _(p):
    sign(
        p,
        [
            Line("M46 92V34L100 22V80", 12),
            Line("M46 40L100 28", 16),
            ellipse(34, 94, 18, 14),
            ellipse(88, 82, 18, 14),
        ],
    )


# Rewards


def coin(p, x, y, r):
    p.toy(
        ellipse(x, y, r),
        GOLD,
        outline=5,
        shade=r * 0.16,
        rim=3.5,
        top=GOLD_TOP,
        low=GOLD_LOW,
        span=(y - r, y + r),
    )
    p.flat(ellipse(x, y - r * 0.05, r * 0.73), "#E28D16")
    p.toy(
        ellipse(x, y + r * 0.01, r * 0.7),
        "#FFC533",
        outline=0,
        shade=0,
        rim=0,
        top="#FFD24A",
        span=(y - r, y + r),
    )
    p.flat(star(x, y + r * 0.05, r * 0.5, 0.52, r * 0.08), "#D6781A")
    p.flat(star(x, y - r * 0.01, r * 0.5, 0.52, r * 0.08), "#FFF1A8")
    p.gloss(x - r * 0.42, y - r * 0.58, r * 0.24, r * 0.11, -38, 0.85)


icon("coin")(lambda p: coin(p, 64, 64, 54))


@icon("coins")
def _(p):
    coin(p, 42, 46, 34)
    coin(p, 86, 54, 34)
    coin(p, 58, 84, 36)


@icon("double-coin")
def _(p):
    coin(p, 44, 48, 38)
    coin(p, 76, 62, 40)
    p.toy(
        [Line("M58 90L78 110M78 90L58 110", 10), Line("M90 86Q94 74 104 80Q112 90 90 112H112", 10)],
        "#FFFFFF",
        outline=7,
        shade=0,
        rim=0,
        top="#FFFFFF",
        ink="#C22F4E",
    )


@icon("diamond")
def _(p):
    gem = rounded([(34, 20), (94, 20), (120, 54), (64, 116), (8, 54)], 7)
    p.toy(gem, "#2FC1E8", shade=0, rim=0, top="#7DEBFF")
    facets = (
        ("34 20L46 54H8", "#A9F3FF", 0.9),
        ("34 20H94L82 54H46", "#D9FBFF", 0.95),
        ("94 20L120 54H82", "#5CD6F5", 0.9),
        ("8 54H46L64 116", "#39BDEB", 1),
        ("46 54H82L64 116", "#6FE0FA", 1),
        ("82 54H120L64 116", "#1C8FCB", 1),
    )
    p.add(
        f'<g mask="{p.mask([gem])}">'
        + "".join(f'<path d="M{d}z" fill="{c}" opacity="{o}"/>' for d, c, o in facets)
        + "</g>"
    )
    p.gloss(44, 34, 9, 4.5, -35, 0.95)


@icon("fragment")
def _(p):
    d = (
        "M26 42Q26 34 34 34H48Q54 34 51 28A15 15 0 1 1 77 28Q74 34 80 34H94Q102 34 102 42V56Q102 62 96 59"
        "A14 14 0 1 0 96 85Q102 82 102 88V104Q102 112 94 112H34Q26 112 26 104V88Q26 82 20 85A14 14 0 1 1 20 59Q26 62 26 56z"
    )
    p.toy(Fill(d, "translate(11 6) scale(.9)"), PURPLE, shade=8, top="#B49BFF", low="#4C36A8")
    p.flat(star(68, 72, 18, 0.52, 4), "#FFFFFF", 0.85)


@icon("energy")
def _(p):
    p.toy(
        rounded([(74, 6), (22, 72), (56, 72), (46, 122), (106, 50), (70, 50), (88, 6)], 7),
        "#FFC21E",
        top="#FFEE7A",
        low="#E07F17",
        shade=7,
    )


# What levels cost: a battery.
@icon("stamina")
def _(p):
    p.toy(rect(47, 11, 34, 22, 7), "#8A93A8", shade=4, rim=0, top="#C3CAD8")
    p.toy(rect(27, 23, 74, 94, 18), "#52C95A", shade=9, top="#9BEB7C", low="#2A8E55")
    p.toy(
        rounded([(70, 35), (42, 75), (62, 75), (56, 105), (88, 63), (67, 63), (78, 35)], 4),
        "#FFD23C",
        outline=4,
        shade=4,
        rim=0,
        top="#FFF1A0",
    )


# For pets' skills.
@icon("upgrade-token")
def _(p):
    p.toy(ellipse(64, 64, 54), PURPLE, outline=5, shade=8, rim=3.5, top="#B79BFF", low="#4C379E")
    p.flat(ellipse(64, 61, 40), "#5A43BE")
    arrow = [rounded([(64, 26), (96, 62), (32, 62)], 6), rect(50, 54, 28, 42, 6)]
    p.toy(arrow, "#FFD23C", outline=4, shade=5, rim=0, top="#FFF1A0")
    p.gloss(42, 33, 13, 6, -38, 0.85)


def trim(p, x, y):
    p.gloss(x, y, 13, 7, -35, 0.55)


def heart(p, full):
    d = "M64 112Q8 72 12 42A27 27 0 0 1 64 32A27 27 0 0 1 116 42Q120 72 64 112z"
    if full:
        p.toy(Fill(d), "#F2455B", shade=9, top="#FF8490", low="#A9264C")
        trim(p, 36, 42)
    else:
        hollow(p, Fill(d))


def hollow(p, shape):
    p.toy(shape, "#5B6796", shade=0, rim=0, top="#3B4675")
    p.add(
        f'<g mask="{p.mask([shape])}"><rect width="128" height="128" fill="#2A335E"'
        f' mask="{p.mask([shape], 7)}"/></g>'
    )


def big_star(p, full):
    shape = star(64, 69, 60, 0.56, 11)
    if full:
        p.toy(shape, GOLD, shade=8, top="#FFEC78", low=GOLD_LOW)
        p.gloss(50, 46, 9, 5, -60, 0.8)
    else:
        hollow(p, shape)


icon("heart")(lambda p: heart(p, True))
icon("heart-empty")(lambda p: heart(p, False))
icon("star")(lambda p: big_star(p, True))
icon("star-empty")(lambda p: big_star(p, False))


@icon("gift")
def _(p):
    p.toy(rect(20, 56, 88, 60, 9), "#F2545B", shade=8, top="#FF7B7B", low="#A9264C")
    p.toy(rect(53, 56, 22, 60), "#FFC533", outline=0, shade=8, rim=0, top="#FFDD57", low=GOLD_LOW)
    p.toy(
        [Line("M64 36Q44 4 30 18Q24 34 62 38M64 36Q84 4 98 18Q104 34 66 38", 10)],
        "#FFC533",
        outline=5,
        shade=4,
        rim=0,
        top="#FFE069",
        low=GOLD_LOW,
    )
    p.toy(rect(12, 38, 104, 26, 9), "#F2545B", shade=6, top="#FF8A86", low="#C22F4E")
    p.toy(rect(53, 38, 22, 26), "#FFC533", outline=0, shade=6, rim=0, top="#FFE98A", low=GOLD_LOW)


@icon("chest")
def _(p):
    p.toy(rect(12, 52, 104, 60, 10), "#A9683A", shade=9, top="#C98549", low="#6F3F2B")
    p.toy(Fill("M12 62V48A34 34 0 0 1 46 18H82A34 34 0 0 1 116 48V62z"), "#B8733E", shade=0, top="#E09B57")
    for x in (26, 86):
        p.toy(Fill(f"M{x} 21h16v86h-16z"), GOLD, outline=0, shade=0, rim=0, top=GOLD_TOP)
    p.flat(rect(12, 58, 104, 6), INK)
    p.toy(rect(50, 46, 28, 32, 8), GOLD, outline=5, shade=5, rim=3, top=GOLD_TOP, low=GOLD_LOW)
    p.flat([ellipse(64, 58, 4.5), Line("M64 58V67", 4.5)], INK)


@icon("trophy")
def _(p):
    p.toy(
        [Line("M36 26H16Q14 58 44 62M92 26H112Q114 58 84 62", 9)],
        GOLD,
        shade=4,
        rim=0,
        top=GOLD_TOP,
        low=GOLD_LOW,
    )
    p.toy(rect(54, 72, 20, 28), "#E9961A", shade=0, rim=0)
    p.toy(Fill("M32 14H96V42Q96 80 64 82Q32 80 32 42z"), GOLD, shade=7, top="#FFEC78", low=GOLD_LOW)
    p.toy(rect(34, 94, 60, 24, 7), "#7A4BC2", shade=6, top="#A97BEB", low="#4C2F8A")
    p.flat(star(64, 45, 18, 0.52, 3), "#FFF8D8", 0.95)


@icon("crown")
def _(p):
    p.toy(
        rounded([(12, 32), (40, 56), (64, 16), (88, 56), (116, 32), (104, 104), (24, 104)], 7),
        GOLD,
        shade=8,
        top="#FFEC78",
        low=GOLD_LOW,
    )
    for x, y, c in ((64, 76, "#F2455B"), (38, 80, "#2FC1E8"), (90, 80, "#2FC1E8")):
        p.flat(ellipse(x, y, 7), c)
        p.gloss(x - 2, y - 2.5, 2.4, 1.6, -30, 0.9)


@icon("egg")
def _(p):
    shape = Fill("M64 10C94 10 110 54 108 78A44 42 0 0 1 20 78C18 54 34 10 64 10z")
    p.toy(shape, "#F4E3C4", shade=9, top="#FFFFFF", low="#CDAE82")
    spots = "".join(
        ellipse(*q).svg("#2BB7C9")
        for q in ((40, 56, 11), (82, 40, 9), (72, 80, 14), (36, 92, 10), (102, 76, 9))
    )
    p.add(f'<g mask="{p.mask([shape])}" opacity=".85">{spots}</g>')
    trim(p, 46, 32)


@icon("key")
def _(p):
    p.toy(
        [Line(ellipse(42, 42, 20).d, 15), Line("M58 58L102 102M86 86L98 74M100 100L112 88", 13)],
        GOLD,
        shade=5,
        rim=2,
        top=GOLD_TOP,
        low=GOLD_LOW,
    )


# Power-ups


@icon("magnet")
def _(p):
    body = Line("M30 96V58A34 34 0 0 1 98 58V96", 30, cap="butt")
    p.toy(body, "#F2455B", shade=7, top="#FF8A86", low="#A9264C")
    for x in (15, 83):
        p.toy(rect(x, 84, 30, 30, 4), "#E8E9F4", shade=6, rim=0, top="#FFFFFF", low="#A6ACC6")
    p.add(
        '<path d="M28 50A37 37 0 0 1 62 20" fill="none" stroke="#FFF" stroke-width="7" stroke-linecap="round"'
        ' opacity=".7"/>'
    )


SHIELD = "M64 8Q88 26 112 24Q118 92 64 120Q10 92 16 24Q40 26 64 8z"


@icon("shield")
def _(p):
    p.toy(Fill(SHIELD), "#E4E9F5", shade=7, top="#FFFFFF", low="#A6ACC6")
    inner = "translate(14.1 13) scale(.78)"
    p.toy(Fill(SHIELD, inner), "#2F93F0", outline=0, shade=0, rim=0, top="#79CBFF")
    p.add(
        f'<g transform="{inner}"><path d="M64 8Q88 26 112 24Q118 92 64 120z" fill="#1B5FB8" opacity=".45"/></g>'
    )
    p.toy(star(64, 62, 25, 0.54, 4), "#FFF3C4", outline=0, shade=0, rim=0, top="#FFFFFF")


@icon("speed")
def _(p):
    p.toy(Fill("M40 30H62L82 64L62 98H40L58 64z"), ORANGE, shade=6, top="#FFC15A", low="#C9502A")
    p.toy(Fill("M74 30H96L116 64L96 98H74L92 64z"), ORANGE, shade=6, top="#FFC15A", low="#C9502A")
    p.toy(Line("M14 46H36M8 64H40M14 82H36", 8), "#FFF3C4", outline=5, shade=0, rim=0)


@icon("jump")
def _(p):
    p.toy(
        rounded([(64, 10), (110, 60), (84, 60), (84, 84), (44, 84), (44, 60), (18, 60)], 8),
        "#57C43A",
        shade=7,
        top="#A6EE6C",
        low="#2F8A3A",
    )
    p.toy(Line("M34 108H94", 14), "#57C43A", shade=5, rim=0, top="#93E35C", low="#2F8A3A")


@icon("rocket")
def _(p):
    g = "rotate(40 64 64)"
    p.toy(Fill("M52 96Q64 132 76 96z", g), "#FFC21E", shade=0, top="#FF8A3D")
    p.toy(
        [Fill("M44 62Q22 76 26 102L48 92z", g), Fill("M84 62Q106 76 102 102L80 92z", g)],
        "#F2455B",
        shade=0,
        rim=0,
    )
    p.toy(Fill("M64 2Q96 40 84 96H44Q32 40 64 2z", g), "#E4E9F5", shade=0, top="#FFFFFF")
    p.toy(Fill(ellipse(64, 50, 12).d, g), "#2F93F0", outline=5, shade=0, rim=3, top="#79CBFF")


@icon("peel")
def _(p):
    p.toy(Fill("M64 30Q30 40 14 92Q12 104 24 102Q52 84 62 60z"), "#FFD23F", shade=5, top="#FFEE8A", low="#D99A1E")
    p.toy(Fill("M64 30Q98 40 114 92Q116 104 104 102Q76 84 66 60z"), "#FFD23F", shade=5, top="#FFEE8A", low="#D99A1E")
    p.toy(Fill("M64 24Q44 66 54 108Q64 120 74 108Q84 66 64 24z"), "#FFDF5E", shade=5, top="#FFF3B0", low="#D99A1E")
    p.toy(rect(56, 12, 16, 22, 6), "#8A5A2E", shade=3, rim=0)


@icon("water-bubble")
def _(p):
    p.toy(ellipse(60, 66, 46), "#3FB4F0", shade=7, top="#A9EEFF", low="#1F7CC4")
    p.toy(ellipse(102, 28, 14), "#3FB4F0", shade=3, rim=2, top="#A9EEFF", low="#1F7CC4")
    p.gloss(44, 44, 16, 9)


@icon("saucer")
def _(p):
    p.flat(Fill("M40 82H88L108 122H20z"), "#FFF3B0", opacity=0.75)
    p.toy(Fill("M34 58A30 32 0 0 1 94 58z"), "#8FE4FF", shade=0, top="#E4FBFF")
    p.toy(ellipse(64, 68, 56, 20), "#8A6BFF", shade=6, top="#C3B0FF", low="#5A3FC2")
    for x in (28, 64, 100):
        p.flat(ellipse(x, 70 if x == 64 else 66, 6), "#FFE14D")


@icon("clock")
def _(p):
    p.toy(Line("M24 20L36 12M104 20L92 12", 12), "#F2545B", shade=0, rim=0)
    p.toy(ellipse(64, 68, 50), "#F2545B", shade=8, top="#FF8A86", low="#A9264C")
    p.toy(ellipse(64, 66, 36), "#F4EAD8", outline=0, shade=0, rim=0, top="#FFFFFF")
    p.flat([Line("M64 42V66L80 76", 8)], INK)


@icon("bomb")
def _(p):
    p.toy(Line("M84 40Q92 20 108 26", 8), BROWN, shade=0, rim=0, top="#D9A066")
    p.toy(star(110, 24, 15, 0.45, 2, 8), "#FFD23E", outline=4, shade=0, rim=0, top="#FFF3A8", ink="#D6541A")
    p.toy(ellipse(54, 74, 43), "#3A4474", shade=8, top="#6B78B8", low="#1E2550")
    p.toy(rect(68, 30, 24, 18, 5), "#8A93A8", shade=0, rim=0, top="#C9D0E2")
    trim(p, 38, 54)


# Things


@icon("lock")
def _(p):
    p.toy(Line("M38 64V42A26 26 0 0 1 90 42V64", 15), "#A6ACC6", shade=0, rim=2, top="#E8E9F4")
    p.toy(rect(20, 54, 88, 62, 15), GOLD, shade=9, top="#FFE069", low=GOLD_LOW)
    p.flat([ellipse(64, 79, 9), Line("M64 80V96", 8)], "#7A3F1C")


@icon("ad-video")
def _(p):
    p.toy(rect(10, 26, 108, 84, 16), "#7A5CE0", shade=9, top="#A98FFF", low="#4C36A8")
    p.toy(rounded([(50, 42), (88, 65), (50, 88)], 8), "#F4EAD8", outline=0, shade=0, rim=0, top="#FFFFFF")
    for x in (22, 98):
        for y in (38, 58, 78):
            p.flat(rect(x, y, 9, 10, 3), "#E6DCFF", 0.9)


@icon("shop")
def _(p):
    p.toy(rect(22, 52, 84, 62, 7), "#F4EAD8", shade=7, top="#FFFFFF", low="#CDBFA6")
    p.toy(rect(68, 72, 24, 36, 4), "#9A6B43", outline=4, shade=0, rim=0)
    p.toy(rect(32, 72, 26, 20, 4), "#7DD8FF", outline=4, shade=0, rim=0, top="#C9F1FF")
    p.flat(
        [
            Fill("M22 16H106L118 50H10z"),
            ellipse(22, 52, 17.5),
            ellipse(50, 52, 17.5),
            ellipse(78, 52, 17.5),
            ellipse(106, 52, 17.5),
        ],
        INK,
    )
    for i in range(4):
        x0, x1, t0, t1 = 11 + i * 26.5, 37.5 + i * 26.5, 25 + i * 19.5, 44.5 + i * 19.5
        d = f"M{t0} 20H{t1}L{x1} 50A13.25 14 0 0 1 {x0} 50z"
        p.toy(
            Fill(d),
            "#F2545B" if i % 2 == 0 else "#F4EAD8",
            outline=0,
            shade=4,
            rim=0,
            top="#FF8A86" if i % 2 == 0 else "#FFFFFF",
            low="#C22F4E" if i % 2 == 0 else "#D5C8B4",
        )


@icon("calendar")
def _(p):
    p.toy(rect(16, 22, 96, 92, 13), "#F4EAD8", shade=8, top="#FFFFFF", low="#CDBFA6")
    p.toy(
        Fill("M16 52V35A13 13 0 0 1 29 22H99A13 13 0 0 1 112 35V52z"),
        RED,
        outline=0,
        shade=0,
        rim=3,
        top="#FF8A86",
    )
    p.toy(Line("M42 14V32M86 14V32", 10), "#A6ACC6", outline=4, shade=0, rim=0, top="#E8E9F4")
    p.toy(Line("M46 80L60 94L86 66", 12), "#57C43A", outline=0, shade=0, rim=0)


@icon("map")
def _(p):
    parts = (
        ("M12 34L46 20V94L12 108z", "#93E35C"),
        ("M46 20L82 34V108L46 94z", "#6CCB45"),
        ("M82 34L116 20V94L82 108z", "#93E35C"),
    )
    p.flat([Fill(d) for d, _ in parts], INK)
    p.parts.append(Fill("M12 34L46 20L82 34L116 20V94L82 108L46 94L12 108z").svg(INK, 5))
    for d, c in parts:
        p.toy(Fill(d), c, outline=0, shade=6, rim=0, low="#2F8A3A")
    p.add(
        '<path d="M24 88Q44 56 62 72T96 52" fill="none" stroke="#FFF8EC" stroke-width="6" stroke-dasharray="9 9"'
        ' stroke-linecap="round"/>'
    )
    p.toy(
        Fill("M94 64Q76 42 80 30A15 15 0 0 1 108 30Q112 42 94 64z"),
        RED,
        outline=4,
        shade=0,
        rim=2,
        top="#FF8A86",
    )
    p.flat(ellipse(94, 34, 5), "#FFFFFF")


@icon("task")
def _(p):
    p.toy(rect(22, 18, 84, 98, 12), "#B8733E", shade=8, top="#D9935A", low="#6F3F2B")
    p.toy(rect(32, 30, 64, 74, 6), "#F4EAD8", outline=0, shade=0, rim=0, top="#FFFFFF")
    p.toy(rect(44, 8, 40, 22, 8), "#8A93A8", shade=4, rim=0, top="#C9D0E2", low="#5E6880")
    p.flat([Line("M62 50H86M62 68H86M62 86H86", 6)], "#8A93A8")
    p.flat([Line("M40 50L45 55L53 45M40 68L45 73L53 63", 5)], "#3FA93A")
    p.flat(ellipse(46, 86, 4), "#8A93A8")


@icon("ranking")
def _(p):
    for x, y, c, t, l in (
        (10, 66, "#A6ACC6", "#E8E9F4", "#7A83A3"),
        (82, 78, "#C9793E", "#EFA56B", "#8A4A28"),
        (46, 40, GOLD, GOLD_TOP, GOLD_LOW),
    ):
        p.toy(rect(x, y, 36, 114 - y, 6), c, shade=6, rim=3, top=t, low=l)
    p.toy(star(64, 21, 17, 0.54, 2), "#FFD23E", outline=4, shade=0, rim=0, top="#FFF3A8")


@icon("hero")
def _(p):
    p.toy(Fill("M18 116Q18 80 64 80Q110 80 110 116z"), "#2F93F0", shade=0, top="#79CBFF")
    p.toy(ellipse(64, 48, 37), "#FFCFA0", shade=7, top="#FFE6C4", low="#DB9A6A")
    p.toy(
        Fill("M26 50Q22 8 64 8Q106 8 102 50Q84 44 74 28Q58 46 26 50z"),
        "#7B4A2C",
        outline=4,
        shade=0,
        rim=0,
        top="#A9683A",
    )
    p.flat([ellipse(50, 57, 5, 6.5), ellipse(78, 57, 5, 6.5)], INK)
    p.flat([Line("M55 71Q64 79 73 71", 4.5)], INK)


@icon("pet")
def _(p):
    p.toy(
        [ellipse(24, 58, 13, 16), ellipse(104, 58, 13, 16), ellipse(47, 32, 14, 18), ellipse(81, 32, 14, 18)],
        ORANGE,
        shade=5,
        top="#FFC15A",
        low="#C9502A",
    )
    p.toy(
        Fill("M64 56Q82 56 94 82Q104 110 82 114Q64 106 46 114Q24 110 34 82Q46 56 64 56z"),
        ORANGE,
        shade=8,
        top="#FFB65A",
        low="#C9502A",
    )


@icon("robot")
def _(p):
    p.toy([Line("M64 26V12", 7), ellipse(64, 12, 8)], "#F2545B", shade=0, rim=0, top="#FF8A86")
    p.toy([rect(6, 52, 16, 34, 6), rect(106, 52, 16, 34, 6)], "#4C36A8", shade=0, rim=0, top="#7A5CE0")
    p.toy(rect(18, 28, 92, 84, 22), PURPLE, shade=9, top="#B49BFF", low="#4C36A8")
    p.toy(rect(30, 46, 68, 34, 15), "#1E2550", outline=0, shade=0, rim=0, top="#2F3A78")
    for x in (48, 80):
        p.toy(ellipse(x, 63, 9), "#39E0F5", outline=0, shade=0, rim=0, top="#C9FBFF")
    p.flat([Line("M50 94H78", 6)], "#E6DCFF")


@icon("weapon")
def _(p):
    g = "rotate(45 64 64)"
    blade = rounded([(64, -12), (77, 6), (77, 82), (51, 82), (51, 6)], 4)
    p.toy(Fill(blade.d, g), "#C9D0E2", shade=0, rim=0, top="#FFFFFF")
    p.toy(Fill(rect(57, 88, 14, 38, 6).d, g), BROWN, shade=0, rim=0, top="#C98549")
    p.toy(Fill(rect(36, 78, 56, 14, 7).d, g), GOLD, shade=4, rim=2, top=GOLD_TOP, low=GOLD_LOW)


@icon("swipe-hand")
def _(p):
    hand = [
        Line("M56 84V26", 23),
        Line("M76 84V64", 22),
        Line("M94 88V72", 20),
        Line("M54 92Q36 84 28 72", 19),
        Fill("M45 66H104V92Q102 122 76 122Q54 122 45 104z"),
    ]
    p.toy(hand, "#F4EAD8", shade=7, rim=0, top="#FFFFFF", low="#D3BFA0")
    p.add(
        f'<path d="M67 70V58M86 74V64" stroke="{INK}" stroke-width="4" stroke-linecap="round" opacity=".55"/>'
    )


@icon("swipe-trail")
def _(p):
    p.flat(Line("M18 64H84", 14), "#FFFFFF", 0.9)
    p.flat(rounded([(76, 34), (116, 64), (76, 94)], 8), "#FFFFFF", 0.9)


@icon("pin")
def _(p):
    p.toy(Fill("M64 122Q22 74 26 46A38 38 0 0 1 102 46Q106 74 64 122z"), RED, outline=6, shade=6, rim=4, top="#FF8A86")
    p.toy(ellipse(64, 48, 16), "#FFF8EC", outline=0, shade=0, rim=0, top="#FFFFFF")


# Drawn out along a way on the map.
@icon("way")
def _(p):
    p.toy(Fill("M50 124L54 52H28L64 4L100 52H74L78 124z"), ORANGE, outline=5, shade=0, rim=3, top="#FFD65C")


# Goals, games and services


@icon("done")
def _(p):
    p.toy(ellipse(64, 64, 54), "#57C43A", outline=6, shade=10, rim=4, top="#93E35C", low="#2F8A3A")
    p.toy(Line("M40 66L57 83L89 47", 17), "#FFF8EC", outline=4, shade=0, rim=0, top="#FFFFFF", ink="#2B6B33")


@icon("parcel")
def _(p):
    p.toy(
        rounded([(64, 8), (118, 34), (118, 92), (64, 120), (10, 92), (10, 34)], 7), "#C98549", shade=0, rim=0
    )
    p.add(
        '<path d="M13 36L64 62V117L13 91z" fill="#D9985A"/><path d="M115 36L64 62V117L115 91z" fill="#A9683A"/>'
        '<path d="M64 11L115 35L64 61L13 35z" fill="#F3BF80"/><path d="M34 22L49 16L100 41V64L86 71V48z" fill="#FFF3D6"/>'
        '<path d="M86 48L100 41V64L86 71z" fill="#D9C49C"/>'
    )
    p.flat(Line("M24 76L44 86", 6), "#7A4A28", 0.8)


@icon("flag")
def _(p):
    p.toy(Line("M30 14V116", 11), "#A6ACC6", shade=0, rim=2, top="#E8E9F4")
    cloth = Fill("M36 18Q58 8 76 20T114 20V72Q94 82 76 72T36 72z")
    p.toy(cloth, "#F4EAD8", shade=0, rim=0, top="#FFFFFF")
    squares = "".join(
        f'<rect x="{36 + i * 16}" y="{8 + j * 16}" width="16" height="16"/>'
        for i in range(5)
        for j in range(5)
        if (i + j) % 2
    )
    p.add(f'<g mask="{p.mask([cloth])}" fill="#3A4474">{squares}</g>')


@icon("boss")
def _(p):
    p.toy(
        [Fill("M30 44Q4 34 12 6Q24 26 50 28z"), Fill("M98 44Q124 34 116 6Q104 26 78 28z")],
        "#F4E3C4",
        shade=5,
        top="#FFFFFF",
        low="#CDAE82",
    )
    p.toy(
        Fill("M64 20Q112 20 112 68Q112 116 64 116Q16 116 16 68Q16 20 64 20z"),
        "#C9366B",
        shade=9,
        top="#F2668E",
        low="#7E2160",
    )
    p.toy([ellipse(44, 64, 13), ellipse(84, 64, 13)], "#FFE680", outline=4, shade=0, rim=0, top="#FFFBE0")
    p.flat([ellipse(47, 66, 5.5), ellipse(81, 66, 5.5), Line("M28 44L56 54M100 44L72 54", 8)], INK)
    p.toy(Fill("M36 86H92Q88 106 64 106Q40 106 36 86z"), "#4A1440", outline=4, shade=0, rim=0)
    p.flat([Fill("M44 86H56L50 97z"), Fill("M72 86H84L78 97z")], "#FFFFFF")


@icon("boot")
def _(p):
    p.toy(rect(12, 94, 106, 20, 9), "#F4EAD8", shade=7, rim=0, top="#FFFFFF", low="#CDBFA6")
    p.toy(
        Fill("M18 30Q18 20 30 22L54 26Q62 50 80 56L106 64Q118 70 116 98H14Q12 60 18 30z"),
        "#2F93F0",
        shade=6,
        top="#79CBFF",
        low="#1B5FB8",
    )
    p.flat(Line("M62 50L74 42M74 58L84 48", 7), "#FFFFFF")
    p.toy(Fill("M14 74Q44 64 62 98H14z"), YELLOW, outline=0, shade=0, rim=0)


@icon("wing")
def _(p):
    feathers = [
        Line("M34 92Q50 40 108 20", 20),
        Line("M38 94Q64 62 112 50", 18),
        Line("M42 98Q70 84 106 78", 17),
        Line("M42 102Q66 104 90 102", 15),
    ]
    for feather in feathers[::-1]:
        p.toy(feather, "#BFE3FF", shade=5, rim=0, top="#FFFFFF", low="#7FB4E8")
    p.toy(ellipse(28, 100, 16), GOLD, shade=5, top=GOLD_TOP, low=GOLD_LOW)


@icon("fish")
def _(p):
    p.toy(Fill("M84 64L118 34Q108 64 118 94z"), "#FF8A3D", shade=0, rim=0, top="#FFC15A")
    p.toy(
        Fill("M8 66Q34 24 70 30Q92 36 98 64Q92 94 70 100Q34 106 8 66z"),
        "#FF8A3D",
        shade=9,
        top="#FFC15A",
        low="#C9502A",
    )
    p.add('<path d="M52 34Q64 64 52 98" fill="none" stroke="#FFF" stroke-width="9" opacity=".85"/>')
    p.flat(ellipse(32, 58, 8), "#FFFFFF")
    p.flat(ellipse(31, 59, 4.5), INK)


@icon("wheel")
def _(p):
    p.toy(ellipse(64, 68, 52), GOLD, shade=6, top=GOLD_TOP, low=GOLD_LOW)
    colours = ("#F2545B", "#FFF3C4", "#2F93F0", "#FFF3C4", "#57C43A", "#FFF3C4", "#7A5CE0", "#FFF3C4")
    for i, colour in enumerate(colours):
        (x0, y0), (x1, y1) = [
            (64 + 41 * cos(radians(a)), 67 + 41 * sin(radians(a))) for a in (i * 45, i * 45 + 45)
        ]
        p.add(f'<path d="M64 67L{x0:.1f} {y0:.1f}A41 41 0 0 1 {x1:.1f} {y1:.1f}z" fill="{colour}"/>')
    p.toy(ellipse(64, 67, 11), GOLD, outline=4, shade=3, rim=2, top=GOLD_TOP, low=GOLD_LOW)
    p.toy(rounded([(48, 6), (80, 6), (64, 34)], 5), RED, outline=4, shade=0, rim=2, top="#FF8A86")


@icon("cards")
def _(p):
    p.toy(
        Fill(rect(22, 22, 56, 80, 9).d, "rotate(-14 50 62)"), "#7A5CE0", shade=6, top="#A98FFF", low="#4C36A8"
    )
    p.toy(
        Fill(rect(50, 26, 58, 82, 9).d, "rotate(10 79 67)"), "#F4EAD8", shade=6, top="#FFFFFF", low="#CDBFA6"
    )
    p.add(
        f'<g transform="translate(56 44) rotate(10 23 23) scale(.36)">'
        f'{Fill("M64 112Q8 72 12 42A27 27 0 0 1 64 32A27 27 0 0 1 116 42Q120 72 64 112z").svg("#F2455B")}</g>'
    )


@icon("ticket")
def _(p):
    g = "rotate(-16 64 64)"
    p.toy(
        Fill("M8 38H120V54A11 11 0 0 0 120 76V92H8V76A11 11 0 0 0 8 54z", g),
        ORANGE,
        shade=7,
        top="#FFC15A",
        low="#C9502A",
    )
    p.add(f'<path d="M40 44V86" transform="{g}" stroke="#FFF3D6" stroke-width="4" stroke-dasharray="6 6"/>')
    p.flat(star(80, 60, 18, 0.54, 3, turn=-106), "#FFF3D6")


@icon("globe")
def _(p):
    shape = ellipse(64, 64, 52)
    p.toy(shape, "#2F93F0", shade=8, top="#79CBFF", low="#1B5FB8")
    land = (
        "M22 40Q40 14 62 18Q70 34 54 42Q58 56 42 58Q34 74 24 62z",
        "M74 48Q96 38 112 54Q114 84 92 100Q82 92 84 78Q68 70 74 48z",
        "M42 84Q58 80 62 96Q58 110 48 108Q38 98 42 84z",
    )
    p.add(f'<g mask="{p.mask([shape])}" fill="#7BD34F">' + "".join(f'<path d="{d}"/>' for d in land) + "</g>")
    p.gloss(42, 32, 12, 6, -35, 0.7)


@icon("exit")
def _(p):
    sign(p, [Line("M62 24H34Q28 24 28 30V98Q28 104 34 104H62", 15)])
    sign(p, [Line("M56 64H92", 15), rounded([(84, 38), (114, 64), (84, 90)], 6)])


@icon("edit")
def _(p):
    g = "rotate(45 64 64)"
    p.toy(Fill(rect(50, 2, 28, 24, 7).d, g), PINK, shade=0, rim=0)
    p.toy(Fill("M50 22H78V96L64 122L50 96z", g), GOLD, shade=0, rim=0, top=GOLD_TOP)
    p.add(
        f'<g transform="{g}"><path d="M50 96H78L64 122z" fill="#FFE6C4"/><path d="M58 111H70L64 122z" fill="{INK}"/>'
        '<path d="M69 22H78V96H69z" fill="#D6781A" opacity=".6"/></g>'
    )


@icon("target")
def _(p):
    p.toy(ellipse(64, 64, 54), RED, shade=8, top="#FF8A86", low="#A9264C")
    p.flat(ellipse(64, 62, 38), "#FFF8EC")
    p.flat(ellipse(64, 62, 25), RED)
    p.flat(ellipse(64, 62, 11), "#FFF8EC")


# Marks over what shall be tapped.
for name, paint in (("gq_bossdianjihong", RED), ("gq_bossdianjihuang", GOLD)):

    @icon(name)
    def _(p, paint=paint):
        p.toy(Line("M64 14A50 50 0 1 1 63.9 14", 13), paint, shade=0)
        p.toy([Line(f"M{x} {y}L{64 + (x - 64) * 0.45:.0f} {64 + (y - 64) * 0.45:.0f}", 11) for x, y in ((64, 4), (124, 64), (64, 124), (4, 64))], paint, shade=0)


@icon("snowflake")
def _(p):
    arms = "".join(
        f"M64 64L{64 + 48 * cos(radians(a)):.1f} {64 + 48 * sin(radians(a)):.1f}" for a in range(30, 390, 60)
    )
    tips = "".join(
        f"M{64 + 42 * cos(radians(a + d)):.1f} {64 + 42 * sin(radians(a + d)):.1f}L{64 + 27 * cos(radians(a)):.1f} {64 + 27 * sin(radians(a)):.1f}"
        for a in range(30, 390, 60)
        for d in (-24, 24)
    )
    p.toy([Line(arms, 11), Line(tips, 8)], "#9ADFFF", shade=4, rim=0, top="#FFFFFF", low="#5CA8E0")


@icon("fruit")
def _(p):
    p.toy(Fill("M14 46H114Q112 108 64 110Q16 108 14 46z"), "#57C43A", shade=0, top="#93E35C")
    p.flat(Fill("M20 46H108Q104 98 64 99Q24 98 20 46z"), "#E9FFD0")
    p.flat(Fill("M27 46H101Q97 90 64 91Q31 90 27 46z"), "#F2455B")
    p.flat([ellipse(x, y, 3.4, 5) for x, y in ((46, 58), (64, 62), (82, 58), (55, 74), (73, 74))], INK)


@icon("pineapple")
def _(p):
    for a, length in ((-38, 34), (38, 34), (-18, 42), (18, 42), (0, 46)):
        leaf = Fill(f"M64 54Q54 {54 - length * 0.6:.0f} 64 {54 - length}Q74 {54 - length * 0.6:.0f} 64 54z", f"rotate({a} 64 54)")
        p.toy(leaf, "#57C43A", outline=4, shade=0, rim=0, top="#93E35C")
    body = ellipse(64, 84, 33, 38)
    p.toy(body, GOLD, shade=7, top=GOLD_TOP, low=GOLD_LOW)
    lines = "".join(f"M{x} 40L{x + 70} 130M{x + 70} 40L{x} 130" for x in range(-6, 70, 19))
    p.add(f'<g mask="{p.mask([body])}"><path d="{lines}" stroke="#B9611A" stroke-width="4" opacity=".75"/></g>')


@icon("ice-cream")
def _(p):
    p.toy(rounded([(30, 62), (98, 62), (64, 126)], 7), "#E9A252", shade=0, top="#F8C987", low="#B06A28")
    p.add('<path d="M44 68L74 102M60 66L82 90M84 68L54 102M68 66L46 90" stroke="#A8622A" stroke-width="4" opacity=".7"/>')
    p.toy(Fill("M24 58A40 40 0 0 1 104 58Q104 74 92 70Q84 80 76 71Q66 82 56 71Q46 80 38 70Q24 74 24 58z"), PINK, shade=6)
    p.toy(ellipse(64, 17, 11), RED, outline=4, shade=3, rim=0)
    p.gloss(46, 40, 9, 5, -40, 0.7)


def medal(p, colour, top, low, number):
    p.toy(
        [Fill("M30 8H56L76 56L54 62z"), Fill("M98 8H72L52 56L74 62z")],
        "#2F93F0",
        shade=0,
        rim=0,
        top="#79CBFF",
    )
    p.toy(ellipse(64, 80, 38), colour, shade=7, top=top, low=low)
    p.flat(ellipse(64, 78, 27), low, 0.45)
    p.toy(Line(number, 9), "#FFFFFF", outline=4, shade=0, rim=0, top="#FFFFFF", ink=low)


for name, colours, number in (
    ("medal-1", (GOLD, GOLD_TOP, GOLD_LOW), "M57 69L66 64V93"),
    ("medal-2", ("#B4BCD2", "#F2F4FB", "#7A83A3"), "M54 70Q56 62 65 64Q76 70 54 92H75"),
    ("medal-3", ("#D98A4E", "#F9BE8A", "#94502C"), "M55 64H73L63 75Q76 76 72 87Q66 96 54 90"),
):
    icon(name)(lambda p, c=colours, n=number: medal(p, *c, n))


# How good a hero or his gear is

S_STROKE = "M76 52Q70 42 60 43Q48 45 50 56Q53 65 64 66Q78 69 77 79Q75 90 62 89Q52 88 49 80"


def grade(p, colour, top, low, letters):
    corners = [(64, 10), (112, 36), (112, 92), (64, 118), (16, 92), (16, 36)]
    p.toy(rounded(corners, 12), colour, shade=8, top=top, low=low)
    p.toy([Line(d, 12, t) for d, t in letters], "#FFFFFF", outline=5, shade=0, rim=0, top="#FFFFFF", ink=low)


for name, colours, letters in (
    (
        "grade_B",
        ("#4FA8F5", "#A5DBFF", "#2466B8"),
        [("M52 44V88M52 44H66Q78 46 76 55Q74 64 64 65H52M64 65Q80 66 78 77Q76 88 64 88H52", None)],
    ),
    ("grade_A", ("#A26BF0", "#D9B8FF", "#6435AE"), [("M48 89L64 43L80 89M54 75H74", None)]),
    ("grade_S", (GOLD, GOLD_TOP, GOLD_LOW), [(S_STROKE, None)]),
    (
        "grade_SS",
        ("#F2554A", "#FFB09A", "#A82430"),
        [(S_STROKE, "translate(-17 0)"), (S_STROKE, "translate(17 0)")],
    ),
):
    icon(name)(lambda p, c=colours, l=letters: grade(p, *c, l))
