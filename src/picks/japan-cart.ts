import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { useStore } from "../lib/hooks";
import { webAddress } from "../lib/links";
import { asList, isRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { createStore } from "../lib/store";

/**
 * What a customer wants from Japan and has not ordered yet. It belongs to the browser, whoever is
 * signed in; the shop's cart is a list of its own.
 */

export type JapanCartItem = {
  /** The item's page in Japan. */
  url: string;
  pickId?: string;
  title: string;
  image: string;
  marketplace: string;
  category: string;
  priceJpy: number;
  /** Second-hand: there is only one. */
  used: boolean;
  quantity?: number;
  /** The options that the customer chose. */
  note?: string;
};

export type JapanCartLine = JapanCartItem & { key: string; quantity: number; addedAt: number };

const JAPAN_CART_MAX_LINES = 10;
export const JAPAN_CART_MAX_QTY = 5;

const STORAGE_KEY = "zemora_japan_cart_v1";

const isLine = (entry: unknown): entry is JapanCartLine =>
  isRecord(entry) && typeof entry.key === "string" && typeof entry.url === "string";

const loadJapanCart = (): JapanCartLine[] =>
  asList(readJson(localStore, STORAGE_KEY)).filter(isLine).slice(0, JAPAN_CART_MAX_LINES);

const cart = createStore(loadJapanCart());

// Another tab has changed the cart; without a key, it has emptied the whole storage.
globalThis.window?.addEventListener("storage", ({ key }) => {
  if (key === STORAGE_KEY || key === null) cart.set(loadJapanCart());
});

function saveJapanCart(lines: JapanCartLine[]): void {
  writeJson(localStore, STORAGE_KEY, lines.slice(0, JAPAN_CART_MAX_LINES));
  cart.set(lines);
  window.dispatchEvent(new Event("japan-cart-updated"));
}

/** A few characters that tell texts apart (FNV-1a). */
function fingerprint(text: string): string {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  return (hash >>> 0).toString(36);
}

/** What shops and letters add to a link to count who follows it. */
const COUNTING = /^(utm_.*|ref_?|tag|scid|fbclid|gclid|afid|source)$/i;

/** What tells a page from others: some shops name their goods in the query. */
function pageOf(link: string): string {
  const address = webAddress(link);
  if (!address) return link;
  const query = new URLSearchParams(address.search);
  for (const name of [...query.keys()]) if (COUNTING.test(name)) query.delete(name);
  return `${address.origin}${address.pathname}${query.size > 0 ? `?${query}` : ""}`;
}

/** One line per item and choice of options. */
export function japanCartLineKey({ pickId, url, note }: JapanCartItem): string {
  const item = pickId ? `pick_${pickId}` : `url_${pageOf(url).slice(-120)}`;
  if (!note) return item;
  const readable = note.replace(/[^\w.-]+/g, "_").slice(0, 40);
  // "色: 赤" and "色: 青" read the same by now.
  return `${item}__${readable}${readable === note ? "" : `_${fingerprint(note)}`}`;
}

const heldQuantity = (quantity: number, used: boolean): number =>
  used ? 1 : Math.min(JAPAN_CART_MAX_QTY, Math.max(1, Math.floor(quantity) || 1));

export const japanCartLines = (): JapanCartLine[] => cart.get();

export const useJapanCart = (): JapanCartLine[] => useStore(cart);

export const japanCartQuantity = (lines: JapanCartLine[]): number =>
  lines.reduce((sum, line) => sum + line.quantity, 0);

export function setJapanCartQuantity(key: string, quantity: number): void {
  saveJapanCart(
    cart
      .get()
      .map((line) =>
        line.key === key ? { ...line, quantity: heldQuantity(quantity, line.used) } : line,
      ),
  );
}

export function removeJapanCartItems(keys: string | string[]): void {
  const gone = [keys].flat();
  saveJapanCart(cart.get().filter((line) => !gone.includes(line.key)));
}

type Added = { ok: true; key: string } | { ok: false; key: string; reason: Sentence };

/**
 * Adds a line, or more pieces to the line that the item has already. Who buys at once means so many
 * pieces and no more, however often the button is pressed.
 */
export function addToJapanCart(item: JapanCartItem, { buysNow = false } = {}): Added {
  const key = japanCartLineKey(item);
  const lines = cart.get();
  const line = lines.find((other) => other.key === key);
  if (line) {
    const added = line.quantity + (item.quantity ?? 1);
    setJapanCartQuantity(key, buysNow ? (item.quantity ?? line.quantity) : added);
    return { ok: true, key };
  }
  if (lines.length >= JAPAN_CART_MAX_LINES) {
    return {
      ok: false,
      key,
      reason: {
        en: `Up to ${JAPAN_CART_MAX_LINES} Japan items per order.`,
        bn: `এক অর্ডারে জাপানের সর্বোচ্চ ${JAPAN_CART_MAX_LINES}টি পণ্য নেওয়া যায়।`,
      },
    };
  }
  const quantity = heldQuantity(item.quantity ?? 1, item.used);
  saveJapanCart([...lines, { ...item, key, quantity, addedAt: Date.now() }]);
  return { ok: true, key };
}
