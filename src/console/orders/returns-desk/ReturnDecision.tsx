/*
 * Lets staff approve or deny one return with a note, and hands the answer of the update back to
 * the form.
 */
import { updateV4Return } from "../../../order/change-return";
import { ReturnDecisionForm } from "../../../order/returns/ReturnDecisionForm";

/** Staff decide in the seller's place. */
export const ReturnDecision = ({ orderId, onDone }: { orderId: string; onDone: () => void }) => (
  <ReturnDecisionForm
    onDone={onDone}
    placeholder="Note to buyer and seller (required to deny)"
    primary={{
      label: "Approve return",
      done: "Return approved. It waits for its refund now.",
      onPress: (note) => updateV4Return(orderId, "approve", note),
    }}
    secondary={{
      label: "Deny",
      done: "Return denied. The buyer was told why.",
      // Only a denial needs a note; an approval may be sent without one.
      onPress: (note) => updateV4Return(orderId, "deny", note),
      needsNote: true,
    }}
  />
);
