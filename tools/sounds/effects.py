"""The effects. Everything that has a pitch keeps to C major pentatonic."""
from synth import *

effects = {}


def effect(function):
    effects[function.__name__.replace("_", "-")] = function
    return function


def whoosh(seconds, *centres, seed=1, width=0.5):
    return swell(sweep(noise(seconds, seed), glide(seconds, *centres), width), seconds * 0.35, seconds * 0.55)


def thump(seconds, start, end, decay):
    return hit(tone(glide(seconds, start, end, end), seconds), 0.002, decay)


def crackle(seconds, decay, low, high, seed=2):
    return hit(band(noise(seconds, seed), low, high), 0.001, decay)


# Taking things


def ring(note, seconds, decay):
    """A soft bell: what is high in it is gone first."""
    parts = ((0.5, 0.16, 0.5), (1, 1, 1), (2, 0.22, 0.55), (3, 0.12, 0.3), (5.4, 0.07, 0.12))
    return mix(*[(0, gain, hit(tone(freq(note) * k, seconds), 0.003, decay * part)) for k, gain, part in parts])


@effect
def coin():
    return mix((0, 0.4, ring("G5", 0.12, 0.035)), (0.045, 1, ring("C6", 0.34, 0.085)))


@effect
def diamond():
    return echo(notes(["G6", "C7", "E7"], 0.05, 0.3, GLASS, 0.12), 0.08, 0.35, 2)


@effect
def energy():
    return mix(
        hit(tone(glide(0.22, 400, 1300), 0.22, SQUARE), 0.004, 0.12),
        (0.08, 0.8, notes(["E6", "A6"], 0.05, 0.2, GLASS, 0.08)),
    )


@effect
def power_up():
    return mix(
        notes(["C5", "E5", "G5", "C6", "E6"], 0.06, 0.2, SQUARE, 0.09, 0.4), (0, 0.4, whoosh(0.5, 500, 4000))
    )


@effect
def magnet():
    wave = tone(glide(0.6, 180, 420), 0.6, SAW) * (
        0.55 + 0.45 * np.sin(2 * np.pi * line(0.6, 8, 16) * time(0.6))
    )
    return mix(
        swell(band(wave, 100, 2600), 0.05, 0.25), (0.32, 0.8, notes(["G5", "C6"], 0.08, 0.3, GLASS, 0.1))
    )


@effect
def shield_on():
    hum = sum(swell(tone(n, 0.7, SOFT, 0.004), 0.12, 0.4) for n in ("C4", "G4", "E5"))
    return mix(hum, (0, 0.7, whoosh(0.5, 300, 3000)), (0.12, 0.8, notes(["C6", "G6"], 0.07, 0.4, BELL, 0.14)))


@effect
def gift():
    return echo(
        mix(
            notes(["C5+E5", "G5+C6"], 0.09, 0.25, SOFT, 0.12, 0.5),
            (0.12, 0.5, notes(["E6", "G6", "C7"], 0.05, 0.25, GLASS, 0.1)),
        )
    )


@effect
def pickup():
    return mix(
        hit(tone(glide(0.16, 500, 900), 0.16, TRIANGLE), 0.003, 0.08),
        (0.05, 0.6, hit(tone("G6", 0.2, GLASS), 0.002, 0.06)),
    )


# Moving


@effect
def jump():
    return mix(
        hit(tone(glide(0.26, 290, 440, 760), 0.26, TRIANGLE), 0.006, 0.16), (0, 0.45, whoosh(0.24, 700, 2600))
    )


@effect
def double_jump():
    return mix(
        hit(tone(glide(0.2, 440, 700), 0.2, TRIANGLE), 0.005, 0.1),
        (0.07, 0.9, hit(tone(glide(0.26, 620, 1180), 0.26, TRIANGLE), 0.005, 0.13)),
        (0.05, 0.5, whoosh(0.28, 1000, 4200)),
    )


@effect
def land():
    return mix(
        thump(0.26, 210, 82, 0.07),
        (0, 0.7, crackle(0.14, 0.03, 250, 2600)),
        (0.02, 0.3, hit(tone(glide(0.16, 330, 200), 0.16, SOFT), 0.004, 0.04)),
    )


@effect
def slide():
    rub = mix(
        whoosh(0.5, 1900, 1100, 700, width=0.8),
        (0, 0.35, swell(tone(glide(0.45, 420, 170), 0.45, TRIANGLE), 0.02, 0.35)),
    )
    return band(rub, 90, 3500)


