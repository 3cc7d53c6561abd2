/*
 * Each run goes through the pending reminders, passes over those not yet due, and builds one alert
 * for each of the others. Whether the person who set it is still on the team decides between
 * alertMember and alertStaff.
 */
import { consolePaths, withQuery } from "../../../src/base/paths";
import {
  MESSENGER_REMINDERS,
  type ReminderStatus,
  toMessengerReminder,
} from "../../../src/older/messenger-reminder";
import type { Store } from "../../store";
import { alertMember, alertStaff, ownersOf } from "../staff/alert-staff";

/**
 * Sends due reminders about conversations to the member who set them, or to the team if that
 * member has left.
 */
export function sendMessengerReminders(store: Store, now = Date.now()): void {
  const waiting = store.find({
    collection: MESSENGER_REMINDERS,
    where: [{ field: "status", op: "==", value: "pending" satisfies ReminderStatus }],
  });
  for (const { id, path, data } of waiting) {
    const reminder = toMessengerReminder({ id, data: () => data });
    const { reminderAt, contactName, note, conversationId, createdByUid } = reminder;
    if (reminderAt > now) continue;
    // Takes the reminder out of the pending query above, so that the next run doesn't ring for it
    // again.
    store.write((batch) => batch.update(path, { status: "notified" satisfies ReminderStatus }));
    const alert = {
      title: `Reminder: ${contactName}`,
      body: note || "You wanted to follow up on Messenger.",
      link: withQuery(consolePaths.messenger, { t: conversationId }),
      tag: `reminder-${id}`,
    };
    // An owner counts as on the team even without an active adminUsers record.
    const isOnTeam =
      store.get(`adminUsers/${createdByUid}`)?.status === "active" ||
      ownersOf(store).includes(createdByUid);
    if (isOnTeam) alertMember(store, createdByUid, alert);
    else alertStaff(store, "messenger", alert, { masters: false });
  }
}
