"""The wings that heroes own, one pair each: Left and Right beat about their root at the back. A wing is 1 wide."""
from _parts import Shape, dark, glowing, light, mix

# Roots, bends and tips of a bird's feathers, from the longest on.
FEATHERS = (
    ((0.06, 0.08), (0.22, 0.6), (0.8, 0.8)),
    ((0.1, 0.06), (0.36, 0.38), (0.84, 0.5)),
    ((0.14, 0.02), (0.42, 0.16), (0.78, 0.22)),
    ((0.14, -0.02), (0.38, -0.04), (0.62, -0.02)),
)


def curve(a, b, c, steps=6):
    for i in range(steps + 1):
        t = i / steps
        yield tuple((1 - t)**2 * p + 2 * t * (1 - t) * q + t * t * r for p, q, r in zip(a, b, c))


def feathers(colour, tip, knob):
    def draw(wing, side):
        for i, (a, b, c) in enumerate(FEATHERS):
            with wing.placed(y=0.035 * i, s=(side, 0.45, 1)):
                path = [(x, 0, z) for x, z in curve(a, b, c)]
                wing.hose(path, 0.105 - 0.01 * i, 8, mix(colour, tip, i / 4))
                wing.ball(0.105 - 0.01 * i, path[-1], tip, 8, 4)
        wing.ball(0.13, (0.03 * side, 0.02, 0), knob, 9, 5)

    return draw


def butterfly(wing, side):
    for x, z, r, h in ((0.46, 0.34, 0.4, 0.38), (0.36, -0.3, 0.29, 0.27)):
        with wing.placed(x * side, 0, z, rx=90, s=(1, h / r, 1)):
            wing.lathe([(r * 0.86, -0.05), (r, 0), (r * 0.86, 0.05)], 14, colour="F27DB0", bottom=True)
            wing.lathe([(r * 0.45, -0.07), (r * 0.45, 0.07)], 12, colour=glowing("FFE98A"), bottom=True)
    wing.hose([(0.03 * side, 0.02, -0.4), (0.03 * side, 0.02, 0.5)], 0.06, 7, "7A5CA8")


def bat(wing, side):
    outline = [(0, -0.06), (0.08, 0.4), (0.4, 0.76), (0.9, 0.9), (0.8, 0.62), (0.84, 0.42), (0.62, 0.36), (0.58, 0.14),
               (0.34, 0.14), (0.26, -0.06)]
    with wing.placed(y=0.03, rx=90, s=(side, 1, 1)):
        wing.prism(outline, 0.06, colour="6ECF5A", bottom=True, side_colour="2F8A3A")
    for x, z in ((0.9, 0.9), (0.84, 0.42), (0.58, 0.14)):
        wing.hose([(0.02 * side, 0, 0), (x * 0.45 * side, 0, z * 0.62 + 0.08), (x * side, 0, z)], 0.045, 6, "2F8A3A", 0.02)


def cloud(wing, side):
    for x, z, r in ((0.16, 0.02, 0.2), (0.4, 0.16, 0.27), (0.68, 0.36, 0.27), (0.86, 0.14, 0.18), (0.62, 0.0, 0.22),
                    (0.52, 0.5, 0.2)):
        with wing.placed(x * side, 0, z, s=(1, 0.55, 1)):
            wing.ball(r, (0, 0, 0), light("D6EEFF", 0.4 + z), 9, 6)


def pair(draw):
    def both():
        s = Shape()
        s.tube(0.09, 0.24, 8, (0, 0.02, -0.12), dark("sky"), smooth=False, bottom=True)
        for side, name in ((1, "Left"), (-1, "Right")):
            draw(s.child(name, (0.07 * side, 0.04, 0)), side)
        return s

    return both


MODELS = {
    "Wing1": pair(feathers("FFF7E2", "E6C98A", "yellow")),
    "Wing2": pair(butterfly),
    "Wing3": pair(bat),
    "Wing4": pair(feathers("E4FAFF", "5FC4EC", "white")),
    "Wing5": pair(feathers("FFC93C", "F2452C", glowing("FF7A2E"))),
    "Wing6": pair(cloud),
}
LIGHT = {name: {"ground": False, "strength": 0.3} for name in MODELS}
