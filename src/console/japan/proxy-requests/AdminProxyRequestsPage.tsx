/*
 * Puts together the desk where staff work through customers' requests. The filter and search come
 * from the queue view, the sort order from the address; the request desk turns these into rows and
 * counts. Those go into a shared queue page for the frame, tiles and tabs, and into the request
 * list for the rows themselves. Rights decide whether the buttons for many requests at once are
 * shown.
 */
import { useAddressChoice } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import {
  REQUEST_FILTERS,
  REQUEST_SORTS,
  type RequestCounts,
  type RequestFilter,
} from "../../../proxy/request-desk";
import { QueuePage } from "../../../staff/kit/QueuePage";
import { MarkAllSeen } from "../../../staff/kit/QueueRows";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useSectionAccess } from "../../../staff/section-access";
import { CloseOldButton } from "../../customers/quote-leads/CloseOldButton";
import { requestTabs } from "./request-tabs";
import { StaffRequestList } from "./StaffRequestList";
import { markRequestsSeen } from "./staff-actions";
import { useRequestDesk } from "./use-request-desk";

/**
 * `key` is the filter that a tile belongs to, and `count` names the number it shows. They differ
 * for accepted requests, where the tile counts only one week.
 */
const TILES: { key: RequestFilter; label: string; count: keyof RequestCounts; tone: string }[] = [
  { key: "new", label: "New (not opened)", count: "new", tone: "#1D4ED8" },
  { key: "pending_review", label: "Needs a quote", count: "pending_review", tone: "#92400E" },
  {
    key: "clarification_requested",
    label: "Customer asked",
    count: "clarification_requested",
    tone: "#9F1239",
  },
  { key: "late", label: "Late (12 h+)", count: "late", tone: "#B91C1C" },
  { key: "quoted", label: "Quote sent", count: "quoted", tone: "#3730A3" },
  { key: "accepted", label: "Accepted (7 days)", count: "acceptedWeek", tone: "#166534" },
];

/** Customers' requests to buy items in Japan. Staff set prices and place orders. */
export function AdminProxyRequestsPage() {
  const { canManage } = useSectionAccess("marketplace");
  const now = useNow();
  // Kept in the address, with the keys of REQUEST_SORTS as the possible values.
  const [sort, setSort] = useAddressChoice(
    "sort",
    REQUEST_SORTS.map(({ key }) => key),
  );
  // An address without a filter opens on what waits for staff.
  const view = useQueueView({ filters: REQUEST_FILTERS, first: "waiting" });
  const { filter, search } = view;
  // What isn't named here stays together in `list` and goes to the queue page whole.
  const { waiting, found, counts, onEnd, ...list } = useRequestDesk(view, sort);

  // In each tile, the name of a count is replaced by its number. `empty` is false as long as there
  // are rows. The list gets `hold` and `onEnd` from two different hooks.
  return (
    <QueuePage
      title="Proxy Requests"
      subtitle="Zem Proxy “buy this for me” requests. Quote, contact the customer, or create the order when they agree on WhatsApp / Messenger. Opening a request takes it off the menu badge."
      actions={
        canManage && (
          <>
            <MarkAllSeen count={counts.new} onClick={() => markRequestsSeen(waiting)} />
            <CloseOldButton kind="request" days={7} />
          </>
        )
      }
      list={list}
      view={view}
      tiles={TILES.map((tile) => ({ ...tile, count: counts[tile.count] }))}
      placeholder="Search name, phone, product, shop or request ID…"
      sort={sort}
      onSort={setSort}
      sorts={REQUEST_SORTS}
      tabs={requestTabs(counts)}
      failure="Could not load requests."
      empty={list.rows.length === 0 && emptyText(filter, search)}
      resetText="Show what waits for us"
    >
      <StaffRequestList
        view={filter}
        shown={list.rows}
        found={found}
        now={now}
        canManage={canManage}
        hold={view.hold}
        onEnd={onEnd}
      />
    </QueuePage>
  );
}

function emptyText(filter: RequestFilter, search: string): string {
  // Search comes first: with a search typed, an empty list says nothing about whether the work is
  // done.
  if (search.trim()) return "No request matches that search.";
  if (filter === "waiting") return "Every request is answered. 👍";
  // Only "waiting" and "new" are worth a cheer when empty; other filters get a neutral text.
  return filter === "new" ? "You’ve opened every new request. 👍" : "No requests here.";
}
