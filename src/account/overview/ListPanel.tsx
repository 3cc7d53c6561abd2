/*
 * Renders two dashboard panels, one for proxy requests and one for auction bids, each listing the
 * first few entries of a live list as links. Both exports pass their list to the generic panel
 * along with a function that turns an entry into a plain row of link, title, detail and coloured
 * pill. The generic panel leaves the choice between skeleton, empty text and rows to WhenLoaded,
 * so the mapping functions deal only with entries that exist.
 */
import { Gavel, type LucideIcon, PackageSearch } from "lucide-react";
import { Link } from "react-router";
import type { AuctionActivityRow, BidPosition } from "../../auction/bidder-activity";
import { accountPaths, auctionPaths, proxyPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { LiveList } from "../../platform/live";
import type { ProxyRequest, ProxyRequestStatus } from "../../proxy/request";
import { PROXY_REQUEST_STATUS_LABELS } from "../../proxy/request-status";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { lotTitle } from "./overview";
import { type OverviewTone, PILL_COLORS, type PillColor } from "./overview-colors";
import { EmptyPanel, Panel, PanelSkeleton } from "./Panel";

/**
 * Rows are cut from the front without sorting, so the order of the incoming list decides which
 * entries appear.
 */
const SHOWN = 3;

/**
 * The link target doubles as the React key, so two rows shown together must not lead to the same
 * path.
 */
type Row = { to: string; title: string; meta: string; pill: string; color: PillColor };

type ListPanelProps<T> = {
  of: LiveList<T>;
  tone: OverviewTone;
  Icon: LucideIcon;
  title: string;
  allPath: string;
  empty: { text: string; to: string; link: string };
  /**
   * Passed straight to map, which also hands over an index and the array, so an optional second
   * parameter here would receive the index.
   */
  rowOf: (entry: T) => Row;
};

/**
 * What is left after destructuring (tone, Icon and title) goes to Panel unchanged.
 */
function ListPanel<T>({ of: list, allPath, empty, rowOf, ...panel }: ListPanelProps<T>) {
  return (
    <Panel {...panel} all={{ to: allPath, text: "View all" }}>
      <WhenLoaded of={list} skeleton={<PanelSkeleton />} empty={<EmptyPanel {...empty} />}>
        <ul className="divide-y divide-line">
          {list.rows
            .slice(0, SHOWN)
            .map(rowOf)
            .map(({ to, title, meta, pill, color }) => (
              <li key={to}>
                <Link
                  to={to}
                  className="-outline-offset-2 flex items-center gap-3 px-4 py-3 hover:bg-alt"
                >
                  <span className="min-w-0 flex-1 text-sm">
                    <b className="block truncate font-semibold">{title}</b>
                    <span className="block truncate text-muted tabular-nums">{meta}</span>
                  </span>
                  <span
                    className="shrink-0 rounded-full px-2.5 py-0.5 font-semibold text-xs"
                    style={PILL_COLORS[color]}
                  >
                    {pill}
                  </span>
                </Link>
              </li>
            ))}
        </ul>
      </WhenLoaded>
    </Panel>
  );
}

/**
 * Typed over the whole status union, so a new status fails to compile until it gets a colour.
 */
const REQUEST_COLORS: Record<ProxyRequestStatus, PillColor> = {
  pending_review: "grey",
  quoted: "green",
  clarification_requested: "amber",
  accepted: "blue",
  declined: "red",
  unavailable: "red",
};

/**
 * A request without a subtotal shows its marketplace instead of a price. The test is for null, so
 * a subtotal of 0 still appears as an amount.
 */
export const QuotesPanel = ({ requests }: { requests: LiveList<ProxyRequest> }) => (
  <ListPanel
    of={requests}
    tone="proxy"
    Icon={PackageSearch}
    title="Proxy requests & quotes"
    allPath={accountPaths.quotes}
    empty={{ text: "No requests yet.", to: proxyPaths.request, link: "Paste a Japanese link" }}
    rowOf={({ id, productTitle, subtotalBdt, marketplace, status }) => ({
      to: accountPaths.quote(id),
      title: productTitle,
      meta: subtotalBdt === null ? marketplace : formatTaka(subtotalBdt),
      pill: PROXY_REQUEST_STATUS_LABELS[status],
      color: REQUEST_COLORS[status],
    })}
  />
);

/**
 * Each entry is spread into a Row, so its field names must stay the same as those of Row.
 */
const POSITION_PILLS: Record<BidPosition, { pill: string; color: PillColor }> = {
  leading: { pill: "Leading", color: "green" },
  outbid: { pill: "Outbid", color: "red" },
  won: { pill: "Won", color: "amber" },
  lost: { pill: "Ended", color: "grey" },
  unknown: { pill: "Bid placed", color: "grey" },
};

/**
 * Rows are keyed by the lot's path, which relies on the list holding one row per listing.
 */
export const BidsPanel = ({ bids }: { bids: LiveList<AuctionActivityRow> }) => (
  <ListPanel
    of={bids}
    tone="auction"
    Icon={Gavel}
    title="Auction bids"
    allPath={accountPaths.bids}
    empty={{ text: "No bids yet.", to: auctionPaths.home, link: "See live lots" }}
    rowOf={(row) => ({
      to: auctionPaths.lot(row.listingId),
      title: lotTitle(row),
      meta: `Your bid ${formatTaka(row.yourBidBdt)}`,
      ...POSITION_PILLS[row.position],
    })}
  />
);
