import { flag, oneOf, orNull, type ReadBy, record, text, texts } from "../../../lib/record-table";
import { asText } from "../../../lib/records";
import { endOfDhakaDay } from "../../../lib/time";
import { parseTypedNumber, parseTypedTaka, parseTypedYen } from "../../../lib/typed-numbers";
import { CONDITION_LABELS, type DailyItem } from "../../../picks/daily-item";
import { marketplaceFromUrl } from "../../../picks/item-marketplace";
import { normalizePickDiscount } from "../../../picks/pick-discount";
import {
  computePickOffer,
  type PickOffer,
  pickPricingInputs,
  storedPrices,
} from "../../../picks/pick-offer";
import {
  CUSTOMS_CATEGORIES,
  PRICING_CATEGORIES,
  PRICING_CATEGORY_LABELS,
  WEIGH_CATEGORIES,
} from "../../../pricing/categories";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import type { ItemPhotos } from "./item-photos";

/** The item form. Numbers are kept as typed text. */
export const DAILY_ITEM_FORM = record({
  link: text(),
  name: text(),
  priceJPY: text(),
  weightKg: text(),
  lengthCm: text(),
  widthCm: text(),
  heightCm: text(),
  /** For cameras: sold for parts. */
  junk: flag,
  withBox: flag,
  /** Delivery cost per piece in Taka, for items without a calculated one. */
  teamDelivery: text(),
  /** Domestic shipping in Japan. */
  domesticJpy: text(),
  /** Null uses the category's default. */
  customs: orNull(flag),
  category: (typed) => asText(typed) || (PRICING_CATEGORIES[0] ?? "default"),
  condition: (typed) => asText(typed) || "used",
  /** Main photo first. */
  images: texts,
  /** Storage path of each photo; empty for photos on other sites. */
  imagePaths: texts,
  discountType: oneOf("none", "pct", "bdt"),
  discountValue: text(),
  /** Last day, "2026-01-31". */
  discountEnds: text(),
  /** Usual price in shops in Bangladesh. */
  bdMarket: text(),
  bdShow: flag,
});

export type DailyItemForm = ReadBy<typeof DAILY_ITEM_FORM>;

/** Current prices and exchange rate. */
export type Prices = { pricing: MasterPricingConfig; rate: number };

export const CATEGORY_OPTIONS = Object.entries(PRICING_CATEGORY_LABELS);
export const CONDITION_OPTIONS = Object.entries(CONDITION_LABELS);

export const emptyDailyItemForm = (): DailyItemForm => DAILY_ITEM_FORM(null);

/** The typed number if it is above 0, otherwise 0. */
export const toPositiveNumber = (typed: string): number =>
  Math.max(0, parseTypedNumber(typed) ?? 0);

/** A typed price; 0 for none. */
export const yenOf = (typed: string): number => parseTypedYen(typed) ?? 0;
export const takaOf = (typed: string): number => parseTypedTaka(typed) ?? 0;

const typedOf = (stored: number): string => (stored > 0 ? String(stored) : "");

export function dailyItemToForm(item: DailyItem): DailyItemForm {
  const { link, name, category, condition, images, imagePaths, junk, withBox, discount } = item;
  const endsAtMs = discount?.endsAtMs;
  return {
    link,
    name,
    category,
    condition,
    images,
    imagePaths,
    junk,
    withBox,
    priceJPY: typedOf(item.priceJPY),
    weightKg: typedOf(item.weightKg),
    lengthCm: typedOf(item.lengthCm),
    widthCm: typedOf(item.widthCm),
    heightCm: typedOf(item.heightCm),
    teamDelivery: typedOf(item.teamDeliveryBdt),
    domesticJpy: typedOf(item.domesticShippingJpy),
    customs: item.needsCustoms,
    discountType: discount?.type ?? "none",
    discountValue: discount ? String(discount.value) : "",
    discountEnds: endsAtMs ? new Date(endsAtMs).toISOString().slice(0, 10) : "",
    bdMarket: typedOf(item.bdMarketBDT),
    bdShow: item.bdMarketBDT > 0 && item.showBdCompare,
  };
}

