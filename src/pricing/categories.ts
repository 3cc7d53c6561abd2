/*
 * Holds the list of item categories and groups them by how their fees, delivery and customs are
 * handled. The keys of one object supply the type, the runtime list and the check for unknown
 * keys, so a new category has to be added there before a group can name it. The groups may
 * overlap: "watch" is priced by value and may also be subject to customs duty. They take any text,
 * and has() simply answers false for a stored key that isn't a category.
 */
import { ownValue } from "../lib/records";

/** Item categories in the order of the forms. "default" is for everything else. */
export const PRICING_CATEGORY_LABELS = {
  watch: "⌚ Watch",
  cosmetics: "✨ Cosmetics",
  mobile: "📱 Mobile / Smartphone",
  camera_body: "📷 Camera Body",
  camera_lens: "🔭 Camera Lens",
  shoes: "👟 Shoes",
  toys: "🎮 Toys & Hobby",
  drone: "🚁 Drone",
  laptop: "💻 Laptop",
  default: "📦 Other",
  tablet: "📟 Tablet",
  fashion: "👗 Fashion",
  headphones: "🎧 Headphones",
  gaming_console: "🕹️ Gaming Console",
  accessories: "🧢 Accessories",
  bags: "👜 Bags",
  kitchenware: "🍳 Kitchenware",
  supplements: "💊 Supplements",
  stationery: "✏️ Stationery",
  books: "📚 Books",
  sports_gear: "🏋️ Sports Gear",
  baby_products: "🍼 Baby Products",
  home_appliance: "🔌 Home Appliance",
  beauty_device: "💇 Beauty Device",
  figures_anime: "🎎 Figures & Anime",
  jewelry: "💍 Jewelry",
  pet_supplies: "🐾 Pet Supplies",
  trading_cards: "🃏 Trading Cards (Pokémon etc.)",
  luxury_bags: "👛 Luxury Brand Bag / Wallet",
  junk_lot: "🧰 Junk Lot (by kg)",
  car_parts: "🚗 Car Parts & Wheels",
  car_accessories: "🧭 Car Navigation, Dash Cam & Car Audio",
  motorbike_gear: "🏍️ Motorbike Parts & Helmets",
  bicycle_parts: "🚲 Bicycle & Parts",
  phone_accessories: "🔌 Phone Accessories, Chargers & Cables",
  pc_parts: "🖥️ PC Parts, Monitors & Keyboards",
  electronics_parts: "🔋 Electronic Parts & Batteries",
  audio: "🔊 Audio, Speakers & Hi-Fi",
  musical_instruments: "🎸 Musical Instruments",
  fishing: "🎣 Fishing Gear",
  golf: "⛳ Golf",
  camping_outdoor: "🏕️ Camping & Outdoor",
  tools_diy: "🔧 Tools & DIY",
  home_interior: "🛋️ Home & Interior",
  garden: "🪴 Garden & Bonsai",
  health_care: "🩺 Health & Personal Care",
  perfume: "🌸 Perfume & Fragrance",
  eyewear: "🕶️ Sunglasses & Glasses",
  kids_fashion: "🧒 Kids' Clothing",
  kimono: "👘 Kimono & Yukata",
  food_snacks: "🍡 Japanese Food & Snacks",
  collectibles: "🏺 Antiques & Collectibles",
  media: "💿 CDs, DVDs & Records",
} as const;

/**
 * Derived from the object's keys, so removing a key there makes each group or rule that still
 * names it fail to compile.
 */
export type PricingCategory = keyof typeof PRICING_CATEGORY_LABELS;

/**
 * Object.keys() is typed as string[], hence the cast. The keys come in the order in which they are
 * written, which holds only while none of them looks like a whole number: such a key would move to
 * the front.
 */
export const PRICING_CATEGORIES = Object.keys(PRICING_CATEGORY_LABELS) as PricingCategory[];

// Sets of texts, because stored keys may be unknown.
const categories = (...keys: PricingCategory[]): ReadonlySet<string> => new Set(keys);

/** The delivery price depends on the value, not the weight. */
export const VALUE_CATEGORIES = categories("watch", "trading_cards", "jewelry", "luxury_bags");

/** Staff set the delivery price. */
export const CONTACT_ONLY_CATEGORIES = categories("mobile", "laptop", "tablet");

/**
 * `satisfies` checks the text against the categories but keeps its literal type, so a misspelled
 * key fails to compile.
 */
export const CAMERA_BODY_CATEGORY = "camera_body" satisfies PricingCategory;

/** The delivery price is known only after weighing. */
export const WEIGH_CATEGORIES = categories("home_appliance", "gaming_console", "drone", "junk_lot");

/**
 * Cuts across the delivery groups: "mobile" is also contact-only and "drone" is also weighed,
 * while "camera_lens" and "headphones" are in neither. Membership here therefore doesn't tell how
 * delivery is priced.
 */
export const ELECTRONICS_CATEGORIES = categories(
  "mobile",
  "laptop",
  "tablet",
  "camera_body",
  "gaming_console",
  "drone",
  "camera_lens",
  "headphones",
  "beauty_device",
  "home_appliance",
);

/** These have the service fee of "default". */
export const DEFAULT_FEE_CATEGORIES = categories(
  "car_parts",
  "car_accessories",
  "motorbike_gear",
  "bicycle_parts",
  "phone_accessories",
  "pc_parts",
  "electronics_parts",
  "audio",
  "musical_instruments",
  "fishing",
  "golf",
  "camping_outdoor",
  "tools_diy",
  "home_interior",
  "garden",
  "health_care",
  "perfume",
  "eyewear",
  "kids_fashion",
  "kimono",
  "food_snacks",
  "collectibles",
  "media",
);

/** Customs duty may apply. */
export const CUSTOMS_CATEGORIES = categories(
  "mobile",
  "laptop",
  "tablet",
  "camera_body",
  "gaming_console",
  "drone",
  "cosmetics",
  "fashion",
  "toys",
  "watch",
  "jewelry",
  "luxury_bags",
  "home_appliance",
  "beauty_device",
  "supplements",
);

/**
 * Object.hasOwn() ignores inherited names, so "constructor" is not a category, although the `in`
 * operator would find it. "default" does count as one.
 */
export const isPricingCategory = (key: string): key is PricingCategory =>
  Object.hasOwn(PRICING_CATEGORY_LABELS, key);

/** Returns the category's name without its emoji. */
export const pricingCategoryLabel = (key: string): string =>
  (ownValue<string>(PRICING_CATEGORY_LABELS, key) ?? "").replace(/^[^\p{L}\p{N}]+/u, "");
