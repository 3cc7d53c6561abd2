import { AsyncLocalStorage } from "node:async_hooks";
import { extractFirstUrl } from "../../src/lib/extract-first-url";
import { HOUR_MS, SECOND_MS } from "../../src/lib/time";
import { reject } from "../errors";
import { createClientRateLimit } from "../rate-limits";
import { serviceAddress } from "../services/call-service";
import { fetchPublic, textOf } from "../services/fetch-public";
import type { JapanItem } from "./item";
import { readPage, type ShopPage } from "./read-page";
import { isShortLink, itemIdOf, shopLabel, shopOf } from "./shops";

/**
 * Shops answer after seconds, but the back end's code reads documents at once and must not wait in
 * between. So work that needs a page which hasn't been read stops, and starts again when the page is
 * there. Ask for pages before you write: what was written before stays, and is written twice.
 */
class PageNeeded extends Error {
  readonly address: string;

  constructor(address: string) {
    super(`${address} has to be read first. Call this within "withPages".`);
    this.address = address;
  }
}

/** The pages that were read for the current work. They stay the same until it has ended. */
const current = new AsyncLocalStorage<Map<string, ShopPage>>();

/** Does work that may need pages from Japan. */
export async function withPages<T>(work: () => T | Promise<T>): Promise<T> {
  const pages = new Map(current.getStore());
  for (;;) {
    try {
      return await current.run(pages, work);
    } catch (error) {
      if (!(error instanceof PageNeeded)) throw error;
      pages.set(error.address, await askFor(error.address));
    }
  }
}

/** Lets a "catch" pass on what isn't a failure. */
export function throwIfPageNeeded(error: unknown): void {
  if (error instanceof PageNeeded) throw error;
}

const TIMEOUT_MS = 8 * SECOND_MS;
const MAX_BYTES = 5 * 1024 * 1024;
const NOTHING: ShopPage = { items: [], parcel: "unknown" };

/** Thousands of phones can share one network address. */
const countPage = createClientRateLimit(3_000, HOUR_MS, () =>
  reject("resource-exhausted", {
    en: "You have opened many links. Please try again in an hour.",
    bn: "অনেক লিংক খোলা হয়েছে। এক ঘণ্টা পরে আবার চেষ্টা করুন।",
  }),
);

/** Plays the shops within this process, so that pages are there at once. */
type PretendShops = (address: string, now: number) => ShopPage;

let pretendShops: PretendShops | null = null;

/** For sample data and tests, which need no server. */
export function pretendShopsAre(shops: PretendShops | null): void {
  pretendShops = shops;
}

async function fetchPage(address: string): Promise<ShopPage> {
  const place = serviceAddress(address, `/local/japan?url=${encodeURIComponent(address)}`);
  // The local server plays the shops.
  const isPretended = place !== address;
  try {
    const page = await fetchPublic(place, {
      what: "page",
      type: /^text\/html$/,
      headers: { "Accept-Language": "ja", "User-Agent": "Mozilla/5.0 (compatible; Zemora)" },
      timeoutMs: TIMEOUT_MS,
      maxBytes: MAX_BYTES,
      ...(isPretended && { mayReach: () => true }),
    });
    return readPage(textOf(page), isPretended ? address : page.url);
  } catch {
    // Staff price what can't be read.
    return NOTHING;
  }
}

/** Pages that are being read, or were read just now. */
const recent = new Map<string, Promise<ShopPage>>();
const RECENT_MS = 2 * SECOND_MS;

/** Asks a shop only once when many need the same page. */
function askFor(address: string): Promise<ShopPage> {
  const known = recent.get(address);
  if (known) return known;
  countPage(1);
  const page = fetchPage(address);
  recent.set(address, page);
  page.then(() => setTimeout(() => recent.delete(address), RECENT_MS).unref());
  return page;
}

/** A page of a shop or carrier, as it is now. */
export function pageAt(address: string, now: number): ShopPage {
  if (pretendShops) return pretendShops(address, now);
  const page = current.getStore()?.get(address);
  if (!page) throw new PageNeeded(address);
  return page;
}

/** The item behind a link, or null if its page can't be read. */
export const findItem = (link: string, now: number): JapanItem | null =>
  isShortLink(link) || itemIdOf(link) ? (pageAt(link, now).items[0] ?? null) : null;

function refuseLink(link: string): never {
  const shop = shopOf(link);
  if (!shop) {
    reject("not-found", {
      en: "We can’t read pages of this site.",
      bn: "এই সাইটের পেজ আমরা পড়তে পারি না।",
    });
  }
  reject("not-found", {
    en: `We couldn’t read this page on ${shopLabel(shop)}.`,
    bn: `${shopLabel(shop)}: এই পেজটি পড়া যায়নি।`,
  });
}

/** Reads the first link in a text. Throws with a reason for customers if that fails. */
export function readItem(text: string, now: number): JapanItem {
  const link =
    extractFirstUrl(text) ??
    reject("invalid-argument", {
      en: "Paste a full product link — it starts with https://",
      bn: "পণ্যের পুরো লিংক দিন — শুরুতে https:// থাকবে।",
    });
  const item = findItem(link, now) ?? refuseLink(link);
  if (item.good.ban) reject("failed-precondition", item.good.ban);
  return item;
}
