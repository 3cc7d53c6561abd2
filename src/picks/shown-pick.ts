import type { LiveDocument } from "../platform/live";
import { usePreloadedDocument } from "../platform/use-preloaded-document";
import { type DailyItem, toKeptDailyItem } from "./daily-item";
import { useLiveDailyItem } from "./live-daily-items";
import { findListedPick } from "./live-picks";

/** The storage key in which the page shell keeps the item of the current URL. */
export const pickKey = (id: string): string => `zemora.pick.${id}`;

const KNOWN_PICKS = { key: pickKey, read: toKeptDailyItem, find: findListedPick };

/**
 * An item for display, in any status. It shows stored data immediately, while the current data
 * loads.
 */
export const useShownPick = (id: string | undefined): LiveDocument<DailyItem> =>
  usePreloadedDocument(useLiveDailyItem(id), id, KNOWN_PICKS);
