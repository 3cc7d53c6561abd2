/*
 * Builds a record of reminder documents keyed by path. Each `reminder` call returns one path and
 * data pair, and `Object.fromEntries` joins them, so a repeated name would replace the earlier
 * entry.
 */
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import { MESSENGER_REMINDERS, type ReminderStatus } from "../../src/older/messenger-reminder";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

/**
 * `inHours` counts from now and may be negative: 26 falls due tomorrow, while -50 was due two days
 * and two hours ago.
 */
const reminder = (
  name: string,
  [conversationId, contactName]: [id: string, name: string],
  note: string,
  inHours: number,
  status: ReminderStatus = "pending",
): [string, Plain] => {
  // Read once, so that both times share a base: with `inHours` 26 they lie exactly 26 + 96 = 122
  // hours apart.
  const now = Date.now();
  return [
    `${MESSENGER_REMINDERS}/sample-${name}`,
    {
      conversationId,
      contactName,
      note,
      status,
      createdBy: "SA-004",
      createdByUid: PEOPLE.careStaff.uid,
      reminderAt: new Time(now + inHours * HOUR_MS),
      createdAt: new Time(now - 4 * DAY_MS),
    },
  ];
};

/** The team's reminders to write to customers on Messenger. */
export const messengerReminderDocuments: Record<string, Plain> = Object.fromEntries([
  reminder(
    "lens",
    ["sample-thread-messenger", PEOPLE.customer.name],
    "Has the lens arrived in Dhaka?",
    26,
  ),
  reminder("headphones", ["sample-thread-drafted", "Tania Sultana"], "", 3),
  reminder(
    "done",
    ["sample-thread-messenger", PEOPLE.customer.name],
    "Ask for a picture of the wedding",
    -50,
    "dismissed",
  ),
]);
