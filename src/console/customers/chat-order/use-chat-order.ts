/*
 * Holds the state of the order form from opening to the created order. The draft starts from the
 * address and pricing, edits replace it, and create turns it into a request, sends it and then
 * informs the chat and the source draft.
 */
import { useState } from "react";
import { markChatOrderDraftDone, tellOrdered } from "../../../chat/inbox/order-drafts";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { useCloseWarning } from "../../../lib/use-close-warning";
import { createChatOrder } from "../../../order/chat-orders";
import type { CreatedChatOrder } from "../../../order/operations";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { type ChatOrderDraft, openChatOrder, toChatOrderRequest } from "./chat-order-draft";

/** An order in the hands of staff, until it is made. */
export function useChatOrder(search: string, pricing: MasterPricingConfig) {
  // Built once, on the first render; later changes to search or pricing do not reset what staff
  // typed.
  const [start] = useState(() => openChatOrder(search, pricing));
  const [draft, setDraft] = useState(start);
  // Stays the same for the life of the form, so a second try after a failure sends the same id.
  const [requestId] = useState(() => crypto.randomUUID());
  const [problem, setProblem] = useState<Sentence>("");
  const [made, setMade] = useState<CreatedChatOrder | null>(null);
  const { busy, run } = useBusy();
  // Compares objects, not contents: typing a value and then undoing it still counts as typed.
  const isTyped = draft !== start;
  useCloseWarning(isTyped && !made);

  async function create() {
    setProblem("");
    const request = toChatOrderRequest(draft);
    if (request.items.length === 0) return setProblem("Add at least one item.");
    const created = await createChatOrder(request, requestId);
    if (!created.ok) return setProblem(created.reason);
    const { orderIds } = created.data;
    setMade(created.data);
    // The order exists by now, so these follow-ups are started without waiting and each runs only
    // if its id is known.
    const { threadId, draftId } = draft;
    if (threadId) tellOrdered(threadId, request.customer.phone, orderIds);
    if (draftId) markChatOrderDraftDone(draftId, orderIds);
  }

  return {
    draft,
    isTyped,
    edit: setDraft,
    // Merges into the latest draft, so several changes in a row don't overwrite each other.
    change: (changes: Partial<ChatOrderDraft>) => setDraft((now) => ({ ...now, ...changes })),
    busy,
    create: () => run(create),
    problem,
    forgetProblem: () => setProblem(""),
    made,
  };
}

export type ChatOrder = ReturnType<typeof useChatOrder>;
