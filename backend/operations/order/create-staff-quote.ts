import { randomInt } from "node:crypto";
import { proxyPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { firstNameOf } from "../../../src/lib/names";
import { whatsappLink } from "../../../src/lib/phone";
import { ownValue } from "../../../src/lib/records";
import { DAY_MS, dhakaDayKey } from "../../../src/lib/time";
import type { ChatOrderRequest, CreatedQuote } from "../../../src/order/operations";
import { PRICING_CATEGORY_LABELS } from "../../../src/pricing/categories";
import { type Plain, Time } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import { newId } from "../../store";
import { sendLetter } from "../documents/send-letter";
import type { OperationContext } from "../handlers";
import { countItems, type PricedChatItem, readChatBasket } from "./chat-items";

const VALID_DAYS = 3;

const categoryLabel = (category: string): string =>
  (ownValue<string>(PRICING_CATEGORY_LABELS, category) ?? "").replace(/^[^\p{L}\p{N}]+/u, "");

const quotedItem = ({ item, line }: PricedChatItem): Plain => ({
  ...item,
  quantity: line.quantity,
  condition: "",
  categoryLabel: categoryLabel(item.category),
  line,
});

/** Staff write down a price for somebody they chat with. Whoever holds its link can read it. */
export function createStaffQuote(
  request: ChatOrderRequest,
  context: OperationContext,
): CreatedQuote {
  const { store, outbox, now } = context;
  const { customer, channel, items, summary, rate } = readChatBasket(request, context);
  const id = newId();
  const quoteNumber = `ZQ-${dhakaDayKey(now).replaceAll("-", "")}-${randomInt(1_000, 10_000)}`;
  const createdAt = new Time(now);
  const quote = { quoteNumber, revision: 1, source: "staff", createdAt };
  const { totalBdt, pendingDelivery } = summary;
  const emailSent = customer.email !== "";

  store.write((batch) => {
    batch.set(`proxyQuotes/${id}`, {
      ...quote,
      rate,
      items: items.map(quotedItem),
      summary,
      validUntil: new Time(now + VALID_DAYS * DAY_MS),
      extras: [],
      terms: "",
    });
    // The customer's name and number stay out of what the link shows.
    batch.set(`proxyQuoteLeads/${id}`, {
      ...quote,
      ...customer,
      quoteId: id,
      channel,
      status: "new",
      adminNote: "",
      marketingOptIn: false,
      categories: [...new Set(items.map(({ item }) => categoryLabel(item.category)))],
      itemCount: items.length,
      totalBdt,
      emailSent,
    });
  });

  const path = proxyPaths.quote(id);
  const url = `${siteOrigin()}${path}`;
  const what = `${countItems(items.length)} from Japan, ${formatTakaRounded(totalBdt)} delivered to Bangladesh`;
  const pending =
    pendingDelivery > 0
      ? ` We add the delivery of ${countItems(pendingDelivery)} once we know it.`
      : "";
  const message = [
    `Hello ${firstNameOf(customer.name)},`,
    `Your Zemora quotation ${quoteNumber}: ${what}.${pending}`,
    `See it here: ${url}`,
    `This price holds for ${VALID_DAYS} days.`,
  ].join("\n\n");
  if (emailSent) {
    sendLetter(outbox, {
      to: customer.email,
      subject: `Your Zemora Price Quotation — ${quoteNumber}`,
      badge: "PRICE QUOTATION",
      headline: "Your Zemora Quotation is Ready",
      text: `${what}.${pending}`,
      bodyHtml: `<p>This price holds for ${VALID_DAYS} days.</p>`,
      path,
      button: "VIEW QUOTATION",
    });
  }
  const waUrl = whatsappLink(customer.phone, message) ?? "";
  return { id, quoteNumber, totalBdt, url, waUrl, message, pendingDelivery, emailSent };
}
