/** OLDER. Quotations from before customers could open them on a page. */
import type { QuotationData, QuotationLine } from "../../documents/quotation";
import { formatLongUsDate } from "../../lib/dhaka-dates";
import {
  flag,
  list,
  number,
  oneOf,
  orNull,
  type ReadBy,
  record,
  text,
  textOrNull,
  time,
} from "../../lib/record-table";
import { asNumber, asRecord, asText } from "../../lib/records";
import { normalizeQuotationPayments } from "./bill";

export const QUOTATIONS = "quotations";

export const MAX_QUOTE_ITEMS = 100;

/** The channels on which customers request a quotation. */
export const QUOTE_SOURCES = ["Messenger", "WhatsApp", "Phone", "Other"] as const;

export type QuoteSource = (typeof QUOTE_SOURCES)[number];

export const DEFAULT_VALIDITY = "Valid for 3 days";

const LINE = record({
  name: text(),
  link: textOrNull,
  categoryLabel: text(),
  /** The price of one unit. */
  priceJPY: number(),
  qty: number(),
  weightKg: orNull(number()),
  /** For the whole quantity, like the other amounts. */
  itemBDT: number(),
  carrierBDT: number(),
  serviceFeeBDT: number(),
  serviceTier: text(),
  lineTotalBDT: number(),
  needsCustoms: flag,
  isBig: flag,
  imageUrl: textOrNull,
});

/** A version of a quotation, `quotations/{id}`. */
export const QUOTATION = record({
  /** The same in all versions. */
  quoteNumber: text(),
  customer: record({
    name: text(),
    mobile: text(),
    email: text(),
    address: textOrNull,
    source: oneOf(...QUOTE_SOURCES),
  }),
  items: list(LINE, MAX_QUOTE_ITEMS),
  /** The exchange rate in Taka per Yen. */
  rate: number(),
  deliveryMethod: oneOf("hub_collect", "courier_dhaka", "courier_outside", "direct_delivery"),
  deliveryFee: number(),
  /** Negative for an additional charge. */
  discount: number(),
  notes: textOrNull,
  validity: (stored) => (typeof stored === "string" ? stored : DEFAULT_VALIDITY),
  grandTotal: number(),
  status: oneOf("draft", "sent"),
  createdAt: time,
  createdBy: text(),
  sentAt: time,
  revisionNote: textOrNull,
  versionNumber: (stored) => asNumber(stored) || 1,
  /** The ids of the previous and the next version. */
  previousVersionId: text(),
  supersededBy: text(),
  payments: normalizeQuotationPayments,
  /**
   * The state after the latest payment. A revision may change the total, so use
   * `computeQuotationBill`.
   */
  paidBDT: number(),
  dueBDT: number(),
  paymentStatus: oneOf("unpaid", "partial", "paid"),
  lastPaymentAtMs: orNull(number()),
  paymentsUpdatedAt: time,
  paymentsUpdatedBy: text(),
});

const { fields } = QUOTATION;

/** The part that staff write in the form, with the status that saving it sets. */
export const QUOTATION_CONTENT = record({
  quoteNumber: fields.quoteNumber,
  customer: fields.customer,
  items: fields.items,
  rate: fields.rate,
  deliveryMethod: fields.deliveryMethod,
  deliveryFee: fields.deliveryFee,
  discount: fields.discount,
  notes: fields.notes,
  validity: fields.validity,
  grandTotal: fields.grandTotal,
  status: fields.status,
});

export type QuotationContent = ReadBy<typeof QUOTATION_CONTENT>;

export type Quotation = ReadBy<typeof QUOTATION> & { id: string };

export type DeliveryMethod = Quotation["deliveryMethod"];

/** Reads the only item of a record from before quotations had several. */
function legacyQuotationLine(stored: Record<string, unknown>): ReadBy<typeof LINE> {
  const { productName, name, categoryLabel, priceJPY, qty, grandTotal, link } = stored;
  const totalBDT = asNumber(grandTotal);
  return {
    name: asText(productName) || asText(name) || "Quoted item(s)",
    categoryLabel: asText(categoryLabel) || "—",
    priceJPY: asNumber(priceJPY),
    qty: typeof qty === "number" ? qty : 1,
    itemBDT: totalBDT,
    carrierBDT: 0,
    serviceFeeBDT: 0,
    serviceTier: "—",
    lineTotalBDT: totalBDT,
    link: asText(link) || null,
    weightKg: null,
    imageUrl: null,
    needsCustoms: false,
    isBig: false,
  };
}

export function toQuotation(document: { id: string; data: () => unknown }): Quotation {
  const stored = asRecord(document.data());
  const quotation = QUOTATION(stored);
  const { items } = quotation;
  return {
    ...quotation,
    id: document.id,
    items: items.length > 0 ? items : [legacyQuotationLine(stored)],
  };
}

/** Converts a quotation to the fields to store. */
export const quotationRecordFields = (
  data: QuotationData,
  deliveryMethod: DeliveryMethod,
  source: QuoteSource,
) => ({
  quoteNumber: data.quoteNumber,
  customer: { ...data.customer, address: data.customer.address || null, source },
  items: data.items.map((line) => ({
    ...line,
    link: line.link ?? null,
    weightKg: line.weightKg ?? null,
    imageUrl: line.imageUrl ?? null,
  })),
  rate: data.rate,
  deliveryMethod,
  deliveryFee: data.deliveryFeeBDT,
  discount: data.discountBDT,
  notes: data.notes || null,
  validity: data.validityLabel,
  grandTotal: data.grandTotalBDT,
});

export type QuotationFields = ReturnType<typeof quotationRecordFields>;

const toDocumentLine = ({
  link,
  weightKg,
  imageUrl,
  ...line
}: Quotation["items"][number]): QuotationLine => ({
  ...line,
  ...(link && { link }),
  ...(weightKg !== null && { weightKg }),
  ...(imageUrl && { imageUrl }),
});

/** Converts a stored quotation for printing, sending and billing. */
export function quotationToQuotationData(quotation: Quotation): QuotationData {
  const { customer, deliveryFee, discount, grandTotal, notes } = quotation;
  const { name, mobile, email, address } = customer;
  return {
    quoteNumber: quotation.quoteNumber,
    dateLabel: formatLongUsDate(quotation.createdAt || Date.now()),
    customer: { name, mobile, email, ...(address && { address }) },
    items: quotation.items.map(toDocumentLine),
    rate: quotation.rate,
    deliveryFeeBDT: deliveryFee,
    discountBDT: discount,
    ...(notes && { notes }),
    validityLabel: quotation.validity,
    subtotalBDT: grandTotal - deliveryFee + discount,
    grandTotalBDT: grandTotal,
  };
}
