import { CUSTOMS_CATEGORIES } from "../../../src/pricing/categories";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { isPricedByWeight } from "../../../src/pricing/weighed-delivery";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import type { JapanItem } from "../../pretend-japan/find-item";
import { toProduct } from "../../pretend-japan/to-product";

/** It costs what it weighs, and no customs come on top. */
const isPlain = (category: string): boolean =>
  isPricedByWeight(category) && !CUSTOMS_CATEGORIES.has(category);

/**
 * What a thing is, as its buyer has said. A page that tells of something for which more may come on top is
 * believed instead: nobody saves by calling a laptop a book.
 */
export function believedCategory(
  pricing: MasterPricingConfig,
  item: JapanItem | null,
  said: string,
): string {
  const read = item && isPlain(said) && guessDraftCategory(pricing, toProduct(item));
  return read && !isPlain(read) ? read : said;
}
