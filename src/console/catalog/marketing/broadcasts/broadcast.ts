/*
 * Gives the history its labels and its live list of broadcasts.
 */
import { collection, limit, orderBy, query } from "firebase/firestore";
import { documentOf } from "../../../../lib/record-table";
import { ownValue } from "../../../../lib/records";
import { db } from "../../../../platform/handles";
import { type LiveList, useLiveQuery } from "../../../../platform/live";
import { BROADCAST, type Broadcast } from "../../../../staff/broadcast";

/** Label of a value in the history. Unknown old values are shown as stored. */
export const historyLabel = (labels: Record<string, { history: string }>, value: string): string =>
  ownValue(labels, value)?.history ?? value;

export const BROADCASTS = collection(db, "broadcasts");

/**
 * Sorts by sentAt, which holds the planned time of a scheduled broadcast, so those still to come
 * stand first. Older ones beyond the 20 rows are not in the list.
 */
export const useLatestBroadcasts = (): LiveList<Broadcast> =>
  useLiveQuery(query(BROADCASTS, orderBy("sentAt", "desc"), limit(20)), documentOf(BROADCAST), {
    tag: "[Broadcasts]",
  });
