"""The loops. A loop is written on a ring: what rings on past its end sounds at its start, so there is no seam."""
from functools import lru_cache

from synth import *

BAR = 4 * BEAT
CHORDS = {
    "C": "C E G",
    "G": "G B D",
    "Am": "A C E",
    "F": "F A C",
    "Em": "E G B",
    "Dm": "D F A",
    "A5": "A E A",
}


class Ring:
    def __init__(self, bars):
        self.sound = np.zeros((2, int(bars * BAR * RATE)))

    def add(self, beat, sound, level=1.0, pan=0.0):
        start = int(round(beat * BEAT * RATE))
        place = np.arange(start, start + len(sound)) % self.sound.shape[1]
        for side, gain in enumerate((np.cos((pan + 1) * np.pi / 4), np.sin((pan + 1) * np.pi / 4))):
            np.add.at(self.sound[side], place, sound * level * gain * 1.41)

    def shape(self, low=0.0, high=22050.0):
        spectrum = np.fft.rfft(self.sound)
        f = np.fft.rfftfreq(self.sound.shape[1], 1 / RATE) + 1e-6
        self.sound = np.fft.irfft(
            spectrum / np.sqrt(1 + (low / f) ** 4) / np.sqrt(1 + (f / high) ** 4), self.sound.shape[1]
        )
        return self

    def echo(self, beats, level):
        step = int(beats * BEAT * RATE)
        wet = sum(np.roll(self.sound[:: -1 if i % 2 else 1], i * step, 1) * level**i for i in (1, 2, 3))
        self.sound = self.sound + wet
        return self

    def room(self, seconds, level):
        size = self.sound.shape[1]
        tail = np.stack([noise(size / RATE, seed)[:size] for seed in (11, 12)]) * np.exp(
            -np.arange(size) / RATE / seconds * 3
        )
        tail /= np.sqrt((tail**2).sum(1, keepdims=True))
        f = np.fft.rfftfreq(size, 1 / RATE)
        dark = 1 / np.sqrt(1 + (f / 4500) ** 2) * (f / (f + 250))
        self.sound = self.sound + level * np.fft.irfft(
            np.fft.rfft(self.sound) * np.fft.rfft(tail) * dark, size
        )
        return self

    def duck(self, beats, depth):
        curve = Ring.__new__(Ring)
        curve.sound = np.zeros_like(self.sound)
        for beat in beats:
            curve.add(beat, np.exp(-time(0.3) / 0.09), 1)
        self.sound = self.sound * (1 - depth * np.minimum(1, curve.sound[:1]))
        return self


# Instruments


def partials_fading(pitch, seconds, count, tilt, fade, spread=0.0):
    t, f = time(seconds), freq(pitch)
    return sum(
        np.sin(2 * np.pi * f * k * (1 + spread * k * k) * t) / k**tilt * np.exp(-t * (fade + k * 2.2))
        for k in range(1, count)
        if f * k < 15000
    )


@lru_cache(None)
def pluck(note, seconds=0.5):
    return swell(partials_fading(note, seconds, 16, 0.9, 3.5), 0.003, 0.05)


@lru_cache(None)
def marimba(note, seconds=0.6):
    f, t = freq(note), time(seconds)
    body = np.sin(2 * np.pi * f * t) * np.exp(-t * 6) + 0.35 * np.sin(2 * np.pi * f * 3.98 * t) * np.exp(
        -t * 22
    )
    return swell(body, 0.002, 0.05)


@lru_cache(None)
def bell(note, seconds=1.2):
    return swell(tone(note, seconds, BELL) * np.exp(-time(seconds) * 4), 0.002, 0.1)


@lru_cache(None)
def lead(note, seconds):
    t = time(seconds + 0.06)
    f = freq(note) * (1 + 0.006 * np.sin(2 * np.pi * 5.4 * t) * np.minimum(1, t / 0.3))
    wave = sum(
        tone(f * d, seconds + 0.06, ((1, 1), (2, 0.32), (3, 0.3), (4, 0.1), (5, 0.12), (7, 0.05)))
        for d in (0.9975, 1.0025)
    )
    return swell(wave * (0.55 + 0.45 * np.exp(-t * 5)), 0.008, 0.06)


@lru_cache(None)
def bass(note, seconds):
    t = time(seconds + 0.02)
    wave = 0.9 * tone(note, seconds + 0.02) + 0.55 * partials_fading(note, seconds + 0.02, 14, 0.9, 1.5)
    return swell(drive(wave * (0.7 + 0.3 * np.exp(-t * 9)), 1.3), 0.004, 0.025)


@lru_cache(None)
def pad(note, seconds):
    wave = sum(tone(freq(note) * d, seconds + 0.5, SAW[:8]) for d in (0.995, 1, 1.005))
    return swell(band(wave, 150, 1300), 0.25, 0.5)


