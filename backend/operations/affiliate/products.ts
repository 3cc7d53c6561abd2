/*
 * Finds the products that affiliates can share and gives each its link and commission. Shop
 * products and picks are read from separate collections and brought into one shape, so that
 * searching, sorting and rating work the same for both. The search runs over that joint list in
 * memory, and rates are worked out at the end, for the matches alone.
 */
import type { LinkProductHit } from "../../../src/affiliate/operations";
import { productKeyToPath } from "../../../src/affiliate/product-key";
import { findByWords } from "../../../src/lib/find-by-words";
import { isDailyItemVisible, toDailyItem } from "../../../src/picks/daily-item";
import { pickBuyInfo } from "../../../src/picks/pick-buy";
import { pickText } from "../../../src/picks/pick-text";
import { effectivePrice } from "../../../src/pricing/sale";
import { isPurchasable, LISTED_STATUSES, toShopProduct } from "../../../src/shop/shop-product";
import { siteOrigin } from "../../site-origin";
import type { Store } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { affiliateRates, japanRateKey, shopRateKey } from "./rates";
import { storedConfig } from "./stored-affiliates";

type Read = Pick<Store, "get" | "find">;

/** A product that affiliates can share. */
export type LinkProduct = LinkProductHit & {
  /** A shop department, or a pricing category for items from Japan. */
  category: string;
  /** What the price includes. */
  priceNote: string;
  /** All text that the search looks through. */
  text: string;
};

/**
 * A product before its link and rate are known. The two extra fields serve to work out the
 * commission and are removed before the result is returned.
 */
type Found = Omit<LinkProduct, "url" | "commissionPct"> & {
  rateKey: string;
  /** Empty for items that Zemora buys in Japan. */
  sellerId: string;
};

/**
 * A listed product that can't be bought now stays in the list with inStock false. The price is the
 * one in force at the given time, so sales are included.
 */
const shopProducts = ({ find }: Read, now: number): Found[] =>
  find({
    collection: "v4SellerProducts",
    where: [{ field: "status", op: "in", value: [...LISTED_STATUSES] }],
  })
    .map(({ id, data }) => toShopProduct(id, data))
    .map((product) => ({
      key: `shop:${product.id}`,
      type: "shop",
      title: product.title,
      imageUrl: product.images[0] ?? "",
      priceBdt: effectivePrice(product, product.priceBdt, now).price,
      priceNote: "Ready in Bangladesh; delivery is added at checkout",
      inStock: isPurchasable(product),
      category: product.categorySummary,
      text: [product.title, product.categorySummary, product.subcategory, ...product.keywords].join(
        " ",
      ),
      rateKey: shopRateKey(product.categorySummary),
      sellerId: product.sellerId,
    }));

function picks(store: Read, now: number): Found[] {
  // Read once, so all picks in an answer are priced with the same settings and exchange rate.
  const pricing = storedPricing(store);
  const rate = storedFxRate(store).effectiveRate;
  return store
    .find({
      collection: "dailyItems",
      where: [
        { field: "active", op: "==", value: true },
        { field: "showOnWebsite", op: "==", value: true },
      ],
    })
    .map(({ id, data }) => toDailyItem(id, data))
    .filter((pick) => isDailyItemVisible(pick, now))
    .map((pick) => {
      // A pick may have no offer; its price is then 0. The empty sellerId below means that no
      // seller's fee limits the commission.
      const { offer, sold } = pickBuyInfo(pricing, pick, rate);
      return {
        key: `pick:${pick.id}`,
        type: "pick",
        title: pick.name,
        imageUrl: pick.images[0] ?? "",
        priceBdt: offer?.priceBdt ?? 0,
        priceNote: offer?.instant
          ? "Delivered price to Bangladesh at today’s rate"
          : "At today’s rate; delivery to Bangladesh is added",
        inStock: !sold,
        category: pick.category,
        text: pickText(pick),
        rateKey: japanRateKey(pick.category),
        sellerId: "",
      };
    });
}

/** Puts products whose name matches before those that only mention the words. */
function namedFirst(found: readonly Found[], q: string): Found[] {
  // The Set compares objects by identity, so findByWords must return the same objects that it was
  // given. With copies, products would appear twice.
  const named = new Set(findByWords(found, ({ title }) => title, q));
  // For "watch", a "Field watch" comes before a "Strap" that has the word in its keywords.
  // Otherwise the second group keeps its order.
  return [...named, ...found.filter((product) => !named.has(product))];
}

/** Products that match a search, each with its commission. Without words, all products. */
export function searchAffiliateProducts(
  store: Read,
  uid: string,
  { q, type }: { q: string; type: "all" | LinkProductHit["type"] },
  now: number,
): LinkProduct[] {
  // Prepared once for all matches, since the affiliate's accounts and the config don't change
  // between products.
  const rateOf = affiliateRates(store, uid, storedConfig(store), now);
  // A search for one type doesn't read the other collection.
  const all = [
    ...(type === "pick" ? [] : shopProducts(store, now)),
    ...(type === "shop" ? [] : picks(store, now)),
  ];
  // The first search decides what is found, looking through all text. The second looks at the
  // names and changes the order alone, so it can't lose a match.
  const found = q.trim()
    ? namedFirst(
        findByWords(all, ({ text }) => text, q),
        q,
      )
    : all;
  // The commission is the lower of the product's rate and what the seller pays Zemora, or 0 for
  // the affiliate's own products. Those stay in the list.
  return found.map(({ rateKey, sellerId, ...product }) => ({
    ...product,
    url: siteOrigin() + productKeyToPath(product.key),
    commissionPct: rateOf({ ...product, rateKey, sellerId }),
  }));
}
