/*
 * Answers what an item costs, in English and Bengali. `priceOf` tries the sources in a fixed
 * order: an item that staff have listed, a reason not to sell it, a product of our own shop, then
 * a price in Yen, and it asks the customer for the price when none of them gives an answer. Each
 * step hands on to the next by returning null or another empty value, so an answer such as "sold
 * out" ends the search. Listings, shop products, pricing settings and the exchange rate are all
 * read from the `store` of the question.
 */
import { proxyPaths, shopPaths } from "../../../src/base/paths";
import { webAddress } from "../../../src/lib/links";
import { formatTaka, formatYen } from "../../../src/lib/money";
import { asText } from "../../../src/lib/records";
import type { Bilingual } from "../../../src/lib/sentence";
import { type DailyItem, isAvailable, toDailyItem } from "../../../src/picks/daily-item";
import { computePickOffer, pickPricingInputs } from "../../../src/picks/pick-offer";
import { isOversizedItem } from "../../../src/pricing/bulky-items";
import { detectCategory } from "../../../src/pricing/detect-category";
import { priceProxyLine } from "../../../src/pricing/proxy-pricing";
import { effectivePrice } from "../../../src/pricing/sale";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import { isPurchasable, toShopProduct } from "../../../src/shop/shop-product";
import type { JapanItem } from "../../japan/item";
import { findItem } from "../../japan/pages";
import { toProduct } from "../../japan/to-product";
import { checkJapanItem } from "../../operations/picks/check-japan-item";
import { siteOrigin } from "../../site-origin";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { isSameItem, lastLink, readYen, requestPage } from "./links";
import { notForSale } from "./not-for-sale";
import type { Question, TopicAnswer } from "./topic";

/**
 * For prices that cover only the item and our fee. `item` goes into the sentence as it is, so
 * callers pass either a quoted name or an amount in Yen.
 */
const withoutDelivery = (item: string, price: string, link?: string): Bilingual => ({
  en: `${item} comes to ${price} with our fee. Delivery to Bangladesh comes on top: our team works it out and tells you before you pay anything. Send us the link here:\n${requestPage(link)}`,
  bn: `আমাদের ফি মিলিয়ে ${item}-এর দাম ${price}। বাংলাদেশে ডেলিভারি চার্জ আলাদা: টাকা দেওয়ার আগেই আমাদের টিম হিসাব করে জানাবে। লিংকটি এখানে দিন:\n${requestPage(link)}`,
});

/**
 * Both texts start with a space because they are joined straight onto a finished sentence.
 */
const CUSTOMS: Bilingual = {
  en: " Customs may come on top; we tell you before you pay.",
  bn: " কাস্টমসে আলাদা কিছু লাগলে টাকা দেওয়ার আগেই জানাব।",
};
/**
 * Lets the answers add `customs.en` and `customs.bn` without a condition.
 */
const NOTHING: Bilingual = { en: "", bn: "" };

/**
 * Used when no link is known. Like `ORDER_HERE`, it ends in a colon because the page address
 * follows on the next line.
 */
const SEND_LINK: Bilingual = {
  en: "Send us the link here, and you get the exact price before you pay anything:",
  bn: "লিংকটি এখানে দিন, টাকা দেওয়ার আগেই ঠিক দাম জানবেন:",
};
const ORDER_HERE: Bilingual = {
  en: "See the exact price and order it here:",
  bn: "ঠিক দাম দেখুন আর অর্ডার করুন এখানে:",
};

