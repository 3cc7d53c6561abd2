import { memo, useCallback, useDeferredValue, useEffect, useMemo, useState } from "react";
import { useNow } from "../../../lib/hooks";
import { CloseOldButton } from "../../../proxy/cleanup/CloseOldButton";
import { useAdminV4ProxyRequests } from "../../../proxy/live-requests";
import type { ProxyRequest } from "../../../proxy/request";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { QueueEmptyState } from "../../../staff/kit/QueueEmptyState";
import { LoadingQueue, MarkAllSeen, QueueRows } from "../../../staff/kit/QueueRows";
import { QueueStatTile } from "../../../staff/kit/QueueStatTile";
import { QueueToolbar } from "../../../staff/kit/QueueToolbar";
import { useQueuePicks, useQueueView } from "../../../staff/kit/use-queue";
import { useMarketplaceAccess } from "../../../staff/marketplace-access";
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

/** What customers want to have bought in Japan, for staff to price and to order. */
export function AdminProxyRequestsPage() {
  const { canManage } = useMarketplaceAccess();
  const requests = useAdminV4ProxyRequests();
  const { rows } = requests;
  const now = useNow();
  const [order, setOrder] = useState<RequestOrder>("newest");
  const [q, setQ] = useState("");
  const search = useDeferredValue(q);
  const { filter: tab, held, choose, hold } = useQueueView<RequestTab>("all");
  const counts = useMemo(() => countRequests(rows, now), [rows, now]);
  const sorted = useMemo(() => inOrder(rows, order), [rows, order]);
  const shown = useMemo(
    () => shownRequests(sorted, { tab, search, now, held }),
    [sorted, tab, search, now, held],
  );

  useEffect(() => requestSearch.prepare(rows), [rows]);

  const isNarrowed = q.trim() !== "" || tab !== "all";

  return (
    <AdminFrame title="Proxy Requests">
      <AdminPageHeader
        title="Proxy Requests"
        subtitle="Zem Proxy “buy this for me” requests. Quote, contact the customer, or create the order when they agree on WhatsApp / Messenger. Opening a request takes it off the menu badge."
        actions={
          canManage && (
            <>
              <MarkAllSeen count={counts.new} onClick={() => markSeen(rows)} />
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
            value={requests.loading ? null : counts[count]}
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
        loading={requests.loading}
        filter={tab}
        onFilter={choose}
      />
      <WhenLoaded of={requests} failure="Could not load requests." skeleton={<LoadingQueue />}>
        <RequestList shown={shown} now={now} canManage={canManage} hold={hold} />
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

type RequestListProps = {
  shown: ProxyRequest[];
  now: number;
  canManage: boolean;
  /** Keeps a request in sight while somebody works on it. */
  hold: (request: ProxyRequest) => void;
};

/** Stays as it is while somebody types into the search, until what is found has changed. */
const RequestList = memo(({ shown, now, canManage, hold }: RequestListProps) => {
  const [limit, setLimit] = useState(ROWS_AT_ONCE);
  const { picked, isPicked, pick, pickAll } = useQueuePicks(shown);
  const use = useCallback(
    (request: ProxyRequest) => {
      hold(request);
      if (canManage) markSeen([request]);
    },
    [canManage, hold],
  );
  return (
    <>
      {canManage && <RequestBulkBar shown={shown} picked={picked} onPick={pickAll} />}
      <QueueRows>
        {shown.slice(0, limit).map((request) => (
          <Row
            key={request.id}
            request={request}
            now={now}
            canManage={canManage}
            isPicked={isPicked(request)}
            onPick={pick}
            onUse={use}
          />
        ))}
      </QueueRows>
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
