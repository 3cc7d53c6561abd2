import { updateV4Return } from "../../../order/change-return";
import { ReturnDecisionForm } from "../../../order/returns/ReturnDecisionForm";

/** Staff decide in the seller's place. */
export const ReturnDecision = ({ orderId }: { orderId: string }) => (
  <ReturnDecisionForm
    placeholder="Note to buyer and seller (required to deny)"
    primary={{
      label: "Approve return",
      onPress: (note) => updateV4Return(orderId, "approve", note),
    }}
    secondary={{
      label: "Deny",
      onPress: (note) => updateV4Return(orderId, "deny", note),
      needsNote: true,
    }}
  />
);
