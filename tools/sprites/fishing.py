"""The pool, its fish, and what they are caught with."""
from icons import icon
from toy import *


def fish(number, colour, top, low, fins, body, tail, eye, back=None, marks=None):
    """`back` lies behind the body, `marks` on it: [shapes, colour]."""

    @icon(f"fish-{number}")
    def _(p):
        p.toy([Fill(tail)] + (back or []), fins, outline=4.5, shade=0, rim=0, top=light(fins, 0.4))
        p.toy(body, colour, outline=4.5, shade=8, top=top, low=low)
        for shapes, tone in marks or []:
            p.flat(shapes, tone, 0.9)
        x, y, r = eye
        p.flat(ellipse(x, y, r), "#FFFFFF")
        p.flat(ellipse(x + 1.5, y + 1, r * 0.6), INK)
        p.flat(ellipse(x + 3, y - 2, r * 0.2), "#FFFFFF")


LONG = Fill("M30 66Q54 32 88 40Q112 48 120 66Q112 86 88 92Q54 100 30 66z")
fish(1, "#FF8A2B", "#FFB95A", "#C9502A", "#FF9F3D", LONG, "M34 66L8 40Q18 66 8 92z", (98, 58, 8), [Fill("M50 48Q64 14 92 42z")],
     [([Line("M78 44Q86 66 78 89M52 52Q57 66 52 80", 9)], "#FFFFFF")])
fish(2, "#2F62E8", "#74BFFF", "#1B2E86", "#FFC93C", LONG, "M34 66L6 36Q20 66 6 96z", (98, 58, 8), [Fill("M44 54Q58 18 94 42z")],
     [([Line("M44 66Q62 52 84 58", 9)], "#1B2E86")])
fish(3, "#7B4CC8", "#C79BFF", "#4A2E8C", "#C58BFF", Fill("M28 74Q44 36 82 38Q118 44 118 78Q108 108 76 108Q44 108 28 74z"),
     "M32 74L6 52Q16 74 6 96z", (94, 68, 11), [Line("M76 44Q82 10 108 20", 5), ellipse(110, 26, 9)],
     [([Fill("M74 90L80 100L86 91L92 100L98 90L104 97L110 86Q94 92 74 90z")], "#FFFFFF"), ([ellipse(110, 26, 8)], "#FFF08A")])
spikes = [polygon([(66 + 42 * cos(radians(a - 8)), 66 + 42 * sin(radians(a - 8))), (66 + 60 * cos(radians(a)), 66 + 60 * sin(radians(a))),
                   (66 + 42 * cos(radians(a + 8)), 66 + 42 * sin(radians(a + 8)))]) for a in range(30, 360, 30) if a != 180]
fish(4, "#F7C02E", "#FFE98A", "#D98A12", "#FF9A3D", ellipse(66, 66, 45), "M26 66L4 48Q12 66 4 84z", (88, 54, 11), spikes,
     [([Fill("M28 78Q66 96 106 80Q92 108 66 109Q40 108 28 78z")], "#FFF6DC"), ([ellipse(106, 72, 5, 7)], "#F2708A")])
fish(5, "#3FB6D2", "#B7F4FA", "#1F7FA8", "#8FF0E8", Fill("M26 74Q56 50 92 56Q116 62 122 74Q112 86 92 90Q56 94 26 74z"),
     "M32 74L6 48Q18 74 6 100z", (102, 70, 7), [Fill("M52 66Q42 22 66 12Q84 34 92 62z")])
fish(6, "#FFB71B", "#FFF0A0", "#D6781A", "#FF8A2B", LONG, "M36 66L4 28Q20 66 4 104z", (98, 58, 8), [Fill("M36 54Q52 12 96 42z")],
     [([Line(f"M{x} {y}q8 6 0 12", 3.5) for x, y in ((50, 52), (64, 48), (78, 48), (57, 66), (71, 64), (64, 78), (78, 78))], "#FFF6C8")])


@icon("net")
def _(p):
    mesh = [Line(f"M{x} 14V114M14 {x}H114", 3) for x in range(24, 116, 16)]
    p.flat(ellipse(64, 64, 52), "#FFFFFF", 0.2)
    ring = p.mask([ellipse(64, 64, 52)])
    p.add(f'<g mask="{ring}" transform="rotate(45 64 64)">' + "".join(m.svg("#FFFFFF") for m in mesh) + "</g>")
    p.flat([Line(arc(64, 64, 53, 0, 359.9), 8)], INK)
    p.flat([Line(arc(64, 64, 53, 0, 359.9), 4.5)], "#FFD98A")
    for a in range(0, 360, 45):
        p.toy(ellipse(64 + 53 * cos(radians(a)), 64 + 53 * sin(radians(a)), 5), RED, outline=2, shade=0, rim=0)


