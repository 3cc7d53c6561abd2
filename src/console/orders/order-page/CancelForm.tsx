/*
 * Asks for confirmation before an order is cancelled, with a refund warning in the title where one
 * applies and an extra text about the deposit for a won lot. The reason is optional, so the form
 * is always ready; it is sent trimmed, and blank text is left out entirely.
 */
import { MAX_REASON_LENGTH } from "../../../order/staff-actions";
import { isWonLot } from "../../../proxy/buy-row";
import { TextField } from "../../../widgets/TextField";
import { refundWarning } from "../rules/refund-warning";
import { ActionForm, type ActionFormParts } from "./ActionForm";

/**
 * The parent holds the note, so the text isn't lost when this form is unmounted.
 */
type CancelFormProps = ActionFormParts & { note: string; onChange: (note: string) => void };

/** Cancels an order that hasn't started. It may have received money nevertheless. */
export const CancelForm = ({ order, actions, onClose, note, onChange }: CancelFormProps) => (
  <ActionForm
    title={`Cancel this order? ${refundWarning(order)}`.trim()}
    name="cancel"
    actions={actions}
    isReady
    onSubmit={() =>
      actions.act(
        "cancel",
        { action: "cancel", ...(note.trim() && { note: note.trim() }) },
        "Order cancelled.",
        onClose,
      )
    }
    submitText="Yes, cancel this order"
    closeText="Keep it"
    onClose={onClose}
  >
    {isWonLot(order) && (
      <p>
        The deposit goes back to the customer. If they just don’t pay, leave the order alone: it
        ends by itself, and Zemora keeps the deposit.
      </p>
    )}
    <TextField
      aria-label="Cancel reason"
      placeholder="Why (optional) — e.g. customer changed mind"
      maxLength={MAX_REASON_LENGTH}
      value={note}
      onChange={onChange}
    />
  </ActionForm>
);
