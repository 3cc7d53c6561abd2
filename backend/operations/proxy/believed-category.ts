import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { isPricedByWeight } from "../../../src/pricing/weighed-delivery";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import type { JapanItem } from "../../pretend-japan/find-item";
import { toProduct } from "../../pretend-japan/to-product";

/**
 * What a thing is, as its buyer has said. A page that tells of something delivered at a price by value
 * is believed instead: nobody saves by calling a laptop a book.
 */
export function believedCategory(
  pricing: MasterPricingConfig,
  item: JapanItem | null,
  said: string,
): string {
  const read = item && isPricedByWeight(said) && guessDraftCategory(pricing, toProduct(item));
  return read && !isPricedByWeight(read) ? read : said;
}
