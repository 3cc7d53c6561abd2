import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import type { InvoiceData, InvoiceLine } from "./invoice-data";

export type QuotationLine = {
  name: string;
  imageUrl?: string;
  /** As people read it, also with an emoji. */
  categoryLabel: string;
  qty: number;
  /** For the whole quantity, like the other sums. */
  itemBDT: number;
  /** 0 while it isn't known. */
  carrierBDT: number;
  serviceFeeBDT: number;
  /** Such as "8%"; "—" or empty for none. */
  serviceTier: string;
  lineTotalBDT: number;
  /** Bangladesh may charge customs. */
  needsCustoms: boolean;
  /** Too big or heavy for the usual delivery. */
  isBig: boolean;
  link?: string;
  priceJPY?: number;
  weightKg?: number;
};

/** All that stands on a quotation: finished texts, and sums in whole Taka. */
export type QuotationData = {
  quoteNumber: string;
  dateLabel: string;
  customer: { name: string; mobile?: string; email?: string; address?: string };
  items: QuotationLine[];
  /** Taka for a yen. */
  rate: number;
  deliveryFeeBDT: number;
  /** For quotations whose lines hold the delivery. */
  hideDeliveryRow?: boolean;
  /** Below 0 for an additional charge. */
  discountBDT: number;
  discountLabel?: string;
  extraRows?: { label: string; amountBDT: number }[];
  notes?: string;
  /** The sentence that tells how long it holds. */
  validityLabel: string;
  subtotalBDT: number;
  grandTotalBDT: number;
  deliveryLabel?: string;
};

export const quotationFileName = (quoteNumber: string): string =>
  `Zemora-Quotation-${quoteNumber}.pdf`;

const twoDigits = (number: number): string => String(number).padStart(2, "0");

/** "ZR-20250114-4821". Chance makes the last digits: whoever stores it looks whether it is taken. */
export function generateQuoteNumber(): string {
  const today = new Date();
  const day = `${today.getFullYear()}${twoDigits(today.getMonth() + 1)}${twoDigits(today.getDate())}`;
  return `ZR-${day}-${Math.floor(1_000 + Math.random() * 9_000)}`;
}

const toInvoiceLine = (line: QuotationLine): InvoiceLine => ({
  name: line.name,
  qty: line.qty,
  unitBDT: line.qty > 0 ? roundHalfUp(line.itemBDT / line.qty) : line.itemBDT,
  deliveryBDT: line.carrierBDT + line.serviceFeeBDT,
  lineTotalBDT: line.lineTotalBDT,
});

/** The invoice of a quotation before anything is paid. */
export function quotationToInvoiceData(quotation: QuotationData): InvoiceData {
  const { quoteNumber, dateLabel, customer, rate, discountBDT, grandTotalBDT, notes } = quotation;
  const items = quotation.items.map(toInvoiceLine);
  return {
    invoiceNumber: `INV-${quoteNumber}`,
    orderRef: quoteNumber,
    dateLabel,
    customer: { name: customer.name, mobile: customer.mobile, address: customer.address },
    items,
    subtotalBDT: sumOf(quotation.items, ({ itemBDT }) => itemBDT),
    deliveryBDT: sumOf(items, ({ deliveryBDT }) => deliveryBDT) + quotation.deliveryFeeBDT,
    discountBDT,
    grandTotalBDT,
    amountPaidBDT: 0,
    amountDueBDT: grandTotalBDT,
    paymentStatusLabel: "Awaiting Payment",
    isPaid: false,
    rateJPY: rate,
    grandTotalJPYRef: rate > 0 ? grandTotalBDT / rate : undefined,
    paymentInstructions: {},
    notes,
  };
}
