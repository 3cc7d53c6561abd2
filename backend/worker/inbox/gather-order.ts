/*
 * Passes each message to the draft reader and saves a changed draft on the thread. A draft that is
 * both ready and wanted is also priced and stored as a chat order, whose details the thread keeps
 * in `orderDraftPrepared` so that later messages find it.
 */
import { CHAT_ORDER_DRAFTS } from "../../../src/order/chat-order-draft";
import { chatDraftDocuments } from "../../operations/order/price-chat-draft";
import { newId } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { readOrderDraft } from "./read-order-draft";
import type { ReceivedMessage } from "./received-message";
import { threadPath } from "./thread-store";

/**
 * Collects the details of an order from a conversation. Once they are complete, the draft appears
 * among the chat orders at today's prices. Later messages update it there.
 */
export function gatherOrder({ store, batch, thread, message, now }: ReceivedMessage): void {
  const { id, channel, orderDraft: before, orderDraftPrepared } = thread;
  const said = {
    text: message.text,
    at: message.at,
    by: message.dir === "in" ? "customer" : "team",
  };
  const orderDraft = readOrderDraft(before, said as Parameters<typeof readOrderDraft>[1], thread);
  // Compared by identity: if the reader returns the same object, nothing is written or priced.
  if (!orderDraft || orderDraft === before) return;
  batch.update(threadPath(id), { orderDraft });
  if (!orderDraft.ready || !orderDraft.wants) return;
  const known = `${CHAT_ORDER_DRAFTS}/${orderDraftPrepared?.id}`;
  // Only a document that is still waiting is overwritten. With any other status, the next change
  // gets a new id and the old document stays as it is.
  const isWaiting = batch.get(known)?.status === "waiting";
  const draftId = isWaiting && orderDraftPrepared ? orderDraftPrepared.id : newId();
  const prices = { pricing: storedPricing(store), rate: storedFxRate(store).effectiveRate, now };
  const { draft, prepared } = chatDraftDocuments(draftId, { id, channel, orderDraft }, prices);
  batch.set(`${CHAT_ORDER_DRAFTS}/${draftId}`, draft);
  batch.update(threadPath(id), { orderDraftPrepared: prepared });
}
