import { accountPaths } from "../../../src/base/paths";
import { buildDetailCard, buildSumRow, escapeLines } from "../../../src/documents/email-blocks";
import { formatTakaRounded } from "../../../src/lib/money";
import { cutText } from "../../../src/lib/words";
import { type ProxyRequest, toProxyRequest } from "../../../src/proxy/request";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { sendLetter } from "../documents/send-letter";

type Quoted = Pick<
  ProxyRequest,
  "id" | "productTitle" | "shippingBdt" | "subtotalBdt" | "quoteNote"
>;

/** Emails a customer the prices of items that were quoted together. */
export function mailPrices(outbox: Outbox, to: string, quoted: readonly Quoted[]): void {
  const [first] = quoted;
  if (!first || !to) return;
  const isOne = quoted.length === 1;
  const rows = quoted.map(({ productTitle, subtotalBdt }) =>
    buildSumRow(cutText(productTitle, 80), formatTakaRounded(subtotalBdt ?? 0)),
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
