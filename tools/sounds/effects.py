"""The effects. Everything that has a pitch keeps to C major pentatonic."""
from synth import *

effects = {}


def effect(function):
    effects[function.__name__.replace("_", "-")] = function
    return function


def whoosh(seconds, *centres, seed=1, width=0.5):
    return swell(sweep(noise(seconds, seed), glide(seconds, *centres), width), seconds * .35, seconds * .55)


def thump(seconds, start, end, decay):
    return hit(tone(glide(seconds, start, end, end), seconds), 0.002, decay)


def crackle(seconds, decay, low, high, seed=2):
    return hit(band(noise(seconds, seed), low, high), 0.001, decay)


# Taking things

def coin_note(note, grace):
    return mix((0, .7, hit(tone(grace, .07, GLASS), .002, .05)), (.055, 1, hit(tone(note, .32, GLASS), .002, .09)))


ROW = ["C6", "D6", "E6", "G6", "A6", "C7", "D7", "E7"]
for i, note in enumerate(ROW):
    effects[f"coin{i + 1}"] = lambda n=note, g=["G5", "A5", "C6", "D6", "E6", "G6", "A6", "C7"][i]: coin_note(n, g)


@effect
def coin():
    return coin_note("E6", "A5")


@effect
def diamond():
    return echo(notes(["G6", "C7", "E7"], .05, .3, GLASS, .12), .08, .35, 2)


@effect
def energy():
    return mix(hit(tone(glide(.22, 400, 1300), .22, SQUARE), .004, .12), (.08, .8, notes(["E6", "A6"], .05, .2, GLASS, .08)))


@effect
def power_up():
    return mix(notes(["C5", "E5", "G5", "C6", "E6"], .06, .2, SQUARE, .09, .4), (0, .4, whoosh(.5, 500, 4000)))


@effect
def magnet():
    wave = tone(glide(.6, 180, 420), .6, SAW) * (0.55 + 0.45 * np.sin(2 * np.pi * line(.6, 8, 16) * time(.6)))
    return mix(swell(band(wave, 100, 2600), .05, .25), (.32, .8, notes(["G5", "C6"], .08, .3, GLASS, .1)))


@effect
def shield_on():
    hum = sum(swell(tone(n, .7, SOFT, .004), .12, .4) for n in ("C4", "G4", "E5"))
    return mix(hum, (0, .7, whoosh(.5, 300, 3000)), (.12, .8, notes(["C6", "G6"], .07, .4, BELL, .14)))


@effect
def shield_off():
    return mix(swell(tone(glide(.45, 780, 260), .45, SOFT), .01, .35), (0, .9, crackle(.3, .06, 2500, 9000)),
               (.02, .6, notes(["E6", "C6", "G5"], .06, .25, BELL, .08)))


@effect
def gift():
    return echo(mix(notes(["C5+E5", "G5+C6"], .09, .25, SOFT, .12, .5), (.12, .5, notes(["E6", "G6", "C7"], .05, .25, GLASS, .1))))


@effect
def pickup():
    return mix(hit(tone(glide(.16, 500, 900), .16, TRIANGLE), .003, .08), (.05, .6, hit(tone("G6", .2, GLASS), .002, .06)))


# Moving

@effect
def jump():
    return mix(hit(tone(glide(.26, 290, 440, 760), .26, TRIANGLE), .006, .16), (0, .45, whoosh(.24, 700, 2600)))


@effect
def double_jump():
    return mix(hit(tone(glide(.2, 440, 700), .2, TRIANGLE), .005, .1), (.07, .9, hit(tone(glide(.26, 620, 1180), .26, TRIANGLE), .005, .13)),
               (.05, .5, whoosh(.28, 1000, 4200)))


@effect
def land():
    return mix(thump(.2, 190, 65, .05), (0, .5, crackle(.12, .025, 300, 2200)))


@effect
def slide():
    return mix(whoosh(.5, 3400, 1500, 900, width=.9), (0, .35, swell(tone(glide(.45, 420, 170), .45, TRIANGLE), .02, .35)))


@effect
def lane():
    return mix(whoosh(.2, 900, 2800, 1600), (0, .25, hit(tone(glide(.12, 520, 780), .12), .01, .06)))


for i, (pitch, seed) in enumerate(((150, 3), (165, 4), (140, 5))):
    effects[f"step{i + 1}"] = lambda p=pitch, s=seed: mix(thump(.09, p, 70, .022), (0, .6, crackle(.08, .012, 900, 4500, s)))