/** The price of an item that staff have listed. */
function pickPrice(pick: DailyItem, link: string, { store, now }: Question): Bilingual {
  const rate = storedFxRate(store).effectiveRate;
  // The pricing inputs come last, so they replace fields of the same name in the pick.
  const input = { ...pick, ...pickPricingInputs(pick) };
  // An item that is no longer available gets no offer, which leads to the "sold" answer below.
  const offer = isAvailable(pick)
    ? computePickOffer(storedPricing(store), input, rate, 1, now)
    : null;
  if (!offer) {
    return {
      en: `Sorry, “${pick.name}” has been sold. If you find another one, send me its link.`,
      bn: `দুঃখিত, “${pick.name}” বিক্রি হয়ে গেছে। এমন আরেকটি পেলে লিংক দিন।`,
    };
  }
  const price = formatTaka(offer.priceBdt);
  // Without an instant offer the customer is sent to the request page, not to the page of the
  // pick.
  if (!offer.instant) return withoutDelivery(`“${pick.name}”`, price, link);
  const page = `${siteOrigin()}${proxyPaths.pick(pick.id)}`;
  const customs = pick.needsCustoms ? CUSTOMS : NOTHING;
  return {
    en: `“${pick.name}” costs ${price} in all, delivery to Bangladesh included.${customs.en} You can order it here:\n${page}`,
    bn: `“${pick.name}”-এর দাম সব মিলিয়ে ${price}, বাংলাদেশে ডেলিভারিসহ।${customs.bn} এখান থেকে অর্ডার করুন:\n${page}`,
  };
}

/** The price of a product in our own shop. */
function shopPrice(link: string, { store, now }: Question): Bilingual | null {
  const { pathname = "" } = webAddress(link) ?? {};
  // The id is the last part of the path. A link that can't be parsed, lies outside the product
  // pages or ends in a slash gives "", which the next check turns down.
  const id = pathname.startsWith(shopPaths.product("")) ? (pathname.split("/").at(-1) ?? "") : "";
  // The id becomes part of a store key, so only letters, digits, "_" and "-" may get there; a "/"
  // would change the key.
  const stored = /^[\w-]+$/.test(id) && store.get(`v4SellerProducts/${id}`);
  // Null means "not a product of ours": `isFromJapan` and `priceOf` both rely on it. A sold-out
  // product must therefore return a text instead.
  if (!stored) return null;
  const product = toShopProduct(id, stored);
  if (!isPurchasable(product)) {
    return {
      en: `Sorry, “${product.title}” is sold out at the moment.`,
      bn: `দুঃখিত, “${product.title}” এখন স্টকে নেই।`,
    };
  }
  const price = formatTaka(effectivePrice(product, product.priceBdt, now).price);
  return {
    en: `“${product.title}” costs ${price}. It is in Bangladesh already; you see the delivery charge for your address at the checkout.`,
    bn: `“${product.title}”-এর দাম ${price}। পণ্যটি দেশেই আছে; আপনার ঠিকানার ডেলিভারি চার্জ চেকআউটে দেখবেন।`,
  };
}

/** Whether the link or price is for an item from Japan, not for our own shop. */
export function isFromJapan(question: Question): boolean {
  // Only the current message counts here, not earlier ones. Without a link, the item is taken to
  // be from Japan.
  const link = lastLink(question.text);
  return !link || shopPrice(link, question) === null;
}

/**
 * The price of anything else with a price in Yen. `item` contains what its page says, if it was
 * read.
 */
function yenPrice(yen: number, question: Question, item?: JapanItem | null): Bilingual | null {
  const { text, earlier, store } = question;
  // A customer may send the link first and the price later, so an earlier link still counts.
  const link = lastLink(text) ?? lastLink(earlier);
  const pricing = storedPricing(store);
  // The page of the item tells the category best. Otherwise the message and link are searched,
  // with separators turned into spaces: "air-max_90" becomes "air max 90".
  const category = item
    ? guessDraftCategory(pricing, toProduct(item))
    : // Many addresses hold the item's name.
      detectCategory(pricing, `${text} ${link}`.replace(/[-_/+]/g, " "));
  const input = { priceJpy: yen, quantity: 1, category, source: link };
  const line = priceProxyLine(pricing, input, storedFxRate(store).effectiveRate);
  // `priceOf` then asks for the price instead.
  if (!line) return null;
  // Without a delivery charge, or for an oversized item, a full total would mislead, so only item
  // and fee are added up. Without a page title, the customer's own words decide about the size.
  if (line.deliveryBdt === null || isOversizedItem(item?.good.title ?? text)) {
    return withoutDelivery(formatYen(yen), formatTaka(line.itemBdt + line.feeBdt), link);
  }
  const total = formatTaka(line.totalBdt);
  const customs = line.customsLikely ? CUSTOMS : NOTHING;
  const next = link ? ORDER_HERE : SEND_LINK;
  return {
    en: `${formatYen(yen)} in a Japanese shop comes to about ${total} in all: the item, our fee and delivery to Bangladesh.${customs.en} ${next.en}\n${requestPage(link)}`,
    bn: `জাপানি শপে ${formatYen(yen)} হলে সব মিলিয়ে প্রায় ${total}: পণ্যের দাম, আমাদের ফি আর বাংলাদেশে ডেলিভারি।${customs.bn} ${next.bn}\n${requestPage(link)}`,
  };
}

