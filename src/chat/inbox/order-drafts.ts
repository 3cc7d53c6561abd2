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
import { type LiveList, recordAt, useLiveDocument, useLiveQuery } from "../../platform/live";
import { callOperation } from "../../platform/operations";
import { callInboxAgent } from "./call-inbox-agent";

/** The orders that were found in conversations and wait for somebody, newest first. */
export const useChatOrderDrafts = (): LiveList<ChatOrderDraft> =>
  useLiveQuery(
    query(collection(db, CHAT_ORDER_DRAFTS), where("status", "==", "waiting")),
    toChatOrderDraft,
    { tag: "[chat orders] useChatOrderDrafts failed:", sort: newestFirst },
  );

/** Whether somebody has ordered or removed a draft meanwhile; false for none. */
export const useIsDraftDecided = (draftId: string): boolean => {
  const { value } = useLiveDocument(recordAt(CHAT_ORDER_DRAFTS, draftId), toChatOrderDraft, {
    tag: "[chat orders] useIsDraftDecided failed:",
  });
  return value !== null && value.status !== "waiting";
};

/** Tells a customer of new orders; however often it is tried, the message is said once. */
export const sendPayLink = (threadId: string, [orderId]: readonly string[], text: string) =>
  callInboxAgent("send", { threadId, text, messageId: `pay-link-${orderId}` });

/** The conversation has led to these orders. */
export const tellOrdered = (threadId: string, phone: string, orderIds: string[]) =>
  callInboxAgent("thread", { threadId, phone, orderDraft: "done", orderIds });

/** Its orders are made, whether or not the customer has heard of them. */
export type ApprovedDraft = {
  orderIds: string[];
  /** At the prices of the day; 0 where the back end doesn't tell. */
  totalBdt: number;
  message: string;
  /** Where the customer pays; may be empty. */
  url: string;
  /** Why the message hasn't reached the conversation; empty when it has. */
  sendError: string;
};

/** Orders what a customer wants, and sends the payment link into the conversation. */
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
  if (threadId) await tellOrdered(threadId, phone, orderIds);
  const sendError = sent.ok ? "" : inEnglish(sent.reason) || "chat not reachable";
  return { ok: true, data: { orderIds, totalBdt, message, url, sendError } };
}

export const dismissChatOrderDraft = (draftId: string) =>
  callOperation(
    "chatOrderDraftAction",
    { draftId, action: "dismiss" },
    { fallback: "Could not dismiss it.", isRepeatable: true },
  );

/** Staff have made the order by hand. */
export const markChatOrderDraftDone = (draftId: string, orderIds: string[]) =>
  callOperation("chatOrderDraftAction", { draftId, action: "done", orderIds }, { fallback: "" });
