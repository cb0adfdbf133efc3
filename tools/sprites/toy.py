"""Vector drawing in the game's one style: bright bodies, ink outline, light from above."""
import io
import subprocess
from math import cos, radians, sin

import numpy
from PIL import Image

SKY, DEEP, SEA, GRASS, LEAF = "#6EC6FF", "#1F4E9E", "#2BB7C9", "#7BD34F", "#2F9E58"
SAND, ROAD, EDGE, WHITE = "#F7DFA3", "#8A93A8", "#F4F1E8", "#FFF8EC"
YELLOW, ORANGE, RED, PINK, PURPLE = "#FFC93C", "#FF8A3D", "#F2545B", "#FF8FB1", "#7A5CE0"
NIGHT, BROWN, INK = "#232B5D", "#9A6B43", "#2A2F45"
BLUE = "#3D9BF2"


def mix(a, b, t):
    pair = zip(bytes.fromhex(a[1:]), bytes.fromhex(b[1:]))
    return "#" + "".join(f"{round(x + (y - x) * t):02X}" for x, y in pair)


def light(colour, t=0.35):
    return mix(colour, "#FFFFFF", t)


def dark(colour, t=0.3):
    return mix(colour, "#3A1F6B", t)


class Fill:
    """A filled path."""

    def __init__(self, d, move=None):
        self.d, self.move = d, move

    def svg(self, colour, grow=0.0):
        move = f' transform="{self.move}"' if self.move else ""
        return (
            f'<path d="{self.d}" fill="{colour}" stroke="{colour}" stroke-width="{2 * grow}"'
            f' stroke-linejoin="round" fill-rule="nonzero"{move}/>'
        )


class Line:
    """A thick stroke with round ends."""

    def __init__(self, d, width, move=None, cap="round"):
        self.d, self.width, self.move, self.cap = d, width, move, cap

    def svg(self, colour, grow=0.0):
        move = f' transform="{self.move}"' if self.move else ""
        return (
            f'<path d="{self.d}" fill="none" stroke="{colour}" stroke-width="{self.width + 2 * grow}"'
            f' stroke-linejoin="round" stroke-linecap="{self.cap}"{move}/>'
        )


def rect(x, y, w, h, r=0):
    r = min(r, w / 2, h / 2)
    return Fill(
        f"M{x + r} {y}h{w - 2 * r}a{r} {r} 0 0 1 {r} {r}v{h - 2 * r}a{r} {r} 0 0 1 {-r} {r}"
        f"h{2 * r - w}a{r} {r} 0 0 1 {-r} {-r}v{2 * r - h}a{r} {r} 0 0 1 {r} {-r}z"
    )


def ellipse(x, y, rx, ry=None):
    ry = ry or rx
    return Fill(f"M{x - rx} {y}a{rx} {ry} 0 1 1 {2 * rx} 0a{rx} {ry} 0 1 1 {-2 * rx} 0z")


def polygon(points):
    return Fill("M" + "L".join(f"{x:.2f} {y:.2f}" for x, y in points) + "z")


def star(x, y, r, inner=0.56, soft=6, points=5, turn=-90):
    corners = []
    for i in range(2 * points):
        a, d = radians(turn + 180 * i / points), r * (inner if i % 2 else 1)
        corners.append((x + d * cos(a), y + d * sin(a)))
    return rounded(corners, soft)


def rounded(corners, soft):
    """A polygon with its corners cut by curves that begin `soft` before them."""
    d = ""
    for i, (x, y) in enumerate(corners):
        ends = []
        for ox, oy in (corners[i - 1], corners[(i + 1) % len(corners)]):
            length = ((ox - x) ** 2 + (oy - y) ** 2) ** 0.5
            t = min(0.5, soft / length)
            ends.append(f"{x + (ox - x) * t:.2f} {y + (oy - y) * t:.2f}")
        d += f"{'L' if d else 'M'}{ends[0]}Q{x:.2f} {y:.2f} {ends[1]}"
    return Fill(d + "z")


def arc(x, y, r, a0, a1):
    """A circle's piece from a0 to a1 degrees, clockwise from the right."""
    p0, p1 = [(x + r * cos(radians(a)), y + r * sin(radians(a))) for a in (a0, a1)]
    return (
        f"M{p0[0]:.2f} {p0[1]:.2f}A{r} {r} 0 {int(abs(a1 - a0) > 180)} {int(a1 > a0)} {p1[0]:.2f} {p1[1]:.2f}"
    )


