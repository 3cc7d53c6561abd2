/*
 * Asks for a time and an optional note, and saves them as a reminder for one conversation. The
 * typed values live in the dialog, so they are gone once the parent unmounts it. It closes itself
 * only after a successful save; on a failure it stays open with the text intact and shows the
 * reason.
 */
import { useState } from "react";
import { inEnglish } from "../../../lib/sentence";
import { fromDhakaInputValue } from "../../../lib/time-text";
import { useAdminContext } from "../../../staff/context";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Problem } from "../../../widgets/FormError";
import { Modal } from "../../../widgets/Modal";
import { TextField } from "../../../widgets/TextField";
import type { MessengerConversation } from "./ask-messenger";
import { saveMessengerReminder } from "./reminders";

type ReminderDialogProps = { conversation: MessengerConversation; onClose: () => void };

export function ReminderDialog({ conversation, onClose }: ReminderDialogProps) {
  const { user, shortId } = useAdminContext();
  const [when, setWhen] = useState("");
  const [note, setNote] = useState("");
  const [problem, setProblem] = useState("");

  // The checks run in order and each stops at its own message, so nothing is sent until there is a
  // valid time and a signed-in user.
  async function save() {
    if (!when) return setProblem("Pick a date/time.");
    // Reads the value as Bangladesh time, whatever the zone of the device: 2020-05-01T10:00 means
    // 04:00 UTC.
    const atMs = fromDhakaInputValue(when);
    if (!atMs) return setProblem("Invalid date/time.");
    if (!user) return setProblem("Not signed in.");
    setProblem("");
    const saved = await saveMessengerReminder({ conversation, note, atMs, user, shortId });
    if (saved.ok) onClose();
    else setProblem(inEnglish(saved.reason));
  }

  return (
    <Modal
      open
      onClose={onClose}
      title={`Set Reminder — ${conversation.name}`}
      footer={
        <ActionButton primary busyText="Saving…" onClick={save}>
          Save Reminder
        </ActionButton>
      }
    >
      <div className="grid grid-cols-1 gap-4 text-console-text text-sm">
        <TextField
          label="When"
          type="datetime-local"
          hint="In Bangladesh time."
          value={when}
          onChange={setWhen}
        />
        <TextField
          label="Note (optional)"
          placeholder="What to follow up about…"
          value={note}
          onChange={setNote}
        />
        <Problem text={problem} />
      </div>
    </Modal>
  );
}
