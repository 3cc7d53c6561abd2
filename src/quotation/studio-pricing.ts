/*
 * Prices a quotation in the staff's editor, combining the website's prices with the values typed
 * over them. Each item is priced first on its own, and the resulting lines are then added up with
 * the extra charges, from which the discount is taken. Items without a price stay in the list of
 * lines as null, because items and lines are matched by position when the customer's view is made.
 * Nothing here changes the state it is given.
 */
import { roundHalfUp, roundTo } from "../lib/money";
import { sumOf } from "../lib/numbers";
import { pricingCategoryLabel } from "../pricing/categories";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { type BasketSummary, type MultiItemSaving, multiItemSaving } from "../pricing/proxy-basket";
import { type PricedProxyLine, priceProxyLine } from "../pricing/proxy-pricing";
import { SPECIAL_DISCOUNT } from "./quotation";
import type { StudioItem, StudioOverrides, StudioQuoteState } from "./studio-quote";

/** An item's price, including the values typed by staff. */
export type StudioLine = PricedProxyLine & {
  /** Which sums were typed by staff. */
  manual: { item: boolean; delivery: boolean; fee: boolean; total: boolean };
  /** The price on the website. */
  autoTotalBdt: number;
};

/**
 * 0 counts as a typed amount, so staff can make something free. Null, "tbc", negative and
 * non-finite values count as not typed.
 */
const isSet = (override: unknown): override is number =>
  typeof override === "number" && Number.isFinite(override) && override >= 0;

/**
 * Rounded to one decimal: 500 on 12,000 gives 4.2. An item at 0 has no meaningful percentage, and
 * the check avoids dividing by it.
 */
const percentOf = (feeBdt: number, itemBdt: number): number =>
  itemBdt > 0 ? roundTo((feeBdt / itemBdt) * 100, 1) : 0;

type Fee = Pick<StudioLine, "feeBdt" | "feePct">;

/**
 * A typed amount wins over a typed percentage, and either wins over the website's fee. The result
 * holds both forms, so they describe the same fee.
 */
function feeOn(itemBdt: number, website: PricedProxyLine, typed: StudioOverrides): Fee {
  if (isSet(typed.feeBdt)) {
    const feeBdt = roundHalfUp(typed.feeBdt);
    return { feeBdt, feePct: percentOf(feeBdt, itemBdt) };
  }
  if (isSet(typed.feePct)) {
    // The percentage is rounded before it is used, so the fee matches the percentage shown: 7.55
    // becomes 7.6, which on 10,000 is 760.
    const feePct = roundTo(typed.feePct, 1);
    return { feeBdt: roundHalfUp((itemBdt * feePct) / 100), feePct };
  }
  const { feeBdt, feePct } = website;
  // With the item's price unchanged, the website's fee is kept as it is, because recalculating it
  // from the percentage might not give the same amount.
  if (itemBdt === website.itemBdt) return { feeBdt, feePct };
  return { feeBdt: Math.max(0, roundHalfUp((itemBdt * feePct) / 100)), feePct };
}

/** Adjusts a line to a typed total: first the fee is reduced, then the item's price. */
function fitInto(totalBdt: number, itemBdt: number, deliveryBdt: number) {
  // The delivery is never reduced. With a delivery of 2,000, a typed total of 1,500 leaves 0 for
  // item and fee, and the line still costs 2,000.
  const rest = Math.max(0, totalBdt - deliveryBdt);
  const item = Math.min(itemBdt, rest);
  const feeBdt = rest - item;
  return { itemBdt: item, feeBdt, feePct: percentOf(feeBdt, item) };
}

/** Prices one item at the quotation's exchange rate; null without a price in yen. */
export function priceStudioLine(
  pricing: MasterPricingConfig,
  item: StudioItem,
  rate: number,
): StudioLine | null {
  const { overrides: typed, url, marketplace } = item;
  const website = priceProxyLine(pricing, { ...item, source: url || marketplace }, rate);
  if (!website) return null;

  const isPending = typed.delivery === "tbc";
  const hasDelivery = isPending || isSet(typed.delivery);
  const hasTotal = isSet(typed.totalBdt);
  const itemBdt = isSet(typed.itemBdt) ? roundHalfUp(typed.itemBdt) : website.itemBdt;
  const deliveryBdt = isPending
    ? null
    : isSet(typed.delivery)
      ? roundHalfUp(typed.delivery)
      : website.deliveryBdt;
  // The order matters: a typed total comes last and replaces both the item's price and any typed
  // fee. An unconfirmed delivery takes nothing from that total.
  const sums = {
    itemBdt,
    ...feeOn(itemBdt, website, typed),
    ...(isSet(typed.totalBdt) && fitInto(roundHalfUp(typed.totalBdt), itemBdt, deliveryBdt ?? 0)),
  };
  // A typed delivery covers all pieces, so the website's price per piece no longer applies. The
  // total is added up again from its parts instead of copying the typed one, so they agree. The
  // item also counts as manual when a typed total has lowered its price.
  return {
    ...website,
    ...(hasDelivery && { unitDeliveryBdt: null, deliveryMode: "contact" as const }),
    ...sums,
    deliveryBdt,
    totalBdt: sums.itemBdt + sums.feeBdt + (deliveryBdt ?? 0),
    manual: {
      item: isSet(typed.itemBdt) || sums.itemBdt !== website.itemBdt,
      delivery: hasDelivery,
      fee: hasTotal || isSet(typed.feeBdt) || isSet(typed.feePct),
      total: hasTotal,
    },
    autoTotalBdt: website.totalBdt,
  };
}

