/*
 * Asks for a reason and then takes back the order's latest step. Which step that is comes in from
 * outside and is frozen when the form opens, so the title and the action sent keep speaking of the
 * same step. When a payment approval is undone, the form also lists other orders that were
 * approved with the same payment.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDraftText } from "../../../base/use-draft-state";
import { useOrdersApprovedWith } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { MAX_REASON_LENGTH, MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { TextField } from "../../../widgets/TextField";
import { ActionForm, type ActionFormParts } from "./ActionForm";
import type { lastUndoableStep } from "./next-step";

/**
 * The form may be opened only if lastUndoableStep has found a step; its null is ruled out here.
 */
type UndoFormProps = ActionFormParts & { undo: NonNullable<ReturnType<typeof lastUndoableStep>> };

export function UndoForm({ order, actions, onClose, undo }: UndoFormProps) {
  const [reason, setReason] = useDraftText("undo reason");
  // Fixed while the form is open: a colleague may move the order meanwhile.
  const [{ action, backTo, from }] = useState({ ...undo, from: order.status });
  // Used for "Keep it" and after the undo, so neither leaves the reason for a later one.
  function close() {
    setReason("");
    onClose();
  }
  // An empty backTo means that the earlier status is not recorded, so the title says "the step
  // before". Only a status undo sends from, the status that staff saw on opening.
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
          close,
        )
      }
      submitText="Undo"
      closeText="Keep it"
      onClose={close}
    >
      {action === "undo_approval" && <PaidWithTheSame order={order} />}
      <TextField
        aria-label="Why undo"
        placeholder='Why? e.g. "clicked by mistake"'
        maxLength={MAX_REASON_LENGTH}
        value={reason}
        onChange={setReason}
      />
    </ActionForm>
  );
}

/** Undoing an approval affects every order that the same payment has confirmed: list them. */
function PaidWithTheSame({ order: { id, paymentApproval } }: { order: Order }) {
  // The hook needs a string on every render, even if the order has no approval.
  const approved = useOrdersApprovedWith(paymentApproval?.trxId ?? "").rows;
  // The order itself was approved with this payment too, so it is taken out. If that leaves none,
  // nothing is shown.
  const others = approved.filter((other) => other.id !== id);
  if (others.length === 0) return null;
  return (
    <div className="min-w-0 break-words">
      <p>The same payment was approved for more orders. They stay paid until you undo it there:</p>
      <ul>
        {others.map((other) => (
          <li key={other.id}>
            <Link to={consolePaths.order(other.id)} className="inline-block py-1 underline">
              {other.itemTitle || "Untitled item"}
            </Link>
          </li>
        ))}
      </ul>
    </div>
  );
}
