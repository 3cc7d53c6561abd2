"""The things in the pictures. Each stands on the ground at the origin and faces the front."""

from math import cos, pi, radians, sin, sqrt

from studio import (
    box,
    disc,
    glass,
    group,
    on_cylinder,
    rounded,
    sheet,
    slab,
    solid,
    stacked,
    surface,
    text,
    tube,
    turned,
)


def steel(rough=0.25):
    return surface("#CDD1D6", rough, metal=1)


def gold():
    return surface("#D9B15E", 0.22, metal=1)


# --- Skin care


def cleansing_oil():
    white = surface("#F7F7F5", 0.3)
    ink = surface("#3B3F45", 0.6)
    turned(
        [(0, 0), (0.5, 0, 0.1), (0.5, 1.5, 0.22), (0.2, 1.66, 0.06), (0.2, 1.74), (0, 1.74)],
        surface("#CF8A1C", 0.12, coat=1),
    )
    sheet(1.0, 0.85, surface("#FBFAF6", 0.6), on_cylinder(0.503), at=(0, 0, 0.78))
    for words, size, height in [("DEEP CLEANSING", 0.09, 1.0), ("OIL", 0.26, 0.79), ("200 ml", 0.08, 0.56)]:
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
        [(0, 0), (0.3, 0, 0.08), (0.56, 0.55, 0.4), (0.46, 1.15, 0.35), (0.2, 1.62, 0.2), (0.19, 1.72), (0, 1.72)],
        red,
    )
    bottle.scale = (1, 0.72, 1)
    disc(0.2, 0.14, gold(), 0.02, at=(0, 0, 1.7))
    disc(0.19, 0.46, surface("#16171A", 0.15, coat=1), 0.04, at=(0, 0, 1.84))


# --- Bags


def backpack(color="#1E2C47", patch="#8A5A33"):
    cloth = surface(color, 0.85, sheen=0.3, grain=0.35)
    dark = surface("#15181D", 0.6)
    leather = surface(patch, 0.5, grain=0.15)
    box((1.15, 0.6, 1.55), cloth, 0.2, taper=0.93, at=(0, 0, 0.78))
    box((0.96, 0.3, 0.72), cloth, 0.12, taper=0.95, at=(0, -0.3, 0.44))
    for side in (-1, 1):
        box((0.16, 0.42, 0.55), cloth, 0.07, at=(side * 0.6, 0, 0.34))
        tube([(side * 0.3, 0.33, 1.4), (side * 0.46, 0.5, 1.0), (side * 0.42, 0.36, 0.2)], 0.09, cloth, flat=0.35)
    tube([(-0.38, -0.462, 0.72), (0, -0.472, 0.75), (0.38, -0.462, 0.72)], 0.014, dark)
    tube([(-0.55, -0.2, 1.02), (-0.42, -0.255, 1.42), (0, -0.27, 1.5), (0.42, -0.255, 1.42), (0.55, -0.2, 1.02)], 0.016, dark)
    box((0.04, 0.03, 0.16), steel(), 0.01, at=(0.3, -0.48, 0.65))
    box((0.3, 0.02, 0.17), leather, 0.01, at=(0, -0.288, 1.2))
    for y in (-0.1, 0.12):
        tube([(-0.2, y, 1.5), (-0.17, y, 1.78), (0, y, 1.84), (0.17, y, 1.78), (0.2, y, 1.5)], 0.045, leather, flat=0.45)


def daypack():
    backpack("#4A4F3C", "#1C1C1C")


def briefcase():
    nylon = surface("#191B1F", 0.55, sheen=0.5, grain=0.3)
    trim = surface("#0E0F11", 0.4)
    box((1.75, 0.42, 1.15), nylon, 0.1, at=(0, 0, 0.58))
    box((1.55, 0.12, 0.68), nylon, 0.05, at=(0, -0.22, 0.42))
    tube([(-0.74, -0.29, 0.73), (0, -0.295, 0.735), (0.74, -0.29, 0.73)], 0.014, steel())
    tube([(-0.82, 0, 1.155), (0, 0, 1.16), (0.82, 0, 1.155)], 0.018, steel())
    box((0.2, 0.02, 0.1), surface("#D8D8D4", 0.5), 0.01, at=(0.5, -0.285, 0.32))
    for y in (-0.16, 0.16):
        tube([(-0.36, y, 0.9), (-0.34, y, 1.3), (-0.16, y, 1.48), (0.16, y, 1.48), (0.34, y, 1.3), (0.36, y, 0.9)], 0.045, trim, flat=0.5)
    for x in (-0.89, 0.89):
        tube([(x, -0.07, 0.98), (x * 1.04, 0, 1.05), (x, 0.07, 0.98), (x, 0, 0.91)], 0.016, steel(), closed=True)


