export type InvoiceLine = {
  name: string;
  /** Stands below the name. */
  detail?: string;
  qty: number;
  unitBDT: number;
  deliveryBDT: number;
  lineTotalBDT: number;
};

export type InvoiceStep = { label: string; dateLabel: string; done: boolean; current: boolean };

export type InvoicePayment = {
  dateLabel: string;
  methodLabel: string;
  ref?: string;
  amountBDT: number;
};

type BankAccount = {
  bankName: string;
  accountName: string;
  accountNumber: string;
  branch: string;
};

/** All that stands on an invoice: finished texts, and sums in whole Taka. */
export type InvoiceData = {
  invoiceNumber: string;
  orderRef: string;
  dateLabel: string;
  dueDateLabel?: string;
  customer: { name: string; mobile?: string; email?: string; address?: string };
  items: InvoiceLine[];
  subtotalBDT: number;
  deliveryBDT: number;
  /** Below 0 for an additional charge. */
  discountBDT: number;
  grandTotalBDT: number;
  amountPaidBDT: number;
  amountDueBDT: number;
  paymentStatusLabel: string;
  isPaid: boolean;
  /** Taka for a yen, and the grand total in yen. */
  rateJPY?: number;
  grandTotalJPYRef?: number;
  /** Where to send the money; empty on an invoice that only tells of it. */
  paymentInstructions: { bkashNumber?: string; bank?: BankAccount };
  payments?: InvoicePayment[];
  stamp?: "paid" | "partial" | null;
  /** The day on a stamp "paid"; the invoice's own unless given. */
  stampDateLabel?: string;
  /** Shows paid and due in two boxes at the top, in place of a stamp. */
  moneyBoxes?: boolean;
  progress?: InvoiceStep[];
  /** Day of the delivery, once everything is delivered. */
  deliveredLabel?: string;
  /** When and from what the invoice was made. */
  generatedLabel?: string;
  notes?: string;
  /** An invoice for the first part of the money. */
  kind?: "advance";
  advance?: { amountBDT: number; pct?: number; balanceBDT: number };
};

/** Stands where an invoice has no lines. */
export const NO_INVOICE_LINES = "Every item of this order was cancelled or refunded.";

export const invoiceFileName = (invoiceNumber: string): string =>
  `Zemora-Invoice-${invoiceNumber}.pdf`;
