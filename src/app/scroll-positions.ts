import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asRecord } from "../lib/records";

const STORAGE_KEY = "zm.scroll.v1";
const SCROLL_MAX_ENTRIES = 60;

/** The scroll positions of this tab's history entries, by `entryKey`, oldest first. */
export type ScrollPositions = Map<string, number>;

export function loadScrollPositions(): ScrollPositions {
  const stored = Object.entries(asRecord(readJson(sessionStore, STORAGE_KEY)));
  return new Map(stored.filter((entry): entry is [string, number] => Number.isFinite(entry[1])));
}

/** Stores the newest positions for the tab's next page load. */
export function saveScrollPositions(positions: ScrollPositions): void {
  for (const key of [...positions.keys()].slice(0, -SCROLL_MAX_ENTRIES)) positions.delete(key);
  writeJson(sessionStore, STORAGE_KEY, Object.fromEntries(positions));
}
