/*
 * Frames the seller's own listings with the states around them: account loading, signed out, lots
 * loading, and loaded. MemberFrame picks among the first ones and hands a uid to its child
 * function, MyListings uses that uid to read the lots, and SellerListings shows the rows.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useSellerAuctionListings } from "../live-lots";
import { SellerListings } from "./SellerListings";

/**
 * The document title uses this English text in either language; the visible loading heading pairs
 * it with Bangla.
 */
const HEADING = "Your Auction Listings";

/** A member's own auctions. */
export function SellerListingsPage() {
  const { t } = useLang();
  return (
    <MemberFrame
      active="selling"
      current={t("Auction Listings", "নিলামের লট")}
      loading={
        <LoadingAccount
          title="Loading Listings — Zemora"
          description="Loading your auction listings."
          heading={t(HEADING, "আপনার নিলামের লট")}
          status="Loading auction listings…"
        >
          <ListingsSkeleton />
        </LoadingAccount>
      }
      signedOut={
        <SignInRequired
          description="Sign in is required to view your auction listings."
          text={{
            en: "Sign in to manage your auction listings.",
            bn: "আপনার নিলামের লট দেখতে সাইন ইন করুন।",
          }}
        />
      }
    >
      {({ uid }) => (
        <>
          <PrivateHead
            title={`${HEADING} — Zemora`}
            description="Your Zemora Zem Auction listings."
          />
          <MyListings uid={uid} />
        </>
      )}
    </MemberFrame>
  );
}

/**
 * A separate component because its hook needs the uid, which exists only inside MemberFrame's
 * child function, where a hook can't be called directly.
 */
function MyListings({ uid }: { uid: string }) {
  const lots = useSellerAuctionListings(uid);
  return (
    <WhenLoaded of={lots} skeleton={<ListingsSkeleton />}>
      <SellerListings lots={lots.rows} />
    </WhenLoaded>
  );
}

/**
 * Used both while the account loads and while the lots load, so the placeholder keeps its shape
 * from one wait to the next.
 */
const ListingsSkeleton = () => (
  <div className="grid gap-4">
    <Skeleton className="h-12" />
    <Skeleton className="h-24" />
    <Skeleton className="h-11" />
    <Skeleton className="h-64" />
  </div>
);
