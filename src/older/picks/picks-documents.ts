/*
 * Turns a stored order into the plain data from which its invoice or receipt is drawn. Both
 * builders read the amounts that the order already holds and never work out the split themselves.
 * What counts as paid depends on the payment status: until a payment is reported, the amount due
 * now is still owed, and afterwards only the part for delivery is. The invoice also takes the
 * payment settings, which may be null, while the receipt needs the order alone.
 */
import type { InvoiceData } from "../../documents/invoice-data";
import type { ReceiptData } from "../../documents/receipt-pdf";
import { formatLongUsDate } from "../../lib/dhaka-dates";
import { type PaymentDetails, payableNumber } from "../../order/payment-details";
import {
  isReportedPaid,
  labelOf,
  PICKS_PAYMENT_STATUS_LABELS,
  type PicksOrder,
} from "./picks-order";

/**
 * A time of 0 means that none is known, so the document gets today's date.
 */
const orderDateLabel = (ms: number): string => formatLongUsDate(ms || Date.now());

export function buildPicksInvoiceData(
  order: PicksOrder,
  payment: PaymentDetails | null,
): InvoiceData {
  const { customer, orderNumber, grandTotalBDT, deliveryFeeBDT } = order;
  const isCancelled = order.orderStatus === "cancelled";
  // With an advance of 3,160 out of 6,320 reported, 3,160 counts as paid and the 3,160 for
  // delivery is still owed. Before the report nothing is paid, and the amount due now is owed.
  const amountPaidBDT = isReportedPaid(order) ? order.amountDueNowBDT : 0;
  const unpaidBDT = isReportedPaid(order) ? order.amountOnDeliveryBDT : order.amountDueNowBDT;
  const amountDueBDT = isCancelled ? 0 : unpaidBDT;
  // Only a confirmed full payment makes a paid invoice, not one that the customer has merely
  // reported.
  const isPaid = order.paymentStatus === "verified" && unpaidBDT <= 0 && !isCancelled;
  // An empty result adds no key below, so the invoice shows no bKash number at all.
  const bkashNumber = payableNumber(payment?.bkashNumber);
  return {
    invoiceNumber: `INV-${orderNumber}`,
    orderRef: orderNumber,
    dateLabel: orderDateLabel(order.createdAt),
    customer: {
      name: customer.name,
      mobile: customer.mobile,
      address: [customer.address, customer.city].filter(Boolean).join(", ") || undefined,
    },
    items: order.items.map(({ name, qty, unitBDT, lineBDT }) => ({
      name,
      qty,
      unitBDT,
      deliveryBDT: 0,
      lineTotalBDT: lineBDT,
    })),
    subtotalBDT: order.subtotalBDT,
    deliveryBDT: deliveryFeeBDT,
    discountBDT: 0,
    grandTotalBDT,
    amountPaidBDT,
    amountDueBDT,
    isPaid,
    paymentStatusLabel: isCancelled
      ? "Cancelled"
      : labelOf(PICKS_PAYMENT_STATUS_LABELS, order.paymentStatus),
    // An order that was cancelled, or reported as paid, asks for no payment.
    ...(isPaid || amountDueBDT > 0
      ? {
          paymentInstructions: {
            ...(bkashNumber && { bkashNumber }),
            ...(payment?.bank && { bank: payment.bank }),
          },
        }
      : { moneyBoxes: true, paymentInstructions: {} }),
  };
}

/** Receipts exist only for confirmed payments. */
export const hasReceipt = ({ paymentStatus }: PicksOrder): boolean => paymentStatus === "verified";

/**
 * A missing or unlisted method falls back to "Manual Payment".
 */
const METHOD_LABELS: Record<string, string> = { bkash: "bKash", bank: "Bank Transfer" };

/**
 * Doesn't look at the payment status, so callers must ask hasReceipt first. The amount due now is
 * taken as the amount received, and the amount on delivery as the balance.
 */
export function buildPicksReceiptData(order: PicksOrder): ReceiptData {
  const { customer, orderNumber, items, paymentMethod, bkashTrxId } = order;
  const count = `${items.length} ${items.length === 1 ? "item" : "items"}`;
  return {
    receiptNumber: `RCPT-${orderNumber}`,
    orderRef: orderNumber,
    dateLabel: orderDateLabel(order.updatedAt || order.createdAt),
    customer: { name: customer.name, mobile: customer.mobile },
    amountPaidBDT: order.amountDueNowBDT,
    paymentMethodLabel: METHOD_LABELS[paymentMethod ?? ""] ?? "Manual Payment",
    ...(paymentMethod === "bkash" && bkashTrxId && { transactionRef: bkashTrxId }),
    summaryLabel: `${count} — Order ${orderNumber}`,
    totals: {
      grandTotalBDT: order.grandTotalBDT,
      paidToDateBDT: order.amountDueNowBDT,
      balanceBDT: order.amountOnDeliveryBDT,
    },
  };
}
