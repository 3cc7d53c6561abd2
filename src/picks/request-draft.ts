import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asList, asRecord, asText } from "../lib/records";

/** The tab's storage key for the list on the request page. Other pages add items to it. */
export const REQUEST_DRAFT_KEY = "zavovado.requestDraft.v1";

/** Removes items that were ordered directly from that list. */
export function forgetOrderedItems(urls: readonly string[]): void {
  const isLeft = (item: unknown) => {
    const url = asText(asRecord(item).url);
    return !url || !urls.includes(url);
  };
  const items = asList(readJson(sessionStore, REQUEST_DRAFT_KEY));
  writeJson(sessionStore, REQUEST_DRAFT_KEY, items.filter(isLeft));
}
