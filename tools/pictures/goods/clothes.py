"""Clothes, folded as a shop shows them, and what one wears with them."""

from math import cos, pi, sin

from studio import (
    ball,
    box,
    disc,
    gold,
    group,
    slab,
    stacked,
    steel,
    surface,
    text,
    tube,
    turned,
)


def cloth(color, grain=0.35):
    return surface(color, 0.92, sheen=0.35, grain=grain)


def creased(color):
    """Cloth that lies in soft waves."""
    fabric = cloth(color)
    nodes = fabric.node_tree.nodes
    nodes["Noise Texture"].inputs["Scale"].default_value = 2.2
    nodes["Bump"].inputs["Distance"].default_value = 0.35
    return fabric


def folded(colors, width=1.5, depth=1.05, thick=0.2):
    """A pile of folded cloth, its folds to the front."""
    for k, color in enumerate(colors):
        fabric = cloth(color)
        z = k * thick * 1.04
        for layer in range(2):
            height = thick / 2
            outline = [(-depth / 2, 0), (depth / 2, 0), (depth / 2, height), (-depth / 2, height)]
            slab(
                outline,
                width - 0.03 * layer,
                fabric,
                height / 2,
                0.02,
                at=(0, 0, z + layer * height),
                turn=(0, 0, 90),
            )


def towels(colors=("#6F8FA6", "#F2EFE8", "#D9A98F")):
    folded(colors, thick=0.3)


def hijabs(colors=("#4C5B4E", "#C9A79C", "#E5DCCB")):
    folded(colors, 1.3, 0.95, 0.16)
    box((0.2, 0.01, 0.12), surface("#FBF9F4", 0.6), 0.003, at=(0.4, -0.49, 0.24))


SHIRT = [
    (-0.52, 0, 0.05),
    (0.52, 0, 0.05),
    (0.54, 1.1, 0.05),
    (0.92, 0.8, 0.05),
    (1.12, 1.1, 0.05),
    (0.62, 1.62, 0.12),
    (0.24, 1.7, 0.03),
    (0, 1.58, 0.2),
    (-0.24, 1.7, 0.03),
    (-0.62, 1.62, 0.12),
    (-1.12, 1.1, 0.05),
    (-0.92, 0.8, 0.05),
    (-0.54, 1.1, 0.05),
]


def t_shirt(color="#A9CDB8"):
    """Lies flat."""
    group(spread_shirt, color, turn=(-90, 0, 0))


def spread_shirt(color):
    fabric = creased(color)
    slab(SHIRT, 0.1, fabric, 0.05, 0.04)
    inside = [(-0.21, 1.68, 0.05), (0, 1.6, 0.2), (0.21, 1.68, 0.05), (0, 1.72, 0.2)]
    slab(inside, 0.104, surface("#4A5550", 0.95), 0.05, 0.002)
    tube(
        [
            (-0.25, -0.045, 1.69),
            (-0.13, -0.05, 1.61),
            (0, -0.052, 1.585),
            (0.13, -0.05, 1.61),
            (0.25, -0.045, 1.69),
        ],
        0.034,
        fabric,
    )
    slab(
        [(0.1, 1.0, 0.01), (0.4, 1.0, 0.01), (0.4, 1.26, 0.01), (0.1, 1.26, 0.01)],
        0.115,
        fabric,
        0.02,
        0.006,
    )
    for side in (-1, 1):
        tube(
            [(side * 0.56, -0.048, 1.02), (side * 0.6, -0.05, 1.3), (side * 0.66, -0.046, 1.58)],
            0.006,
            fabric,
        )
        tube([(side * 0.9, -0.05, 0.87), (side * 1.06, -0.05, 1.12)], 0.005, fabric)
    tube([(-0.5, -0.05, 0.06), (0.5, -0.05, 0.06)], 0.005, fabric)


def scarf(color="#8E3B3F"):
    """Folded over, its fringe to the front."""
    folded([color, color], 1.0, 1.3, 0.17)
    fabric = cloth(color, 0.6)
    box((0.62, 0.05, 0.5), fabric, 0.02, at=(0, -0.68, 0.2), turn=(-8, 0, 0))
    for k in range(16):
        x = -0.3 + k * 0.04
        tube([(x, -0.7, 0.02), (x * 1.03, -0.82, -0.03), (x * 1.05, -1.0, -0.03)], 0.014, fabric)


