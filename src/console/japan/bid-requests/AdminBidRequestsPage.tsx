import {
  type Dispatch,
  memo,
  type SetStateAction,
  useCallback,
  useDeferredValue,
  useEffect,
  useMemo,
  useState,
} from "react";
import { useSearchParams } from "react-router";
import type { BidRequest } from "../../../bid/bid-request";
import { useAllBidRequests } from "../../../bid/live-bid-requests";
import { useNow } from "../../../lib/hooks";
import { SECOND_MS } from "../../../lib/time";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { QueueEmptyState } from "../../../staff/kit/QueueEmptyState";
import { QueueStatTile } from "../../../staff/kit/QueueStatTile";
import { QueueToolbar } from "../../../staff/kit/QueueToolbar";
import { useMarketplaceAccess } from "../../../staff/marketplace-access";
import { Skeleton } from "../../../widgets/ListStates";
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

type View = { filter: BidFilter; held: ReadonlySet<string> };

const viewOf = (filter: BidFilter): View => ({ filter, held: new Set() });

/** What customers want Zemora to bid for in Japan, and all that staff do about it. */
export function AdminBidRequestsPage() {
  const { canManage } = useMarketplaceAccess();
  const requests = useAllBidRequests();
  const { rows } = requests;
  const now = useNow(30 * SECOND_MS);
  const [order, setOrder] = useState<BidOrder>("ending");
  const [q, setQ] = useState("");
  const search = useDeferredValue(q);
  const [{ filter, held }, setView] = useState(() => viewOf("open"));
  const wantedId = useSearchParams()[0].get("id");
  const [focusId, setFocusId] = useState<string | null>(null);

  // Once for each address, as soon as its request has come.
  const isWantedHere = wantedId !== null && rows.some(({ id }) => id === wantedId);
  if (isWantedHere && focusId !== wantedId) {
    setFocusId(wantedId);
    setView(viewOf("all"));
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

  const choose = (next: BidFilter) => setView(viewOf(next));
  const isNarrowed = q.trim() !== "" || filter !== "open";

  return (
    <AdminFrame title="Auction bid requests">
      <AdminPageHeader
        title="Auction bid requests"
        subtitle="Yahoo! Auctions & Mercari. Customers set a max and pay a deposit; bid from Zemora’s Japanese account — never above the max — ideally in the last minutes, then record the result. “Won” creates the final order (deposit taken off)."
        actions={
          canManage &&
          counts.new > 0 && (
            <button type="button" onClick={() => markSeen(rows)} className={BUTTON_SECONDARY_CLASS}>
              Mark all {counts.new} seen
            </button>
          )
        }
      />
      <StaffLiveLotsPanel requests={rows} canManage={canManage} />
      <div className="grid grid-cols-2 gap-2 sm:grid-cols-4 lg:grid-cols-7">
        {TILES.map(({ filter: its, label, count, tone }) => (
          <QueueStatTile
            key={its}
            label={label}
            value={counts[count]}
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
        filter={filter}
        onFilter={choose}
      />
      <WhenLoaded of={requests} failure="Could not load requests." skeleton={<LoadingRequests />}>
        <BidList
          shown={shown}
          now={now}
          canManage={canManage}
          focusId={focusId}
          setView={setView}
        />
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
  setView: Dispatch<SetStateAction<View>>;
};

/** Stays as it is while somebody types into the search, until what is found has changed. */
const BidList = memo(({ shown, now, canManage, focusId, setView }: BidListProps) => {
  const [picked, setPicked] = useState<ReadonlySet<string>>(new Set());
  const pickedRows = picked.size > 0 ? shown.filter(({ id }) => picked.has(id)) : [];
  // What is out of sight can't be meant any more.
  if (pickedRows.length < picked.size) setPicked(new Set(pickedRows.map(({ id }) => id)));

  const use = useCallback(
    (request: BidRequest) => {
      setView((view) => ({ ...view, held: new Set(view.held).add(request.id) }));
      if (canManage) markSeen([request]);
    },
    [canManage, setView],
  );

  const pick = useCallback(
    (id: string, isPicked: boolean) =>
      setPicked((before) => {
        const after = new Set(before);
        if (isPicked) after.add(id);
        else after.delete(id);
        return after;
      }),
    [],
  );

  return (
    <>
      {canManage && <BidBulkBar shown={shown} picked={pickedRows} onPick={setPicked} />}
      {/* What gets the focus is never scrolled under the bar. */}
      <ul className="**:scroll-mt-36 grid grid-cols-1 gap-3 empty:hidden">
        {shown.map((request) => (
          <Card
            key={request.id}
            request={request}
            now={now}
            canManage={canManage}
            isFocused={request.id === focusId}
            isPicked={picked.has(request.id)}
            onPick={pick}
            onUse={use}
          />
        ))}
      </ul>
    </>
  );
});

const LoadingRequests = () => (
  <div className="grid gap-3">
    <Skeleton className="h-44" />
    <Skeleton className="h-44" />
    <Skeleton className="h-44" />
  </div>
);