@lru_cache(None)
def drum(kind):
    if kind == "kick":
        return mix(
            hit(tone(glide(0.28, 190, 58, 46, 44), 0.28), 0.001, 0.1),
            (0, 0.25, hit(band(noise(0.02), 1500, 6000), 0.001, 0.004)),
        )
    if kind == "snare":
        return mix(
            hit(tone(glide(0.16, 260, 170), 0.16), 0.001, 0.05),
            (0, 0.9, hit(band(noise(0.2, 2), 1100, 9000), 0.001, 0.055)),
        )
    if kind == "clap":
        one = hit(band(noise(0.2, 3), 900, 5500), 0.001, 0.05)
        return mix((0, 0.5, one[:400]), (0.011, 0.6, one[:400]), (0.022, 1, one))
    if kind == "open":
        return hit(band(noise(0.24, 4), 6500, 15000), 0.001, 0.08)
    if kind == "shaker":
        return swell(band(noise(0.07, 5), 4500, 11000), 0.025, 0.04)
    if kind == "tom":
        return hit(tone(glide(0.3, 190, 95, 85), 0.3), 0.001, 0.11)
    if kind == "block":
        return hit(tone(880, 0.08, ((1, 1), (1.6, 0.5))), 0.001, 0.014)
    return hit(band(noise(0.06, 6), 7000, 15000), 0.001, 0.014)


# Writing


def melody(ring, play, text, start=0, level=1.0, pan=0.0, shift=0, step=0.5):
    """Notes by eighths: '-' holds, '.' rests, '|' is for the eye."""
    items = text.replace("|", " ").split()
    for i, item in enumerate(items):
        if item in "-.":
            continue
        length = 1
        while i + length < len(items) and items[i + length] == "-":
            length += 1
        note = item[:-1] + str(int(item[-1]) + shift)
        ring.add(start + i * step, play(note, length * step * BEAT * 0.95), level, pan)


def rhythm(ring, kind, pattern, bars, level=1.0, pan=0.0, start=0):
    """A bar in sixteenths: 'x' loud, 'o' soft."""
    for bar in bars:
        for i, mark in enumerate(pattern):
            if mark in "xo":
                ring.add(start + bar * 4 + i / 4, drum(kind), level * (1 if mark == "x" else 0.5), pan)


def voicing(chord, octave):
    """The chord's notes, close to C of this octave."""
    return [f"{n}{octave - (1 if n in 'GAB' else 0)}" for n in CHORDS[chord].split()]


def root(chord, octave):
    return f"{CHORDS[chord][0]}{octave}"


def master(rings, target=-18.0, push=1.0):
    """push: how hard loud moments are held down, so that the rest can be louder."""
    sound = sum(level * r.sound for level, r in rings)
    sound = np.tanh(push * sound / np.abs(sound).max())
    return (sound * 10 ** ((target - max(loudness(s) for s in sound)) / 20)).T


THEME = """E5 G5 . A5 - G5 E5 . | D5 E5 . G5 - E5 D5 . | C5 D5 E5 . G5 - E5 - | D5 - C5 - A4 - . .
           E5 G5 . A5 - C6 A5 . | G5 - E5 G5 . E5 D5 . | C5 D5 E5 . D5 C5 A4 . | D5 - - E5 D5 - . ."""
BRIDGE = """A5 - - G5 - - E5 - | C5 - D5 - C5 - A4 - | G5 - - E5 - - D5 C5 | D5 - - - . . E5 G5
            A5 - - C6 - - A5 - | A5 - G5 - E5 - C5 - | E5 - G5 - E5 - C5 - | D5 - E5 - G5 - . ."""


CHORUS = """A5 - - G5 - F5 - . | G5 - - F5 - D5 - . | G5 - E5 - B4 - E5 - | C5 - - - . A4 C5 D5
            F5 - - E5 - C5 - . | D5 - - E5 - G5 - . | E5 - - - G5 - E5 - | C5 - - - . . . ."""
REST = """E5 - - - C5 - - - | D5 - B4 - G4 - - - | A4 - C5 - F5 - - - | E5 - - - . . G4 C5
          E5 - - - A5 - - - | G5 - E5 - B4 - - - | A4 - C5 - E5 - C5 - | D5 - E5 - G5 - A5 -"""


