import { safeHttpUrl } from "../lib/links";
import { asList, asNumber, asRecord, asText } from "../lib/records";
import {
  addToJapanCart,
  type JapanCartItem,
  japanCartLines,
  removeJapanCartItems,
} from "../picks/japan-cart";

/**
 * The Japan cart lies in the browser's storage, which belongs to one host, and the cart page is on
 * the main site. So its lines travel in the fragment of the address when a visitor is handed over.
 */

const PART = "japan-lines=";

export function withCartLines(href: string): string {
  const lines = japanCartLines();
  if (lines.length === 0) return href;
  const join = href.includes("#") ? "&" : "#";
  return `${href}${join}${PART}${encodeURIComponent(JSON.stringify(lines))}`;
}

/** Forgets the lines that have moved, so that the next hand-over doesn't add them again. */
export const forgetCartLines = (): void =>
  removeJapanCartItems(japanCartLines().map(({ key }) => key));

/** Adds the lines that came with the page's address, and takes them out of it. */
export function receiveCartLines(): void {
  const { pathname, search, hash } = location;
  const start = hash.indexOf(PART);
  if (start < 0) return;
  history.replaceState(history.state, "", pathname + search + hash.slice(0, start - 1));
  for (const item of parseItems(hash.slice(start + PART.length))) addToJapanCart(item);
}

function parseItems(text: string): JapanCartItem[] {
  try {
    return asList(JSON.parse(decodeURIComponent(text)))
      .map(toItem)
      .filter((item) => safeHttpUrl(item.url));
  } catch {
    return [];
  }
}

/** Anybody can write an address, so every field is checked. */
function toItem(entry: unknown): JapanCartItem {
  const line = asRecord(entry);
  return {
    url: asText(line.url),
    pickId: asText(line.pickId) || undefined,
    title: asText(line.title),
    image: asText(line.image),
    marketplace: asText(line.marketplace),
    category: asText(line.category),
    priceJpy: asNumber(line.priceJpy),
    used: line.used === true,
    quantity: asNumber(line.quantity),
    note: asText(line.note) || undefined,
  };
}