# --- Shoes

# From heel to toe: how far along, half as wide, how high, how deep the opening.
SHOE = [
    (-1.4, 0.18, 0.86, 0),
    (-1.34, 0.3, 0.98, 0.03),
    (-1.2, 0.37, 0.98, 0.55),
    (-0.85, 0.39, 0.84, 0.62),
    (-0.45, 0.38, 0.76, 0.56),
    (-0.12, 0.39, 0.8, 0.42),
    (0.0, 0.4, 0.86, 0.02),
    (0.35, 0.44, 0.68, -0.03),
    (0.75, 0.47, 0.47, -0.03),
    (1.1, 0.44, 0.37, -0.03),
    (1.34, 0.32, 0.3, -0.02),
    (1.45, 0.15, 0.22, 0),
]
STRIPES = [(-0.36, -0.26), (-0.1, 0.0)]


def shoe_at(x):
    for (x0, *from_), (x1, *to) in zip(SHOE, SHOE[1:]):
        if x0 <= x <= x1:
            t = (x - x0) / (x1 - x0)
            return [a + (b - a) * t for a, b in zip(from_, to)]


def sneaker():
    leather = surface("#EADFC8", 0.4)
    navy = surface("#1D2B50", 0.45)
    cream = surface("#F7F2E6", 0.6)
    places = sorted({x for x, *_ in SHOE} | {x for stripe in STRIPES for x in stripe})
    rings = []
    for x in places:
        wide, high, deep = shoe_at(x)
        half = [(0.9, 0), (1, 0.28), (0.94, 0.62), (0.68, 0.96), (0.54, 1)]
        right = [(wide * a, high * b) for a, b in half] + [(wide * 0.44, high - deep * 0.6)]
        whole = right + [(0, high - deep)] + [(-y, z) for y, z in reversed(right)]
        # The stripes lean, the ends stand upright.
        lean = 0.5 * (1 - (x / 1.45) ** 2)
        rings.append([(x - lean * (z - 0.4), y, z) for y, z in whole])
    upper = stacked(rings, leather, subdivide=3, at=(0, 0, 0.11), smooth=180)
    upper.data.materials.append(navy)
    around = len(rings[0])
    striped = [i for i, x in enumerate(places) if any(start <= x < end for start, end in STRIPES)]
    for face in upper.data.polygons:
        floor, part = divmod(face.index - 1, around)
        is_side = part in (0, 1, 2, around - 4, around - 3, around - 2)
        if is_side and (floor in striped or floor < 2):
            face.material_index = 1

    def edge(grow):
        side = [(x, wide + grow) for x, wide, *_ in SHOE]
        return side + [(x, -y) for x, y in reversed(side)]

    outline = rounded(edge(0.03), 0.1, closed=True)
    stacked([[(x, y, z) for x, y in outline] for z in (0, 0.02, 0.13, 0.15)], surface("#BE9460", 0.6), smooth=50)
    for k in range(6):
        x = 0.02 + k * 0.11
        _, high, _ = shoe_at(x + 0.04)
        top = high + 0.12
        tube([(x - 0.03, -0.2, top - 0.05), (x, 0, top + 0.035), (x - 0.03, 0.2, top - 0.05)], 0.024, cream)
    box((0.06, 0.32, 0.34), leather, 0.03, at=(-0.2, 0, 1.02), turn=(0, -30, 0))


def sneakers():
    group(sneaker, at=(0, -0.6, 0), turn=(0, 0, 184))
    group(sneaker, at=(0.5, 0.62, 0), turn=(0, 0, 166))


