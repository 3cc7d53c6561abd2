import { collection, query, where } from "firebase/firestore";
import { type Result, refuse } from "../../lib/result";
import { inEnglish } from "../../lib/sentence";
import { newestFirst } from "../../lib/time";
import {
  CHAT_ORDER_DRAFTS,
  type ChatOrderDraft,
  toChatOrderDraft,
} from "../../order/chat-order-draft";
import { db } from "../../platform/handles";
import {
  documentRefOrNull,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../../platform/live";
import { callOperation } from "../../platform/operations";
import { callInboxAgent } from "./call-inbox-agent";

/** Draft orders from conversations that wait for the team, newest first. */
export const useChatOrderDrafts = (): LiveList<ChatOrderDraft> =>
  useLiveQuery(
    query(collection(db, CHAT_ORDER_DRAFTS), where("status", "==", "waiting")),
    toChatOrderDraft,
    { tag: "[chat orders] useChatOrderDrafts failed:", sort: newestFirst },
  );

/** True when somebody has already ordered or removed the draft; false without a draft. */
export const useIsDraftDecided = (draftId: string): boolean => {
  const { value } = useLiveDocument(
    documentRefOrNull(CHAT_ORDER_DRAFTS, draftId),
    toChatOrderDraft,
    {
      tag: "[chat orders] useIsDraftDecided failed:",
    },
  );
  return value !== null && value.status !== "waiting";
};

/** Sends the payment link of new orders to a customer. Retries don't send it twice. */
export const sendPayLink = (threadId: string, [orderId]: readonly string[], text: string) =>
  callInboxAgent("send", { threadId, text, messageId: `pay-link-${orderId}` });

/** Connects new orders with the conversation that they came from. */
export const linkOrdersToThread = (threadId: string, phone: string, orderIds: string[]) =>
  callInboxAgent("thread", { threadId, phone, orderDraft: "done", orderIds });

/** The result of an approval. The orders exist, even if the message to the customer failed. */
export type ApprovedDraft = {
  orderIds: string[];
  /** The total at today's prices; 0 when the back end doesn't return one. */
  totalBdt: number;
  message: string;
  /** The payment page; may be empty. */
  url: string;
  /** The reason why the message could not be sent; empty when it was. */
  sendError: string;
};

/** Creates the orders of a draft and sends the payment link to the conversation. */
export async function approveChatOrderDraft({
  id,
  threadId,
}: ChatOrderDraft): Promise<Result<ApprovedDraft>> {
  const approved = await callOperation(
    "chatOrderDraftAction",
    { draftId: id, action: "approve" },
    { fallback: "Could not create the order. Try again.", isRepeatable: true },
  );
  if (!approved.ok) return approved;
  const { message = "", url = "", phone = "", orderIds = [], totalBdt = 0 } = approved.data;
  const sent =
    threadId && message ? await sendPayLink(threadId, orderIds, message) : refuse("No chat");
  if (threadId) await linkOrdersToThread(threadId, phone, orderIds);
  const sendError = sent.ok ? "" : inEnglish(sent.reason) || "chat not reachable";
  return { ok: true, data: { orderIds, totalBdt, message, url, sendError } };
}

export const dismissChatOrderDraft = (draftId: string) =>
  callOperation(
    "chatOrderDraftAction",
    { draftId, action: "dismiss" },
    { fallback: "Could not dismiss it.", isRepeatable: true },
  );

/** Closes a draft whose order staff have created by hand. */
export const markChatOrderDraftDone = (draftId: string, orderIds: string[]) =>
  callOperation("chatOrderDraftAction", { draftId, action: "done", orderIds }, { fallback: "" });
