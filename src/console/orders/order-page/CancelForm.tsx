import { ActionForm, type ActionFormParts } from "./ActionForm";
import { PlainInput } from "./PlainInput";

type CancelFormProps = ActionFormParts & { note: string; onChange: (note: string) => void };

/** Ends an unpaid order. */
export const CancelForm = ({ actions, onClose, note, onChange }: CancelFormProps) => (
  <ActionForm
    title="Cancel this order?"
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
    <PlainInput
      label="Cancel reason"
      placeholder="Why (optional) — e.g. customer changed mind"
      value={note}
      onChange={onChange}
    />
  </ActionForm>
);
