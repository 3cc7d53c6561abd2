/*
 * Reads the lot id from the route, follows that listing through a hook, and fills the auction
 * frame with the lot, a placeholder or a not-found message. The lot and the loading flag are
 * tested separately, and the message needs both to be absent.
 */
import { Gavel } from "lucide-react";
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { useAuctionListing } from "../live-lots";
import { LotView } from "./LotView";

/** The page of a lot. */
export function AuctionDetailPage() {
  // A route without an id gives an empty string, which still goes to the hook below, because hooks
  // have to run on every render.
  const { lotId = "" } = useParams();
  const { value: lot, loading } = useAuctionListing(lotId);
  useSuppressAmbientRobotsMeta();
  // The key ties LotView to one lot. Going from lot A to lot B mounts a fresh view, so state kept
  // inside it for A can't appear under B.
  return (
    <PageFrame activeService="auction">
      {lot && <LotView key={lot.id} lot={lot} />}
      {loading && <LotSkeleton />}
      {!lot && !loading && <LotNotFound />}
    </PageFrame>
  );
}

const LotSkeleton = () => (
  <div
    aria-busy="true"
    className="mx-auto grid w-full max-w-content gap-6 px-4 py-11 md:px-6 lg:grid-cols-[minmax(0,1fr)_380px]"
  >
    <LoadingStatus />
    <Skeleton className="aspect-square lg:aspect-4/3" />
    <div className="grid content-start gap-4">
      <Skeleton className="h-14" />
      <Skeleton className="h-24" />
      <Skeleton className="h-40" />
      <Skeleton className="h-11" />
    </div>
  </div>
);

/**
 * Reached once loading has ended without a listing, whatever the reason. The page marks itself
 * noindex, since the route still renders normally for an id that leads nowhere.
 */
function LotNotFound() {
  const { t } = useLang();
  return (
    <>
      <SeoHead
        title="Lot not found — Zem Auction — Zemora"
        description="This Zem Auction lot could not be found."
        noindex
      />
      <div className="m-auto px-4 py-16 text-center">
        <Gavel size={40} aria-hidden="true" className="mx-auto mb-4 text-muted" />
        <h1 className="text-xl">{t("This lot could not be found", "লটটি পাওয়া যায়নি")}</h1>
        <p className="mx-auto mt-2 mb-6 max-w-md text-muted">
          {t(
            "It may have been removed by the seller or by Zemora. Browse the lots that are open right now instead.",
            "বিক্রেতা বা Zemora হয়তো এটি সরিয়ে দিয়েছে। এখন যেসব লটে বিড চলছে, সেগুলো দেখুন।",
          )}
        </p>
        <Link to={auctionPaths.home} className={buttonClass("auction")}>
          {t("Browse Zem Auction", "Zem Auction দেখুন")}
        </Link>
      </div>
    </>
  );
}
