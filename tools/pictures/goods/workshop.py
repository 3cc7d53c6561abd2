"""Tools, and things for the car and the motorbike."""

from math import cos, pi, sin

from studio import (
    box,
    disc,
    group,
    slab,
    stacked,
    steel,
    surface,
    text,
    tube,
    turned,
)


def toolbox():
    paint = surface("#B23A30", 0.35, coat=0.3)
    box((1.9, 0.85, 0.62), paint, 0.05, at=(0, 0, 0.33))
    slab(
        [
            (-0.43, 0, 0.02),
            (0.43, 0, 0.02),
            (0.43, 0.14, 0.05),
            (0.28, 0.3, 0.05),
            (-0.28, 0.3, 0.05),
            (-0.43, 0.14, 0.05),
        ],
        1.9,
        paint,
        0.04,
        0.03,
        at=(0, 0, 0.65),
        turn=(0, 0, 90),
    )
    for x in (-0.55, 0.55):
        box((0.2, 0.05, 0.26), steel(), 0.02, at=(x, -0.44, 0.64))
    tube(
        [(-0.4, 0, 0.94), (-0.36, 0, 1.12), (0.36, 0, 1.12), (0.4, 0, 0.94)],
        0.04,
        surface("#23262A", 0.5),
    )
    box((0.6, 0.01, 0.16), surface("#F3EEE2", 0.5), 0.003, at=(0, -0.428, 0.28))
    text("大工", 0.17, surface("#B23A30", 0.5), at=(0, -0.436, 0.28))


def pull_saw():
    """Lies flat, teeth on both edges."""
    group(saw, turn=(0, 0, 14))


def saw():
    teeth = 90
    near = [
        (1.6 * k / teeth, -0.17 - 0.12 * k / teeth - (0.022 if k % 2 else 0))
        for k in range(teeth + 1)
    ]
    outline = near + [(x, -y) for x, y in reversed(near)]
    blade = surface("#C3C8CD", 0.3, metal=1)
    stacked([[(x, y, z) for x, y in outline] for z in (0.08, 0.092)], blade, smooth=10)
    tube(
        [(0.05, 0, 0.09), (-0.7, 0, 0.09), (-1.5, 0, 0.09)],
        0.085,
        surface("#D9BC8C", 0.7, grain=0.5),
        flat=0.8,
    )
    for k in range(24):
        tube(
            [(-0.25 - k * 0.05, -0.07, 0.15), (-0.27 - k * 0.05, 0.07, 0.15)],
            0.012,
            surface("#C7A672", 0.8),
        )
    disc(0.1, 0.12, surface("#8E2F28", 0.5), 0.01, at=(-0.02, 0, 0.09), turn=(0, 90, 0))


def tape_measure():
    yellow = surface("#EDB52F", 0.4)
    black = surface("#24262A", 0.6)
    slab(
        [
            (-0.5, 0, 0.08),
            (0.5, 0, 0.08),
            (0.5, 0.5, 0.4),
            (0.2, 0.95, 0.4),
            (-0.3, 0.95, 0.35),
            (-0.5, 0.5, 0.3),
        ],
        0.46,
        yellow,
        0.1,
        0.06,
    )
    slab(
        [(-0.51, 0, 0.08), (0.51, 0, 0.08), (0.51, 0.22, 0.05), (-0.51, 0.3, 0.05)],
        0.48,
        black,
        0.05,
        0.05,
    )
    disc(0.27, 0.02, black, 0.01, at=(0, -0.22, 0.54), turn=(90, 0, 0))
    text("5.5 m", 0.14, surface("#F6F1E4", 0.5), at=(0, -0.245, 0.54))
    blade = surface("#F2D45B", 0.35)
    box((1.2, 0.24, 0.012), blade, 0.003, at=(1.05, 0, 0.09))
    ink = surface("#2A2A2A", 0.6)
    for k in range(22):
        long = 0.14 if k % 5 == 0 else 0.07
        box((0.008, long, 0.003), ink, 0, at=(0.56 + k * 0.05, -0.12 + long / 2, 0.098))
    box((0.02, 0.26, 0.12), steel(), 0.005, at=(1.65, 0, 0.05))


