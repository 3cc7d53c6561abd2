/*
 * Loads what the overview's statistics are made from. `useOverviewData` subscribes to figures,
 * follow-ups, tickets, inbox threads and orders, while `useDayThreads` fetches the single
 * conversations of each day once and doesn't follow later changes. The second hook remembers which
 * days its answer belongs to, so that a change of range never shows the conversations of the range
 * before.
 */
import { collection, getDocs, orderBy, query, where } from "firebase/firestore";
import { useEffect, useState } from "react";
import { AGENT_STATS, toAgentDayStats, toAgentDayThread } from "../../../chat/inbox/agent-stats";
import { AGENT_FOLLOWUPS, toAgentFollowup } from "../../../chat/inbox/followup";
import { useInboxThreads } from "../../../chat/inbox/live-inbox";
import { SUPPORT_TICKETS, toSupportTicket } from "../../../chat/support/support-ticket";
import { useOrdersSince } from "../../../order/staff-orders";
import { db } from "../../../platform/handles";
import { useLiveQuery } from "../../../platform/live";
import type { DayThreads } from "./overview-figures";
import { type Days, periodOf } from "./overview-range";

const TAG = "[inbox overview]";

/** Loads the records behind the statistics. */
export function useOverviewData(days: Days) {
  const { from, to } = days;
  // The daily figures are selected by day key, with both ends included. Follow-ups and orders take
  // moments instead, and for these `end` is the start of the day after `to`.
  const { start, end } = periodOf(days);
  // Tickets are read without a range, because the number open now includes those opened long
  // before it.
  return {
    stats: useLiveQuery(
      query(
        collection(db, AGENT_STATS),
        where("date", ">=", from),
        where("date", "<=", to),
        orderBy("date"),
      ),
      toAgentDayStats,
      { tag: `${TAG} the days' figures could not be read:` },
    ),
    followups: useLiveQuery(
      query(collection(db, AGENT_FOLLOWUPS), where("dueAt", ">=", start), where("dueAt", "<", end)),
      toAgentFollowup,
      { tag: `${TAG} follow-ups could not be read:` },
    ),
    tickets: useLiveQuery(collection(db, SUPPORT_TICKETS), toSupportTicket, {
      tag: `${TAG} tickets could not be read:`,
    }),
    threads: useInboxThreads(),
    orders: useOrdersSince(start, end),
  };
}

/**
 * Never rejects. A day that can't be read is logged and counts as empty; otherwise one failure
 * would make the `Promise.all` below reject and leave the caller with null for good.
 */
async function readDay(day: string): Promise<DayThreads> {
  try {
    const { docs } = await getDocs(collection(db, AGENT_STATS, day, "threads"));
    return { day, threads: docs.map(toAgentDayThread) };
  } catch (error) {
    console.error(TAG, `the conversations of ${day} could not be read:`, error);
    return { day, threads: [] };
  }
}

/** Conversations of these days; null until every day has loaded. */
export function useDayThreads(days: readonly string[]): DayThreads[] | null {
  const [answer, setAnswer] = useState<{ wanted: string; found: DayThreads[] } | null>(null);
  // The joined text stands in for the array as the effect's dependency. A caller may pass a new
  // array on every render, and only a change in the days themselves loads them again.
  const wanted = days.join();
  useEffect(() => {
    let isWanted = true;
    // Splitting an empty text gives one empty item, which `filter(Boolean)` removes. No days thus
    // lead to an empty list, not to a read with an empty day.
    Promise.all(wanted.split(",").filter(Boolean).map(readDay)).then((found) => {
      if (isWanted) setAnswer({ wanted, found });
    });
    // Runs when the days change or the component goes away. A slower answer for the earlier days
    // is then ignored instead of replacing the newer one.
    return () => {
      isWanted = false;
    };
  }, [wanted]);
  // Between a change of days and the new answer, the state still holds the old one. Comparing the
  // texts turns that into null, which means loading.
  return answer?.wanted === wanted ? answer.found : null;
}