def run():
    """Theme twice, bridge, theme; chorus twice, a rest, theme: two minutes."""
    bars = 64
    chords = "C G Am F C G F G".split() * 2 + "Am F C G Am F C G".split() + "C G Am F C G F G".split()
    chords += "F G Em Am F G C C".split() * 2 + "Am Em F C Am Em F G".split() + "C G Am F C G F G".split()
    drums, low, stabs, tune, air = (Ring(bars) for _ in range(5))
    quiet = [*range(16, 20), *range(48, 54)]
    full = [b for b in range(bars) if b not in quiet]
    busy = [*range(8, 16), *range(24, 32), *range(40, 48), *range(56, 64)]
    kicks = [b * 4 + i for b in full for i in range(4)] + [b * 4 + i for b in quiet for i in (0, 2.5)]
    for beat in kicks:
        drums.add(beat, drum("kick"), 1)
    rhythm(drums, "clap", "....x.......x...", full, 0.5)
    rhythm(drums, "snare", "....x.......x..o", busy, 0.25, 0.1)
    rhythm(drums, "hat", "x.o.x.o.x.o.x.oo", [b for b in full if b < 32 or b >= 54], 0.32, 0.25)
    rhythm(drums, "hat", "..x...x...x...xo", range(32, 48), 0.34, 0.25)
    rhythm(drums, "shaker", "ooxoooxoooxoooxo", range(bars), 0.35, -0.35)
    rhythm(drums, "open", "..x...x...x...x.", busy, 0.2, 0.2)
    for bar in range(7, bars, 8):
        rhythm(drums, "tom", "..........x.xxx.", [bar], 0.5, -0.2)
    rhythm(drums, "block", "x..x..x...x.x...", [*range(16, 24), *range(48, 56)], 0.22, 0.4)
    for bar, chord in enumerate(chords):
        r = root(chord, 2)
        up = r[:-1] + str(int(r[-1]) + 1)
        steps = ((0, r, 0.45), (0.75, r, 0.22), (1.5, up, 0.4), (2, r, 0.45), (2.75, r, 0.22), (3, up, 0.3), (3.5, r, 0.4))
        if 32 <= bar < 48:
            steps = tuple((i + 0.5, up if i % 2 else r, 0.4) for i in range(4))
        elif 48 <= bar < 54:
            steps = ((0, r, 2.2), (2.5, up, 1.2))
        for at, note, length in steps:
            low.add(bar * 4 + at, bass(note, length * BEAT), 0.8)
        for at in (0.5, 1.5, 2.5, 3.25, 3.75) if bar % 4 == 3 else (0.5, 1.5, 2.5, 3.5):
            for i, note in enumerate(voicing(chord, 5)):
                stabs.add(bar * 4 + at + i * 0.018, pluck(note, 0.35), 0.22 if 48 <= bar < 54 else 0.36, -0.3 + 0.3 * i)
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.13 if bar in quiet else 0.07)
        if bar in busy:
            ladder = voicing(chord, 5) + voicing(chord, 6)
            for i in range(16):
                stabs.add(
                    bar * 4 + i / 4,
                    pluck(ladder[(0, 2, 4, 3, 5, 4, 2, 1)[i % 8]], 0.2),
                    0.13,
                    0.5 if i % 2 else -0.5,
                )
    wood = lambda n, s: marimba(n)
    melody(tune, lead, THEME, 0, 0.30)
    melody(tune, lead, THEME, 32, 0.28)
    melody(tune, wood, THEME, 32, 0.35, 0.2, 1)
    melody(tune, wood, BRIDGE, 64, 0.7, -0.1)
    melody(tune, lead, BRIDGE, 64, 0.13, 0.1)
    melody(tune, lead, THEME, 96, 0.30)
    melody(tune, lead, CHORUS, 128, 0.27)
    melody(tune, lead, CHORUS, 160, 0.25)
    melody(tune, wood, CHORUS, 160, 0.4, -0.2, 1)
    melody(tune, lambda n, s: marimba(n, 0.9), REST, 192, 0.75, -0.1)
    melody(tune, lambda n, s: bell(n), REST, 192, 0.1, 0.3, 1)
    melody(tune, lead, THEME, 224, 0.30)
    high = "C6 - - - - - - - | . . . . . . . . | E6 - - - - - - - | . . . . . . . . " * 2
    for start in (96, 224):
        melody(tune, lambda n, s: bell(n), high, start, 0.12, 0.3)
    low.duck(kicks, 0.45)
    air.duck(kicks, 0.6)
    tune.shape(200, 6500).echo(0.75, 0.24).room(0.7, 0.22)
    stabs.shape(180, 7500).duck(kicks, 0.25).room(0.5, 0.16)
    return master(((1.45, drums), (0.72, low.shape(35, 2200)), (0.8, stabs), (1.05, tune), (1, air)))


