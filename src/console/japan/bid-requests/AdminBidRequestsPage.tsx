/*
 * Shows the staff queue of bid requests, with counts, filter tabs and an overview panel above the
 * list. The filter and search held by the queue view go into useBidDesk together with the sort
 * key, and the rows, the counts and the live requests come back. The rows feed the list, while the
 * rivals, the lots panel and the button that marks everything as seen work from the live requests.
 */
import { useMemo } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import {
  BID_FILTERS,
  BID_SORTS,
  type BidCounts,
  type BidFilter,
  bidTabs,
  rivalsOf,
} from "../../../japan-bids/bid-desk";
import { useNow } from "../../../lib/hooks";
import { SECOND_MS } from "../../../lib/time";
import { QueuePage } from "../../../staff/kit/QueuePage";
import { MarkAllSeen } from "../../../staff/kit/QueueRows";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useWantedCard } from "../../../staff/kit/use-wanted-card";
import { useSectionAccess } from "../../../staff/section-access";
import { BidList } from "./BidList";
import { bidRequestCardId } from "./BidRequestCard";
import { StaffLiveLotsPanel } from "./live-lots/StaffLiveLotsPanel";
import { markBidsSeen } from "./mark-bids-seen";
import { useBidDesk } from "./use-bid-desk";

/**
 * Filter and count are named separately because they can differ: the "won" tile opens the "won"
 * filter but shows the wonLately count. The page swaps each count name for its number when it
 * renders.
 */
const TILES: { key: BidFilter; label: string; count: keyof BidCounts; tone: string }[] = [
  { key: "new", label: "New (not opened)", count: "new", tone: "#2563EB" },
  { key: "tobid", label: "To bid", count: "tobid", tone: "#B91C1C" },
  { key: "soon", label: "Ends within 1 h", count: "soon", tone: "#DC2626" },
  { key: "outbid", label: "Outbid", count: "outbid", tone: "#B45309" },
  { key: "deposit", label: "Waiting for deposit", count: "deposit", tone: "#92400E" },
  { key: "refund", label: "Refunds due", count: "refund", tone: "#9D174D" },
  { key: "won", label: "Won (7 days)", count: "wonLately", tone: "#047857" },
];

/** Customers' bids for lots in Japan, with all staff actions. */
export function AdminBidRequestsPage() {
  const { canManage } = useSectionAccess("marketplace");
  // One clock value, stepped every 30 seconds, goes to the whole list, so the cards agree on what
  // has ended.
  const now = useNow(30 * SECOND_MS);
  const [sort, setSort] = useAddressChoice(
    "sort",
    BID_SORTS.map(({ key }) => key),
  );
  const view = useQueueView({ filters: BID_FILTERS, first: "open", card: "id" });
  const { filter, search } = view;
  const { live, counts, ...list } = useBidDesk(view, sort);
  const focusId = useWantedCard({ view, list, elementIdOf: bidRequestCardId, all: "all" });
  // Memoized so that BidList gets the same map until the live requests change. A new map on each
  // render would defeat its memo.
  const rivals = useMemo(() => rivalsOf(live), [live]);

  return (
    <QueuePage
      title="Auction bid requests"
      subtitle="Yahoo! Auctions & Mercari. Customers set a max and pay a deposit; bid from Zemora’s Japanese account — never above the max — ideally in the last minutes, then record the result. “Won” creates the final order (deposit taken off)."
      actions={canManage && <MarkAllSeen count={counts.new} onClick={() => markBidsSeen(live)} />}
      summary={<StaffLiveLotsPanel requests={live} canManage={canManage} />}
      list={list}
      view={view}
      tiles={TILES.map((tile) => ({ ...tile, count: counts[tile.count] }))}
      placeholder="Search lot, customer, phone, lot ID…"
      sort={sort}
      onSort={setSort}
      sorts={BID_SORTS}
      tabs={bidTabs(counts)}
      failure="Could not load requests."
      empty={list.rows.length === 0 && emptyText(filter, search)}
    >
      <BidList
        view={filter}
        shown={list.rows}
        rivals={rivals}
        now={now}
        canManage={canManage}
        focusId={focusId}
        hold={view.hold}
      />
    </QueuePage>
  );
}

function emptyText(filter: BidFilter, search: string): string {
  // A search decides the text before the filter does: "abc" under "new" gives the search message.
  // Spaces alone count as no search.
  if (search.trim()) return "No request matches that search.";
  return filter === "new" ? "You’ve opened every new request. 👍" : "Nothing here right now.";
}
