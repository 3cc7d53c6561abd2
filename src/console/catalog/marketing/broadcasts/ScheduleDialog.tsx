/*
 * Asks for a moment in Bangladesh time, turns the typed text into milliseconds and hands them to
 * onPlan. A refusal appears below the field and the dialog stays open for another choice. After
 * success the dialog does nothing itself, so closing it is up to the parent.
 */
import { useState } from "react";
import type { Result } from "../../../../lib/result";
import type { Sentence } from "../../../../lib/sentence";
import { fromDhakaInputValue } from "../../../../lib/time-text";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { Problem } from "../../../../widgets/FormError";
import { Modal } from "../../../../widgets/Modal";
import { TextField } from "../../../../widgets/TextField";

type ScheduleDialogProps = { onPlan: (atMs: number) => Promise<Result>; onClose: () => void };

/** Chooses the date and time of a broadcast. */
export function ScheduleDialog({ onPlan, onClose }: ScheduleDialogProps) {
  // Holds the raw text of the input, such as "2030-01-31T18:30". It is empty until both date and
  // time are filled in, which keeps Schedule disabled.
  const [when, setWhen] = useState("");
  const [problem, setProblem] = useState<Sentence>("");

  const plan = async () => {
    // Clears the last refusal first, so it doesn't stand beside a new attempt.
    setProblem("");
    const answer = await onPlan(fromDhakaInputValue(when));
    if (!answer.ok) setProblem(answer.reason);
  };

  return (
    <Modal
      open
      onClose={onClose}
      title="Schedule Later"
      footer={
        <ActionButton primary busyText="Scheduling…" disabled={!when} onClick={plan}>
          Schedule
        </ActionButton>
      }
    >
      <div className="grid grid-cols-1 gap-4 text-console-text text-sm">
        <TextField
          label="When"
          type="datetime-local"
          hint="In Bangladesh time. It reaches whoever belongs to the audience then."
          value={when}
          onChange={setWhen}
        />
        <Problem text={problem} />
      </div>
    </Modal>
  );
}
