import { randomInt } from "node:crypto";
import { asNumber } from "../../../src/lib/records";
import { DAY_MS, dhakaDayKey } from "../../../src/lib/time";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import type { BasketSummary } from "../../../src/pricing/proxy-basket";
import type { PricedProxyLine } from "../../../src/pricing/proxy-pricing";
import type { ProxyQuote } from "../../../src/quotation/quotation";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store } from "../../store";

/** The rate of the Yen changes every day. */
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
  /** "staff" for prices that were agreed with the customer. */
  source: "website" | "staff";
  customer: { name: string; phone: string; address: string; email: string };
  items: readonly { item: QuotedItem; line: PricedProxyLine }[];
  summary: Omit<BasketSummary, "discount"> & { discount: ProxyQuote["summary"]["discount"] };
  /** Taka for a Yen. */
  rate: number;
  extras?: ProxyQuote["extras"];
  terms?: string;
  validDays?: number;
  /** What staff should know besides. */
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
 * Keeps a quotation for everybody who has its link, and for staff whom it is for. One that is there
 * already gets its next revision, and its lead keeps what staff have done with it.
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
    // A new price is a new start: what was left for too long is told by this time.
    ...(before && { updatedAt: new Time(now) }),
    ...lead,
  });
}
