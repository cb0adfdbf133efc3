"""The landscapes of the level map: a long picture for each page, which the road of levels winds up through.
Every five levels come to another place."""
import re
from math import cos, hypot, pi, sin
from pathlib import Path
from random import Random

from PIL import Image, ImageDraw, ImageFilter

from toy import *

WIDTH, HEIGHT, PARTS = 720, 3840, 3
SIDE = 40  # more on both sides, for wider screens
ZOOM = 1.25  # pixels a unit
WOOD, STONE = "#B07A48", "#A9A7B4"

layouts = Path(__file__).resolve().parents[2] / "content" / "UI"


def places(page):
    """Where the levels lie, from the bottom up, as the page's layout has them."""
    found = re.findall(r'path="UI/Map/Level" [^>]*at="(\S+) (\S+)"', (layouts / f"{page}.xml").read_text())
    return [(WIDTH / 2 + float(x), HEIGHT / 2 - float(y)) for x, y in found]


# ---------------------------------------------------------------- shapes


def smooth(points, closed=True):
    """A curve through the points."""
    n, d = len(points), f"M{points[0][0]:.1f} {points[0][1]:.1f}"
    for i in range(n if closed else n - 1):
        p = [points[j % n] if closed else points[min(max(j, 0), n - 1)] for j in range(i - 1, i + 3)]
        a = [p[1][k] + (p[2][k] - p[0][k]) / 6 for k in (0, 1)]
        b = [p[2][k] - (p[3][k] - p[1][k]) / 6 for k in (0, 1)]
        d += f"C{a[0]:.1f} {a[1]:.1f} {b[0]:.1f} {b[1]:.1f} {p[2][0]:.1f} {p[2][1]:.1f}"
    return d + ("z" if closed else "")


def blot(x, y, rx, ry, random, rough=0.14, points=11):
    """A round patch that no compass drew."""
    result = []
    for i in range(points):
        a, r = 2 * pi * i / points, 1 + random.uniform(-rough, rough)
        result.append((x + rx * r * cos(a), y + ry * r * sin(a)))
    return smooth(result)


# ---------------------------------------------------------------- what stands about

things = {}


def thing(width, height):
    """A drawing that stands on the middle of its lower edge."""

    def keep(draw):
        things[draw.__name__] = (width, height, draw)
        return draw

    return keep


def body(p, shapes, colour, shade=7, rim=3, top=None, low=None, span=None):
    p.toy(shapes, colour, outline=0, shade=shade, rim=rim, top=top, low=low, span=span)


@thing(96, 118)
def tree(p, colour="#4DB560"):
    p.flat(rect(42, 80, 12, 36, 5), "#8A5A3C")
    crown = [ellipse(48, 44, 34, 40), ellipse(26, 64, 24), ellipse(70, 64, 24)]
    body(p, crown, colour, 13, 4, light(colour, 0.35), dark(colour, 0.28), (0, 92))
    for x, y in ((34, 30), (56, 46), (30, 62), (66, 66)):
        p.flat(ellipse(x, y, 7, 5), "#FFFFFF", 0.16)


@thing(80, 130)
def pine(p, colour="#2F8F6B"):
    p.flat(rect(35, 100, 10, 28, 4), "#7A4F38")
    for y, w in ((108, 38), (80, 31), (52, 23)):
        body(p, rounded([(40, y - 54), (40 + w, y), (40 - w, y)], 9), colour, 8, 3, light(colour, 0.3), dark(colour, 0.3))


@thing(130, 150)
def palm(p, colour="#42B35C"):
    p.add('<path d="M62 148Q56 96 76 56" fill="none" stroke="#A9794C" stroke-width="12" stroke-linecap="round"/>')
    p.add('<path d="M65 144Q60 98 79 58" fill="none" stroke="#C99A63" stroke-width="4" stroke-dasharray="5 6"/>')
    for turn in (-168, -132, -90, -48, -12, 24, 156):
        a = radians(turn)
        x, y = 76 + 52 * cos(a), 52 + 40 * sin(a) + 16
        bend = (76 + 34 * cos(a), 52 + 34 * sin(a) - 14)
        leaf = Fill(f"M76 50Q{bend[0]:.0f} {bend[1]:.0f} {x:.0f} {y:.0f}Q{bend[0] - 4:.0f} {bend[1] + 18:.0f} 76 60z")
        body(p, leaf, colour, 4, 2, light(colour, 0.4), dark(colour, 0.3), (0, 100))
    p.flat([ellipse(70, 60, 7), ellipse(82, 62, 7)], "#8A5A3C")


