import { formatTakaRounded } from "../lib/money";
import { digitsOf, whatsAppNumberFromPhone, whatsappLink } from "../lib/phone";
import {
  flag,
  number,
  oneOf,
  type ReadBy,
  record,
  text,
  texts,
  timestamp,
} from "../lib/record-table";
import { asRecord, isRecord } from "../lib/records";
import { comparable } from "../lib/words";
import { quotationLink } from "./share-quotation";

export const QUOTE_LEAD_STATUSES = ["new", "contacted", "ordered", "lost", "archived"] as const;

export type QuoteLeadStatus = (typeof QUOTE_LEAD_STATUSES)[number];

export const QUOTE_LEAD_STATUS_LABELS: Record<QuoteLeadStatus, string> = {
  new: "New",
  contacted: "Contacted",
  ordered: "Ordered",
  lost: "Not interested",
  archived: "Removed",
};

/** The statuses in which the customer may still order. */
export const OPEN_LEAD_STATUSES: readonly QuoteLeadStatus[] = ["new", "contacted"];

export const QUOTE_LEAD = record({
  quoteNumber: text(),
  name: text(),
  phone: text(),
  address: text(),
  email: text(),
  /** The customer agreed to receive offers. */
  marketingOptIn: flag,
  categories: texts,
  itemCount: number(),
  totalBdt: number(),
  /** The customer's account; empty for a guest. */
  uid: text(),
  status: oneOf(...QUOTE_LEAD_STATUSES),
  adminNote: text(500),
  /** The staff member who last changed it. */
  handledBy: text(),
  /** Null when no email was attempted. */
  emailSent: (stored) => (typeof stored === "boolean" ? stored : null),
  /** "staff" for a quotation made by Zemora. */
  source: (stored) => (typeof stored === "string" ? stored : "website"),
  revision: (stored) => (typeof stored === "number" ? stored : 1),
});

/** A quotation's contact and follow-up, for staff, `proxyQuoteLeads/{id}`. */
export type QuoteLead = ReadBy<typeof QUOTE_LEAD> & {
  id: string;
  quoteId: string;
  createdAtMs: number;
  /** True when an order was made from the quotation. */
  ordered: boolean;
};

/** Null when the record isn't a lead. */
export function toQuoteLead(id: string, stored: unknown): QuoteLead | null {
  const { name, quoteId, createdAt, orderLink } = asRecord(stored);
  if (typeof name !== "string") return null;
  return {
    ...QUOTE_LEAD(stored),
    id,
    quoteId: typeof quoteId === "string" ? quoteId : id,
    createdAtMs: timestamp(createdAt),
    ordered: isRecord(orderLink),
  };
}

/** A WhatsApp link with a follow-up question to the customer; null without a valid number. */
export function leadFollowUpLink(lead: QuoteLead): string | null {
  const number = whatsAppNumberFromPhone(lead.phone);
  const firstName = lead.name.trim().split(" ")[0];
  const total = formatTakaRounded(lead.totalBdt);
  return (
    number &&
    whatsappLink(
      number,
      `Assalamu alaikum ${firstName}, Zemora theke bolchi. Apnar quotation ${lead.quoteNumber} (${total}) peyechi: ${quotationLink(lead.quoteId)} . Order confirm korte chaile janaben, kono proshno thakle bolun.`,
    )
  );
}

export function matchesLeadSearch(lead: QuoteLead, search: string): boolean {
  const wanted = comparable(search.trim());
  const { name, email, quoteNumber, address, phone } = lead;
  if ([name, email, quoteNumber, address].some((text) => comparable(text).includes(wanted))) {
    return true;
  }
  const digits = digitsOf(wanted);
  return digits.length >= 3 && digitsOf(phone).includes(digits);
}
