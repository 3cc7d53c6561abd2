import { documentOf, record, text, time, word } from "../lib/record-table";

export const MESSENGER_REMINDERS = "messengerReminders";

export type ReminderStatus = "pending" | "notified" | "dismissed";

/** When the team wants to go back to a conversation, `messengerReminders/{id}`. */
export const MESSENGER_REMINDER = record({
  conversationId: text(),
  contactName: text(),
  /** What to ask. */
  note: text(),
  reminderAt: time,
  status: word<ReminderStatus>(),
  /** By which name colleagues know whoever has set it. */
  createdBy: text(),
  createdByUid: text(),
  createdAt: time,
});

export const toMessengerReminder = documentOf(MESSENGER_REMINDER);

export type MessengerReminder = ReturnType<typeof toMessengerReminder>;