def drill():
    body = surface("#2E6F73", 0.45)
    black = surface("#1E2124", 0.6)
    lying = dict(turn=(0, 90, 0))
    turned(
        [(0, 0), (0.26, 0, 0.08), (0.3, 0.4, 0.1), (0.28, 0.95, 0.05), (0, 0.95)],
        body,
        at=(-0.6, 0, 1.35),
        **lying
    )
    turned([(0, 0), (0.25, 0, 0.02), (0.22, 0.2), (0, 0.2)], black, at=(0.34, 0, 1.35), **lying)
    turned(
        [(0, 0), (0.15, 0, 0.02), (0.15, 0.22), (0.07, 0.36), (0, 0.36)],
        steel(0.35),
        at=(0.53, 0, 1.35),
        **lying
    )
    disc(0.025, 0.4, steel(), 0.005, at=(0.86, 0, 1.35), **lying)
    slab([(-0.36, 0.2), (0.0, 0.2), (0.08, 1.2), (-0.28, 1.2)], 0.3, body, 0.05, 0.1)
    slab(
        [(-0.04, 0.4), (0.02, 0.4), (0.09, 1.05), (0.0, 1.05)],
        0.24,
        black,
        0.02,
        0.03,
        at=(0.02, 0, 0),
    )
    box((0.1, 0.12, 0.2), surface("#E9A93C", 0.5), 0.03, at=(0.1, 0, 1.02))
    box((0.78, 0.46, 0.26), black, 0.06, at=(-0.12, 0, 0.13))
    text("12V", 0.12, surface("#F2EFE7", 0.5), at=(-0.12, -0.235, 0.13))


def helmet(color="#E9E6DF"):
    shell = surface(color, 0.12, coat=1)
    black = surface("#1A1B1E", 0.5)
    outline = [
        (0.5, 0),
        (0.68, 0.05, 0.05),
        (0.78, 0.5, 0.5),
        (0.66, 1.02, 0.4),
        (0.3, 1.3, 0.3),
        (0, 1.32),
    ]
    head = turned(outline, shell, 0.05)
    head.scale = (0.92, 1.06, 1)
    visor = surface("#1F2A33", 0.04, coat=1)
    glassy = [(0.785 - 0.06 * (2 * k / 12 - 1) ** 2, 0.42 + 0.46 * k / 12) for k in range(13)]
    rings = []
    for radius, z in glassy:
        front = [pi * 1.5 + 1.25 * (2 * k / 40 - 1) for k in range(41)]
        outer = [
            (0.92 * (radius + 0.012) * cos(a), 1.06 * (radius + 0.012) * sin(a), z) for a in front
        ]
        inner = [(x * 0.97, y * 0.97, z) for x, y, _ in reversed(outer)]
        rings.append(outer + inner)
    stacked(rings, visor, smooth=50)
    for side in (-1, 1):
        disc(0.09, 0.05, black, 0.02, at=(side * 0.69, -0.18, 0.66), turn=(0, side * 90, 0))
    box((0.4, 0.05, 0.05), black, 0.02, at=(0, -0.8, 0.22), turn=(-8, 0, 0))
    for x in (-0.2, 0.2):
        tube(
            [(x, -0.56, 1.14), (x * 1.05, -0.1, 1.325), (x, 0.5, 1.16)],
            0.035,
            surface("#B23A30", 0.3, coat=0.6),
            flat=0.4,
        )


def car_wax():
    """An open tin with its cloth."""
    blue = surface("#25406B", 0.25, metal=0.5, coat=0.4)
    disc(0.56, 0.34, blue, 0.03, at=(-0.3, 0.1, 0))
    disc(0.5, 0.02, surface("#F4E7B9", 0.35), 0.01, at=(-0.3, 0.1, 0.33))
    group(wax_lid, blue, at=(0.42, 0.72, 0.6), turn=(78, 0, -8))
    fabric = surface("#E7A53C", 0.95, sheen=0.5, grain=0.8)
    box((0.8, 0.55, 0.09), fabric, 0.04, at=(0.62, -0.42, 0.05), turn=(0, 0, 18))
    box((0.76, 0.5, 0.09), fabric, 0.04, at=(0.63, -0.42, 0.13), turn=(0, 0, 22))


def wax_lid(blue):
    disc(0.59, 0.12, blue, 0.02)
    text("WAX", 0.3, surface("#F4EEDD", 0.4), at=(0, 0, 0.125), turn=(-90, 0, 0))
    text("艶", 0.2, surface("#E5B64C", 0.4), at=(0, -0.28, 0.125), turn=(-90, 0, 0))


def engine_oil():
    can = surface("#D8D9D6", 0.3, metal=0.6)
    box((1.1, 0.56, 1.4), can, 0.05, at=(0, 0, 0.7))
    box((1.104, 0.564, 0.9), surface("#A93A30", 0.35, coat=0.3), 0.045, at=(0, 0, 0.62))
    text("5W-30", 0.26, surface("#FBF8F0", 0.5), at=(0, -0.288, 0.76))
    text("ENGINE OIL  4 L", 0.1, surface("#FBF8F0", 0.5), at=(0, -0.288, 0.48))
    disc(0.14, 0.16, surface("#22252A", 0.4), 0.02, at=(0.34, 0, 1.39))
    tube([(-0.3, 0, 1.39), (-0.28, 0, 1.52), (0.06, 0, 1.52), (0.08, 0, 1.39)], 0.035, can)