/** For shops whose pages can't be read, asks the customer for the price and tells the team. */
function askForPrice(page: string, takesPictures = false): TopicAnswer {
  const alert = "They have sent a link that the AI can’t read.";
  // A screenshot is suggested only where the customer can send one.
  if (takesPictures) {
    return {
      alert,
      en: `I can't open that shop's page myself. Please send me a screenshot of it with the price, or write what it costs there in Yen, such as ¥4,500. You also get its full price here:\n${page}`,
      bn: `ওই শপের পেজটি আমি নিজে খুলতে পারি না। দামসহ পেজটির একটি স্ক্রিনশট দিন, অথবা সেখানে দাম কত ইয়েন, লিখুন (যেমন ¥4,500)। পুরো দাম এখানেও জানতে পারেন:\n${page}`,
    };
  }
  return {
    alert,
    en: `I can't open that shop's page myself. Write me the price that it shows in Yen, such as ¥4,500, and I tell you what it comes to in Taka. Or send the link here, and you get its full price:\n${page}`,
    bn: `ওই শপের পেজটি আমি নিজে খুলতে পারি না। সেখানে দাম কত ইয়েন, লিখুন (যেমন ¥4,500), টাকায় কত হবে বলে দেব। অথবা লিংকটি এখানে দিন, পুরো দাম জানবেন:\n${page}`,
  };
}

/** The price of an item that the customer names by its link or its price in Yen. */
export function priceOf(question: Question): TopicAnswer {
  const { text, earlier, store } = question;
  const link = lastLink(text);
  const isListed = ({ data }: { data: { link?: unknown } }) =>
    link !== undefined && isSameItem(link, asText(data.link));
  // Without a link nothing is searched, and `listed` stays undefined.
  const listed = link && store.find({ collection: "dailyItems" }).find(isListed);
  if (listed) {
    // The shop may have changed the price since the last check.
    checkJapanItem({ pickId: listed.id }, { store, now: question.now });
    // `listed.data` was read before the check, so the record is fetched again, with the old data
    // as a fallback. `now` is this record, not the time; `pickPrice` takes the time from the
    // question.
    const now = store.get(`dailyItems/${listed.id}`) ?? listed.data;
    return pickPrice(toDailyItem(listed.id, now), link, question);
  }
  const item = link ? findItem(link, question.now) : null;
  // This comes before any price, so an item that we can't sell gets no price even if the customer
  // wrote one in Yen.
  const obstacle = item && link && notForSale(item, link);
  if (obstacle) return obstacle;
  // A price that the customer writes wins over the one from the page: with 4,500 in the message
  // and 5,000 on the page, 4,500 counts.
  const yen = readYen(text) ?? item?.priceJpy;
  // Our own shop comes first, so a link to one of its products gets the shop's price even if the
  // message names an amount in Yen. A Yen price of 0 counts as none.
  const known = (link && shopPrice(link, question)) || (yen && yenPrice(yen, question, item));
  return known || askForPrice(requestPage(link ?? lastLink(earlier)), question.takesPictures);
}
