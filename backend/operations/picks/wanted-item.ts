import type { Sentence } from "../../../src/lib/sentence";
import { type DailyItem, toDailyItem } from "../../../src/picks/daily-item";
import type { JapanOrderLine } from "../../../src/picks/operations";
import { type PickOfferInput, pickPricingInputs } from "../../../src/picks/pick-offer";
import { isOversizedItem } from "../../../src/pricing/bulky-items";
import { CUSTOMS_CATEGORIES } from "../../../src/pricing/categories";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import { findItem, type JapanItem } from "../../pretend-japan/find-item";
import { soldOutOption } from "../../pretend-japan/sold-out-option";
import { toProduct } from "../../pretend-japan/to-product";
import type { Store } from "../../store";

/** What a line of the Japan cart is for. */
export type WantedItem = {
  pick: DailyItem;
  /** By which it is priced. */
  input: PickOfferInput;
  /** Why it can't be bought at once, whatever it costs. */
  obstacle: Sentence | null;
};

export const DELIVERY_UNKNOWN: Sentence = {
  en: "Zemora needs to price the delivery first.",
  bn: "আগে Zemora ডেলিভারি চার্জ হিসাব করবে।",
};

function obstacleOf(item: JapanItem, note: string | undefined): Sentence | null {
  if (item.good.ban) return item.good.ban;
  if (item.lot) {
    return {
      en: "This is an auction. Bid on it with Zem Bid.",
      bn: "এটি নিলামের পণ্য। Zem Bid দিয়ে বিড করুন।",
    };
  }
  if (toProduct(item).hasChoices && !note?.trim()) {
    return {
      en: "Choose a size or colour first.",
      bn: "আগে সাইজ বা রং বেছে নিন।",
    };
  }
  const option = soldOutOption(item, note);
  return option
    ? {
        en: `${option} is sold out — choose another.`,
        bn: `${option} শেষ হয়ে গেছে — অন্য একটি বেছে নিন।`,
      }
    : null;
}

/** A page in Japan as if staff had listed it, with no more facts than it shows. */
function toPick(item: JapanItem, pricing: MasterPricingConfig): DailyItem {
  const product = toProduct(item);
  const category = guessDraftCategory(pricing, product);
  return toDailyItem("", {
    link: product.url,
    name: product.title,
    priceJPY: product.priceJpy,
    images: product.images,
    marketplace: product.sourceLabel,
    category,
    needsCustoms: CUSTOMS_CATEGORIES.has(category),
    status: item.isGone ? "sold" : "available",
    lastCheck: { conditions: item.good.terms },
  });
}

/** Finds a listed item by its id, any other by its link; null when nobody here knows it. */
export function findWantedItem(
  { get, find }: Store,
  pricing: MasterPricingConfig,
  { pickId, url = "", note }: JapanOrderLine,
  now: number,
): WantedItem | null {
  const linked = pickId ? null : findItem(url, now);
  if (linked) {
    const pick = toPick(linked, pricing);
    const isBig = isOversizedItem(pick.name);
    return {
      pick,
      // As the cart prices a link.
      input: { ...pick, ...pickPricingInputs(null), source: pick.link },
      obstacle: obstacleOf(linked, note) ?? (isBig ? DELIVERY_UNKNOWN : null),
    };
  }
  const [listed] = pickId
    ? [{ id: pickId, data: get(`dailyItems/${pickId}`) }]
    : find({ collection: "dailyItems", where: [{ field: "link", op: "==", value: url }] });
  if (!listed?.data) return null;
  const pick = toDailyItem(listed.id, listed.data);
  const item = findItem(pick.link, now);
  return {
    pick,
    input: { ...pick, ...pickPricingInputs(pick) },
    obstacle: item && obstacleOf(item, note),
  };
}
