"""The logo and the title's background."""
from pathlib import Path

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

from toy import *

font = TTFont(Path(__file__).resolve().parents[2] / "content" / "Fonts" / "Nunito-ExtraBold.ttf")


class Letter(Fill):
    """A glyph, made fatter than the font has it."""

    fat = 3.5

    def svg(self, colour, grow=0.0):
        return super().svg(colour, grow + self.fat)


def word(text, x, y, size, bend=0.0, gap=0.0, slant=0.0, hop=()):
    """Letters from x on; the line is bent upwards in its middle and letters turn with it."""
    glyphs, names, scale = font.getGlyphSet(), font.getBestCmap(), size / font["head"].unitsPerEm
    widths = [glyphs[names[ord(c)]].width * scale + gap for c in text]
    total, letters, at = sum(widths), [], 0
    for i, (character, width) in enumerate(zip(text, widths)):
        middle = (at + width / 2) / total * 2 - 1
        turn = radians(bend * middle * 0.9)
        lift = bend * (1 - middle * middle) * 1.5 + (hop[i] if i < len(hop) else 0)
        cx, cy = x + at + width / 2, y - lift
        c, s = cos(turn), sin(turn)
        # glyph units, y up, to the picture, turned about the middle of the letter's foot
        pen = SVGPathPen(glyphs, lambda v: f"{v:.2f}".rstrip("0").rstrip("."))
        a, b, dx = c * scale, s * scale, -(width - gap) / 2
        glyphs[names[ord(character)]].draw(
            TransformPen(pen, (a, b, s * scale + slant * a, -c * scale + slant * b, cx + c * dx, cy + s * dx))
        )
        letters.append(Letter(pen.getCommands()))
        at += width
    return letters


def logo():
    p = Picture(600, 330)
    top = word("Brimble", 28, 166, 134, 9, 5, hop=(4, 0, 0, 3, 0, 6, 0))
    low = word("RUN", 184, 292, 138, 0, 8, slant=0.16)
    streaks = [Line("M44 232H158", 15), Line("M78 258H150", 15), Line("M30 284H142", 15)]
    for colour, grow in ((NIGHT, 19), ("#FFFFFF", 13)):
        p.parts += [s.svg(colour, grow) for s in low + top]
        p.parts += [s.svg(colour, grow - 4) for s in streaks]
    for streak, colour in zip(streaks, (YELLOW, ORANGE, RED)):
        p.toy(streak, colour, outline=4, shade=0, rim=3, top=light(colour, 0.3))
    for letter in low:
        p.toy(
            letter,
            "#1F7BE6",
            outline=7,
            shade=8,
            rim=4,
            top="#5CC4FF",
            low="#15459C",
            ink=NIGHT,
            span=(200, 305),
        )
    for letter in top:
        p.toy(
            letter,
            "#FF9A1F",
            outline=7,
            shade=7,
            rim=3.5,
            top="#FFE45A",
            low="#D4501E",
            ink=NIGHT,
            span=(65, 178),
        )
    p.toy(
        star(530, 226, 33, 0.54, 6, turn=-75),
        YELLOW,
        outline=7,
        shade=6,
        rim=4,
        top="#FFF3A0",
        low="#D4781E",
        ink=NIGHT,
    )
    p.toy(star(546, 286, 17, 0.54, 3, turn=-110), "#FFFFFF", outline=6, shade=0, rim=0, ink=NIGHT)
    return p


def cloud(p, x, y, size, colour="#FFFFFF", low="#D6EEFF", opacity=1.0):
    puffs = (
        (-60, 0, 30),
        (-28, -22, 38),
        (16, -30, 46),
        (58, -8, 34),
        (86, 6, 22),
        (0, 4, 34),
        (40, 4, 30),
        (-86, 8, 20),
    )
    body = [ellipse(x + dx * size, y + dy * size, r * size) for dx, dy, r in puffs]
    clip = p.mask([rect(x - 130 * size, y - 100 * size, 260 * size, 118 * size, 16 * size)])
    p.add(f'<g opacity="{opacity}" mask="{clip}">')
    p.toy(body, colour, outline=0, shade=14 * size, rim=0, top=colour, low=low)
    p.add("</g>")


def hill(p, d, top, bottom, y0, y1, rim="#FFFFFF"):
    shape = Fill(d)
    p.add(f'<path d="{d}" fill="{p.gradient(top, bottom, y0, y1)}"/>')
    p.add(
        f'<g mask="{p.mask([shape])}"><rect width="720" height="1280" fill="{rim}" opacity=".35"'
        f' mask="{p.mask([shape], 7)}"/></g>'
    )


def tree(p, x, y, size, colour=LEAF):
    p.flat(rect(x - 5 * size, y - 30 * size, 10 * size, 34 * size, 4 * size), BROWN)
    crown = [
        ellipse(x, y - 62 * size, 30 * size, 34 * size),
        ellipse(x - 20 * size, y - 44 * size, 20 * size),
        ellipse(x + 20 * size, y - 44 * size, 20 * size),
    ]
    p.toy(
        crown,
        colour,
        outline=0,
        shade=11 * size,
        rim=4 * size,
        top=mix(colour, "#B6F27C", 0.55),
        low=dark(colour, 0.28),
        span=(y - 96 * size, y),
    )


