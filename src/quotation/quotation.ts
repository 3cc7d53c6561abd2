import {
  flag,
  list,
  number,
  orNull,
  type ReadBy,
  record,
  text,
  timestamp,
} from "../lib/record-table";
import { asRecord, isRecord } from "../lib/records";
import type { Bilingual } from "../lib/sentence";

const taka = number();

/** Prices in whole Taka; null for a delivery price that staff still have to find out. */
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
  /** Per piece. */
  priceJpy: number(),
  quantity: number(),
  category: text(),
  categoryLabel: text(),
  line: LINE,
});

const SUMMARY = record({
  itemsBdt: taka,
  /** Without delivery prices that are still unknown. */
  deliveryBdt: taka,
  feeBdt: taka,
  discountBdt: taka,
  discount: record({ kind: text(), amountBdt: taka, label: text(), nextHint: text() }),
  totalBdt: taka,
  /** The number of items without a delivery price yet. */
  pendingDelivery: number(),
});

const QUOTATION = record({
  quoteNumber: text(),
  /** Taka per yen. */
  rate: number(),
  items: list(ITEM),
  summary: SUMMARY,
  /** Additional charges, or discounts below 0. */
  extras: list(record({ label: text(), amountBdt: taka })),
  terms: text(),
  revision: (stored) => number()(stored) || 1,
  /** "staff" for prices agreed with the customer. */
  source: (stored) => (typeof stored === "string" ? stored : "website"),
});

/** A priced list of items from Japan, `proxyQuotes/{id}`, open to anybody with the link. */
export type ProxyQuote = ReadBy<typeof QUOTATION> & {
  id: string;
  createdAtMs: number;
  /** 0 when the price doesn't expire. */
  validUntilMs: number;
  revisedAtMs: number;
};

export type ProxyQuoteItem = ProxyQuote["items"][number];

/** Null when the record isn't a quotation. */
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

/** For a discount that staff gave without a name. */
export const SPECIAL_DISCOUNT: Bilingual = { en: "Special discount", bn: "বিশেষ ছাড়" };

/** Staff write the name of their own discount as the customer reads it. */
export function discountName({
  kind,
  label,
}: Pick<ProxyQuote["summary"]["discount"], "kind" | "label">): Bilingual {
  const isByStaff = ["fixed", "pct"].includes(kind);
  return {
    en: label,
    bn: isByStaff
      ? label.replace(SPECIAL_DISCOUNT.en, SPECIAL_DISCOUNT.bn)
      : "একসাথে বেশি পণ্য নেওয়ায় সাশ্রয়",
  };
}

export const isQuoteExpired = ({ validUntilMs }: ProxyQuote, now: number): boolean =>
  validUntilMs > 0 && now > validUntilMs;
