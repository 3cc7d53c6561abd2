"""A mug, a rice cooker, coffee things, a knife."""

from math import cos, pi, sin

from studio import (
    box,
    disc,
    glass,
    on_cylinder,
    rounded,
    slab,
    stacked,
    steel,
    surface,
    text,
    tube,
    turned,
)


def vacuum_mug(color="#182B4D"):
    black = surface("#1B1D20", 0.4)
    turned(
        [(0, 0), (0.34, 0, 0.05), (0.36, 0.16), (0.36, 1.6, 0.05), (0.31, 1.72), (0, 1.72)],
        surface(color, 0.3, metal=0.5, coat=0.4),
    )
    disc(0.345, 0.05, steel(), 0.01, at=(0, 0, 1.68))
    turned(
        [(0, 0), (0.335, 0), (0.335, 0.3, 0.05), (0.3, 0.36, 0.08), (0, 0.38)],
        black,
        at=(0, 0, 1.73),
    )
    box((0.2, 0.1, 0.24), black, 0.03, at=(0, -0.32, 1.86))
    text("480", 0.09, steel(), on_cylinder(0.362), at=(0, 0, 0.42))


def rice_cooker():
    white = surface("#F4F4F2", 0.25, coat=0.5)
    grey = surface("#AEB3B9", 0.35)
    dark = surface("#1F2226", 0.15, coat=0.8)
    outline = rounded(
        [(-0.78, -0.9), (0.78, -0.9), (0.78, 0.9), (-0.78, 0.9)], 0.55, closed=True, steps=12
    )

    def body(floors, material):
        stacked(
            [[(x * size, y * size, z) for x, y in outline] for size, z in floors],
            material,
            smooth=60,
        )

    body([(0.86, 0), (0.93, 0.04), (0.97, 0.2), (1, 0.5), (1, 0.84), (0.985, 0.88)], white)
    body([(0.97, 0.87), (0.97, 0.93)], grey)
    slopes = [pi / 2 - k * pi / 40 for k in range(20)]
    lid = [(sin(a) ** 0.55, 0.93 + 0.4 * cos(a)) for a in slopes]
    body([(0.985, 0.925), *[(0.995 * size, z) for size, z in lid]], white)
    box((0.78, 0.05, 0.42), dark, 0.02, at=(0, -0.885, 0.52))
    box((0.42, 0.052, 0.18), surface("#B9C7B4", 0.3), 0.005, at=(0, -0.89, 0.61))
    text("18:30", 0.14, surface("#1F2226", 0.5), at=(0, -0.918, 0.61))
    for x in (-0.3, -0.1, 0.1, 0.3):
        disc(
            0.05,
            0.02,
            surface("#E9A23B" if x == 0.3 else "#E4E6E8", 0.4),
            0.008,
            at=(x, -0.905, 0.4),
            turn=(90, 0, 0),
        )
    box((0.34, 0.16, 0.05), grey, 0.02, at=(0, -0.74, 1.13), turn=(38, 0, 0))
    disc(0.13, 0.04, grey, 0.015, at=(0, 0.35, 1.31), turn=(-6, 0, 0))


def coffee_set():
    """An amber jug with its dripper on top."""
    amber = glass("#EDBE86")
    turned(
        [
            (0, 0),
            (0.5, 0, 0.08),
            (0.53, 0.6, 0.2),
            (0.36, 1.0, 0.1),
            (0.38, 1.06),
            (0.35, 1.06),
            (0.33, 1.0, 0.1),
            (0.49, 0.6, 0.2),
            (0.46, 0.04, 0.08),
            (0, 0.04),
        ],
        amber,
    )
    turned(
        [(0, 0), (0.44, 0, 0.05), (0.465, 0.4), (0, 0.4)], surface("#2A1208", 0.1), at=(0, 0, 0.055)
    )
    turned([(0.12, 0), (0.46, 0, 0.02), (0.46, 0.05, 0.02), (0.12, 0.05)], amber, at=(0, 0, 1.07))
    turned([(0.14, 0), (0.2, 0), (0.56, 0.62), (0.52, 0.62), (0.14, 0.03)], amber, at=(0, 0, 1.11))
    turned(
        [(0.02, 0.02), (0.5, 0.66), (0.49, 0.66), (0.01, 0.03)],
        surface("#F4EDE0", 0.9),
        at=(0, 0, 1.14),
    )
    tube([(0.48, 0, 0.88), (0.78, 0, 0.86), (0.84, 0, 0.55), (0.54, 0, 0.3)], 0.055, amber)


