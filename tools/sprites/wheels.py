"""The wheels of luck and the card game: discs, lamps, numbers of stars, suits."""
from surfaces import sprite
from toy import *

from title import word


def wedge(c, r, from_, to):
    points = [(c + r * sin(radians(a)), c - r * cos(radians(a))) for a in (from_, to)]
    return Fill(f"M{c} {c}L{points[0][0]:.2f} {points[0][1]:.2f}A{r} {r} 0 0 1 {points[1][0]:.2f} {points[1][1]:.2f}z")


def disc(p, count, colours, first):
    """Segments clockwise; the first begins at `first` degrees from the top."""
    c, r, step = p.width / 2, p.width / 2 - 8, 360 / count
    p.toy(ellipse(c, c, r), "#F2A31B", outline=7, shade=0, rim=5, top="#FFE069", low="#D6781A")
    p.flat(ellipse(c, c, r - 20), INK)
    for i in range(count):
        colour = colours[i % len(colours)]
        shape = wedge(c, r - 24, first + i * step, first + (i + 1) * step)
        glow = p.define(
            f'<radialGradient id="ID" gradientUnits="userSpaceOnUse" cx="{c}" cy="{c}" r="{r}">'
            f'<stop offset="0.2" stop-color="{light(colour, 0.45)}"/><stop offset="1" stop-color="{colour}"/></radialGradient>'
        )
        p.add(shape.svg(glow))
        p.add(f'<path d="{shape.d}" fill="none" stroke="#FFF8EC" stroke-width="4" stroke-linejoin="round"/>')


sprite("wheel-disc", 600)(lambda p: disc(p, 8, ("#7A5CE0", "#2F93F0", "#F2545B", "#FF9A1F"), 0))
sprite("lucky-disc", 600)(
    lambda p: disc(p, 10, ("#2F93F0", "#FFB61E", "#57C43A", "#F2545B", "#7A5CE0"), -18)
)


@sprite("wheel-pointer", 96, 112)
def _(p):
    p.toy(rounded([(10, 10), (86, 10), (48, 104)], 14), "#F2545B", outline=6, shade=7, top="#FF8A86", low="#B32B4B")
    p.flat(ellipse(48, 32, 11), "#FFF8EC")


@sprite("lucky-needle", 120, 300)
def _(p):
    """It turns around the middle of its lower end."""
    p.toy(rounded([(60, 8), (92, 250), (28, 250)], 12), "#F2545B", outline=6, shade=0, top="#FF8A86")
    p.toy(ellipse(60, 240, 50), "#FFB61E", outline=6, shade=9, top="#FFE069", low="#D6781A")
    p.flat(star(60, 240, 26, 0.54, 4), "#FFF8EC")


for family, colours in {
    "green": ("#57C43A", "#B6F27C", "#2F8A3A"),
    "red": ("#F2455B", "#FF9A86", "#A9264C"),
}.items():
    for sign in "0123456789":

        @sprite(f"zhuanpan_font_{family}_{sign}", 56, 72)
        def _(p, sign=sign, colours=colours):
            letter = word(sign, 8, 58, 60)[0]
            p.parts.append(letter.svg("#FFFFFF", 6))
            p.toy(letter, colours[0], outline=2, shade=3, rim=0, top=colours[1], low=colours[2], span=(10, 60))


def stroke(p, d, colours):
    p.parts.append(Line(d, 12).svg("#FFFFFF", 6))
    p.toy(Line(d, 12), colours[0], outline=2, shade=2, rim=0, top=colours[1], low=colours[2], span=(10, 60))


sprite("zhuanpan_font_green_-", 56, 72)(lambda p: stroke(p, "M14 38H42", ("#57C43A", "#B6F27C", "#2F8A3A")))
sprite("zhuanpan_font_red_+", 56, 72)(
    lambda p: stroke(p, "M12 38H44M28 22V54", ("#F2455B", "#FF9A86", "#A9264C"))
)


@sprite("daxiao_paomadeng_zhuangtai1", 64)
def _(p):
    """White, for its colour comes from a table."""
    glow = p.define(
        '<radialGradient id="ID" gradientUnits="userSpaceOnUse" cx="32" cy="32" r="31">'
        '<stop offset="0.45" stop-color="#FFF" stop-opacity="0.95"/><stop offset="1" stop-color="#FFF" stop-opacity="0"/></radialGradient>'
    )
    p.add(f'<rect width="64" height="64" fill="{glow}"/>')
    p.flat(ellipse(32, 32, 15), "#FFFFFF")


@sprite("daxiao_paomadeng_zhuangtai2", 64)
def _(p):
    p.flat(ellipse(32, 32, 17), "#3A4164")
    p.flat(ellipse(32, 32, 13), "#8A90A8")
    p.gloss(27, 26, 5, 3, -35, 0.6)


RED_SUIT, BLACK_SUIT = ("#F2455B", "#FF8490", "#A9264C"), ("#2A2F45", "#5A668F", "#141A3C")


def suit(number, colours, *shapes):
    @sprite(f"daxiao_pukepai_{number}", 96)
    def _(p):
        p.toy(list(shapes), colours[0], outline=0, shade=5, rim=0, top=colours[1], low=colours[2])


suit(0, RED_SUIT, Fill("M48 86Q6 54 8 32A21 21 0 0 1 48 24A21 21 0 0 1 88 32Q90 54 48 86z"))
suit(
    1,
    BLACK_SUIT,
    Fill("M48 8Q90 40 88 58A20 20 0 0 1 53 66Q54 80 64 88H32Q42 80 43 66A20 20 0 0 1 8 58Q6 40 48 8z"),
)
suit(2, RED_SUIT, rounded([(48, 6), (82, 48), (48, 90), (14, 48)], 8))
suit(
    3,
    BLACK_SUIT,
    ellipse(48, 28, 19),
    ellipse(27, 54, 19),
    ellipse(69, 54, 19),
    Fill("M43 40H53Q52 78 66 88H30Q44 78 43 40z"),
)


@sprite("exchange1_icon", 128)
def _(p):
    body = Fill("M12 38H116V54A11 11 0 0 0 116 76V92H12V76A11 11 0 0 0 12 54z", "rotate(-12 64 64)")
    p.toy(body, "#FFB61E", shade=8, top="#FFEE7A", low="#E07F17")
    p.toy(star(64, 66, 24, 0.54, 4, turn=-102), "#F2545B", outline=3, shade=3, rim=0, top="#FF8A86")
    p.add('<path d="M98 36L104 78" stroke="#B9611B" stroke-width="4" stroke-dasharray="6 6"/>')


@sprite("wheel-rim", 680)
def _(p):
    p.toy(ellipse(340, 334, 326), "#35459C", outline=7, shade=14, rim=5, top="#4A5DBE", low="#1E2868")
    p.flat(ellipse(340, 334, 288), "#1E2868")


@sprite("edge-lit", 128, 128, "56 56 56 56")
def _(p):
    """A glowing frame around a button."""
    for width, opacity in ((22, 0.25), (15, 0.5)):
        p.add(
            f'<rect x="14" y="14" width="100" height="100" rx="42" fill="none" stroke="#FFD23A" stroke-width="{width}" opacity="{opacity}"/>'
        )
    p.add('<rect x="14" y="14" width="100" height="100" rx="42" fill="none" stroke="#FFF6B8" stroke-width="7"/>')
