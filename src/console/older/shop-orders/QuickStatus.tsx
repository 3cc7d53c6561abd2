/*
 * Offers a button for each status in QUICK. A click runs under useBusy, stepTo starts the matching
 * change, and its promise goes to the onStep of the caller. Cancelling takes another path, as it
 * asks for a reason first.
 */
import { useBusy } from "../../../lib/hooks";
import type { ShopRequestStatus } from "../../../older/shop-request";
import { Button } from "../../../staff/kit/Button";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { DrawerSection } from "./DrawerSection";
import { cancelRequest, setRequestStatus } from "./request-steps";
import type { ShopOrderStepProps } from "./StepForms";

/**
 * Only the button of the current status is disabled, so staff can also step back, for example from
 * delivered to in_transit.
 */
const QUICK: [status: ShopRequestStatus, label: string][] = [
  ["in_transit", "🚀 In Transit"],
  ["arrived_at_hub", "📦 Arrived at Hub"],
  ["delivered", "✅ Delivered"],
  ["cancelled", "❌ Cancel Order"],
];

const WHY = "Reason for cancellation (shown to the customer in the email):";

export function QuickStatus({ request, onStep }: ShopOrderStepProps) {
  const { busy, run } = useBusy();

  // Gives null when there is nothing to do, that is when the prompt is dismissed. Confirming an
  // empty prompt gives an empty string instead, and the cancellation goes ahead with that.
  function stepTo(status: ShopRequestStatus): Promise<DeskMessage> | null {
    if (status !== "cancelled") return setRequestStatus(request, status);
    const reason = window.prompt(WHY, "");
    return reason === null ? null : cancelRequest(request, reason.trim());
  }

  return (
    <DrawerSection title="Quick Status Update">
      <div className="grid grid-cols-2 gap-2">
        {QUICK.map(([status, label]) => (
          <Button
            key={status}
            disabled={busy || request.status === status}
            className={status === "cancelled" ? "text-live!" : ""}
            onClick={() =>
              run(async () => {
                const step = stepTo(status);
                // Awaiting onStep keeps the task given to run pending until onStep is done.
                if (step) await onStep(step);
              })
            }
          >
            {label}
          </Button>
        ))}
      </div>
    </DrawerSection>
  );
}
