"""Computers, consoles and what lies beside them."""

from math import pi, sin

from goods.phones import plate, screen
from studio import ball, box, disc, group, rounded, slab, stacked, steel, surface, text, tube


def keys(rows, size, gap, paint, depth=0.05, z=0.0):
    """Rows of key widths; `paint` gives the material of a key by row and column."""
    for row, widths in enumerate(rows):
        x = -sum(widths) * size / 2
        for column, width in enumerate(widths):
            middle = (x + width * size / 2, -row * size, z)
            box(
                (width * size - gap, size - gap, depth),
                paint(row, column),
                0.02,
                taper=0.86,
                at=middle,
            )
            x += width * size


ROWS = [
    [1] * 14,
    [1] * 13 + [1],
    [1.5] + [1] * 11 + [1.5],
    [1.8] + [1] * 10 + [2.2],
    [1.2, 1.2, 1.2, 5.4, 1, 1, 1, 1, 1],
]


def keyboard():
    body = surface("#E9E6DF", 0.5)
    light, grey, orange = (surface(color, 0.55) for color in ("#F8F6F0", "#A9AFB4", "#E2764A"))
    box((2.9, 1.15, 0.16), body, 0.06, at=(0, 0, 0.1), turn=(4, 0, 0))

    def paint(row, column):
        if (row, column) in [(0, 0), (2, 12)]:
            return orange
        is_edge = column in (0, len(ROWS[row]) - 1) or (row == 4 and column != 3)
        return grey if is_edge else light

    group(keys, ROWS, 0.196, 0.02, paint, 0.13, at=(0, 0.4, 0.25), turn=(4, 0, 0))


def mouse(color="#F1F1EE"):
    shell = surface(color, 0.4)
    outline = rounded([(-0.36, -0.62), (0.36, -0.62), (0.36, 0.62), (-0.36, 0.62)], 0.34, True, 12)

    def at_height(z):
        size = (1 - (z / 0.4) ** 2.6) ** 0.5
        return [(x * size, y * size * (1 - 0.1 * z), z) for x, y in outline]

    stacked([at_height(0.4 * sin(pi / 2 * k / 30)) for k in range(30)], shell, smooth=180)
    tube(
        [(0, -0.6, 0.13), (0, -0.5, 0.27), (0, -0.3, 0.37), (0, 0.02, 0.404)],
        0.007,
        surface("#8B9095", 0.5),
    )
    disc(0.09, 0.08, surface("#4B5057", 0.6), 0.02, at=(-0.04, -0.3, 0.33), turn=(0, 90, 0))


def laptop():
    metal = surface("#C3C7CC", 0.35, metal=0.7)
    dark = surface("#23262B", 0.5)
    box((2.3, 1.55, 0.08), metal, 0.03, at=(0, 0, 0.04))
    rows = [
        [1] * 13,
        [1] * 13,
        [1.5] + [1] * 10 + [1.5],
        [2] + [1] * 9 + [2],
        [1, 1, 1.2, 5.6, 1.2, 1, 1, 1],
    ]
    group(keys, rows, 0.155, 0.018, lambda *_: dark, 0.02, at=(0, 0.5, 0.085))
    box((0.7, 0.42, 0.01), surface("#B4B8BD", 0.3, metal=0.6), 0.004, at=(0, -0.48, 0.08))
    group(lid, metal, at=(0, 0.76, 0.07), turn=(-14, 0, 0))


def lid(metal):
    plate(2.3, 1.52, 0.05, metal, 0.08)
    plate(2.24, 1.46, 0.01, surface("#0C0D10", 0.15, coat=1), 0.06, at=(0, -0.026, 0.03))
    screen(2.14, 1.32, "#9CC3DA", ["#4F86A3", "#27485E"], at=(0, -0.031, 0.09))


def portable_drive(color="#2D3340"):
    rubber = surface(color, 0.6)
    plate(0.74, 1.08, 0.15, rubber, 0.12)
    for k in range(7):
        box((0.5, 0.012, 0.02), surface("#20242E", 0.7), 0.004, at=(0, -0.077, 0.3 + k * 0.05))
    text("SSD 1TB", 0.1, surface("#D6DAE0", 0.4), at=(0, -0.078, 0.85))
    tube(
        [
            (0, 0, 0.04),
            (0.05, -0.1, -0.02),
            (0.5, -0.35, 0.035),
            (0.85, 0, 0.035),
            (0.75, 0.35, 0.035),
        ],
        0.028,
        surface("#2B2E34", 0.5),
    )
    box((0.09, 0.2, 0.06), surface("#2B2E34", 0.5), 0.02, at=(0.69, 0.44, 0.04), turn=(0, 0, 20))


