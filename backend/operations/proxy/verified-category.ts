import { CUSTOMS_CATEGORIES } from "../../../src/pricing/categories";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { isPricedByWeight } from "../../../src/pricing/weighed-delivery";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import type { JapanItem } from "../../japan/item";
import { toProduct } from "../../japan/to-product";

/** Whether delivery depends only on the weight, without customs. */
const isPlain = (category: string): boolean =>
  isPricedByWeight(category) && !CUSTOMS_CATEGORIES.has(category);

/**
 * The category that decides the price. Normally the customer's choice, but if the page shows that
 * a more expensive one applies, that one: a laptop can't be ordered as a book.
 */
export function verifiedCategory(
  pricing: MasterPricingConfig,
  item: JapanItem | null,
  said: string,
): string {
  const read = item && isPlain(said) && guessDraftCategory(pricing, toProduct(item));
  return read && !isPlain(read) ? read : said;
}
