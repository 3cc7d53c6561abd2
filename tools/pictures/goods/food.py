"""Tea, sweets and things for the kitchen shelf."""

from math import cos, pi, sin

from goods.cosmetics import label, pouch
from studio import (
    box,
    disc,
    glass,
    group,
    sheet,
    surface,
    text,
    tube,
    turned,
)


def carton(size, color, words, accent=None, z=0.0):
    """A printed box; `words` are texts with their size, height and colour."""
    width, depth, height = size
    box(size, surface(color, 0.5), 0.012, at=(0, 0, z + height / 2))
    if accent:
        box(
            (width + 0.004, depth + 0.004, height * 0.24),
            surface(accent, 0.5),
            0.01,
            at=(0, 0, z + height * 0.17),
        )
    for line, letters, up, ink in words:
        text(line, letters, surface(ink, 0.5), at=(0, -depth / 2 - 0.004, z + up))


def tea_bags():
    """A carton of green tea and a cup of it."""
    group(
        carton,
        (1.15, 0.5, 1.3),
        "#5E7F4C",
        [
            ("宇治茶", 0.3, 0.92, "#F7F3E4"),
            ("UJI GREEN TEA", 0.09, 0.62, "#F7F3E4"),
            ("50 × 2 g", 0.09, 0.2, "#4A6339"),
        ],
        "#F0E8CE",
        at=(-0.25, 0.3, 0),
        turn=(0, 0, 6),
    )
    group(tea_cup, "#F4F1E8", "#A9B65A", at=(0.85, -0.35, 0))


def tea_cup(color, tea):
    clay = surface(color, 0.25, coat=0.5)
    turned(
        [
            (0, 0),
            (0.2, 0, 0.03),
            (0.34, 0.16, 0.12),
            (0.37, 0.5, 0.02),
            (0.34, 0.5, 0.02),
            (0.3, 0.16, 0.1),
            (0, 0.06),
        ],
        clay,
    )
    disc(0.335, 0.02, surface(tea, 0.08, coat=1), 0.002, at=(0, 0, 0.4))


def matcha():
    """A tin, and a bowl with its whisk."""
    tin = surface("#2E4A36", 0.3, metal=0.3, coat=0.3)
    disc(0.4, 0.9, tin, 0.03, at=(-0.45, 0.35, 0))
    disc(0.41, 0.28, surface("#D9C08A", 0.3, metal=0.7), 0.03, at=(-0.45, 0.35, 0.72))
    group(
        label,
        0.4,
        [("抹茶", 0.22, 0.42), ("MATCHA 30 g", 0.055, 0.22)],
        "#2E4A36",
        "#F4EEDC",
        0.62,
        0.5,
        0.36,
        at=(-0.45, 0.35, 0),
    )
    group(tea_cup, "#3B3634", "#8FB04A", at=(0.5, -0.2, 0), size=1.35)
    bamboo = surface("#E3C88F", 0.6)
    disc(0.085, 0.24, bamboo, 0.02, at=(0.35, -1.0, 0.16), turn=(0, 90, 18))
    for k in range(36):
        a = 2 * pi * k / 36
        prong = [
            (0, 0.07 * cos(a), 0.07 * sin(a)),
            (0.16, 0.16 * cos(a), 0.15 * sin(a)),
            (0.36, 0.12 * cos(a), 0.12 * sin(a)),
        ]
        tube(prong, 0.006, bamboo, at=(0.58, -0.925, 0.16), turn=(0, 0, 18))


def cup_noodles():
    for color, words, at in [
        ("#D9503F", "ラーメン", (-0.42, -0.1, 0)),
        ("#E7A93A", "カレー", (0.62, 0.45, 0)),
    ]:
        group(noodle_cup, color, words, at=at)


def noodle_cup(color, words):
    turned(
        [
            (0, 0),
            (0.4, 0, 0.03),
            (0.54, 1.1, 0.01),
            (0.57, 1.12, 0.02),
            (0.57, 1.16, 0.02),
            (0, 1.16),
        ],
        surface("#FBF9F3", 0.5),
    )

    def wrap(x, z, lift):
        wide = 0.4 + 0.14 * z / 1.1 + 0.004 + lift
        return (wide * sin(x / 0.47), -wide * cos(x / 0.47), z)

    sheet(2.6, 0.5, surface(color, 0.5), lambda x, z, lift: wrap(x, z + 0.58, lift))
    text(words, 0.32, surface("#FFFFFF", 0.5), lambda x, z, lift: wrap(x, z + 0.62, lift + 0.004))
    text("HALAL", 0.08, surface("#3E7A4C", 0.5), lambda x, z, lift: wrap(x, z + 0.2, lift + 0.002))
    disc(0.55, 0.012, surface(color, 0.3), 0.003, at=(0, 0, 1.158))


