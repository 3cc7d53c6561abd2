/*
 * Shows a signed-in member the auction lots they have bid on. The frame chooses between its
 * loading, signed-out and signed-in content, and only the last receives a uid, which it hands on
 * to the list. The list joins two sources by lot: the bidding activity, which decides which rows
 * exist, and the member's orders, which only add to those rows. Lots that must be paid now are
 * sorted with the order's help before each row is drawn.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { auctionPaths } from "../../base/paths";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { firstThose } from "../../lib/sort";
import { useMyV4Orders } from "../../order/live-orders";
import { mustBePaidNow } from "../../order/payable-orders";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { type AuctionActivityRow, FOLLOWED_LOTS, useMyAuctionActivity } from "../bidder-activity";
import { BidActivityRow } from "./BidActivityRow";

/**
 * The page title uses this English text as it is, while the heading and breadcrumb pass it through
 * t for the chosen language.
 */
const NAME = "Auction Bids & Wins";
const DESCRIPTION = "Your real Zem Auction bids and wins.";

/** All lots that a member has bid on, and the next steps for won ones. */
export function AuctionBidsPage() {
  const { t } = useLang();
  const name = t(NAME, "বিড ও জেতা নিলাম");
  return (
    <MemberFrame
      active="auction"
      current={name}
      loading={
        <LoadingAccount
          title="Loading Auction Activity — Zemora"
          description="Loading your Zem Auction activity."
          heading={name}
          status="Loading your auction activity…"
        >
          <ListSkeleton />
        </LoadingAccount>
      }
      signedOut={
        <SignInRequired
          description="Sign in is required to view your Zem Auction activity."
          text={t("Sign in to view your Zem Auction activity.", "আপনার বিড দেখতে সাইন ইন করুন।")}
        />
      }
    >
      {({ uid }) => (
        <>
          <PrivateHead title={`${NAME} — Zemora`} description={DESCRIPTION} />
          <h1 className="text-xl">{name}</h1>
          <p className="mb-4 text-muted text-sm">
            {t(DESCRIPTION, "Zem Auction-এ আপনার সব বিড ও জেতা লট।")}
          </p>
          <MyBids uid={uid} />
        </>
      )}
    </MemberFrame>
  );
}

/**
 * A component of its own because its hooks need a uid, which exists only inside the frame's
 * signed-in function.
 */
function MyBids({ uid }: { uid: string }) {
  const { t } = useLang();
  const activity = useMyAuctionActivity(uid);
  // WhenLoaded below watches the activity alone, so a row can be drawn before its order is there.
  // Until then orderOf gives undefined and the lot counts as not unpaid. The lookup takes the last
  // match, so it relies on these rows running from oldest to newest.
  const orders = useMyV4Orders(uid, "auction");
  // A member's latest order for the lot counts.
  const orderOf = (row: AuctionActivityRow) =>
    orders.rows.findLast(({ itemId }) => itemId === row.listingId);
  const isUnpaid = (row: AuctionActivityRow) => {
    const order = orderOf(row);
    return order !== undefined && mustBePaidNow(order);
  };
  // The copy keeps sort from reordering the hook's own array. Sorting is stable, so lots that
  // compare as equal stay in the order the hook gave them.
  const rows = [...activity.rows].sort(firstThose(isUnpaid));
  return (
    <WhenLoaded
      of={activity}
      skeleton={<ListSkeleton />}
      empty={
        <div className="rounded-card border border-line">
          <EmptyState
            title={t(
              "You haven't bid on any Zem Auction lots yet.",
              "Zem Auction-এ এখনো কোনো বিড করেননি।",
            )}
          >
            <Link to={auctionPaths.home} className={buttonClass("auction")}>
              {t("Browse Auctions", "নিলাম দেখুন")}
            </Link>
          </EmptyState>
        </div>
      }
    >
      <ul className="grid grid-cols-1 gap-4">
        {rows.map((row) => (
          <BidActivityRow key={row.listingId} row={row} order={orderOf(row)} />
        ))}
      </ul>
      {rows.length === FOLLOWED_LOTS && (
        <p className="mt-4 text-center text-muted text-sm">
          {t(
            `These are the ${FOLLOWED_LOTS} lots you bid on last.`,
            `সবশেষে যে ${FOLLOWED_LOTS}টি লটে বিড করেছেন, সেগুলো দেখানো হচ্ছে।`,
          )}
        </p>
      )}
    </WhenLoaded>
  );
}

/**
 * Stands in both for the account and for the bids, so the placeholder looks the same through the
 * two waits.
 */
const ListSkeleton = () => (
  <div className="grid gap-4">
    <Skeleton className="h-40" />
    <Skeleton className="h-40" />
    <Skeleton className="h-40" />
  </div>
);
