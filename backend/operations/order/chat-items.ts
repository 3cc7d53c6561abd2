/*
 * Turns what staff typed for a customer into a checked and priced basket. `readChatBasket` checks
 * the caller's right and the customer first, then cleans the items with `readItem`, prices them
 * with `priceItem` and sums up the lines. Pricing and exchange rate are read once, so all items of
 * a basket use the same values. Nothing is stored here; the first bad input ends the call with a
 * message for staff.
 */
import { isOwnPath, safeHttpUrl } from "../../../src/lib/links";
import { roundHalfUp } from "../../../src/lib/money";
import { isPhoneQuery } from "../../../src/lib/phone";
import { asList, asNumber, asRecord, asText } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { normalizeOrderChannel, type OrderChannel } from "../../../src/order/channels";
import type { ChatOrderRequest } from "../../../src/order/operations";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { type BasketSummary, summarizeProxyBasket } from "../../../src/pricing/proxy-basket";
import { type PricedProxyLine, priceProxyLine } from "../../../src/pricing/proxy-pricing";
import { reject } from "../../errors";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";

const MAX_ITEMS = 20;

type ChatItem = ChatOrderRequest["items"][number];
export type PricedChatItem = { item: ChatItem; line: PricedProxyLine };

export type ChatBasket = {
  customer: { name: string; phone: string; address: string; email: string };
  channel: OrderChannel;
  items: PricedChatItem[];
  summary: BasketSummary;
  /** Taka per yen. */
  rate: number;
};

/**
 * Text is trimmed and cut to a length, and an empty title is rejected. In `deliveryBdt`, null
 * means that the price is calculated, while 0 is a typed price: 120.5 becomes 121, -50 becomes 0,
 * and the text "80" becomes null.
 */
function readItem(value: unknown): ChatItem {
  const item = asRecord(value);
  const read = (field: string, length = 500) => cutText(asText(item[field]).trim(), length);
  const title = read("title", 300) || reject("invalid-argument", "Type the name of each item.");
  return {
    title,
    url: safeHttpUrl(item.url) ?? "",
    imageUrl: isOwnPath(item.imageUrl) ? item.imageUrl : (safeHttpUrl(item.imageUrl) ?? ""),
    marketplace: read("marketplace", 100),
    priceJpy: roundHalfUp(asNumber(item.priceJpy)),
    quantity: asNumber(item.quantity),
    category: read("category", 60) || "default",
    deliveryBdt:
      typeof item.deliveryBdt === "number" ? Math.max(0, roundHalfUp(item.deliveryBdt)) : null,
    notes: read("notes", 1_000),
  };
}

function priceItem(pricing: MasterPricingConfig, item: ChatItem, rate: number): PricedChatItem {
  // The item's link is preferred as `source`, and the marketplace name stands in when there is no
  // usable link. If `priceProxyLine` gives no line, the message names the item, so that staff can
  // find it among several.
  const line =
    priceProxyLine(pricing, { ...item, source: item.url || item.marketplace }, rate) ??
    reject("invalid-argument", `Type the price in Yen of “${item.title}”.`);
  const { deliveryBdt } = item;
  if (deliveryBdt === null) return { item, line };
  // The typed delivery price replaces the calculated one in the total: item 3,000, fee 300 and
  // delivery 200 make 3,500.
  const totalBdt = line.itemBdt + line.feeBdt + deliveryBdt;
  // A typed delivery price was agreed with the customer, so there is no discount for several
  // items.
  const typed = { deliveryBdt, unitDeliveryBdt: null, deliveryMode: "contact" as const, totalBdt };
  return { item, line: { ...line, ...typed } };
}

/** Reads the items that staff typed for a customer, with today's prices. */
export function readChatBasket(
  request: ChatOrderRequest,
  { caller, store }: OperationContext,
): ChatBasket {
  requireManager(caller, "marketplace", "make orders and quotations");
  const typed = asRecord(request.customer);
  const read = (field: string, length: number) => cutText(asText(typed[field]).trim(), length);
  const name = read("name", 120) || reject("invalid-argument", "Type the customer's name.");
  const phone = read("phone", 30);
  if (!isPhoneQuery(phone)) reject("invalid-argument", "Type the customer's phone number.");
  const email = read("email", 200);
  if (email && !/^\S+@\S+\.\S+$/.test(email))
    reject("invalid-argument", "Check the customer's e-mail address.");
  const entries = asList(request.items);
  if (entries.length === 0) reject("invalid-argument", "Add at least one item.");
  // Counts the entries, not their quantities, and comes before any pricing.
  if (entries.length > MAX_ITEMS) reject("invalid-argument", `Add at most ${MAX_ITEMS} items.`);

  const pricing = storedPricing(store);
  const rate = storedFxRate(store).effectiveRate;
  // All items are cleaned before the first is priced, so a missing title in the last item is
  // reported ahead of a missing price in the first.
  const items = entries.map(readItem).map((item) => priceItem(pricing, item, rate));
  return {
    customer: { name, phone, address: read("address", 500), email },
    channel: normalizeOrderChannel(request.channel),
    items,
    summary: summarizeProxyBasket(
      pricing,
      items.map(({ line }) => line),
    ),
    rate,
  };
}

/** "1 item", "3 items" */
export const countItems = (count: number): string => `${count} ${count === 1 ? "item" : "items"}`;
