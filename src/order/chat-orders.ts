import { callOperation } from "../platform/operations";
import type { ChatOrderRequest } from "./operations";

/** Gets the orders behind a chat-order link; the link alone gives access. */
export const getChatOrderLink = (token: string) =>
  callOperation(
    "getChatOrderLink",
    { token },
    {
      fallback: {
        en: "Could not open this order. Check your connection and try again.",
        bn: "অর্ডারটি খোলা যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
      },
      tag: "[v4 orders] getChatOrderLink failed:",
      isRead: true,
    },
  );

/** Adds the orders of a chat-order link to the signed-in account. */
export const claimChatOrders = (token: string) =>
  callOperation(
    "claimChatOrders",
    { token },
    {
      fallback: {
        en: "Could not add these orders to your account. Try again.",
        bn: "অর্ডারগুলো আপনার অ্যাকাউন্টে রাখা যায়নি। আবার চেষ্টা করুন।",
      },
      tag: "[v4 orders] claimChatOrders failed:",
      isRepeatable: true,
    },
  );

/** Sending the same `requestId` again, after a lost answer, doesn't order twice. */
export const createChatOrder = (
  request: ChatOrderRequest,
  attempt: { requestId: string; threadId: string; isAnother?: boolean },
) =>
  callOperation(
    "createChatOrder",
    { ...request, ...attempt },
    {
      fallback: "Could not create the order. Check your connection and try again.",
      tag: "[v4 orders] createChatOrder failed:",
      isRepeatable: true,
    },
  );

export const createStaffQuote = (request: ChatOrderRequest) =>
  callOperation("createStaffQuote", request, {
    fallback: "Could not make the quotation. Check your connection and try again.",
    tag: "[v4 orders] createStaffQuote failed:",
  });