@thing(150, 190)
def giant(p, colour="#2E9A5B"):
    """A tree of the rainforest."""
    p.add('<path d="M58 188Q70 130 66 90H88Q86 130 98 188Q78 176 58 188z" fill="#7C5640"/>')
    p.add('<path d="M72 180Q76 130 74 96" stroke="#A07456" stroke-width="5" fill="none" stroke-linecap="round"/>')
    crown = [ellipse(76, 50, 56, 44), ellipse(36, 74, 32, 28), ellipse(114, 76, 32, 28)]
    body(p, crown, colour, 16, 4, light(colour, 0.35), dark(colour, 0.35), (0, 104))
    for x, y in ((50, 34), (84, 28), (104, 60), (40, 70), (70, 62)):
        p.flat(ellipse(x, y, 11, 7), "#FFFFFF", 0.13)
    for x, y in ((30, 98), (52, 106), (104, 104), (122, 98)):
        p.add(f'<path d="M{x} {y - 8}V{y + 26}" stroke="{light(colour, 0.2)}" stroke-width="4" stroke-linecap="round"/>')


@thing(70, 46)
def bush(p, colour="#5CC163"):
    crown = [ellipse(35, 24, 20), ellipse(17, 31, 14), ellipse(53, 31, 14)]
    body(p, crown, colour, 8, 3, light(colour, 0.35), dark(colour, 0.25), (0, 46))


@thing(60, 40)
def flowers(p, colour=RED):
    for x, y in ((12, 26), (30, 14), (46, 28), (28, 34)):
        p.add(f'<path d="M{x} {y}v8" stroke="#3E9E4E" stroke-width="3"/>')
        p.flat([ellipse(x + 5 * cos(radians(a)), y + 5 * sin(radians(a)), 4) for a in range(0, 360, 72)], colour)
        p.flat(ellipse(x, y, 3), "#FFE27A" if colour != YELLOW else "#F08A24")


@thing(76, 54)
def rock(p, colour="#9FA3B8"):
    body(p, rounded([(8, 50), (14, 24), (34, 8), (58, 16), (70, 50)], 10), colour, 9, 3, light(colour, 0.4), dark(colour, 0.25))
    p.add('<path d="M32 14L40 30L32 44" stroke="#2A2F45" stroke-opacity=".18" stroke-width="4" fill="none"/>')


@thing(128, 142)
def house(p, colour=RED, wall="#FFF3DC"):
    body(p, rect(88, 20, 16, 40, 3), "#B98A72", 4, 0)
    body(p, rect(20, 66, 88, 72, 6), wall, 9, 0, light(wall, 0.4), dark(wall, 0.16))
    body(p, rounded([(64, 10), (124, 72), (4, 72)], 9), colour, 9, 4, light(colour, 0.3), dark(colour, 0.3), (0, 80))
    for x in (28, 82):
        p.flat(rect(x, 86, 20, 22, 4), "#6A4B3A")
        p.flat(rect(x + 3, 89, 14, 16, 2), "#9FE3F5")
        p.add(f'<path d="M{x + 10} 89v16M{x + 3} 97h14" stroke="#6A4B3A" stroke-width="2.5"/>')
    p.flat(Fill("M54 138V110a10 12 0 0 1 20 0V138z"), "#8A5A3C")
    p.flat(ellipse(70, 122, 2.4), YELLOW)
    p.flat(ellipse(64, 48, 8), dark(colour, 0.3), 0.6)


@thing(110, 110)
def parasol(p, colour=RED):
    p.flat(rect(10, 88, 62, 18, 6), light(colour, 0.5))
    p.flat([rect(22, 88, 8, 18), rect(46, 88, 8, 18)], "#FFFFFF", 0.8)
    p.add('<path d="M70 104L60 40" stroke="#F4F1E8" stroke-width="6" stroke-linecap="round"/>')
    dome = Fill("M8 52Q20 6 62 8Q104 14 104 60Q90 48 78 56Q62 42 46 54Q28 42 8 52z")
    body(p, dome, colour, 5, 3, light(colour, 0.25), dark(colour, 0.2), (0, 60))
    p.add('<path d="M62 8Q40 24 46 54Q28 42 8 52Q20 6 62 8zM62 8Q82 26 78 56Q90 48 104 60Q104 14 62 8z" fill="#FFF" opacity=".75"/>')


@thing(130, 250)
def lighthouse(p):
    body(p, [ellipse(64, 232, 60, 16), rock_shape(8, 196, 114, 44)], "#A5A9BE", 10, 3)
    tower = polygon([(42, 70), (88, 70), (100, 218), (30, 218)])
    body(p, tower, "#FFF8EC", 0, 0, "#FFFFFF")
    clip = p.mask([tower])
    bands = "".join(f'<path d="M10 {y}Q64 {y + 14} 120 {y}V{y + 30}Q64 {y + 44} 10 {y + 30}z" fill="{RED}"/>' for y in (84, 144, 200))
    p.add(f'<g mask="{clip}">{bands}<rect x="76" width="40" height="250" fill="#2A2F45" opacity=".12"/></g>')
    p.flat(rect(32, 60, 66, 13, 5), "#5B678F")
    p.flat(rect(46, 32, 38, 30, 4), "#FFE98A")
    p.add('<path d="M58 32v30M72 32v30" stroke="#5B678F" stroke-width="4"/>')
    body(p, rounded([(65, 4), (92, 34), (38, 34)], 6), RED, 5, 3)
    p.flat(rect(56, 176, 18, 12, 4), "#6A4B3A")
    p.flat(Fill("M54 218V196a11 12 0 0 1 22 0V218z"), "#8A5A3C")


