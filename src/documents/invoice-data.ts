export type InvoiceLine = {
  name: string;
  /** Shown below the name. */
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

/** The content of an invoice: final texts, and amounts in whole Taka. */
export type InvoiceData = {
  invoiceNumber: string;
  orderRef: string;
  dateLabel: string;
  dueDateLabel?: string;
  customer: { name: string; mobile?: string; email?: string; address?: string };
  items: InvoiceLine[];
  subtotalBDT: number;
  deliveryBDT: number;
  /** Negative for an additional charge. */
  discountBDT: number;
  grandTotalBDT: number;
  amountPaidBDT: number;
  amountDueBDT: number;
  paymentStatusLabel: string;
  isPaid: boolean;
  /** The exchange rate in Taka per Yen, and the grand total in Yen. */
  rateJPY?: number;
  grandTotalJPYRef?: number;
  /** The accounts to pay to; empty when the invoice asks for no payment. */
  paymentInstructions: { bkashNumber?: string; bank?: BankAccount };
  payments?: InvoicePayment[];
  stamp?: "paid" | "partial" | null;
  /** The date on the "paid" stamp; by default the invoice's date. */
  stampDateLabel?: string;
  /** Shows the paid and due amounts in two boxes at the top instead of a stamp. */
  moneyBoxes?: boolean;
  progress?: InvoiceStep[];
  /** The delivery date, when everything has been delivered. */
  deliveredLabel?: string;
  /** When and from which data the invoice was created. */
  generatedLabel?: string;
  notes?: string;
  /** Marks an invoice for an advance payment. */
  kind?: "advance";
  advance?: { amountBDT: number; pct?: number; balanceBDT: number };
};

/** Shown on an invoice without lines. */
export const NO_INVOICE_LINES = "Every item of this order was cancelled or refunded.";

export const invoiceFileName = (invoiceNumber: string): string =>
  `Zemora-Invoice-${invoiceNumber}.pdf`;
