import { randomInt } from "node:crypto";
import { asNumber } from "../../../src/lib/records";
import { DAY_MS, dhakaDayKey } from "../../../src/lib/time";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import type { BasketSummary } from "../../../src/pricing/proxy-basket";
import type { PricedProxyLine } from "../../../src/pricing/proxy-pricing";
import type { ProxyQuote } from "../../../src/quotation/quotation";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store } from "../../store";

/** Short, because the exchange rate changes every day. */
const VALID_DAYS = 3;

type QuotedItem = {
  title: string;
  url: string;
  imageUrl: string;
  marketplace: string;
  condition?: string;
  notes: string;
  category: string;
  priceJpy: number;
};

export type QuotationToWrite = {
  /** "staff" for prices agreed with the customer. */
  source: "website" | "staff";
  customer: { name: string; phone: string; address: string; email: string };
  items: readonly { item: QuotedItem; line: PricedProxyLine }[];
  summary: Omit<BasketSummary, "discount"> & { discount: ProxyQuote["summary"]["discount"] };
  /** Taka per Yen. */
  rate: number;
  extras?: ProxyQuote["extras"];
  terms?: string;
  validDays?: number;
  /** More details for staff. */
  lead?: Plain;
  now: number;
};

export const quotePath = (id: string): string => `proxyQuotes/${id}`;
export const leadPath = (id: string): string => `proxyQuoteLeads/${id}`;

function newQuoteNumber({ find }: Pick<Store, "find">, now: number): string {
  const day = dhakaDayKey(now).replaceAll("-", "");
  for (;;) {
    const quoteNumber = `ZQ-${day}-${randomInt(1_000, 10_000)}`;
    const where = [{ field: "quoteNumber", op: "==" as const, value: quoteNumber }];
    if (find({ collection: "proxyQuotes", where }).length === 0) return quoteNumber;
  }
}

/**
 * Stores a quotation for people with its link, and its customer for staff only. An existing
 * quotation gets a new revision, and its lead keeps the work that staff have done.
 */
export function writeQuotation(
  batch: Pick<Batch, "get" | "set">,
  store: Pick<Store, "find">,
  id: string,
  { source, customer, items, summary, rate, extras, terms, validDays, lead, now }: QuotationToWrite,
): void {
  const before = batch.get(quotePath(id));
  const { quoteNumber, createdAt } = before ?? {
    quoteNumber: newQuoteNumber(store, now),
    createdAt: new Time(now),
  };
  const revision = before ? (asNumber(before.revision) || 1) + 1 : 1;
  const quote = { quoteNumber, createdAt, revision };
  batch.set(quotePath(id), {
    ...quote,
    source,
    rate,
    items: items.map(({ item, line }) => ({
      condition: "",
      ...item,
      quantity: line.quantity,
      categoryLabel: pricingCategoryLabel(item.category),
      line,
    })),
    summary,
    extras: extras ?? [],
    terms: terms ?? "",
    validUntil: new Time(now + (validDays ?? VALID_DAYS) * DAY_MS),
    ...(before && { revisedAt: new Time(now) }),
  });
  batch.set(leadPath(id), {
    quoteId: id,
    source,
    status: "new",
    adminNote: "",
    marketingOptIn: false,
    ...batch.get(leadPath(id)),
    ...quote,
    ...customer,
    categories: [...new Set(items.map(({ item }) => pricingCategoryLabel(item.category)))],
    itemCount: items.length,
    totalBdt: summary.totalBdt,
    // A new price restarts the time after which the quotation counts as too old.
    ...(before && { updatedAt: new Time(now) }),
    ...lead,
  });
}
