import { useState } from "react";
import { MAX_REASON_LENGTH, MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { ActionForm, type ActionFormParts } from "./ActionForm";
import type { undoOf } from "./next-step";
import { PaidWithTheSame } from "./PaidWithTheSame";
import { PlainInput } from "./PlainInput";

type UndoFormProps = ActionFormParts & { undo: NonNullable<ReturnType<typeof undoOf>> };

/** Takes the last step back. */
export function UndoForm({ order, actions, onClose, undo }: UndoFormProps) {
  const [reason, setReason] = useState("");
  // A colleague may move the order while somebody writes why.
  const [{ action, backTo, from }] = useState({ ...undo, from: order.status });
  return (
    <ActionForm
      title={`The order goes back to “${backTo || "the step before"}”. The customer is not messaged. It stays in the timeline with your name.`}
      name="undo"
      actions={actions}
      isReady={reason.trim().length >= MIN_REASON_LENGTH}
      onSubmit={() =>
        actions.act(
          "undo",
          { action, reason: reason.trim(), ...(action === "undo_status" && { from }) },
          "Undone. The customer was not messaged.",
          onClose,
        )
      }
      submitText="Undo"
      closeText="Keep it"
      onClose={onClose}
    >
      {action === "undo_approval" && <PaidWithTheSame order={order} />}
      <PlainInput
        label="Why undo"
        placeholder='Why? e.g. "clicked by mistake"'
        maxLength={MAX_REASON_LENGTH}
        value={reason}
        onChange={setReason}
      />
    </ActionForm>
  );
}