def harbour():
    """Lights on the water: half the steps, long notes."""
    bars = 32
    chords = "Am F C G Am F Dm Em".split() * 2 + "F G Em Am F G Am Am".split() + "Am F C G Am F Dm Em".split()
    drums, low, wood, tune, air = (Ring(bars) for _ in range(5))
    light = range(16, 20)
    full = [b for b in range(bars) if b not in light]
    kicks = [b * 4 + i for b in full for i in (0, 1.5, 2.5)] + [b * 4 for b in light]
    for beat in kicks:
        drums.add(beat, drum("kick"), 1 if beat % 4 == 0 else 0.75)
    rhythm(drums, "clap", "........x.......", full, 0.5)
    rhythm(drums, "snare", "........x......o", range(8, 32), 0.2)
    rhythm(drums, "hat", "x.o.x.ooo.x.o.xo", full, 0.28, 0.25)
    rhythm(drums, "shaker", "ooxoooxoooxoooxo", range(bars), 0.38, -0.3)
    rhythm(drums, "block", "...x..x.......x.", range(bars), 0.16, 0.5)
    for bar, chord in enumerate(chords):
        r = root(chord, 2)
        up = r[:-1] + str(int(r[-1]) + 1)
        for at, note, length in ((0, r, 1.3), (1.5, up, 0.8), (2.5, r, 0.9), (3.5, up, 0.4)):
            low.add(bar * 4 + at, bass(note, length * BEAT), 0.75)
        ladder = voicing(chord, 4) + voicing(chord, 5)
        for i, step in enumerate((0, 2, 4, 3, 5, 3, 4, 2)):
            wood.add(bar * 4 + i / 2, pluck(ladder[step], 0.7), 0.3 if i % 2 == 0 else 0.2, 0.45 * (-1) ** i)
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.15)
    song = """E5 - - - C5 - A4 - | C5 - - - F5 - E5 - | E5 - - - G5 - E5 - | D5 - - - . . B4 D5
              E5 - - - A5 - G5 - | F5 - E5 - C5 - - - | D5 - F5 - A5 - F5 - | E5 - - - - - . ."""
    far = """A5 - - - F5 - A5 - | B5 - - - G5 - D5 - | G5 - - - B5 - G5 - | A5 - - - E5 - - -
             A5 - - - C6 - A5 - | B5 - - - D6 - B5 - | C6 - - - A5 - E5 - | A5 - - - - - . ."""
    melody(tune, lead, song, 0, 0.25)
    melody(tune, lead, song, 32, 0.22)
    melody(tune, lambda n, s: bell(n), song, 32, 0.14, 0.3, 1)
    melody(tune, lambda n, s: marimba(n, 0.9), far, 64, 0.6, -0.15)
    melody(tune, lead, far, 64, 0.1, 0.2)
    melody(tune, lead, song, 96, 0.25)
    low.duck(kicks, 0.4)
    air.duck(kicks, 0.4)
    tune.shape(200, 6000).echo(0.75, 0.3).room(1.4, 0.32)
    return master(((1.4, drums), (0.72, low.shape(35, 1800)), (0.85, wood.room(1, 0.25)), (1, tune), (0.8, air)))


def valley():
    """Wind and strings: three, three and two."""
    bars = 32
    chords = "F C G Am F C G C".split() * 2 + "Am G F C Am G F G".split() + "F C G Am F C G C".split()
    drums, low, strum, tune, air = (Ring(bars) for _ in range(5))
    kicks = [b * 4 + i for b in range(bars) for i in (0, 1.5, 3)]
    for beat in kicks:
        drums.add(beat, drum("kick"), 1 if beat % 4 == 0 else 0.7)
    rhythm(drums, "clap", "....x.......x...", [b for b in range(bars) if b not in range(16, 20)], 0.42)
    rhythm(drums, "shaker", "xooxooxoxooxooxo", range(bars), 0.42, 0.3)
    rhythm(drums, "block", "x..x..x.x..x..x.", range(8, bars), 0.18, -0.4)
    rhythm(drums, "tom", "..........x.x.xx", range(7, bars, 8), 0.42, -0.2)
    for bar, chord in enumerate(chords):
        r = root(chord, 2)
        up = r[:-1] + str(int(r[-1]) + 1)
        for at, note, length in ((0, r, 1), (1.5, r, 0.9), (3, up, 0.7)):
            low.add(bar * 4 + at, bass(note, length * BEAT), 0.8)
        high = voicing(chord, 4) + voicing(chord, 5)[:2]
        for at, gain in ((0, 0.26), (0.75, 0.16), (1.5, 0.24), (2, 0.14), (2.75, 0.16), (3, 0.24), (3.5, 0.16)):
            for i, note in enumerate(high if at in (0, 1.5, 3) else high[::-1]):
                strum.add(bar * 4 + at + i * 0.025, pluck(note, 0.7), gain, -0.3 + 0.14 * i)
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.08)
    song = """A5 - - G5 - F5 - - | G5 - - E5 - C5 - - | D5 - - E5 - G5 - B4 | C5 - - - - - . .
              A5 - - G5 - F5 - - | G5 - - E5 - G5 - - | B5 - - A5 - G5 - D5 | E5 - - - C5 - . ."""
    far = """E5 - - C5 - - E5 - | D5 - - B4 - - D5 - | C5 - - A4 - - C5 - | E5 - - - - - G5 -
             A5 - - E5 - - A5 - | G5 - - D5 - - G5 - | F5 - - C5 - - F5 - | G5 - - - - - . ."""
    melody(tune, lead, song, 0, 0.25)
    melody(tune, lead, song, 32, 0.23)
    melody(tune, lambda n, s: marimba(n, 0.8), song, 32, 0.4, 0.2)
    melody(tune, lambda n, s: marimba(n, 0.9), far, 64, 0.7, -0.1)
    melody(tune, lambda n, s: bell(n), far, 64, 0.1, 0.3, 1)
    melody(tune, lead, song, 96, 0.26)
    low.duck(kicks, 0.35)
    air.duck(kicks, 0.4)
    tune.shape(200, 6500).echo(0.75, 0.26).room(1.1, 0.28)
    return master(((1.35, drums), (0.72, low.shape(35, 1900)), (0.8, strum.room(0.8, 0.2)), (1, tune), (0.7, air)))


