import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import { dhakaDayKey } from "../lib/time";
import type { InvoiceData, InvoiceLine } from "./invoice-data";

export type QuotationLine = {
  name: string;
  imageUrl?: string;
  /** The name for customers; may contain an emoji. */
  categoryLabel: string;
  qty: number;
  /** For the whole quantity, like the other amounts. */
  itemBDT: number;
  /** 0 when it isn't known yet. */
  carrierBDT: number;
  serviceFeeBDT: number;
  /** The fee, such as "8%"; "—" or empty when there is none. */
  serviceTier: string;
  lineTotalBDT: number;
  /** True when Bangladesh may charge customs duty. */
  needsCustoms: boolean;
  /** Too large or heavy for standard delivery. */
  isBig: boolean;
  link?: string;
  priceJPY?: number;
  weightKg?: number;
};

/** The content of a quotation: final texts, and amounts in whole Taka. */
export type QuotationData = {
  quoteNumber: string;
  dateLabel: string;
  customer: { name: string; mobile?: string; email?: string; address?: string };
  items: QuotationLine[];
  /** The exchange rate in Taka per Yen. */
  rate: number;
  deliveryFeeBDT: number;
  /** For quotations whose lines already include the delivery. */
  hideDeliveryRow?: boolean;
  /** Negative for an additional charge. */
  discountBDT: number;
  discountLabel?: string;
  extraRows?: { label: string; amountBDT: number }[];
  notes?: string;
  /** A sentence about how long the quotation is valid. */
  validityLabel: string;
  subtotalBDT: number;
  grandTotalBDT: number;
  deliveryLabel?: string;
};

export const quotationFileName = (quoteNumber: string): string =>
  `Zemora-Quotation-${quoteNumber}.pdf`;

/**
 * "ZR-20250114-4821". The last digits are random, so check that the number is unused before
 * storing it.
 */
export function generateQuoteNumber(): string {
  const day = dhakaDayKey(Date.now()).replaceAll("-", "");
  return `ZR-${day}-${Math.floor(1_000 + Math.random() * 9_000)}`;
}

const toInvoiceLine = (line: QuotationLine): InvoiceLine => ({
  name: line.name,
  qty: line.qty,
  unitBDT: line.qty > 0 ? roundHalfUp(line.itemBDT / line.qty) : line.itemBDT,
  deliveryBDT: line.carrierBDT + line.serviceFeeBDT,
  lineTotalBDT: line.lineTotalBDT,
});

/** Converts an unpaid quotation to an invoice. */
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
