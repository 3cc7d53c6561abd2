/*
 * Builds all inbox documents on load: it expands the conversations, prices the complete order
 * drafts among them, and adds the day figures, assistant records and tickets.
 */
import { INBOX_THREADS, toInboxThread } from "../../../src/chat/inbox/inbox-thread";
import { CHAT_ORDER_DRAFTS } from "../../../src/order/chat-order-draft";
import { DEFAULT_FX_RATE } from "../../../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS } from "../../../src/pricing/master-pricing";
import { chatDraftDocuments } from "../../operations/order/price-chat-draft";
import type { Plain } from "../../platform/values";
import { assistantDocuments } from "./assistant";
import { conversationDocuments } from "./conversation";
import { CONVERSATIONS } from "./conversations";
import { dayFigureDocuments } from "./day-figures";
import { PAST_CONVERSATIONS } from "./past-conversations";
import { ticketDocuments } from "./tickets";

const conversations = [...CONVERSATIONS, ...PAST_CONVERSATIONS];

/**
 * A map by path, so that the loop below can read a thread back and replace it.
 */
const documents = new Map(conversations.flatMap(conversationDocuments));

const PRICES = { pricing: MASTER_PRICING_DEFAULTS, rate: DEFAULT_FX_RATE.effectiveRate };

/** Complete order drafts appear among the chat orders, with the prices of their day. */
for (const { id } of CONVERSATIONS) {
  const path = `${INBOX_THREADS}/${id}`;
  const stored = documents.get(path) ?? {};
  // The stored data is wrapped in an object with an id and a data function, the form toInboxThread
  // reads.
  const { orderDraft, ...thread } = toInboxThread({ id, data: () => stored });
  if (!orderDraft?.ready) continue;
  const draftId = `${id}-draft`;
  // The draft's own time serves as now, so that its prices don't depend on the moment of loading.
  const prices = { ...PRICES, now: orderDraft.updatedAt };
  const { draft, prepared } = chatDraftDocuments(draftId, { ...thread, orderDraft }, prices);
  documents.set(`${CHAT_ORDER_DRAFTS}/${draftId}`, draft);
  // Writes back the stored fields, not the parsed thread, and adds only the prepared order.
  documents.set(path, { ...stored, orderDraftPrepared: prepared });
}

/** Conversations on other channels than the website, and the assistant's records. */
export const inboxDocuments: Record<string, Plain> = Object.fromEntries([
  ...documents,
  ...dayFigureDocuments(conversations),
  ...assistantDocuments,
  ...ticketDocuments,
]);
