"""Watches that stand on their closed bands."""

from math import cos, radians, sin

from studio import box, disc, group, slab, steel, surface, text, turned


def watch(
    dial,
    bezel=None,
    strap="#5B3A24",
    links=False,
    chronograph=False,
    size=0.62,
):
    """The band runs back to its clasp, the dial looks at the viewer."""
    metal = steel(0.18)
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
                box(
                    (width * part, 0.06, length),
                    band,
                    0.018,
                    at=(x * width, y, z),
                    turn=(lean - 90, 0, 0),
                )
        else:
            box((width, 0.07, length), band, 0.012, at=(0, y, z), turn=(lean - 90, 0, 0))
    group(
        watch_head,
        dial,
        metal,
        bezel,
        chronograph,
        size,
        at=(0, 0.06, middle),
        turn=(90, 0, 0),
    )


def watch_head(dial, metal, bezel, chronograph, size):
    """Lies on its back."""
    light = surface("#F6F6F2", 0.3)
    turned(
        [
            (0, 0),
            (size * 0.9, 0, 0.03),
            (size, 0.08, 0.03),
            (size, 0.16, 0.02),
            (size * 0.9, 0.2, 0.01),
            (size * 0.86, 0.2),
            (size * 0.86, 0.16),
            (0, 0.16),
        ],
        metal,
    )
    if bezel:
        turned(
            [(size * 0.78, 0.18), (size * 0.97, 0.18), (size * 0.95, 0.24), (size * 0.78, 0.22)],
            surface(bezel, 0.2, coat=0.8),
            0.01,
        )
    disc(size * 0.86, 0.005, surface(dial, 0.25, metal=0.3, coat=0.5), 0, at=(0, 0, 0.165))
    face = size * (0.74 if bezel else 0.8)
    for hour in range(12):
        turn = radians(hour * 30)
        long = 0.1 if hour % 3 == 0 else 0.07
        box(
            (0.022, long, 0.012),
            light if bezel else metal,
            0.003,
            at=(sin(turn) * (face - long / 2), cos(turn) * (face - long / 2), 0.178),
            turn=(0, 0, -hour * 30),
        )
    if chronograph:
        for x, y in [(-0.24, 0), (0.24, 0), (0, -0.24)]:
            turned(
                [(0.09, 0), (0.115, 0), (0.115, 0.01), (0.09, 0.01)], metal, 0.001, at=(x, y, 0.17)
            )
            box((0.008, 0.09, 0.006), light, 0, at=(x, y + 0.035, 0.178))
        for y in (-0.28, 0.28):
            disc(0.05, 0.1, metal, 0.01, at=(size * 0.93, y, 0.1), turn=(0, 90, 0))
    else:
        box((0.1, 0.07, 0.008), light, 0.004, at=(face * 0.68, 0, 0.172))
    hand = light if bezel or chronograph else metal
    for length, width, turn in [(0.3, 0.035, -52), (0.44, 0.026, 60)]:
        angle = radians(turn)
        box(
            (width, length, 0.01),
            hand,
            0.003,
            at=(-sin(angle) * length * 0.42, cos(angle) * length * 0.42, 0.19),
            turn=(0, 0, turn),
        )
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
        box(
            (0.62 - 0.16 * sin(angle / 2) ** 2, 0.08, 0.08),
            resin,
            0.02,
            at=(0, 0.74 - 0.78 * cos(angle), 1.02 + 0.92 * sin(angle)),
            turn=(-34 - 292 * k / (count - 1), 0, 0),
        )
    case = [
        (-0.6, -0.42),
        (-0.42, -0.62),
        (0.42, -0.62),
        (0.6, -0.42),
        (0.6, 0.42),
        (0.42, 0.62),
        (-0.42, 0.62),
        (-0.6, 0.42),
    ]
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
