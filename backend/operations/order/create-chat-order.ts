import { asText } from "../../../src/lib/records";
import type { CreatedChatOrder, OrderOperations } from "../../../src/order/operations";
import { reject } from "../../errors";
import { countStaffWork } from "../../staff-work";
import { type Batch, newId } from "../../store";
import type { OperationContext } from "../handlers";
import { lineCosts } from "../proxy/line-costs";
import { isRequestId, runOnce } from "../run-once";
import { type ChatBasket, readChatBasket } from "./chat-items";
import { type ChatOrders, payLink, writeChatOrders } from "./write-chat-orders";

/** The orders for a basket, with the discount for several items. */
export function toChatOrders({
  customer,
  channel,
  items,
  summary,
}: Omit<ChatBasket, "rate">): ChatOrders {
  const lines = items.map(({ line }) => line);
  const sums = lineCosts(lines, summary.discount);
  return {
    customer,
    channel,
    items: sums.map((sum, at) => {
      const { item, line } = items[at] as ChatBasket["items"][number];
      return { item: { ...item, quantity: line.quantity }, sum };
    }),
  };
}

/** Creates the orders of a basket; returns a message for their customer. */
export function orderBasket(
  batch: Batch,
  basket: ChatBasket,
  { caller, now }: Pick<OperationContext, "caller" | "now">,
): CreatedChatOrder {
  const unpriced = basket.items.find(({ line }) => line.deliveryBdt === null);
  if (unpriced) reject("invalid-argument", `Type the delivery of “${unpriced.item.title}”.`);
  countStaffWork(batch, caller.uid, "chat_order", now);
  const made = writeChatOrders(batch, toChatOrders(basket), now);
  const { orderIds, totalBdt } = made;
  return { orderIds, totalBdt, ...payLink(made, basket.customer, now) };
}

export function createChatOrder(
  { requestId, ...wanted }: Parameters<OrderOperations["createChatOrder"]>[0],
  context: OperationContext,
): CreatedChatOrder {
  const { caller, store, now } = context;
  const basket = readChatBasket(wanted, context);
  const id = isRequestId(asText(requestId)) ? requestId : newId();
  const attempt = { store, buyerId: caller.uid ?? "", now, wanted };
  return runOnce(`chatOrderRequests/${id}`, attempt, (batch) =>
    orderBasket(batch, basket, context),
  );
}
