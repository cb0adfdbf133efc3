"""The rooms in which heroes, weapons and pets are looked at."""
from toy import *


def room(wall, floor, pattern, trim):
    p = Picture(720, 1280)
    p.add(f'<rect width="720" height="900" fill="{p.gradient(wall, light(wall, 0.45), 0, 860)}"/>')
    for row in range(8):
        for column in range(5):
            x, y = column * 160 + (80 if row % 2 else 0), 70 + row * 112
            p.flat(pattern(x, y), light(wall, 0.3), 0.5)
    beam = Fill("M300 0H420L650 900H70z")
    p.add(f'<path d="{beam.d}" fill="{p.gradient("#FFFFFF", "#FFFFFF", 0, 880, (0.42, 0.04))}"/>')
    p.add(f'<rect y="860" width="720" height="420" fill="{p.gradient(light(floor, 0.3), floor, 860, 1280)}"/>')
    p.flat(rect(0, 848, 720, 20), trim)
    p.flat(rect(0, 848, 720, 6), light(trim, 0.4))
    p.flat(ellipse(360, 978, 300, 78), dark(floor, 0.25), 0.35)
    p.toy([ellipse(360, 966, 270, 66), rect(90, 930, 540, 36), ellipse(360, 930, 270, 66)], trim, rim=0)
    p.flat(ellipse(360, 926, 250, 58), light(trim, 0.55))
    p.flat(ellipse(360, 926, 190, 42), light(trim, 0.75))
    return p


def paw(x, y):
    toes = [ellipse(x + dx, y + dy, 7) for dx, dy in ((-16, -4), (-6, -15), (7, -15), (17, -4))]
    return toes + [ellipse(x, y + 7, 13, 10)]


pictures = {
    "room-hero": room("#4FA3F0", "#5568C8", lambda x, y: star(x, y, 20), YELLOW),
    "room-gear": room("#8B74E8", "#4A4C9E", lambda x, y: rect(x - 14, y - 14, 28, 28, 8), ORANGE),
    "room-pet": room("#6CCB7A", "#C99A5E", paw, PINK),
}
