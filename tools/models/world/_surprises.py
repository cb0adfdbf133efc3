"""What one doesn't expect on a road: something to kick, something that falls, drives, pinches or takes a short cut."""
import math

from _parts import Shape, arrow, circle, dark, glowing, light, mix, scaled, star


def beach_ball(r=0.8, n=12, rings=8):
    """Lies in the sand. Its stripes run from pole to pole, and it leans a little."""
    s = Shape()
    tints = ("red", "white", "yellow", "white", "sea", "white")
    with s.placed(0, 0, r, rx=25, ry=20):
        def at(i, k):
            a, b = 2 * math.pi * i / n, math.pi * (k / rings - 0.5)
            return (r * math.cos(b) * math.cos(a), r * math.cos(b) * math.sin(a), r * math.sin(b))

        for i in range(n):
            for k in range(rings):
                corners = [at(i, k), at(i + 1, k), at(i + 1, k + 1), at(i, k + 1)]
                if k == 0:
                    corners = corners[1:]
                if k == rings - 1:
                    corners = corners[:3]
                s.face(corners, "white" if k in (0, rings - 1) else tints[i // 2], True)
    return s


def coconut():
    """The middle is its origin: it tumbles."""
    s = Shape()
    s.ball(0.52, (0, 0, 0), lambda p: mix("7A4E2C", "B98350", 0.5 + p.z), 9, 6, 1.08, rough=0.05)
    for x, z in ((-0.16, 0.14), (0.16, 0.14), (0, -0.12)):
        s.ball(0.1, (x, 0.46, z), "3A2414", 6, 3)
    with s.placed(0, 0, 0.5):
        for i in range(3):
            a = 2 * math.pi * i / 3
            s.leaf([(0, 0, 0), (0.3 * math.cos(a), 0.3 * math.sin(a), 0.2), (0.3 * math.cos(a + 1), 0.3 * math.sin(a + 1), 0.1)], "leaf")
    return s


def coconut_palm():
    """Bows over the road to its left (+x): its nuts hang 2.6 away, 7 high."""
    s = Shape()
    way = [(0, 0, -0.3), (0.1, 0, 1.6), (0.5, 0, 3.4), (1.15, 0, 5.2), (2.1, 0, 6.7), (2.7, 0, 7.3)]
    s.hose(way, 0.42, 8, lambda p: mix("8A5A33", "D9A868", 0.5 + 0.5 * math.sin(p.z * 5)), 0.2)
    s.ball(0.8, (0, 0, -0.1), "grass", 9, 3, 0.5, dome=True, rough=0.15)
    for i in range(9):
        a = 2 * math.pi * (i + 0.3) / 9
        c, d = math.cos(a), math.sin(a)

        def rib(t, side, x=c, y=d, i=i):
            wide = 0.62 * math.sin(math.pi * min(1, t * 0.9 + 0.08)) * side
            return (2.7 + x * 3.0 * t - y * wide, y * 3.0 * t + x * wide, 7.35 + 0.9 * t - (2.1 + 0.3 * (i % 3)) * t * t - abs(side) * 0.16)

        for k in range(4):
            t0, t1 = k / 4, (k + 1) / 4
            tint = mix("leaf", "A6D94F" if i % 2 else "grass", t1)
            for side in (-1, 1):
                corners = [rib(t0, 0), rib(t1, 0), rib(t1, side), rib(t0, side)]
                for points in (corners[:3], corners[:1] + corners[2:]):
                    s.face(points[::side], tint)
                    s.face([(x, y, z - 0.04) for x, y, z in points[::-side]], dark(tint))
    return s


def crab():
    """Red: don't touch. It walks sideways and never takes its eyes off the runner."""
    s = Shape()
    red, deep = "F2545B", "B8323E"
    s.ball(0.72, (0, 0, 0.55), lambda p: mix(deep, light(red, 0.15), max(0, min(1, p.z))), 12, 7, 0.62)
    s.ball(0.4, (0, 0.42, 0.45), "FFD9A0", 10, 5, 0.7)
    for side in (-1, 1):
        s.hose([(side * 0.25, 0.35, 0.8), (side * 0.3, 0.42, 1.25)], 0.07, 6, red)
        s.ball(0.2, (side * 0.3, 0.44, 1.36), "white", 9, 6)
        s.ball(0.1, (side * 0.28, 0.6, 1.37), "ink", 7, 4)
        s.hose([(side * 0.6, 0.2, 0.6), (side * 1.05, 0.35, 0.75), (side * 1.1, 0.5, 1.1)], 0.13, 7, deep)
        with s.placed(side * 1.12, 0.55, 1.35, ry=side * 12):
            s.ball(0.34, (0, 0, 0), red, 9, 6, 1.15)
            for k in (-1, 1):
                s.lathe([(0.17, 0), (0.13, 0.25), (0, 0.48)], 7, (k * 0.17, 0.02, 0.2), light(red, 0.2), top=False)
        for k in range(3):
            y = 0.25 - 0.3 * k
            s.hose([(side * 0.5, y * 0.8, 0.45), (side * 0.95, y, 0.6), (side * 1.2, y * 1.2, 0.02)], 0.08, 5, deep, 0.04)
    for x, y in ((-0.3, -0.25), (0.32, -0.2), (0, -0.45), (0.05, 0.05)):
        s.ball(0.09, (x, y, 0.9), "FFD9A0", 6, 3, 0.5)
    return s


def sweeper():
    """Clears the road. One sees it from behind: it is in a hurry."""
    s = Shape()
    body, trim = "8FD14F", "white"
    s.box(2.2, 3.0, 1.1, (0, -0.2, 0.45), body, 0.22, bottom=True)
    s.box(1.8, 1.3, 1.0, (0, -0.95, 1.5), trim, 0.2, taper=0.86, top_colour=body)
    for x in (-1, 1):
        s.box(0.06, 0.8, 0.5, (x * 0.86, -0.95, 1.72), "sky", bottom=True)
        for y in (-1.15, 0.75):
            with s.placed(x * 1.02, y, 0.45, ry=90 if x > 0 else -90):
                s.tube(0.45, 0.26, 11, (0, 0, -0.12), "ink", smooth=False)
                s.tube(0.22, 0.03, 7, (0, 0, 0.14), "yellow", smooth=False)
        s.ball(0.16, (x * 0.78, 1.3, 1.2), glowing("F2545B"), 8, 4)
    # The bin, with a friendly face for who runs behind.
    s.box(1.9, 1.5, 1.15, (0, 0.45, 1.5), "sea", 0.25, top_colour=light("sea"))
    for x in (-0.42, 0.42):
        s.plate(scaled(circle(0.24, 10), 1, x, 0.75), (0, 1.215, 1.5), "white")
        s.plate(scaled(circle(0.12, 8), 1, x, 0.73), (0, 1.225, 1.5), "ink")
    smile = [(0.5 * math.cos(a), 0.42 + 0.3 * math.sin(a)) for a in (math.pi * (1 + k / 8) for k in range(9))]
    s.plate(smile, (0, 1.22, 1.5), "white")
    s.tube(0.09, 0.4, 6, (0.5, -0.95, 2.5), "ink")
    s.ball(0.2, (0.5, -0.95, 2.95), glowing("FFB020"), 8, 5)
    brush = s.child("SweeperBrush", (0, -2.2, 0.62))
    with brush.placed(-1.4, 0, 0, ry=90):
        brush.tube(0.2, 2.8, 8, (0, 0, 0), "white", bottom=True)
    for k in range(7):
        x = -1.2 + 0.4 * k
        for i in range(9):
            a = 2 * math.pi * (i + 0.5 * (k % 2)) / 9
            c, d = math.cos(a), math.sin(a)
            brush.leaf([(x - 0.17, -d * 0.1 + c * 0.15, c * 0.1 + d * 0.15), (x + 0.17, -d * 0.1 + c * 0.15, c * 0.1 + d * 0.15),
                        (x + 0.2, c * 0.62, d * 0.62), (x - 0.2, c * 0.62, d * 0.62)], ("orange", "yellow")[k % 2], "red")
    return s


def plate(main, rim, signs):
    s = Shape()
    s.lathe([(1.3, 0), (1.24, 0.1), (1.05, 0.13)], 20, colour=rim, smooth=False, top=False)
    s.prism(circle(1.05, 20), 0.02, (0, 0, 0.11), main)
    for y, k in signs:
        s.patch(scaled(arrow(0.62, 0.42), k, 0, y), (0, 0, 0.145), glowing("white"))
    for i in range(8):
        a = 2 * math.pi * (i + 0.5) / 8
        s.ball(0.08, (1.14 * math.cos(a), 1.14 * math.sin(a), 0.12), glowing("FFE27A"), 6, 3)
    return s


def turn_plate():
    """Turned to a side, it sends the runner there."""
    return plate("9B6BFF", "FFFFFF", [(-0.3, 1.0), (0.35, 1.0)])


def hop_plate():
    """Throws him into a jump."""
    return plate("FF9F43", "FFFFFF", [(-0.42, 0.85), (0.02, 0.85), (0.46, 0.85)])


def magic_hoop():
    """Who runs into one comes out of the next."""
    s = Shape()
    n, r, middle = 26, 1.62, 1.72
    points = [(r * math.cos(2 * math.pi * i / n), 0, middle + r * math.sin(2 * math.pi * i / n)) for i in range(n + 1)]
    for i in range(n):
        s.hose([points[i], points[i + 1]], 0.2, 8, glowing(("9B6BFF", "FFFFFF")[i // 2 % 2]), smooth=False)
    for i in range(6):
        a = math.pi * (i + 0.5) / 6
        with s.facing(1.95 * math.cos(a), 0.0, middle + 1.95 * math.sin(a)):
            s.prism(star(0.3), 0.1, (0, 0, -0.05), glowing("FFE14D"), bottom=True)
    for x in (-0.95, 0.95):
        s.box(0.5, 0.7, 0.3, (x, 0, 0), dark("9B6BFF"), 0.08)
    swirl = s.child("HoopSwirl", (0, 0, middle))
    for arm in range(5):
        for k in range(7):
            def at(t, wide, arm=arm):
                a = 2 * math.pi * arm / 5 + t * 2.6
                q = 0.12 + 1.32 * t
                b = a + wide * (0.55 - 0.25 * t)
                return (q * math.cos(b), 0, q * math.sin(b))
            t0, t1 = k / 7, (k + 1) / 7
            swirl.leaf([at(t0, 0), at(t1, 0), at(t1, 1), at(t0, 1)], glowing(mix("FFFFFF", "7B4BE8" if arm % 2 else "3FC9F5", t1)))
    return s


def pinata():
    """A star of paper, full of coins. Its middle is the origin; it hangs on a balloon."""
    s = Shape()
    tints = ("FF5C8A", "FFD93D", "3CC7FF", "5AE07A", "FF9F43", "B36BFF")
    for k in range(6):
        z0, z1 = -0.5 + k / 6, -0.5 + (k + 1) / 6
        ring = [(math.sqrt(max(0, 0.25 - z * z)) + grow, z) for z, grow in ((z0, 0.05), (z1, 0.0))]
        s.lathe(ring, 12, colour=tints[k], smooth=False, top=k == 5, bottom=k == 0)
    for i in range(6):
        with s.placed(0, 0, 0, ry=60 * i + 30):
            for k in range(3):
                r0, r1 = 0.3 - 0.1 * k, 0.21 - 0.1 * k
                s.lathe([(r0, 0.4 + 0.25 * k), (max(0.01, r1), 0.65 + 0.25 * k)], 8, colour=(tints[i], "white")[k % 2], smooth=False)
            for k in range(5):
                a = 2 * math.pi * k / 5
                s.leaf([(0, 0, 1.1), (0.14 * math.cos(a) - 0.04, 0.14 * math.sin(a), 1.45), (0.14 * math.cos(a) + 0.04, 0.14 * math.sin(a), 1.45)],
                       tints[(i + k) % 6])
    s.tube(0.025, 1.7, 4, (0, 0, 0.45), "white")
    s.ball(0.62, (0, 0, 2.75), lambda p: mix("E33B6E", "FF9FBF", max(0, min(1, (p.z - 2.2) / 1.1))), 12, 8, 1.15)
    s.lathe([(0.1, 0), (0.02, 0.12)], 6, (0, 0, 1.95), "E33B6E")
    return s


def drive_bridge():
    """Over a gap, 7 long: who drives or is protected finds it there."""
    s = Shape()
    for i in range(9):
        s.box(8.8, 0.62, 0.12, (0, -3.6 + 0.9 * i, -0.14), ("6F84A6", "8296B5")[i % 2], 0.03, bottom=True)
    for x in (-3.2, 0, 3.2):
        s.box(0.5, 7.9, 0.3, (x, 0, -0.5), "3E4C6B", bottom=True)
    for side in (-1, 1):
        for i in range(8):
            s.box(0.34, 0.99, 0.18, (side * 4.5, -3.46 + 0.99 * i, -0.14), ("yellow", "24306E")[i % 2], bottom=True)
    return s


MODELS = {
    "BeachBall": beach_ball, "Coconut": coconut, "CoconutPalm": coconut_palm, "Crab": crab, "Sweeper": sweeper, "TurnPlate": turn_plate,
    "HopPlate": hop_plate, "MagicHoop": magic_hoop, "Pinata": pinata, "DriveBridge": drive_bridge,
}
