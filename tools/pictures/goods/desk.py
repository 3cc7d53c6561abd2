"""Books, paper and colours."""

from studio import (
    box,
    disc,
    glass,
    group,
    rounded,
    stacked,
    surface,
    text,
    turned,
)


def book(size, color, words=(), spine=()):
    """Stands upright, its spine to the left."""
    width, thick, height = size
    cover = surface(color, 0.5)
    box(
        (width - 0.04, thick - 0.05, height - 0.06),
        surface("#F5EFDF", 0.9),
        0.005,
        at=(0.01, 0, height / 2),
    )
    for side in (-1, 1):
        box((width, 0.03, height), cover, 0.008, at=(0, side * (thick / 2 - 0.015), height / 2))
    box((0.03, thick, height), cover, 0.012, at=(-width / 2, 0, height / 2))
    for line, letters, z, ink in words:
        text(line, letters, surface(ink, 0.5), at=(0, -thick / 2 - 0.003, z))
    for line, letters, z, ink in spine:
        text(line, letters, surface(ink, 0.5), at=(-width / 2 - 0.018, 0, z), turn=(0, 0, -90))


def notebook(color="#33475F"):
    """Closed with its band, one of them open behind."""
    group(book, (1.05, 0.2, 1.5), color, at=(0, 0, 0), turn=(-4, 0, 0))
    group(band, at=(0, 0, 0), turn=(-4, 0, 0))
    group(book, (1.05, 0.2, 1.5), "#B9654B", at=(0.62, 0.45, 0), turn=(-4, 0, -14))


def band():
    box((0.05, 0.215, 1.51), surface("#E6C06A", 0.7), 0.006, at=(0.38, 0, 0.75))
    box((0.46, 0.01, 0.2), surface("#F4EEDF", 0.7), 0.003, at=(-0.08, -0.105, 1.1))
    text("A5", 0.1, surface("#33475F", 0.6), at=(-0.08, -0.113, 1.1))


def textbook():
    words = [
        ("にほんご", 0.22, 1.2, "#F7F1E3"),
        ("JAPANESE", 0.14, 0.9, "#F7F1E3"),
        ("FOR BEGINNERS", 0.08, 0.76, "#F7F1E3"),
    ]
    group(book, (1.1, 0.2, 1.55), "#C6533F", words, at=(-0.15, 0, 0), turn=(-3, 0, 0))
    group(
        book,
        (1.1, 0.12, 1.55),
        "#3F6C7D",
        [("WORKBOOK", 0.12, 0.9, "#F7F1E3")],
        at=(0.45, 0.4, 0),
        turn=(-3, 0, -12),
    )


def manga_set():
    """Ten volumes in a row."""
    colors = [
        "#D2483E",
        "#E9B23F",
        "#3F7EA6",
        "#4E8F6B",
        "#8B5FA0",
        "#E07F46",
        "#38465C",
        "#C95F86",
        "#6FA3A0",
        "#B98A4B",
    ]
    for k, color in enumerate(colors):
        ink = "#FFFFFF"
        spine = [("夜明け", 0.12, 0.95, ink), (str(k + 1), 0.13, 0.25, ink)]
        group(
            book,
            (0.78, 0.17, 1.15),
            color,
            spine=spine,
            at=(-0.8 + k * 0.178, 0, 0),
            turn=(0, 0, 90),
        )


def brush_pens():
    """Colours in a row, caps off on three of them."""
    hues = [
        "#B8322B",
        "#E2703A",
        "#EDB63C",
        "#8FAE4B",
        "#3F8F6B",
        "#3B8BA5",
        "#35589A",
        "#6B4C99",
        "#B85688",
        "#7A4F36",
        "#4A4E55",
    ]
    white = surface("#F7F6F2", 0.35)
    for k, hue in enumerate(hues):
        paint = surface(hue, 0.3, coat=0.4)
        x = -1.0 + k * 0.2
        lying = dict(turn=(-90, 0, 0))
        turned(
            [(0, 0), (0.06, 0, 0.02), (0.075, 0.2), (0.075, 1.1), (0, 1.1)],
            white,
            at=(x, -0.75 + 0.05 * (k % 2), 0.08),
            **lying
        )
        if k % 4 == 2:
            turned(
                [(0, 0), (0.05, 0), (0.035, 0.14), (0.028, 0.2), (0, 0.36)],
                paint,
                at=(x, 0.35 + 0.05 * (k % 2), 0.08),
                **lying
            )
        else:
            turned(
                [(0, 0), (0.08, 0), (0.075, 0.56, 0.03), (0, 0.58)],
                paint,
                at=(x, 0.33 + 0.05 * (k % 2), 0.08),
                **lying
            )


def ink():
    """A bottle of it, open."""
    clear = glass("#E6EEF2", 0.02)
    outline = rounded([(-0.42, -0.42), (0.42, -0.42), (0.42, 0.42), (-0.42, 0.42)], 0.1, True)
    stacked(
        [
            [(x * s, y * s, z) for x, y in outline]
            for s, z in ((0.97, 0), (1, 0.04), (1, 0.5), (0.92, 0.56))
        ],
        clear,
        smooth=50,
    )
    stacked(
        [[(x * 0.88, y * 0.88, z) for x, y in outline] for z in (0.07, 0.42)],
        surface("#1E3E73", 0.1),
        smooth=50,
    )
    disc(0.24, 0.2, surface("#1A1B1E", 0.3), 0.02, at=(0, 0, 0.56))
    box((0.5, 0.01, 0.26), surface("#F6F1E5", 0.6), 0.003, at=(0, -0.425, 0.28))
    text("夜空", 0.16, surface("#1E3E73", 0.5), at=(0, -0.432, 0.28))
