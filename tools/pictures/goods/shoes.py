"""A pair of sneakers."""

from studio import box, group, rounded, stacked, surface, tube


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


def sneaker(color="#EADFC8", stripes="#1D2B50"):
    leather = surface(color, 0.4)
    navy = surface(stripes, 0.45)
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
    stacked(
        [[(x, y, z) for x, y in outline] for z in (0, 0.02, 0.13, 0.15)],
        surface("#BE9460", 0.6),
        smooth=50,
    )
    for k in range(6):
        x = 0.02 + k * 0.11
        _, high, _ = shoe_at(x + 0.04)
        top = high + 0.12
        tube(
            [(x - 0.03, -0.2, top - 0.05), (x, 0, top + 0.035), (x - 0.03, 0.2, top - 0.05)],
            0.024,
            cream,
        )
    box((0.06, 0.32, 0.34), leather, 0.03, at=(-0.2, 0, 1.02), turn=(0, -30, 0))


def sneakers(*colors):
    group(sneaker, *colors, at=(0, -0.6, 0), turn=(0, 0, 184))
    group(sneaker, *colors, at=(0.5, 0.62, 0), turn=(0, 0, 166))
