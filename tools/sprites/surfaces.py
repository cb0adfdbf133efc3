"""Panels, buttons, bars and particles. `sliced` gives the borders: left, bottom, right, top."""
from toy import *

sprites, sliced = {}, {}


def sprite(name, width, height=None, border=None):
    def keep(draw):
        picture = Picture(width, height)
        draw(picture)
        sprites[name] = picture
        if border:
            sliced[name] = border
        return draw

    return keep


def board(p, colour, low, radius, edge, outline=5, top=None, inner=None):
    body = rect(outline, outline, p.width - 2 * outline, p.height - 2 * outline, radius)
    p.toy(body, colour, outline=outline, shade=edge, rim=4, top=top or colour, low=low)
    if inner:
        i = outline + 10
        p.flat(Line(rect(i, i, p.width - 2 * i, p.height - 2 * i - edge + 2, radius - 8).d, 3), inner, 0.8)


for name, (colour, low, inner) in {
    "panel": (WHITE, "#E2C99B", "#F1DFBC"),
    "panel-dark": ("#35459C", "#1E2868", "#4A5DBE"),
    "panel-blue": ("#8FD3FF", "#4E9FE0", "#B5E4FF"),
    "panel-orange": ("#FFC067", "#DD7B2A", "#FFDCA0"),
    "panel-green": ("#9CE3A2", "#4FAE72", "#C4F2C4"),
    "panel-purple": ("#C4A6FA", "#8762CF", "#DDCBFF"),
}.items():
    sprite(name, 128, 136, "48 56 48 48")(lambda p, c=colour, d=low, i=inner: board(p, c, d, 38, 9, inner=i))


@sprite("panel-header", 128, 96, "48 40 48 36")
def _(p):
    board(p, ORANGE, "#C9502A", 30, 9, top="#FFB03A")


@sprite("card", 96, 100, "34 38 34 34")
def _(p):
    body = rect(3, 3, 90, 94, 24)
    p.toy(body, "#FFFFFF", outline=3, shade=6, rim=0, top="#FFFFFF", low="#D9C8A6", ink="#C8B28A")


@sprite("card-selected", 96, 100, "34 38 34 34")
def _(p):
    body = rect(6, 6, 84, 88, 22)
    p.toy(body, "#FFF3C4", outline=6, shade=6, rim=0, top="#FFFFFF", low="#F3D277", ink=YELLOW)


@sprite("slot", 96, 96, "32 32 32 32")
def _(p):
    body = rect(3, 3, 90, 90, 22)
    p.flat(body, "#EBD9B4")
    p.add(
        f'<g mask="{p.mask([body])}"><rect width="96" height="96" fill="#C9AC78" mask="{p.mask([body], 6)}"/></g>'
    )


def button(p, colour, low, top):
    body = rect(5, 5, p.width - 10, p.height - 10, 34)
    p.toy(body, colour, outline=5, shade=10, rim=4, top=top, low=low, span=(8, p.height - 16))
    p.flat(rect(20, 13, p.width - 40, 9, 4.5), "#FFFFFF", 0.35)


for name, colour, low, top in (
    ("button", "#2F93F0", "#1B5FB8", "#62BCFF"),
    ("button-green", "#57C43A", "#2F8A3A", "#93E35C"),
    ("button-yellow", "#FFB61E", "#D47A14", "#FFDD57"),
    ("button-red", "#F2545B", "#B32B4B", "#FF8A86"),
    ("button-purple", "#7A5CE0", "#4C36A8", "#A48BFF"),
    ("button-grey", "#9AA3B8", "#6B7490", "#C0C7D6"),
):
    sprite(name, 112, 112, "44 50 44 44")(lambda p, c=colour, l=low, t=top: button(p, c, l, t))


def round_button(p, colour, low, top):
    p.toy(ellipse(56, 56, 50), colour, outline=5, shade=9, rim=4, top=top, low=low)
    p.add('<path d="M22 40a38 38 0 0 1 68 0a60 44 0 0 0 -68 0z" fill="#FFF" opacity=".3"/>')


