"""The goods of the sample sellers and the covers of their stores."""

from functools import partial

import studio
from goods import (
    bags,
    cameras,
    clothes,
    computers,
    cosmetics,
    desk,
    food,
    home,
    kitchen,
    pens,
    phones,
    play,
    shoes,
    skin_care,
    sound,
    toys,
    watches,
    workshop,
)

SAND, MIST, STONE, SAGE, BLUSH = "#DDCBA9", "#BCD0E0", "#CDC5BC", "#BFD0BA", "#E0C3BC"

ABOVE = dict(yaw=-14, pitch=52, fill=0.86)
BAND = dict(yaw=24, pitch=8, fill=0.72)
SHOES = dict(yaw=-22, pitch=26, fill=0.86)

# Name: what, on which ground, seen how, and views that are added to the first.
GOODS = {
    # Phones and computers
    "smartphone-black": (phones.smartphone, MIST, dict(yaw=8), ["side"]),
    "smartphone-blue": (partial(phones.smartphone, "#8FB3CC"), SAND, dict(yaw=8)),
    "tablet": (phones.tablet, SAGE, dict(yaw=-16)),
    "phone-case": (phones.phone_case, STONE, dict(yaw=6)),
    "power-bank": (partial(phones.power_bank, "#7E9BA8"), SAGE, dict(yaw=-18)),
    "charger": (phones.charger, BLUSH, dict(yaw=24, pitch=30, fill=0.86)),
    "laptop": (computers.laptop, STONE, dict(yaw=-24, pitch=20, fill=0.84), ["side", "near"]),
    "keyboard": (computers.keyboard, MIST, dict(yaw=-20, pitch=36, fill=0.9), ["near"]),
    "mouse": (partial(computers.mouse, "#3C4148"), SAND, dict(yaw=34, pitch=30, fill=0.66)),
    "portable-drive": (computers.portable_drive, BLUSH, dict(yaw=18)),
    # Cameras
    "film-camera": (cameras.rangefinder, SAND, dict(yaw=24, pitch=16, fill=0.82), ["side", "near"]),
    "instant-camera-blue": (cameras.instant_camera, BLUSH, dict(yaw=22, pitch=20, fill=0.8)),
    "instant-camera-rose": (
        partial(cameras.instant_camera, "#E3B1AC"),
        MIST,
        dict(yaw=22, pitch=20, fill=0.8),
    ),
    "camera-lens": (cameras.lens, STONE, dict(yaw=0, pitch=28, fill=0.66)),
    "colour-film": (cameras.film_rolls, SAGE, dict(yaw=12, pitch=22, fill=0.8)),
    # Sound and play
    "headphones-silver": (
        partial(sound.headphones, "#B4B8BD"),
        MIST,
        dict(yaw=32),
        ["side", "near"],
    ),
    "headphones-graphite": (sound.studio_headphones, SAND, dict(yaw=32)),
    "earbuds-white": (phones.earbuds, SAGE, dict(yaw=8, pitch=28)),
    "earbuds-black": (partial(phones.earbuds, "#2A2C30"), STONE, dict(yaw=8, pitch=28)),
    "speaker-green": (phones.speaker, SAND, dict(yaw=20, fill=0.68)),
    "speaker-sand": (partial(phones.speaker, "#C8AE8C"), SAGE, dict(yaw=20, fill=0.68)),
    "microphone": (sound.microphone, STONE, dict(yaw=18)),
    "game-controller": (
        computers.leaning_controller,
        BLUSH,
        dict(yaw=-18, pitch=20, fill=0.8),
        ["near"],
    ),
    "handheld-console": (
        computers.leaning_console,
        SAGE,
        dict(yaw=18, pitch=14, fill=0.86),
        ["side"],
    ),
    "virtual-pet": (toys.virtual_pet, SAND, dict(yaw=18)),
    # Watches and jewellery
    "watch-blue": (
        partial(watches.watch, "#1C3352", strap="#22324A", size=0.58),
        STONE,
        BAND,
        ["near"],
    ),
    "watch-olive": (partial(watches.watch, "#3F4A35", strap="#5C6048", size=0.58), SAND, BAND),
    "solar-watch": (watches.digital_watch, MIST, BAND),
    "dress-watch": (watches.dress_watch, BLUSH, dict(BAND, yaw=-22)),
    "pearls": (clothes.pearls, SAGE, dict(yaw=24, pitch=44, fill=0.8)),
    # On the road and outside
    "dash-cam": (computers.dash_cam, SAND, dict(yaw=22)),
    "helmet-white": (workshop.helmet, MIST, dict(yaw=28, fill=0.7), ["side"]),
    "helmet-black": (partial(workshop.helmet, "#26282D"), SAND, dict(yaw=28, fill=0.7)),
    "engine-oil": (workshop.engine_oil, STONE, dict(yaw=22)),
    "car-wax": (workshop.car_wax, SAGE, dict(yaw=14, pitch=30, fill=0.8)),
    "telescope": (play.telescope, BLUSH, dict(yaw=18, fill=0.84), ["side"]),
    "lantern": (home.tent_lantern, STONE, dict(yaw=20)),
    "yoga-mat-blue": (play.yoga_mat, BLUSH, dict(yaw=14, pitch=26, fill=0.82)),
    "yoga-mat-clay": (partial(play.yoga_mat, "#B98872"), SAGE, dict(yaw=14, pitch=26, fill=0.82)),
    "badminton": (play.badminton, SAGE, dict(yaw=0, pitch=50, fill=0.9)),
    # Skin, hair and scent
    "body-lotion": (cosmetics.body_lotion, SAGE, dict(yaw=12)),
    "lipstick-rose": (cosmetics.lipstick, BLUSH, dict(yaw=16, fill=0.66)),
    "lipstick-plum": (partial(cosmetics.lipstick, "#6E2A47"), STONE, dict(yaw=16, fill=0.66)),
    "yuzu-soap": (cosmetics.soap, MIST, dict(yaw=16, pitch=36, fill=0.84)),
    "cleansing-oil": (skin_care.cleansing_oil, MIST, dict(yaw=10), ["near"]),
    "sunscreen": (skin_care.sunscreen, SAND, dict(yaw=10)),
    "vitamin-essence": (skin_care.essence, STONE, dict(yaw=8)),
    "toner": (cosmetics.toner, BLUSH, dict(yaw=12)),
    "face-masks": (cosmetics.face_masks, SAND, dict(yaw=16)),
    "serum": (skin_care.serum, SAGE, dict(yaw=14)),
    "hair-oil": (cosmetics.hair_oil, MIST, dict(yaw=18)),
    "perfume": (cosmetics.perfume, BLUSH, dict(yaw=18, fill=0.68)),
    "hair-dryer": (cosmetics.hair_dryer, MIST, dict(yaw=-18)),
    # Bags and clothes
    "handbag": (clothes.handbag, MIST, dict(yaw=22), ["side"]),
    "tote": (clothes.tote, SAGE, dict(yaw=-20)),
    "backpack-navy": (bags.backpack, SAND, dict(yaw=28), ["side", "near"]),
    "backpack-red": (partial(bags.backpack, "#A33B35", "#E2D2B6"), STONE, dict(yaw=28)),
    "briefcase": (bags.briefcase, BLUSH, dict(yaw=26)),
    "wallet-brown": (clothes.wallet, STONE, dict(yaw=0, pitch=26, fill=0.8)),
    "wallet-black": (partial(clothes.wallet, "#232326"), SAND, dict(yaw=0, pitch=26, fill=0.8)),
    "suitcase-sage": (clothes.suitcase, BLUSH, dict(yaw=24, fill=0.82), ["near"]),
    "suitcase-navy": (partial(clothes.suitcase, "#2B3B55"), SAND, dict(yaw=24, fill=0.82)),
    "umbrella": (clothes.umbrella, SAND, dict(yaw=6, pitch=36, fill=0.86)),
    "sneakers-grey": (partial(shoes.sneakers, "#B9BDC0", "#4A525C"), SAGE, SHOES, ["side", "near"]),
    "sneakers-lilac": (partial(shoes.sneakers, "#E9E4EC", "#8C76A8"), SAND, SHOES),
    "t-shirt-mint": (clothes.t_shirt, SAND, ABOVE),
    "t-shirt-sky": (partial(clothes.t_shirt, "#9DBBD2"), STONE, ABOVE),
    "scarf": (clothes.scarf, STONE, dict(yaw=20, pitch=32)),
    "hijabs": (clothes.hijabs, MIST, dict(yaw=20, pitch=22, fill=0.78)),
    "cap": (clothes.cap, SAND, dict(yaw=24, pitch=16, fill=0.72)),
    "sunglasses": (clothes.sunglasses, SAGE, dict(yaw=20, pitch=18, fill=0.84)),
    # Kitchen and living room
    "teapot": (home.iron_teapot, SAND, dict(yaw=12, fill=0.72), ["near"]),
    "kettle": (home.kettle, MIST, dict(yaw=14, fill=0.8)),
    "rice-cooker": (kitchen.rice_cooker, SAGE, dict(yaw=28, pitch=20), ["near"]),
    "humidifier": (home.humidifier, BLUSH, dict(yaw=12)),
    "kitchen-knife": (kitchen.chef_knife, STONE, dict(ABOVE, yaw=-34, fill=0.94), ["near"]),
    "bento-box": (home.bento_box, MIST, dict(yaw=20, pitch=34, fill=0.8), ["near"]),
    "vacuum-mug-navy": (kitchen.vacuum_mug, SAND, dict(yaw=16)),
    "vacuum-mug-ivory": (partial(kitchen.vacuum_mug, "#E9E2D2"), SAGE, dict(yaw=16)),
    "vacuum-mug-coral": (partial(kitchen.vacuum_mug, "#D0644F"), MIST, dict(yaw=16)),
    "coffee-set": (kitchen.coffee_set, SAGE, dict(yaw=14), ["near"]),
    "clay-pot": (home.clay_pot, MIST, dict(yaw=14, pitch=20, fill=0.8)),
    "noodle-bowls": (home.noodle_bowls, BLUSH, dict(yaw=16, pitch=30, fill=0.84)),
    "towels": (clothes.towels, STONE, dict(yaw=22)),
    "paper-lamp": (home.paper_lamp, SAGE, dict(yaw=26)),
    "flower-vase": (home.flower_vase, STONE, dict(yaw=0, fill=0.82)),
    # Paper, toys and tools
    "fountain-pen": (pens.fountain_pen, MIST, dict(ABOVE, yaw=-18), ["near"]),
    "ink": (desk.ink, SAND, dict(yaw=18, pitch=20, fill=0.62)),
    "notebook": (desk.notebook, BLUSH, dict(yaw=16)),
    "brush-pens": (desk.brush_pens, SAND, dict(yaw=12, pitch=54, fill=0.84)),
    "textbook": (desk.textbook, SAGE, dict(yaw=16)),
    "manga-set": (desk.manga_set, STONE, dict(yaw=10, pitch=12, fill=0.82)),
    "teddy-bear": (play.teddy_bear, BLUSH, dict(yaw=16), ["side"]),
    "robot-kit": (play.robot, MIST, dict(yaw=20, fill=0.8), ["near"]),
    "wooden-blocks": (play.wooden_blocks, SAND, dict(yaw=16, pitch=24, fill=0.82)),
    "kendama": (play.kendama, SAGE, dict(yaw=14)),
    "rally-car": (toys.rally_car, STONE, dict(yaw=32, pitch=20, fill=0.86), ["side"]),
    "diapers": (play.diapers, SAND, dict(yaw=18)),
    "toolbox": (workshop.toolbox, MIST, dict(yaw=22, fill=0.8)),
    "drill": (workshop.drill, SAND, dict(yaw=16)),
    "pull-saw": (workshop.pull_saw, SAGE, dict(yaw=-20, pitch=52, fill=0.94)),
    "tape-measure": (workshop.tape_measure, BLUSH, dict(yaw=18, pitch=20, fill=0.84)),
    # Food, and a surprise
    "green-tea": (food.tea_bags, SAND, dict(yaw=10, pitch=16)),
    "matcha": (food.matcha, BLUSH, dict(yaw=14, pitch=24)),
    "cup-noodles": (food.cup_noodles, SAGE, dict(yaw=12, pitch=18, fill=0.82)),
    "biscuits": (food.biscuits, STONE, dict(yaw=12, pitch=24)),
    "soy-sauce": (food.soy_sauce, SAND, dict(yaw=14)),
    "rice-crackers": (food.rice_crackers, MIST, dict(yaw=12)),
    "lucky-bag": (food.lucky_bag, STONE, dict(yaw=22)),
}

