/*
 * Turns a quotation and its payments into invoices, advance invoices and receipts. `toInvoice` and
 * `toReceipt` only assemble data; the download functions pass that data on to `hand`, which draws
 * the PDF, saves it and logs it, in that order. Amounts are worked out from the quotation at each
 * call, so a document shows the bill as the given quotation has it.
 */
import { savePdf } from "../../../../documents/deliver-pdf";
import { type InvoiceData, invoiceFileName } from "../../../../documents/invoice-data";
import type { Pdf } from "../../../../documents/pdf/page";
import { quotationToInvoiceData } from "../../../../documents/quotation";
import { formatPaddedDate } from "../../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../../lib/money";
import { formatNumber, sumOf } from "../../../../lib/numbers";
import { attempt, messageOr, type Result } from "../../../../lib/result";
import { counted } from "../../../../lib/words";
import {
  type Advance,
  advanceAmountFor,
  billStatusLabel,
  computeQuotationBill,
  QUOTATION_PAYMENT_METHODS,
} from "../../../../older/quotation/bill";
import { type Quotation, quotationToQuotationData } from "../../../../older/quotation/quotation";
import { logAdminActivity } from "../../../../staff/activity";

export type PaymentInstructions = InvoiceData["paymentInstructions"];

/** Without a time, uses today. */
export const formatBillDate = (ms: number): string => formatPaddedDate(ms || Date.now());

/** Creates a document, downloads it and adds an entry to the activity log. */
const hand = (
  { id, quoteNumber }: Quotation,
  name: string,
  fileName: string,
  draw: () => Promise<Pdf>,
): Promise<Result> =>
  attempt(
    async () => {
      // Drawing and saving must both succeed before the entry is written. If either fails,
      // `attempt` turns the error into a failed result and the log stays as it was.
      await savePdf(await draw(), fileName);
      logAdminActivity({
        action: "quotation_document",
        entityType: "quotation",
        entityId: id,
        summary: `${quoteNumber}: ${name}`,
      });
    },
    {
      tag: "[quotations] a document failed:",
      fallback: messageOr("Could not make the document."),
    },
  );

const drawInvoice = async (invoice: InvoiceData): Promise<Pdf> => {
  // Imported when an invoice is drawn, so opening the bill doesn't load the generator. Later calls
  // reuse the loaded module.
  const { generateInvoicePdf } = await import("../../../../documents/invoice-pdf");
  return generateInvoicePdf(invoice);
};

/** An invoice for the whole quotation, with paid and open amounts. */
export function toInvoice(quotation: Quotation, instructions: PaymentInstructions): InvoiceData {
  const { payments, grandTotal } = quotation;
  const bill = computeQuotationBill(grandTotal, payments);
  const { paidBDT, dueBDT, totalBDT, status } = bill;
  const invoice = quotationToInvoiceData(quotationToQuotationData(quotation));
  const excess = paidBDT - totalBDT;
  // With 7,000 paid on 6,000 the sentence about Tk 1,000 follows any note the invoice already has.
  // Otherwise the second entry is `false` and the filter drops it.
  const notes = [
    invoice.notes,
    excess > 0 && `Tk ${formatNumber(excess)} has been paid beyond the total.`,
  ].filter(Boolean);
  // The spread must come first, because the fields after it replace those of the plain invoice. A
  // time of 0 makes `formatBillDate` use today. The stamp's date is that of the last payment in
  // the list, which relies on the payments being in order of date.
  return {
    ...invoice,
    dateLabel: formatBillDate(0),
    paymentInstructions: instructions,
    amountPaidBDT: paidBDT,
    amountDueBDT: dueBDT,
    isPaid: status === "paid",
    paymentStatusLabel: billStatusLabel(bill),
    payments: payments.map(({ atMs, method, ref, amountBDT }) => ({
      dateLabel: formatBillDate(atMs),
      methodLabel: QUOTATION_PAYMENT_METHODS[method],
      ref,
      amountBDT,
    })),
    stamp: status === "unpaid" ? null : status,
    stampDateLabel: payments.length > 0 ? formatBillDate(payments.at(-1)?.atMs ?? 0) : undefined,
    notes: notes.join(" ") || undefined,
  };
}