for name, colour, low, top in (
    ("round", "#2F93F0", "#1B5FB8", "#62BCFF"),
    ("round-green", "#57C43A", "#2F8A3A", "#93E35C"),
    ("round-yellow", "#FFB61E", "#D47A14", "#FFDD57"),
    ("round-red", "#F2545B", "#B32B4B", "#FF8A86"),
):
    sprite(name, 112)(lambda p, c=colour, l=low, t=top: round_button(p, c, l, t))


def tab(p, colour, low, top):
    body = Fill("M5 100V39A34 34 0 0 1 39 5H73A34 34 0 0 1 107 39V100z")
    p.toy(body, colour, outline=5, shade=0, rim=4, top=top)


@sprite("tab", 112, 92, "44 12 44 44")
def _(p):
    tab(p, "#7FA6DE", None, "#A9C8F2")


@sprite("tab-active", 112, 92, "44 12 44 44")
def _(p):
    tab(p, WHITE, None, "#FFFFFF")


def toggle(p, on):
    track = rect(5, 8, 118, 56, 28)
    colour = "#57C43A" if on else "#9AA3B8"
    p.toy(track, colour, outline=5, shade=0, rim=0, top=dark(colour, 0.22))
    p.toy(
        ellipse(94 if on else 34, 35, 27), "#F2EBDD", outline=5, shade=6, rim=0, top="#FFFFFF", low="#CDBFA6"
    )


sprite("toggle-on", 128, 72)(lambda p: toggle(p, True))
sprite("toggle-off", 128, 72)(lambda p: toggle(p, False))


def track(p, colour="#27346F", ink=INK, border=4):
    body = rect(border, border, p.width - 2 * border, p.height - 2 * border, 99)
    p.toy(body, light(colour, 0.12), outline=border, shade=0, rim=0, top=colour, ink=ink)


def fill(p, colour, low, top, inset=0):
    body = rect(inset, inset, p.width - 2 * inset, p.height - 2 * inset, 99)
    p.toy(body, colour, outline=0, shade=p.height / 6, rim=0, top=top, low=low)
    p.flat(
        rect(p.height * 0.35, p.height * 0.2, p.width - p.height * 0.7, p.height * 0.16, 9), "#FFFFFF", 0.55
    )


sprite("slider-track", 64, 32, "20 12 20 12")(track)
sprite("slider-fill", 48, 24, "14 10 14 10")(lambda p: fill(p, "#57C43A", "#2F8A3A", "#93E35C"))


@sprite("slider-handle", 72)
def _(p):
    p.toy(ellipse(36, 35, 29), "#FFC12E", outline=5, shade=7, rim=3, top="#FFE07A", low="#D47A14")
    p.flat(ellipse(36, 34, 10), "#FFFFFF", 0.75)


sprite("scroll-track", 24, 64, "10 24 10 24")(lambda p: p.flat(rect(2, 2, 20, 60, 10), INK, 0.22))


@sprite("scroll-handle", 24, 64, "10 24 10 24")
def _(p):
    p.toy(rect(3, 3, 18, 58, 9), "#2F93F0", outline=3, shade=4, rim=0, top="#62BCFF", low="#1B5FB8")


@sprite("input", 96, 80, "34 34 34 34")
def _(p):
    body = rect(4, 4, 88, 72, 24)
    p.toy(body, "#FFFFFF", outline=4, shade=0, rim=0, top="#FFFFFF", ink="#6E86B8")
    p.add(
        f'<g mask="{p.mask([body])}"><rect width="96" height="80" fill="#C9D6EE" mask="{p.mask([body], 6)}"/></g>'
    )


