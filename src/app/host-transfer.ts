import { receiveReferral, storedReferral } from "../affiliate/stored-referral";
import type { ReturnTarget } from "../base/history-state";
import { LANGUAGE_KEY, LANGUAGE_NAMES } from "../base/lang";
import { readStoredChat, storeChat } from "../chat/support/stored-chat";
import { localStore } from "../lib/browser-storage";
import { safeHttpUrl } from "../lib/links";
import { asList, asNumber, asRecord, asText, ownValue } from "../lib/records";
import {
  addToJapanCart,
  type JapanCartItem,
  japanCartLines,
  removeJapanCartItems,
} from "../picks/japan-cart";
import { SERVICE_HOSTS } from "../platform/settings";

/**
 * Transfers a visitor's language, cart and chat to another host of the site, in the fragment of
 * the address: each host has its own storage and history.
 */

const MARK = "hand-over=";

type HostTransfer = {
  /** Only the main site has the cart page. */
  toMainSite: boolean;
  returnTarget: ReturnTarget | undefined;
};

export function withHostTransfer(href: string, { toMainSite, returnTarget }: HostTransfer): string {
  const lines = japanCartLines();
  const chat = readStoredChat();
  const text = JSON.stringify({
    language: localStore.get(LANGUAGE_KEY) ?? undefined,
    referral: storedReferral() ?? undefined,
    japanCart: toMainSite && lines.length > 0 ? lines : undefined,
    returnTarget,
    chat: chat.token ? chat : undefined,
  });
  if (text === "{}") return href;
  return `${href}${href.includes("#") ? "&" : "#"}${MARK}${encodeURIComponent(text)}`;
}

/** Removes the transferred lines, so that the next transfer doesn't add them again. */
export const forgetCartLines = (): void =>
  removeJapanCartItems(japanCartLines().map(({ key }) => key));

/**
 * Stores the data sent by another host and removes it from the address. Call it before the page
 * renders.
 */
export function receiveHostTransfer(): void {
  const { pathname, search, hash } = location;
  const start = hash.indexOf(MARK);
  if (start < 0) return;
  const { language, referral, japanCart, ...trusted } = parse(hash.slice(start + MARK.length));
  const { returnTarget, chat } = isFromServiceHost() ? trusted : {};
  const address = pathname + search + hash.slice(0, start - 1);
  const state = returnTarget ? { usr: { returnTarget } } : {};
  history.replaceState({ ...history.state, ...state }, "", address);

  if (ownValue(LANGUAGE_NAMES, asText(language))) localStore.set(LANGUAGE_KEY, asText(language));
  receiveReferral(referral);
  const { id, token } = asRecord(chat);
  if (asText(id) && asText(token) && !readStoredChat().id) {
    storeChat({ id: asText(id), token: asText(token) });
  }
  for (const item of asList(japanCart).map(toJapanItem)) {
    if (safeHttpUrl(item.url)) addToJapanCart(item);
  }
}

/**
 * `returnTarget` can open any page and start an action there, and anyone with a chat's token can read
 * the chat. So both are accepted only from our own hosts: a link on another site could contain
 * its author's.
 */
const isFromServiceHost = (): boolean =>
  Object.values(SERVICE_HOSTS).some((origin) => document.referrer.startsWith(`${origin}/`));

function parse(text: string): Record<string, unknown> {
  try {
    return asRecord(JSON.parse(decodeURIComponent(text)));
  } catch {
    return {};
  }
}

/** Anyone can write an address, so every field is checked. */
function toJapanItem(entry: unknown): JapanCartItem {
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