# --- Writing


def fountain_pen(barrel=None, inside=None):
    """Lies open, its cap beside it."""
    black = barrel or surface("#111214", 0.08, coat=1)
    trim = gold()
    pen = dict(turn=(0, 90, 0))
    turned([(0, 0), (0.07, 0.01, 0.05), (0.105, 0.25, 0.2), (0.115, 1.35), (0, 1.35)], black, at=(-1.35, 0, 0.12), **pen)
    if inside:
        disc(0.06, 1.0, inside, at=(-1.1, 0, 0.12), **pen)
    disc(0.118, 0.035, trim, 0.01, at=(0, 0, 0.12), **pen)
    turned([(0, 0), (0.1, 0), (0.075, 0.3, 0.1), (0.085, 0.36), (0, 0.36)], surface("#111214", 0.1, coat=1), at=(0.03, 0, 0.12), **pen)
    nib = [(0, -0.07), (0.18, -0.085), (0.44, -0.004), (0.44, 0.004), (0.18, 0.085), (0, 0.07)]
    slab(nib, 0.018, trim, 0.03, 0.004, at=(0.38, 0, 0.16), turn=(90, 0, 0))
    tube([(0.5, 0, 0.172), (0.8, 0, 0.172)], 0.003, surface("#5A4520", 0.5))
    cap = dict(at=(-0.62, -0.42, 0.135), turn=(0, 90, -9))
    turned([(0, 0), (0.135, 0), (0.13, 0.8, 0.1), (0.08, 1.06, 0.06), (0, 1.07)], black, **cap)
    for along, width in [(0.02, 0.03), (0.08, 0.07)]:
        disc(0.139, width, trim, 0.008, at=(-0.62 + along, -0.42 - along * 0.16, 0.135), turn=(0, 90, -9))
    tube([(-0.3, -0.47, 0.3), (0.1, -0.535, 0.31), (0.36, -0.577, 0.25)], 0.026, trim, flat=0.6)


def amber_pen():
    fountain_pen(glass("#EBA24E", 0.03), surface("#3A1E0C", 0.3))


# --- Kitchen


def vacuum_mug():
    black = surface("#1B1D20", 0.4)
    turned(
        [(0, 0), (0.34, 0, 0.05), (0.36, 0.16), (0.36, 1.6, 0.05), (0.31, 1.72), (0, 1.72)],
        surface("#182B4D", 0.3, metal=0.5, coat=0.4),
    )
    disc(0.345, 0.05, steel(), 0.01, at=(0, 0, 1.68))
    turned([(0, 0), (0.335, 0), (0.335, 0.3, 0.05), (0.3, 0.36, 0.08), (0, 0.38)], black, at=(0, 0, 1.73))
    box((0.2, 0.1, 0.24), black, 0.03, at=(0, -0.32, 1.86))
    text("480", 0.09, steel(), on_cylinder(0.362), at=(0, 0, 0.42))


def rice_cooker():
    white = surface("#F4F4F2", 0.25, coat=0.5)
    grey = surface("#AEB3B9", 0.35)
    dark = surface("#1F2226", 0.15, coat=0.8)
    outline = rounded([(-0.78, -0.9), (0.78, -0.9), (0.78, 0.9), (-0.78, 0.9)], 0.55, closed=True, steps=12)

    def body(floors, material):
        stacked([[(x * size, y * size, z) for x, y in outline] for size, z in floors], material, smooth=60)

    body([(0.86, 0), (0.93, 0.04), (0.97, 0.2), (1, 0.5), (1, 0.84), (0.985, 0.88)], white)
    body([(0.97, 0.87), (0.97, 0.93)], grey)
    lid = [(sin(a) ** 0.55, 0.93 + 0.4 * (1 - (1 - cos(a)) ** 1) ) for a in [pi / 2 - k * pi / 40 for k in range(20)]]
    body([(0.985, 0.925), *[(0.995 * size, z) for size, z in lid]], white)
    box((0.78, 0.05, 0.42), dark, 0.02, at=(0, -0.885, 0.52))
    box((0.42, 0.052, 0.18), surface("#B9C7B4", 0.3), 0.005, at=(0, -0.89, 0.61))
    text("18:30", 0.14, surface("#1F2226", 0.5), at=(0, -0.918, 0.61))
    for x in (-0.3, -0.1, 0.1, 0.3):
        disc(0.05, 0.02, surface("#E9A23B" if x == 0.3 else "#E4E6E8", 0.4), 0.008, at=(x, -0.905, 0.4), turn=(90, 0, 0))
    box((0.34, 0.16, 0.05), grey, 0.02, at=(0, -0.74, 1.13), turn=(38, 0, 0))
    disc(0.13, 0.04, grey, 0.015, at=(0, 0.35, 1.31), turn=(-6, 0, 0))


