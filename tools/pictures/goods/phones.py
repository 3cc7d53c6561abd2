"""Phones, and what they are charged with and listened to."""

from studio import (
    ball,
    box,
    disc,
    group,
    rounded,
    slab,
    stacked,
    steel,
    surface,
    text,
    tube,
    turned,
)


def plate(width, height, depth, material, radius=0.12, **where):
    """A rounded board that stands on its edge."""
    half = width / 2
    return slab(
        [(-half, 0), (half, 0), (half, height), (-half, height)],
        depth,
        material,
        radius,
        min(0.03, depth / 3),
        **where,
    )


def screen(width, height, sky, hills, at):
    """A picture that shines a little: a sun over two hills."""
    x, y, z = at
    plate(width, height, 0.01, surface(sky, 0.12, coat=1), 0.09, at=at)
    sun = surface("#FFF3D6", 0.2, coat=1)
    disc(width * 0.17, 0.004, sun, 0.001, at=(x, y - 0.005, z + height * 0.66), turn=(90, 0, 0))
    for color, peak, shift in zip(hills, (0.4, 0.26), (0.15, -0.1)):
        y -= 0.003
        low, half = 0.02, width / 2 - 0.02
        hill = [(-half, low), (half, low), (half, height * 0.16)]
        hill += [(width * shift, height * peak, 0.3), (-half, height * 0.2)]
        slab(hill, 0.012, surface(color, 0.2, coat=1), 0.07, 0.001, at=(x, y, z))


def phone_back(color):
    body = surface(color, 0.28, coat=0.4)
    plate(0.74, 1.52, 0.08, body, 0.13)
    plate(0.3, 0.44, 0.03, body, 0.1, at=(-0.18, -0.05, 1.03))
    for z in (1.14, 1.36):
        disc(0.09, 0.03, steel(0.3), 0.01, at=(-0.18, -0.06, z), turn=(90, 0, 0))
        disc(
            0.07,
            0.035,
            surface("#10131C", 0.05, coat=1),
            0.01,
            at=(-0.18, -0.06, z),
            turn=(90, 0, 0),
        )
    disc(0.03, 0.02, surface("#FFF6DD", 0.2), 0.005, at=(0.04, -0.035, 1.36), turn=(90, 0, 0))


def phone_front(color):
    plate(0.74, 1.52, 0.08, surface(color, 0.28, coat=0.4), 0.13)
    plate(0.71, 1.49, 0.01, surface("#0B0C0F", 0.1, coat=1), 0.12, at=(0, -0.04, 0.015))
    screen(0.67, 1.45, "#F2B38A", ["#C86F5C", "#5B3A54"], at=(0, -0.045, 0.035))


def smartphone(color="#2A2E36"):
    """Its back, and its screen behind."""
    group(phone_back, color, at=(-0.3, -0.12, 0), turn=(-6, 0, 8))
    group(phone_front, color, at=(0.42, 0.3, 0), turn=(-6, 0, -10))


def phone_case(color="#27344F"):
    """The back of a case that wears indigo cloth."""
    cloth = surface(color, 0.9, sheen=0.4, grain=0.6)
    for at, turn, shade in [((0.4, 0.34, 0), -10, "#B9A88F"), ((-0.3, -0.1, 0), 9, None)]:
        group(
            cased_phone,
            surface(shade, 0.9, sheen=0.4, grain=0.6) if shade else cloth,
            at=at,
            turn=(-6, 0, turn),
        )


def cased_phone(cloth):
    plate(0.8, 1.58, 0.12, surface("#1B1D22", 0.5), 0.15)
    plate(0.76, 1.54, 0.03, cloth, 0.14, at=(0, -0.06, 0.02))
    plate(0.32, 0.46, 0.03, surface("#16181C", 0.3), 0.1, at=(-0.18, -0.075, 1.05))
    for z in (1.17, 1.39):
        disc(
            0.075,
            0.03,
            surface("#0D1018", 0.05, coat=1),
            0.01,
            at=(-0.18, -0.085, z),
            turn=(90, 0, 0),
        )
    box((0.16, 0.012, 0.05), surface("#F1EBDD", 0.6), 0.003, at=(0.24, -0.08, 0.16))


def power_bank(color="#F3F2EE"):
    body = surface(color, 0.4)
    plate(0.8, 1.42, 0.2, body, 0.16)
    for k in range(4):
        glow = surface("#6FB37D" if k < 3 else "#C9CCC8", 0.3)
        disc(0.016, 0.01, glow, 0.003, at=(-0.09 + k * 0.06, -0.095, 1.22), turn=(90, 0, 0))
    text("10000", 0.11, surface("#8B8F94", 0.5), at=(0, -0.103, 0.2))
    tube(
        [(0.22, 0, 1.36), (0.2, 0, 1.6), (0.5, -0.02, 1.7), (0.58, -0.04, 1.3), (0.56, -0.06, 0.9)],
        0.03,
        body,
    )
    box((0.1, 0.05, 0.18), body, 0.02, at=(0.56, -0.06, 0.82))
    box((0.07, 0.025, 0.08), steel(), 0.01, at=(0.56, -0.06, 0.7))


