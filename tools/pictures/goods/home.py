"""For the table, the stove and the living room."""

from math import cos, pi, radians, sin

from studio import (
    ball,
    box,
    disc,
    group,
    rgb,
    rounded,
    stacked,
    steel,
    surface,
    tube,
    turned,
)


def iron_teapot():
    """Cast with rows of small knobs."""
    iron = surface("#26272A", 0.55, metal=0.4, grain=0.5)
    body = [
        (0, 0),
        (0.42, 0, 0.05),
        (0.78, 0.4, 0.36),
        (0.62, 0.84, 0.2),
        (0.34, 0.92, 0.02),
        (0, 0.92),
    ]
    turned(body, iron)
    curve = rounded(body, 0.03)
    for row in range(6):
        z = 0.3 + row * 0.08
        (r0, z0), (r1, z1) = next((a, b) for a, b in zip(curve, curve[1:]) if a[1] <= z < b[1])
        wide = r0 + (r1 - r0) * (z - z0) / (z1 - z0)
        for k in range(40):
            a = 2 * pi * (k + row % 2 / 2) / 40
            ball(0.022, iron, at=(wide * cos(a), wide * sin(a), z))
    turned(
        [(0, 0), (0.34, 0, 0.02), (0.3, 0.07, 0.05), (0.05, 0.12, 0.02), (0, 0.12)],
        iron,
        at=(0, 0, 0.9),
    )
    ball(0.07, iron, at=(0, 0, 1.08))
    tube([(0.62, 0, 0.42), (0.9, 0, 0.6), (1.02, 0, 0.86)], 0.1, iron)
    for side in (-1, 1):
        disc(0.06, 0.14, iron, at=(side * 0.5, 0, 0.8))
    tube(
        [(-0.5, 0, 0.9), (-0.56, 0, 1.3), (0, 0, 1.72), (0.56, 0, 1.3), (0.5, 0, 0.9)], 0.035, iron
    )


