"""Film cameras and a compact one."""

from studio import box, disc, group, steel, surface, turned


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
            box(
                (width - 0.05, 0.034, 0.08),
                surface("#3B4E66", 0.05, coat=1),
                0.01,
                at=(x, -0.253, 0.98),
            )
    for x, radius, height in [(0.72, 0.14, 0.12), (-0.72, 0.16, 0.1)]:
        disc(radius, height, top, 0.015, at=(x, 0, 1.09))
    disc(0.06, 0.1, steel(), 0.015, at=(0.46, -0.05, 1.14 if hump else 1.16))
    group(lens_barrel, lens, top, black, at=(0, -0.24, 0.56), turn=(90, 0, 0))
    disc(0.05, 0.04, top, 0.01, at=(0.72, -0.24, 0.62), turn=(90, 0, 0))


def lens_barrel(radius, top, black):
    disc(radius * 1.12, 0.08, top, 0.02)
    disc(radius, 0.18, black, 0.02, at=(0, 0, 0.07))
    disc(radius * 0.96, 0.08, top, 0.015, at=(0, 0, 0.24))
    turned(
        [
            (radius * 0.6, 0),
            (radius * 0.93, 0),
            (radius * 0.93, 0.2),
            (radius * 0.85, 0.2),
            (radius * 0.62, 0.08),
        ],
        black,
        0.01,
        at=(0, 0, 0.3),
    )
    turned(
        [(0, 0.1), (radius * 0.3, 0.09), (radius * 0.63, 0.0), (0, 0)],
        surface("#18213A", 0.03, coat=1),
        0.02,
        at=(0, 0, 0.33),
    )


def rangefinder():
    film_camera()


def reflex_camera():
    film_camera(hump=True, lens=0.46)


def compact_camera():
    film_camera(metal="#D9DBDE", skin="#26282B", lens=0.36)
