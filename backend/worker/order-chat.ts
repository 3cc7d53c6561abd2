/*
 * Lets a caller read and continue the support chat of an order after proving that they know the
 * order. Both endpoints start with requireOwnOrder and then look for the chat by the order's
 * record id. Reading never starts a chat; the first message does, with the customer's details
 * taken from the order.
 */
import { CUSTOMER_NAME } from "../../src/chat/support/support-chat";
import { asRecord, asText } from "../../src/lib/records";
import { reject } from "../errors";
import type { Store, StoredRow } from "../store";
import { addChat, addCustomerMessage, openChat } from "./chat-store";
import type { Endpoint, WorkerContext } from "./endpoint";
import { findGuestOrder } from "./find-guest-order";
import { readMessageText } from "./guest-chat";

/** The order that the caller has proved to know. If several have its number, the newest. */
export function requireOwnOrder(input: Record<string, unknown>, context: WorkerContext): StoredRow {
  // The trimmed number serves both the search and the check of the caller, so pasted spaces don't
  // matter.
  const orderNumber = asText(input.orderNumber).trim();
  const orders = context.store.find({
    collection: "orders",
    where: [{ field: "orderNumber", op: "==", value: orderNumber }],
    orderBy: [{ field: "createdAt", direction: "desc" }],
  });
  const mobileOf = ({ data }: StoredRow) => asText(asRecord(data.customer).mobile);
  return (
    findGuestOrder(orders, mobileOf, { orderNumber, phone: input.phone }, context) ??
    reject("not-found", { en: "Order not found.", bn: "অর্ডারটি পাওয়া যায়নি।" })
  );
}

/**
 * Searches by record id, because several orders can share a number. If an order has several chats,
 * the one with the latest message wins; null means that there is none yet.
 */
const chatOf = (store: Store, { id }: StoredRow): string | null =>
  store.find({
    collection: "chats",
    where: [{ field: "orderId", op: "==", value: id }],
    orderBy: [{ field: "lastMessageAt", direction: "desc" }],
    limit: 1,
  })[0]?.id ?? null;

/**
 * The customer comes from the stored order and not from the request, so a sender can't give the
 * chat another name or address. An order without an account leaves uid out entirely.
 */
function startOrderChat(store: Store, { id, data }: StoredRow, now: number): string {
  const { name, mobile, email } = asRecord(data.customer);
  const subject = { type: "order", orderId: id, orderNumber: asText(data.orderNumber) } as const;
  const uid = asText(data.userId);
  const customer = {
    name: asText(name),
    phone: asText(mobile),
    email: asText(email),
    ...(uid && { uid }),
  };
  return store.write((batch) => addChat(batch, subject, customer, now));
}

export const orderChatEndpoints: Record<string, Endpoint> = {
  "GET /chat-order"(input, context) {
    const { store } = context;
    const chatId = chatOf(store, requireOwnOrder(input, context));
    // Query values are text, so only exactly "1" counts as a mark. Without a chat the page gets an
    // empty one with a null id, and nothing is written.
    const chat = chatId
      ? openChat(store, chatId, input.mark === "1")
      : { chatId, messages: [], unreadForCustomer: 0 };
    return { body: { success: true, ...chat } };
  },

  "POST /chat-order/send"(input, context) {
    const { store, address, now } = context;
    const order = requireOwnOrder(input, context);
    // Both the order and the text are checked before a chat is started, so a refused message
    // leaves no empty chat behind.
    const text = readMessageText(input.text, address, now);
    const chatId = chatOf(store, order) ?? startOrderChat(store, order, now);
    // An empty name has to fall back as well, which ?? would not do.
    const senderName = asText(asRecord(order.data.customer).name) || CUSTOMER_NAME;
    const shouldNotifyAdmin = store.write((batch) =>
      addCustomerMessage(batch, chatId, { senderName, text }, input.messageId, now),
    );
    return { body: { success: true, chatId, shouldNotifyAdmin } };
  },
};
