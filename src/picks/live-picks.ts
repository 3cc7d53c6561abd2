import { collection, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import {
  compareAvailableFirst,
  type DailyItem,
  isDailyItemVisible,
  toDailyItem,
} from "./daily-item";

/** Items from Japan on the site: what can be had first, then the newest. */
export function useLivePicks(limit = Number.POSITIVE_INFINITY): LiveList<DailyItem> {
  const { rows, ...state } = useLiveQuery(
    query(
      collection(db, "dailyItems"),
      where("active", "==", true),
      where("showOnWebsite", "==", true),
    ),
    (document) => toDailyItem(document.id, document.data()),
    {
      tag: "[picks] useLivePicks failed:",
      sort: (a, b) => compareAvailableFirst(a, b) || b.addedAt - a.addedAt,
    },
  );
  const visible = useMemo(() => {
    const now = Date.now();
    return rows.filter((item) => isDailyItemVisible(item, now)).slice(0, limit);
  }, [rows, limit]);
  return { rows: visible, ...state };
}