def fair():
    """A roundabout: low on one, high on two."""
    bars = 32
    chords = "C C F C G G C G".split() + "C Am F C Dm G C C".split() + "Am Em F C Am Em F G".split() + "C C F C G G C G".split()
    drums, low, stabs, tune, air = (Ring(bars) for _ in range(5))
    kicks = [b * 4 + i for b in range(bars) for i in (0, 2)]
    for beat in kicks:
        drums.add(beat, drum("kick"), 1)
    rhythm(drums, "clap", "....x.......x...", [b for b in range(bars) if b not in range(16, 20)], 0.42)
    rhythm(drums, "hat", "..x...x...x...xo", range(bars), 0.34, 0.25)
    rhythm(drums, "shaker", "xoooxoooxoooxooo", range(8, bars), 0.32, -0.35)
    rhythm(drums, "block", "x...x.x.x...x...", range(8, 16), 0.2, 0.4)
    rhythm(drums, "snare", "........x.x.xxxx", range(7, bars, 8), 0.25)
    for bar, chord in enumerate(chords):
        r, fifth = root(chord, 2), CHORDS[chord].split()[2] + "2"
        low.add(bar * 4, bass(r, 0.4), 0.85)
        low.add(bar * 4 + 2, bass(fifth, 0.4), 0.8)
        for at in (1, 3, 3.5) if bar % 4 == 3 else (1, 3):
            for i, note in enumerate(voicing(chord, 5)):
                stabs.add(bar * 4 + at, pluck(note, 0.35), 0.4, -0.3 + 0.3 * i)
        ladder = voicing(chord, 5)
        for i in range(8):
            stabs.add(bar * 4 + i / 2, marimba(ladder[(0, 1, 2, 1)[i % 4]], 0.3), 0.16, 0.45 * (-1) ** i)
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.06)
    song = """E5 - G5 - C6 - G5 - | E5 - G5 - E5 - . . | F5 - A5 - C6 - A5 - | G5 - - - E5 - . .
              D5 - G5 - B5 - G5 - | D5 - F5 - D5 - . . | E5 - G5 - C6 - E5 - | D5 - - - . . . ."""
    more = """G5 - - E5 G5 - C6 - | A5 - - - E5 - . . | A5 - - F5 A5 - C6 - | G5 - - - E5 - . .
              F5 - - D5 F5 - A5 - | G5 - - - B5 - . . | C6 - G5 - E5 - G5 - | C6 - - - . . . ."""
    far = """E5 - - - A5 - - - | G5 - - - B4 - - - | C5 - - - F5 - - - | E5 - - - G5 - - -
             C6 - - - A5 - - - | B5 - - - G5 - - - | A5 - - - C6 - A5 - | B5 - G5 - D5 - . ."""
    melody(tune, lambda n, s: marimba(n, 0.7), song, 0, 0.55, -0.1)
    melody(tune, lead, song, 0, 0.14, 0.15)
    melody(tune, lead, more, 32, 0.25)
    melody(tune, lambda n, s: bell(n), far, 64, 0.24, 0.1)
    melody(tune, lead, far, 64, 0.12, -0.1)
    melody(tune, lead, song, 96, 0.24)
    melody(tune, lambda n, s: marimba(n, 0.7), song, 96, 0.35, 0.2, 1)
    low.duck(kicks, 0.35)
    air.duck(kicks, 0.4)
    tune.shape(200, 6500).echo(0.75, 0.24).room(0.9, 0.26)
    return master(((1.35, drums), (0.72, low.shape(35, 2000)), (0.85, stabs.room(0.6, 0.18)), (1, tune), (0.7, air)))