def coffee_set():
    """An amber jug with its dripper on top."""
    amber = glass("#EDBE86")
    turned(
        [(0, 0), (0.5, 0, 0.08), (0.53, 0.6, 0.2), (0.36, 1.0, 0.1), (0.38, 1.06), (0.35, 1.06), (0.33, 1.0, 0.1), (0.49, 0.6, 0.2), (0.46, 0.04, 0.08), (0, 0.04)],
        amber,
    )
    turned([(0, 0), (0.44, 0, 0.05), (0.465, 0.4), (0, 0.4)], surface("#2A1208", 0.1), at=(0, 0, 0.055))
    turned([(0.12, 0), (0.46, 0, 0.02), (0.46, 0.05, 0.02), (0.12, 0.05)], amber, at=(0, 0, 1.07))
    turned([(0.14, 0), (0.2, 0), (0.56, 0.62), (0.52, 0.62), (0.14, 0.03)], amber, at=(0, 0, 1.11))
    turned([(0.02, 0.02), (0.5, 0.66), (0.49, 0.66), (0.01, 0.03)], surface("#F4EDE0", 0.9), at=(0, 0, 1.14))
    tube([(0.48, 0, 0.88), (0.78, 0, 0.86), (0.84, 0, 0.55), (0.54, 0, 0.3)], 0.055, amber)


def dripper_stand():
    wood = surface("#A9713C", 0.5, grain=0.1)
    white = surface("#F8F7F4", 0.2, coat=0.6)
    slab([(-0.8, -0.55), (0.8, -0.55), (0.8, 0.55), (-0.8, 0.55)], 0.1, wood, 0.2, 0.03, at=(0, 0, 0.05), turn=(90, 0, 0))
    tube([(0, 0.46, 0.08), (0, 0.46, 1.2)], 0.035, steel())
    turned([(0.31, 0), (0.5, 0), (0.5, 0.09), (0.31, 0.09)], wood, at=(0, 0, 1.15))
    turned([(0.1, 0), (0.2, 0), (0.58, 0.66, 0.03), (0.54, 0.67, 0.02), (0.1, 0.04)], white, at=(0, 0, 1.02))
    tube([(0.44, 0, 1.58), (0.72, 0, 1.56), (0.72, 0, 1.32), (0.4, 0, 1.3)], 0.04, white)
    clear = glass("#F4F8F8")
    turned([(0, 0), (0.34, 0, 0.06), (0.36, 0.62), (0.33, 0.62), (0.31, 0.04, 0.05), (0, 0.04)], clear, at=(0, 0, 0.1))
    turned([(0, 0), (0.295, 0, 0.04), (0.305, 0.3), (0, 0.3)], surface("#2E150A", 0.1), at=(0, 0, 0.15))


