/*
 * Rebuilds what the staff editor shows for a stored quotation, without letting changed prices
 * alter what the customer was offered. It starts from the saved editing state or, if staff never
 * edited the quotation, derives one from the public document and its customer. Item prices are
 * then fixed first and the discount last, because the discount is worked out from the items.
 */
import { DAY_MS } from "../../../src/lib/time";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import type { ProxyQuote, ProxyQuoteItem } from "../../../src/quotation/quotation";
import { priceStudioLine, priceStudioQuote } from "../../../src/quotation/studio-pricing";
import {
  NO_OVERRIDES,
  STUDIO_QUOTE,
  type StudioItem,
  type StudioOverrides,
  type StudioQuoteState,
} from "../../../src/quotation/studio-quote";
import type { Store } from "../../store";
import { storedPricing } from "../../stored-pricing";
import { customerOf, storedQuotation } from "./stored-quotation";
import { STUDIO_RECORD, studioPath } from "./studio-record";

/**
 * Counts from the latest revision, because each write sets the end of validity from its own time.
 * Revised on day 2 and valid until day 5 gives 3 days.
 */
const daysOf = ({ createdAtMs, revisedAtMs, validUntilMs }: ProxyQuote): number =>
  (validUntilMs - (revisedAtMs || createdAtMs)) / DAY_MS;

/** The editing state of a quotation that hasn't been edited yet. */
const toStudioState = (
  quote: ProxyQuote,
  customer: StudioQuoteState["customer"],
): StudioQuoteState =>
  STUDIO_QUOTE({
    ...quote,
    customer,
    channel: quote.source === "website" ? "website" : "other",
    discount: { mode: "auto" },
    validDays: daysOf(quote),
  });

/** Fixes an item's price as if staff had typed it. */
function fixPrice(
  pricing: MasterPricingConfig,
  item: StudioItem,
  rate: number,
  line: ProxyQuoteItem["line"],
): StudioItem {
  const isKept = (now = priceStudioLine(pricing, item, rate)) =>
    now?.itemBdt === line.itemBdt &&
    now.deliveryBdt === line.deliveryBdt &&
    now.feeBdt === line.feeBdt;
  if (isKept()) return item;
  // Starts again from the website's price, so that only the parts that differ get an override.
  // Null leaves a part to the website, and an unknown delivery price is fixed as "tbc".
  const website = priceStudioLine(pricing, { ...item, overrides: NO_OVERRIDES }, rate);
  const overrides: StudioOverrides = {
    ...NO_OVERRIDES,
    itemBdt: website?.itemBdt === line.itemBdt ? null : line.itemBdt,
    delivery: website?.deliveryBdt === line.deliveryBdt ? null : (line.deliveryBdt ?? "tbc"),
  };
  // The fee is compared only after the other overrides are in place, since they may change it.
  const feeBdt = priceStudioLine(pricing, { ...item, overrides }, rate)?.feeBdt;
  return {
    ...item,
    overrides: { ...overrides, feeBdt: feeBdt === line.feeBdt ? null : line.feeBdt },
  };
}

/**
 * The editing state of a quotation at the prices that its customer sees, because Zemora's current
 * prices may differ.
 */
function atSavedPrices(
  pricing: MasterPricingConfig,
  state: StudioQuoteState,
  { items: quoted, summary: { discountBdt, discount } }: ProxyQuote,
): StudioQuoteState {
  const lines = quoted.map(({ line }) => line);
  const items = state.items.map((item) => {
    // Only items with a yen price have a quoted line. A blank row must not take one, or each later
    // item would get its neighbour's price.
    const line = item.priceJpy > 0 ? lines.shift() : undefined;
    return line ? fixPrice(pricing, item, state.rate, line) : item;
  });
  const kept = { ...state, items };
  // An automatic discount stays automatic while it still gives the saved amount. If 150 was saved
  // and today's rules give 200, it becomes a fixed 150; a saved 0 becomes "none".
  if (priceStudioQuote(pricing, kept).summary.discountBdt === discountBdt) return kept;
  const mode = discountBdt > 0 ? "fixed" : "none";
  return { ...kept, discount: { mode, value: discountBdt, label: discount.label } };
}

/** A stored quotation as its editor shows it: at the prices that its customer sees. */
export function storedStudioState(store: Pick<Store, "get">, id: string): StudioQuoteState {
  const quote = storedQuotation(store, id);
  const edited = store.get(studioPath(id));
  const state = edited ? STUDIO_RECORD(edited).state : toStudioState(quote, customerOf(store, id));
  return atSavedPrices(storedPricing(store), state, quote);
}
