import { collection, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { db } from "../platform/handles";
import type { LiveList } from "../platform/live";
import { sharedLiveList } from "../platform/shared-live-list";
import {
  compareAvailableFirst,
  type DailyItem,
  isDailyItemVisible,
  toDailyItem,
  toKeptDailyItem,
} from "./daily-item";

export const PICKS = "dailyItems";

/** The browser storage key of the listed items from Japan. */
export const PICKS_KEY = "zemora.picks";

const useListedPicks = sharedLiveList(
  query(collection(db, PICKS), where("active", "==", true), where("showOnWebsite", "==", true)),
  (document) => toDailyItem(document.id, document.data()),
  {
    tag: "[picks] useLivePicks failed:",
    sort: (a, b) => compareAvailableFirst(a, b) || b.addedAt - a.addedAt,
    kept: { key: PICKS_KEY, read: toKeptDailyItem },
  },
);

/** An item from the loaded list. */
export const findListedPick = useListedPicks.find;

/** The listed items from Japan: available ones first, then the newest. */
export function useLivePicks(limit = Number.POSITIVE_INFINITY): LiveList<DailyItem> {
  const { rows, ...state } = useListedPicks();
  const visible = useMemo(() => {
    const now = Date.now();
    return rows.filter((item) => isDailyItemVisible(item, now)).slice(0, limit);
  }, [rows, limit]);
  return { rows: visible, ...state };
}