def chef_knife():
    """Lies flat."""
    blade = [(0, 0.02), (0, 0.42, 0.01), (1.5, 0.4, 0.5), (2.15, 0.06, 0.02), (2.1, 0.02, 0.2), (1.2, -0.06, 0.5)]
    slab(blade, 0.02, surface("#C4C8CD", 0.28, metal=1), 0.05, 0.006, at=(0, 0, 0.09), turn=(90, 0, 0))
    slab([(0.02, 0.19), (0.02, 0.41), (1.45, 0.39, 0.4), (1.85, 0.22, 0.1), (1.2, 0.16, 0.4)], 0.022, surface("#4E545C", 0.5, metal=0.9, grain=1.0), 0.03, 0.002, at=(0, 0, 0.091), turn=(90, 0, 0))
    turned([(0, 0), (0.05, 0), (0.05, 0.2), (0, 0.2)], steel(), at=(-0.14, -0.25, 0.09), turn=(0, 90, 0))
    # A flat side up.
    handle = dict(around=8, turn=(22.5, 90, 22.5))
    turned([(0, 0), (0.135, 0), (0.125, 1.02), (0, 1.02)], surface("#8B5A34", 0.45, grain=0.15), 0.015, smooth=30, at=(-1.4, -0.25, 0.12), **handle)
    turned([(0, 0), (0.126, 0), (0.12, 0.3), (0, 0.3)], surface("#16161A", 0.3, coat=0.4), 0.015, smooth=30, at=(-0.4, -0.25, 0.12), **handle)


# --- Sound


def headphones(color="#DAD5CB", pad="#4A4744"):
    shell = surface(color, 0.42)
    soft = surface(pad, 0.75, grain=0.15)
    for side in (-1, 1):
        group(ear_cup, shell, soft, at=(side * 0.74, 0, 0.56), turn=(0, side * 7, 90 + side * 90))
        tube([(side * 0.79, 0, 0.95), (side * 0.82, 0, 1.25), (side * 0.74, 0, 1.5)], 0.035, steel())
    arch = [(-0.75, 0, 1.46), (-0.56, 0, 1.86), (0, 0, 2.06), (0.56, 0, 1.86), (0.75, 0, 1.46)]
    tube(arch, 0.1, shell, flat=0.5)
    tube([(x * 0.93, 0, z - 0.08) for x, _, z in arch[1:4]], 0.1, soft, flat=0.6)


def ear_cup(shell, soft):
    parts = [
        turned([(0, 0), (0.38, 0, 0.1), (0.45, 0.16, 0.06), (0.45, 0.22), (0, 0.22)], shell, turn=(0, -90, 0)),
        turned([(0.2, 0.2), (0.44, 0.2, 0.05), (0.44, 0.4, 0.12), (0.2, 0.4, 0.06), (0.2, 0.24)], soft, turn=(0, -90, 0)),
        disc(0.22, 0.03, surface("#1A1A1C", 0.9), at=(-0.24, 0, 0), turn=(0, -90, 0)),
    ]
    for part in parts:
        part.scale = (1.22, 1, 1)


def studio_headphones():
    headphones("#1B1C1F", "#131315")


def microphone():
    dark = surface("#2B2D30", 0.5)
    foam = surface("#1C1D1F", 1, grain=1.2)
    level = dict(turn=(0, 78, 0))
    turned([(0, 0), (0.26, 0, 0.08), (0.28, 1.0), (0, 1.0)], dark, at=(-0.75, 0, 1.35), **level)
    disc(0.295, 0.08, steel(0.35), 0.02, at=(0.2, 0, 1.55), **level)
    turned([(0, 0), (0.32, 0, 0.06), (0.34, 0.55, 0.3), (0.2, 0.72, 0.2), (0, 0.74)], foam, at=(0.28, 0, 1.567), **level)
    tube([(-0.25, -0.34, 1.45), (-0.25, -0.36, 1.1), (-0.25, 0, 0.92), (-0.25, 0.36, 1.1), (-0.25, 0.34, 1.45)], 0.045, dark)
    for y in (-0.36, 0.28):
        disc(0.09, 0.08, dark, 0.02, at=(-0.25, y + 0.08, 1.45), turn=(90, 0, 0))
    tube([(-0.25, 0, 0.92), (-0.25, 0, 0.05)], 0.045, steel(0.4))
    turned([(0, 0), (0.55, 0, 0.03), (0.52, 0.08, 0.03), (0, 0.1)], dark, at=(-0.25, 0, 0))


