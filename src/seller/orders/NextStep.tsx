/*
 * Offers the seller the one step that comes next for an order, and asks for the courier and
 * tracking number when that step is shipping. The step follows from the order's status; submitting
 * sends its target, and a refusal appears above the button. Unpaid orders get a reason to wait
 * instead of a form.
 */
import { type FormEvent, useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { advanceV4ShopOrderFulfillment } from "../../order/change-order";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import { isAt, UNPAID_ORDER_STATUSES } from "../../order/status";
import { BusyButton } from "../../widgets/BusyButton";
import { Field, fieldClass } from "../../widgets/Field";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { COURIERS, nextFulfilmentStep } from "./fulfilment";

/** Moves the order on; with the parcel goes its courier's number. */
export function NextStep({ order }: { order: Order }) {
  // This and the hooks below come before the early returns, because React needs the same hooks in
  // every render.
  const step = nextFulfilmentStep(order.status);
  // Begins with the first courier, the one the list shows, so leaving the choice untouched still
  // sends a name.
  const [carrierName, setCarrierName] = useState<string>(COURIERS[0]);
  const [trackingNumber, setTrackingNumber] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // Checked before the step, so an unpaid order never gets a button, whatever nextFulfilmentStep
  // answers. Cash on delivery orders wait for a phone call here, not for money.
  if (isAt(UNPAID_ORDER_STATUSES, order)) {
    return (
      <p>
        Do not ship yet —{" "}
        {isCodOrder(order) ? "Zemora is confirming by phone" : "waiting for payment"}
      </p>
    );
  }
  // Without a next step there is nothing to do, and the panel disappears.
  if (!step) return null;
  const isParcel = step.target === "shipped";

  const advance = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setProblem("");
      // Spreading false adds nothing, so `tracking` is left out altogether unless the target is
      // "shipped".
      const result = await advanceV4ShopOrderFulfillment({
        orderId: order.id,
        newStatus: step.target,
        ...(isParcel && { tracking: { carrierName, trackingNumber } }),
      });
      // Success changes nothing here; the next step shows once the parent passes the order with
      // its new status.
      if (!result.ok) setProblem(result.reason);
    });
  };

  return (
    <form onSubmit={advance} className="grid gap-3 rounded-card border border-line p-4">
      <h2 className="text-base">What to do now</h2>
      {isParcel && (
        <div className="grid gap-4 sm:grid-cols-2">
          <Field label="Courier">
            {(ties) => (
              <select
                {...ties}
                value={carrierName}
                onChange={({ target }) => setCarrierName(target.value)}
                className={fieldClass}
              >
                {COURIERS.map((name) => (
                  <option key={name}>{name}</option>
                ))}
              </select>
            )}
          </Field>
          <TextField
            label="Consignment / tracking no."
            placeholder="From the courier receipt"
            value={trackingNumber}
            onChange={({ target }) => setTrackingNumber(target.value)}
          />
        </div>
      )}
      <Problem text={problem} />
      <BusyButton type="submit" busy={busy} busyText="Updating…" className="justify-self-start">
        {step.label}
      </BusyButton>
    </form>
  );
}
