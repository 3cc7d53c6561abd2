import { limit, orderBy, query } from "firebase/firestore";
import { documentOf, orNull, type ReadBy, record, text, time } from "../lib/record-table";
import { type LiveList, useLiveQuery } from "../platform/live";
import { activityLog } from "./activity";

/** Accepts any stored value. */
const anything = (stored: unknown): unknown => stored ?? null;

const ENTRY = record({
  adminUid: text(),
  adminShortId: orNull(text()),
  adminName: text(),
  /** One of `ACTIVITY_ACTIONS`, or a key from an older version. */
  action: text(),
  entityType: text(),
  entityId: orNull(text()),
  summary: text(),
  before: anything,
  after: anything,
  timestamp: time,
});

export type ActivityLogEntry = ReadBy<typeof ENTRY> & { id: string };

const toEntry = documentOf(ENTRY);

/** Newest first. Only owners may read it. */
export const useActivityLog = (most: number): LiveList<ActivityLogEntry> =>
  useLiveQuery(query(activityLog, orderBy("timestamp", "desc"), limit(most)), toEntry, {
    tag: "[team] useActivityLog failed:",
  });