sprite("bar-track", 72, 44, "28 16 28 16")(lambda p: track(p, border=5))
sprite("bar-fill", 56, 32, "18 14 18 14")(lambda p: fill(p, "#FFB61E", "#E07F17", "#FFDD57"))
sprite("bar-fill-green", 56, 32, "18 14 18 14")(lambda p: fill(p, "#57C43A", "#2F8A3A", "#93E35C"))
sprite("bar-fill-red", 56, 32, "18 14 18 14")(lambda p: fill(p, "#F2545B", "#B32B4B", "#FF8A86"))
sprite("bar-fill-blue", 56, 32, "18 14 18 14")(lambda p: fill(p, "#2F93F0", "#1B5FB8", "#62BCFF"))


@sprite("bubble", 136, 124, "76 56 36 36")
def _(p):
    body = [rect(5, 5, 126, 88, 30), Fill("M36 84L34 116L70 84z")]
    p.toy(body, "#FFFFFF", outline=5, shade=7, rim=0, top="#FFFFFF", low="#DCCBA8")


@sprite("badge", 64, 64, "30 30 30 30")
def _(p):
    p.toy(rect(4, 4, 56, 56, 28), RED, outline=4, shade=6, rim=3)


def ribbon(p, colour, top, tail):
    for d in ("M6 20H48V66H6L20 43z", "M154 20H112V66H154L140 43z"):
        p.toy(Fill(d), tail, outline=4, shade=0, rim=0, top=mix(tail, colour, 0.3))
    p.toy(rect(26, 5, 108, 52, 10), colour, outline=4, shade=6, rim=3, top=top)


# A family of things has a ribbon and a panel of its colour.
for name, colours in {
    "ribbon": (RED, "#FF7F7D", "#C22F4E"),
    "ribbon-orange": ("#F58A1F", "#FFB94A", "#B9511B"),
    "ribbon-blue": ("#3D9BF2", "#7CC6FF", "#2560B4"),
    "ribbon-green": ("#3DB866", "#83E08F", "#1F7A4B"),
    "ribbon-purple": ("#8C5FE8", "#BC97FF", "#5A35A8"),
}.items():
    sprite(name, 160, 72, "60 20 60 20")(lambda p, c=colours: ribbon(p, *c))


sprite("white", 8, 8, "2 2 2 2")(lambda p: p.add('<rect width="8" height="8" fill="#FFF"/>'))


def soft(p, inset, blur, colour, opacity):
    name = f"blur{blur}"
    p.defs.append(
        f'<filter id="{name}" x="-50%" y="-50%" width="200%" height="200%">'
        f'<feGaussianBlur stdDeviation="{blur}"/></filter>'
    )
    r = rect(inset, inset, p.width - 2 * inset, p.height - 2 * inset, 20)
    p.add(f'<g filter="url(#{name})" opacity="{opacity}">{r.svg(colour)}</g>')


sprite("shadow", 96, 96, "44 44 44 44")(lambda p: soft(p, 20, 7, "#141A3C", 0.5))
sprite("glow", 96, 96, "44 44 44 44")(lambda p: soft(p, 20, 7, "#FFE58A", 1))


def radial(p, stops):
    h = p.width / 2
    stops = "".join(f'<stop offset="{o}" stop-color="#FFF" stop-opacity="{a}"/>' for o, a in stops)
    fill = p.define(
        f'<radialGradient id="ID" gradientUnits="userSpaceOnUse" cx="{h}" cy="{h}" r="{h - 1}">'
        f"{stops}</radialGradient>"
    )
    return p.add(f'<rect width="{p.width}" height="{p.width}" fill="{fill}"/>')


sprite("soft-dot", 64)(lambda p: radial(p, [(0, 1), (0.25, 0.82), (0.5, 0.4), (0.75, 0.1), (1, 0)]))
sprite("dial", 128)(lambda p: radial(p, [(0, 1), (0.96, 1), (1, 0)]))  # a cooldown
sprite("ring", 128)(lambda p: radial(p, [(0.62, 0), (0.78, 0.35), (0.87, 1), (0.92, 0.9), (1, 0)]))