# --- Cameras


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
            box((width - 0.05, 0.034, 0.08), surface("#3B4E66", 0.05, coat=1), 0.01, at=(x, -0.253, 0.98))
    for x, radius, height in [(0.72, 0.14, 0.12), (-0.72, 0.16, 0.1)]:
        disc(radius, height, top, 0.015, at=(x, 0, 1.09))
    disc(0.06, 0.1, steel(), 0.015, at=(0.46, -0.05, 1.14 if hump else 1.16))
    group(lens_barrel, lens, top, black, at=(0, -0.24, 0.56), turn=(90, 0, 0))
    disc(0.05, 0.04, top, 0.01, at=(0.72, -0.24, 0.62), turn=(90, 0, 0))


def lens_barrel(radius, top, black):
    disc(radius * 1.12, 0.08, top, 0.02)
    disc(radius, 0.18, black, 0.02, at=(0, 0, 0.07))
    disc(radius * 0.96, 0.08, top, 0.015, at=(0, 0, 0.24))
    turned([(radius * 0.6, 0), (radius * 0.93, 0), (radius * 0.93, 0.2), (radius * 0.85, 0.2), (radius * 0.62, 0.08)], black, 0.01, at=(0, 0, 0.3))
    turned([(0, 0.1), (radius * 0.3, 0.09), (radius * 0.63, 0.0), (0, 0)], surface("#18213A", 0.03, coat=1), 0.02, at=(0, 0, 0.33))


def rangefinder():
    film_camera()


def reflex_camera():
    film_camera(hump=True, lens=0.46)


def compact_camera():
    film_camera(metal="#D9DBDE", skin="#26282B", lens=0.36)


# --- Watches


def watch(dial, case=None, bezel=None, strap="#5B3A24", links=False, chronograph=False, numerals=False, size=0.62):
    """Worn by nobody: the band runs back to its clasp, the dial looks at the viewer."""
    metal = case or steel(0.18)
    band = metal if links else surface(strap, 0.55, grain=0.2)
    middle = 1.02
    count = 30 if links else 90
    for k in range(count):
        angle = radians(38 + (360 - 76) * k / (count - 1))
        y, z = 0.74 - 0.78 * cos(angle), middle + 0.92 * sin(angle)
        width = 0.62 - 0.14 * sin(angle / 2) ** 2
        length = 0.155 if links else 0.075
        lean = 90 - k * (360 - 76) / (count - 1) - 38
        if links:
            for x, part in [(-0.36, 0.27), (0, 0.42), (0.36, 0.27)]:
                box((width * part, 0.06, length), band, 0.018, at=(x * width, y, z), turn=(lean - 90, 0, 0))
        else:
            box((width, 0.07, length), band, 0.012, at=(0, y, z), turn=(lean - 90, 0, 0))
    group(watch_head, dial, metal, bezel, chronograph, numerals, size, at=(0, 0.06, middle), turn=(90, 0, 0))


def watch_head(dial, metal, bezel, chronograph, numerals, size):
    """Lies on its back."""
    light = surface("#F6F6F2", 0.3)
    turned([(0, 0), (size * 0.9, 0, 0.03), (size, 0.08, 0.03), (size, 0.16, 0.02), (size * 0.9, 0.2, 0.01), (size * 0.86, 0.2), (size * 0.86, 0.16), (0, 0.16)], metal)
    if bezel:
        turned([(size * 0.78, 0.18), (size * 0.97, 0.18), (size * 0.95, 0.24), (size * 0.78, 0.22)], surface(bezel, 0.2, coat=0.8), 0.01)
    disc(size * 0.86, 0.005, surface(dial, 0.25, metal=0.3, coat=0.5), 0, at=(0, 0, 0.165))
    face = size * (0.74 if bezel else 0.8)
    for hour in range(12):
        turn = radians(hour * 30)
        long = 0.1 if hour % 3 == 0 else 0.07
        box((0.022, long, 0.012), light if bezel else metal, 0.003, at=(sin(turn) * (face - long / 2), cos(turn) * (face - long / 2), 0.178), turn=(0, 0, -hour * 30))
    if chronograph:
        for x, y in [(-0.24, 0), (0.24, 0), (0, -0.24)]:
            turned([(0.09, 0), (0.115, 0), (0.115, 0.01), (0.09, 0.01)], metal, 0.001, at=(x, y, 0.17))
            box((0.008, 0.09, 0.006), light, 0, at=(x, y + 0.035, 0.178))
        for y in (-0.28, 0.28):
            disc(0.05, 0.1, metal, 0.01, at=(size * 0.93, y, 0.1), turn=(0, 90, 0))
    else:
        box((0.1, 0.07, 0.008), light, 0.004, at=(face * 0.68, 0, 0.172))
    hand = light if bezel or chronograph else metal
    for length, width, turn in [(0.3, 0.035, -52), (0.44, 0.026, 60)]:
        angle = radians(turn)
        box((width, length, 0.01), hand, 0.003, at=(-sin(angle) * length * 0.42, cos(angle) * length * 0.42, 0.19), turn=(0, 0, turn))
    box((0.008, 0.55, 0.006), surface("#C23A2B", 0.4), 0, at=(0.09, -0.14, 0.198), turn=(0, 0, 212))
    disc(0.028, 0.02, metal, 0.005, at=(0, 0, 0.19))
    disc(0.065, 0.12, metal, 0.015, at=(size * 0.96, 0, 0.1), turn=(0, 90, 0))


