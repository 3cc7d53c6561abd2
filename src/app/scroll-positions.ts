import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asRecord } from "../lib/records";

const STORAGE_KEY = "zm.scroll.v1";
const SCROLL_MAX_ENTRIES = 60;

/** How far the pages of this tab's history were scrolled, by the key of their entry; oldest first. */
export type ScrollPositions = Map<string, number>;

export function loadScrollPositions(): ScrollPositions {
  const stored = Object.entries(asRecord(readJson(sessionStore, STORAGE_KEY)));
  return new Map(stored.filter((entry): entry is [string, number] => Number.isFinite(entry[1])));
}

/** Forgets all but the newest, and keeps those for the next time the tab loads. */
export function saveScrollPositions(positions: ScrollPositions): void {
  for (const key of [...positions.keys()].slice(0, -SCROLL_MAX_ENTRIES)) positions.delete(key);
  writeJson(sessionStore, STORAGE_KEY, Object.fromEntries(positions));
}
