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
import { useNow } from "../../../lib/hooks";
import { CloseOldButton } from "../../../proxy/cleanup/CloseOldButton";
import { useAdminV4ProxyRequests } from "../../../proxy/live-requests";
import type { ProxyRequest } from "../../../proxy/request";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { QueueEmptyState } from "../../../staff/kit/QueueEmptyState";
import { QueueStatTile } from "../../../staff/kit/QueueStatTile";
import { QueueToolbar } from "../../../staff/kit/QueueToolbar";
import { useMarketplaceAccess } from "../../../staff/marketplace-access";
import { Skeleton } from "../../../widgets/ListStates";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { ProxyRequestRow } from "./ProxyRequestRow";
import { RequestBulkBar } from "./RequestBulkBar";
import {
  countRequests,
  inOrder,
  REQUEST_ORDERS,
  type RequestCounts,
  type RequestOrder,
  type RequestTab,
  requestSearch,
  requestTabs,
  shownRequests,
} from "./request-list";
import { markSeen } from "./staff-actions";

const TILES: { tab: RequestTab; label: string; count: keyof RequestCounts; tone: string }[] = [
  { tab: "new", label: "New (not opened)", count: "new", tone: "#1D4ED8" },
  { tab: "pending_review", label: "Needs a quote", count: "pending_review", tone: "#92400E" },
  {
    tab: "clarification_requested",
    label: "Customer asked",
    count: "clarification_requested",
    tone: "#9F1239",
  },
  { tab: "late", label: "Late (12 h+)", count: "late", tone: "#B91C1C" },
  { tab: "quoted", label: "Quote sent", count: "quoted", tone: "#3730A3" },
  { tab: "accepted", label: "Accepted (7 days)", count: "acceptedWeek", tone: "#166534" },
];

const NOTHING_HELD: ReadonlySet<string> = new Set();

/** What customers want to have bought in Japan, for staff to price and to order. */
export function AdminProxyRequestsPage() {
  const { canManage } = useMarketplaceAccess();
  const requests = useAdminV4ProxyRequests();
  const { rows } = requests;
  const now = useNow();
  const [order, setOrder] = useState<RequestOrder>("newest");
  const [q, setQ] = useState("");
  const search = useDeferredValue(q);
  const [{ tab, held }, setView] = useState({ tab: "all" as RequestTab, held: NOTHING_HELD });
  const counts = useMemo(() => countRequests(rows, now), [rows, now]);
  const sorted = useMemo(() => inOrder(rows, order), [rows, order]);
  const shown = useMemo(
    () => shownRequests(sorted, { tab, search, now, held }),
    [sorted, tab, search, now, held],
  );

  useEffect(() => requestSearch.prepare(rows), [rows]);

  const choose = (next: RequestTab) => setView({ tab: next, held: NOTHING_HELD });
  const isNarrowed = q.trim() !== "" || tab !== "all";

  return (
    <AdminFrame title="Proxy Requests">
      <AdminPageHeader
        title="Proxy Requests"
        subtitle="Zem Proxy “buy this for me” requests. Quote, contact the customer, or create the order when they agree on WhatsApp / Messenger. Opening a request takes it off the menu badge."
        actions={
          canManage && (
            <>
              {counts.new > 0 && (
                <button
                  type="button"
                  onClick={() => markSeen(rows)}
                  className={BUTTON_SECONDARY_CLASS}
                >
                  Mark all {counts.new} seen
                </button>
              )}
              <CloseOldButton kind="request" days={7} />
            </>
          )
        }
      />
      <div className="grid grid-cols-2 gap-2 sm:grid-cols-3 lg:grid-cols-6">
        {TILES.map(({ tab: its, label, count, tone }) => (
          <QueueStatTile
            key={its}
            label={label}
            value={counts[count]}
            tone={tone}
            active={tab === its}
            onClick={() => choose(tab === its ? "all" : its)}
          />
        ))}
      </div>
      <QueueToolbar
        q={q}
        onQ={setQ}
        placeholder="Search name, phone, product, shop or request ID…"
        sort={order}
        onSort={setOrder}
        sorts={REQUEST_ORDERS}
        tabs={requestTabs(counts)}
        filter={tab}
        onFilter={choose}
      />
      <WhenLoaded of={requests} failure="Could not load requests." skeleton={<LoadingRequests />}>
        <RequestList shown={shown} now={now} canManage={canManage} setView={setView} />
        {shown.length === 0 && (
          <QueueEmptyState
            text={
              search.trim()
                ? "No request matches that search."
                : tab === "new"
                  ? "You’ve opened every new request. 👍"
                  : "No requests here."
            }
            onReset={
              isNarrowed &&
              (() => {
                setQ("");
                choose("all");
              })
            }
            resetText="Show all requests"
          />
        )}
      </WhenLoaded>
    </AdminFrame>
  );
}

const ROWS_AT_ONCE = 20;

const Row = memo(ProxyRequestRow);

type View = { tab: RequestTab; held: ReadonlySet<string> };

type RequestListProps = {
  shown: ProxyRequest[];
  now: number;
  canManage: boolean;
  setView: Dispatch<SetStateAction<View>>;
};

/** Stays as it is while somebody types into the search, until what is found has changed. */
const RequestList = memo(({ shown, now, canManage, setView }: RequestListProps) => {
  const [limit, setLimit] = useState(ROWS_AT_ONCE);
  const [picked, setPicked] = useState<ReadonlySet<string>>(new Set());
  const pickedRows = picked.size > 0 ? shown.filter(({ id }) => picked.has(id)) : [];
  // What is out of sight can't be meant any more.
  if (pickedRows.length < picked.size) setPicked(new Set(pickedRows.map(({ id }) => id)));

  const use = useCallback(
    (request: ProxyRequest) => {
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
      {canManage && <RequestBulkBar shown={shown} picked={pickedRows} onPick={setPicked} />}
      {/* What gets the focus is never scrolled under the bar. */}
      <ul className="**:scroll-mt-36 grid grid-cols-1 gap-3 empty:hidden">
        {shown.slice(0, limit).map((request) => (
          <Row
            key={request.id}
            request={request}
            now={now}
            canManage={canManage}
            isPicked={picked.has(request.id)}
            onPick={pick}
            onUse={use}
          />
        ))}
      </ul>
      {shown.length > limit && (
        <button
          type="button"
          onClick={() => setLimit(limit + ROWS_AT_ONCE)}
          className={`${BUTTON_SECONDARY_CLASS} justify-self-center`}
        >
          Show more ({shown.length - limit} left)
        </button>
      )}
    </>
  );
});

const LoadingRequests = () => (
  <div className="grid gap-3">
    <Skeleton className="h-36" />
    <Skeleton className="h-36" />
    <Skeleton className="h-36" />
  </div>
);
