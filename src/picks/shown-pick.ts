import type { LiveDocument } from "../platform/live";
import { useShownDocument } from "../platform/shown-document";
import { type DailyItem, toKeptDailyItem } from "./daily-item";
import { useLiveDailyItem } from "./live-daily-items";
import { findListedPick } from "./live-picks";

/** Where the page shell puts the item that the address names. */
export const pickKey = (id: string): string => `zemora.pick.${id}`;

const KNOWN_PICKS = { key: pickKey, read: toKeptDailyItem, find: findListedPick };

/** One item to be shown, whatever its state, and at once if anything is known of it. */
export const useShownPick = (id: string | undefined): LiveDocument<DailyItem> =>
  useShownDocument(useLiveDailyItem(id), id, KNOWN_PICKS);
