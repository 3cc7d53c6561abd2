/*
 * Shows the queue in which staff approve orders found in chats. The drafts go through `findDrafts`
 * with the chosen filter, sort and search to become cards. Approving one leaves an entry in
 * `approvals`, which appears in one of two places: on the card, if it failed and the draft is
 * still listed, or otherwise as a notice in the summary.
 */
import { useAddressChoice } from "../../../base/address-choices";
import { useChatOrderDrafts } from "../../../chat/inbox/order-drafts";
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { timeAgo } from "../../../lib/time-text";
import type { ChatOrderDraft } from "../../../order/chat-order-draft";
import { QueuePage } from "../../../staff/kit/QueuePage";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useSectionAccess } from "../../../staff/section-access";
import { ApprovalNotice } from "./ApprovalNotice";
import { DraftCard } from "./DraftCard";
import { DRAFT_FILTERS, DRAFT_SORTS, filterDrafts, findDrafts } from "./draft-list";
import { useDraftApprovals } from "./use-draft-approvals";

/**
 * The keys here and in `TABS` have to be among `DRAFT_FILTERS`, because `withCount` passes them to
 * `filterDrafts`.
 */
const TILES = [
  { key: "ready", label: "Ready — approve", tone: "#166534" },
  { key: "fix", label: "Needs fixing", tone: "#92400E" },
  { key: "all", label: "All waiting", tone: "#1F2937" },
] as const;

const TABS = [
  { key: "all", label: "All" },
  { key: "ready", label: "Ready" },
  { key: "fix", label: "Needs fixing" },
] as const;

/** Orders that the assistant has found in conversations. Staff approve them. */
export function AdminChatOrdersPage() {
  const { canManage } = useSectionAccess("marketplace");
  const drafts = useChatOrderDrafts();
  const now = useNow();
  const view = useQueueView({ filters: DRAFT_FILTERS, first: "all" });
  const [sort, setSort] = useAddressChoice(
    "sort",
    DRAFT_SORTS.map(({ key }) => key),
  );
  const { approvals, approve, forget } = useDraftApprovals();
  const { rows } = drafts;
  const shown = findDrafts(rows, { filter: view.filter, sort, search: view.search });
  // Counts from all `rows`, not from `shown`, so the numbers on tiles and tabs stay the same while
  // a search narrows the cards.
  const withCount = <Choice extends { key: (typeof DRAFT_FILTERS)[number] }>(choice: Choice) => ({
    ...choice,
    count: filterDrafts(rows, choice.key).length,
  });
  // Decides where a failure is shown. If the draft is still listed, its card gives the reason; if
  // it has gone, for instance because a colleague approved it, no card is left and the summary has
  // to tell. A success gets its notice either way.
  const isWaiting = (id: string) => rows.some((draft) => draft.id === id);
  /** Why approval failed, if the draft is still waiting. */
  const problemOf = ({ id }: ChatOrderDraft) => {
    // The result is undefined for a draft that nobody has tried to approve here. Comparing with
    // `false` keeps that apart from a failure, and both it and a success give an empty text.
    const result = approvals.find(({ draft }) => draft.id === id)?.result;
    return result?.ok === false ? result.reason : "";
  };

  return (
    <QueuePage
      title="Chat orders to approve"
      subtitle="Orders the AI found in Messenger, Instagram, WhatsApp and website chats, read from the Japanese shop and priced with today's rate. Approve to create the order and send its payment link in the same chat. Nothing is sent before you approve."
      summary={approvals
        .filter(({ draft, result }) => result.ok || !isWaiting(draft.id))
        .map((approval) => (
          <ApprovalNotice
            key={approval.draft.id}
            approval={approval}
            onRetry={() => approve(approval.draft)}
            onClose={() => forget(approval.draft.id)}
          />
        ))}
      list={drafts}
      isIdle={!drafts.loading && rows.length === 0}
      view={view}
      tiles={TILES.map(withCount)}
      placeholder="Customer, phone or item…"
      sort={sort}
      onSort={setSort}
      sorts={DRAFT_SORTS}
      tabs={TABS.map(withCount)}
      notice={<Worth drafts={rows} now={now} />}
      loadingText="Loading…"
      failure="Couldn't load chat orders."
      empty={
        shown.length === 0 &&
        (rows.length === 0
          ? "Nothing waiting. When a customer sends a product link with their name, phone and address and says they want it, the order appears here priced."
          : "Nothing matches.")
      }
    >
      <QueueRows>
        {shown.map((draft) => (
          <DraftCard
            key={draft.id}
            draft={draft}
            now={now}
            canManage={canManage}
            problem={problemOf(draft)}
            onApprove={() => approve(draft)}
          />
        ))}
      </QueueRows>
    </QueuePage>
  );
}

function Worth({ drafts, now }: { drafts: readonly ChatOrderDraft[]; now: number }) {
  // Without this, an empty queue would make `Math.min()` return Infinity as the oldest time.
  if (drafts.length === 0) return null;
  // Only ready drafts count towards the worth, and one without a total adds 0: totals of 6,000 and
  // null make 6,000. The oldest time below is taken from all drafts, including those that need
  // fixing.
  const ready = filterDrafts(drafts, "ready");
  const oldest = Math.min(...drafts.map(({ createdAt }) => createdAt));
  return (
    <p className="text-console-muted tabular-nums">
      {ready.length > 0 &&
        `Ready orders worth ${formatTakaRounded(sumOf(ready, ({ totalBdt }) => totalBdt ?? 0))} · `}
      oldest waiting {timeAgo(oldest, now)}
    </p>
  );
}
