/*
 * Puts a stored quotation into words for the customer, as a chat message with its links or as a
 * letter. Both use the same summary and the same sentence on validity, so they agree on total and
 * date. The message takes its language from the customer's name, while the letter is told which
 * one to use. Nothing is stored here.
 */
import { proxyPaths } from "../../../src/base/paths";
import { buildDetailCard, buildSumRow } from "../../../src/documents/email-blocks";
import { formatDayMonth } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded, formatTakaSigned } from "../../../src/lib/money";
import { firstNameOf } from "../../../src/lib/names";
import { whatsappLink } from "../../../src/lib/phone";
import type { Bilingual } from "../../../src/lib/sentence";
import { cutText } from "../../../src/lib/words";
import type { ProxyQuote } from "../../../src/quotation/quotation";
import type { Outbox } from "../../outbox";
import { siteOrigin } from "../../site-origin";
import { languageOfName } from "../documents/reader-language";
import { sendLetter } from "../documents/send-letter";
import { countItems } from "../order/chat-items";

/** Summarises a quotation in a sentence or two. */
function describeQuotation({ items, summary }: ProxyQuote): Bilingual {
  const { totalBdt, pendingDelivery } = summary;
  const total = formatTakaRounded(totalBdt);
  // Only a total without pending deliveries may be called delivered. With three items of which one
  // is pending, the text counts three items and says that the delivery of one will be added.
  if (pendingDelivery === 0) {
    return {
      en: `${countItems(items.length)} from Japan, ${total} delivered to Bangladesh.`,
      bn: `জাপান থেকে ${items.length}টি পণ্য, বাংলাদেশে ডেলিভারিসহ সর্বমোট ${total}।`,
    };
  }
  return {
    en: `${countItems(items.length)} from Japan, ${total}. We add the delivery of ${countItems(pendingDelivery)} once we know it.`,
    bn: `জাপান থেকে ${items.length}টি পণ্য, ${total}। ${pendingDelivery}টি পণ্যের ডেলিভারি চার্জ জানার পর যোগ হবে।`,
  };
}

const validitySentence = ({ validUntilMs }: ProxyQuote): Bilingual => ({
  en: `This price holds until ${formatDayMonth(validUntilMs)}.`,
  bn: `এই দাম ${formatDayMonth(validUntilMs, true)} পর্যন্ত থাকবে।`,
});

/** The chat message with a quotation. */
export function quotationMessage(quote: ProxyQuote, customer: { name: string; phone: string }) {
  // The address includes the site's origin, because the message is read outside the site.
  const url = `${siteOrigin()}${proxyPaths.quote(quote.id)}`;
  const lang = languageOfName(customer.name);
  const greeting = { en: "Hello", bn: "হ্যালো" }[lang];
  const what = describeQuotation(quote)[lang];
  // Each entry becomes a paragraph of its own. Filtering out an empty first name avoids a space
  // before the comma: "Hello," and not "Hello ,".
  const message = [
    `${[greeting, firstNameOf(customer.name)].filter(Boolean).join(" ")},`,
    ...{
      en: [`Your Zemora quotation ${quote.quoteNumber}: ${what}`, `See it here: ${url}`],
      bn: [`আপনার Zemora কোটেশন ${quote.quoteNumber}: ${what}`, `এখানে দেখুন: ${url}`],
    }[lang],
    validitySentence(quote)[lang],
  ].join("\n\n");
  // Without a WhatsApp link waUrl is empty, but the address and the text are still returned.
  return { url, message, waUrl: whatsappLink(customer.phone, message) ?? "" };
}

const MAX_LISTED_TITLE = 80;

/**
 * Both languages need the same keys, because mailQuotation reads them without knowing which
 * language it got.
 */
const LETTER = {
  en: {
    subject: "Your Zemora Price Quotation",
    badge: "PRICE QUOTATION",
    headline: "Your Zemora Quotation is Ready",
    total: "Total",
    button: "VIEW QUOTATION",
  },
  bn: {
    subject: "আপনার Zemora কোটেশন",
    badge: "কোটেশন",
    headline: "আপনার Zemora কোটেশন রেডি",
    total: "সর্বমোট",
    button: "কোটেশন দেখুন",
  },
};

/**
 * Builds the table from top to bottom as a sum: items, extras, discount, total. For example, items
 * at 5,000 and 3,000, an extra of 200 and a discount of 300 lead to 7,900.
 */
export function mailQuotation(
  outbox: Pick<Outbox, "send">,
  quote: ProxyQuote,
  to: string,
  lang: keyof Bilingual,
): void {
  const { subject, badge, headline, total, button } = LETTER[lang];
  const { id, quoteNumber, items, extras, summary } = quote;
  const rows = items.map(({ title, quantity, line }) => {
    const pieces = quantity > 1 ? ` × ${quantity}` : "";
    // The quantity is added after the title is cut, so a long title can't hide it.
    const name = `${cutText(title, MAX_LISTED_TITLE)}${pieces}`;
    return buildSumRow(name, formatTakaRounded(line.totalBdt));
  });
  // Extras carry a sign, because they may add to the price or take something off.
  for (const { label, amountBdt } of extras) {
    rows.push(buildSumRow(label, formatTakaSigned(amountBdt)));
  }
  // The discount is stored as a positive amount and turned negative for its row. Without a
  // discount there is no row.
  if (summary.discountBdt > 0) {
    rows.push(
      buildSumRow(
        lang === "bn" ? "ছাড়" : summary.discount.label,
        formatTakaSigned(-summary.discountBdt),
      ),
    );
  }
  rows.push(buildSumRow(total, formatTakaRounded(summary.totalBdt)));
  sendLetter(outbox, {
    to,
    lang,
    subject: `${subject} — ${quoteNumber}`,
    badge,
    headline,
    text: describeQuotation(quote)[lang],
    bodyHtml: `${buildDetailCard(rows.join(""))}<p>${validitySentence(quote)[lang]}</p>`,
    path: proxyPaths.quote(id),
    button,
  });
}