@effect
def lane():
    return mix(
        whoosh(0.2, 700, 2200, 1200, width=0.7),
        (0, 0.3, hit(tone(glide(0.13, 390, 590), 0.13, SOFT), 0.012, 0.06)),
    )


for i, (pitch, seed) in enumerate(((150, 3), (165, 4), (140, 5))):
    effects[f"step{i + 1}"] = lambda p=pitch, s=seed: mix(
        thump(0.09, p, 70, 0.022), (0, 0.6, crackle(0.08, 0.012, 900, 4500, s))
    )


@effect
def fly():
    return mix(
        whoosh(0.9, 400, 1800, 4200),
        (0.0, 0.5, swell(tone(glide(0.8, 260, 1050), 0.8, SOFT, 0.01), 0.2, 0.3)),
        (0.3, 0.45, notes(["C6", "E6", "G6", "C7"], 0.08, 0.3, GLASS, 0.12)),
    )


@effect
def speed_up():
    return mix(
        swell(band(tone(glide(0.6, 130, 780), 0.6, SAW), 80, 3500), 0.03, 0.25),
        (0, 0.9, whoosh(0.7, 500, 5200)),
    )


@effect
def slow_down():
    return mix(
        swell(band(tone(glide(0.6, 700, 110), 0.6, SAW), 80, 2800), 0.02, 0.3),
        (0, 0.7, whoosh(0.6, 3800, 400)),
    )


@effect
def spring():
    wobble = 1 + 0.16 * np.sin(2 * np.pi * 17 * time(0.6)) * np.exp(-time(0.6) / 0.2)
    return mix(
        hit(tone(glide(0.6, 200, 620, 700) * wobble, 0.6, TRIANGLE), 0.004, 0.22),
        (0, 0.4, whoosh(0.4, 600, 3200)),
    )


@effect
def splash():
    return mix(
        whoosh(0.8, 900, 2600, 900, width=1.2),
        (0, 0.7, thump(0.3, 220, 70, 0.08)),
        *[
            (0.15 + 0.07 * i, 0.35, hit(tone(glide(0.07, f, f * 1.7), 0.07), 0.003, 0.03))
            for i, f in enumerate((500, 720, 610, 880, 760))
        ],
    )


@effect
def slice():
    """A blade goes through a juicy fruit."""
    return mix(
        whoosh(0.16, 2500, 7000, 3500, width=0.8),
        (0.05, 0.9, crackle(0.12, 0.03, 700, 4200, 5)),
        (0.06, 0.7, thump(0.16, 300, 90, 0.05)),
        *[(0.1 + 0.05 * i, 0.3, hit(tone(glide(0.06, f, f * 1.6), 0.06), 0.003, 0.02)) for i, f in enumerate((620, 840, 700))],
    )


@effect
def engine():
    wave = tone(glide(0.9, 55, 120, 95), 0.9, SAW) * (0.7 + 0.3 * np.sin(2 * np.pi * 27 * time(0.9)))
    return mix(swell(drive(band(wave, 60, 1800), 2), 0.05, 0.35), (0.05, 0.5, whoosh(0.8, 300, 1800)))


# Trouble


@effect
def hit_wall():
    return mix(
        thump(0.3, 240, 60, 0.07),
        (0, 0.8, crackle(0.18, 0.04, 400, 5000)),
        (0.03, 0.45, hit(tone(glide(0.25, 520, 190), 0.25, TRIANGLE), 0.004, 0.1)),
    )


effects["hit"] = effects.pop("hit-wall")


@effect
def crash():
    bits = [(0.1 + 0.055 * i, 0.4, crackle(0.07, 0.014, 1200, 8000, 20 + i)) for i in range(7)]
    return mix(thump(0.5, 170, 42, 0.13), (0, 1, crackle(0.5, 0.1, 150, 5000)), *bits)


@effect
def explosion():
    return drive(
        mix(
            thump(0.9, 130, 32, 0.25),
            (0, 1.1, crackle(0.9, 0.2, 60, 1800)),
            (0, 0.5, crackle(0.3, 0.05, 1500, 8000)),
        ),
        1.6,
    )


