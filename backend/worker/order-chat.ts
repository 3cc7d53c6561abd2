import { CUSTOMER_NAME } from "../../src/chat/support-chat";
import { digitsOf } from "../../src/lib/phone";
import { asRecord, asText } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import { PlatformError } from "../errors";
import type { Store, StoredRow } from "../store";
import { addChat, addCustomerMessage, openChat } from "./chat-store";
import type { Endpoint, WorkerContext } from "./endpoint";
import { readMessageText } from "./guest-chat";
import { createLimit } from "./limits";

/** Four digits are soon guessed, so wrong ones are counted for the order and for the caller. */
const wrongTries = createLimit(8, 15 * MINUTE_MS);

const mobileOf = ({ data }: StoredRow): string => digitsOf(asText(asRecord(data.customer).mobile));

/**
 * The order with this number whose mobile number ends in these digits; of several the newest. An
 * order that doesn't exist and digits that don't fit get the same answer.
 */
function provenOrder(
  input: Record<string, unknown>,
  { store, address, now }: Pick<WorkerContext, "store" | "address" | "now">,
): StoredRow {
  const orderNumber = asText(input.orderNumber).trim();
  const digits = digitsOf(asText(input.phone));
  const counted = [`order ${orderNumber}`, `caller ${address}`];
  if (counted.some((key) => wrongTries.isReached(key, now))) {
    const sentence = "Too many tries. Please wait 15 minutes and try again.";
    throw new PlatformError("resource-exhausted", sentence);
  }
  const order = store
    .find({
      collection: "orders",
      where: [{ field: "orderNumber", op: "==", value: orderNumber }],
      orderBy: [{ field: "createdAt", direction: "desc" }],
    })
    .find((row) => digits.length === 4 && mobileOf(row).endsWith(digits));
  if (order) return order;
  for (const key of counted) wrongTries.count(key, now);
  throw new PlatformError("not-found", "Order not found.");
}

const chatOf = (store: Store, { id }: StoredRow): string | null =>
  store.find({
    collection: "chats",
    where: [{ field: "orderId", op: "==", value: id }],
    orderBy: [{ field: "lastMessageAt", direction: "desc" }],
    limit: 1,
  })[0]?.id ?? null;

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
    const chatId = chatOf(store, provenOrder(input, context));
    const chat = chatId
      ? openChat(store, chatId, input.mark === "1")
      : { chatId, messages: [], unreadForCustomer: 0 };
    return { body: { success: true, ...chat } };
  },

  "POST /chat-order/send"(input, context) {
    const { store, address, now } = context;
    const order = provenOrder(input, context);
    const text = readMessageText(input.text, address, now);
    const chatId = chatOf(store, order) ?? startOrderChat(store, order, now);
    const name = asText(asRecord(order.data.customer).name) || CUSTOMER_NAME;
    const shouldNotifyAdmin = store.write((batch) =>
      addCustomerMessage(batch, chatId, name, text, now),
    );
    return { body: { success: true, chatId, shouldNotifyAdmin } };
  },
};