def dripper_stand():
    wood = surface("#A9713C", 0.5, grain=0.1)
    white = surface("#F8F7F4", 0.2, coat=0.6)
    slab(
        [(-0.8, -0.55), (0.8, -0.55), (0.8, 0.55), (-0.8, 0.55)],
        0.1,
        wood,
        0.2,
        0.03,
        at=(0, 0, 0.05),
        turn=(90, 0, 0),
    )
    tube([(0, 0.46, 0.08), (0, 0.46, 1.2)], 0.035, steel())
    turned([(0.31, 0), (0.5, 0), (0.5, 0.09), (0.31, 0.09)], wood, at=(0, 0, 1.15))
    turned(
        [(0.1, 0), (0.2, 0), (0.58, 0.66, 0.03), (0.54, 0.67, 0.02), (0.1, 0.04)],
        white,
        at=(0, 0, 1.02),
    )
    tube([(0.44, 0, 1.58), (0.72, 0, 1.56), (0.72, 0, 1.32), (0.4, 0, 1.3)], 0.04, white)
    clear = glass("#F4F8F8")
    turned(
        [(0, 0), (0.34, 0, 0.06), (0.36, 0.62), (0.33, 0.62), (0.31, 0.04, 0.05), (0, 0.04)],
        clear,
        at=(0, 0, 0.1),
    )
    turned(
        [(0, 0), (0.295, 0, 0.04), (0.305, 0.3), (0, 0.3)], surface("#2E150A", 0.1), at=(0, 0, 0.15)
    )


def chef_knife():
    """Lies flat."""
    blade = [
        (0, 0.02),
        (0, 0.42, 0.01),
        (1.5, 0.4, 0.5),
        (2.15, 0.06, 0.02),
        (2.1, 0.02, 0.2),
        (1.2, -0.06, 0.5),
    ]
    slab(
        blade,
        0.02,
        surface("#C4C8CD", 0.28, metal=1),
        0.05,
        0.006,
        at=(0, 0, 0.09),
        turn=(90, 0, 0),
    )
    slab(
        [(0.02, 0.19), (0.02, 0.41), (1.45, 0.39, 0.4), (1.85, 0.22, 0.1), (1.2, 0.16, 0.4)],
        0.022,
        surface("#4E545C", 0.5, metal=0.9, grain=1.0),
        0.03,
        0.002,
        at=(0, 0, 0.091),
        turn=(90, 0, 0),
    )
    turned(
        [(0, 0), (0.05, 0), (0.05, 0.2), (0, 0.2)],
        steel(),
        at=(-0.14, -0.25, 0.09),
        turn=(0, 90, 0),
    )
    # A flat side up.
    handle = dict(around=8, turn=(22.5, 90, 22.5))
    turned(
        [(0, 0), (0.135, 0), (0.125, 1.02), (0, 1.02)],
        surface("#8B5A34", 0.45, grain=0.15),
        0.015,
        smooth=30,
        at=(-1.4, -0.25, 0.12),
        **handle
    )
    turned(
        [(0, 0), (0.126, 0), (0.12, 0.3), (0, 0.3)],
        surface("#16161A", 0.3, coat=0.4),
        0.015,
        smooth=30,
        at=(-0.4, -0.25, 0.12),
        **handle
    )
