import { randomInt } from "node:crypto";
import { proxyPaths } from "../../../src/base/paths";
import { buildDetailCard, buildDetailRow } from "../../../src/documents/email-blocks";
import { formatTakaRounded } from "../../../src/lib/money";
import { DAY_MS, dhakaDayKey } from "../../../src/lib/time";
import type { BasketSummary } from "../../../src/pricing/proxy-basket";
import type { PricedProxyLine } from "../../../src/pricing/proxy-pricing";
import { pricingCategoryLabel } from "../../../src/proxy/instant-quote";
import type { Outbox } from "../../outbox";
import { type Plain, Time } from "../../platform/values";
import { newId, type Store } from "../../store";
import { sendLetter } from "../documents/send-letter";
import { countItems } from "../order/chat-items";

/** The rate of the Yen changes every day. */
export const VALID_DAYS = 3;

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

export type NewQuotation = {
  /** "staff" for prices that were agreed with the customer. */
  source: "website" | "staff";
  customer: { name: string; phone: string; address: string; email: string };
  items: readonly { item: QuotedItem; line: PricedProxyLine }[];
  summary: BasketSummary;
  /** Taka for a Yen. */
  rate: number;
  /** What staff should know besides. */
  lead?: Plain;
  now: number;
};

function newQuoteNumber(store: Store, now: number): string {
  const day = dhakaDayKey(now).replaceAll("-", "");
  for (;;) {
    const quoteNumber = `ZQ-${day}-${randomInt(1_000, 10_000)}`;
    const where = [{ field: "quoteNumber", op: "==" as const, value: quoteNumber }];
    if (store.find({ collection: "proxyQuotes", where }).length === 0) return quoteNumber;
  }
}

/**
 * Keeps a quotation for everybody who has its link, and for staff whom it is for. Nobody can guess
 * the link.
 */
export function writeQuotation(
  store: Store,
  { source, customer, items, summary, rate, lead, now }: NewQuotation,
): { id: string; quoteNumber: string } {
  const id = newId();
  const quoteNumber = newQuoteNumber(store, now);
  const quote = { quoteNumber, revision: 1, source, createdAt: new Time(now) };
  store.write((batch) => {
    batch.set(`proxyQuotes/${id}`, {
      ...quote,
      rate,
      items: items.map(({ item, line }) => ({
        condition: "",
        ...item,
        quantity: line.quantity,
        categoryLabel: pricingCategoryLabel(item.category),
        line,
      })),
      summary,
      validUntil: new Time(now + VALID_DAYS * DAY_MS),
      extras: [],
      terms: "",
    });
    batch.set(`proxyQuoteLeads/${id}`, {
      ...quote,
      ...customer,
      quoteId: id,
      status: "new",
      adminNote: "",
      marketingOptIn: false,
      categories: [...new Set(items.map(({ item }) => pricingCategoryLabel(item.category)))],
      itemCount: items.length,
      totalBdt: summary.totalBdt,
      emailSent: customer.email !== "",
      ...lead,
    });
  });
  return { id, quoteNumber };
}

/** What a quotation comes to, in a sentence. */
export function describeQuotation({ items, summary }: Pick<NewQuotation, "items" | "summary">) {
  const { totalBdt, pendingDelivery } = summary;
  const what = `${countItems(items.length)} from Japan, ${formatTakaRounded(totalBdt)} delivered to Bangladesh.`;
  return pendingDelivery > 0
    ? `${what} We add the delivery of ${countItems(pendingDelivery)} once we know it.`
    : what;
}

const MAX_LISTED_TITLE = 80;

/** Sends it to its customer; answers whether there was an address to send it to. */
export function mailQuotation(
  outbox: Pick<Outbox, "send">,
  { id, quoteNumber }: { id: string; quoteNumber: string },
  quotation: Pick<NewQuotation, "customer" | "items" | "summary">,
): boolean {
  const { customer, items, summary } = quotation;
  if (!customer.email) return false;
  const rows = items.map(({ item, line }) => {
    const pieces = line.quantity > 1 ? ` × ${line.quantity}` : "";
    const title = `${item.title.slice(0, MAX_LISTED_TITLE)}${pieces}`;
    return buildDetailRow(title, formatTakaRounded(line.totalBdt));
  });
  if (summary.discountBdt > 0) {
    rows.push(buildDetailRow(summary.discount.label, `−${formatTakaRounded(summary.discountBdt)}`));
  }
  rows.push(buildDetailRow("Total", formatTakaRounded(summary.totalBdt)));
  sendLetter(outbox, {
    to: customer.email,
    subject: `Your Zemora Price Quotation — ${quoteNumber}`,
    badge: "PRICE QUOTATION",
    headline: "Your Zemora Quotation is Ready",
    text: describeQuotation(quotation),
    bodyHtml: `${buildDetailCard(rows.join(""))}<p>This price holds for ${VALID_DAYS} days.</p>`,
    path: proxyPaths.quote(id),
    button: "VIEW QUOTATION",
  });
  return true;
}
