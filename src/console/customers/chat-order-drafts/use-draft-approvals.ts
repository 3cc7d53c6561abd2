/*
 * Keeps the outcome of each approval, failed ones included, in component state, with at most one
 * entry per draft.
 */
import { useState } from "react";
import { type ApprovedDraft, approveChatOrderDraft } from "../../../chat/inbox/order-drafts";
import type { Result } from "../../../lib/result";
import type { ChatOrderDraft } from "../../../order/chat-order-draft";

/** Result of approving a draft. */
export type Approval = { draft: ChatOrderDraft; result: Result<ApprovedDraft> };

/** Approvals since the page was opened, latest last. */
export function useDraftApprovals() {
  const [approvals, setApprovals] = useState<Approval[]>([]);
  const without = (id: string) => (all: Approval[]) => all.filter(({ draft }) => draft.id !== id);
  return {
    approvals,
    // The entry is written once the answer is in. Approving a draft again replaces its old result
    // and moves it to the end.
    async approve(draft: ChatOrderDraft) {
      const result = await approveChatOrderDraft(draft);
      setApprovals((all) => [...without(draft.id)(all), { draft, result }]);
    },
    forget: (id: string) => setApprovals(without(id)),
  };
}
