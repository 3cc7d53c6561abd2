"""Toys, and things for sport."""

from math import cos, pi, sin

from goods.clothes import cloth
from studio import ball, box, disc, group, slab, steel, surface, text, tube, turned


def teddy_bear(color="#B98858"):
    fur = surface(color, 1, sheen=0.8, grain=1.0)
    pale = surface("#E6CDA9", 1, sheen=0.8, grain=1.0)
    dark = surface("#1C1715", 0.15, coat=1)
    ball(0.52, fur, (1, 0.86, 1.05), at=(0, 0, 0.52))
    ball(0.36, pale, (1, 0.6, 1.05), at=(0, -0.26, 0.52))
    ball(0.43, fur, (1.08, 0.95, 0.95), at=(0, -0.03, 1.3))
    ball(0.18, pale, (1.1, 0.9, 0.85), at=(0, -0.38, 1.2))
    ball(0.055, dark, (1.2, 0.8, 0.9), at=(0, -0.545, 1.26))
    for side in (-1, 1):
        ball(0.04, dark, at=(side * 0.16, -0.4, 1.4))
        ball(0.15, fur, (1, 0.55, 1), at=(side * 0.34, 0.02, 1.66))
        ball(0.09, pale, (1, 0.5, 1), at=(side * 0.34, -0.05, 1.66))
        ball(0.17, fur, (0.85, 0.85, 2), at=(side * 0.52, -0.18, 0.72), turn=(-24, side * -30, 0))
        ball(0.2, fur, (0.95, 1.9, 0.95), at=(side * 0.36, -0.46, 0.2), turn=(0, 0, side * 18))
        ball(0.14, pale, (1, 0.3, 1), at=(side * 0.47, -0.81, 0.22), turn=(0, 0, side * 18))
    ribbon = surface("#A8433F", 0.7)
    turned([(0.26, 0), (0.4, 0), (0.4, 0.07), (0.26, 0.07)], ribbon, at=(0, -0.02, 0.93))
    for side in (-1, 1):
        ball(0.12, ribbon, (1.2, 0.4, 0.7), at=(side * 0.13, -0.45, 0.95), turn=(0, side * 14, 0))


def robot():
    """A model kit, put together."""
    white, blue, red, yellow = (
        surface(c, 0.35, coat=0.3) for c in ("#EDE7DA", "#2F6E6B", "#D9743A", "#E9C46A")
    )
    grey = surface("#5E646C", 0.5)
    box((0.66, 0.44, 0.46), blue, 0.05, taper=1.12, at=(0, 0, 1.5))
    box((0.3, 0.06, 0.24), yellow, 0.02, at=(0, -0.25, 1.56))
    box((0.36, 0.34, 0.2), grey, 0.03, at=(0, 0, 1.2))
    box((0.44, 0.36, 0.16), red, 0.03, at=(0, 0, 1.07))
    box((0.28, 0.28, 0.28), white, 0.05, at=(0, -0.02, 1.88))
    box((0.2, 0.03, 0.05), surface("#54C7C0", 0.1, coat=1), 0.01, at=(0, -0.165, 1.9))
    tube([(0.1, 0, 2.0), (0.12, 0, 2.24)], 0.016, grey)
    ball(0.035, red, at=(0.12, 0, 2.26))
    for side in (-1, 1):
        disc(0.1, 0.06, red, 0.02, at=(side * 0.13, 0, 1.9), turn=(0, side * 90, 0))
        box((0.3, 0.38, 0.34), white, 0.05, at=(side * 0.52, 0, 1.6), turn=(0, side * 8, 0))
        box((0.16, 0.18, 0.3), grey, 0.03, at=(side * 0.56, 0, 1.32))
        box((0.22, 0.26, 0.4), white, 0.04, at=(side * 0.58, -0.05, 1.06), turn=(-10, 0, 0))
        box((0.16, 0.16, 0.14), grey, 0.03, at=(side * 0.58, -0.09, 0.8))
        box((0.24, 0.28, 0.46), white, 0.04, at=(side * 0.22, 0, 0.78), turn=(0, side * -5, 0))
        box((0.3, 0.36, 0.5), white, 0.05, taper=0.8, at=(side * 0.27, 0, 0.36))
        box((0.14, 0.04, 0.16), blue, 0.02, at=(side * 0.25, -0.16, 0.58))
        box((0.3, 0.56, 0.16), red, 0.04, taper=0.8, at=(side * 0.28, -0.08, 0.08))
    slab(
        [(-0.2, 0, 0.05), (0.2, 0, 0.05), (0.27, 0.9, 0.05), (0, 1.02, 0.05), (-0.27, 0.9, 0.05)],
        0.07,
        red,
        0.05,
        0.02,
        at=(0.82, -0.24, 0.62),
        turn=(0, 0, 24),
    )


