/*
 * Builds the stored fields of an offer from an item. Address, price and pictures come through
 * `toProduct`, so they agree with what the site shows for a link, while names and highlights come
 * from the item's English texts.
 */
import { marketplaceFromUrl } from "../../src/picks/item-marketplace";
import type { Plain } from "../platform/values";
import type { JapanItem } from "./item";
import { toProduct } from "./to-product";

/** "未使用" means "unused". */
function conditionOf(used: string | undefined): string {
  // A missing or empty text means that the item isn't used.
  if (!used) return "new";
  // `includes` also accepts longer wordings, so "未使用に近い" gives "like_new" too.
  return used.includes("未使用") ? "like_new" : "good";
}

/** The fields of an item in the list of offers from Japan, `dailyItems`. */
export function toPickFields(item: JapanItem, category: string): Plain {
  const { good } = item;
  const product = toProduct(item);
  const [cover = ""] = product.images;
  // The path "Toys > Games" gives the keywords "Toys" and "Games"; the filter drops a missing
  // brand and empty parts. `imagePaths` gets one empty entry per picture, so both lists keep the
  // same length.
  return {
    link: product.url,
    name: good.english.title,
    nameJa: product.title,
    description: good.english.points.map((point) => `${point}.`).join(" "),
    highlights: good.english.points,
    keywords: [good.brand, ...(good.place ?? good.trail).split(" > ")].filter(Boolean),
    options: Object.entries(good.options ?? {}).map(([name, values]) => ({
      name,
      values: Object.keys(values),
    })),
    marketplace: marketplaceFromUrl(product.url),
    category,
    condition: conditionOf(good.used),
    priceJPY: product.priceJpy,
    images: product.images,
    imagePaths: product.images.map(() => ""),
    imageUrl: cover,
    imagePath: "",
    weightKg: 0,
    lengthCm: null,
    widthCm: null,
    heightCm: null,
    junk: false,
    withBox: false,
    teamDeliveryBdt: null,
    domesticShippingJpy: 0,
    needsCustoms: false,
    discount: null,
    bdMarketBDT: null,
    showBdCompare: true,
    active: true,
    showOnWebsite: true,
    status: "available",
  };
}