def biscuits():
    """A gift box of chocolate biscuits, some of them before it."""
    group(
        carton,
        (1.6, 0.36, 1.05),
        "#3E5B3A",
        [("抹茶", 0.3, 0.7, "#F3E9C9"), ("CHOCOLATE BISCUITS", 0.09, 0.4, "#F3E9C9")],
        "#C9A75A",
        at=(0, 0.4, 0),
        turn=(-3, 0, 0),
    )
    for x, y in [(-0.45, -0.3), (0.1, -0.42), (0.62, -0.25)]:
        disc(0.24, 0.06, surface("#D9AE72", 0.8, grain=0.5), 0.02, at=(x, y, 0))
        disc(0.225, 0.05, surface("#8FA659", 0.4), 0.02, at=(x, y, 0.055))
        disc(0.24, 0.06, surface("#D9AE72", 0.8, grain=0.5), 0.02, at=(x, y, 0.1))


def soy_sauce():
    dark = glass("#5A2413", 0.02)
    turned(
        [(0, 0), (0.36, 0, 0.08), (0.36, 1.05, 0.3), (0.14, 1.45, 0.15), (0.13, 1.66), (0, 1.66)],
        dark,
    )
    turned(
        [(0, 0), (0.33, 0, 0.06), (0.33, 0.98, 0.2), (0.12, 1.3), (0, 1.3)],
        surface("#1C0B06", 0.1),
        at=(0, 0, 0.03),
    )
    label(
        0.36,
        [("醤油", 0.26, 0.68), ("SOY SAUCE", 0.08, 0.44), ("ALCOHOL-FREE", 0.05, 0.33)],
        "#7A1F1A",
        "#F6EEDA",
        0.82,
        0.66,
        0.53,
    )
    disc(0.17, 0.24, surface("#B32E24", 0.35), 0.03, at=(0, 0, 1.64))
    group(dish, at=(0.85, -0.3, 0))


def dish():
    turned(
        [(0, 0), (0.22, 0, 0.02), (0.4, 0.12, 0.02), (0.36, 0.12, 0.02), (0.2, 0.04), (0, 0.04)],
        surface("#F3F0E7", 0.2, coat=0.6),
    )
    disc(0.3, 0.012, surface("#2A0F08", 0.05, coat=1), 0.002, at=(0, 0, 0.075))


def rice_crackers():
    pouch(
        "#E9DEC6",
        "#9B3B2E",
        [("せんべい", 0.24, 1.06), ("RICE CRACKERS", 0.09, 0.82), ("SEAWEED", 0.1, 0.44)],
    )
    for x, y in [(0.8, -0.25), (1.0, 0.1)]:
        disc(
            0.28,
            0.06,
            surface("#C98B45", 0.6, grain=0.8),
            0.03,
            at=(x, y, 0.01 if y < 0 else 0.0),
        )
        box((0.2, 0.4, 0.012), surface("#24302A", 0.6), 0.003, at=(x, y, 0.07))


def lucky_bag():
    """A New Year's bag, closed with a cord."""
    red = surface("#B9312B", 0.6)
    box((1.3, 0.6, 1.6), red, 0.02, at=(0, 0, 0.8))
    box((1.302, 0.602, 0.16), surface("#F2E8D5", 0.6), 0.01, at=(0, 0, 1.42))
    disc(0.4, 0.01, surface("#F2E8D5", 0.6), 0.002, at=(0, -0.3, 0.72), turn=(90, 0, 0))
    text("福袋", 0.34, surface("#B9312B", 0.5), at=(0, -0.315, 0.72))
    for y in (-0.24, 0.24):
        tube(
            [(-0.28, y, 1.56), (-0.24, y, 1.9), (0, y, 2.04), (0.24, y, 1.9), (0.28, y, 1.56)],
            0.024,
            surface("#E3C069", 0.6),
        )