def menu():
    bars = 16
    chords = "C Am F G C Em F G F G Em Am F G C C".split()
    drums, low, strum, tune, air = (Ring(bars) for _ in range(5))
    rhythm(drums, "kick", "x.........x.....", range(bars), 0.55)
    rhythm(drums, "shaker", "o.x.o.x.o.x.o.x.", range(bars), 0.35, 0.3)
    rhythm(drums, "block", "....x.......x..o", range(bars), 0.2, -0.3)
    for bar, chord in enumerate(chords):
        low.add(bar * 4, bass(root(chord, 2), 0.7), 0.7)
        low.add(bar * 4 + 2.5, bass(root(chord, 2), 0.5), 0.6)
        for at, gain in ((0, 0.3), (1, 0.18), (1.5, 0.24), (2.5, 0.26), (3, 0.18), (3.5, 0.2)):
            notes_up = voicing(chord, 4) + voicing(chord, 5)[:1]
            for i, note in enumerate(notes_up if at != 1.5 else notes_up[::-1]):
                strum.add(bar * 4 + at + i * 0.035, pluck(note, 0.9), gain, -0.25 + 0.12 * i)
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.09)
    song = """G5 - E5 - G5 A5 - - | G5 - E5 - C5 - - - | A4 - C5 - D5 E5 - - | D5 - - - - - . .
              G5 - E5 - G5 A5 - - | G5 - - E5 - D5 - - | C5 - D5 - E5 - C5 - | D5 - - - . . E5 G5
              A5 - - G5 - E5 - - | G5 - - E5 - D5 - - | E5 - - D5 - C5 - - | A4 - - - . . C5 D5
              E5 - - D5 - C5 - - | D5 - E5 - G5 - - - | C5 - - - - - - - | . . . . . . . ."""
    melody(tune, lambda n, s: marimba(n, 0.9), song, 0, 0.75)
    melody(tune, lead, song, 0, 0.09, 0.2)
    melody(tune, lambda n, s: bell(n), "G6 - - - E6 - - - " * 2 + ". . . . . . . . " * 6, 0, 0.08, -0.4)
    melody(tune, lambda n, s: bell(n), "C6 E6 G6 C7 - - - - " + ". . . . . . . . ", 56, 0.1, 0.4)
    tune.shape(200, 6500).echo(0.75, 0.25).room(1.1, 0.3)
    strum.room(0.8, 0.2)
    return master(((1.5, drums), (0.75, low.shape(35, 1500)), (1, strum), (0.95, tune), (0.55, air)), -14.2, 2.4)


def boss():
    """The hunt, a breath before the last stand, and the last stand."""
    bars = 40
    hunt, breath, stand = range(0, 16), range(16, 24), range(24, 40)
    chords = "A5 A5 F G A5 A5 F Em".split() * 2 + "F F G G Am Am Em Em".split() + "Am F C G Am F Dm Em".split() * 2
    drums, low, stabs, tune, air = (Ring(bars) for _ in range(5))
    kicks = [b * 4 + i for b in hunt for i in (0, 0.75, 1.5, 2, 2.75, 3.5)]
    kicks += [b * 4 + i for b in breath for i in ((0, 2.5) if b < 22 else (0, 1, 2, 2.5, 3, 3.5))]
    kicks += [b * 4 + i for b in stand for i in (0, 0.75, 1, 2, 2.75, 3)]
    for beat in kicks:
        drums.add(beat, drum("kick"), 0.95 if beat % 1 == 0 else 0.7)
    rhythm(drums, "snare", "....x.......x...", [*hunt, *stand], 0.6)
    rhythm(drums, "snare", "x.x.x.x.xxxxxxxx", [23], 0.42)
    rhythm(drums, "clap", "....x.......x..x", stand, 0.32, 0.15)
    rhythm(drums, "tom", "x..x..x..x..x.x.", [*hunt, *stand], 0.35, -0.3)
    rhythm(drums, "tom", "x.....x...x..xx.", breath, 0.5, -0.3)
    rhythm(drums, "hat", "xoxoxoxoxoxoxoxo", [*hunt, *stand], 0.28, 0.3)
    rhythm(drums, "open", "..x...x...x...x.", stand, 0.2, -0.2)
    for bar, chord in enumerate(chords):
        r = root(chord, 2)
        up = r[:-1] + str(int(r[-1]) + 1)
        if bar in breath:
            low.add(bar * 4, bass(r, 2.5 * BEAT), 0.75)
            low.add(bar * 4 + 2.5, bass(up, BEAT), 0.55)
            for note in voicing(chord, 4):
                air.add(bar * 4, pad(note, BAR), 0.2)
            continue
        for i in range(16):
            if i % 4 != 1:
                low.add(bar * 4 + i / 4, bass(up if i % 8 == 6 else r, 0.11), 0.85 if i % 4 == 0 else 0.6)
        for at in (0, 1.5, 3) if bar in hunt else (0, 0.75, 1.5, 2.5, 3.25):
            for note in voicing(chord, 4):
                stabs.add(bar * 4 + at, band(lead(note, 0.3), 100, 3600), 0.22, 0.2)
    song = """A4 - A4 C5 - A4 D5 - | C5 - A4 - G4 - A4 - | A4 - C5 - D5 - E5 - | D5 - - - G4 - - -
              A4 - A4 C5 - A4 E5 - | D5 - C5 - A4 - C5 - | C5 - A4 - C5 - D5 - | E5 - - - . . . ."""
    calm = """C5 - - - A4 - - - | C5 - - - F5 - E5 - | D5 - - - B4 - - - | D5 - - - G5 - F5 -
              E5 - - - C5 - - - | E5 - - - A5 - G5 - | E5 - E5 - E5 - G5 - | B5 - - - . . . ."""
    last = """E5 - E5 A5 - E5 C6 - | A5 - - - F5 - A5 - | G5 - E5 - G5 - C6 - | B5 - - - G5 - B5 -
              E5 - E5 A5 - E5 C6 - | A5 - C6 - A5 - F5 - | F5 - A5 - D6 - C6 - | B5 - - - . . . ."""
    melody(tune, lead, song, 0, 0.3)
    melody(tune, lead, song, 32, 0.26)
    melody(tune, lead, song, 32, 0.18, 0.3, 1)
    melody(tune, lambda n, s: bell(n), calm, 64, 0.3, -0.2)
    melody(tune, lead, calm, 64, 0.14, 0.2)
    melody(tune, lead, last, 96, 0.27)
    melody(tune, lead, last, 128, 0.25)
    melody(tune, lead, song, 128, 0.16, 0.35)
    low.duck(kicks, 0.3)
    tune.shape(150, 7000).echo(0.75, 0.25).room(0.9, 0.25)
    return master(
        ((1.35, drums), (0.8, low.shape(35, 2600)), (0.7, stabs.room(0.6, 0.2)), (0.95, tune), (0.8, air))
    )


