import { useState } from "react";
import { useBusy } from "../../../../lib/hooks";
import { formatTakaRounded } from "../../../../lib/money";
import { QUOTATION_PAYMENT_METHODS, type QuotationPayment } from "../../../../older/quotation/bill";
import { removeQuotationPayment } from "../../../../older/quotation/change-payments";
import type { Quotation } from "../../../../older/quotation/quotation";
import { logAdminActivity } from "../../../../staff/activity";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { Button } from "../../../../staff/kit/Button";
import type { Tell } from "./AdvanceBox";
import { downloadPaymentReceipt, formatBillDate } from "./bill-documents";

async function remove({ id, quoteNumber }: Quotation, payment: QuotationPayment) {
  const removed = await removeQuotationPayment(id, payment.id);
  if (removed.ok) {
    const method = QUOTATION_PAYMENT_METHODS[payment.method];
    logAdminActivity({
      action: "quotation_payment_removed",
      entityType: "quotation",
      entityId: id,
      summary: `${quoteNumber}: removed ${formatTakaRounded(payment.amountBDT)} (${method})`,
      before: payment,
    });
  }
  return removed;
}

type PaymentListProps = { quotation: Quotation; canManage: boolean; tell: Tell };

export function PaymentList({ quotation, canManage, tell }: PaymentListProps) {
  const { payments } = quotation;
  return (
    <div>
      <h4 className="font-semibold text-console-heading">Payments ({payments.length})</h4>
      {payments.length === 0 && <p className="text-console-muted">No payment recorded yet.</p>}
      <ul className="divide-y divide-line">
        {payments.map((payment, at) => (
          <li
            key={payment.id}
            className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2 py-2"
          >
            <PaymentText payment={payment} />
            <div className="flex flex-wrap items-center gap-2">
              <ActionButton onClick={() => tell(() => downloadPaymentReceipt(quotation, at))}>
                Receipt
              </ActionButton>
              {canManage && (
                <RemoveButton
                  amount={formatTakaRounded(payment.amountBDT)}
                  onRemove={() => tell(() => remove(quotation, payment), "Payment removed.")}
                />
              )}
            </div>
          </li>
        ))}
      </ul>
    </div>
  );
}

function PaymentText({
  payment: { amountBDT, method, ref, atMs, by },
}: {
  payment: QuotationPayment;
}) {
  const facts = [QUOTATION_PAYMENT_METHODS[method], ref, formatBillDate(atMs), by];
  return (
    <p className="min-w-0">
      <b className="text-console-heading tabular-nums">{formatTakaRounded(amountBDT)}</b>
      <span className="block text-console-muted">{facts.filter(Boolean).join(" · ")}</span>
    </p>
  );
}

type RemoveButtonProps = { amount: string; onRemove: () => Promise<unknown> };

/** Asks once more in its own place. */
function RemoveButton({ amount, onRemove }: RemoveButtonProps) {
  const [isAsking, setIsAsking] = useState(false);
  const { busy, run } = useBusy();
  if (!isAsking) {
    return (
      <Button aria-label={`Remove payment ${amount}`} onClick={() => setIsAsking(true)}>
        Remove
      </Button>
    );
  }
  return (
    <span className="ignore-double-tap flex items-center gap-2">
      Remove?
      <Button
        disabled={busy}
        onClick={() =>
          run(async () => {
            await onRemove();
            setIsAsking(false);
          })
        }
        className="text-live!"
      >
        Yes
      </Button>
      <Button disabled={busy} onClick={() => setIsAsking(false)}>
        No
      </Button>
    </span>
  );
}
