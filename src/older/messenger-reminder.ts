import { documentOf, record, text, time, word } from "../lib/record-table";

export const MESSENGER_REMINDERS = "messengerReminders";

export type ReminderStatus = "pending" | "notified" | "dismissed";

/** A reminder to return to a conversation, `messengerReminders/{id}`. */
export const MESSENGER_REMINDER = record({
  conversationId: text(),
  contactName: text(),
  /** The question for the customer. */
  note: text(),
  reminderAt: time,
  status: word<ReminderStatus>(),
  /** The author's name, as shown to colleagues. */
  createdBy: text(),
  createdByUid: text(),
  createdAt: time,
});

export const toMessengerReminder = documentOf(MESSENGER_REMINDER);

export type MessengerReminder = ReturnType<typeof toMessengerReminder>;
