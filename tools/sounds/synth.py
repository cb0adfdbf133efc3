"""Small synthesiser on numpy. Sounds are float arrays at RATE; times are in seconds."""
import numpy as np

RATE = 44100
BEAT = 0.5  # 120 beats a minute


def freq(note):
    """'C4', 'F#5' or a MIDI number to hertz."""
    if isinstance(note, str):
        steps = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
        note = 12 * (int(note[-1]) + 1) + steps[note[0]] + (1 if "#" in note else 0)
    return 440 * 2 ** ((note - 69) / 12)


def time(seconds):
    return np.arange(int(round(seconds * RATE))) / RATE


def noise(seconds, seed=1):
    return np.random.Generator(np.random.PCG64(seed)).uniform(-1, 1, len(time(seconds)))


def glide(seconds, *points):
    """A curve through values at equal distances, even in pitch."""
    t = np.linspace(0, len(points) - 1, len(time(seconds)))
    return np.exp(np.interp(t, range(len(points)), np.log(points)))


def line(seconds, *points):
    return np.interp(np.linspace(0, len(points) - 1, len(time(seconds))), range(len(points)), points)


def tone(pitch, seconds, partials=((1, 1),), vibrato=0.0):
    """Sum of partials (ratio, level); pitch is a number, a note or an array."""
    if isinstance(pitch, str):
        pitch = freq(pitch)
    pitch = np.broadcast_to(pitch, time(seconds).shape)
    if vibrato:
        pitch = pitch * (1 + vibrato * np.sin(2 * np.pi * 5.5 * time(seconds)))
    phase = 2 * np.pi * np.cumsum(pitch) / RATE
    top = pitch.max()
    return sum(level * np.sin(ratio * phase) for ratio, level in partials if ratio * top < 18000)


SINE = ((1, 1),)
SOFT = ((1, 1), (2, 0.25), (3, 0.12))
TRIANGLE = tuple((k, (-1) ** (k // 2) / k**2) for k in range(1, 16, 2))
SQUARE = tuple((k, 1 / k**1.5) for k in range(1, 16, 2))  # a round one
SAW = tuple((k, 1 / k) for k in range(1, 20))
BELL = ((1, 1), (2.76, 0.45), (5.4, 0.22), (8.9, 0.1))
GLASS = ((1, 1), (3, 0.3), (4.2, 0.14))


def hit(sound, attack=0.004, decay=0.1):
    """Quick attack, exponential decay (to a third after `decay`), closed end."""
    t = np.arange(len(sound)) / RATE
    end = np.minimum(1, (len(sound) - 1 - np.arange(len(sound))) / (0.008 * RATE))
    return sound * np.minimum(1, t / attack) * np.exp(-t / decay) * end


def swell(sound, attack, release):
    t = np.arange(len(sound)) / RATE
    rest = (len(sound) - 1) / RATE - t
    return (
        sound
        * np.sin(np.pi / 2 * np.minimum(1, t / attack))
        * np.sin(np.pi / 2 * np.minimum(1, rest / release))
    )


def band(sound, low=0.0, high=22050.0, slope=2):
    """Keeps what lies between two frequencies."""
    size = 1 << int(np.ceil(np.log2(len(sound) + 4096)))
    f = np.fft.rfftfreq(size, 1 / RATE) + 1e-6
    shape = 1 / np.sqrt(1 + (low / f) ** (2 * slope)) / np.sqrt(1 + (f / high) ** (2 * slope))
    return np.fft.irfft(np.fft.rfft(sound, size) * shape, size)[: len(sound)]


def sweep(sound, centre, width=0.8):
    """A band filter whose middle moves; centre is an array."""
    out, low, mid = np.empty_like(sound), 0.0, 0.0
    step = 2 * np.sin(np.pi * np.minimum(centre, 7000) / RATE)
    for i, x in enumerate(sound):
        low += step[i] * mid
        high = x - low - width * mid
        mid += step[i] * high
        out[i] = mid
    return out


def mix(*parts):
    """Parts are sounds or (start, level, sound)."""
    parts = [p if isinstance(p, tuple) else (0, 1, p) for p in parts]
    out = np.zeros(max(int(at * RATE) + len(s) for at, _, s in parts))
    for at, level, s in parts:
        i = int(at * RATE)
        out[i : i + len(s)] += level * s
    return out


def notes(names, step, seconds, partials=SOFT, decay=0.15, last=None):
    """A run of notes; the last one may ring longer."""
    parts = []
    for i, name in enumerate(names):
        end = last if last and i == len(names) - 1 else None
        for n in name.split("+"):
            parts.append(
                (i * step, 1, hit(tone(n, end or seconds, partials), 0.003, end / 3 if end else decay))
            )
    return mix(*parts)


def echo(sound, delay=0.09, level=0.3, times=3):
    return mix(
        *[(i * delay, level**i, sound if i == 0 else band(sound, 300, 5000)) for i in range(times + 1)]
    )


def room(sound, level=0.22, seconds=0.16):
    """A little air around it."""
    tail = band(noise(seconds, 41), 250, 3800) * np.exp(-time(seconds) / (seconds / 4))
    tail *= level / np.sqrt((tail**2).sum())
    size = 1 << int(np.ceil(np.log2(len(sound) + len(tail))))
    wet = np.fft.irfft(np.fft.rfft(sound, size) * np.fft.rfft(tail, size), size)[: len(sound) + len(tail)]
    return mix(sound, (0.008, 1, wet))


def drive(sound, amount):
    return np.tanh(sound * amount) / np.tanh(amount)


def loudness(sound):
    """Level in dB of the loudest 50 ms."""
    size = int(0.05 * RATE)
    power = np.convolve(np.pad(sound**2, size // 2), np.ones(size) / size, "valid")
    return 10 * np.log10(power.max() + 1e-12)


def level(sound, target):
    """Brings the loudest moment to the target; rounds off what would clip."""
    for _ in range(6):
        sound = sound * 10 ** ((target - loudness(sound)) / 20)
        over = np.abs(sound) > 0.6
        sound = np.where(over, np.sign(sound) * (0.6 + 0.25 * np.tanh((np.abs(sound) - 0.6) / 0.25)), sound)
    return sound
