/*
 * Derives log entries from the sample orders and leave requests and adds some fixed ones. All
 * three sources give the same Entry shape, with a person and a time in milliseconds. The export
 * then drops what lies outside the last twelve days or in the future, and numbers the rest in that
 * order.
 */
import { asList, asRecord, asText } from "../../src/lib/records";
import { DAY_MS, HOUR_MS, toMillis } from "../../src/lib/time";
import { orderShortRef } from "../../src/order/order-ref";
import type { Activity } from "../../src/staff/activity";
import { type Plain, Time } from "../platform/values";
import { leaveDocuments, shortIdOf } from "./leave";
import { orderDocuments } from "./orders";
import { PEOPLE, type SamplePerson } from "./people";

/**
 * The person and the time are not stored under these names: the export turns them into the admin
 * fields and a timestamp.
 */
type Entry = Activity & { by: SamplePerson; at: number };

const { staff, japanStaff, careStaff, formerStaff, owner } = PEOPLE;

/**
 * Read once, so that the ages of the fixed entries and the limits of the export's filter refer to
 * the same moment.
 */
const now = Date.now();
const SINCE = now - 12 * DAY_MS;

/**
 * The team's actions on sample orders. Sellers ship their own orders, so those steps are left
 * out.
 */
const orderEntries: Entry[] = Object.values(orderDocuments).flatMap((order) =>
  asList(order.fulfillmentHistory)
    .map(asRecord)
    .flatMap(({ newStatus, at }): Entry[] => {
      // The time is that of the step in the history, so one order can give several entries at
      // different times.
      const about = {
        entityType: "order",
        entityId: asText(order.id),
        at: toMillis(at),
      };
      const name = `${orderShortRef(asText(order.id))} ${order.itemTitle}`;
      // Stands before the check of the order's kind, because approved payments are logged for shop
      // orders too. After that check, they would be lost.
      if (newStatus === "confirmed") {
        const summary = `Approved the payment: ${name}`;
        return [{ ...about, by: staff, action: "order.payment_verified", summary }];
      }
      // From here on, only proxy orders count, and their completion is left out. A history of
      // confirmed, processing and completed gives two entries: the approval by staff and the move
      // by japanStaff.
      if (order.kind !== "proxy" || newStatus === "completed") return [];
      const by = newStatus === "processing" ? japanStaff : staff;
      const summary = `Moved the order on: ${name}`;
      return [{ ...about, by, action: "order.status_changed", summary }];
    }),
);

/**
 * Pending requests have no decision to log. Whatever else isn't "approved" is logged as a
 * rejection, so a further status would need a case of its own here.
 */
const leaveEntries: Entry[] = Object.entries(leaveDocuments)
  .filter(([, { status }]) => status !== "pending")
  .map(([path, request]) => ({
    by: owner,
    at: toMillis(request.reviewedAt),
    entityType: "leaveRequest",
    action: request.status === "approved" ? "team.leave_approved" : "team.leave_rejected",
    entityId: path.slice(path.indexOf("/") + 1),
    summary: `Leave ${request.status} for ${request.adminName} (${request.adminShortId}): ${request.startDate} → ${request.endDate}`,
    before: { status: "pending" },
    after: { status: request.status },
  }));

/**
 * The oldest of these is three days old, so they all pass the export's filter whenever the module
 * is loaded. Where an entry has no entityId, before or after, the export's null stays, since the
 * entry is spread over those defaults.
 */
const OTHERS: Entry[] = [
  {
    by: careStaff,
    at: now - 0.4 * HOUR_MS,
    action: "ticket.replied",
    entityType: "supportTicket",
    summary: "Replied to “Where is my parcel?”",
  },
  {
    by: japanStaff,
    at: now - 1.2 * HOUR_MS,
    action: "item.created",
    entityType: "dailyItem",
    summary: "Item added: Pilot Custom 74 fountain pen",
  },
  {
    by: careStaff,
    at: now - 3 * HOUR_MS,
    action: "messenger.reply_sent",
    entityType: "thread",
    summary: "Replied to Nusrat Jahan on Messenger",
  },
  {
    by: careStaff,
    at: now - 26 * HOUR_MS,
    action: "quotation.sent",
    entityType: "proxy_request",
    summary: "Quoted ৳18,400 for “Fujifilm Instax Mini 12”",
  },
  {
    by: owner,
    at: now - 30 * HOUR_MS,
    action: "pricing.updated",
    entityType: "master_settings",
    summary: "Master settings: Service fee 7% → 8%",
    before: { serviceFeePct: 7 },
    after: { serviceFeePct: 8 },
  },
  {
    by: owner,
    at: now - 3 * DAY_MS,
    action: "team.admin_disabled",
    entityType: "adminUser",
    entityId: formerStaff.uid,
    summary: `Admin ${formerStaff.uid} disabled`,
    after: { status: "disabled" },
  },
];

/** The team's actions in the last days. */
export const activityDocuments: Record<string, Plain> = Object.fromEntries(
  [...orderEntries, ...leaveEntries, ...OTHERS]
    .filter(({ at }) => at > SINCE && at < now)
    .map(({ by, at, ...activity }, index) => [
      `adminActivityLog/sample-${index}`,
      {
        adminUid: by.uid,
        adminShortId: shortIdOf(by.uid),
        adminName: by.name,
        entityId: null,
        before: null,
        after: null,
        ...activity,
        timestamp: new Time(at),
      },
    ]),
);
