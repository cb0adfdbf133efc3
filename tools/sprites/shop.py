"""What the store sells."""
from countdown import han_word
from icons import GOLD, GOLD_LOW, icon
from title import word
from toy import *


@icon("belt")
def _(p):
    p.toy(Fill("M4 50Q64 84 124 50V86Q64 120 4 86z"), "#3D56C8", top="#6C8CF5", low="#26357F")
    p.toy(ellipse(64, 78, 34), GOLD, top="#FFEC78", low=GOLD_LOW)
    p.toy(ellipse(64, 78, 22), "#2FC1E8", outline=4, shade=0, rim=0, top="#B6F4FF")
    p.flat(Fill("M68 60L54 81H64L60 97L75 75H65z"), "#FFFFFF")


def vip(p, letters):
    p.toy(
        rounded([(14, 16), (40, 38), (64, 4), (88, 38), (114, 16), (104, 74), (24, 74)], 7),
        GOLD,
        shade=7,
        top="#FFEC78",
        low=GOLD_LOW,
    )
    p.toy(rect(8, 66, 112, 52, 16), "#7A5CE0", shade=7, top="#A48BFF", low="#4C36A8")
    for letter in letters:
        letter.fat = 0.6
    p.flat(letters, "#FFF6D2")


icon("icon_vip")(lambda p: vip(p, han_word("贵宾", 22, 106, 41)))
icon("icon_vip_en")(lambda p: vip(p, word("VIP", 25, 108, 46, gap=2)))
