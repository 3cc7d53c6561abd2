/*
 * Maps an item to the site's product format, leaving out optional fields that don't apply.
 */
import type { ProductFromLink } from "../../src/proxy/product-from-link";
import type { JapanItem } from "./item";
import { shopLabel } from "./shops";

/** The item in the format that the site's pages expect for a link. */
export function toProduct({
  shop,
  id,
  url,
  images,
  good,
  priceJpy,
  isGone,
  lot,
}: JapanItem): ProductFromLink {
  // A single value is no choice: only an option with two or more values counts, and values that
  // are sold out count too.
  const hasChoices = Object.values(good.options ?? {}).some(
    (values) => Object.keys(values).length > 1,
  );
  // Without a lot, or with a missing or zero `buyNowJpy`, that key is absent.
  return {
    url,
    title: good.title,
    priceJpy,
    description: good.description,
    images,
    brand: good.brand ?? "",
    condition: good.used ? "Used" : "New",
    conditionText: good.used ?? "新品",
    categoryPath: good.trail.split(" > "),
    source: shop,
    sourceLabel: shopLabel(shop),
    itemId: id,
    available: !isGone,
    ...(hasChoices && { hasChoices }),
    ...(lot?.series.buyNowJpy && { buyNowJpy: lot.series.buyNowJpy }),
  };
}