/** The form with its photos as a single value, so that two people's photos are never mixed. */
export type DailyItemEdit = Omit<DailyItemForm, keyof ItemPhotos> & { photos: [ItemPhotos] };

export const toItemEdit = ({ images, imagePaths, ...form }: DailyItemForm): DailyItemEdit => ({
  ...form,
  photos: [{ images, imagePaths }],
});

export const fromItemEdit = ({ photos: [photos], ...form }: DailyItemEdit): DailyItemForm => ({
  ...form,
  ...photos,
});

/** The stored fields that decide the delivery price. */
const parcelOf = (form: DailyItemForm) => ({
  weightKg: toPositiveNumber(form.weightKg),
  lengthCm: toPositiveNumber(form.lengthCm) || null,
  widthCm: toPositiveNumber(form.widthCm) || null,
  heightCm: toPositiveNumber(form.heightCm) || null,
  junk: form.junk,
  withBox: form.withBox,
  teamDeliveryBdt: takaOf(form.teamDelivery) || null,
  domesticShippingJpy: yenOf(form.domesticJpy),
});

/** Valid until the end of the last day in Bangladesh. */
const discountOf = ({ discountType, discountValue, discountEnds }: DailyItemForm) =>
  normalizePickDiscount({
    type: discountType,
    value: toPositiveNumber(discountValue),
    endsAtMs: discountEnds && endOfDhakaDay(discountEnds),
  });

const marketPriceOf = ({ bdMarket }: DailyItemForm): number | null => takaOf(bdMarket) || null;

/** What customers would pay for the item in its current form; null without a price in Yen. */
export const formPickOffer = (form: DailyItemForm, { pricing, rate }: Prices): PickOffer | null =>
  computePickOffer(
    pricing,
    {
      ...pickPricingInputs({ ...parcelOf(form), link: form.link.trim(), marketplace: "" }),
      priceJPY: yenOf(form.priceJPY),
      category: form.category,
      discount: discountOf(form),
      bdMarketBDT: marketPriceOf(form),
    },
    rate,
  );

export const defaultNeedsCustoms = (category: string): boolean => CUSTOMS_CATEGORIES.has(category);

/** The fields to store, with current prices. */
export function dailyItemRecordFields(form: DailyItemForm, prices: Prices) {
  const { category, condition, images, imagePaths, customs, bdShow } = form;
  const link = form.link.trim();
  const bdMarketBDT = marketPriceOf(form);
  const offer = formPickOffer(form, prices);
  return {
    link,
    category,
    condition,
    images,
    imagePaths,
    bdMarketBDT,
    ...parcelOf(form),
    name: form.name.trim(),
    priceJPY: yenOf(form.priceJPY),
    needsCustoms: customs ?? defaultNeedsCustoms(category),
    isBig: WEIGH_CATEGORIES.has(category),
    imageUrl: images[0] ?? "",
    imagePath: imagePaths[0] ?? "",
    marketplace: marketplaceFromUrl(link),
    discount: discountOf(form),
    showBdCompare: bdShow && bdMarketBDT !== null,
    ...(offer && storedPrices(offer)),
  };
}

const isClear = (typed: string, sum: number | null) => !typed.trim() || sum !== null;

/** True if all required fields are filled in, and no price is ambiguous. */
export const isItemComplete = (form: DailyItemForm): boolean =>
  form.link.trim() !== "" &&
  form.name.trim() !== "" &&
  yenOf(form.priceJPY) > 0 &&
  isClear(form.domesticJpy, parseTypedYen(form.domesticJpy)) &&
  isClear(form.teamDelivery, parseTypedTaka(form.teamDelivery)) &&
  isClear(form.bdMarket, parseTypedTaka(form.bdMarket));
