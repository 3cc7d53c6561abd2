import { collection, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { DAY_MS } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { type DailyItem, isAvailable, toDailyItem } from "./daily-item";

const SOLD_PICK_VISIBLE_DAYS = 30;

/** What is gone stays on the site for a while, marked as such. */
const isVisible = (item: DailyItem, now: number): boolean =>
  isAvailable(item) ||
  (["sold", "unavailable"].includes(item.status) &&
    now - item.goneAt < SOLD_PICK_VISIBLE_DAYS * DAY_MS);

/** Items from Japan on the site: what can be had first, then the newest. */
export function useLivePicks(limit: number): LiveList<DailyItem> {
  const { rows, ...state } = useLiveQuery(
    query(
      collection(db, "dailyItems"),
      where("active", "==", true),
      where("showOnWebsite", "==", true),
    ),
    (document) => toDailyItem(document.id, document.data()),
    {
      tag: "[picks] useLivePicks failed:",
      sort: (a, b) => Number(isAvailable(b)) - Number(isAvailable(a)) || b.addedAt - a.addedAt,
    },
  );
  const visible = useMemo(() => {
    const now = Date.now();
    return rows.filter((item) => isVisible(item, now)).slice(0, limit);
  }, [rows, limit]);
  return { rows: visible, ...state };
}
