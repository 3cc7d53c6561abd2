"""Oil, essence, sunscreen, serum."""

from math import cos, pi, sin, sqrt

from studio import box, disc, gold, group, on_cylinder, sheet, stacked, surface, text, tube, turned


def cleansing_oil():
    white = surface("#F7F7F5", 0.3)
    ink = surface("#3B3F45", 0.6)
    turned(
        [(0, 0), (0.5, 0, 0.1), (0.5, 1.5, 0.22), (0.2, 1.66, 0.06), (0.2, 1.74), (0, 1.74)],
        surface("#CF8A1C", 0.12, coat=1),
    )
    sheet(1.0, 0.85, surface("#FBFAF6", 0.6), on_cylinder(0.503), at=(0, 0, 0.78))
    for words, size, height in [
        ("DEEP CLEANSING", 0.09, 1.0),
        ("OIL", 0.26, 0.79),
        ("200 ml", 0.08, 0.56),
    ]:
        text(words, size, ink, on_cylinder(0.505), at=(0, 0, height))
    disc(0.25, 0.2, white, 0.03, at=(0, 0, 1.72))
    disc(0.08, 0.2, white, at=(0, 0, 1.9))
    turned([(0, 0), (0.2, 0), (0.2, 0.1, 0.05), (0, 0.13)], white, at=(0, 0, 2.06))
    tube([(0, 0, 2.12), (0.3, -0.06, 2.13), (0.45, -0.09, 2.06)], 0.05, white)


def squeeze_tube(color, cap, ink, words, height=1.7, width=0.42):
    """Stands on its cap and grows flat towards its seam."""

    def half_widths(z):
        t = max(0, min(1, z / height))
        return width * (0.86 + 0.24 * t), width * 0.86 * (1 - t**1.6) + 0.015

    def wrap(x, z, lift):
        wide, deep = half_widths(z - 0.3)
        return (x, -deep * sqrt(max(0, 1 - (x / wide) ** 2)) - 0.004 - lift, z)

    rings = []
    for step in range(41):
        z = height * step / 40
        wide, deep = half_widths(z)
        ring = [2 * pi * k / 96 for k in range(96)]
        rings.append([(wide * cos(a), deep * sin(a), z + 0.3) for a in ring])
    stacked(rings, surface(color, 0.3, coat=0.3), smooth=70)
    box((width * 2.2, 0.035, 0.16), surface(color, 0.35), 0.01, at=(0, 0, height + 0.34))
    disc(width * 0.84, 0.3, surface(cap, 0.3), 0.03)
    for line, size, z in words:
        text(line, size, surface(ink, 0.5), lambda x, y, lift, z=z: wrap(x, y + z, lift))


def essence():
    squeeze_tube(
        "#F6C81E",
        "#F8F8F6",
        "#1F5C3A",
        [("C", 0.55, 1.3), ("VITAMIN ESSENCE", 0.058, 0.92), ("20 ml", 0.07, 0.72)],
        width=0.36,
    )
    group(carton, at=(0.95, 0.35, 0), turn=(0, 0, 14))


def carton():
    box((0.6, 0.5, 1.75), surface("#FAFAF7", 0.5), 0.012, at=(0, 0, 0.875))
    box((0.604, 0.504, 0.5), surface("#F6C81E", 0.5), 0.012, at=(0, 0, 0.3))
    green = surface("#1F5C3A", 0.5)
    text("C", 0.4, green, at=(0, -0.252, 1.25))
    text("VITAMIN ESSENCE", 0.055, green, at=(0, -0.252, 0.95))


def sunscreen():
    squeeze_tube(
        "#EAF4FB",
        "#2B7FC4",
        "#1B5E9C",
        [("UV", 0.42, 1.35), ("WATERY ESSENCE", 0.07, 1.06), ("SPF50+", 0.11, 0.82)],
    )


def serum():
    red = surface("#B5121F", 0.08, coat=1)
    bottle = turned(
        [
            (0, 0),
            (0.3, 0, 0.08),
            (0.56, 0.55, 0.4),
            (0.46, 1.15, 0.35),
            (0.2, 1.62, 0.2),
            (0.19, 1.72),
            (0, 1.72),
        ],
        red,
    )
    bottle.scale = (1, 0.72, 1)
    disc(0.2, 0.14, gold(), 0.02, at=(0, 0, 1.7))
    disc(0.19, 0.46, surface("#16171A", 0.15, coat=1), 0.04, at=(0, 0, 1.84))
