/*
 * Shows the ratings of the member named in the route, to visitors and to the member alike. The
 * page loads them with useAuctionRatings, shows a skeleton or a problem text until there is
 * something to show, and leaves the rest to MemberRatingsView. The search engines are told not to
 * index it.
 */
import { ChevronLeft } from "lucide-react";
import { Link, useParams } from "react-router";
import { auctionPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { Problem } from "../../widgets/FormError";
import { Skeleton } from "../../widgets/ListStates";
import { useAuctionRatings } from "../member-ratings";
import { MemberRatingsView } from "./MemberRatingsView";

/** The page with a member's ratings from auction deals. */
export function AuctionRatingsPage() {
  // The router types a parameter as possibly undefined; the default keeps uid a string for the
  // hook below.
  const { uid = "" } = useParams();
  // Needed just to tell whether the visitor is the rated member. Signed out, user?.uid is
  // undefined and ownId becomes null.
  const { user } = useAuthUser();
  // Not loading and no value together mean that the load failed, which brings up the problem text.
  const { value: ratings, loading } = useAuctionRatings(uid);
  return (
    <PageFrame activeService="auction">
      <SeoHead
        title={ratings ? `${ratings.name} — ratings` : "Member ratings"}
        description="Good, neutral and bad ratings from Zem Auction deals."
        noindex
      />
      <div className="mx-auto w-full max-w-3xl px-4 pb-12">
        <Link
          to={auctionPaths.home}
          className="inline-flex min-h-11 items-center gap-1 text-sm underline-offset-4 hover:underline"
        >
          <ChevronLeft size={16} aria-hidden="true" />
          Zem Auction
        </Link>
        {loading && (
          <div aria-busy="true">
            <Skeleton className="h-dvh" />
          </div>
        )}
        {!loading && !ratings && (
          <Problem
            text={{
              en: "These ratings could not be loaded. Check your connection and reload.",
              bn: "দুঃখিত, রেটিংগুলো আনা যায়নি। ইন্টারনেট দেখে পেজটি আবার খুলুন।",
            }}
          />
        )}
        {ratings && <MemberRatingsView ratings={ratings} ownId={user?.uid === uid ? uid : null} />}
      </div>
    </PageFrame>
  );
}
