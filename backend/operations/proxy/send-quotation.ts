import { proxyPaths } from "../../../src/base/paths";
import { buildDetailCard, buildSumRow } from "../../../src/documents/email-blocks";
import { formatDayMonth } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded, formatTakaSigned } from "../../../src/lib/money";
import { firstNameOf } from "../../../src/lib/names";
import { whatsappLink } from "../../../src/lib/phone";
import { cutText } from "../../../src/lib/words";
import type { ProxyQuote } from "../../../src/quotation/quotation";
import type { Outbox } from "../../outbox";
import { siteOrigin } from "../../site-origin";
import { sendLetter } from "../documents/send-letter";
import { countItems } from "../order/chat-items";

/** Summarises a quotation in a sentence. */
function describeQuotation({ items, summary }: ProxyQuote): string {
  const { totalBdt, pendingDelivery } = summary;
  const what = `${countItems(items.length)} from Japan, ${formatTakaRounded(totalBdt)} delivered to Bangladesh.`;
  return pendingDelivery > 0
    ? `${what} We add the delivery of ${countItems(pendingDelivery)} once we know it.`
    : what;
}

const validitySentence = ({ validUntilMs }: ProxyQuote): string =>
  `This price holds until ${formatDayMonth(validUntilMs)}.`;

/** The chat message with a quotation. */
export function quotationMessage(quote: ProxyQuote, customer: { name: string; phone: string }) {
  const url = `${siteOrigin()}${proxyPaths.quote(quote.id)}`;
  const message = [
    ["Hello", firstNameOf(customer.name)].filter(Boolean).join(" ").concat(","),
    `Your Zemora quotation ${quote.quoteNumber}: ${describeQuotation(quote)}`,
    `See it here: ${url}`,
    validitySentence(quote),
  ].join("\n\n");
  return { url, message, waUrl: whatsappLink(customer.phone, message) ?? "" };
}

const MAX_LISTED_TITLE = 80;

export function mailQuotation(outbox: Pick<Outbox, "send">, quote: ProxyQuote, to: string): void {
  const { id, quoteNumber, items, extras, summary } = quote;
  const rows = items.map(({ title, quantity, line }) => {
    const pieces = quantity > 1 ? ` × ${quantity}` : "";
    const name = `${cutText(title, MAX_LISTED_TITLE)}${pieces}`;
    return buildSumRow(name, formatTakaRounded(line.totalBdt));
  });
  for (const { label, amountBdt } of extras) {
    rows.push(buildSumRow(label, formatTakaSigned(amountBdt)));
  }
  if (summary.discountBdt > 0) {
    rows.push(buildSumRow(summary.discount.label, formatTakaSigned(-summary.discountBdt)));
  }
  rows.push(buildSumRow("Total", formatTakaRounded(summary.totalBdt)));
  sendLetter(outbox, {
    to,
    subject: `Your Zemora Price Quotation — ${quoteNumber}`,
    badge: "PRICE QUOTATION",
    headline: "Your Zemora Quotation is Ready",
    text: describeQuotation(quote),
    bodyHtml: `${buildDetailCard(rows.join(""))}<p>${validitySentence(quote)}</p>`,
    path: proxyPaths.quote(id),
    button: "VIEW QUOTATION",
  });
}
