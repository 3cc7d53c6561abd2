import { randomBytes } from "node:crypto";
import { sitePaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { firstNameOf } from "../../../src/lib/names";
import { whatsappLink } from "../../../src/lib/phone";
import { DAY_MS } from "../../../src/lib/time";
import { newOrderFields } from "../../../src/order/new-order";
import type { ChatOrderRequest, CreatedChatOrder } from "../../../src/order/operations";
import { proxyOrderInput } from "../../../src/order/proxy-order";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import { newId } from "../../store";
import type { OperationContext } from "../handlers";
import { lineSums } from "../proxy/line-sums";
import { type ChatBasket, countItems, type PricedChatItem, readChatBasket } from "./chat-items";
import { CHAT_BUYER, chatLinkPath } from "./chat-links";
import { newPurchaseIds } from "./purchase-ids";
import { orderPath } from "./stored-orders";

const DAYS_TO_PAY = 3;

/** An order for each item, each with the accepted request that tells the buyers in Japan what to buy. */
export function chatOrderDocuments(
  basket: Pick<ChatBasket, "customer" | "channel" | "items" | "summary">,
  {
    token,
    buyerId,
    orderIds,
    now,
  }: { token: string; buyerId: string; orderIds: readonly string[]; now: number },
): [path: string, data: Plain][] {
  const { customer, channel, items } = basket;
  const buyer = {
    buyerId,
    buyerName: customer.name,
    buyerPhone: customer.phone,
    buyerAddress: customer.address,
    buyerEmail: customer.email,
  };
  const time = new Time(now);
  const times = { createdAt: time, updatedAt: time };
  const sums = lineSums(
    items.map(({ line }) => line),
    basket.summary.discount,
  );

  const documentsOf = ({ item, line }: PricedChatItem, id: string, at: number) => {
    const request: Plain = {
      id,
      ...buyer,
      productTitle: item.title,
      productUrl: item.url,
      imageUrl: item.imageUrl,
      marketplace: item.marketplace,
      jpyPrice: item.priceJpy,
      quantity: line.quantity,
      pricingCategory: item.category,
      notes: item.notes,
      ...sums[at],
      quoteNote: "",
      status: "accepted",
      orderId: id,
      ...times,
    };
    const input = {
      ...proxyOrderInput(id, request),
      source: "chat",
      channel,
      paymentDueAt: new Time(now + DAYS_TO_PAY * DAY_MS),
    };
    const order = { ...newOrderFields(input, id, null, now), ...times };
    return [
      [`v4ProxyRequests/${id}`, request],
      [orderPath(id), order],
    ] as [string, Plain][];
  };

  return [
    ...items.flatMap((item, at) => documentsOf(item, orderIds[at] ?? "", at)),
    [chatLinkPath(token), { orderIds, name: customer.name, createdAt: time }],
  ];
}

/**
 * Staff order for somebody they chat with. The orders are in nobody's account until the link in the
 * message is opened and claimed: a phone number proves nothing.
 */
export function createChatOrder(
  request: ChatOrderRequest,
  context: OperationContext,
): CreatedChatOrder {
  const { store, now } = context;
  const basket = readChatBasket(request, context);
  const { customer, items } = basket;
  const unpriced = items.find(({ line }) => line.deliveryBdt === null);
  if (unpriced) reject("invalid-argument", `Type the delivery of “${unpriced.item.title}”.`);

  const token = randomBytes(24).toString("base64url");
  const buyerId = `${CHAT_BUYER}${newId()}`;
  const { orderIds } = newPurchaseIds(items.length);
  const documents = chatOrderDocuments(basket, { token, buyerId, orderIds, now });
  store.write((batch) => {
    for (const [path, data] of documents) batch.set(path, data);
  });

  const { totalBdt } = basket.summary;
  const url = `${siteOrigin()}${sitePaths.chatOrder(token)}`;
  const message = [
    `Hello ${firstNameOf(customer.name)},`,
    `Your Zemora order is ready: ${countItems(items.length)} from Japan, ${formatTakaRounded(totalBdt)} delivered to your door in Bangladesh.`,
    `See it and pay here: ${url}`,
    `Please pay within ${DAYS_TO_PAY} days, so that we can buy at this price.`,
  ].join("\n\n");
  const waUrl = whatsappLink(customer.phone, message) ?? "";
  return { orderIds, totalBdt, url, waUrl, message };
}
