/*
 * Lists a quotation's recorded payments, each with a receipt button and, for staff who may manage
 * the bill, a removal that must be confirmed. Both buttons hand their work to `tell`, which the
 * parent supplies, so the outcome shows in the parent's message and not here. Nothing is kept in
 * state: the list draws what `quotation.payments` holds, so a removed payment disappears once a
 * changed quotation comes in through the props.
 */
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { formatTakaRounded } from "../../../../lib/money";
import { QUOTATION_PAYMENT_METHODS, type QuotationPayment } from "../../../../older/quotation/bill";
import { removeQuotationPayment } from "../../../../older/quotation/change-payments";
import type { Quotation } from "../../../../older/quotation/quotation";
import { logAdminActivity } from "../../../../staff/activity";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { BUTTON_RED_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { ConfirmButton } from "../../../../widgets/ConfirmButton";
import type { Tell } from "./AdvanceBox";
import { downloadPaymentReceipt, formatBillDate } from "./bill-documents";

/**
 * Logs only after the removal has succeeded, so the activity log holds no removal that was
 * refused. The whole payment goes into `before`, which keeps its details in the log once it is
 * gone from the quotation. The result is returned either way, for `tell` to show.
 */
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

/**
 * The index `at` goes to `downloadPaymentReceipt`, which looks the payment up in the same array.
 * Sorting or filtering the list here would therefore print the receipt of another payment.
 */
export function PaymentList({ quotation, canManage, tell }: PaymentListProps) {
  const { payments } = quotation;
  return (
    <div>
      <h4 className="font-semibold text-console-heading">Payments ({payments.length})</h4>
      {payments.length === 0 && <p className="text-console-muted">No payment recorded yet.</p>}
      <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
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
                <ConfirmButton
                  aria-label={`Remove payment ${formatTakaRounded(payment.amountBDT)}`}
                  look={BUTTON_SECONDARY_CLASS}
                  confirmLook={BUTTON_RED_CLASS}
                  confirmText="Yes, remove it"
                  keepText="Keep it"
                  onConfirm={() => tell(() => remove(quotation, payment), "Payment removed.")}
                >
                  Remove
                </ConfirmButton>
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
  // Empty facts are filtered out below, so a payment without a `ref` shows method, date and `by`
  // with two dots between them and no gap.
  const facts = [QUOTATION_PAYMENT_METHODS[method], ref, formatBillDate(atMs), by];
  return (
    <p className="min-w-0">
      <b className="text-console-heading tabular-nums">{formatTakaRounded(amountBDT)}</b>
      <span className="block text-console-muted">{facts.filter(Boolean).join(" · ")}</span>
    </p>
  );
}
