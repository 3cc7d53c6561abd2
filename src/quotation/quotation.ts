import { flag, list, number, orNull, type ReadBy, record, text } from "../lib/record-table";
import { asRecord, isRecord } from "../lib/records";
import { toMillis } from "../lib/time";

const taka = number();

/** Its price in whole Taka; a delivery that staff still have to tell is null. */
const LINE = record({
  itemBdt: taka,
  deliveryBdt: orNull(taka),
  feeBdt: taka,
  feePct: number(),
  totalBdt: taka,
  customsLikely: flag,
});

const ITEM = record({
  title: text(),
  url: text(),
  marketplace: text(),
  imageUrl: text(),
  condition: text(),
  notes: text(),
  /** Of one piece. */
  priceJpy: number(),
  quantity: number(),
  category: text(),
  categoryLabel: text(),
  line: LINE,
});

const SUMMARY = record({
  itemsBdt: taka,
  /** Without the deliveries that are still to be told. */
  deliveryBdt: taka,
  feeBdt: taka,
  discountBdt: taka,
  discount: record({ kind: text(), amountBdt: taka, label: text(), nextHint: text() }),
  totalBdt: taka,
  /** Lines whose delivery is still to be told. */
  pendingDelivery: number(),
});

/** Only what the back end has written as a time is one. */
const timestamp = (stored: unknown): number => (isRecord(stored) ? toMillis(stored) : 0);

const QUOTATION = record({
  quoteNumber: text(),
  /** Taka for a Yen. */
  rate: number(),
  items: list(ITEM),
  summary: SUMMARY,
  /** What comes on top or off. */
  extras: list(record({ label: text(), amountBdt: taka })),
  terms: text(),
  revision: (stored) => number()(stored) || 1,
  /** "staff" for prices that were agreed with the customer. */
  source: (stored) => (typeof stored === "string" ? stored : "website"),
});

/** A priced list of things in Japan, `proxyQuotes/{id}`, for everybody who has its link. */
export type ProxyQuote = ReadBy<typeof QUOTATION> & {
  id: string;
  createdAtMs: number;
  /** 0 when the price never ends. */
  validUntilMs: number;
  revisedAtMs: number;
};

export type ProxyQuoteItem = ProxyQuote["items"][number];

/** Null for what is no quotation. */
export function toProxyQuote(id: string, stored: unknown): ProxyQuote | null {
  const { quoteNumber, items, summary, createdAt, validUntil, revisedAt } = asRecord(stored);
  if (typeof quoteNumber !== "string" || !Array.isArray(items) || !isRecord(summary)) return null;
  return {
    ...QUOTATION(stored),
    id,
    createdAtMs: timestamp(createdAt),
    validUntilMs: timestamp(validUntil),
    revisedAtMs: timestamp(revisedAt),
  };
}

export const isQuoteExpired = ({ validUntilMs }: ProxyQuote, now: number): boolean =>
  validUntilMs > 0 && now > validUntilMs;
