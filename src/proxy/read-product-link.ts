/*
 * Turns a text with a shop link into product data with the help of two readers, the worker and the
 * back end. A Rakuten item goes to the back end first. Other links start at the worker, and hosts
 * in HARD_TO_READ get a second reading when the first failed or is incomplete. Two readings are
 * merged, a single one is used as it is, and with none the caller gets a refusal with a reason.
 */
import { extractFirstUrl } from "../lib/extract-first-url";
import { hostOf } from "../lib/links";
import { NO_CONNECTION, type Result, refuse } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { callOperation } from "../platform/operations";
import { callWorker } from "../platform/worker";
import type { ProductFromLink } from "./product-from-link";

const FAILED: Sentence = {
  en: "Something went wrong. Try again.",
  bn: "দুঃখিত, একটা সমস্যা হয়েছে। আবার চেষ্টা করুন।",
};

const RAKUTEN_ITEMS = "item.rakuten.co.jp";

/** The worker often misses details on these pages, so the back end reads them too. */
const HARD_TO_READ = [
  ...["amazon.co.jp", "amzn.asia", "amzn.to", "a.co"],
  ...["mercari.com", "merc.li"],
  ...["a.r10.to", "r10.to"],
];

/**
 * The added dots make whole labels match: ".jp.mercari.com" ends with ".mercari.com", but
 * ".notmercari.com" does not.
 */
const isHardToRead = (host: string): boolean =>
  HARD_TO_READ.some((known) => `.${host}`.endsWith(`.${known}`));

function isIncomplete({ source, priceJpy, conditionText, description }: ProductFromLink): boolean {
  // A price of 0 counts as missing. Sources other than these two are taken as complete.
  if (source === "amazon") return !priceJpy;
  return source === "mercari" && !(conditionText && description);
}

/**
 * Combines the results of both readers. The back end's prices and conditions are more reliable.
 */
export function mergeReadings(worker: ProductFromLink, backEnd: ProductFromLink): ProductFromLink {
  const isLonger = backEnd.description.length > worker.description.length;
  // "||" passes over empty texts and a price of 0, while "??" passes over just null and undefined,
  // so an "available: false" from the back end holds. On equal length the worker's description and
  // images stay.
  return {
    ...worker,
    title: worker.title || backEnd.title,
    priceJpy: backEnd.priceJpy || worker.priceJpy,
    description: isLonger ? backEnd.description : worker.description,
    images: backEnd.images.length > worker.images.length ? backEnd.images : worker.images,
    brand: worker.brand || backEnd.brand,
    condition: backEnd.condition || worker.condition,
    conditionText: backEnd.conditionText || worker.conditionText,
    categoryPath: backEnd.categoryPath.length > 0 ? backEnd.categoryPath : worker.categoryPath,
    available: backEnd.available ?? worker.available,
    buyNowJpy: (backEnd.buyNowJpy ?? worker.buyNowJpy) || undefined,
  };
}

async function askBackEnd(text: string): Promise<ProductFromLink | null> {
  const answer = await callOperation("readJapanLink", { text }, { fallback: FAILED, isRead: true });
  // A page without a title counts as unread.
  return answer.ok && answer.data?.title ? answer.data : null;
}

/** Reads the page of the Japanese shop, flea market or auction that a text links to. */
export async function readProductLink(text: string): Promise<Result<ProductFromLink>> {
  const host = hostOf(extractFirstUrl(text));
  const isRakutenItem = host === RAKUTEN_ITEMS;
  // If this fails, the worker has its turn. The Rakuten host isn't in HARD_TO_READ, so the back
  // end isn't asked twice.
  const first = isRakutenItem && (await askBackEnd(text));
  if (first) return { ok: true, data: first };

  const answer = await callWorker<ProductFromLink>("/product-from-link", {
    body: { text },
    signedIn: true,
  });
  const read = answer.ok && answer.data.title ? answer.data : null;
  const second =
    isHardToRead(host) && (!read || isIncomplete(read)) ? await askBackEnd(text) : null;
  const data = read && second ? mergeReadings(read, second) : (second ?? read);
  if (data) return { ok: true, data };
  // The worker did answer, but without a title, so there is no error of its own to pass on.
  if (answer.ok) return refuse(FAILED);
  return refuse(answer.error || (answer.status === 0 ? NO_CONNECTION : FAILED), answer.code);
}
