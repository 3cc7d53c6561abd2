/*
 * Turns a basket that staff typed in a chat into orders and returns a payment link with a message
 * for the customer. createChatOrder reads the basket, then lets runOnce make the orders under a
 * request id. Within that batch the conversation is checked for a recent order, and the new one is
 * noted there for the next check.
 */
import { INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import { formatTakaRounded } from "../../../src/lib/money";
import { asRecord, asText } from "../../../src/lib/records";
import { DAY_MS } from "../../../src/lib/time";
import { timeAgo } from "../../../src/lib/time-text";
import type { CreatedChatOrder, OrderOperations } from "../../../src/order/operations";
import { reject } from "../../errors";
import type { Plain } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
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
  // The lines are costed together, because the discount depends on the whole basket.
  const sums = lineCosts(lines, summary.discount);
  return {
    customer,
    channel,
    items: sums.map((sum, at) => {
      // Relies on lineCosts keeping the order of the lines: sum 0 belongs to item 0.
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
  // A quote may leave a delivery open, but an order needs a fixed total, so this refuses before
  // anything is written.
  const unpriced = basket.items.find(({ line }) => line.deliveryBdt === null);
  if (unpriced) reject("invalid-argument", `Type the delivery of “${unpriced.item.title}”.`);
  countStaffWork(batch, caller.uid, "chat_order", now);
  const made = writeChatOrders(batch, toChatOrders(basket), now);
  const { orderIds, totalBdt } = made;
  return { orderIds, totalBdt, ...payLink(made, basket.customer, now) };
}

/** What a conversation remembers of its latest order, for colleagues who make one at the same time. */
export const noteChatOrder = (
  { totalBdt }: Pick<CreatedChatOrder, "totalBdt">,
  { caller, now }: Pick<OperationContext, "caller" | "now">,
) => ({ orderedLast: { by: staffNameOf(caller), at: now, totalBdt } });

/** Refuses a second order from a conversation within a day, unless staff want another one. */
function requireFirst(thread: Plain, now: number): void {
  const { by, at, totalBdt } = asRecord(thread.orderedLast);
  // Without an earlier order the time counts as 0, which is far more than a day ago, so the order
  // goes ahead.
  if (now - (Number(at) || 0) >= DAY_MS) return;
  reject(
    "already-exists",
    `${asText(by)} made an order from this chat ${timeAgo(Number(at), now)}: ${formatTakaRounded(Number(totalBdt))}.`,
  );
}

export function createChatOrder(
  { requestId, threadId, isAnother, ...wanted }: Parameters<OrderOperations["createChatOrder"]>[0],
  context: OperationContext,
): CreatedChatOrder {
  const { caller, store, now } = context;
  const basket = readChatBasket(wanted, context);
  // A missing or malformed id is replaced by a new one, so a repeat of such a request isn't
  // recognised.
  const id = isRequestId(asText(requestId)) ? requestId : newId();
  const attempt = { store, buyerId: caller.uid ?? "", now, wanted };
  const chat = threadId ? `${INBOX_THREADS}/${asText(threadId)}` : "";
  return runOnce(`chatOrderRequests/${id}`, attempt, (batch) => {
    // Read in the batch that also writes the orders and the note. An unknown conversation gives
    // null, and then both check and note are skipped.
    const thread = chat ? batch.get(chat) : null;
    if (thread && isAnother !== true) requireFirst(thread, now);
    const made = orderBasket(batch, basket, context);
    if (thread) batch.update(chat, noteChatOrder(made, context));
    return made;
  });
}