@effect
def fly():
    return mix(whoosh(.9, 400, 1800, 4200), (.0, .5, swell(tone(glide(.8, 260, 1050), .8, SOFT, .01), .2, .3)),
               (.3, .45, notes(["C6", "E6", "G6", "C7"], .08, .3, GLASS, .12)))


@effect
def speed_up():
    return mix(swell(band(tone(glide(.6, 130, 780), .6, SAW), 80, 3500), .03, .25), (0, .9, whoosh(.7, 500, 5200)))


@effect
def slow_down():
    return mix(swell(band(tone(glide(.6, 700, 110), .6, SAW), 80, 2800), .02, .3), (0, .7, whoosh(.6, 3800, 400)))


@effect
def spring():
    wobble = 1 + 0.16 * np.sin(2 * np.pi * 17 * time(.6)) * np.exp(-time(.6) / .2)
    return mix(hit(tone(glide(.6, 200, 620, 700) * wobble, .6, TRIANGLE), .004, .22), (0, .4, whoosh(.4, 600, 3200)))


@effect
def splash():
    return mix(whoosh(.8, 900, 2600, 900, width=1.2), (0, .7, thump(.3, 220, 70, .08)),
               *[(.15 + .07 * i, .35, hit(tone(glide(.07, f, f * 1.7), .07), .003, .03)) for i, f in enumerate((500, 720, 610, 880, 760))])


@effect
def engine():
    wave = tone(glide(.9, 55, 120, 95), .9, SAW) * (0.7 + .3 * np.sin(2 * np.pi * 27 * time(.9)))
    return mix(swell(drive(band(wave, 60, 1800), 2), .05, .35), (.05, .5, whoosh(.8, 300, 1800)))


# Trouble

@effect
def hit_wall():
    return mix(thump(.3, 240, 60, .07), (0, .8, crackle(.18, .04, 400, 5000)), (.03, .45, hit(tone(glide(.25, 520, 190), .25, TRIANGLE), .004, .1)))


effects["hit"] = effects.pop("hit-wall")


@effect
def crash():
    bits = [(.1 + .055 * i, .4, crackle(.07, .014, 1200, 8000, 20 + i)) for i in range(7)]
    return mix(thump(.5, 170, 42, .13), (0, 1, crackle(.5, .1, 150, 5000)), *bits)


@effect
def explosion():
    return drive(mix(thump(.9, 130, 32, .25), (0, 1.1, crackle(.9, .2, 60, 1800)), (0, .5, crackle(.3, .05, 1500, 8000))), 1.6)


@effect
def clang():
    return mix(hit(tone(415, .6, ((1, 1), (1.52, .8), (2.41, .6), (3.63, .5), (5.1, .3))), .001, .14), (0, .7, crackle(.06, .012, 2000, 9000)))


@effect
def death():
    fall = mix(*[(.14 * i, 1, hit(tone(glide(.26, freq(n), freq(n) * .92), .26, SQUARE, .01), .004, .12)) for i, n in enumerate(["A4", "G4", "E4"])],
               (.42, 1.1, swell(tone(glide(.7, freq("C4"), freq("C3")), .7, SQUARE, .02), .01, .5)))
    return band(fall, 60, 3500)


@effect
def revive():
    return echo(mix(notes(["C4", "E4", "G4", "C5", "E5", "G5", "C6"], .07, .3, SOFT, .14, .8), (0, .5, whoosh(.8, 300, 5000)),
                    (.45, .5, notes(["E6", "G6", "C7"], .06, .5, BELL, .2))), .12, .3, 2)


@effect
def error():
    return band(notes(["C4", "C4"], .13, .12, SQUARE, .2), 60, 2400)


@effect
def alarm():
    return band(notes(["A5", "E5", "A5", "E5"], .12, .12, SQUARE, .3), 100, 4500)


@effect
def boss_warning():
    siren = mix(*[(.5 * i, 1, swell(tone(glide(.46, 330, 660, 440), .46, SAW), .04, .12)) for i in range(3)])
    low = mix(*[(.5 * i, 1, thump(.45, 90, 40, .18)) for i in range(3)])
    return mix(band(siren, 150, 2600), (0, 1.2, low))


# Foes and weapons

@effect
def shoot():
    return mix(hit(tone(glide(.2, 1500, 260), .2, SQUARE), .002, .07), (0, .5, crackle(.08, .015, 1500, 9000)))


@effect
def throw():
    return mix(whoosh(.35, 500, 2600, 1000), (0, .4, hit(tone(glide(.3, 300, 700, 480), .3, TRIANGLE), .01, .15)))