PAD = [
    (-0.62, 0.86, 0.2),
    (0.62, 0.86, 0.2),
    (0.98, 0.66, 0.3),
    (1.16, -0.1, 0.3),
    (0.86, -0.22, 0.2),
    (0.5, 0.22, 0.3),
    (-0.5, 0.22, 0.3),
    (-0.86, -0.22, 0.2),
    (-1.16, -0.1, 0.3),
    (-0.98, 0.66, 0.3),
]


def controller(color="#EEECE7"):
    """Leans back on its handles."""
    shell = surface(color, 0.42)
    dark = surface("#24272C", 0.5)
    slab(PAD, 0.42, shell, 0.2, 0.16)
    for x, z in ((-0.36, 0.34), (0.36, 0.34)):
        disc(0.19, 0.03, dark, 0.01, at=(x, -0.2, z), turn=(90, 0, 0))
        disc(0.07, 0.1, dark, 0.01, at=(x, -0.22, z), turn=(90, 0, 0))
        disc(0.13, 0.05, dark, 0.02, at=(x, -0.31, z), turn=(90, 0, 0))
    for size in ((0.3, 0.05, 0.1), (0.1, 0.05, 0.3)):
        box(size, dark, 0.02, at=(-0.7, -0.22, 0.58))
    for (x, z), hue in zip(
        [(0, 0.12), (0.12, 0), (0, -0.12), (-0.12, 0)], ["#4E8DB8", "#D2604E", "#E0A93B", "#5C9F78"]
    ):
        disc(
            0.055,
            0.05,
            surface(hue, 0.25, coat=0.6),
            0.015,
            at=(0.7 + x, -0.2, 0.58 + z),
            turn=(90, 0, 0),
        )
    box((0.34, 0.02, 0.2), dark, 0.05, at=(0, -0.212, 0.66))


def leaning_controller(color="#EEECE7"):
    group(controller, color, at=(0, 0, 0.3), turn=(-38, 0, 0))


def handheld_console():
    black = surface("#1E2024", 0.4)
    box((1.56, 0.14, 0.92), black, 0.04, at=(0, 0, 0.46))
    plate(1.5, 0.86, 0.01, surface("#0B0C0F", 0.1, coat=1), 0.03, at=(0, -0.07, 0.03))
    screen(1.3, 0.76, "#8FD0CE", ["#4FA36B", "#2B6B54"], at=(0, -0.076, 0.08))
    for side, color in ((-1, "#EBB64A"), (1, "#7F8FA8")):
        grip = surface(color, 0.38)
        outer, inner = side * 1.13, side * 0.78
        slab(
            [(inner, 0, 0.01), (outer, 0, 0.3), (outer, 0.92, 0.3), (inner, 0.92, 0.01)][::side],
            0.15,
            grip,
            0.1,
            0.04,
        )
        stick, buttons = (0.68, 0.34) if side < 0 else (0.34, 0.68)
        disc(0.08, 0.09, black, 0.02, at=(side * 0.95, -0.06, stick), turn=(90, 0, 0))
        for x, z in [(0, 0.085), (0.085, 0), (0, -0.085), (-0.085, 0)]:
            disc(
                0.036, 0.02, black, 0.01, at=(side * 0.95 + x, -0.072, buttons + z), turn=(90, 0, 0)
            )


def leaning_console():
    group(handheld_console, turn=(-14, 0, 0))


def dash_cam():
    black = surface("#1C1E22", 0.45)
    box((1.2, 0.34, 0.6), black, 0.1, at=(0, 0, 0.42))
    disc(0.24, 0.1, black, 0.02, at=(-0.2, -0.15, 0.44), turn=(90, 0, 0))
    disc(0.19, 0.02, steel(), 0.01, at=(-0.2, -0.245, 0.44), turn=(90, 0, 0))
    ball(0.16, surface("#151C33", 0.03, coat=1), (1, 0.4, 1), at=(-0.2, -0.25, 0.44))
    for k in range(5):
        box((0.2, 0.02, 0.02), surface("#0F1012", 0.7), 0.004, at=(0.34, -0.17, 0.34 + k * 0.05))
    text("4K", 0.1, surface("#B9BEC5", 0.4), at=(0.36, -0.172, 0.62))
    box((0.34, 0.26, 0.2), black, 0.04, at=(0, 0.02, 0.8))
    slab(
        [(-0.34, 0), (0.34, 0), (0.34, 0.5), (-0.34, 0.5)],
        0.05,
        surface("#2A2D32", 0.5),
        0.1,
        0.01,
        at=(0, 0, 0.9),
        turn=(-60, 0, 0),
    )
    disc(0.05, 0.1, surface("#C6503F", 0.4), 0.01, at=(0.6, 0, 0.42), turn=(0, 90, 0))
