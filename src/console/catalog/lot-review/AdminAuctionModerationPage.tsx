/*
 * Shows the auction lots that wait for a staff decision, with views, search, sorting and bulk
 * actions. The live rows take two paths: `countLots` gives the numbers on tiles and tabs, and
 * `findLots` gives the lots to list. Picks and the cards build on the listed lots, while
 * `useDecisions` gets the ids of all rows and supplies the refusals. Without `canManage` the page
 * can only be read.
 */
import { useMemo, useState } from "react";
import type { AuctionListing } from "../../../auction/auction-listing";
import { approveAuctionListing, rejectAuctionListing } from "../../../auction/change-lot";
import { useAdminPendingAuctionListings } from "../../../auction/live-lots";
import { useAddressChoice } from "../../../base/address-choices";
import { LotThumb } from "../../../japan-bids/LotThumb";
import { formatTakaRounded } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { LateBadge } from "../../../staff/kit/LateBadge";
import { type BulkAction, QueueBulkBar } from "../../../staff/kit/QueueBulkBar";
import { QueuePage } from "../../../staff/kit/QueuePage";
import { MarkAllSeen, PickRow, QueueRows } from "../../../staff/kit/QueueRows";
import { useDecisions } from "../../../staff/kit/use-decisions";
import { useQueuePicks, useQueueView } from "../../../staff/kit/use-queue";
import { useSectionAccess } from "../../../staff/section-access";
import { AuctionCategoriesEditor } from "./AuctionCategoriesEditor";
import { LotReviewCard } from "./LotReviewCard";
import {
  countLots,
  findLots,
  flagsText,
  LOT_SORTS,
  LOT_VIEWS,
  scheduleText,
  waitingSince,
} from "./lot-list";
import { markLotsSeen } from "./mark-lots-seen";

/**
 * `run` handles a single lot by its id, and `done` words the result for a number of lots.
 */
const BULK_ACTIONS: BulkAction<AuctionListing>[] = [
  {
    label: "Go live",
    // Both actions suit every lot here, because the list holds only lots that still wait for a
    // decision.
    appliesTo: () => true,
    run: ({ id }) => approveAuctionListing(id),
    done: (count) => `${count} approved — bidding is open.`,
  },
  {
    label: "Back to sellers",
    appliesTo: () => true,
    run: ({ id }) => rejectAuctionListing(id),
    done: (count) => `${count} sent back to the sellers.`,
  },
];

/** Lots that the automatic check has passed on to staff. */
export function AdminAuctionModerationPage() {
  const { canManage } = useSectionAccess("marketplace");
  const lots = useAdminPendingAuctionListings();
  const { rows } = lots;
  // Fixed while the page is open, so that the order of the lots doesn't change.
  const [now] = useState(Date.now);
  // The choices come from `LOT_SORTS`, the same table that fills the sort menu, so a new sort has
  // to be added only there.
  const [sort, setSort] = useAddressChoice(
    "sort",
    LOT_SORTS.map(({ key }) => key),
  );
  // The view keys drive the filter, the tabs and the counts alike. "all" must remain one of them,
  // as it is the view shown first.
  const view = useQueueView({ filters: LOT_VIEWS.map(({ key }) => key), first: "all" });
  const { filter, search } = view;
  // Counts all waiting lots, not just `shown`, so the numbers on the tabs don't change while staff
  // search or switch views.
  const counts = useMemo(() => countLots(rows, now), [rows, now]);
  const shown = useMemo(
    () => findLots(rows, { view: filter, sort, search, now }),
    [rows, filter, sort, search, now],
  );
  // Built on `shown`, so picking relates to the lots of the current view and search, unlike the
  // decisions in the next line, which cover every waiting lot.
  const picks = useQueuePicks(shown);
  const { decide, refusalOf, missed, forgetMissed } = useDecisions(rows.map(({ id }) => id));

  // "Mark all seen" counts and marks all `rows`, including those that the current view hides.
  // Tiles come only from views that define one; `flatMap` drops the rest. `canManage` removes the
  // bulk bar, the checkboxes and that button, and is passed on so that the card and the category
  // editor can follow it.
  return (
    <QueuePage
      title="Auction lots review"
      subtitle="Lots are checked by the safety rules and the AI and go live by themselves in about a minute. Only lots they held come here: send it live, or ask the seller to fix it (the AI checks it again when they send it)."
      actions={canManage && <MarkAllSeen count={counts.new} onClick={() => markLotsSeen(rows)} />}
      list={lots}
      view={view}
      tiles={LOT_VIEWS.flatMap((its) =>
        "tile" in its ? [{ ...its.tile, key: its.key, count: counts[its.key] }] : [],
      )}
      placeholder="Search title, brand, category, seller ID, lot ID…"
      sort={sort}
      onSort={setSort}
      sorts={LOT_SORTS}
      tabs={LOT_VIEWS.map(({ key, label }) => ({ key, label, count: counts[key] }))}
      notice={
        <DeskNotice message={missed ? { ok: false, text: missed } : null} onClose={forgetMissed} />
      }
      failure="Could not load the lots that wait for review."
      empty={shown.length === 0 && emptyText(search, rows.length)}
      after={<AuctionCategoriesEditor canManage={canManage} />}
    >
      {canManage && (
        <QueueBulkBar
          picks={picks}
          onSeen={markLotsSeen}
          actions={BULK_ACTIONS}
          nameOf={({ title }) => title || "Untitled lot"}
        />
      )}
      <QueueRows>
        {shown.map((lot) => (
          <li key={lot.id}>
            <FoldedRow
              photo={
                <>
                  {canManage && (
                    <PickRow
                      name={lot.title || "lot"}
                      checked={picks.isPicked(lot)}
                      onChange={(isPicked) => picks.pick(lot.id, isPicked)}
                    />
                  )}
                  <LotThumb photo={lot.images[0] ?? ""} size={40} />
                </>
              }
              title={lot.title || "Untitled lot"}
              marks={<LateBadge since={waitingSince(lot)} nowMs={now} />}
              facts={[
                `sent ${timeAgo(waitingSince(lot), now)}`,
                lot.category,
                scheduleText(lot),
                flagsText(lot),
              ]}
              amount={formatTakaRounded(lot.startingBidBdt)}
              next="Review…"
            >
              <LotReviewCard
                lot={lot}
                now={now}
                canManage={canManage}
                isPicked={picks.isPicked(lot)}
                onPick={picks.pick}
                problem={refusalOf(lot.id)}
                onDecide={decide}
              />
            </FoldedRow>
          </li>
        ))}
      </QueueRows>
    </QueuePage>
  );
}

/**
 * Called only when no lot is shown. The search is tested first, so its text also appears if
 * nothing is waiting at all; after that, 3 waiting lots give "Nothing in this view." and 0 gives
 * the final message.
 */
function emptyText(search: string, waiting: number): string {
  // Spaces alone don't count as a search.
  if (search.trim()) return "No lot matches that search.";
  return waiting > 0 ? "Nothing in this view." : "Nothing waiting for review right now. 👍";
}
