import { shopPaths } from "../../../src/base/paths";
import { formatTaka } from "../../../src/lib/money";
import type { Bilingual } from "../../../src/lib/sentence";
import { effectivePrice } from "../../../src/pricing/sale";
import { searchAddress } from "../../../src/shop/search-address";
import { isPurchasable, type ShopProduct, toShopProduct } from "../../../src/shop/shop-product";
import { siteOrigin } from "../../site-origin";
import { helpWords, SMALL_WORDS } from "./find-help";
import { anyPhrase, plainText } from "./phrases";
import type { Question } from "./topic";

const MOST_SHOWN = 3;

/** Phrases that ask for a product or its price. */
const WISHES = [
  "do you have|sell",
  "in stock",
  "available",
  "looking for",
  "want|like to buy|order",
  "price|cost|dam|koto",
  "how much",
  "দাম*|কত",
  "কিনতে চাই",
  "আছে",
  "পাওয়া যাবে",
  "kinte chai",
  "ache|achhe",
  "ase ki|naki",
  "pawa|paowa jabe",
];

const WANTS = anyPhrase(WISHES);
const EACH_WISH = new RegExp(WANTS.source, "gsu");

/** Words that people add around a product's name. */
const AROUND = new Set(
  "hello hi any some sell vai bhai apu ki kono ekta amar apnader lagbe কি কী কোনো একটা আমার আপনাদের ভাই আপু লাগবে".split(
    " ",
  ),
);

/** A link to the site's search for the named product, or to the shop if no name is left. */
export function shopSearchLink(text: string): string {
  const words = plainText(text)
    .replace(EACH_WISH, " ")
    .split(/[^\p{L}\p{M}\p{N}-]+/u)
    .filter((word) => word && !SMALL_WORDS.has(word) && !AROUND.has(word));
  const named = words.length > 0 && words.length <= 6;
  return siteOrigin() + (named ? searchAddress({ q: words.join(" ") }) : shopPaths.home);
}

const bengaliWords = (text: string): string[] =>
  plainText(text).match(/[\u0980-\u09ff]{3,}/gu) ?? [];

/** Words that identify a product. */
const namesOf = ({ title, subcategory, keywords }: ShopProduct): Set<string> =>
  new Set([
    ...helpWords([title, subcategory, ...keywords].join(" ")),
    ...bengaliWords(keywords.join(" ")),
  ]);

/** Products that match the message, best match first. */
export function findGoods({ text, store }: Question): ShopProduct[] {
  if (!WANTS.test(plainText(text))) return [];
  const asked = [...helpWords(text), ...bengaliWords(text)];
  const products = store
    .find({
      collection: "v4SellerProducts",
      where: [{ field: "status", op: "==", value: "active" }],
    })
    .map(({ id, data }) => toShopProduct(id, data))
    .filter(isPurchasable)
    .map((product) => ({ product, names: namesOf(product) }));
  // A word that fits too many products identifies none.
  const most = Math.max(1, products.length / 8);
  const telling = asked.filter((word) => {
    const count = products.filter(({ names }) => names.has(word)).length;
    return word.length >= 3 && count > 0 && count <= most;
  });
  const scoreOf = (names: ReadonlySet<string>) => telling.filter((word) => names.has(word)).length;
  const best = Math.max(0, ...products.map(({ names }) => scoreOf(names)));
  if (best === 0) return [];
  return products
    .filter(({ names }) => scoreOf(names) === best)
    .sort((a, b) => b.product.soldCount - a.product.soldCount)
    .slice(0, MOST_SHOWN)
    .map(({ product }) => product);
}

export function goodsText(products: readonly ShopProduct[], now: number): Bilingual {
  const lines = products.map((product) => {
    const { price } = effectivePrice(product, product.priceBdt, now);
    return `${product.title}: ${formatTaka(price)}\n${siteOrigin()}${shopPaths.product(product.id)}`;
  });
  return {
    en: ["Yes, we have it here in Bangladesh:", ...lines].join("\n\n"),
    bn: ["জি, দেশেই আছে:", ...lines].join("\n\n"),
  };
}
