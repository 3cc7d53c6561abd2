import { shopPaths } from "../../../src/base/paths";
import { englishGood, withoutArticle } from "../../../src/lib/goods-in-bengali";
import { formatTaka } from "../../../src/lib/money";
import type { Bilingual } from "../../../src/lib/sentence";
import { effectivePrice } from "../../../src/pricing/sale";
import { searchAddress } from "../../../src/shop/search-address";
import { isPurchasable, type ShopProduct, toShopProduct } from "../../../src/shop/shop-product";
import { siteOrigin } from "../../site-origin";
import { EXAMPLE_QUESTIONS } from "./example-questions";
import { helpWords, SMALL_WORDS } from "./help-words";
import { isBengali, isRomanBengali } from "./language";
import { anyPhrase, plainText, withDigits, wordsIn } from "./phrases";
import type { Question } from "./topic";
import { WORD_GROUPS } from "./word-groups";

const MOST_SHOWN = 3;

/** Phrases that ask for a price limit, before or after the amount. */
const LIMITS = [
  "under|below|within|around|budget|max|upto|up_to|less_than",
  "মধ্যে|নিচে|নীচে|ভিতর*|ভেতর*|বাজেট*",
  "moddhe|modhe|niche|vitor*|bhitor*",
];

const CHEAP = ["cheap|cheaper|cheapest|lowest", "সস্তা*|কমদামি", "কম দাম*", "sosta|shosta|kom_dam*"];

const TO_BUY = [
  "looking|searching for",
  "want|like|need to buy|order",
  "কিনতে|নিতে চাই",
  "kinte|nite chai",
  "khujchi|khujtesi|khujtechi",
  "খুঁজছি|খুজছি|খুঁজতেছি",
];

/** Phrases that ask for a product or its price. */
const WISHES = [
  ...TO_BUY,
  "do you have|hav|sell",
  "in stock",
  "available",
  "show|find|get me",
  "price|cost|dam|koto",
  "how much",
  "দাম*|কত",
  "আছে",
  "লাগবে",
  "দেখান|দেখাও|দেখাবেন",
  "পাওয়া যাবে|যায়",
  "ache|achhe|lagbe",
  "ase ki|naki",
  "ase$",
  "dekhan|dekhao|dekhaben",
  "pawa|paowa jabe|jay|jai",
  ...LIMITS,
  ...CHEAP,
];

/** Who names a shop in Japan doesn't ask for what we have in Bangladesh. */
const SHOPS_IN_JAPAN = anyPhrase([
  "amazon|mercari|rakuten|yahoo",
  "অ্যামাজন*|আমাজন*|মার্কারি*|রাকুতেন*|ইয়াহু*",
]);

const BROUGHT = anyPhrase([
  "bring|import|ship|get ... from japan",
  "জাপান থেকে ... আনতে|আনাতে|আনলে|আনালে|আনার",
  "japan theke ... ante|anate|anle|anale|anar",
]);

/** Whether somebody wants something brought from Japan, not what we have in Bangladesh. */
export const wantsBrought = (text: string): boolean => BROUGHT.test(plainText(text));

const WANTS_TO_BUY = anyPhrase(TO_BUY);

/** Whether somebody looks for a product, which we may have or not. */
export const wantsToBuy = (text: string): boolean => WANTS_TO_BUY.test(plainText(text));

const WANTS = anyPhrase(WISHES);
const EACH_WISH = new RegExp(WANTS.source, "gsu");
const LIMIT = anyPhrase(LIMITS);
const CHEAPEST = anyPhrase(CHEAP);

/** Words that people add around a product's name. */
const AROUND = new Set(
  "hello hi any some sell which one ones cheap cheaper cheapest japan japanese japani original taka tk bdt vat ante din vai bhai apu ki kono ekta amar apnader lagbe কি কী কোনো এই ওই এখনো একটা আমার আপনাদের ভাই আপু লাগবে জাপান জাপানি টাকা টাকার".split(
    " ",
  ),
);

const withoutAmounts = (text: string): string => withDigits(text).replace(/\d[\d,]*/g, " ");

const { product, risky, medicine, power, gift, ...otherGroups } = WORD_GROUPS;
const THINGS = new Set(wordsIn([product, risky, medicine, power, gift].join(" ")));
/** Words that name no product by themselves, such as "good" and "black". */
const NO_THINGS = new Set(
  wordsIn(Object.values(otherGroups).join(" ")).filter((word) => !THINGS.has(word)),
);

/** The words of a wish that name or describe the product, without a price limit. */
const describingWords = (text: string): string[] =>
  (LIMIT.test(plainText(text)) ? withoutAmounts(text) : plainText(text))
    .replace(EACH_WISH, " ")
    .split(/[^\p{L}\p{M}\p{N}-]+/u)
    .filter((word) => word && !SMALL_WORDS.has(word) && !AROUND.has(word) && !isRomanBengali(word));

/** The same, but none if no product is named. */
export function namedWords(text: string): string[] {
  const words = describingWords(text);
  return words.every((word) => NO_THINGS.has(word) || /^\d+$/.test(word)) ? [] : words;
}

/** A link to the site's search for the named product, or to the shop if no name is left. */
export function shopSearchLink(text: string): string {
  const words = namedWords(text);
  const named = words.length > 0 && words.length <= 6;
  return siteOrigin() + (named ? searchAddress({ q: words.join(" ") }) : shopPaths.home);
}

let examples: ReadonlySet<string> | undefined;

/**
 * Whether somebody asks for a thing that no example question names, such as "shamisen ase?". We may
 * be able to bring it.
 */
