import { sessionStore } from "../../lib/browser-storage";
import type { Sentence } from "../../lib/sentence";
import { createStore } from "../../lib/store";
import { REQUEST_DRAFT_KEY } from "../../picks/request-draft";
import { loadMasterPricing } from "../../pricing/stored-pricing";
import { readProductLink } from "../read-product-link";
import { MAX_REQUEST_ITEMS } from "../request";
import {
  applyReadProduct,
  canAddDraftItem,
  markReadFailed,
  newReadingItem,
  parseRequestDraft,
  prefillFromParams,
  type RequestDraftItem,
  serializeRequestDraft,
} from "../request-draft";

/**
 * The list that a customer builds, stored in the tab. It can change while a page is being read,
 * so each result is assigned to its item by key.
 */
export const requestList = createStore<RequestDraftItem[]>([]);

function change(next: (items: RequestDraftItem[]) => RequestDraftItem[]): void {
  requestList.set(next);
  const items = requestList.get();
  if (items.length > 0) sessionStore.set(REQUEST_DRAFT_KEY, serializeRequestDraft(items));
  else sessionStore.remove(REQUEST_DRAFT_KEY);
}

const replaceItem = (key: string, next: (item: RequestDraftItem) => RequestDraftItem): void =>
  change((items) => items.map((item) => (item.key === key ? next(item) : item)));

async function read({ key, url }: RequestDraftItem): Promise<void> {
  const [answer, pricing] = await Promise.all([readProductLink(url), loadMasterPricing()]);
  replaceItem(key, (item) =>
    answer.ok
      ? applyReadProduct(pricing, item, answer.data)
      : {
          ...markReadFailed(item, answer.reason),
          ...(answer.code === "failed-precondition" && { isForbidden: true }),
        },
  );
}

/** The page was reloaded before the result arrived. */
const isUnread = ({ url, title, priceJpy }: RequestDraftItem): boolean =>
  Boolean(url && !title && !priceJpy);

/** Loads the list from the tab, because another page may have changed it. */
export function openRequestList(): void {
  const kept = sessionStore.get(REQUEST_DRAFT_KEY);
  if (kept === serializeRequestDraft(requestList.get())) return;
  requestList.set(
    parseRequestDraft(kept).map((item) =>
      isUnread(item) ? { ...item, state: "reading" as const } : item,
    ),
  );
  for (const item of requestList.get()) if (item.state === "reading") read(item);
}

export const changeRequestItem = (key: string, changes: Partial<RequestDraftItem>): void =>
  replaceItem(key, (item) => ({ ...item, ...changes }));

export const removeRequestItem = (key: string): void =>
  change((items) => items.filter((item) => item.key !== key));

export const emptyRequestList = (): void => change(() => []);

const FULL: Sentence = {
  en: `One request can hold up to ${MAX_REQUEST_ITEMS} items. Send this one, then start another.`,
  bn: `এক রিকোয়েস্টে ${MAX_REQUEST_ITEMS}টি পর্যন্ত পণ্য দেওয়া যায়। এটি পাঠিয়ে আরেকটি শুরু করুন।`,
};

/** Adds an item; returns why it can't be added, or an empty text. */
export function addRequestItem(item: RequestDraftItem): Sentence {
  if (!canAddDraftItem(requestList.get())) return FULL;
  change((items) => [...items, item]);
  if (item.state === "reading") read(item);
  return "";
}

const isListed = ({ title, priceJpy }: RequestDraftItem): boolean =>
  requestList.get().some((item) => item.title === title && item.priceJpy === priceJpy);

/**
 * Adds the items of another page that aren't on the list yet, or none if they don't all fit.
 * Returns why they can't be added, or an empty text.
 */
export function addRequestItems(items: readonly RequestDraftItem[]): Sentence {
  openRequestList();
  const missing = items.filter((item) => !isListed(item));
  if (requestList.get().length + missing.length > MAX_REQUEST_ITEMS) return FULL;
  change((listed) => [...listed, ...missing]);
  return "";
}

/** Adds the items that another page passed in the URL; returns null when there are none. */
export async function addFromParams(params: URLSearchParams): Promise<Sentence | null> {
  const { links, manual } = prefillFromParams(await loadMasterPricing(), params);
  if (links.length === 0 && !manual) return null;
  // An item with a link but no price is read from its page, which has better details than the
  // search words.
  const isUnpriced = manual?.url && !manual.priceJpy;
  const named = manual && (isUnpriced ? { ...manual, state: "reading" as const } : manual);
  const items = requestList.get();
  const wanted = [...(named ? [named] : []), ...links.map(newReadingItem)].filter(
    ({ state, url, title, priceJpy }) =>
      !items.some((item) =>
        state === "reading" ? item.url === url : item.title === title && item.priceJpy === priceJpy,
      ),
  );
  return wanted.map(addRequestItem).find(Boolean) ?? "";
}
