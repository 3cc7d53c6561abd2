/*
 * Shows the Messenger reminders in a table and lets staff dismiss them. The rows come from
 * useMessengerReminders. Dismissing goes through dismissMessengerReminder, and the table shows the
 * new status once the hook delivers the changed row. A failed dismissal appears above the table,
 * apart from a failure to load, which WhenLoaded handles.
 */
import { useState } from "react";
import { ownValue } from "../../../lib/records";
import type { Sentence } from "../../../lib/sentence";
import { formatAmericanTime } from "../../../lib/time-text";
import type { MessengerReminder } from "../../../older/messenger-reminder";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREY } from "../../../staff/kit/pill-colors";
import { Problem } from "../../../widgets/FormError";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { dismissMessengerReminder, useMessengerReminders } from "./reminders";

const COLORS = { pending: AMBER, notified: BLUE, dismissed: GREY };
/**
 * Used for a status without an entry in COLORS, so the pill still shows the stored word, just
 * without colour.
 */
const NO_COLOR = { bg: "transparent", color: "inherit" };

export function ReminderTable() {
  const reminders = useMessengerReminders();
  const [problem, setProblem] = useState<Sentence>("");

  // Leaves the rows alone and records just the outcome. A success also clears the message of an
  // earlier failure.
  async function dismiss(reminder: MessengerReminder) {
    const dismissed = await dismissMessengerReminder(reminder);
    setProblem(dismissed.ok ? "" : dismissed.reason);
  }

  return (
    <>
      <Problem text={problem} />
      <WhenLoaded of={reminders} failure="Could not load the reminders.">
        <Table
          rows={reminders.rows}
          rowKey={({ id }) => id}
          empty="No reminders scheduled."
          columns={[
            { head: "Contact", cell: ({ contactName }) => contactName },
            { head: "When", cell: ({ reminderAt }) => formatAmericanTime(reminderAt) },
            { head: "Note", cell: ({ note }) => note || "—" },
            { head: "Set By", cell: ({ createdBy }) => createdBy },
            {
              head: "Status",
              cell: ({ status }) => (
                <Pill label={status} {...(ownValue(COLORS, status) ?? NO_COLOR)} />
              ),
            },
            {
              // A dismissed reminder has no button, while pending, notified and unknown statuses
              // can still be dismissed.
              cell: (reminder) =>
                reminder.status !== "dismissed" && (
                  <ActionButton onClick={() => dismiss(reminder)}>Dismiss</ActionButton>
                ),
            },
          ]}
        />
      </WhenLoaded>
    </>
  );
}
