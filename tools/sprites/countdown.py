"""3, 2, 1 and go, before a race, and the digits of a critical hit."""
from pathlib import Path

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

from surfaces import sprite
from title import Letter, word
from toy import *

han = TTFont(Path(__file__).resolve().parents[2] / "content" / "Fonts" / "NotoSansCJKsc-Bold.otf")


def han_word(text, x, y, size):
    glyphs, names, scale = han.getGlyphSet(), han.getBestCmap(), size / han["head"].unitsPerEm
    letters = []
    for character in text:
        pen = SVGPathPen(glyphs, lambda v: f"{v:.2f}")
        glyphs[names[ord(character)]].draw(TransformPen(pen, (scale, 0, 0, -scale, x, y)))
        letters.append(Letter(pen.getCommands()))
        x += size * 1.04
    return letters


def paint(p, letters, colour, top, low, span):
    p.parts += [letter.svg("#FFFFFF", 17) for letter in letters]
    for letter in letters:
        p.toy(letter, colour, outline=9, shade=8, rim=4, top=top, low=low, ink=NIGHT, span=span)


for number, colours in (
    ("3", ("#F2545B", "#FF9A86", "#B32B4B")),
    ("2", ("#FF9A1F", "#FFE45A", "#D4501E")),
    ("1", ("#FFC93C", "#FFF3A0", "#D4781E")),
):

    @sprite(f"count-{number}", 260, 300)
    def _(p, number=number, colours=colours):
        width = len(number) * 150
        paint(p, word(number, 130 - width / 2 + 2, 238, 250), *colours, (50, 240))


GREEN = ("#57C43A", "#B6F27C", "#2F8A3A")


@sprite("count-go", 500, 300)
def _(p):
    paint(p, word("GO!", 42, 232, 220, 4, 6), *GREEN, (60, 235))


@sprite("count-go-cn", 500, 300)
def _(p):
    paint(p, han_word("开跑", 34, 222, 210), *GREEN, (40, 235))

for number in "0123456789":

    @sprite(f"digit-{number}", 62, 92)
    def _(p, number=number):
        digit = word(number, 9, 74, 76)[0]
        p.parts.append(digit.svg("#FFFFFF", 5))
        p.toy(digit, "#FF9A1F", outline=3, shade=3, rim=0, top="#FFE45A", low="#E2501E", ink=NIGHT, span=(16, 76))