@icon("net-gun", 192)
def _(p):
    p.toy(rounded([(68, 120), (74, 18), (118, 18), (124, 120)], 8), "#3D9BF2", shade=0, top="#9BDCFF")
    p.flat([rect(80, 30, 9, 90, 4)], "#FFFFFF", 0.5)
    p.toy(rect(62, 8, 68, 24, 10), YELLOW, shade=6)
    p.toy(rect(62, 84, 68, 18, 8), YELLOW, shade=5)
    p.toy(ellipse(96, 134, 48), RED, shade=9, top="#FF9A8A")
    p.toy(ellipse(96, 134, 22), "#FFF8EC", outline=3, shade=5, rim=0)
    p.flat(star(96, 134, 15, soft=4), YELLOW)


def weed(p, x, height, colour, lean=1):
    y = 1290
    for dx, k in ((-22, 0.7), (0, 1), (22, 0.8)):
        h = height * k
        p.flat(Line(f"M{x + dx} {y}q{26 * lean} {-h / 4:.0f} 0 {-h / 2:.0f}t0 {-h / 2:.0f}", 17), dark(colour, 0.25))
        p.flat(Line(f"M{x + dx - 3} {y}q{26 * lean} {-h / 4:.0f} 0 {-h / 2:.0f}t0 {-h / 2:.0f}", 9), colour)


def coral(p, x, y, s, colour):
    lines = [f"M{x} {y}V{y - 120 * s}", f"M{x} {y - 40 * s}q{44 * s} {-6 * s} {46 * s} {-62 * s}", f"M{x} {y - 30 * s}q{-46 * s} {-4 * s} {-50 * s} {-58 * s}",
             f"M{x + 36 * s} {y - 68 * s}l{34 * s} {-26 * s}", f"M{x} {y - 84 * s}l{-26 * s} {-36 * s}"]
    for tone, width in ((dark(colour, 0.35), 26), (colour, 18), (light(colour, 0.35), 6)):
        p.flat([Line(d, width * s) for d in lines], tone)


def pool():
    """Wider than the screen, for tablets."""
    p = Picture(960, 1280)
    p.add(f'<rect width="960" height="1280" fill="{p.gradient("#7FE9F2", "#1668B8", 0, 1180)}"/>')
    for x, w, o in ((120, 90, 0.2), (330, 140, 0.17), (600, 100, 0.2), (800, 150, 0.14)):
        beam = p.gradient("#FFFFFF", "#FFFFFF", 0, 900, (o * 1.6, 0))
        p.add(f'<path d="M{x} 0H{x + w}L{x + w * 0.4 - 160} 1000H{x - 160 - w * 1.2}z" fill="{beam}"/>')
    far = "M0 980Q90 860 170 930Q230 780 330 880Q420 960 520 900Q620 760 720 890Q800 840 960 950V1280H0z"
    p.flat(Fill(far), "#2C86C8", 0.75)
    p.flat(Fill("M0 1080Q130 980 270 1050Q400 1000 520 1070Q700 970 960 1060V1280H0z"), "#2272B2", 0.85)
    sand = "M0 1150Q180 1090 400 1130T960 1120V1280H0z"
    p.add(f'<path d="{sand}" fill="{p.gradient("#F0DDA2", "#B99A72", 1100, 1280)}"/>')
    for x, y, w in ((180, 1168, 90), (420, 1160, 120), (700, 1150, 110), (560, 1200, 80), (300, 1212, 100), (820, 1196, 90)):
        p.flat(Line(f"M{x} {y}q{w / 4} -9 {w / 2} 0t{w / 2} 0", 6), "#FFF3CC", 0.6)
    for x, y, r in ((250, 1150, 42), (308, 1166, 28), (716, 1142, 50), (655, 1160, 26)):
        p.flat(ellipse(x, y, r, r * 0.72), "#4B6A94")
        p.flat(ellipse(x - r * 0.15, y - r * 0.16, r * 0.72, r * 0.42), "#7C9CC2")
    weed(p, 165, 330, "#35B57A")
    weed(p, 800, 380, "#4CCB7C", -1)
    weed(p, 60, 210, "#2B9E86", -1)
    weed(p, 900, 230, "#2FA37C")
    coral(p, 345, 1160, 0.9, "#FF7FA0")
    coral(p, 612, 1168, 1.05, "#FF9A4D")
    coral(p, 236, 1196, 0.6, "#B48CFF")
    for x, y, r in ((210, 620, 9), (226, 580, 6), (216, 548, 4), (760, 520, 10), (748, 478, 7), (762, 440, 4), (500, 800, 7), (508, 766, 5)):
        p.flat(ellipse(x, y, r), "#FFFFFF", 0.35)
        p.flat(ellipse(x - r * 0.3, y - r * 0.3, r * 0.35), "#FFFFFF", 0.8)
    for y, o in ((0, 0.5), (14, 0.3)):
        wave = "".join(f"q20 {18 + y / 2} 40 0t40 0" for _ in range(12))
        p.add(f'<path d="M0 {y + 12}{wave}V0H0z" fill="#FFF" opacity="{o}"/>')
    return p


pictures = {"pool": pool()}