@effect
def foe_hurt():
    return mix(hit(tone(glide(.18, 700, 420), .18, SQUARE, .03), .004, .08), (0, .8, thump(.15, 200, 80, .04)))


@effect
def foe_down():
    return mix(hit(tone(glide(.35, 900, 240), .35, SQUARE, .05), .004, .16), (.16, .9, crackle(.2, .04, 500, 6000)), (.22, .7, notes(["G5", "C6"], .05, .2, GLASS, .08)))


@effect
def foe_enter():
    return mix(thump(.3, 120, 50, .1), (.06, .7, band(notes(["A3+E4", "A3+E4"], .13, .2, SAW, .1), 80, 1900)))


@effect
def boss_hurt():
    return mix(thump(.4, 150, 48, .12), (0, .9, band(hit(tone(glide(.4, 260, 120), .4, SAW, .04), .01, .18), 80, 2200)), (0, .5, crackle(.15, .03, 900, 6000)))


# Robot

def servo(seconds, a, b):
    return swell(band(tone(glide(seconds, a, b), seconds, SQUARE), 200, 3200), .02, .04)


@effect
def robot_transform():
    clanks = [(at, 1, mix(thump(.2, 180, 60, .05), (0, .5, hit(tone(620 + 90 * i, .2, BELL), .001, .05)))) for i, at in enumerate((.02, .26, .44, .58))]
    return mix(*clanks, (.06, .45, servo(.2, 240, 620)), (.3, .45, servo(.16, 400, 800)), (.46, .45, servo(.14, 500, 1100)),
               (.68, .9, band(hit(sum(tone(n, .8, SAW) for n in ("C3", "G3", "C4")) / 2, .01, .35), 60, 2600)), (.68, .5, notes(["G5", "C6"], .07, .5, BELL, .2)))


@effect
def robot_back():
    return mix((0, .8, servo(.2, 900, 350)), (.16, 1, thump(.2, 180, 60, .05)), (.22, .7, servo(.2, 600, 220)), (.4, 1, thump(.2, 150, 50, .06)), (.3, .5, whoosh(.4, 2600, 500)))


@effect
def robot_step():
    return mix(thump(.22, 130, 48, .06), (0, .5, hit(tone(480, .2, BELL), .001, .03)), (.03, .2, servo(.1, 300, 420)))


# Screens

@effect
def click():
    return mix(hit(tone(glide(.09, 620, 980), .09, TRIANGLE), .002, .035), (0, .25, crackle(.02, .005, 2500, 9000)))


@effect
def back():
    return hit(tone(glide(.12, 900, 520), .12, TRIANGLE), .002, .045)


@effect
def panel_open():
    return mix(whoosh(.28, 500, 2600), (.08, .9, notes(["G5", "C6"], .05, .2, SOFT, .07)))


@effect
def panel_close():
    return mix(whoosh(.25, 2400, 500), (.03, .9, notes(["C6", "G5"], .05, .18, SOFT, .06)))


@effect
def page():
    return mix(whoosh(.22, 1400, 3600, 1800), (.06, .5, hit(tone("E5", .12, SOFT), .003, .05)))


@effect
def select():
    return notes(["E5", "A5"], .06, .22, SOFT, .09)


@effect
def pause():
    return notes(["A5", "E5", "C5"], .08, .25, SOFT, .1)


for i, chord in enumerate((["C5", "G5", "C6"], ["E5", "A5", "E6"], ["G5", "C6", "G6"])):
    effects[f"star{i + 1}"] = lambda c=chord: mix((0, .5, thump(.15, 200, 90, .04)), echo(notes(c, .045, .4, BELL, .16, .7), .1, .3, 2))


@effect
def reward():
    return echo(mix(notes(["G4+C5", "G4+C5", "C5+E5", "E5+G5+C6"], .11, .2, SOFT, .12, .9), (.34, .45, notes(["G6", "C7", "E7"], .06, .4, GLASS, .15))), .12, .25, 2)


@effect
def level_up():
    return echo(mix(notes(["C5", "D5", "E5", "G5", "A5", "C6"], .055, .2, SQUARE, .08, .5), (.28, .6, notes(["C6+E6+G6"], .1, .6, BELL, .22))), .1, .25, 2)


@effect
def unlock():
    return mix((0, .8, clang()[:6000] * np.linspace(1, 0, 6000)), (.1, 1, notes(["C5+G5", "E5+C6", "G5+E6"], .1, .3, SOFT, .14, .8)), (.25, .4, notes(["C7", "E7", "G7"], .06, .4, GLASS, .14)))