class Picture:
    """One sprite; elements are added back to front."""

    def __init__(self, width, height=None):
        self.width, self.height = width, height or width
        self.parts, self.defs = [], []

    def add(self, text):
        self.parts.append(text)
        return self

    def define(self, text):
        name = f"d{len(self.defs)}"
        self.defs.append(text.replace("ID", name, 1))
        return f"url(#{name})"

    def mask(self, shapes, dy=None):
        """The shapes; with dy, what the shapes leave free when moved down by dy."""
        area = f'x="{-self.width}" y="{-self.height}" width="{3 * self.width}" height="{3 * self.height}"'
        colour = "#000" if dy is not None else "#FFF"
        inner = "".join(s.svg(colour) for s in shapes)
        if dy is not None:
            inner = f'<rect {area} fill="#FFF"/><g transform="translate(0 {dy})">{inner}</g>'
        return self.define(f'<mask id="ID" maskUnits="userSpaceOnUse" {area}>{inner}</mask>')

    def gradient(self, top, bottom, y0=0, y1=None, opacity=(1, 1)):
        y1 = self.height if y1 is None else y1
        return self.define(
            f'<linearGradient id="ID" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="{y0}" y2="{y1}">'
            f'<stop offset="0" stop-color="{top}" stop-opacity="{opacity[0]}"/>'
            f'<stop offset="1" stop-color="{bottom}" stop-opacity="{opacity[1]}"/></linearGradient>'
        )

    def toy(self, shapes, colour, outline=5.0, shade=6.0, rim=3.5, top=None, ink=INK, low=None, span=None):
        """A body in the house style: outline, face lit from above, dark lower edge, bright upper rim."""
        shapes = shapes if isinstance(shapes, (list, tuple)) else [shapes]
        if outline:
            self.parts += [s.svg(ink, outline) for s in shapes]
        area = f'width="{self.width}" height="{self.height}"'
        face = self.gradient(top or light(colour, 0.25), colour, *(span or (0, None)))
        self.add(f'<g mask="{self.mask(shapes)}"><rect {area} fill="{face}"/>')
        if shade:
            self.add(f'<rect {area} fill="{low or dark(colour)}" mask="{self.mask(shapes, -shade)}"/>')
        if rim:
            self.add(f'<rect {area} fill="#FFF" opacity="0.55" mask="{self.mask(shapes, rim)}"/>')
        return self.add("</g>")

    def flat(self, shapes, colour, opacity=1.0):
        shapes = shapes if isinstance(shapes, (list, tuple)) else [shapes]
        return self.add(f'<g opacity="{opacity}">' + "".join(s.svg(colour) for s in shapes) + "</g>")

    def gloss(self, x, y, rx, ry, turn=-30, opacity=0.6):
        return self.add(
            f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry}" fill="#FFF" opacity="{opacity}"'
            f' transform="rotate({turn} {x} {y})"/>'
        )

    def svg(self):
        return (
            f'<svg xmlns="http://www.w3.org/2000/svg" width="{self.width}" height="{self.height}">'
            f'<defs>{"".join(self.defs)}</defs>{"".join(self.parts)}</svg>'
        )

    def image(self, scale=1):
        command = ["rsvg-convert", "--zoom", str(scale), "--format", "png"]
        data = subprocess.run(command, input=self.svg().encode(), stdout=subprocess.PIPE, check=True).stdout
        return Image.open(io.BytesIO(data)).convert("RGBA")


def bleed(image):
    """Gives clear pixels the colour of their neighbours, so that filtering shows no dark fringe."""
    pixels = numpy.asarray(image).astype(numpy.float64)
    known = pixels[..., 3] > 0
    colour = pixels[..., :3] * known[..., None]
    for _ in range(4):
        total, count = numpy.zeros_like(colour), numpy.zeros(known.shape)
        for dy, dx in ((0, 1), (0, -1), (1, 0), (-1, 0)):
            total += numpy.roll(colour, (dy, dx), (0, 1))
            count += numpy.roll(known, (dy, dx), (0, 1))
        fresh = ~known & (count > 0)
        colour[fresh] = total[fresh] / count[fresh][:, None]
        known |= fresh
    result = numpy.dstack([colour, pixels[..., 3]])
    return Image.fromarray(numpy.rint(result).astype(numpy.uint8), "RGBA")
