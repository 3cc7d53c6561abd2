/*
 * Holds a staff member's typed order for one chat customer and turns it into a created order. The
 * draft and its requestId live in a stored draft keyed by the search text, so both come back
 * together. Edits go through edit or change; create checks the items, asks before making a second
 * order, then drops the draft and fills made.
 */
import { useState } from "react";
import { useDraftState } from "../../../base/use-draft-state";
import { linkOrdersToThread, markChatOrderDraftDone } from "../../../chat/inbox/order-drafts";
import { useBusy } from "../../../lib/hooks";
import { asRecord, asText } from "../../../lib/records";
import type { Sentence } from "../../../lib/sentence";
import { createChatOrder } from "../../../order/chat-orders";
import type { CreatedChatOrder } from "../../../order/operations";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import {
  restoreChatOrder,
  startChatOrder,
  type TypedChatOrder,
  toChatOrderRequest,
} from "./typed-chat-order";

/** State of the order form until the order is placed. */
export function useChatOrder(search: string, pricing: MasterPricingConfig) {
  const { value, set, forget, discard, isRestored } = useDraftState(
    `chat order ${search}`,
    (stored) => {
      const { draft, requestId } = asRecord(stored);
      // A stored draft counts as typed and keeps its old requestId. Without one, a draft is
      // started from the search text with a new id, and isTyped stays false until the first edit.
      return stored
        ? { draft: restoreChatOrder(draft), requestId: asText(requestId), isTyped: true }
        : {
            draft: startChatOrder(search, pricing),
            requestId: crypto.randomUUID(),
            isTyped: false,
          };
    },
  );
  const { draft, requestId, isTyped } = value;
  // Builds on the value that set passes in, not on this render's draft, so two edits in a row do
  // not overwrite each other.
  const edit = (change: (now: TypedChatOrder) => TypedChatOrder) =>
    set((now) => ({ ...now, draft: change(now.draft), isTyped: true }));
  const [problem, setProblem] = useState<Sentence>("");
  const [made, setMade] = useState<CreatedChatOrder | null>(null);
  const { busy, run } = useBusy();

  async function create() {
    setProblem("");
    const request = toChatOrderRequest(draft);
    if (request.items.length === 0) return setProblem("Add at least one item.");
    const { threadId, draftId } = draft;
    let created = await createChatOrder(request, { requestId, threadId });
    if (!created.ok && created.code === "already-exists") {
      if (!confirm(`${created.reason}\n\nMake another order for this customer?`)) return;
      // The second call repeats the same request and requestId; only isAnother tells it that staff
      // agreed to a further order. Cancelling the question leaves the draft as it was.
      created = await createChatOrder(request, { requestId, threadId, isAnother: true });
    }
    if (!created.ok) return setProblem(created.reason);
    const { orderIds } = created.data;
    forget();
    setMade(created.data);
    // Neither this call nor the next is awaited, so made is set and the form finishes without
    // their result.
    if (threadId) linkOrdersToThread(threadId, request.customer.phone, orderIds);
    if (draftId) markChatOrderDraftDone(draftId, orderIds);
  }

  return {
    draft,
    discard,
    isRestored,
    isTyped,
    edit,
    change: (changes: Partial<TypedChatOrder>) => edit((now) => ({ ...now, ...changes })),
    busy,
    create: () => run(create),
    problem,
    forgetProblem: () => setProblem(""),
    made,
  };
}

export type ChatOrder = ReturnType<typeof useChatOrder>;
