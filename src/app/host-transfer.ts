import { receiveReferral, storedReferral } from "../affiliate/stored-referral";
import type { WayBack } from "../base/history-state";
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
 * Takes a visitor's language, cart and chat along to another host of the site, in the fragment of the
 * address: each host has its own storage and history.
 */

const MARK = "hand-over=";

type HostTransfer = {
  /** The cart has its page there, and nowhere else. */
  toMainSite: boolean;
  wayBack: WayBack | undefined;
};

export function withHostTransfer(href: string, { toMainSite, wayBack }: HostTransfer): string {
  const lines = japanCartLines();
  const chat = readStoredChat();
  const text = JSON.stringify({
    language: localStore.get(LANGUAGE_KEY) ?? undefined,
    referral: storedReferral() ?? undefined,
    japanCart: toMainSite && lines.length > 0 ? lines : undefined,
    wayBack,
    chat: chat.token ? chat : undefined,
  });
  if (text === "{}") return href;
  return `${href}${href.includes("#") ? "&" : "#"}${MARK}${encodeURIComponent(text)}`;
}

/** Removes the lines that were transferred, so that the next transfer doesn't add them again. */
export const forgetCartLines = (): void =>
  removeJapanCartItems(japanCartLines().map(({ key }) => key));

/** Reads what another host has sent, and removes it from the address. Call it before the page renders. */
export function receiveHostTransfer(): void {
  const { pathname, search, hash } = location;
  const start = hash.indexOf(MARK);
  if (start < 0) return;
  const { language, referral, japanCart, ...trusted } = parse(hash.slice(start + MARK.length));
  const { wayBack, chat } = isFromServiceHost() ? trusted : {};
  const address = pathname + search + hash.slice(0, start - 1);
  const state = wayBack ? { usr: { wayBack } } : {};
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
 * The way back may lead to any page and say what is to be done there, and whoever has a chat's token
 * reads what is written in it. So both count only from a page of our own: no other site can give
 * itself out as the one that was left.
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

/** Anybody can write an address, so every field is checked. */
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
