"""The road's tiling surfaces and the skies' clouds, softly painted."""
import struct
import zlib

import numpy as np

SIZE = 512
WIDE, LONG = 9, 16  # of a road, in units: what its picture shows
Y, X = np.mgrid[0:SIZE, 0:SIZE] / SIZE
STREET, PER_UNIT = 64, SIZE // LONG  # a street's picture is longer
ALONG, ACROSS = np.mgrid[0:STREET * PER_UNIT, 0:SIZE] * [[[1 / PER_UNIT]], [[WIDE / SIZE]]]


def rgb(text):
    return np.array([int(text[i:i + 2], 16) for i in (0, 2, 4)], float)


def mix(a, b, t):
    a, b = (rgb(c) if isinstance(c, str) else c for c in (a, b))
    return a + (b - a) * np.clip(t, 0, 1)[..., None]


def noise(cells, seed, stretch=1):
    """Soft spots from 0 to 1 that tile; stretch makes them longer along the road."""
    dots = np.random.default_rng(seed).random((max(1, cells // stretch), cells))

    def ease(v):
        return v * v * (3 - 2 * v)

    y, x = Y * dots.shape[0], X * cells
    y0, x0 = y.astype(int), x.astype(int)
    fy, fx = ease(y - y0), ease(x - x0)
    y1, x1 = (y0 + 1) % dots.shape[0], (x0 + 1) % cells
    return (dots[y0, x0] * (1 - fx) + dots[y0, x1] * fx) * (1 - fy) + (dots[y1, x0] *
                                                                       (1 - fx) + dots[y1, x1] * fx) * fy


def clouds(cells, seed, stretch=1):
    return sum(noise(cells * 2**i, seed + i, stretch) / 2**(i + 1) for i in range(3)) / 0.875


def ramp(v, low, high):
    t = np.clip((v - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def blocks(rows, columns, shift, gap, seed, wobble=0.0):
    """Laid stones or bricks: chance value, inside (0 in the joint), distance from the joint, upper half."""
    y, x = Y * rows + wobble * (clouds(4, seed + 5) - 0.5), X * columns + wobble * (clouds(4, seed + 9) - 0.5)
    row = np.floor(y).astype(int)
    x = x + shift * (row % 2)
    column = np.floor(x).astype(int)
    value = np.random.default_rng(seed).random((rows, columns))[row % rows, column % columns]
    fx, fy = x - column, y - row
    edge = np.minimum(np.minimum(fx, 1 - fx) / columns, np.minimum(fy, 1 - fy) / rows)
    light = (fy < 0.5) * 1.0
    return value, ramp(edge, gap * 0.5, gap * 1.6), edge, light


def grit(seed):
    """Small round spots, once the picture lies on a road."""
    spots = np.random.default_rng(seed).random((SIZE, SIZE)) ** 24
    for axis, reach in ((0, 2), (1, 3)):
        spots = sum(np.roll(spots, k, axis) for k in range(-reach // 2, reach // 2 + 1)) / (reach // 2 * 2 + 1)
    return ramp(spots, 0.1, 0.22)


def asphalt():
    base = mix("7E84A0", "9298B2", clouds(5, 1, 2))
    base = mix(base, "B4BCD4", 0.4 * grit(7))
    return mix(base, "535B80", 0.32 * grit(9))


def stone():
    value, inner, edge, light = blocks(4, 4, 0.5, 0.012, 3, 0.10)
    slab = mix("D9CDB0", "EFE6CC", value)
    slab = mix(slab, "BFB59E", 0.35 * clouds(6, 4))
    slab = mix(slab, "FFF9E8", 0.55 * light * (ramp(edge, 0.008, 0.016) - ramp(edge, 0.018, 0.034)))
    return mix("A79C86", slab, inner)


def moss(rows=4, joint="6FA653"):
    value, inner, edge, _ = blocks(rows, rows, 0.5, 0.056 / rows, 12, 0.16)
    slab = mix("C9BE97", "E2D8B0", value)
    slab = mix(slab, "9CCB66", 0.75 * ramp(clouds(4, 15), 0.52, 0.72))
    return mix(joint, slab, inner)


def wood():
    value = blocks(1, 6, 0, 0.008, 5)[0]
    inner = ramp(0.5 - np.abs(X * 6 % 1.0 - 0.5), 0.02, 0.07)
    plank = mix("B98052", "D6A06B", value)
    rings = np.sin((noise(24, 8, 8) * 3 + noise(12, 3, 6) * 4) * 6.28) * 0.5 + 0.5
    plank = mix(plank, "9A6B43", 0.30 * rings)
    joint = ((Y * 2 + np.floor(X * 6) % 2 * 0.5) % 1.0) * 128
    return mix(mix("74502F", plank, inner), "74502F", 0.8 * (1 - ramp(joint, 1.0, 3.0)))


def deck():
    """Boards across a pier, each with its own shade, nailed down at both ends."""
    rows = 22
    row = np.floor(Y * rows).astype(int)
    board = mix("A58469", "C6A688", np.random.default_rng(17).random(rows)[row])
    grain = (noise(128, 8, 16) * 0.7 + noise(64, 18, 16) * 0.3).T
    board = mix(board, "866750", 0.5 * ramp(grain, 0.55, 0.85))
    edge = np.abs(Y * rows % 1.0 - 0.5)
    board = mix(board, "E2CAAE", 0.5 * (ramp(Y * rows % 1.0, 0.1, 0.16) - ramp(Y * rows % 1.0, 0.2, 0.3)))
    nail = np.hypot((np.minimum(X, 1 - X) - 0.045) * WIDE, (Y * rows % 1.0 - 0.5) * LONG / rows)
    board = mix(board, "5C4436", 1 - ramp(nail, 0.03, 0.05))
    return mix(board, "54402F", ramp(edge, 0.43, 0.47))


def paving(across, along, seed, dull, bright, joint, shine, wobble=0.02, arch=0.0):
    """Small stones in rows across a road, so many units wide and long; each lane may have arches so high."""
    columns, rows = round(WIDE / across), 2 * round(LONG / along / 2)
    y, x = (Y + arch / LONG * (1 - (X * 6 % 2 - 1)**2)) * rows + wobble * (clouds(8, seed + 5) - 0.5) * rows, X * columns
    row = np.floor(y).astype(int) % rows
    x = x + 0.5 * (row % 2)
    column = np.floor(x).astype(int) % columns
    value = np.random.default_rng(seed).random((rows, columns))[row, column]
    fx, fy = x % 1.0, y % 1.0
    edge = np.minimum(np.minimum(fx, 1 - fx) * WIDE / columns, np.minimum(fy, 1 - fy) * LONG / rows)
    face = mix(dull, bright, 0.15 + 0.7 * value + 0.3 * (clouds(6, seed) - 0.5))
    face = mix(face, shine, 0.45 * (fy > 0.5) * (ramp(edge, 0.03, 0.05) - ramp(edge, 0.07, 0.11)))
    return mix(joint, face, ramp(edge, 0.012, 0.045))


def flags(size, seed, dull, bright, joint, shine):
    """Flat stones of any shape, so wide on a road, as they are laid in a park."""
    rng, rows, columns = np.random.default_rng(seed), round(LONG / size), round(WIDE / size)
    near, next_, value, up = (np.full((SIZE, SIZE), start) for start in (99.0, 99.0, 0.0, 0.0))
    for row, column in np.ndindex(rows, columns + 1):
        u, v = rng.uniform(-0.3, 0.3, 2)
        y = (Y * LONG - (row + 0.5 + v) * LONG / rows + LONG / 2) % LONG - LONG / 2
        away = np.hypot(X * WIDE - (column + row % 2 / 2 + u) * WIDE / columns, y)
        is_near = away < near
        next_ = np.where(is_near, near, np.minimum(next_, away))
        near, value, up = (np.where(is_near, *pair) for pair in ((away, near), (rng.random(), value), (y, up)))
    edge = (next_ - near) / 2
    face = mix(dull, bright, 0.1 + 0.7 * value + 0.4 * (clouds(7, seed) - 0.5))
    face = mix(face, shine, 0.5 * ramp(up, 0.0, 0.2) * (ramp(edge, 0.05, 0.08) - ramp(edge, 0.1, 0.15)))
    return mix(joint, face, ramp(edge, 0.03, 0.07))


def promenade():
    """Waves of small light and dark stones, one along each lane."""
    wave = np.sin((X * 3 + 0.32 * np.sin(Y * 8 * np.pi) + 0.25) * 2 * np.pi)
    dark, light = (paving(0.3, 0.3, 62, *colours, 0.002) for colours in (("5B8BA8", "7BA6BE", "4C7C99", "9CC6D6"),
                                                                         ("93B3C3", "B0CAD4", "7FA2B4", "D6E6EC")))
    return mix(dark, light, ramp(wave, -0.08, 0.08))


def earth():
    """A trodden path: ruts, pebbles, and grass that comes in from both sides."""
    ground = mix("857268", "A8937F", clouds(4, 121, 2))
    ruts = within(np.abs(np.abs(X * WIDE % 3 - 1.5) - 0.75 + 0.12 * np.sin(Y * 4 * np.pi)), 0.22, 0.2)
    ground = mix(ground, "6D5C57", 0.45 * ruts)
    rng = np.random.default_rng(122)
    for _ in range(90):
        x, y, size = rng.uniform(0.4, WIDE - 0.4), rng.uniform(0.3, LONG - 0.3), rng.uniform(0.07, 0.2)
        away = np.hypot(X * WIDE - x, (Y * LONG - y) / 0.8)
        ground = mix(ground, "5B4C4C", 0.5 * within(away, size + 0.05, 0.05))
        ground = mix(ground, mix("A79A94", "D2C7BC", ramp(Y * LONG - y, -size, size)), within(away, size))
    tufts = ramp(np.minimum(X, 1 - X) * WIDE, 1.5, 0.1) + 0.9 * (clouds(9, 123) - 0.62)
    ground = mix(ground, "5B8D4B", ramp(tufts, 0.28, 0.34))
    return mix(ground, "7FB35E", ramp(tufts, 0.42, 0.5) * ramp(noise(48, 124, 3), 0.4, 0.6))


def grass():
    base = mix("6CC648", "8CDB5E", clouds(5, 2))
    blades = noise(64, 21, 4)
    base = mix(base, "B5EE7C", 0.55 * ramp(blades, 0.66, 0.92))
    return mix(base, "4DAA48", 0.45 * ramp(noise(48, 33, 3), 0.68, 0.95))


def sand():
    base = mix("F1D696", "FBE8B6", clouds(4, 6))
    waves = np.sin((Y * 10 + 0.9 * noise(4, 4)) * 2 * np.pi) * 0.5 + 0.5
    base = mix(base, "E6C580", 0.28 * waves)
    return mix(base, "FFFAE8", 0.6 * ramp(noise(64, 13), 0.84, 0.97))


def water():
    base = mix("27AFC6", "4CCBE0", clouds(3, 5))
    bend = noise(4, 8) * 0.5 + noise(8, 18) * 0.25
    lines = np.abs(np.sin((Y * 4 + bend * 3) * np.pi))
    base = mix(base, "8DE8F0", 0.55 * ramp(1 - lines, 0.86, 0.99))
    cross = np.abs(np.sin((X * 3 + Y * 2 + noise(5, 28) * 2.4) * np.pi))
    return mix(base, "D8FBFF", 0.5 * ramp(1 - cross, 0.93, 1.0) * ramp(noise(6, 40), 0.4, 0.7))


def brick():
    value, inner, edge, light = blocks(8, 4, 0.5, 0.009, 9, 0.05)
    face = mix("D9775F", "F09C7C", value)
    face = mix(face, "B85F50", 0.25 * clouds(8, 4))
    face = mix(face, "FFC9A8", 0.45 * light * (ramp(edge, 0.005, 0.011) - ramp(edge, 0.012, 0.022)))
    return mix("F0DCC2", face, inner)


def lanes(ground, line, edge, dashes=4, rim="2A2F5A"):
    """A whole road across: edges, and rimmed dashes between three lanes, of which the middle one is lighter."""
    ground = mix(ground, "FFFFFF", 0.09 * (1 - ramp(np.abs(X - 0.5), 1 / 6 - 0.003, 1 / 6 + 0.003)))
    ground = mix(ground, rim, 0.2 * (1 - ramp(np.minimum(X, 1 - X), 0.0, 0.14)))
    worn = 0.86 + 0.14 * ramp(clouds(10, 50), 0.35, 0.5)
    length = LONG / dashes * 0.46
    for x in (1 / 3, 2 / 3):
        away = np.hypot(np.maximum(np.abs(X - x) * WIDE - 0.05, 0),
                        np.maximum(np.abs(Y * dashes % 1.0 - 0.5) * LONG / dashes - length / 2 + 0.05, 0))
        ground = mix(ground, rim, 0.42 * (1 - ramp(away, 0.07, 0.17)))
        ground = mix(ground, line, worn * (1 - ramp(away, 0.045, 0.075)))
    side = np.minimum(X, 1 - X) * WIDE
    ground = mix(ground, rim, 0.35 * (1 - ramp(side, 0.26, 0.36)))
    return mix(ground, edge, worn * (1 - ramp(side, 0.22, 0.25)))


def away_from(x, y, wide=0.0, long=0.0):
    """How far each place of a street is from a rectangle on it, in units."""
    return np.hypot(np.maximum(np.abs(ACROSS - x) - wide, 0), np.maximum(np.abs(ALONG - y) - long, 0))


def within(away, reach, soft=0.03):
    return 1 - ramp(away, reach - soft, reach + soft)


def line(away, thick=0.05):
    return within(np.abs(away - 0.03), thick)


def crack(x, y, seed):
    """A thin line that wanders along a street."""
    rng, away = np.random.default_rng(seed), 9
    for _ in range(7):
        dx, dy = rng.normal(0, 0.25), rng.uniform(0.2, 0.5)
        t = np.clip(((ACROSS - x) * dx + (ALONG - y) * dy) / (dx * dx + dy * dy), 0, 1)
        away = np.minimum(away, np.hypot(ACROSS - x - dx * t, ALONG - y - dy * t))
        x, y = x + dx, y + dy
    return within(away, 0.035)


def street():
    """A street and what happens to one in years. It is shown to and fro, so nothing on it says which way."""
    parts = STREET // LONG
    spots, shades = (np.repeat(clouds(6, seed), parts, axis=0) for seed in (101, 111))
    ground = mix(np.tile(asphalt(), (parts, 1, 1)), "B9BCCB", 0.5 * ramp(spots, 0.45, 0.75))
    wheels = within(np.abs(np.abs(ACROSS % 3 - 1.5) - 0.75), 0.26, 0.2)
    ground = mix(ground, "666D8E", 0.3 * wheels * (0.4 + shades))
    for x, y, wide, long, colour in ((1.7, 7, 0.9, 1.2, "6B7294"), (7.4, 21, 0.7, 1.9, "A2A6BC"), (4.6, 37, 0.8, 1.0, "6B7294"),
                                     (7.2, 58, 1.0, 1.4, "A2A6BC")):
        away = away_from(x, y, wide, long)
        ground = mix(ground, colour, 0.6 * within(away, 0.1))
        ground = mix(ground, "535A7E", 0.5 * line(away - 0.08, 0.04))
    for x, y, seed in ((5.2, 8, 1), (1.2, 32, 2), (7.8, 43, 8), (4.2, 59, 4)):
        ground = mix(ground, "535A7E", 0.6 * crack(x, y, seed))
    for x, y, size in ((7.9, 11, 0.7), (1.0, 39, 0.8), (5.0, 52, 0.55)):  # the last rain
        turn = np.arctan2(ALONG - y, ACROSS - x)
        away = np.hypot(ACROSS - x, (ALONG - y) / 1.7) * (1 + 0.18 * np.sin(turn * 2 + x) + 0.08 * np.sin(turn * 3 + y))
        ground = mix(ground, "5F678C", 0.5 * within(away, size + 0.13, 0.1))
        sky = mix("9DC6E2", "BAD7EA", within(np.hypot(ACROSS - x - 0.15, (ALONG - y) / 1.7 - 0.1), size * 0.5, 0.25))
        ground = mix(ground, sky, 0.8 * within(away, size, 0.04))
    ground = np.concatenate([lanes(part, "F7F4EA", "FFF8EC") for part in np.split(ground, parts)])
    crossing = within(np.abs(ACROSS % 1 - 0.5), 0.27) * within(away_from(4.5, 16, 3.95, 0.95), 0.03)
    ground = mix(ground, "F7F4EA", 0.85 * crossing * ramp(shades, 0.1, 0.4))
    for x, y in ((7.6, 32), (4.4, 45)):
        away = away_from(x, y)
        lid = mix("7A83A6", "A9B1CC", ramp(np.sin((ACROSS - x) * 16) * np.sin((ALONG - y) * 16), -0.1, 0.1))
        ground = mix(ground, mix(lid, "596185", line(away - 0.48)), within(away, 0.62))
        ground = mix(ground, "4C547C", line(away - 0.62))
    for x, y in ((0.6, 22), (8.4, 37), (0.6, 56)):
        bars = ramp(np.abs(ALONG * 4 % 1 - 0.5), 0.2, 0.3)
        ground = mix(ground, mix("4C547C", "A9B1CC", bars), within(away_from(x, y, 0.22, 0.6), 0.04))
    # Children have been here.
    for x, y, colour in ((1.5, 24.6, "FFD3E2"), (1.1, 25.5, "CDEBFF"), (1.9, 25.5, "CDEBFF"), (1.5, 26.4, "FFD3E2"), (1.1, 27.3, "D5F5CF"),
                         (1.9, 27.3, "D5F5CF"), (1.5, 28.2, "FFD3E2")):
        ground = mix(ground, colour, 0.75 * line(away_from(x, y, 0.3, 0.34) - 0.03, 0.045))
    turn, away = np.arctan2(ALONG - 50, ACROSS - 7.5), away_from(7.5, 50)
    ground = mix(ground, "FFD3E2", 0.75 * line(away - 0.55 - 0.2 * np.abs(np.cos(turn * 2.5)), 0.045))
    ground = mix(ground, "CDEBFF", 0.75 * line(away - 0.22, 0.045))
    return leaves(ground)


def leaves(ground):
    """What the wind has brought, most of it to the edges."""
    rng = np.random.default_rng(5)
    for _ in range(260):
        x, y = 4.5 + rng.choice([-1, 1]) * max(0.2, 4.1 - rng.exponential(0.5)), rng.uniform(1, STREET - 1)
        near = slice(int((y - 0.4) * PER_UNIT), int((y + 0.4) * PER_UNIT))
        turn, size = rng.uniform(0, np.pi), rng.uniform(0.7, 1.2)
        u, v = ACROSS[near] - x, ALONG[near] - y
        leaf = np.hypot((u * np.cos(turn) + v * np.sin(turn)) / 0.15, (v * np.cos(turn) - u * np.sin(turn)) / 0.075)
        ground[near] = mix(ground[near], rng.choice(["FFB3CC", "8FCB6B", "FFC9DA", "B9DB7C"]), within(leaf, size, 0.15))
    return ground


def rainbow():
    """Six colours from edge to edge, a shine along each, and small stars."""
    colours = ["FF5A5F", "FF9F43", "FFD93D", "5BD75B", "3FA9F5", "9B6BFF"]
    stops = [(0, colours[0])]
    for i, colour in enumerate(colours[1:], 1):
        stops += [(i / 6 - 0.012, colours[i - 1]), (i / 6 + 0.012, colour)]
    road = across(*stops)
    road = mix(road, "FFFFFF", 0.16 - 0.16 * np.cos(X * 12 * np.pi) + 0.08 * clouds(5, 78, 2))
    rng = np.random.default_rng(77)
    for _ in range(70):
        x, y, r = rng.random(), rng.random(), rng.uniform(0.1, 0.24)
        dx, dy = np.abs(X - x) * WIDE, np.abs((Y - y + 0.5) % 1.0 - 0.5) * LONG
        road = mix(road, "FFFFFF", 0.9 * (1 - ramp(np.sqrt(dx) + np.sqrt(dy), r * 2, r * 2.6)))
    return mix(road, "FFFFFF", 1 - ramp(np.minimum(X, 1 - X) * WIDE, 0.2, 0.26))


def across(*stops):
    """Colours from left to right, soft between (place, colour) stops."""
    row = np.empty((SIZE, SIZE, 3))
    row[:] = rgb(stops[0][1])
    for (a, _), (b, colour) in zip(stops, stops[1:]):
        row = mix(row, colour, ramp(X, a, b))
    return row


def beside(*parts):
    """Pictures side by side, each (width, picture) squeezed into its share; widths are those of a picture 256 high."""
    return np.concatenate([
        part[:, (np.arange(width * SIZE // 256) * 256 / width).astype(int)] for width, part in parts
    ], axis=1)


def finer(picture):
    return np.tile(picture[::2, ::2], (2, 2, 1))


def wavy(x, seed, reach):
    """Places left of a border that winds along the road."""
    return X + (clouds(3, seed) - 0.5) * reach - x


def kerb(slab, line):
    """A bright kerb, then paving; the road lies to the left."""
    value, inner, _, _ = blocks(8, 2, 0, 0.012, 31)
    paving = mix(mix(slab, "FFFFFF", 0.22 * value), dim(slab, 0.24), (1 - inner) * 0.8)
    paving = mix(paving, line, 1 - ramp(X, 0.24, 0.27))
    paving = mix(paving, dim(line, 0.3), 1 - ramp(np.abs(X - 0.28), 0.01, 0.03))
    return mix(paving, dim(slab, 0.35), 0.5 * ramp(X, 0.9, 1.0))


def dim(colour, t):
    return mix(colour, "3A4A7B", np.full((SIZE, SIZE), t))


def daisies(grass):
    """Beds of them, on ground as wide as a road."""
    rng = np.random.default_rng(7)
    for x, y in rng.uniform((0.5, 1.2), (4.8, LONG - 1.2), (12, 2)):
        for u, v in rng.normal((x, y), 0.45, (7, 2)):
            away = np.hypot(X * WIDE - u, Y * LONG - v)
            grass = mix(mix(grass, "FFFFFF", within(away, 0.1)), "FFC93C", within(away, 0.035, 0.015))
    return grass


def town_sides():
    """A pavement; grass that ends in sand; a beach and the sea up to the horizon."""
    verge = mix(grass(), "3F9A4C", 0.5 * (1 - ramp(X, 0.0, 0.12)))
    verge = daisies(mix(verge, "4DB04A", 0.3 * ramp(clouds(6, 74), 0.5, 0.56)))
    border = wavy(0.62, 61, 0.34)
    verge = mix(verge, "D9C27C", ramp(border, -0.05, 0.0))
    verge = mix(verge, sand(), ramp(border, 0.0, 0.05))
    shore = wavy(0.09, 62, 0.035)
    sea = across((0, "59D6DF"), (0.25, "38BFD6"), (0.6, "58C6E0"), (1, "9EDBEB"))
    sea = mix(sea, "A5EEF2", 0.5 * ramp(noise(28, 63, 3), 0.72, 0.9) * (1 - ramp(X, 0.2, 0.8)))
    beach = mix(sand(), "D8BC82", ramp(shore, -0.04, -0.01))
    sea = mix(beach, sea, ramp(shore, -0.004, 0.012))
    for place, strength in ((0.004, 0.95), (0.05, 0.55), (0.1, 0.3)):
        sea = mix(sea, "FFFFFF", strength * (1 - ramp(np.abs(shore - place), 0.004, 0.014)))
    return beside((64, kerb("E9DCC0", "FFF8EC")), (192, verge), (192, sea), (64, brick()))


def jungle_sides():
    """Old stones; ferns and moss; slopes that vanish in mist."""
    value, inner, _, _ = blocks(8, 2, 0.5, 0.014, 35, 0.04)
    edge = mossy(mix("56784A", mix("A59C7C", "C6BD9C", value), inner), 36)
    edge = mix(edge, "3F7A46", 0.5 * ramp(X, 0.7, 1.0))
    floor = mix(mix(grass(), "2F9E58", np.full((SIZE, SIZE), 0.45)), "1F7A50", 0.65 * ramp(clouds(6, 81), 0.5, 0.7))
    floor = mix(floor, "A5DE5E", 0.7 * ramp(noise(36, 82, 2), 0.78, 0.92))
    floor = mix(floor, "FF8FB1", ramp(noise(44, 83), 0.94, 0.98) * ramp(noise(6, 84), 0.55, 0.7))
    floor = mix(floor, "1C6B4A", 0.55 * (1 - ramp(X, 0.0, 0.14)))
    slope = across((0, "3DA65E"), (0.3, "2F9E68"), (0.7, "6CC393"), (1, "B8E0A8"))
    slope = mix(slope, "1F7A58", 0.5 * ramp(clouds(7, 85), 0.48, 0.66) * (1 - ramp(X, 0.5, 1.0)))
    slope = mix(slope, "9ADB6C", 0.4 * ramp(noise(24, 86), 0.7, 0.9) * (1 - ramp(X, 0.4, 0.9)))
    return beside((64, edge), (192, floor), (192, slope), (64, moss()))


def hillside(ground, far, shade):
    """What lies beside a cave: ground that climbs into the haze."""
    land = mix(ground, shade, 0.6 * ramp(clouds(7, 87), 0.5, 0.68))
    return mix(land, far, ramp(X, 0.25, 1.0))


def mossy(slabs, seed):
    spots = clouds(5, seed) + 0.12 * (noise(64, seed + 1) - 0.5)
    return mix(mix(slabs, "5F9350", 0.75 * ramp(spots, 0.58, 0.64)), "7FB35E", 0.6 * ramp(spots, 0.66, 0.74))


def snow():
    base = mix("BCD2EC", "D3E4F6", clouds(4, 91))
    return mix(base, "A4C0E4", 0.6 * ramp(noise(32, 92, 4), 0.74, 0.95))


def slope():
    """Snow on which others have been: ice, and the tracks of skis."""
    ground = mix(snow(), "7C9FD2", 0.3 + 0.2 * ramp(clouds(3, 96), 0.5, 0.6))
    ground = mix(ground, "86C9E8", 0.75 * ramp(clouds(4, 97), 0.6, 0.62))
    for x, bend in ((1.6, 0.5), (7.2, -0.7), (4.9, 0.4)):
        away = np.abs(X * WIDE - x - bend * np.cos(2 * np.pi * Y))
        ground = mix(ground, "5F86C8", 0.6 * within(np.abs(away - 0.2), 0.05))
        ground = mix(ground, "E6F2FF", 0.7 * within(np.abs(away - 0.29), 0.025))
    return ground


def snow_sides():
    drift = mix(snow(), "8FB0DE", 0.7 * (1 - ramp(X, 0.0, 0.16)))
    drift = mix(drift, "9DBDE6", 0.6 * ramp(clouds(4, 93), 0.5, 0.72))
    slope = mix(across((0, "CADDF2"), (1, "CFE4F7")), "98B8E2", 0.6 * ramp(clouds(6, 94), 0.5, 0.66))
    return beside((64, kerb("A9C3E6", "DCE9F8")), (192, drift), (192, slope), (64, stone()))


def vault(wall, rib, foot, lamp):
    """A whole tunnel across, from foot to foot: a painted foot, ribs every 4 units, lamps between them."""
    side = np.minimum(X, 1 - X)
    wall = mix(wall, "FFFFFF", 0.14 * clouds(5, 33))
    wall = mix(wall, "2A2F5A", 0.30 * (1 - ramp(np.abs(side - 0.25), 0.0, 0.06)))
    wall = mix(wall, foot, 1 - ramp(side, 0.105, 0.108))
    wall = mix(wall, "FFF8EC", 1 - ramp(np.abs(side - 0.115), 0.006, 0.009))
    along = np.abs(Y * 4 % 1.0 - 0.5) * 4
    wall = mix(wall, "2A2F5A", 0.35 * ramp(along, 1.66, 1.76))
    wall = mix(wall, rib, ramp(along, 1.76, 1.8))
    away = np.hypot(np.maximum(np.abs(side - 0.19) * 26 - 0.12, 0), np.maximum(along - 0.75, 0))
    wall = mix(wall, lamp, 0.55 * (1 - ramp(away, 0.0, 1.5)))
    return mix(wall, "FFFDF0", 1 - ramp(away, 0.08, 0.16))


def grotto():
    """A cave across: rough stone, moss at its feet, and small lights that grow on it."""
    side = np.minimum(X, 1 - X)
    rock = mix("4F7F94", "86B8BE", clouds(7, 21, 1))
    rock = mix(rock, "35607C", 0.7 * ramp(noise(14, 22), 0.55, 0.8))
    rock = mix(rock, "7FA9A6", 0.45 * ramp(noise(20, 23), 0.7, 0.9))
    rock = mix(rock, "4E9A58", 0.85 * ramp(0.13 - side + 0.09 * (noise(12, 24) - 0.5), -0.01, 0.02))
    rng = np.random.default_rng(25)
    for _ in range(34):
        x, y, r = rng.choice([-1, 1]) * rng.uniform(0.12, 0.4), rng.random(), rng.uniform(0.16, 0.34)
        away = np.hypot((np.abs((X - x) % 1.0 - 0.5) - 0.5) * 26, (np.abs((Y - y) % 1.0 - 0.5) - 0.5) * 16)
        rock = mix(rock, "6FF0DC", 0.6 * (1 - ramp(away, 0, r * 7)))
        rock = mix(rock, "D8FFF4", 1 - ramp(away, r, r * 1.5))
    return rock


def steel():
    base = across((0, "8FB4DE"), (0.1, "E8F4FF"), (0.28, "9FC0E6"), (0.55, "5A78B4"), (0.8, "6F8FC8"), (1, "8FB4DE"))
    ring = np.abs((Y * 2) % 1.0 - 0.5)
    base = mix(base, "FFC93C", 1 - ramp(np.abs(ring - 0.5), 0.05, 0.06))
    return mix(base, "3E5590", 0.7 * (1 - ramp(np.abs(np.abs(ring - 0.5) - 0.065), 0.006, 0.014)))


def waves(x, seed, *parts):
    """A line that closes after 1024; parts are (how many waves, how high)."""
    turns = np.random.default_rng(seed).random(len(parts))
    return sum(height * np.sin((x / 1024 * count + turn) * 2 * np.pi)
               for (count, height), turn in zip(parts, turns))


def town_horizon(x):
    """Far hills, and before them a town that climbs from the bay."""
    hills = 34 + waves(x, 3, (2, 13), (5, 8), (11, 2))
    column = x // 13 % 79
    houses = 8 + 16 * np.exp(-(
        (x - 560) / 170)**2) + 9 * np.random.default_rng(6).random(79)[column.astype(int)]
    for tower, height in ((470, 46), (585, 58), (700, 40)):
        spire = height - np.maximum(np.abs(x - tower) - 1, 0) * 3.2
        houses = np.maximum(houses, np.where(np.abs(x - tower) < 6, spire, 0))
    houses = np.where(np.abs(x - 560) < 290, houses, 0)
    return (hills, "6FB4E0"), (houses, "8FA9DC"), (13 + waves(x, 8, (3, 7), (7, 4)), "6CC3C4")


def jungle_horizon(x):
    """A volcano, a temple's top and the crowns of far trees."""
    cone = np.minimum(78 - np.abs(x - 300) * 0.62, 62)
    steps = np.where(np.abs(x - 740) < 62, 58 - np.floor(np.abs(x - 740) / 12) * 8, 0)
    crowns = 17 + waves(x, 5, (2, 5), (5, 3)) + 7 * np.abs(np.sin(x / 1024 * 17 * np.pi))
    near = 8 + waves(x, 6, (3, 3)) + 6 * np.abs(np.sin((x / 1024 * 26 + 0.3) * np.pi))
    return (cone, "86A8DD"), (steps, "A9CDB8"), (crowns, "7CCDB0"), (near, "6DC392")


def sky(shade, horizon, seed, clouds=5, stars=False):
    """For 120° of the horizon, from it up to 45°; clear at both edges, since it goes on below and above."""
    wide, high = 1024, 512
    y, x = np.mgrid[0:high, 0:wide].astype(float)
    y = high - y
    picture = np.zeros((high, wide, 4))
    picture[..., :3] = 255
    rng = np.random.default_rng(seed)
    if stars:
        for _ in range(260):
            cx, cy, r = rng.uniform(0, wide), rng.uniform(60, high), rng.choice([0.7, 0.9, 1.2, 1.9], p=[0.4, 0.35, 0.2, 0.05])
            picture[..., 3] = np.maximum(picture[..., 3], 255 * (1 - ramp(np.hypot(x - cx, y - cy), r * 0.5, r + 0.6)))
        moon = np.hypot(x - 610, y - 250)
        picture[..., 3] = np.maximum(picture[..., 3], 255 * (1 - ramp(moon, 30, 32)))
        picture[..., 3] = np.maximum(picture[..., 3], 90 * (1 - ramp(moon, 30, 80)))
    for i in range(clouds):
        left, base, size = (i + rng.uniform(0.2, 0.8)) * wide / clouds, (110, 235, 160, 310,
                                                                         200)[i % 5], rng.uniform(30, 48)
        puffs = []
        for k in range(-3, 4):
            r = size * (1.15 - 0.2 * abs(k)) * rng.uniform(0.85, 1.15)
            puffs.append((left + k * size * 0.62, base + r * 0.3, r))
        for cx, cy, r in sorted(puffs, key=lambda p: -p[2]):
            away = (x - cx + wide / 2) % wide - wide / 2
            d = np.hypot(away / 0.9, (y - cy)) / r
            mask = (1 - ramp(d, 0.93, 1.0)) * ramp(y, base - 2, base + 3)
            tint = mix(mix(shade, "FFFFFF", np.array(0.35)), "FFFFFF",
                       ramp((y - base) / size, 0.0, 0.9) * ramp(1.25 - d, 0.0, 0.3))
            picture[..., :3] += (tint - picture[..., :3]) * mask[..., None]
            picture[..., 3] = np.maximum(picture[..., 3], 240 * mask)
    hills = horizon(x)
    for top, tint in hills:
        tint = rgb(tint) * (0.36, 0.4, 0.62) if stars else rgb(tint)
        # Mist lies at the feet of whatever is far.
        mask = ramp(top - y, -0.7, 0.7) * 0.95 * ramp(y, 0, 32)
        under = picture[..., 3] / 255 * (1 - mask)
        alpha = mask + under
        share = (mask / np.maximum(alpha, 1e-6))[..., None]
        picture[..., :3] = picture[..., :3] * (1 - share) + tint * share
        picture[..., 3] = 255 * alpha
    if stars:  # windows, far away
        for _ in range(90):
            cx, up = rng.uniform(0, wide), rng.uniform(0.25, 0.8)
            top = max(float(line[0, int(cx)]) for line, _ in hills[1:])
            if top < 14:
                continue
            spot = 1 - ramp(np.maximum(np.abs(x - cx), np.abs(y - top * up)), 0.8, 1.6)
            picture[..., :3] += (rgb("FFE9B0") - picture[..., :3]) * spot[..., None]
            picture[..., 3] = np.maximum(picture[..., 3], 255 * spot)
    return picture


def save(path, picture, colours=64):
    """A PNG with a palette: soft paint needs few colours."""
    high, wide, channels = picture.shape
    flat = np.clip(picture, 0, 255).reshape(-1, channels)
    boxes = [np.arange(len(flat))]
    while len(boxes) < colours:
        spread = [np.ptp(flat[b], axis=0).max() * len(b)**0.5 if len(b) > 1 else 0 for b in boxes]
        box = boxes.pop(int(np.argmax(spread)))
        axis = int(np.argmax(np.ptp(flat[box], axis=0)))
        middle = (flat[box, axis].min() + flat[box, axis].max()) / 2 if channels == 4 else np.median(
            flat[box, axis])
        low = flat[box, axis] <= middle
        if low.all():
            low = flat[box, axis] < middle
        if not low.any():
            low = np.arange(len(box)) < len(box) // 2
        boxes += [box[low], box[~low]]
    palette = np.array([flat[b].mean(axis=0) for b in boxes]).round()
    index = np.empty(len(flat), np.uint8)
    for start in range(0, len(flat), 8192):
        part = flat[start:start + 8192]
        index[start:start + 8192] = ((part[:, None] - palette[None])**2).sum(axis=2).argmin(axis=1)

    def chunk(kind, data):
        return struct.pack(">I", len(data)) + kind + data + struct.pack(">I", zlib.crc32(kind + data))

    palette = palette.astype(np.uint8)
    parts = [
        chunk(b"IHDR", struct.pack(">IIBBBBB", wide, high, 8, 3, 0, 0, 0)),
        chunk(b"PLTE", palette[:, :3].tobytes())
    ]
    if channels == 4:
        parts.append(chunk(b"tRNS", palette[:, 3].tobytes()))
    rows = b"".join(b"\0" + row.tobytes() for row in index.reshape(high, wide))
    with open(path, "wb") as file:
        file.write(b"\x89PNG\r\n\x1a\n" + b"".join(parts) + chunk(b"IDAT", zlib.compress(rows, 9)) +
                   chunk(b"IEND", b""))


PICTURES = {
    "Road/Stone": stone,
    "Road/Wood": wood,
    "Road/Grass": grass,
    "Road/Sand": sand,
    "Road/Water": water,
    "Road/Brick": brick,
    "Road/RoadTown": street,
    "Road/RoadPier": lambda: lanes(deck(), "FFF3D6", "FFF8EC", rim="54402F"),
    "Road/RoadJungle": lambda: lanes(
        mossy(paving(0.9, 0.8, 41, "958C72", "B5AB8A", "4B6B41", "D2C8A2", 0.012), 15), "FFF6D8", "8A6A44", rim="4C5A34"),
    "Road/RoadRuins": lambda: lanes(
        mossy(paving(1.5, 1.33, 43, "8D8B88", "ADA99F", "55614F", "CBC7BA", 0.008), 25), "FFF6D8", "7FA85C", rim="4A5548"),
    "Road/RoadPlaza": lambda: lanes(
        paving(0.75, 0.45, 9, "B0645F", "CB857A", "854850", "E8AFA0", 0), "FFF8EC", "F3DDB8", rim="5C2F42"),
    "Road/RoadCobbles": lambda: lanes(
        paving(0.45, 0.42, 61, "7F7A94", "B3A7B2", "5A5674", "D3C8D2", 0.004, 0.88), "FFF6E4", "E6DCD6", rim="3E3A5E"),
    "Road/RoadPark": lambda: lanes(flags(1.1, 64, "8F8A9E", "B5ADBA", "5F8F58", "D6D0DC"), "FFF8EC", "8ACB62", rim="3F4F58"),
    "Road/RoadEarth": lambda: lanes(earth(), "FFF6D8", "7FA85C", rim="4A4038"),
    "Road/RoadPromenade": lambda: lanes(promenade(), "FFFDF4", "FFF8EC", rim="2F5878"),
    "Road/RoadSnow": lambda: lanes(slope(), "4C78CE", "EEF5FF", rim="7FA0D8"),
    "Road/RoadRainbow": rainbow,
    "Road/SidesTown": town_sides,
    "Road/SidesJungle": jungle_sides,
    "Road/SidesSnow": snow_sides,
    "Road/Tunnel": lambda: beside((256, vault("D9B79A", "B5655E", "2F7FB8", "FFE3A0")),
                                  (256, hillside(grass(), "A6D8C8", "3F9A4C"))),
    "Road/Cave": lambda: beside((256, grotto()),
                                (256, hillside(grass(), "B8E0A8", "1F7A58"))),
    "Road/Steel": steel,
    "Sky_Town": lambda: sky("9CCBEE", town_horizon, 2),
    "Sky_Jungle": lambda: sky("A9DCC8", jungle_horizon, 9, 4),
    "Sky_TownNight": lambda: sky("9CCBEE", town_horizon, 2, 0, True),
    "Sky_JungleNight": lambda: sky("A9DCC8", jungle_horizon, 9, 0, True),
}