def rock_shape(x, y, w, h):
    return rounded([(x, y + h), (x + w * 0.1, y + h * 0.3), (x + w * 0.4, y), (x + w * 0.75, y + h * 0.1), (x + w, y + h)], 12)


@thing(110, 190)
def mill(p, colour="#F2A65A"):
    """A windmill; its sails turn on the screen."""
    tower = polygon([(34, 58), (76, 58), (92, 184), (18, 184)])
    body(p, tower, "#FFF3DC", 8, 0, "#FFFFFF", "#DCC7A0")
    body(p, rounded([(55, 8), (86, 62), (24, 62)], 10), colour, 6, 3, light(colour, 0.3))
    p.flat(Fill("M44 184V160a11 12 0 0 1 22 0V184z"), "#8A5A3C")
    p.flat([rect(46, 100, 18, 20, 5)], "#6A4B3A")
    p.flat([rect(49, 103, 12, 14, 3)], "#9FE3F5")


@thing(70, 52)
def hay(p):
    body(p, rounded([(6, 50), (12, 16), (35, 4), (58, 16), (64, 50)], 14), "#F2C14E", 8, 3, "#FFE18A", "#C98B2E")
    p.add('<path d="M16 24q18 8 38 0M12 38q22 8 46 0" stroke="#B87B24" stroke-width="3" fill="none" opacity=".6"/>')


@thing(96, 130)
def totem(p):
    """What the old people of the rainforest left."""
    body(p, rect(18, 104, 60, 24, 6), "#8F9C8C", 7, 3)
    body(p, rect(26, 22, 44, 86, 10), "#A4B09C", 8, 3, "#C9D3BE", "#6E7C6C")
    p.flat([rect(34, 40, 10, 9, 3), rect(52, 40, 10, 9, 3), rect(36, 62, 24, 7, 3)], "#4E5B50")
    p.flat([rect(36, 84, 8, 8, 2), rect(52, 84, 8, 8, 2)], "#4E5B50", 0.6)
    body(p, rounded([(48, 4), (78, 28), (18, 28)], 6), "#8F9C8C", 4, 2)
    p.flat([ellipse(26, 26, 12, 7), ellipse(70, 108, 13, 7), ellipse(30, 112, 9, 5)], "#5CC163", 0.9)


@thing(120, 96)
def arch(p):
    """A gate that fell in long ago."""
    for x, h in ((8, 74), (84, 52)):
        body(p, rect(x, 94 - h, 28, h, 5), "#A4B09C", 7, 3, "#C9D3BE", "#6E7C6C")
        p.add(f'<path d="M{x + 4} {118 - h}h20M{x + 4} {140 - h}h20" stroke="#4E5B50" stroke-width="3" opacity=".5"/>')
    body(p, rounded([(0, 26), (6, 8), (70, 4), (66, 24)], 5), "#A4B09C", 6, 3, "#C9D3BE", "#6E7C6C")
    p.flat([ellipse(20, 12, 15, 7), ellipse(98, 44, 13, 7), ellipse(14, 90, 14, 6)], "#5CC163", 0.9)


@thing(92, 108)
def mushroom(p, colour=RED, glow=0):
    if glow:
        p.add(f'<ellipse cx="46" cy="46" rx="45" ry="42" fill="{light(colour, 0.3)}" opacity=".22"/>')
    stalk = Fill("M34 54Q36 84 28 104Q46 110 64 104Q56 84 58 54z")
    body(p, stalk, "#FFF3DC", 8, 0, "#FFFFFF", "#D9C3A8")
    cap = Fill("M6 56Q8 10 46 10Q84 10 86 56Q66 66 46 64Q26 66 6 56z")
    body(p, cap, colour, 9, 4, light(colour, 0.3), dark(colour, 0.3), (6, 66))
    p.flat([ellipse(30, 32, 8, 6.5), ellipse(58, 26, 9, 7), ellipse(70, 46, 6, 5), ellipse(44, 48, 6, 5), ellipse(18, 48, 4.5)], "#FFFFFF", 0.92)


@thing(130, 60)
def pier(p):
    """Planks over the shore."""
    for x in (12, 56, 100):
        p.flat(rect(x, 26, 9, 32, 3), "#7A4F38")
    body(p, rect(0, 14, 128, 20, 4), WOOD, 6, 2, light(WOOD, 0.3))
    p.add('<path d="M22 15v13M44 15v13M66 15v13M88 15v13M110 15v13" stroke="#7A4F38" stroke-width="3"/>')


@thing(80, 66)
def crates(p):
    for x, y, s in ((4, 30, 34), (40, 34, 30), (22, 2, 30)):
        body(p, rect(x, y, s, s, 4), "#C98F55", 5, 2, "#E6B57A", "#8A5A3C")
        p.add(f'<path d="M{x + 5} {y + 5}L{x + s - 5} {y + s - 7}" stroke="#8A5A3C" stroke-width="4"/>')


