/*
 * Settles a draft order found in a conversation: staff approve it, dismiss it or mark it as done
 * by hand. The check of the draft, the new orders, the stored decision and the update of the
 * conversation share one `store.write` batch. Approving turns the draft into a chat-order request,
 * has `readChatBasket` check and price it, and passes the basket to `orderBasket`. The decision is
 * stored with its answer, from which a repeated request is served.
 */
import { INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import { localDigits } from "../../../src/lib/phone";
import { asRecord, asText, asTexts } from "../../../src/lib/records";
import { normalizeOrderChannel } from "../../../src/order/channels";
import {
  CHAT_ORDER_DRAFTS,
  type ChatOrderDraft,
  toChatOrderDraft,
} from "../../../src/order/chat-order-draft";
import type {
  ApprovedChatDraft,
  ChatDraftDecision,
  ChatOrderRequest,
} from "../../../src/order/operations";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import type { Batch } from "../../store";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";
import { readChatBasket } from "./chat-items";
import { noteChatOrder, orderBasket } from "./create-chat-order";

/**
 * Fills in what the order needs beyond the draft: quantity 1, no notes, and a null `deliveryBdt`,
 * which leaves the delivery price to the calculation in `readChatBasket`. A missing price becomes
 * 0.
 */
const toRequest = ({ customer, channel, items }: ChatOrderDraft): ChatOrderRequest => ({
  customer: {
    name: customer.name,
    phone: localDigits(customer.phoneKey),
    address: customer.address,
  },
  channel: normalizeOrderChannel(channel),
  items: items.map((item) => ({
    ...item,
    priceJpy: item.priceJpy ?? 0,
    quantity: 1,
    deliveryBdt: null,
    notes: "",
  })),
});

function approve(
  batch: Batch,
  draft: ChatOrderDraft,
  context: OperationContext,
): Required<ApprovedChatDraft> {
  if (draft.problems.length > 0) {
    reject("failed-precondition", "Fix this order in the order form first.");
  }
  const request = toRequest(draft);
  const made = orderBasket(batch, readChatBasket(request, context), context);
  const { orderIds, totalBdt, message, url } = made;
  return { orderIds, totalBdt, message, url, phone: request.customer.phone };
}

/**
 * Serves twice: the keys are the accepted actions, and the values complete the sentence that a
 * colleague reads when the draft is already settled.
 */
const DECIDED: Record<string, string> = {
  approve: "has approved this order already.",
  dismiss: "has removed this order already.",
  done: "has made this order already.",
};

/** Updates the conversation when its draft was ordered or dismissed. */
export const withoutDraft = (thread: Plain, orderIds: readonly string[] = []): Plain => ({
  orderDraft: null,
  orderDraftPrepared: null,
  // Keeps the name that the customer gave for the order.
  name: asText(thread.name) || asText(asRecord(thread.orderDraft).name),
  orderIds: [...new Set([...orderIds, ...asTexts(thread.orderIds)])],
});

/** Removes the waiting draft from its conversation. */
function tellConversation(
  batch: Batch,
  { id, threadId }: ChatOrderDraft,
  { orderIds = [], totalBdt = 0 }: ApprovedChatDraft,
  context: OperationContext,
): void {
  const path = `${INBOX_THREADS}/${threadId}`;
  const thread = threadId ? batch.get(path) : null;
  if (!thread) return;
  // The conversation may have another draft by now; its fields are cleared only if the id matches.
  // New order ids go first and duplicates drop out: "b" added to "a", "b" gives "b", "a".
  if (asRecord(thread.orderDraftPrepared).id === id) {
    batch.update(path, withoutDraft(thread, orderIds));
  }
  // The answers for "dismiss" and "done" carry no total, so it defaults to 0 and no order is noted
  // for them.
  if (totalBdt > 0) batch.update(path, noteChatOrder({ totalBdt }, context));
}

/**
 * Staff order a draft found in a conversation, dismiss it, or mark it as ordered by hand. The
 * same request after a lost answer gets the same answer.
 */
export function decideChatDraft(
  decision: ChatDraftDecision,
  context: OperationContext,
): ApprovedChatDraft {
  const { caller, store, now } = context;
  requireManager(caller, "marketplace", "approve orders from chats");
  const { action } = decision;
  if (!Object.hasOwn(DECIDED, action)) reject("invalid-argument", "Choose what becomes of it.");
  const path = `${CHAT_ORDER_DRAFTS}/${asText(decision.draftId)}`;
  return store.write((batch) => {
    const stored: Plain =
      batch.get(path) ?? reject("not-found", "This order isn’t there any more.");
    const draft = toChatOrderDraft({ id: asText(decision.draftId), data: () => stored });
    const decided = asRecord(stored.decision);
    // Has to come before the status check: after the first request the draft no longer waits, and
    // the repeat would be rejected instead of answered.
    if (decided.action === action && decided.by === caller.uid) {
      return asRecord(decided.answer) as ApprovedChatDraft;
    }
    // "done" is always accepted: an order made by hand exists, whatever a colleague decided
    // meanwhile.
    if (draft.status !== "waiting" && action !== "done") {
      const deed = DECIDED[asText(decided.action)];
      const sentence = deed
        ? `${decided.byName || "A colleague"} ${deed}`
        : "This order doesn’t wait any more.";
      reject("failed-precondition", sentence);
    }
    const answer =
      action === "approve"
        ? approve(batch, draft, context)
        : { orderIds: action === "done" ? asTexts(decision.orderIds) : [] };
    // The whole answer is stored with the decision, because a repeat returns it from there without
    // making the orders again.
    batch.update(path, {
      status: action === "dismiss" ? "dismissed" : "done",
      orderIds: answer.orderIds,
      decision: { action, by: caller.uid, byName: staffNameOf(caller), at: new Time(now), answer },
    });
    tellConversation(batch, draft, answer, context);
    return answer;
  });
}