@effect
def count():
    return mix(hit(tone("G5", .2, SOFT), .003, .07), (0, .5, thump(.12, 180, 80, .03)))


@effect
def go():
    return mix(hit(sum(tone(n, .7, SOFT) for n in ("C5", "G5", "C6", "E6")), .004, .22), (0, .7, whoosh(.6, 500, 5000)))


@effect
def tick():
    return mix(hit(tone(1850, .1, SOFT), .001, .025), (0, .5, crackle(.03, .006, 1500, 7000)))


@effect
def wheel():
    at, parts, gap = 0.0, [], .05
    while gap < .3:
        parts.append((at, 1, tick()))
        at, gap = at + gap, gap * 1.12
    return mix(*parts)


@effect
def box_drop():
    return mix((0, .5, hit(tone(glide(.25, 900, 300), .25, TRIANGLE), .01, .2)), (.22, 1, thump(.25, 170, 55, .07)), (.22, .6, crackle(.12, .03, 400, 3000)), (.38, .45, thump(.15, 150, 70, .04)))


@effect
def box_open():
    return echo(mix((0, .6, crackle(.1, .03, 500, 3500)), (.05, .7, whoosh(.5, 400, 4500)), (.12, .9, notes(["C5", "E5", "G5", "C6", "E6", "G6"], .05, .3, GLASS, .12, .7))), .1, .3, 2)


@effect
def parcel():
    return mix(thump(.15, 200, 80, .04), (.06, .9, notes(["E5", "G5", "C6"], .07, .2, SOFT, .09, .4)))


@effect
def rainbow():
    run = ["C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6", "G6", "A6", "C7"]
    return echo(mix(notes(run, .07, .4, BELL, .16, .9), (0, .5, whoosh(1.1, 400, 5500))), .14, .35, 3)


@effect
def time_travel():
    wave = tone(glide(1.2, 150, 900, 300, 1500), 1.2, SOFT, .03)
    return echo(mix(swell(wave, .2, .3), (0, .7, whoosh(1.2, 300, 4000, 800, 5200))), .11, .4, 3)


@effect
def quack():
    def one(seconds, f):
        wave = tone(glide(seconds, f, f * 1.12, f * .86), seconds, SAW)
        return swell(band(wave, 750, 1500, 3) + .4 * band(wave, 2300, 3000, 3), .012, .06)
    return mix(one(.16, 300), (.19, .95, one(.2, 270)))


@effect
def horn():
    return band(mix(*[(.0, 1, swell(tone(n, .7, SAW), .05, .2)) for n in ("C3", "G3", "E4")]), 90, 1900)


# Jingles

@effect
def win():
    lead = mix(*[(b * BEAT / 2, 1, hit(tone(n, s, SQUARE, .006), .004, s / 2.2)) for b, n, s in (
        (0, "G4", .2), (.5, "G4", .2), (1, "C5", .3), (2, "E5", .3), (3, "D5", .2), (3.5, "E5", .2), (4, "G5", .5), (5.5, "E5", .25), (6, "C6", 1.4))])
    chords = mix(*[(b * BEAT / 2, .5, hit(tone(n, s, SOFT), .006, s / 2)) for b, c, s in (
        (1, "C4 E4 G4", .5), (3, "A3 C4 E4", .5), (4, "G3 C4 E4", .6), (6, "C4 E4 G4 C5", 1.4)) for n in c.split()])
    drums = mix(*[(b * BEAT / 2, .9, thump(.2, 160, 50, .06)) for b in (0, 1, 2, 4, 6)], *[(b * BEAT / 2, .4, crackle(.12, .03, 1500, 9000)) for b in (1, 3, 5, 5.5, 6)])
    return echo(mix(band(lead, 100, 5000), chords, drums, (1.5, .35, notes(["G6", "A6", "C7", "E7"], .07, .5, GLASS, .2))), .125, .22, 2)


@effect
def fail():
    lead = mix(*[(b * BEAT, 1, hit(tone(glide(s, freq(n), freq(n) * bend), s, SQUARE, .012), .006, s / 1.8)) for b, n, s, bend in (
        (0, "G4", .4, 1), (.75, "E4", .4, 1), (1.5, "D4", .4, 1), (2.25, "C4", 1.1, .94))])
    bass = mix(*[(b * BEAT, .7, hit(tone(n, s, SOFT), .01, s / 2)) for b, n, s in ((0, "C3", .6), (1.5, "G2", .5), (2.25, "A2", 1.1))])
    return echo(mix(band(lead, 80, 2600), bass), .16, .25, 2)
