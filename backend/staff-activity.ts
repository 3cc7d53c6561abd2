/*
 * Adds log entries through the caller's batch, so an entry is stored together with the caller's
 * other writes in it, or not at all.
 */
import { asText } from "../src/lib/records";
import type { Activity } from "../src/staff/activity";
import type { Visitor } from "./access/visitor";
import { Time } from "./platform/values";
import { staffNameOf } from "./staff-name";
import type { Batch } from "./store";

/**
 * `now` is taken out of the entry before the rest is copied, and is stored as `timestamp`.
 */
type Entry = Pick<Activity, "action" | "entityType" | "summary"> & {
  entityId: string;
  now: number;
};

/** Adds an entry to the team's activity log and returns its id. */
export const logActivity = (batch: Batch, staff: Visitor, { now, ...entry }: Entry): string =>
  batch.add("adminActivityLog", {
    adminUid: staff.uid,
    adminShortId: asText(batch.get(`adminUsers/${staff.uid}`)?.shortId) || null,
    adminName: staffNameOf(staff),
    ...entry,
    before: null,
    after: null,
    timestamp: new Time(now),
  });
