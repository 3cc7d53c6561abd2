/*
 * Holds the labels and the built-in price ranges of what a traveller carries, and combines stored
 * ranges with them. The keys of the labels define the categories, so a label without a range
 * doesn't compile.
 */
import { mergeRanges, type PriceRange } from "./price-ranges";

export const TRIP_CATEGORY_LABELS = {
  mobile: "📱 Mobile / Smartphone",
  laptop: "💻 Laptop",
  tablet: "📟 Tablet",
  camera_body: "📷 Camera Body",
  camera_lens: "🔭 Camera Lens",
  gaming_controller: "🎮 Gaming Controller",
  console: "🕹️ PlayStation / Console",
  headphones: "🎧 Headphones",
  watch: "⌚ Watch",
  fashion: "👗 Fashion / Clothing",
  box_package: "📦 Box / Package",
  default: "➕ Other Items",
} as const;

type TripCategory = keyof typeof TRIP_CATEGORY_LABELS;

/** `config/tripCustomerPricing`: the customers' prices for a traveller, in Yen. */
type TripCustomerPricingConfig = Record<TripCategory, PriceRange>;

/**
 * With one argument, the price is fixed: `range(7500)` is from 7500 to 7500.
 */
const range = (min: number, max = min): PriceRange => ({ min, max });

export const DEFAULT_TRIP_CUSTOMER_PRICING: TripCustomerPricingConfig = {
  mobile: range(7500),
  laptop: range(8000),
  tablet: range(7500),
  camera_body: range(6000),
  camera_lens: range(4000, 12000),
  gaming_controller: range(3000),
  console: range(11000),
  headphones: range(1500, 3000),
  watch: range(1000, 20000),
  fashion: range(1900),
  box_package: range(1900),
  default: range(1900),
};

/**
 * `mergeRanges` takes the built-in ranges first and returns the function that reads a stored
 * document. That function drops unknown keys and keeps the built-in range where a stored one is
 * incomplete.
 */
export const mergeTripPricing = mergeRanges(DEFAULT_TRIP_CUSTOMER_PRICING);