def charger():
    white = surface("#F5F5F3", 0.35)
    box((0.62, 0.62, 0.66), white, 0.1, at=(0, 0, 0.33))
    for z in (0.24, 0.44):
        box((0.2, 0.01, 0.07), surface("#2B2E33", 0.4), 0.03, at=(0, -0.31, z))
    text("65W", 0.08, surface("#9A9EA3", 0.5), at=(0.2, -0.312, 0.57))
    box((0.13, 0.22, 0.08), white, 0.03, at=(0, -0.44, 0.24))
    cord = [
        (0, -0.54, 0.24),
        (0.1, -0.9, 0.05),
        (0.8, -0.8, 0.035),
        (1.15, -0.2, 0.035),
        (0.85, 0.15, 0.035),
    ]
    cord += [(0.62, -0.25, 0.07), (0.95, -0.6, 0.07), (1.35, -0.25, 0.035)]
    tube(cord, 0.03, surface("#EDEDEA", 0.6))
    box((0.2, 0.12, 0.07), white, 0.03, at=(1.42, -0.18, 0.04), turn=(0, 0, 38))


def earbuds(color="#F6F5F2"):
    """Before their closed case."""
    shell = surface(color, 0.18, coat=0.8)
    dark = surface("#22252A", 0.5)
    group(earbud_case, shell, dark, at=(0, 0.4, 0), turn=(0, 0, 4))
    group(bud, shell, dark, at=(-0.42, -0.72, 0.1), turn=(-90, 0, 24))
    group(bud, shell, dark, at=(0.34, -0.72, 0.1), turn=(-90, 0, -24))


def earbud_case(shell, dark):
    slab([(-0.6, 0), (0.6, 0), (0.6, 0.92), (-0.6, 0.92)], 0.5, shell, 0.4, 0.16)
    seam = rounded([(-0.602, -0.252), (0.602, -0.252), (0.602, 0.252), (-0.602, 0.252)], 0.15, True)
    stacked([[(x, y, z) for x, y in seam] for z in (0.5, 0.512)], dark, smooth=50)
    disc(0.02, 0.01, surface("#7CC08A", 0.3), 0.003, at=(0, -0.245, 0.36), turn=(90, 0, 0))


def bud(shell, dark):
    tube([(0, 0, 0), (0, 0, 0.34)], 0.06, shell)
    ball(0.14, shell, (1, 0.85, 0.95), at=(0, -0.02, 0.4))
    turned(
        [(0, 0), (0.07, 0), (0.095, 0.07, 0.03), (0, 0.1)],
        dark,
        at=(0, -0.1, 0.41),
        turn=(75, 0, 0),
    )


def speaker(color="#3F5B56"):
    """Wears cloth and stands upright."""
    weave = surface(color, 0.95, sheen=0.4, grain=1.0)
    rubber = surface("#25282B", 0.6)
    disc(0.46, 0.08, rubber, 0.03)
    disc(0.48, 1.1, weave, 0.04, at=(0, 0, 0.07))
    disc(0.46, 0.1, rubber, 0.04, at=(0, 0, 1.16))
    for x, z in [(-0.17, 0), (0.17, 0), (0, 0)]:
        disc(0.05, 0.012, surface("#E8E6DF", 0.5), 0.004, at=(x, z, 1.255))
    tube(
        [
            (0.42, -0.1, 1.2),
            (0.62, -0.12, 1.1),
            (0.66, -0.06, 0.8),
            (0.62, 0.02, 1.1),
            (0.42, 0.06, 1.2),
        ],
        0.026,
        surface("#D9883F", 0.6),
    )
    box((0.2, 0.01, 0.1), surface("#E8E6DF", 0.5), 0.004, at=(0, -0.482, 0.3))


def tablet():
    """With a drawing on it and the pen beside."""
    group(tablet_front, at=(0, 0, 0), turn=(-12, 0, 0))
    tube([(1.05, -0.2, 0.04), (1.25, 0.9, 0.04)], 0.04, surface("#F4F3EF", 0.3))


def tablet_front():
    plate(1.5, 2.0, 0.07, surface("#B9BEC4", 0.35, metal=0.6), 0.12)
    plate(1.46, 1.96, 0.01, surface("#0C0D10", 0.12, coat=1), 0.11, at=(0, -0.035, 0.02))
    screen(1.32, 1.8, "#EFC7A8", ["#7FA79B", "#3F6B6A"], at=(0, -0.041, 0.1))
