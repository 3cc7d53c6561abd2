import { accountPaths } from "../../../src/base/paths";
import { buildDetailCard, buildSumRow, escapeLines } from "../../../src/documents/email-blocks";
import { formatTakaRounded } from "../../../src/lib/money";
import { cutText } from "../../../src/lib/words";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import { type ProxyRequest, toProxyRequest } from "../../../src/proxy/request";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { sendLetter } from "../documents/send-letter";

type Quoted = Pick<
  ProxyRequest,
  "id" | "pricingCategory" | "shippingBdt" | "subtotalBdt" | "quoteNote"
> & { shopTitle?: string };

/**
 * The item's name on its shop's page, or else its category. Anyone can have a letter sent to a
 * stranger, so it never contains a name that somebody has typed.
 */
export const nameInLetter = (shopTitle: string | undefined, category: string): string =>
  shopTitle || pricingCategoryLabel(category) || "Item from Japan";

/** Emails a customer the prices of items that were quoted together. */
export function mailPrices(outbox: Outbox, to: string, quoted: readonly Quoted[]): void {
  const [first] = quoted;
  if (!first || !to) return;
  const isOne = quoted.length === 1;
  const rows = quoted.map(({ shopTitle, pricingCategory, subtotalBdt }) =>
    buildSumRow(
      cutText(nameInLetter(shopTitle, pricingCategory), 80),
      formatTakaRounded(subtotalBdt ?? 0),
    ),
  );
  const note = isOne && first.quoteNote ? `<p>${escapeLines(first.quoteNote)}</p>` : "";
  const held = quoted.every(({ shippingBdt }) => shippingBdt)
    ? "the item, delivery to Bangladesh and the Zemora fee"
    : "the item and the Zemora fee";
  sendLetter(outbox, {
    to,
    subject: "Your Zem Proxy price is ready | Zemora",
    badge: "ZEM PROXY",
    headline: "Your price is ready",
    text: `It holds ${held}. Nothing is charged until you accept.`,
    bodyHtml: buildDetailCard(rows.join("")) + note,
    path: isOne ? accountPaths.quote(first.id) : accountPaths.quotes,
    button: isOne ? "REVIEW QUOTE" : "REVIEW QUOTES",
  });
}

const offerOf = ({ status, subtotalBdt, quoteNote }: Plain): string =>
  JSON.stringify([status, subtotalBdt, quoteNote]);

/** Emails the customer when staff have set a price. */
export function mailStaffPrice({ id, before, data }: StoredChange, _: Store, outbox: Outbox): void {
  const isByItself = data.autoQuote && !before?.autoQuote;
  if (data.status !== "quoted" || isByItself || offerOf(data) === offerOf(before ?? {})) return;
  const request = toProxyRequest({ id, data: () => data });
  mailPrices(outbox, request.buyerEmail, [request]);
}