def cap(color="#2C3B4F"):
    fabric = cloth(color)
    dome = [(0.72 * cos(a), 0.68 * sin(a)) for a in [pi / 2 * k / 16 for k in range(17)]]
    turned([(0.69, 0), (0.72, 0), *dome[1:], (0, 0.68)], fabric, 0, at=(0, 0, 0.06))
    disc(0.06, 0.03, fabric, 0.01, at=(0, 0, 0.73))
    for k in range(6):
        seam = [
            (0.724 * cos(a), 0, 0.06 + 0.684 * sin(a)) for a in [pi / 2 * t / 6 for t in range(7)]
        ]
        tube(seam, 0.008, fabric, turn=(0, 0, 60 * k + 30))
    rings = []
    for lift in (0.0, 0.035):
        edge = [
            (0.7 * sin(a), -0.7 * cos(a), 0.09) for a in [-1.25 + 2.5 * k / 24 for k in range(25)]
        ]
        rim = [
            (0.74 * sin(a), -0.62 - 0.66 * cos(a) ** 0.7, 0.1 - 0.16 * sin(a) ** 2)
            for a in [1.25 - 2.5 * k / 24 for k in range(25)]
        ]
        rings.append([(x, y, z + lift) for x, y, z in edge + rim])
    stacked(rings, fabric, smooth=60)
    box((0.3, 0.02, 0.13), surface("#E9E2D2", 0.7), 0.01, at=(0, -0.675, 0.33), turn=(-20, 0, 0))


def sunglasses():
    frame = surface("#6B4226", 0.15, coat=1)
    lens = surface("#1C2A24", 0.05, coat=1)
    for side in (-1, 1):
        shape = [(-0.36, -0.24, 0.2), (0.32, -0.26, 0.2), (0.4, 0.24, 0.14), (-0.38, 0.24, 0.14)]
        shape = [(side * x, z, r) for x, z, r in shape][::side]
        slab(shape, 0.07, frame, 0.1, 0.02, at=(side * 0.5, 0, 0.34))
        slab(
            [(x * 0.84, z * 0.8, r * 0.9) for x, z, r in shape],
            0.08,
            lens,
            0.1,
            0.01,
            at=(side * 0.5, 0, 0.34),
        )
        tube(
            [
                (side * 0.9, 0.02, 0.5),
                (side * 0.9, 0.7, 0.48),
                (side * 0.86, 1.15, 0.4),
                (side * 0.82, 1.4, 0.14),
            ],
            0.035,
            frame,
            flat=0.6,
        )
        box((0.05, 0.02, 0.03), gold(), 0.005, at=(side * 0.84, -0.036, 0.51))
    tube([(-0.16, 0, 0.42), (0, 0, 0.46), (0.16, 0, 0.42)], 0.035, frame)


def umbrella(color="#2E3E57"):
    """Folded and closed, leaning on nothing."""
    fabric = cloth(color, 0.2)
    group(folded_umbrella, fabric, at=(0, 0, 0.16), turn=(0, 90, -24))


def folded_umbrella(fabric):
    wood = surface("#B07C4B", 0.4, coat=0.4)
    star = [0.155 + 0.022 * cos(8 * a) for a in [2 * pi * k / 96 for k in range(96)]]
    rings = []
    for step in range(25):
        t = step / 24
        size = (0.82 + 0.25 * t) * min(1, 0.4 + 6 * t)
        ring = [
            (r * size * cos(2 * pi * k / 96 + t), r * size * sin(2 * pi * k / 96 + t), 1.7 * t)
            for k, r in enumerate(star)
        ]
        rings.append(ring)
    stacked(rings, fabric, smooth=60, at=(0, 0, 0.3))
    disc(0.185, 0.08, fabric, 0.02, at=(0, 0, 1.2))
    disc(0.07, 0.1, steel(), 0.01, at=(0, 0, 2.0))
    turned([(0, 0), (0.1, 0, 0.03), (0.115, 0.2), (0.09, 0.34), (0, 0.34)], wood, at=(0, 0, 0))
    disc(0.09, 0.06, steel(), 0.01, at=(0, 0, 2.08))


def pearls():
    """A string of them on a velvet cushion."""
    box((1.7, 1.7, 0.34), surface("#2D3A4E", 0.95, sheen=0.8), 0.16, at=(0, 0, 0.17))
    pearl = surface("#F6EEE6", 0.12, coat=1, sheen=0.3)
    count = 44
    for k in range(count):
        a = 2 * pi * k / count
        size = 0.052 + 0.014 * cos(a)
        ball(size, pearl, at=(0.6 * sin(a), -0.64 * cos(a) * (1 - 0.12 * cos(a)), 0.345 + size))
    disc(0.05, 0.05, gold(), 0.02, at=(0, 0.7, 0.35))


def wallet(color="#7A4A2B"):
    """Stands open like a book, cards in it."""
    leather = surface(color, 0.5, grain=0.2)
    group(wallet_side, leather, ["#D9CDB8", "#51708C"], at=(0, 0.3, 0), turn=(0, 0, 26))
    group(wallet_side, leather, ["#8FA58C"], at=(0, 0.3, 0), turn=(0, 0, 154))


