import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { useStore } from "../lib/hooks";
import { webAddress } from "../lib/links";
import { sumOf } from "../lib/numbers";
import { asList, isRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { createStore } from "../lib/store";

/**
 * The cart for items from Japan. It is stored in the browser, not in an account, and is separate
 * from the shop's cart.
 */

export type JapanCartItem = {
  /** The URL of the item's page in Japan. */
  url: string;
  pickId?: string;
  title: string;
  image: string;
  marketplace: string;
  category: string;
  priceJpy: number;
  /** A second-hand item, of which there is only one. */
  used: boolean;
  quantity?: number;
  /** The selected options. */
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

// Another tab changed the cart. An event without a key means that the whole storage was cleared.
globalThis.window?.addEventListener("storage", ({ key }) => {
  if (key === STORAGE_KEY || key === null) cart.set(loadJapanCart());
});

function saveJapanCart(lines: JapanCartLine[]): void {
  writeJson(localStore, STORAGE_KEY, lines.slice(0, JAPAN_CART_MAX_LINES));
  cart.set(lines);
  window.dispatchEvent(new Event("japan-cart-updated"));
}

/** A short hash of a text (FNV-1a). */
function fingerprint(text: string): string {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  return (hash >>> 0).toString(36);
}

/** URL parameters that only track where visitors come from. */
const COUNTING = /^(utm_.*|ref_?|tag|scid|fbclid|gclid|afid|source)$/i;

/**
 * The URL without tracking parameters. The others stay, because some shops identify their items
 * by them.
 */
function pageOf(link: string): string {
  const address = webAddress(link);
  if (!address) return link;
  const query = new URLSearchParams(address.search);
  for (const name of [...query.keys()]) if (COUNTING.test(name)) query.delete(name);
  return `${address.origin}${address.pathname}${query.size > 0 ? `?${query}` : ""}`;
}

/** Identifies a line by its item and selected options. */
export function japanCartLineKey({ pickId, url, note }: JapanCartItem): string {
  const item = pickId ? `pick_${pickId}` : `url_${pageOf(url).slice(-120)}`;
  if (!note) return item;
  const readable = note.replace(/[^\w.-]+/g, "_").slice(0, 40);
  // "色: 赤" and "色: 青" look the same after removing special characters, so a hash is added.
  return `${item}__${readable}${readable === note ? "" : `_${fingerprint(note)}`}`;
}

const heldQuantity = (quantity: number, used: boolean): number =>
  used ? 1 : Math.min(JAPAN_CART_MAX_QTY, Math.max(1, Math.floor(quantity) || 1));

export const japanCartLines = (): JapanCartLine[] => cart.get();

export const useJapanCart = (): JapanCartLine[] => useStore(cart);

export const japanCartQuantity = (lines: JapanCartLine[]): number =>
  sumOf(lines, ({ quantity }) => quantity);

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
 * Adds an item to the cart, or increases its quantity. With `buysNow`, the quantity is set
 * instead, so that pressing the button again doesn't increase it.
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
