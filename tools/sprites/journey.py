"""What stands on the level map: the levels' places, the ship, the box of coins, clouds."""
from icons import GOLD, GOLD_LOW, GOLD_TOP, coin
from surfaces import sprite
from toy import *


def place(p, colour, low, top, rim, rim_low):
    """A round stone to step on."""
    base = Fill("M8 60V78A56 50 0 0 0 120 78V60z")
    p.toy([base, ellipse(64, 60, 56, 50)], rim_low, outline=5, shade=0, rim=0, top=rim_low)
    p.toy(ellipse(64, 58, 56, 50), rim, outline=0, shade=0, rim=4, top=light(rim, 0.4))
    p.toy(ellipse(64, 59, 45, 39), colour, outline=0, shade=0, rim=0, top=top, span=(20, 98))
    p.add(f'<g mask="{p.mask([ellipse(64, 59, 45, 39)])}"><rect width="128" height="140" fill="{low}" opacity=".8"'
          f' mask="{p.mask([ellipse(64, 59, 45, 39)], 6)}"/></g>')
    p.add('<path d="M30 42Q44 24 70 24" stroke="#FFF" stroke-width="6" stroke-linecap="round" fill="none" opacity=".5"/>')


sprite("level", 128, 136)(lambda p: place(p, "#2F8FE6", "#1B5DAE", "#6CC4FF", "#FFD24A", "#D6781A"))
sprite("level-locked", 128, 136)(lambda p: place(p, "#8A93AE", "#666F8E", "#AEB6CC", "#D3D8E6", "#7F88A6"))
sprite("step", 40, 32)(lambda p: p.toy(ellipse(20, 15, 15, 11), "#FFF8EC", outline=3, shade=4, rim=0, ink="#B98A54", low="#E2C99B"))


@sprite("cloud", 260, 130)
def _(p):
    puffs = ((50, 84, 32), (96, 62, 44), (148, 54, 48), (196, 74, 36), (224, 92, 22), (120, 88, 34), (170, 88, 32))
    body = [ellipse(*q) for q in puffs] + [rect(34, 84, 200, 32, 16)]
    p.toy(body, "#FFFFFF", outline=0, shade=12, rim=0, top="#FFFFFF", low="#DCEBFA")


@sprite("sails", 150)
def _(p):
    """Of a windmill."""
    for turn in (20, 110, 200, 290):
        p.add(f'<g transform="rotate({turn} 75 75)"><path d="M75 75V6" stroke="#8A5A3C" stroke-width="6" stroke-linecap="round"/>'
              '<path d="M78 14h20l-4 44H78z" fill="#FFF8EC" stroke="#D9C3A8" stroke-width="3" stroke-linejoin="round"/>'
              '<path d="M79 28h17M79 43h16" stroke="#D9C3A8" stroke-width="3"/></g>')
    p.flat(ellipse(75, 75, 9), "#8A5A3C")
    p.flat(ellipse(75, 75, 4), "#FFD24A")


@sprite("ship", 200, 210)
def _(p):
    wood = "#B8733E"
    p.toy(rect(94, 12, 9, 140, 4), "#8A5A3C", outline=4, shade=0, rim=0)
    p.toy(rounded([(102, 12), (140, 24), (102, 38)], 4), RED, outline=4, shade=4, rim=0)
    p.toy(Fill("M106 44Q172 60 178 130Q140 118 106 128z"), "#FFF8EC", outline=5, shade=8, rim=0, top="#FFFFFF", low="#E2C99B")
    p.toy(Fill("M92 34Q30 62 24 126Q60 118 92 128z"), "#FF8A3D", outline=5, shade=8, rim=0, top="#FFC067", low="#C9502A")
    p.flat(star(64, 98, 18, 0.55, 3), "#FFF8EC", 0.95)
    coin(p, 128, 132, 17)
    coin(p, 72, 134, 15)
    coin(p, 100, 126, 20)
    hull = Fill("M10 138Q100 156 190 138Q184 186 150 196H50Q16 186 10 138z")
    p.toy(hull, wood, outline=6, shade=12, rim=4, top="#E09B57", low="#6F3F2B")
    p.add(f'<path d="M20 162Q100 178 180 162" fill="none" stroke="{GOLD}" stroke-width="7"/>')
    p.flat([ellipse(x, 182 + abs(x - 100) * -0.03, 6) for x in (66, 100, 134)], "#6F3F2B")


@sprite("coin-box", 170, 170)
def _(p):
    """An open chest that coins run over from."""
    p.toy(Fill("M18 76V54A44 44 0 0 1 58 16H112A44 44 0 0 1 152 54V76z"), "#8A4A2E", outline=6, shade=0, rim=0, top="#A9683A")
    p.flat(Fill("M28 74V58A36 36 0 0 1 62 26H108A36 36 0 0 1 142 58V74z"), "#5B2F22")
    for x, y, r in ((48, 70, 20), (122, 70, 20), (72, 56, 22), (102, 56, 22), (86, 72, 24), (60, 82, 18), (112, 82, 18)):
        coin(p, x, y, r)
    p.toy(rect(10, 84, 150, 76, 12), "#A9683A", outline=6, shade=11, rim=4, top="#D08E50", low="#6F3F2B")
    for x in (30, 122):
        p.toy(rect(x, 84, 18, 76), GOLD, outline=0, shade=10, rim=0, top=GOLD_TOP, low=GOLD_LOW)
    p.toy(rect(66, 78, 38, 40, 9), GOLD, outline=5, shade=6, rim=3, top=GOLD_TOP, low=GOLD_LOW)
    p.flat([ellipse(85, 94, 6), Line("M85 94V106", 6)], INK)


@sprite("gate", 170, 170)
def _(p):
    """Into the special level."""
    p.toy(Fill("M14 160V76A71 66 0 0 1 156 76V160z"), "#6B5FA8", outline=6, shade=10, rim=4, top="#9A8BE0", low="#40357C")
    p.toy(Fill("M40 160V84A45 46 0 0 1 130 84V160z"), "#F2455B", outline=5, shade=0, rim=0, top="#FFB23A")
    for r, colour in ((34, "#FF8A3D"), (23, "#FFD24A"), (12, "#FFF8D8")):
        p.flat(ellipse(85, 106, r, r * 1.1), colour, 0.9)
    for x, y in ((26, 70), (144, 70), (50, 28), (120, 28), (85, 14)):
        p.toy(ellipse(x, y, 9), GOLD, outline=4, shade=3, rim=2, top=GOLD_TOP)