# The road's edges, far to near: each bend is a start, a pull and an end
LEFT = ((352, 858), (414, 884), (352, 944), (240, 1040), (284, 1110), (320, 1180), (190, 1282))
RIGHT = ((364, 858), (438, 884), (396, 944), (330, 1040), (424, 1110), (520, 1180), (570, 1282))


def along(edge, t):
    i = min(2, int(t * 3))
    t = t * 3 - i
    (x0, y0), (x1, y1), (x2, y2) = edge[2 * i : 2 * i + 3]
    a, b, c = (1 - t) ** 2, 2 * t * (1 - t), t * t
    return a * x0 + b * x1 + c * x2, a * y0 + b * y1 + c * y2


def background():
    p = Picture(720, 1280)
    p.add(f'<rect width="720" height="1280" fill="{p.gradient("#3FA9F5", "#D4F3FF", 0, 800)}"/>')
    rays = "".join(
        f'<path d="M560 250L{560 + 1500 * cos(radians(a - 5)):.0f} {250 + 1500 * sin(radians(a - 5)):.0f}'
        f'L{560 + 1500 * cos(radians(a + 5)):.0f} {250 + 1500 * sin(radians(a + 5)):.0f}z"/>'
        for a in range(0, 360, 24)
    )
    p.add(f'<g fill="#FFF" opacity=".09">{rays}</g>')
    for r, o in ((150, 0.16), (112, 0.25)):
        p.flat(ellipse(560, 250, r), "#FFF6C8", o)
    p.flat(ellipse(560, 250, 76), "#FFE680")
    p.flat(ellipse(560, 250, 66), "#FFF0A8")
    cloud(p, 130, 380, 1.05)
    cloud(p, 640, 470, 0.9)
    cloud(p, 330, 560, 0.62, opacity=0.9)
    cloud(p, 60, 640, 0.8, opacity=0.9)
    cloud(p, 520, 668, 1.0, opacity=0.85)
    hill(
        p,
        "M0 740Q90 640 190 700Q270 620 380 706Q480 640 570 700Q650 650 720 690V900H0z",
        "#9CCBF2",
        "#BDE6F7",
        640,
        800,
    )
    hill(p, "M0 790Q120 730 250 776T520 768T720 748V960H0z", "#6FC9C4", "#9BDDB8", 730, 880)
    p.add(f'<rect y="812" width="720" height="90" fill="{p.gradient("#2BB7C9", "#7FE3E2", 812, 880)}"/>')
    for x, y, w in ((70, 826, 70), (250, 838, 100), (430, 824, 60), (560, 842, 90), (150, 852, 60)):
        p.flat(rect(x, y, w, 5, 2.5), "#FFFFFF", 0.55)
    hill(p, "M0 880Q160 806 330 864T720 842V1280H0z", "#8FDD62", "#5FBF4A", 820, 1020)
    for x, y, s in ((60, 880, 0.62), (112, 866, 0.8), (600, 868, 0.75), (652, 866, 0.95), (546, 876, 0.55)):
        tree(p, x, y, s)
    hill(p, "M0 1010Q110 930 270 968Q470 1010 720 930V1280H0z", "#A4E86B", "#63C449", 940, 1280)
    for kerb, colour in ((0.13, "#F4F1E8"), (0, "#98A2BA")):
        sides = [(along(LEFT, s / 80), along(RIGHT, s / 80)) for s in range(81)]
        left = [(l[0] - (r[0] - l[0]) * kerb, l[1]) for l, r in sides]
        right = [(r[0] + (r[0] - l[0]) * kerb, r[1]) for l, r in sides]
        p.flat(polygon(left + right[::-1]), colour)
    for first, last in ((0.36, 0.44), (0.52, 0.61), (0.7, 0.8), (0.89, 1)):
        steps = [first + (last - first) * i / 12 for i in range(13)]
        sides = [(along(LEFT, s), along(RIGHT, s)) for s in steps]
        edge = [[(l[0] + (r[0] - l[0]) * at, (l[1] + r[1]) / 2) for l, r in sides] for at in (0.47, 0.53)]
        p.flat(polygon(edge[0] + edge[1][::-1]), "#FFF8EC")
    for x, y, s, c in (
        (92, 1100, 1.5, LEAF),
        (28, 1140, 1.9, "#3DB06A"),
        (640, 1070, 1.45, "#3DB06A"),
        (700, 1120, 1.9, LEAF),
    ):
        tree(p, x, y, s, c)
    for x, y, c in (
        (160, 1180, RED),
        (196, 1212, YELLOW),
        (60, 1220, "#FFFFFF"),
        (610, 1180, YELLOW),
        (660, 1216, PINK),
        (566, 1130, "#FFFFFF"),
        (210, 1060, "#FFFFFF"),
    ):
        p.flat([ellipse(x + 8 * cos(radians(a)), y + 8 * sin(radians(a)), 5.5) for a in range(0, 360, 72)], c)
        p.flat(ellipse(x, y, 4.5), "#FFB71B" if c != YELLOW else ORANGE)
    return p


pictures = {"loading_headline_Title": logo(), "background": background()}
