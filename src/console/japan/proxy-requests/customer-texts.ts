/*
 * Writes the messages that staff send to customers about proxy requests: a greeting, a quote and a
 * link to an item with its price. Each function returns plain text and sends nothing. The two
 * messages with a price share their opening and the link where the customer accepts.
 */
import { accountPaths } from "../../../base/paths";
import { formatTaka, formatTakaRounded } from "../../../lib/money";
import { firstNameOf } from "../../../lib/names";
import { clipText } from "../../../lib/words";
import { MAIN_SITE_ORIGIN } from "../../../platform/settings";
import type { ProxyRequest } from "../../../proxy/request";
import { shortTitle } from "../../../proxy/shop-listing";

const QUOTES_LINK = `${MAIN_SITE_ORIGIN}${accountPaths.quotes}`;

const cutTitle = (title: string): string => clipText(title, 60);

/**
 * A blank name gives an empty first name, which `??` would let through as "Hi , "; hence `||`.
 */
const greeting = (buyerName: string): string => `Hi ${firstNameOf(buyerName) || "there"}, `;

/** The first message to a customer. */
export const proxyRequestGreeting = ({ buyerName, productTitle }: ProxyRequest): string =>
  `Hello ${firstNameOf(buyerName) || "there"}, this is Zemora about your request for "${cutTitle(productTitle)}".`;

/** The quote as a chat message. */
export function proxyQuoteText(request: ProxyRequest): string {
  const { buyerName, productTitle, quantity, quoteNote } = request;
  const { productCostBdt, feeBdt, shippingBdt, subtotalBdt } = request;
  // These parts explain the total but aren't added up here, as the total comes from `subtotalBdt`.
  // Delivery of 0 is left out, while the item and the fee are listed even at 0.
  const parts = [
    `item ${formatTaka(productCostBdt ?? 0)}`,
    `Zemora fee ${formatTaka(feeBdt ?? 0)}`,
    ...(shippingBdt ? [`delivery ${formatTaka(shippingBdt)}`] : []),
  ];
  // The note brings its own blank line, so a quote without one has no double gap.
  return [
    `${greeting(buyerName)}your Zem Proxy quote is ready ✅`,
    "",
    `• ${cutTitle(productTitle)} × ${quantity}`,
    `• Total ${formatTaka(subtotalBdt ?? 0)} (${parts.join(" + ")})`,
    ...(quoteNote ? ["", quoteNote] : []),
    "",
    "To order, accept it here:",
    QUOTES_LINK,
    "",
    "— Zemora",
  ].join("\n");
}

type Listed = { buyerName: string; title: string; priceBdt: number; url: string };

/** A message with the link to the item in the shop. */
export const shopLinkWhatsappText = ({ buyerName, title, priceBdt, url }: Listed): string =>
  [
    `${greeting(buyerName)}your Zem Proxy price is ready ✅`,
    "",
    `• ${shortTitle(title) || "Your item"} — ${formatTakaRounded(priceBdt)} all included`,
    url,
    "",
    "The price includes the item, delivery from Japan to your home in Bangladesh and the Zemora fee. To order, accept it here:",
    QUOTES_LINK,
  ].join("\n");