# How a further picture differs from the first.
ANGLES = {
    "side": lambda view: dict(view, yaw=-view["yaw"] - 16),
    "near": lambda view: dict(
        view, yaw=view["yaw"] + 12, pitch=view.get("pitch", 14) + 6, fill=1.5
    ),
}


def electronics():
    studio.group(sound.headphones, at=(-2.3, 0.2, 0), turn=(0, 0, -20))
    studio.group(cameras.rangefinder, at=(0, 0, 0), turn=(0, 0, 10), size=1.1)
    studio.group(phones.speaker, at=(2.0, 0.5, 0), size=1.1)
    studio.group(computers.leaning_controller, at=(3.9, -0.1, 0), turn=(0, 0, -16), size=0.85)
    studio.group(phones.smartphone, at=(-4.5, 0.1, 0), turn=(0, 0, 8))


def beauty():
    studio.group(skin_care.cleansing_oil, at=(-2.2, 0.4, 0))
    studio.group(cosmetics.hair_oil, at=(-3.9, 0, 0), turn=(0, 0, 10))
    studio.group(clothes.handbag, at=(0.1, 0.4, 0), turn=(0, 0, -12), size=1.1)
    studio.group(cosmetics.lipstick, at=(2.0, -0.4, 0), size=0.9)
    studio.group(clothes.hijabs, at=(4.0, 0.2, 0), turn=(0, 0, -14))


def household():
    studio.group(home.iron_teapot, at=(-0.1, 0.2, 0), turn=(0, 0, 8), size=1.1)
    studio.group(home.flower_vase, at=(-2.4, 0.8, 0), size=0.85)
    studio.group(kitchen.coffee_set, at=(2.3, 0.3, 0), size=0.95)
    studio.group(play.teddy_bear, at=(4.2, 0.3, 0), turn=(0, 0, -14))
    studio.group(home.noodle_bowls, at=(-4.3, -0.1, 0), size=0.8)


# Wide windows show two thirds of its height, phones the middle of its width.
COVER = dict(size=(1280, 400), yaw=0, pitch=12, fill=0.7)

PICTURES = {
    "stores/akiba-point": (electronics, MIST, COVER),
    "stores/hana-house": (beauty, BLUSH, COVER),
    "stores/machiya": (household, SAND, COVER),
}
for name, (build, ground, view, *more) in GOODS.items():
    view = dict(view, size=(800, 800))
    PICTURES[f"products/{name}"] = (build, ground, view)
    for angle in more[0] if more else []:
        PICTURES[f"products/{name}-{angle}"] = (build, ground, ANGLES[angle](view))