def bento_box():
    """Two tiers in lacquer, the lid leaning on them."""
    black, red = surface("#1B1718", 0.12, coat=1), surface("#A82A26", 0.12, coat=1)
    outline = rounded([(-0.95, -0.55), (0.95, -0.55), (0.95, 0.55), (-0.95, 0.55)], 0.2, True, 10)

    def tray(z, height):
        stacked(
            [[(x, y, h) for x, y in outline] for h in (z, z + height)],
            black,
            bevel=0.015,
            smooth=50,
        )
        stacked(
            [
                [(x * s, y * (s - 0.03), z + height + h) for x, y in outline]
                for s, h in ((0.95, 0), (0.95, 0.004))
            ],
            red,
            smooth=50,
        )

    tray(0, 0.42)
    tray(0.43, 0.42)
    box((0.03, 0.98, 0.02), black, 0.005, at=(0.25, 0, 0.86))
    for k in range(5):
        ball(
            0.16,
            surface("#F8F5EC", 0.7, grain=0.6),
            (1, 0.8, 0.55),
            at=(-0.68 + (k % 3) * 0.3, -0.22 + (k // 3) * 0.42, 0.88),
        )
    disc(0.06, 0.05, surface("#C2403A", 0.3), 0.02, at=(-0.38, -0.22, 0.95))
    for x, y, color in [
        (0.45, 0.22, "#E9B740"),
        (0.72, 0.22, "#E9B740"),
        (0.46, -0.2, "#6F9B55"),
        (0.74, -0.18, "#E07B45"),
    ]:
        box((0.22, 0.3, 0.16), surface(color, 0.5, grain=0.3), 0.06, at=(x, y, 0.9))
    group(lacquer_lid, black, outline, at=(0, 0.62, 0.03), turn=(70, 0, 0))


def lacquer_lid(black, outline):
    stacked(
        [[(x * 1.01, y * 1.01 + 0.55, z) for x, y in outline] for z in (0, 0.09)],
        black,
        bevel=0.02,
        smooth=50,
    )


def kettle(color="#23262A"):
    """A long thin spout for coffee."""
    coat = surface(color, 0.45)
    wood = surface("#B5814F", 0.45, grain=0.1)
    disc(0.66, 0.1, coat, 0.03)
    turned(
        [(0, 0), (0.58, 0, 0.06), (0.42, 0.92, 0.1), (0.36, 0.97, 0.02), (0, 0.97)],
        coat,
        at=(0, 0, 0.12),
    )
    turned([(0, 0), (0.36, 0, 0.02), (0.3, 0.07, 0.04), (0, 0.09)], coat, at=(0, 0, 1.08))
    disc(0.05, 0.06, steel(), at=(0, 0, 1.16))
    ball(0.09, wood, (1, 1, 0.8), at=(0, 0, 1.27))
    tube(
        [(0.5, 0, 0.34), (0.82, 0, 0.36), (0.84, 0, 0.86), (1.02, 0, 1.14), (1.2, 0, 1.1)],
        0.05,
        coat,
    )
    tube([(-0.4, 0, 1.0), (-0.72, 0, 1.06), (-0.84, 0, 0.92)], 0.035, coat)
    tube([(-0.83, 0, 0.95), (-0.86, 0, 0.66), (-0.8, 0, 0.36)], 0.07, wood)


def humidifier():
    white = surface("#F6F5F1", 0.35)
    drop = [
        (0.66 * sin(a) ** 0.9 * (1 - 0.1 * (1 - cos(a))), 0.8 - 0.8 * cos(a) + 0.5 * (a / pi) ** 4)
        for a in [pi * k / 40 for k in range(41)]
    ]
    turned([(r, z) for r, z in drop if z > 0.08 and r > 0.09], white, 0, at=(0, 0, -0.06))
    disc(0.42, 0.06, surface("#B98A5B", 0.5, grain=0.1), 0.02)
    disc(0.1, 0.03, surface("#30343A", 0.4), 0.01, at=(0, 0, 1.9))
    disc(0.06, 0.02, surface("#F2C879", 0.3), 0.01, at=(0, -0.625, 0.5), turn=(84, 0, 0))


def clay_pot():
    """For the stove, with its lid on."""
    glaze = surface("#7C4F33", 0.3, coat=0.4, grain=0.15)
    clay = surface("#D8C3A4", 0.8, grain=0.4)
    turned([(0, 0), (0.5, 0, 0.06), (0.95, 0.46, 0.3), (0.98, 0.56, 0.03), (0, 0.56)], clay)
    turned(
        [(0, 0), (0.93, 0, 0.03), (0.86, 0.16, 0.2), (0.3, 0.4, 0.2), (0, 0.42)],
        glaze,
        at=(0, 0, 0.57),
    )
    disc(0.99, 0.05, glaze, 0.02, at=(0, 0, 0.53))
    turned(
        [(0, 0), (0.16, 0, 0.03), (0.24, 0.16, 0.04), (0.18, 0.19), (0, 0.15)],
        glaze,
        at=(0, 0, 0.95),
    )
    for side in (-1, 1):
        tube(
            [
                (side * 0.88, -0.2, 0.46),
                (side * 1.13, -0.14, 0.5),
                (side * 1.13, 0.14, 0.5),
                (side * 0.88, 0.2, 0.46),
            ],
            0.06,
            glaze,
        )


def noodle_bowls():
    """A pair, chopsticks across the front one."""
    for color, line, at in [
        ("#2F4E6E", "#F2EEE4", (0.75, 0.75, 0)),
        ("#F2EEE4", "#2F4E6E", (-0.3, -0.1, 0)),
    ]:
        group(bowl, color, line, at=at)
    for k, y in enumerate((-0.2, -0.08)):
        tube(
            [(-1.3, y - 0.1, 0.83), (0.8, y + 0.06 + 0.03 * k, 0.83)],
            0.026,
            surface("#6E2B22", 0.2, coat=0.6),
        )


def bowl(color, line):
    glaze = surface(color, 0.18, coat=0.7)
    turned(
        [
            (0, 0),
            (0.3, 0, 0.02),
            (0.3, 0.1, 0.02),
            (0.62, 0.3, 0.3),
            (0.8, 0.8, 0.02),
            (0.75, 0.8, 0.02),
            (0.57, 0.34, 0.3),
            (0, 0.2),
        ],
        glaze,
    )
    for z, wide in ((0.72, 0.789), (0.64, 0.766)):
        ring = [(wide - 0.02, 0), (wide, 0), (wide + 0.006, 0.025), (wide - 0.02, 0.025)]
        turned(ring, surface(line, 0.2, coat=0.6), 0.004, at=(0, 0, z))


def glowing(color, strength):
    material = surface(color, 0.9)
    look = material.node_tree.nodes["Principled BSDF"].inputs
    look["Emission"].default_value = rgb(color)
    look["Emission Strength"].default_value = strength
    return material


def paper_lamp():
    """Its light comes through the paper."""
    paper = glowing("#F3C988", 0.4)
    wood = surface("#5A3B26", 0.5, grain=0.1)
    box((0.94, 0.94, 1.5), paper, 0.01, at=(0, 0, 0.88))
    for x in (-0.48, 0.48):
        for y in (-0.48, 0.48):
            box((0.06, 0.06, 1.72), wood, 0.01, at=(x, y, 0.86))
    for z in (0.12, 0.6, 1.1, 1.64):
        for turn in (0, 90, 180, 270):
            a = radians(turn)
            box(
                (0.96, 0.04, 0.04),
                wood,
                0.008,
                at=(0.48 * sin(a), -0.48 * cos(a), z),
                turn=(0, 0, turn),
            )


def flower_vase():
    clay = surface("#8C5A44", 0.7, grain=0.5)
    turned(
        [
            (0, 0),
            (0.3, 0, 0.05),
            (0.46, 0.42, 0.3),
            (0.16, 0.92, 0.2),
            (0.13, 1.2, 0.1),
            (0.2, 1.3, 0.02),
            (0.12, 1.28, 0.02),
            (0.08, 1.1),
            (0, 1.1),
        ],
        clay,
    )
    turned(
        [(0, 0), (0.166, 0, 0.04), (0.2, 0.1), (0, 0.1)],
        surface("#3F5560", 0.2, coat=0.8),
        at=(0, 0, 1.21),
    )
    bark = surface("#4B362B", 0.8)
    tube([(0, 0, 1.1), (0.12, 0, 1.7), (0.5, -0.05, 2.15), (0.95, -0.05, 2.4)], 0.022, bark)
    tube([(0.14, 0, 1.72), (-0.1, 0.05, 2.15), (-0.2, 0.05, 2.55)], 0.016, bark)
    places = [
        (0.32, 1.98),
        (0.5, 2.2),
        (0.7, 2.24),
        (0.95, 2.44),
        (-0.04, 2.05),
        (-0.16, 2.3),
        (-0.2, 2.58),
        (0.18, 1.8),
    ]
    for k, (x, z) in enumerate(places):
        group(
            blossom,
            at=(x, -0.05, z),
            turn=(20 * (k % 3) - 10, 25 * (k % 4) - 30, 30 * k),
            size=0.8 + 0.1 * (k % 3),
        )


def blossom():
    petal = surface("#F3C9CF", 0.6)
    for k in range(5):
        a = 2 * pi * k / 5
        ball(0.07, petal, (1, 0.4, 1), at=(0.07 * sin(a), 0, 0.07 * cos(a)))
    ball(0.03, surface("#D9A23E", 0.6), at=(0, -0.03, 0))


def tent_lantern():
    """A lamp for the tent."""
    black = surface("#2B2F2D", 0.5)
    green = surface("#5D6B4E", 0.45)
    glow = glowing("#F5CD8C", 0.6)
    disc(0.5, 0.4, green, 0.06)
    disc(0.4, 0.7, glow, 0.04, at=(0, 0, 0.4))
    for k in range(6):
        a = 2 * pi * k / 6
        tube(
            [(0.46 * cos(a), 0.46 * sin(a), 0.36), (0.46 * cos(a), 0.46 * sin(a), 1.16)],
            0.02,
            black,
        )
    turned(
        [(0, 0), (0.52, 0, 0.04), (0.44, 0.2, 0.1), (0.16, 0.32, 0.05), (0, 0.32)],
        green,
        at=(0, 0, 1.1),
    )
    tube(
        [(-0.48, 0, 1.2), (-0.46, 0, 1.7), (0, 0, 1.96), (0.46, 0, 1.7), (0.48, 0, 1.2)],
        0.022,
        steel(),
    )
    disc(0.09, 0.05, black, 0.02, at=(0, -0.47, 0.2), turn=(90, 0, 0))