@thing(110, 96)
def dinghy(p, colour="#F2545B"):
    p.add('<path d="M52 72V8" stroke="#8A5A3C" stroke-width="5" stroke-linecap="round"/>')
    body(p, Fill("M56 10Q92 34 88 62H56z"), "#FFF8EC", 5, 0, "#FFFFFF")
    body(p, Fill("M47 18Q26 40 24 62H47z"), colour, 5, 0)
    body(p, Fill("M8 68H102Q96 90 78 92H32Q14 90 8 68z"), WOOD, 7, 3, light(WOOD, 0.35))


@thing(190, 150)
def mountain(p, colour="#8C96BE"):
    peak = rounded([(4, 148), (48, 66), (70, 80), (104, 10), (150, 92), (166, 84), (188, 148)], 10)
    body(p, peak, colour, 0, 0, light(colour, 0.35))
    clip = p.mask([peak])
    p.add(f'<g mask="{clip}"><path d="M104 0L190 150H120L108 90L118 50z" fill="{dark(colour, 0.3)}" opacity=".45"/>'
          '<path d="M70 76L104 0L142 78L124 68L112 84L98 64L84 82z" fill="#FFF"/></g>')


@thing(230, 250)
def falls(p):
    """A cliff with water coming down."""
    cliff = rounded([(2, 236), (16, 74), (62, 22), (120, 8), (180, 26), (214, 82), (228, 236)], 20)
    body(p, cliff, "#8C96BE", 0, 5, "#B9C3DF", None, (0, 236))
    for d in ("M40 70l18 40-12 50 14 40", "M186 74l-16 44 14 40-10 44", "M66 40l12 30"):
        p.add(f'<path d="{d}" fill="none" stroke="#5B678F" stroke-width="6" opacity=".35" stroke-linecap="round"/>')
    body(p, [ellipse(56, 32, 30, 14), ellipse(178, 38, 32, 14), ellipse(120, 14, 34, 11)], "#6CCB7A", 5, 3)
    water = Fill("M88 26Q116 14 146 26L154 222Q118 238 80 222z")
    p.add(f'<path d="{water.d}" fill="{p.gradient("#9BE8F7", "#4DBDEB", 20, 226)}"/>')
    for x, top, bottom in ((96, 34, 150), (108, 26, 96), (120, 60, 214), (132, 30, 120), (142, 80, 206), (100, 176, 214)):
        p.add(f'<path d="M{x} {top}V{bottom}" stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity=".75"/>')
    p.flat([ellipse(x, y, r, r * 0.7) for x, y, r in ((70, 230, 18), (96, 236, 20), (124, 238, 22), (152, 234, 20), (172, 228, 14))], "#FFFFFF", 0.92)


@thing(60, 90)
def crystal(p, colour="#7DEBFF"):
    p.add(f'<ellipse cx="30" cy="54" rx="29" ry="34" fill="{colour}" opacity=".25"/>')
    for x, y, w, h in ((8, 40, 18, 46), (34, 46, 16, 40), (18, 16, 24, 70)):
        gem = rounded([(x, y + 14), (x + w / 2, y), (x + w, y + 14), (x + w, y + h), (x, y + h)], 3)
        body(p, gem, colour, 6, 3, light(colour, 0.5), dark(colour, 0.25))


@thing(60, 60)
def fence(p):
    for x in (6, 26, 46):
        body(p, rounded([(x, 56), (x, 20), (x + 5, 12), (x + 10, 20), (x + 10, 56)], 3), "#FFF3DC", 4, 0)
    p.flat([rect(0, 28, 60, 6, 2), rect(0, 42, 60, 6, 2)], "#E9D6B4")


@thing(70, 96)
def lamp(p):
    p.add('<ellipse cx="35" cy="28" rx="33" ry="28" fill="#FFE98A" opacity=".3"/>')
    p.flat(rect(32, 36, 7, 58, 3), "#4A5480")
    body(p, rect(24, 14, 22, 28, 7), "#FFE069", 3, 2, "#FFF8D8")
    p.flat([rect(21, 9, 28, 7, 3), rect(24, 38, 22, 5, 2)], "#4A5480")


def stamp(name, cache={}, **look):
    key = name, tuple(sorted(look.items()))
    if key not in cache:
        width, height, draw = things[name]
        p = Picture(width, height)
        draw(p, **look)
        cache[key] = p.image(ZOOM * 1.5)  # the largest that any place asks for
    return cache[key]


# ---------------------------------------------------------------- a page


