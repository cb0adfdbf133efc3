"""Voices: heroes, pets and the control tower speak in their own small language."""
from effects import effects
from synth import *

VOWELS = {
    "a": (760, 1250, 2500),
    "e": (520, 1850, 2550),
    "i": (290, 2300, 3000),
    "o": (520, 880, 2450),
    "u": (320, 820, 2250),
    "m": (260, 1000, 2200),
    "l": (360, 1250, 2700),
}
GLIDES = {"y": "i", "w": "u", "m": "m", "n": "m", "l": "l"}

# What is said: sound, vowel, seconds, pitch at start and end
PHRASES = {
    "hello": (("h", "e", 0.10, 1, 1.08), ("l", "o", 0.24, 1.3, 1.08)),
    "cheer": (("y", "a", 0.14, 1, 1.2), ("h", "u", 0.36, 1.62, 1.35)),
    "laugh": (
        ("h", "a", 0.11, 1.25, 1.1),
        ("h", "a", 0.11, 1.18, 1.02),
        ("h", "a", 0.11, 1.1, 0.95),
        ("h", "a", 0.16, 1.02, 0.85),
    ),
    "ouch": (("", "a", 0.09, 1.3, 1.5), ("w", "u", 0.16, 1.45, 0.9)),
    "ohno": (("", "o", 0.2, 1.25, 1.3), ("n", "o", 0.42, 1.12, 0.7)),
    "fly": (("w", "i", 0.55, 1.0, 1.85),),
    "go": (("l", "e", 0.13, 1, 1.05), ("g", "o", 0.26, 1.35, 1.2)),
    "hup": (("h", "a", 0.09, 1.15, 1.3), ("p", "", 0.02, 1, 1)),
    "talk": (
        ("", "o", 0.11, 1, 1.1),
        ("k", "e", 0.13, 1.1, 1),
        ("b", "i", 0.1, 1.2, 1.1),
        ("l", "a", 0.12, 1, 1.05),
        ("d", "u", 0.11, 0.95, 1),
        ("m", "e", 0.2, 1.15, 0.9),
    ),
}
HEROES = (
    (235, 1.12),
    (320, 1.24),
    (150, 0.98),
    (280, 1.3),
    (195, 1.06),
    (125, 0.92),
)  # pitch, size of the mouth


def say(phrase, pitch, size=1.0, breath=0.05, seed=7):
    """Harmonics shaped by the mouth; the mouth moves from sound to sound."""
    at, keys = 0.0, []  # seconds, loudness, breath, pitch, vowel
    for sound, vowel, length, p0, p1 in PHRASES[phrase]:
        if sound in GLIDES:
            keys += [(at, 0.45, 0, p0, GLIDES[sound]), (at + 0.05, 0.5, 0, p0, GLIDES[sound])]
            at += 0.06
        elif sound == "h":
            keys += [(at, 0, 0.5, p0, vowel), (at + 0.035, 0.1, 0.6, p0, vowel)]
            at += 0.045
        elif sound:
            keys += [
                (at, 0, 0, p0, vowel or "e"),
                (at + 0.03, 0, 0, p0, vowel or "e"),
                (at + 0.034, 0.1, 1, p0, "i"),
            ]
            at += 0.045
        if vowel:
            keys += [(at + 0.012, 1, breath, p0, vowel), (at + length, 0.8, breath, p1, vowel)]
            at += length + 0.012
    keys += [(at + 0.05, 0, 0, keys[-1][3], keys[-1][4])]
    seconds = at + 0.06
    t = time(seconds)
    when = [k[0] for k in keys]
    curve = [np.interp(t, when, [k[i] for k in keys]) for i in (1, 2, 3)]
    formants = [np.interp(t, when, [VOWELS[k[4]][i] * size for k in keys]) for i in range(3)]
    f0 = pitch * curve[2] * (1 + 0.012 * np.sin(2 * np.pi * 6 * t))
    phase = 2 * np.pi * np.cumsum(f0) / RATE

    def mouth(f):
        return sum(g / (1 + ((f - m) / w) ** 2) for m, w, g in zip(formants, (90, 130, 190), (1, 0.6, 0.3)))

    voice = sum(mouth(k * f0) * np.sin(k * phase) / k**0.35 for k in range(1, int(6500 / pitch)))
    air = noise(seconds, seed)
    air = sum(sweep(air, m, 0.25) * g for m, g in zip(formants, (0.25, 0.3, 0.3)))
    return voice * curve[0] + air * curve[1] * 0.5


def tower(phrases, gap=0.07):
    """The control tower: a deep voice over a radio."""
    at, parts = 0.12, [(0, 0.35, hit(tone(1320, 0.07, SOFT), 0.003, 0.05))]
    for phrase in phrases:
        voice = say(phrase, 128, 0.95)
        parts.append((at, 1, voice / np.abs(voice).max()))
        at += len(voice) / RATE + gap
    parts += [(0.08, 0.02, noise(at - 0.08)), (at, 0.35, hit(tone(990, 0.09, SOFT), 0.003, 0.05))]
    return band(drive(mix(*parts), 1.5), 380, 3000, 3)


def chirp(*steps, partials=SOFT, wobble=0.0):
    parts, at = [], 0.0
    for length, a, b in steps:
        shake = 1 + wobble * np.sin(2 * np.pi * 28 * time(length))
        parts.append((at, 1, swell(tone(glide(length, a, b) * shake, length, partials), 0.015, length * 0.5)))
        at += length + 0.03
    return mix(*parts)


PETS = (
    lambda: chirp((0.12, 900, 1500), (0.2, 1100, 1800)),
    lambda: chirp((0.34, 620, 980), partials=SAW[:6], wobble=0.02),
    lambda: chirp((0.08, 1900, 2500), (0.08, 2100, 2700), (0.14, 2300, 1900)),
    lambda: chirp((0.13, 420, 300), (0.16, 440, 290), partials=SAW[:9]),
    lambda: chirp((0.3, 1400, 700), wobble=0.12),
    lambda: chirp((0.1, 700, 1050), (0.1, 880, 1320), (0.22, 1050, 1580), partials=TRIANGLE),
    lambda: chirp((0.4, 330, 520), partials=SQUARE[:4], wobble=0.05),
    lambda: chirp((0.07, 1250, 1700), (0.07, 1500, 1250), (0.07, 1250, 1700), (0.2, 1700, 2300)),
    lambda: chirp((0.16, 540, 760), (0.26, 760, 470), partials=SAW[:5], wobble=0.03),
)

voices = {}
for number, (pitch, size) in enumerate(HEROES, 1):
    for phrase in (name for name in PHRASES if name != "hup"):
        voices[f"hero{number}-{phrase}"] = lambda w=phrase, p=pitch, s=size: say(w, p, s)
    voices[f"hero{number}-jump"] = lambda p=pitch, s=size: say("hup", p, s)
    voices[f"hero{number}-hurt"] = lambda p=pitch, s=size: mix(
        level(effects["hit"](), -15), (0.07, 1, level(say("ouch", p, s), -15))
    )
for number, pet in enumerate(PETS, 1):
    voices[f"pet{number}"] = pet
for number, phrases in enumerate(
    (("hello", "talk"), ("talk", "go"), ("talk", "talk"), ("go",), ("hello",), ("cheer", "laugh"), ("hello", "go")), 1
):
    voices[f"tower{number}"] = lambda p=phrases: tower(p)