@effect
def clang():
    return mix(
        hit(tone(415, 0.6, ((1, 1), (1.52, 0.8), (2.41, 0.6), (3.63, 0.5), (5.1, 0.3))), 0.001, 0.14),
        (0, 0.7, crackle(0.06, 0.012, 2000, 9000)),
    )


@effect
def death():
    fall = mix(
        *[
            (0.14 * i, 1, hit(tone(glide(0.26, freq(n), freq(n) * 0.92), 0.26, SQUARE, 0.01), 0.004, 0.12))
            for i, n in enumerate(["A4", "G4", "E4"])
        ],
        (0.42, 1.1, swell(tone(glide(0.7, freq("C4"), freq("C3")), 0.7, SQUARE, 0.02), 0.01, 0.5)),
    )
    return band(fall, 60, 3500)


@effect
def revive():
    return echo(
        mix(
            notes(["C4", "E4", "G4", "C5", "E5", "G5", "C6"], 0.07, 0.3, SOFT, 0.14, 0.8),
            (0, 0.5, whoosh(0.8, 300, 5000)),
            (0.45, 0.5, notes(["E6", "G6", "C7"], 0.06, 0.5, BELL, 0.2)),
        ),
        0.12,
        0.3,
        2,
    )


@effect
def error():
    return band(notes(["C4", "C4"], 0.13, 0.12, SQUARE, 0.2), 60, 2400)


@effect
def alarm():
    return band(notes(["A5", "E5", "A5", "E5"], 0.12, 0.12, SQUARE, 0.3), 100, 4500)


@effect
def boss_warning():
    siren = mix(
        *[(0.5 * i, 1, swell(tone(glide(0.46, 330, 660, 440), 0.46, SAW), 0.04, 0.12)) for i in range(3)]
    )
    low = mix(*[(0.5 * i, 1, thump(0.45, 90, 40, 0.18)) for i in range(3)])
    return mix(band(siren, 150, 2600), (0, 1.2, low))


# Foes and weapons


@effect
def shoot():
    return mix(
        hit(tone(glide(0.2, 1500, 260), 0.2, SQUARE), 0.002, 0.07), (0, 0.5, crackle(0.08, 0.015, 1500, 9000))
    )


@effect
def throw():
    return mix(
        whoosh(0.35, 500, 2600, 1000),
        (0, 0.4, hit(tone(glide(0.3, 300, 700, 480), 0.3, TRIANGLE), 0.01, 0.15)),
    )


@effect
def foe_hurt():
    return mix(
        hit(tone(glide(0.18, 700, 420), 0.18, SQUARE, 0.03), 0.004, 0.08),
        (0, 0.8, thump(0.15, 200, 80, 0.04)),
    )


@effect
def foe_down():
    return mix(
        hit(tone(glide(0.35, 900, 240), 0.35, SQUARE, 0.05), 0.004, 0.16),
        (0.16, 0.9, crackle(0.2, 0.04, 500, 6000)),
        (0.22, 0.7, notes(["G5", "C6"], 0.05, 0.2, GLASS, 0.08)),
    )


@effect
def foe_enter():
    return mix(
        thump(0.3, 120, 50, 0.1), (0.06, 0.7, band(notes(["A3+E4", "A3+E4"], 0.13, 0.2, SAW, 0.1), 80, 1900))
    )


@effect
def boss_hurt():
    return mix(
        thump(0.4, 150, 48, 0.12),
        (0, 0.9, band(hit(tone(glide(0.4, 260, 120), 0.4, SAW, 0.04), 0.01, 0.18), 80, 2200)),
        (0, 0.5, crackle(0.15, 0.03, 900, 6000)),
    )


# Robot


def servo(seconds, a, b):
    return swell(band(tone(glide(seconds, a, b), seconds, SQUARE), 200, 3200), 0.02, 0.04)


@effect
def robot_transform():
    clanks = [
        (at, 1, mix(thump(0.2, 180, 60, 0.05), (0, 0.5, hit(tone(620 + 90 * i, 0.2, BELL), 0.001, 0.05))))
        for i, at in enumerate((0.02, 0.26, 0.44, 0.58))
    ]
    return mix(
        *clanks,
        (0.06, 0.45, servo(0.2, 240, 620)),
        (0.3, 0.45, servo(0.16, 400, 800)),
        (0.46, 0.45, servo(0.14, 500, 1100)),
        (0.68, 0.9, band(hit(sum(tone(n, 0.8, SAW) for n in ("C3", "G3", "C4")) / 2, 0.01, 0.35), 60, 2600)),
        (0.68, 0.5, notes(["G5", "C6"], 0.07, 0.5, BELL, 0.2)),
    )


