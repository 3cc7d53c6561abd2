/*
 * Shows what was ordered, what it costs and how the payment stands, and offers the documents for
 * download. Both buttons go through one save helper, so they share a busy state and a single line
 * for problems. The receipt button appears only once the payment is verified.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { useOrderPaymentSettings } from "../../../order/report-payment";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Panel } from "../../../widgets/Panel";
import { PicksLines } from "../PicksLines";
import { PicksSums } from "../PicksSums";
import { hasReceipt } from "../picks-documents";
import { deliveryOf, labelOf, PICKS_PAYMENT_STATUS_LABELS, type PicksOrder } from "../picks-order";
import { saveInvoice, saveReceipt } from "../save-documents";

/** The ordered items, their prices and the documents. */
export function OrderSummary({ order }: { order: PicksOrder }) {
  // The invoice button stays disabled while these settings load, because an invoice built without
  // them would lack the payment numbers. The receipt doesn't use them and needn't wait.
  const { value: payment, loading } = useOrderPaymentSettings();
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  // Takes a function instead of a promise, so that the work starts inside run, under the busy
  // state.
  const save = (make: () => Promise<Result>) =>
    run(async () => {
      const saved = await make();
      // A success also clears the message of an earlier failed try.
      setProblem(saved.ok ? "" : saved.reason);
    });
  return (
    <Panel title="Order Summary">
      <PicksLines items={order.items} />
      <PicksSums
        delivery={deliveryOf(order.deliveryMethod)?.label.en ?? order.deliveryMethod}
        total="Total"
        sums={order}
      />
      <p className="mt-2 flex justify-between gap-4 text-sm">
        Payment status <b>{labelOf(PICKS_PAYMENT_STATUS_LABELS, order.paymentStatus)}</b>
      </p>
      <div className="mt-4 flex flex-wrap gap-2">
        <BusyButton
          busy={busy}
          disabled={loading}
          color="plain"
          size="small"
          onClick={() => save(() => saveInvoice(order, payment))}
        >
          Download Invoice
        </BusyButton>
        {hasReceipt(order) && (
          <BusyButton
            busy={busy}
            color="plain"
            size="small"
            onClick={() => save(() => saveReceipt(order))}
          >
            Download Receipt
          </BusyButton>
        )}
      </div>
      <Problem text={problem} className="mt-2" />
    </Panel>
  );
}
