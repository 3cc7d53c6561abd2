/*
 * Connects the store and the clock to outside services. Triggers turn stored notices and alerts
 * into push messages, but only once their commit has held. Schedules run every minute and are
 * slowed down by `sparingly`, whose memory of the last attempt lasts as long as the process.
 */
import { asText, asTexts } from "../../src/lib/records";
import { HOUR_MS, MINUTE_MS, toMillis } from "../../src/lib/time";
import { ownersOf } from "../operations/staff/alert-staff";
import type { Schedule, Trigger } from "../operations/triggers";
import type { Store, StoredChange } from "../store";
import { renewMarketRate } from "./exchange-rate";
import { readFacebookReviews } from "./facebook-reviews";
import { pushTo } from "./push";

/** Triggers run within a commit. Waits for its end, and tells whether it was stored. */
async function isStored(store: Store, path: string): Promise<boolean> {
  // Lets the synchronous commit finish first. If it was undone, a newly created document is gone
  // by then.
  await null;
  return store.get(path) !== null;
}

async function pushNotice({ path, data }: StoredChange, store: Store): Promise<void> {
  if (!(await isStored(store, path))) return;
  const type = asText(data.type);
  await pushTo(store, asText(data.userId), {
    title: asText(data.title),
    body: asText(data.body),
    type,
    tag: type,
    url: asText(data.link),
  });
}

async function pushAlert({ path, before, data }: StoredChange, store: Store): Promise<void> {
  // The trigger also runs on changes. An alert counts as new only if its `createdAt` differs, so
  // other edits don't send it again.
  const isNew = toMillis(before?.createdAt) !== toMillis(data.createdAt);
  if (!isNew || !(await isStored(store, path))) return;
  const alert = {
    title: asText(data.title),
    body: asText(data.body),
    type: "team_alert",
    tag: asText(data.tag),
    url: asText(data.link),
  };
  // A set, so that an owner who is also named in `uids` gets the alert once.
  const reached = new Set([...asTexts(data.uids), ...(data.masters ? ownersOf(store) : [])]);
  await Promise.all([...reached].map((uid) => pushTo(store, uid, alert)));
}

export const serviceTriggers: Trigger[] = [
  { created: "v4Notifications", name: "push message of a notice", run: pushNotice },
  {
    created: "staffAlerts",
    changed: "staffAlerts",
    name: "push message of an alert to the team",
    run: pushAlert,
  },
];

/** Leaves a service alone for a while, even if it has failed. */
function sparingly(pauseMs: number, ask: (store: Store) => Promise<void>): Schedule["run"] {
  let askedAt = 0;
  return async (store) => {
    const now = Date.now();
    // The absolute difference matters if the clock is set back by more than the pause: it asks
    // again instead of waiting for the old time to return.
    if (Math.abs(now - askedAt) < pauseMs) return;
    // Noted before asking, so a failure counts too: with a pause of 10 minutes, a failed attempt
    // at 12:00 is repeated at 12:10 at the earliest.
    askedAt = now;
    await ask(store);
  };
}

export const serviceSchedules: Schedule[] = [
  {
    every: "minute",
    name: "renewing the market rate of the Yen, once an hour",
    run: sparingly(10 * MINUTE_MS, renewMarketRate),
  },
  {
    every: "minute",
    name: "reading the reviews on Facebook, once a day",
    run: sparingly(HOUR_MS, readFacebookReviews),
  },
];
