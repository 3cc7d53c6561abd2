import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asList, asRecord, asText } from "../lib/records";

/** Where a tab keeps the list of the request page. Other pages put items there for it to find. */
export const REQUEST_DRAFT_KEY = "zavovado.requestDraft.v1";

/** Takes what was bought at once out of that list. */
export function forgetOrderedItems(urls: readonly string[]): void {
  const isLeft = (item: unknown) => {
    const url = asText(asRecord(item).url);
    return !url || !urls.includes(url);
  };
  const items = asList(readJson(sessionStore, REQUEST_DRAFT_KEY));
  writeJson(sessionStore, REQUEST_DRAFT_KEY, items.filter(isLeft));
}