@sprite("rays", 384)
def _(p):
    """Light around what is offered; white, to be tinted."""
    radial(p, [(0, 0.9), (0.3, 0.75), (0.65, 0.35), (1, 0)])
    wedges = "".join(
        f'<path d="M192 192L{192 + 300 * cos(a - 0.13):.1f} {192 + 300 * sin(a - 0.13):.1f}'
        f'L{192 + 300 * cos(a + 0.13):.1f} {192 + 300 * sin(a + 0.13):.1f}z" fill="#FFF"/>'
        for a in (radians(i * 30) for i in range(12))
    )
    p.parts.insert(0, f'<g mask="{p.define(f"""<mask id="ID">{wedges}</mask>""")}">')
    p.add("</g>")


@sprite("soap-bubble", 256)
def _(p):
    radial(p, [(0, 0.02), (0.55, 0.06), (0.8, 0.22), (0.92, 0.75), (0.96, 0.9), (1, 0)])
    blur = p.define('<filter id="ID"><feGaussianBlur stdDeviation="3"/></filter>')
    p.add(
        f'<g filter="{blur}" fill="none" stroke="#FFF" stroke-linecap="round">'
        '<path d="M48 104A86 86 0 0 1 98 50" stroke-width="15"/>'
        '<path d="M199 178A88 88 0 0 1 172 203" stroke-width="9" opacity="0.8"/></g>'
    )


@sprite("spark", 64)
def _(p):
    radial(p, [(0, 0.9), (0.2, 0.35), (0.45, 0.08), (0.7, 0)])
    p.flat(Fill("M32 1Q34 30 63 32Q34 34 32 63Q30 34 1 32Q30 30 32 1z"), "#FFFFFF")


@sprite("star-particle", 64)
def _(p):
    p.flat(star(32, 34, 25, 0.55, 3), "#FFFFFF")


@sprite("smoke", 128)
def _(p):
    p.defs.append('<filter id="s"><feGaussianBlur stdDeviation="3.5"/></filter>')
    puffs = ((64, 66, 34), (40, 76, 24), (88, 78, 24), (46, 48, 24), (80, 46, 26), (64, 88, 24))
    p.add(
        '<g filter="url(#s)">'
        + "".join(ellipse(*q).svg("#DDE3EE") for q in puffs)
        + "".join(ellipse(x - 3, y - 6, r * 0.74).svg("#FFFFFF") for x, y, r in puffs)
        + "</g>"
    )


@sprite("streak", 32, 128)
def _(p):
    shade = p.gradient("#FFFFFF", "#FFFFFF", 4, 124, (0, 1))
    p.add(f'<path d="M16 2Q30 100 26 112A10 10 0 0 1 6 112Q2 100 16 2z" fill="{shade}"/>')


@sprite("blob-shadow", 128)
def _(p):
    stops = ((0, 0.62), (0.45, 0.5), (0.75, 0.2), (1, 0))
    stops = "".join(f'<stop offset="{o}" stop-color="#10163A" stop-opacity="{a}"/>' for o, a in stops)
    fill = p.define(f'<radialGradient id="ID">{stops}</radialGradient>')
    p.add(f'<circle cx="64" cy="64" r="62" fill="{fill}"/>')


@sprite("edge", 128, 128)
def _(p):
    """Clear in the middle, to be stretched over the whole picture."""
    fill = p.define(
        '<radialGradient id="ID" gradientUnits="userSpaceOnUse" cx="64" cy="64" r="88">'
        '<stop offset="0.56" stop-color="#FFF" stop-opacity="0"/>'
        '<stop offset="0.8" stop-color="#FFF" stop-opacity="0.5"/>'
        '<stop offset="1" stop-color="#FFF"/></radialGradient>'
    )
    p.add(f'<rect width="128" height="128" fill="{fill}"/>')
