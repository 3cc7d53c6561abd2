"""Film cameras, a compact one, an instant one, and what they need."""

from math import cos, pi, sin

from studio import (
    ball,
    box,
    disc,
    group,
    on_cylinder,
    sheet,
    steel,
    surface,
    text,
    tube,
    turned,
)


def film_camera(metal="#C9CCD0", skin="#1B1C1E", hump=False, lens=0.42):
    top = surface(metal, 0.3, metal=0.95)
    leather = surface(skin, 0.7, grain=0.5)
    black = surface("#141517", 0.35)
    box((1.9, 0.5, 0.16), top, 0.05, at=(0, 0, 0.08))
    box((1.92, 0.5, 0.68), leather, 0.08, at=(0, 0, 0.48))
    box((1.9, 0.5, 0.3), top, 0.05, at=(0, 0, 0.95))
    if hump:
        box((0.68, 0.56, 0.36), top, 0.07, taper=0.62, at=(0, -0.02, 1.22))
    else:
        box((1.2, 0.44, 0.1), top, 0.04, at=(-0.1, 0, 1.12))
        for x, width in [(0.0, 0.2), (-0.42, 0.16), (0.42, 0.3)]:
            box((width, 0.03, 0.13), black, 0.015, at=(x, -0.25, 0.98))
            box(
                (width - 0.05, 0.034, 0.08),
                surface("#3B4E66", 0.05, coat=1),
                0.01,
                at=(x, -0.253, 0.98),
            )
    for x, radius, height in [(0.72, 0.14, 0.12), (-0.72, 0.16, 0.1)]:
        disc(radius, height, top, 0.015, at=(x, 0, 1.09))
    disc(0.06, 0.1, steel(), 0.015, at=(0.46, -0.05, 1.14 if hump else 1.16))
    group(lens_barrel, lens, top, black, at=(0, -0.24, 0.56), turn=(90, 0, 0))
    disc(0.05, 0.04, top, 0.01, at=(0.72, -0.24, 0.62), turn=(90, 0, 0))


def lens_barrel(radius, top, black):
    disc(radius * 1.12, 0.08, top, 0.02)
    disc(radius, 0.18, black, 0.02, at=(0, 0, 0.07))
    disc(radius * 0.96, 0.08, top, 0.015, at=(0, 0, 0.24))
    turned(
        [
            (radius * 0.6, 0),
            (radius * 0.93, 0),
            (radius * 0.93, 0.2),
            (radius * 0.85, 0.2),
            (radius * 0.62, 0.08),
        ],
        black,
        0.01,
        at=(0, 0, 0.3),
    )
    turned(
        [(0, 0.1), (radius * 0.3, 0.09), (radius * 0.63, 0.0), (0, 0)],
        surface("#18213A", 0.03, coat=1),
        0.02,
        at=(0, 0, 0.33),
    )


def rangefinder():
    film_camera()


def reflex_camera():
    film_camera(hump=True, lens=0.46)


def compact_camera():
    film_camera(metal="#D9DBDE", skin="#26282B", lens=0.36)


def instant_camera(color="#A9C9CF"):
    """With two of its pictures."""
    shell = surface(color, 0.35, coat=0.3)
    cream = surface("#F4F1E8", 0.4)
    black = surface("#1B1D21", 0.4)
    box((1.35, 0.62, 1.15), shell, 0.2, at=(0, 0, 0.58))
    box((1.0, 0.5, 0.05), cream, 0.02, at=(0, 0, 1.15))
    group(lens_barrel, 0.34, cream, black, at=(-0.06, -0.28, 0.5), turn=(90, 0, 0))
    box((0.3, 0.05, 0.18), surface("#EDEFF2", 0.1, coat=1), 0.03, at=(0.42, -0.31, 0.97))
    box((0.2, 0.05, 0.16), black, 0.03, at=(-0.42, -0.31, 0.97))
    disc(
        0.07,
        0.05,
        surface("#E08A4C", 0.35, coat=0.5),
        0.02,
        at=(-0.52, -0.29, 0.66),
        turn=(90, 0, 0),
    )
    for x, turn, sky, ground in [
        (0.95, 14, "#9EC5DB", "#5E8C6A"),
        (1.3, -12, "#F0B68B", "#7D5A6B"),
    ]:
        group(print_, sky, ground, at=(x, -0.45 + (x - 0.95), 0.01), turn=(0, 0, turn))


def print_(sky, ground):
    box((0.54, 0.7, 0.012), surface("#FBFAF6", 0.4), 0.004)
    box((0.44, 0.46, 0.004), surface(sky, 0.25, coat=0.6), 0, at=(0, 0.06, 0.008))
    box((0.44, 0.17, 0.004), surface(ground, 0.25, coat=0.6), 0, at=(0, -0.085, 0.01))


def lens():
    """Stands on its mount, glass up."""
    black = surface("#18191C", 0.4)
    disc(0.44, 0.08, steel(), 0.02)
    disc(0.47, 0.3, black, 0.02, at=(0, 0, 0.08))
    disc(0.5, 0.34, surface("#1D1F22", 0.75), 0.02, at=(0, 0, 0.38))
    for k in range(48):
        a = 2 * pi * k / 48
        box(
            (0.03, 0.03, 0.26),
            black,
            0.008,
            at=(0.5 * cos(a), 0.5 * sin(a), 0.55),
            turn=(0, 0, 7.5 * k),
        )
    turned(
        [(0.3, 0.1), (0.48, 0), (0.48, 0.24), (0.44, 0.24), (0.32, 0.12)],
        black,
        0.01,
        at=(0, 0, 0.72),
    )
    ball(0.34, surface("#2B3566", 0.02, coat=1), (1, 1, 0.28), at=(0, 0, 0.84))
    disc(0.485, 0.02, surface("#C23B32", 0.4), 0.005, at=(0, 0, 0.34))
    text("50mm  1:1.8", 0.1, surface("#F1F1EE", 0.5), on_cylinder(0.472), at=(0, 0, 0.22))


def film_rolls():
    for k, (color, x, y) in enumerate(
        [("#E3A22F", -0.85, 0), ("#3E8E6E", -0.1, 0.55), ("#C8483C", 0.6, -0.1)]
    ):
        group(film_roll, color, at=(x, y, 0), turn=(0, 0, 8 - 12 * k))


def film_roll(color):
    black = surface("#17181B", 0.35)
    disc(0.24, 0.76, surface(color, 0.3, coat=0.4), 0.01, at=(0, 0, 0.06))
    for z in (0, 0.8):
        disc(0.255, 0.06, black, 0.015, at=(0, 0, z))
    disc(0.09, 0.14, black, 0.02, at=(0, 0, 0.84))
    sheet(0.6, 0.3, surface("#F7F3E8", 0.5), on_cylinder(0.243), at=(0, 0, 0.5))
    text("400", 0.2, surface("#222326", 0.5), on_cylinder(0.246), at=(0, 0, 0.5))
    tube(
        [(0.2, -0.12, 0.44), (0.36, -0.2, 0.44), (0.5, -0.16, 0.44)],
        0.3,
        surface("#4A3A34", 0.2, coat=0.6),
        flat=0.02,
    )