def kendama():
    """Stands on its base, the ball on its spike."""
    wood = surface("#D7AE77", 0.4, coat=0.4, grain=0.1)
    turned(
        [
            (0, 0),
            (0.2, 0, 0.03),
            (0.08, 0.2, 0.1),
            (0.07, 0.9, 0.1),
            (0.1, 1.0),
            (0.03, 1.3, 0.02),
            (0, 1.32),
        ],
        wood,
    )
    cross = dict(turn=(0, 90, 0))
    turned(
        [
            (0, 0.06),
            (0.2, 0, 0.03),
            (0.1, 0.24, 0.1),
            (0.12, 0.4, 0.1),
            (0.1, 0.56, 0.1),
            (0.26, 0.84, 0.03),
            (0, 0.74),
        ],
        wood,
        at=(-0.42, 0, 0.86),
        **cross
    )
    ball(0.36, surface("#C1392F", 0.15, coat=1), at=(0, 0, 1.46))
    tube(
        [
            (0, -0.06, 0.86),
            (0.35, -0.3, 0.4),
            (0.65, -0.3, 0.03),
            (0.95, 0, 0.02),
            (0.7, 0.3, 0.5),
            (0.34, 0.1, 1.4),
        ],
        0.012,
        surface("#F1EDE3", 0.8),
    )


def wooden_blocks():
    colors = ["#D36B52", "#E8B750", "#6C9C7A", "#5B86A8", "#E9D8B8"]
    paints = [surface(color, 0.5, grain=0.08) for color in colors]
    for k, (x, z) in enumerate([(-0.62, 0.2), (0, 0.2), (0.62, 0.2), (-0.31, 0.61), (0.31, 0.61)]):
        box((0.4, 0.4, 0.4), paints[k], 0.03, at=(x, 0, z), turn=(0, 0, 4 * (k % 3) - 4))
    slab([(-0.3, 0), (0.3, 0), (0, 0.42)], 0.4, paints[0], 0.03, 0.03, at=(0, 0, 0.82))
    disc(0.2, 0.4, paints[2], 0.03, at=(-0.85, -0.62, 0))
    slab(
        [
            (-0.42, 0),
            (0.42, 0),
            (0.42, 0.3),
            (0.2, 0.3, 0.01),
            (0.12, 0.12, 0.1),
            (-0.12, 0.12, 0.1),
            (-0.2, 0.3, 0.01),
            (-0.42, 0.3),
        ],
        0.34,
        paints[3],
        0.02,
        0.02,
        at=(0.5, -0.75, 0),
        turn=(0, 0, -14),
    )


def diapers():
    """A soft pack with its handle."""
    film = surface("#86BBCB", 0.3, coat=0.3)
    box((1.6, 0.72, 1.25), film, 0.16, at=(0, 0, 0.63))
    box((1.3, 0.02, 0.5), surface("#FFFFFF", 0.4), 0.01, at=(0, -0.362, 0.78))
    blue = surface("#3E7FA3", 0.5)
    text("おむつ", 0.3, blue, at=(0, -0.377, 0.84))
    text("SIZE M   6-11 kg   64", 0.09, blue, at=(0, -0.377, 0.62))
    for k, x in enumerate((-0.42, -0.14, 0.14, 0.42)):
        disc(
            0.08,
            0.01,
            surface(["#F1C7BE", "#F6E0A6", "#BFD9B8", "#D4C6E3"][k], 0.5),
            0.002,
            at=(x, -0.36, 0.3),
            turn=(90, 0, 0),
        )
    tube([(-0.3, 0, 1.24), (-0.2, 0, 1.42), (0.2, 0, 1.42), (0.3, 0, 1.24)], 0.05, film, flat=0.4)


def yoga_mat(color="#7F95A3"):
    group(rolled_mat, color, turn=(0, 0, 64))


