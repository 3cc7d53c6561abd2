/*
 * Shows how a quotation's bill stands and gathers what staff can do with it, from making an
 * invoice to recording or removing a payment. The bill is computed from the quotation's total and
 * payments on each render, and its status picks the colours and the text of the invoice button.
 * The boxes and the payment list share one `tell`, which runs their work and puts the outcome into
 * the single message held here. Payments are not kept in state, so changed figures arrive through
 * the `quotation` prop.
 */
import { X } from "lucide-react";
import { useState } from "react";
import { formatTakaRounded } from "../../../../lib/money";
import type { Result } from "../../../../lib/result";
import {
  billStatusLabel,
  computeQuotationBill,
  type QuotationBill,
} from "../../../../older/quotation/bill";
import type { Quotation } from "../../../../older/quotation/quotation";
import { payableNumber } from "../../../../order/payment-details";
import { useOrderPaymentSettings } from "../../../../order/report-payment";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { type DeskMessage, toMessage } from "../../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../../staff/kit/OutcomeText";
import { panelClass } from "../../../../staff/kit/panel-class";
import { AdvanceBox } from "./AdvanceBox";
import { downloadQuotationInvoice } from "./bill-documents";
import { PaymentForm } from "./PaymentForm";
import { PaymentList } from "./PaymentList";

/**
 * Keyed by the bill's status, so the button tells beforehand which invoice comes out. `toInvoice`
 * derives the stamp from the same status and gives an unpaid bill none.
 */
const INVOICE_TEXTS = {
  paid: "Invoice with PAID stamp",
  partial: "Invoice: paid + due (stamp)",
  unpaid: "Invoice (full amount)",
};

/** Payment details for invoices. Staff see a warning if there are none. */
function usePaymentInstructions() {
  const { value, loading } = useOrderPaymentSettings();
  const bkashNumber = payableNumber(value?.bkashNumber);
  // A bank without an account number counts as no bank at all, so its other details don't reach
  // the invoice.
  const bank = value?.bank?.accountNumber ? value.bank : undefined;
  // Only details that exist become keys: with just a bKash number the object holds `bkashNumber`
  // alone, and with neither it is empty. The warning waits until loading has ended, otherwise it
  // would appear before the settings have had a chance to arrive.
  return {
    instructions: { ...(bkashNumber && { bkashNumber }), ...(bank && { bank }) },
    isMissing: !loading && !bkashNumber && !bank,
  };
}

type QuotationBillPanelProps = {
  quotation: Quotation;
  /** Payments recorded for other versions. */
  paidElsewhereBDT: number;
  /**
   * Governs recording and removing payments. Invoices and receipts can be made without it.
   */
  canManage: boolean;
  onClose: () => void;
};