class Land:
    """One page. Ground is drawn first, then what stands on it, from the back to the front."""

    def __init__(self, page, seed, mirrored=False):
        self.levels, self.mirrored = places(page), mirrored
        self.random = Random(seed)
        self.ground = Picture(WIDTH + 2 * SIDE, HEIGHT)
        self.ground.add(f'<g transform="translate({SIDE} 0)">')
        self.waters, self.islands, self.stand = [], [], []
        self.taken = []  # circles that stay free

    def x(self, x):
        """On the mirrored page left is right."""
        return WIDTH - x if self.mirrored else x

    def field(self, top, bottom, colour, low, wave=26, edge=None):
        """A stretch of ground up to a wavy edge."""
        r = self.random
        line = [(x, top + r.uniform(-wave, wave)) for x in range(-90, WIDTH + 121, 90)]
        d = smooth(line, False) + f"L{WIDTH + 90} {bottom + 60}H-90z"
        if edge:
            self.ground.add(f'<path d="{d}" fill="none" stroke="{edge}" stroke-width="22" opacity=".8"/>')
        self.ground.add(f'<path d="{d}" fill="{self.ground.gradient(colour, low, top, bottom)}"/>')

    def patches(self, top, bottom, colours, count=26, size=(40, 110), opacity=0.35):
        r = self.random
        for _ in range(count):
            w = r.uniform(*size)
            d = blot(r.uniform(-SIDE, WIDTH + SIDE), r.uniform(top, bottom), w, w * 0.42, r)
            self.ground.add(f'<path d="{d}" fill="{r.choice(colours)}" opacity="{opacity}"/>')

    def tufts(self, top, bottom, colour, count=90):
        r, d = self.random, ""
        for _ in range(count):
            x, y = r.uniform(-SIDE, WIDTH + SIDE), r.uniform(top, bottom)
            d += f"M{x:.0f} {y:.0f}l-5 -8M{x:.0f} {y:.0f}v-11M{x:.0f} {y:.0f}l5 -8"
        self.ground.add(f'<path d="{d}" stroke="{colour}" stroke-width="3" stroke-linecap="round" opacity=".55"/>')

    def water(self, points, shore="#F7DFA3", deep="#2C9FDB", shallow="#6FDCEB", bank=22, bridge=WOOD):
        d = smooth([(self.x(x), y) for x, y in points])
        self.waters.append((d, bridge))
        g = self.ground
        clip = g.define(f'<clipPath id="ID"><path d="{d}"/></clipPath>')
        g.add(f'<path d="{d}" fill="none" stroke="{dark(shore, 0.2)}" stroke-width="{2 * bank + 8}" opacity=".35"/>')
        g.add(f'<path d="{d}" fill="{deep}" stroke="{shore}" stroke-width="{2 * bank}" stroke-linejoin="round"/>')
        g.add(f'<g clip-path="{clip}"><path d="{d}" fill="{deep}"/>')
        for width, opacity in ((120, 0.25), (84, 0.35), (50, 0.6)):
            g.add(f'<path d="{d}" fill="none" stroke="{shallow}" stroke-width="{width}" opacity="{opacity}"/>')
        g.add(f'<path d="{d}" fill="none" stroke="#FFF" stroke-width="12" opacity=".9"/>')
        r = self.random
        xs, ys = [p[0] for p in points], [p[1] for p in points]
        for _ in range(int((max(xs) - min(xs)) * (max(ys) - min(ys)) / 5200)):
            x, y, w = self.x(r.uniform(min(xs), max(xs))), r.uniform(min(ys), max(ys)), r.uniform(9, 20)
            g.add(f'<path d="M{x:.0f} {y:.0f}q{w / 2:.0f} -7 {w:.0f} 0q{w / 2:.0f} 7 {w:.0f} 0" fill="none" stroke="#FFF"'
                  ' stroke-width="3.5" stroke-linecap="round" opacity=".5"/>')
        g.add("</g>")

    def road(self):
        """Sand on land, planks over water."""
        way = self.levels
        first, last = (way[0][0], HEIGHT + 60), (WIDTH / 2, -60)
        d = smooth([first, *way, last], False)
        line = f'<path d="{d}" fill="none" stroke-linejoin="round" stroke-linecap="round" '
        g = self.ground
        g.add(f'{line}stroke="#7A5A3C" stroke-width="66" opacity=".22" transform="translate(0 7)"/>')
        g.add(f'{line}stroke="#C99A5E" stroke-width="60"/>{line}stroke="#F3D9A0" stroke-width="50"/>')
        g.add(f'{line}stroke="#FFF0C9" stroke-width="30" opacity=".5"/>')
        for d, colour in self.waters:
            dry = "".join(f'<path d="{smooth(shape)}"/>' for shape in self.islands)
            over = g.define(f'<mask id="ID" maskUnits="userSpaceOnUse" x="-{SIDE}" y="0" width="{WIDTH + 2 * SIDE}" height="{HEIGHT}"><path d="{d}" fill="#FFF"/>{dry}</mask>')
            g.add(f'<g mask="{over}">{line}stroke="#0E4A7A" stroke-width="70" opacity=".35" transform="translate(0 14)"/>')
            g.add(f'{line}stroke="{dark(colour, 0.5)}" stroke-width="70"/>{line}stroke="{light(colour, 0.3)}" stroke-width="58"/>')
            planks = line.replace('linecap="round"', 'linecap="butt"')
            g.add(f'{planks}stroke="{dark(colour, 0.25)}" stroke-width="58" stroke-dasharray="4 14"/></g>')

    def island(self, x, y, rx, ry, grass="#8FD86A"):
        r = self.random
        shape = [(self.x(x) + rx * k * cos(2 * pi * i / 11), y + ry * k * sin(2 * pi * i / 11))
                 for i, k in enumerate(r.uniform(0.88, 1.12) for _ in range(11))]
        self.islands.append(shape)
        d, g = smooth(shape), self.ground
        for colour, width, opacity in (("#8DE4F0", 76, 0.5), ("#FFFFFF", 40, 0.9), ("#E9CB8A", 26, 1)):
            g.add(f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" opacity="{opacity}"/>')
        g.add(f'<path d="{d}" fill="#FBE5AE"/>')
        g.add(f'<path d="{blot(self.x(x), y - 6, rx * 0.74, ry * 0.7, r, 0.1)}" fill="{grass}"/>')

    def put(self, name, x, y, size=1.0, flip=False, free=0.0, **look):
        """At its foot. `free` is how much room it wants, in units."""
        self.stand.append((y, self.x(x), name, size, flip != self.mirrored, look))
        self.taken.append((self.x(x), y, free or things[name][0] * size * 0.42))

    def isFree(self, x, y, room):
        if self.wet.getpixel((min(max(int(x / 4), 0), WIDTH // 4 - 1), min(max(int(y / 4), 0), HEIGHT // 4 - 1))):
            return False
        way = [(self.levels[0][0], HEIGHT + 60), *self.levels, (WIDTH / 2, -60)]
        for (ax, ay), (bx, by) in zip(way, way[1:]):
            t = max(0, min(1, ((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2)))
            if hypot(x - ax - t * (bx - ax), y - ay - t * (by - ay)) < room + 34:
                return False
        # A crown rises behind its foot and must not hide a level.
        if any(abs(x - lx) < room + 62 and -50 < y - ly < 74 + room * 2.2 for lx, ly in self.levels):
            return False
        return all(hypot(x - tx, (y - ty) * 1.3) > room + r for tx, ty, r in self.taken)

    def scatter(self, top, bottom, kinds, tries=400):
        """kinds: (name, size, look) drawn at random."""
        r = self.random
        for _ in range(tries):
            name, size, look = r.choice(kinds)
            size *= r.uniform(0.85, 1.15)
            x, y = r.uniform(-SIDE - 10, WIDTH + SIDE + 10), r.uniform(top, bottom)
            if self.isFree(x, y, things[name][0] * size * 0.42):
                self.put(name, self.x(x), y, size, r.random() < 0.5, **look)

    def soak(self):
        """Before things are scattered: where is water?"""
        p = Picture(WIDTH, HEIGHT)
        for d, _ in self.waters:
            p.add(f'<path d="{d}" fill="#FFF" stroke="#FFF" stroke-width="50"/>')
        dry = "".join(f'<path d="{smooth(shape)}" fill="#000"/>' for shape in self.islands)
        p.add(f'<rect width="1" height="1" fill="#000"/>{dry}')
        self.wet = p.image(0.25).getchannel("R").point(lambda white: 255 if white > 100 else 0)

    def image(self):
        page = self.ground.add("</g>").image(ZOOM)
        shade = Image.new("L", page.size, 0)
        pen = ImageDraw.Draw(shade)
        for y, x, name, size, _, _ in self.stand:
            w, x = things[name][0] * size * 0.42, x + SIDE
            pen.ellipse([ZOOM * (x - w + 7), ZOOM * (y - w * 0.34), ZOOM * (x + w + 12), ZOOM * (y + w * 0.3)], fill=80)
        page.paste(Image.new("RGBA", page.size, "#1F3A4A"), (0, 0), shade.filter(ImageFilter.GaussianBlur(4)))
        for y, x, name, size, flip, look in sorted(self.stand, key=lambda s: s[:2]):
            picture = stamp(name, **look)
            size = [max(1, round(side * size / 1.5)) for side in picture.size]
            picture = picture.resize(size, Image.LANCZOS)
            if flip:
                picture = picture.transpose(Image.FLIP_LEFT_RIGHT)
            page.alpha_composite(*inside(picture, round(ZOOM * (x + SIDE) - size[0] / 2), round(ZOOM * y - size[1] + 4), page.size))
        return page.convert("RGB")


def inside(picture, x, y, size):
    """What of the picture lies within the page, and where."""
    left, top = max(0, -x), max(0, -y)
    right, bottom = min(picture.width, size[0] - x), min(picture.height, size[1] - y)
    return picture.crop((left, top, max(left, right), max(top, bottom))), (max(0, x), max(0, y))


def coast():
    """The seaside town, the old path through the rainforest, the lighthouse's harbour, the valley of windmills."""
    land = Land("MapCoast", 7)
    land.field(-80, 900, "#C9E86B", "#9ED657")
    land.patches(0, 880, ["#E2F08A", "#8CCB4E"])
    for i, colour in enumerate((RED, YELLOW, "#FF8FB1", "#FFFFFF", ORANGE)):  # flower beds of the valley
        for x, y in ((30 + i * 34, 250 + i * 4), (560 + i * 34, 740 - i * 6)):
            land.ground.add(f'<path d="M{x} {y}l34 120" stroke="#6BAF45" stroke-width="22" stroke-linecap="round"/>'
                            f'<path d="M{x} {y}l34 120" stroke="{colour}" stroke-width="13" stroke-dasharray="1 15" stroke-linecap="round"/>')
    land.field(930, 1900, "#8ADB74", "#74CC6A", edge="#DDF09A")
    land.patches(960, 1880, ["#A9E88A", "#5FBF62"])
    land.field(1880, 2800, "#3FA866", "#2F9160", edge="#2A7F58")
    land.patches(1920, 2780, ["#2C8A58", "#58BC70", "#257A52"], 40)
    land.field(2790, 3900, "#FBE5AE", "#F6D58C", edge="#8CD36A")
    land.patches(2850, 3840, ["#FFF3CF", "#EBC47A"], 30)
    land.tufts(0, 900, "#6FB53F")
    land.tufts(950, 1860, "#4DAA55")
    land.tufts(1900, 2780, "#1F6F4B", 130)
    land.water([(-80, 2930), (60, 2960), (170, 3050), (230, 3190), (200, 3330), (262, 3470), (240, 3620), (300, 3760), (260, 3940), (-80, 3940)])
    land.water([(-80, 2060), (70, 2030), (190, 2080), (240, 2170), (180, 2270), (50, 2300), (-80, 2290)], "#8FCB7A", "#2A9C9B", "#7FE0C8", 12)
    land.water([(800, 1330), (640, 1350), (500, 1430), (420, 1560), (440, 1700), (540, 1810), (680, 1860), (800, 1850)])
    land.water([(800, 330), (650, 300), (500, 330), (420, 420), (460, 520), (580, 590), (700, 610), (800, 600)], "#E9E3A0", "#3FA9E0", "#8DE4F0", 14)
    land.road()
    land.soak()

    land.put("mill", 84, 610, 1.1, colour="#F2A65A")
    land.put("mill", 640, 250, 0.95, colour="#E5675F")
    land.put("mill", 110, 190, 0.85, colour="#5FA8E5")
    land.put("house", 660, 880, 0.95, colour="#F2A65A")
    land.put("lighthouse", 640, 1440, 1.15, free=70)
    land.put("pier", 470, 1655, 1.2)
    land.put("crates", 420, 1740, 0.9)
    land.put("dinghy", 600, 1790, 0.8, colour="#3D9BF2")
    land.put("house", 90, 1320, 1.0, colour="#3D9BF2")
    land.put("house", 60, 1830, 0.9, colour="#F2A65A")
    land.put("totem", 330, 2300, 1.15)
    land.put("arch", 630, 2560, 1.2)
    land.put("totem", 60, 2470, 0.9)
    land.put("arch", 640, 1985, 0.9)
    for x, y, c in ((650, 3060, RED), (540, 2960, "#3D9BF2"), (664, 3300, "#F2A65A"), (650, 3560, PURPLE), (560, 3700, RED), (674, 3760, "#2BB7C9")):
        land.put("house", x, y, 1.0, colour=c)
    land.put("pier", 236, 3540, 1.1)
    land.put("dinghy", 90, 3650, 0.9)
    for x, y, c in ((330, 3250, RED), (352, 3120, "#3D9BF2"), (420, 3570, YELLOW)):
        land.put("parasol", x, y, 0.85, colour=c)
    land.scatter(2800, 3860, [("palm", 0.8, {}), ("palm", 0.95, {}), ("bush", 0.8, {}), ("flowers", 0.9, {"colour": PINK}), ("rock", 0.6, {"colour": "#D9C39A"})], 500)
    land.scatter(1900, 2790, [("giant", 0.9, {}), ("giant", 0.75, {"colour": "#3FAE5C"}), ("palm", 0.8, {"colour": "#2F9E58"}), ("bush", 1, {"colour": "#3FAE5C"}), ("flowers", 0.9, {"colour": PINK}), ("flowers", 0.9, {"colour": ORANGE})], 1500)
    land.scatter(950, 1880, [("tree", 0.8, {}), ("pine", 0.8, {}), ("rock", 0.8, {}), ("bush", 0.9, {}), ("flowers", 0.9, {"colour": "#FFFFFF"}), ("fence", 0.7, {})], 500)
    land.scatter(10, 930, [("tree", 0.7, {"colour": "#6CBF4B"}), ("hay", 0.9, {}), ("hay", 0.7, {}), ("bush", 0.8, {"colour": "#7DCB52"}), ("flowers", 1, {"colour": RED}), ("flowers", 1, {"colour": YELLOW}), ("fence", 0.7, {})], 420)
    return land


def highland():
    """The little island, the village at the stone bridge, the mushroom forest, the valley of waterfalls."""
    land = Land("MapHighland", 23, True)
    land.field(-80, 980, "#B9D9D3", "#93C9A0")
    land.patches(0, 960, ["#D5ECE4", "#7FBF94"])
    land.field(930, 1900, "#4E5FA8", "#5A4E9E", edge="#3E8F8A")
    land.patches(960, 1880, ["#3F4C92", "#7A66C4", "#4A7FB0"], 44)
    land.field(1880, 2800, "#F0C56A", "#D9B85A", edge="#6E5AA8")
    land.patches(1920, 2780, ["#F7DA8E", "#C9A64A", "#E59A4E"], 34)
    land.field(2790, 3900, "#FBE5AE", "#F6D58C", edge="#E9D58C")
    land.patches(2800, 2900, ["#FFF3CF", "#EBC47A"], 8)
    land.tufts(0, 920, "#5FA67E")
    land.tufts(950, 1860, "#8F7FE0", 130)
    land.tufts(1900, 2780, "#B98A3A")
    land.water([(-80, 2960), (80, 2900), (260, 2960), (420, 2890), (600, 2940), (800, 2880), (800, 3940), (-80, 3940)])
    land.island(380, 3610, 175, 112)
    land.island(560, 3330, 140, 150)
    land.island(120, 3300, 92, 70)
    land.island(380, 3080, 128, 66)
    land.water([(-80, 2270), (90, 2300), (260, 2260), (430, 2290), (600, 2300), (800, 2260), (800, 2360), (610, 2400), (440, 2390), (270, 2360), (90, 2400), (-80, 2370)],
               "#A9CB6A", "#3FA9E0", "#8DE4F0", 12, STONE)
    land.water([(800, 1400), (650, 1390), (500, 1440), (400, 1540), (430, 1680), (560, 1750), (800, 1740)],
               "#8F7FE0", "#2E6FC0", "#5FD0E8", 12)
    land.water([(800, 400), (640, 380), (480, 400), (400, 480), (440, 590), (580, 660), (700, 680), (800, 670)],
               "#D5ECE4", "#2FA3D8", "#A5F0F5", 14)
    land.road()
    land.soak()

    land.put("falls", 600, 470, 1.15)
    for x, y, s in ((60, 140, 1.1), (190, 60, 0.9), (560, 110, 1.0), (680, 180, 1.0), (60, 420, 0.9), (40, 700, 0.8)):
        land.put("mountain", x, y, s)
    for x, y, s, c in ((60, 1290, 1.7, "#E5675F"), (640, 1240, 1.9, "#5FC6E5"), (330, 1640, 1.3, "#F28AC9"), (60, 1790, 1.5, "#B49BFF"), (600, 1850, 1.4, "#E5675F")):
        land.put("mushroom", x, y, s, colour=c, glow=1)
    for x, y, c in ((60, 2560, RED), (660, 2600, "#3D9BF2"), (600, 2700, "#F2A65A"), (380, 2740, "#2BB7C9"), (90, 2080, "#F2A65A"), (230, 2160, RED), (660, 2130, PURPLE), (300, 2020, "#3D9BF2")):
        land.put("house", x, y, 0.95, colour=c)
    land.put("dinghy", 90, 3500, 0.9, colour="#3D9BF2")
    land.put("dinghy", 670, 3080, 0.8, colour=YELLOW)
    land.put("pier", 250, 3560, 0.9)
    land.put("parasol", 470, 3680, 0.8, colour=RED)
    land.put("palm", 120, 3310, 1.1)
    land.put("palm", 90, 3330, 0.9)
    land.scatter(2800, 3860, [("palm", 0.8, {}), ("palm", 0.95, {}), ("bush", 0.8, {}), ("flowers", 0.9, {"colour": PINK}), ("rock", 0.6, {"colour": "#D9C39A"})], 900)
    land.scatter(1900, 2790, [("tree", 0.8, {"colour": "#E58A3D"}), ("tree", 0.85, {"colour": "#D9604A"}), ("tree", 0.7, {"colour": "#E5B23D"}), ("bush", 0.9, {"colour": "#C9A23A"}), ("fence", 0.7, {}), ("hay", 0.7, {}), ("flowers", 0.9, {"colour": RED})], 620)
    land.scatter(950, 1880, [("mushroom", 0.7, {"colour": RED}), ("mushroom", 0.5, {"colour": "#5FC6E5", "glow": 1}), ("mushroom", 0.85, {"colour": PURPLE}), ("mushroom", 0.6, {"colour": "#F28AC9", "glow": 1}), ("pine", 0.95, {"colour": "#2E6F8F"}), ("pine", 0.8, {"colour": "#4A5AA8"}), ("bush", 0.9, {"colour": "#4A7FB0"}), ("crystal", 0.7, {}), ("lamp", 0.7, {})], 900)
    land.scatter(10, 930, [("pine", 0.8, {}), ("pine", 0.95, {"colour": "#3FA58A"}), ("rock", 0.9, {}), ("rock", 0.7, {"colour": "#B9C3DF"}), ("bush", 0.8, {"colour": "#6CBF9A"}), ("flowers", 0.9, {"colour": "#FFFFFF"}), ("crystal", 0.6, {"colour": "#B9F3FF"})], 620)
    return land


pages = {"coast": coast, "highland": highland}


def parts(name):
    """The page in pieces that every graphics card takes, from the top. Each reaches a little into the next."""
    image = pages[name]().image()
    height, more = image.height // PARTS, round(4 * ZOOM)
    boxes = [(0, i * height - more, image.width, (i + 1) * height + more) for i in range(PARTS)]
    return {f"{name}-{i + 1}": image.crop(box) for i, box in enumerate(boxes)}
