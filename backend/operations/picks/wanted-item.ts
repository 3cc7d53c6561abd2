import type { Sentence } from "../../../src/lib/sentence";
import { type DailyItem, toDailyItem } from "../../../src/picks/daily-item";
import type { JapanOrderLine } from "../../../src/picks/operations";
import { type PickOfferInput, pickPricingInputs } from "../../../src/picks/pick-offer";
import { isOversizedItem } from "../../../src/pricing/bulky-items";
import { CUSTOMS_CATEGORIES } from "../../../src/pricing/categories";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import type { JapanItem } from "../../japan/item";
import { findItem } from "../../japan/pages";
import { soldOutOption } from "../../japan/sold-out-option";
import { toProduct } from "../../japan/to-product";
import type { Store } from "../../store";

/** The item behind a line of the Japan cart. */
export type WantedItem = {
  pick: DailyItem;
  /** The basis of its price. */
  input: PickOfferInput;
  /** Why the item can't be bought directly, regardless of its price. */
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

/** Treats a linked page like a listed item, with only the details that the page shows. */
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

/** Finds a listed item by its id, or any item by its link. Returns null if neither is known. */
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
      // The same inputs that the cart uses to price a link.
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
