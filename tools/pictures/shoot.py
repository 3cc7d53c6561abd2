"""Takes the pictures: blender -b -P shoot.py -- FOLDER [NAME …]"""

import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).parent))
sys.dont_write_bytecode = True

import shop
import studio
from goods import bags, cameras, kitchen, pens, shoes, skin_care, sound, toys, watches


def showroom():
    """Four goods on podiums."""
    podium = studio.surface("#F0DDB0", 0.7)
    for x, y, radius, height in [
        (-1.55, 0.2, 0.95, 0.5),
        (0.35, 0.75, 1.15, 1.0),
        (2.1, 0.15, 0.8, 0.7),
    ]:
        studio.disc(radius, height, podium, 0.03, at=(x, y, 0))
    studio.group(skin_care.cleansing_oil, at=(-1.55, 0.2, 0.5), turn=(0, 0, 6))
    studio.group(sound.headphones, at=(0.35, 0.75, 1.0), turn=(0, 0, -24))
    studio.group(kitchen.vacuum_mug, at=(2.1, 0.15, 0.7), turn=(0, 0, -4))
    studio.group(pens.fountain_pen, at=(0.3, -1.5, 0), turn=(0, 0, -12))


def from_japan():
    studio.group(bags.briefcase, at=(1.25, 1.1, 0), turn=(0, 0, -16), size=1.5)
    studio.group(shoes.sneakers, at=(-1.1, -0.4, 0), turn=(0, 0, 20))


def on_slate():
    slate = studio.surface("#3A3F45", 0.7, grain=0.6)
    studio.box((4.8, 3.1, 0.16), slate, 0.02, at=(0.1, 0, 0.08))
    studio.group(cameras.rangefinder, at=(-0.7, 0.4, 0.16), turn=(0, 0, 20), size=1.15)
    studio.group(watches.vintage_watch, at=(1.4, -0.2, 0.11), turn=(0, 0, -14), size=0.74)


# Each service has a ground of its own.
SAND, MIST, STONE = "#E9DDC8", "#D3DFEA", "#DDD6CF"
FLAT = dict(yaw=-18, pitch=52, fill=0.84)
BAND = dict(yaw=24, pitch=8, fill=0.72)
# A card with a price lies over the lower edge.
HERO = dict(size=(960, 960), yaw=0, lift=0.06)

PICTURES = {
    "hero-1": (showroom, "#FFEDB4", dict(HERO, pitch=14, fill=0.86)),
    "hero-2": (from_japan, "#C9DCFF", dict(HERO, pitch=18, fill=0.86)),
    "hero-3": (on_slate, "#FFD3D0", dict(HERO, pitch=18, fill=0.9)),
    "shop-01": (skin_care.cleansing_oil, SAND, dict(yaw=10)),
    "shop-02": (bags.backpack, SAND, dict(yaw=28)),
    "shop-03": (skin_care.essence, SAND, dict(yaw=8)),
    "shop-04": (pens.fountain_pen, SAND, FLAT),
    "shop-05": (kitchen.vacuum_mug, SAND, dict(yaw=16)),
    "shop-06": (sound.headphones, SAND, dict(yaw=32)),
    "shop-07": (kitchen.rice_cooker, SAND, dict(yaw=28, pitch=20)),
    "shop-08": (skin_care.sunscreen, SAND, dict(yaw=10)),
    "shop-09": (toys.virtual_pet, SAND, dict(yaw=18)),
    "shop-10": (kitchen.coffee_set, SAND, dict(yaw=14)),
    "proxy-01": (shoes.sneakers, MIST, dict(yaw=-22, pitch=26, fill=0.84)),
    "proxy-02": (bags.briefcase, MIST, dict(yaw=26)),
    "proxy-03": (watches.diver_watch, MIST, BAND),
    "proxy-04": (cameras.reflex_camera, MIST, dict(yaw=-24, pitch=16, fill=0.8)),
    "proxy-05": (sound.studio_headphones, MIST, dict(yaw=-28)),
    "proxy-06": (kitchen.dripper_stand, MIST, dict(yaw=20)),
    "proxy-07": (pens.amber_pen, MIST, FLAT),
    "proxy-08": (bags.daypack, MIST, dict(yaw=-24)),
    "proxy-09": (skin_care.serum, MIST, dict(yaw=14)),
    "proxy-10": (watches.digital_watch, MIST, BAND),
    "auction-01": (cameras.rangefinder, STONE, dict(yaw=24, pitch=16, fill=0.8)),
    "auction-02": (toys.console, STONE, dict(yaw=-30, pitch=8)),
    "auction-03": (watches.vintage_watch, STONE, BAND),
    "auction-04": (watches.chronograph, STONE, BAND),
    "auction-05": (cameras.compact_camera, STONE, dict(yaw=-26, pitch=18, fill=0.8)),
    "auction-06": (bags.backpack, STONE, dict(yaw=-30)),
    "auction-07": (watches.dress_watch, STONE, dict(BAND, yaw=-22)),
    "auction-08": (toys.rally_car, STONE, dict(yaw=32, pitch=20, fill=0.84)),
    "auction-09": (sound.microphone, STONE, dict(yaw=18)),
    "auction-10": (kitchen.chef_knife, STONE, dict(FLAT, yaw=-34, fill=0.94)),
    **shop.PICTURES,
}

folder, *wanted = sys.argv[sys.argv.index("--") + 1 :]

for name in wanted or PICTURES:
    build, ground, view = PICTURES[name]
    studio.open_studio(ground)
    build()
    studio.photograph(f"{folder}/{name}.png", **view)
