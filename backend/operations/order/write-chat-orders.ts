/*
 * Turns items priced for a chat customer into stored orders, and writes the message that asks for
 * payment. Data flows one way: writeChatOrders makes the token and the ids, chatOrderDocuments
 * builds the documents from them without storing anything, and payLink uses what writeChatOrders
 * returns. Each item becomes a request and an order under the same id. One more document, found by
 * the token, lists the ids of all these orders.
 */
import { randomBytes } from "node:crypto";
import { sitePaths } from "../../../src/base/paths";
import { formatDayMonth } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded } from "../../../src/lib/money";
import { firstNameOf } from "../../../src/lib/names";
import { sumOf } from "../../../src/lib/numbers";
import { whatsappLink } from "../../../src/lib/phone";
import { type Bilingual, untranslated } from "../../../src/lib/sentence";
import { DAY_MS } from "../../../src/lib/time";
import { CHAT_BUYER_PREFIX } from "../../../src/order/buyer";
import type { OrderChannel } from "../../../src/order/channels";
import { newOrderFields } from "../../../src/order/new-order";
import { proxyOrderInput } from "../../../src/order/proxy-order";
import { type Plain, Time } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import { type Batch, newId } from "../../store";
import { languageOfName } from "../documents/reader-language";
import type { LineCosts } from "../proxy/line-costs";
import { countItems } from "./chat-items";
import { chatLinkPath } from "./chat-links";
import { newPurchaseIds } from "./purchase-ids";
import { orderPath } from "./stored-orders";

/**
 * Used for the stored due time and for the date in the message. The two agree only if payLink gets
 * the same time as writeChatOrders.
 */
const DAYS_TO_PAY = 3;

type OrderedItem = {
  title: string;
  url: string;
  imageUrl: string;
  marketplace: string;
  priceJpy: number;
  quantity: number;
  category: string;
  notes: string;
};

export type ChatOrders = {
  customer: { name: string; phone: string; address: string; email: string };
  channel: OrderChannel;
  /** Each item with the sums of its order. */
  items: readonly { item: OrderedItem; sum: LineCosts }[];
  /** Shown to the customer next to each price. */
  quoteNote?: Bilingual;
};

/**
 * One order per item, each with an accepted request that tells the buyers in Japan what to buy.
 */
export function chatOrderDocuments(
  { customer, channel, items, quoteNote = untranslated("") }: ChatOrders,
  {
    token,
    buyerId,
    orderIds,
    now,
  }: { token: string; buyerId: string; orderIds: readonly string[]; now: number },
): [path: string, data: Plain][] {
  const buyer = {
    buyerId,
    buyerName: customer.name,
    buyerPhone: customer.phone,
    buyerAddress: customer.address,
    buyerEmail: customer.email,
  };
  const time = new Time(now);
  const times = { createdAt: time, updatedAt: time };

  // The request comes first because the order's input is derived from it. Both get the same id, so
  // either one leads to the other.
  const documentsOf = ({ item, sum }: ChatOrders["items"][number], id: string) => {
    // The sums are spread before status, orderId and the times, so none of their fields can
    // replace these.
    const request: Plain = {
      id,
      ...buyer,
      productTitle: item.title,
      productUrl: item.url,
      imageUrl: item.imageUrl,
      marketplace: item.marketplace,
      jpyPrice: item.priceJpy,
      quantity: item.quantity,
      pricingCategory: item.category,
      notes: item.notes,
      ...sum,
      quoteNote: quoteNote.en,
      quoteNoteBn: quoteNote.bn,
      status: "accepted",
      orderId: id,
      ...times,
    };
    // Fields after the spread win over those taken from the request. Orders made on 1 January at
    // 06:00 UTC are due on 4 January at 06:00 UTC.
    const input = {
      ...proxyOrderInput(id, request),
      source: "chat",
      channel,
      paymentDueAt: new Time(now + DAYS_TO_PAY * DAY_MS),
    };
    // The times go last, so they replace any that newOrderFields sets and match those of the
    // request.
    const order = { ...newOrderFields(input, id, null, now), ...times };
    return [
      [`v4ProxyRequests/${id}`, request],
      [orderPath(id), order],
    ] as [string, Plain][];
  };

  // Ids belong to items by position, so there must be at least as many ids as items.
  return [
    ...items.flatMap((item, at) => documentsOf(item, orderIds[at] ?? "")),
    [chatLinkPath(token), { orderIds, name: customer.name, createdAt: time }],
  ];
}

type MadeOrders = { token: string; orderIds: string[]; totalBdt: number };

/**
 * Creates orders for a chat customer. They belong to no account until the customer opens the link
 * and claims them, because a phone number proves nothing.
 */
export function writeChatOrders(
  batch: Pick<Batch, "set">,
  orders: ChatOrders,
  now: number,
): MadeOrders {
  // 24 bytes give 32 base64url characters without padding, which fit into a path and a link
  // unchanged.
  const token = randomBytes(24).toString("base64url");
  // One buyer id covers all items of this call, and its prefix marks the buyer as one from a chat.
  const buyerId = `${CHAT_BUYER_PREFIX}${newId()}`;
  const { orderIds } = newPurchaseIds(orders.items.length);
  // Everything goes into the caller's batch, the link's document after the orders that it lists.
  for (const [path, data] of chatOrderDocuments(orders, { token, buyerId, orderIds, now })) {
    batch.set(path, data);
  }
  // Adds up the subtotals that the requests also store: 10,325 and 2,000 give 12,325 Taka.
  return { token, orderIds, totalBdt: sumOf(orders.items, ({ sum }) => sum.subtotalBdt) };
}

/** The message that tells a customer about orders and how to pay for them. */
export function payLink(
  { token, orderIds, totalBdt }: MadeOrders,
  customer: { name: string; phone: string },
  madeAt: number,
) {
  const url = `${siteOrigin()}${sitePaths.chatOrder(token)}`;
  const [name, total] = [firstNameOf(customer.name), formatTakaRounded(totalBdt)];
  const payBy = madeAt + DAYS_TO_PAY * DAY_MS;
  // The first name alone decides the language. The parts are joined with blank lines, so each one
  // is a paragraph in the chat.
  const message = (
    languageOfName(name) === "bn"
      ? [
          `হ্যালো ${name},`,
          `আপনার Zemora অর্ডার রেডি: জাপান থেকে ${orderIds.length}টি পণ্য, আপনার বাসায় ডেলিভারিসহ সর্বমোট ${total}।`,
          `এখানে দেখে পেমেন্ট করুন: ${url}`,
          `এই দামে কিনতে ${formatDayMonth(payBy, true)} তারিখের মধ্যে পেমেন্ট করুন।`,
        ]
      : [
          `Hello ${name},`,
          `Your Zemora order is ready: ${countItems(orderIds.length)} from Japan, ${total} delivered to your door in Bangladesh.`,
          `See it and pay here: ${url}`,
          `Please pay by ${formatDayMonth(payBy)}, so that we can buy at this price.`,
        ]
  ).join("\n\n");
  // Without a usable WhatsApp link, waUrl is empty, but the message and the URL can still be sent
  // by other means.
  return { url, message, waUrl: whatsappLink(customer.phone, message) ?? "" };
}
