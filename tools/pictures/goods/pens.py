"""Fountain pens."""

from studio import disc, glass, gold, slab, surface, tube, turned


def fountain_pen(barrel=None, inside=None):
    """Lies open, its cap beside it."""
    black = barrel or surface("#111214", 0.08, coat=1)
    trim = gold()
    pen = dict(turn=(0, 90, 0))
    turned(
        [(0, 0), (0.07, 0.01, 0.05), (0.105, 0.25, 0.2), (0.115, 1.35), (0, 1.35)],
        black,
        at=(-1.35, 0, 0.12),
        **pen
    )
    if inside:
        disc(0.06, 1.0, inside, at=(-1.1, 0, 0.12), **pen)
    disc(0.118, 0.035, trim, 0.01, at=(0, 0, 0.12), **pen)
    turned(
        [(0, 0), (0.1, 0), (0.075, 0.3, 0.1), (0.085, 0.36), (0, 0.36)],
        surface("#111214", 0.1, coat=1),
        at=(0.03, 0, 0.12),
        **pen
    )
    nib = [(0, -0.07), (0.18, -0.085), (0.44, -0.004), (0.44, 0.004), (0.18, 0.085), (0, 0.07)]
    slab(nib, 0.018, trim, 0.03, 0.004, at=(0.38, 0, 0.16), turn=(90, 0, 0))
    tube([(0.5, 0, 0.172), (0.8, 0, 0.172)], 0.003, surface("#5A4520", 0.5))
    cap = dict(at=(-0.62, -0.42, 0.135), turn=(0, 90, -9))
    turned([(0, 0), (0.135, 0), (0.13, 0.8, 0.1), (0.08, 1.06, 0.06), (0, 1.07)], black, **cap)
    for along, width in [(0.02, 0.03), (0.08, 0.07)]:
        disc(
            0.139,
            width,
            trim,
            0.008,
            at=(-0.62 + along, -0.42 - along * 0.16, 0.135),
            turn=(0, 90, -9),
        )
    tube([(-0.3, -0.47, 0.3), (0.1, -0.535, 0.31), (0.36, -0.577, 0.25)], 0.026, trim, flat=0.6)


def amber_pen():
    fountain_pen(glass("#EBA24E", 0.03), surface("#3A1E0C", 0.3))
