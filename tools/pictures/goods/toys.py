"""A virtual pet, a console, a rally car."""

from math import cos, pi, sin

from studio import box, disc, gold, group, slab, stacked, steel, surface, text, tube, turned


def virtual_pet():
    shell = surface("#F4F1EA", 0.2, coat=0.7)
    blue = surface("#3F8FC9", 0.25, coat=0.5)
    egg = [
        (sin(a) * (0.74 + 0.1 * cos(a)), 0.9 - cos(a) * 0.9)
        for a in [pi * k / 30 for k in range(31)]
    ]
    body = turned(egg, shell, 0)
    body.scale = (1, 0.42, 1)
    slab([(-0.4, 0.56), (0.4, 0.56), (0.44, 1.26), (-0.44, 1.26)], 0.64, blue, 0.1, 0.03)
    box((0.6, 0.02, 0.5), surface("#C9D3BE", 0.3), 0.01, at=(0, -0.322, 0.91))
    ink = surface("#2A302A", 0.6)
    creature = ["..####..", ".######.", "##.##.##", "########", "###..###", ".######.", "..#..#.."]
    for row, line in enumerate(creature):
        for column, mark in enumerate(line):
            if mark == "#":
                box(
                    (0.036, 0.008, 0.036),
                    ink,
                    0,
                    at=((column - 3.5) * 0.038, -0.334, 1.02 - row * 0.038),
                )
    for x, z in [(-0.25, 0.38), (0, 0.32), (0.25, 0.38)]:
        disc(
            0.075, 0.06, surface("#F2B33D", 0.3, coat=0.5), 0.02, at=(x, -0.27, z), turn=(80, 0, 0)
        )
    tube(
        [(0, 0, 1.78), (0.06, 0, 1.86), (0, 0, 1.94), (-0.06, 0, 1.86)], 0.016, steel(), closed=True
    )
    for k in range(34):
        t = k / 33
        angle = pi * 1.75 * t
        turned(
            [(0, 0), (0.032, 0.032, 0.03), (0, 0.064)],
            steel(),
            0.03,
            around=16,
            at=(0.05 + 0.42 * (1 - cos(angle)), 0.1 + 0.2 * t, 1.94 + 0.34 * sin(angle) - 0.25 * t),
        )


def console():
    """Stands upright between two white sails."""
    white = surface("#F6F7F8", 0.4)
    black = surface("#101114", 0.12, coat=1)
    box((0.42, 1.16, 2.3), black, 0.1, at=(0, 0, 1.25))
    for side in (-1, 1):
        rings = []
        for step in range(33):
            t = step / 32
            spread = 0.22 + 0.1 * (2 * t - 1) ** 2
            front, back = -0.66 - 0.05 * t, 0.62
            depths = [front + (back - front) * k / 12 for k in range(13)]
            flare = [0.07 * (1 - k / 12) ** 3 for k in range(13)]
            inner = [(side * (spread + f), y, 0.08 + 2.5 * t) for y, f in zip(depths, flare)]
            outer = [(x + side * 0.05, y, z) for x, y, z in reversed(inner)]
            rings.append((inner + outer)[::-side])
        stacked(rings, white, smooth=50)
        tube([(side * 0.2, -0.6, z) for z in (0.35, 1.2, 2.1)], 0.012, surface("#7DB8F5", 0.3))
    disc(0.55, 0.06, black, 0.02)


def rally_car():
    paint = surface("#1D4FA0", 0.15, coat=1)
    dark = surface("#14161A", 0.08, coat=1)
    yellow = surface("#F2C230", 0.3, coat=0.5)
    side = [
        (-1.45, 0.24),
        (1.42, 0.22),
        (1.5, 0.46),
        (1.4, 0.62),
        (0.62, 0.76),
        (-1.0, 0.8),
        (-1.46, 0.76),
    ]
    slab(side, 1.2, paint, 0.12, 0.1)
    glassy = [(-1.02, 0.74), (0.66, 0.72), (0.22, 1.08), (-0.7, 1.1)]
    slab(glassy, 0.98, dark, 0.06, 0.07)
    slab([(-0.72, 1.06), (0.24, 1.05), (0.2, 1.12), (-0.68, 1.14)], 0.96, paint, 0.03, 0.03)
    for y in (-0.48, 0.48):
        for points in (
            [(0.66, y * 1.04, 0.72), (0.22, y * 0.98, 1.08)],
            [(-0.2, y * 1.06, 0.74), (-0.2, y * 0.98, 1.09)],
            [(-1.02, y * 1.04, 0.76), (-0.7, y * 0.98, 1.09)],
        ):
            tube(points, 0.035, paint)
    slab([(-1.52, 1.1), (-1.16, 1.06), (-1.16, 1.1), (-1.52, 1.15)], 1.16, paint, 0.01, 0.01)
    for y in (-0.4, 0.4):
        box((0.2, 0.04, 0.34), paint, 0.01, at=(-1.32, y, 0.92))
    box((0.34, 0.42, 0.08), dark, 0.03, at=(0.86, 0, 0.72), turn=(0, 10, 0))
    for y in (-0.604, 0.604):
        slab(
            [(-1.3, 0.42), (1.1, 0.42), (1.0, 0.5), (-1.36, 0.56)],
            0.01,
            yellow,
            0.01,
            0.002,
            at=(0, y, 0),
        )
        disc(
            0.2,
            0.01,
            surface("#F8F8F6", 0.4),
            0.002,
            at=(-0.15, y + (0.01 if y > 0 else 0), 0.56),
            turn=(90, 0, 0),
        )
    text("7", 0.3, surface("#14161A", 0.4), at=(-0.15, -0.62, 0.56))
    for y in (-0.42, 0.42):
        box((0.06, 0.28, 0.13), surface("#F4F6F8", 0.1, coat=1), 0.02, at=(1.43, y, 0.54))
        disc(
            0.085,
            0.05,
            surface("#F6E7A8", 0.1, coat=1),
            0.02,
            at=(1.45, y * 0.5, 0.4),
            turn=(0, 90, 0),
        )
    for x in (-0.92, 0.92):
        for y in (-1, 1):
            group(wheel, at=(x, y * 0.46, 0.27), turn=(y * 90 + 180, 0, 0))


def wheel():
    turned([(0.15, 0), (0.27, 0, 0.04), (0.27, 0.2, 0.04), (0.17, 0.2)], surface("#1A1B1D", 0.8))
    rim = gold()
    turned([(0.155, 0.02), (0.175, 0.19), (0.15, 0.2), (0.14, 0.1), (0, 0.1)], rim, 0.01)
    for k in range(5):
        angle = 2 * pi * k / 5
        box(
            (0.045, 0.15, 0.03),
            rim,
            0.01,
            at=(-sin(angle) * 0.08, cos(angle) * 0.08, 0.16),
            turn=(0, 0, k * 72),
        )
    disc(0.04, 0.06, rim, 0.01, at=(0, 0, 0.12))