@effect
def robot_back():
    return mix(
        (0, 0.8, servo(0.2, 900, 350)),
        (0.16, 1, thump(0.2, 180, 60, 0.05)),
        (0.22, 0.7, servo(0.2, 600, 220)),
        (0.4, 1, thump(0.2, 150, 50, 0.06)),
        (0.3, 0.5, whoosh(0.4, 2600, 500)),
    )


@effect
def robot_step():
    return mix(
        thump(0.22, 130, 48, 0.06),
        (0, 0.5, hit(tone(480, 0.2, BELL), 0.001, 0.03)),
        (0.03, 0.2, servo(0.1, 300, 420)),
    )


# Screens


@effect
def click():
    return mix(
        hit(tone(glide(0.09, 620, 980), 0.09, TRIANGLE), 0.002, 0.035),
        (0, 0.25, crackle(0.02, 0.005, 2500, 9000)),
    )


@effect
def back():
    return hit(tone(glide(0.12, 900, 520), 0.12, TRIANGLE), 0.002, 0.045)


@effect
def panel_open():
    return mix(whoosh(0.28, 500, 2600), (0.08, 0.9, notes(["G5", "C6"], 0.05, 0.2, SOFT, 0.07)))


@effect
def page():
    return mix(whoosh(0.22, 1400, 3600, 1800), (0.06, 0.5, hit(tone("E5", 0.12, SOFT), 0.003, 0.05)))


@effect
def select():
    return notes(["E5", "A5"], 0.06, 0.22, SOFT, 0.09)


@effect
def pause():
    return notes(["A5", "E5", "C5"], 0.08, 0.25, SOFT, 0.1)


for i, chord in enumerate((["C5", "G5", "C6"], ["E5", "A5", "E6"], ["G5", "C6", "G6"])):
    effects[f"star{i + 1}"] = lambda c=chord: mix(
        (0, 0.5, thump(0.15, 200, 90, 0.04)), echo(notes(c, 0.045, 0.4, BELL, 0.16, 0.7), 0.1, 0.3, 2)
    )


@effect
def reward():
    return echo(
        mix(
            notes(["G4+C5", "G4+C5", "C5+E5", "E5+G5+C6"], 0.11, 0.2, SOFT, 0.12, 0.9),
            (0.34, 0.45, notes(["G6", "C7", "E7"], 0.06, 0.4, GLASS, 0.15)),
        ),
        0.12,
        0.25,
        2,
    )


@effect
def level_up():
    return echo(
        mix(
            notes(["C5", "D5", "E5", "G5", "A5", "C6"], 0.055, 0.2, SQUARE, 0.08, 0.5),
            (0.28, 0.6, notes(["C6+E6+G6"], 0.1, 0.6, BELL, 0.22)),
        ),
        0.1,
        0.25,
        2,
    )


@effect
def unlock():
    return mix(
        (0, 0.8, clang()[:6000] * np.linspace(1, 0, 6000)),
        (0.1, 1, notes(["C5+G5", "E5+C6", "G5+E6"], 0.1, 0.3, SOFT, 0.14, 0.8)),
        (0.25, 0.4, notes(["C7", "E7", "G7"], 0.06, 0.4, GLASS, 0.14)),
    )


@effect
def count():
    return mix(hit(tone("G5", 0.2, SOFT), 0.003, 0.07), (0, 0.5, thump(0.12, 180, 80, 0.03)))


@effect
def go():
    return mix(
        hit(sum(tone(n, 0.7, SOFT) for n in ("C5", "G5", "C6", "E6")), 0.004, 0.22),
        (0, 0.7, whoosh(0.6, 500, 5000)),
    )


@effect
def tick():
    return mix(hit(tone(1850, 0.1, SOFT), 0.001, 0.025), (0, 0.5, crackle(0.03, 0.006, 1500, 7000)))


@effect
def wheel():
    at, parts, gap = 0.0, [], 0.05
    while gap < 0.3:
        parts.append((at, 1, tick()))
        at, gap = at + gap, gap * 1.12
    return mix(*parts)