def rolled_mat(color):
    """Lies along the y axis, with two straps."""
    foam = surface(color, 0.9, grain=0.5)
    lying = dict(turn=(90, 0, 0))
    disc(0.36, 2.2, foam, 0.015, at=(0, 1.1, 0.39), **lying)
    turns = [2 * pi * k / 12 for k in range(6, 73)]
    layers = [(0.0088 * a * cos(a), -1.1, 0.39 + 0.0088 * a * sin(a)) for a in turns]
    tube(layers, 0.007, surface("#39434B", 0.9))
    strap = [(0.35, 0), (0.385, 0), (0.385, 0.12), (0.35, 0.12)]
    for y in (-0.55, 0.67):
        turned(strap, cloth("#EDE6D6"), 0.01, at=(0, y, 0.39), **lying)


def badminton():
    """A racket that lies, and a shuttlecock."""
    group(racket, at=(0, 0, 0.08), turn=(0, 0, 32))
    group(shuttlecock, at=(-0.75, -0.75, 0.13), turn=(0, 62, 150))


def racket():
    frame = surface("#20375E", 0.2, coat=0.8)
    oval = [(0.52 * sin(2 * pi * k / 24), 1.0 + 0.64 * cos(2 * pi * k / 24), 0) for k in range(24)]
    tube(oval, 0.035, frame, closed=True)
    string = surface("#8E969E", 0.4)
    for k in range(-9, 10):
        x, y = k * 0.053, k * 0.064
        reach = 0.64 * max(0, 1 - (x / 0.52) ** 2) ** 0.5
        tube([(x, 1 - reach, 0), (x, 1 + reach, 0)], 0.005, string)
        reach = 0.52 * max(0, 1 - (y / 0.64) ** 2) ** 0.5
        tube([(-reach, 1 + y, 0), (reach, 1 + y, 0)], 0.005, string)
    tube([(0, 0.36, 0), (0, -0.9, 0)], 0.022, surface("#C94A3F", 0.2, coat=0.8))
    tube([(0, -0.75, 0), (0, -1.5, 0)], 0.055, surface("#F2EFE7", 0.8, grain=0.4))


def shuttlecock():
    """Stands on its cork."""
    white = surface("#FFFFFF", 0.7)
    ball(0.13, surface("#F0E6D2", 0.7))
    disc(0.134, 0.05, surface("#3B6EA5", 0.4), 0.005)
    turned([(0.12, 0.1), (0.3, 0.62), (0.292, 0.62), (0.11, 0.1)], white, 0)
    for k in range(16):
        a = 2 * pi * k / 16
        tube(
            [(0.12 * cos(a), 0.12 * sin(a), 0.03), (0.32 * cos(a), 0.32 * sin(a), 0.66)],
            0.009,
            white,
        )
        ball(
            0.06,
            white,
            (1, 0.2, 1.6),
            at=(0.3 * cos(a), 0.3 * sin(a), 0.6),
            turn=(0, 0, 90 + 22.5 * k),
        )


def telescope():
    white = surface("#F2F3F4", 0.25, coat=0.6)
    black = surface("#1D1F23", 0.45)
    group(spyglass, white, black, at=(0, 0, 1.9), turn=(0, 62, -18))
    disc(0.1, 0.26, black, 0.02, at=(0, 0, 1.58))
    for k in range(3):
        a = 2 * pi * k / 3 + 0.5
        tube(
            [(0.06 * cos(a), 0.06 * sin(a), 1.62), (0.75 * cos(a), 0.75 * sin(a), 0.02)],
            0.035,
            steel(0.4),
        )
        tube([(0.3 * cos(a), 0.3 * sin(a), 1.05), (0, 0, 1.0)], 0.014, black)


def spyglass(white, black):
    disc(0.17, 1.5, white, 0.02, at=(0, 0, -0.7))
    turned(
        [(0.15, 0), (0.21, 0), (0.21, 0.34), (0.17, 0.34), (0.17, 0.1), (0.15, 0.1)],
        black,
        0.01,
        at=(0, 0, 0.78),
    )
    ball(0.16, surface("#24365C", 0.03, coat=1), (1, 1, 0.25), at=(0, 0, 0.98))
    disc(0.1, 0.34, black, 0.02, at=(0, 0, -1.0))
    disc(0.06, 0.16, steel(), 0.01, at=(0, 0, -1.12))
    disc(0.05, 0.5, black, 0.01, at=(0, 0.26, -0.6))
    disc(0.19, 0.08, black, 0.01, at=(0, 0, -0.05))