def rainbow():
    bars = 16
    chords = "F G Em Am F G C C F G Em Am F G C G".split()
    drums, low, glitter, tune, air = (Ring(bars) for _ in range(5))
    kicks = [b * 4 + i for b in range(bars) for i in range(4)]
    for beat in kicks:
        drums.add(beat, drum("kick"), 0.9)
    rhythm(drums, "clap", "....x.......x...", range(bars), 0.4)
    rhythm(drums, "open", "..x...x...x...x.", range(bars), 0.25, 0.2)
    rhythm(drums, "shaker", "oxooxoooxoxooxoo", range(bars), 0.3, -0.3)
    for bar, chord in enumerate(chords):
        for i in range(8):
            low.add(bar * 4 + i / 2, bass(root(chord, 2 + i % 2), 0.2), 0.7)
        ladder = voicing(chord, 5) + voicing(chord, 6)
        for i in range(16):
            glitter.add(
                bar * 4 + i / 4,
                bell(ladder[(0, 1, 2, 3, 4, 5, 4, 3)[i % 8]], 0.5),
                0.16,
                np.sin(i * np.pi / 8) * 0.7,
            )
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.16)
    song = """A5 - - - C6 - A5 - | G5 - - - D5 - E5 - | G5 - - E5 - - D5 - | C5 - D5 - E5 - - -
              A5 - - - C6 - A5 - | G5 - - A5 - - C6 - | E5 - G5 - C6 - - - | - - - - . . G5 A5"""
    melody(tune, lead, song, 0, 0.26)
    melody(tune, lead, song, 32, 0.22)
    melody(tune, lambda n, s: bell(n), song, 32, 0.25, 0.2, 1)
    low.duck(kicks, 0.6)
    air.duck(kicks, 0.7)
    tune.shape(200, 7000).echo(0.75, 0.3).room(1.3, 0.35)
    return master(
        ((1.3, drums), (0.6, low.shape(35, 2000)), (0.95, glitter.room(1, 0.3)), (1, tune), (0.4, air))
    )


def jungle():
    bars = 24
    chords = "Am Am F G Am Em F G".split() * 2 + "F G Am Am F G Em Em".split()
    drums, low, wood, tune, air = (Ring(bars) for _ in range(5))
    full, open_air = range(0, 16), range(16, 24)
    kicks = [b * 4 + i for b in full for i in (0, 1.5, 2, 3.5)] + [b * 4 + i for b in open_air for i in (0, 2.5)]
    for beat in kicks:
        drums.add(beat, drum("kick"), 1 if beat % 2 == 0 else 0.6)
    rhythm(drums, "tom", "..x...xx..x..xx.", full, 0.42, -0.35)
    rhythm(drums, "tom", "......x.......xx", open_air, 0.42, -0.35)
    rhythm(drums, "block", "x..x..x...x.x...", range(bars), 0.26, 0.45)
    rhythm(drums, "clap", "....x.......x...", [*range(4, 16), *range(20, 24)], 0.4)
    rhythm(drums, "shaker", "ooxoooxoooxoooxo", range(bars), 0.5, 0.3)
    rhythm(drums, "hat", "..x...x...x...x.", range(8, 16), 0.26, -0.2)
    for bar, chord in enumerate(chords):
        r = root(chord, 2)
        up = r[:-1] + str(int(r[-1]) + 1)
        for at, note, length in ((0, r, 0.6), (1.5, r, 0.3), (2, up, 0.4), (3, r, 0.3), (3.5, up, 0.3)):
            low.add(bar * 4 + at, bass(note, length * BEAT), 0.8)
        ladder = voicing(chord, 4) + voicing(chord, 5)
        for i, step in enumerate((0, 3, 1, 4, 2, 3, 5, 4, 0, 3, 1, 4, 5, 3, 2, 1)):
            wood.add(bar * 4 + i / 4, marimba(ladder[step], 0.3), 0.4 if i % 4 == 0 else 0.24, 0.5 * (-1) ** i)
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.12)
    song = """A4 - C5 D5 - E5 - . | G5 - E5 D5 - C5 - . | A4 - C5 - D5 C5 A4 - | G4 - A4 - B4 - - .
              A4 - C5 D5 - E5 - . | G5 - A5 G5 - E5 - . | F5 - E5 - C5 D5 E5 - | D5 - - - - . . ."""
    far = """A5 - - - G5 - E5 - | D5 - - - E5 - G5 - | A5 - - - - - - - | . . . . E5 - G5 -
             A5 - C6 - A5 - G5 - | E5 - - - D5 - B4 - | E5 - - - - - - - | . . . . . . . ."""
    melody(tune, lambda n, s: marimba(n, 0.8), song, 0, 0.75, -0.1)
    melody(tune, lead, song, 32, 0.27)
    melody(tune, lambda n, s: marimba(n, 0.8), song, 32, 0.3, 0.2, 1)
    melody(tune, lead, far, 64, 0.24, 0.1)
    melody(tune, lambda n, s: bell(n), far, 64, 0.1, -0.3, 1)
    low.duck(kicks, 0.4)
    air.duck(kicks, 0.4)
    tune.shape(180, 6000).echo(0.75, 0.28).room(1.2, 0.3)
    wood.shape(180, 7000).room(0.8, 0.22)
    return master(((1.45, drums.room(0.4, 0.1)), (0.72, low.shape(35, 1800)), (0.75, wood), (1, tune), (0.8, air)))