@effect
def box_drop():
    return mix(
        (0, 0.5, hit(tone(glide(0.25, 900, 300), 0.25, TRIANGLE), 0.01, 0.2)),
        (0.22, 1, thump(0.25, 170, 55, 0.07)),
        (0.22, 0.6, crackle(0.12, 0.03, 400, 3000)),
        (0.38, 0.45, thump(0.15, 150, 70, 0.04)),
    )


@effect
def box_open():
    return echo(
        mix(
            (0, 0.6, crackle(0.1, 0.03, 500, 3500)),
            (0.05, 0.7, whoosh(0.5, 400, 4500)),
            (0.12, 0.9, notes(["C5", "E5", "G5", "C6", "E6", "G6"], 0.05, 0.3, GLASS, 0.12, 0.7)),
        ),
        0.1,
        0.3,
        2,
    )


@effect
def parcel():
    return mix(thump(0.15, 200, 80, 0.04), (0.06, 0.9, notes(["E5", "G5", "C6"], 0.07, 0.2, SOFT, 0.09, 0.4)))


@effect
def rainbow():
    run = ["C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6", "G6", "A6", "C7"]
    return echo(mix(notes(run, 0.07, 0.4, BELL, 0.16, 0.9), (0, 0.5, whoosh(1.1, 400, 5500))), 0.14, 0.35, 3)


@effect
def time_travel():
    wave = tone(glide(1.2, 150, 900, 300, 1500), 1.2, SOFT, 0.03)
    return echo(mix(swell(wave, 0.2, 0.3), (0, 0.7, whoosh(1.2, 300, 4000, 800, 5200))), 0.11, 0.4, 3)


@effect
def quack():
    def one(seconds, f):
        wave = tone(glide(seconds, f, f * 1.12, f * 0.86), seconds, SAW)
        return swell(band(wave, 750, 1500, 3) + 0.4 * band(wave, 2300, 3000, 3), 0.012, 0.06)

    return mix(one(0.16, 300), (0.19, 0.95, one(0.2, 270)))


@effect
def horn():
    return band(mix(*[(0.0, 1, swell(tone(n, 0.7, SAW), 0.05, 0.2)) for n in ("C3", "G3", "E4")]), 90, 1900)


# Jingles


@effect
def win():
    lead = mix(
        *[
            (b * BEAT / 2, 1, hit(tone(n, s, SQUARE, 0.006), 0.004, s / 2.2))
            for b, n, s in (
                (0, "G4", 0.2),
                (0.5, "G4", 0.2),
                (1, "C5", 0.3),
                (2, "E5", 0.3),
                (3, "D5", 0.2),
                (3.5, "E5", 0.2),
                (4, "G5", 0.5),
                (5.5, "E5", 0.25),
                (6, "C6", 1.4),
            )
        ]
    )
    chords = mix(
        *[
            (b * BEAT / 2, 0.5, hit(tone(n, s, SOFT), 0.006, s / 2))
            for b, c, s in (
                (1, "C4 E4 G4", 0.5),
                (3, "A3 C4 E4", 0.5),
                (4, "G3 C4 E4", 0.6),
                (6, "C4 E4 G4 C5", 1.4),
            )
            for n in c.split()
        ]
    )
    drums = mix(
        *[(b * BEAT / 2, 0.9, thump(0.2, 160, 50, 0.06)) for b in (0, 1, 2, 4, 6)],
        *[(b * BEAT / 2, 0.4, crackle(0.12, 0.03, 1500, 9000)) for b in (1, 3, 5, 5.5, 6)],
    )
    return echo(
        mix(
            band(lead, 100, 5000),
            chords,
            drums,
            (1.5, 0.35, notes(["G6", "A6", "C7", "E7"], 0.07, 0.5, GLASS, 0.2)),
        ),
        0.125,
        0.22,
        2,
    )


@effect
def fail():
    lead = mix(
        *[
            (b * BEAT, 1, hit(tone(glide(s, freq(n), freq(n) * bend), s, SQUARE, 0.012), 0.006, s / 1.8))
            for b, n, s, bend in (
                (0, "G4", 0.4, 1),
                (0.75, "E4", 0.4, 1),
                (1.5, "D4", 0.4, 1),
                (2.25, "C4", 1.1, 0.94),
            )
        ]
    )
    bass = mix(
        *[
            (b * BEAT, 0.7, hit(tone(n, s, SOFT), 0.01, s / 2))
            for b, n, s in ((0, "C3", 0.6), (1.5, "G2", 0.5), (2.25, "A2", 1.1))
        ]
    )
    return echo(mix(band(lead, 80, 2600), bass), 0.16, 0.25, 2)


