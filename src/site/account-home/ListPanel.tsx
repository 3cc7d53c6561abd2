/*
 * Builds the short panels for proxy requests and auction bids from one generic list. QuotesPanel
 * and BidsPanel each supply texts, paths and a rowOf function that turns an entry into a Row;
 * ListPanel does the rest and knows nothing about the entry type. WhenLoaded gets the list along
 * with the skeleton and the empty view, so the rows themselves are written without any state
 * checks.
 */
import { Gavel, type LucideIcon, PackageSearch } from "lucide-react";
import { Link } from "react-router";
import type { AuctionActivityRow, BidPosition } from "../../auction/bidder-activity";
import { useLang } from "../../base/lang";
import { accountPaths, auctionPaths, proxyPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import type { LiveList } from "../../platform/live";
import type { ProxyRequest, ProxyRequestStatus } from "../../proxy/request";
import { PROXY_REQUEST_STATUS_LABELS } from "../../proxy/request-status";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { EmptyPanel, OverviewPanel, PanelSkeleton } from "./OverviewPanel";
import { lotTitle } from "./overview";
import { type OverviewTone, PILL_COLORS, type PillColor } from "./overview-colors";

/**
 * The list is cut before rowOf runs, so at most three entries are converted. They are the first
 * three in the order of the read; nothing is sorted here.
 */
const SHOWN = 3;

/**
 * The path is also the React key, so two rows in the same panel must not share one. For bids this
 * means one row per listing.
 */
type Row = { to: string; title: string; meta: Sentence; pill: Sentence; color: PillColor };

type ListPanelProps<T> = {
  of: LiveList<T>;
  tone: OverviewTone;
  Icon: LucideIcon;
  title: Sentence;
  allPath: string;
  empty: { text: Sentence; to: string; link: Sentence };
  /**
   * Should be a pure function of the entry, since it runs again on each render.
   */
  rowOf: (entry: T) => Row;
};

/**
 * The rest object holds tone and Icon, which go straight to OverviewPanel. The panel's title is
 * renamed to name here, which keeps it apart from the title of each row further down.
 */
function ListPanel<T>({
  of: list,
  title: name,
  allPath,
  empty,
  rowOf,
  ...panel
}: ListPanelProps<T>) {
  const { t, say } = useLang();
  return (
    <OverviewPanel
      {...panel}
      title={say(name)}
      all={{ to: allPath, text: t("View all", "সব দেখুন") }}
    >
      <WhenLoaded
        of={list}
        skeleton={<PanelSkeleton />}
        empty={<EmptyPanel text={say(empty.text)} to={empty.to} link={say(empty.link)} />}
      >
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
                    <span className="block truncate text-muted tabular-nums">{say(meta)}</span>
                  </span>
                  <span
                    className="shrink-0 rounded-full px-2.5 py-0.5 font-semibold text-xs"
                    style={PILL_COLORS[color]}
                  >
                    {say(pill)}
                  </span>
                </Link>
              </li>
            ))}
        </ul>
      </WhenLoaded>
    </OverviewPanel>
  );
}

/**
 * The Record type makes the compiler ask for a color when a status is added. Declined and
 * unavailable share red, so only the label tells them apart.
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
 * The second line is the price once there is one and the marketplace before that. The test is for
 * null and not for a falsy value, so a subtotal of 0 is still shown as an amount.
 */
export const QuotesPanel = ({ requests }: { requests: LiveList<ProxyRequest> }) => (
  <ListPanel
    of={requests}
    tone="proxy"
    Icon={PackageSearch}
    title={{ en: "Proxy requests & quotes", bn: "রিকোয়েস্ট ও কোটেশন" }}
    allPath={accountPaths.quotes}
    empty={{
      text: { en: "No requests yet.", bn: "এখনো কোনো রিকোয়েস্ট নেই।" },
      to: proxyPaths.request,
      link: { en: "Paste a Japanese link", bn: "জাপানি লিংক দিন" },
    }}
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
 * Each entry is spread into a Row, so its keys must stay named pill and color. A lost auction is
 * worded neutrally as ended, and an unknown position says only that a bid was placed.
 */
const POSITION_PILLS: Record<BidPosition, { pill: Sentence; color: PillColor }> = {
  leading: { pill: { en: "Leading", bn: "এগিয়ে আছেন" }, color: "green" },
  outbid: { pill: { en: "Outbid", bn: "পিছিয়ে আছেন" }, color: "red" },
  won: { pill: { en: "Won", bn: "জিতেছেন" }, color: "amber" },
  lost: { pill: { en: "Ended", bn: "শেষ" }, color: "grey" },
  unknown: { pill: { en: "Bid placed", bn: "বিড করেছেন" }, color: "grey" },
};

/**
 * An outbid row with a bid of 1500 gets that amount as its second line and the red pill from
 * POSITION_PILLS. The amount is put into both languages, and say picks one when the row is drawn.
 */
export const BidsPanel = ({ bids }: { bids: LiveList<AuctionActivityRow> }) => (
  <ListPanel
    of={bids}
    tone="auction"
    Icon={Gavel}
    title={{ en: "Auction bids", bn: "নিলামের বিড" }}
    allPath={accountPaths.bids}
    empty={{
      text: { en: "No bids yet.", bn: "এখনো কোনো বিড নেই।" },
      to: auctionPaths.home,
      link: { en: "See live lots", bn: "চলতি লট দেখুন" },
    }}
    rowOf={(row) => ({
      to: auctionPaths.lot(row.listingId),
      title: lotTitle(row),
      meta: {
        en: `Your bid ${formatTaka(row.yourBidBdt)}`,
        bn: `আপনার বিড ${formatTaka(row.yourBidBdt)}`,
      },
      ...POSITION_PILLS[row.position],
    })}
  />
);
