"""The rooms in which heroes, weapons and pets are looked at."""
from toy import *


def room(wall, floor, pattern, trim):
    """The lower third lies behind the screens' sheets."""
    p = Picture(960, 1280)
    p.add(f'<rect width="960" height="680" fill="{p.gradient(wall, light(wall, 0.45), 0, 640)}"/>')
    for row in range(6):
        for column in range(7):
            x, y = column * 160 - 40 + (80 if row % 2 else 0), 70 + row * 112
            p.flat(pattern(x, y), light(wall, 0.3), 0.5)
    beam = Fill("M420 0H540L770 680H190z")
    p.add(f'<path d="{beam.d}" fill="{p.gradient("#FFFFFF", "#FFFFFF", 0, 660, (0.42, 0.04))}"/>')
    p.add(f'<rect y="640" width="960" height="640" fill="{p.gradient(light(floor, 0.3), floor, 640, 1280)}"/>')
    p.flat(rect(0, 628, 960, 20), trim)
    p.flat(rect(0, 628, 960, 6), light(trim, 0.4))
    p.flat(ellipse(480, 758, 300, 78), dark(floor, 0.25), 0.35)
    p.toy([ellipse(480, 746, 270, 66), rect(210, 710, 540, 36), ellipse(480, 710, 270, 66)], trim, rim=0)
    p.flat(ellipse(480, 706, 250, 58), light(trim, 0.55))
    p.flat(ellipse(480, 706, 190, 42), light(trim, 0.75))
    return p


def paw(x, y):
    toes = [ellipse(x + dx, y + dy, 7) for dx, dy in ((-16, -4), (-6, -15), (7, -15), (17, -4))]
    return toes + [ellipse(x, y + 7, 13, 10)]


pictures = {
    "room-hero": room("#4FA3F0", "#5568C8", lambda x, y: star(x, y, 20), YELLOW),
    "room-gear": room("#8B74E8", "#4A4C9E", lambda x, y: rect(x - 14, y - 14, 28, 28, 8), ORANGE),
    "room-pet": room("#6CCB7A", "#C99A5E", paw, PINK),
}