def wallet_side(leather, cards):
    """Runs from its spine to the right, the inside to the front."""
    inward = 1 if len(cards) == 1 else -1
    slab([(0, 0, 0.01), (1.05, 0), (1.05, 0.9), (0, 0.9, 0.01)], 0.07, leather, 0.08, 0.02)
    for k, color in enumerate([*cards, None]):
        y = inward * (0.06 + 0.025 * (k + 1))
        if color:
            card = surface(color, 0.35)
            slab(
                [(0.14, 0.2), (0.94, 0.2), (0.94, 0.82 - k * 0.13), (0.14, 0.82 - k * 0.13)],
                0.02,
                card,
                0.05,
                0.005,
                at=(0, y - inward * 0.012, 0),
            )
        top = 0.66 - k * 0.13
        slab(
            [(0.06, 0.03), (1.01, 0.03), (1.01, top), (0.06, top)],
            0.02,
            leather,
            0.04,
            0.008,
            at=(0, y, 0),
        )


def tote(color="#EFE7D6", ink="#2E3F5C"):
    canvas = cloth(color, 0.6)
    box((1.4, 0.36, 1.35), canvas, 0.06, taper=1.04, at=(0, 0, 0.68))
    box((1.36, 0.28, 0.02), surface("#7B7364", 0.9), 0.005, at=(0, 0, 1.355))
    for y in (-0.17, 0.17):
        tube(
            [
                (-0.34, y, 0.95),
                (-0.34, y, 1.4),
                (-0.2, y, 1.92),
                (0.2, y, 1.92),
                (0.34, y, 1.4),
                (0.34, y, 0.95),
            ],
            0.06,
            canvas,
            flat=0.25,
        )
    disc(0.27, 0.01, surface(ink, 0.8), 0.002, at=(0, -0.186, 0.66), turn=(90, 0, 0))
    text("東京", 0.22, surface(color, 0.8), at=(0, -0.2, 0.65))


def handbag(color="#C08A5C", trim="#5B3524"):
    leather = surface(color, 0.45, grain=0.2)
    dark = surface(trim, 0.42, grain=0.2)
    side = [(-0.82, 0, 0.08), (0.82, 0, 0.08), (0.7, 1.05, 0.14), (-0.7, 1.05, 0.14)]
    slab(side, 0.5, leather, 0.1, 0.09)
    slab(
        [(-0.825, 0, 0.08), (0.825, 0, 0.08), (0.78, 0.42, 0.01), (-0.78, 0.42, 0.01)],
        0.53,
        dark,
        0.08,
        0.08,
    )
    tube([(-0.6, 0, 1.04), (0, 0, 1.05), (0.6, 0, 1.04)], 0.02, gold())
    for y in (-0.2, 0.2):
        tube(
            [
                (-0.36, y, 0.88),
                (-0.35, y, 1.2),
                (-0.2, y, 1.56),
                (0.2, y, 1.56),
                (0.35, y, 1.2),
                (0.36, y, 0.88),
            ],
            0.04,
            dark,
        )
        for x in (-0.36, 0.36):
            disc(
                0.04,
                0.02,
                gold(),
                0.01,
                at=(x, y + (0.03 if y > 0 else -0.04), 0.9),
                turn=(90, 0, 0),
            )
    box((0.16, 0.03, 0.2), gold(), 0.02, at=(0, -0.27, 0.46))


def suitcase(color="#90A48C"):
    shell = surface(color, 0.4)
    dark = surface("#2A2C2F", 0.5)
    box((1.15, 0.66, 1.7), shell, 0.14, at=(0, 0, 1.0))
    for k in range(7):
        box((0.05, 0.7, 1.3), shell, 0.022, at=(-0.42 + k * 0.14, 0, 1.0))
    slab([(-0.58, 0.145), (0.58, 0.145), (0.58, 1.855), (-0.58, 1.855)], 0.03, dark, 0.22, 0.01)
    for x in (-0.42, 0.42):
        for y in (-0.22, 0.22):
            disc(0.09, 0.07, dark, 0.02, at=(x - 0.035, y, 0.09), turn=(0, 90, 0))
            box((0.12, 0.12, 0.06), dark, 0.02, at=(x, y, 0.17))
    for x in (-0.28, 0.28):
        tube([(x, 0.2, 1.8), (x, 0.2, 2.5)], 0.025, steel())
    box((0.66, 0.09, 0.08), dark, 0.03, at=(0, 0.2, 2.52))
    tube([(-0.16, 0, 1.85), (-0.13, 0, 1.94), (0.13, 0, 1.94), (0.16, 0, 1.85)], 0.025, dark)
