import type { DocumentSnapshot } from "firebase/firestore";
import { useLiveDocuments } from "../platform/live-documents";
import { type DailyItem, toDailyItem } from "./daily-item";

const readItem = (document: DocumentSnapshot): DailyItem =>
  toDailyItem(document.id, document.data() ?? {});

/** Items by their ids, live; null for one that is gone or can't be read. */
export const useLiveDailyItems = (ids: readonly string[]): ReadonlyMap<string, DailyItem | null> =>
  useLiveDocuments("dailyItems", ids, readItem, { tag: "[picks] useLiveDailyItems failed:" });