export function wantsUnusual(text: string): boolean {
  examples ??= new Set(wordsIn(Object.values(EXAMPLE_QUESTIONS).join("\n")));
  const named = namedWords(text);
  return (
    WANTS.test(plainText(text)) &&
    named.length < 5 &&
    named.some((word) => !examples?.has(word) && !/^\d+$/.test(word))
  );
}

const bengaliWords = (text: string): string[] =>
  (plainText(text).match(/[\u0980-\u09ff]{3,}/gu) ?? []).map(withoutArticle);

/**
 * The English names of products in a text that is in any of the three spellings. English words
 * aren't read as Bengali ones: "kids" sounds like "কেডস", which are sneakers.
 */
export function translatedGoods(text: string): string {
  const isEnglish = isBengali(text) === false;
  return (plainText(text).match(/[\p{L}\p{M}]+/gu) ?? [])
    .filter((word) => !AROUND.has(word) && !(isEnglish && /[a-z]/.test(word)))
    .map((word) => englishGood(word) ?? "")
    .join(" ");
}

/** Words that say what a product is. Its title also says what it is for, or made of. */
const kindOf = ({ title, subcategory, keywords }: ShopProduct): Set<string> =>
  new Set([
    ...helpWords([subcategory || title, ...keywords].join(" ")),
    ...bengaliWords(keywords.join(" ")),
  ]);

const priceOf = (product: ShopProduct, now: number): number =>
  effectivePrice(product, product.priceBdt, now).price;

/**
 * Products of the kind that the message names, best match first. `isWish` if it is known to ask for
 * products; otherwise it has to say so.
 */
export function findGoods({ text, store }: Question, isWish = false): ShopProduct[] {
  const plain = plainText(text);
  if (SHOPS_IN_JAPAN.test(plain) || (!isWish && !WANTS.test(plain))) return [];
  const words = wordsIn(text);
  // Some people write "skin care" and "head phones".
  const joined = words.map((word, at) => `${words[at - 1] ?? ""}${word}`);
  const named = [text, translatedGoods(text), ...joined].join(" ");
  const asked = [...new Set([...helpWords(named), ...bengaliWords(text)])];
  const products = store
    .find({
      collection: "v4SellerProducts",
      where: [{ field: "status", op: "==", value: "active" }],
    })
    .map(({ id, data }) => toShopProduct(id, data))
    .filter(isPurchasable)
    .map((product) => ({ product, kind: kindOf(product), named: helpWords(product.title) }));
  // A word that fits too many products identifies none.
  const most = Math.max(MOST_SHOWN, products.length / 8);
  const telling = asked.filter((word) => {
    if (AROUND.has(word) || isRomanBengali(word)) return false;
    const count = products.filter(({ kind }) => kind.has(word)).length;
    return word.length >= 3 && count > 0 && count <= most;
  });
  return products
    .map(({ product, kind, named }) => ({
      product,
      isMeant: telling.some((word) => kind.has(word)),
      kinds: asked.filter((word) => kind.has(word)).length,
      names: asked.filter((word) => named.has(word)).length,
    }))
    .filter(({ isMeant }) => isMeant)
    .sort(
      (a, b) => b.kinds - a.kinds || b.names - a.names || b.product.soldCount - a.product.soldCount,
    )
    .filter(({ kinds }, _, [best]) => kinds === best?.kinds)
    .map(({ product }) => product);
}

/** The most that the customer wants to pay, such as 15,000 in "15k er moddhe". */
function readLimit(text: string): number | null {
  const plain = withDigits(text);
  const amount = Number(/\d[\d,]*/.exec(plain)?.[0].replaceAll(",", ""));
  return LIMIT.test(plain) && amount >= 100 ? amount : null;
}

/** False for a brand or a kind that none of the products has. */
function hasAllWords(products: readonly ShopProduct[], text: string): boolean {
  const wanted = describingWords(withoutAmounts(text));
  const known = new Set(
    products.flatMap((product) => [...kindOf(product), ...helpWords(product.title)]),
  );
  return wanted.every((word) => {
    const [stem = ""] = helpWords(englishGood(word) ?? word);
    return known.has(word) || known.has(stem) || (!stem && !englishGood(word));
  });
}

/** Shows products with prices and links, the cheapest first if the customer asks for a price. */
export function goodsAnswer(
  goods: readonly ShopProduct[],
  { text, now }: Question,
): Bilingual & { ids: string[] } {
  const limit = readLimit(text);
  const byPrice = goods.toSorted((a, b) => priceOf(a, now) - priceOf(b, now));
  const affordable = goods.filter((product) => limit === null || priceOf(product, now) <= limit);
  const isTooDear = affordable.length === 0;
  const chosen = isTooDear || CHEAPEST.test(plainText(text)) ? byPrice : affordable;
  const shown = chosen.slice(0, isTooDear ? 1 : MOST_SHOWN);
  const lines = shown.map(
    (product) =>
      `${product.title}: ${formatTaka(priceOf(product, now))}\n${siteOrigin()}${shopPaths.product(product.id)}`,
  );
  const head = isTooDear
    ? {
        en: `We have none for up to ${formatTaka(limit ?? 0)} here. The cheapest:`,
        bn: `${formatTaka(limit ?? 0)}-এর মধ্যে এখন নেই। সবচেয়ে কম দামের:`,
      }
    : hasAllWords(shown, text)
      ? { en: "This is what we have of it in Bangladesh now:", bn: "দেশে এখন এগুলো আছে:" }
      : { en: "The nearest that we have in Bangladesh now:", bn: "দেশে এখন কাছাকাছি যা আছে:" };
  return {
    en: [head.en, ...lines].join("\n\n"),
    bn: [head.bn, ...lines].join("\n\n"),
    ids: shown.map(({ id }) => id),
  };
}
