"""The five kinds of enemies: each comes in, is hurt and dies in a voice of its own."""
from effects import crackle, effect, thump, whoosh
from synth import *


@effect
def bomb_enter():
    fuse = swell(band(noise(0.55, 5), 3500, 9000), 0.05, 0.2) * (0.6 + 0.4 * np.sin(2 * np.pi * 31 * time(0.55)))
    return mix((0, 0.5, fuse), *[(0.13 * i, 1, thump(0.14, 190, 90, 0.05)) for i in range(4)])


@effect
def bomb_hurt():
    return mix(
        hit(tone(196, 0.35, ((1, 1), (1.5, 0.7), (2.4, 0.5), (3.7, 0.3))), 0.001, 0.1),
        (0, 0.8, thump(0.2, 220, 90, 0.05)),
    )


@effect
def bomb_down():
    return mix(
        (0, 0.6, hit(tone(glide(0.32, 260, 900), 0.32, SQUARE, 0.06), 0.01, 0.3)),
        (0.3, 1.3, thump(0.5, 190, 62, 0.12)),
        (0.3, 1, crackle(0.4, 0.07, 250, 4500, 8)),
    )


@effect
def flame_enter():
    return mix(whoosh(0.6, 300, 2200, 900, seed=3), (0.05, 0.5, crackle(0.5, 0.2, 1500, 7000)))


@effect
def flame_hurt():
    return mix(whoosh(0.25, 2600, 700, seed=4), (0, 0.8, hit(tone(glide(0.2, 880, 520), 0.2, SAW, 0.04), 0.003, 0.08)))


@effect
def flame_down():
    return mix(
        swell(band(noise(0.8, 6), 2500, 9000), 0.02, 0.7),
        (0, 0.8, hit(tone(glide(0.5, 660, 165), 0.5, SAW, 0.05), 0.004, 0.22)),
    )


@effect
def bat_enter():
    cries = [(0.11 * i, 0.7, hit(tone(glide(0.1, 2100, 2800), 0.1, SQUARE), 0.004, 0.05)) for i in range(3)]
    return mix(*cries, *[(0.12 * i, 0.8, whoosh(0.14, 500, 1100, seed=7 + i)) for i in range(4)])


@effect
def bat_hurt():
    return mix(hit(tone(glide(0.2, 2600, 1500), 0.2, SQUARE, 0.06), 0.003, 0.09), (0, 0.8, thump(0.14, 260, 120, 0.04)))


@effect
def bat_down():
    return mix(
        hit(tone(glide(0.55, 2400, 500), 0.55, SQUARE, 0.08), 0.004, 0.3),
        (0.35, 0.8, whoosh(0.25, 900, 300, seed=9)),
    )


@effect
def jelly_enter():
    return mix(*[(0.16 * i, 1, hit(tone(glide(0.2, 130, 420 + 90 * i), 0.2, SOFT, 0.05), 0.01, 0.1)) for i in range(3)])


@effect
def jelly_hurt():
    return mix(
        hit(tone(glide(0.25, 520, 150, 330), 0.25, SOFT, 0.08), 0.003, 0.12),
        (0, 0.5, crackle(0.1, 0.03, 300, 1800)),
    )


@effect
def jelly_down():
    pops = [(0.3 + 0.07 * i, 0.6, hit(tone(glide(0.06, 300 + 90 * i, 800), 0.06, SOFT), 0.002, 0.03)) for i in range(5)]
    return mix(hit(tone(glide(0.4, 440, 110), 0.4, SOFT, 0.1), 0.004, 0.22), *pops)


@effect
def mouse_enter():
    return mix(*[(0.15 * i, 1, hit(tone(240 - 40 * (i % 2), 0.14, ((1, 1), (2.7, 0.5), (4.1, 0.3))), 0.001, 0.05)) for i in range(4)])


@effect
def mouse_hurt():
    squeak = [(0.08 * i, 1, hit(tone(glide(0.1, 1300, 1900 - 200 * i), 0.1, SQUARE), 0.004, 0.06)) for i in range(2)]
    return mix(*squeak, (0, 0.7, crackle(0.12, 0.03, 300, 3500)))


@effect
def mouse_down():
    return mix(
        hit(tone(glide(0.5, 1900, 1500, 500), 0.5, SQUARE, 0.07), 0.004, 0.3),
        (0.3, 0.6, notes(["G5", "C6"], 0.05, 0.2, GLASS, 0.08)),
    )
