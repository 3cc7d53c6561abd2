"""Headphones and a microphone."""

from studio import disc, group, steel, surface, tube, turned


def headphones(color="#DAD5CB", pad="#4A4744"):
    shell = surface(color, 0.42)
    soft = surface(pad, 0.75, grain=0.15)
    for side in (-1, 1):
        group(ear_cup, shell, soft, at=(side * 0.74, 0, 0.56), turn=(0, side * 7, 90 + side * 90))
        tube(
            [(side * 0.79, 0, 0.95), (side * 0.82, 0, 1.25), (side * 0.74, 0, 1.5)], 0.035, steel()
        )
    arch = [(-0.75, 0, 1.46), (-0.56, 0, 1.86), (0, 0, 2.06), (0.56, 0, 1.86), (0.75, 0, 1.46)]
    tube(arch, 0.1, shell, flat=0.5)
    tube([(x * 0.93, 0, z - 0.08) for x, _, z in arch[1:4]], 0.1, soft, flat=0.6)


def ear_cup(shell, soft):
    parts = [
        turned(
            [(0, 0), (0.38, 0, 0.1), (0.45, 0.16, 0.06), (0.45, 0.22), (0, 0.22)],
            shell,
            turn=(0, -90, 0),
        ),
        turned(
            [(0.2, 0.2), (0.44, 0.2, 0.05), (0.44, 0.4, 0.12), (0.2, 0.4, 0.06), (0.2, 0.24)],
            soft,
            turn=(0, -90, 0),
        ),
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
    turned(
        [(0, 0), (0.32, 0, 0.06), (0.34, 0.55, 0.3), (0.2, 0.72, 0.2), (0, 0.74)],
        foam,
        at=(0.28, 0, 1.567),
        **level
    )
    tube(
        [
            (-0.25, -0.34, 1.45),
            (-0.25, -0.36, 1.1),
            (-0.25, 0, 0.92),
            (-0.25, 0.36, 1.1),
            (-0.25, 0.34, 1.45),
        ],
        0.045,
        dark,
    )
    for y in (-0.36, 0.28):
        disc(0.09, 0.08, dark, 0.02, at=(-0.25, y + 0.08, 1.45), turn=(90, 0, 0))
    tube([(-0.25, 0, 0.92), (-0.25, 0, 0.05)], 0.045, steel(0.4))
    turned([(0, 0), (0.55, 0, 0.03), (0.52, 0.08, 0.03), (0, 0.1)], dark, at=(-0.25, 0, 0))
