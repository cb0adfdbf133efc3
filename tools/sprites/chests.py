"""Chests in two parts, 256 pixels square: the body with its open mouth, and the lid that closes it."""
from surfaces import sprite
from toy import *

GOLD, GOLD_TOP, GOLD_LOW = "#FFB71B", "#FFE069", "#D6781A"

# name: body and its light and shade, bands and theirs, jewel
looks = {
    "wood": ("#B06A35", "#DB9550", "#6F3F2B", "#9FB0C8", "#E4EDF8", "#5F7090", "#57C95B"),
    "gold": ("#F0A018", "#FFE174", "#B8621A", "#C9334F", "#FF8478", "#7E1F42", "#FF5468"),
    "gem": ("#4C6BE8", "#8FC3FF", "#3139A0", "#FFC02B", "#FFF0A0", "#CF7A1B", "#5DF3F2"),
}


def gem(p, x, y, r, colour):
    p.toy(
        polygon([(x - r, y - r * 0.25), (x - r * 0.5, y - r * 0.9), (x + r * 0.5, y - r * 0.9), (x + r, y - r * 0.25), (x, y + r)]),
        colour,
        outline=4,
        shade=0,
        rim=0,
        top=light(colour, 0.7),
    )
    p.flat(polygon([(x - r * 0.5, y - r * 0.25), (x + r * 0.5, y - r * 0.25), (x, y + r * 0.8)]), "#FFFFFF", 0.45)


def body(p, wood, top, low, band, band_top, band_low, jewel):
    # the mouth, full of treasure
    p.toy(rect(30, 96, 196, 60, 16), low, shade=0, rim=0, top=dark(low, 0.5))
    for x, y, r in ((58, 118, 17), (92, 108, 19), (128, 104, 21), (164, 109, 19), (198, 118, 17), (110, 122, 16), (146, 122, 16)):
        p.toy(ellipse(x, y, r), GOLD, outline=3, shade=4, rim=2, top=GOLD_TOP, low=GOLD_LOW)
    gem(p, 76, 106, 15, "#FF5468")
    gem(p, 180, 106, 15, "#5DD8F3")
    p.toy(rounded([(22, 130), (234, 130), (222, 232), (34, 232)], 16), wood, shade=14, top=top, low=low)
    for y in (164, 196):
        p.flat(Line(f"M34 {y}H222", 4), low, 0.55)
    for x in (48, 176):
        p.toy(rounded([(x, 130), (x + 32, 130), (x + 30, 232), (x + 2, 232)], 3), band, outline=4, shade=8, rim=2, top=band_top, low=band_low)
        p.flat([ellipse(x + 16, 148, 5), ellipse(x + 16, 212, 5)], band_low)
    p.toy(rect(18, 124, 220, 18, 8), band, outline=4, shade=5, rim=2, top=band_top, low=band_low)
    p.toy(rect(100, 134, 56, 58, 14), GOLD, shade=8, top=GOLD_TOP, low=GOLD_LOW)
    gem(p, 128, 160, 16, jewel)


def lid(p, wood, top, low, band, band_top, band_low, jewel):
    p.toy(Fill("M18 134V96A66 66 0 0 1 84 30H172A66 66 0 0 1 238 96V134z"), wood, shade=8, top=top, low=low)
    for d in ("M30 92Q128 70 226 92", "M52 58Q128 44 204 58"):
        p.flat(Line(d, 4), low, 0.5)
    for corners in ([(48, 134), (48, 45), (80, 32), (80, 134)], [(208, 134), (208, 45), (176, 32), (176, 134)]):
        p.toy(rounded(corners, 3), band, outline=4, shade=6, rim=2, top=band_top, low=band_low)
        p.flat([ellipse(corners[0][0] + (16 if corners[0][0] < 128 else -16), y, 5) for y in (62, 108)], band_low)
    p.toy(rect(14, 120, 228, 20, 9), band, outline=5, shade=6, rim=2, top=band_top, low=band_low)
    p.toy(rect(102, 96, 52, 50, 13), GOLD, shade=7, top=GOLD_TOP, low=GOLD_LOW)
    p.flat([ellipse(128, 116, 7), Line("M128 116V130", 7)], INK)
    p.gloss(92, 56, 26, 8, -14, 0.55)


for look, colours in looks.items():
    sprite(f"chest-{look}", 256)(lambda p, c=colours: body(p, *c))
    sprite(f"chest-{look}-lid", 256)(lambda p, c=colours: lid(p, *c))
