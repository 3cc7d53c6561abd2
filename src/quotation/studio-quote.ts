import {
  list,
  number,
  oneOf,
  orNull,
  type ReadBy,
  record,
  rounded,
  text,
} from "../lib/record-table";
import { asText } from "../lib/records";
import { isPricingCategory } from "../pricing/categories";
import { OTHER_SHOP_LABEL } from "../proxy/marketplaces";
import { clampQuantity } from "../proxy/request-draft";

export const STUDIO_CHANNELS = ["whatsapp", "messenger", "phone", "website", "other"] as const;

export const DISCOUNT_MODES = ["auto", "none", "fixed", "pct"] as const;

export const MAX_STUDIO_ITEMS = 30;
export const MAX_VALID_DAYS = 60;
export const MAX_STUDIO_TEXT = 1_500;

const amount = orNull(number(0));

/**
 * The prices that staff typed instead of the website's, for all pieces together; null when
 * nothing was typed.
 */
const OVERRIDES = record({
  itemBdt: amount,
  /** "tbc" means to be confirmed later. */
  delivery: (stored) => (stored === "tbc" ? stored : amount(stored)),
  /** Only one of these two can be set. */
  feePct: amount,
  feeBdt: amount,
  totalBdt: amount,
});

export type StudioOverrides = ReadBy<typeof OVERRIDES>;

const ITEM = record({
  title: text(300),
  url: text(500),
  imageUrl: text(500),
  marketplace: text(100),
  category: (stored) => (isPricingCategory(asText(stored)) ? asText(stored) : "default"),
  quantity: clampQuantity,
  /** Per piece; 0 when unknown. */
  priceJpy: rounded(0, 100_000_000),
  /** Also shown to the customer. */
  notes: text(1_000),
  overrides: OVERRIDES,
});

export type StudioItem = ReadBy<typeof ITEM>;

/** A quotation in the staff's editor. Customers only see a part of it. */
export const STUDIO_QUOTE = record({
  customer: record({ name: text(200), phone: text(200), address: text(500), email: text(200) }),
  channel: oneOf(...STUDIO_CHANNELS),
  /** Taka per yen. */
  rate: number(0),
  items: list(ITEM, MAX_STUDIO_ITEMS),
  /** Additional charges, or discounts below 0. */
  extras: list(
    record({ label: text(100), amountBdt: rounded(-100_000_000, 100_000_000) }),
    MAX_STUDIO_ITEMS,
  ),
  discount: record({ mode: oneOf(...DISCOUNT_MODES), value: number(0), label: text(100) }),
  validDays: rounded(1, MAX_VALID_DAYS),
  terms: text(MAX_STUDIO_TEXT),
  internalNote: text(MAX_STUDIO_TEXT),
});

export type StudioQuoteState = ReadBy<typeof STUDIO_QUOTE>;

export const blankStudioItem = (): StudioItem => ITEM({ marketplace: OTHER_SHOP_LABEL });

export const NO_OVERRIDES = OVERRIDES({});

export const defaultStudioState = (rate: number): StudioQuoteState =>
  STUDIO_QUOTE({ rate: rate || 0.84, items: [blankStudioItem()], validDays: 3 });
