/*
 * Turns the state of an item in Japan into a reply in both languages, or null if nothing stands in
 * the way of buying it. The first reason that applies wins: a ban, then an item that is gone or
 * blocked, then an auction.
 */
import { auctionPaths } from "../../../src/base/paths";
import { formatYen } from "../../../src/lib/money";
import { type Bilingual, inBengali, inEnglish } from "../../../src/lib/sentence";
import type { JapanItem } from "../../japan/item";
import { shopLabel } from "../../japan/shops";
import { pageWithLink } from "./links";

/** Why an item in Japan can't be bought at its price, or null if it can. */
export function notForSale(
  { good, shop, priceJpy, isGone, lot }: JapanItem,
  link: string,
): Bilingual | null {
  const { title } = good.english;
  if (good.ban) return { en: inEnglish(good.ban), bn: inBengali(good.ban) };
  // One blocking term is enough, and an item without terms passes. This comes before the auction
  // check, so a lot that is gone gets no invitation to bid.
  if (isGone || good.terms?.some(({ blocks }) => blocks)) {
    return {
      en: `Sorry, “${title}” can't be bought any more. If you find another one, send me its link.`,
      bn: `দুঃখিত, “${title}” এখন আর কেনা যাবে না। এমন আরেকটি পেলে লিংক দিন।`,
    };
  }
  if (!lot) return null;
  const page = pageWithLink(auctionPaths.japan, link);
  return {
    en: `“${title}” is in an auction on ${shopLabel(shop)}, now at ${formatYen(priceJpy)}. Zemora can bid for you here:\n${page}`,
    bn: `“${title}” নিলামে আছে, এখন দাম ${formatYen(priceJpy)}। এখান থেকে Zemora আপনার হয়ে বিড করবে:\n${page}`,
  };
}