type StudioDiscount = Omit<MultiItemSaving, "kind"> & {
  kind: MultiItemSaving["kind"] | "fixed" | "pct";
};

export type StudioSummary = Omit<BasketSummary, "discount"> & {
  discount: StudioDiscount;
  extrasBdt: number;
  /** Before the discount. */
  subtotalBdt: number;
};

const NO_DISCOUNT: StudioDiscount = { kind: "none", amountBdt: 0, label: "", nextHint: "" };

/**
 * The saving is passed as a function because it is needed only in the "auto" mode. Writing the
 * check as `!(value > 0)` also turns away NaN.
 */
function discountOn(
  subtotalBdt: number,
  { mode, value, label }: StudioQuoteState["discount"],
  saving: () => MultiItemSaving,
): StudioDiscount {
  if (mode === "auto") return saving();
  if (mode === "none" || !(value > 0) || subtotalBdt <= 0) return NO_DISCOUNT;
  const name = label.trim();
  if (mode === "fixed") {
    // Limited to the subtotal, so the quotation's total can't fall below 0.
    const amountBdt = Math.min(subtotalBdt, roundHalfUp(value));
    return { ...NO_DISCOUNT, kind: mode, amountBdt, label: name || SPECIAL_DISCOUNT.en };
  }
  const percent = Math.min(value, 100);
  const amountBdt = roundHalfUp((subtotalBdt * percent) / 100);
  return {
    ...NO_DISCOUNT,
    kind: mode,
    amountBdt,
    label: name || `${SPECIAL_DISCOUNT.en} (${percent}%)`,
  };
}

export function summarizeStudioQuote(
  pricing: MasterPricingConfig,
  lines: readonly (StudioLine | null)[],
  { extras, discount: choice }: Pick<StudioQuoteState, "extras" | "discount">,
): StudioSummary {
  const priced = lines.filter((line) => line !== null);
  const itemsBdt = sumOf(priced, (line) => line.itemBdt);
  const deliveryBdt = sumOf(priced, (line) => line.deliveryBdt ?? 0);
  const feeBdt = sumOf(priced, (line) => line.feeBdt);
  // Extras may be negative. They are part of the subtotal, so a percentage discount applies to
  // them too.
  const extrasBdt = sumOf(extras, ({ amountBdt }) => roundHalfUp(amountBdt));
  const subtotalBdt = itemsBdt + deliveryBdt + feeBdt + extrasBdt;
  const discount = discountOn(subtotalBdt, choice, () => multiItemSaving(pricing, priced));
  return {
    itemsBdt,
    deliveryBdt,
    feeBdt,
    extrasBdt,
    subtotalBdt,
    discountBdt: discount.amountBdt,
    discount,
    totalBdt: subtotalBdt - discount.amountBdt,
    pendingDelivery: priced.filter((line) => line.deliveryBdt === null).length,
  };
}

export function priceStudioQuote(pricing: MasterPricingConfig, state: StudioQuoteState) {
  // Keeps a null for each item without a price, so that `lines[i]` belongs to `items[i]`.
  const lines = state.items.map((item) => priceStudioLine(pricing, item, state.rate));
  return { lines, summary: summarizeStudioQuote(pricing, lines, state) };
}

/** The items shown to the customer: only those with a price. */
export const quotedItems = (items: readonly StudioItem[], lines: readonly (StudioLine | null)[]) =>
  items.flatMap(({ overrides: _typed, ...item }, at) => {
    const line = lines[at];
    if (!line) return [];
    return [{ ...item, condition: "", categoryLabel: pricingCategoryLabel(item.category), line }];
  });

/** The additional charges shown to the customer, each with a name and without empty rows. */
export const quotedExtras = (extras: StudioQuoteState["extras"]): StudioQuoteState["extras"] =>
  extras
    .map(({ label, amountBdt }) => ({
      label: label.trim() || (amountBdt ? "Other" : ""),
      amountBdt,
    }))
    .filter(({ label }) => label);