/** Payments for a quotation, with invoices and receipts. */
export function QuotationBillPanel({
  quotation,
  paidElsewhereBDT,
  canManage,
  onClose,
}: QuotationBillPanelProps) {
  const { quoteNumber, customer, grandTotal, payments } = quotation;
  const { instructions, isMissing } = usePaymentInstructions();
  const [message, setMessage] = useState<DeskMessage>({ ok: true, text: "" });
  const bill = computeQuotationBill(grandTotal, payments);
  // With 7,000 paid on a total of 6,000 this is 1,000 and the notice below appears. While money is
  // still due it is negative, and at 0 the bill is exactly settled; neither shows a notice.
  const excess = bill.paidBDT - bill.totalBDT;
  const isReplaced = quotation.supersededBy !== "";
  // A replaced version takes no new payments, even if money is due. Its documents and the removal
  // of payments stay available, because staff need the removal to move a payment to the newer
  // version.
  const isOpen = bill.dueBDT > 0 && !isReplaced;

  /** Resolves to true if it succeeded. */
  async function tell(step: () => Promise<Result<unknown>>, done = ""): Promise<boolean> {
    // Clears the previous outcome first, so that an old message doesn't stand there while new work
    // is running.
    setMessage({ ok: true, text: "" });
    const answer = await step();
    // `done` is the text for success. Downloads leave it empty, while the removal of a payment
    // passes "Payment removed."
    setMessage(toMessage(answer, done));
    return answer.ok;
  }

  // The amber notices don't depend on each other and can appear together, for instance when a
  // replaced version has also been overpaid. The advance box needs only an open bill, whereas the
  // payment form also needs `canManage`.
  return (
    <section
      aria-label={`Bill & payments · ${quoteNumber}`}
      className="grid grid-cols-1 gap-3 text-sm"
    >
      <header className="flex items-start justify-between gap-3">
        <div className="min-w-0">
          <h3 className="text-base text-console-heading">Bill & payments · {quoteNumber}</h3>
          <p className="text-console-muted">
            {customer.name || "—"}
            {customer.mobile && ` · ${customer.mobile}`}
          </p>
        </div>
        <button
          type="button"
          aria-label="Close bill and payments"
          onClick={onClose}
          className="-m-2 flex size-11 shrink-0 items-center justify-center rounded-[9px] hover:bg-alt"
        >
          <X size={17} aria-hidden="true" />
        </button>
      </header>
      <Summary bill={bill} />
      {paidElsewhereBDT > 0 && (
        <p className={panelClass("amber")}>
          {formatTakaRounded(paidElsewhereBDT)} came in for another version and isn’t counted here.
          To count it, remove it from that version’s bill (under “History”) and save it on this one.
        </p>
      )}
      {isReplaced && (
        <p className={panelClass("amber")}>
          A newer version has replaced this one: new payments belong there.
        </p>
      )}
      {excess > 0 && (
        <p className={panelClass("amber")}>
          {formatTakaRounded(excess)} more has been paid than this quotation comes to now. Agree
          with the customer what becomes of it.
        </p>
      )}
      <div className="grid grid-cols-1 items-start gap-3 lg:grid-cols-2">
        <div className="grid grid-cols-1 gap-3">
          <div className="grid grid-cols-1 justify-items-start gap-2">
            <h4 className="font-semibold text-console-heading">Make a document</h4>
            <ActionButton
              primary
              onClick={() => tell(() => downloadQuotationInvoice(quotation, instructions))}
            >
              {INVOICE_TEXTS[bill.status]}
            </ActionButton>
          </div>
          {isOpen && (
            <AdvanceBox quotation={quotation} bill={bill} instructions={instructions} tell={tell} />
          )}
        </div>
        {isOpen && canManage && <PaymentForm quotation={quotation} bill={bill} tell={tell} />}
      </div>
      <PaymentList quotation={quotation} canManage={canManage} tell={tell} />
      <OutcomeText outcome={message} />
      {isMissing && (
        <p className="text-console-muted">
          No bKash / bank details in Master settings → Payment details, so invoices say "Contact
          Zemora" under How to pay.
        </p>
      )}
    </section>
  );
}

/**
 * Evaluated once when the module loads. A new bill status needs an entry here and in
 * `INVOICE_TEXTS`; without one here, `Summary` would fail when it takes `box` and `bar` apart.
 */
const TONES = {
  paid: { box: panelClass("green"), bar: "bg-success" },
  partial: { box: panelClass("amber"), bar: "bg-warning" },
  unpaid: { box: panelClass(), bar: "bg-console-muted" },
};

/**
 * Gives the same standing as sums, as a bar and as words. The polite live region lets a screen
 * reader announce the new figures after a payment is recorded or removed. The bar's width is
 * `pctPaid` as it stands, so 83 fills 83% of the track, and the track clips whatever would go
 * beyond its end.
 */
function Summary({ bill }: { bill: QuotationBill }) {
  const { box, bar } = TONES[bill.status];
  // `as const` keeps each row a fixed pair, so `name` is typed as text and `amount` as a number.
  // In a plain array both would have the mixed type.
  const sums = [
    ["Total", bill.totalBDT],
    ["Paid", bill.paidBDT],
    ["Due", bill.dueBDT],
  ] as const;
  return (
    <div aria-live="polite" className={box}>
      <dl className="grid grid-cols-3 gap-3">
        {sums.map(([name, amount]) => (
          <div key={name}>
            <dt className="text-console-muted text-xs">{name}</dt>
            <dd className="font-bold text-base text-console-heading tabular-nums">
              {formatTakaRounded(amount)}
            </dd>
          </div>
        ))}
      </dl>
      <div
        role="progressbar"
        aria-label="Paid so far"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={bill.pctPaid}
        className="h-2 overflow-hidden rounded-full bg-white"
      >
        <span
          className={`block h-full rounded-full ${bar}`}
          style={{ width: `${bill.pctPaid}%` }}
        />
      </div>
      <p className="font-semibold">{billStatusLabel(bill)}</p>
    </div>
  );
}