export function downloadQuotationInvoice(quotation: Quotation, instructions: PaymentInstructions) {
  const invoice = toInvoice(quotation, instructions);
  // Puts the standing of the bill into the log entry, for example "invoice (Partly paid (83%))".
  const name = `invoice (${invoice.paymentStatusLabel})`;
  return hand(quotation, name, invoiceFileName(invoice.invoiceNumber), () => drawInvoice(invoice));
}

/** An invoice for part of the total. */
export function downloadAdvanceInvoice(
  quotation: Quotation,
  instructions: PaymentInstructions,
  asked: Advance,
): Promise<Result> {
  const bill = computeQuotationBill(quotation.grandTotal, quotation.payments);
  const amountBDT = advanceAmountFor(bill, asked);
  const whole = toInvoice(quotation, instructions);
  // Starts from the full invoice, so items and payments agree with it. The `-ADV` suffix also goes
  // into the file name and keeps the two documents apart. The advance is taken from what is still
  // due, not from the total: with 4,000 due and an advance of 1,000 the balance is 3,000. `pct` is
  // passed on only if the advance was asked for as a percentage.
  const invoice: InvoiceData = {
    ...whole,
    kind: "advance",
    invoiceNumber: `${whole.invoiceNumber}-ADV`,
    advance: {
      amountBDT,
      ...("pct" in asked && { pct: asked.pct }),
      balanceBDT: bill.dueBDT - amountBDT,
    },
    stampDateLabel: undefined,
  };
  const name = `advance invoice ${formatTakaRounded(amountBDT)}`;
  return hand(quotation, name, invoiceFileName(invoice.invoiceNumber), () => drawInvoice(invoice));
}

/** The receipt for a payment. `at` is its position by date, from 0. */
export function toReceipt(quotation: Quotation, at: number) {
  const { quoteNumber, customer, payments, items, grandTotal } = quotation;
  const payment = payments[at];
  // A position outside the list gives no payment, and without this check the lines below would
  // fail on a missing value.
  if (!payment) throw new Error("There is no such payment.");
  const { totalBDT } = computeQuotationBill(grandTotal, payments);
  // Counts up to and including this payment, so later ones don't alter an earlier receipt. Of
  // 2,000, 3,000 and 1,000 the second receipt shows 5,000.
  const paidToDateBDT = sumOf(payments.slice(0, at + 1), ({ amountBDT }) => amountBDT);
  const { ref, note } = payment;
  // The receipt number comes from the position and is not stored: once an earlier payment is
  // removed, the receipt that ended in 3 ends in 2. The balance stops at 0 when more than the
  // total has been paid.
  return {
    receiptNumber: `RCPT-${quoteNumber}-${at + 1}`,
    orderRef: quoteNumber,
    dateLabel: formatBillDate(payment.atMs),
    customer: { name: customer.name, mobile: customer.mobile },
    amountPaidBDT: payment.amountBDT,
    paymentMethodLabel: QUOTATION_PAYMENT_METHODS[payment.method],
    ...(ref && { transactionRef: ref }),
    summaryLabel: `Quotation ${quoteNumber} (${counted(items.length, "item")})`,
    ...(note && { notes: note }),
    totals: {
      grandTotalBDT: totalBDT,
      paidToDateBDT,
      balanceBDT: Math.max(0, totalBDT - paidToDateBDT),
    },
  };
}

export async function downloadPaymentReceipt(quotation: Quotation, at: number): Promise<Result> {
  // Loaded before `hand` is called, because the rule for the file name comes from the same module
  // as the generator and `hand` needs the name at once.
  const { generateReceiptPdf, receiptFileName } = await import("../../../../documents/receipt-pdf");
  const receipt = toReceipt(quotation, at);
  const { receiptNumber } = receipt;
  return hand(quotation, `receipt ${receiptNumber}`, receiptFileName(receiptNumber), () =>
    generateReceiptPdf(receipt),
  );
}
