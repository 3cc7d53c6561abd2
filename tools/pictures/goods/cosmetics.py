"""Bottles, pouches and small things for the bathroom shelf."""

from math import cos, pi, sin

from studio import (
    ball,
    box,
    disc,
    glass,
    gold,
    on_cylinder,
    rounded,
    sheet,
    slab,
    stacked,
    steel,
    surface,
    text,
    tube,
    turned,
)


def label(radius, lines, ink, paper=None, width=1.0, height=0.8, at=0.7):
    """Words, each with its size and height, on a round bottle; paper below them if wanted."""
    if paper:
        sheet(width, height, surface(paper, 0.6), on_cylinder(radius + 0.003), at=(0, 0, at))
    for words, size, z in lines:
        text(words, size, surface(ink, 0.5), on_cylinder(radius + 0.005), at=(0, 0, z))


def body_lotion(color="#DDB3A3", ink="#6B3F35"):
    body = surface(color, 0.35)
    white = surface("#FBFAF7", 0.3)
    turned(
        [(0, 0), (0.46, 0, 0.12), (0.46, 1.45, 0.3), (0.16, 1.56, 0.05), (0.16, 1.62), (0, 1.62)],
        body,
    )
    label(
        0.46, [("米ぬか", 0.24, 1.06), ("RICE CERAMIDE", 0.09, 0.74), ("BODY LOTION", 0.07, 0.58)], ink
    )
    disc(0.2, 0.16, white, 0.03, at=(0, 0, 1.6))
    disc(0.06, 0.18, white, at=(0, 0, 1.75))
    slab(
        [
            (-0.16, 0),
            (0.16, 0),
            (0.5, 0.02, 0.03),
            (0.5, 0.09, 0.03),
            (0.1, 0.13, 0.1),
            (-0.16, 0.13),
        ],
        0.2,
        white,
        0.05,
        0.03,
        at=(0, 0, 1.9),
    )


def lipstick(color="#B93A4C"):
    """Turned out, its cap beside it."""
    case = surface("#20201F", 0.15, coat=1)
    disc(0.24, 0.62, case, 0.03)
    disc(0.2, 0.3, gold(), 0.015, at=(0, 0, 0.6))
    wax = turned(
        [(0, 0), (0.15, 0), (0.15, 0.62, 0.12), (0, 0.66)],
        surface(color, 0.3, coat=0.3),
        0.02,
        at=(0, 0, 0.88),
    )
    for point in wax.data.vertices:
        if point.co.z > 0.15:
            point.co.z -= (0.15 + point.co.x) * 0.9 * (point.co.z - 0.15)
    disc(0.255, 0.86, case, 0.03, at=(0.72, 0.2, 0))
    disc(0.257, 0.04, gold(), 0.01, at=(0.72, 0.2, 0.06))


def soap():
    """A bar on its paper, with a slice of the fruit that it smells of."""
    bar = surface("#EFD98F", 0.45)
    box((1.15, 0.74, 0.3), bar, 0.1, at=(0, 0, 0.17))
    text("柚子", 0.3, surface("#C9A94F", 0.5), at=(0, 0, 0.322), turn=(-90, 0, 0))
    box((1.6, 1.1, 0.012), surface("#F6F2E7", 0.9), 0.004, at=(0, 0, 0.006), turn=(0, 0, 8))
    ball(0.3, surface("#E9B531", 0.5, grain=0.5), (1, 1, 0.86), at=(0.95, 0.55, 0.26))
    disc(0.3, 0.05, surface("#E9B531", 0.5), 0.02, at=(0.85, -0.42, 0))
    disc(0.26, 0.012, surface("#FBF3D2", 0.6), 0.003, at=(0.85, -0.42, 0.046))
    for k in range(9):
        pulp = [(0.03, -0.005), (0.22, -0.07), (0.22, 0.07), (0.03, 0.005)]
        slab(
            pulp,
            0.012,
            surface("#F1CB55", 0.25),
            0.02,
            0.002,
            at=(0.85, -0.42, 0.06),
            turn=(90, 0, 40 * k),
        )


def toner():
    milk = surface("#D5E8E6", 0.35)
    turned([(0, 0), (0.42, 0, 0.06), (0.42, 1.6, 0.16), (0.24, 1.72, 0.03), (0, 1.72)], milk)
    label(
        0.42,
        [("ハトムギ", 0.19, 1.2), ("SKIN CONDITIONER", 0.075, 0.96), ("500 ml", 0.08, 0.36)],
        "#3F7F86",
    )
    disc(0.424, 0.07, surface("#8EC4C4", 0.4), 0.002, at=(0, 0, 0.66))
    disc(0.25, 0.3, surface("#8EC4C4", 0.35), 0.04, at=(0, 0, 1.71))