def diver_watch():
    watch("#14213A", bezel="#0F1B33", links=True)


def vintage_watch():
    watch("#E9DFC6", strap="#4A2E1D", size=0.58)


def chronograph():
    watch("#16181C", links=True, chronograph=True, bezel="#25282D")


def dress_watch():
    watch("#E8E9EA", links=True, size=0.56)


def digital_watch():
    resin = surface("#1A1B1E", 0.5)
    count = 90
    for k in range(count):
        angle = radians(34 + 292 * k / (count - 1))
        box((0.62 - 0.16 * sin(angle / 2) ** 2, 0.08, 0.08), resin, 0.02, at=(0, 0.74 - 0.78 * cos(angle), 1.02 + 0.92 * sin(angle)), turn=(-34 - 292 * k / (count - 1), 0, 0))
    case = [(-0.6, -0.42), (-0.42, -0.62), (0.42, -0.62), (0.6, -0.42), (0.6, 0.42), (0.42, 0.62), (-0.42, 0.62), (-0.6, 0.42)]
    at = dict(at=(0, -0.06, 1.02))
    slab(case, 0.28, resin, 0.06, 0.05, **at)
    slab([(x * 0.86, z * 0.84) for x, z in case], 0.34, surface("#25272B", 0.35), 0.05, 0.03, **at)
    box((0.78, 0.02, 0.62), surface("#0E0F11", 0.1, coat=1), 0.01, at=(0, -0.235, 1.02))
    box((0.62, 0.02, 0.34), surface("#AEB8A4", 0.25), 0.006, at=(0, -0.24, 0.98))
    ink = surface("#1C211B", 0.5)
    text("10:58", 0.21, ink, at=(0, -0.253, 0.94))
    text("SU  6-30", 0.08, ink, at=(0, -0.253, 1.1))
    text("SOLAR", 0.055, surface("#D9B15E", 0.4), at=(0, -0.248, 1.26))
    for side in (-1, 1):
        for z in (0.78, 1.26):
            disc(0.05, 0.07, steel(0.4), 0.01, at=(side * 0.6, 0, z), turn=(0, side * 90, 0))


# --- Toys and games


