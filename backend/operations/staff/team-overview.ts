/*
 * Answers owners with the table of their team, after storing a member's desk if the request asks
 * for it. Each row joins the member's record with their devices and their last sign of life, which
 * are kept in other documents. Nothing but the desk is written here: counts of earlier weeks are
 * ignored when read, not reset.
 */
import { sumOf } from "../../../src/lib/numbers";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { DESK_KEYS } from "../../../src/staff/desk-keys";
import { dhakaWeekKey, FINISHED_WORK } from "../../../src/staff/finished-work";
import type { DeskChoice, StaffOperations, TeamOverviewRow } from "../../../src/staff/operations";
import { isOwner, rightsOfRecord } from "../../../src/staff/rules";
import { reject } from "../../errors";
import type { Store, StoredRow } from "../../store";
import type { Handlers } from "../handlers";
import { lastSeen, platformsOf } from "./presence";

/**
 * An empty desk is valid and takes the member off any desk. Existence is checked in the same write
 * as the update, so an unknown ID ends in "not-found".
 */
function chooseDesk(store: Store, { uid, desk }: DeskChoice): void {
  if (desk !== "" && !DESK_KEYS.includes(desk)) {
    reject("invalid-argument", "There is no such desk.");
  }
  store.write((batch) => {
    const path = `adminUsers/${uid}`;
    if (!batch.get(path)) reject("not-found", "This person is not on the team any more.");
    batch.update(path, { desk });
  });
}

function rowOf(store: Store, { id, data }: StoredRow, now: number): TeamOverviewRow {
  const { desk, doneToday, shortId, status } = rightsOfRecord(data, now);
  // The counts belong to the week whose key is stored beside them. If that is not the current week
  // in Dhaka, the row starts from no kinds, and their sum is 0.
  const stored = data.doneWeek === dhakaWeekKey(now) ? asRecord(data.doneKinds) : {};
  const doneKinds = Object.fromEntries(
    Object.entries(stored).map(([kind, count]) => [kind, asNumber(count)]),
  );
  return {
    uid: id,
    name: asText(data.name),
    email: asText(data.email),
    shortId: shortId ?? "",
    status: status ?? "",
    desk: DESK_KEYS.find((key) => key === desk) ?? "",
    doneToday,
    doneWeek: sumOf(Object.values(doneKinds), (count) => count),
    doneKinds,
    devices: platformsOf(store, id).length,
    ...lastSeen(store, id, now),
  };
}

/** Members who are at work come first, then those who joined earlier. */
const byStanding = (a: TeamOverviewRow, b: TeamOverviewRow): number =>
  Number(a.status === "disabled") - Number(b.status === "disabled") ||
  a.shortId.localeCompare(b.shortId, "en", { numeric: true });

/**
 * The rights are checked before anything is read or written.
 */
export const teamOverview: Handlers<StaffOperations>["teamOverview"] = (
  request,
  { caller, store, now },
) => {
  if (!caller.isMaster) reject("permission-denied", "Only the owners run the team.");
  // Comes before the rows are read, so that the answer already shows the new desk.
  if (request.action === "setDesk") chooseDesk(store, request);
  // Owners are left out before the rows are built, which also spares the reads of their devices
  // and presence.
  const rows = store
    .find({ collection: "adminUsers" })
    .filter(({ id, data }) => !isOwner({ uid: id, email: asText(data.email), emailVerified: true }))
    .map((member) => rowOf(store, member, now))
    .sort(byStanding);
  return { week: dhakaWeekKey(now), labels: FINISHED_WORK, rows };
};