def victory():
    """After the brute is beaten: the run goes on with a lighter step, and higher."""
    bars = 24
    chords = "F G C Am F G Em Am".split() * 2 + "F F G G Em Am F G".split()
    drums, low, wood, tune, air = (Ring(bars) for _ in range(5))
    full, open_air = range(0, 16), range(16, 24)
    kicks = [b * 4 + i for b in range(bars) for i in (0, 1, 2, 3)]
    for beat in kicks:
        drums.add(beat, drum("kick"), 1 if beat < 64 else 0.7)
    rhythm(drums, "clap", "....x.......x..o", full, 0.5)
    rhythm(drums, "hat", "..x...x...x...xo", full, 0.34, 0.25)
    rhythm(drums, "shaker", "xoooxoooxoooxooo", range(bars), 0.35, -0.35)
    rhythm(drums, "block", "x...x..x..x.x...", open_air, 0.26, 0.4)
    rhythm(drums, "tom", "........x.x.xxxx", [15, 23], 0.5, -0.2)
    for bar, chord in enumerate(chords):
        r = root(chord, 2)
        up = r[:-1] + str(int(r[-1]) + 1)
        for at in range(4):
            low.add(bar * 4 + at + 0.5, bass(up if at % 2 else r, 0.22), 0.85)
        ladder = voicing(chord, 4) + voicing(chord, 5)
        for i, step in enumerate((0, 2, 4, 2, 5, 4, 2, 1)):
            wood.add(bar * 4 + i / 2, pluck(ladder[step], 0.5), 0.34, 0.5 * (-1) ** i)
        for note in voicing(chord, 4):
            air.add(bar * 4, pad(note, BAR), 0.13)
    song = """C6 - A5 G5 - A5 - . | B5 - G5 D5 - E5 G5 . | E5 - G5 C6 - B5 G5 - | A5 - - - . . E5 G5
              A5 - C6 A5 - G5 F5 . | G5 - B5 D6 - B5 - . | B5 - G5 E5 - D5 E5 - | A5 - - - . . . ."""
    far = """A5 - - - C6 - - - | A5 - G5 - F5 - - - | G5 - - - B5 - - - | D6 - - - B5 - - -
             G5 - B5 - E6 - - - | C6 - - - A5 - - - | F5 - A5 - C6 - A5 - | B5 - G5 - B5 - D6 -"""
    melody(tune, lead, song, 0, 0.27)
    melody(tune, lead, song, 32, 0.24)
    melody(tune, lambda n, s: marimba(n, 0.7), song, 32, 0.45, 0.2)
    melody(tune, lambda n, s: bell(n), far, 64, 0.26, -0.15)
    low.duck(kicks, 0.6)
    air.duck(kicks, 0.6)
    tune.shape(200, 7000).echo(0.75, 0.26).room(1.1, 0.3)
    return master(((1.3, drums), (0.66, low.shape(35, 1900)), (0.8, wood.room(0.7, 0.2)), (1, tune), (0.6, air)))


music = {
    "menu": menu,
    "gamebg": run,
    "gamebg2": victory,
    "jungle": jungle,
    "harbour": harbour,
    "valley": valley,
    "fair": fair,
    "boss": boss,
    "Rainbow_BGM": rainbow,
}