def virtual_pet():
    shell = surface("#F4F1EA", 0.2, coat=0.7)
    blue = surface("#3F8FC9", 0.25, coat=0.5)
    egg = [(sin(a) * (0.74 + 0.1 * cos(a)), 0.9 - cos(a) * 0.9) for a in [pi * k / 30 for k in range(31)]]
    body = turned(egg, shell, 0)
    body.scale = (1, 0.42, 1)
    slab([(-0.4, 0.56), (0.4, 0.56), (0.44, 1.26), (-0.44, 1.26)], 0.64, blue, 0.1, 0.03)
    box((0.6, 0.02, 0.5), surface("#C9D3BE", 0.3), 0.01, at=(0, -0.322, 0.91))
    ink = surface("#2A302A", 0.6)
    creature = ["..####..", ".######.", "##.##.##", "########", "###..###", ".######.", "..#..#.."]
    for row, line in enumerate(creature):
        for column, mark in enumerate(line):
            if mark == "#":
                box((0.036, 0.008, 0.036), ink, 0, at=((column - 3.5) * 0.038, -0.334, 1.02 - row * 0.038))
    for x, z in [(-0.25, 0.38), (0, 0.32), (0.25, 0.38)]:
        disc(0.075, 0.06, surface("#F2B33D", 0.3, coat=0.5), 0.02, at=(x, -0.27, z), turn=(80, 0, 0))
    tube([(0, 0, 1.78), (0.06, 0, 1.86), (0, 0, 1.94), (-0.06, 0, 1.86)], 0.016, steel(), closed=True)
    for k in range(34):
        t = k / 33
        angle = pi * 1.75 * t
        turned([(0, 0), (0.032, 0.032, 0.03), (0, 0.064)], steel(), 0.03, around=16, at=(0.05 + 0.42 * (1 - cos(angle)), 0.1 + 0.2 * t, 1.94 + 0.34 * sin(angle) - 0.25 * t))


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
    side = [(-1.45, 0.24), (1.42, 0.22), (1.5, 0.46), (1.4, 0.62), (0.62, 0.76), (-1.0, 0.8), (-1.46, 0.76)]
    slab(side, 1.2, paint, 0.12, 0.1)
    glassy = [(-1.02, 0.74), (0.66, 0.72), (0.22, 1.08), (-0.7, 1.1)]
    slab(glassy, 0.98, dark, 0.06, 0.07)
    slab([(-0.72, 1.06), (0.24, 1.05), (0.2, 1.12), (-0.68, 1.14)], 0.96, paint, 0.03, 0.03)
    for y in (-0.48, 0.48):
        for points in ([(0.66, y * 1.04, 0.72), (0.22, y * 0.98, 1.08)], [(-0.2, y * 1.06, 0.74), (-0.2, y * 0.98, 1.09)], [(-1.02, y * 1.04, 0.76), (-0.7, y * 0.98, 1.09)]):
            tube(points, 0.035, paint)
    slab([(-1.52, 1.1), (-1.16, 1.06), (-1.16, 1.1), (-1.52, 1.15)], 1.16, paint, 0.01, 0.01)
    for y in (-0.4, 0.4):
        box((0.2, 0.04, 0.34), paint, 0.01, at=(-1.32, y, 0.92))
    box((0.34, 0.42, 0.08), dark, 0.03, at=(0.86, 0, 0.72), turn=(0, 10, 0))
    for y in (-0.604, 0.604):
        slab([(-1.3, 0.42), (1.1, 0.42), (1.0, 0.5), (-1.36, 0.56)], 0.01, yellow, 0.01, 0.002, at=(0, y, 0))
        disc(0.2, 0.01, surface("#F8F8F6", 0.4), 0.002, at=(-0.15, y + (0.01 if y > 0 else 0), 0.56), turn=(90, 0, 0))
    text("7", 0.3, surface("#14161A", 0.4), at=(-0.15, -0.62, 0.56))
    for y in (-0.42, 0.42):
        box((0.06, 0.28, 0.13), surface("#F4F6F8", 0.1, coat=1), 0.02, at=(1.43, y, 0.54))
        disc(0.085, 0.05, surface("#F6E7A8", 0.1, coat=1), 0.02, at=(1.45, y * 0.5, 0.4), turn=(0, 90, 0))
    for x in (-0.92, 0.92):
        for y in (-1, 1):
            group(wheel, at=(x, y * 0.46, 0.27), turn=(y * 90 + 180, 0, 0))


def wheel():
    turned([(0.15, 0), (0.27, 0, 0.04), (0.27, 0.2, 0.04), (0.17, 0.2)], surface("#1A1B1D", 0.8))
    rim = gold()
    turned([(0.155, 0.02), (0.175, 0.19), (0.15, 0.2), (0.14, 0.1), (0, 0.1)], rim, 0.01)
    for k in range(5):
        angle = 2 * pi * k / 5
        box((0.045, 0.15, 0.03), rim, 0.01, at=(-sin(angle) * 0.08, cos(angle) * 0.08, 0.16), turn=(0, 0, k * 72))
    disc(0.04, 0.06, rim, 0.01, at=(0, 0, 0.12))
