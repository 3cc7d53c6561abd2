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

/** All that stands on an invoice: finished texts, and sums in whole Taka. */
export type InvoiceData = {
  invoiceNumber: string;
  orderRef: string;
  dateLabel: string;
  customer: { name: string; mobile?: string; address?: string };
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
  /** Where to send the money; empty on an invoice that only tells of it. */
  paymentInstructions: { bkashNumber?: string };
  payments?: InvoicePayment[];
  stamp?: "paid" | "partial" | null;
  /** Shows paid and due in two boxes at the top. */
  moneyBoxes?: boolean;
  progress?: InvoiceStep[];
  /** Day of the delivery, once everything is delivered. */
  deliveredLabel?: string;
  /** When and from what the invoice was made. */
  generatedLabel?: string;
  notes?: string;
};
