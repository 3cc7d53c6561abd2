import type { QuotationData } from "../../../documents/quotation";
import { formatLongUsDate } from "../../../lib/dhaka-dates";
import { roundHalfUp } from "../../../lib/money";
import { isSamePhone } from "../../../lib/phone";
import { parseSignedTaka } from "../../../lib/typed-numbers";
import { BD_DELIVERY_METHODS } from "../../../older/pricing/shipping-costs";
import {
  newQuoteLine,
  type QuoteFormLine,
  type QuoteLinePrice,
  type QuoteTotals,
  quoteCategoryOfLabel,
  toQuotationLines,
  typedNumber,
} from "../../../older/quotation/line-pricing";
import {
  DEFAULT_VALIDITY,
  type DeliveryMethod,
  QUOTATION_CONTENT,
  type Quotation,
  type QuotationContent,
  type QuoteSource,
} from "../../../older/quotation/quotation";
import type { QuotationBaseline } from "../../../older/quotation/versions";

export type QuotationCustomer = {
  name: string;
  mobile: string;
  email: string;
  address: string;
  source: QuoteSource;
};

/** The stored quotation that is being edited. */
export type EditedQuotation = {
  id: string;
  status: Quotation["status"];
  version: number;
  before: QuotationBaseline;
  /** The stored content on which the changes are based. */
  read: QuotationContent;
};

/** A quotation that staff are writing. Numbers are kept as typed text. */
export type QuotationDraft = {
  customer: QuotationCustomer;
  lines: QuoteFormLine[];
  /** Null uses today's rate. */
  rate: string | null;
  deliveryMethod: DeliveryMethod;
  deliveryFee: string;
  discount: string;
  notes: string;
  validity: string;
  /** Assigned at the first save. */
  quoteNumber: string;
  /** The customer at that time. */
  numberedFor: QuotationCustomer | null;
  /** Null for a new quotation. */
  edited: EditedQuotation | null;
  revisionNote: string;
};

export const newQuotationForm = (): QuotationDraft => ({
  customer: { name: "", mobile: "", email: "", address: "", source: "Messenger" },
  lines: [newQuoteLine()],
  rate: null,
  deliveryMethod: "hub_collect",
  deliveryFee: String(BD_DELIVERY_METHODS.hub_collect.cost),
  discount: "0",
  notes: "",
  validity: DEFAULT_VALIDITY,
  quoteNumber: "",
  numberedFor: null,
  edited: null,
  revisionNote: "",
});

const typedText = (number: number): string => (number ? String(number) : "");

const toFormLine = (line: Quotation["items"][number]): QuoteFormLine =>
  newQuoteLine({
    link: line.link ?? "",
    name: line.name,
    category: quoteCategoryOfLabel(line.categoryLabel),
    priceJPY: typedText(line.priceJPY),
    qty: Math.max(1, line.qty),
    weightKg: typedText(line.weightKg ?? 0),
    // Keep the agreed price when prices change.
    deliveryBDT: String(line.carrierBDT),
    deliveryTouched: true,
    ...(line.imageUrl && { imageUrl: line.imageUrl }),
  });

/** Fills the form with a stored quotation. */
export function loadQuotation(
  quotation: QuotationContent & Pick<Quotation, "id" | "versionNumber">,
): QuotationDraft {
  const { id, customer, items, status, versionNumber, grandTotal, rate } = quotation;
  return {
    customer: { ...customer, address: customer.address ?? "" },
    lines: items.map(toFormLine),
    rate: rate > 0 ? String(rate) : null,
    deliveryMethod: quotation.deliveryMethod,
    deliveryFee: String(quotation.deliveryFee),
    discount: String(quotation.discount),
    notes: quotation.notes ?? "",
    validity: quotation.validity,
    quoteNumber: quotation.quoteNumber,
    numberedFor: null,
    edited: {
      id,
      status,
      version: versionNumber,
      before: { items: items.length, grandTotal },
      read: QUOTATION_CONTENT(quotation),
    },
    revisionNote: "",
  };
}

/**
 * False if the number was assigned for another customer, so that this quotation needs a new one.
 */
export function hasOwnNumber({
  quoteNumber,
  edited,
  numberedFor,
  customer,
}: QuotationDraft): boolean {
  if (!quoteNumber) return false;
  return (
    edited !== null ||
    (numberedFor !== null &&
      (isSamePhone(numberedFor.mobile, customer.mobile) ||
        numberedFor.email.trim().toLowerCase() === customer.email.trim().toLowerCase()))
  );
}

/** Amounts below the lines, in whole Taka. */
export const typedSums = ({ deliveryFee, discount }: QuotationDraft) => ({
  deliveryFeeBDT: roundHalfUp(typedNumber(deliveryFee)),
  discountBDT: parseSignedTaka(discount) ?? 0,
});

/** The form with its calculated prices. */
export type PricedQuotation = {
  form: QuotationDraft;
  rate: number;
  /** One per line; null without a price in Yen. */
  prices: (QuoteLinePrice | null)[];
  totals: QuoteTotals;
};

export function isQuotationComplete({ form: { customer }, prices }: PricedQuotation): boolean {
  const { name, mobile, email } = customer;
  return [name, mobile, email].every((text) => text.trim()) && prices.some(Boolean);
}

/** The quotation in the form that is printed, sent and stored. */
export function buildQuotationData(
  { form, rate, prices, totals }: PricedQuotation,
  quoteNumber: string,
): QuotationData {
  const { name, mobile, email, address } = form.customer;
  const notes = form.notes.trim();
  return {
    quoteNumber,
    dateLabel: formatLongUsDate(Date.now()),
    customer: {
      name: name.trim(),
      mobile: mobile.trim(),
      email: email.trim(),
      ...(address.trim() && { address: address.trim() }),
    },
    items: toQuotationLines(form.lines, prices),
    rate,
    ...typedSums(form),
    ...(notes && { notes }),
    validityLabel: form.validity.trim(),
    subtotalBDT: totals.subtotalBDT,
    grandTotalBDT: totals.grandTotalBDT,
  };
}