def pouch(color, accent, lines, width=1.15, height=1.5):
    """Soft packaging that stands by itself."""
    rings = []
    for step in range(31):
        t = step / 30
        deep = 0.26 * (1 - t**2.2) + 0.012
        half = width / 2 * (1 - 0.05 * (1 - abs(2 * t - 1)))
        outline = rounded(
            [(-half, -deep), (half, -deep), (half, deep), (-half, deep)], deep * 0.95, True
        )
        rings.append([(x, y, height * t) for x, y in outline])
    foil = surface(color, 0.38)
    stacked(rings, foil, smooth=60)
    box((width, 0.024, 0.14), foil, 0.005, at=(0, 0, height + 0.05))

    def wrap(x, z, lift):
        t = max(0, z / height)
        return (x, -0.26 * (1 - t**2.2) - 0.02 - lift, z)

    sheet(
        width * 0.72,
        0.03,
        surface(accent, 0.4),
        lambda x, z, lift: wrap(x, z + height * 0.46, lift),
    )
    for words, size, z in lines:
        text(words, size, surface(accent, 0.45), lambda x, y, lift, z=z: wrap(x, y + z, lift))


def face_masks():
    pouch(
        "#A9CDBF",
        "#2F6B5E",
        [("しっとり", 0.24, 1.08), ("SHEET MASK", 0.11, 0.82), ("32 枚", 0.17, 0.44)],
    )


def hair_oil():
    oil = glass("#E8A64A", 0.03)
    turned(
        [(0, 0), (0.36, 0, 0.06), (0.36, 0.9, 0.18), (0.16, 1.04, 0.04), (0.16, 1.14), (0, 1.14)],
        oil,
    )
    turned(
        [(0, 0), (0.33, 0, 0.05), (0.33, 0.62), (0, 0.62)], surface("#C77A1C", 0.1), at=(0, 0, 0.03)
    )
    label(
        0.36,
        [("椿", 0.26, 0.6), ("CAMELLIA OIL", 0.055, 0.38)],
        "#8A1F2B",
        "#FBF7EE",
        0.62,
        0.56,
        0.53,
    )
    disc(0.18, 0.24, surface("#1E1E1E", 0.3), 0.02, at=(0, 0, 1.12))
    turned(
        [(0, 0), (0.09, 0), (0.1, 0.24, 0.1), (0, 0.3)], surface("#232323", 0.6), at=(0, 0, 1.36)
    )
    for k in range(5):
        a = 2 * pi * k / 5
        petal = (0.74 + 0.13 * cos(a), -0.24 + 0.13 * sin(a), 0.07)
        ball(0.15, surface("#C73A4A", 0.5), (1, 0.85, 0.4), at=petal, turn=(0, -22, 72 * k))
    ball(0.06, surface("#EFC24A", 0.6), at=(0.74, -0.24, 0.12))


def perfume():
    clear = glass("#F3F7F2", 0.01)
    box((0.82, 0.46, 0.98), clear, 0.06, at=(0, 0, 0.49))
    box((0.7, 0.34, 0.66), surface("#DDE7B9", 0.06), 0.03, at=(0, 0, 0.41))
    box((0.46, 0.01, 0.36), surface("#FBFAF5", 0.6), 0.003, at=(0, -0.236, 0.46))
    text("檜", 0.17, surface("#3A4030", 0.5), at=(0, -0.243, 0.52))
    text("HINOKI", 0.05, surface("#3A4030", 0.5), at=(0, -0.243, 0.36))
    disc(0.13, 0.07, steel(), 0.01, at=(0, 0, 0.98))
    box((0.36, 0.36, 0.4), surface("#C49A68", 0.55, grain=0.15), 0.03, at=(0, 0, 1.24))


def hair_dryer(color="#E9E3DC"):
    shell = surface(color, 0.35)
    dark = surface("#3B3A3C", 0.5)
    rose = surface("#C99A86", 0.25, metal=0.8)
    lying = dict(turn=(0, 90, 0))
    turned(
        [(0, 0), (0.34, 0, 0.08), (0.36, 0.7, 0.3), (0.25, 1.25, 0.1), (0, 1.25)],
        shell,
        at=(-0.6, 0, 1.5),
        **lying
    )
    turned([(0.18, 0), (0.26, 0), (0.26, 0.12), (0.18, 0.12)], rose, at=(0.62, 0, 1.5), **lying)
    disc(0.2, 0.02, dark, at=(0.64, 0, 1.5), **lying)
    disc(0.26, 0.03, dark, 0.01, at=(-0.62, 0, 1.5), **lying)
    tube([(-0.1, 0, 1.3), (-0.12, 0, 0.8), (-0.2, 0, 0.08)], 0.15, shell)
    box((0.08, 0.05, 0.24), rose, 0.02, at=(-0.1, -0.145, 0.86))
    tube([(-0.2, 0, 0.1), (-0.2, 0, -0.02), (0.2, -0.2, -0.1), (0.9, 0, -0.1)], 0.03, dark)
