/*
 * Gathers the triggers and schedules of all areas and runs them. A stored change goes from
 * `documents.follow` to `runTriggers`, which starts each trigger whose collection pattern fits,
 * while timers start the schedules. Both ways lead through `guarded`, so one failing job doesn't
 * stop the others.
 */
import { MINUTE_MS, SECOND_MS } from "../src/lib/time";
import { withPages } from "./japan/pages";
import { accountSchedules, accountTriggers } from "./operations/account/triggers";
import { affiliateTriggers } from "./operations/affiliate/triggers";
import { auctionSchedules, auctionTriggers } from "./operations/auction/triggers";
import { documentTriggers } from "./operations/documents/triggers";
import { inboxSchedules, inboxTriggers } from "./operations/inbox/triggers";
import { bidSchedules, bidTriggers } from "./operations/japan-bids/triggers";
import { olderTriggers } from "./operations/older/triggers";
import { orderSchedules, orderTriggers } from "./operations/order/triggers";
import { pickSchedules, pickTriggers } from "./operations/picks/triggers";
import { proxySchedules, proxyTriggers } from "./operations/proxy/triggers";
import { shopTriggers } from "./operations/shop/triggers";
import { staffSchedules, staffTriggers } from "./operations/staff/triggers";
import type { Schedule, Trigger } from "./operations/triggers";
import type { Outbox } from "./outbox";
import type { Change } from "./platform/changes";
import type { Documents } from "./platform/documents";
import { serviceSchedules, serviceTriggers } from "./services/triggers";
import { idOf, type Store } from "./store";
import { workerSchedules, workerTriggers } from "./worker/triggers";

/**
 * For each change, matching triggers are started in this order.
 */
export const triggers: Trigger[] = [
  ...orderTriggers,
  ...accountTriggers,
  ...affiliateTriggers,
  ...shopTriggers,
  ...auctionTriggers,
  ...bidTriggers,
  ...proxyTriggers,
  ...pickTriggers,
  ...documentTriggers,
  ...workerTriggers,
  ...staffTriggers,
  ...inboxTriggers,
  ...olderTriggers,
  ...serviceTriggers,
];

export const schedules: Schedule[] = [
  ...accountSchedules,
  ...orderSchedules,
  ...auctionSchedules,
  ...bidSchedules,
  ...proxySchedules,
  ...pickSchedules,
  ...staffSchedules,
  ...workerSchedules,
  ...inboxSchedules,
  ...serviceSchedules,
];

/**
 * The record type demands a length for each value of `every`, so a new period can't be left
 * without a timer.
 */
const PERIODS: Record<Schedule["every"], number> = { second: SECOND_MS, minute: MINUTE_MS };

const isCollection = (path: string, pattern: string): boolean => {
  const names = path.split("/");
  const wanted = pattern.split("/");
  return (
    names.length === wanted.length && wanted.every((name, at) => name === "*" || name === names[at])
  );
};

/**
 * The promise never rejects because of `work`, so callers may drop it. Awaiting inside the `try`
 * catches rejected promises as well as direct throws.
 */
async function guarded(name: string, work: () => void | Promise<void>) {
  try {
    await withPages(work);
  } catch (error) {
    console.error(`[jobs] ${name} failed:`, error);
  }
}

/** Runs the triggers of these changes. Another trigger may have changed the same document since. */
export function runTriggers(changes: readonly Change[], store: Store, outbox: Outbox): void {
  for (const { path, before, after } of changes) {
    // Deleted documents run no triggers.
    if (!after) continue;
    const change = { path, id: idOf(path), before: before?.fields ?? null, data: after.fields };
    for (const { created, changed, name, run } of triggers) {
      // A document without an earlier state was just created. A trigger that names no pattern for
      // this kind of change is skipped.
      const pattern = before ? changed : created;
      if (!pattern || !isCollection(after.collection, pattern)) continue;
      // Nothing is awaited, so whatever a trigger does after its first wait can overlap with the
      // triggers that follow.
      guarded(name, () => run(change, store, outbox));
    }
  }
}

/** Starts schedules and triggers. Returns a function that stops them. */
export function startJobs(documents: Documents, store: Store, outbox: Outbox): () => void {
  const stopFollowing = documents.follow((changes) => runTriggers(changes, store, outbox));
  const timers = Object.entries(PERIODS).map(([period, ms]) => {
    // The schedules of a period are picked once, at the start.
    const due = schedules.filter(({ every }) => every === period);
    const runAll = () => {
      for (const { name, run } of due) guarded(name, () => run(store, outbox));
    };
    // `unref` keeps these timers from holding the process open. A run isn't awaited either, so a
    // job slower than its period can start again before it has ended.
    return setInterval(runAll, ms).unref();
  });
  return () => {
    stopFollowing();
    for (const timer of timers) clearInterval(timer);
  };
}