# Jungle, harbour, windmills, isle, stone arches, mushrooms, waterfalls, fair
COUNTRIES = (
    (["A3", "A3", "C4", "A3", "E4", "D4"], 0.14, TRIANGLE),
    (["A4", "E5", "A4", "G4"], 0.24, SOFT),
    (["C5", "D5", "E5", "G5", "E5", "C5"], 0.16, TRIANGLE),
    (["E5", "G5", "A5", "G5", "C6"], 0.15, GLASS),
    (["G5", "E5", "D5", "A5", "G5"], 0.19, BELL),
    (["A5", "E6", "C6", "D6", "A6"], 0.17, GLASS),
    (["C6", "A5", "G5", "E5", "D5", "C5"], 0.12, BELL),
    (["C5", "E5", "G5", "C6", "A5", "G5", "C6"], 0.12, SQUARE),
)
for _number, (_names, _step, _sound) in enumerate(COUNTRIES, 1):
    effects[f"country{_number}"] = lambda n=_names, s=_step, p=_sound: echo(notes(n, s, 0.4, p, 0.2, 0.7), 0.18, 0.25, 2)


# Games of chance


@effect
def card_down():
    return mix(
        (0, 0.6, whoosh(0.16, 900, 3800, seed=5)),
        (0.14, 1, thump(0.2, 210, 80, 0.05)),
        (0.14, 0.8, crackle(0.12, 0.02, 1500, 9000)),
        (0.3, 0.4, echo(notes(["G5", "C6", "E6"], 0.09, 0.3, GLASS, 0.1), 0.09, 0.3, 2)),
    )


@effect
def aww():
    return mix(
        hit(tone(glide(0.3, freq("E4"), freq("D4")), 0.3, SQUARE, 0.01), 0.01, 0.16),
        (0.24, 1, hit(tone(glide(0.5, freq("C4"), freq("A3")), 0.5, SQUARE, 0.02), 0.01, 0.26)),
    )


# Where the hero doesn't run

loops = ("water-ride", "snow-roll")


def endless(sound, seconds, over=0.25):
    """Its end flows into its start."""
    n, k = int(seconds * RATE), int(over * RATE)
    body, rise = sound[:n].copy(), np.linspace(0, 1, k)
    body[:k] = body[:k] * rise + sound[n : n + k] * (1 - rise)
    return body


@effect
def water_ride():
    stream = sweep(noise(2.4, 31), glide(2.4, 700, 1100, 650, 1200, 700), 0.9)
    drops = [(0.17 * i + 0.05 * (i % 3), 0.25, hit(tone(glide(0.08, 500 + 90 * (i % 5), 1000 + 120 * (i % 4)), 0.08, SOFT), 0.004, 0.03)) for i in range(11)]
    return endless(mix((0, 1, stream), *drops)[: int(2.4 * RATE)], 2.0)


@effect
def snow_roll():
    rumble = band(noise(2.4, 33), 50, 260) * (0.7 + 0.3 * np.sin(2 * np.pi * 3 * time(2.4)))
    crunch = band(noise(2.4, 34), 1500, 5000) * np.clip(np.sin(2 * np.pi * 6 * time(2.4)), 0, 1) ** 3
    return endless(rumble * 2 + crunch * 0.35, 2.0)


@effect
def sling_draw():
    return mix(
        swell(band(tone(glide(0.6, 90, 210), 0.6, SAW), 200, 2600) * (0.5 + 0.5 * np.sin(2 * np.pi * line(0.6, 18, 42) * time(0.6))), 0.1, 0.12),
        (0.45, 0.5, thump(0.15, 260, 150, 0.05)),
    )


@effect
def sling_shot():
    return mix(
        hit(tone(glide(0.7, 130, 95), 0.7, SAW, 0.08), 0.002, 0.22),
        (0, 0.9, whoosh(1.6, 500, 3600, 900, 400, width=0.7)),
        (0.08, 0.5, notes(["C5", "E5", "G5", "C6", "E6", "G6"], 0.07, 0.3, SQUARE, 0.1, 0.4)),
    )


@effect
def snow_burst():
    return mix(thump(0.3, 170, 60, 0.08), (0, 0.9, crackle(0.5, 0.12, 700, 6000, 35)))
