import { safeHttpUrl } from "../lib/links";

/**
 * The Japan cart lies in the browser's storage, which belongs to one host, and the cart page is on
 * the main site. So its lines travel in the fragment of the address when a visitor is handed over.
 */

type Line = { url: string };

/** What the hand-over needs of the Japan cart. */
export type CarriedCart = {
  read: () => Line[];
  /** Takes a line in under the cart's own limits. */
  add: (line: Line) => void;
  /** Forgets the lines that have moved, so that the next hand-over doesn't add them again. */
  clear: () => void;
};

const PART = "japan-lines=";

export function withCartLines(href: string, cart?: CarriedCart): string {
  const lines = cart?.read() ?? [];
  if (lines.length === 0) return href;
  const join = href.includes("#") ? "&" : "#";
  return `${href}${join}${PART}${encodeURIComponent(JSON.stringify(lines))}`;
}

/** Adds the lines that came with the address, and takes them out of it. */
export function receiveCartLines(cart: CarriedCart, page: Location = location): void {
  const start = page.hash.indexOf(PART);
  if (start < 0) return;
  const rest = page.hash.slice(0, start - 1);
  history.replaceState(history.state, "", page.pathname + page.search + rest);
  for (const line of parseLines(page.hash.slice(start + PART.length))) cart.add(line);
}

function parseLines(text: string): Line[] {
  try {
    const lines: unknown = JSON.parse(decodeURIComponent(text));
    return Array.isArray(lines) ? lines.filter((line) => safeHttpUrl(line?.url)) : [];
  } catch {
    return [];
  }
}
