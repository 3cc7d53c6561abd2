import type { ChatOrderRequest, CreatedChatOrder } from "../../../src/order/operations";
import { reject } from "../../errors";
import { countWork } from "../../staff-work";
import type { OperationContext } from "../handlers";
import { lineSums } from "../proxy/line-sums";
import { type ChatBasket, readChatBasket } from "./chat-items";
import { type ChatOrders, payLink, writeChatOrders } from "./write-chat-orders";

/** What is ordered of a basket, the saving on several items taken off. */
export function toChatOrders({
  customer,
  channel,
  items,
  summary,
}: Omit<ChatBasket, "rate">): ChatOrders {
  const lines = items.map(({ line }) => line);
  const sums = lineSums(lines, summary.discount);
  return {
    customer,
    channel,
    items: sums.map((sum, at) => {
      const { item, line } = items[at] as ChatBasket["items"][number];
      return { item: { ...item, quantity: line.quantity }, sum };
    }),
  };
}

/** Staff order for somebody they chat with. */
export function createChatOrder(
  request: ChatOrderRequest,
  context: OperationContext,
): CreatedChatOrder {
  const { caller, store, now } = context;
  const basket = readChatBasket(request, context);
  const unpriced = basket.items.find(({ line }) => line.deliveryBdt === null);
  if (unpriced) reject("invalid-argument", `Type the delivery of “${unpriced.item.title}”.`);
  const made = store.write((batch) => {
    countWork(batch, caller.uid, "chat_order", now);
    return writeChatOrders(batch, toChatOrders(basket), now);
  });
  const { orderIds, totalBdt } = made;
  return { orderIds, totalBdt, ...payLink(made, basket.customer, now) };
}
