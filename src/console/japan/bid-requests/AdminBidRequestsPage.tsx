import { memo, useCallback, useDeferredValue, useEffect, useMemo, useState } from "react";
import { useSearchParams } from "react-router";
import type { BidRequest } from "../../../bid/bid-request";
import { useAllBidRequests } from "../../../bid/live-bid-requests";
import { useNow } from "../../../lib/hooks";
import { SECOND_MS } from "../../../lib/time";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { QueueEmptyState } from "../../../staff/kit/QueueEmptyState";
import { LoadingQueue, MarkAllSeen, QueueRows } from "../../../staff/kit/QueueRows";
import { QueueStatTile } from "../../../staff/kit/QueueStatTile";
import { QueueToolbar } from "../../../staff/kit/QueueToolbar";
import { useQueuePicks, useQueueView } from "../../../staff/kit/use-queue";
import { useMarketplaceAccess } from "../../../staff/marketplace-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { BidBulkBar } from "./BidBulkBar";
import { BidRequestCard, cardId } from "./BidRequestCard";
import {
  BID_ORDERS,
  type BidCounts,
  type BidFilter,
  type BidOrder,
  bidSearch,
  bidTabs,
  countBids,
  shownBids,
} from "./bid-list";
import { StaffLiveLotsPanel } from "./live-lots/StaffLiveLotsPanel";
import { markSeen } from "./mark-seen";

const TILES: { filter: BidFilter; label: string; count: keyof BidCounts; tone: string }[] = [
  { filter: "new", label: "New (not opened)", count: "new", tone: "#2563EB" },
  { filter: "tobid", label: "To bid", count: "tobid", tone: "#B91C1C" },
  { filter: "soon", label: "Ends within 1 h", count: "soon", tone: "#DC2626" },
  { filter: "outbid", label: "Outbid", count: "outbid", tone: "#B45309" },
  { filter: "deposit", label: "Waiting for deposit", count: "deposit", tone: "#92400E" },
  { filter: "refund", label: "Refunds due", count: "refund", tone: "#9D174D" },
  { filter: "won", label: "Won (7 days)", count: "wonLately", tone: "#047857" },
];

const FOCUS_DELAY_MS = 80;

/** In the middle of the view, or from its head where it is taller than that. */
function showCard(requestId: string): void {
  const card = document.getElementById(cardId(requestId));
  const block = card && card.offsetHeight > window.innerHeight ? "start" : "center";
  card?.scrollIntoView({ behavior: "smooth", block });
}

/** What customers want Zemora to bid for in Japan, and all that staff do about it. */
export function AdminBidRequestsPage() {
  const { canManage } = useMarketplaceAccess();
  const requests = useAllBidRequests();
  const { rows } = requests;
  const now = useNow(30 * SECOND_MS);
  const [order, setOrder] = useState<BidOrder>("ending");
  const [q, setQ] = useState("");
  const search = useDeferredValue(q);
  const { filter, held, choose, hold } = useQueueView<BidFilter>("open");
  const wantedId = useSearchParams()[0].get("id");
  const [focusId, setFocusId] = useState<string | null>(null);

  // Once for each address, as soon as its request has come.
  const isWantedHere = wantedId !== null && rows.some(({ id }) => id === wantedId);
  if (isWantedHere && focusId !== wantedId) {
    setFocusId(wantedId);
    choose("all");
    setQ("");
  }
  useEffect(() => {
    if (!focusId) return;
    const timer = setTimeout(() => showCard(focusId), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [focusId]);

  const counts = useMemo(() => countBids(rows, now), [rows, now]);
  const shown = useMemo(
    () => shownBids(rows, { filter, order, search, now, held, focusId }),
    [rows, filter, order, search, now, held, focusId],
  );
  useEffect(() => bidSearch.prepare(rows), [rows]);

  const isNarrowed = q.trim() !== "" || filter !== "open";

  return (
    <AdminFrame title="Auction bid requests">
      <AdminPageHeader
        title="Auction bid requests"
        subtitle="Yahoo! Auctions & Mercari. Customers set a max and pay a deposit; bid from Zemora’s Japanese account — never above the max — ideally in the last minutes, then record the result. “Won” creates the final order (deposit taken off)."
        actions={canManage && <MarkAllSeen count={counts.new} onClick={() => markSeen(rows)} />}
      />
      <StaffLiveLotsPanel requests={rows} canManage={canManage} />
      <div className="grid grid-cols-2 gap-2 sm:grid-cols-4 lg:grid-cols-7">
        {TILES.map(({ filter: its, label, count, tone }) => (
          <QueueStatTile
            key={its}
            label={label}
            value={requests.loading ? null : counts[count]}
            tone={tone}
            active={filter === its}
            onClick={() => choose(filter === its ? "open" : its)}
          />
        ))}
      </div>
      <QueueToolbar
        q={q}
        onQ={setQ}
        placeholder="Search lot, customer, phone, lot ID…"
        sort={order}
        onSort={setOrder}
        sorts={BID_ORDERS}
        tabs={bidTabs(counts)}
        loading={requests.loading}
        filter={filter}
        onFilter={choose}
      />
      <WhenLoaded of={requests} failure="Could not load requests." skeleton={<LoadingQueue />}>
        <BidList shown={shown} now={now} canManage={canManage} focusId={focusId} hold={hold} />
        {shown.length === 0 && (
          <QueueEmptyState
            text={
              search.trim()
                ? "No request matches that search."
                : filter === "new"
                  ? "You’ve opened every new request. 👍"
                  : "Nothing here right now."
            }
            onReset={
              isNarrowed &&
              (() => {
                setQ("");
                choose("open");
              })
            }
          />
        )}
      </WhenLoaded>
    </AdminFrame>
  );
}

const Card = memo(BidRequestCard);

type BidListProps = {
  shown: BidRequest[];
  now: number;
  canManage: boolean;
  focusId: string | null;
  /** Keeps a request in sight while somebody works on it. */
  hold: (request: BidRequest) => void;
};

/** Stays as it is while somebody types into the search, until what is found has changed. */
const BidList = memo(({ shown, now, canManage, focusId, hold }: BidListProps) => {
  const { picked, isPicked, pick, pickAll } = useQueuePicks(shown);
  const use = useCallback(
    (request: BidRequest) => {
      hold(request);
      if (canManage) markSeen([request]);
    },
    [canManage, hold],
  );
  return (
    <>
      {canManage && <BidBulkBar shown={shown} picked={picked} onPick={pickAll} />}
      <QueueRows>
        {shown.map((request) => (
          <Card
            key={request.id}
            request={request}
            now={now}
            canManage={canManage}
            isFocused={request.id === focusId}
            isPicked={isPicked(request)}
            onPick={pick}
            onUse={use}
          />
        ))}
      </QueueRows>
    </>
  );
});
