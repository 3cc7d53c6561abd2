/*
 * Lists the signed-in customer's own bid requests below the form, each row linking to the page of
 * that request. The rows come from useMyBidRequests, and WhenLoaded chooses between the skeleton,
 * the empty text and the list. Before display the rows are narrowed to those that still matter to
 * the customer, if there are any.
 */
import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatYenRounded } from "../../lib/money";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { BidCountdown } from "../BidCountdown";
import { BidStatusChip } from "../BidStatusChip";
import type { BidRequest } from "../bid-request";
import { isOpenBid } from "../bid-steps";
import { LotThumb } from "../LotThumb";
import { useMyBidRequests } from "../live-bid-requests";

/**
 * Applies after the filter, so finished requests don't use up places while a current one exists.
 */
const MOST_SHOWN = 20;

/** The open requests, or all of them when none is open. */
function recentBids(rows: readonly BidRequest[]): BidRequest[] {
  // A won bid, or one with a refund due, counts as current even if isOpenBid says no, because
  // something is still to happen with it.
  const current = rows.filter((row) => isOpenBid(row) || row.status === "won" || row.refundDue);
  // The order of the rows is kept and the first ones win. Of 25 rows with 3 current ones, those 3
  // are returned; with no current one, the first 20 are. Empty input gives an empty list.
  return (current.length > 0 ? current : rows).slice(0, MOST_SHOWN);
}

export function MyBidRequests({ uid }: { uid: string }) {
  const { t } = useLang();
  // The page's check for an earlier bid on the same lot uses this hook too, with the same uid.
  const requests = useMyBidRequests(uid);
  return (
    <section aria-label={t("Your bids", "আপনার বিড")}>
      <h2 className="mb-3 text-lg">{t("Your Zem Bid requests", "আপনার Zem Bid রিকোয়েস্ট")}</h2>
      <WhenLoaded
        of={requests}
        skeleton={
          <div className="grid gap-3">
            <p role="status" className="sr-only">
              {t("Loading…", "লোড হচ্ছে…")}
            </p>
            <Skeleton className="h-20" />
            <Skeleton className="h-20" />
          </div>
        }
        empty={
          <p className="text-muted text-sm">
            {t(
              "No bid requests yet. Paste an auction link above to start.",
              "এখনো কোনো বিড রিকোয়েস্ট নেই। শুরু করতে উপরে নিলামের লিংক দিন।",
            )}
          </p>
        }
      >
        <ul className="divide-y divide-line rounded-card border border-line">
          {recentBids(requests.rows).map((request) => (
            <li key={request.id}>
              <RequestRow {...request} />
            </li>
          ))}
        </ul>
      </WhenLoaded>
    </section>
  );
}

/**
 * The remaining fields are gathered in `bid`, which must still hold what isOpenBid and the status
 * chip read. A field that they need can't be taken out by name here without passing it back. The
 * countdown is left out once the request isn't open.
 */
function RequestRow({ id, imageUrl, title, maxBidJpy, endsAtMs, ...bid }: BidRequest) {
  const { t } = useLang();
  return (
    <Link to={auctionPaths.japanBid(id)} className="flex items-center gap-3 p-3 hover:bg-alt">
      <LotThumb photo={imageUrl} size={56} />
      <span className="min-w-0 grow text-sm">
        <span lang="ja" className="block truncate font-semibold">
          {title}
        </span>
        <span className="flex flex-wrap items-center gap-x-3 gap-y-1 tabular-nums">
          <span>
            {t("Max", "ম্যাক্স")} {formatYenRounded(maxBidJpy)}
          </span>
          {isOpenBid(bid) && <BidCountdown endsAtMs={endsAtMs} />}
          <BidStatusChip bid={bid} />
        </span>
      </span>
      <ChevronRight size={18} aria-hidden="true" className="shrink-0 text-muted" />
    </Link>
  );
}
